/*
 * Makes parts that hang from the neck and shoulders of a puppet. Each method returns a function
 * that reads build, neck and pose when it is given a puppet, works out positions from them, and
 * hands one or more painting callbacks to the puppet, each with a depth. Wind pushes sideways and
 * Draft up or down, and the further a point is from the neck, the more it moves. Within one
 * callback the order of painting matters, because later shapes cover earlier ones.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What hangs or flies from shoulders and neck: capes, scarves, floating bands.</summary>
static class Capes
{
    /// <param name="length">Below the neck, in dots of a grown body's leg and trunk together: 1 reaches the ground.</param>
    public static Part Cape(Stock stock, Stock lining, float length = 0.75f, float wide = 1, Hem hem = Hem.Round, int folds = 5) =>
        puppet =>
        {
            var build = puppet.Build;
            float fall = (build.Trunk + build.Leg) * length,
                half = (build.Shoulder + 40 + fall * 0.2f) * wide;
            var drift = new SKPoint(puppet.Pose.Wind * fall * 0.42f, puppet.Pose.Draft * fall * 0.6f);
            puppet.Add(Depth.Cape, paper =>
            {
                // From the front the first pass paints the whole cape in stock and the second lays
                // a smaller shape in lining over it, so a rim of stock remains. In the other order
                // the lining would vanish. From behind only the full shape in stock is painted.
                foreach (bool isLining in puppet.Pose.IsAway ? new[] { false } : new[] { true, false })
                {
                    float grow = isLining ? 0 : 1;
                    var outline = new List<Knot>
                    {
                        new(puppet.Neck.X - build.Shoulder * 0.8f, puppet.Neck.Y + 2, true),
                        new(puppet.Neck.X + build.Shoulder * 0.8f, puppet.Neck.Y + 2, true),
                        new(puppet.Neck.X + half * 0.82f + drift.X * 0.3f, puppet.Neck.Y + fall * 0.4f + drift.Y * 0.2f),
                    };
                    // Walks the hem from right to left, as the outline has just come down the
                    // right side. Five folds give 11 knots, with aside running from 1 to -1 and
                    // the odd ones as notches. There must be at least one fold, or the share
                    // becomes 0 / 0.
                    for (int i = 0; i <= folds * 2; i++)
                    {
                        float share = 1 - i / (float)(folds * 2),
                            aside = share * 2 - 1;
                        bool isNotch = i % 2 == 1;
                        float notch = hem switch
                        {
                            Hem.Straight => 0,
                            Hem.Ragged => isNotch ? -34 : 10,
                            Hem.Pointed => isNotch ? 20 : -14,
                            _ => isNotch ? 16 : -10,
                        };
                        // The hem curves: its ends hang 9% of the fall higher than its middle.
                        // Larger y is lower, so a Round hem sags by 16 at the smooth odd knots and
                        // draws up by 10 at the sharp even ones, while a Ragged one has its tips
                        // at the even knots.
                        outline.Add(
                            new Knot(
                                puppet.Neck.X + aside * half + drift.X * (1 + 0.12f * aside),
                                puppet.Neck.Y + fall * (1 - 0.09f * aside * aside) + notch + drift.Y,
                                hem is Hem.Ragged || !isNotch && hem != Hem.Straight
                            )
                        );
                    }
                    outline.Add(new Knot(puppet.Neck.X - half * 0.82f + drift.X * 0.3f, puppet.Neck.Y + fall * 0.4f + drift.Y * 0.2f));
                    using var shape = Shape.Blob(outline);
                    if (isLining || puppet.Pose.IsAway)
                        puppet.Trim(paper, shape, stock, 3.4f, 9);
                    else
                        paper.Lay(shape.Scaled(0.88f, 0.95f, puppet.Neck.X + drift.X * 0.4f, puppet.Neck.Y), lining, 2);
                }
            });
        };

    /// <summary>A scarf around the neck whose ends fly with the wind.</summary>
    public static Part Scarf(Stock stock, float length = 280, bool isRight = false) =>
        puppet =>
        {
            float way = isRight ? 1 : -1,
                lift = puppet.Pose.Draft * 120;
            var neck = puppet.Neck;
            // Points are laid out for a length of 300 and only x is stretched: at 280, an x of 330
            // becomes 308. Draft lifts or lowers a point in proportion to x, so the end at the
            // neck hardly moves.
            SKPoint At(float x, float y) => new(neck.X + way * x * length / 300, neck.Y + y + lift * x / 300);
            puppet.Add(Depth.Cape, paper =>
            {
                paper.Lay(
                    Strip.Of([At(20, 8), At(140, 34), At(206, 124), At(290, 112), At(322, 164)], [17, 29, 33, 29, 33]),
                    stock.Color.Shade(0.24f),
                    8
                );
                paper.Lay(Strip.Of([At(20, 4), At(122, -6), At(204, 44), At(284, -8), At(330, 10)], [16, 25, 30, 25, 30]), stock, 7);
            });
            puppet.Add(Depth.Collar, paper =>
            {
                // The loop follows the shoulders at half strength: a width of 62 gives 1, and 93
                // gives 1.25 instead of 1.5.
                using (paper.At(neck.X, neck.Y, puppet.Build.Shoulder / 62 * 0.5f + 0.5f, puppet.Pose.Lean))
                {
                    paper.Lay(Shape.Blob("-74,0 -40,-20 0,-4 40,-20 74,0 82,28 50,54 0,62 -50,54 -82,28"), stock, 7);
                    paper.Lay(
                        Shape.Blob("-70,2 -36,14 0,26 40,16 76,0 78,14 40,36 0,46 -40,34 -78,18"),
                        stock with
                        {
                            Color = stock.Color.Lit(0.14f),
                        },
                        4
                    );
                }
            });
        };

    /// <summary>Long bands that float behind figures of the highest rarity.</summary>
    public static Part Bands(Stock one, Stock other) =>
        puppet =>
        {
            float y = puppet.Neck.Y + puppet.Build.Trunk * 0.45f,
                blow = puppet.Pose.Wind * 60;
            puppet.Add(Depth.Backdrop, paper =>
            {
                foreach (int side in new[] { -1, 1 })
                {
                    // Both sides mirror around the middle of the puppet, but the wind isn't
                    // mirrored, so both bands blow the same way. The shift grows with the way
                    // down: none at the root, the full blow at 400.
                    SKPoint At(float x, float down) => new(Puppet.MIDDLE + side * x + blow * down / 400, y + down);
                    puppet.Trim(
                        paper,
                        Strip.Of([At(40, 0), At(170, 40), At(258, 130), At(232, 250), At(284, 350), At(322, 392)], [10, 22, 28, 24, 19, 0]),
                        one,
                        3,
                        8
                    );
                    puppet.Trim(
                        paper,
                        Strip.Of([At(40, 0), At(150, 70), At(212, 190), At(178, 310), At(220, 440)], [10, 18, 22, 18, 0]),
                        other,
                        3,
                        7
                    );
                }
            });
        };
}
