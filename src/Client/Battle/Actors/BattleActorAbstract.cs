namespace Orvane.Battle;

/// <summary>One combatant, beside the actor that shows it.</summary>
public abstract class BattleActorAbstract : Component
{
    public ActorAbstract actor = null!;

    public bool IsDead { get; protected set; }
    public bool IsKnockOut { get; protected set; }

    public bool IsBreakDown() => IsDead || IsKnockOut;

    public virtual bool IsEnemy() => false;

    /// <summary>Shows a pose, or instead of it the timeline of the given name.</summary>
    public virtual void Action(ActorAction action, string otherAnimation, bool isForce) { }

    /// <summary>Turned to stone, or back.</summary>
    public virtual void SetStatusSekika(bool isSekika) { }
}
