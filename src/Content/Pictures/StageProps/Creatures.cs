/*
 * Draws small creatures as stacks of cut paper, where each later piece covers the earlier ones.
 * Cut, Cord and Eyes hand the paper back, so a figure is mostly one chain and its order is its
 * depth: what is farther away has to come first. Those that stand have their feet near y 0 and
 * rise into negative y, with x 0 near their middle. Size is left to the caller, and some take
 * their main colour as well.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Hue;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Animals and people who have no figure of their own. Those seen from the side look to the left.</summary>
static class Creatures
{
    /// <summary>
    /// Sleep changes nothing but the eyes; the posture stays the same.
    /// </summary>
    public static void Cat(Paper paper, SKColor fur, bool isAsleep = false)
    {
        // The tail starts at (24, -8), inside the body's outline, so the body cut after it hides
        // the root. The head is a little lighter than the body to stand out from it.
        paper
            .Cord("24,-8 48,-16 48,-46", 10, fur)
            .Cut("-28,0! -22,-40 22,-40 30,0!", fur)
            .Cut("-34,-58 -32,-98! -12,-84! 12,-84! 32,-98! 34,-58 0,-38", fur.Lit(0.1f))
            .Cut(Corners(-4, -54, 4, -54, 0, -49), Rose);
        // y grows downwards, so a curve whose middle is at -60 and whose ends are at -65 sags like
        // a closed lid. Awake, the pale ovals at -14 and 14 need the pupils that follow below,
        // spread by the same 14.
        foreach (int x in new[] { -14, 14 })
            if (isAsleep)
                paper.Line(Curve($"{x - 8},-65 {x},-60 {x + 8},-65"), Ink, 3.5f);
            else
                paper.Cut(Oval(x, -64, 8, 9), Cream);
        if (!isAsleep)
            paper.Eyes(0, -64, 14, 4.5f);
    }

    /// <summary>
    /// Two shaded legs come before the body and look like the far pair; the two in plain fur come
    /// after it and look near. A spread of 0 puts the eyes on one spot, as fits a head seen from
    /// the side.
    /// </summary>
    public static void Dog(Paper paper, SKColor fur) =>
        paper
            .Cord("36,-46 56,-62 52,-84", 11, fur)
            .Cut(Box(-28, -26, 12, 26, 5), fur.Shade(0.2f))
            .Cut(Box(20, -26, 12, 26, 5), fur.Shade(0.2f))
            .Cut("-38,-30 -38,-60! 30,-60 44,-42 38,-20! -28,-18", fur)
            .Cut(Box(-14, -24, 12, 24, 5), fur)
            .Cut(Box(32, -24, 12, 24, 5), fur)
            .Cut("-66,-66 -60,-90 -40,-98 -18,-88 -14,-62 -36,-48 -58,-50", fur.Lit(0.1f))
            .Cut(Oval(-64, -61, 17, 12), fur.Lit(0.5f))
            .Cut(Oval(-78, -66, 7, 6), Ink)
            .Cut("-32,-94! -14,-90 -4,-62 -14,-50 -26,-66", fur.Shade(0.35f))
            .Cord("-42,-46 -26,-44 -14,-52", 6, Crimson)
            .Eyes(-46, -76, 0, 4);

    /// <summary>
    /// The tail comes first, so that the body overlaps its root, and the head is cut last to cover
    /// the top of the body.
    /// </summary>
    public static void Squirrel(Paper paper) =>
        paper
            .Cut("10,-4! 52,-22 58,-70 34,-98 14,-78 28,-50", Amber)
            .Cut(Oval(-6, -26, 24, 27), Apricot)
            .Cut(Oval(-12, -22, 12, 17), Cream)
            .Cut("-40,-58 -30,-76! -26,-94! -16,-78! -4,-94! 2,-74! 6,-56 -16,-44", Apricot)
            .Eyes(-19, -63, 9, 3);

    /// <summary>
    /// The beak reaches back to x -42, inside the head's left edge at -47, so the head hides its
    /// blunt end.
    /// </summary>
    public static void Duck(Paper paper) =>
        paper
            .Cut("-40,-30 -6,-40 30,-38! 54,-54! 44,-12 0,0 -32,-8", Gold.Lit(0.3f))
            .Cut("-42,-66! -66,-58! -42,-50!", Apricot)
            .Cut(Circle(-24, -60, 23), Gold.Lit(0.4f))
            .Cut("-6,-26! 28,-28! 12,-12", Gold)
            .Eyes(-30, -65, 0, 3.6f);

    public static void Butterfly(Paper paper)
    {
        // Both wings are drawn at negative x, for the left side; the mirrored pass supplies the
        // right. The wings meet at x 0, where the body must cover the seam afterwards.
        foreach (bool isRight in new[] { false, true })
            using (paper.At(0, 0, isMirrored: isRight))
                paper.Cut("0,0! -44,14 -30,44 -8,30", Lilac).Cut("0,0! -20,-40 -58,-44 -52,-4", SKColors.White);
        paper.Cord("0,-20 0,26", 7, Plum);
    }

    /// <summary>With a towel on its head.</summary>
    public static void Dragon(Paper paper, SKColor scales) =>
        paper
            .Cut(Strip.Of("30,-18 70,-22 88,-56 80,-80", 18, 13, 7, 0), scales)
            .Cut("14,-60! 30,-118! 44,-96! 66,-104! 50,-56!", scales.Shade(0.3f))
            .Cut("-34,0! -40,-44 -30,-90! 2,-90! 14,-66 46,-44 46,0!", Stock.Printed(scales, Pattern.Scales, scale: 0.4f))
            .Cut("-30,0! -36,-44 -28,-82! -14,-44 -8,0!", scales.Lit(0.6f))
            .Cut("-4,-120! 20,-146! 8,-112!", Stock.Gold)
            .Cut("-72,-96 -62,-112 -40,-116 -20,-130 6,-116 4,-88 -30,-80 -60,-82", scales.Lit(0.12f))
            .Cut(Box(-38, -138, 34, 12, 4), SKColors.White)
            .Cut(Circle(-26, -110, 8), Cream)
            .Eyes(-28, -110, 0, 3.6f)
            .Cord("-64,-92 -46,-90 -34,-95", 2, Plum);

    /// <summary>Somebody on a banner. In stories, townspeople are figures of dots.</summary>
    public static void Extra(Paper paper, SKColor dress, bool hasBun)
    {
        // The bun reaches from y -139 to -113 and lies behind the hair, which rises to about -121,
        // so its upper part alone shows.
        if (hasBun)
            paper.Cut(Circle(0, -126, 13), Wood);
        // The feet reach up to y -12, under the hem at -8, so no gap opens between them. Hair
        // comes after the face, because its lower edge forms the fringe.
        paper
            .Cut(Box(-15, -12, 12, 12, 4), Plum)
            .Cut(Box(3, -12, 12, 12, 4), Plum)
            .Cut("-14,-70! 14,-70! 38,-40! 24,-32! 24,-8! -24,-8! -24,-32! -38,-40!", Stock.Printed(dress, Pattern.Hemp, scale: 0.35f))
            .Cut(Box(-22, -42, 44, 9), Gold)
            .Cut(Circle(0, -90, 27), Peach)
            .Cut("-29,-84! -24,-112 0,-121 24,-112 29,-84! 12,-102! -4,-96! -16,-102!", Wood)
            .Eyes(0, -85, 10, 2.8f);
    }

    /// <summary>The night as a shy customer.</summary>
    public static void NightCloud(Paper paper) =>
        paper
            .Cut(
                "-110,-10 -96,-52 -60,-62! -34,-100 24,-104 54,-70! 98,-58 112,-14 70,8 20,0! -20,10 -70,6",
                Stock.Printed(Night, Pattern.Stars, Gold, 0.5f)
            )
            .Cut(Oval(-24, -48, 11, 13), Cream)
            .Cut(Oval(24, -48, 11, 13), Cream)
            .Eyes(0, -44, 22, 5)
            .Cut(Oval(-46, -28, 11, 6), Rose)
            .Cut(Oval(46, -28, 11, 6), Rose);
}
