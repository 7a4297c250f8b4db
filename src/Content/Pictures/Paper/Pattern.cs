/*
 * Draws small repeating prints in one ink and turns them into shaders that can fill an area.
 * Shader takes a recorded tile from a shared cache or has Tile record it; Tile in turn calls Draw
 * for the motif. Size gives the repeat to both the recording and the shader, so the two agree. A
 * new print needs an enum member, a case in Draw and, unless 54 by 56 suits it, its own arm in
 * Size.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The prints of Japanese paper.</summary>
public enum Pattern
{
    None,
    Waves,
    Hemp,
    Scales,
    Checks,
    Flowers,
    Dots,
    Stripes,
    Stars,
    Arrows,
    Lattice,
    Clouds,
    Script,
    Gears,
}

/// <summary>Repeats a pattern over any area. Its tile stays a drawing, so it is sharp at every size.</summary>
static class Prints
{
    /// <summary>
    /// The scale is not part of the key, because the shader's matrix applies it and one recording
    /// serves all scales. The pictures are shared and stay here while the program runs, so a caller
    /// must not dispose one.
    /// </summary>
    static readonly ConcurrentDictionary<(Pattern, SKColor), SKPicture> tiles = new();

    public static SKShader Shader(Pattern pattern, SKColor ink, float scale)
    {
        // Two threads asking for the same new pair may both run Tile; one picture is stored and
        // both get that one. The drawings are equal, since Tile depends on its arguments alone.
        var tile = tiles.GetOrAdd((pattern, ink), _ => Tile(pattern, ink));
        // The last argument crops the picture to one repeat and so sets the spacing: at scale 2 a
        // tile of 26 comes round again after 52.
        return tile.ToShader(
            SKShaderTileMode.Repeat,
            SKShaderTileMode.Repeat,
            SKFilterMode.Linear,
            SKMatrix.CreateScale(scale, scale),
            SKRect.Create(Size(pattern))
        );
    }

    /// <summary>
    /// One repeat before scaling. Draw has coordinates fixed to these numbers, so change both
    /// together. Hemp needs a height of its width times the root of 3, 39 * 1.732 = 67.55, for its
    /// six-sided grid to close. The last arm serves Flowers, Stars and Gears.
    /// </summary>
    static SKSize Size(Pattern pattern) =>
        pattern switch
        {
            Pattern.Waves or Pattern.Scales or Pattern.Dots => new(26, 26),
            Pattern.Hemp => new(39, 67.55f),
            Pattern.Checks => new(36, 36),
            Pattern.Stripes => new(16, 16),
            Pattern.Arrows => new(24, 40),
            Pattern.Lattice => new(30, 30),
            Pattern.Clouds => new(80, 52),
            Pattern.Script => new(64, 36),
            _ => new(54, 56),
        };

    static SKPicture Tile(Pattern pattern, SKColor ink)
    {
        var size = Size(pattern);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size));
        using var fill = new SKPaint { IsAntialias = true, Color = ink };
        using var line = new SKPaint
        {
            IsAntialias = true,
            Color = ink,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.1f,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        // Everything is drawn on the neighbouring tiles too, so that shapes run on over the seams.
        for (int row = -1; row <= 1; row++)
        {
            for (int column = -1; column <= 1; column++)
            {
                // Save and Restore keep the shifts from adding up over the nine copies.
                canvas.Save();
                canvas.Translate(column * size.Width, row * size.Height);
                Draw(canvas, pattern, size.Width, size.Height, fill, line);
                canvas.Restore();
            }
        }
        return recorder.EndRecording();
    }

    /// <summary>
    /// Draws one repeat from the origin; shapes may hang over its edges. Arc angles run clockwise
    /// from the right, as y grows downwards. None has no case, so its tile stays empty.
    /// </summary>
    static void Draw(SKCanvas canvas, Pattern pattern, float width, float height, SKPaint fill, SKPaint line)
    {
        switch (pattern)
        {
            case Pattern.Waves:
                // Upper half circles, with the second set half a tile across and down. The widest
                // radius is half of 26, so neighbouring arcs meet end to end.
                foreach (var (x, y) in new[] { (0f, 0f), (13f, 13f) })
                foreach (float radius in new[] { 4.3f, 8.6f, 13f })
                    canvas.DrawArc(Square(x, y + 13, radius), 180, 180, false, line);
                break;
            case Pattern.Scales:
                // Starting at 0 instead of 180 gives the lower halves, which hang like scales.
                foreach (var (x, y) in new[] { (0f, 0f), (13f, 13f) })
                    canvas.DrawArc(Square(x, y, 13), 0, 180, false, line);
                break;
            case Pattern.Hemp:
                // The second centre lies half a tile across and down, which is again 39 from the
                // first: the root of 19.5² + 33.775².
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
                // The centres are 27 and 28 apart, half the tile each way, so the rows are
                // staggered evenly; Stars and Gears share these places. The second flower is
                // turned by 36 degrees, half the step between five petals.
                using (
                    SKPath one = Shape.Flower(14, 14, 10.5f),
                        other = Shape.Flower(41, 42, 10.5f, 5, 36)
                )
                {
                    canvas.DrawPath(one, fill);
                    canvas.DrawPath(other, fill);
                }
                break;
            case Pattern.Stars:
                using (
                    SKPath one = Shape.Star(14, 14, 8, 4, 0.3f),
                        other = Shape.Star(41, 42, 8, 4, 0.3f)
                )
                {
                    canvas.DrawPath(one, fill);
                    canvas.DrawPath(other, fill);
                }
                break;
            case Pattern.Arrows:
                // The second feather reaches down to 50 in a tile of 40. The copy drawn one tile
                // higher brings that missing piece in at 0 to 10.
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
                // Rows lie 12 apart, also over the seam: 29 + 12 = 41, which is 5 in the next
                // tile.
                foreach (
                    var (from, to, y) in new[]
                    {
                        (4f, 18f, 5f),
                        (24f, 44f, 5f),
                        (50f, 58f, 5f),
                        (4f, 30f, 17f),
                        (36f, 58f, 17f),
                        (4f, 12f, 29f),
                        (18f, 50f, 29f),
                    }
                )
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
                    // The first arc starts at its lowest point and the last one ends there, so
                    // both touch the base line at y.
                    canvas.DrawArc(Square(x, y - 6, 6), 90, 230, false, line);
                    canvas.DrawArc(Square(x + 9, y - 9, 7), 190, 190, false, line);
                    canvas.DrawArc(Square(x + 19, y - 5, 5), 250, 200, false, line);
                }
                break;
        }
    }

    /// <summary>
    /// Twelve spokes around one centre. The long ones reach the corners of a hexagon, width / √3
    /// away, and the short ones the middles of its sides, width / 2 away, where they meet those of
    /// the neighbouring centre.
    /// </summary>
    static void Hemp(SKCanvas canvas, float x, float y, float width, SKPaint line)
    {
        for (int spoke = 0; spoke < 6; spoke++)
        {
            float angle = spoke * MathF.PI / 3,
                reach = width * 0.577f;
            canvas.DrawLine(x, y, x + MathF.Cos(angle + MathF.PI / 6) * reach, y + MathF.Sin(angle + MathF.PI / 6) * reach, line);
            canvas.DrawLine(x, y, x + MathF.Cos(angle) * width / 2, y + MathF.Sin(angle) * width / 2, line);
        }
    }

    /// <summary>
    /// The box around a circle, which is what DrawArc asks for.
    /// </summary>
    static SKRect Square(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);
}
