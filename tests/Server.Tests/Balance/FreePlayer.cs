/*
 * Simulates a player by posting API calls to a Session and reading its state back. PlayUntil runs
 * the days, and each of the three visits prepares the party, picks a quest, pays for it and
 * fights, until the battles or the stamina run out. The result of a battle sets how many replays
 * are due, which decides whether the next pick is an attempt or a replay. Time passes only through
 * Session.Now, which is set at the start of a visit and moved on by each battle. Copies of the
 * session taken on the way let tests return to earlier strengths.
 */
using Orvane.Content.Rows;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Missions;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Server.Tests.Balance;

/// <summary>What a simulated player makes use of.</summary>
[Flags]
public enum Habits
{
    None = 0,
    Skills = 1,
    Party = 2,
    Draws = 4,
    Dojo = 8,
    Smith = 16,
    /// <summary>
    /// The five habits above, 31 in all. Grind and BadLuck are not part of it and have to be added
    /// with |.
    /// </summary>
    All = Skills | Party | Draws | Dojo | Smith,

    /// <summary>Stays for hours until all stamina is spent, also on side quests, and buys more with the jewels that go into no draws.</summary>
    Grind = 32,

    /// <summary>Draws no SS style, and a third fewer S styles than others.</summary>
    BadLuck = 64,
}

/// <summary>One battle. An attempt is at a quest that was not cleared before. Rises are what each stat of the party has gained.</summary>
sealed record Outing(int Day, QuestModel Quest, bool IsAttempt, bool IsWon, int Turns, int[] Rises);

/// <summary>
/// Somebody who never pays and comes three times a day for up to eight battles. It goes for the easiest quest that it has not cleared,
/// the Normal story first; when beaten, it replays quests for their drops before it tries again.
/// </summary>
sealed class FreePlayer
{
    const int FirstBattle = 100101031,
        LastBoss = 100304061;

    const int BattlesPerVisit = 8,
        ReplaysPerDefeat = 3,
        MostReplays = 9,
        Hour = 3600;

    /// <summary>
    /// The last entry is 8 o'clock on the next day. No visit starts from it; it only tells the
    /// third visit when the next one comes.
    /// </summary>
    static readonly int[] visitHours = [8, 13, 20, 24 + 8];
    /// <summary>
    /// Story scenes count as level 0 and so come first. The id settles ties, which keeps the order
    /// the same in every run.
    /// </summary>
    static readonly QuestModel[] byStrength = [.. World.Quests.Values.OrderBy(LevelOf).ThenBy(quest => quest.id)];

    readonly Habits habits;
    readonly Roster roster;
    readonly Armory armory;
    /// <summary>
    /// Attempts lost in a row, and the replays still to be played before the next attempt.
    /// </summary>
    int defeats,
        replaysDue;

    /// <summary>
    /// The player must be created before the roster can change its party. Without any habit the
    /// party stays as the server made it.
    /// </summary>
    public FreePlayer(Habits habits, int seed)
    {
        this.habits = habits;
        Session = new Session(seed);
        roster = new Roster(Session, habits.HasFlag(Habits.BadLuck));
        armory = new Armory(Session);
        Session.Post(ApiPath.PLAYER_CREATE, new { NickName = "ハル" });
        if (habits != Habits.None)
            roster.PlaceTutorialStyle();
    }

    public Session Session { get; }
    public int Day { get; private set; }
    public List<Outing> Outings { get; } = [];

    /// <summary>A table with one line a day.</summary>
    public string Diary { get; private set; } = "day last tried battles lost turns rank  power   aurum  party: rarity, level, weapon power";

    /// <summary>The player as it was after its first win of each quest.</summary>
    public List<(QuestModel Won, Session Player)> Stages { get; } = [];

    /// <summary>The player as it was before its first try of each quest of the story.</summary>
    public Dictionary<QuestModel, Session> Arrivals { get; } = [];

    /// <summary>The player as it was when it had beaten the last boss of the Normal story.</summary>
    public Session? AfterStory { get; private set; }

    public int Visits { get; private set; }
    public int VisitsOutOfStamina { get; private set; }

