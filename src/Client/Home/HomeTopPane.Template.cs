using Orvane.UI;
using static Orvane.Home.HomeTransition;

namespace Orvane.Home;

// The town's UI: name plate, side buttons and quest button.
partial class HomeTopPane
{
    const float SECONDS = 0.24f,
        GONE = 170;

    internal static GameObject Build(GameObject town)
    {
        var root = new GameObject(nameof(HomeTopPane));
        var pane = root.Add<HomeTopPane>();
        pane.backGroundTransform = town.Transform;
        pane.operateCamera = new GameObject("Camera").Add<OperateCamera>();

        var canvas = Screens.Sheet("Front");
        pane.animator = canvas.Add<Animator>();
        pane.animator.Model = new AnimatorModel()
            // A new day opens the pane again, perhaps while it still slides in.
            .State("Start", Slide("Start", 0, 0))
            .State("Default", Slide("Default", GONE, 0))
            .State("AllIn", Slide("AllIn", 0, GONE))
            .State("Out", Slide("Out", 0, GONE));

        var plate = Skin
            .DarkPanel.Make(
                pane.playerName = Label.Of(Theme.Name with { Size = TextSize.Large, Color = Theme.Cream }).Typed().Filling(20, 36, 16, 6),
                Label.Of(Theme.Small with { Color = Theme.CreamFaded }, "総合力").Sized(70, 28).At(0, 0, 20, 10),
                pane.combatPower = Label.Of(Theme.Number with { Size = TextSize.Body, Color = Theme.Gold }).Sized(180, 34).At(0, 0, 90, 7)
            )
            .Sized(290, 88)
            .At(0, 1, 12, -116)
            .Named("Plate");

        var menu = Side(TransitionType.MENU, Skin.Menu, "メニュー");
        var notices = Side(TransitionType.INFORMATION, Skin.Notice, "お知らせ");
        var presents = Side(TransitionType.PRESENT, Skin.Gift, "プレゼント");
        var missions = Side(TransitionType.MISSION, Skin.Mission, "ミッション");
        var guild = Side(TransitionType.GUILD, Skin.Guild, "ギルド");
        guild.GameObject.Add<GuildButton>();
        presents.GameObject.Add<PresentBatch>().batchIcon = Badges.Count(presents);
        missions.GameObject.Add<MissionBatch>().batchIcon = Badges.Count(missions);

        var quest = Buttons.Main("クエスト").Sized(270, 100).Named("QuestButton");
        quest.GetInChildren<CanvasGroup>(true)!.With(Skin.Quest.Make().Sized(64, 64).At(0, 0.5f, 18, 6));
        quest.GetInChildren<Text>(true)!.Filling(84, 8, 16);
        var questWay = quest.GameObject.Add<HomeTransition>();
        questWay.type = TransitionType.QUEST;
        pane.questButton = new GameObject("Quests").Add<QuestButton>();
        pane.questButton.newIconObject = Badges.Mark(quest, "NEW", 58);

        pane.homeTransitions = [menu, notices, presents, missions, guild, questWay];
        var column = HomeMenuList
            .Build([.. new[] { menu, notices, presents, missions, guild }.Select((button, i) => (UiPart)button.At(0.5f, 1, 0, -i * 112))])
            .Named("Side")
            .Sized(100, 500)
            .At(1, 1, -12, -112);
        var (names, window) = (Stack.Free("Names").Filling(), HomeMessageWindow.Make());
        pane.charaManager = HomeCharaManager.Build(names.GameObject, window);
        pane.charaManager.GameObject.SetParent(town, false);
        var controls = SafeAreaCanvas.Around(plate, column, quest.At(1, 0, -14, 168));
        pane.controls = controls.GameObject;
        canvas.Rect.With(names, controls, SafeAreaCanvas.Around(window), pane.blockMask = ScreenCover.Build());
        return pane.With(pane.operateCamera, pane.questButton, canvas).GameObject;
    }

    static HomeTransition Side(TransitionType type, SkinPiece icon, string text)
    {
        var button = Buttons.Round(icon).Named(text);
        var way = button.GameObject.Add<HomeTransition>();
        way.type = type;
        return way.With(
            Label.Of(Theme.OnPicture with { Size = TextSize.Small }, text, TextAlignment.MiddleCenter).Sized(112, 28).At(0.5f, 0, 0, -22)
        );
    }

    /// <summary>Slides the side buttons and the name plate out or in.</summary>
    static Clip Slide(string name, float from, float to) =>
        new Clip(name, SECONDS)
            .MoveX("Side", (0, -12 + from), (SECONDS, -12 + to, Ease.OutCubic))
            .MoveX("Plate", (0, 12 - from * 2), (SECONDS, 12 - to * 2, Ease.OutCubic));
}
