/*
 * Paints a kite, a practice dummy and a wind boy as Creature values whose callbacks draw on a
 * Paper. Drawing order does the layering: supports and loose straw go first, then cloth or skin,
 * then the face, and later shapes hide the roots of earlier ones. Negative y is up. Paired parts
 * are often written once and mirrored by a side of -1 or 1, so a change there affects both halves.
 * Painted is a factory that takes the colours, and Kite is one call of it.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>Those whom the runaway wind left behind.</summary>
static class WindTown
{
    /// <summary>
    /// Declared above the creatures so that both are set before any creature is constructed, as
    /// static initialisers run in textual order.
    /// </summary>
    static readonly SKColor straw = Hue.Of("#E9B75A"),
        bamboo = Hue.Of("#A8743C");

    /// <summary>
    /// Hem and muscles are separate parameters that merely receive the same crimson here, so either
    /// can be changed alone.
    /// </summary>
    public static readonly Creature Kite = Painted(Hue.Cream, Hue.Sea, Hue.Crimson, Hue.Crimson);

    /// <summary>A kite painted like an angry actor, torn and cross about it.</summary>
    public static Creature Painted(SKColor paint, SKColor waves, SKColor hem, SKColor muscles) => new(222, new(0, -122), 74, paper =>
        {
            // Each tuple pairs a tail's starting x with its outward direction, so the two bend
            // away from each other: the left one goes from -38 out to -58 and back to -42.
            foreach (var (x, side) in new[] { (-38f, -1f), (34f, 1f) })
            {
                paper.Lay(Strip.Of([new(x, -64), new(x + side * 20, -34), new(x + side * 4, -4)], [4, 4, 3]), Hue.Of("#F2B765"), 3);
                // The corners are listed crosswise, so the outline crosses itself in the middle
                // and forms a bow of two triangles; listing them around the edge would give a
                // plain rectangle. The factor along places a bow on the 60 units of tail: 0.3
                // gives y -46 and 0.85 gives y -13.
                foreach (var (along, color) in new[] { (0.3f, Hue.Crimson), (0.85f, Hue.Jade) })
                    paper.Lay(
                        Shape.Corners(
                            x + side * 14 - 15,
                            -64 + along * 60 - 9,
                            x + side * 14 + 15,
                            -64 + along * 60 + 8,
                            x + side * 14 + 15,
                            -64 + along * 60 - 9,
                            x + side * 14 - 15,
                            -64 + along * 60 + 8
                        ),
                        color,
                        2
                    );
            }
            // The struts go behind the sheet. This one reaches (86, -184), past the torn upper
            // right corner, so its end stays visible there.
            paper.Lay(Strip.Of("-70,-54 86,-184", 4, 3.4f), bamboo, 3);
            paper.Lay(Strip.Of("70,-54 58,-76", 4, 3.4f), bamboo, 3);
            using var sheet = Shape.Corners(
                -4,
                -190,
                36,
                -172,
                26,
                -150,
                50,
                -146,
                44,
                -126,
                86,
                -130,
                82,
                -78,
                0,
                -44,
                -82,
                -78,
                -84,
                -140
            );
            paper.Lay(sheet, paint, 7);
            // The wave band and the hem are drawn wider than the sheet, out to x 100 and 90, and
            // the sheet's outline trims them. Their outer corners therefore need not match its
            // torn edge.
            using (paper.Within(sheet))
            {
                paper.Lay(
                    Shape.Blob("-100,-200! 100,-200! 100,-150! 40,-140 0,-156 -40,-140 -100,-150!"),
                    Stock.Printed(waves, Pattern.Waves, scale: 0.8f),
                    4
                );
                paper.Lay(Shape.Blob("-90,-90! -60,-84 -30,-60! 30,-60! 60,-84 90,-90! 90,-30! -90,-30!"), hem, 4);
            }
            foreach (int side in new[] { -1, 1 })
            {
                // Strokes along the muscles, as actors wear them.
                paper.Lay(Strip.Of([new(side * 14, -108), new(side * 44, -132), new(side * 74, -132)], [0, 7, 3]), muscles, 1);
                paper.Lay(Strip.Of([new(side * 26, -84), new(side * 54, -92), new(side * 70, -108)], [0, 6, 2]), muscles, 1);
                paper.Eye(side * 30, -106, 14, Hue.Gold, 0.24f);
                // The lid follows the eye in order to cover part of it, and side * -24 gives the
                // two lids opposite slants, which makes the scowl.
                paper.Lid(side * 30, -106, 16, side * -24, Hue.Ink);
            }
            paper.Lay(Shape.Blob("-28,-72! -16,-84 16,-84 28,-72! 16,-60 -16,-60"), Hue.Ink, 1);
            paper.Lay(Shape.Corners(-20, -75, 20, -75, 17, -69, -17, -69), Hue.Cream, 0);
        }) { Zoom = 0.94f };

    /// <summary>The practice dummy: everybody hits it, it minds nobody.</summary>
    public static readonly Creature Dummy = new(216, new(2, -142), 62, paper =>
    {
        paper.Lay(Shape.Box(-7, -80, 14, 80), bamboo, 4);
        paper.Lay(Shape.Blob("-34,0! -20,-14 20,-14 34,0!"), Hue.Of("#8E6B58"), 3);
        paper.Lay(Shape.Box(-94, -112, 188, 12, 4), bamboo, 4);
        foreach (int side in new[] { -1, 1 })
        {
            // Five straws make a hand. They start 2 apart and end 8 apart, so they fan out, and
            // the sleeve laid next covers their inner ends up to x 86.
            for (int i = -2; i <= 2; i++)
                paper.Lay(Strip.Of([new(side * 76, -106 + i * 2), new(side * 102, -106 + i * 8)], [4, 2]), straw, 2);
            paper.Lay(
                Shape.Blob($"{side * 28},-124! {side * 82},-122! {side * 86},-88! {side * 58},-76! {side * 34},-84!"),
                Stock.Printed(Hue.Teal.Bright(0.16f), Pattern.Checks, scale: 0.6f),
                5
            );
        }
        // The square term lowers the outer straws: the middle one ends at y -24 and those at i = 4
        // or -4 at about -11. Their tops at -60 vanish under the coat. The evenness test also
        // holds for negative i, since an odd negative leaves -1, not 0.
        for (int i = -4; i <= 4; i++)
            paper.Lay(Strip.Of([new(i * 8, -60), new(i * 12, -24 + i * i * 0.8f)], [6, 3]), i % 2 == 0 ? straw : straw.Shade(0.16f), 3);
        using var coat = Shape.Blob("-38,-126! 38,-126! 44,-50! 0,-42 -44,-50!");
        paper.Lay(coat, Stock.Printed(Hue.Teal.Bright(0.16f), Pattern.Checks, scale: 0.6f), 6);
        paper.Lay(Shape.Corners(-38, -74, -14, -80, -12, -56, -36, -52), Stock.Printed(Hue.Of("#D9774B"), Pattern.Dots, scale: 0.6f), 2);
        // Discs go from large to small, because a larger one laid later would hide the rings
        // inside it. Only the disc of 30 passes 4 as its third argument; the inner ones pass 0.
        foreach (var (size, color) in new[] { (30f, Hue.Cream), (20f, Hue.Scarlet), (10f, Hue.Cream) })
            paper.Lay(Shape.Circle(6, -92, size), color, size > 25 ? 4 : 0, 1);
        paper.Lay(Shape.Blob("-36,-132 -40,-160 -18,-182 18,-182 40,-160 36,-132 0,-120"), Hue.Of("#F0D2A2"), 7);
        paper.Lay(Strip.Of("-42,-160 0,-166 42,-160", 7, 7, 7), Hue.Crimson, 3);
        paper.Lay(Strip.Of("-40,-160 -60,-156 -74,-138", 6, 6, 3), Hue.Crimson, 3);
        foreach (float x in new[] { -14f, 18 })
            paper.Line(Shape.Curve($"{x - 10},-146 {x},-140 {x + 10},-146"), Hue.Ink, 4.4f);
        paper.Line(Shape.Curve("-6,-130 4,-128 14,-130"), Hue.Ink, 3.6f);
        paper.Blush(-24, -134, 7);
        paper.Blush(28, -134, 7);
        paper.Lay(Shape.Blob("-22,-176! -14,-194! 0,-186! 10,-196! 24,-176! 0,-180"), straw, 4);
    }) { Zoom = 0.95f };

    /// <summary>A boy of dry wind, cheeks full of mischief.</summary>
    public static readonly Creature WindBoy = new(230, new(10, -134), 70, paper =>
    {
        SKColor air = Hue.Of("#9FD6DE");
        // The whirl widens upwards: the half width grows from 12 to 62 while y climbs from -12 to
        // -77. The sine sways each band by at most 9 to either side, so the column looks as if it
        // wobbles.
        for (int i = 0; i < 6; i++)
        {
            float y = -12 - i * 13,
                wide = 12 + i * 10,
                x = MathF.Sin(i * 1.4f) * 9;
            paper.Lay(
                Strip.Of([new(x - wide, y - 5), new(x, y + 5), new(x + wide, y - 4)], [2, 8, 2]),
                i % 2 == 0 ? air : Hue.Of("#DDF3F2"),
                4
            );
        }
        var chance = new Chance(3);
        // The term i % 2 * 2 - 1 alternates between -1 and 1, putting leaves left and right in
        // turn. The distance starts at 30, which keeps their centres off the middle of the whirl.
        // The fixed start of chance and the order of these calls decide where each leaf goes.
        for (int i = 0; i < 8; i++)
            using (paper.At(chance.Between(30, 94) * (i % 2 * 2 - 1), chance.Between(-74, -8), 0.44f, chance.Between(0, 180)))
                paper.Lay(Shape.Blob("0,-24! 13,-6 9,12 0,24! -9,12 -13,-6"), chance.Pick([Hue.Scarlet, Hue.Gold, Hue.Amber]), 4);
        // His cape of straw flies up behind him.
        for (int i = 0; i < 11; i++)
        {
            // Spread runs from -5 to 5 and is multiplied by 4, 12 and 17 down the strand, so the
            // strands open like a fan. The tips also shift 8 to the left, ending between x -93 and
            // 77, and the final width of 0 makes them pointed.
            float spread = i - 5;
            paper.Lay(
                Strip.Of([new(spread * 4, -118), new(spread * 12, -84), new(spread * 17 - 8, -54 - i % 2 * 8)], [8, 10, 0]),
                i % 2 == 0 ? straw : straw.Shade(0.18f),
                3
            );
        }
        paper.Lay(Strip.Of("-30,-112 0,-104 32,-112", 7, 8, 7), Hue.Crimson, 4);
        // Hair is laid in two parts around the head: this darker one first, so the head covers its
        // lower part, and a lighter fringe after the head, so it falls over the forehead.
        paper.Lay(
            Shape.Blob("-44,-150! -84,-170 -74,-200! -56,-186 -30,-206! -24,-190 4,-208! 14,-188 44,-198! 46,-168 50,-146!"),
            air.Shade(0.16f),
            6
        );
        paper.Lay(Shape.Blob("-50,-134 -40,-170 0,-184 40,-172 56,-138 46,-108 0,-98 -40,-106"), Hue.Of("#FBD9B4"), 6);
        paper.Lay(Shape.Blob("-52,-146! -42,-182 2,-194 44,-178 54,-146! 34,-166 20,-152! 4,-170 -16,-154! -30,-166"), air, 4);
        foreach (float x in new[] { -34f, 44 })
            paper.Flat(Shape.Circle(x, -122, 16), Hue.Of("#F2948C"));
        paper.Eye(-10, -138, 11, Hue.Sea, 0.3f);
        paper.Eye(30, -138, 11, Hue.Sea, 0.3f);
        // The brows are mirrored in slope: both drop to y -150 at their inner ends and rise to
        // -160 outside.
        paper.Lay(Strip.Of("-26,-160 -10,-156 6,-150", 3, 5, 3), air.Shade(0.45f), 1);
        paper.Lay(Strip.Of("16,-150 32,-156 48,-160", 3, 5, 3), air.Shade(0.45f), 1);
        paper.Lay(Shape.Circle(14, -114, 7), Hue.Wine, 1);
        // The breath starts at x 24, just beyond the mouth, whose circle ends at 21. It swells
        // from 2 to 6 and thins to 0 at the curled tip.
        paper.Lay(Strip.Of("24,-114 60,-108 92,-120 102,-108 90,-102", 2, 6, 6, 4, 0), SKColors.White, 3);
    }) { Zoom = 0.95f };
}