    static World World => Session.World;
    Profile Profile => Session.Player.Profile;

    /// <summary>All quests but those of events that come and go.</summary>
    public IEnumerable<QuestModel> Uncleared =>
        byStrength.Where(quest => World.Row<Area>(quest.area_id).end_at == 0 && !Session.HasCleared(quest.id));

    public static bool IsStory(QuestModel quest) => quest is MainQuest { difficulty: Difficulty.Normal };

    /// <summary>
    /// The highest enemy level over all line-ups of the last round: with line-ups of levels 10 and
    /// 12 or of 11 and 15 it is 15. Earlier rounds do not count.
    /// </summary>
    public static int LevelOf(QuestModel quest) =>
        quest.quest_type == QuestType.Story
            ? 0
            : World
                .RoundEnemies[World.Row<Model.Master.Battle>(quest.battle_id).round_ids[^1]]
                .LineUps.SelectMany(lineUp => lineUp)
                .Max(enemy => World.EnemyStrengths[enemy].Level);

    /// <summary>
    /// Can be called again with a later day to play on. The condition is looked at only between
    /// days, so a day once begun is played to its end.
    /// </summary>
    public FreePlayer PlayUntil(int lastDay, Func<FreePlayer, bool>? isDone = null)
    {
        while (Day < lastDay && isDone?.Invoke(this) != true)
        {
            Day++;
            for (int visit = 0; visit < visitHours.Length - 1; visit++)
            {
                Session.Now = TimeOf(visit);
                Visit(nextVisit: TimeOf(visit + 1));
            }
            Diary += "\n" + Summary();
        }
        return this;

        // Counts from the first visit of the day: the offsets are 0, 5, 12 and 24 hours. That way
        // the hour 32 never reaches the calendar.
        int TimeOf(int visit) => Session.Calendar.At(Day - 1, visitHours[0]) + (visitHours[visit] - visitHours[0]) * Hour;
    }

    void Visit(int nextVisit)
    {
        Visits++;
        roster.WelcomeBack();
        // Everyone may fight eight battles. Those who grind go on after that while more than two
        // hours remain before the next visit.
        for (int battle = 0; battle < BattlesPerVisit || habits.HasFlag(Habits.Grind) && Session.Now < nextVisit - 2 * Hour; battle++)
        {
            // Preparing comes before every attempt, and during replays before every third battle.
            // Until the first battle is won there is none.
            if (Session.HasCleared(FirstBattle) && (battle % 3 == 0 || replaysDue == 0))
                Prepare();
            var quest = Next();
            // Running out of stamina ends only the battles. The dojo and the sale below still take
            // place.
            if (!Afford(quest))
            {
                VisitsOutOfStamina++;
                break;
            }
            Play(quest);
        }
        // Whole hours, rounded down: after ten minutes of battles, five hours between visits leave
        // 4. An expedition of five hours would not be back in time.
        if (habits.HasFlag(Habits.Dojo))
            roster.VisitDojo(hoursAway: (nextVisit - Session.Now) / Hour);
        armory.SellSurplus();
    }

    /// <summary>
    /// Presents and missions come before the spending, so their rewards can be used at once. The
    /// party is chosen last, so that new styles, levels and weapons count in the choice.
    /// </summary>
    void Prepare()
    {
        Session.Post(ApiPath.HOME_INFO);
        if (Presents.Waiting(Session.View) is [_, ..] presents)
            Session.Post(ApiPath.PRESENT_BOX_OPEN, new { PresentBoxIds = presents.Select(box => box.Id) });
        if (MissionBoard.All(Session.View).FindAll(mission => mission.IsReceivable) is [_, ..] missions)
            Session.Post(ApiPath.MISSION_RECEIVE, new { Ids = missions.Select(mission => mission.Record.Id), Force = true });
        if (habits.HasFlag(Habits.Draws))
            roster.Draw();
        if (habits.HasFlag(Habits.Dojo))
            roster.RaiseLevels();
        if (habits.HasFlag(Habits.Smith))
            armory.Forge();
        if (habits.HasFlag(Habits.Party))
            roster.ChooseParty();
    }

