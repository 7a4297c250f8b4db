/*
 * Tweens one axis of a transform's position, rotation or scale, with one track for each axis. A
 * subclass of AxisMixerBehaviour says through Vector which property it drives; the base remembers
 * the starting number, runs the tween and restores the number at the end. Each Enter works out its
 * end values, calls MirrorAndRecord and then Run for the length of the clip. Nothing here
 * overrides Leave, so between clips the axis keeps the value it has reached.
 */
using System.Numerics;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>A mixer that tweens one axis of a vector, and puts that axis back at the track's end.</summary>
public abstract class AxisMixerBehaviour<TBinding, TInfo>(int axis) : SkillMixerBehaviour<TBinding, TInfo>
    where TBinding : Component
    where TInfo : class, new()
{
    /// <summary>
    /// Taken at the track's start, and again when a twin takes over, because End writes it to
    /// whatever trackBinding is by then.
    /// </summary>
    float initValue;

    /// <summary>The latest one. An earlier clip's tween runs on.</summary>
    Tween? tweener;

    /// <summary>
    /// Must go through trackBinding on each access and not keep the component, since mirroring can
    /// replace it during the track.
    /// </summary>
    protected abstract Vector3 Vector { get; set; }
    protected float Value => Vector[axis];

    protected int GetAxis() => axis;

    protected override void Start() => initValue = Value;

    /// <summary>After a switch it is the twin that gets its value back.</summary>
    private protected Mirroring MirrorAndRecord()
    {
        var mirroring = Mirror();
        // Mirror() has already replaced trackBinding at this point, so Value reads the twin.
        if (mirroring == Mirroring.Twin)
            initValue = Value;
        return mirroring;
    }

    protected void Run(float from, float to, float duration, Curve curve) => tweener = trackBinding.Run(from, to, duration, curve, Set);

    /// <summary>
    /// Reads the whole vector and changes one element, so tracks for x, y and z can drive the same
    /// object without undoing each other.
    /// </summary>
    void Set(float value) => Vector = Vector.WithElement(axis, value);

    protected override void End()
    {
        // Killed before the value is restored, or the tween could write over it.
        tweener?.Kill();
        Set(initValue);
    }
}

/// <summary>Moves along one axis, to a coordinate or to an actor's anchor.</summary>
public sealed class PositionBaseBehaviour
{
    public float To;
    public Curve FunctionCurve = Curve.Linear;
    public bool ToTargetEnemy,
        ToTargetCharacter;
    public Anchor.Type ToAnchor;
    public bool IsAnchorParent;
    /// <summary>
    /// Added on the mixer's own axis, only to an anchor's coordinate and never to To. It is not
    /// mirrored.
    /// </summary>
    public float ToAnchorOffset;
}

public sealed class PositionBaseClip : InfoClip<PositionBaseBehaviour>;

public abstract class PositionBaseMixerBehaviour(int axis) : AxisMixerBehaviour<Transform, PositionBaseBehaviour>(axis)
{
    protected override Vector3 Vector
    {
        get => trackBinding.LocalPosition;
        set => trackBinding.LocalPosition = value;
    }

    protected override void Enter(PositionBaseBehaviour info, float duration)
    {
        float end = info.To;
        // An actor's anchor replaces To. Without one, a To of 3 on the x axis becomes -3 when
        // inverted, but only if the clip asked for no actor; if it asked and none was found, To is
        // used as it is.
        if (cast.ActorOrTarget(info.ToTargetCharacter, info.ToTargetEnemy) is { } actor)
            end = actor.GetPositionAddOffset(info.ToAnchor, info.IsAnchorParent, IsInvert)[GetAxis()] + info.ToAnchorOffset;
        else if (IsInvert && GetAxis() == Axis.X && !info.ToTargetEnemy && !info.ToTargetCharacter)
            end = -end;
        // Must come before Run, whose start is the current Value: after a switch, that has to be
        // the twin's position.
        MirrorAndRecord();
        Run(Value, end, duration, info.FunctionCurve);
    }
}

/// <summary>Turns around one axis, in degrees. Only the z axis aims, reverses and mirrors its angles.</summary>
public sealed class RotationBaseBehaviour
{
    public float From,
        To;
    public Curve FunctionCurve = Curve.Linear;
    /// <summary>
    /// Where a flag yields an actor, that end of the turn is aimed at it and the matching From or
    /// To is ignored.
    /// </summary>
    public bool FromTargetEnemy,
        FromTargetCharacter,
        ToTargetEnemy,
        ToTargetCharacter;
    /// <summary>
    /// Counts only for an aimed end, not for a plain From or To.
    /// </summary>
    public float OffsetAngle;

    /// <summary>The other way round the circle.</summary>
    public bool IsReverse;
}

public sealed class RotationBaseClip : InfoClip<RotationBaseBehaviour>;

public abstract class RotationBaseMixerBehaviour(int axis) : AxisMixerBehaviour<Transform, RotationBaseBehaviour>(axis)
{
    protected override Vector3 Vector
    {
        get => trackBinding.LocalAngles;
        set => trackBinding.LocalAngles = value;
    }

