/*
 * Carries out one use of a skill and writes all that comes of it into the given action, while the
 * fighters' HP, LP, gauge and effects change at once. Land is the way in: it may turn the blow to
 * a protecting member, gathers the targets, then strikes, heals or only adds the skill's effect to
 * each. Strike settles one attack in a fixed order, from avoiding and missing through guard and
 * damage to the answer of the target. Those who will strike back are only returned, and the caller
 * has to let them act.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>One skill meeting its targets, with everything that they do against it.</summary>
sealed class Blow(Call call, BattleState battle, Fighter actor, Skill skill, CommandAction action, int chainPlace)
{
    const int HIT_GAUGE = 6;

    /// <summary>Carries the skill out and tells who will strike back.</summary>
    public List<Counter> Land(Fighter main)
    {
        var counters = new List<Counter>();
        // An attack counts as hostile even when it is aimed at the actor's own side; other skills
        // do so only across the sides.
        bool isHostile = actor.IsEnemy != main.IsEnemy || skill.skill_motion == SkillMotion.Attack;
        // Has to come before the targets are gathered, since they are found from the main one.
        if (isHostile && !skill.IsSpell)
            main = Protected(main);
        var targets = Targets.Met(call, battle, skill, main);
        // An actor without a row for the skill uses it at rank 1. Enemies do, as BattleSetup gives
        // them no rows.
        int rank = actor.Skills.Find(s => s.SkillId == skill.id)?.Rank ?? 1;
        // One force serves all targets. Rank 3 at chain place 2 with overdrive makes a factor of
        // (1 + 0.04 + 0.1) * 1.5 = 1.71.
        var force = new DamageRule.Force(rank, chainPlace, action.OverDrive, targets.Count > 1);

        foreach (var target in targets)
        {
            // What an actor does to itself is told by its effects alone, or it would show twice.
            var result = new SkillResult
            {
                TargetId = target.MemberId,
                NegativeStatesHeal = [],
                Protect = action.Protection?.ProtecterId == target.MemberId,
            };
            if (skill.skill_motion == SkillMotion.Attack)
            {
                if (Strike(target, force, result))
                    counters.Add(new Counter(target, actor));
                action.SkillResults.Add(result);
            }
            else if (skill.skill_motion == SkillMotion.Heal)
            {
                result.Heal = EffectRule.Heal(target, DamageRule.Heal(actor, skill, target, force));
                action.SkillResults.Add(result);
            }
            else if (target != actor)
                action.SkillResults.Add(result);

            // Comes after the strike, so a target that has just fallen is passed over by
            // AddEffect.
            if (skill.additional_effect_id != 0 && !result.Miss && !result.Deflect)
                AddEffect(target, result);
        }
        MergeOwnHeal();
        return counters;
    }

    // A caster that heals itself and gets the skill's effect too is named once, in the effect.
    void MergeOwnHeal()
    {
        // Only an effect that took hold can carry the heal; an invalid one leaves the result where
        // it is.
        if (action.AdditionalEffects.Find(effect => effect.TargetId == actor.MemberId) is not { Invalid: false } own)
            return;
        if (action.SkillResults.Find(result => result.TargetId == actor.MemberId) is not { Heal: { } healed } result)
            return;
        // A heal of 300 and an effect that heals 50 become 350 in the effect, and the result goes
        // so that the heal isn't told twice.
        own.HpHeal = (own.HpHeal ?? 0) + healed;
        action.SkillResults.Remove(result);
    }

    // Effects on the actor itself come once, with the main target.
    void AddEffect(Fighter target, SkillResult result)
    {
        var receiver = call.World.Effects[skill.additional_effect_id].Target == TargetArea.Self ? actor : target;
        // One effect for each receiver in the action: a skill that hits three and strengthens its
        // actor does the latter once.
        if (receiver.IsDown || action.AdditionalEffects.Exists(e => e.TargetId == receiver.MemberId))
            return;
        var effect = EffectRule.Apply(call, actor, receiver, skill.additional_effect_id, skillId: skill.id);
        if (effect == null)
            return;
        action.AdditionalEffects.Add(effect);

        // The client lets a fighter fall by the mark on its result alone.
        result.Kizetsu |= effect.Kizetsu && receiver == target;
    }

    // A member in a protecting stance takes the blow for another.
    Fighter Protected(Fighter main)
    {
        // Only a blow at a single enemy can be taken over. The first other member in the list that
        // stands and holds such a stance steps in, and nobody does for a main target that is down.
        if ((TargetArea)skill.attack_area != TargetArea.EnemySingle)
            return main;
        var protecter = battle
            .SideOf(main)
            .Find(other =>
                other != main
                && !other.IsDown
                && Stance(other, StateDetail.ProtectState, StateDetail.ProtectGuardState, StateDetail.ProtectDodgeState) != null
            );
        if (protecter == null || main.IsDown)
            return main;
        var stance = Stance(protecter, StateDetail.ProtectState, StateDetail.ProtectGuardState, StateDetail.ProtectDodgeState)!;
        action.Protection = new Protection
        {
            ProtecterId = protecter.MemberId,
            ProtectedId = main.MemberId,
            SpecialEffectId = stance.SpecialEffectId,
        };
        Tell(protecter, stance);
        return protecter;
    }

    // True when the target is going to strike back.
    bool Strike(Fighter target, DamageRule.Force force, SkillResult result)
    {
        // The fallen neither avoid, guard, learn nor strike back.
        if (target.IsDown)
        {
            StrikeFallen(target, force, result);
            return false;
        }
        // An avoided blow can still be answered, whereas a plain miss below never is.
        if (!skill.IsSpell && Avoids(target, result))
            return Counters(target);
        if (!DamageRule.Hits(call, actor, skill, target, action.OverDrive))
        {
            result.Miss = true;
            return false;
        }
        // The mark must be set before the damage is worked out, because DamageRule halves it by
        // this mark.
        if (Stance(target, StateDetail.GuardState, StateDetail.CounterGuardState, StateDetail.ProtectGuardState) is { } guard)
        {
            result.Guard = true;
            Tell(target, guard);
        }
        DamageRule.Strike(call, actor, skill, target, force, result);
        Hurt(target, result);
        // Any blow that lands ends Nemuri, even one that does 0 damage.
        if (target.Effects.RemoveAll(effect => effect.Detail == StateDetail.Nemuri) > 0)
            result.NegativeStatesHeal.Add((int)StateDetail.Nemuri);
        if (target.IsDown)
        {
            EffectRule.Fall(target);
            result.Kizetsu = true;
            return false;
        }
        if (!target.IsEnemy)
        {
            // The gauge stops at 100: at 97 a hit adds 3 instead of 6, and the result names what
            // was really gained.
            result.OdGaugeGain = Math.Min(HIT_GAUGE, 100 - target.Gauge);
            target.Gauge += result.OdGaugeGain;
            // Added without Tell, so it can stand beside a stance already told. It also keeps
            // Counters from telling a further one for this ally, though the ally still strikes
            // back.
            if (Learning.LearnDefence(call, battle, target) is { } learned)
                action.DefencesToReceive.Add(
                    new DefenceToReceive
                    {
                        ActorId = target.MemberId,
                        SkillId = learned,
                        Hirameki = true,
                    }
                );
        }
        return !skill.IsSpell && Counters(target);
    }

    // Once a fighter can brace itself.
    void Hurt(Fighter target, SkillResult result)
    {
        int damage = result.Damage ?? 0;
        // Works only against a blow that would fell the target, and is used up by it. With 80 HP
        // and a Value of 1, a blow of 200 is cut to 79 and leaves 1 HP. A Value above the present
        // HP makes the damage 0 and doesn't heal.
        if (damage >= target.Hp && target.Effects.Find(effect => effect.Detail == StateDetail.Brace) is { } brace)
        {
            target.Effects.Remove(brace);
            damage = Math.Max(0, target.Hp - brace.Value);
        }
        result.Damage = battle.Hurt(target, damage);
    }

    // The fallen lose a life point to each blow that harms. The client takes one for any damage that is named, also for 0.
    void StrikeFallen(Fighter target, DamageRule.Force force, SkillResult result)
    {
        // Worked out only to see whether the blow harms: HP is left alone, and 0 damage, as from
        // an immune target, costs no life point.
        DamageRule.Strike(call, actor, skill, target, force, result);
        if (result.Damage > 0)
            target.Lp = Math.Max(0, target.Lp - 1);
        else
            result.Damage = null;
    }

    bool Avoids(Fighter target, SkillResult result)
    {
        // Goes before the dodge because it can't fail: it is spent on the first blow and needs no
        // roll.
        if (target.Effects.Find(effect => effect.Detail == StateDetail.MikiriState) is { } foreseen)
        {
            target.Effects.Remove(foreseen);
            result.Deflect = true;
            Tell(target, foreseen);
            return true;
        }
        var dodge = Stance(target, StateDetail.DodgeState, StateDetail.CounterDodgeState, StateDetail.ProtectDodgeState);
        // An even chance, rolled only if there is a stance. The stance isn't used up.
        if (dodge == null || call.Random.Next(2) == 0)
            return false;
        result.Miss = true;
        Tell(target, dodge);
        return true;
    }

    bool Counters(Fighter target)
    {
        // A counter is never countered itself, or two fighters with such stances could go on
        // without end.
        if (action.Counter || target.IsEnemy == actor.IsEnemy)
            return false;
        var stance = Stance(target, StateDetail.CounterState, StateDetail.CounterGuardState, StateDetail.CounterDodgeState);
        if (stance == null)
            return false;
        Tell(target, stance);
        return true;
    }

    void Tell(Fighter owner, ActiveEffect stance)
    {
        // Only the first stance of an ally is told in an action: one that steps in by
        // ProtectGuardState is named by Protected, and its guard in Strike adds no second entry.
        if (owner.IsEnemy || action.DefencesToReceive.Exists(d => d.ActorId == owner.MemberId))
            return;
        action.DefencesToReceive.Add(
            new DefenceToReceive
            {
                ActorId = owner.MemberId,
                SkillId = stance.SkillId,
                AbilityId = stance.AbilityId,
            }
        );
    }

    /// <summary>
    /// The order of the fighter's effects decides, not that of the details asked for; null if it
    /// holds none of them.
    /// </summary>
    static ActiveEffect? Stance(Fighter fighter, params ReadOnlySpan<StateDetail> details)
    {
        foreach (var effect in fighter.Effects)
            if (details.Contains(effect.Detail))
                return effect;
        return null;
    }
}
