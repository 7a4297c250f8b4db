using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;
using StateDetail = Orvane.StateDetailExtension.StateDetail;

namespace Orvane.Battle;

/// <summary>Poses, attacks and the inspiration close-up.</summary>
partial class BattleActorAbstract
{
    const float CLOSE_UP_SECONDS = 1;

    ActorAction pose = ActorAction.None,
        followUp = ActorAction.None;
    bool isIdleAwaited;

    /// <summary>Called once, when an attack or a pose with a follow-up has ended.</summary>
    public event Action? OnFinishAnimation;

    /// <summary>A pose's timeline is running.</summary>
    public bool IsPlaying => pose != ActorAction.None;

    public bool IsRunning => pose == ActorAction.Run;

    /// <summary>From the start of an attack until the figure is back on its cell; the next combatant may act meanwhile.</summary>
    public bool IsAttacking { get; private set; }

    /// <summary>What a person shows instead of standing idle while it waits for its action.</summary>
    protected virtual ActorAction? ReadyPose => null;

    /// <summary>Shows a pose, or instead of it the timeline of the given name.</summary>
    public virtual void Action(ActorAction action, string otherAnimation = "", bool isForce = false) { }

    /// <summary>The poses of dot figures, on either side.</summary>
    protected void PersonAction(ActorAction action, string otherAnimation, bool isForce)
    {
        if (action is < ActorAction.Idle or > ActorAction.Run or ActorAction.SpellCast or ActorAction.FormationJump)
            return;
        if (action == ActorAction.Idle && DeferIdle(isForce))
            return;
        actor.ActorAnimator.IsSpriteChange = action != ActorAction.Damage || !IsStatus(StateDetail.Sekika);
        bool returns = action is ActorAction.Damage or ActorAction.JumpIn or ActorAction.Run;
        PlayPose(action == ActorAction.Idle ? IdlePose() : action, otherAnimation, returns ? ActorAction.Idle : ActorAction.None);
    }

    ActorAction IdlePose() =>
        IsBreakDown() ? ActorAction.Dead
        : IsKneelDown() && !IsStatus(StateDetail.Sekika) ? ActorAction.Dying
        : ReadyPose ?? ActorAction.Idle;

    /// <summary>Standing idle follows a running pose instead of cutting it off, and a protector stands idle only on its own cell.</summary>
    protected bool DeferIdle(bool isForce = false)
    {
        if (IsProtectMove)
        {
            if (!isIdleAwaited)
                RunTied(IdleAfterReturn());
            return true;
        }
        // The actor itself never interrupts a timeline for its plain idle pose.
        bool interrupts = isForce && IdlePose() != ActorAction.Idle;
        if (!IsPlaying || interrupts)
            return false;
        followUp = ActorAction.Idle;
        return true;
    }

    IEnumerator IdleAfterReturn()
    {
        isIdleAwaited = true;
        while (IsProtectMove)
            yield return null;
        isIdleAwaited = false;
        Action(ActorAction.Idle);
    }

    protected void PlayPose(ActorAction action, string otherAnimation, ActorAction next)
    {
        // A pose would replace the attack's timeline, for whose end the turn waits. The attack ends in the idle pose anyway.
        if (IsAttacking)
            return;
        CancelPose();
        pose = action;
        followUp = next;
        actor.Play(action, otherAnimation, () =>
        {
            if (!IsAttacking)
                PlayNext(followUp);
        });
    }

    /// <summary>A pose that is cut off must not leave the figure in the air, tilted or lit.</summary>
    void CancelPose()
    {
        if (
            pose
            is ActorAction.Ready
                or ActorAction.SpellReady
                or ActorAction.StatusUp
                or ActorAction.Win
                or ActorAction.Damage
                or ActorAction.JumpIn
                or ActorAction.Run
        )
        {
            actor.Stop();
            actor.ActorAnimator.EndTweenEmissive();
            Transform.LocalPosition = Vector3.Zero;
            Transform.LocalRotation = Quaternion.Identity;
        }
        pose = ActorAction.None;
    }

    public void PlayNext(ActorAction nextAction)
    {
        pose = ActorAction.None;
        if (nextAction == ActorAction.None)
            return;
        Action(nextAction);
        OnFinishAnimationCallback();
    }

    public void OnFinishAnimationCallback()
    {
        var due = OnFinishAnimation;
        DeleteOnFinishAnimation();
        due?.Invoke();
    }

    public void DeleteOnFinishAnimation() => OnFinishAnimation = null;

    /// <param name="reaction">Called when the skill hits.</param>
    /// <param name="isChain">The next combatant follows at the timeline's chain point: onEnd is called there.</param>
    public virtual void AttackAction(CommandAction command, Action reaction, Action onEnd, bool isChain)
    {
        SetPlayTarget(command);
        SetTargetHitType(command);
        PlayAattack(SkillContainer.Get(command.SkillId)!.skill_effect, reaction, onEnd, isChain);
    }

    /// <summary>Both callbacks come exactly once, also when the timeline lacks its hit or its chain point.</summary>
    public void PlayAattack(int skillId, Action? reaction, Action? onEnd, bool isChain)
    {
        CancelPose();
        IsAttacking = true;
        OnFinishAnimation += End;
        actor.ActorAnimator.SetChain(isChain ? End : null);
        actor.PlayAttack(skillId, React, () =>
        {
            React();
            IsAttacking = false;
            PlayNext(ActorAction.Idle);
        });

        void React() => Interlocked.Exchange(ref reaction, null)?.Invoke();
        void End() => Interlocked.Exchange(ref onEnd, null)?.Invoke();
    }

    /// <summary>The main target first; a protected member is replaced by its protector.</summary>
    public void SetPlayTarget(CommandAction command) =>
        actor.PlayTargets = [
            .. command
                .SkillResults.Select(result => result.TargetId)
                .Select(id => Receiver(command, id))
                .Where(id => id != Receiver(command, command.MainTargetId))
                .Prepend(Receiver(command, command.MainTargetId))
                .Select(id => BattleCharaManager.I.GetActor(id)?.actor)
                .OfType<ActorAbstract>(),
        ];

    static int Receiver(CommandAction command, int memberId) =>
        command.Protection is { } protection && protection.ProtectedId == memberId ? protection.ProtecterId : memberId;

    public static void SetTargetHitType(CommandAction command)
    {
        foreach (var result in command.SkillResults)
            if (BattleCharaManager.I.GetActor(result.TargetId) is { } target)
                target.actor.hitType =
                    result.Miss || result.Deflect ? HitType.MISS
                    : result.Heal != null ? HitType.HEAL
                    : HitType.HIT;
    }

    /// <summary>The camera closes in, an idea lights up, and the camera goes back.</summary>
    /// <param name="internalCallback">Called when the camera has arrived.</param>
    public IEnumerator PlayInspiration(Action? internalCallback = null)
    {
        var place = CameraUtil.OnStage(Transform.Position with { Z = 0 }, CAMERA_ZOOM_SIZE_INSPIRATION);
        yield return MoveCamera(place, CAMERA_ZOOM_SIZE_INSPIRATION);
        MediaManager.I.PlaySE("se_inspiration");
        Attachment.CreateInspiration();
        internalCallback?.Invoke();
        yield return Wait.Seconds(CLOSE_UP_SECONDS);
        yield return MoveCamera(Vector3.Zero, CameraUtil.GetDefaultOrthographicSize());

        static Tween MoveCamera(Vector3 place, float size) =>
            BattleCameraController.I.MoveTo(place, size, CAMERA_ZOOM_TIME_INSPIRATION, Ease.OutQuint);
    }
}
