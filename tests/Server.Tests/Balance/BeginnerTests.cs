using Orvane.Model.Master;

namespace Orvane.Server.Tests.Balance;

/// <summary>
/// The first chapter, and the way into the second, as beginners meet them, who send their best five. Half of them level a few styles once;
/// the others draw badly and level nobody. They forge only before the chapter's last boss: the smith has just opened, and the game leads to him.
/// </summary>
public class BeginnerTests(ITestOutputHelper output)
{
    const string Where = "Enemies: EnemyLevels.firstChapter, and the traits of bosses in Bestiary.";

    const Habits Beginner = Habits.Skills | Habits.Party | Habits.Draws;

    const int LevelOfBeginners = 6;

    static readonly Lazy<FreePlayer[]> lucky = new(() => Play(Beginner)),
        unlucky = new(() => Play(Beginner | Habits.BadLuck));

    static Course ByHand(Session session) => Tactics.Fight(session);

    static FreePlayer[] Play(Habits habits) =>
        BalanceTests.Play(players: 32, habits, lastDay: 2, player => player.Session.HasCleared(BalanceTests.BossOf(104)));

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

    /// <summary>
    /// Whoever takes over when the first friend falls is not too late. The goals hold for the average of the three bosses. Where one of them
    /// lies close to a goal, it may lie a little beside it, since any change of rows brings other players here.
    /// </summary>
    [Fact]
    public void Bosses_hurt_everybody_on_auto_beat_one_in_four_and_hardly_anybody_who_thinks_or_comes_back_stronger()
    {
        var bosses = new[] { 102, 103, 104 }.Select(area => Session.World.Quests[BalanceTests.BossOf(area)]).ToList();
        var onAuto = bosses.ConvertAll(boss => Measure(boss, "on auto", Tactics.FightOnAuto));
        Check("On auto win", 0.6, 0.86, onAuto.Select(one => one.Wins), beside: 0.04);
        Check("HP left on auto", 0, 0.5, onAuto.Select(one => one.LowestHp), beside: 0.03);
        Check("Fallen on auto", 0.5, 5, onAuto.Select(one => one.Fallen));

        var alarmed = bosses.ConvertAll(boss => Measure(boss, "by hand once somebody has fallen", Tactics.FightOnceAlarmed));
        Check("By hand once somebody has fallen win", 0.75, 1, alarmed.Select(one => one.Wins));

        var byHand = bosses.ConvertAll(boss => Measure(boss, "by hand", ByHand));
        Check("By hand win", 0.95, 1, byHand.Select(one => one.Wins));
        Check("HP saved by thinking", 0.1, 1, byHand.Zip(onAuto, (one, auto) => one.LowestHp - auto.LowestHp), beside: 0.04);
        Check("Turns saved by thinking", 1, 10, byHand.Zip(onAuto, (one, auto) => auto.Turns - one.Turns), beside: 0.4);

        var stronger = bosses.ConvertAll(boss => Measure(boss, "stronger, on auto", Tactics.FightOnAuto, Strengthened));
        Check("Once stronger, on auto win", 0.95, 1, stronger.Select(one => one.Wins), beside: 0.02);
    }

    void Check(string what, double least, double most, IEnumerable<double> byBoss, double beside = 0)
    {
        double[] values = [.. byBoss];
        string line =
            $"{what}: {values.Average():0.00} on average; the goal is {least} to {most}. By boss: {string.Join(", ", values.Select(value => $"{value:0.00}"))}.";
        output.WriteLine(line);
        Assert.True(values.Average() >= least && values.Average() <= most, $"{line} {Where}");
        Assert.True(values.Min() >= least - beside && values.Max() <= most + beside, $"{line} {Where}");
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
        const string Climb = "Enemies: EnemyLevels.StepsBelow.";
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
