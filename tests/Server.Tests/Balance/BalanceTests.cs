/*
 * Lets simulated players go through the game day by day and compares what happened to them with
 * goals for the average. Play runs one player per seed, and Story keeps the runs through the
 * Normal story so that several tests can read them. Most tests then take their numbers from the
 * players' outings, or ask Gauge.Demand how much of a party's strength a quest takes, where 1 is
 * just what the party has. AssertAverage prints the values before it checks them, so a run that
 * passes can be read as well. Tests share the kept players and should copy a session before
 * changing it.
 */
using System.Collections.Concurrent;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Battles;

namespace Orvane.Server.Tests.Balance;

using Orvane.Model.Master;

/// <summary>
/// What the content's numbers are tuned for, measured on simulated players. The tests print their tables:
/// <c>dotnet run --project tests/Server.Tests -- -class "*.BalanceTests" -showLiveOutput</c>
/// </summary>
public class BalanceTests(ITestOutputHelper output)
{
    /// <summary>
    /// Week and Month are counted in simulated days.
    /// </summary>
    const int Players = 10,
        Week = 7,
        Month = 30;

    /// <summary>
    /// These go into failure messages and tell which rows to tune.
    /// </summary>
    const string Forces = "Enemies: EnemyRows.Habits, column force, and EnemyLevels.PartyPowers.",
        Growth = "Growth: GrowthRows, DropRows and EquipmentRows.";

    /// <summary>
    /// Static, because xUnit makes a new instance of the class for each test, and the runs would
    /// otherwise be played again for each.
    /// </summary>
    static readonly ConcurrentDictionary<Habits, FreePlayer[]> played = [];

    static World World => Session.World;

    /// <summary>
    /// Seeds run from 1, and AsOrdered keeps the results in that order, so the player at index 0 is
    /// the one with seed 1, as the failure messages number them. Without isDone a player goes on to
    /// the last day.
    /// </summary>
    internal static FreePlayer[] Play(int players, Habits habits, int lastDay, Func<FreePlayer, bool>? isDone = null) =>
        [
            .. Enumerable
                .Range(1, players)
                .AsParallel()
                .AsOrdered()
                .WithDegreeOfParallelism(players)
                .Select(seed => new FreePlayer(habits, seed).PlayUntil(lastDay, isDone)),
        ];

    /// <summary>Players who have played until the end of the Normal story, or for two weeks.</summary>
    static FreePlayer[] Story(Habits habits) =>
        played.GetOrAdd(habits, _ => Play(Players, habits, 2 * Week, player => player.AfterStory != null));

