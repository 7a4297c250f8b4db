/*
 * Draws three fittings and three light sources onto a Paper, each varied by the Rank of a Grade.
 * Callers pick a method from Fittings or Lights; the fittings take their material from the shared
 * Metal helper, while the lights choose colours of their own. Shapes are laid back to front, so
 * reordering calls changes what is hidden. Where detail has to stop at an outline, the outline is
 * kept in a using variable, laid first and then passed to paper.Within for the length of a block.
 * Nothing is kept between calls.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Fittings and lights, each in four grades.</summary>
static class MetalGoods
{
    public static readonly Action<Paper, Grade>[] Fittings = [Nail, Screw, BellShard],
        Lights = [Candle, LanternRibs, FireflyJar];

    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        flame = Hue.Of("#F7A13C");

    /// <summary>Rust, brass, silver, gold.</summary>
    static Stock Metal(Grade grade) =>
        grade.Rank switch
        {
            0 => Hue.Of("#A8644A"),
            1 => Hue.Of("#DDAF54"),
            2 => Stock.Silver,
            _ => Stock.Gold,
        };

    static void Nail(Paper paper, Grade grade)
    {
        // The smaller nail is drawn first, so the full-size one lies over it where they cross.
        using (paper.At(-22, 8, 0.84f, 24))
            One(paper, Metal(grade));
        using (paper.At(16, 0, 1, 52))
            One(paper, Metal(grade));
        grade.Twinkle(paper, -40);

        static void One(Paper paper, Stock metal)
        {
            paper.Lay(Corners(-6, -40, 6, -40, 5, 38, 0, 62, -5, 38), metal, 3.4f, 2);
            // The head spans y -52 to -38 and so covers the top of the shank, which begins at -40.
            paper.Lay(Box(-19, -52, 38, 14, 5), metal, 2.6f, 2);
        }
    }

    static void Screw(Paper paper, Grade grade)
    {
        using (paper.At(0, 0, 1, 40))
        {
            using var thread = Corners(-13, -26, 13, -26, 10, 36, 0, 62, -10, 36);
            paper.Lay(thread, Metal(grade), 3.4f, 2);
            // Six slanted ridges sit 11 apart, the left end 6 lower than the right. Each is 0.8
            // narrower per side than the last, from a half width of 16 down to 12, which follows
            // the taper of the shaft and still sticks out past it.
            for (int i = 0; i < 6; i++)
                paper.Lay(
                    Corners(
                        -16 + i * 0.8f,
                        -16 + i * 11,
                        16 - i * 0.8f,
                        -22 + i * 11,
                        16 - i * 0.8f,
                        -17 + i * 11,
                        -16 + i * 0.8f,
                        -11 + i * 11
                    ),
                    Metal(grade),
                    1.4f,
                    1.3f
                );
            // The head comes after the shaft and covers its flat top edge at y -26.
            paper.Lay(Blob("-30,-26! -27,-50 0,-60 27,-50 30,-26!"), Metal(grade), 3, 2.2f);
            if (grade.Rank == 3)
                paper.Lay(Blob("0,-31! -13,-42 -11,-52 -4,-52 0,-47! 4,-52 11,-52 13,-42"), Hue.Of("#D5304A"), 1.4f, 1.2f);
            else
                paper.Lay(Box(-15, -46, 30, 7, 2), Hue.Of("#4A2B3F"), 0, 0);
        }
        grade.Twinkle(paper, -44);
    }

    static void BellShard(Paper paper, Grade grade)
    {
        // A smaller circle is cut from a larger one to leave a ring. Its lower edge reaches -39,
        // below the bell's top at -43, so the bell laid next covers the join.
        paper.Lay(Circle(0, -50, 11).Without(Circle(0, -50, 5.5f)), Metal(grade), 2.4f, 1.8f);
        using var bell = Blob("-44,44! -32,26 -30,-14 -14,-40 0,-43 14,-40 30,-14 31,4! 16,10! 26,24! 10,30! 16,44!");
        paper.Lay(bell, Metal(grade), 4, 2.6f);
        // The bands are 100 wide, more than the bell, and rely on this clip to end at its broken
        // edge. The ball and the loose chip lie partly or wholly outside the outline, so they must
        // stay after the block.
        using (paper.Within(bell))
        {
            paper.Flat(Box(-50, 18, 100, 5), Hue.Of("#4A2B3F").Fade(0.4f));
            paper.Flat(Box(-50, -18, 100, 4), Hue.Of("#4A2B3F").Fade(0.4f));
            paper.Lay(Flower(-6, 2, 11, 5, -90), grade.Rank == 0 ? Hue.Of("#C98A6A") : cream, 1, 1);
        }
        paper.Lay(Circle(-14, 50, 8), Metal(grade), 2, 1.6f);
        paper.Lay(Corners(30, 22, 46, 16, 42, 38, 28, 44), Metal(grade), 2.4f, 1.8f);
        grade.Twinkle(paper, 46);
    }

    static void Candle(Paper paper, Grade grade)
    {
        // Height is 34, 46, 58 or 70 by rank. The base stays at y 34 and only the top, 30 - tall,
        // moves: -4 at rank 0 and -40 at rank 3. Glow, drip and flame all use the same value to
        // stay attached to the top.
        float tall = 34 + grade.Rank * 12;
        paper.Glow(0, 30 - tall - 18, 44, Hue.Of("#FFC35A"), 0.5f);
        using var wax = Blob(FormattableString.Invariant($"-17,34! -17,{34 - tall} -6,{30 - tall}! 4,{34 - tall} 17,{30 - tall}! 17,34!"));
        paper.Lay(wax, grade.Of("#F4E8D0 #D5484B #5E6FC0 #FFF0C0"), 4, 2.2f);
        // Stripes climb 18 at a time for the tallest candle; on shorter ones the clip removes
        // those above the wax.
        using (paper.Within(wax))
            if (grade.Rank > 0)
                for (int i = 0; i < 5; i++)
                    paper.Lay(Corners(-20, 30 - i * 18, 20, 20 - i * 18, 20, 26 - i * 18, -20, 36 - i * 18), grade.Trim, 0, 0.8f);
        // The drip bulges to x -22, outside the wax edge at -17, so it cannot be drawn inside the
        // clip.
        paper.Lay(
            Blob(FormattableString.Invariant($"-17,{40 - tall} -22,{52 - tall} -17,{62 - tall} -12,{50 - tall}")),
            grade.Of("#F4E8D0 #D5484B #5E6FC0 #FFF0C0"),
            1,
            1.2f
        );
        // The flame is drawn around a fixed spot and then moved with the candle. Its lowest point
        // lands at 33 - tall, 3 below the wax top, so no gap opens between them.
        paper.Lay(Blob("0,-44! 12,-22 8,-7 0,-3 -8,-7 -12,-22").Moved(0, 36 - tall), flame, 1.6f, 1.4f, 0.3f);
        paper.Lay(Blob("0,-28! 6,-15 3,-8 0,-6 -3,-8 -6,-15").Moved(0, 36 - tall), Hue.Of("#FFF0A8"), 0, 0.5f);
        paper.Lay(Blob("-42,34! 42,34! 32,48 0,52 -32,48"), grade.Trim, 3, 2);
        grade.Twinkle(paper, 44);
    }

    static void LanternRibs(Paper paper, Grade grade)
    {
        var color = grade.Of("#D9A25E #E4583C #F2A93C #F7C95C");
        // Rank 0 stays an unlit bare frame. Above that the glow rises from 0.34 to 0.62 and the
        // glass value from 0.67 to 0.91.
        if (grade.Rank > 0)
            paper.Glow(0, 0, 60, Hue.Of("#FFC35A"), 0.2f + grade.Rank * 0.14f);
        if (grade.Rank > 0)
            paper.Lay(Blob("-18,-38! 18,-38! 42,0 18,38! -18,38! -42,0"), Stock.Glass(color, 0.55f + grade.Rank * 0.12f), 3, 1.6f);
        for (int i = -3; i <= 3; i++)
        {
            // Rib widths follow an ellipse: half is 43 at i = 0, about 36 at 2 and about 26 at 3.
            // The root needs i * i to be at most 14, so widening the loop to 4 would give NaN.
            float half = MathF.Sqrt(1 - i * i / 14f) * 43;
            // These halves are fractions, and a comma separates x from y in the text, so a culture
            // with decimal commas would break the points without Invariant.
            paper.Lay(
                Curve(FormattableString.Invariant($"{-half},{i * 11} 0,{i * 11 + 6} {half},{i * 11}")).Band(5),
                Hue.Of("#B98452"),
                2,
                1.4f
            );
        }
        foreach (float y in new[] { -52f, 38f })
            paper.Lay(Box(-21, y, 42, 13, 4), grade.Rank == 0 ? Hue.Of("#5A2438") : grade.Trim, 3, 1.8f);
        if (grade.Rank == 2)
        {
            paper.Lay(Curve("-18,-4 -11,-11 -4,-4").Band(4), Hue.Of("#5A2438"), 0, 0);
            paper.Lay(Curve("4,-4 11,-11 18,-4").Band(4), Hue.Of("#5A2438"), 0, 0);
            paper.Lay(Blob("-13,8! 13,8! 8,20 0,23 -8,20"), Hue.Of("#B5303C"), 0, 0.8f);
        }
        if (grade.Rank == 3)
            paper.Lay(Corners(0, -22, 22, -4, 15, -4, 15, 18, -15, 18, -15, -4, -22, -4), Hue.Of("#7A3A2E"), 1.4f, 1.2f);
        grade.Twinkle(paper, 46);
    }

    static void FireflyJar(Paper paper, Grade grade)
    {
        var (glass, light) = (grade.Of("#A9D8C0 #6E7FD0 #CFE4F8 #5A4AA0"), grade.Of("#E4F28C #FFB35C #FFFFFF #FFE37A"));
        using var jar = Blob("-20,-30! 20,-30! 36,-14 36,44 24,54! -24,54! -36,44 -36,-14");
        paper.Lay(jar, new Stock(glass.Shade(0.25f)), 4, 2.2f);
        paper.Glow(0, 14, 40, light, 0.6f);
        // Ranks 0 to 3 show the first two, three, four or five lights of the list, so a higher
        // rank keeps the lower one's positions. Rank 3 also swaps circles for stars half as large
        // again.
        foreach (
            var (x, y, size) in new[] { (-12f, 24f, 7f), (14f, 10f, 8f), (-6f, -6f, 6f), (16f, 36f, 5.5f), (-22f, 6f, 4.5f) }.Take(
                grade.Rank + 2
            )
        )
            paper.Lay(grade.Rank == 3 ? Star(x, y, size * 1.5f, 5, 0.48f) : Circle(x, y, size), light, 1.4f, 0.8f);
        paper.Lay(Strip.Of("-28,-8 -30,14 -26,38", 1.6f, 3.4f, 1.6f), SKColors.White.Fade(0.65f), 0, 0);
        paper.Lay(Box(-24, -48, 48, 20, 5), grade.Trim, 3, 2);
        // This band spans -34 to -27 and covers the seam where the lid ends at -28 and the jar
        // begins at -30.
        paper.Lay(Box(-28, -34, 56, 7, 3.5f), Hue.Of("#C93A42"), 1.8f, 1.4f);
        grade.Twinkle(paper, 48);
    }
}
