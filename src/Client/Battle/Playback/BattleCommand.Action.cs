using System.Collections;
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using static Orvane.Battle.BattleConstant;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using Tips = Orvane.Battle.BattleConstant.Tips;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>One action: what comes before the attack, the attack, and the reaction to its hit.</summary>
partial class BattleCommand
{
    const float PROTECT_STEP = 1,
        PROTECT_DEPTH = 0.01f,
        AWAY = 1;

    IEnumerator PlayCharacter(CommandAction command, BattleCharacterActor ally, Skill skill)
    {
        ally.IsInspirated = command.Hirameki;
        ally.IsRankup = command.SkillRankUp;
        ally.PrevInspiredSkillID = ally.NewSkillID = command.Hirameki ? skill.id : 0;
        if (command.Hirameki)
        {
            ally.AddSkill(skill.id);
            yield return Wait.Seconds(TimeUtil.DelayTime(HIRAMEKI_WAIT));
        }
        else
        {
            ally.UseBP(skill.id);
            ally.UseLP(skill);
        }

        // A counter was not chosen, so repeat must not take it up.
        if (!command.Counter)
            ally.RecordAction(skill.id);

        yield return ally.PrePlay(skill);
        yield return PlayActionPopup(skill, ally);
        if (command.Hirameki && TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_1))
            tips.OpenPaused(Tips.INSPIRATION);
        if (command.SkillRankUp)
            tips.OpenPaused(Tips.RANK_UP);
        if (command.Rush)
            displayChain.Play(command.RushIndex, isLastAttack: !Chains.IsNextCommandRush(Actions, command));
        yield return Attack(command, ally, skill);
        if (command.OdGaugeGain > 0)
            ally.Attachment.CreateOverDriveFilling();
    }

    IEnumerator PlayEnemy(CommandAction command, BattleActorAbstract enemy, Skill skill)
    {
        yield return PlayDefencePreAction(command);
        yield return PlayActionPopup(skill, enemy);
        yield return Attack(command, enemy, skill);
    }

    /// <summary>Defenders who learn or improve their defence, one after the other.</summary>
    static IEnumerator PlayDefencePreAction(CommandAction command)
    {
        foreach (var defence in command.DefencesToReceive ?? [])
        {
            if (!defence.Hirameki && !defence.SkillRankUp || Field.GetNamedActor(defence.ActorId) is not { } defender)
                continue;
            string name = SkillContainer.Get(defence.SkillId ?? 0)?.name ?? "";
            defender.RunTied(defender.PlayInspiration(defence.Hirameki ? null : () => defender.Attachment.CreateRankup(name)));
            yield return Wait.Seconds(2 * CAMERA_MOVE_TIME);
        }
    }

    static IEnumerator PlayActionPopup(Skill skill, BattleActorAbstract actor)
    {
        if (skill.normal_attack)
            yield break;
        ShowSkillName(skill, actor);
        yield return Wait.Seconds(POPUP_WAIT);
    }

    static void ShowSkillName(Skill skill, BattleActorAbstract actor) =>
        actor.Attachment.PlayPopUp(skill.name, null, isReverse: actor.IsEnemy());

    IEnumerator Attack(CommandAction command, BattleActorAbstract actor, Skill skill)
    {
        var protecter = MoveProtect(command);
        try
        {
            yield return Wait.ForCallback(ended =>
                // The next action begins once the blow has been seen, not when the actor is home and the last spark gone. A protector
                // stays in front until then, unless a chain goes on.
                actor.AttackAction(
                    command,
                    () => PlayReaction(command, skill),
                    ended,
                    isChain: protecter == null || Chains.IsNextCommandRush(Actions, command)
                )
            );
            PlayAttackerAdditionalEffects(command, actor);
        }
        finally
        {
            MoveBasePosition(protecter);
        }
    }

    /// <summary>
    /// A great skill holds its last pose longer than the next action waits. Whoever is struck then would be looked for in mid-stage.
    /// </summary>
    static bool IsTargetAway(CommandAction command) =>
        command.MainTargetId != command.ActorId
        && Field.GetActor(command.MainTargetId) is { IsAttacking: true } target
        && target.Transform.LocalPosition.Length() > AWAY;

    /// <summary>Puts the protector in front of the one it protects.</summary>
    static BattleActorAbstract? MoveProtect(CommandAction command)
    {
        if (
            command.Protection is not { } protection
            || Field.GetNamedActor(protection.ProtecterId) is not { } protecter
            || Field.GetNamedActor(protection.ProtectedId) is not { } shielded
        )
            return null;
        protecter.Root.LocalPosition =
            shielded.Root.LocalPosition + new Vector3(shielded.IsEnemy() ? PROTECT_STEP : -PROTECT_STEP, 0, -PROTECT_DEPTH);
        protecter.IsProtectMove = true;
        return protecter;
    }

    static void MoveBasePosition(BattleActorAbstract? protecter)
    {
        if (!protecter.IsAlive())
            return;
        protecter.Root.LocalPosition = protecter.Cell;
        protecter.IsProtectMove = false;
    }

    /// <summary>The moment of the hit.</summary>
    void PlayReaction(CommandAction command, Skill skill)
    {
        // An attack that was under way when the player retired plays on, but counts for nothing.
        if (store.Sequence.Value != Sequence.RUN)
            return;

        foreach (var defence in command.DefencesToReceive ?? [])
            if (SkillContainer.Get(defence.SkillId ?? 0) is { } used && Field.GetActor(defence.ActorId) is { } defender)
                ShowSkillName(used, defender);
        ApplyResults(command, skill.skill_motion);
        if (CheckGauge(Field.GetActor(command.ActorId)))
            tips.OpenPaused(Tips.OVERDRIVE);
        AfterSkillAbility(command);
    }

    void ApplyResults(CommandAction command, SkillMotion motion)
    {
        foreach (var result in command.SkillResults)
        {
            if (Field.GetNamedActor(result.TargetId) is not { } target)
                continue;
            var effect = command.AdditionalEffects?.Find(effect => effect.TargetId == target.MemberID);
            target.ApllyDamage(result, effect, command.OverDrive, result.OdGaugeGain > 0);
            CheckGauge(target);
            if (target.IsEnemy() && result.Critical)
                tips.OpenPaused(Tips.CRITICAL);
            if (motion != SkillMotion.Attack)
                target.Action(ActorAction.Idle);
        }
    }

    /// <summary>Lights the aura of an ally whose gauge is full once the whole turn is over.</summary>
    bool CheckGauge(BattleActorAbstract? member)
    {
        if (
            member is not BattleCharacterActor ally
            || ally.IsStatus(StateDetailExtension.StateDetail.Sekika)
            || store.StatusBattle!.Allies.Find(after => after.MemberId == ally.MemberID)?.OdGauge != BattleCharacterActor.FULL_GAUGE
        )
            return false;
        ally.ODState.OnNext(OverDriveEffect.State.READY);
        return true;
    }

    static void AfterSkillAbility(CommandAction command)
    {
        foreach (var effect in (command.AbilityEffects?.AfterSkill ?? []).SelectMany(ability => ability.EffectResults))
        {
            var target = Field.GetNamedActor(effect.TargetId);
            target?.ApllyEffect(effect);
            (target as BattleCharacterActor)?.PrevBpNumber += effect.BpHeal ?? 0;
        }
    }

    /// <summary>What the actor does to itself, unless its own result has shown that already.</summary>
    static void PlayAttackerAdditionalEffects(CommandAction command, BattleActorAbstract actor)
    {
        if (command.SkillResults.Exists(result => result.TargetId == actor.MemberID))
            return;
        foreach (var effect in command.AdditionalEffects ?? [])
            if (effect.TargetId == actor.MemberID)
                actor.ApllyEffect(effect);
    }
}
