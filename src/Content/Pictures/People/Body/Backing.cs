using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The cream card on which a figure is glued: somewhat larger than it, it parts the figure from any background.</summary>
static class Backing
{
    static readonly byte[] same = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];

    /// <param name="grow">How far the card stands out, in dots of the finished picture.</param>
    public static void Draw(SKCanvas canvas, int width, int height, float grow, SKColor color, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using var figure = surface.Snapshot();
        // Only what is solid gets a card: its shape is blurred, and the blur cut off where it has grown far enough.
        using var solid = SKColorFilter.CreateTable(Ramp(0.8f, 0.95f), same, same, same);
        using var shape = SKImageFilter.CreateColorFilter(solid);
        using var soft = SKImageFilter.CreateBlur(grow * 0.8f, grow * 0.8f, shape);
        using var cut = SKColorFilter.CreateTable(Ramp(0.07f, 0.14f), same, same, same);
        using var card = SKImageFilter.CreateColorFilter(cut, soft);
        using var tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        using var cream = SKImageFilter.CreateColorFilter(tint, card);
        using var shadow = SKImageFilter.CreateDropShadow(grow * 0.7f, grow * 1.7f, grow * 1.3f, grow * 1.3f, new SKColor(30, 8, 34, 170), cream);
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.DrawImage(figure, SKPoint.Empty, SKSamplingOptions.Default, paint);
        canvas.DrawImage(figure, SKPoint.Empty, SKSamplingOptions.Default);
    }

    static byte[] Ramp(float from, float to) => [.. Enumerable.Range(0, 256).Select(value => (byte)Math.Clamp((value / 255f - from) / (to - from) * 255, 0, 255))];
}
