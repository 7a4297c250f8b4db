/*
 * Draws trousers as one tube for each leg, with an optional cuff, and a separate piece over the
 * hips that joins them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Trousers, from shorts to sails.</summary>
static class Trousers
{
    /// <param name="to">0.6 for shorts, 1 to the knee, 1.9 to the ankle.</param>
    /// <param name="loose">1 is tight; above 1.4 they billow.</param>
    public static Part Of(Stock stock, float to = 1.9f, float loose = 1.12f, Stock? cuff = null, Stock? other = null) =>
        puppet =>
        {
            // The second cloth, if given, goes to the right leg only; the hips keep the first.
            foreach (var (side, cloth) in new[] { (Side.Left, stock), (Side.Right, other ?? stock) })
            {
                var leg = puppet.Leg(side);
                // From 1.35 on the hem no longer widens with loose, so wide legs look gathered: at
                // 1.9 it measures about 17.1, against 18.8 for a loose of 1.12.
                float end = (32 - to * 8) * (loose < 1.35f ? loose : 1.02f);
                float[] widths =
                    loose < 1.35f
                        ? [34 * loose, 32 * loose, (28 - to * 2) * loose, (29 - to * 4) * loose, end]
                        : [34, 36 * loose, 38 * loose, 34 * loose, end];
                puppet.Add(Depth.Shoes, paper =>
                {
                    paper.Lay(Tube.Of(puppet, leg, -0.04f, to, widths), cloth, 6);
                    if (cuff is { } band)
                        paper.Lay(Tube.Of(puppet, leg, to - 0.14f, to + 0.03f, end + 3, end + 4), band, 4);
                });
            }
            puppet.Add(Depth.UnderSkirt, paper => paper.Lay(Tops.Around(puppet, 0.8f, 1.1f, 3), stock, 0, 0));
        };
}
