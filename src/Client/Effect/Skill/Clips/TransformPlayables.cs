/*
 * Clips that tween one number of a component: a coordinate, an angle or a scale. TweenPlayable
 * fixes the course: resolve the object when the play is created, and at the clip's start mirror
 * it, ask Range for the two ends and run the tween, which writes through Set. Subclasses differ
 * only in which object they name, how they find the ends and where the value goes. Mirroring is
 * settled in Range, so Set receives finished values.
 */
using System.Numerics;

namespace Orvane.Effect.Skill;

/// <summary>Starts a tween on one component, or on its twin. Nothing is stopped or put back.</summary>
public abstract class TweenPlayable<T> : SkillPlayable
    where T : Component
{
    public float To;
    public Curve FunctionCurve = Curve.Linear;

    protected abstract ExposedReference<T> Reference { get; }

    protected sealed override TimelineBehaviour? Create(PlayableSetup setup)
    {
        if (setup.Need(Reference) is not { } driven)
            return null;
        return Acting(duration =>
        {
            // May put the twin in place of driven, so it comes before Range and the tween; both
            // must work on the object that is really moved.
            var mirroring = setup.Mirror(ref driven);
            var (from, to) = Range(setup, driven, mirroring);
            driven.Run(from, to, duration, FunctionCurve, value => Set(driven, value));
        });
    }

    /// <summary>
    /// Called at the clip's start, not at creation, so it sees positions as they are at that
    /// moment.
    /// </summary>
    private protected abstract (float From, float To) Range(PlayableSetup setup, T driven, Mirroring mirroring);

    protected abstract void Set(T driven, float value);
}

/// <summary>A tween between two given values.</summary>
/// <param name="isWidth">Without a twin its values are negated when mirrored.</param>
public abstract class RangePlayable<T>(bool isWidth = false) : TweenPlayable<T>
    where T : Component
{
    public float From;

    /// <summary>
    /// For a width without a twin, 1 to 2 becomes -1 to -2; in other cases the values stay as
    /// given.
    /// </summary>
    private protected override (float From, float To) Range(PlayableSetup setup, T driven, Mirroring mirroring) =>
        isWidth && mirroring == Mirroring.Values ? (-From, -To) : (From, To);
}

/// <summary>Moves along one axis, to a coordinate or to an actor.</summary>
public abstract class PositionPlayable(int axis) : TweenPlayable<Transform>
{
    public ExposedReference<Transform> MoveObject = new();
    public bool ToTargetEnemy,
        ToTargetCharacter;

    protected override ExposedReference<Transform> Reference => MoveObject;

    /// <summary>
    /// Starts from where the object stands, so there is no From to set. Without an actor, To is
    /// itself the goal coordinate.
    /// </summary>
    private protected override (float From, float To) Range(PlayableSetup setup, Transform driven, Mirroring mirroring)
    {
        // Only x is flipped. Mirrored, a To of 3 becomes -3, and an offset of 2 from an actor's
        // point at 5 leads to 3.
        float sign = setup.IsMirrored && axis == Axis.X ? -1 : 1;
        var actor = setup.Cast.ActorOrTarget(ToTargetCharacter, ToTargetEnemy);
        return (driven.LocalPosition[axis], actor == null ? sign * To : PointOf(actor)[axis] + sign * Offset);
    }

    protected abstract Vector3 PointOf(ActorAbstract actor);

    protected abstract float Offset { get; }

    /// <summary>
    /// Writes a single axis and reads the others back, so x, y and z clips can move one object
    /// together.
    /// </summary>
    protected override void Set(Transform driven, float value) => driven.LocalPosition = driven.LocalPosition.WithElement(axis, value);
}

/// <summary>The anchor is taken unmirrored; on the x axis the offset is negated instead.</summary>
public abstract class AnchoredPositionPlayable(int axis) : PositionPlayable(axis)
{
    public Anchor.Type ToAnchor;
    public bool IsAnchorParent;
    public float ToAnchorOffset;

    protected override float Offset => ToAnchorOffset;

    protected override Vector3 PointOf(ActorAbstract actor) => actor.GetPositionAddOffset(ToAnchor, IsAnchorParent, false);
}

public sealed class PositionXPlayable() : AnchoredPositionPlayable(Axis.X);

public sealed class PositionYPlayable() : AnchoredPositionPlayable(Axis.Y);

public sealed class PositionZPlayable() : PositionPlayable(Axis.Z)
{
    public float ToOffset;

    protected override float Offset => ToOffset;

    /// <summary>
    /// No anchor is used for depth; the actor's own local position is the base.
    /// </summary>
    protected override Vector3 PointOf(ActorAbstract actor) => actor.Transform.LocalPosition;
}

/// <summary>
/// Isn't marked as a width, so x and y angles are used as given even when mirrored; only the z
/// class below adapts them.
/// </summary>
public abstract class RotationPlayable(int axis) : RangePlayable<Transform>
{
    public ExposedReference<Transform> RotateObject = new();

    protected override ExposedReference<Transform> Reference => RotateObject;

    protected override void Set(Transform driven, float value) => driven.LocalAngles = driven.LocalAngles.WithElement(axis, value);
}

public sealed class RotationXPlayable() : RotationPlayable(Axis.X);

public sealed class RotationYPlayable() : RotationPlayable(Axis.Y);

/// <summary>Mirrored angles are negated, brought into 0 to 360, and turned the other way round.</summary>
public sealed class RotationZPlayable() : RotationPlayable(Axis.Z)
{
    public bool FromTargetEnemy,
        FromTargetCharacter,
        ToTargetEnemy,
        ToTargetCharacter;
    public float OffsetAngle;
    public bool IsReverse;

    private protected override (float From, float To) Range(PlayableSetup setup, Transform driven, Mirroring mirroring)
    {
        // Unlike the width rule above, this holds for a twin as well as for negated values.
        bool isInvert = mirroring != Mirroring.None;
        var (from, to) = (Angle(From, FromTargetCharacter, FromTargetEnemy), Angle(To, ToTargetCharacter, ToTargetEnemy));
        // Mirroring and IsReverse each turn the direction round, so the two together cancel out.
        return IsReverse != isInvert ? Turning.Reversed(from, to) : (from, to);

        float Angle(float given, bool isActor, bool isTarget)
        {
            var actor = setup.Cast.ActorOrTarget(isActor, isTarget);
            // Mirrored, the given angle changes sign and the aiming offset gains half a turn.
            float angle = Turning.Aimed(driven, actor, OffsetAngle + (isInvert ? 180 : 0), isInvert ? -given : given);
            // Adds one full turn to a negative angle: -30 becomes 330.
            return angle < 0 ? angle + 360 : angle;
        }
    }
}

/// <summary>
/// Only the x scale is a width: mirrored without a twin, 1 to 2 runs as -1 to -2, which flips the
/// object while it grows.
/// </summary>
public abstract class ScalePlayable(int axis) : RangePlayable<Transform>(axis == Axis.X)
{
    public ExposedReference<Transform> ScaleObject = new();

    protected override ExposedReference<Transform> Reference => ScaleObject;

    protected override void Set(Transform driven, float value) => driven.LocalScale = driven.LocalScale.WithElement(axis, value);
}

public sealed class ScaleXPlayable() : ScalePlayable(Axis.X);

public sealed class ScaleYPlayable() : ScalePlayable(Axis.Y);

public sealed class ScaleZPlayable() : ScalePlayable(Axis.Z);
