/*
 * Tweens single values of a particle effect during clips: an axis of its scale, a channel of its
 * colour scale, or its frame rate. The scale and colour mixers are written once for any index, and
 * the small sealed classes choose that index and pair each mixer with a track. The colour mixer
 * remembers its channel in Start and writes it back in End, while the frame rate mixer needs no
 * memory because it returns to a constant.
 */
using System.Numerics;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Tweens one axis of a particle effect's own scale.</summary>
public abstract class ParticleFxScaleBaseMixerBehaviour(int axis) : AxisScaleMixerBehaviour<ParticleFx>(axis)
{
    /// <summary>
    /// Uses the effect's own scale, not that of its transform, as the value to be tweened.
    /// </summary>
    protected override Vector3 Vector
    {
        get => trackBinding.Scale;
        set => trackBinding.Scale = value;
    }
}

/// <summary>Tweens one channel of a particle effect's colour scale. At the end even a twin gets the bound effect's first value.</summary>
public abstract class ParticleFxColorScaleBaseMixerBehaviour(int channel) : SkillMixerBehaviour<ParticleFx, RangeBehaviour>
{
    float initColorScale;
    Tween? tweener;

    /// <summary>
    /// Read before Enter calls Mirror, and therefore from the effect that was bound at first.
    /// </summary>
    protected override void Start() => initColorScale = trackBinding.ColorScale[channel];

    protected override void Enter(RangeBehaviour info, float duration)
    {
        // Comes before the tween because Run writes the start value at once, and that write should
        // already reach the mirrored choice.
        Mirror();
        tweener = trackBinding.Run(info.From, info.To, duration, info.FunctionCurve, SetColorScale);
    }

    /// <summary>
    /// Replaces one channel and reads the others anew at each step, so tracks for different
    /// channels can run together. Channel 3 with 0.25 turns (1, 1, 1, 1) into (1, 1, 1, 0.25).
    /// </summary>
    void SetColorScale(float value) => trackBinding.ColorScale = trackBinding.ColorScale.WithElement(channel, value);

    protected override void End()
    {
        // The tween has to stop first, or a later step of it would overwrite the restored value.
        tweener?.Kill();
        SetColorScale(initColorScale);
    }
}

/// <summary>Slows or hurries the bound effect, never a twin. Outside the clips it runs at its own speed.</summary>
public sealed class ParticleFxFrameRateMixerBehaviour : SkillMixerBehaviour<ParticleFx, RangeBehaviour>
{
    /// <summary>
    /// Gives the effect its own speed before the first clip as well.
    /// </summary>
    protected override void Start() => Leave();

    protected override void Enter(RangeBehaviour info, float duration) =>
        trackBinding.Run(info.From, info.To, duration, info.FunctionCurve, rate => trackBinding.FrameRate = rate);

    /// <summary>
    /// Writes the constant, so a rate that was set before the track began is not brought back.
    /// </summary>
    protected override void Leave() => trackBinding.FrameRate = ParticleFx.OWN_FRAME_RATE;

    protected override void End() => Leave();
}

public sealed class ParticleFxFrameRateTrack : MixerTrack<ParticleFxFrameRateMixerBehaviour>;

public sealed class ParticleFxScaleXMixerBehaviour() : ParticleFxScaleBaseMixerBehaviour(Axis.X);

public sealed class ParticleFxScaleXTrack : MixerTrack<ParticleFxScaleXMixerBehaviour>;

public sealed class ParticleFxScaleYMixerBehaviour() : ParticleFxScaleBaseMixerBehaviour(Axis.Y);

public sealed class ParticleFxScaleYTrack : MixerTrack<ParticleFxScaleYMixerBehaviour>;

public sealed class ParticleFxScaleZMixerBehaviour() : ParticleFxScaleBaseMixerBehaviour(Axis.Z);

public sealed class ParticleFxScaleZTrack : MixerTrack<ParticleFxScaleZMixerBehaviour>;

/// <summary>
/// The colour scale is indexed like a vector: red, green, blue and alpha are X, Y, Z and W, or 0 to
/// 3.
/// </summary>
public sealed class ParticleFxColorScaleRMixerBehaviour() : ParticleFxColorScaleBaseMixerBehaviour(Axis.X);

public sealed class ParticleFxColorScaleRTrack : MixerTrack<ParticleFxColorScaleRMixerBehaviour>;

public sealed class ParticleFxColorScaleGMixerBehaviour() : ParticleFxColorScaleBaseMixerBehaviour(Axis.Y);

public sealed class ParticleFxColorScaleGTrack : MixerTrack<ParticleFxColorScaleGMixerBehaviour>;

public sealed class ParticleFxColorScaleBMixerBehaviour() : ParticleFxColorScaleBaseMixerBehaviour(Axis.Z);

public sealed class ParticleFxColorScaleBTrack : MixerTrack<ParticleFxColorScaleBMixerBehaviour>;

public sealed class ParticleFxColorScaleAMixerBehaviour() : ParticleFxColorScaleBaseMixerBehaviour(Axis.W);

public sealed class ParticleFxColorScaleATrack : MixerTrack<ParticleFxColorScaleAMixerBehaviour>;
