/*
 * Draws small pictures as a chain of paper sheets on one Paper. The shape methods build a path and
 * pass it to Lay, which draws it at once, so call order is stacking order. At moves, turns, scales
 * or mirrors the Paper while a part runs, and Twice and Row are built on it; Twice lays the
 * mirrored side first, so the right side overlaps it at the middle. Stocks holds the papers, which
 * the tables of armours and accessories use by bare name.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Outfits;

/// <summary>Lays the sheets of a small thing, each call one sheet, all with the same thickness. The thing lies within 60 dots of 0,0.</summary>
sealed class Cutter(Paper paper)
{
    /// <summary>
    /// Takes over the path and disposes it after drawing, so a caller must pass a fresh one and not
    /// use it again.
    /// </summary>
    public Cutter Lay(SKPath shape, Stock stock)
    {
        using (shape)
            paper.Lay(shape, stock, 2.4f, 1.6f);
        return this;
    }

    public Cutter Blob(string points, Stock stock) => Lay(Shape.Blob(points), stock);

    public Cutter Box(float x, float y, float width, float height, Stock stock, float round = 3) =>
        Lay(Shape.Box(x, y, width, height, round), stock);

    public Cutter Dot(float x, float y, float radius, Stock stock) => Lay(Shape.Circle(x, y, radius), stock);

    public Cutter Oval(float x, float y, float radiusX, float radiusY, Stock stock) => Lay(Shape.Oval(x, y, radiusX, radiusY), stock);

    public Cutter Star(float x, float y, float radius, Stock stock, int points = 5, float inner = 0.48f) =>
        Lay(Shape.Star(x, y, radius, points, inner), stock);

    public Cutter Gear(float x, float y, float radius, Stock stock) => Lay(Shape.Gear(x, y, radius, 8), stock);

    public Cutter Flower(float x, float y, float radius, Stock stock) => Lay(Shape.Flower(x, y, radius), stock);

    /// <summary>A band of one width along a curve.</summary>
    public Cutter Cord(string points, float halfWidth, Stock stock) =>
        Lay(Strip.Of(points, [.. points.Split(' ').Select(_ => halfWidth)]), stock);

    public Cutter Ring(float x, float y, float radius, float width, Stock stock)
    {
        using SKPath outer = Shape.Circle(x, y, radius),
            hole = Shape.Circle(x, y, radius - width);
        return Lay(outer.Op(hole, SKPathOp.Difference), stock);
    }

    /// <summary>Written around this point.</summary>
    public Cutter Write(string text, float x, float y, float size, Stock ink)
    {
        // Drops the baseline by 0.37 of the size to centre the glyphs on y: size 40 at y = 22
        // gives 36.8. Only the stock's plain colour is used, so foil or pattern does not show.
        paper.Write(text, x, y + size * 0.37f, size, ink.Color, align: 0.5f, isSerif: true);
        return this;
    }

    /// <summary>Draws the right side, and its mirror image on the left.</summary>
    public Cutter Twice(Func<Cutter, Cutter> side) => At(0, 0, side, isMirrored: true).At(0, 0, side);

    public Cutter At(float x, float y, Func<Cutter, Cutter> part, float turn = 0, float scale = 1, bool isMirrored = false)
    {
        // The part draws before the using ends, so its sheets get this placement and later ones do
        // not. Nested calls add up.
        using (paper.At(x, y, scale, turn, isMirrored))
            return part(this);
    }

    /// <summary>The same part several times, each a step further.</summary>
    public Cutter Row(int count, float stepX, float stepY, Func<Cutter, Cutter> part)
    {
        // The first copy is not shifted, and a count of 0 draws nothing.
        for (int i = 0; i < count; i++)
            At(i * stepX, i * stepY, part);
        return this;
    }
}

/// <summary>The papers that armours and accessories are cut from.</summary>
static class Stocks
{
    public static readonly Stock Cream = Hue.Cream,
        White = Hue.Of("#FFFDF6"),
        Cardboard = Hue.Of("#D2A066"),
        Wood = Hue.Of("#B9793F"),
        Brown = Hue.Of("#7C4A30"),
        Straw = Hue.Of("#E6CB7E"),
        Red = Hue.Of("#C9363F"),
        Wine = Hue.Wine,
        Pink = Hue.Of("#F29BB0"),
        Orange = Hue.Of("#EE8A3C"),
        Yellow = Hue.Of("#F6D455"),
        Leaf = Hue.Of("#6DB06A"),
        Jade = Hue.Jade,
        Teal = Hue.Teal,
        Sky = Hue.Sky,
        Ice = Hue.Of("#D5ECF8"),
        Sea = Hue.Sea,
        Night = Hue.Night,
        Violet = Hue.Violet,
        Ink = Hue.Of("#33284A"),
        Iron = Hue.Of("#6A6488"),
        Rust = Hue.Of("#A5532F"),
        Gold = Stock.Gold,
        Silver = Stock.Silver,
        Copper = Stock.Copper;

    /// <summary>
    /// Without a print the pattern is a brighter tint of the stock's own colour.
    /// </summary>
    public static Stock With(this Stock stock, Pattern pattern, Stock? print = null) =>
        Stock.Printed(stock.Color, pattern, print?.Color ?? stock.Color.Bright(0.25f), 0.55f);
}
