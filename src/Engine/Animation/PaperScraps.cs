/*
 * Paints six pale shapes side by side on one texture and gives out a sprite for each. The first
 * property that is read runs Make; later reads get the same sprites. A property's index is the
 * place of its shape in the cells of Make, so both must change together. Because the sprites share
 * a texture, Emitter.Draw can put mixed ones into one batch shape.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Small shapes for particles, cut from paper and put on one sheet: petal, snippet, star, spark, ring and puff.</summary>
public static class PaperScraps
{
    /// <summary>
    /// The outlines below are written in coordinates of a 128 cell; another size needs them
    /// redrawn.
    /// </summary>
    const int CELL = 128;

    static readonly Lazy<Sprite[]> all = new(Make);

    public static Sprite Petal => all.Value[0];
    public static Sprite Snippet => all.Value[1];
    public static Sprite Star => all.Value[2];
    public static Sprite Spark => all.Value[3];
    public static Sprite Ring => all.Value[4];
    public static Sprite Puff => all.Value[5];

    static Sprite[] Make()
    {
        Action<SKCanvas>[] cells =
        [
            canvas => Sheet(canvas, "M64 10 C104 30 112 84 64 118 C16 84 24 30 64 10 Z"),
            canvas => Sheet(canvas, "M22 34 L104 24 L98 100 L30 106 Z"),
            canvas => Sheet(canvas, "M64 8 L78 48 L120 50 L86 75 L98 116 L64 92 L30 116 L42 75 L8 50 L50 48 Z"),
            canvas => Glow(canvas, (0, 1), (0.25f, 0.75f), (1, 0)),
            canvas => Glow(canvas, (0.68f, 0), (0.82f, 0.9f), (0.9f, 0.75f), (1, 0)),
            canvas => Glow(canvas, (0, 0.75f), (0.55f, 0.6f), (1, 0)),
        ];
        var sheet = PaintedTexture.Make(CELL * cells.Length, CELL, canvas =>
        {
            for (int i = 0; i < cells.Length; i++)
            {
                // Without Save and Restore the shifts would add up: the third cell would land at
                // 384 and not at 256.
                canvas.Save();
                canvas.Translate(i * CELL, 0);
                cells[i](canvas);
                canvas.Restore();
            }
        });
        return [.. cells.Select((_, i) => new Sprite("scrap" + i, sheet, new Rect(i * CELL, 0, CELL, CELL)))];
    }

    /// <summary>White paper, lit at its upper left edge and dark at the lower right, so that any colour can be laid over it.</summary>
    static void Sheet(SKCanvas canvas, string outline)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFFC8B8C0) };
        canvas.Save();
        // The dark copy goes down first, so that the white one leaves only its lower right rim in
        // sight.
        canvas.Translate(2, 3);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        paint.Color = SKColors.White;
        canvas.DrawPath(shape, paint);
        canvas.Save();
        // Clipped before the shift: the clip stays on the outline while the grey fill moves, which
        // leaves a white rim at the upper left.
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(3, 4);
        paint.Color = new SKColor(0xFFECE4E4);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>
    /// A stop's At is a share of the radius of 64, rising from stop to stop. Clamp carries the last
    /// stop on into the corners, so its alpha must be 0 or the square shows.
    /// </summary>
    static void Glow(SKCanvas canvas, params (float At, float Alpha)[] stops)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(CELL / 2f, CELL / 2f),
                CELL / 2f,
                [.. stops.Select(stop => SKColors.White.WithAlpha((byte)(stop.Alpha * 255)))],
                [.. stops.Select(stop => stop.At)],
                SKShaderTileMode.Clamp
            ),
        };
        canvas.DrawRect(0, 0, CELL, CELL, paint);
    }
}
