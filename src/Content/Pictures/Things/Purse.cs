/*
 * Draws jewels, coins, stamina, beans and the lettered scraps, each around the origin. The two
 * jewels share one gem from Signs and differ in scale and backing, and Aurum builds its pile from
 * Coin. Later layers cover earlier ones, so backs and rims come first.
 */
using Orvane.Content.Pictures.Interface;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Jewels, money and the like, and the scraps of paper that can become any part of a hero.</summary>
static class Purse
{
    public static void PaidJewel(Paper paper)
    {
        paper.Lay(Circle(0, 0, 56), Stock.Gold, 4, 2.2f);
        paper.Lay(Circle(0, 0, 48), Hue.Of("#5A2438"), 1.6f, 1.6f);
        using (paper.At(0, 2, 1.7f))
            Signs.Gem(paper, Hue.Of("#E8478B"));
    }

    public static void Jewel(Paper paper)
    {
        using (paper.At(0, 0, 2.4f))
            Signs.Gem(paper, Hue.Of("#E8478B"));
    }

    public static void Aurum(Paper paper)
    {
        // The three small coins go down first, so that the large one lies over them.
        foreach (var (x, y) in new[] { (-22f, 30f), (24f, 32f), (2f, 18f) })
            Coin(paper, x, y, 27);
        Coin(paper, 0, -16, 38);
    }

    static void Coin(Paper paper, float x, float y, float size)
    {
        // The parts are fractions of size, so a coin keeps its proportions: size 38 gives an inner
        // disc of 28 and a star of 21.
        paper.Lay(Circle(x, y, size), Stock.Gold, 4, 2.2f);
        paper.Lay(Circle(x, y, size * 0.74f), Hue.Of("#F6C85A"), 0, 1.8f);
        paper.Flat(Star(x, y, size * 0.56f, 4, 0.42f), Hue.Of("#9C5C18"));
    }

    public static void Stamina(Paper paper)
    {
        paper.Lay(Circle(0, 0, 54), Hue.Of("#2F6F5A"), 4, 2.2f, 0.2f);
        // Cutting 42 out of 46 leaves a ring 4 wide.
        paper.Lay(Circle(0, 0, 46).Without(Circle(0, 0, 42)), Hue.Of("#8FD48C"), 0, 0.8f);
        paper.Lay(Blob("10,-44! -30,6! -4,6! -14,44! 32,-10! 6,-10! 24,-44!"), Hue.Of("#7FE08A"), 3, 2.2f, 0.24f);
    }

    /// <summary>The beans that count favours among friends.</summary>
    public static void Beans(Paper paper)
    {
        // The glint is drawn inside each bean's own turn and so leans with it.
        foreach (var (x, y, turn, color) in new[] { (-22f, -14f, -30f, "#C93A42"), (24f, -4f, 40f, "#5FA85A"), (-6f, 26f, 8f, "#F2B632") })
            using (paper.At(x, y, 1, turn))
            {
                paper.Lay(Blob("-26,-10 -8,-20 16,-16 27,2 18,17 4,10 -8,12 -22,10"), Hue.Of(color), 4, 2.4f, 0.28f);
                paper.Flat(Oval(-8, -10, 7, 3), SKColors.White.Fade(0.55f));
            }
    }

    public static void Piece(Paper paper, string letters, Stock foil, SKColor color)
    {
        using var scrap = Blob(
            "-44,-40! -14,-46! -12,-34 0,-28 12,-36 10,-48! 44,-42! 46,-12! 34,-10 28,2 36,12 48,10! 44,44! 12,46! -4,40! -24,48! -46,40! -42,12! -32,8 -30,-6 -40,-12 -48,-10!"
        );
        // The foil is the scrap's own outline grown by 5 and must be laid first, or it would cover
        // the print. A change to the scrap's points carries over to it.
        using var rim = scrap.Grown(5);
        paper.Lay(rim, foil, 4, 2);
        paper.Lay(scrap, Stock.Printed(color, Pattern.Flowers, color.Bright(0.16f), 0.6f), 1.6f, 1.8f);
        // Moving the origin to (-34, -27) centres the 68 by 56 area for the letters almost exactly
        // on the scrap.
        using (paper.At(-34, -27))
            Thumbnails.Letters(paper, letters, 68, 56, foil);
    }
}
