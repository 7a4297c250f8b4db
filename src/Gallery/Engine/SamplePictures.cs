/*
 * Paints the four pictures that `ShaderSheet` feeds to its shaders. `Make` does the work:
 * `Landscape` draws the scene, the rows of digits become a texture of colour numbers, and the
 * palette holds the colours these numbers stand for. Dots and palette belong together, and a
 * change to one usually needs a change to the other.
 */
using SkiaSharp;

namespace Orvane.Gallery;

/// <summary>Small pictures on which a shader can be judged: a scene, a dot figure with its palette, a soft gradient.</summary>
sealed record SamplePictures(Sprite Scene, Sprite Dots, Texture Palette, Texture Gradient)
{
    /// <summary>
    /// `DotSize` must match both the number of rows in `lantern` and the length of each row.
    /// `Landscape` uses fixed coordinates meant for 360 by 480, so another size needs a new
    /// drawing.
    /// </summary>
    const int Width = 360,
        Height = 480,
        DotSize = 24;

    /// <summary>A lantern: plum outline, gold, crimson, cream light.</summary>
    static readonly string[] lantern =
    [
        "000000000011110000000000",
        "000000000012210000000000",
        "000000001111111100000000",
        "000000001222222100000000",
        "000000111111111111000000",
        "000001133333333331100000",
        "000011333344443333110000",
        "000113334444444433311000",
        "001133344455554443331100",
        "001333444555555444333100",
        "001333444555555444333100",
        "001111111111111111111100",
        "001333444555555444333100",
        "001333444555555444333100",
        "001133344455554443331100",
        "000113334444444433311000",
        "000011333344443333110000",
        "000001133333333331100000",
        "000000111111111111000000",
        "000000001222222100000000",
        "000000001111111100000000",
        "000000000012210000000000",
        "000000000012210000000000",
        "000000000011110000000000",
    ];

    /// <summary>
    /// Paints everything anew at each call, so a caller should keep the result.
    /// </summary>
    public static SamplePictures Make()
    {
        // Four bytes to a pixel: red, green, blue, alpha. Green and blue are never written and
        // stay 0.
        var indices = new byte[DotSize * DotSize * 4];
        for (int i = 0; i < DotSize * DotSize; i++)
        {
            // Stores the digit itself as the red value, not a colour: the '1' at row 0, column 10
            // puts a 1 at byte 40.
            indices[i * 4] = (byte)(lantern[i / DotSize][i % DotSize] - '0');
            // Opaque even for the digit 0; it is the first palette entry, with an alpha of 0, that
            // makes the background clear.
            indices[i * 4 + 3] = 255;
        }
        // Six colours of four bytes, in the order of the digits 0 to 5; the width of 24 / 4 = 6
        // follows from the length. Exact sampling matters for both textures, as a mix of the
        // numbers 1 and 3 would name colour 2.
        byte[] colors = [0, 0, 0, 0, 74, 30, 58, 255, 242, 190, 90, 255, 176, 38, 58, 255, 232, 92, 66, 255, 255, 228, 150, 255];
        return new SamplePictures(
            new Sprite("scene", PaintedTexture.Make(Width, Height, Landscape)),
            new Sprite("dots", new Texture(DotSize, DotSize, indices) { Sampling = Sampling.Exact }),
            new Texture(colors.Length / 4, 1, colors) { Sampling = Sampling.Exact },
            PaintedTexture.Make(64, 64, canvas =>
            {
                using var paint = new SKPaint
                {
                    Shader = SKShader.CreateLinearGradient(
                        new SKPoint(0, 0),
                        new SKPoint(64, 64),
                        [SKColors.White, SKColors.Transparent],
                        SKShaderTileMode.Clamp
                    ),
                };
                // Covers the whole canvas, from opaque white at the upper left to clear at the
                // lower right.
                canvas.DrawPaint(paint);
            })
        );
    }

    /// <summary>Hills of paper before a large moon.</summary>
    static void Landscape(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Painted from back to front, each shape over the ones before it, so the order of the
        // calls is the depth of the scene.
        canvas.Clear(new SKColor(0xFF6A3A78));
        Fill(0xF2A65A, path => path.AddRect(new SKRect(0, 260, Width, Height)));
        Fill(0xFFEFC4, path => path.AddCircle(190, 190, 110));
        Fill(0xB0263A, path => path.AddPoly([new(60, 480), new(60, 250), new(110, 160), new(160, 250), new(160, 480)]));
        // Both ovals reach far below the lower edge at 480, so only their tops show, as hills.
        Fill(0x2A7F7F, path => path.AddOval(new SKRect(-120, 330, 260, 700)));
        Fill(0x4A1E3A, path => path.AddOval(new SKRect(130, 390, 480, 760)));
        Fill(0xF2BE5A, path =>
            path.AddPoly([
                new(250, 300),
                new(262, 332),
                new(296, 334),
                new(269, 355),
                new(279, 388),
                new(250, 369),
                new(221, 388),
                new(231, 355),
                new(204, 334),
                new(238, 332),
            ])
        );

        // Takes a colour without alpha and makes it opaque: 0xF2A65A becomes 0xFFF2A65A. The
        // shapes share one paint, so its colour is set anew for each.
        void Fill(uint color, Action<SKPathBuilder> draw)
        {
            using var outline = new SKPathBuilder();
            draw(outline);
            using var path = outline.Detach();
            paint.Color = new SKColor(0xFF000000 | color);
            canvas.DrawPath(path, paint);
        }
    }
}
