/*
 * Draws small things as stacked cut-outs around 0,0 on the paper that the caller hands in. Later
 * cuts lie over earlier ones, so the order of a chain decides what hides what, and many parts
 * begin beneath a later one so that no gap shows at the joint. Only proportions count here: Prop
 * measures the drawn result and scales it to the height given in PropRoom, so a part that sticks
 * out further above or below makes the rest smaller. That measuring stops 400 from 0,0, so nothing
 * may reach beyond.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Hue;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Things that fit into a hand.</summary>
static class HandProps
{
    public static void Card(Paper paper, string word)
    {
        paper.Cut(Plate(-60, -40, 120, 80, 8), Wood).Cut(Plate(-54, -34, 108, 68, 6), Cream);
        // An empty word leaves the card blank, which the plain "card" prop relies on; null is not
        // caught here and would go on to Write.
        if (word != "")
            paper.Write(word, 0, 16, 44, Crimson, align: 0.5f, isSerif: true);
    }

    public static void Contract(Paper paper)
    {
        paper.Cut(Box(-38, -50, 76, 100, 2), Cream);
        // Five columns from right to left, at x = 26, 15, 4, -7 and -18. The remainder by 4 makes
        // their lengths uneven: 26 % 4 is 2, so 72 - 18 = 54, while 4 gives the full 72. The last
        // one ends at y = 16, clear of the seal, which begins at 25.
        for (int x = 26; x > -20; x -= 11)
            paper.Flat(Box(x, -38, 3, 72 - Math.Abs(x) % 4 * 9, 1), Plum.Fade(0.7f));
        paper.Cut(Circle(-26, 36, 11).Without(Circle(-26, 36, 6)), Scarlet);
    }

    /// <summary>
    /// The sea's box ends at 14 + 23 = 37, just where the sky's box ends, so the two share one
    /// lower edge inside the cream border. Move them together.
    /// </summary>
    public static void Postcard(Paper paper) =>
        paper
            .Cut(Box(-66, -44, 132, 88, 3), Cream)
            .Cut(Box(-59, -37, 118, 74), Sky)
            .Cut(Box(-59, 14, 118, 23), Sea)
            .Cut(Circle(36, -16, 13), Gold)
            .Cut("-46,24! -14,8 22,24!", Peach)
            .Cord("-14,14 -18,-4 -12,-18", 5, Wood)
            .Cut(Star(-12, -18, 21, 6, 0.3f), Jade);

    public static void IceLetter(Paper paper) =>
        paper
            .Cut(Corners(-44, -50, 44, -50, 40, 14, 24, 34, 16, 20, 0, 62, -14, 22, -26, 38, -40, 12), Of("#9FD0F2"))
            .Cut(Box(-30, -36, 60, 40, 2), Of("#EEF6FF"))
            .Cord("-28,-34! 0,-12! 28,-34!", 2.4f, Sea);

    /// <summary>
    /// The leaves come first so that the petals cover their inner ends, and the glint comes last to
    /// stay on top.
    /// </summary>
    public static void GlassRose(Paper paper)
    {
        paper.Cut("-10,30! -62,34! -34,58", Jade).Cut("10,30! 62,34! 34,58", Jade);
        // Rings shrink inwards at sizes 1, 0.77, 0.54 and 0.31, so the outer one must be laid
        // first or it would bury the others. The extra 36 degrees per ring is half of a petal's
        // 72, which puts petals over the gaps of the ring before. The share of the mixed-in colour
        // falls from 0.6 to 0.06 towards the middle.
        for (int ring = 0; ring < 4; ring++)
        for (int petal = 0; petal < 5; petal++)
            using (paper.At(0, 0, 1 - ring * 0.23f, petal * 72 + ring * 36))
                paper.Cut(
                    Corners(0, 4, -30, -26, -18, -50, 18, -50, 30, -26),
                    Rose.Mix(petal % 2 == 0 ? Cream : Lilac, 0.6f - ring * 0.18f)
                );
        paper.Cut(Star(34, -36, 16, 4, 0.26f), SKColors.White);
    }

    public static void RedThread(Paper paper) => paper.Cord("-90,10 -56,-14 -20,12 8,-10 -6,-30 -14,-8 30,14 64,-8 90,4", 6, Scarlet);

    /// <summary>
    /// The tail goes first so that the lower tip hides its knot. The cream sheet is the whole kite;
    /// the scarlet and jade triangles then cover its upper right and lower left quarters, leaving
    /// cream in the other two.
    /// </summary>
    public static void Kite(Paper paper) =>
        paper
            .Cord("0,40 -14,62 12,80 -6,104", 5, Rose)
            .Cut(Corners(0, -70, 52, -16, 0, 46, -52, -16), Stock.Printed(Cream, Pattern.Script, Plum, 0.4f))
            .Cut(Corners(0, -70, 52, -16, 0, -16), Stock.Printed(Scarlet, Pattern.Script, Cream, 0.4f))
            .Cut(Corners(0, 46, -52, -16, 0, -16), Stock.Printed(Jade, Pattern.Script, Cream, 0.4f));

    /// <summary>
    /// The last two boxes overlap the leg's upper edge at -96 and its lower edge at -8, so they
    /// hide both.
    /// </summary>
    public static void Boot(Paper paper) =>
        paper
            .Cut("-4,-96! 44,-96! 42,-8! -48,-8! -44,-32 0,-44!", Amber)
            .Cut(Box(-8, -100, 56, 14, 4), Wood)
            .Cut(Box(-52, -12, 98, 12, 4), Plum);

    public static void Shoes(Paper paper)
    {
        // The same shoe twice, not mirrored. Its points and the ball at the heel span -52 to 36,
        // which is 88 wide, so shifts of -44 and 44 let the pair just meet at x = -8.
        foreach (int x in new[] { -44, 44 })
            using (paper.At(x, 0))
                paper.Cut("-46,-44! -30,-22 0,-20! 34,-34! 36,0! -24,0 -44,-16", Crimson).Cut(Circle(-46, -46, 6), Stock.Gold);
    }

    /// <summary>
    /// About 600 long, where most things here are near 100. At its height of 7 the width of 6 comes
    /// out at roughly 7 * 6 / 600 = 0.07 units of the stage.
    /// </summary>
    public static void Rope(Paper paper) => paper.Cord("0,-300 8,-150 -6,0 6,150 0,300", 6, Of("#B57A48"));

    /// <summary>
    /// The spokes lie under the rim and reach 60, past its outer edge at 42, so their ends stick
    /// out as handles.
    /// </summary>
    public static void Wheel(Paper paper) =>
        paper.Cut(Star(0, 0, 60, 8, 0.2f), Wood).Cut(Circle(0, 0, 42).Without(Circle(0, 0, 31)), Amber).Cut(Circle(0, 0, 12), Stock.Gold);

    public static void Coin(Paper paper) =>
        paper.Cut(Circle(0, 0, 50).Without(Box(-13, -13, 26, 26)), Stock.Gold).Cut(Circle(0, 0, 42).Without(Circle(0, 0, 38)), Amber);

    /// <summary>
    /// The two loops overlap by 2 across the middle and cover the top of the shaft, which keeps the
    /// key in one piece. Their holes sit 2 further out than the loops, so the metal is thicker next
    /// to the shaft.
    /// </summary>
    public static void WindingKey(Paper paper) =>
        paper
            .Cut(Box(-7, -10, 14, 60, 3), Stock.Gold)
            .Cut(Circle(-26, -20, 27).Without(Circle(-28, -20, 11)), Stock.Gold)
            .Cut(Circle(26, -20, 27).Without(Circle(28, -20, 11)), Stock.Gold);

    /// <summary>
    /// The bowl comes last because its edge at y = -4 has to hide the ends of the noodles at y = 0.
    /// </summary>
    public static void Udon(Paper paper) =>
        paper
            .Cord("-34,0 -28,-40 -14,-14 0,-52 14,-14 28,-40 34,0", 7, Cream)
            .Cord("6,-44 62,-66", 4, Wood)
            .Cut("-56,-4! 56,-4! 42,28 20,42! -20,42! -42,28", Stock.Printed(Crimson, Pattern.Waves, scale: 0.4f));

    /// <summary>
    /// The last oval is the tea itself: its half width of 40 and its height of -34 match the cup's
    /// upper edge, so change them together.
    /// </summary>
    public static void Tea(Paper paper) =>
        paper
            .Cut(Oval(0, 34, 56, 9), Wood)
            .Cut("-40,-34! 40,-34! 36,14 22,32! -22,32! -36,14", Stock.Printed(Sea, Pattern.Dots, Cream, 0.5f))
            .Cut(Oval(0, -34, 40, 9), Leaf);

    /// <summary>
    /// The handle begins at x = 54, inside the pan's half width of 64, and is hidden there. The
    /// amber shape is about 5 wider than the white one over it, which leaves a browned edge.
    /// </summary>
    public static void Pan(Paper paper) =>
        paper
            .Cord("54,-4 116,-22", 12, Wood)
            .Cut(Oval(0, 0, 64, 40), Plum)
            .Cut("-46,0 -26,-26 16,-28 46,-6 30,24 -18,26", Amber.Shade(0.3f))
            .Cut("-41,0 -24,-22 15,-24 41,-6 27,20 -17,22", SKColors.White)
            .Cut(Oval(0, -3, 16, 13), Gold);

    public static void Acorn(Paper paper) =>
        paper
            .Cut("-30,-14! 30,-14! 26,26 0,50! -26,26", Amber)
            .Cord("0,-36 6,-52", 6, Wood)
            .Cut("-36,-8! -26,-32 0,-40 26,-32 36,-8!", Stock.Printed(Wood, Pattern.Scales, scale: 0.3f));

    /// <summary>
    /// The two round parts overlap by 9, and the cord laid last runs over that joint.
    /// </summary>
    public static void Canteen(Paper paper) =>
        paper
            .Cut(Box(-8, -70, 16, 18, 3), Wood)
            .Cut(Circle(0, -34, 23), Amber)
            .Cut(Circle(0, 16, 36), Amber)
            .Cord("-20,-16 0,-12 20,-16 36,4", 6, Crimson);

    /// <summary>
    /// Handles and spout start inside the body and so must come before it. The copper bands follow
    /// the body because they cover its upper and lower edges.
    /// </summary>
    public static void WateringCan(Paper paper) =>
        paper
            .Cord("30,-34 86,-44 84,28 34,36", 8, Jade.Shade(0.2f))
            .Cord("-34,34 -70,4 -92,-42", 12, Jade)
            .Cut("-112,-34! -76,-62! -70,-48 -98,-26!", Stock.Copper)
            .Cord("-26,-40 0,-78 26,-40", 7, Jade.Shade(0.2f))
            .Cut("-38,-42! 38,-42! 44,50! -44,50!", Jade)
            .Cut(Box(-42, -46, 84, 13, 3), Stock.Copper)
            .Cut(Box(-47, 40, 94, 13, 3), Stock.Copper);

    /// <summary>
    /// The star's centre at y = 15 is the middle of the label, which runs from -4 to 34.
    /// </summary>
    public static void Bottle(Paper paper) =>
        paper
            .Cut(Box(-11, -64, 22, 18, 3), Wood)
            .Cut("-14,-50! 14,-50! 14,-28! 36,-6 34,46! -34,46! -36,-6 -14,-28!", Jade)
            .Cut(Box(-22, -4, 44, 38, 3), Cream)
            .Cut(Star(0, 15, 15, 10, 0.6f), Apricot);

    /// <summary>
    /// The copper cap must stay last: it covers the neck of the glass, the lower end of the cord
    /// and both ends of the filament at y = -30.
    /// </summary>
    public static void Bulb(Paper paper) =>
        paper
            .Cut("-15,-40! 15,-40! 22,-16 42,16 26,50 0,58 -26,50 -42,16 -22,-16", Of("#FFEE8A"))
            .Cord("-6,-30 -14,14 -5,4 0,18 5,4 14,14 6,-30", 3, Amber)
            .Cord("0,-90 0,-60", 4, Plum)
            .Cut(Box(-17, -64, 34, 28, 4), Stock.Copper);

    public static void Parasol(Paper paper) =>
        paper
            .Cord("0,-60 0,50", 4, Wood)
            .Cut("-72,0! -48,-42 0,-58 48,-42 72,0! 48,-8 24,2! 0,-8 -24,2! -48,-8", Stock.Printed(Violet, Pattern.Flowers, scale: 0.5f));

    /// <summary>
    /// Uses Flat and Line instead of Cut, which lays paper. PropRoom sets IsBare for it, so no card
    /// is put behind the see-through disc.
    /// </summary>
    public static void Bubble(Paper paper)
    {
        paper.Flat(Circle(0, 0, 50), Of("#D8F2FF").Fade(0.35f));
        paper.Line(Circle(0, 0, 50), SKColors.White, 3);
        paper.Line(Curve("-36,-14 -28,-28 -14,-36"), SKColors.White, 5);
    }
}
