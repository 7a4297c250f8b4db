using SkiaSharp;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>A piece of scenery or a thing that stories put on their stage.</summary>
/// <param name="Height">In units of the stage, where a figure is 1.9 high.</param>
/// <param name="Draw">Draws at any size within 400 of 0,0.</param>
sealed record Prop(float Height, Action<Paper> Draw)
{
    /// <summary>Room for the card and its shadow, which grow with the number of pixels.</summary>
    int Margin => (int)MathF.Ceiling(4.5f * CARD * PixelsPerUnit);

    /// <summary>How far the backing card reaches beyond the prop, in units of the stage.</summary>
    const float CARD = 0.03f;

    /// <summary>It is drawn before the figures: what they hold, or hide behind.</summary>
    public bool IsInFront { get; init; }

    /// <summary>Without a backing card: light, and what lies flat.</summary>
    public bool IsBare { get; init; }

    /// <summary>Made of dots, as the figures are: without a card, and with pixels enough for sharp edges.</summary>
    public bool IsOfDots
    {
        get;
        init => field = IsBare = value;
    }

    /// <summary>Small things get enough pixels to be held up in a window.</summary>
    public float PixelsPerUnit => MathF.Max(IsOfDots ? 220 : 110, IsInFront ? 260 / Height : 0);

    public Sheet ToSheet(string bundle, string name)
    {
        var bounds = Bounds();
        float scale = Height * PixelsPerUnit / bounds.Height;
        var (width, height) = ((int)(bounds.Width * scale) + 2 * Margin, (int)(bounds.Height * scale) + 2 * Margin);
        return Sheet.Single(bundle, name, width, height, canvas =>
        {
            canvas.Translate(width / 2f, height / 2f);
            canvas.Scale(scale);
            canvas.Translate(-bounds.MidX, -bounds.MidY);
            if (IsBare)
                Draw(new Paper(canvas));
            else
                Backing.Draw(canvas, CARD * PixelsPerUnit / scale, Hue.Cream, inner => Draw(new Paper(inner)));
        });
    }

    /// <summary>Of all that it draws, found on a small copy.</summary>
    SKRect Bounds()
    {
        const int REACH = 400,
            STEP = 2;
        using var copy = new SKBitmap(2 * REACH / STEP, 2 * REACH / STEP, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(copy))
        {
            canvas.Clear();
            canvas.Scale(1f / STEP);
            canvas.Translate(REACH, REACH);
            Draw(new Paper(canvas));
        }
        var bounds = SKRect.Empty;
        byte faintest = IsBare ? (byte)8 : (byte)110;
        for (int y = 0; y < copy.Height; y++)
        {
            var row = copy.GetPixelSpan().Slice(y * copy.RowBytes, copy.Width);
            var (first, last) = (row.IndexOfAnyExceptInRange((byte)0, faintest), row.LastIndexOfAnyExceptInRange((byte)0, faintest));
            if (first < 0)
                continue;
            var line = SKRect.Create(first * STEP - REACH, y * STEP - REACH, (last + 1 - first) * STEP, STEP);
            bounds = bounds.IsEmpty ? line : SKRect.Union(bounds, line);
        }
        return bounds;
    }
}

/// <summary>Short forms for the sheets of props, which are drawn about 100 high.</summary>
static class PropCuts
{
    public static Paper Cut(this Paper paper, SKPath shape, Stock stock)
    {
        paper.Lay(shape, stock, 2.5f, 1.2f);
        return paper;
    }

    public static Paper Cut(this Paper paper, string outline, Stock stock) => paper.Cut(Shape.Blob(outline), stock);

    public static Paper Cord(this Paper paper, string curve, float width, Stock stock) => paper.Cut(Shape.Curve(curve).Band(width), stock);

    /// <summary>Two dots, this far to either side.</summary>
    public static Paper Eyes(this Paper paper, float x, float y, float apart, float size)
    {
        paper.Flat(Shape.Oval(x - apart, y, size, size * 1.3f), Hue.Ink);
        paper.Flat(Shape.Oval(x + apart, y, size, size * 1.3f), Hue.Ink);
        return paper;
    }
}
