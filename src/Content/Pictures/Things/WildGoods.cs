/*
 * Draws six kinds of material, three dyes and three finds, as methods that take the paper and a
 * grade. The grade picks a colour out of a list of four, supplies the trim, and through its rank,
 * counted from 0, decides which details are added. Each method builds its picture from back to
 * front and ends with the grade's Twinkle, which so lands on top. Within limits patterns to an
 * outline, and whatever must reach beyond that outline is laid after its block.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Dyes, feathers, shells and powders, each in four grades.</summary>
static class WildGoods
{
    /// <summary>
    /// These hold only the methods, so cream and wood, which are set after them, aren't read until
    /// something is drawn.
    /// </summary>
    public static readonly Action<Paper, Grade>[] Dyes = [DyePot, PaintTube, InkDrop],
        Finds = [Feather, Shell, Powder];

    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        wood = Hue.Of("#8A5638");

    /// <summary>A pot of dye, what gave the colour beside it.</summary>
    static void DyePot(Paper paper, Grade grade)
    {
        var color = grade.Of("#A8693E #6B4A3A #E4583C #3F8F6A");
        // The cloth of dyed colour comes first and passes behind the pot.
        paper.Lay(Strip.Of("12,-20 34,-40 50,-22 46,10", 9, 12, 12, 9), color.Lit(0.12f), 3, 1.8f);
        // The lowest grade has a plain clay pot in fixed colours; the others take the grade's trim
        // for pot and rim alike.
        paper.Lay(Blob("-44,-14! -42,28 -26,48! 26,48! 42,28 44,-14!"), grade.Rank == 0 ? Hue.Of("#C9A27A") : grade.Trim, 4, 2.4f);
        paper.Lay(Oval(0, -14, 47, 14), grade.Rank == 0 ? Hue.Of("#D9B48A") : grade.Trim, 1.6f, 2);
        paper.Lay(Oval(0, -13, 39, 9.5f), color, 0, 1.2f);
        using (paper.At(-22, -26, 0.92f, -14))
            switch (grade.Rank)
            {
                case 0:
                    paper.Lay(Blob("-14,-4! 14,-4! 12,16 0,27! -12,16"), Hue.Of("#C98A4A"), 2, 1.6f);
                    paper.Lay(Blob("-18,-2! -13,-17 0,-20 13,-17 18,-2!"), wood, 1.6f, 1.6f);
                    break;
                case 1:
                    paper.Lay(Circle(0, 2, 19), Hue.Of("#B98452"), 2, 2);
                    paper.Line(Curve("0,-17 -4,-4 3,8 0,20"), wood, 3);
                    break;
                case 2:
                    paper.Lay(
                        Blob("0,-28! 6,-12 20,-20! 17,-4 28,2! 14,8 12,20! 0,14! -12,20! -14,8 -28,2! -17,-4 -20,-20! -6,-12"),
                        Hue.Of("#E4483C"),
                        2,
                        1.6f
                    );
                    break;
                default:
                    paper.Lay(Blob("-32,18! -12,-18 0,-28! 12,-18 32,18!"), Hue.Of("#3F8F6A"), 2, 1.8f);
                    paper.Lay(Corners(-9, -18, 0, -28, 9, -18, 4, -12, 0, -16, -5, -11), cream, 0.8f, 0.8f);
                    break;
            }
        grade.Twinkle(paper, 48);
    }

    static void PaintTube(Paper paper, Grade grade)
    {
        // This list drives both the bands on the tube and the drops beside it, so its length sets
        // how many there are of each.
        string[] colors = grade.Rank switch
        {
            0 => ["#6E8FB8"],
            1 => ["#E4583C", "#F2A93C"],
            2 => ["#E4483C", "#F2B632", "#5FB87A", "#4C8FD4"],
            _ => ["#F7C3D4", "#CFE4F8", "#FFF0A8"],
        };
        using (paper.At(4, -4, 1, 36))
        {
            paper.Lay(Blob("-26,-60! 26,-60! 22,26! -22,26!"), Hue.Of("#F4EDE0"), 4, 2.2f);
            paper.Lay(Box(-28, -64, 56, 10, 2), grade.Trim, 2, 1.6f);
            // The bands share a height of 46: four colours get 11.5 each, a single one all of it.
            // The extra 0.5 makes neighbours overlap, so no gap shows between them.
            for (int i = 0; i < colors.Length; i++)
                paper.Lay(Box(-24, -42 + i * 46f / colors.Length, 48, 46f / colors.Length + 0.5f), Hue.Of(colors[i]), 0, 0.8f);
            paper.Lay(Box(-11, 24, 22, 14, 3), grade.Trim, 2, 1.6f);
        }
        // Drops stand 17 apart from x = -40, and those with an odd index sit 8 higher.
        for (int i = 0; i < colors.Length; i++)
            paper.Lay(Blob("0,-15! 11,4 6,14 0,16 -6,14 -11,4").Moved(-40 + i * 17, 42 - i % 2 * 8), Hue.Of(colors[i]), 2.4f, 1.8f, 0.26f);
        grade.Twinkle(paper, 50);
    }

    static void InkDrop(Paper paper, Grade grade)
    {
        var color = grade.Of("#3A3446 #2F3F8C #6B2F5E #141020");
        // This larger drop in the trim shows as a rim around the ink.
        paper.Lay(Blob("0,-62! 16,-30 40,0 42,28 22,50 0,55 -22,50 -42,28 -40,0 -16,-30"), grade.Trim, 4, 2);
        using var drop = Blob("0,-50! 14,-24 34,3 35,27 19,44 0,48 -19,44 -35,27 -34,3 -14,-24");
        paper.Lay(drop, color, 1.6f, 2, 0.3f);
        using (paper.Within(drop))
            switch (grade.Rank)
            {
                case 1:
                    foreach (var (x, y, size) in new[] { (-12f, 10f, 6f), (12f, 22f, 8f), (4f, -8f, 5f), (-8f, 32f, 4.5f) })
                        paper.Flat(Star(x, y, size, 4, 0.35f), Hue.Of("#FFE9A0"));
                    break;
                case 2:
                    // The moon isn't cut out: a smaller dark disc, moved 6 right and 4 up, covers
                    // most of the yellow one and leaves a crescent at the lower left.
                    paper.Lay(Circle(0, 14, 17), Hue.Of("#F2C95C"), 0, 1.2f);
                    paper.Flat(Circle(6, 10, 15), Hue.Of("#4A1F46"));
                    break;
                case 3:
                    paper.Line(Curve("-24,20 -6,4 10,22 26,8"), Hue.Of("#F2C95C"), 2.4f);
                    paper.Line(Curve("-22,32 -4,18 12,34 26,22"), Hue.Of("#E4688C"), 2.4f);
                    break;
            }
        paper.Lay(Strip.Of("-24,4 -26,18 -18,34", 1.6f, 4, 1.6f), SKColors.White.Fade(0.55f), 0, 0);
        grade.Twinkle(paper, 44);
    }

    static void Feather(Paper paper, Grade grade)
    {
        var (color, tip) = (grade.Of("#B98A6A #2F3F6E #C9A27A #F2693C"), grade.Of("#7D5A46 #E8EEF8 #6B4A5E #FFD35A"));
        using (paper.At(0, 0, 1, 38))
        {
            using var vane = Blob("0,-66! 20,-40 24,-4 12,30! 3,34 -3,34 -14,24! -24,-6 -18,-42");
            paper.Lay(vane, color, 4, 2.2f, 0.22f);
            using (paper.Within(vane))
            {
                // The tip is drawn much wider than the feather and gets its shape from the clip
                // alone, as do the stripes below.
                paper.Flat(Blob("-30,-70! 30,-70! 30,-34! 0,-24 -30,-34!"), tip);
                if (grade.Rank == 2)
                    foreach (float y in new[] { -12f, 4f, 20f })
                        paper.Flat(
                            Blob(FormattableString.Invariant($"-30,{y - 6}! 0,{y + 4} 30,{y - 6}! 30,{y}! 0,{y + 10} -30,{y}!")),
                            tip
                        );
                // Dark nicks in the edges. Each narrows from the outside towards 0.3 of its x, so
                // (-24, 6) points inwards to (-7.2, 15).
                foreach (var (x, y) in new[] { (-24f, 6f), (24f, 12f), (-22f, -20f), (24f, -14f) })
                    paper.Flat(Corners(x, y, x * 0.3f, y + 9, x, y + 5), Hue.Ink.Fade(0.45f));
            }
            // The quill runs down to y = 62, far below the vane, so it must be laid outside the
            // clip.
            paper.Lay(Strip.Of("0,-54 1,0 -1,62", 1.2f, 2.4f, 3.4f), grade.Rank == 0 ? cream : grade.Trim, 1.6f, 1.2f);
        }
        grade.Twinkle(paper, -42);
    }

    static void Shell(Paper paper, Grade grade)
    {
        var color = grade.Of("#F7B4C4 #F2D08C #7FC4D8 #3F6FC4");
        paper.Lay(Blob("-14,34! 14,34! 20,50! -20,50!"), color.Shade(0.12f), 3, 1.8f);
        // Seven ribs fan out from (0, 44), from -63 to 63 degrees. The outer ones are shorter,
        // 0.79 of the full length at i = 3 or -3, which rounds the shell. Testing for 0 matters,
        // since an odd negative i gives -1 as its remainder.
        for (int i = -3; i <= 3; i++)
            using (paper.At(0, 44, 1, i * 21))
                paper.Lay(
                    Blob("-5,0! -13,-66 -9,-85 0,-90 9,-85 13,-66 5,0!").Scaled(1, 1 - Math.Abs(i) * 0.07f),
                    i % 2 == 0 ? color : color.Lit(0.36f),
                    2.4f,
                    1.8f
                );
        if (grade.Rank == 1)
            paper.Write("♪", 0, 12, 44, Hue.Crimson, align: 0.5f, border: cream, rim: 3);
        if (grade.Rank == 3)
        {
            using var sea = Blob("-22,2 -10,-6 2,2 14,-6 26,2 20,24 0,32 -18,24");
            paper.Lay(sea, Stock.Printed(Hue.Of("#2F78B8"), Pattern.Waves, Hue.Of("#BFE6F8"), 0.5f), 1.4f, 1.4f);
        }
        // Both upper grades carry a pearl, white for rank 2 and gold for rank 3. It comes after
        // the sea so that it isn't covered.
        if (grade.Rank >= 2)
            paper.Lay(Circle(0, 38, 11), grade.Rank == 3 ? Stock.Gold : new Stock(Hue.Of("#FFF8F0")), 2.4f, 2);
        grade.Twinkle(paper, 50);
    }

    /// <summary>Wings in a dish of their own dust.</summary>
    static void Powder(Paper paper, Grade grade)
    {
        var color = grade.Of("#B9A48C #F2B632 #8C78D8 #E4688C");
        // Both wings come from the same shapes, with the last argument of At true for the left
        // side. The spots and the lower wings belong to the loop, the body doesn't, as it covers
        // the seam.
        foreach (int side in new[] { -1, 1 })
            using (paper.At(0, -14, 1, 0, side < 0))
            {
                paper.Lay(
                    Blob("3,-4! 16,-38 44,-44 48,-22 34,0 10,6!"),
                    Stock.Printed(color, grade.Rank > 1 ? Pattern.Dots : Pattern.None, color.Lit(0.6f), 0.5f),
                    3,
                    1.8f,
                    0.24f
                );
                paper.Lay(Blob("3,2! 28,4 34,20 20,26 6,14!"), color.Shade(0.16f), 2.4f, 1.6f);
                paper.Lay(Circle(33, -26, 6), cream, 0.8f, 0.8f);
            }
        paper.Lay(Blob("0,-30 5,-22 4,8 0,16 -4,8 -5,-22"), Hue.Of("#4A2B3F"), 2, 1.4f);
        // The heap ends at y = 28 and the dish starts at 24, so the dish has to follow to hide its
        // lower edge.
        paper.Lay(Blob("-30,28! -14,10 0,16 14,8 30,28!"), color.Lit(0.5f), 2, 1.4f);
        paper.Lay(Blob("-48,24! 48,24! 36,46 14,52 -14,52 -36,46"), grade.Rank == 0 ? Hue.Of("#8FA8B8") : grade.Trim, 4, 2.2f);
        foreach (var (x, y) in new[] { (-26f, 12f), (24f, 10f), (8f, 2f), (-12f, 4f) })
            paper.Lay(Star(x, y, 5, 4, 0.3f), Hue.Of("#FFFDF4"), 0, 0.3f);
        grade.Twinkle(paper, 52);
    }
}
