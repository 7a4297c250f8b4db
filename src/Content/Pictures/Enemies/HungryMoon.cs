/*
 * Assembles a Creature from a glow, a wreath of fire, a disc with its face and two hands, each
 * drawn by a callback in shared coordinates. Fire and Disc are both centred on Y, and the flames
 * are rooted inside the disc's radius so that the disc can cover their lower ends. Hand serves
 * both sides: its side argument places and mirrors the glove, while y sets the right one 66 higher
 * than the left.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>A black moon that eats the night, and conducts while it does so.</summary>
static class HungryMoon
{
    /// <summary>
    /// Centres the glow, flames and disc only. Craters, mouth, teeth and eyes use absolute numbers
    /// fitted to -206, so they have to shift along with it.
    /// </summary>
    const float Y = -206;

    static readonly SKColor black = Hue.Of("#2E2150"),
        velvet = Hue.Of("#8E1F4A"),
        glove = Hue.Of("#FFF6E6");

    public static readonly Creature Creature = new(
        480,
        new(0, Y),
        126,
        new("lighthalo", 0, Y, paper => paper.Glow(0, Y, 190, Hue.Of("#FF9A3C"), 0.75f)),
        new("fire", 0, Y, Fire),
        new("disc", 0, Y, Disc),
        new("left", -146, -390, paper => Hand(paper, -1, -130)),
        new("right", 146, -390, paper => Hand(paper, 1, -196))
    )
    {
        Zoom = 0.97f,
    };

    static void Fire(Paper paper)
    {
        SKColor[] flames = [Hue.Of("#D8343C"), Hue.Of("#F2803A"), Hue.Of("#FFC24A")];
        // Red, orange, then yellow, each ring laid over the last with tips 21 shorter. Ring 1 is
        // turned by half a step of 360 / 22 degrees to fill the gaps; ring 2 is turned by a whole
        // step and so lines up with ring 0 again.
        for (int ring = 0; ring < 3; ring++)
        for (int i = 0; i < 22; i++)
            using (paper.At(0, Y, 1, (i + ring * 0.5f) * 360f / 22))
                paper.Lay(
                    Strip.Of(
                        [new(0, -118), new(10 - i % 2 * 12, -152 + ring * 12), new(16 - i % 2 * 30, -190 + ring * 21 + i % 3 * 8)],
                        [19, 14, 0]
                    ),
                    flames[ring],
                    5
                );
    }

    static void Disc(Paper paper)
    {
        paper.Lay(Shape.Circle(0, Y, 141), Stock.Gold, 8);
        using var disc = Shape.Circle(0, Y, 133);
        paper.Lay(disc, black, 3);
        // The craters at (-84, -282) and (74, -300) reach about 134 from the centre, just past the
        // disc's radius of 133, and are trimmed here.
        using (paper.Within(disc))
        {
            foreach (var (x, y, size) in new[] { (-84f, -282f, 21f), (74f, -300f, 15f), (104f, -236f, 11f), (-110f, -226f, 11f) })
            {
                paper.Lay(Shape.Circle(x, y, size), black.Bright(0.22f), 0);
                paper.Lay(Shape.Circle(x + 3, y + 3, size * 0.7f), black.Shade(0.3f), 0);
            }
        }
        using var mouth = Shape.Blob("-106,-206! -50,-188 50,-188 106,-206! 98,-132 54,-92 0,-84 -54,-92 -98,-132");
        paper.Lay(mouth, velvet, 5);
        using (paper.Within(mouth))
        {
            paper.Lay(
                Shape.Blob("-74,-176 0,-164 74,-176 70,-124 0,-84 -70,-124"),
                Stock.Printed(Hue.Of("#1E1640"), Pattern.Stars, Hue.Of("#FFE48A"), 0.9f),
                5
            );
            foreach (var (x, y, size) in new[] { (-30f, -140f, 11f), (16f, -120f, 15f), (42f, -150f, 9f) })
                paper.Lay(Shape.Star(x, y, size), Hue.Of("#FFE48A"), 2);
            paper.Lay(Shape.Blob("-52,-88! -30,-112 0,-104 32,-114 54,-88! 0,-70"), Hue.Of("#E2567E"), 4);
        }
        for (int i = 0; i < 9; i++)
        {
            // Teeth stand evenly from x -86 to 86, and y drops from -197 at the ends to -190 in
            // the middle to follow the sagging lip.
            float x = -86 + i * 21.5f,
                y = -197 + 7 * (1 - MathF.Abs(i - 4) / 4f);
            paper.Lay(Shape.Corners(x - 9, y - 4, x + 9, y - 4, x, y + 17), Hue.Cream, 2);
        }
        foreach (int side in new[] { -1, 1 })
        {
            paper.Eye(side * 48, -252, 23, Hue.Of("#FFB03A"), 0.26f, 0.16f, true);
            paper.Lid(side * 48, -252, 26, side * -17, black.Bright(0.16f));
        }
        paper.Lay(Shape.Star(0, -304, 17, 8, 0.5f), Stock.Gold, 3);
    }

    /// <summary>A white glove on strings: it belongs to nobody.</summary>
    static void Hand(Paper paper, int side, float y)
    {
        // The shapes describe the left hand, whose thumb points towards the moon; the flip for
        // side 1 keeps the thumb inward on the right as well.
        using (paper.At(side * 150, y, 1.12f, 0, side > 0))
        {
            foreach (var (x, top) in new[] { (-24f, -26f), (0f, -34f), (22f, -24f) })
                paper.Line(Shape.Curve($"{x},{top} {x * 0.5f},-168"), Hue.Of("#F2C24A"), 3);
            for (int i = 0; i < 4; i++)
                paper.Lay(
                    Strip.Of(
                        [new(-16 + i * 11, -2), new(-26 + i * 16, -28), new(-32 + i * 19, -40 + MathF.Abs(i - 1.5f) * 5)],
                        [8, 7.4f, 6.4f],
                        true
                    ),
                    glove,
                    4
                );
            paper.Lay(Strip.Of("18,10 38,4 46,-10", 8.5f, 8, 7), glove, 4);
            paper.Lay(Shape.Blob("-26,-4 -8,-12 20,-6 26,14 12,32 -16,32 -28,16"), glove, 5);
            paper.Lay(Shape.Blob("-20,26! 18,26! 24,54! -26,54!"), velvet, 5);
            paper.Lay(Shape.Box(-24, 24, 46, 9, 3), Stock.Gold, 2);
        }
    }
}
