/*
 * Paints the dragon wash: a rainbow over hills, dragons pegged to a line, and foaming water with
 * soap bubbles. Backdrop holds the colours and three callbacks that each draw one depth of the
 * scene onto the Paper they are given. Laundry draws the middle group around 0,0, so the Middle
 * callback can place and scale it and Gazetteer can hand out the same method as landmark 203. Both
 * use Hung to draw a dragon in a given skin colour, and Suds lays the rows of foam.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The one day of the year on which the dragons are washed.</summary>
static class DragonLaundry
{
    static readonly SKColor foam = Hue.Of("#F4FEFB"),
        water = Hue.Of("#4FB0BC"),
        line = Hue.Of("#8A5240");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#3E9CB8 #7CCAD0 #C4ECDC #FFF6D0",
        Wing = Hue.Of("#1F5A74"),
        Distance = paper =>
        {
            paper.Disc(250, 330, 54, "#FFF8D6");
            int band = 0;
            foreach (string color in "#E8706A #F7A85A #FFE07A #7FC894 #6AA8DC #A88AD0".Split(' '))
            {
                // Both circles must see the same band, so band++ sits in the second one: arguments
                // are evaluated left to right. Band 0 gives radii 330 and 313, band 1 gives 312
                // and 295, so each stripe is 17 wide with a gap of 1.
                using var arc = Shape.Circle(540, 610, 330 - band * 18).Op(Shape.Circle(540, 610, 313 - band++ * 18), SKPathOp.Difference);
                paper.Lay(arc, Hue.Of(color).Mix(Hue.Of("#E6F4E8"), 0.35f), 2, 1);
            }
            paper.Cloud(760, 270, 0.8f, "#EAF8F4");
            paper.Hill(3, 500, 64, Hue.Of("#7FBFA8"), 7, true);
            paper.Hill(4, 548, 26, Hue.Of("#5FA890"), 8);
        },
        Middle = paper =>
        {
            foreach (float x in new[] { 168f, 816 })
            {
                paper.Lay(Shape.Box(x - 7, 300, 14, 320, 2), line, 6);
                paper.Lay(Shape.Box(x - 34, 318, 68, 11, 3), line, 4);
            }
            // Hung expects its line at -150, so the origin goes 60 below y: 432 - 0.72 * 150 =
            // 324, near the ends of the line. That line is drawn afterwards and passes in front of
            // these two.
            foreach (var (x, y, size, color) in new[] { (262f, 372f, 0.72f, "#F6B7B0"), (724f, 372f, 0.72f, "#F6D98A") })
                using (paper.At(x, y + 60, size))
                    Hung(paper, Hue.Of(color));
            paper.Line(Shape.Curve("120,330 330,356 660,356 870,330"), Hue.Cream, 4);
            using (paper.At(490, 612, 1.7f))
                Laundry(paper);
        },
        Ground = paper =>
        {
            paper.Hill(5, 594, 5, Stock.Printed(water, Pattern.Waves, Hue.Of("#8FDCD8"), 1));
            Suds(paper, 606, 34, 21);
            paper.Hill(8, 690, 9, Stock.Printed(Hue.Of("#6FC4C8"), Pattern.Waves, Hue.Of("#A5E6DE"), 1.5f));
            paper.Hill(10, 790, 14, Stock.Printed(Hue.Of("#F3DDAE"), Pattern.Scales, Hue.Of("#E6CB98"), 1.5f));
            Suds(paper, 800, 26, 33);
            foreach (var (x, y, size, color) in new[] { (226f, 900f, 1.1f, "#F08A9C"), (752f, 940f, 1.25f, "#7CC8E0") })
                using (paper.At(x, y, size, x < 480 ? -8 : 7))
                {
                    paper.Lay(Shape.Box(-58, -50, 116, 60, 16), Hue.Of(color), 9, light: 0.3f);
                    paper.Lay(Shape.Box(-44, -40, 88, 38, 11), Hue.Of(color).Lit(0.3f), 1);
                    paper.Write("竜", 0, -8, 32, Hue.Of(color).Shade(0.25f), 0.5f, true);
                }
            // A bubble takes four draws in a fixed order: side, x, y, size. An extra draw would
            // shift the values of the bubbles after it. The two x ranges keep the centres out of
            // the strip between 340 and 640.
            var chance = new Chance(17);
            for (int i = 0; i < 22; i++)
            {
                float x = chance.Is(0.5f) ? chance.Between(150, 340) : chance.Between(640, 810),
                    y = chance.Between(620, 1140),
                    size = chance.Between(9, 30);
                paper.Lay(Shape.Circle(x, y, size), Stock.Glass(Hue.Of("#C8F0F0"), 0.4f), 4);
                // The glint is offset and sized by the radius, so it stays inside a bubble of any
                // size: its centre lies about 0.54 of the radius out, and it reaches at most 0.2
                // further.
                paper.Flat(Shape.Oval(x - size * 0.36f, y - size * 0.4f, size * 0.2f, size * 0.14f), SKColors.White);
            }
        },
    };

    /// <summary>A small white dragon on its line.</summary>
    public static void Laundry(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side * 94 - 4, -178, 8, 180, 2), line, 4);
        paper.Line(Shape.Curve("-94,-166 0,-150 94,-166"), line, 3);
        Hung(paper, Hue.Of("#FFFDF4"));
        // The tub comes after the dragon to hide what hangs below its rim, and the foam comes
        // after the tub to cover the rim itself at -22.
        paper.Lay(Shape.Blob("-40,2! -48,-22! 48,-22! 40,2!"), Stock.Printed(Hue.Of("#C98A5C"), Pattern.Stripes, scale: 0.7f), 5);
        foreach (var (x, size) in new[] { (-34f, 15f), (-12f, 19f), (14f, 17f), (36f, 14f) })
            paper.Lay(Shape.Circle(x, -26, size), foam, 3);
    }

    /// <summary>Pegged at neck and tail, and quite content; the line runs at -150.</summary>
    static void Hung(Paper paper, SKColor skin)
    {
        var crest = skin.Mix(Hue.Of("#2F8F92"), 0.72f);
        // The spikes follow the outside of the hanging body. The shape points up, and turn rotates
        // it outwards in degrees: 178 points it almost straight down under the belly. They come
        // before the body, which covers their bases.
        foreach (
            var (x, y, turn, size) in new[]
            {
                (-76f, -112f, -80f, 0.9f),
                (-70f, -76f, -108f, 1.1f),
                (-46f, -48f, -144f, 1.2f),
                (-8f, -37f, 178f, 1.2f),
                (30f, -46f, 146f, 1.1f),
            }
        )
            using (paper.At(x, y, size, turn))
                paper.Lay(Shape.Corners(-11, 4, 11, 4, 0, -22), crest, 3);
        paper.Lay(Shape.Blob("-6,-92! -44,-132 -78,-126! -62,-112 -70,-96! -52,-92 -54,-76! -34,-78"), crest.Lit(0.24f), 5);
        // The strip has one width per point, from tail to neck: 4 at the pegged tip, 26 at the
        // lowest part of the belly, 20 at the neck. A new point needs its own width.
        paper.Lay(
            Strip.Of("-62,-152 -62,-104 -36,-70 4,-62 34,-96", 4, 13, 23, 26, 20),
            Stock.Printed(skin, Pattern.Scales, skin.Shade(0.14f), 0.6f),
            6,
            light: 0.2f
        );
        foreach (float x in new[] { -16f, 14 })
            paper.Lay(Strip.Of([new(x, -64), new(x + 4, -36)], [8, 7], true), skin.Shade(0.05f), 4);
        // The head has its own space, scaled by 1.42 and turned by 8 degrees, so numbers in this
        // block are not body coordinates. The horns come before the skull, which hides their
        // roots.
        using (paper.At(38, -118, 1.42f, 8))
        {
            foreach (float x in new[] { -13f, 6 })
                paper.Lay(Strip.Of([new(x, -15), new(x - 5, -27), new(x - 13, -35)], [5, 4, 0]), Stock.Gold, 3);
            paper.Lay(Shape.Blob("-22,-8! -40,-14 -34,0! -42,8 -24,12!"), crest, 3);
            paper.Lay(Shape.Blob("-26,-4 -18,-20 6,-20 20,-8 40,-6 44,8 32,18 4,20 -18,16"), skin, 5);
            paper.Lay(Shape.Blob("12,8 30,4 44,8 34,18 16,19"), skin.Mix(Hue.Of("#FFE2A8"), 0.6f), 1);
            paper.Line(Shape.Curve("-8,-3 0,-9 8,-3"), Hue.Ink, 2.8f);
            paper.Flat(Shape.Circle(35, -1, 2.2f), crest);
            paper.Flat(Shape.Circle(2, 7, 4.6f), Hue.Rose.Fade(0.6f));
            paper.Line(Shape.Curve("38,4 52,0 58,8"), crest, 1.6f);
        }
        // The pegs come last, back in body space, to lie over tail and head. They span -166 to
        // -140, across the line.
        foreach (float x in new[] { -62f, 22 })
            paper.Lay(Shape.Box(x - 4, -166, 8, 26, 2), Stock.Gold, 3);
    }

    /// <summary>
    /// Circles start at x = -10 and advance by 1000 / count: 34 of them stand about 29 apart and
    /// end near 961. The seed changes only height and radius, not the spacing. A count of 0 draws
    /// nothing.
    /// </summary>
    static void Suds(Paper paper, float y, int count, int seed)
    {
        var chance = new Chance(seed);
        for (int i = 0; i < count; i++)
            paper.Lay(Shape.Circle(i * 1000f / count - 10, y + chance.Between(-8, 12), chance.Between(15, 34)), foam, 3, 1.2f);
    }
}
