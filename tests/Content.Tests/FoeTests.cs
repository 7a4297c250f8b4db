/*
 * Checks the battles of the generated world tables: how varied they are, whose weaknesses count,
 * and whether figures and names fit the screen. Line-ups come from the server tables and are
 * joined to the master tables by round id; within a round, the enemy at an index stands on the
 * formation's cell at the same index. The tables are built once and only read, so the tests do not
 * depend on each other's order. Several tests gather their faults as text and assert once at the
 * end, so that one failure lists them together.
 */
using System.Numerics;
using Engine;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.UI;

namespace Orvane.Content.Tests;

/// <summary>Who stands in the battles, and where.</summary>
public class FoeTests
{
    static readonly (Tables Master, ServerTables Server) world = WorldRows.Make(new Calendar(new DateOnly(2026, 4, 1)));
    static readonly Tables tables = world.Master;
    /// <summary>
    /// A repeated RoundId throws here, and a round without an entry throws when a test looks it up.
    /// </summary>
    static readonly Dictionary<int, List<List<int>>> lineUps = world.Server.Rounds.ToDictionary(
        round => round.RoundId,
        round => round.LineUps
    );

    /// <summary>
    /// An enemy row only points to its kind, so the name and pc_flag are reached in two steps.
    /// Enemies of different rows but one kind give the same name, which is what the tests compare.
    /// </summary>
    static BaseEnemy KindOf(int enemy) => tables.Get<BaseEnemy>(tables.Get<Enemy>(enemy)!.base_enemy_id)!;

    static IEnumerable<Round> RoundsOf(int battle) =>
        tables.Get<Model.Master.Battle>(battle)!.round_ids.Select(id => tables.Get<Round>(id)!);

    static string BossOf(QuestModel quest) => KindOf(quest.typical_enemy_id).name;

    /// <summary>Whoever may come, the boss aside.</summary>
    static List<string> PlainOf(int battle) =>
        [
            .. RoundsOf(battle)
                .SelectMany(round => lineUps[round.id].SelectMany(lineUp => lineUp.Skip(round.boss_order)))
                .Select(enemy => KindOf(enemy).name)
                .Distinct(),
        ];

    /// <summary>The battles of a difficulty of the story, as they are played.</summary>
    static List<int> Story(Difficulty difficulty) =>
        [
            .. tables
                .Array<MainQuest>()
                .Where(quest => quest.difficulty == difficulty && quest.battle_id > 0)
                .OrderBy(quest => quest.id)
                .Select(quest => quest.battle_id),
        ];

    /// <summary>Battles that are played one after the other: the story from the prologue on, and those of each other place.</summary>
    static IEnumerable<List<int>> Courses() =>
        new QuestModel[][]
        {
            [.. tables.Array<EventQuest>()],
            [.. tables.Array<DailyQuest>()],
            [.. tables.Array<ExploreQuest>()],
            [.. tables.Array<TrialQuest>()],
        }
            .SelectMany(quests => quests.Where(quest => quest.battle_id > 0).GroupBy(quest => quest.area_id))
            .Select(quests => quests.OrderBy(quest => quest.id).Select(quest => quest.battle_id).ToList())
            .Append([BattleRows.TutorialBattle, .. Story(Difficulty.Normal)])
            .Append(Story(Difficulty.Hard))
            .Append(Story(Difficulty.VeryHard));

    /// <summary>No plain enemy stands in three battles running, nor in four of ten; no three running battles of the story share a scenery.</summary>
    /// <summary>What the details name as a weakness or a strength has its mark in the battle too.</summary>
    [Fact]
    public void A_weakness_is_great_enough_to_be_marked() =>
        Assert.All(tables.Array<Enemy>(), row =>
            Assert.All(
                [
                    row.resist_zan,
                    row.resist_da,
                    row.resist_totsu,
                    row.resist_netsu,
                    row.resist_rei,
                    row.resist_rai,
                    row.resist_you,
                    row.resist_inn,
                ],
                resist => Assert.True(resist == 0 || Math.Abs(resist) >= Battle.BattleConstant.RESIST_POINT, KindOf(row.id).name)
            )
        );

