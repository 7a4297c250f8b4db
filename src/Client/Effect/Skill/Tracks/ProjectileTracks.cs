using System.Numerics;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Flies the bound object from where it stands to the first target.</summary>
public sealed class ShootObjectBehaviour
{
    public Curve FunctionCurve = Curve.Linear;
    public Anchor.Type ToAnchor;
    public Vector3 ToOffset;

    /// <summary>Its width is not mirrored; the offset still is.</summary>
    public bool IsIgnoreInvert;
}

public sealed class ShootObjectClip : InfoClip<ShootObjectBehaviour>;

public sealed class ShootObjectMixerBehaviour : SkillMixerBehaviour<Transform, ShootObjectBehaviour>
{
    Vector3 initPosition;

    protected override void Start() => initPosition = trackBinding.LocalPosition;

    protected override void Enter(ShootObjectBehaviour info, float duration)
    {
        var goal = cast.Target?.GetPositionAddOffset(info.ToAnchor, false, IsInvert) + info.ToOffset.MirroredIf(IsInvert);
        Spawning.Shoot(trackBinding, goal, IsInvert && !info.IsIgnoreInvert, duration, info.FunctionCurve);
    }

    protected override void Leave() => trackBinding.GameObject.SetActive(false);

    protected override void End()
    {
        Leave();
        trackBinding.LocalPosition = initPosition;
        trackBinding.LocalScale = trackBinding.LocalScale.MirroredIf(trackBinding.LocalScale.X < 0);
    }
}

public sealed class ShootObjectTrack : MixerTrack<ShootObjectMixerBehaviour>;

/// <summary>Scatters copies of the bound object from the actor: a fixed number, and a random one from RangeMin up to below RangeMax.</summary>
public sealed class RandomArrowBehaviour
{
    public int CreateCount = 1,
        RangeMin = 1,
        RangeMax = 1;
}

public sealed class RandomArrowClip : InfoClip<RandomArrowBehaviour>;

public sealed class RandomArrowMixerBehaviour : SkillMixerBehaviour<Transform, RandomArrowBehaviour>
{
    protected override void Enter(RandomArrowBehaviour info, float duration) =>
        Spawning.CreateRandomArrow(trackBinding.GameObject, cast.Actor, info.CreateCount, info.RangeMin, info.RangeMax);
}

public sealed class RandomArrowTrack : MixerTrack<RandomArrowMixerBehaviour>;
