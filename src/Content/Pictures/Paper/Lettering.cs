using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Cut letters: a bold serif for titles and names, a bold sans for the rest, both Japanese.</summary>
public static class Lettering
{
    static readonly Lazy<SKTypeface> serif = new(() => Japanese(Typefaces.Serif(SKFontStyle.Bold))),
        sans = new(() => Japanese(Typefaces.Sans(SKFontStyle.Bold)));

    /// <param name="y">The line on which the letters stand.</param>
    /// <param name="align">0 starts at x, 0.5 centres on it, 1 ends there.</param>
    /// <param name="rim">Width of the border of the second colour.</param>
    /// <param name="widest">Longer texts are narrowed to this; 0 for no limit.</param>
    public static void Write(
        this Paper paper,
        string text,
        float x,
        float y,
        float size,
        Stock stock,
        float align = 0,
        bool isSerif = false,
        SKColor border = default,
        float rim = 0,
        float lift = 0,
        float widest = 0
    )
    {
        float width = Width(text, size, isSerif),
            narrowed = widest > 0 && width > widest ? widest / width : 1;
        x -= width * narrowed * align;
        // As outlines: a recorded picture would carry the whole font for every text.
        using var letters = Outline(text, x, y, size, isSerif, narrowed);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = rim * 2,
        };
        if (rim > 0)
            paint.Style = SKPaintStyle.StrokeAndFill;
        if (lift > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, lift * 0.6f);
            paint.Color = Hue.Ink.Fade(0.55f);
            paint.MaskFilter = blur;
            paper.Canvas.Save();
            paper.Canvas.Translate(lift * 0.4f, lift);
            paper.Canvas.DrawPath(letters, paint);
            paper.Canvas.Restore();
            paint.MaskFilter = null;
        }
        if (rim > 0)
        {
            paint.Color = border == default ? Hue.Ink : border;
            paper.Canvas.DrawPath(letters, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        paint.Color = stock.Color;
        using var sheen = stock.Foil == Foil.None ? null : Sheen(stock.Foil, y - size, y + size * 0.15f);
        paint.Shader = sheen;
        paper.Canvas.DrawPath(letters, paint);
    }

    public static float Width(string text, float size, bool isSerif = false)
    {
        float width = 0;
        foreach (var (piece, face) in Pieces(text, isSerif))
        {
            using var font = Font(face, size);
            width += font.MeasureText(piece);
        }
        return width;
    }

    /// <summary>The letters as an outline, to be laid as sheets: logos and large titles.</summary>
    /// <param name="narrowed">The letters' width, as a part of their usual one.</param>
    public static SKPath Outline(string text, float x, float y, float size, bool isSerif = true, float narrowed = 1)
    {
        using var outline = new SKPathBuilder();
        foreach (var (piece, face) in Pieces(text, isSerif))
        {
            using var font = Font(face, size);
            font.ScaleX = narrowed;
            using var letters = font.GetTextPath(piece, new SKPoint(x, y));
            outline.AddPath(letters);
            x += font.MeasureText(piece);
        }
        return outline.Detach();
    }

    /// <summary>Parts of a text, each as long as one typeface has its characters.</summary>
    static IEnumerable<(string Text, SKTypeface Face)> Pieces(string text, bool isSerif)
    {
        var usual = (isSerif ? serif : sans).Value;
        int start = 0;
        SKTypeface? face = null;
        for (int i = 0; i < text.Length; i += char.IsSurrogatePair(text, i) ? 2 : 1)
        {
            var next = Typefaces.For(char.ConvertToUtf32(text, i), usual);
            if (face != null && next != face)
            {
                yield return (text[start..i], face);
                start = i;
            }
            face = next;
        }
        if (face != null)
            yield return (text[start..], face);
    }

    static SKFont Font(SKTypeface face, float size) => new(face, size) { Subpixel = true, Edging = SKFontEdging.Antialias };

    static SKShader Sheen(Foil foil, float top, float bottom)
    {
        SKColor[] colors = foil switch
        {
            Foil.Gold => [Hue.Of("#FFF6C8"), Hue.Of("#F4C650"), Hue.Of("#C98422"), Hue.Of("#FFE9A0")],
            Foil.Silver => [SKColors.White, Hue.Of("#CBD5EA"), Hue.Of("#8E9ABB"), Hue.Of("#F4F7FF")],
            _ => [Hue.Of("#FFE6CC"), Hue.Of("#E59A63"), Hue.Of("#A3573A"), Hue.Of("#F7C39A")],
        };
        return SKShader.CreateLinearGradient(
            new SKPoint(0, top),
            new SKPoint(0, bottom),
            colors,
            [0, 0.45f, 0.62f, 1],
            SKShaderTileMode.Clamp
        );
    }

    static SKTypeface Japanese(SKTypeface face) =>
        Typefaces.IsJapanese(face)
            ? face
            : throw new InvalidOperationException("No Japanese font is installed. Install Noto CJK (fonts-noto-cjk) and start again.");
}
