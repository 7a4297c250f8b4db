using Orvane.Content.Pictures;
using SkiaSharp;

namespace Orvane.Content.Effects;

/// <summary>The three papers that a piece is cut from.</summary>
sealed record Ink(string Name, SKColor Dark, SKColor Main, SKColor Light, Pattern Pattern)
{
    public static readonly Ink Steel = Of("steel", "#33305E #8FB7E8 #FFFFFF", Pattern.Stripes),
        Gold = Of("gold", "#7A3A1E #F0B63C #FFF6CF", Pattern.Hemp),
        Crimson = Of("crimson", "#521538 #D2343F #FFD9C4", Pattern.Hemp),
        Fire = Of("fire", "#8E1F2C #F4702A #FFE07A", Pattern.Scales),
        Water = Of("water", "#1C3A78 #3C94D6 #E4F8FF", Pattern.Waves),
        Ice = Of("ice", "#33569A #A8E0F2 #FFFFFF", Pattern.Hemp),
        Earth = Of("earth", "#4A2830 #B57A48 #F3D49C", Pattern.Checks),
        Wind = Of("wind", "#14505B #55C2A0 #EBFFE0", Pattern.Clouds),
        Thunder = Of("thunder", "#4A2F86 #FFD83A #FFFFF0", Pattern.Arrows),
        Night = Of("night", "#1E1233 #5B3A96 #D3B8F5", Pattern.Stars),
        Rose = Of("rose", "#7A1F50 #F07CA4 #FFE9EE", Pattern.Flowers),
        Leaf = Of("leaf", "#1F5540 #7FC46A #F2FFD0", Pattern.Dots),
        Poison = Of("poison", "#35184A #A455C8 #D8F56A", Pattern.Dots),
        Cream = Of("cream", "#6A4058 #F6DDB4 #FFFDF4", Pattern.Script);

    /// <summary>The opposite of the main paper, so that one of the two stands out on any ground.</summary>
    public SKColor Rim => Main.Luminance() < 0.55f ? Light : Dark;

    /// <summary>For tints and flashes.</summary>
    public Color Tint => ToColor(Main);
    public Color Glare => ToColor(Light);

    /// <summary>What is added to a figure that glows with it.</summary>
    public Color Glow => new(Tint.R * 0.55f, Tint.G * 0.55f, Tint.B * 0.55f);

    static Color ToColor(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);

    static Ink Of(string name, string colors, Pattern pattern)
    {
        var papers = colors.Split(' ').Select(Hue.Of).ToArray();
        return new(name, papers[0], papers[1], papers[2], pattern);
    }
}
