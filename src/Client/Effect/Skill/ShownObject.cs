using System.Numerics;

namespace Orvane.Effect.Skill;

/// <summary>Where a clip puts its object: at a point of an actor's body.</summary>
public interface IAnchored
{
    (bool X, bool Y, bool Z) Axes { get; }
    (Anchor.Type Type, bool IsParent) Anchor { get; }
}

/// <summary>
/// An object that a clip shows at an actor, with the pose it had before. A particle effect is scaled and turned by its own
/// values, anything else by its transform.
/// </summary>
sealed class ShownObject
{
    Component driven;
    Vector3 initPosition,
        initRotate,
        initScale;
    bool isChangeObject;
    IDisposable? followDisposable;

    public ShownObject(Component driven)
    {
        this.driven = driven;
        Record();
    }

    public Component Driven => driven;

    public Vector3 Scale
    {
        get => driven is ParticleFx effect ? effect.Scale : driven.Transform.LocalScale;
        set
        {
            if (driven is ParticleFx effect)
                effect.Scale = value;
            else
                driven.Transform.LocalScale = value;
        }
    }

    Vector3 Angles
    {
        get => driven is ParticleFx effect ? effect.Rotation : driven.Transform.WorldAngles;
        set
        {
            if (driven is ParticleFx effect)
                effect.Rotation = value;
            else
                driven.Transform.WorldAngles = value;
        }
    }

    void Record() => (initPosition, initRotate, initScale) = (driven.Transform.LocalPosition, Angles, Scale);

    /// <typeparam name="T">The kind of component that is driven, and so looked for on a twin.</typeparam>
    public void Mirror<T>(SkillPlayableDirector director, bool isMirrored)
        where T : Component
    {
        var part = (T)driven;
        switch (director.Mirror(ref part, isMirrored))
        {
            case Mirroring.Twin:
                (driven, isChangeObject) = (part, true);
                Record();
                break;
            case Mirroring.Values:
                Scale = Scale with { X = -MathF.Abs(Scale.X) };
                Angles = initRotate with { Z = -initRotate.Z };
                break;
        }
    }

    /// <summary>The anchor's world position becomes the local one: effects stand below a parent at the origin.</summary>
    public void PlaceAt(ActorAbstract actor, IAnchored clip, Vector3 offset, bool isAnchorMirrored) =>
        driven.Transform.LocalPosition = AnchorPositionUtil.GetInitPosition(
            initPosition,
            actor.GetPositionAddOffset(clip.Anchor.Type, clip.Anchor.IsParent, isAnchorMirrored) + offset,
            clip.Axes.X,
            clip.Axes.Y,
            clip.Axes.Z
        );

    public void Follow(ActorAbstract actor, IAnchored clip, Vector3 offset, float seconds) =>
        Follow(actor.Transform, actor.GetAnchorOffset(clip.Anchor.Type, false) + offset, seconds);

    public void Follow(Transform target, Vector3 offsetValue, float seconds) =>
        followDisposable = SkillTimelineUtil.Follow(driven, target, seconds, () =>
            driven.Transform.LocalPosition = SkillTimelineUtil.FollowTargetObject(target, offsetValue)
        );

    public void StopFollowing()
    {
        followDisposable?.Dispose();
        followDisposable = null;
    }

    public void Show()
    {
        (driven as ParticleFx)?.Reset();
        driven.GameObject.SetActive(true);
    }

    public void Hide()
    {
        StopFollowing();
        driven.GameObject.SetActive(false);
    }

    public void RestoreScale() => Scale = initScale;

    /// <summary>Hides it and puts it back. A twin keeps the sign of its width.</summary>
    public void Restore()
    {
        Hide();
        driven.Transform.LocalPosition = initPosition;
        Angles = initRotate;
        if (!isChangeObject)
            Scale = Scale with { X = MathF.Abs(Scale.X) };
        isChangeObject = false;
    }
}