    [Fact]
    public void Battles_that_follow_one_another_differ()
    {
        // For each name, turns holds the places in the course where it appears, ascending and
        // without repeats. Turns 4, 5, 6 are a fault, since 6 is 4 + 2. Turns 0, 3, 6, 9 are one
        // too, four within ten battles, while 0, 3, 6, 10 pass. Past the end ElementAtOrDefault
        // gives 0, which can never equal turns[i] + 2. PlainOf drops the first boss_order enemies
        // of a line-up, so with a boss_order of 0 everybody counts.
        var faults =
            from course in Courses()
            from name in course.SelectMany(PlainOf).Distinct()
            let turns = Enumerable.Range(0, course.Count).Where(turn => PlainOf(course[turn]).Contains(name)).ToList()
            from i in Enumerable.Range(0, turns.Count)
            where turns.ElementAtOrDefault(i + 2) == turns[i] + 2 || (i + 3 < turns.Count && turns[i + 3] < turns[i] + 10)
            select $"{name}: {string.Join(", ", turns.Skip(i).Take(4).Select(turn => course[turn]))}";
        var story = Story(Difficulty.Normal);
        // Three battles are a fault only if all their rounds share one bg; a single round with
        // another is enough to pass. The count must not be negative, so the story needs at least
        // two battles.
        var sceneries =
            from i in Enumerable.Range(0, story.Count - 2)
            where story.Skip(i).Take(3).SelectMany(RoundsOf).DistinctBy(round => round.bg).Count() == 1
            select $"{story[i]} and the two battles after it have the same scenery.";
        Assert.True(!faults.Concat(sceneries).Any(), string.Join("\n", faults.Concat(sceneries)));
    }

    [Fact]
    public void Each_trial_and_each_area_of_the_story_has_a_boss_of_its_own()
    {
        Assert.Distinct(tables.Array<TrialQuest>().Select(BossOf));
        // Only battles with a boss in some round are compared. The typical enemy of the others is
        // a plain one and may come again.
        Assert.Distinct(
            tables
                .Array<MainQuest>()
                .Where(quest =>
                    quest.difficulty == Difficulty.Normal
                    && quest.battle_id > 0
                    && RoundsOf(quest.battle_id).Any(round => round.boss_order > 0)
                )
                .Select(BossOf)
        );
    }

    /// <summary>The panel of commands covers whatever is lower. These have their middle on their place, others their feet.</summary>
    [Fact]
    public void Enemies_cut_out_of_paper_are_seen_down_to_their_feet()
    {
        // Zip stops at the shorter list, so cells beyond the line-up are ignored. A y of 54 still
        // passes. Only kinds with pc_flag are held to this limit.
        var faults =
            from round in tables.Array<Round>()
            let placement = tables.Get<EnemyFormation>(round.formation_id)!
            from lineUp in lineUps[round.id]
            from pair in lineUp.Zip(placement.positions)
            where KindOf(pair.First).pc_flag && pair.Second.y > 54
            select $"{round.id}: {KindOf(pair.First).name} in {placement.name}";
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    /// <summary>In pixels, with the width that the name has on the screen.</summary>
    [Fact]
    public void No_two_names_of_a_line_up_touch()
    {
        const int Line = 28,
            Space = 8,
            TopOfNames = 640 - 170;
        // One block measures every name. The text must be set before PreferredWidth is read, or
        // the width would be that of the name before.
        var texts = new TextBlock { Size = TextSize.Small };
        (float X, float Y, float Width) NameAt(BaseEnemy kind, EnemyFormationBase.Position cell)
        {
            texts.Text = kind.name;
            var feet = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
            // Keeps both ends of the name 20 pixels inside the 360 on either side. A name 100 wide
            // has a reach of 290, so over feet at 320 it is drawn in to 290. A name wider than 680
            // would make reach negative, and Clamp would throw.
            float width = texts.PreferredWidth,
                reach = 360 - width / 2 - 20;
            return (
                Math.Clamp(feet.X, -reach, reach),
                Math.Min(feet.Y + tables.Get<EnemyOffset>(kind.id)!.offset_name_tag_y, TopOfNames),
                width
            );
        }
        // Rounds that share a formation and enemies yield the same text, which the set keeps once.
        var faults = new SortedSet<string>();
        foreach (var round in tables.Array<Round>())
        foreach (var lineUp in lineUps[round.id])
        {
            var placement = tables.Get<EnemyFormation>(round.formation_id)!;
            var names = lineUp.Zip(placement.positions, (enemy, cell) => (Kind: KindOf(enemy), At: NameAt(KindOf(enemy), cell))).ToList();
            for (int i = 0; i < names.Count; i++)
            for (int j = 0; j < i; j++)
            {
                var (a, b) = (names[i].At, names[j].At);
                // Names touch only if they are too near both ways. With widths of 100 and 60, that
                // is less than 88 apart sideways and less than 28 in height.
                if (Math.Abs(a.X - b.X) < (a.Width + b.Width) / 2 + Space && Math.Abs(a.Y - b.Y) < Line)
                    faults.Add($"{placement.name}: {names[j].Kind.name} {j} and {names[i].Kind.name} {i}, {Math.Abs(a.Y - b.Y):0} apart");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
