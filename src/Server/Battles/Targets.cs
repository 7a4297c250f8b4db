using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>Whom a skill can aim at, and whom it meets.</summary>
static class Targets
{
    /// <summary>Whether this actor may aim this skill at that target.</summary>
    public static bool CanAim(Fighter actor, Skill skill, Fighter target)
    {
        bool isOwnSide = actor.IsEnemy == target.IsEnemy,
            isHeal = skill.skill_motion == SkillMotion.Heal;
        if (target.IsDown && !(isHeal && isOwnSide && !target.IsEnemy && target.Lp > 0))
            return false;
        return (TargetArea)skill.attack_area switch
        {
            TargetArea.Self => target == actor,
            TargetArea.AllySingle or TargetArea.AllyAll => isOwnSide,
            _ => !isOwnSide && (skill.attack_distance != AttackDistance.Near || target.IsNear),
        };
    }

    /// <summary>The target that was wanted, or the first that is possible.</summary>
    public static Fighter? Aim(BattleState battle, Fighter actor, Skill skill, int wantedId)
    {
        if (battle.Member(wantedId) is { } wanted && CanAim(actor, skill, wanted))
            return wanted;
        return battle.All.FirstOrDefault(target => CanAim(actor, skill, target));
    }

    /// <summary>The target of a fighter that chooses by itself: who draws it most likely, or who needs healing most.</summary>
    public static Fighter? Choose(Call call, BattleState battle, Fighter actor, Skill skill, IEnumerable<Fighter>? among = null)
    {
        var possible = (among ?? battle.All.Where(target => CanAim(actor, skill, target))).Where(target => !target.IsDown).ToList();
        if (possible.Count == 0)
            return null;
        if (skill.skill_motion == SkillMotion.Heal)
            return possible.MinBy(target => (float)target.Hp / target.MaxHp);
        int Weight(Fighter target) => target.Hate * Math.Max(1, target.Sum(StateDetail.Hate));
        int lot = call.Random.Next(possible.Sum(Weight));
        return possible.First(target => (lot -= Weight(target)) < 0);
    }

    /// <summary>Everybody whom the skill meets, the main target first. Wide attacks also strike the fallen who have life points left.</summary>
    public static List<Fighter> Met(Call call, BattleState battle, Skill skill, Fighter main)
    {
        var area = (TargetArea)skill.attack_area;
        if (area is TargetArea.Self or TargetArea.AllySingle or TargetArea.EnemySingle)
            return [main];

        var widths = call.World.Array<Collision>()[0];
        int side = main.IsEnemy ? widths.horizontal_attack_width_to_enemy : widths.horizontal_attack_width_to_pc;
        int vertical = main.IsEnemy ? widths.vertical_attack_width_to_enemy : widths.vertical_attack_width_to_pc;
        bool IsMet(Fighter other) =>
            area switch
            {
                TargetArea.SideLine => Math.Abs(other.Y - main.Y) <= side / 2,
                TargetArea.VerticalLine => Math.Abs(other.X - main.X) <= vertical / 2,
                _ => true,
            };
        bool reachesFallen = skill.skill_motion is SkillMotion.Attack or SkillMotion.Heal;
        return
        [
            main,
            .. battle
                .SideOf(main)
                .Where(other => other != main && (!other.IsDown || reachesFallen && !other.IsEnemy && other.Lp > 0) && IsMet(other)),
        ];
    }
}
