/*
 * Paints gold in three steps: a plain gold sheet with its lift, a sweep of tones around the middle
 * of the shape, and a light and a dark line inside its edge. The glints lie near 45, 135, 225 and
 * 315 degrees, where a square has its corners.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Gold foil for cards that are stretched: it glints at the corners and stays even along the edges.</summary>
static class Gilding
{
    // Clockwise from the right; edges keep one tone over the part that is stretched.
    static readonly (float Degrees, string Color)[] glints =
    [
        (0, "#DDA23C"),
        (26, "#DDA23C"),
        (35, "#FFE48A"),
        (44, "#A8691E"),
        (52, "#F2C350"),
        (62, "#C98A2E"),
        (118, "#C98A2E"),
        (128, "#F2C350"),
        (137, "#FFF3B8"),
        (146, "#C98A2E"),
        (154, "#EFBE50"),
        (206, "#EFBE50"),
        (216, "#FFF8D0"),
        (226, "#D99A34"),
        (236, "#FFF3B8"),
        (244, "#F4CC66"),
        (296, "#F4CC66"),
        (306, "#FFF8D0"),
        (315, "#B9761E"),
        (324, "#FFE48A"),
        (334, "#DDA23C"),
        (360, "#DDA23C"),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so the table must stay above these two
    /// lists.
    /// </summary>
    static readonly SKColor[] colors = [.. glints.Select(glint => Hue.Of(glint.Color))];
    /// <summary>
    /// The sweep wants shares of a full turn that never fall, one for each colour: 90 degrees would
    /// be 0.25. Keep the table sorted from 0 to 360.
    /// </summary>
    static readonly float[] places = [.. glints.Select(glint => glint.Degrees / 360)];

    public static void Gild(this Paper paper, SKPath shape, float lift = 0)
    {
        paper.Lay(shape, Hue.Gold, lift, 0);
        var area = shape.Bounds;
        using var sheen = SKShader.CreateSweepGradient(new SKPoint(area.MidX, area.MidY), colors, places);
        using var paint = new SKPaint { IsAntialias = true, Shader = sheen };
        paper.Canvas.DrawPath(shape, paint);
        // A shader would override the colour, so it has to go before the same paint can draw the
        // plain edge lines.
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1.6f;
        using (paper.Within(shape))
        {
            paint.Color = Hue.Of("#FFFBE4").Fade(0.75f);
            paper.Canvas.Translate(0.5f, 0.7f);
            paper.Canvas.DrawPath(shape, paint);
            paint.Color = Ink.PlumDark.Fade(0.34f);
            // Shifts add up: 0.5 - 1 and 0.7 - 1.4 give -0.5 and -0.7. The light line thus shows
            // at the upper left and the dark one at the lower right.
            paper.Canvas.Translate(-1, -1.4f);
            paper.Canvas.DrawPath(shape, paint);
        }
    }
}
