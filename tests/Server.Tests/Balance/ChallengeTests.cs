/*
 * Checks the combat power written in quest names against simulated battles. Six players are
 * simulated once for 21 days, and the tests share the copies kept after each first win. A test
 * reads the power from the name and takes each player's copy that comes nearest to it. Gauge then
 * scales that party to the exact power and fights, and the shares of won battles are averaged over
 * the players. The last test compares names with the strength that players had when a place
 * opened, without any further battle.
 */
using System.Globalization;
using Orvane.Model.Master;
using Orvane.Server.Players;

namespace Orvane.Server.Tests.Balance;

/// <summary>
/// Quests beside the story name a strength: the combat power with which they are mostly won on auto. It is measured on simulated
/// players, each at the time when its party was about as strong.
/// </summary>
public class ChallengeTests(ITestOutputHelper output)
{
    const string Where = "Strengths and levels: the challenges in QuestRows.";

    static readonly List<(QuestModel Won, Session Player)>[] histories =
    [
        .. BalanceTests.Play(players: 6, Habits.All, lastDay: 21).Select(player => player.Stages),
    ];

    static World World => Session.World;

    static IEnumerable<IGrouping<int, QuestModel>> Places =>
        World
            .Quests.Values.Where(quest => quest is { quest_type: QuestType.Battle } and not MainQuest)
            .OrderBy(quest => quest.id)
            .GroupBy(quest => quest.area_id);

    static int PowerOf(Session player) => PartyPower.OfLatest(player.View);

    /// <summary>The festival names what its first rounds ask for, and then what its last one does.</summary>
    static int[] AllNamedBy(QuestModel quest) =>
        [
            .. quest
                .name.Split("総合力")[^1]
                .Split('〜', StringSplitOptions.RemoveEmptyEntries)
                .Select(power => int.Parse(power, NumberStyles.AllowThousands)),
        ];

    /// <summary>
    /// A name that ends in "総合力10,000〜20,000" gives 10000 and 20000, and the last one counts here.
    /// A name without 総合力 goes to int.Parse as a whole, which throws unless it is a number.
    /// </summary>
    static int NamedBy(QuestModel quest) => AllNamedBy(quest)[^1];

    /// <summary>
    /// MinBy finds the nearest copy and the factor in Gauge.Wins closes the gap: a party of 8,000
    /// that stands in for 10,000 fights with 1.25 times its values. Each player weighs the same in
    /// the average.
    /// </summary>
    static double Wins(QuestModel quest, double power, bool isOnAuto = true, int tries = 4, int? rounds = null) =>
        histories.Average(history =>
            Gauge.Wins(
                history.MinBy(stage => Math.Abs(PowerOf(stage.Player) - power)).Player,
                quest.id,
                (int)power,
                tries,
                isOnAuto,
                rounds
            )
        );

    [Fact]
    public void The_named_strength_mostly_wins_on_auto_and_much_less_does_not()
    {
        const int NewParty = 15_000;
        List<string> faults = [];
        foreach (var quest in Places.SelectMany(place => place))
        {
            int power = NamedBy(quest);
            // For a named power of 20,000 the weaker party has 14,000. It gets half the tries, as
            // it is only a first look.
            double wins = Wins(quest, power),
                whenWeaker = Wins(quest, 0.7 * power, tries: 2);
            // Two tries by each player clear most quests, but are too few to blame one.
            if (whenWeaker > 0.5 && power > NewParty)
                whenWeaker = Wins(quest, 0.7 * power, tries: 25);
            string line = $"{quest.id}, {quest.stamina, 2} stamina: {wins, 4:0%} won, {whenWeaker, 4:0%} with a weaker party: {quest.name}";
            output.WriteLine(line);
            // Quests that name up to 15,000 are not blamed for being won by weaker parties. Faults
            // are gathered rather than asserted at once, so one run lists them all.
            if (wins < 0.5 || whenWeaker > 0.5 && power > NewParty)
                faults.Add(line);
        }
        Assert.True(faults.Count == 0, $"{string.Join('\n', faults)}\n{Where}");
    }

    [Fact]
    public void The_lower_strength_that_the_festival_names_mostly_wins_two_rounds_on_auto()
    {
        var festival = World.Array<BattleFesQuest>().Single();
        double wins = Wins(festival, AllNamedBy(festival)[0], rounds: 2);
        output.WriteLine($"{wins:0%} win two rounds: {festival.name}");
        Assert.True(wins > 0.5, $"{festival.name}: two rounds are won by {wins:0%}. Strengths: QuestRows.AddFestival.");
    }

    [Fact]
    public void The_strength_that_a_quest_of_the_story_names_mostly_wins_on_auto_and_from_the_second_chapter_on_by_hand()
    {
        const int Bosses = 12,
            PlainFightsThatAutoMayLose = 10;
        var naming = World.Array<MainQuest>().Where(quest => FreePlayer.IsStory(quest) && quest.name.Contains("総合力")).ToList();
        // The exact count makes the test fail when a name gains or loses its strength. Otherwise
        // such a quest would silently drop out of the loop below.
        Assert.Equal(Bosses + PlainFightsThatAutoMayLose, naming.Count);
        foreach (var quest in naming)
        {
            double wins = Wins(quest, NamedBy(quest), isOnAuto: quest.area_id <= 104);
            output.WriteLine($"{quest.id}: {wins, 4:0%} won: {quest.name}");
            Assert.True(wins > 0.6, $"{quest.name} is won by {wins:0%}. Strengths: QuestRows.bossPowers and plainPowers.");
        }
        int[] named = [.. naming.Select(NamedBy)];
        // Equal strengths may follow each other, but none may be lower than the one before. Only
        // the first five must all differ.
        Assert.Equal(named.Order(), named);
        Assert.Distinct(named[..5]);
    }

    [Fact]
    public void A_place_with_several_quests_begins_with_what_can_soon_be_won_when_it_opens()
    {
        // Follows the first prerequisite back, over side quests and scenes without a battle, until
        // it meets a battle of the main story. Each quest on the way needs at least one
        // prerequisite.
        static QuestModel Opener(QuestModel quest) =>
            World.Quests[quest.prev_quest_ids[0]] is var before && before is MainQuest { quest_type: QuestType.Battle }
                ? before
                : Opener(before);
        foreach (var place in Places.Where(place => place.Count() > 1))
        {
            var opener = Opener(place.First());
            // Each simulated player must have won the opener within its 21 days: for one that has
            // not, Find gives an empty pair and PowerOf fails on its null player.
            double power = histories.Average(history => PowerOf(history.Find(stage => stage.Won == opener).Player));
            int[] named = [.. place.Select(NamedBy)];
            // If parties have 10,000 on average when the place opens, its first quest must name
            // less than 15,000.
            Assert.True(named[0] < 1.5 * power, $"{place.First().name} opens to parties of {power:0}. {Where}");
            Assert.Equal(named.Order(), named);
        }
    }
}
