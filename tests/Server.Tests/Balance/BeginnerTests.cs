using Orvane.Model.Master;

namespace Orvane.Server.Tests.Balance;

/// <summary>
/// The first chapter as beginners meet it, who draw and send their best five, but neither level nor forge. Every other one draws badly.
/// </summary>
public class BeginnerTests(ITestOutputHelper output)
{
    const string Where = "Enemies: EnemyRows.firstChapter, and the traits of bosses in Bestiary.";

    const Habits Beginner = Habits.Skills | Habits.Party | Habits.Draws;

    static readonly Lazy<FreePlayer[]> beginners = new(() =>
        [
            .. new[] { Beginner, Beginner | Habits.BadLuck }.SelectMany(habits =>
                BalanceTests.Play(players: 8, habits, lastDay: 2, player => player.Session.HasCleared(BalanceTests.BossOf(104)))
            ),
        ]
    );

    (double Wins, double HpLeft, double Turns) Measure(QuestModel quest, string how, bool isOnAuto, Func<Session, Session>? prepare = null)
    {
        var outcomes = beginners
            .Value.AsParallel()
            .Select(player => player.Arrivals[quest])
            .Select(player => Gauge.Outcome(prepare?.Invoke(player) ?? player, quest, isOnAuto))
            .ToList();
        var average = (outcomes.Average(one => one.Wins), outcomes.Average(one => one.HpLeft), outcomes.Average(one => one.Turns));
        output.WriteLine($"{quest.id} {how}: {average.Item1:0%} won, with {average.Item2:0%} of the HP left, in {average.Item3:0.0} turns");
        return average;
    }

    /// <summary>What the defeat screen suggests: the dojo and the smith.</summary>
    static Session Strengthened(Session beginner)
    {
        var player = beginner.Copy(1);
        var roster = new Roster(player, isUnlucky: false);
        roster.RaiseLevels();
        new Armory(player).Forge();
        roster.ChooseParty();
        return player;
    }

    [Theory, InlineData(102), InlineData(103), InlineData(104)]
    public void A_boss_beats_about_one_in_five_on_auto_and_hardly_anybody_who_thinks_or_comes_back_stronger(int area)
    {
        var boss = Session.World.Quests[BalanceTests.BossOf(area)];
        var onAuto = Measure(boss, "on auto", isOnAuto: true);
        Assert.True(onAuto.Wins is > 0.68 and < 0.92, $"On auto {onAuto.Wins:0%} beat the boss of area {area}. {Where}");
        Assert.True(onAuto.HpLeft < 0.75, $"The boss of area {area} leaves {onAuto.HpLeft:0%} of the HP. {Where}");

        var byHand = Measure(boss, "by hand", isOnAuto: false);
        Assert.True(byHand.Wins > 0.95, $"By hand only {byHand.Wins:0%} beat the boss of area {area}. {Where}");
        Assert.True(byHand.Turns < onAuto.Turns - 1, $"Thinking saves no time against the boss of area {area}. {Where}");

        var stronger = Measure(boss, "stronger, on auto", isOnAuto: true, Strengthened);
        Assert.True(stronger.Wins > 0.95, $"Once stronger, only {stronger.Wins:0%} beat the boss of area {area} on auto. {Where}");
    }

    [Fact]
    public void Plain_fights_are_won_on_auto_and_cost_a_little_more_from_area_to_area()
    {
        var areas = Session
            .World.Array<MainQuest>()
            .Where(quest => FreePlayer.IsStory(quest) && quest is { quest_type: QuestType.Battle, area_id: <= 104 })
            .Where(quest => quest.id != BalanceTests.BossOf(quest.area_id))
            .GroupBy(quest => quest.area_id, quest => Measure(quest, "on auto", isOnAuto: true))
            .ToList();
        Assert.All(areas.SelectMany(area => area), fight => Assert.True(fight.Wins > 0.98, $"A plain fight is lost on auto. {Where}"));
        double[] left = [.. areas.Select(area => area.Average(fight => fight.HpLeft))];
        Assert.All(left.Zip(left.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, -0.01, 0.12));
        Assert.InRange(left[^1], 0.7, 0.88);
    }
}
