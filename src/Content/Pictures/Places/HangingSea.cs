/*
 * Paints a port with the sea hanging above it. The Backdrop's layers are functions of a Paper:
 * Distance hangs three sheets of water over a far street, Middle sets nearer houses, three ships
 * and rising drops between sea and ground, and Ground lays the quay with puddles and barrels. Ship
 * draws one overturned vessel with its own patch of water around a local origin, so At gives the
 * place, size and mirroring for the three used here and for any other caller.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A port under its own sea: ships sail keel to the chimneys, and the rain goes home.</summary>
static class HangingSea
{
    static readonly SKColor foam = Hue.Of("#E6FAF4");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#1F6F94 #3FA3B8 #8ED6CC #FFF0C4 #FFD9A0",
        Wing = Hue.Of("#164A6A"),
        Distance = paper =>
        {
            paper.Disc(640, 470, 66, "#FFF6D2");
            Street.Row(paper, 0, 960, 572, 44, 66, 0.44f, new Chance(14));
            // The deepest sheet comes first and the shallower ones cover its upper part, so a
            // strip of each colour stays visible below the next.
            foreach (var (depth, color, seed) in new[] { (330f, "#2F86A8", 1), (286f, "#4FB0C0", 2), (236f, "#86D4D0", 3) })
            {
                // The outline runs along the top, then back from right to left, x = 1000 down to
                // -34, along the hanging edge. Even knots pull up by 34; odd ones hang 26 to 49
                // lower than the depth, varied by the seed. For seed 2 and i = 3, 42 % 24 = 18, so
                // the knot lies 44 below 286, at 330.
                Knot[] points =
                [
                    new(-40, -60, true),
                    new(1000, -60, true),
                    .. Enumerable
                        .Range(0, 12)
                        .Select(i => new Knot(1000 - i * 94, depth + (i % 2 == 0 ? -34 : 26 + i * seed * 7 % 24), i % 2 == 1)),
                    new(-40, depth - 30, true),
                ];
                paper.Lay(Shape.Blob(points), Stock.Printed(Hue.Of(color), Pattern.Waves, Hue.Of(color).Lit(0.3f), 1.3f), 13);
            }
        },
        Middle = paper =>
        {
            // The near houses stop at 330 and resume at 690, which leaves the middle to the large
            // ship at x = 500.
            Street.Row(paper, 40, 330, 586, 74, 100, 0.1f, new Chance(61));
            Street.Row(paper, 690, 940, 586, 74, 100, 0.1f, new Chance(22));
            using (paper.At(500, 555, 1.75f))
                Ship(paper);
            // The offset grows with the size: at 0.5 the origin moves from 330 to 380. The ship
            // right of 500 is mirrored.
            foreach (var (x, y, size) in new[] { (236f, 330f, 0.5f), (768f, 340f, 0.55f) })
                using (paper.At(x, y + 100 * size, size, 0, x > 500))
                    Ship(paper);
            var chance = new Chance(4);
            for (int i = 0; i < 34; i++)
            {
                // The long point lies 2.4 sizes below the middle and the round end one size above,
                // so the drop reads as rising. The three values are drawn in this order, and
                // swapping them changes the whole shower.
                float x = chance.Between(150, 820),
                    y = chance.Between(350, 590),
                    size = chance.Between(3, 6);
                paper.Lay(Shape.Blob($"{x},{y + size * 2.4f}! {x - size},{y} {x},{y - size} {x + size},{y}"), foam, 2, 0.8f);
            }
        },
        Ground = paper =>
        {
            paper.Hill(8, 586, 3, Stock.Printed(Hue.Of("#D9A67E"), Pattern.Checks, Hue.Of("#E3B48C"), 1));
            // The sheets go from back to front, each starting lower, and their print grows from 1
            // to 1.9 so that the ground seems to come closer.
            paper.Hill(9, 650, 5, Stock.Printed(Hue.Of("#F3D3A4"), Pattern.Scales, Hue.Of("#E6BF8C"), 1.3f));
            paper.Hill(11, 800, 6, Stock.Printed(Hue.Of("#FBE2B8"), Pattern.Scales, Hue.Of("#EDCB9A"), 1.9f));
            foreach (var (x, y, size) in new[] { (300f, 730f, 0.7f), (690f, 860f, 1f), (390f, 1010f, 1.3f) })
            {
                // Puddles keep what the sea has lost.
                paper.Lay(Shape.Oval(x, y, 110 * size, 30 * size), Hue.Of("#C99A78"), 2);
                // Slightly smaller than the rim and set 3 lower, so the bank shows mainly at the
                // far side: at size 1, 7 above the water and 1 below.
                paper.Lay(
                    Shape.Oval(x, y + 3, 104 * size, 26 * size),
                    Stock.Printed(Hue.Of("#4FB0C0"), Pattern.Waves, Hue.Of("#9FE2DC"), size),
                    0
                );
            }
            foreach (var (x, y, size) in new[] { (206f, 690f, 0.9f), (770f, 700f, 0.9f), (214f, 960f, 1.4f), (800f, 1040f, 1.5f) })
                using (paper.At(x, y, size))
                {
                    paper.Lay(
                        Shape.Blob("-24,0! -30,-26 -24,-54! 24,-54! 30,-26 24,0!"),
                        Stock.Printed(Hue.Of("#A8623E"), Pattern.Stripes, Hue.Of("#8E4E30"), 0.9f),
                        7
                    );
                    foreach (float hoop in new[] { -44f, -14 })
                        paper.Lay(Shape.Box(-29, hoop, 58, 6, 2), Stock.Copper, 1);
                    paper.Lay(Shape.Oval(0, -54, 24, 7), Hue.Of("#D9A67E"), 2);
                }
        },
    };

    /// <summary>A ship that sails upside down on a cloud of water. Its keel is at the top.</summary>
    public static void Ship(Paper paper)
    {
        // Order matters for the ship: water first, then the hull, then the foam across the keel,
        // so that the vessel seems to sit in the sea.
        paper.Lay(
            Shape.Blob("-104,-200! 104,-200! 108,-170 80,-152! 60,-168 36,-148! 10,-166 -16,-146! -44,-166 -72,-150! -100,-164"),
            Stock.Printed(Hue.Of("#3F9FB8"), Pattern.Waves, foam.Fade(0.6f), 0.8f),
            6
        );
        // The vessel is drawn upright in here, and the half turn puts it on its head. The mast top
        // at -134 ends at -166 + 134 * 0.92, about -43, well below the keel.
        using (paper.At(0, -166, 0.92f, 180))
        {
            // Masts and sails precede the hull, which starts at -24 and hides the mast's foot down
            // to -14.
            paper.Lay(Shape.Box(-3.5f, -134, 7, 120, 2), Hue.Wood, 4);
            paper.Lay(Shape.Box(-44, -76, 6, 66, 2), Hue.Wood, 4);
            paper.Lay(Shape.Blob("5,-130! 62,-88 66,-34! 5,-28!"), Stock.Printed(Hue.Cream, Pattern.Stripes, Hue.Of("#F2A08A"), 1), 5);
            paper.Lay(Shape.Blob("-5,-118! -40,-80 -38,-32! -5,-28!"), Hue.Of("#E8604A"), 5);
            paper.Lay(
                Shape.Blob("-92,-24! 96,-24! 78,18 40,30! -44,30! -78,12"),
                Stock.Printed(Hue.Of("#8A4A38"), Pattern.Stripes, Hue.Of("#7A3E30"), 0.8f),
                6
            );
            paper.Lay(Shape.Blob("-96,-30! 100,-30! 96,-16! -92,-16!"), Stock.Gold, 3);
            foreach (float x in new[] { -50f, -10, 30 })
                paper.Lay(Shape.Circle(x, 2, 7), Hue.Of("#FFE08A"), 1);
        }
        paper.Lay(
            Shape.Blob(
                "-118,-196! -90,-210 -60,-196! -30,-212 4,-196! 36,-212 70,-196! 96,-208 118,-194! 100,-178 70,-182! 30,-172 -4,-182! -40,-172 -76,-182! -104,-178"
            ),
            foam,
            4
        );
    }
}
