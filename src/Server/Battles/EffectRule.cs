using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>What a special effect does to one target.</summary>
static class EffectRule
{
    const int STANCE_TURNS = 1;

    /// <summary>
    /// Tries an effect on a target and tells what came of it: nothing when its chance failed, and an invalid entry on who is immune.
    /// </summary>
    public static AdditionalEffect? Apply(
        Call call,
        Fighter actor,
        Fighter target,
        int effectId,
        int? skillId = null,
        int? abilityId = null
    )
    {
        var numbers = call.World.Effects[effectId];
        var detail = call.World.Row<Model.Master.StateChange>(call.World.Row<SpecialEffect>(effectId).state_change_id).state_detail;
        var entry = new AdditionalEffect
        {
            TargetId = target.MemberId,
            SpecialEffectId = effectId,
            NegativeStatesHeal = [],
        };

        if (IsAilment(detail) && IsImmune(target, detail))
        {
            entry.Invalid = true;
            return entry;
        }
        if (call.Random.Next(100) >= numbers.Chance * Openness(actor, target, detail) / 100)
            return null;

        switch (detail)
        {
            case StateDetail.HpRecovery:
                entry.HpHeal = Heal(target, target.MaxHp * numbers.Value / 100);
                break;
            case StateDetail.BpRecovery:
                entry.BpHeal = Math.Min(numbers.Value, StyleConstant.MAX_BP - target.Bp);
                target.Bp += entry.BpHeal.Value;
                break;
            case StateDetail.AllNegativeRelease:
                entry.NegativeStatesHeal = [.. target.Effects.Where(e => IsAilment(e.Detail)).Select(e => (int)e.Detail).Distinct()];
                target.Effects.RemoveAll(e => IsAilment(e.Detail));
                break;
            case StateDetail.Kizetsu or StateDetail.Ridatsu:
                Fall(target);
                entry.Kizetsu = true;
                break;
            default:
                target.Effects.RemoveAll(e => e.SpecialEffectId == effectId || IsAilment(detail) && e.Detail == detail);
                target.Effects.Add(
                    new ActiveEffect
                    {
                        SpecialEffectId = effectId,
                        Detail = detail,
                        Value = numbers.Value,
                        Turns = IsStance(detail) ? STANCE_TURNS : numbers.Turns,
                        SkillId = skillId,
                        AbilityId = abilityId,
                    }
                );
                break;
        }
        return entry;
    }

    public static bool IsAilment(StateDetail detail) => detail is >= StateDetail.Doku and <= StateDetail.Ridatsu;

    public static bool IsStance(StateDetail detail) => detail is >= StateDetail.GuardState and <= StateDetail.ProtectDodgeState;

    /// <summary>Restores hit points, up to those that are missing.</summary>
    public static int Heal(Fighter target, int amount)
    {
        int healed = Math.Clamp(amount, 0, target.MaxHp - target.Hp);
        target.Hp += healed;
        return healed;
    }

    /// <summary>A fighter goes down: everything that worked on it ends, and an ally loses a life point.</summary>
    public static void Fall(Fighter target)
    {
        target.Hp = 0;
        target.Gauge = 0;
        target.Effects.Clear();
        if (!target.IsEnemy && target.Lp > 0)
            target.Lp--;
    }

    static bool IsImmune(Fighter target, StateDetail detail) =>
        detail switch
        {
            StateDetail.Ridatsu => !target.IsEnemy,
            StateDetail.Kizetsu when target.Has(StateDetail.SokushiInvalid) => true,
            _ => target.StateResists[detail - StateDetail.Doku] >= ResistLimit.IMMUNE,
        };

    // The percentage of an effect's chance that is left: charm makes ailments stick, spirit and resistance keep them off.
    static float Openness(Fighter actor, Fighter target, StateDetail detail)
    {
        if (detail is < StateDetail.Doku or >= StateDetail.Ridatsu)
            return 100;
        int resistance =
            target.StateResists[detail - StateDetail.Doku] + target.Change(StateDetail.DokuChange + (detail - StateDetail.Doku));
        return Math.Max(0, 100 - resistance) * Appeal(actor.Stat(Status.Miryoku), target.Stat(Status.Seishin));
    }

    // From half to one and a half. A difference in place of the ratio would make late enemies immune, whose spirit is high against spells.
    static float Appeal(float charm, float spirit) => charm + spirit <= 0 ? 1 : 1 + 0.5f * (charm - spirit) / (charm + spirit);
}
