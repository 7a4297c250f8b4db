using Orvane.UI;

namespace Orvane;

/// <summary>The colours of a label: its letters and their outline.</summary>
public sealed record FontMaterial(Color Color, Color Outline = default, float OutlineWidth = 0)
{
    public void Apply(Text text) => (text.Color, text.OutlineColor, text.OutlineWidth) = (Color, Outline, OutlineWidth);
}

/// <summary>The colours of numbers above or below a reference, and of amounts that do or don't suffice.</summary>
public sealed class FontMaterials : SOSingletonBase<FontMaterials>
{
    public FontMaterial? numberPlus = new(Theme.Gain),
        numberMinus = new(Theme.Loss),
        numberZero = new(Theme.Ink),
        resourceAmount = new(Theme.Ink),
        insufficientResourceAmount = new(Theme.Loss);

    public FontMaterial? NumberPlus => numberPlus;
    public FontMaterial? NumberMinus => numberMinus;
    public FontMaterial? NumberZero => numberZero;
    public FontMaterial? ResourceAmount => resourceAmount;
    public FontMaterial? InsufficientResourceAmount => insufficientResourceAmount;
}
