using Orvane.Content.Pictures.Interface;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>
/// Symbols on small cards. The card's shape tells the kind before the symbol is read: hexagons are attributes, gold rings arms and
/// spells, squares skills, plates abilities, discs states. All are drawn 48 wide around the middle.
/// </summary>
static class Seals
{
    public static void Attribute(Paper paper, SKPath symbol, SKColor color)
    {
        using var card = Hexagon(23.5f);
        using var face = Hexagon(21);
        paper.Lay(card, Ink.Cream, 1.4f, 0.8f);
        paper.Lay(face, color, 0.5f, 1.2f, 0.2f);
        Symbol(paper, symbol, 0.7f);
    }

    public static void Ring(Paper paper, SKPath symbol, SKColor color)
    {
        paper.Lay(Circle(0, 0, 23.5f), Stock.Gold, 1.4f, 1.2f);
        paper.Lay(Circle(0, 0, 20), color, 0.8f, 1.1f, 0.2f);
        Symbol(paper, symbol, 0.74f);
    }

    /// <param name="reach">What the skill does, printed behind the symbol: a blow, a blow to many, a stance or help.</param>
    /// <param name="sign">The same once more in the corner, for small sizes; a plain blow needs none.</param>
    public static void Skill(Paper paper, SKPath symbol, SKColor color, SKPath reach, SKPath? sign)
    {
        paper.Lay(Box(-23.5f, -23.5f, 47, 47, 9), Ink.Cream, 1.4f, 0.8f);
        using var face = Box(-21, -21, 42, 42, 7);
        paper.Lay(face, color, 0.5f, 1.2f, 0.2f);
        using (paper.Within(face))
            paper.Flat(reach, color.Bright(0.34f).Fade(0.75f));
        if (sign == null)
        {
            Symbol(paper, symbol, 0.76f);
            return;
        }
        using (paper.At(-3, -3))
            Symbol(paper, symbol, 0.7f);
        using (paper.At(13, 13))
        {
            paper.Lay(Circle(0, 0, 10.5f), Ink.Cream, 1, 0);
            paper.Lay(Circle(0, 0, 8.8f), color.Shade(0.5f), 0, 0.8f);
            paper.Flat(sign, Hue.Of("#FFF8E8"));
        }
    }

    public static void Ability(Paper paper, SKPath symbol, SKColor color)
    {
        paper.Lay(Plate(-23.5f, -23.5f, 47, 47, 10), Stock.Gold, 1.4f, 1.2f);
        paper.Lay(Plate(-20.5f, -20.5f, 41, 41, 8.6f), color, 0.8f, 1.1f, 0.2f);
        Symbol(paper, symbol, 0.72f);
    }

    /// <param name="trend">1 for what rises, -1 for what falls, 0 for neither.</param>
    public static void State(Paper paper, SKPath symbol, SKColor color, int trend)
    {
        paper.Lay(Circle(0, 0, 23.5f), Ink.Cream, 1.4f, 0.8f);
        paper.Lay(Circle(0, 0, 21), color, 0.5f, 1.2f, 0.2f);
        if (trend == 0)
        {
            Symbol(paper, symbol, 0.74f);
            return;
        }
        using (paper.At(-3, -2))
            Symbol(paper, symbol, 0.62f);
        using var arrow = Corners(0, -9, 9, 1, 4, 1, 4, 9, -4, 9, -4, 1, -9, 1).Scaled(1, trend).Moved(13.5f, 12.5f);
        paper.Lay(arrow.Grown(1.8f), Ink.Cream, 0.8f, 0);
        paper.Lay(arrow, trend > 0 ? Hue.Of("#3FA35B") : Hue.Of("#3F6FC4"), 0, 0.8f, 0.1f);
    }

    static void Symbol(Paper paper, SKPath symbol, float size)
    {
        using var fitted = symbol.Scaled(size, size);
        paper.Lay(fitted, Hue.Of("#FFF8E8"), 1.1f, 0.6f, 0.05f);
    }

    static SKPath Hexagon(float radius)
    {
        var corners = new Knot[6];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = Knot.Around(0, 0, radius, i * 60 - 90, true);
        return Blob(corners);
    }
}
