/*
 * Paints an opera stage in dark paper and gold: an eclipse between side curtains, boxes with
 * moons, and a ringed floor with music stands. Backdrop's callbacks draw these depths, and inside
 * each one later shapes cover earlier ones, so the order of calls is the stacking order. Box draws
 * around the current origin and needs its caller to set one with paper.At, while Eclipse and Stand
 * take a position themselves. Dome is a small building around 0,0 that reuses Eclipse, and
 * Gazetteer offers it as landmark 111.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>An opera carved from black paper; it opens when the moon is missing.</summary>
static class EclipseOpera
{
    static readonly SKColor black = Hue.Of("#241A3E"),
        violet = Hue.Of("#4A3A78"),
        gold = Hue.Of("#F2C24A"),
        pale = Hue.Of("#F3EAFF");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#0E0A22 #1E1640 #3A2A66 #6A3F80 #B5567A",
        Wing = Hue.Of("#1C1434"),
        Distance = paper =>
        {
            Eclipse(paper, 480, 390, 128);
            // Five curtains per side, laid from the middle outwards. The inner edge moves from 190
            // to 446 off centre while the top rises from 250 to 114 and the colour darkens, so a
            // strip of each earlier layer stays visible. The innermost edges stand at 290 and 670,
            // clear of the eclipse disc, which spans 352 to 608.
            for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < 5; i++)
                paper.Lay(
                    Shape.Blob(
                        $"{480 + side * (190 + i * 64)},{620}! {480 + side * (190 + i * 64)},{250 - i * 34}! {480 + side * (260 + i * 64)},{230 - i * 34} {480 + side * 560},{200 - i * 34}! {480 + side * 560},620!"
                    ),
                    violet.Shade(0.16f + i * 0.12f),
                    9
                );
        },
        Middle = paper =>
        {
            // side mirrors the position: the right-hand boxes stand at 748, 756 and 764 from top
            // to bottom, the left-hand ones at 212, 204 and 196. Box needs it too, to turn its
            // moon.
            foreach (int side in new[] { -1, 1 })
                for (int floor = 0; floor < 3; floor++)
                    using (paper.At(480 + side * (268 + floor * 8), 300 + floor * 118))
                        Box(paper, side);
            foreach (var (x, size) in new[] { (340f, 0.8f), (410f, 0.66f), (552f, 0.66f), (622f, 0.8f) })
                Stand(paper, x, 606, size);
            paper.Lay(
                Shape.Blob("-40,-40! 1000,-40! 1000,230! 860,200 700,244! 590,214 480,250! 370,214 260,244! 100,200 -40,230!"),
                Stock.Printed(black, Pattern.Waves, violet, 1.3f),
                13
            );
            // Tassels hang over the curtain laid just before, every second one 20 lower. The
            // numbers are ints, so the text holds no decimal separator that could clash with the
            // comma between x and y.
            for (int i = 0; i < 8; i++)
                paper.Lay(
                    Shape.Blob(
                        $"{i * 130 - 6},{214 + i % 2 * 20}! {i * 130 + 6},{214 + i % 2 * 20}! {i * 130 + 4},{256 + i % 2 * 20} {i * 130 - 4},{256 + i % 2 * 20}"
                    ),
                    Stock.Gold,
                    3
                );
        },
        Ground = paper =>
        {
            paper.Lay(Shape.Box(-40, 596, 1040, 1100), black, 11);
            // The rings run from largest to smallest because each is a full oval: the other way
            // round, the last one would cover the rest.
            for (int ring = 9; ring >= 0; ring--)
                paper.Lay(
                    Shape.Oval(480, 850, 120 + ring * 56, 62 + ring * 31),
                    ring % 2 == 0 ? Stock.Printed(Hue.Of("#4C3C7C"), Pattern.Waves, Hue.Of("#574688"), 1.2f) : Hue.Of("#3A2C64"),
                    3,
                    1.6f,
                    0.1f
                );
            // The band is 10 wide at the sides but 8 at top and bottom, which keeps the flattened
            // look of the floor.
            using (var ring = Shape.Oval(480, 850, 236, 126).Op(Shape.Oval(480, 850, 226, 118), SKPathOp.Difference))
                paper.Lay(ring, Stock.Gold, 3);
            // Twelve stars at steps of 30 degrees on an oval. y grows downwards, so sin also tells
            // near from far: the star at the front (i = 3) has size 13, the one at the back (i =
            // 9) size 7.
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
                paper.Lay(Shape.Star(480 + cos * 318, 850 + sin * 166, 10 + sin * 3, 4, 0.36f), Stock.Gold, 2);
            }
            paper.Lay(Shape.Box(-40, 596, 1040, 9), Stock.Gold, 3);
            foreach (var (x, y, size) in new[] { (206f, 760f, 1f), (768f, 770f, 1f), (196f, 1010f, 1.3f), (792f, 1030f, 1.35f) })
                Stand(paper, x, y, size);
        },
    };

    /// <summary>The black dome under a ring of light.</summary>
    public static void Dome(Paper paper)
    {
        // The eclipse comes first so that the dome, whose top is at -122, hides the lower part of
        // the disc, which spans -182 to -82.
        Eclipse(paper, 0, -132, 50);
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Shape.Box(side * 76 - 17, -66, 34, 68), violet, 5);
            paper.Lay(Shape.Blob($"{side * 76 - 23},-62! {side * 76},-92! {side * 76 + 23},-62!"), black, 4);
        }
        paper.Lay(Shape.Blob("-70,-58! -60,-96 0,-122 60,-96 70,-58!"), Stock.Printed(black, Pattern.Stars, gold, 0.6f), 7);
        paper.Lay(Shape.Box(-76, -62, 152, 10, 2), Stock.Gold, 3);
        paper.Lay(Shape.Box(-68, -52, 136, 54), violet, 5);
        // Windows are 18 wide and start every 25, which fills -58 to 60. Only the middle one is
        // lit.
        for (int i = 0; i < 5; i++)
            paper.Lay(
                Shape.Blob($"{-58 + i * 25},2! {-58 + i * 25},-32 {-49 + i * 25},-42 {-40 + i * 25},-32 {-40 + i * 25},2!"),
                i == 2 ? Hue.Of("#FFD46A") : black,
                1
            );
        paper.Lay(Shape.Box(-92, -2, 184, 8, 2), Stock.Gold, 3);
    }

    /// <summary>
    /// The rays are drawn for a radius of 100, scaled by radius / 100 and turned by 15 degrees
    /// each, so 24 of them close the circle. They start at 92, inside the gold disc, which is laid
    /// later and hides their roots. The black disc at 0.92 leaves a gold rim, about 10 wide at
    /// radius 128.
    /// </summary>
    static void Eclipse(Paper paper, float x, float y, float radius)
    {
        paper.Glow(x, y, radius * 2.3f, Hue.Of("#FF9A5A"), 0.8f);
        for (int i = 0; i < 24; i++)
            using (paper.At(x, y, radius / 100, i * 15))
                paper.Lay(
                    Strip.Of([new(0, -92), new(i % 2 * 12 - 6, -124), new(0, i % 2 == 0 ? -158 : -138)], [14, 10, 0]),
                    i % 2 == 0 ? Hue.Of("#FFC65A") : Hue.Of("#F0743C"),
                    4
                );
        paper.Lay(Shape.Circle(x, y, radius), Stock.Gold, 6);
        paper.Lay(Shape.Circle(x, y, radius * 0.92f), black, 2);
    }

    /// <summary>A box from which a paper moon listens.</summary>
    static void Box(Paper paper, int side)
    {
        paper.Lay(Shape.Blob("-62,30! -60,-40 0,-70 60,-40 62,30!"), black, 6);
        paper.Glow(0, -6, 60, gold, 0.4f);
        // The cut is shifted by 13 against side, towards the middle of the stage, so the
        // crescent's open side faces inwards from both walls.
        using (var moon = Shape.Circle(0, -4, 27).Op(Shape.Circle(side * -13, -11, 23), SKPathOp.Difference))
            paper.Lay(moon, pale, 4);
        paper.Lay(Shape.Blob("-72,22! 72,22! 62,58 0,68 -62,58"), Stock.Printed(Hue.Of("#7A2A5C"), Pattern.Scales, scale: 0.8f), 7);
        paper.Lay(Shape.Box(-76, 16, 152, 10, 3), Stock.Gold, 3);
    }

    static void Stand(Paper paper, float x, float y, float size)
    {
        using (paper.At(x, y, size))
        {
            // The legs fan out from one point at -24. The pole is laid after them and reaches down
            // to -20, which covers the joint.
            foreach (float foot in new[] { -20f, 0, 20 })
                paper.Lay(Strip.Of([new(0, -24), new(foot, 2)], [3, 2]), gold, 2);
            paper.Lay(Shape.Box(-2.6f, -84, 5.2f, 64), gold, 3);
            paper.Lay(Shape.Corners(-34, -128, 34, -128, 38, -82, -38, -82), black.Lit(0.1f), 5);
            paper.Lay(Shape.Corners(-28, -132, -1, -126, -1, -86, -31, -91), pale, 2);
            paper.Lay(Shape.Corners(28, -132, 1, -126, 1, -86, 31, -91), pale.Shade(0.08f), 1);
            // The lines fall by 4 from left to right to follow the slope of the left-hand page.
            for (int i = 0; i < 4; i++)
                paper.Line(Shape.Curve($"-25,{-120 + i * 8} -5,{-116 + i * 8}"), violet, 1.4f);
        }
    }
}
