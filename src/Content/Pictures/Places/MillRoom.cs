/*
 * Paints the inside of a mill as a Backdrop whose three callbacks each receive the paper: the
 * plank wall and windows in Distance, the machinery and sacks in Middle, the floor and spilled
 * flour in Ground. Sheets laid later cover earlier ones, so the order of calls decides what shows.
 * Sack is drawn around its own origin and placed by its callers through paper.At, while Steps uses
 * fixed page positions. Windows and posts mirror each other about x = 480.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Where the oldest windmill grinds: a great cogwheel, two stones, and flour on everything.</summary>
static class MillRoom
{
    static readonly SKColor wood = Hue.Of("#A8683F"),
        beam = Hue.Of("#6E3F33"),
        flour = Hue.Of("#FFF8E8"),
        linen = Hue.Of("#EBCFA0"),
        stone = Hue.Of("#A79BAE");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#3B2233 #5E3637 #8C5640 #B67A4C",
        Wing = Hue.Of("#6A3A34"),
        Distance = paper =>
        {
            // Planks start 72 apart but are 69 wide, so a seam of 3 stays open between them; the
            // last one spans 916 to 985.
            for (int i = 0; i < 14; i++)
                paper.Lay(
                    Shape.Box(i * 72 - 20, -40, 69, 680),
                    Stock.Printed(wood.Shade(0.3f + i % 3 * 0.06f), Pattern.Waves, scale: 0.8f),
                    3
                );
            foreach (float x in new[] { 236f, 724 })
                Window(paper, x, 366);
        },
        Middle = paper =>
        {
            foreach (float x in new[] { 140f, 780 })
                paper.Lay(Shape.Box(x, -40, 40, 640), beam, 9);
            paper.Lay(Shape.Box(-40, 236, 1040, 34), beam, 9);
            // The shaft comes down from the sails and turns the upper stone.
            paper.Lay(Shape.Box(464, -40, 32, 540), beam.Lit(0.2f), 8);
            // This wheel and the next have centres about 148 apart, while their radii add up to
            // 156, so the rims overlap and look engaged. Moving or resizing one means adjusting
            // the other.
            Wheel(paper, 480, 330, 104, 16, wood.Lit(0.25f));
            Wheel(paper, 618, 384, 52, 9, Hue.Of("#E0A24E"));
            paper.Lay(Shape.Blob("376,560! 584,560! 576,600! 384,600!"), beam, 8);
            paper.Lay(Shape.Box(384, 520, 192, 42, 12), Stock.Printed(stone, Pattern.Stripes, scale: 0.6f), 7);
            // The upper stone ends at 516 and the lower begins at 520, which leaves a slit of 4.
            // It must follow the shaft, whose end at 500 it hides.
            paper.Lay(Shape.Box(396, 474, 168, 42, 12), Stock.Printed(stone.Lit(0.3f), Pattern.Stripes, scale: 0.6f), 7);
            paper.Lay(Shape.Blob("372,604! 400,556 440,566 480,548 530,566 566,554 592,604!"), flour, 5);
            foreach (var (x, size, turn) in new[] { (220f, 1.1f, -4f), (312f, 0.9f, 5f), (664f, 0.95f, -6f), (746f, 1.15f, 3f) })
                using (paper.At(x, 596, size, turn))
                    Sack(paper);
        },
        Ground = paper =>
        {
            paper.Boards(wood.Shade(0.16f), i => Stock.Printed(wood.Lit((i & 1) * 0.1f + 0.06f), Pattern.Waves, scale: 1.4f));
            // Steps puts its prints in the same places on each call, so these pale ones on the
            // boards carry on as wood-coloured ones inside the spills.
            Steps(paper, flour.Shade(0.08f));
            foreach (
                string spill in new[]
                {
                    "300,660 350,626 420,640 500,612 590,634 680,622 748,668 730,730 660,744 610,790 520,762 450,812 380,776 290,786 256,718",
                    "130,960 210,930 300,890 370,924 440,912 560,990 528,1060 450,1064 380,1104 300,1076 220,1112 130,1060",
                    "616,992 690,946 760,962 860,950 880,1080 780,1124 720,1090 650,1096",
                }
            )
            {
                // The blob is first a sheet and then the clip for the footprints, so it has to
                // live until the inner using has ended.
                using var white = Shape.Blob(spill);
                paper.Lay(white, flour.Shade(0.05f), 2, 0.8f, 0.06f);
                // Somebody has run through it already.
                using (paper.Within(white))
                    Steps(paper, wood.Lit(0.1f));
            }
            Land.Strew(8, 9, (x, y, size) => Heap(paper, x, y, size));
            using (paper.At(206, 1010, 1.5f, -84))
                Sack(paper);
        },
    };

    /// <summary>Daylight, and a sail that stands before it.</summary>
    static void Window(Paper paper, float x, float y)
    {
        paper.Glow(x, y, 190, Hue.Of("#FFE3A0"), 0.7f);
        using var pane = Shape.Circle(x, y, 62);
        paper.Lay(pane, Hue.Of("#A6D8C8"), 2);
        using (paper.Within(pane))
        {
            paper.Cloud(x - 10, y + 34, 0.5f, "#FFF6E2");
            // The sail is 160 long and the pane 124 across, so the clip cuts off its ends. The
            // turn changes sign at 480, which mirrors the two windows.
            paper.Lay(Shape.Box(x - 80, y - 12, 160, 26).Turned(x > 480 ? 38 : -38, x, y), Hue.Of("#E8734F"), 4);
        }
        paper.Lay(Shape.Circle(x, y, 72).Without(Shape.Circle(x, y, 58)), beam.Lit(0.15f), 6);
        paper.Lay(Shape.Box(x - 4, y - 60, 8, 120), beam.Lit(0.15f), 2);
        paper.Lay(Shape.Box(x - 60, y - 4, 120, 8), beam.Lit(0.15f), 2);
    }

    static void Wheel(Paper paper, float x, float y, float radius, int teeth, SKColor color)
    {
        paper.Lay(
            Shape.Gear(x, y, radius, teeth).Without(Shape.Circle(x, y, radius * 0.66f)),
            Stock.Printed(color, Pattern.Waves, scale: 0.6f),
            9
        );
        // Three bars through the centre, at 15, 75 and 135 degrees, make six spokes. They reach
        // 0.7 of the radius and the hole ends at 0.66, so their ends overlap the rim.
        for (int spoke = 0; spoke < 3; spoke++)
            paper.Lay(
                Shape.Box(x - radius * 0.7f, y - radius * 0.07f, radius * 1.4f, radius * 0.14f).Turned(spoke * 60 + 15, x, y),
                color,
                4
            );
        paper.Lay(Shape.Circle(x, y, radius * 0.19f), Stock.Gold, 4);
    }

    static void Steps(Paper paper, SKColor color)
    {
        // The prints run from 690,690 to 338,1058 and grow on the way, so they seem to come
        // nearer. Odd steps sit 26 lower, which separates left foot from right.
        for (int step = 0; step < 9; step++)
            paper.Flat(Shape.Oval(690 - step * 44, 690 + step * 46 + step % 2 * 26, 9 + step, 6 + step * 0.7f), color);
    }

    static void Heap(Paper paper, float x, float y, float size)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(Shape.Blob("-52,4! -40,-8 -22,-30 0,-42 20,-32 40,-8 54,4! 0,10"), flour, 6);
            // The shaded side repeats the first three points of the heap, so both outlines agree
            // on the left.
            paper.Lay(Shape.Blob("-52,4! -40,-8 -22,-30 -6,-38! -14,-14 -10,8!"), flour.Shade(0.1f), 0);
        }
    }

    /// <summary>It stands on 0,0.</summary>
    static void Sack(Paper paper)
    {
        paper.Lay(Shape.Blob("-22,-104! -8,-96 8,-96 22,-104! 16,-84 12,-78 -12,-78 -16,-84"), linen.Lit(0.2f), 3);
        paper.Lay(
            Shape.Blob("-12,-80! 12,-80! 40,-58 46,-22 38,2! -38,2! -46,-22 -40,-58"),
            Stock.Printed(linen, Pattern.Checks, scale: 0.4f),
            7
        );
        // The ribbon lies over the seam where the neck, ending at -78, meets the body, starting at
        // -80.
        paper.Lay(Shape.Box(-15, -84, 30, 8, 3), Hue.Crimson, 2);
        paper.Flat(Lettering.Outline("粉", -17, -18, 34), beam);
    }
}
