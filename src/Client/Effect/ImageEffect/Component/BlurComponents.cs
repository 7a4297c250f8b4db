/*
 * Camera components for three kinds of blur, each of which creates its effect and hands it to the
 * base class through the effect field. The inherited Fade then calls UpdateComponent with a rate
 * from 0 to 1, which is turned into shader or effect values. BlurEffectComponent has no values to
 * move and is ready once started; the other two need Setup first.
 */
using System.Numerics;

namespace Orvane.Effect.ImageEffect.Component;

public class BlurBloomComponent : ImageEffectAbstractComponent
{
    static readonly ShaderProperty amount = "_Amount",
        glow = "_Glow";

    float blur,
        bloom;

    public void Setup(float blur, float bloom, bool isReverse)
    {
        effect = new BlurBloomEffect();
        effect.Init();
        effect.isReverse = isReverse;
        (this.blur, this.bloom) = (blur, bloom);
    }

    protected override void UpdateComponent(float rate)
    {
        if (effect?.Material is not { } material)
            return;
        // Both start from the neutral end: with blur 4 and bloom 3, a ratio of 0.5 gives 2 and 2.
        material.Set(amount, Lerp(0, blur, effect.GetRatio(rate)));
        material.Set(glow, Lerp(1, bloom, effect.GetRatio(rate)));
    }
}

public class BlurEffectComponent : ImageEffectAbstractComponent
{
    protected override void OnStarted()
    {
        effect = new BlurEffect();
        effect.Init();
    }
}

public class RadialBlurEffectComponent : ImageEffectAbstractComponent
{
    public float FromFactor,
        ToFactor;
    public Vector3 Center;
    public Curve FunctionCurve = Curve.Linear;

    RadialBlurEffect? Blur => effect as RadialBlurEffect;

    public void Setup(float factor, bool isReverse)
    {
        FromFactor = factor;
        effect = new RadialBlurEffect();
        effect.Init();
        effect.isReverse = isReverse;
        // Center is read here once, so it is set before Setup; a later move goes through
        // SetCenter.
        SetCenter(Center.X, Center.Y, Center.Z);
    }

    /// <summary>In the screen's pixels.</summary>
    public void SetCenter(float x, float y, float z) => Blur?.SetBlurCenter(new Vector3(x / Screen.Width, y / Screen.Height, z));

    protected override void UpdateComponent(float rate) => Blur?.SetBlurFactor(GetRateValue(FromFactor, ToFactor, FunctionCurve, rate));
}
