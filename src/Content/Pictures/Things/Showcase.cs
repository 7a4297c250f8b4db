/*
 * Fits any drawing to a square picture by drawing it twice: Measure first finds its solid extent
 * on a small scratch bitmap, then Show centres and scales it and draws it through Backing. The
 * callback must therefore give the same result each time.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Things;

/// <summary>Puts a thing on its backing card and makes it fill the picture, whatever its proportions.</summary>
static class Showcase
{
    public const int Size = 128;

    const float Margin = 6,
        Rim = 2.2f,
        Smallest = 0.6f,
        Largest = 1.3f;

    /// <param name="draw">Draws within some 70 dots around the middle.</param>
    public static void Show(SKCanvas canvas, Action<Paper> draw, float size = Size)
    {
        var area = Measure(draw);
        // The room is 116, so a thing 100 wide is scaled by 1.16. One beyond 193 stops at 0.6 and
        // outgrows the margin.
        float room = Size - 2 * Margin,
            scale = Math.Clamp(room / Math.Max(area.Width, area.Height), Smallest, Largest);
        // Canvas steps apply to the drawing in reverse: it is centred on the origin, scaled to
        // fit, moved to the middle, then brought to the output size.
        canvas.Scale(size / Size);
        // The shadow falls downwards.
        canvas.Translate(Size / 2, Size / 2 - 3);
        canvas.Scale(scale);
        canvas.Translate(-area.MidX, -area.MidY);
        Backing.Draw(canvas, Rim, Hue.Of("#FFF6E4"), inner => draw(new Paper(inner)));
    }

    /// <summary>Where there is paper; shadows don't count.</summary>
    static SKRect Measure(Action<Paper> draw)
    {
        const int Wide = 128,
            Solid = 200;
        const float Coarse = 0.5f;
        using var bitmap = new SKBitmap(Wide, Wide, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(Wide / 2, Wide / 2);
            canvas.Scale(Coarse);
            draw(new Paper(canvas));
        }
        // Byte 3 of each pixel is its alpha. At half scale the bitmap covers -128 to 128, and what
        // lies outside isn't measured.
        var pixels = bitmap.GetPixelSpan();
        int left = Wide,
            top = Wide,
            right = 0,
            bottom = 0;
        for (int y = 0; y < Wide; y++)
        for (int x = 0; x < Wide; x++)
            if (pixels[(y * Wide + x) * 4 + 3] > Solid)
                (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        if (right == 0)
            throw new InvalidOperationException("A thing without paper can't be shown.");
        return new SKRect((left - Wide / 2) / Coarse, (top - Wide / 2) / Coarse, (right - Wide / 2) / Coarse, (bottom - Wide / 2) / Coarse);
    }
}
