/*
 * Paints a moonlit desert of glass as a Backdrop: sky colours plus three layers given as functions
 * of a Paper, which draw only when they are called. Distance holds the moon, stars and a caravan,
 * Middle the large dunes, and Ground a tiled floor with splinters strewn over it. The glass
 * colours come from one shared palette, picked by index. MoonDune draws around its own origin, so
 * the caller's At decides its place and size.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Sand that melted in one night, and froze with the moon in it.</summary>
static class GlassDesert
{
    /// <summary>
    /// Picked by index throughout. The floor and the strewn shards take a remainder by 6, so the
    /// number of colours and those remainders must change together.
    /// </summary>
    static readonly SKColor[] panes =
    [
        Hue.Of("#35B5B8"),
        Hue.Of("#7BD9D4"),
        Hue.Of("#6A7FD0"),
        Hue.Of("#B58AD8"),
        Hue.Of("#F3A6B4"),
        Hue.Of("#FFD98A"),
    ];

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#221A56 #3A3484 #5E5FB0 #A88AC8 #F3B4C0",
        Wing = Hue.Of("#1E2A62"),
        Distance = paper =>
        {
            paper.Disc(480, 400, 156, "#FFF4D2", 0.8f);
            foreach (var (x, y, size) in new[] { (430f, 350f, 30f), (530f, 440f, 22f), (500f, 330f, 13f) })
                paper.Lay(Shape.Circle(x, y, size), Hue.Of("#F3E2B4"), 0);
            var chance = new Chance(9);
            for (int i = 0; i < 26; i++)
                paper.Lay(
                    Shape.Star(chance.Between(140, 820), chance.Between(170, 440), chance.Between(3, 9), 4, 0.3f),
                    Hue.Cream,
                    1,
                    0.6f
                );
            paper.Hill(2, 500, 40, Hue.Of("#7C7CCB"), 7, true);
            Caravan(paper);
        },
        Middle = paper =>
        {
            Dune(paper, "-40,640! 100,470 230,500! 330,560 420,640!", panes[2]);
            Dune(paper, "560,640! 650,520 790,440! 880,520 1000,600!", panes[3]);
            using (paper.At(520, 606, 1.7f))
                MoonDune(paper);
            foreach (
                var (x, y, size, color) in new[]
                {
                    (250f, 604f, 1.3f, 4),
                    (316f, 600f, 0.8f, 5),
                    (716f, 604f, 1.2f, 0),
                    (780f, 602f, 0.8f, 1),
                }
            )
                Shard(paper, x, y, size, panes[color]);
        },
        Ground = paper =>
        {
            paper.Hill(4, 592, 5, Hue.Of("#4A5CB0"));
            // The broken dance floor: nobody can cross it in step.
            paper.Tiles(120, (row, i) => panes[(i * 5 + row * 7) % 6].Mix(Hue.Of("#4A5CB0"), 0.28f));
            // Strew's size starts at 0.5 for the farthest things, so the smallest shard is drawn
            // at 0.35. The height picks the colour: a y of 700.4 gives 700 % 6 = 4, the fifth
            // pane.
            Land.Strew(12, 12, (x, y, size) => Shard(paper, x, y, size * 0.7f, panes[(int)y % 6]));
        },
    };

    /// <summary>A dune of turquoise glass that caught the moon.</summary>
    public static void MoonDune(Paper paper)
    {
        using var dune = Shape.Blob("-104,2! -70,-70 -10,-150! 24,-110 62,-64 106,2!");
        paper.Lay(dune, Stock.Printed(panes[0], Pattern.Waves, panes[1], 0.8f), 8);
        // The dark side below runs out to 120,10, past the dune's foot at 106,2, and relies on
        // this scope to be cut at the outline.
        using (paper.Within(dune))
        {
            paper.Lay(Shape.Blob("-10,-150! 4,-96 -14,-40 10,10! 120,10! 60,-70"), Hue.Of("#1F7F9C"), 2);
            paper.Glow(-20, -44, 60, Hue.Of("#FFF6D2"), 0.9f);
            paper.Lay(Shape.Circle(-20, -44, 30), Hue.Of("#FFF6D2"), 2);
            paper.Lay(Shape.Circle(-12, -50, 6), Hue.Of("#F0E0B4"), 0);
            paper.Flat(Shape.Corners(-70, 4, -34, -116, -22, -126, -52, 4), SKColors.White.Fade(0.3f));
        }
        Shard(paper, -84, 4, 0.5f, panes[4]);
        Shard(paper, 74, 4, 0.62f, panes[5]);
    }

    static void Dune(Paper paper, string outline, SKColor color)
    {
        using var dune = Shape.Blob(outline);
        paper.Lay(dune, Stock.Printed(color, Pattern.Waves, scale: 1.2f), 9, light: 0.3f);
    }

    /// <summary>
    /// The point given is the spot on the ground, since the corners rise from about 0 to -84: at
    /// size 1.3 the tip stands some 109 above it.
    /// </summary>
    static void Shard(Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(Shape.Corners(-30, 2, -20, -44, -6, 2), color.Shade(0.14f), 4);
            paper.Lay(Shape.Corners(-14, 3, 6, -84, 22, -50, 26, 3), color, 5, light: 0.3f);
            paper.Flat(Shape.Corners(-10, 0, 5, -76, 8, -20), SKColors.White.Fade(0.55f));
        }
    }

    static void Caravan(Paper paper)
    {
        // The reflection is drawn first, so the upright beast covers the seam. A half turn
        // together with the mirror flag turns it upside down while it still faces the same way.
        // Odd beasts stand 3 lower, at 515.
        for (int i = 0; i < 5; i++)
            using (paper.At(200 + i * 46, 512 + i % 2 * 3, 0.6f))
                foreach (bool isBelow in new[] { true, false })
                    using (paper.At(0, 0, 1, isBelow ? 180 : 0, isBelow))
                        paper.Flat(
                            Shape.Blob(
                                "-26,0! -24,-24 -14,-38! -4,-28 6,-40! 14,-28 22,-30 28,-52! 42,-52 38,-44! 32,-22 24,-14 22,0! 16,0! 14,-14 -16,-14 -18,0!"
                            ),
                            (isBelow ? Hue.Of("#9E98DC") : Hue.Of("#3A3070")).Fade(isBelow ? 0.6f : 1)
                        );
    }
}
