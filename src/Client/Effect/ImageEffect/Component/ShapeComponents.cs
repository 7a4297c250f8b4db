/*
 * Components that reshape a camera's picture: mosaic, a pinhole and a swirl. Setup creates the
 * effect, and the inherited Fade then feeds rates to UpdateComponent, which works out the current
 * value from the From and To fields. Those fields are read anew at each update, so ToFactor may
 * still be set between Setup and Fade. The pinhole can also follow an object, through a
 * subscription that runs apart from the fade.
 */
using System.Numerics;
using R3;

namespace Orvane.Effect.ImageEffect.Component;

public class MosaicEffectComponent : ImageEffectAbstractComponent
{
    public float FromFactor,
        ToFactor;
    public Curve FunctionCurve = Curve.Linear;

    public void Setup(float factor, bool isReverse)
    {
        FromFactor = factor;
        effect = new MosaicEffect();
        effect.Init();
        effect.isReverse = isReverse;
    }

    /// <summary>
    /// From 0 to 9 with a linear curve, a ratio of 0.5 gives 0 + 4.5 + 1 = 5.5. The added 1 is the
    /// lowest result as long as FromFactor and the curve aren't negative.
    /// </summary>
    protected override void UpdateComponent(float rate) =>
        (effect as MosaicEffect)?.SetMosaicDiv(FromFactor + GetRateValue(FromFactor, ToFactor, FunctionCurve, rate) + 1);
}

public class PinholeEffectComponent : ImageEffectAbstractComponent
{
    IDisposable? followDispose;

    public float FromFactor,
        ToFactor;
    public Vector3 Center;
    public Curve FunctionCurve = Curve.Linear;

    PinHoleEffect? Hole => effect as PinHoleEffect;

    /// <summary>Not reversed it closes: the effect itself counts the other way.</summary>
    public void Setup(bool isReverse)
    {
        effect = new PinHoleEffect();
        effect.Init();
        effect.isReverse = !isReverse;
        // Overwrites any FromFactor set before. The longer side is taken so that the radius suits
        // wide and tall screens alike.
        FromFactor = Math.Max(Screen.Width, Screen.Height);
    }

    /// <summary>In the screen's pixels.</summary>
    public void SetCenter(float x, float y) => Hole?.SetCenter(new Vector3(x, y, 0));

    /// <summary>Keeps the hole over an object; none ends that.</summary>
    public void SetTargetObject(GameObject? target, float offsetY)
    {
        // The old subscription goes first, so two targets never pull at the hole together.
        followDispose?.Dispose();
        followDispose = null;
        if (!target.IsAlive())
            return;
        // After everything has moved, so that the hole doesn't lag behind.
        followDispose = Observable
            .EveryUpdate(FrameStreams.Late)
            .Subscribe(_ =>
            {
                // Without a target or camera the hole stays where it was last put; the
                // subscription lives on and resumes when a camera is back.
                if (!target.IsAlive() || Camera.Main is not { } camera)
                    return;
                var point = camera.WorldToScreen(target.Transform.Position);
                SetCenter(point.X, point.Y + offsetY);
            })
            .AddTo(this);
    }

    /// <summary>
    /// Counted up from ToFactor: from 1920 to 0, a linear curve at ratio 0.5 gives a radius of 960.
    /// </summary>
    protected override void UpdateComponent(float rate) =>
        Hole?.SetRadius(ToFactor + GetRateValue(FromFactor, ToFactor, FunctionCurve, rate));
}

public class SwirlEffectComponent : ImageEffectAbstractComponent
{
    public Vector3 Center;

    /// <summary>In degrees.</summary>
    public float FromAngle,
        ToAngle;
    public float FromRadius,
        ToRadius;
    public Vector2 FromOffset,
        ToOffset;
    public Curve AngleCurve = Curve.Linear,
        OffsetCurve = Curve.Linear,
        RadiusCurve = Curve.Linear;

    /// <summary>Its fields are set before.</summary>
    public void Setup()
    {
        var swirl = new SwirlEffect();
        effect = swirl;
        swirl.Init();
        swirl.SetCenter(Center);
    }

    /// <summary>
    /// Uses signed differences and the plain rate, so values may fall as well as rise: an angle
    /// from 90 to 0 is 67.5 where the curve gives 0.25.
    /// </summary>
    protected override void UpdateComponent(float rate)
    {
        if (effect is not SwirlEffect swirl)
            return;
        swirl.SetAngle(FromAngle + (ToAngle - FromAngle) * AngleCurve.At(rate));
        swirl.SetRadius(FromRadius + (ToRadius - FromRadius) * RadiusCurve.At(rate));
        var offset = FromOffset + (ToOffset - FromOffset) * OffsetCurve.At(rate);
        swirl.SetOffset(offset.X, offset.Y);
    }
}
