using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Leans a colour towards light or shade. Nothing in this theatre turns grey: light is warm, shade is plum.</summary>
public static class Tone
{
    static readonly SKColor candle = new(255, 240, 205),
        dusk = new(44, 18, 52),
        ember = new(236, 150, 104);

    public static SKColor Mix(this SKColor from, SKColor to, float share) =>
        new(
            Between(from.Red, to.Red, share),
            Between(from.Green, to.Green, share),
            Between(from.Blue, to.Blue, share),
            Between(from.Alpha, to.Alpha, share)
        );

    /// <summary>Towards candle light.</summary>
    public static SKColor Lit(this SKColor color, float share) => color.Mix(candle.WithAlpha(color.Alpha), share);

    /// <summary>Towards plum.</summary>
    public static SKColor Shade(this SKColor color, float share) => color.Mix(dusk.WithAlpha(color.Alpha), share);

    /// <summary>The same hue on lighter paper: keeps dark colours lively where <see cref="Lit"/> would wash them out.</summary>
    public static SKColor Bright(this SKColor color, float share)
    {
        color.ToHsl(out float hue, out float saturation, out float light);
        return SKColor.FromHsl(hue, Math.Min(100, saturation * (1 + share * 0.25f)), light + (100 - light) * share * 0.62f, color.Alpha);
    }

    /// <summary>The end of a sheet that lies away from the light: dark colours sink into plum, light ones warm to apricot.</summary>
    public static SKColor Fall(this SKColor color, float share)
    {
        float paleness = Math.Clamp((color.Luminance() - 0.5f) / 0.35f, 0, 1);
        return color.Mix(dusk.Mix(ember, paleness).WithAlpha(color.Alpha), share * (1 + paleness * 0.25f));
    }

    /// <summary>The same colour, 0 unseen to 1 full.</summary>
    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha((byte)Math.Clamp(opacity * 255, 0, 255));

    /// <summary>0 black to 1 white, as the eye weighs it.</summary>
    public static float Luminance(this SKColor color) => (color.Red * 0.3f + color.Green * 0.59f + color.Blue * 0.11f) / 255;

    static byte Between(byte from, byte to, float share) => (byte)Math.Clamp(from + (to - from) * share, 0, 255);
}
