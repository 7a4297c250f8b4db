/*
 * Holds the drawing helpers that the places share, mostly as extensions of Paper. Hill, Path,
 * Boards and Tiles lay ground in picture coordinates and reach beyond the frame; Tuft, Stone,
 * Cloud and Disc put one thing at a point. Strew and String work out positions and leave the
 * drawing to the caller's function. There is no shared state: whatever varies comes from a seed or
 * the arguments.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Hills, grass, stones and clouds: what places have in common.</summary>
static class Land
{
    /// <summary>A sheet whose upper edge runs across the whole picture.</summary>
    public static void Hill(this Paper paper, int seed, float y, float swing, Stock stock, int steps = 9, bool isSharp = false)
    {
        // Only the upper edge throws a shadow that anybody sees, and blurring the whole sheet would cost the most of all.
        using (var edge = TownSky.Ridge(new Chance(seed), y, swing, steps, y + swing * 2 + 40, isSharp))
            paper.Cast(edge, 10);
        // Builds the ridge again from a fresh Chance with the same seed, so its upper edge matches
        // the one that cast the shadow; one Chance used for both would give two different edges.
        // The depth is 0 because the shadow is already there.
        paper.Lay(TownSky.Ridge(new Chance(seed), y, swing, steps, Scenery.Height + 40, isSharp), stock, 0, light: 0.08f);
    }

    /// <summary>A way that grows wider towards the viewer.</summary>
    public static void Path(this Paper paper, Stock stock) =>
        paper.Lay(
            Shape.Blob("474,570! 528,570! 520,640 560,760 640,980 700,1300 720,1660! 90,1660! 170,1300 250,980 350,780 450,660"),
            stock,
            5,
            light: 0.06f
        );

    /// <summary>A floor whose boards run away from the viewer.</summary>
    public static void Boards(this Paper paper, Stock gaps, Func<int, Stock> board)
    {
        paper.Lay(Shape.Box(-40, 582, 1040, 1100), gaps, 10);
        // Board centres lie 52 apart at the far end and 152 at the near end, with boards 48 and
        // 144 wide, so the sheet below shows in gaps of 4 and 8. The callback also receives
        // negative numbers, from -9 up.
        for (int i = -9; i <= 9; i++)
            paper.Lay(
                Shape.Corners(480 + i * 52 - 24, 590, 480 + i * 52 + 24, 590, 480 + i * 152 + 72, 1640, 480 + i * 152 - 72, 1640),
                board(i),
                2,
                1.2f,
                0.12f
            );
    }

    /// <summary>Flags that run away from the viewer.</summary>
    /// <param name="color">Of a flag, by its row and its place in it.</param>
    public static void Tiles(this Paper paper, float width, Func<int, int, Stock> color, bool isOffset = false)
    {
        // EYE is the height at which the joints would meet. TOP has to lie below it, or the scale
        // of a row would be zero or negative.
        const float TOP = Backdrop.HORIZON + 34,
            EYE = 470;
        // Rows deepen towards the viewer: the first is 25.6 high, the second 36.8, and so on by
        // 11.2 more.
        static float Row(float row) => TOP + row * 20 + row * row * 5.6f;
        for (int row = 0; row < 13; row++)
        {
            // Trims 2 from both edges for the joint. Here near is the scale of the upper edge and
            // far that of the lower, so far is the larger.
            float top = Row(row) + 2,
                bottom = Row(row + 1) - 2,
                near = (top - EYE) / 400,
                far = (bottom - EYE) / 400;
            // Enough flags to cover 560 to either side at the upper edge, where they are
            // narrowest; the added one makes up for the fraction cut off.
            int reach = (int)(560 / (width * near)) + 1;
            for (int i = -reach; i < reach; i++)
            {
                // A flag fills 0.94 of its width with 0.03 free at each side. The callback gets i
                // + 100, which stays positive while reach is below 100; callers may use it for an
                // array index.
                float left = (i + (isOffset ? row % 2 * 0.5f : 0) + 0.03f) * width,
                    right = left + width * 0.94f;
                paper.Lay(
                    Shape.Corners(480 + left * near, top, 480 + right * near, top, 480 + right * far, bottom, 480 + left * far, bottom),
                    color(row, i + 100),
                    2,
                    1.6f,
                    0.16f
                );
            }
        }
    }

    /// <summary>
    /// The point given is the root, and the blades start 2 below it. Leans of -26, 0 and 14 are
    /// even and keep the plain colour, while -13 and 27 are lit.
    /// </summary>
    public static void Tuft(this Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
            foreach (var (lean, high) in new[] { (-26f, 22f), (-13f, 34f), (0f, 42f), (14f, 33f), (27f, 20f) })
                paper.Lay(
                    Strip.Of([new(lean * 0.3f, 2), new(lean * 0.6f, -high * 0.5f), new(lean, -high)], [5, 5, 0]),
                    lean % 2 == 0 ? color : color.Lit(0.12f),
                    3
                );
    }

    public static void Stone(this Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(Shape.Blob("-46,8! -40,-20 -14,-40 16,-36 42,-14 48,8!"), color, 7);
            paper.Lay(Shape.Blob("-30,-8! -20,-24 0,-32 14,-28! -4,-20 -14,-10"), color.Lit(0.3f), 1);
        }
    }

    /// <summary>Things strewn over the ground, small ones far away.</summary>
    public static void Strew(int seed, int count, Action<float, float, float> put)
    {
        var chance = new Chance(seed);
        // Sorting draws all the heights before the first side is chosen, and puts far things down
        // first so that nearer ones overlap them.
        foreach (float y in Enumerable.Range(0, count).Select(_ => chance.Between(Backdrop.HORIZON + 40, 1180)).Order())
        {
            // Only the two flanks are used, x 170 to 330 or 650 to 800, so the middle stays free.
            float side = chance.Is(0.5f) ? chance.Between(170, 330) : chance.Between(650, 800);
            put(side, y, 0.45f + (y - Backdrop.HORIZON) / 800);
        }
    }

    /// <summary>Things on a string between two points.</summary>
    public static void String(
        this Paper paper,
        float left,
        float top,
        float width,
        float fall,
        float sag,
        int count,
        Action<Paper, int> hang,
        float size = 1
    )
    {
        using (paper.At(left, top))
        {
            TownThings.Rope(paper, width, fall, sag);
            for (int i = 0; i < count; i++)
            {
                // The half step keeps things off the ends: six of them hang at 1/12, 3/12 and so
                // on to 11/12 of the rope.
                var at = TownThings.OnRope(width, fall, sag, (i + 0.5f) / count);
                using (paper.At(at.X, at.Y, size))
                    hang(paper, i);
            }
        }
    }

    public static void Cloud(this Paper paper, float x, float y, float size, string color, int kind = 0)
    {
        using (paper.At(x, y, size))
            TownSky.Cloud(paper, Hue.Of(color), kind);
    }

    public static void Disc(this Paper paper, float x, float y, float radius, string color, float glow = 0.7f)
    {
        // The glow reaches 2.6 radii and goes down first, so the disc keeps a clean edge.
        paper.Glow(x, y, radius * 2.6f, Hue.Of(color), glow);
        paper.Lay(Shape.Circle(x, y, radius), Stock.Printed(Hue.Of(color), Pattern.Hemp, Hue.Of(color).Shade(0.05f), 1.4f), 8);
    }
}
