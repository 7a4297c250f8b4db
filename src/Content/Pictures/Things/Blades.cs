/*
 * Draws swords, great swords and daggers, each line in its own method that lays shapes from back
 * to front on the Paper it is given. The arrays are the way in: Arsenal picks an entry by rarity
 * minus 2 and takes the last as the finest, so order and length matter. Arsenal.Find tilts these
 * upright drawings by 42. Katana and Grip are shared parts; a blade is laid before whatever guard
 * hides its foot. No state passes from one drawing to the next.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Swords, great swords and knives: upright, the point at -68, the pommel at 66.</summary>
static class Blades
{
    /// <summary>Four lines of each weapon, from the plainest to the finest.</summary>
    public static readonly Action<Paper>[] Swords = [BambooSword, UmbrellaSword, MoonSplitter, FlowerPath],
        GreatSwords = [SignBoard, RoofTiles, PianoKeys, LidOfNight],
        Daggers = [MarkingPin, LetterOpener, BeeSting, ThornBranch];

    /// <summary>
    /// The guard follows blade and grip because it hides the gap between them: the blade ends at y
    /// 22, the grip starts at 28 and the guard fills 22 to 30.
    /// </summary>
    static void BambooSword(Paper paper)
    {
        var bamboo = Hue.Of("#C9C26A");
        paper.Lay(Blob("-8,22! -8,-56! 6,-70! 8,-52! 8,22!"), bamboo, 4, 2);
        // Joints are 20 wide on a blade of 16, so they stand out by 2 on either side.
        foreach (float y in new[] { -38f, -12f, 12f })
            paper.Lay(Box(-10, y, 20, 5, 2.5f), bamboo.Shade(0.22f), 1, 1);
        Grip(paper, 30, 38, Hue.Of("#7D8F5A"), Hue.Of("#5E6E42"));
        paper.Lay(Box(-16, 22, 32, 8, 4), Hue.Wood, 3, 1.6f);
        paper.Lay(Strip.Of("10,28 22,38 16,56", 3, 4, 3), Hue.Scarlet, 2);
    }

    static void UmbrellaSword(Paper paper)
    {
        var cloth = Hue.Of("#D5484B");
        // An open curve that Band widens into a ribbon 8 across; it is held in a variable so that
        // it is disposed when the method ends.
        using var handle = Curve("0,34 0,52 6,64 17,62 19,52");
        paper.Lay(handle.Band(8), Hue.Wood, 3);
        // The tip reaches down to y -54 while the cloth begins at -62, so the cloth laid next
        // hides its lower end.
        paper.Lay(Box(-2.5f, -70, 5, 16, 2), Hue.Silver, 2);
        paper.Lay(Blob("0,-62! 10,-30 17,24! 8,38! 0,30! -8,38! -17,24! -10,-30"), cloth, 4, 2);
        // The middle fold reuses the cloth's top point and its three lowest points, so both
        // outlines must change together.
        paper.Lay(Blob("0,-62! 4,-30 8,38! 0,30! -8,38! -4,-30"), cloth.Lit(0.3f), 1.6f, 1.2f);
        paper.Lay(Box(-13, 4, 26, 7, 3), Ink("#FFF3DA"), 1.6f);
        paper.Lay(Circle(0, 7.5f, 5), Stock.Copper, 1.4f);
    }

    static void MoonSplitter(Paper paper)
    {
        paper.Lay(Circle(0, 8, 25), Hue.Of("#F4F1FF"), 3, 1.6f, 0.2f);
        Katana(paper, Stock.Silver, Hue.Of("#F8FBFF"));
        Grip(paper, 32, 36, Hue.Of("#35408C"), Hue.Silver);
        // Cuts a disc of radius 27, set 14 higher, out of one of radius 29. What remains is a
        // crescent 16 thick at the bottom, from y 21 to 37, which bridges the blade's foot at 26
        // and the grip's start at 30.
        using var moon = Circle(0, 8, 29).Without(Circle(0, -6, 27));
        paper.Lay(moon, Stock.Printed(Hue.Of("#4A57B8"), Pattern.Waves, Hue.Of("#8C98E8"), 0.4f), 3, 1.8f);
    }

    static void FlowerPath(Paper paper)
    {
        paper.Lay(Strip.Of("8,34 30,40 28,64", 4, 6, 3), Hue.Crimson, 3);
        Katana(paper, Stock.Gold, Hue.Of("#FFF3C4"));
        Grip(paper, 34, 34, Hue.Crimson, Hue.Gold);
        // Serves as the guard: a radius of 19 around y 27 covers both the blade's foot at 26 and
        // the grip's start at 32.
        paper.Lay(Flower(0, 27, 19, 5, -90), Stock.Gold, 3, 1.6f);
        // x also sets the turn, so the blossoms don't look stamped: x -9 gives -117 and x 16 gives
        // -42. The heart scales with its flower, 2.64 for size 11.
        foreach (var (x, y, size) in new[] { (-9f, 2f, 11f), (9f, -18f, 9f), (-2f, -38f, 7.5f), (16f, 10f, 7f) })
        {
            paper.Lay(Flower(x, y, size, 5, -90 + x * 3), Hue.Of("#F7A8BE"), 2, 1);
            paper.Lay(Circle(x, y, size * 0.24f), Hue.Of("#FFE9A0"), 0, 0.6f);
        }
    }

    static void SignBoard(Paper paper)
    {
        var plank = Hue.Of("#C08A55");
        paper.Lay(Corners(-19, 26, -19, -60, 12, -68, 19, -54, 19, 26), plank, 4, 2.2f);
        foreach (float x in new[] { -7f, 6f })
            paper.Flat(Box(x, -56, 1.8f, 78), plank.Shade(0.3f));
        // Covers the middle of the grain lines, which run from y -56 to 22, so the lettering
        // stands on plain ground.
        paper.Lay(Box(-14, -44, 28, 44, 2), Hue.Of("#FFF3DA"), 1.6f);
        paper.Write("幕", 0, -13, 26, Hue.Crimson, align: 0.5f, isSerif: true);
        foreach (var (x, y) in new[] { (-13f, 16f), (13f, 16f), (-13f, -53f) })
            paper.Lay(Circle(x, y, 2.8f), Hue.Of("#6E6A78"), 0.8f, 0.8f);
        Grip(paper, 28, 38, Hue.Wood, Hue.Of("#D9B48A"));
    }

    static void RoofTiles(Paper paper)
    {
        var tile = Hue.Of("#3F7F8C");
        paper.Lay(Corners(-20, 24, -20, -54, 0, -70, 20, -54, 20, 24), tile.Shade(0.3f), 4, 2);
        // Row 0 is the lowest, at y 12, and row 5 the highest, at -58. Tiles are 21 tall and rows
        // 14 apart, so each lower row, laid later, covers the last 7 units of the row above.
        for (int row = 5; row >= 0; row--)
        for (int i = 0; i < 2 + row % 2; i++)
        {
            // Centres a row of two or three: even rows give x -8.5 and 8.5, odd rows -17, 0 and
            // 17. Dividing by 2f matters, as whole numbers would push the even rows off centre.
            float x = (i - (1 + row % 2) / 2f) * 17,
                y = 12 - row * 14;
            paper.Lay(
                Blob(FormattableString.Invariant($"{x - 9},{y - 11}! {x + 9},{y - 11}! {x + 9},{y + 3} {x},{y + 10} {x - 9},{y + 3}")),
                row % 2 == 0 ? tile : tile.Lit(0.16f),
                2,
                1.2f
            );
        }
        paper.Lay(Blob("-28,20! -20,30 0,24 20,30 28,20! 24,38 0,40 -24,38"), Stock.Copper, 3, 1.6f);
        Grip(paper, 38, 28, Hue.Of("#6B3A3A"), Hue.Amber);
    }

    static void PianoKeys(Paper paper)
    {
        paper.Lay(Corners(-21, 26, -21, -58, 4, -70, 21, -60, 21, 26), Stock.Silver, 4, 2);
        // Keys are 11 tall and 12.2 apart, which leaves a line of 1.2 between them; the last ends
        // at y 22, just above the guard at 24.
        for (int i = 0; i < 6; i++)
            paper.Lay(Box(-17, -50 + i * 12.2f, 34, 11, 1.5f), Hue.Of("#FFFBF2"), 1, 1.2f);
        // Each dark key straddles a joint: key 0 ends at y -39 and the first dark one spans -42.5
        // to -35.5. Leaving out 2 makes the uneven grouping of a keyboard.
        foreach (int i in new[] { 0, 1, 3, 4 })
            paper.Lay(Box(-17, -42.5f + i * 12.2f, 20, 7, 1), Hue.Of("#2C2440"), 1.4f, 1.2f);
        paper.Lay(Box(-27, 24, 54, 9, 4), Stock.Silver, 3, 1.6f);
        Grip(paper, 33, 32, Hue.Of("#2C2440"), Hue.Silver);
    }

    static void LidOfNight(Paper paper)
    {
        paper.Lay(Blob("-25,22! -25,-40 0,-71! 25,-40 25,22!"), Stock.Gold, 4, 2);
        paper.Lay(
            Blob("-20,20! -20,-38 0,-63! 20,-38 20,20!"),
            Stock.Printed(Hue.Of("#2A2A6B"), Pattern.Stars, Hue.Of("#6E78C8"), 0.6f),
            1.6f,
            1.6f
        );
        // The disc cut away sits up and to the right, so the crescent keeps its thick side at the
        // lower left.
        paper.Lay(Circle(0, -22, 12.5f).Without(Circle(5.5f, -26, 10.5f)), Hue.Of("#FFE9A0"), 1.6f, 1);
        paper.Lay(Star(9, 4, 7, 4, 0.4f), Hue.Of("#FFE9A0"), 1, 0.8f);
        paper.Lay(Blob("-32,16! -24,30 0,25 24,30 32,16! 27,38 0,37 -27,38"), Stock.Gold, 3, 1.8f);
        Grip(paper, 37, 28, Hue.Of("#4A3A8C"), Hue.Gold);
    }

    static void MarkingPin(Paper paper)
    {
        paper.Lay(Strip.Of("0,36 0,0 0,-64", 4.6f, 4, 0), Hue.Of("#AEB9D0"), 3, 1.6f);
        paper.Lay(Box(-19, -10, 38, 18, 2).Turned(-8), Stock.Printed(Hue.Of("#7FB3C8"), Pattern.Dots, Hue.Of("#E8F4F6"), 0.5f), 2.4f, 1.4f);
        paper.Lay(Strip.Of("0,-16 0,-34 0,-64", 4, 2.6f, 0), Hue.Of("#C4CDE0"), 1.6f, 1.2f);
        // Spans y 23 to 61 and so hides the needle's lower end at 36.
        paper.Lay(Circle(0, 42, 19), Hue.Scarlet, 4, 2.6f, 0.3f);
        paper.Flat(Oval(-7, 34, 5, 3.6f), Hue.Of("#FFD9CC").Fade(0.85f));
    }

    static void LetterOpener(Paper paper)
    {
        paper.Lay(Blob("-10,12! -12,-24 0,-68! 12,-24 10,12!"), Hue.Of("#D9A25E"), 4, 2);
        // Repeats the blade's right edge and closes along x = 0, which lights one half and leaves
        // a ridge in the middle.
        paper.Lay(Blob("0,12! 0,-24 0,-68! 12,-24 10,12!"), Hue.Of("#F4D08C"), 0.6f, 1);
        paper.Lay(Box(-26, 8, 52, 34, 3), Hue.Of("#FFF3DA"), 4, 1.8f);
        paper.Lay(Blob("-26,8! 26,8! 3,29 -3,29"), Hue.Of("#F6D9B8"), 1.6f, 1.2f);
        // Sits over the flap's tip at y 29, so it must follow the flap.
        paper.Lay(Circle(0, 27, 8), Hue.Crimson, 1.6f, 1.4f);
        Grip(paper, 42, 22, Hue.Of("#8E4A3E"), Hue.Amber);
    }

    static void BeeSting(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Blob(FormattableString.Invariant($"0,18! {side * 16},-6 {side * 36},-4 {side * 34},14 {side * 14},24")),
                Stock.Glass(Hue.Of("#CFE4F8"), 0.75f),
                3,
                1.4f
            );
        paper.Lay(Blob("-9,10! -8,-20 0,-69! 8,-20 9,10!"), Stock.Silver, 4, 2);
        using var body = Blob("0,66! -15,46 -16,20 0,6 16,20 15,46");
        paper.Lay(body, Hue.Of("#F2B632"), 4, 2);
        // Stripes are 40 wide, more than the body, and are clipped to its outline so that their
        // ends follow the curve. The body must stay undisposed until the clip is closed.
        using (paper.Within(body))
            foreach (float y in new[] { 17f, 33f, 49f })
                paper.Flat(Box(-20, y, 40, 8), Hue.Of("#4A2B2F"));
    }

    static void ThornBranch(Paper paper)
    {
        var green = Hue.Of("#3F7F4A");
        paper.Lay(Strip.Of("4,66 -6,36 5,4 -4,-34 2,-69", 5.5f, 6, 5.6f, 4.4f, 0), green, 4, 2);
        // side picks the way a thorn points. Each has a base 12 tall and a tip 17 out and 10 above
        // its y: -6,44 with side -1 puts the tip at -23,34.
        foreach (var (x, y, side) in new[] { (-6f, 44f, -1), (2f, 22f, 1), (0f, -12f, -1), (2f, -30f, 1), (-3f, -46f, -1) })
            paper.Lay(Corners(x, y - 6, x + side * 17, y - 10, x, y + 6), green.Lit(0.2f), 1.6f, 1.2f);
        paper.Lay(Blob("0,44! 14,30 32,32! 27,48 12,52"), green.Lit(0.28f), 2, 1.2f);
        var rose = Hue.Of("#C9304A");
        // Four flowers on one centre make the rose. Each is smaller and turned further than the
        // last, so the petals of one layer show between those of another.
        paper.Lay(Flower(-3, 8, 25, 5, -90), Stock.Gold, 3, 1.4f);
        paper.Lay(Flower(-3, 8, 21, 5, -70), rose, 2, 1.6f);
        paper.Lay(Flower(-3, 8, 14, 5, -30), rose.Lit(0.18f), 2, 1.4f);
        paper.Lay(Flower(-3, 8, 7.5f, 3, 10), rose.Lit(0.4f), 1.4f, 1);
    }

    /// <summary>
    /// Ends at y 26 with an open foot; callers lay a grip and a guard afterwards to cover it. The
    /// shine reuses the steel's right edge, so both outlines must stay in step.
    /// </summary>
    static void Katana(Paper paper, Stock steel, SKColor shine)
    {
        paper.Lay(Blob("-7,26! -10,-20 -1,-70! 6,-56 8,-18 7,26!"), steel, 4, 2);
        paper.Lay(Blob("1,26! -1,-20 -1,-70! 6,-56 8,-18 7,26!"), shine, 0.6f, 1);
    }

    /// <summary>A wrapped grip that hangs down from y.</summary>
    static void Grip(Paper paper, float y, float length, SKColor cloth, SKColor cord)
    {
        // Starts 2 above y, to tuck under a guard, and so ends at y + length - 2: 30 and 38 give
        // 28 to 66. Diamonds repeat every 9 units, here from 32, 41, 50 and 59; the last would
        // reach 68 and is clipped at the grip's end.
        using var grip = Box(-6.5f, y - 2, 13, length, 4);
        paper.Lay(grip, cloth, 3, 1.8f);
        using (paper.Within(grip))
            for (float at = y + 2; at < y + length; at += 9)
                paper.Flat(
                    Corners(0, at, 6.5f, at + 4.5f, 0, at + 9, -6.5f, at + 4.5f)
                        .Without(Corners(0, at + 2.2f, 3.4f, at + 4.5f, 0, at + 6.8f, -3.4f, at + 4.5f)),
                    cord
                );
    }

    static SKColor Ink(string hex) => Hue.Of(hex);
}