    QuestModel Next()
    {
        while (true)
        {
            // Until the Normal story is done, only its quests are goals, apart from the side
            // quests of those who grind. A scene without a battle is cleared on the spot and the
            // loop looks again, relying on the post to mark it as cleared. A battle is returned
            // only when no replays are due.
            var goal = SideQuest() ?? Uncleared.FirstOrDefault(quest => (AfterStory != null || IsStory(quest)) && IsOpen(quest));
            if (goal?.quest_type != QuestType.Story)
                return goal == null || replaysDue > 0 ? Replay() : goal;
            Session.Post(ApiPath.QUEST_STORY_CLEAR, new { QuestId = goal.id });
        }
    }

    // Each gets one try a day.
    QuestModel? SideQuest() =>
        habits.HasFlag(Habits.Grind) && defeats > 0
            ? byStrength.FirstOrDefault(quest =>
                !IsStory(quest)
                && !Session.HasCleared(quest.id)
                && Outings.FindLast(outing => outing.Quest == quest)?.Day != Day
                && IsOpen(quest)
            )
            : null;

    /// <summary>
    /// Asking can spend aurum, since HasTicket buys a missing ticket. It therefore comes after the
    /// checks of progress and time, and nothing is bought for a quest that is closed.
    /// </summary>
    bool IsOpen(QuestModel quest)
    {
        var call = Session.View;
        var area = World.Row<Area>(quest.area_id);
        return QuestProgress.IsAvailable(call, quest)
            && AreaRules.IsInWindow(area.start_at, area.end_at, Session.Now)
            && (quest is not ExploreQuest || HasTicket(quest))
            && (quest is not DailyQuest || DailyAreas.IsOpen(call, area) && DailyAreas.HasClearsLeft(call, area));
    }

    // A hard quest makes characters grow further; what the player wishes for counts more.
    QuestModel Replay()
    {
        // A quest of level 50 is worth 10 for its level. A drop with a rate of 0.2 and a wish of
        // 15 adds 3, which makes 13.
        var wish = armory.Wishes(habits.HasFlag(Habits.Smith));
        float Worth(QuestModel quest) =>
            LevelOf(quest) * 0.2f
            + quest.drop_group_ids.SelectMany(id => World.Row<DropGroup>(id).rewards).Sum(drop => drop.rate * wish(drop));
        // Needs at least one cleared battle that is open. Among quests of the same area and level
        // only the one with the lowest id is compared, because byStrength is sorted that way.
        return byStrength
            .Where(quest => quest is MainQuest || quest is EventQuest { clear_limit: 0 } && habits.HasFlag(Habits.Grind))
            .Where(quest => quest.quest_type == QuestType.Battle && Session.HasCleared(quest.id) && IsOpen(quest))
            .DistinctBy(quest => (quest.area_id, LevelOf(quest)))
            .MaxBy(Worth)!;
    }

    bool HasTicket(QuestModel quest)
    {
        int Held() => Session.Held(RewardType.QuestTicket, quest.quest_ticket_id);
        var tickets = World.Array<Model.Master.ShopProduct>().First(product => product.rewards[0].id == quest.quest_ticket_id);
        // Buys only when no ticket is left. Held is a function, so the return below sees the
        // purchase.
        if (Held() == 0 && Session.Aurum >= tickets.price && !Shops.ProductLimits.IsSoldOut(Session.View, tickets))
            Session.Post(ApiPath.SHOP_WEEKLY_PRODUCT_PURCHASE, new { ProductId = tickets.id });
        return Held() > 0;
    }

