/*
 * Turns vector shapes into a square grid of palette numbers. A sheet first goes through Cut, which
 * draws it into a small alpha bitmap and leaves a mask of the covered dots; Lay then writes the
 * paper's tones into the grid from that mask, so later sheets cover earlier ones. Trim, Flat and
 * Line end in Lay too. The canvas transform at the time of the call decides where a shape lands.
 * Finish copies the grid and outlines the copy, leaving the grid as it was.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// The same scissors, but for dots: every sheet becomes hard-edged dots of one paper, lit above left, dark below right,
/// with one dot of shadow on what it lies upon.
/// </summary>
sealed class DotPaper : Paper, IDisposable
{
    public const int SIZE = 48;

    /// <summary>
    /// The ring of one dot around the picture stays 0, so the neighbours of a dot inside can be
    /// read without a bounds check.
    /// </summary>
    const int MARGIN = 1,
        WIDTH = SIZE + 2 * MARGIN;

    readonly SKBitmap scrap;
    readonly DotPalette palette;
    readonly byte[] dots = new byte[WIDTH * WIDTH];
    /// <summary>
    /// Holds the last cut sheet until the next Cut clears it.
    /// </summary>
    readonly bool[] mask = new bool[WIDTH * WIDTH];
    readonly SKPaint white = new() { IsAntialias = true, Color = SKColors.White };

    /// <summary>Where the mask may hold something.</summary>
    SKRectI cut;

    DotPaper(SKBitmap scrap, DotPalette palette)
        : base(new SKCanvas(scrap)) => (this.scrap, this.palette) = (scrap, palette);

    /// <summary>
    /// The shift by the margin comes before any transform of the caller, whose origin is thus dot
    /// 0, 0 of the picture.
    /// </summary>
    public DotPaper(DotPalette palette)
        : this(new SKBitmap(WIDTH, WIDTH, SKColorType.Alpha8, SKAlphaType.Premul), palette) => Canvas.Translate(MARGIN, MARGIN);

    public override void Lay(SKPath shape, Stock stock, float lift = 6, float edge = 1.5f, float light = 0.13f)
    {
        int count = stock.Opacity < 0.6f ? 0 : Cut(shape);
        // Ornaments of a few dots would only be noise.
        if (count < (lift < 2 ? 7 : 3))
            return;
        // Asked for only once enough dots are found, so that a sheet too small to show takes no
        // place in the palette.
        int paper = palette.Of(stock);
        bool isFlat = lift < 2 || count < 12,
            castsShadow = lift >= 4 && count >= 10;
        // Runs one row and column past the cut, where the shadow may fall, but stays off the
        // margin.
        for (int y = Math.Max(1, cut.Top); y <= Math.Min(WIDTH - 2, cut.Bottom); y++)
        {
            for (int at = y * WIDTH + Math.Max(1, cut.Left), end = y * WIDTH + Math.Min(WIDTH - 2, cut.Right); at <= end; at++)
            {
                if (mask[at])
                {
                    bool isLit = !mask[at - 1] || !mask[at - WIDTH],
                        isDark = !mask[at + 1] || !mask[at + WIDTH];
                    // A dot at both a lit and a dark edge turns dark. The paper's darkest tone is
                    // left to shadows.
                    dots[at] = (byte)(
                        paper
                        + (
                            isFlat ? 2
                            : isDark ? 1
                            : isLit ? 3
                            : 2
                        )
                    );
                }
                else if (castsShadow && dots[at] >= DotPalette.FIRST && (mask[at - WIDTH] || mask[at - 1]))
                    dots[at] = DotPalette.Darkest(dots[at]);
            }
        }
    }

    public override void Trim(SKPath shape, Stock stock, Stock border, float width = 3, float lift = 6) => Lay(shape, stock, lift);

    public override void Flat(SKPath shape, SKColor color)
    {
        if (color.Alpha > 220)
            Lay(shape, color, 0);
    }

    /// <summary>Strings and cords stay, folds and stitches go.</summary>
    public override void Line(SKPath curve, SKColor color, float width)
    {
        var placed = Canvas.TotalMatrix;
        // The root of the determinant gives dots per unit under rotation too, and Abs allows for a
        // mirrored canvas. At 1/24.4, a curve must be about 220 units long to reach 9 dots.
        float scale = MathF.Sqrt(MathF.Abs(placed.ScaleX * placed.ScaleY - placed.SkewX * placed.SkewY));
        if (color.Alpha < 220 || Math.Max(curve.Bounds.Width, curve.Bounds.Height) * scale < 9)
            return;
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 0.8f / scale };
        using var cord = pen.GetFillPath(curve);
        Lay(cord, color, 1);
    }

    /// <summary>Turns all dots of one paper into another, tone for tone.</summary>
    public void Recolor(Stock from, Stock to)
    {
        int old = palette.Of(from),
            now = palette.Of(to);
        // Papers that share their tones in the palette are recoloured together.
        for (int at = 0; at < dots.Length; at++)
        {
            if (dots[at] >= old && dots[at] < old + 4)
                dots[at] = (byte)(dots[at] - old + now);
        }
    }

    /// <summary>What lies at a dot, 0 for nothing.</summary>
    public byte this[int x, int y]
    {
        get => IsInside(x, y) ? dots[(y + MARGIN) * WIDTH + x + MARGIN] : (byte)0;
        set
        {
            if (IsInside(x, y))
                dots[(y + MARGIN) * WIDTH + x + MARGIN] = value;
        }
    }

    /// <summary>The palette numbers of the finished picture, with an outline around everything.</summary>
    public byte[] Finish()
    {
        var picture = new byte[SIZE * SIZE];
        for (int y = 0; y < SIZE; y++)
        {
            for (int x = 0; x < SIZE; x++)
            {
                int at = (y + MARGIN) * WIDTH + x + MARGIN;
                // Of several neighbours, the highest palette number decides the outline.
                int edge = Math.Max(Math.Max(dots[at - 1], dots[at + 1]), Math.Max(dots[at - WIDTH], dots[at + WIDTH]));
                picture[y * SIZE + x] = dots[at] == 0 && edge != 0 ? palette.Outline((byte)edge) : dots[at];
            }
        }
        return picture;
    }

    public void Dispose()
    {
        // The canvas draws into the bitmap, so it goes first.
        Canvas.Dispose();
        white.Dispose();
        scrap.Dispose();
    }

    static bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < SIZE && y < SIZE;

    /// <summary>Finds the dots that the shape covers and counts them; thin things keep at least a line.</summary>
    int Cut(SKPath shape)
    {
        // Clearing the old rectangle is enough, and must happen before cut is replaced.
        for (int y = cut.Top; y < cut.Bottom; y++)
            mask.AsSpan(y * WIDTH + cut.Left, cut.Width).Clear();
        // Ceiling moves the left and top edges inwards, 10.2 to 11; the two dots of slack make up
        // for it.
        var area = SKRectI.Ceiling(Canvas.TotalMatrix.MapRect(shape.Bounds));
        cut = new SKRectI(
            Math.Clamp(area.Left - 2, 0, WIDTH),
            Math.Clamp(area.Top - 2, 0, WIDTH),
            Math.Clamp(area.Right + 2, 0, WIDTH),
            Math.Clamp(area.Bottom + 2, 0, WIDTH)
        );
        if (cut.Width <= 0 || cut.Height <= 0)
        {
            cut = default;
            return 0;
        }
        var covered = scrap.GetPixelSpan();
        int stride = scrap.RowBytes,
            most = 0,
            count = 0;
        for (int y = cut.Top; y < cut.Bottom; y++)
            covered.Slice(y * stride + cut.Left, cut.Width).Clear();
        Canvas.DrawPath(shape, white);
        for (int y = cut.Top; y < cut.Bottom; y++)
            foreach (byte coverage in covered.Slice(y * stride + cut.Left, cut.Width))
                most = Math.Max(most, coverage);
        // The bar sinks with the best coverage: 255 gives 118, while a thin strip reaching 100
        // keeps dots above 55. At 60 or less, nothing can pass 255 and the sheet vanishes.
        int least = most > 60 ? Math.Min(118, most * 55 / 100) : 255;
        for (int y = cut.Top; y < cut.Bottom; y++)
        {
            for (int x = cut.Left; x < cut.Right; x++)
            {
                if (covered[y * stride + x] <= least)
                    continue;
                mask[y * WIDTH + x] = true;
                count++;
            }
        }
        return count;
    }
}
