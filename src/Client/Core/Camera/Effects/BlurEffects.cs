/*
 * Blurring effects that write their settings to shader properties. The base Init creates the
 * material, so each Init calls it before setting start values. UpdateMaterial then scales Factor
 * by GetRatio, which turns the direction round when isReverse is set; the bloom effect has no such
 * step and keeps its Init values.
 */
using System.Numerics;

namespace Orvane.Effect.ImageEffect;

/// <summary>Blurs the picture and lets it glow.</summary>
public class BlurBloomEffect() : ImageEffectAbstract("Orvane/BlurBloom")
{
    public override void Init()
    {
        base.Init();
        Material?.Set("_Amount", 0);
        Material?.Set("_Glow", 1);
        Material?.Set("_ScreenResolution", ScreenSize);
    }
}

public class BlurEffect() : ImageEffectAbstract("Orvane/Blur")
{
    static readonly ShaderProperty factorId = "_Factor";

    public float Factor = 5;

    public override void Init()
    {
        base.Init();
        // A Factor assigned before Init is lost here; assign it afterwards.
        Factor = 5;
    }

    public override void UpdateMaterial(float ratio) => Material?.Set(factorId, Factor * GetRatio(ratio));
}

/// <summary>Blurs the picture away from a centre.</summary>
public class RadialBlurEffect() : ImageEffectAbstract("Orvane/RadialBlur")
{
    static readonly ShaderProperty blurFactorId = "_BlurFactor",
        blurCenterId = "_BlurCenter";

    public float Factor;
    public Vector3 Center;

    public override void Init()
    {
        base.Init();
        // Equals UpdateMaterial(1): reversed, GetRatio(1) is 1 - 1 = 0.
        SetBlurFactor(isReverse ? 0 : Factor);
    }

    public override void UpdateMaterial(float ratio) => SetBlurFactor(Factor * GetRatio(ratio));

    public void SetBlurFactor(float value) => Material?.Set(blurFactorId, value);

    /// <summary>As a fraction of the screen size.</summary>
    public void SetBlurCenter(Vector3 value) => Material?.Set(blurCenterId, new Vector4(value, 0));
}
