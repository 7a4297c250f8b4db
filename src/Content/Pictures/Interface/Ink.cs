/*
 * Turns the theme's colours, whose channels are shares of 1, into SkiaSharp colours once, and adds
 * a few that only the pictures use.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>The theme's colours as the generator's papers.</summary>
static class Ink
{
    public static readonly SKColor Cream = Of(Theme.Cream),
        Apricot = Of(Theme.Apricot),
        Crimson = Of(Theme.Crimson),
        CrimsonDark = Of(Theme.CrimsonDark),
        Plum = Of(Theme.Plum),
        PlumDark = Of(Theme.PlumDark),
        Night = Of(Theme.Night),
        Teal = Of(Theme.Teal),
        Brown = Of(Theme.Ink),
        Seam = Hue.Of("#C79F74"),
        Side = Hue.Of("#A9825F"),
        Card = Hue.Of("#FFF1D6"),
        White = SKColors.White;

    public static SKColor Of(Engine.Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <summary>
    /// Adding a half rounds to the nearest step, so 0.5 becomes 128; shares outside 0 to 1 end at 0
    /// or 255.
    /// </summary>
    static byte Byte(float share) => (byte)Math.Clamp(share * 255 + 0.5f, 0, 255);
}
