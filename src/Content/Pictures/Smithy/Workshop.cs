/*
 * Paints the whole room behind the smithy's loose parts. Draw runs from back to front: the wall
 * and what hangs on it, the floor, the furnace with its hood, then the trough and the bellows, and
 * a shine over everything. Before each furnishing it moves the origin, so that the methods for
 * them use small local numbers, while Wall and Floor use the room's own. Arms come from Blades and
 * Hafts, and the flame on the hood from Tools.
 */
using Orvane.Content.Pictures.Things;
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Smithy;

/// <summary>The workshop: a brick furnace under a copper hood, finished arms at the left, tools at the right.</summary>
static class Workshop
{
    /// <summary>
    /// FLOOR is the y where the wall ends. Trough and bellows are placed from it, but furnace and
    /// hood have fixed heights, which must be changed by hand if it moves.
    /// </summary>
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT,
        MIDDLE = WIDTH / 2,
        FLOOR = 770;

    static readonly SKColor wood = Hue.Of("#7A4632"),
        brick = Hue.Of("#B4503C"),
        ember = Hue.Of("#FFA040"),
        iron = Hue.Of("#56609C");

    public static void Draw(Paper paper)
    {
        Wall(paper);
        using (paper.At(14, 380))
            Rack(paper);
        // The board is 136 wide, so this leaves 14 free at the right edge, as the rack does at the
        // left.
        using (paper.At(WIDTH - 150, 380))
            ToolBoard(paper);
        // Comes before the furnace, whose foot at y 790 stands 20 below the floor's upper edge and
        // would otherwise be covered.
        Floor(paper);
        // Only x is moved: furnace and hood count x from the room's middle, but y from its top.
        using (paper.At(MIDDLE, 0))
        {
            Furnace(paper);
            Hood(paper);
        }
        using (paper.At(74, FLOOR + 76))
            Trough(paper);
        using (paper.At(WIDTH - 80, FLOOR + 66))
            Bellows(paper);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), MIDDLE, 660, 760, 0.4f, 0.7f);
    }

    static void Wall(Paper paper)
    {
        paper.Lay(Box(0, 0, WIDTH, FLOOR), Stock.Printed(Hue.Of("#3E2A5E"), Pattern.Hemp, Hue.Of("#4E3872"), 1.2f), 0, 0);
        paper.Lay(Box(-4, 668, WIDTH + 8, FLOOR - 668), Stock.Printed(Hue.Teal, Pattern.Waves, scale: 0.8f), 6);
        paper.Lay(Box(-4, 662, WIDTH + 8, 10), Stock.Gold, 4);
        foreach (float y in new[] { 150f, 318 })
            paper.Lay(Box(-4, y, WIDTH + 8, 28), wood, 9);
        for (int i = 0; i < 8; i++)
            paper.Lay(Gear(20 + i * 97, 250 + i % 2 * 14, i % 2 == 0 ? 54 : 42, 10, i * 9), i % 2 == 0 ? Stock.Copper : iron, 6);
    }

    static void Rack(Paper paper)
    {
        paper.Trim(Ticket(0, 0, 136, 256, 14), Stock.Printed(Hue.Wine, Pattern.Lattice, scale: 0.6f), Stock.Gold, 3, 8);
        // The index needs a third entry in this list, and reordering the list changes what hangs
        // here.
        using (paper.At(38, 124, 1.7f))
            Blades.Swords[2](paper);
        using (paper.At(98, 124, 1.7f))
            Hafts.Spears[2](paper);
        paper.Lay(Box(-6, 196, 148, 13, 4), wood, 5);
    }

    static void ToolBoard(Paper paper)
    {
        paper.Trim(Ticket(0, 0, 136, 256, 14), Stock.Printed(Hue.Of("#C98A5A"), Pattern.Dots, wood, 0.6f), wood, 4, 8);
        // One arm of the tongs and its mirror image. The strip crosses its own x 0 at y 58, so the
        // arms cross at 26 + 58 = 84, where the rivet goes.
        foreach (bool isMirrored in new[] { false, true })
            using (paper.At(38, 26, 1, 0, isMirrored))
                paper.Lay(Strip.Of("-3,0 -14,26 0,58 12,120 16,204", 3, 5, 5, 4, 3), iron, 4);
        paper.Lay(Circle(38, 84, 7), Stock.Gold, 2);
        foreach (float y in new[] { 26f, 140 })
        {
            paper.Lay(Box(93, y, 10, 96, 4), wood, 4);
            paper.Lay(Plate(72, y, 52, 26, 5), y < 100 ? Stock.Silver : Stock.Gold, 4);
        }
    }

    static void Floor(Paper paper)
    {
        paper.Lay(Box(0, FLOOR, WIDTH, HEIGHT - FLOOR), Hue.Of("#4A2840"), 0, 0);
        // The tiles take their tints in turn from one run of numbers, so an added tile shifts the
        // tints of those after it.
        var chance = new Chance(19);
        float y = FLOOR + 4;
        for (int row = 0; y < HEIGHT; row++)
        {
            // Rows grow by 11 towards the viewer: 30, 41, 52 high. Odd rows start half a tile
            // further left, which staggers the joints.
            float high = 30 + row * 11,
                wide = high * 2.6f;
            for (float x = MIDDLE - wide * (6 + row % 2 * 0.5f); x < WIDTH; x += wide)
                paper.Lay(Plate(x + 3, y, wide - 6, high - 6, high / 6), Hue.Of("#9A6258").Mix(Hue.Of("#77507A"), chance.Next()), 3);
            y += high;
        }
    }

    static void Furnace(Paper paper)
    {
        using var body = Blob("-196,790! -192,600 -160,470 -140,430! 140,430! 160,470 192,600 196,790!");
        paper.Lay(body, brick.Shade(0.55f), 12);
        var chance = new Chance(4);
        // The dark body shows through the gaps of 4 as mortar. Bricks stand 62 apart, odd rows
        // shifted by 31, and overrun the body on both sides; the clip trims them.
        using (paper.Within(body))
            for (int row = 0; row < 12; row++)
            for (int i = -4; i < 4; i++)
                paper.Lay(Box(i * 62 + row % 2 * 31 + 2, 432 + row * 30, 58, 26, 4), brick.Mix(Hue.Apricot, chance.Between(0, 0.4f)), 2);

        using var mouth = Scissors.Join(Circle(0, 620, 122), Box(-122, 620, 244, 116));
        paper.Trim(mouth, Hue.Of("#4A1428"), Stock.Gold, 6, 6);
        using (paper.Within(mouth))
            paper.Glow(0, 710, 230, ember, 0.9f);
        // Nine stones fan out around the middle of the arch, from -88 to 88 degrees. They span 128
        // to 160 from it, just outside the mouth's 122, and i 4 is the upright keystone.
        for (int i = 0; i < 9; i++)
            using (paper.At(0, 620, 1, (i - 4) * 22))
                paper.Lay(Corners(-27, -160, 27, -160, 22, -128, -22, -128), i == 4 ? Stock.Gold : Hue.Peach, 4);
        paper.Lay(Plate(-168, 730, 336, 24, 6), Hue.Peach, 6);
    }

    static void Hood(Paper paper)
    {
        paper.Lay(Box(-84, -4, 168, 320), Stock.Printed(Hue.Of("#B8683A"), Pattern.Scales, scale: 0.8f), 10);
        paper.Lay(Blob("-90,296! 90,296! 128,366 204,412! -204,412! -128,366"), Stock.Printed(Hue.Jade, Pattern.Scales, scale: 0.7f), 10);
        paper.Lay(Plate(-100, 286, 200, 18, 4), Stock.Gold, 4);
        paper.Lay(Plate(-212, 404, 424, 22, 6), Stock.Copper, 7);
        for (int i = -5; i <= 5; i++)
            paper.Lay(Circle(i * 38, 415, 4), Stock.Gold, 1.5f);
        paper.Trim(Circle(0, 356, 30), Hue.Crimson, Stock.Gold, 4, 5);
        // Fire draws from its sheet's corner. Its middle at x 120 shrinks to 21.6, so starting at
        // -21 centres it on the badge.
        using (paper.At(-21, 334, 0.18f))
            Tools.Fire(paper);
    }

    static void Trough(Paper paper)
    {
        // Drawn before the trough, which hides whatever part of the sword lies behind it.
        using (paper.At(14, -130, 1.1f, 194))
            Blades.Swords[1](paper);
        paper.Lay(Blob("-62,-104! 62,-104! 66,-50 54,0! -54,0! -66,-50"), Stock.Printed(Hue.Of("#B87848"), Pattern.Stripes), 8);
        paper.Trim(Oval(0, -104, 56, 11), Stock.Printed(Hue.Sea, Pattern.Waves, scale: 0.4f), wood, 5, 2);
        foreach (float y in new[] { -76f, -28 })
            paper.Lay(Box(-66, y, 132, 9, 4), iron, 2);
    }

    static void Bellows(Paper paper)
    {
        paper.Lay(Box(-112, -50, 60, 16, 4), Stock.Copper, 4);
        // The folds turn by 6, -5, -16 and -27 degrees around the hinge. The two boards, at 14 and
        // -35, enclose them with 8 degrees to spare at either side.
        for (int i = 0; i < 4; i++)
            using (paper.At(-60, -40, 1, 6 - i * 11))
                paper.Lay(Corners(0, 0, 124, -15, 112, 0, 124, 15), i % 2 == 0 ? Hue.Crimson : Hue.Scarlet, 3);
        foreach (float turn in new[] { 14f, -35 })
            using (paper.At(-62, -40, 1, turn))
                paper.Lay(Box(0, -6, 156, 12, 6), Hue.Of("#C98A5A"), 5);
        paper.Lay(Circle(-60, -40, 14), Stock.Gold, 3);
    }
}
