using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>What a sheet is cut from: coloured paper, perhaps printed with a pattern, or foil. A plain colour will do wherever a stock is asked for.</summary>
public readonly record struct Stock(
    SKColor Color,
    Foil Foil = Foil.None,
    Pattern Pattern = Pattern.None,
    SKColor Print = default,
    float Scale = 1,
    float Opacity = 1
)
{
    public static readonly Stock Gold = new(Hue.Gold, Foil.Gold),
        Silver = new(Hue.Silver, Foil.Silver),
        Copper = new(Hue.Amber, Foil.Copper);

    /// <summary>Printed paper; without a colour the print is a lighter tone of the paper.</summary>
    public static Stock Printed(SKColor color, Pattern pattern, SKColor? print = null, float scale = 1) =>
        new(color, Foil.None, pattern, print ?? color.Bright(0.2f), scale);

    /// <summary>Tracing paper, glass, bubbles: what lies below shines through.</summary>
    public static Stock Glass(SKColor color, float opacity = 0.45f) => new(color, Opacity: opacity);

    public static implicit operator Stock(SKColor color) => new(color);
}

public enum Foil
{
    None,
    Gold,
    Silver,
    Copper,
}