    /// <summary>A goal is one for the average: with any new row, some player meets other enemies and other luck.</summary>
    /// <param name="rows">Where to look when the goal is missed.</param>
    void AssertAverage(string what, double least, double most, IEnumerable<double> byPlayer, string rows)
    {
        // Stored at once, because the sequence may play out measurements as it is read, and it is
        // needed twice. Both bounds belong to the goal.
        double[] values = [.. byPlayer];
        double average = values.Average();
        string line =
            $"{what}: {average:0.##} on average; the goal is {least} to {most}. By player: {string.Join(", ", values.Select(value => $"{value:0.##}"))}.";
        output.WriteLine(line);
        Assert.True(average >= least && average <= most, $"{line}\n{rows}");
    }

    /// <summary>
    /// Goes by the order of the rows: the last one of the area at this difficulty counts as its
    /// boss. An area without such a row throws.
    /// </summary>
    internal static int BossOf(int area, Difficulty difficulty = Difficulty.Normal) =>
        World.Array<MainQuest>().Last(quest => quest.area_id == area && quest.difficulty == difficulty).id;

    /// <summary>The battles from a chapter's first to the win over its boss, replays included.</summary>
    static List<Outing> Chapter(FreePlayer player, int chapter)
    {
        // Gives the index just after the first win over the chapter's boss, in area 104, 108 or
        // 112. If that win is the twelfth outing, chapter 1 is 0..12 and chapter 2 starts at 12.
        // While the boss is unbeaten the chapter runs to the end of the list, and the next one is
        // empty.
        int End(int of) =>
            of == 0 ? 0
            : player.Outings.FindIndex(outing => outing.IsWon && outing.Quest.id == BossOf(100 + 4 * of)) is >= 0 and var last ? last + 1
            : player.Outings.Count;
        return player.Outings[End(chapter - 1)..End(chapter)];
    }

    /// <summary>
    /// Chapters that a player never reached are left out of the line.
    /// </summary>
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

    [Theory]
    [InlineData(Habits.All & ~Habits.Dojo, 1)]
    [InlineData(Habits.Skills | Habits.Smith, 2)]
    public void The_first_chapter_is_won_by_hand_on_the_first_day_and_on_the_second_with_what_the_tutorial_gives(Habits habits, int day)
    {
        // Played afresh rather than taken from Story, since what counts is the state at the end of
        // this very day.
        var players = Play(Players, habits, day);
        foreach (var (i, player) in players.Index())
            Assert.True(
                player.Session.HasCleared(BossOf(104)),
                $"Player {i + 1} does not beat the first chapter's boss on day {day}. {Forces}"
            );
        // Chapter ends with the win over the boss, so defeats later that day don't count.
        AssertAverage("Defeats in the first chapter", 0, 2, players.Select(player => (double)Defeats(Chapter(player, 1))), Forces);
    }

    static int Defeats(List<Outing> outings) => outings.Count(outing => !outing.IsWon);

    [Fact]
    public void Few_but_large_rises_follow_a_victory()
    {
        const string Where = "StatGrowth, and BattleEnd.POINTS_AT_ONCE.";
        // Ten players' luck alone moves the average by a tenth.
        var victories = Play(4 * Players, Habits.All, lastDay: 1).Select(player => player.Outings.FindAll(outing => outing.IsWon)).ToList();
        // The slice throws if a player has fewer than ten victories, so the first day has to bring
        // that many.
        AssertAverage("Rises after an early victory", 2, 4, victories.Select(won => won[..10].Average(one => one.Rises.Length)), Where);
        AssertAverage(
            "Points that ten victories add",
            300,
            420,
            victories.Select(won => (double)won[..10].Sum(one => one.Rises.Sum())),
            Where
        );
    }

    /// <summary>
    /// Compares the points from the same won battle with and without learned spells, over 200 seeds
    /// each, to show that spells neither crowd out the rise of stats nor add to it.
    /// </summary>
    [Fact]
    public void Stats_grow_as_much_when_spells_are_learned_or_rise()
    {
        const int Wins = 200;
        int spell = World.Array<Skill>().First(skill => skill.IsSpell).id;
        var player = new FreePlayer(Habits.All, 1).PlayUntil(1).Session;
        double Points(bool withSpells)
        {
            int points = 0;
            for (int seed = 0; seed < Wins; seed++)
            {
                // Each win starts from a copy of the same player, so gains don't pile up. Both
                // calls go through the same seeds, which leaves the spells as the difference
                // between them.
                var session = player.Copy(seed);
                session.Post(ApiPath.DEBUG_QUEST_CREATE, new { QuestId = BossOf(101), PartyNumber = 1 });
                var battle = session.Player.Quests.Battle!;
                // Written straight into the battle: every ally counts as having mastered the same
                // spell.
                if (withSpells)
                    battle.Mastered =
                    [
                        .. battle.Allies.Select(ally => new MasteredSkill { CharacterId = ally.CharacterId, SkillId = spell }),
                    ];
                // No battle is fought. The result is worked out as if it were won, and the points
                // of all stats and characters are added up.
                points += BattleEnd.Result(session.View, battle, isWon: true).CharacterGrowths.Sum(growth => growth.IsLevelUpStatus.Sum());
            }
            return (double)points / Wins;
        }
        double without = Points(withSpells: false);
        Assert.InRange(Points(withSpells: true), 0.9 * without, 1.1 * without);
    }

    [Fact]
    public void Starters_with_plain_attacks_win_the_tutorial_battle_and_no_area_of_the_second_chapter()
    {
        // A whole month without any habits, so time is not what is lacking.
        var player = new FreePlayer(Habits.None, 1).PlayUntil(Month);
        output.WriteLine(player.Diary);
        Assert.True(player.Outings[0].IsWon, $"Plain attacks lose the tutorial's battle. {Forces}");
        // Area 105 is the first of the second chapter.
        Assert.False(player.Session.HasCleared(BossOf(105)), $"Plain attacks beat the boss of area 105. {Forces}");
    }

    [Theory]
    [InlineData(Habits.All)]
    [InlineData(Habits.All | Habits.BadLuck)]
    public void A_free_player_finishes_Normal_within_a_week_and_mostly_takes_several_days(Habits habits)
    {
        // This fills the store that the checks below read, and the table is printed even if one of
        // them fails.
        PrintChapters(habits);
        foreach (var (i, player) in Story(habits).Index())
            Assert.True(
                player.AfterStory != null,
                $"Player {i + 1} does not finish Normal within {2 * Week} days and last tries quest {player.Outings[^1].Quest.id}. {Forces}"
            );
        // Play stops once the story is finished, so the player's last day is the day of that win.
        // The check above has made sure that everybody got there.
        AssertAverage(
            "Day on which chapter 3 is finished",
            3,
            Week,
            Story(habits).Select(player => (double)player.Day),
            $"{Forces} {Growth}"
        );
    }

    /// <summary>
    /// Outings are in the order of play, so DistinctBy leaves the first attempt at each quest. A
    /// player who wins three of four quests at once counts as 0.75, and the goal is for the average
    /// of such shares.
    /// </summary>
    [Fact]
    public void The_last_chapter_is_not_won_at_the_first_try_throughout() =>
        AssertAverage(
            "Share of chapter 3's quests that are won at the first try",
            0.5,
            0.9,
            Story(Habits.All)
                .Select(player =>
                    Chapter(player, 3).Where(outing => outing.IsAttempt).DistinctBy(outing => outing.Quest).Average(o => o.IsWon ? 1.0 : 0)
                ),
            Forces
        );

    [Theory]
    [InlineData(Habits.Draws)]
    [InlineData(Habits.Dojo)]
    [InlineData(Habits.Smith)]
    public void A_week_of_grinding_wins_neither_of_the_later_chapters_without(Habits habit)
    {
        // The & binds more tightly than the |: first the one habit is taken away, then grinding is
        // added.
        var players = Play(Players, Habits.All & ~habit | Habits.Grind, Week);
        foreach (var player in players)
        {
            output.WriteLine(player.Diary);
            Assert.True(player.Session.HasCleared(BossOf(104)), $"Without {habit}, chapter 1 is not won within a week. {Forces}");
        }
        // Each player counts as 1 or 0, so the average is a share: up to three in ten may win.
        AssertAverage(
            $"Share of players who win chapter 2 within a week without {habit}",
            0,
            0.3,
            players.Select(player => player.Session.HasCleared(BossOf(108)) ? 1.0 : 0),
            $"{Forces} {Growth}"
        );
        // Above 1 the party as it stands falls short. The 1.05 asks that it would have to be at
        // least 5 percent stronger for the boss of area 108, and 1.15 asks for 15 percent at area
        // 112.
        foreach (var (area, least) in new[] { (108, 1.05), (112, 1.15) })
            AssertAverage(
                $"How much stronger a party without {habit} must be for the boss of area {area}",
                least,
                5,
                players.Select(player => Gauge.Demand(player.Session, BossOf(area))),
                $"{Forces} {Growth}"
            );
    }

    [Fact]
    public void No_quest_of_the_story_opens_more_than_one_area_ahead_of_what_was_beaten()
    {
        const int LevelsPerArea = 3;
        // Finds the highest level among the fights that lead to a quest. A story scene is no
        // fight, so the search goes on through it to what came before. A quest that nothing
        // precedes counts as level 1.
        int Beaten(QuestModel quest) =>
            quest
                .prev_quest_ids.Select(id => World.Quests[id])
                .Select(before => before.quest_type == QuestType.Story ? Beaten(before) : FreePlayer.LevelOf(before))
                .DefaultIfEmpty(1)
                .Max();
        // One area is three levels: after a fight of level 7 a quest may have level 10, but not
        // 11.
        Assert.All(World.Array<MainQuest>(), quest => Assert.InRange(FreePlayer.LevelOf(quest), 0, Beaten(quest) + LevelsPerArea));
    }

    /// <summary>Those of the first chapter are measured against beginners: <see cref="BeginnerTests"/>.</summary>
    [Fact]
    public void Each_boss_of_the_later_chapters_asks_more_than_the_one_before()
    {
        const int First = 104;
        // Four players are enough here and keep the measuring short. They need an AfterStory
        // session, so they must have finished the story.
        var parties = Story(Habits.All)[..4];
        // Nine areas, 104 to 112, all measured against the same parties as they were after the
        // story. That makes the numbers comparable: 0.60 means that the boss takes 60 percent of
        // their strength.
        double[] demands =
        [
            .. Enumerable.Range(First, 9).Select(area => parties.Average(player => Gauge.Demand(player.AfterStory!, BossOf(area)))),
        ];
        string line =
            "Share of the final party's strength that each boss takes: " + string.Join(' ', demands.Select(demand => $"{demand:0.00}"));
        output.WriteLine(line);

        // The gauge is good to a few percent, and neighbours may be as strong as each other.
        for (int i = 1; i < demands.Length; i++)
            Assert.True(
                demands[i] > demands[i - 1] * 0.9,
                $"The boss of area {First + i} is weaker than the one before.\n{line}\n{Forces}"
            );
        // The maximum includes the last boss itself, so it may lie up to 5 percent below the
        // strongest and still pass.
        Assert.True(demands[^1] > demands.Max() * 0.95, $"The last boss is not the strongest.\n{line}\n{Forces}");
    }

    [Fact]
    public void The_first_fight_of_an_area_asks_no_more_than_the_boss_before_it()
    {
        var parties = Story(Habits.All);
        // Uses the parties from after the story for both quests, so that the share depends on the
        // enemies alone and not on how the party grew in between.
        double Demand(int quest) => parties.AsParallel().Average(player => Gauge.Demand(player.AfterStory!, quest));
        for (int area = 105; area <= 112; area++)
        {
            // The first row that is a battle, in the order of the table; story scenes before it
            // are passed over.
            int first = World.Array<MainQuest>().First(quest => quest.area_id == area && quest.quest_type == QuestType.Battle).id;
            // With 0.60 for the fight and 0.64 for the boss before it, the share is 0.94.
            double share = Demand(first) / Demand(BossOf(area - 1));
            output.WriteLine($"Quest {first} takes {share:0%} of the strength that the boss before it takes.");
            Assert.True(share < 1.05, $"Quest {first} takes {share:0%} of the strength that the boss before it takes. {Forces}");
        }
    }

    [Fact]
    public void The_last_trials_and_the_festival_are_beyond_the_party_that_ends_the_story()
    {
        // The two tables have different row types, so Concat has to be told their common base. The
        // trials are taken from the end of the table, so their order matters.
        foreach (var quest in World.Array<TrialQuest>().TakeLast(4).Concat<QuestModel>(World.Array<BattleFesQuest>()))
            AssertAverage(
                $"How much stronger the party must be for quest {quest.id}",
                1,
                3,
                Story(Habits.All)[..6].Select(player => Gauge.Demand(player.AfterStory!, quest.id)),
                Forces
            );
    }

    [Fact]
    public void A_free_player_clears_everything_within_the_month_and_often_waits_for_stamina()
    {
        // Ends early for a player who has cleared everything. The limit is 37 days, a week beyond
        // the goal for the average, so that one slow player alone doesn't fail the test.
        var players = Play(3, Habits.All, Month + Week, player => !player.Uncleared.Any());
        foreach (var player in players)
        {
            output.WriteLine(player.Diary);
            Assert.True(
                !player.Uncleared.Any(),
                $"Not won within {Month + Week} days: {string.Join(", ", player.Uncleared.Select(quest => quest.id))}. {Forces} {Growth}"
            );
        }
        AssertAverage(
            "Day on which everything is cleared",
            Week + 3,
            Month,
            players.Select(player => (double)player.Day),
            $"{Forces} {Growth}"
        );
        // The cast comes before the division; with whole numbers the share would be cut to 0.
        AssertAverage(
            "Share of visits that end for lack of stamina",
            0.2,
            0.75,
            players.Select(player => (double)player.VisitsOutOfStamina / player.Visits),
            "Stamina: QuestRows and GrowthRows."
        );
    }

    [Fact]
    public void No_rank_refills_as_much_stamina_as_it_took_to_reach()
    {
        // Turns experience into the stamina that earned it: 500 points between two ranks stand for
        // 50 stamina, so the higher rank's maximum must stay below 50. Otherwise a refill on
        // reaching a rank would pay back what the rank had cost.
        const int ExpPerStamina = 10;
        var ranks = World.Array<PlayerExpTable>();
        // Zip with the same table moved on by one pairs each rank with the next, so the rows must
        // be in the order of ranks.
        Assert.All(ranks.Zip(ranks.Skip(1)), step =>
            Assert.True((step.Second.exp - step.First.exp) / ExpPerStamina > Stamina.MaximumAtRank(step.Second.id))
        );
    }

    [Fact]
    public void The_last_of_the_training_missions_feeds_more_than_those_before()
    {
        // What a mission's reward is worth as food: five pieces of value 20 give 100. Sorting by
        // id makes the last entry the last mission.
        int[] energy =
        [
            .. World
                .Array<TotalMission>()
                .Where(row => World.MissionGoals[row.id].Deed == Deed.Training)
                .OrderBy(row => row.id)
                .Select(row => row.reward_quantity * World.Row<Food>(row.reward_id).value),
        ];
        Assert.True(energy[^1] > energy[..^1].Max(), string.Join(", ", energy));
    }

    [Fact]
    public void Harder_quests_let_characters_grow_as_far_as_the_end_of_the_story()
    {
        // Goes through every round and every line-up that a round may have, and takes the highest
        // rank of any enemy.
        int RankIn(QuestModel quest) =>
            World
                .Row<Model.Master.Battle>(quest.battle_id)
                .round_ids.SelectMany(round => World.RoundEnemies[round].LineUps.SelectMany(lineUp => lineUp))
                .Max(enemy => World.EnemyStrengths[enemy].Rank);
        // The yardstick is the boss of the last area on Normal.
        int last = RankIn(World.Quests[BossOf(112)]);
        // The events, which open early, end as strong as the first area on Hard.
        var harder = World
            .Array<MainQuest>()
            .Where(quest => quest.difficulty != Difficulty.Normal && LevelAbove(quest, BossOf(101, Difficulty.Hard)));
        // There is only a lower limit; int.MaxValue leaves the top open.
        Assert.All(harder, quest => Assert.InRange(RankIn(quest), last, int.MaxValue));

        // Strictly above: quests level with the boss of area 101 on Hard are not held to the rule.
        static bool LevelAbove(QuestModel quest, int other) => FreePlayer.LevelOf(quest) > FreePlayer.LevelOf(World.Quests[other]);
    }
}
