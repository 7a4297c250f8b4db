/*
 * Paints the dressing room as one picture, in layers from back to front. Draw fixes the order and
 * the places, and the other methods paint one part each. Parts called inside paper.At count from
 * their own 0,0, so they can be moved without touching their numbers. What is laid later covers
 * what is there, so the order of calls is part of the picture.
 */
using Orvane.Content.Pictures.Things;
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Backstage;

/// <summary>The troupe's room at night: costumes at the left, arms at the right, a round window between them, and a rug to stand on.</summary>
static class DressingRoom
{
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT,
        MIDDLE = WIDTH / 2,
        FLOOR = 850;

    static readonly SKColor wood = Hue.Of("#8A5238"),
        lamp = Hue.Of("#FFD27A");

    /// <summary>
    /// Costumes takes 0, 1 and 2 for the robes and 2, 3 and 4 for their sashes, so the order
    /// decides which cloths meet.
    /// </summary>
    static readonly Stock[] cloths =
    [
        Stock.Printed(Hue.Of("#7A4B96"), Pattern.Hemp, scale: 0.6f),
        Stock.Printed(Hue.Of("#F2B765"), Pattern.Checks, Hue.Of("#FFD79A"), 0.6f),
        Stock.Printed(Hue.Of("#C8434A"), Pattern.Flowers, Hue.Of("#F2A3A0"), 0.6f),
        Stock.Printed(Hue.Of("#FFF0DA"), Pattern.Dots, Hue.Of("#E8909C"), 0.7f),
        Stock.Printed(Hue.Jade, Pattern.Waves, scale: 0.7f),
    ];

