/*
 * Draws the strips along the top and bottom of the screen together with the tabs, slot and seal on
 * them. Sheets that should seem to go on past the screen are made larger than their piece, so
 * their outer edges and corners lie outside it. Gold is laid first and a smaller or lower sheet
 * over it, and what stays uncovered becomes the trim.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>The theatre's pelmet above the screen, its board below, and what stands on them.</summary>
static class Edges
{
    public static readonly Piece[] All =
    [
        new(Skin.Header, Pelmet),
        new(Skin.HeaderSlot, (paper, width, height) => paper.Lay(Shape.Ticket(0, 0, width, height, 8), Ink.Cream, 2.7f, 1.3f, 0.07f)),
        new(Skin.RankSeal, Seal),
        new(Skin.Footer, Board),
        new(Skin.FooterTab, (paper, width, height) => Place(paper, width, height, Ink.Plum.Lit(0.1f))),
        new(Skin.FooterTabPressed, (paper, width, height) => Place(paper, width, height, Ink.Plum.Lit(0.26f))),
        new(Skin.FooterTabOn, (paper, width, height) => Place(paper, width, height, Ink.Cream, 5)),
    ];

    static void Pelmet(Paper paper, float width, float height)
    {
        const int Scallops = 12;
        // Gold and cloth have the same scallops, but the gold hangs to height - 14 and the cloth
        // to height - 20, which leaves a hem 6 wide. Both need the same count or the curves would
        // drift apart.
        using var seam = Scalloped(width, height - 14, Scallops);
        paper.Lay(seam, Stock.Gold, 3.6f, 1.4f);
        using var cloth = Scalloped(width, height - 20, Scallops);
        paper.Lay(cloth, Stock.Printed(Ink.Crimson.Shade(0.12f), Pattern.Waves, Ink.Crimson.Shade(0.28f), 1.2f), 1.4f, 1.2f, 0.1f);
        using (paper.Within(cloth))
        {
            // The board above throws its shadow on the cloth, the folds run down between the scallops.
            using var shade = SKShader.CreateLinearGradient(
                new SKPoint(0, -8),
                new SKPoint(0, 34),
                [Ink.PlumDark.Fade(0.5f), Ink.PlumDark.Fade(0)],
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { Shader = shade };
            // The rectangle ends at 36, just past the gradient's end at 34, so no edge of the
            // shade can be seen.
            paper.Canvas.DrawRect(-8, -8, width + 16, 44, paint);
        }
    }

    static SKPath Scalloped(float width, float height, int count)
    {
        const float Beyond = 10;
        // The scallops share the width and the 10 beyond each side: 700 wide gives 720 / 12 = 60
        // each.
        float wide = (width + Beyond * 2) / count;
        using var path = new SKPathBuilder();
        path.MoveTo(-Beyond, -Beyond);
        path.LineTo(width + Beyond, -Beyond);
        path.LineTo(width + Beyond, height - 14);
        // The curves run from right to left and the last one ends at -10. Each pulls towards a
        // point 14 below the given height from ends 14 above it, so its lowest point is exactly at
        // that height.
        for (int i = 0; i < count; i++)
            path.QuadTo(width + Beyond - (i + 0.5f) * wide, height + 14, width + Beyond - (i + 1) * wide, height - 14);
        path.Close();
        // Detach hands the path over to the caller, who disposes of it.
        return path.Detach();
    }

    static void Seal(Paper paper, float width, float height)
    {
        float middle = width / 2;
        paper.Lay(Shape.Circle(middle, middle, middle), Stock.Gold, 3.6f, 1.5f);
        // A radius 5.5 smaller leaves the gold as a ring. The thin line drawn last runs 3.5 inside
        // this disc's edge.
        paper.Lay(
            Shape.Circle(middle, middle, middle - 5.5f),
            Stock.Printed(Ink.Night, Pattern.Hemp, Ink.Night.Bright(0.1f), 0.8f),
            1.6f,
            1.2f,
            0.1f
        );
        using var pen = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 1,
            Color = Hue.Gold.Fade(0.7f),
        };
        paper.Canvas.DrawCircle(middle, middle, middle - 9, pen);
    }

    static void Board(Paper paper, float width, float height)
    {
        // The box passes the sides by 12 and the bottom by 20, so only its upper edge is seen. The
        // printed sheet starts 5 lower and leaves a gold strip of that height.
        paper.Lay(Shape.Box(-12, 0, width + 24, height + 20), Stock.Gold, 3.6f, 1.4f);
        paper.Lay(
            Shape.Box(-12, 5, width + 24, height + 20),
            Stock.Printed(Ink.Plum, Pattern.Waves, Ink.Plum.Lit(0.07f), 1.2f),
            1.4f,
            1,
            0.06f
        );
    }

    static void Place(Paper paper, float width, float height, SKColor color, float rim = 0)
    {
        if (rim > 0)
            paper.Lay(Shape.Ticket(0, 0, width, height + 40, 16), Stock.Gold, 2.7f, 1.4f);
        // With a rim the gold below has the larger lift and the face gets 1.6; without one the
        // face lies lowest and takes 2.7 itself.
        paper.Lay(Shape.Ticket(rim, rim, width - rim * 2, height + 40, 16 - rim * 0.15f), color, rim > 0 ? 1.6f : 2.7f, 1.3f, 0.08f);
    }
}