    bool Afford(QuestModel quest)
    {
        Session.Post(ApiPath.PLAYER_INFO);
        // Potions are drunk one by one in the order of their table, and only until the quest can
        // be paid.
        foreach (var potion in World.Array<StaminaPotion>())
            while (Profile.Stamina < quest.stamina && Session.Held(RewardType.StaminaPotion, potion.id) > 0)
                Session.Post(ApiPath.SHOP_STAMINA_ITEM, new { ItemId = potion.id, Quantity = 1 });
        // Jewels go either into draws or into stamina. At most one recovery is bought for a quest,
        // so the stamina may still be too low afterwards.
        bool buysStamina = habits.HasFlag(Habits.Grind) && !habits.HasFlag(Habits.Draws);
        if (buysStamina && Profile.Stamina < quest.stamina && Profile.FreeJewels >= ShopConstant.RECOVERY_JEWEL_COST)
            Session.Post(ApiPath.SHOP_STAMINA_PURCHASE);
        return Profile.Stamina >= quest.stamina;
    }

    void Play(QuestModel quest)
    {
        // Has to be read before the fight, because a win makes the quest a cleared one.
        bool isAttempt = !Session.HasCleared(quest.id);
        if (isAttempt && IsStory(quest) && !Arrivals.ContainsKey(quest))
            Arrivals.Add(quest, Session.Copy(0));
        Session.Post(ApiPath.QUEST_CREATE, new { QuestId = quest.id, PartyNumber = 1 });
        int[] before = GrownStats();
        var (isWon, turns, _, _, _) = Tactics.Fight(Session, habits.HasFlag(Habits.Skills));
        // A battle of 12 turns takes 150 seconds. This moves the clock towards the next visit.
        Session.Now += 30 + turns * 10;
        // Zip pairs the stats by position, so characters must keep their order during the battle.
        // Stats without a gain are dropped: gains of 3, 0 and 2 are kept as 3 and 2, and their
        // places no longer tell which stat rose.
        int[] rises = [.. GrownStats().Zip(before, (now, then) => now - then).Where(gain => gain > 0)];
        Outings.Add(new Outing(Day, quest, isAttempt, isWon, turns, rises));
        // Side quests tried before the end of the story are listed as outings but change neither
        // the defeats nor the replays due, and leave no stage.
        if (isAttempt && AfterStory == null && !IsStory(quest))
            return;
        if (isAttempt)
            defeats = isWon ? 0 : defeats + 1;
        // One defeat calls for 3 replays, two for 6, and three or more for 9. A win clears them.
        // Each replay takes one off, whether it is won or lost.
        replaysDue = isAttempt ? Math.Min(defeats * ReplaysPerDefeat, MostReplays) : Math.Max(0, replaysDue - 1);
        if (isAttempt && isWon)
            Stages.Add((quest, Session.Copy(0)));
        // Shares the copy just added to Stages, so the stage must be added first.
        if (isAttempt && isWon && quest.id == LastBoss)
            AfterStory = Stages[^1].Player;
    }

    int[] GrownStats() =>
        [
            .. Session.Player.Figures.Characters.SelectMany(one =>
                (int[])
                    [
                        one.GrowedHp,
                        one.GrowedWanryoku,
                        one.GrowedTairyoku,
                        one.GrowedKiyousa,
                        one.GrowedSubayasa,
                        one.GrowedChiryoku,
                        one.GrowedSeishin,
                        one.GrowedAi,
                        one.GrowedMiryoku,
                    ]
            ),
        ];

    string Summary()
    {
        // Needs a battle on this day, since the average of no turns throws, and an attempt on this
        // day or an earlier one.
        var today = Outings.FindAll(outing => outing.Day == Day);
        var party = Session
            .Player.Parties.Parties[0]
            .Members.Select(member =>
                $"{World.Row<Model.Master.Style>(member.StyleId).rarity}{Session.Player.Style(member.StyleId)!.Level}"
                + $"+{Session.Player.Gear.Weapons.Find(weapon => weapon.Id == member.WeaponSlot1)?.WeaponPower ?? 0}"
            );
        return $"{Day, 3} {Outings.FindLast(outing => outing.IsAttempt)!.Quest.id, 10} {today.Count, 7} {today.Count(outing => !outing.IsWon), 4}"
            + $" {today.Average(outing => outing.Turns), 5:0} {PlayerView.Rank(Session.View), 4} {PartyPower.OfLatest(Session.View), 6}"
            + $" {Profile.Aurum, 7}  {string.Join(' ', party)}";
    }
}
