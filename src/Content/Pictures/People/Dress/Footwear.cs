/*
 * Builds footwear as functions that take a puppet and queue drawing callbacks for one foot or
 * both. Stand works out from the leg and the pose where a foot sits, and both ways of drawing rest
 * on it: OnFoot opens a paper frame in foot units, while Placed transforms a path into the
 * puppet's coordinates. Boots go through Placed because their foot is merged with a shaft that
 * follows the leg. Within a callback the order of the layers matters, since later ones cover
 * earlier ones.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Boots, shoes, sandals and bare feet.</summary>
static class Footwear
{
    /// <summary>Degrees between a free foot and a right angle to its shin: hanging, and pushing off from the ground.</summary>
    const float POINT = 34,
        PUSH = 6;

    static Side[] Sides(Side? only) => only is { } side ? [side] : [Side.Left, Side.Right];

    /// <param name="to">The top of the shaft on the leg: 1 is the knee.</param>
    public static Part Boots(Stock stock, Stock cuff, Stock sole, float to = 1.25f, float loose = 1, Side? only = null) =>
        puppet =>
        {
            foreach (var side in Sides(only))
            {
                var leg = puppet.Leg(side);
                puppet.Add(Depth.Shoes, paper =>
                {
                    using var foot = Placed(puppet, side, Shape.Blob("-15,-8 0,-16 15,-10 24,1 40,8 56,20 52,32! 14,32! -19,32! -20,10"));
                    // Runs from the chosen height to 2.04, a little past the ankle at 2, so that
                    // it overlaps the foot. The widths go from the top down and all grow with
                    // loose.
                    using var shaft = Tube.Of(puppet, leg, to, 2.04f, 25 * loose, 25 * loose, 20.5f * loose, 17.5f * loose);
                    // Foot and shaft become one path, so the boot is laid as a single silhouette
                    // without a seam at the ankle.
                    using var boot = foot.Op(shaft, SKPathOp.Union);
                    // The sole goes first: it reaches down to 38 and the boot only to 32, so just
                    // the lower edge stays visible.
                    paper.Lay(
                        Placed(puppet, side, Shape.Blob("-21,20! 20,22 58,24 54,38! 16,38! 10,34 -4,34 -8,38! -22,38!")),
                        sole.Color.Shade(0.3f),
                        6
                    );
                    paper.Lay(boot, stock, 5);
                    // The toe cap shares the points 56,20 and 52,32 with the foot outline above;
                    // change them together.
                    paper.Lay(Placed(puppet, side, Shape.Blob("24,2! 42,9 56,20 52,32! 27,32! 20,17")), cuff, 1.2f);
                    var top = leg.At(to);
                    // This frame sits at the top of the shaft and turns with the shin. It needs no
                    // mirroring because the cuff's shape is symmetric.
                    using (paper.At(top.X, top.Y, puppet.Build.Limb * loose, leg.Heading - 90))
                        puppet.Trim(paper, Shape.Blob("-31,-13! 0,-6 31,-13! 29,14! 0,25! -29,14!"), cuff, 2.4f, 4);
                });
            }
        };

    /// <summary>Low shoes; a heel lifts them.</summary>
    public static Part Shoes(Stock stock, Stock accent, bool hasHeel = false, Side? only = null) =>
        puppet =>
        {
            foreach (var side in Sides(only))
            {
                OnFoot(puppet, side, Depth.Shoes, paper =>
                {
                    if (hasHeel)
                    {
                        paper.Lay(Shape.Blob("-17,8! 2,4 30,14 54,28! 46,37 20,34 0,18! -8,36! -17,36!"), stock.Color.Shade(0.4f), 5);
                        paper.Lay(Shape.Blob("-17,2! -4,12 14,8 40,16 54,27! 44,34 20,30 0,14 -17,18!"), stock, 1.5f);
                    }
                    else
                    {
                        paper.Lay(Shape.Blob("-21,4! 0,2 30,12 54,26 48,38! 14,38! -22,37! -23,18"), stock.Color.Shade(0.4f), 5);
                        paper.Lay(Shape.Blob("-20,0! -8,10 12,8 38,14 54,24 46,33! 12,32! -22,31! -22,14"), stock, 1.5f);
                    }
                    paper.Lay(Shape.Circle(20, 13, 6.5f), accent, 2);
                });
            }
        };

    /// <summary>Wooden sandals on two teeth; the foot is bare or in a split sock.</summary>
    public static Part Clogs(Stock wood, Stock strap, Stock? sock = null, Side? only = null) =>
        puppet =>
        {
            foreach (var side in Sides(only))
            {
                OnFoot(puppet, side, Depth.Shoes, paper =>
                {
                    // The teeth span 28 to 40 and the board laid over them ends at 31, so 9 units
                    // stick out below.
                    paper.Lay(Shape.Corners(-14, 28, -2, 28, -2, 40, -14, 40), wood.Color.Shade(0.35f), 3);
                    paper.Lay(Shape.Corners(26, 28, 38, 28, 38, 40, 26, 40), wood.Color.Shade(0.35f), 3);
                    paper.Lay(Shape.Blob("-24,22! 50,24! 54,31! -24,31!"), wood, 4);
                    // The rise of -8 lifts the underside of the foot from 38 to 30, onto the
                    // board. Toe creases appear only without a sock.
                    Toes(paper, sock ?? puppet.Skin, sock == null, -8);
                    paper.Lay(Strip.Of("4,6 22,10 38,20", 4, 4, 3.4f), strap, 2);
                });
            }
        };

    public static Part Bare(Stock? skin = null, Side? only = null) =>
        puppet =>
        {
            foreach (var side in Sides(only))
                OnFoot(puppet, side, Depth.Legs, paper => Toes(paper, skin ?? puppet.Skin, true, 0));
        };

    /// <summary>Round slippers, paws and padded boots.</summary>
    public static Part Round(Stock stock, Stock sole, Side? only = null) =>
        puppet =>
        {
            foreach (var side in Sides(only))
            {
                OnFoot(puppet, side, Depth.Shoes, paper =>
                {
                    // Nearly the same outline as the upper, 4 lower at the top and 6 lower at the
                    // bottom, which leaves a strip of sole showing.
                    paper.Lay(Shape.Blob("-24,4 0,-8 32,2 52,22 46,38! 10,39! -24,37!"), sole, 5);
                    paper.Lay(Shape.Blob("-24,0 0,-12 32,-2 52,18 46,32! 10,33! -24,31!"), stock, 1.5f);
                });
            }
        };

    /// <summary>
    /// Scales and mirrors first, then turns, then moves: the shape must still have its ankle at 0,0
    /// for the turn to pivot there.
    /// </summary>
    static SKPath Placed(Puppet puppet, Side side, SKPath shape)
    {
        var (x, y, scale, turn, isMirrored) = Stand(puppet, side);
        return shape.Scaled(isMirrored ? -scale : scale, scale).Turned(turn).Moved(x, y);
    }

    /// <summary>
    /// A foot on the ground lies level whatever the leg does; a free one follows the shin's heading
    /// plus the hang. The scale grows with the ankle height: for an Ankle of 38 it is 1.12. The
    /// left foot is mirrored and the right is not, and a turned foot swaps this.
    /// </summary>
    static (float X, float Y, float Scale, float Turn, bool IsMirrored) Stand(Puppet puppet, Side side)
    {
        var leg = puppet.Leg(side);
        var (isFree, isTurned) =
            side == Side.Left
                ? (puppet.Pose.IsLeftFootFree, puppet.Pose.IsLeftFootTurned)
                : (puppet.Pose.IsRightFootFree, puppet.Pose.IsRightFootTurned);
        float hang = isTurned ? -PUSH : POINT;
        return (
            leg.End.X,
            leg.End.Y,
            puppet.Ankle / 38 * 1.12f,
            isFree ? leg.Heading - 90 + (int)side * hang : 0,
            side == Side.Left != isTurned
        );
    }

    /// <summary>Draws on a foot: 0,0 is the ankle, the ground 38 below it, the toes point to the right.</summary>
    public static void OnFoot(Puppet puppet, Side side, Depth depth, Action<Paper> draw)
    {
        var (x, y, scale, turn, isMirrored) = Stand(puppet, side);
        puppet.Add(depth, paper =>
        {
            using (paper.At(x, y, scale, turn, isMirrored))
                draw(paper);
        });
    }

    /// <summary>
    /// Shared by bare feet and clogs. Returning early for a sock still closes the shifted frame, as
    /// the using block ends with it.
    /// </summary>
    static void Toes(Paper paper, Stock stock, bool isBare, float rise)
    {
        using (paper.At(0, rise))
        {
            paper.Lay(Shape.Blob("-13,-14! 13,-14! 16,4 34,14 50,26 48,36 34,38 8,37 -14,37 -18,26 -14,8"), stock, 3);
            if (!isBare)
                return;
            var crease = stock.Color.Mix(Hue.Of("#B5483C"), 0.45f);
            foreach (string line in new[] { "40,25 43,30 42,37", "33,26 36,31 35,37" })
                paper.Line(Shape.Curve(line), crease, 1.6f);
        }
    }
}
