/*
 * Draws ornaments for the head, each as a function that queues one callback through OnHead at the
 * hat's depth. Coordinates are the head's own, with negative y above its middle. Shapes are laid
 * from back to front, so knots, rims and clasps that hide the ends of other pieces come late.
 * Callers may pass their own drawing for a tiara's crest or a pin's pendant, which runs in a frame
 * moved to its place.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What tells the guises of one person apart where only the head is seen.</summary>
static class Headpieces
{
    /// <summary>A twisted band around the forehead, knotted at one side.</summary>
    public static Part Band(Stock stock, Stock? jewel = null) => puppet => puppet.OnHead(Depth.Hat, paper =>
            {
                // Both loose ends start at 100, under the band laid after them, which hides where
                // they begin.
                paper.Lay(Strip.Of("100,-62 150,-92 158,-54", 5, 13, 9), stock.Color.Shade(0.15f), 4);
                paper.Lay(Strip.Of("100,-58 150,-40 142,-4", 5, 13, 9), stock, 4);
                paper.Lay(Strip.Of("-118,-50 -62,-74 0,-82 62,-74 118,-50", 10, 12, 12, 12, 10), stock, 5);
                // Folds that follow the bend of the band: the term in x * x lifts them by 28 in
                // the middle and by about 14 at 84.
                foreach (float x in new[] { -84f, -44, 0, 44, 84 })
                    paper.Line(
                        Shape.Curve([new(x - 7, -58 - (1 - x * x / 14000) * 28), new(x + 7, -50 - (1 - x * x / 14000) * 28)]),
                        stock.Color.Shade(0.3f),
                        2.4f
                    );
                if (jewel is { } stone)
                    paper.Lay(Shape.Star(0, -82, 23, 5), stone, 5);
            });

    /// <summary>A diadem with points that rise towards the middle.</summary>
    public static Part Tiara(Stock metal, SKColor jewel, Action<Paper>? crest = null) => puppet => puppet.OnHead(Depth.Hat, paper =>
            {
                // From the outside in, so that each point overlaps its outer neighbour and the
                // middle one lies on top.
                foreach (int i in new[] { -3, 3, -2, 2, -1, 1, 0 })
                {
                    // The middle point has its foot at -108 and its tip at -152; for i = 3 the
                    // foot is at -84.6 and the tip at -104.6.
                    float x = i * 22,
                        y = -108 + i * i * 2.6f,
                        height = 44 - MathF.Abs(i) * 8;
                    paper.Lay(Shape.Blob([new(x - 12, y + 6, true), new(x, y - height, true), new(x + 12, y + 6, true)]), metal, 4);
                    // The middle tip gets no bead, because the crest or the large jewel goes
                    // there.
                    if (i != 0)
                        paper.Lay(Shape.Circle(x, y - height, 4.4f), jewel, 1.5f);
                }
                paper.Lay(Strip.Of("-84,-78 -44,-100 0,-106 44,-100 84,-78", 6, 7.5f, 8, 7.5f, 6), metal, 4);
                if (crest == null)
                    paper.Lay(Shape.Blob("0,-130! 11,-112 0,-94! -11,-112"), jewel, 4);
                else
                {
                    using (paper.At(0, -124))
                        crest(paper);
                }
            });

    /// <summary>Leaves from the temples up to the parting.</summary>
    public static Part Laurel(Stock stock) => puppet => puppet.OnHead(Depth.Hat, paper =>
            {
                foreach (int side in new[] { -1, 1 })
                {
                    for (int i = 0; i < 6; i++)
                    {
                        // The angle from straight up shrinks from 74 to 14 degrees, which leaves a
                        // gap at the parting. The leaves turn along with it, from 70 to 10.
                        var place = Knot.Around(0, -10, 116, -90 + side * (74 - i * 12));
                        using (paper.At(place.X, place.Y, 1, side * (70 - i * 12)))
                        {
                            paper.Lay(Strip.Of("0,4 13,-12 8,-34", 3, 9, 0), stock, 3);
                            paper.Lay(Strip.Of("0,4 -13,-12 -8,-34", 3, 9, 0), stock, 3);
                        }
                    }
                }
            });

    /// <summary>A long feather at one side.</summary>
    public static Part Plume(Stock stock, Stock clasp, float x = 84, float y = -96) => puppet => puppet.OnHead(Depth.Hat, paper =>
            {
                using (paper.At(x, y))
                {
                    paper.Lay(Strip.Of("0,0 34,-60 28,-120 74,-156", 5, 21, 22, 0), stock, 6);
                    paper.Lay(Strip.Of("0,0 30,-58 26,-112 60,-144", 1.5f, 3, 2.4f, 0), stock.Color.Shade(0.25f), 1);
                    // Laid last to cover the root of the feather, which starts at the same 0,0.
                    paper.Lay(Shape.Circle(0, 0, 14), clasp, 4);
                }
            });

    /// <summary>Hairpins with small things that dangle from them.</summary>
    public static Part Pins(Stock metal, Action<Paper> pendant, int side = 1) => puppet => puppet.OnHead(Depth.Hat, paper =>
            {
                for (int i = 0; i < 3; i++)
                {
                    // Side is meant to be 1 or -1, as it multiplies every distance from the
                    // middle. With 1 the pins start at 78,-108, then 95,-83 and 112,-58.
                    float x = side * (78 + i * 17),
                        y = -108 + i * 25;
                    paper.Lay(Strip.Of([new(x - side * 12, y + 8), new(x + side * 34, y - 22 + i * 6)], [3, 3]), metal, 3);
                    paper.Lay(Shape.Circle(x + side * 34, y - 22 + i * 6, 7), metal, 3);
                    paper.Line(Shape.Curve([new(x + side * 34, y - 16 + i * 6), new(x + side * 34, y + 12 + i * 8)]), metal.Color, 2);
                    // The pendant's origin hangs 10 below the end of its thread, and its drawing
                    // is shrunk to 0.62.
                    using (paper.At(x + side * 34, y + 22 + i * 8, 0.62f))
                        pendant(paper);
                }
            });
}
