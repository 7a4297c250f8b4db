/*
 * Works out which further actors a skill reaches from its attack area, leaving out the main target
 * and those IsMetBy turns down. The two line areas compare the cells of the round's enemy
 * formation, looked up by team index; an area not listed reaches nobody else.
 */
using Orvane.Model.Master;

namespace Orvane.Battle;

/// <summary>Whom a skill meets beside its main target.</summary>
static class SubTargets
{
    public static IEnumerable<BattleActorAbstract> Of(Skill skill, BattleActorAbstract target, Round round)
    {
        var field = BattleCharaManager.I;
        IEnumerable<BattleActorAbstract> met = (TargetArea)skill.attack_area switch
        {
            TargetArea.AllyAll => field.Characters,
            TargetArea.EnemyAll => field.Enemies,
            TargetArea.SideLine => field.Enemies.Where(enemy => IsSideLine(round, target.TeamIndex, enemy.TeamIndex)),
            TargetArea.VerticalLine => field.Enemies.Where(enemy => IsVerticalLine(round, target.TeamIndex, enemy.TeamIndex)),
            _ => [],
        };
        // The query is lazy: actors are tested when the caller enumerates it, not when Of is
        // called.
        return met.Where(other => other != target && other.IsMetBy(skill));
    }

    /// <summary>
    /// The width is split to both sides of the target: a width of 2 takes in enemies up to 1 away
    /// in y, the edge included.
    /// </summary>
    static bool IsSideLine(Round round, int targetIdx, int enemyIdx) =>
        Math.Abs(Cell(round, enemyIdx).y - Cell(round, targetIdx).y) <= CollisionContainer.GetData()!.horizontal_attack_width_to_enemy / 2;

    static bool IsVerticalLine(Round round, int targetIdx, int enemyIdx) =>
        Math.Abs(Cell(round, enemyIdx).x - Cell(round, targetIdx).x) <= CollisionContainer.GetData()!.vertical_attack_width_to_enemy / 2;

    static EnemyFormationBase.Position Cell(Round round, int index) => EnemyFormationContainer.Get(round.formation_id)!.positions[index];
}