    public static void Draw(Paper paper)
    {
        Wall(paper);
        Window(paper, MIDDLE, 452, 158);
        using (paper.At(0, 372))
            Costumes(paper);
        using (paper.At(WIDTH - 190, 372))
            Arms(paper);
        Floor(paper);
        // A trunk's 0,0 is the middle of its foot, so this one stands 62 below the floor's far
        // edge. Its body reaches 84 to each side, so the picture's edge cuts it: 64 - 84 = -20.
        using (paper.At(64, FLOOR + 62))
            Trunk(paper, Hue.Crimson);
        using (paper.At(WIDTH - 58, FLOOR + 54, 0.9f, 0, true))
            Trunk(paper, Hue.Violet);
        Beam(paper);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), MIDDLE, 720, 860, 0.3f, 0.6f);
    }

    static void Wall(Paper paper)
    {
        paper.Lay(Box(0, 0, WIDTH, FLOOR), Stock.Printed(Hue.Of("#1D5C74"), Pattern.Waves, Hue.Of("#2A7088"), 1.2f), 0, 0);
        // Bars start at -4 and are WIDTH + 8 long, so that their ends fall outside the picture.
        paper.Lay(Box(-4, 690, WIDTH + 8, FLOOR - 690), wood.Shade(0.3f), 7);
        // Panels 106 wide at steps of 118 leave gaps of 12; the last one ends at 12 + 590 + 106 =
        // 708.
        for (int i = 0; i < 6; i++)
            paper.Lay(Ticket(12 + i * 118, 712, 106, 116, 12), Stock.Printed(wood.Shade(0.08f), Pattern.Lattice, scale: 0.6f), 3);
        paper.Lay(Box(-4, 684, WIDTH + 8, 10), Stock.Gold, 4);
    }

    static void Window(Paper paper, float x, float y, float radius)
    {
        paper.Trim(Circle(x, y, radius + 18), wood, Stock.Gold, 4, 10);
        using var glass = Circle(x, y, radius);
        paper.Lay(glass, Stock.Printed(Hue.Of("#34307A"), Pattern.Stars, Hue.Of("#5A54A4"), 0.9f), 0, 0, 0.3f);
        // The hills and the branch reach farther out than the radius of 158, the hills as far as
        // 200, and are cut off at the glass.
        using (paper.Within(glass))
        {
            paper.Glow(x + 22, y - 28, 170, lamp, 0.7f);
            paper.Lay(Circle(x + 22, y - 28, 84), Stock.Printed(Hue.Of("#FFF0B8"), Pattern.Hemp, Hue.Of("#F6DC94"), 0.8f), 4);
            using (paper.At(x, y))
            {
                paper.Lay(Blob("-190,40! -150,12 -110,18 -76,-4 -36,16 6,20 22,40!"), Hue.Of("#B87AA8"), 5);
                paper.Lay(Blob("10,86! 40,60 84,62 118,40 160,56 200,86!"), Hue.Of("#D88FA8"), 5);
                paper.Lay(Strip.Of("-170,-40 -110,-74 -50,-92 -6,-132", 7, 6, 4, 1), Hue.Of("#4A2438"), 4);
                var chance = new Chance(8);
                // The flowers follow the branch: from -146,-52 each stands 13 farther right and 7
                // higher, up to -16,-122, before chance shifts it by up to 22. Each takes its
                // height from chance first and its size second; swapping the two would change the
                // whole row.
                for (int i = 0; i < 11; i++)
                    paper.Lay(
                        Flower(-146 + i * 13, -52 - i * 7 + chance.Between(-22, 22), chance.Between(10, 16), 5, i * 31),
                        Hue.Of(i % 2 == 0 ? "#FFC4D2" : "#F79AB6"),
                        3
                    );
            }
        }
        // A ring from 154 to 161 for the radius of 158, which hides the cut edge of the view. It
        // has to stay outside the clip above, or its outer 3 would be lost.
        paper.Lay(Circle(x, y, radius + 3).Without(Circle(x, y, radius - 4)), Stock.Gold, 5);
    }

    static void Costumes(Paper paper)
    {
        paper.Lay(Box(-10, 0, 196, 10, 5), Stock.Gold, 5);
        paper.Lay(Circle(186, 5, 10), Stock.Gold, 4);
        // Robes are 132 wide at the sleeves but hang only 54 apart, so each covers part of the one
        // before. They lean by -2, 0 and 2.
        for (int i = 0; i < 3; i++)
            using (paper.At(10 + i * 54, 8, 1, i * 2 - 2))
            {
                paper.Line(Curve("0,24 0,2 6,-8 12,-2"), Hue.Gold, 3);
                paper.Lay(
                    Blob("-16,20! 16,20! 62,36! 66,128 56,140! 34,136! 36,250! -36,250! -34,136! -56,140! -66,128 -62,36!"),
                    cloths[i],
                    8
                );
                paper.Lay(Strip.Of("-14,20 0,58 12,92", 5, 5, 4), Hue.Cream, 2);
                paper.Lay(Strip.Of("14,20 2,54", 5, 4), Hue.Cream, 2);
                paper.Lay(Box(-35, 96, 70, 26, 3), cloths[(i + 2) % cloths.Length], 3);
                paper.Bow(0, 108, 20, Stock.Gold, Hue.Crimson);
            }
    }

    static void Arms(Paper paper)
    {
        paper.Trim(Ticket(22, -6, 190, 280, 16), Stock.Printed(Hue.Wine, Pattern.Hemp, scale: 0.7f), Stock.Gold, 3, 8);
        Action<Paper>[] arms = [Hafts.Spears[3], Blades.Swords[3], Hafts.Staffs[1]];
        for (int i = 0; i < arms.Length; i++)
            using (paper.At(58 + i * 54, 132, 1.8f))
                arms[i](paper);
        // Laid after the arms, so that whatever of them reaches down to 206 passes behind the bar.
        paper.Lay(Box(14, 206, 200, 14, 4), wood, 5);
    }

    static void Floor(Paper paper)
    {
        // Each plank is 50 wide at the far edge and 124 at the near one, which makes the floor run
        // towards the viewer. Nine lie on each side of the middle. For a negative odd i, i % 2 is
        // -1, which is not 0 either, so the two colours keep alternating across the middle.
        for (int i = -9; i < 9; i++)
        {
            float far = MIDDLE + i * 50,
                near = MIDDLE + i * 124;
            using var plank = Corners(far, FLOOR, far + 50, FLOOR, near + 124, HEIGHT, near, HEIGHT);
            paper.Lay(plank, Hue.Of(i % 2 == 0 ? "#C98A5A" : "#BB7C50"), 2, 1.2f, 0.2f);
        }
        // Covers the seam where the wall ends and the planks begin, so it must follow both.
        paper.Lay(Box(-4, FLOOR - 12, WIDTH + 8, 16), wood.Shade(0.4f), 7);
        paper.Trim(Oval(MIDDLE, 960, 384, 96), Stock.Printed(Hue.Crimson, Pattern.Waves, Hue.Of("#C94A55"), 0.8f), Stock.Gold, 5, 5);
        paper.Line(Oval(MIDDLE, 958, 352, 80), Hue.Cream.Fade(0.7f), 2.5f);
    }

    static void Trunk(Paper paper, SKColor color)
    {
        paper.Lay(Box(-84, -84, 168, 84, 6), Stock.Printed(color, Pattern.Scales, scale: 0.6f), 8);
        paper.Lay(Blob("-88,-82! -80,-116 0,-126 80,-116 88,-82!"), color.Lit(0.15f), 5);
        // These are left edges: bands of 12 from -58 and from 46 lie evenly about the middle.
        foreach (float x in new[] { -58f, 46f })
            paper.Lay(Box(x, -122, 12, 122, 2), Stock.Gold, 2);
        paper.Lay(Plate(-13, -94, 26, 30, 6), Stock.Gold, 3);
    }

    /// <summary>The ceiling, with short curtains and a string of lanterns below it.</summary>
    static void Beam(Paper paper)
    {
        paper.Lay(Box(-4, 0, WIDTH + 8, 160), Stock.Printed(Hue.Of("#2A2250"), Pattern.Lattice, Hue.Of("#3A3068")), 0, 0);
        for (int i = 0; i < 8; i++)
        {
            float left = i * 90 + 2;
            paper.Lay(Box(left, 150, 86, 84, 4), Stock.Printed(Hue.Night, Pattern.Arrows, Hue.Of("#3C3C86"), 0.6f), 8);
            paper.Lay(Box(left, 222, 86, 5), Stock.Gold, 1);
        }
        // Hides the upper ends of the curtains, which begin at 150.
        paper.Lay(Box(-4, 132, WIDTH + 8, 26), wood, 8);
        // The height of the cord at x. One full turn of the sine over WIDTH, taken without its
        // sign, gives two bows: 240 at the ends and in the middle, 274 at one and three quarters.
        // Cord and lanterns both ask here, so the lanterns stay on the cord when the bows change.
        static float Sag(float x) => 240 + 34 * MathF.Abs(MathF.Sin(x / WIDTH * MathF.Tau));
        paper.Line(Curve([.. Enumerable.Range(0, 25).Select(i => new Knot(i * 30, Sag(i * 30)))]), Hue.Of("#E8C890"), 2.5f);
        // No lantern hangs between 216 and 504, which leaves the middle of the window free.
        foreach (var (i, x) in new[] { 48f, 132, 216, 504, 588, 672 }.Index())
            using (paper.At(x, Sag(x)))
                Lantern(paper, Hue.Of(i % 2 == 0 ? "#FF8A54" : "#FFD064"));
    }

    static void Lantern(Paper paper, SKColor color)
    {
        paper.Glow(0, 36, 74, lamp, 0.55f);
        paper.Lay(Oval(0, 36, 24, 28), color, 4, light: 0.25f);
        paper.Flat(Oval(0, 36, 11, 24), Hue.Cream.Fade(0.55f));
        // The ribs end at 21, just within the paper, whose half width at 24 and 48 is about 21.7.
        foreach (float y in new[] { 24f, 36, 48 })
            paper.Line(Curve([new(-21, y), new(0, y + 3), new(21, y)]), color.Shade(0.3f).Fade(0.6f), 1.2f);
        paper.Lay(Box(-11, 4, 22, 8, 2), Hue.Wine, 2);
        paper.Lay(Box(-11, 60, 22, 8, 2), Hue.Wine, 2);
    }
}
