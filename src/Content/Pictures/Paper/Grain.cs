/*
 * Adds a paper texture to a bitmap's own pixels. Make draws one square tile of signed tones when
 * the type is first used, and Press repeats that tile across and down the picture. Press belongs
 * after all drawing, once per picture, since a second call adds the tones again.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The fibres of paper, pressed into a finished picture in one go: they keep their size however large things were drawn.</summary>
public static class Grain
{
    const int SIZE = 512;

    static readonly sbyte[] fibres = Make();

    /// <summary>Lightens and darkens the dots of a premultiplied picture by a few tones.</summary>
    public static void Press(SKBitmap picture)
    {
        var bytes = picture.GetPixelSpan();
        int stride = picture.RowBytes;
        for (int y = 0; y < picture.Height; y++)
        {
            // Four bytes to a dot with alpha last is taken for granted; rows are found by stride,
            // which may exceed the width times four.
            var row = bytes.Slice(y * stride, picture.Width * 4);
            var grain = fibres.AsSpan(y % SIZE * SIZE, SIZE);
            for (int x = 0; x < picture.Width; x++)
            {
                int at = x * 4,
                    alpha = row[at + 3];
                if (alpha == 0)
                    continue;
                // Tone shrinks with alpha, so 40 at alpha 128 becomes 20. Clamping to alpha keeps
                // the colour validly premultiplied.
                int tone = grain[x % SIZE] * alpha / 255;
                row[at] = (byte)Math.Clamp(row[at] + tone, 0, alpha);
                row[at + 1] = (byte)Math.Clamp(row[at + 1] + tone, 0, alpha);
                row[at + 2] = (byte)Math.Clamp(row[at + 2] + tone, 0, alpha);
            }
        }
    }

    static sbyte[] Make()
    {
        // The fixed seed gives the same tile in each run, but adding or reordering draws from it
        // changes the whole tile.
        var chance = new Chance(7);
        using var bitmap = new SKBitmap(SIZE, SIZE, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(bitmap))
        using (var pen = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke })
        {
            canvas.Clear(new SKColor(128, 128, 128));
            for (int i = 0; i < 5200; i++)
            {
                float x = chance.Between(0, SIZE),
                    y = chance.Between(0, SIZE),
                    angle = chance.Between(0, MathF.Tau),
                    length = chance.Between(2, 12);
                pen.StrokeWidth = chance.Between(0.4f, 1.4f);
                pen.Color = (chance.Is(0.5f) ? SKColors.White : SKColors.Black).WithAlpha((byte)chance.Between(4, 16));
                canvas.DrawLine(x, y, x + length * MathF.Cos(angle), y + length * MathF.Sin(angle), pen);
            }
        }
        var pixels = bitmap.GetPixelSpan();
        var fibres = new sbyte[SIZE * SIZE];
        // Mid-grey 128 becomes 0, no change; one channel suffices because everything drawn is
        // grey.
        for (int i = 0; i < fibres.Length; i++)
            fibres[i] = (sbyte)Math.Clamp(pixels[i * 4] - 128 + (int)chance.Between(-5, 5), -60, 60);
        return fibres;
    }
}
