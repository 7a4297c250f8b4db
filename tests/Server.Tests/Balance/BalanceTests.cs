using System.Collections.Concurrent;
using Orvane.Model;

namespace Orvane.Server.Tests.Balance;

using Orvane.Model.Master;

/// <summary>
/// What the content's numbers are tuned for, measured on simulated players. The tests print their tables:
/// <c>dotnet run --project tests/Server.Tests -- -class "*.BalanceTests" -showLiveOutput</c>
/// </summary>
public class BalanceTests(ITestOutputHelper output)
{
    const int Seeds = 6,
        Week = 7,
        Month = 30;

    static readonly ConcurrentDictionary<Habits, FreePlayer[]> played = [];

    static World World => Session.World;

    /// <summary>Players who have played until the end of the Normal story, or for two weeks.</summary>
    static FreePlayer[] Story(Habits habits) =>
        played.GetOrAdd(habits, _ =>
            [
                .. Enumerable
                    .Range(1, Seeds)
                    .Select(seed => new FreePlayer(habits, seed).PlayUntil(2 * Week, player => player.AfterStory != null)),
            ]
        );

    static int BossOf(int area, Difficulty difficulty = Difficulty.Normal) =>
        World.Array<MainQuest>().Last(quest => quest.area_id == area && quest.difficulty == difficulty).id;

    /// <summary>The battles from a chapter's first to the win over its boss, replays included.</summary>
    static List<Outing> Chapter(FreePlayer player, int chapter)
    {
        int End(int of) =>
            of == 0 ? 0
            : player.Outings.FindIndex(outing => outing.IsWon && outing.Quest.id == BossOf(100 + 4 * of)) is >= 0 and var last ? last + 1
            : player.Outings.Count;
        return player.Outings[End(chapter - 1)..End(chapter)];
    }

    void PrintChapters(Habits habits)
    {
        output.WriteLine($"{habits}: battles/defeats and last day of each chapter");
        foreach (var player in Story(habits))
            output.WriteLine(
                string.Concat(
                    Enumerable
                        .Range(1, 3)
                        .Select(number => Chapter(player, number))
                        .Where(outings => outings.Count > 0)
                        .Select(outings => $"{outings.Count, 6}/{outings.Count(outing => !outing.IsWon), -2} day {outings[^1].Day, -2}")
                ) + (player.AfterStory == null ? " unfinished" : "")
            );
    }

    [Fact]
    public void The_first_chapter_is_won_on_the_first_day_with_what_the_tutorial_gives()
    {
        foreach (int seed in Enumerable.Range(1, Seeds))
        {
            var player = new FreePlayer(Habits.Skills, seed).PlayUntil(1);
            Assert.True(player.Session.HasCleared(BossOf(104)), $"Seed {seed} does not beat the chapter's boss.");
            Assert.InRange(Chapter(player, 1).Count(outing => !outing.IsWon), 0, 2);
        }
    }

    [Fact]
    public void Starters_with_plain_attacks_win_the_tutorial_battle_and_no_area_of_the_second_chapter()
    {
        var player = new FreePlayer(Habits.None, 1).PlayUntil(Month);
        output.WriteLine(player.Diary);
        Assert.True(player.Outings[0].IsWon);
        Assert.False(player.Session.HasCleared(BossOf(105)));
    }

    [Theory]
    [InlineData(Habits.All)]
    [InlineData(Habits.All | Habits.BadLuck)]
    public void A_free_player_finishes_Normal_within_a_week_and_mostly_takes_several_days(Habits habits)
    {
        PrintChapters(habits);
        Assert.All(Story(habits), player => Assert.InRange(player.Day, 1, Week));
        Assert.InRange(Story(habits).Average(player => player.Day), 3, Week);
    }

    [Fact]
    public void The_last_chapter_is_not_won_at_the_first_try_throughout()
    {
        var firstTries = Story(Habits.All).SelectMany(player => Chapter(player, 3).Where(o => o.IsAttempt).DistinctBy(o => o.Quest));
        Assert.InRange(firstTries.Average(outing => outing.IsWon ? 1.0 : 0), 0.5, 0.9);
    }

    [Theory]
    [InlineData(Habits.Draws)]
    [InlineData(Habits.Dojo)]
    [InlineData(Habits.Smith)]
    public void A_week_of_grinding_wins_neither_of_the_later_chapters_without(Habits habit)
    {
        foreach (int seed in Enumerable.Range(1, 2))
        {
            var player = new FreePlayer(Habits.All & ~habit | Habits.Grind, seed).PlayUntil(Week);
            output.WriteLine(player.Diary);
            Assert.True(player.Session.HasCleared(BossOf(104)));
            Assert.False(player.Session.HasCleared(BossOf(108)));
            Assert.InRange(Gauge.Demand(player.Session, BossOf(112)), 1.15, 5);
        }
    }

    [Fact]
    public void No_quest_of_the_story_opens_more_than_one_area_ahead_of_what_was_beaten()
    {
        const int LevelsPerArea = 3;
        int Beaten(QuestModel quest) =>
            quest
                .prev_quest_ids.Select(id => World.Quests[id])
                .Select(before => before.quest_type == QuestType.Story ? Beaten(before) : FreePlayer.LevelOf(before))
                .DefaultIfEmpty(1)
                .Max();
        Assert.All(World.Array<MainQuest>(), quest => Assert.InRange(FreePlayer.LevelOf(quest), 0, Beaten(quest) + LevelsPerArea));
    }

    [Fact]
    public void Each_boss_of_the_story_asks_more_than_the_one_before()
    {
        var parties = Story(Habits.All);
        double[] demands =
        [
            .. Enumerable.Range(101, 12).Select(area => parties.Average(player => Gauge.Demand(player.AfterStory!, BossOf(area)))),
        ];
        output.WriteLine(
            "Share of the final party's strength that each boss takes: " + string.Join(' ', demands.Select(demand => $"{demand:0.00}"))
        );

        // The gauge is good to a few percent.
        Assert.All(demands.Zip(demands.Skip(1)), pair => Assert.True(pair.Second > pair.First * 0.95));
        Assert.Equal(demands.Max(), demands[^1]);
    }

    [Fact]
    public void The_last_trials_and_the_festival_are_beyond_the_party_that_ends_the_story() =>
        Assert.All(World.Array<TrialQuest>().TakeLast(4).Concat<QuestModel>(World.Array<BattleFesQuest>()), quest =>
            Assert.InRange(Story(Habits.All)[..3].Average(player => Gauge.Demand(player.AfterStory!, quest.id)), 1.1, 3)
        );

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_free_player_clears_everything_within_the_month_and_often_waits_for_stamina(int seed)
    {
        var player = new FreePlayer(Habits.All, seed).PlayUntil(Month, player => !player.Uncleared.Any());
        output.WriteLine(player.Diary);
        Assert.Empty(player.Uncleared.Select(quest => quest.id));
        Assert.InRange(player.Day, Week + 3, Month);
        Assert.InRange((double)player.VisitsOutOfStamina / player.Visits, 0.2, 0.75);
    }

    [Fact]
    public void No_rank_refills_as_much_stamina_as_it_took_to_reach()
    {
        const int ExpPerStamina = 10;
        var ranks = World.Array<PlayerExpTable>();
        Assert.All(ranks.Zip(ranks.Skip(1)), step =>
            Assert.True((step.Second.exp - step.First.exp) / ExpPerStamina > Stamina.MaximumAtRank(step.Second.id))
        );
    }
}
