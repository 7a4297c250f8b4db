/*
 * Whole-picture colour effects; only the fade adds behaviour to the base class, by writing an
 * alpha into the material's colour.
 */
namespace Orvane.Effect.ImageEffect;

/// <summary>Tints or desaturates the picture.</summary>
public class ColorEffect() : ImageEffectAbstract("Orvane/Color");

/// <summary>Shows the picture as its negative.</summary>
public class ColorInvertEffect() : ImageEffectAbstract("Orvane/ColorInvert");

/// <summary>Covers the picture with a colour.</summary>
public class FadeEffect() : ImageEffectAbstract("Orvane/FadeShader")
{
    public float Factor = 1;
    public Color Color = Color.Black;

    public override void Init()
    {
        base.Init();
        // Discards a colour chosen before Init; UpdateMaterial later replaces only the alpha.
        Color = Color.Black.WithAlpha(isReverse ? 0 : 1);
        Factor = 1;
    }

    public override void UpdateMaterial(float ratio)
    {
        Color = Color.WithAlpha(Factor * GetRatio(ratio));
        if (Material != null)
            Material.Color = Color;
    }

    /// <summary>
    /// Leaves the Color field alone, so the next UpdateMaterial overrides what is set here.
    /// </summary>
    public void SetColor(float diff, float rate)
    {
        if (Material != null)
            Material.Color = Color.WithAlpha(diff * GetRatio(rate));
    }
}
