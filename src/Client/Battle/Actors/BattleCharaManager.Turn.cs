using System.Collections;
using Orvane.Model.Api;
using static Orvane.Battle.BattleConstant;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>What happens to the combatants before and after the actions of a turn.</summary>
partial class BattleCharaManager
{
    const string POISON = "doku",
        FAINT = "kizetsu";

    /// <summary>Shows the abilities that work before the round and before the turn.</summary>
    public IEnumerator TurnStart()
    {
        if (store.TurnResult?.AbilityEffects is not { } abilities)
            yield break;
        foreach (var ability in (abilities.BeforeRound ?? []).Concat(abilities.BeforeTurn ?? []))
        {
            foreach (var effect in ability.EffectResults)
                GetNamedActor(effect.TargetId)?.ApllyEffect(effect);
            yield return Wait.Seconds(BEFORE_TURN_ABILITY_EFFECT_INTERVAL);
        }
    }

    /// <param name="endAction">Called when both sides still stand.</param>
    public IEnumerator TurnEnd(Action endAction)
    {
        yield return PlayAdditionalEffect();

        // The reply has the last word: a hit that could not be shown must not keep a decided round going.
        bool isLost = IsAllDeadChara() || store.IsLost;
        if (!isLost && !IsAllDeadEnemy() && !store.IsRoundWon)
        {
            endAction();
            yield break;
        }
        yield return Wait.Seconds(COMMAND_END_SEC);
        if (isLost)
            action.Proceed(Sequence.LOSE);
        else
            action.EndRound(store.IsCompleted);
    }

    /// <summary>Poison and the like. Only a member's first entry counts.</summary>
    IEnumerator PlayAdditionalEffect()
    {
        if (store.TurnResult?.TurnEffects is not { Count: > 0 } effects)
            yield break;
        foreach (var entry in effects.DistinctBy(entry => entry.MemberId))
        {
            var result = new SkillResult
            {
                TargetId = entry.MemberId,
                Damage = entry.Effect == POISON ? entry.Damage : null,
                Kizetsu = entry.Effect == FAINT || entry.Effect == POISON && entry.Kizetsu,
            };
            var member = GetNamedActor(entry.MemberId);
            // The round ends without its drama when nobody struck the last blow.
            if (result.Kizetsu && member is BattleEnemyActor enemy)
                enemy.IsDramaDead = false;
            member?.ApllyDamage(result, null, false, false);
        }
        yield return Wait.Seconds(TURN_END_WAIT);
    }
}
