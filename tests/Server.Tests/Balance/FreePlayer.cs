using Orvane.Content.Rows;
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
    All = Skills | Party | Draws | Dojo | Smith,
}

/// <summary>One battle. An attempt is at a quest that was not cleared before.</summary>
sealed record Outing(int Day, QuestModel Quest, bool IsAttempt, bool IsWon, int Turns);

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
        MostReplays = 9;

    static readonly int[] visitHours = [8, 13, 20, 24 + 8];
    static readonly QuestModel[] byStrength = [.. World.Quests.Values.OrderBy(LevelOf).ThenBy(quest => quest.id)];

    readonly Habits habits;
    readonly Roster roster;
    readonly Armory armory;
    int defeats,
        replaysDue;

    public FreePlayer(Habits habits, int seed)
    {
        this.habits = habits;
        Session = new Session(seed);
        roster = new Roster(Session);
        armory = new Armory(Session);
        Session.Post("/player/create", new { NickName = "ハル" });
        if (habits != Habits.None)
            roster.PlaceTutorialStyle();
    }

    public Session Session { get; }
    public int Day { get; private set; }
    public List<Outing> Outings { get; } = [];

    /// <summary>A table with one line a day.</summary>
    public string Diary { get; private set; } = "day last tried battles lost turns rank  power   aurum  party: rarity, level, weapon power";

    /// <summary>The player as it was when it had beaten the last boss of the Normal story.</summary>
    public Session? AfterStory { get; private set; }

    public int Visits { get; private set; }
    public int VisitsOutOfStamina { get; private set; }

    static World World => Session.World;
    Profile Profile => Session.Player.Profile;

    /// <summary>All quests but those of events that come and go.</summary>
    public IEnumerable<QuestModel> Uncleared =>
        byStrength.Where(quest => World.Row<Area>(quest.area_id).end_at == Calendar.AlwaysTo && !Session.HasCleared(quest.id));

    public static bool IsStory(QuestModel quest) => quest is MainQuest { difficulty: Difficulty.Normal };

    static int LevelOf(QuestModel quest) =>
        quest.quest_type == QuestType.Story
            ? 0
            : World.EnemyStrengths[World.RoundEnemies[World.Row<Model.Master.Battle>(quest.battle_id).round_ids[^1]].LineUps[0][0]].Level;

    public FreePlayer PlayUntil(int lastDay, Func<FreePlayer, bool>? isDone = null)
    {
        while (Day < lastDay && isDone?.Invoke(this) != true)
        {
            Day++;
            for (int visit = 0; visit < visitHours.Length - 1; visit++)
            {
                Session.Now = Session.Calendar.At(Day - 1, visitHours[0]) + (visitHours[visit] - visitHours[0]) * 3600;
                Visit(hoursAway: visitHours[visit + 1] - visitHours[visit] - 1);
            }
            Diary += "\n" + Summary();
        }
        return this;
    }

    void Visit(int hoursAway)
    {
        Visits++;
        roster.WelcomeBack();
        for (int battle = 0; battle < BattlesPerVisit; battle++)
        {
            if (Session.HasCleared(FirstBattle) && (battle % 3 == 0 || replaysDue == 0))
                Prepare();
            var quest = Next();
            if (!Afford(quest))
            {
                VisitsOutOfStamina++;
                break;
            }
            Play(quest);
        }
        if (habits.HasFlag(Habits.Dojo))
            roster.VisitDojo(hoursAway);
        armory.SellSurplus();
    }

    void Prepare()
    {
        Session.Post("/home/info");
        if (Presents.Waiting(Session.View) is [_, ..] presents)
            Session.Post("/present_box/open", new { PresentBoxIds = presents.Select(box => box.Id) });
        if (MissionBoard.All(Session.View).FindAll(mission => mission.IsReceivable) is [_, ..] missions)
            Session.Post("/mission/receive", new { Ids = missions.Select(mission => mission.Record.Id), Force = true });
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
            var goal = Uncleared.FirstOrDefault(quest => (AfterStory != null || IsStory(quest)) && IsOpen(quest));
            if (goal?.quest_type != QuestType.Story)
                return goal == null || replaysDue > 0 ? Replay() : goal;
            Session.Post("/quest/story/clear", new { QuestId = goal.id });
        }
    }

    bool IsOpen(QuestModel quest)
    {
        var call = Session.View;
        var area = World.Row<Area>(quest.area_id);
        return QuestProgress.IsAvailable(call, quest)
            && (quest is not ExploreQuest || HasTicket(quest))
            && (quest is not DailyQuest || DailyAreas.IsOpen(call, area) && DailyAreas.HasClearsLeft(call, area));
    }

    // A hard quest makes characters grow further; what the player wishes for counts more.
    QuestModel Replay()
    {
        var wish = armory.Wishes(habits.HasFlag(Habits.Smith));
        float Worth(QuestModel quest) =>
            LevelOf(quest) * 0.2f
            + quest.drop_group_ids.SelectMany(id => World.Row<DropGroup>(id).rewards).Sum(drop => drop.rate * wish(drop));
        return byStrength
            .Where(quest => quest is MainQuest { quest_type: QuestType.Battle } && Session.HasCleared(quest.id))
            .DistinctBy(quest => (quest.area_id, quest.difficulty))
            .MaxBy(Worth)!;
    }

    bool HasTicket(QuestModel quest)
    {
        int Held() => Session.Held(RewardType.QuestTicket, quest.quest_ticket_id);
        var tickets = World.Array<Model.Master.ShopProduct>().First(product => product.rewards[0].id == quest.quest_ticket_id);
        if (Held() == 0 && Session.Aurum >= tickets.price && !Shops.ProductLimits.IsSoldOut(Session.View, tickets))
            Session.Post("/shop/weekly/product/purchase", new { ProductId = tickets.id });
        return Held() > 0;
    }

    bool Afford(QuestModel quest)
    {
        Session.Post("/player/info");
        foreach (var potion in World.Array<StaminaPotion>())
            while (Profile.Stamina < quest.stamina && Session.Held(RewardType.StaminaPotion, potion.id) > 0)
                Session.Post("/shop/stamina/item", new { ItemId = potion.id, Quantity = 1 });
        return Profile.Stamina >= quest.stamina;
    }

    void Play(QuestModel quest)
    {
        bool isAttempt = !Session.HasCleared(quest.id);
        Session.Post("/quest/create", new { QuestId = quest.id, PartyNumber = 1 });
        var (isWon, turns) = Tactics.Fight(Session, habits.HasFlag(Habits.Skills));
        Session.Now += 30 + turns * 10;
        Outings.Add(new Outing(Day, quest, isAttempt, isWon, turns));
        if (isAttempt)
            defeats = isWon ? 0 : defeats + 1;
        replaysDue = isAttempt ? Math.Min(defeats * ReplaysPerDefeat, MostReplays) : Math.Max(0, replaysDue - 1);
        if (isAttempt && isWon && quest.id == LastBoss)
            AfterStory = Session.Copy(0);
    }

    string Summary()
    {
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
