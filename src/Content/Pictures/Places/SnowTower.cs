/*
 * Paints a snowy bell tower above clouds as a Backdrop, with sun and cloud rows far off, conifers
 * and the tower in the middle, and drifts, a path and frozen letters in front. Tower and Letter
 * draw around a local origin placed by paper.At, while the snow on trees and stones is worked out
 * in page coordinates. Tower calls Ring before and after its own body, so that the snow rings pass
 * around it. Later sheets cover earlier ones.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A bell tower above the clouds; each stroke falls as a ring of snow.</summary>
static class SnowTower
{
    static readonly SKColor snow = Hue.Of("#F4FAFF"),
        ice = Hue.Of("#BFD8F4"),
        stone = Hue.Of("#8FA6D6"),
        slate = Hue.Of("#4A5CA8");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#24306E #3E549C #7C98D0 #C9DCF4 #FFF0DC",
        Wing = Hue.Of("#263468"),
        Distance = paper =>
        {
            paper.Disc(700, 360, 60, "#FFF8E4");
            paper.Hill(3, 500, 60, Hue.Of("#8AA4D8"), 8, true);
            // Each row lies 34 lower and 70 further right than the one before, so gaps do not line
            // up, and it is lighter because it is nearer.
            for (int row = 0; row < 3; row++)
            for (int i = 0; i < 6; i++)
                paper.Cloud(
                    i * 190 + row * 70 - 20,
                    500 + row * 34,
                    1.05f,
                    row == 0 ? "#B4CBEC"
                        : row == 1 ? "#CFE0F4"
                        : "#E6F0FA",
                    (i + row) % 3
                );
        },
        Middle = paper =>
        {
            foreach (var (x, size) in new[] { (200f, 1.35f), (290f, 0.9f), (702f, 1f), (784f, 1.4f) })
            {
                TownSky.Conifer(paper, x, 600, size, Hue.Of("#5F8FB0"));
                // Each value is a height above the tree's foot at 600, which must match the foot
                // given to Conifer. The caps narrow upwards, with half widths of 38, 27.8 and 17.6
                // before scaling. At size 1 and height 94 the cap's left corner lies at 522 and
                // its peak at 472.
                foreach (float y in new[] { 60f, 94, 128 })
                    paper.Lay(
                        Shape.Blob(
                            $"{x - (38 - (y - 60) * 0.3f) * size},{600 - y * size + 16 * size}! {x},{600 - y * size - 34 * size}! {x + 14 * size},{600 - y * size} {x - 10 * size},{600 - y * size + 4 * size}"
                        ),
                        snow,
                        2
                    );
            }
            using (paper.At(500, 606, 1.85f))
                Tower(paper);
        },
        Ground = paper =>
        {
            paper.Hill(4, 590, 7, Stock.Printed(Hue.Of("#C6DAF2"), Pattern.Hemp, SKColors.White.Fade(0.5f), 0.8f));
            paper.Hill(6, 668, 12, Stock.Printed(Hue.Of("#D9E8F8"), Pattern.Hemp, SKColors.White.Fade(0.7f), 1.2f));
            paper.Path(Stock.Printed(Hue.Of("#B9CDEA"), Pattern.Scales, Hue.Of("#A8C0E2"), 1.5f));
            // The seal's colour follows the whole part of y: 812.7 becomes 812, which is even, so
            // the seal is pink.
            Land.Strew(8, 9, (x, y, size) => Letter(paper, x, y, size, Hue.Of((int)y % 2 == 0 ? "#F6B7B0" : "#FFE3A4")));
            foreach (var (x, y, size) in new[] { (220f, 790f, 1f), (760f, 900f, 1.2f) })
            {
                paper.Stone(x, y, size, Hue.Of("#8FA0CC"));
                // Offsets are multiplied by the stone's size, so the cap keeps its fit when the
                // stone is resized.
                paper.Lay(
                    Shape.Blob(
                        $"{x - 44 * size},{y - 18 * size}! {x - 16 * size},{y - 44 * size} {x + 20 * size},{y - 40 * size} {x + 44 * size},{y - 14 * size}! {x + 18 * size},{y - 20 * size} {x - 10 * size},{y - 14 * size}"
                    ),
                    snow,
                    2
                );
            }
        },
    };

    /// <summary>The slim tower with the great bell.</summary>
    public static void Tower(Paper paper)
    {
        // The far halves of the rings go down before the tower and the near halves after it. Both
        // loops need the same heights and widths, or the halves no longer meet.
        foreach (var (y, wide) in new[] { (-18f, 104f), (-84f, 84f) })
            Ring(paper, y, wide, true);
        paper.Lay(
            Shape.Corners(-25, -116, 25, -116, 34, 2, -34, 2),
            Stock.Printed(stone, Pattern.Checks, stone.Lit(0.1f), 0.5f),
            7,
            light: 0.3f
        );
        paper.Lay(Shape.Blob("-12,2! -12,-24 0,-36 12,-24 12,2!"), slate.Shade(0.3f), 2);
        foreach (float y in new[] { -60f, -88 })
            paper.Lay(Shape.Blob($"-5,{y + 9}! -5,{y - 3} 0,{y - 9} 5,{y - 3} 5,{y + 9}!"), Hue.Of("#FFE08A"), 1);
        paper.Lay(Shape.Box(-33, -122, 66, 10, 2), ice, 4);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side * 27 - 4, -166, 8, 46), stone, 3);
        paper.Lay(Shape.Blob("-7,-164! 7,-164! 15,-148 18,-132 25,-124! -25,-124! -18,-132 -15,-148"), Stock.Gold, 5);
        // The clapper is centred 2 below the bell's mouth at -124, so its lower part hangs out.
        paper.Lay(Shape.Circle(0, -122, 4.6f), Stock.Gold, 2);
        // The roof starts at -160 and is laid late to cover the tops of the posts at -166 and of
        // the bell at -164.
        paper.Lay(Shape.Blob("-42,-160! -18,-176 0,-206! 18,-176 42,-160!"), Stock.Printed(slate, Pattern.Scales, scale: 0.5f), 5);
        paper.Lay(Shape.Blob("-32,-166! -14,-180 0,-206! 8,-188 -4,-176 -16,-172"), snow, 1);
        foreach (var (y, wide) in new[] { (-18f, 104f), (-84f, 84f) })
            Ring(paper, y, wide, false);
        // Icicles hang from the ledge's lower edge at -112, with tips alternating between -98 and
        // -93.
        for (int i = 0; i < 5; i++)
            paper.Lay(Shape.Corners(-30 + i * 15 - 4, -112, -30 + i * 15 + 4, -112, -30 + i * 15, -98 + i % 2 * 5), snow, 1);
    }

    /// <summary>A ring of snow around the tower: the half behind it, or the one in front.</summary>
    static void Ring(Paper paper, float y, float wide, bool isBehind)
    {
        for (int i = 0; i < 11; i++)
        {
            // Eleven stars cover a half circle with both ends included; dividing by 10f keeps the
            // fraction that integer division would drop. Adding 180 makes the sine negative, which
            // lifts the far half. For i = 5 the front star lies at y + 13 and the one behind at y
            // - 13.
            var (sin, cos) = MathF.SinCos((i / 10f * 180 + (isBehind ? 180 : 0)) * MathF.PI / 180);
            paper.Lay(Shape.Star(cos * wide, y + sin * 13, isBehind ? 5.4f : 7.4f, 6, 0.4f), snow, 2, 0.8f);
        }
    }

    /// <summary>A letter that froze on its way.</summary>
    static void Letter(Paper paper, float x, float y, float size, SKColor seal)
    {
        // The tilt is taken from x, so a letter at the same place leans the same way each time, by
        // at most 24 degrees.
        using (paper.At(x, y, size * 0.8f, MathF.Sin(x) * 24))
        {
            paper.Lay(Shape.Box(-34, -24, 68, 46, 3), Stock.Glass(ice, 0.8f), 6);
            paper.Lay(Shape.Box(-27, -18, 54, 34, 2), Hue.Cream, 2);
            paper.Line(Shape.Curve("-25,-16 0,3 25,-16"), Hue.Of("#C9B8A0"), 2);
            paper.Lay(Shape.Circle(0, 1, 6), seal, 1);
        }
    }
}
