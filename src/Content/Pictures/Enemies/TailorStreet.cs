/*
 * Draws a crab with shears, a thread spider and a wolf of night cloth as sheets laid from back to
 * front, with the ground at y 0. Crab and NightWolf are fixed pictures, while the spider's shape
 * lives in Tangled, which Spider and a variant in Relatives call with their own four colours.
 * Shapes that are both filled and used to trim a pattern are kept in a using variable, since they
 * are needed twice. Moving a sheet up or down in the order changes what it hides.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>What crawls out of the tailors' drawers before sunrise.</summary>
static class TailorStreet
{
    /// <summary>A crab with shears for claws and a pin cushion on its back.</summary>
    public static readonly Creature Crab = new(276, new(0, -78), 80, paper =>
    {
        SKColor shell = Hue.Of("#D9573F");
        foreach (int side in new[] { -1, 1 })
        {
            // Knees step outwards and down, from (74, -54) to (100, -28) on the right, while the
            // feet stay at y -2. The last width of 0 makes the legs end in points. Their upper
            // ends vanish under the shell, which is laid later.
            for (int i = 0; i < 3; i++)
                paper.Lay(
                    Strip.Of(
                        [new(side * (34 + i * 8), -44), new(side * (74 + i * 13), -54 + i * 13), new(side * (82 + i * 12), -2)],
                        [8, 7, 0]
                    ),
                    shell.Shade(0.2f),
                    3
                );
            paper.Lay(Strip.Of([new(side * 52, -58), new(side * 90, -66), new(side * 98, -100)], [9, 10, 9]), shell, 4);
            // Moves the origin to the claw's pivot, so the blades and the gold screw below are
            // drawn around (0, 0).
            using (paper.At(side * 98, -112, 1, side * 6))
            {
                foreach (int blade in new[] { -1, 1 })
                {
                    // One outline serves both blades. They turn by 19 in opposite directions, and
                    // only blade -1 sets the final flag. The zeros keep the pivot set by the outer
                    // block.
                    using (paper.At(0, 0, 1, blade * 19, blade < 0))
                    {
                        paper.Lay(Shape.Blob("-3,8! 11,8! 13,-34 2,-72! -4,-34"), Stock.Silver, 4);
                        // Cutting the smaller circle out leaves a real opening, so whatever lies
                        // behind shows through the finger loop.
                        using var ring = Shape.Circle(8, 20, 14).Op(Shape.Circle(8, 20, 6), SKPathOp.Difference);
                        paper.Lay(ring, Hue.Ink, 3);
                    }
                }
                paper.Lay(Shape.Circle(0, 0, 6), Stock.Gold, 1);
            }
        }
        // The cushion sits where others have a shell.
        foreach (var (x, lean, color) in new[] { (-34f, -14f, Hue.Sky), (-12f, -5f, Hue.Gold), (14f, 6f, Hue.Cream), (36f, 15f, Hue.Rose) })
        {
            // The pins start at y -110, below the cushion's upper edge, and must come before the
            // cushion so that it hides their lower ends. A pin at x -34 with lean -14 has its head
            // at -48.
            paper.Line(Shape.Curve($"{x},-110 {x + lean},-148"), Hue.Of("#C9D3E6"), 3.4f);
            paper.Lay(Shape.Circle(x + lean, -150, 8), color, 2);
        }
        paper.Lay(
            Shape.Blob("-58,-84 -50,-118 -18,-128 18,-128 50,-118 58,-84 0,-72"),
            Stock.Printed(Hue.Of("#B03A68"), Pattern.Flowers, Hue.Of("#F2A3B8"), 0.55f),
            5
        );
        // The shell overlaps the lower part of the cushion, whose bottom edge would otherwise
        // show.
        paper.Lay(Shape.Blob("-74,-62 -58,-92 0,-100 58,-92 74,-62 52,-28 0,-20 -52,-28"), shell, 6);
        paper.Lay(Shape.Blob("-62,-50! 0,-38 62,-50! 46,-30 0,-23 -46,-30"), Hue.Of("#F6C79A"), 2);
        foreach (float x in new[] { -24f, 26 })
        {
            paper.Eye(x, -70, 16, Hue.Jade, 0.26f);
            paper.Lid(x, -70, 18, x < 0 ? 16 : -16, shell.Shade(0.25f));
        }
        paper.Line(Shape.Curve("-12,-42 2,-34 16,-42"), Hue.Ink, 4);
    }) { Zoom = 0.96f };

    public static readonly Creature Spider = Tangled(Hue.Of("#C9324A"), Hue.Of("#F08A7E"), Hue.Of("#DF5560"), Hue.Of("#8E1F40"));

    /// <summary>A spider of tangled thread on eight needles.</summary>
    public static Creature Tangled(SKColor thread, SKColor light, SKColor middle, SKColor dark) => new(270, new(4, -88), 66, paper =>
        {
            foreach (int side in new[] { -1, 1 })
                for (int i = 0; i < 4; i++)
                {
                    // The first leg has the highest knee and a foot at y -11; the last has its
                    // knee at -66 and its foot at -2. The lower legs are laid later, so they
                    // appear nearer.
                    SKPoint knee = new(side * (76 + i * 13), -150 + i * 28),
                        foot = new(side * (60 + i * 22), -2 - (3 - i) * 3);
                    paper.Lay(Strip.Of([new(side * 26, -90 + i * 6), knee], [4, 4.5f]), Stock.Silver, 3);
                    paper.Lay(Strip.Of([knee, foot], [5.5f, 0]), Stock.Silver, 3);
                    paper.Lay(Shape.Circle(knee.X, knee.Y, 6), Stock.Gold, 1);
                }
            // The loose end starts about 51 from the ball's centre, inside its radius of 58, so
            // the ball covers the start.
            paper.Lay(Strip.Of("-38,-54 -70,-26 -40,-14 -66,-4", 3, 3, 3, 2), thread, 2);
            using var ball = Shape.Circle(0, -88, 58);
            paper.Lay(ball, thread, 8);
            using (paper.Within(ball))
            {
                // Created inside the callback, so each drawing starts a new sequence instead of
                // carrying on from the last. The threads depend on the order of calls: another
                // draw from chance in the loop would shift the values that follow.
                var chance = new Chance(8);
                for (int i = 0; i < 26; i++)
                {
                    float turn = chance.Between(0, 180),
                        bend = chance.Between(-54, 54);
                    // Turns around the ball's centre. Strands run from -62 to 62, beyond the
                    // radius of 58, so their ends are trimmed at the rim. Because a strand crosses
                    // the whole ball, turns from 0 to 180 cover all directions.
                    using (paper.At(0, -88, 1, turn))
                        paper.Line(
                            Shape.Curve($"-62,{bend * 0.4f} 0,{bend} 62,{bend * 0.4f}"),
                            i % 3 == 0 ? light
                                : i % 3 == 1 ? dark
                                : middle,
                            4.4f
                        );
                }
            }
            foreach (
                var (x, y, size, color) in new[]
                {
                    (-20f, -92f, 19f, Hue.Of("#FFE6B0")),
                    (24f, -94f, 21f, Hue.Of("#FFE6B0")),
                    (-34f, -120f, 10f, Hue.Of("#7FD0D0")),
                    (42f, -122f, 10f, Hue.Of("#7FD0D0")),
                    (4f, -122f, 9f, Hue.Of("#7FD0D0")),
                }
            )
            {
                paper.Lay(Shape.Circle(x, y, size), color, 4);
                // Size picks the kind of eye: those of 9 and 10 get a single pupil and leave the
                // loop here, while those of 19 and 21 go on to the four holes of a button.
                if (size < 15)
                {
                    paper.Flat(Shape.Circle(x, y, 3.6f), Hue.Ink);
                    continue;
                }
                foreach (var (holeX, holeY) in new[] { (-5f, -5f), (6f, -5f), (-5f, 6f), (6f, 6f) })
                    paper.Flat(Shape.Circle(x + holeX, y + holeY, 3.8f), Hue.Ink);
            }
            foreach (float x in new[] { -8f, 12 })
                paper.Lay(Shape.Corners(x - 6, -64, x + 7, -64, x + 1, -46), Hue.Cream, 2);
        });

    /// <summary>A rag of the night that folded itself into a wolf.</summary>
    public static readonly Creature NightWolf = new(390, new(104, -158), 84, paper =>
    {
        SKColor night = Hue.Of("#40409A"),
            deep = Hue.Of("#2A2562"),
            pale = Hue.Of("#7A6ED0");
        Stock Sky(SKColor color) => Stock.Printed(color, Pattern.Stars, Hue.Of("#FFE48A"), 0.8f);
        // The corners are read as x, y pairs after the colour and lift. Leaving out one number
        // would pair up all the later ones wrongly.
        void Rag(SKColor color, float lift, params ReadOnlySpan<float> corners) => paper.Lay(Shape.Corners(corners), Sky(color), lift);
        // Legs that end as a cloth tears: in points.
        Rag(deep, 5, -86, -130, -40, -120, -64, -66, -52, -34, -70, 0, -80, -36, -100, -62);
        Rag(deep, 5, 60, -130, 104, -120, 96, -60, 116, -30, 108, 0, 88, -34, 74, -70);
        Rag(pale, 6, -98, -150, -132, -176, -168, -160, -188, -214, -158, -204, -148, -242, -116, -212, -78, -176);
        // The outline runs along the jagged back to (110, -170) and returns along the belly. It is
        // filled first and then trims the patches below.
        using var body = Shape.Corners(
            -118,
            -132,
            -92,
            -184,
            -66,
            -180,
            -52,
            -214,
            -28,
            -194,
            -6,
            -230,
            18,
            -200,
            46,
            -236,
            64,
            -198,
            110,
            -170,
            104,
            -110,
            70,
            -84,
            58,
            -104,
            34,
            -74,
            12,
            -100,
            -14,
            -70,
            -34,
            -98,
            -60,
            -72,
            -78,
            -96,
            -104,
            -84
        );
        paper.Lay(body, Sky(night), 9);
        using (paper.Within(body))
        {
            // The patches in this block reuse points of the body's outline, such as (-92, -184)
            // and (18, -200), so that the folds meet its peaks. Move those points in both places.
            Rag(pale, 3, -120, -130, -92, -184, -52, -214, -58, -140, -100, -84);
            Rag(deep, 3, -28, -194, 18, -200, 34, -140, 12, -100, -30, -130);
            Rag(pale, 3, 18, -200, 64, -198, 66, -140, 34, -140);
        }
        // The near legs wear the body's colour and lie over it; the deep ones were laid before the
        // body and so seem further away.
        Rag(night, 6, -122, -134, -66, -142, -44, -84, -72, -52, -36, 0, -84, -22, -100, -58, -132, -96);
        Rag(night, 6, 48, -134, 100, -126, 88, -66, 132, 0, 80, -26, 62, -66);
        foreach (var (x, y, size) in new[] { (-78f, -118f, 14f), (0f, -140f, 11f), (70f, -108f, 12f) })
            paper.Lay(Shape.Star(x, y, size, 4, 0.34f), Hue.Of("#FFF1B0"), 1);
        // It is all jaws.
        Rag(deep, 4, 54, -210, 52, -262, 96, -222);
        // The lower jaw, tongue and lower teeth come before the head, which then closes over their
        // upper edges.
        Rag(deep, 6, 82, -150, 118, -132, 176, -104, 148, -90, 104, -96, 74, -116);
        paper.Lay(Shape.Corners(92, -156, 176, -142, 138, -110, 100, -114), Hue.Of("#F59A4C"), 1);
        foreach (var (x, y) in new[] { (124f, -120f), (142f, -112f), (158f, -108f) })
            paper.Lay(Shape.Corners(x - 7, y, x + 7, y + 2, x + 3, y - 17), Hue.Cream, 1);
        Rag(night, 8, 36, -184, 64, -222, 78, -264, 104, -226, 142, -200, 192, -174, 186, -152, 130, -152, 84, -124, 48, -138);
        Rag(pale, 2, 64, -222, 78, -264, 104, -226, 96, -190, 52, -160, 40, -184);
        // Upper teeth follow the head because their roots at y -155 sit on its lower edge at -152.
        // They point down, the lower ones up.
        foreach (float x in new[] { 126f, 146, 168 })
            paper.Lay(Shape.Corners(x - 8, -155, x + 8, -154, x + 2, -134), Hue.Cream, 1);
        paper.Lay(Shape.Corners(100, -196, 138, -184, 118, -172, 98, -178), Hue.Of("#FFE05A"), 1);
        paper.Flat(Shape.Circle(118, -181, 4.6f), Hue.Ink);
        paper.Lay(Shape.Circle(188, -166, 8), Hue.Ink, 1);
    }) { Zoom = 0.93f };
}
