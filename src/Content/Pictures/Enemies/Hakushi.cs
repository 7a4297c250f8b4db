/*
 * Builds one Creature from six drawing callbacks, each painting a piece of the same figure on the
 * Paper it is handed. The pieces share one coordinate space in which y is negative above the
 * ground, so cloak, robe, arms and head meet only while their numbers agree. Within a method,
 * later calls cover earlier ones. The pale colours and the endings palette are static and only
 * read; Ending turns the palette into printed stock for the cloak.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>The play that was never written, grown as tall as its stage: blank pages in a cloak of other plays' endings.</summary>
static class Hakushi
{
    static readonly SKColor page = Hue.Of("#FFFDF6"),
        fold = Hue.Of("#D9CCE4"),
        shade = Hue.Of("#B9A6CC");

    static readonly SKColor[] endings =
    [
        Hue.Of("#E2567E"),
        Hue.Of("#F2B33F"),
        Hue.Of("#3FA08C"),
        Hue.Of("#4F86C8"),
        Hue.Of("#8A5CB8"),
        Hue.Of("#E8734F"),
    ];

    public static readonly Creature Creature = new(
        504,
        new(0, -330),
        96,
        new("cloak", 0, -320, Cloak),
        new("robe", 0, -10, Robe),
        new("arm", -70, -268, Arm),
        new("scissors", 84, -262, Scissors),
        new("head", 0, -300, Head),
        new("lightvoid", 0, -338, paper => paper.Glow(0, -338, 66, Hue.Of("#D9C4FF"), 0.6f))
    )
    {
        Zoom = 0.92f,
    };

    /// <summary>
    /// Wraps the index at the six colours, so every i from 0 up works; a negative i would leave a
    /// negative remainder and throw. The cloak passes nothing below 0.
    /// </summary>
    static Stock Ending(int i) => Stock.Printed(endings[i % endings.Length], Pattern.Script, endings[i % endings.Length].Lit(0.55f), 0.8f);

    static void Cloak(Paper paper)
    {
        for (int row = 0; row < 3; row++)
        for (int i = 0; i < 11 - row; i++)
        {
            // Runs from -1 at the left to 1 at the right in each row, because the divisor is the
            // strip count less one: 10, 9, then 8.
            float share = i / (10f - row) * 2 - 1,
                reach = 1 - row * 0.2f;
            // The hem climbs towards the sides: in row 0 the middle strip (share 0) ends at y -14
            // and the outermost (share 1) at -170.
            SKPoint end = new(share * 186 * reach, -20 - row * 66 - (1 - MathF.Abs(share)) * -6 - MathF.Abs(share) * (150 - row * 20));
            // The middle point lies 20 above the midpoint of the two ends, which bows the strip.
            // Doubling i gives row 0 the colours 0, 2, 4 and row 1 the colours 1, 3, 5.
            paper.Lay(
                Strip.Of([new(share * 46, -318), new(share * 128 * reach, (end.Y - 330) / 2 - 14), end], [12, 24, 9]),
                Ending(i * 2 + row),
                6
            );
        }
    }

    static void Robe(Paper paper)
    {
        // Sheet upon sheet, the lower ones wider.
        for (int row = 5; row >= 0; row--)
        {
            // Rows start 42 apart while their sheets are at least 53 long, so no gap opens, and
            // counting down from row 5 lays the upper sheets over the lower. The & 1 below gives 1
            // for odd negative i as well, where % 2 would give -1.
            float y = -286 + row * 42,
                half = 38 + row * 13;
            for (int i = -2; i <= 2; i++)
                paper.Lay(
                    Shape.Corners(
                        i * half * 0.4f - half * 0.27f,
                        y,
                        i * half * 0.4f + half * 0.27f,
                        y,
                        i * half * 0.46f + half * 0.29f,
                        y + 62 - (i & 1) * 9,
                        i * half * 0.46f - half * 0.2f,
                        y + 68 - (row + i & 1) * 14
                    ),
                    (i + row) % 3 == 0 ? fold : page,
                    6
                );
        }
        paper.Lay(Shape.Corners(-52, -292, 52, -292, 38, -214, 0, -196, -38, -214), page, 7);
        paper.Lay(Shape.Corners(0, -290, 52, -292, 38, -214, 0, -196), fold, 0);
        // Here a title was to stand.
        for (int i = 0; i < 3; i++)
            paper.Line(Shape.Curve($"-20,{-262 + i * 16} 20,{-262 + i * 16}"), shade, 3.4f);
    }

    static void Arm(Paper paper)
    {
        paper.Lay(Shape.Corners(-34, -292, -72, -286, -126, -214, -156, -150, -112, -166, -88, -196, -42, -240), page, 7);
        paper.Lay(Shape.Corners(-72, -286, -126, -214, -156, -150, -106, -212), fold, 1);
        for (int i = 0; i < 4; i++)
            paper.Lay(Strip.Of([new(-128 + i * 8, -164), new(-140 + i * 12, -138), new(-136 + i * 13, -118)], [5.4f, 5, 0]), page, 3);
    }

    static void Scissors(Paper paper)
    {
        paper.Lay(Shape.Corners(34, -292, 72, -286, 118, -240, 140, -190, 98, -192, 42, -240), page, 7);
        paper.Lay(Shape.Corners(72, -286, 118, -240, 140, -190, 108, -236), fold, 1);
        // Moves the origin to the hand, so blades, rings, rivet and fingers turn and scale as one
        // until the block ends.
        using (paper.At(128, -196, 1.12f, 15))
        {
            // One half is described once and mirrored for side -1; the rivet and fingers follow
            // the loop to lie over both halves.
            foreach (int side in new[] { -1, 1 })
                using (paper.At(0, 0, 1, side * 15, side < 0))
                {
                    paper.Lay(Shape.Blob("-5,10! 15,10! 18,-70 3,-158! -6,-70"), Stock.Gold, 6);
                    paper.Lay(Shape.Blob("3,6! 8,-70 3,-146! -2,-70"), Hue.Of("#FFF6C8"), 0);
                    using var ring = Shape.Oval(13, 42, 21, 27).Op(Shape.Oval(13, 42, 10, 15), SKPathOp.Difference);
                    paper.Lay(ring, Stock.Gold, 5);
                }
            paper.Lay(Shape.Circle(0, -2, 9), Hue.Crimson, 3);
            for (int i = 0; i < 3; i++)
                paper.Lay(Strip.Of([new(-20 + i * 3, 16 + i * 10), new(8, 18 + i * 9)], [5, 5], true), page, 2);
        }
    }

    static void Head(Paper paper)
    {
        // An open book without a word in it.
        paper.Lay(Shape.Corners(-16, -306, 16, -306, 14, -278, -14, -278), fold, 3);
        paper.Lay(Shape.Corners(-66, -380, 0, -396, 66, -380, 58, -306, 0, -288, -58, -306), shade, 6);
        paper.Lay(Shape.Corners(-58, -390, 0, -382, 0, -294, -50, -312), page, 5);
        paper.Lay(Shape.Corners(0, -382, 58, -390, 50, -312, 0, -294), fold.Lit(0.4f), 2);
        paper.Lay(Shape.Corners(34, -387, 58, -390, 55, -364), shade, 3);
        paper.Line(Shape.Curve("0,-380 0,-296"), shade, 3.4f);
        for (int i = 0; i < 2; i++)
            paper.Line(Shape.Curve($"{-38 + i * 56},-350 {-26 + i * 56},-346 {-14 + i * 56},-350"), fold.Shade(0.14f), 4);
    }
}
