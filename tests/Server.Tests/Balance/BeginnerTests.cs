using Orvane.Model.Master;

namespace Orvane.Server.Tests.Balance;

/// <summary>
/// The first chapter, and the way into the second, as beginners meet them, who send their best five. Half of them level a few styles once;
/// the others draw badly and level nobody. They forge only before the chapter's last boss: the smith has just opened, and the game leads to him.
/// </summary>
public class BeginnerTests(ITestOutputHelper output)
{
    const string Where = "Enemies: EnemyRows.firstChapter, and the traits of bosses in Bestiary.";

    const Habits Beginner = Habits.Skills | Habits.Party | Habits.Draws;

    const int LevelOfBeginners = 6;

    static readonly Lazy<FreePlayer[]> lucky = new(() => Play(Beginner)),
        unlucky = new(() => Play(Beginner | Habits.BadLuck));

    static Course ByHand(Session session) => Tactics.Fight(session);

    static FreePlayer[] Play(Habits habits) =>
        BalanceTests.Play(players: 8, habits, lastDay: 2, player => player.Session.HasCleared(BalanceTests.BossOf(104)));

    static IEnumerable<Session> Arrivals(QuestModel quest) =>
        lucky
            .Value.Select(player => Strengthened(Arrival(player, quest), LevelOfBeginners))
            .Concat(unlucky.Value.Select(player => Arrival(player, quest)))
            .Select(player => quest.id == BalanceTests.BossOf(104) ? Forged(player) : player);

    /// <summary>The second chapter is met as the first was left, and by those whom it must tell to grow: without the smith.</summary>
    static Session Arrival(FreePlayer player, QuestModel quest) =>
        quest.area_id > 104 ? player.Stages.Find(stage => stage.Won.id == BalanceTests.BossOf(104)).Player : player.Arrivals[quest];

    /// <summary>Averages over all tries; what HP were left and who fell counts where the party won.</summary>
    sealed record Outcome(double Wins, double LowestHp, double Fallen, double Turns);

    Outcome Measure(QuestModel quest, string how, Func<Session, Course> fight, Func<Session, Session>? prepare = null)
    {
        int ofEach = quest.id == BalanceTests.BossOf(quest.area_id) ? 16 : 8;
        var tries = Arrivals(quest)
            .AsParallel()
            .SelectMany(player => Gauge.Courses(prepare?.Invoke(player) ?? player, quest, ofEach, fight))
            .ToList();
        var won = tries.FindAll(one => one.IsWon);
        var average = new Outcome(
            (double)won.Count / tries.Count,
            won.Select(one => one.LowestHp).DefaultIfEmpty().Average(),
            won.Select(one => (double)one.MostFallen).DefaultIfEmpty().Average(),
            tries.Average(one => one.Turns)
        );
        output.WriteLine(
            $"{quest.id} {how}: {average.Wins:0%} won, after {average.LowestHp:0%} of the HP were left and {average.Fallen:0.0} had fallen, in {average.Turns:0.0} turns"
        );
        return average;
    }

    static Session Strengthened(Session beginner, int level)
    {
        var player = beginner.Copy(1);
        new Roster(player, isUnlucky: false).RaiseLevels(level);
        return player;
    }

    static Session Forged(Session beginner)
    {
        var player = beginner.Copy(1);
        new Armory(player).Forge();
        return player;
    }

    /// <summary>What the defeat screen suggests: the dojo and the smith.</summary>
    static Session Strengthened(Session beginner)
    {
        var player = Strengthened(beginner, Model.DojoFormula.FINAL_MAX_LEVEL);
        new Armory(player).Forge();
        new Roster(player, isUnlucky: false).ChooseParty();
        return player;
    }

