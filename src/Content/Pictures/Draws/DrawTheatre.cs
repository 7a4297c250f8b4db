/*
 * Draws the large sceneries of the draw and the curtain, all cut from paper and laid from back to
 * front. Whatever is laid later covers what came before, so the order of the calls is the depth of
 * the scene. Wall, Stage, Curtain and Proscenium are the entry points; Stage calls Boards, and
 * Proscenium calls Pillar, Valance, Apron and Audience. They share the measures FLOOR, where the
 * boards begin at the back, and FRONT, where the pillars end and the footlights stand.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Draws;

/// <summary>The theatre of the draw as seen from the stalls: stage, curtain, and the frame with the audience.</summary>
static class DrawTheatre
{
    const int WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT;
    const float MIDDLE = WIDTH / 2f,
        FLOOR = 1010,
        FRONT = 1210;

    static readonly SKRect all = new(0, 0, WIDTH, HEIGHT);
    static readonly SKColor night = Hue.Of("#2B1D52");

    /// <summary>The foyer's wall, behind pages and lists.</summary>
    public static void Wall(Paper paper)
    {
        // The sheet reaches 20 beyond the picture on all four sides, so that its cut edges stay
        // out of sight.
        paper.Lay(Box(-20, -20, WIDTH + 40, HEIGHT + 40), Stock.Printed(Hue.Wine, Pattern.Waves, Hue.Wine.Bright(0.1f), 1.3f), 0, 0);
        paper.Shine(all, MIDDLE, 800, 700, 0.25f, 0.45f);
    }

    public static void Stage(Paper paper)
    {
        paper.Lay(Box(-20, -20, WIDTH + 40, HEIGHT + 40), Stock.Printed(night, Pattern.Hemp, night.Bright(0.07f), 1.8f), 0, 0);
        // Four discs with radii 470, 385, 300 and 215, the largest first, or it would hide the
        // others. The share of violet grows inwards from 0.12 to 0.45.
        for (int ring = 0; ring < 4; ring++)
            paper.Lay(Circle(MIDDLE, 640, 470 - ring * 85), night.Mix(Hue.Violet, 0.12f + ring * 0.11f), 9);
        var chance = new Chance(18);
        for (int i = 0; i < 16; i++)
        {
            // Sixteen stars hang from x 50 to 665. The further one is from the middle, the lower
            // it may hang, by up to 1.1 for each unit of distance, which tends to leave the centre
            // open.
            float x = 50 + i * 41,
                y = chance.Between(330, 520) + MathF.Abs(x - MIDDLE) * chance.Between(0, 1.1f);
            paper.Line(Curve([new(x, 0), new(x, y)]), Hue.Gold.Fade(0.3f), 1);
            paper.Lay(Star(x, y, chance.Between(8, 17), turn: chance.Between(-20, 20)), i % 3 == 0 ? Stock.Silver : Stock.Gold, 5);
        }
        // Rows of scales, nearer ones later and 38 lower. Odd rows are shifted by 65, half the
        // step of 130, so their discs fall into the gaps of the row behind.
        for (int row = 0; row < 3; row++)
        for (float x = row % 2 * 65 - 30; x < WIDTH + 80; x += 130)
        {
            // In the middle the rows lie at 970, 1008 and 1046, and they climb by 0.26 per unit
            // towards the sides. The boards, laid afterwards, cover what hangs below the floor
            // line.
            float y = FLOOR - 40 + row * 38 - MathF.Abs(x - MIDDLE) * 0.26f;
            var color = Hue.Teal.Mix(night, 0.5f - row * 0.22f);
            paper.Trim(Circle(x, y, 84), color, Stock.Gold, 1.5f, 7);
            paper.Lay(Circle(x, y, 60), color.Bright(0.08f), 1.5f);
            paper.Lay(Circle(x, y, 36), color, 1.5f);
        }
        Boards(paper);
        paper.Shine(all, MIDDLE, 800, 600, 0.35f, 0.55f);
    }

    static void Boards(Paper paper)
    {
        var wood = Hue.Of("#B87A4E");
        paper.Lay(Box(-20, FLOOR - 8, WIDTH + 40, 16), Stock.Gold, 8);
        // Fourteen boards fan out from the middle, 56 wide at the back and 150 at the front, which
        // gives the depth. Neighbours share their edges, since one ends at the i + 1 where the
        // next begins.
        for (int i = -7; i < 7; i++)
            paper.Lay(
                Corners(MIDDLE + i * 56, FLOOR, MIDDLE + (i + 1) * 56, FLOOR, MIDDLE + (i + 1) * 150, HEIGHT, MIDDLE + i * 150, HEIGHT),
                wood.Shade((i + 9) % 3 * 0.08f),
                1.5f,
                1.2f
            );
        paper.Trim(Oval(MIDDLE, 1110, 190, 54), Stock.Printed(Hue.Crimson, Pattern.Waves, Hue.Crimson.Bright(0.14f)), Stock.Gold, 6, 6);
        paper.Trim(Oval(MIDDLE, 1108, 96, 25), night, Stock.Gold, 3, 2);
    }

    /// <summary>The left half; its right edge meets the other half.</summary>
    public static void Curtain(Paper paper)
    {
        for (int fold = 0; fold < 7; fold++)
        {
            // Folds are 54 apart but about 60 wide, so each overlaps the one to its left. The last
            // begins at 330 and ends at 390, just where the gold border below ends.
            float x = 6 + fold * 54;
            var cloth = Hue.Crimson.Shade(fold % 2 == 0 ? 0.04f : 0.24f);
            using var strip = Blob([
                new(x, -20, true),
                new(x + 58, -20, true),
                new(x + 60, 940, true),
                new(x + 30, 958),
                new(x - 4, 940, true),
            ]);
            paper.Lay(strip, Stock.Printed(cloth, Pattern.Waves, cloth.Bright(0.09f), 1.2f), 7);
            // The gold braids run from x - 8 to x + 66, wider than the fold. Without the clip they
            // would spill onto the neighbouring fold.
            using (paper.Within(strip))
            {
                paper.Lay(Strip.Of([new(x - 8, 905), new(x + 29, 924), new(x + 66, 905)], [7, 7, 7]), Stock.Gold, 2);
                paper.Lay(Strip.Of([new(x - 8, 882), new(x + 29, 901), new(x + 66, 882)], [2, 2, 2]), Stock.Gold, 1);
            }
            paper.Lay(Flower(x + 29, 850 - fold % 2 * 34, 13), Stock.Gold, 2);
        }
        paper.Lay(Box(382, -10, 8, 952), Stock.Gold, 3);
    }

    public static void Proscenium(Paper paper)
    {
        // Pillar is written for the left side; the right one is the same drawing, mirrored at the
        // picture's right edge.
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, isMirrored: isRight))
                Pillar(paper);
        Valance(paper);
        Apron(paper);
        Audience(paper);
    }

    static void Pillar(Paper paper)
    {
        paper.Trim(Box(-20, 0, 48, FRONT), Stock.Printed(Hue.Teal, Pattern.Scales, Hue.Teal.Bright(0.15f), 0.7f), Stock.Gold, 4, 12);
        for (int y = 420; y < FRONT; y += 190)
            paper.Lay(Flower(16, y, 22), Stock.Gold, 4);
    }

    static void Valance(Paper paper)
    {
        for (int row = 0; row < 2; row++)
        for (int i = 0; i <= 5; i++)
        {
            // The second row is moved by half a step, 72, and hangs 36 higher in front of the
            // first. The division has to be by 2f, as whole numbers would give 0 and no shift.
            float x = (i + row / 2f) * 144;
            var cloth = row == 0 ? Hue.Wine : Hue.Crimson;
            paper.Trim(Oval(x, 250 - row * 36, 88, 66), Stock.Printed(cloth, Pattern.Waves, cloth.Bright(0.14f)), Stock.Gold, 4, 10);
            if (row == 1)
                paper.Lay(Strip.Of([new(x, 284), new(x, 312), new(x, 342)], [2, 3, 9]), Stock.Gold, 4);
        }
        // Laid after the swags to hide their upper parts: it ends at 206, while they begin at 184
        // and 148.
        paper.Trim(Box(-20, -20, WIDTH + 40, 226), Stock.Printed(Hue.Teal, Pattern.Hemp, Hue.Teal.Bright(0.12f)), Stock.Gold, 7, 10);
        paper.Lay(Star(MIDDLE, 206, 62, 16, 0.85f), Stock.Gold, 8);
        paper.Trim(Circle(MIDDLE, 206, 42), Hue.Wine, Hue.Cream, 2, 3);
        paper.Write("招", MIDDLE, 224, 50, Stock.Gold, 0.5f, true);
    }

    static void Apron(Paper paper)
    {
        // Nine footlights, 78 apart, with the glow beneath the shell. The shells end 4 below
        // FRONT, exactly where the apron begins.
        for (int i = -4; i <= 4; i++)
            using (paper.At(MIDDLE + i * 78, FRONT))
            {
                paper.Glow(0, -14, 52, Hue.Of("#FFD27A"), 0.75f);
                paper.Lay(Blob("-21,4! -22,-10 -11,-21 0,-25 11,-21 22,-10 21,4!"), Stock.Gold, 4);
            }
        paper.Trim(
            Box(-20, FRONT + 4, WIDTH + 40, 400),
            Stock.Printed(Hue.Wine, Pattern.Hemp, Hue.Wine.Bright(0.1f), 0.8f),
            Stock.Gold,
            6,
            6
        );
    }

    /// <summary>Rows of heads from behind, darker towards the viewer.</summary>
    static void Audience(Paper paper)
    {
        var chance = new Chance(7);
        // The far row comes first so that nearer heads overlap it. Rows start at 1318, 1394 and
        // 1470, and both the size and the spacing of the heads grow towards the viewer.
        for (int row = 0; row < 3; row++)
        for (float x = row % 2 * 52 + 10; x < WIDTH + 50; x += 100 + row * 14)
            using (paper.At(x, 1318 + row * 76 + chance.Between(-12, 12), 0.95f + row * 0.2f, chance.Between(-7, 7)))
            {
                using var top = chance.Below(4) switch
                {
                    0 => Circle(0, -38, 15),
                    1 => Corners(-30, -8, -26, -50, 0, -24, 26, -50, 30, -8),
                    2 => Blob("-46,-10! -22,-22! -18,-48! 18,-48! 22,-22! 46,-10!"),
                    _ => Scissors.Join(Oval(-33, 8, 11, 24), Oval(33, 8, 11, 24)),
                };
                // Headdress, head and shoulders are joined into one outline, so the rim of light
                // runs round the whole figure and not across it.
                using var person = Scissors.Join(Circle(0, 0, 30), Oval(0, 88, 54, 62), top);
                // The share of ink is 0.3, 0.63 and 0.96 from the far row to the near one.
                paper.Trim(person, Hue.Plum.Mix(Hue.Ink, 0.3f + row * 0.33f), Hue.Apricot.Shade(0.25f + row * 0.22f), 1.5f, 7);
            }
    }
}
