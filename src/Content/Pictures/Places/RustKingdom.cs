/*
 * Paints a castle hall of thrones as a Backdrop with far towers, a middle row of castle, thrones
 * and banners, and a tiled floor with a carpet. Castle and Throne draw around a local origin at
 * their foot, with up as negative y, and callers place them through paper.At. Tower instead takes
 * its position and foot as arguments, which lets it serve both the skyline and the castle. Within
 * each callback later sheets cover earlier ones, so the order of calls is part of the picture.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A castle with ever more thrones and no king.</summary>
static class RustKingdom
{
    static readonly SKColor rust = Hue.Of("#C0643C"),
        wall = Hue.Of("#D98A5A"),
        dark = Hue.Of("#6A2C3C");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#4A2040 #843A50 #C86048 #F0A05A #FFD890",
        Wing = Hue.Of("#5A1F30"),
        Distance = paper =>
        {
            paper.Disc(300, 430, 90, "#FFE6B0", 0.8f);
            paper.Cloud(760, 290, 1, "#B5584E", 2);
            paper.Cloud(200, 300, 0.7f, "#C96A50", 1);
            foreach (
                var (x, width, height) in new[]
                {
                    (160f, 70f, 180f),
                    (250f, 50f, 130f),
                    (690f, 60f, 170f),
                    (780f, 80f, 220f),
                    (850f, 50f, 140f),
                }
            )
                Tower(paper, x, 580, width, height, Hue.Of("#B8604E"));
            // The hill follows the towers so that it overlaps their feet, which stand at 580.
            paper.Hill(7, 552, 10, Hue.Of("#A34C48"), 9);
        },
        Middle = paper =>
        {
            using (paper.At(490, 600, 1.85f))
                Castle(paper);
            // The second value is a sign that Throne turns into a tilt of 3 degrees, so the left
            // and right thrones lean opposite ways.
            foreach (var (x, side) in new[] { (222f, 1f), (750f, -1f) })
                using (paper.At(x, 604, 1.1f))
                    Throne(paper, side);
            foreach (var (x, color) in new[] { (180f, "#8E2440"), (800f, "#3F7A78") })
            {
                // Moths dined on the banners.
                using var cloth = Shape
                    .Blob($"{x - 30},250! {x + 30},250! {x + 28},420! {x + 10},396! {x - 2},430! {x - 14},402! {x - 28},416!")
                    .Op(Shape.Circle(x + 10, 330, 9), SKPathOp.Difference)
                    .Op(Shape.Circle(x - 12, 370, 6), SKPathOp.Difference);
                paper.Lay(Shape.Box(x - 4, 240, 8, 350), Hue.Wood, 5);
                paper.Lay(cloth, Stock.Printed(Hue.Of(color), Pattern.Waves, scale: 0.9f), 6);
                paper.Lay(
                    Shape.Blob($"{x - 18},300! {x - 22},276! {x - 8},288! {x},270! {x + 8},288! {x + 22},276! {x + 18},300!"),
                    Stock.Gold,
                    2
                );
            }
        },
        Ground = paper =>
        {
            paper.Lay(Shape.Box(-40, 590, 1040, 1100), Hue.Of("#7A3A44"), 10);
            // Addition binds tighter than &, so the test is the parity of i + row and gives a
            // checkerboard. For row 1, i 2 the sum 3 is odd and picks the darker tile, and (10 +
            // 3) % 6 = 1 shades it by 0.03.
            paper.Tiles(130, (row, i) => Hue.Of((i + row & 1) == 0 ? "#C98560" : "#B87458").Shade((i * 5 + row * 3) % 6 * 0.03f), true);
            paper.Lay(
                Shape.Corners(430, 592, 550, 592, 760, 1640, 200, 1640),
                Stock.Printed(Hue.Of("#9C2C44"), Pattern.Flowers, Hue.Of("#B5475A"), 1.5f),
                4
            );
            // The copper strips run just inside the carpet's edges: 6 wide at the top and 28 at
            // the bottom, in step with the carpet widening from 120 to 560. The centre moves from
            // 490 to 480 on the way down, as the carpet's does. Change both shapes together.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(
                    Shape.Corners(490 + side * 54, 592, 490 + side * 60, 592, 480 + side * 280, 1640, 480 + side * 252, 1640),
                    Stock.Copper,
                    1
                );
            var chance = new Chance(21);
            // Each scrap takes its draws in a fixed order: x, y, size, turn, then colour. Adding,
            // removing or swapping a draw changes the scraps that follow.
            for (int i = 0; i < 32; i++)
                using (paper.At(chance.Between(150, 810), chance.Between(610, 1150), chance.Between(0.3f, 0.62f), chance.Between(0, 360)))
                    paper.Lay(
                        Shape.Blob("0,-24! 13,-6 9,12 0,24! -9,12 -13,-6"),
                        chance.Pick([rust, Hue.Of("#E89A4A"), Hue.Of("#8E3A3C")]),
                        5
                    );
            foreach (var (x, y, size) in new[] { (206f, 800f, 1.25f), (778f, 850f, 1.4f) })
                using (paper.At(x, y, size))
                    Throne(paper, x < 480 ? 1 : -1);
        },
    };

    /// <summary>The castle under its tilted crown.</summary>
    public static void Castle(Paper paper)
    {
        // Outer towers come first, then the inner pair, then the wall, which hides the lower inner
        // halves. The inner towers rise to 132 and 124, so their tops still show above the wall's
        // 110.
        foreach (var (x, width, height) in new[] { (-76f, 30f, 104f), (76f, 30f, 112f), (-44f, 34f, 132f), (46f, 34f, 124f) })
            Tower(paper, x, 0, width, height, wall.Shade(0.08f));
        paper.Lay(Shape.Box(-52, -110, 104, 112), Stock.Printed(wall, Pattern.Checks, wall.Lit(0.08f), 0.5f), 7);
        // Five merlons of 14 at a pitch of 22.5 fill the wall exactly: the last spans 38 to 52,
        // flush with its right edge.
        for (int i = 0; i < 5; i++)
            paper.Lay(Shape.Box(-52 + i * 22.5f, -120, 14, 14), wall.Lit(0.12f), 2);
        // The gate leads to flowers.
        paper.Lay(Shape.Blob("-24,2! -24,-44 0,-66 24,-44 24,2!"), dark, 3);
        paper.Lay(Shape.Blob("-18,2! -18,-42 0,-57 18,-42 18,2!"), Hue.Of("#CDEBD0"), 1, light: 0.3f);
        foreach (var (x, y, color) in new[] { (-10f, -6f, "#F0788C"), (3f, -12f, "#FFD46A"), (11f, -4f, "#8A5CB8"), (-3f, -2f, "#FFF1D2") })
            paper.Lay(Shape.Flower(x, y, 7), Hue.Of(color), 1, 0.8f);
        foreach (float x in new[] { -36f, 36 })
            paper.Lay(Shape.Blob($"{x - 6},-66! {x - 6},-82 {x},-89 {x + 6},-82 {x + 6},-66!"), Hue.Of("#FFD46A"), 1);
        // The crown has its own tilted space inside the castle's, so band and jewels lean with it.
        // It is laid last to sit over the battlements.
        using (paper.At(3, -142, 1.24f, -11))
        {
            paper.Lay(Shape.Blob("-52,22! -62,-26! -32,-4! 0,-42! 32,-4! 62,-26! 52,22! 0,32"), Stock.Copper, 7);
            paper.Lay(Shape.Blob("-50,12! 0,24 50,12! 50,21! 0,32 -50,21!"), dark, 1);
            foreach (var (x, y, color) in new[] { (-28f, 8f, "#3F9A8C"), (0f, 10f, "#D8343C"), (28f, 8f, "#3F9A8C") })
                paper.Lay(Shape.Circle(x, y, 6.4f), Hue.Of(color), 2);
        }
    }

    static void Tower(Paper paper, float x, float foot, float width, float height, SKColor color)
    {
        // The body reaches 3 below the foot, so a tower does not end exactly on its ground line.
        paper.Lay(Shape.Box(x - width / 2, foot - height, width, height + 3), color, 6, light: 0.24f);
        // The merlons start at 0, 0.38 and 0.76 of a strip 6 wider than the tower, and each takes
        // 0.24 of it, so the last ends exactly at the strip's end. For width 70 the strip is 76
        // and they start at 0, 28.9 and 57.8, overhanging by 3 on both sides.
        for (int i = 0; i < 3; i++)
            paper.Lay(
                Shape.Box(x - width / 2 - 3 + i * (width + 6) * 0.38f, foot - height - width * 0.2f, (width + 6) * 0.24f, width * 0.24f),
                color.Lit(0.1f),
                2
            );
        // The window is measured from the top and scaled by width alone, so a taller tower keeps
        // the same window. Width 50 and height 130 on foot 580 give a top of 450 and a window from
        // 467 to 490.
        paper.Lay(
            Shape.Blob(
                $"{x - width * 0.12f},{foot - height + width * 0.8f}! {x - width * 0.12f},{foot - height + width * 0.46f} {x},{foot - height + width * 0.34f} {x + width * 0.12f},{foot - height + width * 0.46f} {x + width * 0.12f},{foot - height + width * 0.8f}!"
            ),
            Hue.Of("#FFC86A"),
            0
        );
    }

    static void Throne(Paper paper, float side)
    {
        using (paper.At(0, 0, 1, side * 3))
        {
            paper.Lay(Shape.Blob("-36,-70! -40,-138 -22,-150! -14,-138 0,-162! 14,-138 22,-150! 40,-138 36,-70!"), Stock.Copper, 7);
            paper.Lay(
                Shape.Blob("-25,-70! -27,-124 0,-138 27,-124 25,-70!"),
                Stock.Printed(Hue.Of("#8E2440"), Pattern.Lattice, scale: 0.5f),
                2
            );
            foreach (int arm in new[] { -1, 1 })
                paper.Lay(Shape.Box(arm * 38 - 7, -86, 14, 88, 4), rust, 5);
            // The seat comes after the arms because it is 3 wider than the space between them on
            // either side and covers their inner edges.
            paper.Lay(Shape.Box(-34, -54, 68, 22, 5), Hue.Of("#B5303C"), 4);
            paper.Lay(Shape.Box(-32, -34, 64, 34, 2), rust.Shade(0.2f), 3);
        }
    }
}
