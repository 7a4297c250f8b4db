/*
 * Holds the shared palette as opaque colours, parsed once when the type is first used. Other code
 * turns its own hex text into colours through the same method, as the foils in Lettering do.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The theatre's colours. Whoever needs another shade leans one of these with <see cref="Tone"/>.</summary>
public static class Hue
{
    public static readonly SKColor Cream = Of("#FFF4DF"),
        Card = Of("#FBE7C6"),
        Peach = Of("#F6C79A"),
        Apricot = Of("#EC9668"),
        Rose = Of("#E4688C"),
        Scarlet = Of("#DB4437"),
        Crimson = Of("#B5303C"),
        Wine = Of("#701F48"),
        Plum = Of("#4A3560"),
        Night = Of("#2A2A6B"),
        Violet = Of("#7A4FB0"),
        Lilac = Of("#B9A4E0"),
        Sky = Of("#8FB7E8"),
        Sea = Of("#2F6FA8"),
        Teal = Of("#14606B"),
        Jade = Of("#2F8F7A"),
        Leaf = Of("#7FBF7A"),
        Gold = Of("#E9B44C"),
        Amber = Of("#E08A1E"),
        Wood = Of("#7A4A34"),
        Silver = Of("#D4DEF2"),
        Ink = Of("#2C1A33");

    /// <summary>
    /// Throws on text that is no hex colour; in a field above, that makes the whole type fail on
    /// first use.
    /// </summary>
    public static SKColor Of(string hex) => SKColor.Parse(hex);
}
