using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Boots, shoes, sandals and bare feet.</summary>
static class Footwear
{
    static readonly Side[] both = [Side.Left, Side.Right];

    /// <param name="to">The top of the shaft on the leg: 1 is the knee.</param>
    public static Part Boots(Stock stock, Stock cuff, Stock sole, float to = 1.25f, float loose = 1) => puppet =>
    {
        foreach (var side in both)
        {
            var leg = puppet.Leg(side);
            OnFoot(puppet, side, Depth.Shoes, paper =>
            {
                paper.Lay(Shape.Blob("-20,6! 4,4 30,14 54,26 48,38! 14,38! -20,36! -22,20"), sole.Color.Shade(0.3f), 6);
                paper.Lay(Shape.Blob("-18,-12! 17,-12! 20,0 40,11 54,22 46,32! 12,31! -20,30! -20,14"), stock, 1.5f);
                paper.Lay(Shape.Blob("26,7 44,14 54,22 46,32! 24,31 19,19"), cuff, 1.2f);
            });
            puppet.Add(Depth.Shoes, paper =>
            {
                paper.Lay(Tube.Of(puppet, leg, to, 2.06f, 26 * loose, 25 * loose, 20 * loose, 18 * loose), stock, 5);
                var top = leg.At(to);
                using (paper.At(top.X, top.Y, puppet.Build.Limb * loose, leg.Heading - 90))
                    puppet.Trim(paper, Shape.Blob("-31,-13! 0,-6 31,-13! 29,14! 0,25! -29,14!"), cuff, 2.4f, 4);
            });
        }
    };

    /// <summary>Low shoes; a heel lifts them.</summary>
    public static Part Shoes(Stock stock, Stock accent, bool hasHeel = false) => puppet =>
    {
        foreach (var side in both)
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
    public static Part Clogs(Stock wood, Stock strap, Stock? sock = null) => puppet =>
    {
        foreach (var side in both)
        {
            OnFoot(puppet, side, Depth.Shoes, paper =>
            {
                paper.Lay(Shape.Corners(-14, 28, -2, 28, -2, 40, -14, 40), wood.Color.Shade(0.35f), 3);
                paper.Lay(Shape.Corners(26, 28, 38, 28, 38, 40, 26, 40), wood.Color.Shade(0.35f), 3);
                paper.Lay(Shape.Blob("-24,22! 50,24! 54,31! -24,31!"), wood, 4);
                Toes(paper, sock ?? puppet.Skin, sock == null, -8);
                paper.Lay(Strip.Of("4,6 22,10 38,20", 4, 4, 3.4f), strap, 2);
            });
        }
    };

    public static Part Bare(Stock? skin = null) => puppet =>
    {
        foreach (var side in both)
            OnFoot(puppet, side, Depth.Legs, paper => Toes(paper, skin ?? puppet.Skin, true, 0));
    };

    /// <summary>Round slippers, paws and padded boots.</summary>
    public static Part Round(Stock stock, Stock sole) => puppet =>
    {
        foreach (var side in both)
        {
            OnFoot(puppet, side, Depth.Shoes, paper =>
            {
                paper.Lay(Shape.Blob("-24,4 0,-8 32,2 52,22 46,38! 10,39! -24,37!"), sole, 5);
                paper.Lay(Shape.Blob("-24,0 0,-12 32,-2 52,18 46,32! 10,33! -24,31!"), stock, 1.5f);
            });
        }
    };

    /// <summary>Draws on a foot: 0,0 is the ankle, the ground 38 below it, the toes point to the right.</summary>
    public static void OnFoot(Puppet puppet, Side side, Depth depth, Action<Paper> draw)
    {
        var leg = puppet.Leg(side);
        bool isFree = side == Side.Left ? puppet.Pose.IsLeftFootFree : puppet.Pose.IsRightFootFree;
        float turn = isFree ? (leg.Heading - 90) + (int)side * 34 : 0;
        puppet.Add(depth, paper =>
        {
            using (paper.At(leg.End.X, leg.End.Y, puppet.Ankle / 38 * 1.02f, turn, side == Side.Left))
                draw(paper);
        });
    }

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
