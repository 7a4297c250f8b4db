/*
 * Draws the round pieces of the enhancement screen around 0,0. Track and Fill are built on the
 * same RADIUS, so the coloured ring lies exactly in the track's groove when one is put over the
 * other.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>The ring gauge of the enhancement, and the seal that turns behind the presentations.</summary>
static class Rings
{
    /// <summary>Where the gauge's end travels.</summary>
    const float RADIUS = 240;

    /// <summary>
    /// The band is centred on the radius: 240 with a width of 54 reaches from 213 to 267. The width
    /// must stay below twice the radius, or there is no hole to cut.
    /// </summary>
    static SKPath Ring(float radius, float width) => Circle(0, 0, radius + width / 2).Without(Circle(0, 0, radius - width / 2));

    public static void Track(Paper paper)
    {
        // Twelve stars, with every third one larger. Their middles lie at 270, just outside the
        // ring's edge at 267, so the ring laid next covers their inner points.
        for (int i = 0; i < 12; i++)
        {
            var tip = Knot.Around(0, 0, RADIUS + 30, i * 30);
            paper.Lay(Star(tip.X, tip.Y, i % 3 == 0 ? 22 : 14, 4, 0.4f, i * 30), Stock.Gold, 3);
        }
        paper.Lay(Ring(RADIUS, 54), Stock.Gold, 7);
        paper.Lay(Ring(RADIUS, 42), Stock.Printed(Hue.Plum.Shade(0.4f), Pattern.Hemp, Hue.Plum, 0.5f), 0, 0);
    }

    public static void Fill(Paper paper)
    {
        // At 38 wide against the groove's 42, the fill leaves 2 units of the track visible on each
        // side.
        paper.Lay(Ring(RADIUS, 38), Stock.Printed(Hue.Of("#FF7A48"), Pattern.Waves, Hue.Of("#FFC864"), 0.6f), 0, light: 0.2f);
        paper.Line(Circle(0, 0, RADIUS + 14), Hue.Cream.Fade(0.8f), 3);
    }

    /// <summary>White, to be tinted.</summary>
    public static void Seal(Paper paper)
    {
        var ink = SKColors.White;
        foreach (var (radius, width) in new[] { (350f, 7f), (336, 2), (272, 2), (262, 5), (150, 3) })
            paper.Line(Circle(0, 0, radius), ink, width);
        // One twelfth is drawn at the top and repeated every 30 degrees. The flower reaches from
        // 280 to 328, between the circles at 272 and 336, and the petal runs from the circle at
        // 150 almost to the one at 262.
        for (int i = 0; i < 12; i++)
            using (paper.At(0, 0, 1, i * 30))
            {
                paper.Flat(Flower(0, -304, 24, 5, -90), ink);
                paper.Flat(Star(0, -304, 13, 4, 0.35f).Turned(15), ink);
                paper.Line(Blob("0,-150! 38,-205 0,-260! -38,-205"), ink.Fade(0.8f), 3);
            }
    }
}
