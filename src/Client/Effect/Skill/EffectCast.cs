namespace Orvane.Effect.Skill;

/// <summary>The actors of an effect as one track sees them. The first time that one is asked for in vain, it is logged.</summary>
public sealed class EffectCast(SkillPlayableDirector director, Func<string> track)
{
    bool hasReported;

    public SkillPlayableDirector Director => director;
    public ActorAbstract? Actor => director.TargetCharacter.Alive() ?? Missing<ActorAbstract>("actor");
    public ActorAbstract? Target => director.FirstTarget ?? Missing<ActorAbstract>("target");
    public ActorAbstract[] Targets => director.TargetEnemy.Length > 0 ? director.TargetEnemy : Missing<ActorAbstract[]>("target") ?? [];

    /// <summary>Where both are asked for, the target wins.</summary>
    public ActorAbstract? TargetOrActor(bool isTarget, bool isActor) =>
        isTarget ? Target
        : isActor ? Actor
        : null;

    /// <summary>Where both are asked for, the actor wins.</summary>
    public ActorAbstract? ActorOrTarget(bool isActor, bool isTarget) => TargetOrActor(isTarget && !isActor, isActor);

    public ActorAbstract? Of(ImageEffectPositionType type) =>
        TargetOrActor(type == ImageEffectPositionType.Enemy, type == ImageEffectPositionType.Character);

    public T? Missing<T>(string what)
        where T : class
    {
        if (!hasReported)
            Log.Warning($"Skill effect {director.Name}, track \"{track()}\": its {what} is missing.");
        hasReported = true;
        return null;
    }
}
