using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Model.Master;

namespace Orvane.Animation;

/// <summary>Animates the actor's sprite and shadow, and passes hits on to its targets.</summary>
public sealed partial class ActorAnimator : AnimatorAbstract
{
    /// <summary>Enemies have one frame, and a shadow of one size.</summary>
    public bool IsEnemy;
    public PatternType PatternType;

    /// <summary>How long a spell takes between its beginning and its end.</summary>
    public float WaitTime;

    Action? actorEvent;

    public void SetTarget(List<BattleActorAbstract> actors, Vector3? position = null)
    {
        targetActors = actors;
        targetPosition = position ?? targetPosition;
    }

    public override void SetSprite(string spriteName, bool flip)
    {
        if (!IsEnemy)
            base.SetSprite(spriteName, flip);
        SwitchShadow();
    }

    /// <summary>The lying frame has a wide shadow, the side frame a narrow one.</summary>
    public void SwitchShadow()
    {
        if (!IsEnemy && selfSpriteRenderer?.Sprite is { } frame)
            actorShadow?.SetShadowType(
                frame.Name switch
                {
                    "20" => ShadowType.Large,
                    "4" => ShadowType.Small,
                    _ => ShadowType.Medium,
                }
            );
    }

    public void SetShadow(float offsetX, float offsetY, ShadowType type)
    {
        if (actorShadow == null)
            return;
        (actorShadow.OffsetX, actorShadow.OffsetY) = (offsetX, offsetY);
        actorShadow.SetShadowType(type);
    }

    public void SetActiveShadow(bool isActive) => actorShadow?.EnableShadow(isActive);

    /// <summary>Targets that were hit take the blow; those that were missed or healed don't.</summary>
    public void SendDamage(string animationName)
    {
        foreach (var target in targetActors)
            if ((target.actor.hitType & BattleConstant.HitType.HIT) != 0)
            {
                target.Action(ActorAction.Damage, animationName, false);
                // Its timeline may have had its step in this frame already.
                target.actor.Director.Advance(0);
            }
    }

    /// <summary>Runs once, at the timeline's chain point.</summary>
    public void SetChain(Action? action) => actorEvent = action;

    [EventOperation]
    public void Chain()
    {
        var chained = actorEvent;
        actorEvent = null;
        chained?.Invoke();
    }

    /// <summary>Holds the timeline while the spell's effect plays.</summary>
    [EventOperation]
    public void SpellWait()
    {
        var actor = Need<ActorAbstract>();
        actor.IsWait = true;
        actor.Director.Pause();
        double due = Time.Now + WaitTime;
        RunTied(DelayMethod(WaitTime, () =>
            {
                actor.IsWait = false;
                actor.Director.Resume();
                // The wait ends with a whole frame, and the effect has played on meanwhile.
                actor.Director.Advance((float)(Time.Now - due));
            }));
    }

    /// <summary>Calls what is offered to timelines, after the present evaluation.</summary>
    public void InvokeActorMethod(string methodName) => RunTied(DelayMethod(0, () => EventOperations.Call(GameObject, methodName)));

    public static IEnumerator DelayMethod(float waitTime, Action callback)
    {
        yield return Wait.Seconds(waitTime);
        callback();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        actorEvent = null;
    }
}
