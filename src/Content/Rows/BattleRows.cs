using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

using Battle = Orvane.Model.Master.Battle;

/// <summary>Battles and their rounds: who stands where, before which scenery, to which music.</summary>
sealed class BattleRows(Draft draft)
{
    public const int TutorialBattle = 900000001;

    const int PlainMusic = 120001,
        BossMusic = 120002,
        FirstRound = 300001;

    readonly Dictionary<int, int> fights = [];
    int nextRound = FirstRound;

    /// <summary>Answers the enemy that stands for the battle: the boss, or who leads the first round.</summary>
    public int Add(int battle, Bout bout)
    {
        int[] sizes = bout.Sizes;
        var row = draft.Add(
            new Battle
            {
                id = battle,
                battle_probability_id = 1,
                round_logic = battle < 200_000_000 ? RoundLogic.Fixed : RoundLogic.Random,
                round_count = sizes.Length,
            }
        );
        // In the ids the quest's number counts tens or, off the main story, thousands.
        int first = battle / 10 + battle / 1000,
            fight = fights[bout.Place.Area] = fights.GetValueOrDefault(bout.Place.Area, -1) + 1,
            typical = 0;
        for (int i = 0; i < sizes.Length; i++)
        {
            bool isLast = i == sizes.Length - 1,
                isBoss = bout.HasBoss && isLast;
            var foes = Foes.Of(bout.Against[Math.Min(i, bout.Against.Length - 1)]);
            var plain = foes.At(draft, bout.Level - bout.Climb * (sizes.Length - 1 - i), fight, isBeforeBoss: bout.HasBoss && !isLast);
            List<int> leaders = isBoss ? [.. foes.Aides.Prepend(foes.Boss).Select(name => EnemyRows.At(draft, name, bout.Level))] : [];
            var lineUps = LineUps(plain, sizes[i], leaders, i, varies: row.round_logic == RoundLogic.Random);
            var formation = Placement(lineUps, leaders.Count, first + i);
            var round = draft.Add(
                new Round
                {
                    id = nextRound++,
                    round_effect = i == 0 ? RoundEffect.NotMove : RoundEffect.Move,
                    bg = bout.Scene.Scenery,
                    bgm = bout.Music ?? (isBoss ? BossMusic : PlainMusic),
                    formation_id = formation.id,
                    boss_order = isBoss ? 1 : 0,
                    opening_battle_drama = i + 1 == bout.OpeningRound,
                    ending_battle_drama = bout.HasEnding && isLast,
                }
            );
            row.round_ids.Add(round.id);
            draft.Server.Rounds.Add(new() { RoundId = round.id, LineUps = lineUps });
            if (i == 0 || isBoss)
                typical = lineUps[0][0];
        }
        return typical;
    }

    /// <summary>The two turns that open the tutorial, against those whom its first story leaves on the stage. No quest leads there.</summary>
    public void AddPrologue()
    {
        string[] monsters = ["大道具喰い", "くしゃ", "紙ふぶきん"];
        var round = draft.Add(
            new Round
            {
                id = nextRound++,
                round_effect = RoundEffect.NotMove,
                bg = Atlas.Of(111).Scenery,
                bgm = BossMusic,
                formation_id = draft.All<EnemyFormation>().Find(formation => formation.name == "三人・大物と供")!.id,
            }
        );
        draft.Add(
            new Battle
            {
                id = TutorialBattle,
                battle_probability_id = 1,
                round_logic = RoundLogic.Fixed,
                round_count = 1,
                round_ids = [round.id],
            }
        );
        draft.Server.Rounds.Add(
            new()
            {
                RoundId = round.id,
                LineUps =
                [
                    [.. monsters.Select(name => EnemyRows.At(draft, name, 0))],
                ],
            }
        );
    }

    /// <summary>
    /// A boss stands in the middle of the stage, its aides within everybody's reach. Of several placements, one in which names don't
    /// touch, no pointer lies on a head or another's face and everybody is seen down to the feet; the one that is due, if it will do.
    /// </summary>
    EnemyFormation Placement(List<List<int>> lineUps, int leaders, int turn)
    {
        bool isBoss = leaders > 0;
        var fitting = draft
            .All<EnemyFormation>()
            .FindAll(placement => placement.positions.Count == lineUps[0].Count && EnemyPlacements.IsForBoss(placement) == isBoss);
        turn = isBoss ? 0 : turn % fitting.Count;
        return fitting[turn..].Concat(fitting).MinBy(placement => lineUps.Max(lineUp => Faults(lineUp, placement)))!;

        float Faults(List<int> lineUp, EnemyFormation placement)
        {
            var kinds = lineUp.ConvertAll(enemy => draft.Get<Enemy>(enemy).base_enemy_id);
            return (placement.positions.Take(leaders).Any(place => place.line > 1) ? 4 : 0)
                + (EnemyPlacements.DoNamesTouch(draft, lineUp, placement) ? 2 : 0)
                + (EnemyPlacements.IsAnybodyCutOff(draft, lineUp, placement) ? 1 : 0)
                + (EnemyPlacements.IsAnyHeadCovered(kinds, placement) ? 1 : 0)
                + (EnemyPlacements.IsAnyFaceCovered(kinds, placement) ? 1 : 0)
                + MathF.Max(EnemyPlacements.Crowded, EnemyPlacements.Crowding(kinds, placement));
        }
    }

    /// <summary>
    /// Off the main story two line-ups with the same leader, so that a battle played again meets others; a boss comes with the same helpers.
    /// </summary>
    static List<List<int>> LineUps(List<int> plain, int size, List<int> leaders, int turn, bool varies)
    {
        // One goes through the kinds forwards, the other backwards.
        List<int> LineUp(int step) =>
            [.. Enumerable.Range(0, size).Select(i => i < leaders.Count ? leaders[i] : plain[(turn + i * step) % plain.Count])];
        return varies && leaders.Count == 0 ? [LineUp(1), LineUp(plain.Count - 1)] : [LineUp(1)];
    }
}
