/*
 * Paints a court in a clearing: rows of trees behind a hollow oak with a bench and scales, and
 * stumps and mushrooms on both sides of a path. Backdrop's three callbacks each draw one depth of
 * the scene, with the trees borrowed from TownSky and TownStreets. Oak draws around 0,0 with its
 * foot near y = 0, so Middle can place it at 1.8 times its size and Gazetteer can offer it as
 * landmark 106. Stump and Mushroom take a ground point and a size, and the callers pass larger
 * sizes further down to suggest nearness.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A clearing where the beasts sue people, under the oak that is both judge's seat and law.</summary>
static class ForestCourt
{
    static readonly SKColor bark = Hue.Of("#7E5244"),
        leaf = Hue.Of("#3F8F62");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#1E5A55 #3F8F6A #9CC878 #F4EBA4 #FFF6CC",
        Wing = Hue.Of("#173F44"),
        Distance = paper =>
        {
            paper.Disc(480, 430, 120, "#FFF9D6", 0.9f);
            // The farther, smaller row comes first so the nearer one overlaps it. Trees within 90
            // of the centre are left out: in the first row those at 424, 470, 516 and 562, which
            // opens a gap from 378 to 608. The sine of x varies the size between 0.74 and 1.06
            // times the row's own, the same on every painting.
            foreach (var (y, size, color, step) in new[] { (530f, 1f, "#8FBF86", 46f), (556f, 1.4f, "#5F9F78", 62f) })
                for (float x = 10; x < 960; x += step)
                    if (Math.Abs(x - 480) > 90)
                        TownSky.Conifer(paper, x, y, size * (0.9f + MathF.Sin(x) * 0.16f), Hue.Of(color));
        },
        Middle = paper =>
        {
            // Each tree gets its own Chance, seeded from its x. Moving one tree changes its seed
            // but leaves the others as they are.
            foreach (var (x, size) in new[] { (190f, 1.7f), (320f, 1.2f), (690f, 1.25f), (800f, 1.75f) })
                TownStreets.Tree(paper, x, 596, size, Hue.Of("#2F7A5E"), new Chance((int)x));
            using (paper.At(490, 604, 1.8f))
                Oak(paper);
        },
        Ground = paper =>
        {
            // The pattern scale grows from 1 to 1.9 with each lower hill, so the nearer ground
            // looks coarser.
            paper.Hill(5, 592, 7, Stock.Printed(Hue.Of("#5E9E6C"), Pattern.Waves, scale: 1));
            paper.Hill(6, 672, 10, Stock.Printed(Hue.Of("#7DB676"), Pattern.Waves, scale: 1.4f));
            paper.Hill(8, 850, 12, Stock.Printed(Hue.Of("#93C67E"), Pattern.Waves, scale: 1.9f));
            paper.Path(Stock.Printed(Hue.Of("#EBD9A0"), Pattern.Scales, Hue.Of("#D9C488"), 1.5f));
            // Benches for thirty-two stumps' worth of public.
            foreach (
                var (x, y, size) in new[]
                {
                    (214f, 664f, 0.7f),
                    (300f, 640f, 0.62f),
                    (676f, 640f, 0.62f),
                    (764f, 668f, 0.72f),
                    (204f, 760f, 0.95f),
                    (770f, 776f, 0.98f),
                    (190f, 900f, 1.25f),
                    (790f, 930f, 1.3f),
                }
            )
                Stump(paper, x, y, size);
            // Mushrooms come after the stumps, so they lie in front wherever the two overlap.
            // Their x values leave the middle free for the path.
            foreach (
                var (x, y, size, color) in new[]
                {
                    (262f, 720f, 0.7f, "#E2563A"),
                    (716f, 716f, 0.7f, "#F2A93B"),
                    (244f, 850f, 1f, "#F2A93B"),
                    (736f, 868f, 1f, "#E2563A"),
                    (180f, 1060f, 1.4f, "#E2563A"),
                    (806f, 1090f, 1.4f, "#8A5CB8"),
                }
            )
                Mushroom(paper, x, y, size, Hue.Of(color));
        },
    };

    /// <summary>The hollow oak with its bench and scales.</summary>
    public static void Oak(Paper paper)
    {
        // The crown is laid before the trunk, which then covers its lower part. The darker side
        // clumps come first and the middle one last. x is also the final argument of Flower, so
        // clumps at different x do not get the same value there.
        foreach (
            var (x, y, size, shade) in new[]
            {
                (-64f, -132f, 40f, 0.12f),
                (64f, -132f, 40f, 0.12f),
                (-30f, -164f, 42f, 0f),
                (34f, -164f, 42f, 0f),
                (0f, -140f, 46f, 0.06f),
            }
        )
            paper.Lay(Shape.Flower(x, y, size, 8, x), Stock.Printed(leaf.Shade(shade), Pattern.Scales, scale: 0.6f), 6);
        paper.Lay(
            Shape.Blob("-34,-126! -30,-60 -62,0! 62,0! 32,-60 36,-126! 0,-112"),
            Stock.Printed(bark, Pattern.Stripes, bark.Shade(0.14f), 0.9f),
            7
        );
        // The hollow is built from back to front: dark opening, glow, red seat back, then the
        // bench. The bench is 88 wide against 46 for the opening, so it juts out over the trunk on
        // both sides.
        paper.Lay(Shape.Blob("-23,-34! -22,-78 0,-98 22,-78 23,-34!"), Hue.Of("#3E2438"), 2);
        paper.Glow(0, -62, 36, Hue.Of("#FFC35A"), 0.8f);
        paper.Lay(Shape.Box(-9, -80, 18, 34, 4), Hue.Of("#B5303C"), 3);
        paper.Lay(Shape.Box(-44, -40, 88, 9, 2), Hue.Of("#E0A86A"), 4);
        paper.Lay(Shape.Corners(-38, -31, 38, -31, 34, 0, -34, 0), Stock.Printed(Hue.Of("#A8623E"), Pattern.Stripes, scale: 0.7f), 4);
        // The scales hang from the strongest branch.
        paper.Lay(Strip.Of("28,-104 62,-112 88,-104", 6, 5, 3), bark, 4);
        // The cord ends at 76,-88, exactly halfway along the beam that runs from 50,-84 to
        // 102,-92. Moving the beam means moving the cord and both pans with it.
        paper.Line(Shape.Curve("76,-106 76,-88"), Hue.Gold, 2.4f);
        paper.Lay(Strip.Of("50,-84 102,-92", 2.6f, 2.6f), Stock.Gold, 3);
        // One pan near each end of the beam. The beam tilts, so the right pan hangs 8 higher than
        // the left. The threads end at y + 28, just inside the pan, whose rim is at y + 27.
        foreach (var (x, y) in new[] { (52f, -84f), (100f, -92f) })
        {
            paper.Line(Shape.Corners(x - 13, y + 28, x, y, x + 13, y + 28), Hue.Gold, 1.6f);
            // These floats hold whole values, so they print without a decimal separator that could
            // be read as the comma between x and y.
            paper.Lay(Shape.Blob($"{x - 16},{y + 27}! {x + 16},{y + 27}! {x + 9},{y + 37} {x - 9},{y + 37}"), Stock.Gold, 3);
        }
    }

    static void Stump(Paper paper, float x, float y, float size)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(
                Shape.Blob("-40,6! -32,-8 -30,-40! 30,-40! 32,-8 42,6! 14,0 -12,2"),
                Stock.Printed(bark, Pattern.Stripes, bark.Shade(0.14f), 0.8f),
                7
            );
            // The pale oval is centred on the trunk's flat upper edge at -40, which turns that
            // edge into a cut face seen from above.
            paper.Lay(Shape.Oval(0, -40, 30, 10), Hue.Of("#F0CF96"), 2);
            paper.Line(Shape.Oval(0, -40, 18, 6), Hue.Of("#C99A60"), 1.6f);
        }
    }

    static void Mushroom(Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
        {
            // The glow lies under everything, and the cap follows the stem to hide its upper end
            // at -24.
            paper.Glow(0, -22, 60, Hue.Of("#FFE08A"), 0.5f);
            paper.Lay(Shape.Blob("-9,2! -7,-24 7,-24 10,2!"), Hue.Of("#FFF6DC"), 4);
            paper.Lay(Shape.Blob("-32,-20! -24,-46 0,-56 24,-46 32,-20! 0,-14"), color, 5);
            foreach (var (dotX, dotY) in new[] { (-15f, -32f), (4f, -44f), (18f, -28f) })
                paper.Lay(Shape.Circle(dotX, dotY, 4.6f), Hue.Of("#FFF6DC"), 0, 0.8f);
        }
    }
}
