/*
 * Builds two enemy figures, a wound-up mouse and a boiler giant, as shared Creature objects that
 * each hold a callback drawing on the given paper. Both callbacks work in one coordinate system,
 * with the ground at y 0 and height as negative y. Sheets are laid from back to front, so a later
 * sheet hides the ends of earlier ones and the order of calls is part of the picture. The palette
 * fields are shared by both figures, while plate, red and steam belong to the giant alone.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>Clockwork and steam that missed their last service.</summary>
static class Machines
{
    /// <summary>
    /// Static fields are filled in textual order, so the colours stand above the creatures whose
    /// callbacks read them.
    /// </summary>
    static readonly SKColor tin = Hue.Of("#A9B4D6"),
        brass = Hue.Of("#E8AE4A"),
        iron = Hue.Of("#4C4468");

    /// <summary>A mouse of tin and cardboard, wound up too tightly.</summary>
    public static readonly Creature Mouse = new(240, new(50, -74), 60, paper =>
    {
        paper.Line(Shape.Curve("-66,-40 -100,-50 -92,-80 -108,-96 -96,-112"), Hue.Of("#D9573F"), 6);
        using (paper.At(-30, -108, 1, -8))
        {
            paper.Lay(Shape.Box(-5, -8, 10, 36), Stock.Gold, 3);
            // The ovals reach 1 past the middle from either side (-19 + 20 = 1), so the union is a
            // single piece. The circles are cut out after the union, which leaves a hole in both
            // wings of the key.
            using var key = Shape
                .Oval(-19, -16, 20, 15)
                .Op(Shape.Oval(19, -16, 20, 15), SKPathOp.Union)
                .Op(Shape.Circle(-19, -16, 7), SKPathOp.Difference)
                .Op(Shape.Circle(19, -16, 7), SKPathOp.Difference);
            paper.Lay(key, Stock.Gold, 5);
        }
        using var body = Shape.Blob("-76,-20! -74,-70 -34,-100 20,-96 66,-66 96,-30! 84,-16!");
        paper.Lay(body, tin, 8);
        // The printed band runs from x -90 to 100 while the body spans only -76 to 96. It is cut
        // too wide on purpose and trimmed to the outline here, so body must stay undisposed until
        // this block ends.
        using (paper.Within(body))
        {
            paper.Lay(Shape.Box(-90, -38, 190, 30), Stock.Printed(Hue.Of("#C98A54"), Pattern.Stripes, scale: 0.7f), 3);
            paper.Lay(Strip.Of("-20,-110 -28,-60 -22,-10", 4, 4, 4), iron, 1);
            foreach (float y in new[] { -86f, -66, -46 })
                paper.Lay(Shape.Circle(-40, y, 4), brass, 1);
        }
        foreach (var (x, size) in new[] { (-44f, 21f), (44f, 17f) })
        {
            // A centre at height -size puts the rim on the ground whatever the size: the wheel of
            // 21 sits at y -21, the one of 17 at -17.
            paper.Lay(Shape.Gear(x, -size, size, 9), brass, 5);
            paper.Lay(Shape.Circle(x, -size, size * 0.4f), iron, 1);
        }
        // Here was the third wheel; a spring does what it can.
        paper.Line(Shape.Curve("2,-18 14,-14 -2,-10 14,-6 4,-2"), iron, 4);
        paper.Lay(Shape.Circle(22, -100, 25), tin.Shade(0.14f), 5);
        paper.Lay(Shape.Circle(23, -99, 16), Hue.Of("#F2A0A8"), 1);
        paper.Eye(52, -66, 13, Hue.Crimson, 0.2f);
        paper.Lid(52, -66, 15, 18, iron);
        paper.Lay(Shape.Circle(96, -34, 9), Hue.Scarlet, 3);
        paper.Lay(Shape.Corners(74, -20, 84, -21, 82, -6, 76, -6), Hue.Cream, 1);
        foreach (var (x, y, size) in new[] { (106f, -62f, 13f), (90f, -82f, 8f) })
            paper.Lay(Shape.Star(x, y, size, 4, 0.3f), Hue.Of("#FFE86A"), 2);
    });

    /// <summary>A bald giant of boiler plates with the station's clock for a face.</summary>
    public static readonly Creature Giant = new(414, new(12, -212), 100, paper =>
    {
        SKColor plate = Hue.Of("#6E5A8C"),
            red = Hue.Of("#C2452F"),
            steam = Hue.Of("#EAF2F6");
        foreach (var (x, y, size) in new[] { (-112f, -272f, 0.62f), (-146f, -252f, 0.42f), (118f, -284f, 0.5f) })
            People.Toys.Cloud(paper, x, y, size, steam);
        foreach (float x in new[] { -84f, 92 })
        {
            // The chimneys end at y -180, behind the shoulder discs of radius 28 laid later around
            // (-90, -168) and (90, -168). Moving a shoulder can bare a cut end.
            paper.Lay(Shape.Box(x - 12, -250, 24, 70, 3), iron, 5);
            paper.Lay(Shape.Box(x - 17, -256, 34, 12, 3), brass, 3);
        }
        foreach (float x in new[] { -46f, 50 })
        {
            paper.Lay(Shape.Box(x - 21, -58, 42, 46, 4), plate.Shade(0.2f), 5);
            paper.Lay(Shape.Blob($"{x - 34},0! {x - 30},-20 {x + 28},-20 {x + 38},0!"), iron, 4);
        }
        foreach (int side in new[] { -1, 1 })
        {
            // Pistons in place of arms: one drawn back, one thrust out.
            SKPoint shoulder = new(side * 90, -168),
                elbow = new(side * 142, -128),
                fist = side < 0 ? new(-150, -62) : new(164, -74);
            paper.Lay(Strip.Of([shoulder, elbow], [20, 17]), red, 6);
            paper.Lay(Strip.Of([elbow, fist], [8, 8]), Stock.Silver, 4);
            // The sleeve hides the first half of the silver rod. On the left, elbow (-142, -128)
            // and fist (-150, -62) give a sleeve end at (-146, -95).
            paper.Lay(Strip.Of([elbow, elbow.Towards(fist, 0.5f)], [16, 15]), plate, 4);
            paper.Lay(Shape.Circle(elbow.X, elbow.Y, 18), Stock.Gold, 4);
            paper.Lay(Shape.Box(fist.X - 29, fist.Y - 22, 58, 48, 12), red, 6);
            // Fingers are 14 wide and start 17 apart, at -24, -7 and 10 from the fist's centre,
            // leaving gaps of 3 and a margin of 5 at both edges.
            for (int i = 0; i < 3; i++)
                paper.Lay(Shape.Box(fist.X - 24 + i * 17, fist.Y + 2, 14, 22, 5), red.Lit(0.14f), 3);
            paper.Lay(Shape.Circle(shoulder.X, shoulder.Y, 28), plate.Lit(0.1f), 6);
        }
        using var belly = Shape.Blob("-96,-170! -106,-110 -84,-46! 84,-46! 108,-110 98,-170! 50,-196 -50,-196");
        paper.Lay(belly, plate, 9);
        using (paper.Within(belly))
        {
            paper.Lay(Strip.Of("-120,-132 0,-122 120,-132", 7, 7, 7), Stock.Copper, 3);
            paper.Lay(Strip.Of("-120,-62 0,-54 120,-62", 7, 7, 7), Stock.Copper, 3);
            // The rivets follow the sag of the upper copper belt: the middle one (i = 4) lies at y
            // -125, the outer ones at -131.4.
            for (int i = 0; i < 9; i++)
                paper.Lay(Shape.Circle(-96 + i * 24, -125 + MathF.Abs(i - 4) * -1.6f, 3.6f), brass, 1);
        }
        paper.Lay(Shape.Box(-34, -114, 68, 46, 10), iron, 5);
        paper.Lay(Shape.Box(-27, -107, 54, 32, 7), Hue.Of("#FF9A3C"), 0);
        paper.Lay(Shape.Blob("-24,-75! -14,-98 -4,-84! 4,-102 12,-84! 20,-94 24,-75!"), Hue.Of("#FFE07A"), 1);
        // Bald above, and always on time.
        paper.Lay(Shape.Blob("-72,-206 -66,-274 0,-306 66,-274 78,-206 50,-148 0,-138 -46,-148"), plate.Lit(0.16f), 9);
        paper.Lay(Shape.Oval(-20, -284, 20, 9), SKColors.White.Fade(0.9f), 0);
        paper.Lay(Shape.Circle(8, -212, 57), Stock.Gold, 6);
        paper.Lay(Shape.Circle(8, -212, 48), Hue.Of("#FFF6DC"), 2);
        for (int i = 0; i < 12; i++)
        {
            // Steps of 30 degrees begin at three o'clock and run clockwise, because y grows
            // downwards. Steps 0, 3, 6 and 9 are the quarters and get the larger dot.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            paper.Flat(Shape.Circle(8 + cos * 41, -212 + sin * 41, i % 3 == 0 ? 4.6f : 2.6f), iron);
        }
        foreach (float x in new[] { -10f, 28 })
        {
            paper.Flat(Shape.Circle(x, -222, 8.4f), Hue.Ink);
            paper.Flat(Shape.Circle(x + 2, -224, 2.8f), SKColors.White);
            // The inner ends are the low ones, -232 against -240, so the two brows mirror each
            // other in a frown.
            paper.Lay(Strip.Of([new(x - 12, x < 0 ? -240 : -232), new(x + 12, x < 0 ? -232 : -240)], [4.6f, 4.6f]), iron, 1);
        }
        paper.Lay(Strip.Of("8,-208 -22,-190", 4.4f, 0), red, 2);
        paper.Lay(Strip.Of("8,-208 42,-188", 4.4f, 0), red, 2);
        paper.Lay(Shape.Circle(8, -208, 6), brass, 1);
    }) { Zoom = 0.94f };
}
