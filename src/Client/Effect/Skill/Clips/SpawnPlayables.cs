using System.Numerics;

namespace Orvane.Effect.Skill;

/// <summary>Puts a copy of an object on every target for the time of the clip.</summary>
public sealed class DuplicatePlayable : SkillPlayable
{
    public ExposedReference<Transform> duplicateObject = new();
    public Anchor.Type InitAnchor;
    public Vector3 InitAnchorOffset;

    protected override TimelineBehaviour? Create(PlayableSetup setup)
    {
        if (setup.Need(duplicateObject) is not { } source)
            return null;
        List<GameObject> duplicateObjects = [];
        return Acting(
            _ =>
            {
                setup.Mirror(ref source);
                duplicateObjects = Spawning.CopyToTargets(
                    source.GameObject,
                    setup.Cast.Targets,
                    InitAnchor,
                    InitAnchorOffset,
                    setup.IsMirrored
                );
            },
            () => Spawning.DestroyAll(duplicateObjects)
        );
    }
}

/// <summary>Flies an object to the first target and hides it there; nothing is put back.</summary>
public sealed class ShootObjectPlayable : SkillPlayable
{
    public ExposedReference<Transform> ShootObject = new();
    public Curve FunctionCurve = Curve.Linear;
    public Anchor.Type ToAnchor;
    public Vector3 ToOffset;
    public bool IsIgnoreInvert;

    protected override TimelineBehaviour? Create(PlayableSetup setup)
    {
        if (setup.Need(ShootObject) is not { } projectile)
            return null;
        return Acting(
            duration =>
            {
                var goal = setup.Cast.Target?.GetPositionAddOffset(ToAnchor, false, false) + ToOffset.MirroredIf(setup.IsMirrored);
                Spawning.Shoot(projectile, goal, setup.IsMirrored && !IsIgnoreInvert, duration, FunctionCurve);
            },
            () => projectile.GameObject.SetActive(false)
        );
    }
}

/// <summary>Scatters copies of an object from the actor: a fixed number, and a random one from RangeMin up to below RangeMax.</summary>
public sealed class RandomArrowPlayable : SkillPlayable
{
    public ExposedReference<GameObject> ArrowObject = new();
    public int CreateCount = 3,
        RangeMin = 3,
        RangeMax = 6;

    protected override TimelineBehaviour? Create(PlayableSetup setup)
    {
        if (setup.Need(ArrowObject) is not { } arrow)
            return null;
        arrow.SetActive(false);
        return Acting(_ => Spawning.CreateRandomArrow(arrow, setup.Cast.Actor, CreateCount, RangeMin, RangeMax));
    }
}