    protected override void Enter(RotationBaseBehaviour info, float duration)
    {
        // The mirroring runs before the angles are worked out, so aiming starts from the twin
        // after a switch. Both kinds of mirroring count as inverted.
        var (from, to) = CalcFromAndToValue(info, MirrorAndRecord() != Mirroring.None);
        Run(from, to, duration, info.FunctionCurve);
    }

    /// <summary>
    /// The x and y axes use the clip's angles as given, inverted or not.
    /// </summary>
    protected virtual (float From, float To) CalcFromAndToValue(RotationBaseBehaviour info, bool isInvert) => (info.From, info.To);
}

/// <summary>Mirrored angles are negated and stay negative.</summary>
public sealed class RotationZMixerBehaviour() : RotationBaseMixerBehaviour(Axis.Z)
{
    protected override (float From, float To) CalcFromAndToValue(RotationBaseBehaviour info, bool isInvert)
    {
        // The sign serves the plain angles and the half turn serves the aimed ones, so no angle
        // gets both.
        float sign = isInvert ? -1 : 1,
            aim = info.OffsetAngle + (isInvert ? 180 : 0);
        // For a target straight to the right and no offset, the aimed angle is 180, or 0 when
        // inverted. With nobody to aim at, a From of 30 becomes -30 when inverted.
        float from = Turning.Aimed(trackBinding, cast.ActorOrTarget(info.FromTargetCharacter, info.FromTargetEnemy), aim, sign * info.From);
        float to = Turning.Aimed(trackBinding, cast.ActorOrTarget(info.ToTargetCharacter, info.ToTargetEnemy), aim, sign * info.To);
        // Reversing 10 to 100 gives 370 to 100, which turns 270 degrees down instead of 90 up.
        // Equal angles stay as they are, so that turn does not move.
        return info.IsReverse ? Turning.Reversed(from, to) : (from, to);
    }
}

/// <summary>Takes one number from a value to another: a scale, a colour channel, a frame rate.</summary>
public sealed class RangeBehaviour
{
    public float From,
        To;
    public Curve FunctionCurve = Curve.Linear;
}

/// <summary>The clip of the scale tracks and of the particle effects' scale, colour and frame rate tracks.</summary>
public sealed class RangeClip : InfoClip<RangeBehaviour>;

/// <summary>Only widths are mirrored.</summary>
public abstract class AxisScaleMixerBehaviour<TBinding>(int axis) : AxisMixerBehaviour<TBinding, RangeBehaviour>(axis)
    where TBinding : Component
{
    protected override void Enter(RangeBehaviour info, float duration)
    {
        // MirrorAndRecord stands first because && would otherwise skip it for y and z. Only
        // Mirroring.Values negates: 0.5 to 2 becomes -0.5 to -2, while a twin takes the numbers
        // unchanged.
        float sign = MirrorAndRecord() == Mirroring.Values && GetAxis() == Axis.X ? -1 : 1;
        Run(sign * info.From, sign * info.To, duration, info.FunctionCurve);
    }
}

public abstract class ScaleBaseMixerBehaviour(int axis) : AxisScaleMixerBehaviour<Transform>(axis)
{
    protected override Vector3 Vector
    {
        get => trackBinding.LocalScale;
        set => trackBinding.LocalScale = value;
    }
}

public sealed class PositionXMixerBehaviour() : PositionBaseMixerBehaviour(Axis.X);

public sealed class PositionXTrack : MixerTrack<PositionXMixerBehaviour>;

public sealed class PositionYMixerBehaviour() : PositionBaseMixerBehaviour(Axis.Y);

public sealed class PositionYTrack : MixerTrack<PositionYMixerBehaviour>;

public sealed class PositionZMixerBehaviour() : PositionBaseMixerBehaviour(Axis.Z);

public sealed class PositionZTrack : MixerTrack<PositionZMixerBehaviour>;

public sealed class RotationXMixerBehaviour() : RotationBaseMixerBehaviour(Axis.X);

public sealed class RotationXTrack : MixerTrack<RotationXMixerBehaviour>;

public sealed class RotationYMixerBehaviour() : RotationBaseMixerBehaviour(Axis.Y);

public sealed class RotationYTrack : MixerTrack<RotationYMixerBehaviour>;

public sealed class RotationZTrack : MixerTrack<RotationZMixerBehaviour>;

public sealed class ScaleXMixerBehaviour() : ScaleBaseMixerBehaviour(Axis.X);

public sealed class ScaleXTrack : MixerTrack<ScaleXMixerBehaviour>;

public sealed class ScaleYMixerBehaviour() : ScaleBaseMixerBehaviour(Axis.Y);

public sealed class ScaleYTrack : MixerTrack<ScaleYMixerBehaviour>;

public sealed class ScaleZMixerBehaviour() : ScaleBaseMixerBehaviour(Axis.Z);

public sealed class ScaleZTrack : MixerTrack<ScaleZMixerBehaviour>;
