using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>A plain card in place of a picture that nobody has drawn yet, with the name of what it stands for.</summary>
static class PlainPicture
{
    static readonly SKColor ink = new(0xFF5B2A4A);
    static readonly SKColor[] grounds = [new(0xFFEADBC0), new(0xFFCFE0DC), new(0xFFE9C9C4), new(0xFFD9CDE4), new(0xFFE8D9A8)];

    public static Sheet Of(Need need) => Sheet.Single(need.Bundle, need.Name, need.Width, need.Height, canvas =>
        {
            if (need.IsIndexed)
                DrawFigure(canvas, need);
            else
                DrawCard(canvas, need);
        });

    /// <summary>
    /// The sum of the letters' codes picks the colour, so a name keeps its colour from run to run.
    /// "AB" gives 65 + 66 = 131, and 131 % 5 = 1 is the second ground; an empty name gives the
    /// first.
    /// </summary>
    static SKColor Ground(Need need) => grounds[need.For.Sum(letter => letter) % grounds.Length];

    static void DrawCard(SKCanvas canvas, Need need)
    {
        float edge = Math.Min(need.Width, need.Height) * 0.06f;
        using var paint = new SKPaint { IsAntialias = true, Color = ink };
        // The full card in ink comes first, and the ground laid over it leaves a border. At 200 by
        // 100 the edge is 6 and the border 3.6 pixels.
        canvas.DrawRoundRect(SKRect.Create(need.Width, need.Height), edge, edge, paint);
        paint.Color = Ground(need);
        canvas.DrawRoundRect(new SKRect(edge * 0.6f, edge * 0.6f, need.Width - edge * 0.6f, need.Height - edge * 0.6f), edge, edge, paint);
        // Height and length of the name both limit the letters: at 200 by 100, four letters get 30
        // and ten get 16. Counting at least two keeps a short name from growing too wide and an
        // empty one from dividing by zero.
        float size = Math.Min(need.Height * 0.3f, need.Width * 0.8f / Math.Max(need.For.Length, 2));
        new Paper(canvas).Write(
            need.For,
            need.Width / 2f,
            need.Height / 2f + size * 0.35f,
            size,
            ink,
            align: 0.5f,
            widest: need.Width * 0.86f
        );
    }

    /// <summary>Where palette numbers are missing, a palette of one dot says that the picture bears its own colours.</summary>
    static void DrawFigure(SKCanvas canvas, Need need)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Ground(need) };
        if (need.Width == 1)
        {
            canvas.DrawRect(0, 0, 1, 1, paint);
            return;
        }
        float size = Math.Min(need.Width, need.Height),
            x = need.Width / 2f;
        var paper = new Paper(canvas);
        // The body is measured from the lower edge and the shorter side: at 200 by 300 it stands
        // at y = 292 and reaches up to 116. Invariant formatting is needed because a comma as
        // decimal mark would be read as the one between x and y.
        using var body = Shape.Blob(
            FormattableString.Invariant(
                $"{x - size * 0.36f},{need.Height - size * 0.04f}! {x - size * 0.32f},{need.Height - size * 0.5f} {x},{need.Height - size * 0.92f} {x + size * 0.32f},{need.Height - size * 0.5f} {x + size * 0.36f},{need.Height - size * 0.04f}!"
            )
        );
        paper.Lay(body, Ground(need), size * 0.02f);
        paint.Color = ink;
        canvas.DrawCircle(x - size * 0.11f, need.Height - size * 0.56f, size * 0.035f, paint);
        canvas.DrawCircle(x + size * 0.11f, need.Height - size * 0.56f, size * 0.035f, paint);
    }
}
