/*
 * Draws three paper goods and three thread goods onto a Paper, each varied by the Rank of a Grade.
 * Callers choose a method from Papers or Threads; the methods do not call one another and keep
 * nothing between calls. Shapes are laid back to front, so knots, ribbons and rims come late to
 * cover the ends beneath them. Wound thread is a shape laid once and then used as a clip for the
 * lines across it. Ranks must be 0 to 3, because some methods index four-item arrays with them.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Materials of paper and thread, each in four grades.</summary>
static class PaperGoods
{
    public static readonly Action<Paper, Grade>[] Papers = [Sheets, Wrapping, Newspaper],
        Threads = [Spool, KiteReel, DewWeb];

    static readonly SKColor cream = Hue.Of("#FFF3DA");

    /// <summary>A bundle of sheets tied crosswise.</summary>
    static void Sheets(Paper paper, Grade grade)
    {
        var color = grade.Of("#D9B98C #EDE0F0 #BFD4EE #F9C9DA");
        // Each sheet lies 9 higher than the last, and odd ones shift by 4 at the front and 3 at
        // the back, which makes the pile uneven. The fifth is lighter as the top. Ribbons and bow
        // are placed for this top sheet, so a new count or step means moving them.
        for (int i = 0; i < 5; i++)
            paper.Lay(
                Corners(-46 + i % 2 * 4, 30 - i * 9, 40 + i % 2 * 4, 38 - i * 9, 48 - i % 2 * 3, 4 - i * 9, -36 + i % 2 * 3, -6 - i * 9),
                i == 4 ? color.Lit(0.2f) : color,
                2.4f,
                1.6f
            );
        paper.Lay(Corners(-8, -42, 4, -40, 2, 40, -8, 40, -8, 2), grade.Trim, 2, 1.4f);
        paper.Lay(Corners(-41, -20, 46, -12, 45, -4, -43, -12), grade.Trim, 1.4f, 1.4f);
        paper.Bow(-2, -17, 34, grade.Trim, grade.Trim);
        grade.Twinkle(paper);
    }

    /// <summary>A parcel without anything in it.</summary>
    static void Wrapping(Paper paper, Grade grade)
    {
        var (color, pattern) = (
            grade.Of("#C98A6A #4C9FD4 #D5484B #7A4FB0"),
            new[] { Pattern.Checks, Pattern.Scales, Pattern.Arrows, Pattern.Flowers }[grade.Rank]
        );
        using (paper.At(0, 4, 1, -10))
        {
            paper.Lay(Box(-46, -30, 92, 62, 5), Stock.Printed(color, pattern, color.Lit(0.5f), 0.62f), 4, 2.2f);
            // The folded flap shares the parcel's top edge at -30 and is printed in a lighter
            // shade of the same pattern so that it stands out.
            paper.Lay(
                Corners(-46, -30, 46, -30, 30, 0, -20, -6),
                Stock.Printed(color.Lit(0.12f), pattern, color.Lit(0.6f), 0.62f),
                3,
                1.8f
            );
            // The ribbon overshoots the parcel by 2 at top and bottom, so it seems to wrap round.
            // Its middle is x 15.5, which is why the bow sits at 15.
            paper.Lay(Box(10, -32, 11, 66, 2), grade.Trim, 1.8f, 1.4f);
            paper.Bow(15, -12, 46, grade.Trim, grade.Trim);
        }
        grade.Twinkle(paper, 50);
    }

    static void Newspaper(Paper paper, Grade grade)
    {
        using (paper.At(0, 0, 1, 8))
        {
            // A darker second page, 6 to the right and slightly turned, shows behind the front
            // one.
            paper.Lay(Box(-36, -46, 78, 94, 2).Turned(6), grade.Of("#D9C8A8 #E8C9A0 #C4D2E4 #F2DFA8").Shade(0.1f), 3, 1.8f);
            paper.Lay(Box(-42, -46, 78, 94, 2), grade.Of("#EFE4CC #FFE9C4 #E4EDF8 #FFF4CC"), 3, 1.8f);
            paper.Lay(Box(-34, -38, 62, 17, 1), grade.Rank == 0 ? Hue.Of("#5B4A56") : grade.Trim, 0.8f, 1);
            // Banner and lettering change together: rank 0 has cream on a dark banner, the others
            // dark letters on the trim colour. Changing one alone may make the title unreadable.
            paper.Write(
                new[] { "新聞", "号外", "明日", "百年" }[grade.Rank],
                -3,
                -24,
                15,
                grade.Rank == 0 ? cream : Hue.Of("#3A2250"),
                align: 0.5f,
                isSerif: true
            );
            paper.Lay(Box(-34, -15, 30, 26, 1), grade.Of("#A8978C #E4583C #4C78B8 #7A4FB0"), 0.8f, 0.8f);
            paper.Flat(Circle(-19, -5, 6), cream);
            // The first four lines fill the column beside the picture and the last three run under
            // it. Both groups end at x 28, since 2 + 26 and -34 + 62 agree, and a few are cut
            // short to look like text.
            foreach (
                var (x, y, width) in new[]
                {
                    (2f, -13f, 26f),
                    (2f, -6f, 26f),
                    (2f, 1f, 22f),
                    (2f, 8f, 26f),
                    (-34f, 18f, 62f),
                    (-34f, 25f, 62f),
                    (-34f, 32f, 44f),
                }
            )
                paper.Flat(Box(x, y, width, 3, 1), Hue.Of("#8A7A80").Fade(0.75f));
        }
        grade.Twinkle(paper, 48);
    }

    static void Spool(Paper paper, Grade grade)
    {
        var color = grade.Of("#F0E4CC #2F5F9E #C9343E #F2813C");
        using var tail = Curve("22,22 48,26 44,48 20,52");
        // The loose end is laid before the winding, which hides where it starts.
        paper.Lay(tail.Band(5), color, 2, 1.2f);
        using var wound = Blob("-27,-28! 27,-28! 31,0 27,28! -27,28! -31,0");
        paper.Lay(wound, color, 4, 2.2f, 0.24f);
        // Each line drops 7 from right to left, the same as the spacing, so its right end is level
        // with the left end of the line above and the thread seems to run on. The ends at 32 pass
        // the widest point, 31, and the clip trims them.
        using (paper.Within(wound))
            for (int i = -4; i <= 4; i++)
                paper.Line(Corners(-32, i * 7 + 4, 32, i * 7 - 3), color.Shade(0.22f).Fade(0.7f), 1.6f);
        // The two rims meet the winding exactly at y -28 and 28, so its height and these values
        // belong together.
        foreach (float y in new[] { -44f, 28f })
            paper.Lay(Box(-36, y, 72, 16, 7), grade.Rank == 0 ? Hue.Of("#B98452") : grade.Trim, 3, 2);
        // The last width is 0, which brings the needle to a point at its lower end.
        paper.Lay(Strip.Of("30,-58 0,0 -24,50", 3, 2.6f, 0).Scaled(0.9f, 0.9f), Stock.Silver, 2.4f, 1.2f);
        grade.Twinkle(paper, 46);
    }

    static void KiteReel(Paper paper, Grade grade)
    {
        var color = grade.Of("#F2E2C0 #5FB39C #5E6FC0 #8FD0F0");
        using var line = Curve("10,-12 30,-22 26,-40 44,-52");
        // Both ends of the line are covered later: the kite lies over 44,-52 and the winding over
        // 10,-12.
        paper.Lay(line.Band(3.4f), color, 1.6f, 1);
        paper.Lay(Corners(44, -64, 62, -50, 46, -34, 32, -50), grade.Of("#E4583C #2E7F8C #4A3A8C #E4688C"), 3, 1.6f);
        foreach (float x in new[] { -38f, 16f })
            paper.Lay(Box(x, -30, 9, 84, 4), Hue.Of("#A8693E"), 3, 1.8f);
        paper.Lay(Box(-46, 36, 80, 9, 4), Hue.Of("#8A5638"), 2.4f, 1.6f);
        using var wound = Box(-36, -16, 58, 42, 9);
        // The winding goes over the two posts, so they show only above and below it. The badge at
        // -7,5 is its exact centre.
        paper.Lay(wound, color, 3.4f, 2.2f, 0.2f);
        using (paper.Within(wound))
            for (int i = 0; i < 7; i++)
                paper.Line(Corners(-38, -12 + i * 6, 24, -9 + i * 6), color.Shade(0.25f).Fade(0.7f), 1.5f);
        if (grade.Rank > 0)
            paper.Lay(Circle(-7, 5, 9), grade.Trim, 2, 1.6f);
        grade.Twinkle(paper, -50);
    }

    /// <summary>A web with drops on it.</summary>
    static void DewWeb(Paper paper, Grade grade)
    {
        // The ring is made here but laid after the threads. It covers radius 45 to 52, which hides
        // the spoke ends at 46 and the edge of the backing at 50.
        using var frame = Circle(0, 0, 52).Without(Circle(0, 0, 45));
        paper.Lay(Circle(0, 0, 50), grade.Of("#6E5A7E #4E6E9A #3E4A86 #5A3A86"), 4, 2, 0.2f);
        var thread = Hue.Of("#F4F0FF");
        for (int i = 0; i < 8; i++)
        {
            var edge = Knot.Around(0, 0, 46, i * 45 + 10).Place;
            paper.Line(Corners(0, 0, edge.X, edge.Y), thread.Fade(0.8f), 1.8f);
        }
        foreach (float radius in new[] { 14f, 26f, 38f })
        {
            // Sixteen knots go round at 22.5 degrees, so the even ones fall on the eight spokes
            // and the odd ones halfway between, pulled in to 86 percent: 38 becomes about 32.7.
            // That makes the thread sag between spokes. Both loops start at 10 degrees and must
            // keep that offset and the two-to-one count.
            var ring = new Knot[16];
            for (int i = 0; i < 16; i++)
                ring[i] = Knot.Around(0, 0, i % 2 == 0 ? radius : radius * 0.86f, i * 22.5f + 10, i % 2 == 0);
            paper.Line(Blob(ring), thread, 1.8f);
        }
        paper.Lay(frame, grade.Trim, 2.4f, 1.8f);
        // Rank 0 shows one drop and rank 3 all four, taken from the front of the list. The drop is
        // drawn tiny around the origin, scaled there and only then moved to its place.
        foreach (var (x, y, size) in new[] { (-18f, -20f, 8f), (22f, 10f, 9.5f), (-8f, 26f, 7f), (14f, -26f, 6f) }.Take(grade.Rank + 1))
            paper.Lay(
                Blob("0,-1.5! 0.9,0.2 0,1 -0.9,0.2").Scaled(size, size).Moved(x, y),
                grade.Rank == 3 ? Hue.Of("#FFE9A0") : Hue.Of("#BFE6F8"),
                2,
                1.4f
            );
        grade.Twinkle(paper, 46);
    }
}
