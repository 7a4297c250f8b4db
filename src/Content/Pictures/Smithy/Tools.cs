/*
 * Paints the three loose parts of the smithy, measured in pixels from the upper left corner of
 * their sheets and laid from back to front. Fire serves twice: on its own sheet, and shrunk by
 * Workshop into the badge on the hood.
 */
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Smithy;

/// <summary>The fire, the anvil and the hammer, each on a clear ground.</summary>
static class Tools
{
    static readonly SkiaSharp.SKColor iron = Hue.Of("#46508C");

    public static void Fire(Paper paper)
    {
        // The origin is the middle of the flames' foot. Placed at (120, 198), the largest outline
        // reaches from about x 14 to 224 and up to y 6, which just fits the sheet of 240 x 200.
        using var outline = Blob(
            "-92,0! -106,-52 -84,-116! -62,-78! -48,-128 -44,-160! -20,-116! -4,-150 14,-192! 34,-140 40,-104! 58,-122 70,-150! 80,-96! 104,-54 92,0!"
        );
        // Largest first, since a later flame covers the one before; flipping every second one
        // keeps their tips from lining up.
        foreach (
            var (scale, color, isMirrored) in new[]
            {
                (1f, "#E2482F", false),
                (0.78f, "#FF8A34", true),
                (0.55f, "#FFC84E", false),
                (0.3f, "#FFF3C4", true),
            }
        )
            using (paper.At(120, 198, scale, 0, isMirrored))
                paper.Lay(outline, Hue.Of(color), 4);
    }

    public static void Anvil(Paper paper)
    {
        paper.Lay(Blob("104,140! 316,140! 328,204! 210,216 92,204!"), Stock.Printed(Hue.Wood, Pattern.Stripes, Hue.Wood.Shade(0.2f)), 8);
        paper.Lay(Oval(210, 140, 106, 16), Hue.Of("#D8A070"), 2);
        paper.Lay(Strip.Of("98,172 210,186 322,172", 7, 9, 7), Hue.Card, 3);
        foreach (float x in new[] { 140f, 204, 268 })
            paper.Lay(Corners(x, 184, x + 14, 184, x + 8, 196, x + 20, 196, x + 8, 218, x - 2, 218, x + 4, 204, x - 6, 204), Hue.Cream, 2);
        paper.Lay(
            Blob("8,20! 110,14! 372,14! 372,50! 300,62 266,90 282,118 308,126! 308,144! 112,144! 112,126! 140,118 156,92 124,68 56,52"),
            Stock.Printed(iron, Pattern.Scales, iron.Bright(0.1f), 0.6f),
            7
        );
        paper.Lay(Plate(104, 8, 272, 18, 5), Stock.Silver, 3);
        paper.Lay(Box(112, 130, 196, 7), Stock.Gold, 1);
        paper.Trim(Circle(212, 74, 22), Hue.Crimson, Stock.Gold, 3, 3);
        paper.Lay(Flower(212, 74, 16), Stock.Gold, 1);
    }

    /// <summary>The head is at the left, the grip at the right.</summary>
    public static void Hammer(Paper paper)
    {
        // The handle starts at x 60, well under the head that ends at 108, so no gap shows between
        // them.
        paper.Lay(Box(60, 77, 264, 26, 10), Hue.Of("#C98A5A"), 5);
        paper.Lay(Box(220, 74, 96, 32, 6), Stock.Printed(Hue.Crimson, Pattern.Checks, scale: 0.4f), 2);
        paper.Lay(Box(312, 71, 16, 38, 6), Stock.Gold, 3);
        paper.Lay(Plate(16, 20, 92, 136, 10), Stock.Printed(iron, Pattern.Hemp, scale: 0.5f), 6);
        foreach (float y in new[] { 10f, 142 })
            paper.Lay(Plate(10, y, 104, 24, 7), Stock.Silver, 3);
        // The badge sits on the middle of the head: 16 + 92 / 2 is 62, and 20 + 136 / 2 is 88.
        paper.Trim(Circle(62, 88, 24), Hue.Crimson, Stock.Gold, 3, 3);
        paper.Lay(Star(62, 88, 18), Stock.Gold, 1);
    }
}
