/*
 * Defines three independent Creatures, each with its whole picture in a single callback that takes
 * a Paper. They share no state, as colours and outlines are locals of the callback. The layering
 * runs broadly from back to front: limbs or spines, then the body outline, then markings held
 * inside it by Within, then the face. The outline is kept in a using variable because it is laid
 * once and then needed again as the mask.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>What drops out of the sea above the roofs, and what refuses to.</summary>
static class HangingSea
{
    /// <summary>A jellyfish the wrong way up: its rain falls upwards.</summary>
    public static readonly Creature Jellyfish = new(204, new(2, -58), 68, paper =>
    {
        SKColor pink = Hue.Of("#F0A0BC"),
            deep = Hue.Of("#9A5AA8");
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * 17,
                sway = i % 2 == 0 ? 9 : -9;
            // Roots at y -82 are laid before the bell and vanish under it. Tips rise from -158 at
            // the sides to -176 in the middle, where i = 3 makes the last term 3 * 6 = 18.
            paper.Lay(
                Strip.Of(
                    [
                        new(x * 0.8f, -82),
                        new(x + sway, -112),
                        new(x * 1.15f - sway, -136),
                        new(x * 1.25f + sway, -158 - (3 - Math.Abs(i - 3)) * 6),
                    ],
                    [7, 6, 5, 0]
                ),
                i % 2 == 0 ? pink : deep.Lit(0.25f),
                4
            );
        }
        // The point of each drop is at y + 9, below its round end at y - 8, so the tail trails
        // downwards and the drop seems to rise.
        foreach (var (x, y) in new[] { (-76f, -128f), (-52f, -168f), (0f, -176f), (50f, -164f), (78f, -120f), (-88f, -88f), (90f, -78f) })
            paper.Lay(Shape.Blob($"{x},{y + 9}! {x - 6},{y - 2} {x},{y - 8} {x + 6},{y - 2}"), Hue.Of("#6FC3E0"), 2);
        using var bell = Shape.Blob(
            "-76,-84! -60,-92 -40,-84! -20,-94 0,-84! 20,-94 40,-84! 60,-92 76,-84! 74,-44 44,-10 0,-2 -44,-10 -74,-44"
        );
        paper.Lay(bell, pink, 8);
        using (paper.Within(bell))
        {
            paper.Lay(Shape.Blob("-80,-30! -40,-20 0,-24 40,-20 80,-30! 80,10! -80,10!"), deep.Lit(0.12f), 3);
            foreach (var (x, y, size) in new[] { (-54f, -66f, 8f), (56f, -68f, 9f), (-40f, -28f, 6f), (44f, -30f, 7f), (0f, -14f, 8f) })
                paper.Lay(Shape.Circle(x, y, size), Hue.Of("#FFE0E8"), 1);
        }
        paper.Eye(-20, -58, 14, Hue.Violet, 0.2f, -0.2f);
        paper.Eye(24, -58, 14, Hue.Violet, 0.2f, -0.2f);
        // The middle point is the highest of the three, which turns the mouth down.
        paper.Line(Shape.Curve("-6,-36 3,-41 12,-36"), Hue.Ink, 4);
        paper.Blush(-42, -46, 8);
        paper.Blush(46, -46, 8);
    }) { Zoom = 0.96f };

    /// <summary>A puffer fish that has left all anger behind, and kept the spines.</summary>
    public static readonly Creature Monk = new(216, new(4, -86), 76, paper =>
    {
        SKColor ochre = Hue.Of("#E0A04A");
        paper.Spikes(0, -84, 58, 60, 150, 390, 17, 34, 11, Hue.Of("#B8683C"));
        paper.Lay(Shape.Blob("-60,-88! -96,-118 -100,-92! -88,-84 -102,-66! -84,-58"), Hue.Of("#D9573F"), 4);
        using var body = Shape.Blob("-70,-80 -58,-126 0,-148 58,-126 72,-80 58,-30 0,-8 -56,-30");
        paper.Lay(body, Stock.Printed(ochre, Pattern.Scales, scale: 0.75f), 7);
        using (paper.Within(body))
        {
            paper.Lay(Shape.Blob("-80,-58! -30,-72 30,-72 80,-58! 80,10! -80,10!"), Hue.Cream, 3);
            paper.Lay(
                Shape.Blob("-90,-92! -50,-84 10,-40 44,10! 4,10! -30,-30 -90,-54!"),
                Stock.Printed(Hue.Of("#7A3A7E"), Pattern.Checks, scale: 0.5f),
                4
            );
        }
        for (int i = 0; i < 11; i++)
        {
            // Beads follow the lower half of an ellipse, since a positive sine points down here.
            // The angle goes from 14 to 166 degrees, and bead 5 falls on exactly 90, at (0, -20),
            // so the large gold one hangs in the centre.
            var (sin, cos) = MathF.SinCos((14 + i * 15.2f) * MathF.PI / 180);
            paper.Lay(Shape.Circle(cos * 64, -66 + sin * 46, i == 5 ? 12 : 9), i == 5 ? Hue.Gold : Hue.Of("#6A2C44"), 3);
        }
        paper.Lay(Strip.Of("-2,-10 -4,0", 5, 7), Hue.Crimson, 2);
        foreach (float x in new[] { -20f, 30 })
        {
            paper.Line(Shape.Curve($"{x - 13},-98 {x},-90 {x + 13},-98"), Hue.Ink, 5);
            paper.Lay(Strip.Of([new(x - 13, -114), new(x + 13, -115)], [4, 4]), Hue.Cream, 1);
        }
        paper.Lay(Shape.Oval(8, -78, 11, 8), Hue.Of("#EE8A7A"), 2);
        paper.Line(Shape.Curve("0,-78 8,-76 16,-78"), Hue.Wine, 3);
        foreach (var (x, y) in new[] { (0f, -136f), (10f, -134f), (-4f, -127f), (12f, -126f) })
            paper.Flat(Shape.Circle(x + 2, y, 2.8f), ochre.Shade(0.45f));
        paper.Lay(Shape.Blob("62,-86! 92,-104 98,-84! 90,-70 68,-70!"), Hue.Of("#D9573F"), 4);
    });

    /// <summary>An octopus who hangs from the sea like a chandelier, with his debts in hand.</summary>
    public static readonly Creature Captain = new(420, new(6, -92), 104, paper =>
    {
        SKColor skin = Hue.Of("#C2435E"),
            cup = Hue.Of("#F6B7A8");
        // Four points per arm from root to tip, listed from the lowest left arm over the top to
        // the lowest right. The index also decides the arm's shade, the tilt of its bill and
        // whether it holds one.
        SKPoint[][] arms =
        [
            [new(-56, -130), new(-118, -160), new(-164, -120), new(-150, -70)],
            [new(-50, -146), new(-130, -214), new(-184, -190), new(-180, -140)],
            [new(-36, -156), new(-86, -240), new(-134, -268), new(-160, -236)],
            [new(-14, -160), new(-30, -236), new(-74, -290), new(-98, -268)],
            [new(14, -160), new(30, -236), new(72, -292), new(98, -270)],
            [new(36, -156), new(86, -240), new(134, -270), new(164, -240)],
            [new(50, -146), new(130, -210), new(184, -190), new(180, -140)],
            [new(56, -130), new(118, -156), new(160, -116), new(146, -64)],
        ];
        // Works outwards from the two middle arms, so that lower arms overlap the ones above them.
        var order = new[] { 3, 4, 2, 5, 1, 6, 0, 7 };
        foreach (int i in order)
        {
            paper.Lay(Strip.Of(arms[i], [24, 19, 14, 8], true), i % 2 == 0 ? skin : skin.Shade(0.14f), 6);
            for (int dot = 0; dot < 4; dot++)
            {
                // Suckers shrink from 5.4 to 3.6 and stop at 3 / 3.4, about 88% of the way from
                // the second point to the third.
                var at = arms[i][1].Towards(arms[i][2], dot / 3.4f);
                paper.Flat(Shape.Circle(at.X, at.Y + 5, 5.4f - dot * 0.6f), cup);
            }
            // Arm 0 stays empty-handed, and arm 7 is given the anchor after the loop.
            if (i is 0 or 7)
                continue;
            // Each arm holds a bill that has not been paid.
            var end = arms[i][3];
            // The tilt grows with the distance from the middle: -3.5 for arm 3, -17.5 for arm 1,
            // 17.5 for arm 6.
            using (paper.At(end.X, end.Y + 6, 1, (i - 3.5f) * 7))
            {
                paper.Lay(Shape.Corners(-17, -8, 17, -8, 15, 36, 8, 31, 0, 37, -8, 31, -16, 36), Hue.Cream, 4);
                // The third line is only 9 wide and ends at x -1, clear of the seal, which begins
                // at x 3.
                foreach (float y in new[] { 2f, 10, 18 })
                    paper.Flat(Shape.Box(-10, y, y > 15 ? 9 : 20, 3), Hue.Of("#A88A9C"));
                paper.Flat(Shape.Circle(8, 22, 5), Hue.Scarlet);
            }
        }
        // Hangs 6 below the tip of arm 7 at (146, -64), the same drop the bills get. The position
        // is written out here, so moving that arm means moving the anchor too.
        using (paper.At(146, -58, 1, 12))
        {
            using var ring = Shape.Circle(0, -12, 12).Op(Shape.Circle(0, -12, 6), SKPathOp.Difference);
            paper.Lay(ring, Stock.Gold, 3);
            paper.Lay(Shape.Box(-5, -4, 10, 50), Stock.Gold, 4);
            paper.Lay(Shape.Blob("-34,20! -38,34 0,58 38,34 34,20! 24,34 0,44 -24,34"), Stock.Gold, 4);
        }
        using var head = Shape.Blob("-70,-132 -50,-166 0,-176 50,-166 72,-132 84,-76 62,-22 0,-4 -62,-22 -82,-76");
        paper.Lay(head, skin, 10);
        using (paper.Within(head))
        {
            paper.Lay(Shape.Blob("-100,-40! -40,-24 40,-24 100,-40! 100,20! -100,20!"), skin.Shade(0.2f), 4);
            foreach (var (x, y, size) in new[] { (-56f, -52f, 10f), (60f, -56f, 9f), (-30f, -22f, 8f), (34f, -20f, 9f) })
                paper.Lay(Shape.Circle(x, y, size), cup, 1);
        }
        foreach (float x in new[] { -26f, 34 })
        {
            paper.Eye(x, -104, 20, Hue.Gold, 0.25f);
            paper.Lid(x, -104, 22, x < 0 ? 18 : -18, skin.Shade(0.35f));
        }
        paper.Lay(Shape.Oval(8, -66, 17, 14), cup, 4);
        paper.Flat(Shape.Oval(9, -66, 8, 7), Hue.Wine);
        // Hat, braid and star share one origin and one tilt, and come last to cover the top of the
        // head.
        using (paper.At(4, -164, 1, -5))
        {
            paper.Lay(Shape.Blob("-72,4! -60,-44 -20,-62 0,-50! 20,-62 60,-44 72,4! 36,-10 0,-6 -36,-10"), Hue.Of("#2A2C62"), 8);
            paper.Lay(Strip.Of("-70,2 -34,-12 0,-8 34,-12 70,2", 5, 5, 5, 5, 5), Stock.Gold, 3);
            paper.Lay(Shape.Star(0, -32, 13), Stock.Gold, 2);
        }
    }) { Zoom = 0.98f };
}
