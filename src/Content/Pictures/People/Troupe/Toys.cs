/*
 * Draws two paper props, a pinwheel and a cloud, from outlines around 0,0 that the disposable
 * placement from paper.At moves, scales and turns for the length of its using block.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Small things made of folded paper that several of the troupe play with.</summary>
static class Toys
{
    public static void Pinwheel(Paper paper, float x, float y, float radius, float turn, params ReadOnlySpan<Stock> sails)
    {
        for (int i = 0; i < 8; i++)
        {
            // The outlines reach about 60 units from the hub, hence radius / 60; eight steps of 45
            // degrees close the circle.
            using (paper.At(x, y, radius / 60, turn + i * 45))
            {
                // Stocks repeat in turn; at least one is needed, as a remainder by zero throws.
                var stock = sails[i % sails.Length];
                paper.Lay(Shape.Blob("0,0! -3,-58! 26,-50! 22,-26"), stock, 3);
                paper.Lay(Shape.Blob("0,0! -3,-58! 10,-30!"), stock.Color.Shade(0.18f), 1);
            }
        }
        paper.Lay(Shape.Circle(x, y, radius * 0.13f), Stock.Gold, 2);
    }

    /// <summary>A cloud of steam, foam or dust in two sheets.</summary>
    public static void Cloud(Paper paper, float x, float y, float scale, SKColor color, bool isMirrored = false)
    {
        using (paper.At(x, y, scale, 0, isMirrored))
        {
            paper.Lay(Shape.Blob("-96,34! -104,2 -76,-20! -66,-54 -20,-62! 6,-86 50,-70 56,-42! 92,-40 104,-8 92,34!"), color.Shade(0.08f), 8);
            paper.Lay(Shape.Blob("-72,42! -78,16 -48,2! -36,-24 2,-22! 26,-40 54,-22 52,2! 78,6 80,42!"), color, 4);
        }
    }

}
