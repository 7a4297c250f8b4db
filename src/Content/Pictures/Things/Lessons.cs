/*
 * Draws three kinds of picture onto a Paper, each varied by the Rank of a Grade. The delegates in
 * All are the way in, since the drawing methods are private; none of them returns a value or keeps
 * state. Shapes are laid back to front, so a later Lay covers an earlier one and the order of
 * calls is part of the picture. Turned or shifted groups sit in a using block on paper.At, and
 * grade.Twinkle comes last, once those blocks have closed. Ranks run from 0 to 3.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>What awakens skills: practice books, parts of a dancer's fan, and what a master passes on by mouth.</summary>
static class Lessons
{
    /// <summary>
    /// Only method references are stored here, so the array can be built before cream is set; the
    /// colour is read when a picture is drawn.
    /// </summary>
    public static readonly Action<Paper, Grade>[] All = [PracticeBook, Fan, Spoken];

    static readonly SKColor cream = Hue.Of("#FFF3DA");

    static void PracticeBook(Paper paper, Grade grade)
    {
        using (paper.At(0, 0, 1, -7))
        {
            // The cream pages lie under the cover at the same size, 6 to the right and 4 down, so
            // only a strip shows at two edges.
            paper.Lay(Box(-33, -46, 76, 98, 2), cream.Fall(0.2f), 4, 1.8f);
            paper.Lay(
                Box(-39, -50, 76, 98, 3),
                Stock.Printed(grade.Of("#4E7F6E #3F5F9E #8E3A5E #F4EDE0"), Pattern.Hemp, grade.Of("#6E9F8C #5F80BE #AE5A7E #E4D8C0"), 0.6f),
                3,
                2.2f
            );
            paper.Lay(Box(-39, -50, 13, 98, 2), grade.Trim, 1.4f, 1.6f);
            paper.Lay(Box(-14, -36, 36, 54, 2), cream, 1.6f, 1.4f);
            // The rank indexes the array directly, so a rank outside 0 to 3 throws here, with the
            // cover already drawn.
            paper.Write(new[] { "初", "技", "秘", "真" }[grade.Rank], 4, 3, 32, Hue.Of("#5B2E33"), align: 0.5f, isSerif: true);
        }
        grade.Twinkle(paper, 50);
    }

    /// <summary>Ribs, paper, pivot, and the wind that the whole fan makes.</summary>
    static void Fan(Paper paper, Grade grade)
    {
        const int Ribs = 9;
        // The origin moves to the pivot, so each rib or leaf below is drawn upright and merely
        // turned around 0,0.
        using (paper.At(0, 42))
        {
            // Rank 0 has no paper. Eight leaves fill the gaps between nine ribs, hence the half
            // step: the first is turned to -61.25 degrees and the last to 61.25. A leaf is 30 wide
            // at distance 90, where 17.5 degrees spans about 28, so neighbours overlap slightly.
            if (grade.Rank > 0)
                for (int i = 0; i < Ribs - 1; i++)
                    using (paper.At(0, 0, 1, -70 + (i + 0.5f) * 17.5f))
                        paper.Lay(
                            Corners(-6, -34, 6, -34, 15, -90, -15, -90),
                            i % 2 == 0 ? grade.Of("#E0B45E #E4586C #4C78B8 #8FD4E8") : grade.Of("#E0B45E #F28C9A #6E98D4 #C9F0F8"),
                            1.4f,
                            1.4f
                        );
            // Ribs go from -70 to 70 degrees. Bare ribs reach out to 90; with paper they stop at
            // 38, just past the leaves' inner edge at 34, and cover that seam. Both lengths end 6
            // beyond the pivot, under the disc laid last.
            for (int i = 0; i < Ribs; i++)
                using (paper.At(0, 0, 1, -70 + i * 17.5f))
                    paper.Lay(
                        Box(-3, grade.Rank == 0 ? -90 : -38, 6, grade.Rank == 0 ? 96 : 44, 2.6f),
                        grade.Rank < 2 ? Hue.Of("#C98A52") : grade.Trim,
                        2,
                        1.4f
                    );
            if (grade.Rank == 2)
                paper.Lay(Circle(0, -64, 14), Stock.Gold, 2, 1.6f);
            if (grade.Rank == 3)
                foreach (var line in new[] { "-56,-62 -30,-78 -6,-64 14,-50 38,-58 40,-72 30,-76", "-44,-44 -20,-56 8,-40 26,-36" })
                    paper.Lay(Curve(line).Band(6), SKColors.White, 2, 1.2f);
            paper.Lay(Circle(0, 0, grade.Rank == 2 ? 13 : 8), grade.Trim, 2.4f, 1.8f);
        }
        grade.Twinkle(paper, 52);
    }

    /// <summary>
    /// Each rank is a different object rather than a recoloured one; default draws rank 3 and would
    /// also take any rank not listed.
    /// </summary>
    static void Spoken(Paper paper, Grade grade)
    {
        switch (grade.Rank)
        {
            case 0:
                // The side factor mirrors the shape across x = 0. Invariant formatting keeps the
                // minus signs in the form the coordinate text uses, whatever the current culture.
                foreach (int side in new[] { -1, 1 })
                    paper.Lay(
                        Blob(FormattableString.Invariant($"{side * 22},0! {side * 50},-24! {side * 44},0! {side * 52},22!")),
                        Hue.Of("#F7B4C4"),
                        3,
                        1.8f
                    );
                paper.Lay(Circle(0, 0, 30), Hue.Of("#E4586C"), 4, 2.4f, 0.28f);
                for (int i = 0; i < 3; i++)
                    using (paper.At(0, 0, 1, i * 120))
                        paper.Flat(Blob("0,0! 4,-16 18,-22! 26,-10 14,-2"), cream);
                break;
            case 1:
                paper.Lay(Blob("-46,18! -40,-16 -14,-40 18,-38 42,-14 44,14 24,36 -6,38 -24,30!"), Hue.Of("#F2D0A8"), 4, 2.4f, 0.2f);
                // Knots step outwards from radius 3 to 31.5 while turning 38 degrees each, 722 in
                // all, so the spiral makes two turns. One turn adds about 14 to the radius, which
                // leaves gaps between the bands of 5.
                var turns = new Knot[20];
                for (int i = 0; i < turns.Length; i++)
                    turns[i] = Knot.Around(8, 0, 3 + i * 1.5f, i * 38);
                paper.Lay(Curve(turns).Band(5), Hue.Of("#C98A6A"), 1, 1.2f);
                paper.Lay(Blob("-46,18! -30,8 -10,22 -8,36! -24,30"), Hue.Of("#E4688C"), 1.4f, 1.4f);
                break;
            case 2:
                paper.Lay(Strip.Of("0,-30 14,-46 2,-62 -10,-50 0,-34", 3, 3, 3, 3, 3), Hue.Crimson, 2);
                paper.Lay(Circle(0, 6, 38), Stock.Silver, 4, 2.4f);
                paper.Lay(Box(-39, 0, 78, 8, 4), Stock.Silver, 1.6f, 1.8f);
                paper.Lay(Circle(0, 22, 6), Hue.Of("#4A2B3F"), 0, 0);
                // The slot runs from the hole's centre at 22 to 45, one past the ball's lower edge
                // at 44, so it cuts right through the rim.
                paper.Lay(Box(-2.6f, 22, 5.2f, 23, 2), Hue.Of("#4A2B3F"), 0, 0);
                break;
            default:
                // The cords come before the face, which reaches x = 39 and so hides their inner
                // ends at 36.
                paper.Lay(Strip.Of("-36,-10 -54,8 -46,40", 3, 4, 3), Hue.Crimson, 2);
                paper.Lay(Strip.Of("36,-10 54,8 46,40", 3, 4, 3), Hue.Crimson, 2);
                paper.Lay(Blob("0,-52 28,-44 39,-12 30,26 0,50 -30,26 -39,-12 -28,-44"), Hue.Of("#FFF8EC"), 4, 2.4f, 0.12f);
                foreach (int side in new[] { -1, 1 })
                {
                    paper.Flat(
                        Blob(FormattableString.Invariant($"{side * 7},-10! {side * 17},-17 {side * 28},-11! {side * 17},-5")),
                        Hue.Ink
                    );
                    paper.Flat(Oval(side * 15, -32, 8, 4), Hue.Of("#6B5B6E"));
                    paper.Flat(Circle(side * 22, 8, 7), Hue.Of("#F7B4C4").Fade(0.8f));
                }
                paper.Lay(Blob("-10,24! 0,20 10,24! 0,33"), Hue.Crimson, 0, 0.8f);
                paper.Lay(Flower(0, -48, 11, 5, -90), Stock.Gold, 2, 1.4f);
                break;
        }
        grade.Twinkle(paper, 48);
    }
}
