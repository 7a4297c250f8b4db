using System.Collections.Concurrent;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The prints of Japanese paper.</summary>
public enum Pattern { None, Waves, Hemp, Scales, Checks, Flowers, Dots, Stripes, Stars, Arrows, Lattice, Clouds, Script, Gears }

/// <summary>Repeats a pattern over any area: each is drawn once as a small tile and tinted when it is used.</summary>
static class Prints
{
    const float DETAIL = 3;

    static readonly ConcurrentDictionary<Pattern, SKImage> tiles = new();

    /// <summary>Only the pattern, in the colour of the paint that draws with it.</summary>
    public static SKShader Shader(Pattern pattern, float scale) => tiles.GetOrAdd(pattern, Tile).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat,
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), SKMatrix.CreateScale(scale / DETAIL, scale / DETAIL));

    static SKImage Tile(Pattern pattern)
    {
        var (width, height) = pattern switch
        {
            Pattern.Waves or Pattern.Scales or Pattern.Dots => (26f, 26f),
            Pattern.Hemp => (39f, 67.55f),
            Pattern.Checks => (36f, 36f),
            Pattern.Stripes => (16f, 16f),
            Pattern.Arrows => (24f, 40f),
            Pattern.Lattice => (30f, 30f),
            Pattern.Clouds => (80f, 52f),
            Pattern.Script => (64f, 36f),
            _ => (54f, 56f),
        };
        var size = new SKImageInfo((int)MathF.Round(width * DETAIL), (int)MathF.Round(height * DETAIL), SKColorType.Alpha8);
        using var surface = SKSurface.Create(size);
        var canvas = surface.Canvas;
        canvas.Scale(size.Width / width, size.Height / height);
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var line = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 2.1f, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        // Everything is drawn on the neighbouring tiles too, so that shapes run on over the seams.
        for (int row = -1; row <= 1; row++)
        {
            for (int column = -1; column <= 1; column++)
            {
                canvas.Save();
                canvas.Translate(column * width, row * height);
                Draw(canvas, pattern, width, height, fill, line);
                canvas.Restore();
            }
        }
        return surface.Snapshot();
    }

    static void Draw(SKCanvas canvas, Pattern pattern, float width, float height, SKPaint fill, SKPaint line)
    {
        switch (pattern)
        {
            case Pattern.Waves:
                foreach (var (x, y) in new[] { (0f, 0f), (13f, 13f) })
                    foreach (float radius in new[] { 4.3f, 8.6f, 13f })
                        canvas.DrawArc(Square(x, y + 13, radius), 180, 180, false, line);
                break;
            case Pattern.Scales:
                foreach (var (x, y) in new[] { (0f, 0f), (13f, 13f) })
                    canvas.DrawArc(Square(x, y, 13), 0, 180, false, line);
                break;
            case Pattern.Hemp:
                Hemp(canvas, 0, 0, width, line);
                Hemp(canvas, width / 2, height / 2, width, line);
                break;
            case Pattern.Checks:
                canvas.DrawRect(0, 0, width / 2, height / 2, fill);
                canvas.DrawRect(width / 2, height / 2, width / 2, height / 2, fill);
                break;
            case Pattern.Dots:
                canvas.DrawCircle(6.5f, 6.5f, 3.2f, fill);
                canvas.DrawCircle(19.5f, 19.5f, 3.2f, fill);
                break;
            case Pattern.Stripes:
                canvas.DrawRect(6, 0, 3.4f, height, fill);
                break;
            case Pattern.Flowers:
                using (SKPath one = Shape.Flower(14, 14, 10.5f), other = Shape.Flower(41, 42, 10.5f, 5, 36))
                {
                    canvas.DrawPath(one, fill);
                    canvas.DrawPath(other, fill);
                }
                break;
            case Pattern.Stars:
                using (SKPath one = Shape.Star(14, 14, 8, 4, 0.3f), other = Shape.Star(41, 42, 8, 4, 0.3f))
                {
                    canvas.DrawPath(one, fill);
                    canvas.DrawPath(other, fill);
                }
                break;
            case Pattern.Arrows:
                using (var feather = Shape.Corners(0, 10, 12, 0, 12, 20, 0, 30))
                using (var opposite = Shape.Corners(12, 20, 24, 30, 24, 50, 12, 40))
                {
                    canvas.DrawPath(feather, fill);
                    canvas.DrawPath(opposite, fill);
                }
                break;
            case Pattern.Lattice:
                canvas.DrawLine(0, 0, width, height, line);
                canvas.DrawLine(width, 0, 0, height, line);
                canvas.DrawCircle(width / 2, height / 2, 3, fill);
                break;
            case Pattern.Script:
                foreach (var (from, to, y) in new[] { (4f, 18f, 5f), (24f, 44f, 5f), (50f, 58f, 5f), (4f, 30f, 17f), (36f, 58f, 17f), (4f, 12f, 29f), (18f, 50f, 29f) })
                    canvas.DrawLine(from, y, to, y, line);
                break;
            case Pattern.Gears:
                foreach (var (x, y) in new[] { (14f, 14f), (41f, 42f) })
                {
                    using var gear = Shape.Gear(x, y, 11, 8);
                    canvas.DrawPath(gear, fill);
                }
                break;
            case Pattern.Clouds:
                foreach (var (x, y) in new[] { (12f, 16f), (52f, 42f) })
                {
                    canvas.DrawLine(x - 10, y, x + 26, y, line);
                    canvas.DrawArc(Square(x, y - 6, 6), 90, 230, false, line);
                    canvas.DrawArc(Square(x + 9, y - 9, 7), 190, 190, false, line);
                    canvas.DrawArc(Square(x + 19, y - 5, 5), 250, 200, false, line);
                }
                break;
        }
    }

    static void Hemp(SKCanvas canvas, float x, float y, float width, SKPaint line)
    {
        for (int spoke = 0; spoke < 6; spoke++)
        {
            float angle = spoke * MathF.PI / 3, long_ = width * 0.577f;
            canvas.DrawLine(x, y, x + MathF.Cos(angle + MathF.PI / 6) * long_, y + MathF.Sin(angle + MathF.PI / 6) * long_, line);
            canvas.DrawLine(x, y, x + MathF.Cos(angle) * width / 2, y + MathF.Sin(angle) * width / 2, line);
        }
    }

    static SKRect Square(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);
}
