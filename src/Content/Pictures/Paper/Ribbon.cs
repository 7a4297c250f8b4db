namespace Orvane.Content.Pictures;

/// <summary>Ribbons that carry titles, and bows.</summary>
public static class Ribbon
{
    /// <summary>A band with its ends folded behind it; x and y are its upper left corner without the ends.</summary>
    public static void Band(this Paper paper, float x, float y, float width, float height, Stock stock, Stock rim, float ends = 46)
    {
        float drop = height * 0.2f,
            rise = height * 0.16f,
            notch = ends * 0.4f;
        foreach (bool isRight in new[] { false, true })
        {
            using var end = Shape.Corners(30, drop, -ends, drop, -ends + notch, drop + height / 2, -ends, drop + height, 30, drop + height);
            using var fold = Shape.Corners(0, height, 30, height, 30, height + drop);
            using (paper.At(isRight ? x + width : x, y, isMirrored: isRight))
            {
                paper.Lay(end, stock.Color.Shade(0.22f), 5);
                paper.Lay(fold, stock.Color.Shade(0.55f), 0, 0);
            }
        }
        using var band = Shape.Box(x, y, width, height, 2);
        paper.Lay(band, rim, 7);
        using var face = Shape.Box(x, y + rise * 0.35f, width, height - rise * 0.7f);
        paper.Lay(face, stock, 1.2f);
    }

    /// <summary>A bow with two ends, its knot at x and y.</summary>
    public static void Bow(this Paper paper, float x, float y, float size, Stock stock, Stock knot)
    {
        using (paper.At(x, y, size / 100))
        {
            paper.Lay(Strip.Of("0,0 -18,50 -44,96", 8, 17, 13), stock.Color.Shade(0.15f), 5);
            paper.Lay(Strip.Of("0,0 22,46 38,104", 8, 17, 13), stock.Color.Shade(0.08f), 5);
            paper.Lay(Shape.Blob("0,0! -34,-36 -66,-34 -72,0 -62,32 -30,22"), stock, 6);
            paper.Lay(Shape.Blob("0,0! 34,-36 66,-34 72,0 62,32 30,22"), stock, 6);
            paper.Lay(Shape.Oval(0, 0, 14, 16), knot, 4);
        }
    }
}
