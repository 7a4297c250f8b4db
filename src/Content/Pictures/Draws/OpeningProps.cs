/*
 * Draws the small props in front of the curtain, each by a method of its own with fixed
 * coordinates for the size given in DrawPictures. The methods do not depend on one another and
 * keep no state; Drum alone borrows the drum head from FoilProps. Within a prop the order of the
 * calls matters, as later paper hides the joints and raw ends of what lies beneath.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Draws;

/// <summary>What stands in front of the closed curtain: the rope that the player pulls, and the props of the five openings.</summary>
static class OpeningProps
{
    public static void Rope(Paper paper)
    {
        // Slanted ovals, each turned about its own centre, follow every 18 from 0 to 594. They
        // overlap and alternate in colour, and so look like twisted strands.
        for (int i = 0; i < 34; i++)
            paper.Lay(Oval(65, i * 18, 17, 11).Turned(-32, 65, i * 18), i % 2 == 0 ? Stock.Gold : Hue.Cream, 4);
        // Nine threads of the tassel spread downwards, and i * i rounds off the lower end: the
        // middle one reaches 798, the outermost 782. Their tops at 670 go under the knob, which is
        // laid next and reaches down to 678.
        for (int i = -4; i <= 4; i++)
            paper.Lay(
                Strip.Of([new(65 + i * 3, 670), new(65 + i * 8, 730), new(65 + i * 10, 798 - i * i)], [5, 7, 6]),
                i % 2 == 0 ? Stock.Gold : Hue.Amber,
                4
            );
        paper.Trim(Circle(65, 640, 38), Hue.Teal, Stock.Gold, 6, 6);
        paper.Lay(Star(65, 641, 26), Stock.Gold, 2);
    }

    /// <summary>A glove that points upwards.</summary>
    public static void Hand(Paper paper)
    {
        // Fingers, palm and thumb become one shape, so that the wine-red trim follows the outline
        // of the whole glove. The cuff comes last and covers the wrist.
        using var glove = Scissors.Join(
            Box(36, 12, 23, 84, 11),
            Box(36, 62, 72, 66, 22),
            Circle(68, 64, 11),
            Circle(86, 67, 11),
            Circle(100, 74, 10),
            Oval(32, 98, 11, 26).Turned(-32, 32, 98)
        );
        paper.Trim(glove, Hue.Cream, Hue.Wine, 3, 6);
        paper.Trim(Box(44, 124, 58, 22, 6), Hue.Teal, Stock.Gold, 3, 4);
    }

    public static void Drum(Paper paper)
    {
        paper.Lay(Strip.Of("44,90 30,158", 6, 7), Hue.Wood, 4);
        paper.Lay(Strip.Of("96,90 110,158", 6, 7), Hue.Wood, 4);
        paper.Lay(Box(28, 132, 84, 9, 3), Hue.Wood.Lit(0.2f), 3);
        // Comes last so that the drum hides the upper ends of the legs, which start at 90.
        FoilProps.DrumHead(paper, 68, 66, 54);
    }

    public static void Lantern(Paper paper)
    {
        // The cord ends at 310, a little below the top of the body at 302, so the body laid over
        // it hides the end.
        paper.Line(Curve("64,0 64,310"), Hue.Gold, 2.5f);
        paper.Lay(Strip.Of("64,420 64,444 64,470", 2, 3, 9), Stock.Gold, 3);
        using var body = Oval(64, 362, 50, 60);
        paper.Lay(body, Hue.Of("#FFC25E"), 6);
        // The ribs go from 8 to 120 while the body spans 14 to 114; the clip cuts them, and the
        // glow, at the paper's edge.
        using (paper.Within(body))
        {
            paper.Glow(64, 362, 60, Hue.Cream, 1);
            for (int y = 312; y < 420; y += 13)
                paper.Line(Curve([new(8, y), new(64, y + 6), new(120, y)]), Hue.Amber.Fade(0.55f), 1.4f);
        }
        paper.Lay(Flower(64, 364, 22), Hue.Scarlet, 1);
        // The two caps cover the places where cord and tassel meet the body, so they have to
        // follow it.
        foreach (int y in new[] { 296, 414 })
            paper.Trim(Box(42, y, 44, 13, 3), Hue.Ink, Stock.Gold, 1.5f, 2);
    }

    /// <summary>A cherry branch that grows in from the left.</summary>
    public static void Branch(Paper paper)
    {
        var bark = Hue.Wood.Shade(0.45f);
        // The four widths belong to the four points and taper towards the tip. The limb starts at
        // -10, so that its thick end is cut by the picture's edge.
        paper.Lay(Strip.Of("-10,90 110,130 220,120 350,190", 20, 14, 9, 3), bark, 7);
        paper.Lay(Strip.Of("90,126 150,200 230,260", 9, 6, 2), bark, 6);
        paper.Lay(Strip.Of("170,124 230,70 300,56", 7, 5, 2), bark, 6);
        var chance = new Chance(4);
        foreach (
            var (x, y) in new[] { (50, 80), (120, 150), (170, 100), (240, 66), (305, 60), (250, 140), (335, 185), (160, 215), (228, 258) }
        )
            for (int i = 0; i < 3; i++)
            {
                float atX = x + chance.Between(-26, 26),
                    atY = y + chance.Between(-22, 22);
                // A flower of five petals looks the same again after 72 degrees, so turns from 0
                // to 72 cover every position.
                paper.Lay(Flower(atX, atY, chance.Between(19, 29), 5, chance.Between(0, 72)), Hue.Rose.Lit(0.4f + i * 0.22f), 4);
                paper.Lay(Star(atX, atY, 7), Hue.Rose, 0, 0);
            }
    }

    public static void Wave(Paper paper)
    {
        // Crests are 140 wide but 128 apart, so each covers the edge of the one to its left. They
        // go from -2 to 906, past both sides of a picture 900 wide, and leave no gap at the ends.
        for (int i = 0; i < 7; i++)
            using (paper.At(i * 128 + 4, 0))
                paper.Trim(
                    Blob("-6,178! -6,110! 24,52 72,16 116,26 126,58! 96,52 80,76 98,104 134,112! 134,178!"),
                    Stock.Printed(Hue.Sea, Pattern.Waves, Hue.Sky, 1.1f),
                    Hue.Cream,
                    5,
                    5
                );
    }

    /// <summary>A sea bream that swims to the left.</summary>
    public static void Fish(Paper paper)
    {
        // Tail and back fin go first, as the body has to cover their roots; the side fin and the
        // eye lie on top of it.
        paper.Lay(Blob("150,66! 204,24! 192,68 206,112!"), Stock.Gold, 4);
        paper.Lay(Blob("56,36! 84,8! 96,18! 112,10! 122,24! 138,22! 144,54!"), Stock.Gold, 4);
        paper.Trim(
            Blob("12,72! 44,34 100,30 166,66! 104,110 46,106"),
            Stock.Printed(Hue.Rose, Pattern.Scales, Hue.Cream, 0.7f),
            Hue.Cream,
            3,
            5
        );
        paper.Lay(Blob("70,78! 108,74 100,98!"), Stock.Gold, 2);
        paper.Trim(Circle(42, 62, 5), Hue.Ink, Hue.Cream, 5, 1);
    }

    /// <summary>A folded crane that flies to the left.</summary>
    public static void Crane(Paper paper)
    {
        // Far parts come first and the near wing almost last, over the body. The gold piece shares
        // the wing's corner at 152, 14 and so forms its tip.
        paper.Lay(Corners(96, 100, 84, 10, 128, 92), Hue.Peach, 5);
        paper.Lay(Corners(112, 112, 188, 52, 132, 126), Hue.Card, 5);
        paper.Lay(Corners(70, 124, 34, 44, 44, 44, 96, 108), Hue.Cream, 5);
        paper.Lay(Corners(34, 42, 46, 44, 10, 66), Hue.Scarlet, 2);
        paper.Lay(Corners(68, 124, 100, 88, 136, 124, 102, 134), Hue.Card, 4);
        paper.Lay(Corners(84, 114, 152, 14, 128, 118), Hue.Cream, 5);
        paper.Lay(Corners(134, 40, 152, 14, 145, 46), Stock.Gold, 0);
    }

    public static void Moon(Paper paper)
    {
        paper.Trim(Circle(168, 164, 146), Stock.Printed(Hue.Of("#FFE9B0"), Pattern.Clouds, Hue.Gold.Fade(0.5f), 1.3f), Stock.Silver, 7, 8);
    }

    public static void Cloud(Paper paper)
    {
        // The cloud behind lies 58 further right and 22 lower than the bar of the front one. The
        // front one is joined from three shapes, so the gold edge goes round it once.
        paper.Trim(Box(70, 58, 230, 38, 19), Hue.Lilac, Stock.Gold, 2, 6);
        paper.Trim(Scissors.Join(Box(12, 36, 230, 38, 19), Circle(90, 40, 28), Circle(138, 42, 22)), Hue.Cream, Stock.Gold, 2, 6);
    }

    public static void Firework(Paper paper)
    {
        paper.Glow(160, 160, 158, Hue.Gold, 0.55f);
        for (int i = 0; i < 16; i++)
        {
            // Sixteen rays are drawn upwards from the centre and turned by 22.5 degrees each. The
            // star at the tip reaches 150 of the 160 there are to the edge.
            using (paper.At(160, 160, 1, i * 22.5f))
            {
                paper.Lay(Blob("0,-70! 8,-116 0,-132 -8,-116"), Stock.Gold, 3);
                paper.Lay(Star(0, -143, 7, 4, 0.4f), Hue.Cream, 1, 0);
            }
            // The extra 11 degrees are about half a step, which puts the short inner rays between
            // the long ones.
            using (paper.At(160, 160, 1, i * 22.5f + 11))
                paper.Lay(Blob("0,-28! 7,-72 0,-88 -7,-72"), i % 2 == 0 ? Hue.Cream : Hue.Sky, 3);
        }
        paper.Lay(Flower(160, 160, 24), Stock.Gold, 3);
    }
}
