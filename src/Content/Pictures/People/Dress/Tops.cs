using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What covers the trunk: shirts, jackets, wrapped collars.</summary>
static class Tops
{
    static readonly float[] heights = [0, 0.035f, 0.08f, 0.15f, 0.28f, 0.42f, 0.55f, 0.68f, 0.82f, 0.93f, 1, 1.1f, 1.25f];

    /// <summary>A sheet that follows the trunk, from 0 at the neck to 1 at the hips, this much wider than the body.</summary>
    /// <param name="leftEdge">-1 is the left side of the body, 0 its middle.</param>
    public static SKPath Around(
        Puppet puppet,
        float from,
        float to,
        float grow = 4,
        float flare = 0,
        float leftEdge = -1,
        float rightEdge = 1
    )
    {
        var build = puppet.Build;
        SKPoint At(float height, float share)
        {
            float half = build.WidthAt(Math.Max(height, 0.2f)) + grow + flare * Math.Max(0, (height - 0.6f) / 0.4f);
            // The shoulders slope down from the neck.
            if (Math.Abs(share) == 1 && height < 0.15f)
                half = build.Neck + 9 + (build.Shoulder + grow - build.Neck - 9) * MathF.Sin(Math.Min(1, height / 0.1f) * MathF.PI / 2);
            return puppet.Neck
                + Puppet.Turned(
                    new SKPoint(share * half, height * build.Trunk - (height < 0.02f && Math.Abs(share) == 1 ? 6 : 0)),
                    puppet.Pose.Lean
                );
        }
        float[] levels = [from, .. heights.Where(height => height > from + 0.01f && height < to - 0.01f), to];
        var outline = new List<Knot>();
        foreach (float height in levels)
            outline.Add(new Knot(At(height, rightEdge).X, At(height, rightEdge).Y, height == from || height == to));
        foreach (float height in levels.Reverse())
            outline.Add(new Knot(At(height, leftEdge).X, At(height, leftEdge).Y, height == from || height == to));
        if (from < 0.1f && leftEdge == -1 && rightEdge == 1)
        {
            var throat = At(0.07f, 0);
            outline.Add(new Knot(throat.X, throat.Y));
        }
        return Shape.Blob(outline);
    }

    /// <summary>A shirt, bodice or doublet.</summary>
    public static Part Shirt(Stock stock, float from = 0, float to = 1.06f, float grow = 4, bool isTrimmed = false) =>
        puppet => puppet.Add(Depth.Torso, paper =>
            {
                using var shirt = Around(puppet, from, to, grow);
                if (isTrimmed)
                    puppet.Trim(paper, shirt, stock);
                else
                    paper.Lay(shirt, stock, 6);
            });

    /// <summary>An open jacket: two fronts with the shirt showing between them.</summary>
    /// <param name="gap">Half of the opening as a share of the body's width.</param>
    public static Part Jacket(Stock stock, float to = 1.08f, float gap = 0.3f, float flare = 10) =>
        puppet => puppet.Add(Depth.Front, paper =>
            {
                if (puppet.Pose.IsAway)
                {
                    puppet.Trim(paper, Around(puppet, 0, to, 7, flare), stock);
                    return;
                }
                puppet.Trim(paper, Around(puppet, 0, to, 7, flare, -1, -gap), stock);
                puppet.Trim(paper, Around(puppet, 0, to, 7, flare, gap, 1), stock);
            });

    /// <summary>The crossed collar of a kimono.</summary>
    public static Part Wrap(Stock stock, Stock collar, Stock inner, float to = 0.98f) =>
        puppet =>
        {
            puppet.Add(Depth.Torso, paper => puppet.Trim(paper, Around(puppet, 0, to, 6), stock, 2.4f));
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
    public static Part Belt(Stock stock, float at = 0.78f, float height = 0.13f, float grow = 8, Depth depth = Depth.Belt) =>
        puppet => puppet.Add(depth, paper => puppet.Trim(paper, Around(puppet, at, at + height, grow), stock, 2.4f, 5));

    /// <summary>The neck, and the throat that a low neckline shows.</summary>
    public static Part Neck(Stock? skin = null) => puppet => puppet.Add(Depth.Neck, paper =>
            {
                var stock = skin ?? puppet.Skin;
                float half = puppet.Build.Neck;
                var top = puppet.Face.Towards(puppet.Neck, 0.4f);
                paper.Lay(
                    Strip.Of([top, puppet.Neck.Towards(top, 0.3f), puppet.Neck + new SKPoint(0, 12)], [half, half, half * 1.25f], true),
                    stock.Color.Shade(0.09f),
                    2
                );
            });
}
