using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Battles;

namespace Orvane.Server.Tests.Balance;

/// <summary>How a battle went: how low the party's HP were at the end of any turn, as a share, and how many lay on the floor at once.</summary>
sealed record Course(bool IsWon, int Turns, double LowestHp, int MostFallen, int RoundsWon);

/// <summary>
/// Commands as an attentive player gives them: heal the weak, spend BP where it does most, strike first whoever heals, then whom the
/// skill suits best, and keep the overdrives for the last round.
/// </summary>
static class Tactics
{
    const int MostTurns = 80;
    const float Weak = 0.5f,
        WeakBeforeChain = 0.75f;

    /// <summary>Plays the running battle to its end; one that drags on is given up.</summary>
    public static Course Fight(Session session, bool usesSkills = true) =>
        Fight(session, (call, battle, ally) => Command(call, battle, ally, usesSkills));

    /// <summary>Plays it as the game does on full auto.</summary>
    public static Course FightOnAuto(Session session) => Fight(session, AutoCommand);

    /// <summary>Leaves it to auto until somebody has fallen, and then plays on by hand.</summary>
    public static Course FightOnceAlarmed(Session session)
    {
        bool isAlarmed = false;
        return Fight(session, (call, battle, ally) =>
        {
            isAlarmed |= battle.Allies.Exists(other => other.IsDown);
            return isAlarmed ? Command(call, battle, ally, usesSkills: true) : AutoCommand(call, battle, ally);
        });
    }

    static Course Fight(Session session, Func<Calls.Call, BattleState, Fighter, BattleRequestCommand> command)
    {
        var battle = session.Player.Quests.Battle!;
        double lowest = 1;
        int fallen = 0;
        Course End(bool isWon, int turns) => new(isWon, turns, lowest, fallen, isWon ? battle.Round : battle.Round - 1);
        for (int turn = 1; turn <= MostTurns; turn++)
        {
            var call = session.View;
            var commands = battle.Allies.Where(ally => !ally.IsDown).Select(ally => command(call, battle, ally)).ToList();
            session.Post(ApiPath.QUEST_ATTACK, new { commands });
            lowest = Math.Min(lowest, battle.Allies.Average(ally => (double)ally.Hp / ally.MaxHp));
            fallen = Math.Max(fallen, battle.Allies.Count(ally => ally.IsDown));
            if (battle.Outcome == BattleState.COMPLETED)
                return End(true, turn);
            if (battle.Outcome == BattleState.LOST)
                return End(false, turn);
            if (battle.Outcome == BattleState.WON)
                session.Post(ApiPath.QUEST_STATUS);
        }
        session.Post(ApiPath.QUEST_RETIRE);
        return End(false, MostTurns);
    }

    /// <summary>The dearest attack that can be paid for, at the first enemy; while somebody is dying, a heal counts like an attack.</summary>
    static BattleRequestCommand AutoCommand(Calls.Call call, BattleState battle, Fighter ally)
    {
        const float Dying = 0.3f;
        bool mayHeal = battle.Allies.Exists(other => other.Hp < Dying * other.MaxHp);
        var skill = ally.Skills.Where(row => row.ConsumeBp <= ally.Bp)
            .Select(row => (Row: row, Skill: call.World.Row<Skill>(row.SkillId)))
            .Where(own => own.Skill.consume_lp < ally.Lp)
            .Where(own => own.Skill.skill_motion == SkillMotion.Attack || mayHeal && own.Skill.skill_motion == SkillMotion.Heal)
            .OrderByDescending(own => own.Row.ConsumeBp)
            .Select(own => own.Skill)
            .FirstOrDefault()
            ?? call.World.Row<Skill>(ally.Skills[0].SkillId);
        var target =
            skill.skill_motion == SkillMotion.Heal
                ? battle.Allies.Where(other => other.Lp > 0).MinBy(other => other.Hp)
                : battle.Enemies.Find(other => Targets.CanAim(ally, skill, other));
        return new BattleRequestCommand
        {
            ActorId = ally.MemberId,
            SkillId = skill.id,
            TargetId = target?.MemberId ?? 0,
        };
    }

