/*
 * Describes the windmill hillside as a Backdrop: sky colours, a wing colour and three drawing
 * steps for distance, middle and ground, which run only when the Backdrop's user calls them. Mill
 * serves the far hills at small scale, the large mill between the houses and, through its public
 * overload, other scenes. Mill and Sleeper draw around 0,0 and are placed with paper.At, whereas
 * Barley takes its place and size as arguments. The four patch colours are shared by the washing
 * and the sails.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A hillside of windmills from which the wind has run away.</summary>
static class WindTown
{
    /// <summary>
    /// The washing and the sails index this with a remainder of 4, so it needs at least four
    /// entries, and a fifth would stay unused.
    /// </summary>
    static readonly SKColor[] patches = [Hue.Of("#E8734F"), Hue.Cream, Hue.Of("#F2B765"), Hue.Of("#5FA7A0")];

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#2F7F9C #58A9B4 #A6D8C8 #F7E6B4 #FFCF8A",
        Wing = Hue.Of("#1E5560"),
        Distance = paper =>
        {
            paper.Disc(330, 400, 84, "#FFF6D2");
            paper.Cloud(230, 300, 0.8f, "#F3DDBE", 2);
            paper.Cloud(760, 330, 0.9f, "#F6E6C8");
            paper.Hill(4, 470, 26, Hue.Of("#8FC2A6"), 7);
            // The x is also passed on as the turn of the sails. They repeat every 90 degrees, so
            // 210, 390 and 660 all stand at 30 and 790 at 70, though with different sails in each
            // position.
            foreach (var (x, y, size) in new[] { (210f, 470f, 0.34f), (390f, 476f, 0.28f), (660f, 458f, 0.38f), (790f, 470f, 0.3f) })
                using (paper.At(x, y, size))
                    Mill(paper, x);
            paper.Hill(9, 510, 18, Hue.Of("#6FAF8E"), 8);
        },
        Middle = paper =>
        {
            Street.Row(paper, 60, 420, 578, 66, 92, 0.16f, new Chance(6));
            Street.Row(paper, 630, 920, 580, 64, 90, 0.16f, new Chance(3));
            // Stands in the gap the two rows leave between 420 and 630: at 1.7 its foot is about
            // 156 wide. It follows the rows so that its sails pass in front of the houses.
            using (paper.At(530, 590, 1.7f))
                Mill(paper, 20);
            // The washing hangs straight down.
            paper.String(150, 470, 300, 20, 16, 8, (_, i) =>
                paper.Lay(
                    i % 3 == 0
                        ? Shape.Blob("-15,0! 15,0! 13,36! -13,36!")
                        : Shape.Blob("-10,0! 10,0! 14,14! 8,17! 8,34! -8,34! -8,17! -14,14!"),
                    patches[i % 4],
                    3
                )
            );
        },
        Ground = paper =>
        {
            paper.Hill(12, 584, 8, Stock.Printed(Hue.Of("#E9BC5A"), Pattern.Stripes, Hue.Of("#D9A544"), 0.7f));
            paper.Hill(13, 650, 12, Stock.Printed(Hue.Of("#F0C868"), Pattern.Stripes, Hue.Of("#DFAE4E"), 1.1f));
            paper.Hill(15, 760, 14, Stock.Printed(Hue.Of("#8DBB78"), Pattern.Waves, Hue.Of("#7FAE6E"), 1.3f));
            paper.Path(Stock.Printed(Hue.Of("#F8DFAE"), Pattern.Scales, Hue.Of("#EBCB92"), 1.4f));
            Land.Strew(5, 15, (x, y, size) => Barley(paper, x, y, size));
            paper.Stone(250, 1000, 1.1f, Hue.Of("#9A8FA8"));
            using (paper.At(742, 856, 1.1f, 24))
                Sleeper(paper);
        },
    };

    /// <summary>The oldest mill, its sails sewn from what was left over.</summary>
    public static void Mill(Paper paper) => Mill(paper, 20);

    static void Mill(Paper paper, float turn)
    {
        paper.Lay(
            Shape.Blob("-30,-128! 30,-128! 46,2! -46,2!"),
            Stock.Printed(Hue.Of("#FFF0D2"), Pattern.Checks, Hue.Of("#FBE4BC"), 0.5f),
            6,
            light: 0.2f
        );
        paper.Lay(Shape.Blob("-13,2! -13,-26 0,-38 13,-26 13,2!"), Hue.Of("#7E4A44"), 2);
        foreach (float y in new[] { -62f, -98 })
            paper.Lay(Shape.Blob($"-8,{y + 10}! -8,{y - 4} 0,{y - 10} 8,{y - 4} 8,{y + 10}!"), Hue.Of("#FFD46A"), 1);
        paper.Lay(Shape.Box(-50, -50, 100, 6, 2), Hue.Wood, 3);
        paper.Lay(
            Shape.Blob("-40,-122! -26,-152 0,-166 26,-152 40,-122!"),
            Stock.Printed(Hue.Of("#C8503F"), Pattern.Scales, scale: 0.5f),
            5
        );
        // The origin moves to the hub before turning, so each sail can be drawn as if it pointed
        // straight up.
        for (int i = 0; i < 4; i++)
            using (paper.At(0, -134, 1, turn + i * 90))
            {
                paper.Lay(Shape.Box(-2.5f, -96, 5, 96), Hue.Wood, 3);
                // Patches run from the tip inward, 19 apart and a little narrower each time,
                // overlapping by 1 so that no gap opens. The colours shift by one from sail to
                // sail, and sail i has its checked patch at position i: outermost on the first,
                // nearest the hub on the last.
                for (int patch = 0; patch < 4; patch++)
                    paper.Lay(
                        Shape.Corners(
                            3,
                            -94 + patch * 19,
                            27 - patch * 1.5f,
                            -91 + patch * 19,
                            26 - patch * 1.5f,
                            -73 + patch * 19,
                            3,
                            -74 + patch * 19
                        ),
                        patch == i ? Stock.Printed(patches[(i + patch) % 4], Pattern.Checks, scale: 0.4f) : patches[(i + patch) % 4],
                        2,
                        1
                    );
            }
        paper.Lay(Shape.Circle(0, -134, 7), Stock.Gold, 2);
    }

    static void Barley(Paper paper, float x, float y, float size)
    {
        for (int i = -2; i <= 2; i++)
        {
            // Feet stand 4 apart but tips 13, which spreads the five stalks into a fan. At size 1
            // the middle one is 58 high, its neighbours 53 and the outer ones 38. Every measure is
            // multiplied by size, as no paper.At scales it.
            float tip = x + i * 13 * size,
                top = y - (58 - i * i * 5) * size;
            paper.Lay(Strip.Of([new(x + i * 4 * size, y), new(tip, top)], [2.4f * size, 2 * size]), Hue.Of("#B98A3C"), 2);
            for (int grain = 0; grain < 4; grain++)
                paper.Lay(
                    Shape.Oval(tip + (grain % 2 * 2 - 1) * 3.4f * size, top + grain * 6 * size, 4 * size, 5.6f * size),
                    Hue.Of("#FFD470"),
                    1.5f,
                    0.8f
                );
        }
    }

    /// <summary>A kite that nobody has needed for weeks.</summary>
    static void Sleeper(Paper paper)
    {
        // The tail starts at y 40, inside the kite's lower corner at 50, and goes first so that
        // the kite hides where it begins.
        paper.Lay(Strip.Of("0,40 20,66 4,88 24,108", 3, 3, 3, 2), Hue.Crimson, 2);
        paper.Lay(Shape.Corners(0, -50, 36, 0, 0, 50, -36, 0), Stock.Printed(Hue.Of("#5FA7C0"), Pattern.Waves, scale: 0.7f), 6);
        paper.Line(Shape.Curve("-16,-4 -9,0 -3,-4"), Hue.Ink, 3);
        paper.Line(Shape.Curve("5,-4 11,0 18,-4"), Hue.Ink, 3);
    }
}
