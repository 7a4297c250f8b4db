namespace Orvane.Battle;

/// <summary>One combatant, beside the actor that shows it.</summary>
public abstract class BattleActorAbstract : Component
{
    public ActorAbstract actor = null!;

    public virtual bool IsEnemy() => false;

    /// <summary>Shows a pose, or instead of it the timeline of the given name.</summary>
    public virtual void Action(ActorAction action, string otherAnimation, bool isForce) { }
}