    sealed record Option(Skill Skill, int Bp, Fighter Target, float Worth);

    static BattleRequestCommand Command(Calls.Call call, BattleState battle, Fighter ally, bool usesSkills)
    {
        var options = ally
            .Skills.Take(usesSkills ? ally.Skills.Count : 1)
            .Where(row => row.ConsumeLp == 0 || row.ConsumeLp < ally.Lp)
            .Select(row => Weigh(call, battle, ally, row))
            .ToList();
        var plain = options[0];
        var heals = options.FindAll(option => option.Skill.skill_motion == SkillMotion.Heal);
        float weak = battle.Enemies.Exists(enemy => ChainComesNext(call, enemy)) ? WeakBeforeChain : Weak;
        var choice = heals.Where(heal => heal.Bp <= ally.Bp && heal.Target.Hp < weak * heal.Target.MaxHp).MaxBy(heal => heal.Worth);
        if (choice == null)
        {
            // A healer keeps the BP for one heal. Others save up for the skill that gains most for its cost.
            int spare = ally.Bp - (heals.Count > 0 ? heals.Min(heal => heal.Bp) : 0);
            var best = options
                .Where(option => option.Skill.skill_motion == SkillMotion.Attack && option.Worth > plain.Worth)
                .MaxBy(option => (option.Worth - plain.Worth) / Math.Max(option.Bp, ally.RecoverBp));
            choice = best != null && best.Bp <= spare ? best : plain;
        }
        return new BattleRequestCommand
        {
            ActorId = ally.MemberId,
            SkillId = choice.Skill.id,
            TargetId = choice.Target.MemberId,
            OverDrive = ally.Gauge >= 100 && battle.Round == call.World.Row<Model.Master.Battle>(battle.BattleId).round_ids.Count,
        };
    }

    static Option Weigh(Calls.Call call, BattleState battle, Fighter ally, SkillRef row)
    {
        var skill = call.World.Row<Skill>(row.SkillId);
        var target = battle
            .All.Where(other => Targets.CanAim(ally, skill, other))
            .OrderByDescending(other => other.IsEnemy && Heals(call, other))
            .ThenBy(other => skill.attack_attributes.Select(attribute => other.Resists[attribute - 1]).DefaultIfEmpty().Min())
            .ThenBy(other => other.Hp)
            .FirstOrDefault()
            ?? ally;
        var met = Targets.Met(call, battle, skill, target);
        float worth = skill.skill_motion switch
        {
            SkillMotion.Heal => met.Sum(other =>
                Math.Min(DamageRule.Heal(ally, skill, other, new(row.Rank, 1, false, false)), other.MaxHp - other.Hp)
            ),
            SkillMotion.Attack => met.Sum(other =>
            {
                var result = new SkillResult();
                DamageRule.Strike(call, ally, skill, other, new(row.Rank, 1, false, met.Count > 1), result);
                return Math.Min((int)result.Damage!, other.Hp);
            }),
            _ => 0,
        };
        return new Option(skill, row.ConsumeBp, target, worth);
    }

    static bool ChainComesNext(Calls.Call call, Fighter enemy) =>
        AnnouncedChain.Of(call.World.Row<Model.Master.Enemy>(enemy.EnemyId), call.World.Row<Skill>) is { } chain
        && enemy.Effects.Exists(effect => effect.SpecialEffectId == chain.EffectId);

    static bool Heals(Calls.Call call, Fighter enemy) =>
        call
            .World.Row<Model.Master.Enemy>(enemy.EnemyId)
            .skills.Exists(row => call.World.Row<Skill>(row.id).skill_motion == SkillMotion.Heal);
}
