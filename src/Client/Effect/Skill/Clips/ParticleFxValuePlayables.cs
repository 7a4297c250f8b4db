/*
 * Clips that tween the frame rate, one scale axis or one colour channel of a particle effect. The
 * tween itself runs in the base classes, which call Set with each new value; the classes here only
 * say where it is written.
 */
using System.Numerics;

namespace Orvane.Effect.Skill;

/// <summary>Tweens one value of a particle effect.</summary>
public abstract class ParticleFxValuePlayable(bool isWidth = false) : RangePlayable<ParticleFx>(isWidth)
{
    public ExposedReference<ParticleFx> ParticleFxEffect = new();

    protected override ExposedReference<ParticleFx> Reference => ParticleFxEffect;
}

public sealed class ParticleFxFrameRatePlayable : ParticleFxValuePlayable
{
    protected override void Set(ParticleFx driven, float value) => driven.FrameRate = value;
}

/// <summary>
/// Only the x axis counts as width, so only its values are negated when mirrored without a twin.
/// </summary>
public abstract class ParticleFxScalePlayable(int axis) : ParticleFxValuePlayable(axis == Axis.X)
{
    /// <summary>
    /// The other axes are read back and kept, so clips for different axes can run at once.
    /// </summary>
    protected override void Set(ParticleFx driven, float value) => driven.Scale = driven.Scale.WithElement(axis, value);
}

/// <summary>
/// Channels are addressed as vector elements: R, G, B, A are X, Y, Z, W.
/// </summary>
public abstract class ParticleFxColorScalePlayable(int channel) : ParticleFxValuePlayable
{
    protected override void Set(ParticleFx driven, float value) => driven.ColorScale = driven.ColorScale.WithElement(channel, value);
}

public sealed class ParticleFxScaleXPlayable() : ParticleFxScalePlayable(Axis.X);

public sealed class ParticleFxScaleYPlayable() : ParticleFxScalePlayable(Axis.Y);

public sealed class ParticleFxScaleZPlayable() : ParticleFxScalePlayable(Axis.Z);

public sealed class ParticleFxColorScaleRPlayable() : ParticleFxColorScalePlayable(Axis.X);

public sealed class ParticleFxColorScaleGPlayable() : ParticleFxColorScalePlayable(Axis.Y);

public sealed class ParticleFxColorScaleBPlayable() : ParticleFxColorScalePlayable(Axis.Z);

public sealed class ParticleFxColorScaleAPlayable() : ParticleFxColorScalePlayable(Axis.W);
