/*
 * Draws a snowman clerk and a folded paper bat, laying sheets from back to front with the ground
 * at y 0. The clerk is a single fixed picture, while the bat comes from Folded, which takes its
 * four colours as arguments and is also called by Relatives for a rusty variant. A change of shape
 * in Folded therefore alters both bats. Limbs are mostly drawn once per side, with side as -1 or 1
 * mirroring the x values.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>The staff of the inn at the top of the tower.</summary>
static class SnowTower
{
    /// <summary>A snowman three storeys high, who regrets to say that there is no room.</summary>
    public static readonly Creature Clerk = new(318, new(18, -242), 78, paper =>
    {
        SKColor snow = Hue.Of("#F4FAFF"),
            blue = Hue.Of("#2F4F98"),
            shade = Hue.Of("#BFD4F0");
        paper.Lay(Shape.Blob("-110,-56 -100,-116 0,-146 100,-116 112,-56 84,-6 0,0 -84,-6"), snow, 9);
        paper.Lay(Shape.Blob("-100,-30! -40,-14 40,-14 102,-30! 84,-6 0,0 -84,-6"), shade, 2);
        foreach (int side in new[] { -1, 1 })
        {
            // The added 10 is not mirrored, so both hands shift right, to -86 and 106. That brings
            // the right one to the counting frame around (96, -88).
            paper.Lay(Strip.Of([new(side * 64, -172), new(side * 112, -150), new(side * 96 + 10, -104)], [8, 7, 6]), Hue.Wood, 5);
            paper.Lay(
                Shape.Blob($"{side * 58},-188! {side * 96},-178 {side * 108},-140! {side * 72},-138!"),
                Stock.Printed(blue, Pattern.Arrows, Hue.Of("#7FA0E0"), 0.8f),
                6
            );
        }
        // The upper ball follows the arms because it has to cover their shoulder ends at x -64 and
        // 64.
        paper.Lay(Shape.Blob("-78,-150 -66,-200 0,-216 70,-200 82,-150 58,-106 0,-96 -56,-106"), snow, 8);
        paper.Lay(Shape.Blob("-56,-146! 60,-146! 74,-40 62,-18! 0,-10 -58,-18! -72,-40"), blue, 6);
        paper.Lay(Strip.Of("-80,-146 0,-136 84,-146", 8, 8, 8), Hue.Crimson, 4);
        paper.Lay(Shape.Circle(0, -78, 35), snow, 3);
        paper.Write("雪", 0, -59, 52, blue, 0.5f, true);
        // The bill has been worked out already.
        using (paper.At(96, -88, 1, -14))
        {
            paper.Lay(Shape.Box(-44, -20, 88, 42, 4), Hue.Wood, 6);
            paper.Lay(Shape.Box(-38, -14, 76, 30), Hue.Of("#F6D9A0"), 1);
            // Six columns run from x -31 to 31 in steps of 12.4. The top bead sits at -9 in even
            // columns and -6 in odd ones, so the frame looks used.
            for (int i = 0; i < 6; i++)
                foreach (float y in new[] { i % 2 == 0 ? -9f : -6, 4, 11 })
                    paper.Lay(Shape.Oval(-31 + i * 12.4f, y, 5.4f, 3.8f), i % 3 == 0 ? Hue.Crimson : Hue.Wood.Shade(0.2f), 1);
        }
        using (paper.At(16, -206, 1, 9))
        {
            paper.Lay(Shape.Blob("-60,-30 -50,-72 0,-88 50,-72 62,-30 40,4 0,12 -40,4"), snow, 8);
            paper.Lay(Shape.Blob("-56,-50! -44,-76 -4,-92 44,-78 58,-50! 20,-66 -20,-66"), Hue.Ink.Bright(0.16f), 4);
            paper.Lay(Strip.Of("-4,-82 -12,-98 10,-94", 9, 10, 7), Hue.Ink.Bright(0.16f), 4);
            foreach (float x in new[] { -20f, 28 })
            {
                paper.Line(Shape.Curve($"{x - 12},-36 {x},-45 {x + 12},-36"), Hue.Ink, 5.4f);
                // Puts the cheek 12 outside its eye on both sides: -20 gives -32, and 28 gives 40.
                paper.Blush(x * 1.5f - 2, -20, 11);
            }
            paper.Lay(Shape.Blob("0,-32! 12,-36 62,-16! 10,-16"), Hue.Of("#F2803A"), 5);
            paper.Line(Shape.Curve("-14,-8 2,0 22,-6"), Hue.Ink, 4.4f);
        }
    }) { Zoom = 0.96f };

    /// <summary>A bat of ice-blue paper, folded along its wings.</summary>
    public static readonly Creature Bat = Folded(Hue.Of("#8CC4EC"), Hue.Of("#4A6CB8"), Hue.Of("#E4F6FF"), Hue.Of("#F2B8D0"));

    /// <summary>
    /// The colours are captured by the callback, so each call returns a separate Creature with the
    /// same shape.
    /// </summary>
    public static Creature Folded(SKColor wing, SKColor deep, SKColor claw, SKColor ear) => new(294, new(2, -96), 58, paper =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                SKPoint shoulder = new(side * 24, -92);
                // Ordered from the top of the wing round to the body; neighbours in this list
                // share a panel, so the order shapes the wing.
                SKPoint[] tips =
                [
                    new(side * 84, -158),
                    new(side * 134, -104),
                    new(side * 118, -34),
                    new(side * 76, -24),
                    new(side * 40, -44),
                ];
                for (int i = 0; i < tips.Length - 1; i++)
                {
                    // The edge between two tips is pulled 26% towards the shoulder, which scallops
                    // the wing. For side 1 and i = 1 the midpoint (126, -69) moves to about (99.5,
                    // -75). The first panel uses -0.02 and bulges slightly outwards instead.
                    var valley = tips[i].Towards(tips[i + 1], 0.5f).Towards(shoulder, i == 0 ? -0.02f : 0.26f);
                    paper.Lay(
                        Shape.Corners(shoulder.X, shoulder.Y, tips[i].X, tips[i].Y, valley.X, valley.Y, tips[i + 1].X, tips[i + 1].Y),
                        i % 2 == 0 ? wing : deep.Lit(0.12f),
                        5
                    );
                }
                // Claws hang from the three middle tips only; the first tip ends the arm bone and
                // the last lies close to the body.
                foreach (var tip in tips.Skip(1).Take(3))
                    paper.Lay(Shape.Corners(tip.X - 6, tip.Y - 10, tip.X + 6, tip.Y - 10, tip.X, tip.Y + 22), claw, 3);
                paper.Lay(Strip.Of([shoulder, new(side * 52, -138), tips[0]], [8, 7, 3]), deep, 4);
                paper.Lay(Shape.Corners(side * 8, -118, side * 30, -164, side * 40, -108), wing, 5);
                paper.Lay(Shape.Corners(side * 16, -120, side * 29, -150, side * 34, -114), ear, 1);
            }
            // Laid after both wings so that it covers the inner ends of their panels at x -24 and
            // 24.
            paper.Lay(Shape.Corners(-34, -92, -22, -40, 0, -16, 22, -40, 34, -92), deep, 5);
            paper.Lay(Shape.Corners(-18, -70, 0, -30, 18, -70), claw, 2);
            paper.Lay(Shape.Blob("-44,-96 -34,-124 0,-132 34,-124 44,-96 28,-70 0,-62 -28,-70"), wing, 7);
            foreach (float x in new[] { -16f, 20 })
            {
                paper.Eye(x, -100, 12.5f, Hue.Crimson, 0.25f);
                // Opposite tilts keep the two lids mirrored.
                paper.Lid(x, -100, 14, x < 0 ? 20 : -20, deep);
            }
            paper.Lay(Shape.Blob("-18,-80! 2,-76 22,-80! 12,-70 -8,-70"), Hue.Ink, 1);
            foreach (float x in new[] { -10f, 14 })
                paper.Lay(Shape.Corners(x - 6, -80, x + 6, -80, x, -50), claw, 2);
        }) { Zoom = 0.88f };
}
