/*
 * Paints a shop scene onto one Paper from the back wall forward, with later steps covering parts
 * of earlier ones. Draw fixes that order and hands the paper to one method per group of objects.
 * Shelves picks from two tables, one of drawing methods and one of colours, and moves the origin
 * to the ware's place before it calls. The heights COUNTER and FLOOR tie the groups together:
 * shelves and arch run down behind the counter, whose front ends just below the floor's upper
 * edge.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Emporium;

/// <summary>The merchant's store: an awning, shelves of wares around a large jewel, and a counter with scales.</summary>
static class Interior
{
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT,
        MIDDLE = WIDTH / 2,
        COUNTER = 716,
        FLOOR = 872;

    static readonly SKColor wood = Hue.Of("#9A5C38"),
        lamp = Hue.Of("#FFD27A"),
        pink = Hue.Of("#F25C9A");

    static readonly SKColor[] wares = [.. "#D8484E #2E9A94 #F2B248 #8A58B0 #5FA860 #F08A5A #4A78C0".Split(' ').Select(Hue.Of)];
    /// <summary>
    /// Shelves indexes this by remainder, so its length may change but must not be zero. An entry
    /// has to draw upwards from the origin, or the ware won't stand on its board.
    /// </summary>
    static readonly Action<Paper, SKColor>[] kinds = [Bottle, Parcel, Jar, Scrolls, Sack, Teapot, Bottle];

    public static void Draw(Paper paper)
    {
        paper.Lay(Box(0, 0, WIDTH, FLOOR), Stock.Printed(Hue.Of("#5A2446"), Pattern.Hemp, Hue.Of("#6E3054"), 1.1f), 0, 0);
        Shelves(paper, -14, first: 0);
        // The panel is 250 wide, so it runs 14 past the right edge, just as the left one begins 14
        // before the left edge. Counting from 10 starts this side with Scrolls (10 % 7 = 3)
        // instead of Bottle.
        Shelves(paper, WIDTH - 236, first: 10);
        Showcase(paper);
        Floor(paper);
        Counter(paper);
        Awning(paper);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), MIDDLE, 620, 900, 0.3f, 0.6f);
    }

    static void Shelves(Paper paper, float left, int first)
    {
        // The panel ends at 330 + 716 - 320 = 726, which is 10 below the top of the counter, so
        // the counter painted later leaves no gap.
        paper.Trim(
            Box(left, 330, 250, COUNTER - 320, 6),
            Stock.Printed(Hue.Of("#1F4A58"), Pattern.Lattice, Hue.Of("#285A68"), 0.7f),
            wood,
            10,
            10
        );
        for (int row = 0; row < 3; row++)
        {
            float board = 470 + row * 112;
            for (int column = 0; column < 3; column++)
            {
                // On the left shelf, row 1 and column 2 give number 5: a Teapot in colour (5 * 3 +
                // 1) % 7 = 2. Adding the row shifts the colours against the kinds.
                int number = first + row * 3 + column;
                using (paper.At(left + 50 + column * 75, board))
                    kinds[number % kinds.Length](paper, wares[(number * 3 + row) % wares.Length]);
            }
            paper.Lay(Box(left - 6, board, 262, 13, 3), wood.Lit(0.15f), 6);
            // The tag hangs 62, 182 and again 62 from the shelf's left side, tilted by -6, 1 and
            // 8, so the three rows don't look alike.
            using (paper.At(left + 62 + row % 2 * 120, board + 6, 1, row * 7 - 6))
            {
                paper.Lay(Plate(-15, 0, 30, 22, 4), Hue.Cream, 2);
                paper.Flat(Circle(0, 11, 5), Hue.Crimson);
            }
        }
    }

    // The wares stand with the middle of their foot at the origin.

    static void Bottle(Paper paper, SKColor color)
    {
        paper.Lay(Box(-7, -88, 14, 14, 3), wood.Lit(0.4f), 2);
        paper.Lay(Blob("-9,-78! 9,-78! 10,-56 27,-38 26,-8 18,0! -18,0! -26,-8 -27,-38 -10,-56"), color, 5, light: 0.3f);
        paper.Lay(Plate(-14, -36, 28, 24, 4), Hue.Cream, 1);
        paper.Flat(Star(0, -24, 8), color);
    }

    static void Jar(Paper paper, SKColor color)
    {
        paper.Lay(Box(-28, -64, 56, 64, 14), Hue.Of("#CFE8E4"), 5);
        // Nine stars fill a grid of three by three from the bottom up: i = 4 gives column 1 and
        // row 1, thus 0,-27. The lid comes afterwards and overlaps the glass by 3.
        for (int i = 0; i < 9; i++)
            paper.Lay(Star(-15 + i % 3 * 15, -12 - i / 3 * 15, 9, 7, 0.7f, i * 20), i % 2 == 0 ? color : pink.Lit(0.3f), 1);
        paper.Lay(Box(-23, -74, 46, 13, 4), Stock.Gold, 3);
    }

    static void Parcel(Paper paper, SKColor color)
    {
        paper.Lay(Box(-32, -36, 64, 36, 3), Stock.Printed(color, Pattern.Checks, scale: 0.4f), 5);
        paper.Lay(Box(-23, -66, 46, 30, 3), Stock.Printed(Hue.Cream, Pattern.Dots, color, 0.4f), 3);
        paper.Lay(Box(-4, -66, 8, 66), Stock.Gold, 1);
        paper.Lay(Oval(-11, -72, 11, 6).Turned(20, 0, -68), Stock.Gold, 2);
        paper.Lay(Oval(11, -72, 11, 6).Turned(-20, 0, -68), Stock.Gold, 2);
    }

    static void Scrolls(Paper paper, SKColor color)
    {
        for (int i = -1; i <= 1; i++)
            using (paper.At(i * 9, -6, 1, i * 13))
            {
                paper.Lay(Box(-7, -80, 14, 76, 5), Hue.Cream, 3);
                paper.Flat(Box(-7, -62, 14, 7), Hue.Crimson);
            }
        // The basket is painted last because it has to hide the lower ends of the three fanned
        // scrolls.
        paper.Lay(Corners(-26, -38, 26, -38, 20, 0, -20, 0), Stock.Printed(color, Pattern.Arrows, scale: 0.4f), 4);
    }

    static void Sack(Paper paper, SKColor color)
    {
        paper.Lay(
            Blob("-18,-74! 0,-68 18,-74! 9,-54! 31,-26 24,0! -24,0! -31,-26 -9,-54!"),
            Stock.Printed(color, Pattern.Waves, scale: 0.4f),
            5
        );
        paper.Lay(Box(-13, -58, 26, 7, 3), Stock.Gold, 2);
        Coin(paper, 0, -24, 12);
    }

    static void Teapot(Paper paper, SKColor color)
    {
        paper.Line(Curve("-19,-42 -14,-68 14,-68 19,-42"), Hue.Gold, 4);
        // The spout begins inside the body's oval, so the body must be painted after it to cover
        // the joint.
        paper.Lay(Strip.Of("-20,-18 -32,-28 -37,-42", 7, 5, 3), color.Shade(0.15f), 3);
        paper.Lay(Oval(0, -24, 28, 24), Stock.Printed(color, Pattern.Flowers, scale: 0.4f), 5);
        paper.Lay(Oval(0, -47, 13, 5), Stock.Gold, 2);
    }

    static void Coin(Paper paper, float x, float y, float radius)
    {
        paper.Lay(Circle(x, y, radius), Stock.Gold, 2);
        // The star is sized from the radius, so the same coin serves the sack, the counter and the
        // scales.
        paper.Flat(Star(x, y, radius * 0.62f, 4, 0.4f), wood);
    }

    /// <summary>An arch between the shelves, in which a jewel hangs in rays of light.</summary>
    static void Showcase(Paper paper)
    {
        const float Y = 520;
        // A corner radius of half the width makes the top a semicircle. The equally round lower
        // end reaches y = 836 and disappears behind the counter.
        using var arch = Box(MIDDLE - 104, 376, 208, 460, 104);
        paper.Trim(arch, Stock.Printed(Hue.Night, Pattern.Stars, Hue.Of("#54509C"), 0.8f), Stock.Gold, 6, 10);
        // The rays reach 190 from the middle but the arch only 104, so without this clip they
        // would spill over the shelves.
        using (paper.Within(arch))
        {
            paper.Flat(Star(MIDDLE, Y, 190, 14, 0.3f), lamp.Fade(0.3f));
            paper.Glow(MIDDLE, Y, 160, pink.Lit(0.5f), 0.8f);
        }
        // The chain ends at Y - 50, 2 below the jewel's upper edge, and is painted first so that
        // the jewel covers its end.
        paper.Line(Curve([new(MIDDLE, 376), new(MIDDLE, Y - 50)]), Hue.Gold, 2.5f);
        using (paper.At(MIDDLE, Y))
        {
            paper.Trim(Corners(-42, -52, 42, -52, 74, -12, 0, 76, -74, -12), pink, Hue.Cream, 4, 8);
            // These four facets lie on the jewel's own corners and leave its upper right and lower
            // left facets in plain pink. A corner moved in the outline must be moved here too.
            paper.Flat(Corners(-42, -52, 0, -52, -28, -12, -74, -12), pink.Lit(0.55f));
            paper.Flat(Corners(0, -52, 28, -12, -28, -12), pink.Lit(0.75f));
            paper.Flat(Corners(-28, -12, 28, -12, 0, 76), pink.Lit(0.3f));
            paper.Flat(Corners(28, -12, 74, -12, 0, 76), pink.Shade(0.25f));
            foreach (var (x, y, size) in new[] { (-62, -76, 15), (66, 46, 12), (-58, 62, 9), (56, -84, 8) })
                paper.Flat(Star(x, y, size, 4, 0.25f), Hue.Cream);
        }
    }

    static void Counter(Paper paper)
    {
        using (paper.At(MIDDLE, COUNTER))
            Scales(paper);
        // The front reaches from COUNTER + 16 to FLOOR + 4, overlapping the floor by 4. The slab
        // painted at the end covers its upper edge.
        paper.Lay(Box(-4, COUNTER + 16, WIDTH + 8, FLOOR - COUNTER - 12), wood.Shade(0.3f), 10);
        for (int i = 0; i < 5; i++)
        {
            paper.Trim(
                Ticket(18 + i * 140, COUNTER + 40, 124, 96, 12),
                Stock.Printed(Hue.Of("#17707A"), Pattern.Waves, scale: 0.6f),
                Stock.Gold,
                2,
                3
            );
            // The coin sits in the middle of its ticket: 18 + 124 / 2 = 80 across and 40 + 96 / 2
            // = 88 down.
            Coin(paper, 80 + i * 140, COUNTER + 88, 20);
        }
        paper.Lay(Box(-4, COUNTER, WIDTH + 8, 24, 4), wood.Lit(0.25f), 8);
    }

    static void Scales(Paper paper)
    {
        paper.Lay(Corners(-26, 0, -5, -14, -4, -92, 4, -92, 5, -14, 26, 0), Stock.Gold, 5);
        foreach (int side in new[] { -1, 1 })
        {
            // The right pan hangs 14 lower than the left, as it holds the larger coin. The 7 per
            // side matches the beam's turn of 6 degrees, since 66 * sin 6° is about 6.9; change
            // both together.
            float x = side * 66,
                top = -86 + side * 7;
            paper.Line(Corners(x, top, x - 22, top + 52, x + 22, top + 52), Hue.Gold, 1.5f);
            Coin(paper, x - side * 5, top + 44, 9 + side * 2);
            // The box removes the oval's upper half, down to top + 52, and leaves a bowl.
            paper.Lay(Oval(x, top + 52, 27, 13).Without(Box(x - 30, top + 30, 60, 22)), Stock.Gold, 4);
        }
        paper.Lay(Box(-70, -90, 140, 7, 3).Turned(6, 0, -86), Stock.Gold, 3);
    }

    static void Floor(Paper paper)
    {
        const int ROWS = 9;
        // Depth runs from 0 at the back to 1 at the front and grows faster towards the viewer: the
        // first row takes about 4% of the height, the last about 16%. Without the cast, integer
        // division would make it 0 for rows 0 to 8.
        static float Depth(int row) => MathF.Pow((float)row / ROWS, 1.45f);
        // Columns are 72 apart at the back and 182 at the front, so the joints fan out from
        // MIDDLE.
        static float X(int column, int row) => MIDDLE + column * (72 + 110 * Depth(row));
        static float Y(int row) => FLOOR + (HEIGHT - FLOOR) * Depth(row);
        for (int row = 0; row < ROWS; row++)
        for (int column = -5; column < 5; column++)
        {
            using var tile = Corners(
                X(column, row),
                Y(row),
                X(column + 1, row),
                Y(row),
                X(column + 1, row + 1),
                Y(row + 1),
                X(column, row + 1),
                Y(row + 1)
            );
            // An odd negative sum has the remainder -1 in C#, so the test compares with 0 to keep
            // the checkerboard regular left of the middle.
            paper.Lay(tile, Hue.Of((row + column) % 2 == 0 ? "#B8683F" : "#D9A066"), 1, 1, 0.15f);
        }
    }

    static void Awning(Paper paper)
    {
        const int STRIPES = 9;
        const float STRIPE = WIDTH / STRIPES;
        // The lanterns come before the stripes, which then hide their cords down to y = 352. Their
        // places are fixed numbers and don't follow WIDTH.
        foreach (float x in new[] { 262f, 458 })
        {
            paper.Glow(x, 392, 90, lamp, 0.6f);
            paper.Line(Curve([new(x, 320), new(x, 366)]), Hue.Gold, 2);
            paper.Lay(Plate(x - 19, 366, 38, 52, 9), lamp, 5, light: 0.4f);
            paper.Lay(Corners(x - 24, 372, x, 354, x + 24, 372), Hue.Wine, 2);
            paper.Lay(Box(x - 13, 415, 26, 7, 2), Hue.Wine, 2);
        }
        // The rounding by half a stripe shapes the scallops at the lower end; the upper end starts
        // 60 above the picture. An odd number of stripes makes both outermost ones crimson.
        for (int i = 0; i < STRIPES; i++)
            paper.Trim(
                Box(i * STRIPE, -60, STRIPE, 412, STRIPE / 2),
                i % 2 == 0 ? Stock.Printed(Hue.Crimson, Pattern.Scales, scale: 0.6f) : Hue.Cream,
                Stock.Gold,
                2,
                12
            );
        paper.Trim(Ticket(MIDDLE - 150, 262, 300, 76, 14), Stock.Printed(Hue.Night, Pattern.Waves, scale: 0.6f), Stock.Gold, 5, 10);
        // Half the measured width is taken off MIDDLE to centre the words, so text and size must
        // be the same in both calls.
        paper.Lay(Lettering.Outline("よろず屋", MIDDLE - Lettering.Width("よろず屋", 52, true) / 2, 319, 52), Stock.Gold, 3);
    }
}
