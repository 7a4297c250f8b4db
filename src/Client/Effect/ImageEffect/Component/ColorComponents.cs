/*
 * Components that tint, invert or fade a camera's picture. A Set or Setup method creates the
 * effect and initialises it before any value is written, because the values go to what Init has
 * prepared. Tints and fades then move through UpdateComponent, driven by the inherited Fade, while
 * gray, sepia and inversion are in force at once.
 */
namespace Orvane.Effect.ImageEffect.Component;

public class ColorEffectComponent : ImageEffectAbstractComponent
{
    static readonly ShaderProperty tint = "_Tint",
        factor = "_Factor";

    Color toColor = Color.Clear;

    public void SetRed(bool isReverse) => Setup(new Color(1, 0.7f, 0.7f, 0), isReverse);

    public void SetGreen(bool isReverse) => Setup(new Color(0.7f, 1, 0.7f, 0), isReverse);

    public void SetBlue(bool isReverse) => Setup(new Color(0.7f, 0.7f, 1, 0), isReverse);

    public void SetGray() => Setup(1);

    public void SetSepia() => Setup(0);

    void Setup(Color color, bool isReverse)
    {
        effect = new ColorEffect();
        effect.Init();
        effect.isReverse = isReverse;
        toColor = color;
    }

    /// <summary>
    /// Written straight to the material, with a white tint, so no fade is needed to see it.
    /// </summary>
    void Setup(float kind)
    {
        effect = new ColorEffect();
        effect.Init();
        effect.Material?.Set(tint, Color.White);
        effect.Material?.Set(factor, kind);
    }

    /// <summary>
    /// At ratio 0 the picture is untinted. A component with the goal 0.7 stands at 0.85 when the
    /// ratio is 0.5.
    /// </summary>
    protected override void UpdateComponent(float rate) =>
        effect?.Material?.Set(tint, Color.Lerp(Color.White, toColor, Math.Clamp(effect.GetRatio(rate), 0, 1)));
}

public class ColorInvertEffectComponent : ImageEffectAbstractComponent
{
    public void Setup()
    {
        effect = new ColorInvertEffect();
        effect.Init();
    }
}

public class FadeEffectComponent : ImageEffectAbstractComponent
{
    public float FromFactor,
        ToFactor;
    public Color Color = Color.Black;
    public Curve FunctionCurve = Curve.Linear;

    public void Setup(float factor, bool isReverse)
    {
        FromFactor = factor;
        var fade = new FadeEffect();
        effect = fade;
        fade.Init();
        // Only the colour channels come from the field; the alpha the effect has after Init is
        // kept.
        fade.Color = Color.WithAlpha(fade.Color.A);
        fade.isReverse = isReverse;
    }

    /// <summary>
    /// Distance and curve value are handed over separately, and the curve is read at the plain
    /// rate, not at GetRatio's.
    /// </summary>
    protected override void UpdateComponent(float rate) =>
        (effect as FadeEffect)?.SetColor(MathF.Abs(FromFactor - ToFactor), FunctionCurve.At(rate));
}
