using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What covers the trunk: shirts, jackets, wrapped collars.</summary>
static class Tops
{
    /// <summary>A sheet that follows the trunk, from 0 at the neck to 1 at the hips, this much wider than the body.</summary>
    public static SKPath Around(Puppet puppet, float from, float to, float grow = 4, float flare = 0, float leftEdge = -1, float rightEdge = 1)
    {
        const int steps = 6;
        var build = puppet.Build;
        var outline = new List<Knot>();
        float lean = puppet.Pose.Lean;
        void Add(float height, float share, bool isSharp)
        {
            float half = build.WidthAt(height) + grow + flare * Math.Max(0, (height - 0.6f) / 0.4f);
            // Shoulders slope towards the neck.
            if (height < 0.12f)
                half = Math.Abs(share) < 1 ? half : Math.Max(build.Neck + 14, half * (0.66f + height * 2.8f));
            var point = puppet.Neck + Puppet.Turned(new SKPoint(share * half, height * build.Trunk), lean);
            outline.Add(new Knot(point.X, point.Y, isSharp));
        }
        for (int i = 0; i <= steps; i++)
            Add(from + (to - from) * i / steps, rightEdge, i == 0 || i == steps);
        for (int i = steps; i >= 0; i--)
            Add(from + (to - from) * i / steps, leftEdge, i == 0 || i == steps);
        return Shape.Blob(outline);
    }

    /// <summary>A shirt, bodice or doublet.</summary>
    public static Part Shirt(Stock stock, float from = 0.02f, float to = 1.06f, float grow = 4, bool isTrimmed = false) => puppet => puppet.Add(Depth.Torso, paper =>
    {
        using var shirt = Around(puppet, from, to, grow);
        if (isTrimmed)
            puppet.Trim(paper, shirt, stock);
        else
            paper.Lay(shirt, stock, 6);
    });

    /// <summary>An open jacket: two fronts with the shirt showing between them.</summary>
    /// <param name="gap">Half of the opening as a share of the body's width.</param>
    public static Part Jacket(Stock stock, float to = 1.08f, float gap = 0.3f, float flare = 10) => puppet => puppet.Add(Depth.Front, paper =>
    {
        if (puppet.Pose.IsAway)
        {
            puppet.Trim(paper, Around(puppet, 0.01f, to, 7, flare), stock);
            return;
        }
        puppet.Trim(paper, Around(puppet, 0.01f, to, 7, flare, -1, -gap), stock);
        puppet.Trim(paper, Around(puppet, 0.01f, to, 7, flare, gap, 1), stock);
    });

    /// <summary>The crossed collar of a kimono.</summary>
    public static Part Wrap(Stock stock, Stock collar, Stock inner, float to = 0.98f) => puppet =>
    {
        puppet.Add(Depth.Torso, paper => puppet.Trim(paper, Around(puppet, 0.01f, to, 6), stock, 2.4f));
        if (puppet.Pose.IsAway)
            return;
        puppet.OnTrunk(Depth.Front, paper =>
        {
            paper.Lay(Shape.Blob("-22,-8! 22,-8! 12,52 0,88! -12,52"), puppet.Skin.Shade(0.04f), 2);
            paper.Lay(Strip.Of("29,-14 24,30 -2,88 -34,138", 9, 10, 10, 9), inner, 3);
            paper.Lay(Strip.Of("-29,-14 -24,30 2,88 34,138", 9, 10, 10, 9), inner, 3);
            paper.Lay(Strip.Of("40,-12 34,34 4,96 -30,150", 9, 11, 11, 10), collar, 3);
            paper.Lay(Strip.Of("-40,-12 -34,34 -4,96 30,150", 9, 11, 11, 10), collar, 4);
        });
    };

    /// <summary>A belt or sash around the waist.</summary>
    public static Part Belt(Stock stock, float at = 0.78f, float height = 0.13f, float grow = 8, Depth depth = Depth.Belt) => puppet =>
        puppet.Add(depth, paper => puppet.Trim(paper, Around(puppet, at, at + height, grow), stock, 2.4f, 5));

    /// <summary>The neck, and the throat that a low neckline shows.</summary>
    public static Part Neck(Stock? skin = null) => puppet => puppet.Add(Depth.Neck, paper =>
    {
        var stock = skin ?? puppet.Skin;
        float half = puppet.Build.Neck;
        var top = puppet.Face.Towards(puppet.Neck, 0.4f);
        paper.Lay(Strip.Of([top, puppet.Neck.Towards(top, 0.3f), puppet.Neck + new SKPoint(0, 12)], [half, half, half * 1.25f], true), stock.Color.Shade(0.09f), 2);
    });
}
