/*
 * Paints the props of a town square as stacks of shapes, each method working around its own 0,0 so
 * that the caller picks the place first, as TownWater.Boat does with paper.At before it calls
 * Lantern. Standing things have their foot near y 0 and grow into negative y; lanterns, pennants
 * and banners start near 0 and run down into positive y. What is laid later covers what lies there
 * already, so the order of calls within a method is part of the picture. Moving things keep no
 * state: Jets and Crane are told which moment to show.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>What stands and hangs in the square.</summary>
static class TownThings
{
    static readonly SKColor marble = Hue.Of("#EBD8DC"),
        dark = Hue.Of("#5A2438"),
        wood = Hue.Of("#8A5240");

    /// <summary>
    /// Basin, Column and Jets share one origin and fit together only there. Basin has to come
    /// first, because its water would otherwise be laid over the column's foot.
    /// </summary>
    public static void Basin(Paper paper)
    {
        paper.Lay(Shape.Oval(0, -6, 108, 36), marble.Shade(0.26f), 10);
        paper.Lay(Shape.Oval(0, -16, 104, 33), marble, 3);
        // The water is 14 narrower and 8 lower than the marble just laid at the same centre, and
        // that difference is what shows as the rim.
        paper.Lay(Shape.Oval(0, -16, 90, 25), Stock.Printed(Hue.Of("#4FB0C2"), Pattern.Waves, Hue.Of("#9FE2E2"), 0.85f), 0, 1.5f);
        foreach (var (x, y) in new[] { (-58f, -10f), (52f, -22f), (-30f, -28f) })
        {
            paper.Lay(Shape.Oval(x, y, 11, 4.5f), Hue.Of("#4F9A78"), 1);
            paper.Lay(Shape.Flower(x + 2, y - 3, 5.5f, 6), Hue.Of("#FFC2CE"), 1.2f, 0.8f);
        }
    }

    public static void Column(Paper paper)
    {
        paper.Lay(Shape.Blob("-17,0! -12,-30 -9,-66! 9,-66! 12,-30 17,0!"), marble, 4, light: 0.24f);
        paper.Lay(Shape.Oval(0, -68, 42, 12), marble.Shade(0.16f), 5);
        paper.Lay(Shape.Oval(0, -72, 40, 10.5f), marble, 1);
        paper.Lay(Shape.Oval(0, -72, 32, 7), Hue.Of("#7CCAD2"), 0);
        paper.Lay(Shape.Blob("-8,-72! -5,-96 5,-96 8,-72!"), marble, 3);
        paper.Lay(Shape.Star(0, -112, 21, 5, 0.5f), Stock.Gold, 4);
    }

    /// <summary>Strips of water that fall from the bowl; light runs down them from one picture to the next.</summary>
    public static void Jets(Paper paper, int picture)
    {
        foreach (int side in new[] { -1, 1 })
        {
            foreach (var (reach, drop, width) in new[] { (62f, 60f, 5f), (40f, 64f, 4f) })
            {
                // For the right outer strip (reach 62, drop 60) the points are 8,-88, then about
                // 38,-100, about 58,-62 and last 62,-18. That end lies beside the rings below,
                // which sit at x 62 and y -16; a changed reach needs the same change in their list
                // of x values.
                var way = new[]
                {
                    new SKPoint(side * 8, -88),
                    new SKPoint(side * reach * 0.62f, -100 + (62 - reach) * 0.2f),
                    new SKPoint(side * reach * 0.94f, -62),
                    new SKPoint(side * reach, -84 + drop + 6),
                };
                paper.Lay(Strip.Of(way, [width * 0.5f, width, width, width * 0.7f], true), Hue.Of("#CDF1F2"), 2, 1.2f);
                for (int spark = 0; spark < 3; spark++)
                {
                    // With picture 0 the sparks stand at 0, 1/3 and 2/3 of the way, and each
                    // picture moves them on by 1/12. Picture 4 would put each where the next one
                    // began, so pictures 0 to 3 close into a loop. Nothing wraps here: the caller
                    // keeps picture in that range.
                    float t = (spark + picture / 4f) / 3;
                    var at = Along(way, t);
                    paper.Flat(Shape.Oval(at.X, at.Y, 2.6f, 4.2f), SKColors.White.Fade(0.9f));
                }
            }
        }
        for (int ring = 0; ring < 2; ring++)
            foreach (float x in new[] { -62f, -40, 40, 62 })
            {
                // The second ring runs half a turn ahead: at picture 1 the two are grown to 0.25
                // and 0.75. A ring fades as it widens and is nearly gone before the remainder
                // drops it back to 0, which hides the jump.
                float grown = (picture / 4f + ring * 0.5f) % 1;
                paper.Line(Shape.Oval(x, -16, 5 + grown * 15, 2 + grown * 4.6f), SKColors.White.Fade(0.75f * (1 - grown)), 1.6f);
            }
    }

    /// <summary>
    /// Treats every stretch between two points as equally long in time, so a spark moves faster
    /// over a long stretch. It needs at least two points.
    /// </summary>
    static SKPoint Along(SKPoint[] way, float t)
    {
        // Staying just under 1 keeps way[from + 1] inside the array: with four points the highest
        // place is 2.997, so from is 2 and the next index 3. A t of 0.5 gives place 1.5, halfway
        // between the second and third points.
        float place = Math.Clamp(t, 0, 0.999f) * (way.Length - 1);
        int from = (int)place;
        return way[from].Towards(way[from + 1], place - from);
    }

    /// <summary>
    /// Needs at least one colour in goods, since its length is a divisor below. The order runs from
    /// back to front: posts, counter, goods, lamp glow, and then the awning over the glow.
    /// </summary>
    public static void Stall(Paper paper, SKColor cloth, SKColor[] goods)
    {
        // A box is given by its left edge, so 62 plus the width of 8 ends at 70 and mirrors the
        // post that starts at -70.
        foreach (float x in new[] { -70f, 62 })
            paper.Lay(Shape.Box(x, -150, 8, 150, 1), wood, 4);
        paper.Lay(Shape.Box(-78, -58, 156, 60, 4), Stock.Printed(Hue.Of("#A8623E"), Pattern.Stripes, Hue.Of("#96522F"), 1.3f), 7);
        paper.Lay(Shape.Box(-86, -70, 172, 15, 4), Hue.Of("#E9B87C"), 5);
        for (int i = 0; i < 9; i++)
        for (int row = 0; row < 2; row++)
            paper.Lay(Shape.Circle(-66 + i * 16.5f + row * 8, -76 - row * 12, 9.5f), goods[(i / 3 + row) % goods.Length], 3, light: 0.3f);
        // The inside, warm from its lamp.
        paper.Glow(0, -110, 74, Hue.Of("#FFC35A"), 0.6f);
        // Seven strips, 20 wide at the top and 24 at the hem, share their edges: the first runs
        // from -70 to -50 above and -84 to -60 below, where the next begins. The odd count gives
        // both outer strips the stall's own cloth.
        for (int i = 0; i < 7; i++)
        {
            float left = -70 + i * 20,
                low = -84 + i * 24;
            paper.Lay(
                Shape.Blob($"{left},-190! {left + 20},-190! {low + 24},-136! {low + 12},-120 {low},-136!"),
                i % 2 == 0 ? cloth : Hue.Of("#FFF3DA"),
                5
            );
        }
        paper.Lay(Shape.Box(-76, -196, 152, 9, 3), cloth.Shade(0.25f), 3);
    }

    public static void LampPost(Paper paper)
    {
        paper.Lay(Shape.Blob("-11,2! -5,-14 5,-14 11,2!"), dark, 4);
        paper.Lay(Shape.Box(-3.5f, -150, 7, 140), dark, 4);
        paper.Line(Shape.Curve("0,-138 22,-152 34,-140 34,-130"), dark, 4);
        paper.Line(Shape.Curve("0,-138 -22,-152 -34,-140 -34,-130"), dark, 4);
        paper.Lay(Shape.Circle(0, -154, 6), Stock.Gold, 2);
    }

    /// <summary>Hangs from 0,0.</summary>
    public static void Lantern(Paper paper, SKColor color, bool isRound)
    {
        paper.Line(Shape.Curve("0,0 0,9"), dark, 2);
        // The outline is used twice, once as the paper skin and once to bound the ribs, so both
        // follow the same shape. The ribs run from -26 to 26, wider than either body (24 or 18 to
        // a side), and rely on Within to end at its edge.
        using var body = isRound
            ? Shape.Blob("-10,10! 10,10! 21,18 24,30 21,42 10,50! -10,50! -21,42 -24,30 -21,18")
            : Shape.Blob("-9,10! 9,10! 18,30 9,50! -9,50! -18,30");
        paper.Lay(body, color, 4, light: 0.22f);
        using (paper.Within(body))
            for (int i = 0; i < 5; i++)
                paper.Line(Shape.Curve($"-26,{15 + i * 8} 0,{17 + i * 8} 26,{15 + i * 8}"), color.Shade(0.22f).Fade(0.6f), 1);
        paper.Flat(Shape.Oval(0, 31, isRound ? 13 : 9, 14), Hue.Of("#FFF3B8").Fade(0.82f));
        // The caps come after the body and ribs because they cover the cut ends at y 10 and 50.
        paper.Lay(Shape.Box(-10, 7, 20, 5, 1.5f), dark, 1);
        paper.Lay(Shape.Box(-10, 48, 20, 5, 1.5f), dark, 1);
        paper.Line(Shape.Curve("0,53 0,66"), Hue.Crimson, 2.4f);
    }

    /// <summary>A rope between two points, and where along it things hang.</summary>
    public static SKPoint OnRope(float width, float fall, float sag, float share) =>
        new(width * share, fall * share + sag * 4 * share * (1 - share));

    public static void Rope(Paper paper, float width, float fall, float sag)
    {
        // Nine points at shares 0, 1/8 and so on up to 1 take in both ends. They come from OnRope,
        // so a thing hung at OnRope with the same width, fall and sag meets the line. For width
        // 200, fall 20 and sag 30, the middle lies at 100,40: half the fall plus the full sag.
        var points = new Knot[9];
        for (int i = 0; i < points.Length; i++)
        {
            var at = OnRope(width, fall, sag, i / 8f);
            points[i] = new Knot(at.X, at.Y);
        }
        paper.Line(Shape.Curve(points), dark, 2.4f);
    }

    public static void Pennant(Paper paper, SKColor color)
    {
        paper.Lay(Shape.Blob("-13,0! 13,0! 0,30!"), color, 3);
        paper.Lay(Shape.Circle(0, 11, 3.4f), color.Lit(0.5f), 0, 0.6f);
    }

    public static void Tub(Paper paper, SKColor flower)
    {
        // The seed comes from the colour, so a tub looks the same in each drawing, and two tubs
        // with the same red value get the same arrangement. Adding or moving a draw from chance
        // rearranges the flowers that follow.
        var chance = new Chance((int)flower.Red);
        paper.Lay(Shape.Blob("-30,0! -36,-36! 36,-36! 30,0!"), Stock.Printed(wood, Pattern.Stripes, wood.Shade(0.2f), 0.8f), 6);
        paper.Lay(Shape.Box(-38, -40, 76, 8, 2), Stock.Copper, 2);
        for (int i = 0; i < 15; i++)
        {
            // The bouquet is domed: at x 0 a flower may rise 30 above -44, but at x 34 only 13, as
            // 1 - 34/60 is about 0.43. Here y needs the x drawn just before it.
            float x = chance.Between(-34, 34),
                y = -44 - chance.Between(0, 30) * (1 - Math.Abs(x) / 60);
            paper.Lay(Strip.Of([new SKPoint(x * 0.6f, -36), new SKPoint(x, y)], [2.4f, 3]), Hue.Of("#3F8B6A"), 1);
            paper.Lay(Shape.Flower(x, y, chance.Between(7, 10), 5, i * 17), i % 4 == 0 ? Hue.Of("#FFF0D8") : flower, 2.5f, 0.9f);
        }
    }

    /// <summary>A tea table under its parasol.</summary>
    public static void Parasol(Paper paper, SKColor color)
    {
        foreach (float x in new[] { -46f, 46 })
        {
            paper.Lay(Shape.Box(x - 13, -26, 26, 26, 3), wood.Shade(0.15f), 4);
            paper.Lay(Shape.Oval(x, -27, 17, 6), Hue.Of("#E8B48A"), 2);
        }
        paper.Lay(Shape.Box(-4, -132, 8, 132), wood, 4);
        paper.Lay(Shape.Box(-22, -6, 44, 8, 3), wood.Shade(0.2f), 3);
        paper.Lay(Shape.Oval(0, -42, 38, 11), wood, 5);
        paper.Lay(Shape.Oval(0, -45, 37, 10), Hue.Of("#FFF3DA"), 1);
        foreach (float x in new[] { -16f, 14 })
            paper.Lay(Shape.Blob($"{x - 6},-54! {x + 6},-54! {x + 4},-45! {x - 4},-45!"), Hue.Of("#6FB3C0"), 2);
        // Six panels fan out from a top edge 4.4 wide to a hem 26 wide and meet without gaps, from
        // -78 to 78 at the hem. They are laid after the pole, whose top at -132 they hide.
        for (int i = 0; i < 6; i++)
        {
            float left = -78 + i * 26,
                top = -13 + i * 4.4f;
            paper.Lay(
                Shape.Blob($"{left},-108! {top},-150! {top + 4.4f},-150! {left + 26},-108! {left + 13},-102"),
                i % 2 == 0 ? color : Hue.Of("#FFF3DA"),
                i == 0 ? 7 : 3
            );
        }
        paper.Lay(Shape.Circle(0, -153, 5), Stock.Gold, 2);
    }

    public static void Bench(Paper paper)
    {
        foreach (float x in new[] { -46f, 40 })
            paper.Lay(Shape.Box(x, -24, 7, 26, 1), dark, 3);
        paper.Lay(Shape.Box(-60, -30, 120, 10, 3), Hue.Of("#C98A5C"), 5);
        for (int i = 0; i < 2; i++)
            paper.Lay(Shape.Box(-58, -52 + i * 11, 116, 8, 3), Hue.Of("#B5744C"), 3);
    }

    /// <summary>A crane of folded paper: wings up, level and down.</summary>
    public static void Crane(Paper paper, int beat)
    {
        // Only the wing tips move with this value; the body stays put. A beat other than 0 or 1
        // gives the lowered wings.
        float lift =
            beat == 0 ? -26
            : beat == 1 ? -8
            : 15;
        // The far wing goes under the body and the near one over it, which gives the bird its
        // depth.
        paper.Lay(Shape.Corners(4, -2, -8, lift, -26, lift - 3), Hue.Of("#F4C9BE"), 2);
        paper.Lay(Shape.Corners(-34, 7, 2, -5, 24, 3, 4, 8), Hue.Of("#FFF3E2"), 2);
        paper.Lay(Shape.Corners(20, 2, 38, -12, 46, -8, 36, -8, 26, 6), Hue.Of("#FFE3CC"), 1);
        paper.Lay(Shape.Corners(-4, 0, 12, 1, 8, lift, -4, lift - 6), Hue.Of("#FFFBF2"), 2);
        paper.Flat(Shape.Corners(43, -9.5f, 48, -7.5f, 43, -7), Hue.Crimson);
    }

    /// <summary>A tall pole that carries ropes and a banner on feast days.</summary>
    public static void Mast(Paper paper)
    {
        paper.Lay(Shape.Blob("-14,2! -8,-22 8,-22 14,2!"), dark, 4);
        paper.Lay(Shape.Blob("-5,-10! -3.4,-660! 3.4,-660! 5,-10!"), Hue.Of("#8E2F46"), 4);
        // Puts ten gold bands on the pole, from -60 to -636, all below its top at -660.
        for (float y = -60; y > -640; y -= 64)
            paper.Lay(Shape.Box(-5.5f, y, 11, 6, 1), Stock.Gold, 1);
        paper.Lay(Shape.Circle(0, -668, 9), Stock.Gold, 3);
    }

    /// <summary>Hangs from a mast at its left edge.</summary>
    public static void Banner(Paper paper, SKColor color)
    {
        paper.Lay(Shape.Box(0, 0, 56, 5, 2), dark, 2);
        // The middle of the lower edge is 20 higher than its corners, which cuts the swallowtail.
        // The last flower, centred at 168 with a size of 11, stays clear of that notch at 206.
        paper.Lay(
            Shape.Blob("2,4! 54,4! 54,226! 28,206! 2,226!"),
            Stock.Printed(color, Pattern.Waves, color.Lit(0.14f), 0.9f),
            5,
            light: 0.2f
        );
        paper.Lay(Shape.Circle(28, 46, 17), Hue.Of("#FFF3DA"), 1);
        paper.Lay(Shape.Star(28, 46, 13, 5, 0.5f), Stock.Gold, 0);
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Flower(28, 96 + i * 36, 11, 5, i * 24), Hue.Of("#FFD9A0"), 1);
    }

    /// <summary>One of those that are let go with a wish.</summary>
    public static void SkyLantern(Paper paper)
    {
        paper.Lay(Shape.Blob("-10,15! -14,-4 -9,-16 9,-16 14,-4 10,15!"), Hue.Of("#FFC05A"), 2, light: 0.4f);
        paper.Flat(Shape.Oval(0, 7, 7, 7), Hue.Of("#FFF7C8"));
    }
}