    /// <summary>Whoever takes over when the first friend falls is not too late.</summary>
    [Theory, InlineData(102), InlineData(103), InlineData(104)]
    public void A_boss_hurts_everybody_on_auto_beats_one_in_four_and_hardly_anybody_who_thinks_or_comes_back_stronger(int area)
    {
        var boss = Session.World.Quests[BalanceTests.BossOf(area)];
        var onAuto = Measure(boss, "on auto", Tactics.FightOnAuto);
        Assert.True(onAuto.Wins is > 0.6 and < 0.86, $"On auto {onAuto.Wins:0%} beat the boss of area {area}. {Where}");
        Assert.True(onAuto.LowestHp < 0.5, $"The boss of area {area} leaves {onAuto.LowestHp:0%} of the HP. {Where}");
        Assert.True(onAuto.Fallen > 0.5, $"Hardly anybody falls before the boss of area {area}. {Where}");

        var alarmed = Measure(boss, "by hand once somebody has fallen", Tactics.FightOnceAlarmed);
        Assert.True(alarmed.Wins > 0.75, $"Who leaves auto when somebody falls is too late before the boss of area {area}. {Where}");

        var byHand = Measure(boss, "by hand", ByHand);
        Assert.True(byHand.Wins > 0.95, $"By hand only {byHand.Wins:0%} beat the boss of area {area}. {Where}");
        Assert.True(byHand.LowestHp > onAuto.LowestHp + 0.1, $"Thinking saves no HP against the boss of area {area}. {Where}");
        Assert.True(byHand.Turns < onAuto.Turns - 1, $"Thinking saves no time against the boss of area {area}. {Where}");

        var stronger = Measure(boss, "stronger, on auto", Tactics.FightOnAuto, Strengthened);
        Assert.True(stronger.Wins > 0.95, $"Once stronger, only {stronger.Wins:0%} beat the boss of area {area} on auto. {Where}");
    }

    [Fact]
    public void Plain_fights_are_won_on_auto_and_cost_more_from_area_to_area()
    {
        var areas = Session
            .World.Array<MainQuest>()
            .Where(quest => FreePlayer.IsStory(quest) && quest is { quest_type: QuestType.Battle, area_id: <= 104 })
            .Where(quest => quest.id != BalanceTests.BossOf(quest.area_id))
            .GroupBy(quest => quest.area_id, quest => Measure(quest, "on auto", Tactics.FightOnAuto))
            .ToList();
        Assert.All(areas.SelectMany(area => area), fight => Assert.True(fight.Wins > 0.98, $"A plain fight is lost on auto. {Where}"));
        double[] left = [.. areas.Select(area => area.Average(fight => fight.LowestHp))];
        Assert.All(left.Zip(left.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, 0, 0.2));
        Assert.InRange(left[^1], 0.55, 0.72);
    }

    [Fact]
    public void The_second_chapter_begins_where_the_first_ends_and_asks_more_with_each_fight()
    {
        const string Climb = "Enemies: EnemyRows.StepsBelow.";
        var fights = Session
            .World.Array<MainQuest>()
            .Where(quest => FreePlayer.IsStory(quest) && quest is { quest_type: QuestType.Battle, area_id: 105 })
            .Take(3)
            .ToList();
        double[] onAuto = [.. fights.Select(quest => Measure(quest, "on auto", Tactics.FightOnAuto).Wins)];
        Assert.True(onAuto[0] > 0.95, $"Only {onAuto[0]:0%} win the second chapter's first fight on auto. {Climb}");
        Assert.True(onAuto[1] is > 0.4 and < 0.95, $"On auto {onAuto[1]:0%} win its second fight. {Climb}");
        Assert.True(onAuto[2] < onAuto[1] - 0.2, $"Its third fight, won by {onAuto[2]:0%}, asks no more than the second. {Climb}");

        double byHand = Measure(fights[1], "by hand", ByHand).Wins;
        Assert.True(byHand > 0.85, $"By hand only {byHand:0%} win its second fight. {Climb}");
        double stronger = Measure(fights[2], "stronger, on auto", Tactics.FightOnAuto, Strengthened).Wins;
        Assert.True(stronger > 0.9, $"Once stronger, only {stronger:0%} win its third fight on auto. {Climb}");

        var boss = Session.World.Quests[BalanceTests.BossOf(105)];
        double atBoss = Measure(boss, "stronger, by hand", ByHand, Strengthened).Wins;
        Assert.True(atBoss > 0.7, $"Once stronger, only {atBoss:0%} beat its boss by hand. {Climb}");
    }
}
