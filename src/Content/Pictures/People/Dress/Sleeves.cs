/*
 * Builds sleeves as functions that read each arm from the puppet and queue their drawing with the
 * arm's side. Places on the arm run from 0 at the shoulder towards 2, and slightly negative starts
 * let the cloth reach over the shoulder. Most shapes are tubes along the arm; the kimono sleeve
 * adds an outline that hangs from it and answers to wind and draft. Geometry is worked out before
 * queuing, and the callbacks lay the pieces from back to front.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Sleeves, from tight to sails.</summary>
static class Sleeves
{
    static readonly Side[] both = [Side.Left, Side.Right];

    /// <summary>A plain sleeve down to a place on the arm: 0.6 short, 1.9 to the wrist.</summary>
    public static Part Plain(Stock stock, float to = 1.9f, float loose = 1.2f, Stock? cuff = null, Side? only = null) =>
        puppet =>
        {
            foreach (var side in both.Where(side => only == null || only == side))
            {
                var arm = puppet.Arm(side);
                // The sleeve narrows with its length: at loose 1.2 the end is about 20.5 wide for
                // 0.6 and 15.5 for 1.9.
                float end = (19 - to * 3.2f) * loose;
                puppet.Add(
                    to < 1 ? Depth.Cuff : Depth.Sleeve,
                    paper =>
                        paper.Lay(
                            Tube.Of(puppet, arm, -0.12f, to, 19 * loose, 20.5f * loose, (20 + end) / 2 * loose * 0.92f, end),
                            stock,
                            6
                        ),
                    side
                );
                // The cuff straddles the sleeve's end and is 2.5 to 3.5 wider, so that it covers
                // the edge.
                if (cuff is { } turned)
                    puppet.Add(
                        Depth.Cuff,
                        paper => puppet.Trim(paper, Tube.Of(puppet, arm, to - 0.24f, to + 0.02f, end + 2.5f, end + 3.5f), turned, 2.2f, 4),
                        side
                    );
            }
        };

    /// <summary>Puffed petals over the shoulder, the upper one first in the list.</summary>
    public static Part Puffed(params Stock[] petals) =>
        puppet =>
        {
            foreach (var side in both)
            {
                var arm = puppet.Arm(side);
                // Goes backwards so that the first petal is queued last and lies over the longer
                // ones, which show below it.
                for (int i = petals.Length - 1; i >= 0; i--)
                {
                    // These locals belong to one pass of the loop, so each callback keeps its own
                    // values. Using i inside the callback would share one variable that ends at
                    // -1.
                    var stock = petals[i];
                    // Petals reach 0.62, 0.88, 1.14 and so on down the arm.
                    float reach = 0.62f + i * 0.26f;
                    var top = arm.Start - new SKPoint((int)side * 8, 12);
                    puppet.Add(
                        Depth.Cuff,
                        paper =>
                            puppet.Trim(
                                paper,
                                Strip.Of([top, arm.At(reach * 0.5f), arm.At(reach)], [18, 33, 29 + reach * 7], true),
                                stock,
                                2.6f
                            ),
                        side
                    );
                }
            }
        };

    /// <summary>Widens towards the wrist and shows its lining.</summary>
    public static Part Bell(Stock stock, Stock lining, float wide = 54, float to = 1.72f) =>
        puppet =>
        {
            foreach (var side in both)
            {
                var arm = puppet.Arm(side);
                var mouth = arm.At(to);
                puppet.Add(
                    Depth.Sleeve,
                    paper =>
                    {
                        puppet.Trim(paper, Tube.Of(arm, -0.1f, to, 25, 30, wide * 0.66f, wide), stock, 3.4f, 8);
                        // The opening is a flat oval across the arm's end, laid over the sleeve so
                        // that the lining shows in it.
                        using (paper.At(mouth.X, mouth.Y, 1, arm.Heading))
                            puppet.Trim(paper, Shape.Oval(0, 0, 13, wide * 0.97f), lining, 3, 2);
                    },
                    side
                );
            }
        };

    /// <summary>The hanging sleeves of a kimono; the drop is their length below the arm.</summary>
    public static Part Hanging(Stock stock, Stock lining, float drop = 150, float round = 0.3f) =>
        puppet =>
        {
            foreach (var side in both)
            {
                var arm = puppet.Arm(side);
                SKPoint inner = arm.At(0.82f),
                    wrist = arm.At(1.86f);
                // Tells which way the forearm points sideways. Below 12 the arm hangs nearly
                // straight and the sign would be unsteady, so the body side decides. The width has
                // a floor of 58 to keep such a sleeve from collapsing to a line; an aside of 100
                // gives 102.
                float aside = wrist.X - inner.X,
                    way = Math.Abs(aside) < 12 ? (int)side : Math.Sign(aside),
                    width = Math.Max(58, Math.Abs(aside) * 1.02f);
                // Without wind or draft the cloth falls straight by drop. A Wind of 1 pushes it
                // 82.5 sideways at a drop of 150, and a Draft of 1 stretches the fall to 285.
                var fall = new SKPoint(puppet.Pose.Wind * drop * 0.55f, drop * (1 + puppet.Pose.Draft * 0.9f));
                // The outline runs along the arm to the wrist, down the outer edge, back along the
                // hem and up the inner edge. Keep this order, or the shape crosses itself. A round
                // below 0.2 makes the two hem corners sharp.
                Knot[] outline =
                [
                    new(inner.X, inner.Y - 12),
                    new(wrist.X, wrist.Y - 13, true),
                    new(wrist.X + way * 5, wrist.Y + 16),
                    new(wrist.X + way * 12 + fall.X * 0.8f, wrist.Y + fall.Y * 0.72f),
                    new(wrist.X + way * 4 + fall.X, wrist.Y + fall.Y, round < 0.2f),
                    new(wrist.X - way * width * 0.5f + fall.X, wrist.Y + fall.Y * 1.05f),
                    new(wrist.X - way * width + fall.X * 0.9f, wrist.Y + fall.Y * 0.92f, round < 0.2f),
                    new(wrist.X - way * width * 0.96f + fall.X * 0.3f, Math.Max(inner.Y, wrist.Y) + fall.Y * 0.3f),
                ];
                puppet.Add(
                    Depth.Sleeve,
                    paper =>
                    {
                        using var sail = Shape.Blob(outline);
                        // The lining is the same sail shifted by 7 and 5, so it peeps out along
                        // one side and the hem.
                        paper.Lay(sail.Moved(way * 7, 5), lining, 8);
                        puppet.Trim(paper, sail, stock, 2.6f, 5);
                        // The arm's own tube covers the sail's upper edge, and the dark oval after
                        // it becomes the opening at the wrist.
                        paper.Lay(Tube.Of(puppet, arm, -0.12f, 1.86f, 25, 27, 23, 20), stock, 4);
                        using (paper.At(wrist.X, wrist.Y, 1, arm.Heading))
                            paper.Lay(Shape.Oval(0, 0, 7, 17), lining.Color.Shade(0.4f), 1);
                    },
                    side
                );
            }
        };

    /// <summary>Thick quilted sleeves.</summary>
    public static Part Padded(Stock stock, Stock cuff, float thick = 34, float to = 1.75f) =>
        puppet =>
        {
            foreach (var side in both)
            {
                var arm = puppet.Arm(side);
                puppet.Add(
                    Depth.Sleeve,
                    paper =>
                    {
                        // Rolls are laid from the wrist upwards, each overlapping the one below.
                        // They cover 1.08 to 1.75, 0.52 to 1.22 and -0.08 to 0.62 by default; to
                        // must lie beyond 1.08, or the lowest would end before it starts.
                        foreach (float start in new[] { 1.08f, 0.52f, -0.08f })
                            paper.Lay(
                                Tube.Of(arm, start, Math.Min(to, start + 0.7f), thick * 0.8f, thick * 1.04f, thick, thick * 0.8f),
                                stock,
                                5
                            );
                        paper.Lay(Tube.Of(arm, to - 0.12f, to + 0.14f, thick * 0.72f, thick * 0.78f, thick * 0.72f), cuff, 4);
                    },
                    side
                );
            }
        };
}
