using Orvane.Flux;
using Orvane.Home;
using Orvane.Play;
using Orvane.Title;

namespace Orvane.Tests.Month;

/// <summary>A player who comes every day and goes round the town. Each errand begins there, and decides from what the client shows.</summary>
sealed partial class DailyPlayer(PlayedGame game, Hands hands, Editions editions, Random random, Diary diary)
{
    /// <summary>What any first week must have had room for.</summary>
    public static readonly string[] UsualDeeds =
    [
        "login bonus",
        "presents",
        "missions",
        "story",
        "battle",
        "draw",
        "new member",
        "equipment",
        "style enhanced",
        "training",
        "expedition sent",
        "expedition collected",
        "piece enhanced",
        "sale",
        "purchase",
        "new offers bought",
    ];

    PlayerDataStore Data => game.Get<PlayerDataStore>();

    /// <summary>The first attempt is killed somewhere in its first two minutes.</summary>
    public void PlayTutorial(Killer killer)
    {
        if (diary.IsKilled)
        {
            game.Drive("tap gameStartButton");
            // Before the first step is stored, the title asks about the download again.
            game.Until(() => Front.Dialog is ConfirmDownloadBackGroundDialog || Front.View is not (TitleTopView or null));
            if (Front.Dialog is ConfirmDownloadBackGroundDialog)
                game.Drive("tap okButton");
        }
        else
        {
            game.Drive("agree\ndialog ConfirmDownloadBackGroundDialog 60\ntap okButton");
            killer.Arm(Moment.Frame, random.Next(1, (int)(120 / Hands.FRAME_SECONDS)));
        }
        game.Drive("follow 100");
    }

    /// <summary>Ends in the town after a battle, which has released all menus: the same state every day.</summary>
    public void BeginDay()
    {
        Run(Arrive);
        Run(RepeatBattle);
    }

    public void GoRound()
    {
        Action[] errands =
        [
            TakePresents,
            FollowStory,
            TakeSideQuest,
            Draw,
            ImproveParty,
            GrowStyles,
            Train,
            SendExpeditions,
            VisitSmith,
            GoShopping,
            BuyNewOffers,
            DrinkPotion,
            SellItem,
            TakeMissions,
        ];
        random.Shuffle(errands);
        foreach (var errand in errands)
            Run(errand);
    }

    /// <summary>Until some time of the next day, with the game minimised.</summary>
    public void Sleep()
    {
        var now = Time.DeviceUtcNow.ToLocalTime();
        var morning = now.Date.AddDays(1).AddHours(5).AddMinutes(random.Next(15 * 60));
        game.Drive($"minimise {(int)(morning - now).TotalSeconds}");
    }

    /// <summary>An errand that is interrupted or killed is begun again from the title. Afterwards client and server must agree.</summary>
    void Run(Action errand)
    {
        if (diary.ErrandsDone.Contains(errand.Method.Name))
            return;
        diary.Write(errand.Method.Name);
        for (bool isAtTitle = Front.View is TitleTopView; ; isAtTitle = true)
            try
            {
                if (isAtTitle)
                    Enter();
                errand();
                AccountCheck.AssertBalances(game);
                GoHome();
                AccountCheck.AssertAll(game);
                diary.ErrandsDone.Add(errand.Method.Name);
                return;
            }
            catch (Interruption)
            {
                diary.Count("back at the title");
            }
    }

    void Enter()
    {
        hands.GoOn(() => Hands.Frontmost is GameStartPane);
        hands.Tap("gameStartButton");
        hands.GoOn(() => Front.View is HomeView || Front.Pane is AssetDownloadPane && Front.Dialog != null);
        if (Front.View is TitleTopView)
        {
            bool resumes = random.Next(4) > 0;
            diary.Count(resumes ? "battle resumed" : "battle given up");
            hands.Tap(resumes ? "yesButton" : "noButton");
        }
        GoHome();
    }

    /// <summary>The town learns of a new day when it is entered.</summary>
    void Arrive()
    {
        GoHome();
        hands.Tap("\"メニュー\"");
        hands.Await<HomeMenuPane>();
        GoHome();
        Assert.Equal(Server.GameDay.Of(game.Server.Clock.Now).DayNumber, game.Player.Logins.LastDay);
        diary.Count("login bonus");
    }

    /// <summary>By the back key, and through whatever the town has to present.</summary>
    void GoHome()
    {
        const int DEEPEST = 10;
        for (int depth = 0; depth < DEEPEST; depth++)
        {
            hands.GoOn(() => Front.Dialog == null && TakesInput());
            if (Front.Pane is HomeTopPane)
                return;
            hands.Back();
        }
        Assert.Fail($"The back key does not lead from {Front.Name} to the town.\n{ScreenTree.Write()}");
    }

    static bool TakesInput() =>
        Hands.Frontmost switch
        {
            HomeTopPane town => !town.blockMask.IsLive,
            Quest.QuestMapPane map => map.IsAppearEnd,
            Battle.BattleTopView or Storyloom.StoryloomView or Gacha.GachaAnimationPane => false,
            _ => Scenes.Find<Footer>()?.blockMask.ActiveSelf != true,
        };

    /// <summary>Enters a hall by its tab and waits for its unlock effects. False while the tab is locked.</summary>
    bool Visit<THall>(string tab)
        where THall : Component
    {
        if (!Hands.IsUsable(Hands.Named(tab)))
            return false;
        hands.Tap(tab);
        hands.GoOn(() => Hands.Frontmost is THall && TakesInput(), typeof(THall).Name);
        return true;
    }

    /// <summary>Confirms, if the screen allows it.</summary>
    bool Do(string deed, string button)
    {
        if (!Hands.IsUsable(Hands.Named(button)))
            return false;
        diary.Count(deed);
        hands.Confirm(button);
        return true;
    }

    T? Any<T>(IEnumerable<T> choices) => choices.ToList() is { Count: > 0 } all ? all[random.Next(all.Count)] : default;

    void TakePresents()
    {
        Visit<HomePresentPane>("\"プレゼント\"");
        Do("presents", "allGet");
    }

    void TakeMissions()
    {
        hands.Tap("\"ミッション\"");
        foreach (var tab in hands.Await<MissionTopDialog>().missionTabs.Where(tab => Hands.IsUsable(tab.GameObject)))
        {
            hands.Tap(tab);
            if (Do("missions", "allGetButton"))
                hands.Await<MissionTopDialog>();
        }
    }
}
