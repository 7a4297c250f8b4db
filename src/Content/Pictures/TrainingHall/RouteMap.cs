/*
 * Paints the chart from back to front: sea, dotted route, islands, compass rose and light. Draw
 * picks the islands' places first, then joins each to the next. One Chance serves both the places
 * and the shapes made in Island, so the order in which numbers are drawn decides the whole map.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>A sea chart behind the list of expeditions: islands, a dotted route between them, and a compass rose.</summary>
static class RouteMap
{
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT;

    public static void Draw(Paper paper)
    {
        paper.Lay(Box(0, 0, WIDTH, HEIGHT), Stock.Printed(Hue.Teal, Pattern.Waves, Hue.Teal.Bright(0.1f), 1.4f), 0, 0);
        var chance = new Chance(12);
        // Islands alternate between the left and right side, 196 apart downwards, from y 90 to
        // 1462. They are put into an array because they are walked several times; a lazy query
        // would draw new places on each pass.
        Knot[] islands =
        [
            .. Enumerable.Range(0, 8).Select(i => new Knot(i % 2 == 0 ? chance.Between(20, 130) : chance.Between(590, 700), 90 + i * 196)),
        ];
        foreach (var (from, to) in islands.Zip(islands.Skip(1)))
            for (float share = 0; share < 1; share += 0.04f)
            {
                var dot = from.Place.Towards(to.Place, share);
                // The sine bends the route into an S: 40 below the straight line at a share of
                // 0.25, 40 above it at 0.75, and back on it at both ends, so the route still meets
                // the islands. These are laid later and cover its ends.
                paper.Lay(Circle(dot.X, dot.Y + 40 * MathF.Sin(share * MathF.Tau), 4), Hue.Cream, 1.5f, 0);
            }
        foreach (var island in islands)
            using (paper.At(island.X, island.Y))
                Island(paper, chance);
        paper.Lay(Star(WIDTH / 2, HEIGHT / 2, 110, 4, 0.25f, 45), Hue.Cream, 4);
        paper.Lay(Star(WIDTH / 2, HEIGHT / 2, 160, 4, 0.18f), Stock.Gold, 6);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), WIDTH / 2, HEIGHT / 2, 800, 0.25f, 0.6f);
    }

    static void Island(Paper paper, Chance chance)
    {
        // Nine points at 40 degrees close the shore, each at its own distance from 90 to 140.
        using var shore = Blob([.. Enumerable.Range(0, 9).Select(i => Knot.Around(0, 0, chance.Between(90, 140), i * 40))]);
        paper.Trim(shore, Stock.Printed(Hue.Leaf, Pattern.Dots, scale: 0.7f), Hue.Card, 12, 7);
        // Three hills 44 apart with bases 68 wide, so each overlaps the one before by 24 and is a
        // shade darker. Their outer corners lie about 82 from the middle, within the shore's
        // smallest radius of 90.
        for (int i = -1; i <= 1; i++)
            paper.Lay(Corners(i * 44 - 34, 24, i * 44, chance.Between(-64, -30), i * 44 + 34, 24), Hue.Jade.Shade(0.1f * (i + 1)), 4);
    }
}
