/*
 * Draws a folded ribbon for titles, a notched one for headings and a plain tag. The title is
 * stacked from behind: hanging ends, dark folds, gold band, red face and last the printed waves.
 * Anything that appears at both ends is drawn twice from the same coordinates, the second time
 * mirrored.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Ribbons for titles and headings, and the tags beside them.</summary>
static class Ribbons
{
    public static readonly Piece[] All =
    [
        new(Skin.TitleRibbon, Title),
        new(Skin.HeadRibbon, Head),
        new(Skin.Tag, (paper, width, height) => paper.Lay(Shape.Box(0, 0, width, height, 6), Ink.White, 1.8f, 1, 0.03f)),
    ];

    static void Title(Paper paper, float width, float height)
    {
        const float Ends = 46,
            Drop = 14;
        // The band is 14 shorter than the piece, which leaves room for the ends to hang below it.
        float high = height - Drop;
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? width - Ends : Ends, 0, isMirrored: isRight))
            {
                // The end runs from the piece's side at -46 to 30 under the band, with a notch 20
                // deep. The fold fills the triangle between the band's lower edge and the end, so
                // it must be laid on top of the end.
                using var end = Shape.Corners(30, Drop + 2, -Ends, Drop + 2, -Ends + 20, Drop + high / 2, -Ends, height, 30, height);
                using var fold = Shape.Corners(0, high, 30, high, 30, height);
                paper.Lay(end, Ink.Crimson.Shade(0.25f), 4, 1.2f);
                paper.Lay(fold, Ink.Crimson.Shade(0.62f), 0, 0);
            }
        using var band = Shape.Box(Ends, 0, width - Ends * 2, high, 1.5f);
        paper.Lay(band, Stock.Gold, 4.5f, 1.2f);
        // The face is as wide as the band but 5 lower and 10 less high, so gold shows above and
        // below and not at the sides.
        using var face = Shape.Box(Ends, 5, width - Ends * 2, high - 10);
        paper.Lay(face, Ink.Crimson, 1, 1, 0.1f);
        // Each patch of waves reaches 60 inwards from a band end at 46, so the middle stays plain
        // only above a width of 212.
        using (paper.Within(face))
            Waves(paper, Ends, width - Ends, high, 60, Ink.Crimson.Shade(0.2f));
    }

    /// <summary>Waves at both ends that fade out: the middle is stretched and stays plain.</summary>
    public static void Waves(Paper paper, float left, float right, float height, float reach, SKColor ink)
    {
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? right : left, 0, isMirrored: isRight))
            {
                using var print = Prints.Shader(Pattern.Waves, ink, 1);
                using var fade = SKShader.CreateLinearGradient(
                    default,
                    new SKPoint(reach, 0),
                    [SKColors.White, SKColors.White.Fade(0)],
                    SKShaderTileMode.Clamp
                );
                // DstIn keeps the print's colour and multiplies it by the strength of the fade,
                // which falls from full at the end to nothing at reach.
                using var both = SKShader.CreateBlend(SKBlendMode.DstIn, print, fade);
                using var paint = new SKPaint { Shader = both };
                paper.Canvas.DrawRect(0, 0, reach, height, paint);
            }
    }

    static void Head(Paper paper, float width, float height)
    {
        // Both ends are notched by 13 at half height.
        using var band = Shape.Corners(0, 0, width, 0, width - 13, height / 2, width, height, 0, height, 13, height / 2);
        paper.Lay(band, Ink.Teal, 2.6f, 1.2f);
        using var line = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 1.4f,
            Color = Hue.Gold.Lit(0.2f),
        };
        // The lines start 7 in to stay on the ribbon beside the notch: at a height of 39 it has
        // cut in by 3 where they run.
        paper.Canvas.DrawLine(7, 4.5f, width - 7, 4.5f, line);
        paper.Canvas.DrawLine(7, height - 4.5f, width - 7, height - 4.5f, line);
    }
}
