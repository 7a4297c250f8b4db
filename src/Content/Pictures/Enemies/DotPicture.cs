using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>Paper drawings reduced to dots of few colours with an outline of ink. The dots are as large as those of the people.</summary>
sealed class DotPicture
{
    /// <summary>How many pixels wide a dot is.</summary>
    public const int DOT = 3;

    const int COLORS = 36;
    const byte INK = 1,
        FIRST = 2,
        SOLID = 150;

    readonly int width,
        height;
    readonly byte[][] numbers;
    readonly SKColor[] palette = new SKColor[256];

    /// <param name="layers">Drawings of the same size that share the colours.</param>
    public DotPicture(int width, int height, params Action<SKCanvas>[] layers)
    {
        (this.width, this.height) = (width / DOT, height / DOT);
        SKColor[][] dots = [.. layers.Select(Reduce)];
        var few = new SmallPalette(dots.SelectMany(layer => layer.Where(dot => dot.Alpha != 0)), COLORS);
        palette[INK] = Hue.Of("#2A1430");
        for (int i = 0; i < few.Colors.Count; i++)
            palette[FIRST + i] = few.Colors[i];
        numbers = [.. dots.Select(layer => Outline([.. layer.Select(dot => dot.Alpha == 0 ? (byte)0 : (byte)(FIRST + few.Of(dot)))]))];
    }

    public IReadOnlyList<SKColor> Palette => palette;

    /// <summary>As the numbers that the game looks up in the palette.</summary>
    public void DrawNumbers(SKCanvas canvas) => Draw(canvas, 0, number => new SKColor(number, 0, 0, (byte)(number == 0 ? 0 : 255)));

    /// <summary>In its colours.</summary>
    public void DrawColors(SKCanvas canvas, int layer) => Draw(canvas, layer, number => palette[number]);

    void Draw(SKCanvas canvas, int layer, Func<byte, SKColor> show) =>
        DotColors.Lay(canvas, [.. numbers[layer].Select(show)], width, SKRect.Create(width * DOT, height * DOT));

    /// <summary>Each dot is the mean of the pixels under it, or clear.</summary>
    SKColor[] Reduce(Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width * DOT, height * DOT, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            draw(canvas);
        }
        var pixels = bitmap.GetPixelSpan();
        var dots = new SKColor[width * height];
        for (int at = 0; at < dots.Length; at++)
        {
            int red = 0,
                green = 0,
                blue = 0,
                alpha = 0;
            for (int i = 0; i < DOT * DOT; i++)
            {
                int pixel = ((at / width * DOT + i / DOT) * width * DOT + at % width * DOT + i % DOT) * 4;
                (red, green, blue, alpha) = (
                    red + pixels[pixel],
                    green + pixels[pixel + 1],
                    blue + pixels[pixel + 2],
                    alpha + pixels[pixel + 3]
                );
            }
            if (alpha >= SOLID * DOT * DOT)
                dots[at] = new SKColor((byte)(red * 255 / alpha), (byte)(green * 255 / alpha), (byte)(blue * 255 / alpha));
        }
        return dots;
    }

    byte[] Outline(byte[] dots)
    {
        byte[] outlined = [.. dots];
        for (int at = 0; at < dots.Length; at++)
        {
            int x = at % width,
                y = at / width;
            if (dots[at] == 0 && (IsSolid(x - 1, y) || IsSolid(x + 1, y) || IsSolid(x, y - 1) || IsSolid(x, y + 1)))
                outlined[at] = INK;
        }
        return outlined;

        bool IsSolid(int x, int y) => x >= 0 && y >= 0 && x < width && y < height && dots[y * width + x] != 0;
    }
}
