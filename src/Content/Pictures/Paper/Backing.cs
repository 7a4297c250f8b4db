using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The cream card on which a figure is glued: somewhat larger than it, it parts the figure from any background.</summary>
static class Backing
{
    static readonly byte[] same = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear),
        averaging = new(SKFilterMode.Linear, SKMipmapMode.Linear),
        round = new(SKCubicResampler.Mitchell);
    static readonly SKColorFilter solid = SKColorFilter.CreateTable(Ramp(0.8f, 0.95f), same, same, same),
        cut = SKColorFilter.CreateTable(Ramp(0.07f, 0.14f), same, same, same);

    /// <param name="grow">How far the card stands out, in dots of the finished picture.</param>
    public static void Draw(SKCanvas canvas, float grow, SKColor color, Action<SKCanvas> draw)
    {
        // The blurred outline of a broad card needs no more than a smaller copy.
        float coarse = Math.Clamp(MathF.Floor(grow * 0.35f), 1, 2);
        // Only what is solid gets a card: its shape is blurred, and the blur cut off where it has grown far enough.
        using var shape = SKImageFilter.CreateColorFilter(solid);
        using var small = SKImageFilter.CreateMatrix(SKMatrix.CreateScale(1 / coarse, 1 / coarse), averaging, shape);
        using var soft = SKImageFilter.CreateBlur(grow * 0.8f / coarse, grow * 0.8f / coarse, small);
        using var large = SKImageFilter.CreateMatrix(SKMatrix.CreateScale(coarse, coarse), round, soft);
        using var outline = SKImageFilter.CreateColorFilter(cut, large);
        using var tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        using var card = SKImageFilter.CreateColorFilter(tint, outline);
        using var wide = SKImageFilter.CreateBlur(grow * 1.5f / coarse, grow * 1.5f / coarse, small);
        using var fallen = SKImageFilter.CreateMatrix(
            SKMatrix.CreateScale(coarse, coarse).PostConcat(SKMatrix.CreateTranslation(grow * 0.9f, grow * 2.1f)),
            smooth,
            wide
        );
        using var dark = SKColorFilter.CreateBlendMode(new SKColor(30, 8, 34, 190), SKBlendMode.SrcIn);
        using var shadow = SKImageFilter.CreateColorFilter(dark, fallen);
        using var layers = SKImageFilter.CreateMerge([shadow, card, null!]);
        using var paint = new SKPaint { ImageFilter = layers };
        canvas.SaveLayer(paint);
        draw(canvas);
        canvas.Restore();
    }

    static byte[] Ramp(float from, float to) =>
        [.. Enumerable.Range(0, 256).Select(value => (byte)Math.Clamp((value / 255f - from) / (to - from) * 255, 0, 255))];
}
