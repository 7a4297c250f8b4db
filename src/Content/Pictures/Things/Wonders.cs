/*
 * Draws twelve small pictures, four each of gloves, guns and bows, and offers them as three arrays
 * of drawing methods that take the Paper to draw on. Each method lays its pieces from back to
 * front, so the order of calls is part of the picture: a later piece covers an earlier one.
 * Coordinates run around a middle near 0,0, with y growing downwards. The guns are drawn inside a
 * tilted paper.At block, and whatever follows that block is upright again. The bows share Cord and
 * Limbs and call Cord first, so that the limbs cover the ends of the string.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Gloves, guns and bows, as they lie in a drawer: not turned.</summary>
static class Wonders
{
    /// <summary>
    /// The arrays hold the methods themselves, so nothing is drawn until an entry is called. That
    /// is also why they may stand above the colours below, which are set by then. Reordering
    /// entries changes which picture an index gives.
    /// </summary>
    public static readonly Action<Paper>[] Gloves = [WorkGlove, CatsPaw, ShadowFox, ThousandHands],
        Guns = [WaterPistol, TicketPunch, SaluteTube, StarTube],
        Bows = [RubberBow, KiteBow, WeathercockBow, RainbowBow];

    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        wood = Hue.Of("#8A5638");

    /// <summary>An open hand, its palm at 0,10.</summary>
    static void Hand(Paper paper, Stock stock, float spread = 11)
    {
        // The thumb and fingers come first and the palm last, so that the palm hides their round
        // roots.
        paper.Lay(Strip.Of([new(-16, 22), new(-32, 6), new(-42, -8)], [9, 8.5f, 7], true), stock, 3, 1.8f);
        // Fingers stand 10.5 apart and fan out evenly around i = 1.5: with a spread of 11 they
        // tilt by -16.5, -5.5, 5.5 and 16.5. The tips end at -25, -30, -29 and -24, so the second
        // finger is the longest.
        for (int i = 0; i < 4; i++)
            using (paper.At(-12 + i * 10.5f, 2, 1, (i - 1.5f) * spread))
                paper.Lay(Strip.Of([new(0, 14), new(0, -14), new(0, -32 + Math.Abs(i - 1.4f) * 5)], [7, 7.4f, 6.4f], true), stock, 3, 1.8f);
        paper.Lay(Blob("-21,6! 24,4! 24,26 16,40! -14,40! -23,26"), stock, 0, 1.6f);
    }

    static void WorkGlove(Paper paper)
    {
        Hand(paper, Hue.Of("#F4EDE0"), 7);
        // Three rows of grip dots, the middle one shifted by 5 so that its dots fall between those
        // above.
        foreach (var (x, y) in new[] { (-10f, 12f), (0f, 12f), (10f, 12f), (-5f, 22f), (5f, 22f), (15f, 22f), (-10f, 31f), (0f, 31f) })
            paper.Flat(Circle(x, y, 2.5f), Hue.Of("#E8913C"));
        // The cuff starts at y 38 and so covers the palm's lower edge at 40. The stripe on it
        // leaves 7 units of red above and below.
        paper.Lay(Box(-20, 38, 42, 18, 4), Hue.Of("#D5484B"), 3, 1.8f);
        paper.Flat(Box(-20, 45, 42, 4), cream);
    }

    static void CatsPaw(Paper paper)
    {
        var fur = Hue.Of("#F2A65A");
        // Each toe is a disc of fur with its pad on top, finished before the next toe. The paw
        // laid afterwards covers their lower parts.
        foreach (var (x, y) in new[] { (-29f, -12f), (-11f, -30f), (12f, -30f), (30f, -12f) })
        {
            paper.Lay(Circle(x, y, 16), fur, 3.4f, 2);
            paper.Lay(Oval(x, y - 1, 7.4f, 8.6f), Hue.Of("#F28CA4"), 1, 1.2f);
        }
        paper.Lay(Blob("-34,14 -20,-10 0,-14 20,-10 34,14 24,38! -24,38!"), fur, 0, 2);
        paper.Lay(Blob("-18,18 -10,2 0,-2 10,2 18,18 9,24 0,21 -9,24"), Hue.Of("#F28CA4"), 1.4f, 1.4f);
        paper.Lay(Box(-27, 36, 54, 18, 6), Hue.Of("#2E8C93"), 3, 1.8f);
        // The bell hangs over the cuff's lower half, and its slit is put on last, as flat ink.
        paper.Lay(Circle(0, 51, 9), Stock.Copper, 2.4f, 1.6f);
        paper.Flat(Box(-5, 51, 10, 2.6f, 1), Hue.Ink);
    }

    /// <summary>A hand that throws a fox's shadow.</summary>
    static void ShadowFox(Paper paper)
    {
        // The bright disc has to lie at the back, because the fox is a dark shape that only shows
        // against it. The snout at x -50 reaches just past the disc's left edge at -48.
        paper.Lay(Circle(2, -4, 50), Hue.Of("#FFE9A8"), 2, 1.2f);
        var dark = Hue.Of("#3B2A5E");
        paper.Lay(Blob("-50,-2! -24,-16 -16,-48! -4,-26 4,-26! 12,-50! 22,-18 26,10 22,40! -8,40! -12,16 -30,10! -48,8!"), dark, 4, 2);
        paper.Lay(Blob("-50,-2! -46,3! -20,4! -48,8!"), Hue.Of("#6A4A9C"), 0.6f, 0.8f);
        paper.Lay(Blob("-12,-14! -4,-18 2,-12! -5,-10"), Hue.Of("#FFE08A"), 0.6f, 0.6f);
        // The cuff covers the lower edge of the shadow, which ends at y 40.
        paper.Lay(Box(-13, 36, 40, 18, 4), Stock.Silver, 3, 1.8f);
        paper.Lay(Circle(7, 45, 5), Hue.Of("#7A4FB0"), 1, 1.2f);
    }

    static void ThousandHands(Paper paper)
    {
        // Nine arms turn around 0,22 in steps of 21 degrees, from -84 to 84. Even steps are gold,
        // and since -4, 0 and 4 are all even, the outermost arms and the upright one match.
        for (int i = -4; i <= 4; i++)
            using (paper.At(0, 22, 1, i * 21))
            {
                var skin = i % 2 == 0 ? Stock.Gold : new Stock(Hue.Of("#F8CFA0"));
                paper.Lay(Strip.Of([new(0, -8), new(0, -34), new(0, -50)], [4.6f, 4.6f, 6.4f], true), skin, 2.4f, 1.5f);
                foreach (int finger in new[] { -1, 0, 1 })
                    paper.Lay(Strip.Of([new(finger * 3.4f, -50), new(finger * 6, -66)], [2.8f, 2.2f], true), skin, 0.8f, 1);
            }
        // Laid after the arms, the robe hides their roots, which start only 8 units from the
        // turning point.
        paper.Lay(
            Blob("-34,10! 0,-8 34,10! 44,52! 22,44 0,56 -22,44 -44,52!"),
            Stock.Printed(Hue.Of("#B5303C"), Pattern.Hemp, Hue.Of("#D8585C"), 0.6f),
            4,
            2
        );
        paper.Lay(Flower(0, 20, 15, 8, 0), Stock.Gold, 2.4f, 1.6f);
    }

    static void WaterPistol(Paper paper)
    {
        using (paper.At(0, 2, 1, -14))
        {
            // The tank reaches down to y -14 and the body starts at -16, so the body, laid next,
            // covers the seam.
            paper.Lay(Box(-24, -42, 32, 28, 10), Stock.Glass(Hue.Of("#8FD4F2"), 0.85f), 3, 1.8f);
            paper.Lay(Blob("-40,-16! 34,-16! 36,6! 2,6! -4,12! 2,44! -24,44! -30,8! -40,6!"), Hue.Of("#3F9FD0"), 4, 2.4f);
            paper.Lay(Box(34, -12, 18, 13, 3), Hue.Of("#F2B632"), 2.4f, 1.8f);
            // Cutting the smaller circle out of the larger leaves an open trigger guard, through
            // which the background shows.
            paper.Lay(Circle(4, 14, 10).Without(Circle(4, 14, 5.6f)), Hue.Of("#F2B632"), 2, 1.4f);
            paper.Lay(Star(-14, -4, 9, 5, 0.48f), cream, 1.2f, 1);
            paper.Lay(Blob("60,-20! 66,-8 60,-2 54,-8").Moved(0, 1), Hue.Of("#8FD4F2"), 1.6f, 1.2f);
        }
    }

    static void TicketPunch(Paper paper)
    {
        using (paper.At(0, 0, 1, -24))
        {
            // The ticket goes under both levers, so that it seems to be held between them. The
            // copper rivet comes after the levers because it covers the place where they meet.
            paper.Lay(Ticket(8, -26, 50, 34, 5), Hue.Of("#F4D08C"), 3, 1.6f);
            paper.Lay(Star(44, -9, 8, 5, 0.48f), Hue.Crimson, 0.6f, 0.8f);
            paper.Lay(Strip.Of("20,8 -12,4 -56,30", 8, 9, 6), Hue.Of("#5E6A8C"), 3, 2);
            paper.Lay(Strip.Of("22,-10 -12,-4 -58,-26", 9, 10, 6), Hue.Of("#8E9ABB"), 3.4f, 2);
            paper.Lay(Circle(-8, 0, 9), Stock.Copper, 2, 1.6f);
            paper.Lay(Box(14, -20, 16, 12, 3), Hue.Of("#5E6A8C"), 1.6f, 1.4f);
        }
    }

    static void SaluteTube(Paper paper)
    {
        using (paper.At(-4, 6, 1, -38))
        {
            // Five streamers fan out from the mouth, one colour for each i, so the colour array
            // must be as long as the loop. For i = 1 the text is "28,-6 44,-13 66,-17"; odd ones
            // reach 8 further. They begin at x 28, under the silver rim that is laid later from 26
            // to 36.
            for (int i = 0; i < 5; i++)
                paper.Lay(
                    Strip.Of(
                        FormattableString.Invariant($"28,{(i - 2) * 6} 44,{(i - 2) * 13} {58 + i % 2 * 8},{(i - 2) * 17}"),
                        3,
                        3.6f,
                        2
                    ),
                    new[] { Hue.Scarlet, Hue.Gold, Hue.Teal, Hue.Rose, Hue.Violet }[i],
                    1.6f,
                    1.2f
                );
            using var tube = Blob("-46,-13! 30,-22! 30,22! -46,13!");
            paper.Lay(tube, Stock.Printed(Hue.Of("#C93A42"), Pattern.Stripes, cream, 1.1f), 4, 2.2f);
            paper.Lay(Box(26, -25, 10, 50, 4), Stock.Silver, 2.4f, 1.8f);
            paper.Lay(Box(-50, -15, 10, 30, 4), Stock.Silver, 2.4f, 1.8f);
            paper.Lay(Strip.Of("-48,0 -62,6 -60,22", 2, 2.4f, 2), cream, 1.6f);
        }
        // The confetti lies outside the tilted block, so these are upright coordinates. Each
        // square turns around its own middle, and its x serves as the angle too: the one at x 20
        // turns by 20.
        foreach (
            var (x, y, color) in new[] { (20f, -52f, "#F2B632"), (52f, -14f, "#7FBF7A"), (-8f, -46f, "#E4688C"), (46f, 14f, "#4C9FD4") }
        )
            paper.Lay(Box(x - 4, y - 4, 8, 8, 1).Turned(x, x, y), Hue.Of(color), 1.6f, 1);
    }

    static void StarTube(Paper paper)
    {
        using (paper.At(-6, 8, 1, -34))
        {
            paper.Lay(Blob("-40,6! -22,6! -14,40! -34,44!"), wood, 3, 2);
            paper.Lay(Box(-50, -12, 36, 24, 4), Hue.Of("#3E3A78"), 3.4f, 2);
            paper.Lay(Box(-18, -16, 34, 32, 4), Stock.Gold, 3.4f, 2);
            paper.Lay(Box(12, -20, 32, 40, 4), Stock.Printed(Hue.Of("#3E3A78"), Pattern.Stars, Hue.Of("#8C84D8"), 0.5f), 3.4f, 2);
            paper.Lay(Box(40, -24, 9, 48, 4), Stock.Gold, 2.4f, 1.8f);
            paper.Lay(Circle(-1, 0, 8), Hue.Of("#8FE0F2"), 1, 1.4f);
        }
        // The glow goes beneath the star, and both are placed in upright coordinates after the
        // tube's tilt has ended.
        paper.Glow(44, -34, 26, Hue.Of("#FFE08A"), 0.7f);
        paper.Lay(Star(44, -34, 18, 5, 0.48f, 12), Stock.Gold, 2.4f, 1.6f);
    }

    /// <summary>Limbs that bend to the right of the string, upright and as high as the picture.</summary>
    static void Limbs(Paper paper, Stock stock, float thick = 6) =>
        paper.Lay(
            Strip.Of("-22,-56 4,-46 22,-16 24,0 22,16 4,46 -22,56", thick * 0.45f, thick, thick, thick * 1.2f, thick, thick, thick * 0.45f),
            stock,
            4,
            2
        );

    static void Cord(Paper paper, SKColor color, float width = 2.6f) => paper.Line(Corners(-20, -54, -20, 54), color, width);

    static void RubberBow(Paper paper)
    {
        Cord(paper, Hue.Of("#D98A4A"), 4.4f);
        Limbs(paper, Hue.Of("#B98452"));
        // y is the upper edge of a band 6 high, so -44 and 38 put the two bands equally far from
        // the middle. Their tilts are opposite, to follow the limbs.
        foreach (float y in new[] { -44f, 38f })
            paper.Lay(Box(-10, y, 20, 6, 3).Turned(y < 0 ? 30 : -30, 0, y), Hue.Of("#E4583C"), 1.4f, 1.2f);
        paper.Lay(Box(17, -14, 15, 28, 4), Hue.Of("#5FA8C4"), 2, 1.6f);
        // The shaft ends at x 16 and the head, once moved by 18, begins at 30. The grip between 17
        // and 32 fills the gap, so the two look like one arrow.
        paper.Lay(Box(-46, -3, 62, 6, 2), Hue.Of("#E0B45E"), 2.4f, 1.4f);
        paper.Lay(Corners(40, 0, 12, -9, 12, 9).Moved(18, 0), Hue.Of("#8E97AE"), 2, 1.4f);
    }

    static void KiteBow(Paper paper)
    {
        Cord(paper, cream);
        Limbs(paper, Hue.Of("#8A5638"), 5);
        // The outline is used twice, first as the sheet and then as the bounds for its colours, so
        // it must live until the Within block has closed.
        using var kite = Corners(18, -36, 46, 0, 18, 36, -10, 0);
        paper.Lay(kite, Hue.Of("#FFF3DA"), 4, 1.8f);
        using (paper.Within(kite))
        {
            // Two opposite quarters are coloured, upper right and lower left; the other two stay
            // cream.
            paper.Flat(Corners(18, -36, 46, 0, 18, 0), Hue.Of("#D5484B"));
            paper.Flat(Corners(18, 36, -10, 0, 18, 0), Hue.Of("#2E7F8C"));
        }
        paper.Lay(Strip.Of("18,36 30,46 22,56 32,62", 2.4f, 4, 3, 1), Hue.Of("#F2B632"), 2, 1.2f);
        paper.Lay(Circle(18, 0, 5), Stock.Copper, 1.4f, 1.2f);
    }

    static void WeathercockBow(Paper paper)
    {
        Cord(paper, Hue.Of("#DDE6F8"));
        Limbs(paper, Stock.Silver);
        paper.Lay(Blob("-6,6! -16,-20! -2,-12 8,-10 12,-28 20,-34! 30,-26! 40,-22! 31,-16 30,2 18,18 4,18"), Hue.Of("#5E7FB0"), 4, 2);
        paper.Lay(Blob("-6,6! -16,-20! -2,-12 4,0! -2,10"), Hue.Of("#8FB0DC"), 1, 1.2f);
        paper.Lay(Blob("12,-28 14,-42! 19,-37! 24,-43! 26,-33! 20,-32"), Hue.Scarlet, 1.4f, 1.2f);
        paper.Flat(Circle(24, -25, 2.2f), Hue.Ink);
        paper.Lay(Corners(-48, 24, -40, 18, 40, 18, 40, 11, 58, 22, 40, 33, 40, 26, -40, 26), Stock.Silver, 3, 1.6f);
    }

    static void RainbowBow(Paper paper)
    {
        Cord(paper, Hue.Of("#FFF6D0"), 3);
        Limbs(paper, Stock.Gold, 10.5f);
        // Each stripe is the same curve shifted sideways by its first value, from red at 7 on the
        // outside to blue at -7. At 3.5 the text starts "-16.5,-53": the invariant format is
        // needed because a comma for the decimal point would be read as another coordinate.
        foreach (var (at, color) in new[] { (7f, "#E4483C"), (3.5f, "#F2A93C"), (0f, "#F7E06A"), (-3.5f, "#5FB87A"), (-7f, "#4C8FD4") })
            paper.Lay(
                Strip.Of(
                    FormattableString.Invariant(
                        $"{-20 + at},-53 {3 + at},-45 {21 + at},-16 {23.5f + at},0 {21 + at},16 {3 + at},45 {-20 + at},53"
                    ),
                    0,
                    1.8f,
                    1.8f,
                    1.8f,
                    1.8f,
                    1.8f,
                    0
                ),
                Hue.Of(color),
                0,
                0.5f
            );
        // The clouds hide both tips of the bow, where the stripes run out to a width of 0.
        foreach (float y in new[] { -48f, 48f })
            paper.Lay(Blob("-20,8! -20,0 -13,-3 -9,-11 2,-10 7,-3 16,-2 17,8!").Moved(-16, y), Hue.Of("#FFFDF6"), 3, 1.6f);
        paper.Lay(Star(25, 0, 14, 5, 0.48f, 90), Stock.Gold, 2.4f, 1.6f);
    }
}
