/*
 * Draws axes, clubs, spears and staffs, one method for each line of weapon. Arsenal reaches them
 * through the four arrays, choosing by rarity and tilting the upright drawing, so the methods
 * themselves know nothing of rank or angle. Most begin with Shaft, lay the head over it and finish
 * with Bands; as later shapes cover earlier ones, that order hides the joints. The drawings share
 * just two colours and keep nothing between calls.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>What is swung or thrust on a shaft: axes, clubs, spears and staffs, upright from -68 to 68.</summary>
static class Hafts
{
    /// <summary>
    /// Arsenal.Find indexes these with rarity minus 2 and Finest takes the last entry, so each must
    /// run from plainest to finest without gaps.
    /// </summary>
    public static readonly Action<Paper>[] Axes = [WoodCutter, GateLatch, ThunderDrum, MountainEdge],
        Clubs = [Pestle, BathPillar, BellLog, MoonMallet],
        Spears = [LaundryPole, FishersDream, SilverNeedle, Daybreak],
        Staffs = [Broom, LanternPole, BookmarkStaff, FoldedStar];

    /// <summary>
    /// Shared by several drawings in this class; a weapon that needs its own shade names it on the
    /// spot.
    /// </summary>
    static readonly SKColor wood = Hue.Of("#8A5638"),
        cream = Hue.Of("#FFF3DA");

    /// <summary>
    /// half is half the width: 5.5 makes a shaft 11 wide with corners of 3.85. Callers whose head
    /// covers the upper end pass a lower top, so that no wood shows above it.
    /// </summary>
    static void Shaft(Paper paper, Stock stock, float half = 5, float top = -66, float bottom = 68) =>
        paper.Lay(Box(-half, top, half * 2, bottom - top, half * 0.7f), stock, 3.4f, 1.8f);

    /// <summary>
    /// places are the top edges of bands 7 tall. half should exceed the shaft's own, as 7.5 over
    /// 5.5 does to stand out by 2 on each side, and the shaft must already be laid.
    /// </summary>
    static void Bands(Paper paper, Stock stock, float half, params ReadOnlySpan<float> places)
    {
        foreach (float y in places)
            paper.Lay(Box(-half, y, half * 2, 7, 2.4f), stock, 1.6f, 1.3f);
    }

    static void WoodCutter(Paper paper)
    {
        Shaft(paper, wood, 5.5f);
        paper.Lay(Blob("-12,-52! 10,-56! 34,-64! 37,-36 30,-10! 10,-26! -12,-28!"), Hue.Of("#8E97AE"), 4, 2);
        // The bright edge shares its three outer points with the axe head, so a change to one
        // outline needs the same in the other.
        paper.Lay(Blob("34,-64! 37,-36 30,-10! 25,-16! 29,-38 27,-61!"), Hue.Of("#DDE3F0"), 0.8f, 1);
        Bands(paper, Hue.Of("#D9B48A"), 7, 44, 54);
    }

    static void GateLatch(Paper paper)
    {
        Shaft(paper, Hue.Of("#6B3A3A"), 5.5f);
        var iron = Hue.Of("#4E4A5E");
        paper.Lay(Blob("-30,-56! -14,-50 0,-52 14,-66! 36,-62! 34,-36 36,-12! 14,-12! 0,-26 -14,-28 -30,-22!"), iron, 4, 2);
        foreach (var (x, y) in new[] { (26f, -52f), (26f, -22f), (-18f, -39f) })
            paper.Lay(Circle(x, y, 4), Stock.Copper, 1.4f, 1);
        // Cutting the inner circle out leaves a ring 5 wide through which the iron shows.
        paper.Lay(Circle(8, -38, 12).Without(Circle(8, -38, 7)), Stock.Copper, 2, 1.4f);
        Bands(paper, Stock.Copper, 7.5f, 20, 50);
    }

    static void ThunderDrum(Paper paper)
    {
        Shaft(paper, Hue.Of("#3E3A78"), 5.5f);
        // The bolts come before the drum, which covers part of their inner ends. Multiplying x by
        // side mirrors them.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Corners(side * 12, -58, side * 36, -66, side * 28, -46, side * 40, -44, side * 14, -10, side * 20, -32, side * 12, -32),
                Hue.Of("#F6C632"),
                4,
                2
            );
        paper.Lay(Circle(0, -40, 20), Stock.Silver, 3, 1.8f);
        paper.Lay(Circle(0, -40, 15.5f), cream, 1.4f, 1.2f);
        // At moves the origin to the drum's centre and turns it by 0, 120 and 240, so one mark
        // drawn around 0,0 appears three times, evenly spread.
        for (int i = 0; i < 3; i++)
            using (paper.At(0, -40, 1, i * 120))
                paper.Flat(Blob("0,-11 6,-9 7,-3 3,0 -1,-2! 2,-5 0,-8 -5,-8"), Hue.Of("#3E3A78"));
        Bands(paper, Stock.Silver, 7.5f, 12, 50);
    }

    static void MountainEdge(Paper paper)
    {
        Shaft(paper, Hue.Of("#7A3E2E"), 5.5f);
        using var blade = Blob("-34,-18! -26,-40 -10,-50! -2,-70! 10,-58! 20,-64! 30,-42 40,-16! 20,-8 0,-14 -18,-8");
        paper.Lay(blade, Stock.Gold, 4, 2);
        // Follows the gold outline a few units further in, which leaves the gold as a rim.
        paper.Lay(
            Blob("-27,-19! -20,-36 -7,-46! -2,-60! 9,-50! 18,-55! 25,-38 33,-19! 18,-14 0,-19 -16,-14"),
            Hue.Of("#3F8F6A"),
            1.6f,
            1.6f
        );
        // Its first three points are the peaks of the green shape, so the snow fits only while
        // both agree.
        paper.Lay(Corners(-2, -60, 9, -50, 18, -55, 23, -43, 15, -38, 9, -43, 2, -36, -6, -42, -9, -44), Hue.Of("#FFFDF4"), 1.2f, 1.2f);
        Bands(paper, Stock.Gold, 7.5f, 4, 28, 52);
        paper.Lay(Strip.Of("6,30 22,36 18,58", 4, 5, 2), Hue.Crimson, 2);
    }

    static void Pestle(Paper paper)
    {
        using var body = Blob("-7,66 -8,20 -15,-44 -11,-66 0,-70 11,-66 15,-44 8,20 7,66");
        paper.Lay(body, Hue.Of("#CFA06A"), 4, 2.4f);
        // Everything in this block is cut to the pestle's outline. The dark end is a plain box 40
        // wide that takes the rounded shape of the head, and the specks follow it because they lie
        // on top.
        using (paper.Within(body))
        {
            foreach (float x in new[] { -5f, 3f })
                paper.Flat(Box(x, -40, 1.6f, 100), Hue.Of("#A87744").Fade(0.7f));
            paper.Flat(Box(-20, -72, 40, 20, 8), Hue.Of("#8A5F3A"));
            foreach (var (x, y) in new[] { (-6f, -60f), (2f, -64f), (7f, -58f), (0f, -56f) })
                paper.Flat(Oval(x, y, 2, 1.4f), cream);
        }
        paper.Lay(Strip.Of("-6,58 -20,60 -18,46 -6,52", 1.6f, 2, 2, 1.6f), Hue.Crimson, 1.4f);
    }

    static void BathPillar(Paper paper)
    {
        // Starts at y 0 because the pillar hides everything down to 18.
        Shaft(paper, wood, 5, 0);
        using var pillar = Blob("-13,18! -17,-60! 17,-60! 13,18!");
        paper.Lay(pillar, cream, 4, 2.2f);
        // Paints every other cell of a grid of 9 by 13. Six rows run from y -60 to 18, exactly the
        // pillar's height, while the columns reach 22.5 either side, beyond its edges, and are
        // clipped to the taper. The test also works for negative i, as an even sum leaves 0
        // whatever its sign.
        using (paper.Within(pillar))
            for (int row = 0; row < 6; row++)
            for (int i = -2; i < 3; i++)
                if ((row + i) % 2 == 0)
                    paper.Flat(Box(i * 9 - 4.5f, -60 + row * 13, 9, 13), Hue.Of("#5FA8C4").Fade(0.8f));
        paper.Lay(Box(-20, -68, 40, 11, 3), Stock.Copper, 2.4f, 1.6f);
        paper.Lay(Box(-17, 12, 34, 9, 3), Stock.Copper, 2.4f, 1.6f);
        // The towel is two pieces: the wrap around the pillar, then the hanging end over its right
        // side.
        paper.Lay(Blob("-19,-28! 19,-32! 20,-18! -18,-14!"), Hue.Of("#E4688C"), 2.4f, 1.3f);
        paper.Lay(Blob("10,-20! 20,-20! 24,6! 12,4!"), Hue.Of("#E4688C").Lit(0.2f), 2, 1.3f);
    }

    static void BellLog(Paper paper)
    {
        Shaft(paper, Hue.Of("#6B4A3A"), 5, 0);
        paper.Lay(Box(-17, -66, 34, 84, 9), Hue.Of("#A8693E"), 4, 2.4f);
        paper.Lay(Box(-20, -68, 40, 17, 5), Stock.Silver, 2.4f, 1.8f);
        paper.Lay(Box(-20, 6, 40, 15, 5), Stock.Silver, 2.4f, 1.8f);
        // Rope turns are 7.5 tall and 10 apart, so 2.5 of the log shows between them. They end at
        // y -10.5, which leaves room for the character above the lower cap at 6.
        foreach (float y in new[] { -38f, -28f, -18f })
            paper.Lay(Box(-20, y, 40, 7.5f, 3.7f), Hue.Of("#E8D3A4"), 1.4f, 1.4f);
        paper.Lay(Strip.Of("18,-30 32,-22 28,6", 3.4f, 4, 5), Hue.Of("#E8D3A4"), 2);
        paper.Write("鐘", 0, 1, 17, cream, align: 0.5f, isSerif: true);
    }

    static void MoonMallet(Paper paper)
    {
        Shaft(paper, Hue.Of("#C98A52"), 5.5f);
        // Moved shifts the ears down by 8, so their roots at y -54 land at -46, behind the head
        // that is laid next, and the tips end at -72.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Strip.Of(FormattableString.Invariant($"{side * 7},-54 {side * 10},-66 {side * 15},-80"), 5, 6, 2.4f).Moved(0, 8),
                cream,
                2,
                1.4f
            );
        paper.Lay(Blob("-34,-54! 0,-60 34,-54! 37,-34 34,-14! 0,-8 -34,-14! -37,-34"), Hue.Of("#F0DDB4"), 4, 2.4f);
        // Subtracting half the width of 10 centres the hoops on x -27 and 27, giving -32 to -22
        // and 22 to 32.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Box(side * 27 - 5, -58, 10, 48, 3), Stock.Gold, 2, 1.6f);
        paper.Lay(Circle(0, -34, 15), Hue.Of("#FFE08A"), 1.6f, 1.4f);
        paper.Lay(Blob("-6,-26 -8,-34 -4,-38! -6,-46 -1,-44 1,-38! 4,-46 6,-42 4,-36 8,-30 5,-24"), cream, 1, 1);
        Bands(paper, Stock.Gold, 7.5f, 20, 52);
    }

    static void LaundryPole(Paper paper)
    {
        Shaft(paper, Hue.Of("#8FB37A"), 4.6f, -70, 70);
        Bands(paper, Hue.Of("#6E8F5C"), 6, -44, -6, 32);
        paper.Lay(Blob("4,-42! 12,-34! 40,-24! 36,-10! 26,-13! 20,14! 2,8! 8,-18! 0,-22!"), Hue.Of("#7FB3D8"), 3, 1.8f);
        // The pegs come last because they must grip both the pole and the cloth: the first spans x
        // -1 to 12, across the pole's right edge at 4.6.
        foreach (var (x, y) in new[] { (4f, -38f), (6f, 2f) })
            paper.Lay(Box(x - 5, y, 13, 6, 2), Hue.Gold, 1.4f, 1);
    }

    static void FishersDream(Paper paper)
    {
        // Uses a strip in place of Shaft since a rod tapers: the numbers after the points give a
        // width for each, from 5.5 at the butt to 2 at the tip.
        paper.Lay(Strip.Of("0,70 0,10 2,-68", 5.5f, 4.6f, 2), Hue.Of("#9A5F3C"), 3.4f, 1.8f);
        Bands(paper, Stock.Copper, 7, 14, 44);
        paper.Lay(Circle(9, 32, 8), Hue.Of("#5E6A8C"), 2, 1.6f);
        // Leaves the rod near its tip and ends at y -34, inside the fish that starts at -38, so
        // the fish must be laid afterwards to hide the end.
        paper.Line(Curve("2,-66 30,-52 30,-34"), Hue.Of("#FFF8E8"), 2);
        paper.Lay(Blob("30,-38! 44,-22 40,2 31,14! 40,28! 30,24! 20,28! 27,14! 19,0 18,-22"), Hue.Of("#E8583C"), 3, 1.8f);
        paper.Lay(Blob("30,-36! 41,-22 30,-12 21,-22"), cream, 0.8f, 0.8f);
        paper.Flat(Circle(34, -22, 2.6f), Hue.Ink);
    }

    static void SilverNeedle(Paper paper)
    {
        using var thread = Curve("0,52 24,58 26,30 4,12 -20,0 -16,-22 6,-24");
        paper.Lay(thread.Band(5), Hue.Crimson, 2.4f, 1.4f);
        // The oval cut out at y 41 to 63 is a real hole, so the thread laid before shows through
        // the eye.
        paper.Lay(Strip.Of("0,70 0,30 0,-70", 7.6f, 7, 0).Without(Oval(0, 52, 2.6f, 11)), Stock.Silver, 4, 2);
        paper.Lay(Strip.Of("1,24 1.6,-10 0,-70", 2.4f, 2, 0), SKColors.White, 0, 0.4f);
        // Lays a short piece of thread again on top of the needle, so that the thread seems to
        // pass in front here and behind elsewhere.
        paper.Lay(Strip.Of("-10,8 0,12 10,13", 2.6f, 3, 2.6f), Hue.Crimson.Lit(0.14f), 1, 1);
    }

    static void Daybreak(Paper paper)
    {
        Shaft(paper, Hue.Of("#7A2338"), 4.6f, -30, 70);
        paper.Lay(Blob("4,-22! 26,-18 34,6! 24,2! 20,22! 12,4 4,0!"), Hue.Of("#E4583C"), 3, 1.6f);
        // Five rays turn about 0,-26 at -68, -34, 0, 34 and 68. The blade laid next hides the
        // upright one.
        for (int i = -2; i <= 2; i++)
            using (paper.At(0, -26, 1, i * 34))
                paper.Lay(Corners(-4.5f, -12, 0, -28, 4.5f, -12), Stock.Gold, 2, 1.2f);
        paper.Lay(Blob("-8,-24! -11,-44 0,-72! 11,-44 8,-24!"), Stock.Gold, 4, 2);
        paper.Lay(Blob("0,-24! 0,-44 0,-72! 11,-44 8,-24!"), Hue.Of("#FFF3C4"), 0.6f, 1);
        // Covers y -35 to -13 and with it the joint of shaft, rays and blade, so it has to follow
        // all three.
        paper.Lay(Circle(0, -24, 11), Hue.Of("#F2693C"), 2.4f, 1.8f, 0.26f);
        Bands(paper, Stock.Gold, 6.4f, 6, 30, 54);
    }

    static void Broom(Paper paper)
    {
        Shaft(paper, wood, 4.8f, -20, 70);
        // Bristles fan out from the middle: i = 0 ends at 0,-68 and i = 3 at 25.5,-59, which
        // rounds off the top. Fractions such as 25.5 need invariant formatting, because a comma
        // already separates x from y.
        for (int i = -3; i <= 3; i++)
            paper.Lay(
                Strip.Of(FormattableString.Invariant($"{i * 3},-20 {i * 6},-44 {i * 8.5f},{-68 + Math.Abs(i) * 3}"), 4, 5, 1.4f),
                i % 2 == 0 ? Hue.Of("#E0B45E") : Hue.Of("#C9963E"),
                2,
                1.4f
            );
        paper.Lay(Box(-13, -30, 26, 6, 3), Hue.Crimson, 1.6f, 1.2f);
        paper.Lay(Box(-11, -20, 22, 6, 3), Hue.Crimson, 1.6f, 1.2f);
    }

    static void LanternPole(Paper paper)
    {
        using var hook = Curve("0,-40 0,-64 16,-70 25,-58");
        paper.Lay(hook.Band(6), wood, 2);
        // Reaches up to y -44 and so covers the foot of the hook at -40.
        Shaft(paper, wood, 5, -44);
        Bands(paper, Stock.Copper, 7, 10, 44);
        // The glow goes under the lantern. Its centre, x 25, is also that of the caps, the body
        // and the flame, and the hook ends there, so they move as one.
        paper.Glow(25, -30, 34, Hue.Of("#FFC35A"), 0.5f);
        paper.Lay(Box(15, -58, 20, 6, 2), Hue.Of("#5A2438"), 2);
        paper.Lay(Blob("15,-52! 35,-52! 45,-32 35,-10! 15,-10! 5,-32"), Hue.Of("#F2693C"), 3, 2);
        paper.Lay(Oval(25, -31, 9, 13), Hue.Of("#FFE9A0"), 0, 0.8f);
        paper.Lay(Box(15, -11, 20, 6, 2), Hue.Of("#5A2438"), 2);
    }

    static void BookmarkStaff(Paper paper)
    {
        Shaft(paper, Hue.Of("#35507A"), 5, -30);
        foreach (var (side, color) in new[] { (-1, "#C93A42"), (1, "#E9B44C") })
            paper.Lay(
                Strip.Of(FormattableString.Invariant($"{side * 6},-24 {side * 18},-4 {side * 15},22"), 4.4f, 5, 4.4f),
                Hue.Of(color),
                2.4f,
                1.4f
            );
        paper.Lay(Blob("0,-64! -16,-70 -38,-66! -38,-28! -16,-32 0,-24! 16,-32 38,-28! 38,-66! 16,-70"), Stock.Silver, 4, 1.8f);
        paper.Lay(Blob("0,-59! -16,-65 -33,-62! -33,-33! -16,-36 0,-29!"), Hue.Of("#FFFBF0"), 1, 1.2f);
        paper.Lay(Blob("0,-59! 16,-65 33,-62! 33,-33! 16,-36 0,-29!"), cream, 1, 1.2f);
        // Three lines on each page; starting at -27 and 8 with a width of 19 keeps both columns 8
        // away from the fold.
        foreach (float y in new[] { -56f, -49f, -42f })
        foreach (float x in new[] { -27f, 8f })
            paper.Flat(Box(x, y, 19, 2.6f, 1.2f), Hue.Of("#8E9ABB"));
        Bands(paper, Stock.Silver, 7, 8, 46);
    }

    static void FoldedStar(Paper paper)
    {
        Shaft(paper, Hue.Of("#4A3A8C"), 5, -20);
        paper.Glow(0, -38, 44, Hue.Of("#FFE08A"), 0.45f);
        paper.Lay(Circle(0, -38, 32).Without(Circle(0, -38, 26)), Stock.Gold, 3, 1.8f);
        // Each of the five points is two triangles that meet on the line from the centre to y -29.
        // The paler left and darker right make that line look like a fold. The tips cross the
        // ring's inner edge at 26 but stay within its outer 32.
        for (int i = 0; i < 5; i++)
            using (paper.At(0, -38, 1, i * 72))
            {
                paper.Lay(Corners(0, 0, -8, -10, 0, -29), Hue.Of("#FFD85E"), 1.6f, 1.2f);
                paper.Lay(Corners(0, 0, 8, -10, 0, -29), Hue.Of("#F2A93C"), 0.6f, 1);
            }
        Bands(paper, Stock.Gold, 7, -4, 16, 50);
        paper.Lay(Corners(8, 22, 30, 8, 24, 26, 36, 30, 14, 36), Hue.Of("#F7C3D4"), 2.4f, 1.4f);
    }
}
