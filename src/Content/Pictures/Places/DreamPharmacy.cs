/*
 * Paints a shop with two walls of bottles under clouds, a green bottle between them and paper
 * slips scattered over a tiled floor. Backdrop's three callbacks each draw one depth of the scene
 * and read the shared colours when they are called. Bottle draws the small bottles on shelves and
 * floor, standing on the point it is given. GreenBottle draws the large one around 0,0, so Middle
 * can place and scale it and Gazetteer can offer it as landmark 202.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A pharmacy inside a dream: shelves up to the clouds, and prescriptions that fall like petals.</summary>
static class DreamPharmacy
{
    /// <summary>
    /// Indexed through remainders with a literal 6 and by fixed numbers up to 4, so a shorter list
    /// would throw an index error. Entries added at the end stay unused until those remainders
    /// change.
    /// </summary>
    static readonly SKColor[] colors =
    [
        Hue.Of("#5FB59A"),
        Hue.Of("#F0A0BC"),
        Hue.Of("#8F8ADC"),
        Hue.Of("#FFD27A"),
        Hue.Of("#7CC8E0"),
        Hue.Of("#E8807A"),
    ];
    static readonly SKColor shelf = Hue.Of("#A8707C"),
        body = Hue.Of("#5F4A86");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#7A6AB8 #B08CCC #E8B4CC #FFDFC8 #FFF4DC",
        Wing = Hue.Of("#5A4686"),
        Distance = paper =>
        {
            paper.Disc(490, 400, 118, "#FFFBE6", 0.9f);
            // Six clouds meet each pairing of i % 2 and i % 3 once, so no two share height, colour
            // and last argument together.
            for (int i = 0; i < 6; i++)
                paper.Cloud(i * 176 + 30, 340 + i % 2 * 150, 0.9f, i % 2 == 0 ? "#E6C4DC" : "#F6DCD8", i % 3);
        },
        Middle = paper =>
        {
            // The wall is written once, for the left side. On the right the origin moves to 960
            // and the flag mirrors the drawing, so x = 90 lands at 870.
            foreach (bool isRight in new[] { false, true })
                using (paper.At(isRight ? 960 : 0, 0, 1, 0, isRight))
                {
                    paper.Lay(Shape.Corners(90, 60, 336, 210, 336, 606, 90, 660), shelf.Shade(0.16f), 10);
                    for (int row = 0; row < 5; row++)
                    {
                        // Heights of the board at its outer and inner ends. The steps of 106 and
                        // 82 differ, so the boards converge: the top one drops from 180 to 262,
                        // the bottom one rises from 604 to 590.
                        float left = 180 + row * 106,
                            right = 262 + row * 82;
                        for (int i = 0; i < 5; i++)
                        {
                            // way runs from 0.06 to about 0.97 along the board, and y is
                            // interpolated between left and right with it, so the bottles follow
                            // the slope. It also shrinks them, from about 0.61 to 0.46.
                            float way = i / 4.4f + 0.06f,
                                x = 112 + way * 210,
                                y = left + (right - left) * way;
                            // Colours step by two within a row, so the top row on the left takes
                            // 0, 2, 4, 0, 2. The right wall adds 3 and takes 3, 5, 1, 3, 5, which
                            // keeps the walls from matching.
                            Bottle(paper, x, y - 2, 0.62f - way * 0.16f, colors[(i * 2 + row + (isRight ? 3 : 0)) % 6], (i + row) % 3);
                        }
                        paper.Lay(Shape.Corners(90, left, 342, right, 342, right + 8, 90, left + 12), Hue.Of("#D9A09A"), 5);
                    }
                }
            foreach (var (x, y, size) in new[] { (360f, 612f, 1f), (620f, 612f, 1f) })
                paper.Cloud(x, y, size, "#FFF4EC");
            using (paper.At(490, 606, 1.8f))
                GreenBottle(paper);
        },
        Ground = paper =>
        {
            paper.Hill(5, 594, 4, Hue.Of("#C98FA8"));
            // Addition binds tighter than &, so this tests whether row + i is even and gives a
            // checkerboard.
            paper.Tiles(100, (row, i) =>
                (i + row & 1) == 0 ? Hue.Of("#FBE9E4") : Stock.Printed(Hue.Of("#D9BCDC"), Pattern.Flowers, Hue.Of("#E8D0E4"), 0.9f)
            );
            var chance = new Chance(6);
            for (int i = 0; i < 18; i++)
                using (paper.At(chance.Between(170, 800), chance.Between(620, 1150), chance.Between(0.5f, 1), chance.Between(-50, 50)))
                {
                    paper.Lay(Shape.Corners(-18, -24, 18, -24, 18, 18, 8, 26, -18, 24), Hue.Of("#FFFCF2"), 7);
                    for (int line = 0; line < 3; line++)
                        paper.Flat(Shape.Box(-11, -14 + line * 9, line == 2 ? 11 : 22, 2.6f), Hue.Of("#B9A0C4"));
                    paper.Flat(Shape.Circle(9, 14, 4), colors[i % 6]);
                }
            // The last number picks both the colour and the shape of the bottle.
            foreach (var (x, y, size, color) in new[] { (216f, 800f, 1.1f, 1), (764f, 850f, 1.2f, 0), (206f, 1060f, 1.4f, 2) })
                Bottle(paper, x, y, size * 1.3f, colors[color], color);
            foreach (var (x, y, size, color) in new[] { (300f, 700f, 0.5f, 1), (690f, 660f, 0.45f, 4), (720f, 1040f, 0.62f, 3) })
                People.Shiori.Butterfly(paper, x, y, size, x % 60 - 30, colors[color], body);
        },
    };

    /// <summary>The green bottle whose cork is a butterfly.</summary>
    public static void GreenBottle(Paper paper)
    {
        paper.Glow(0, -60, 110, Hue.Of("#C8F4D0"), 0.7f);
        // The outline serves as the glass and then as the clip, so it must stay alive until the
        // Within block ends. The liquid is drawn out to 80 on each side and the clip trims it to
        // the glass, which is 66 at its widest. The label comes after the clip, on top.
        using var bottle = Shape.Blob("-15,-136! 15,-136! 16,-112 58,-84 66,-40 50,2! -50,2! -66,-40 -58,-84 -16,-112");
        paper.Lay(bottle, Hue.Of("#4FAE8C"), 8, light: 0.34f);
        using (paper.Within(bottle))
        {
            paper.Lay(Shape.Blob("-80,-56! -30,-62 20,-50 80,-58! 80,20! -80,20!"), Hue.Of("#2F8F7A"), 2);
            foreach (var (x, y, size) in new[] { (-30f, -34f, 7f), (34f, -28f, 9f), (-6f, -44f, 5f), (22f, -66f, 5f) })
                paper.Lay(Shape.Circle(x, y, size), Hue.Of("#A9E6C4"), 0, 1);
            paper.Flat(Shape.Blob("-50,-76 -38,-92 -30,-88 -42,-66 -46,-30 -54,-34"), SKColors.White.Fade(0.6f));
        }
        paper.Lay(Shape.Box(-27, -50, 54, 36, 3), Hue.Of("#FFF8E4"), 3);
        paper.Write("夢", 0, -22, 28, body, 0.5f, true);
        paper.Lay(Shape.Box(-19, -140, 38, 8, 3), Stock.Gold, 3);
        People.Shiori.Butterfly(paper, 0, -162, 0.84f, -6, Hue.Of("#F6A8C4"), body);
    }

    static void Bottle(Paper paper, float x, float y, float size, SKColor color, int kind)
    {
        using (paper.At(x, y, size))
        {
            // Any kind other than 0 and 1 gives the square bottle.
            using var glass = kind switch
            {
                0 => Shape.Blob("-9,-70! 9,-70! 10,-52 26,-38 26,0! -26,0! -26,-38 -10,-52"),
                1 => Shape.Blob("-8,-62! 8,-62! 9,-46 30,-24 20,0! -20,0! -30,-24 -9,-46"),
                _ => Shape.Box(-21, -56, 42, 56, 7),
            };
            paper.Lay(glass, color, 4, light: 0.34f);
            // The square glass ends at -56, lower than the others, so its cork starts at -66 and
            // reaches 2 into the glass.
            paper.Lay(Shape.Box(-11, kind == 2 ? -66 : -76, 22, 12, 3), Hue.Of("#C98A5C"), 2);
            paper.Lay(Shape.Box(-14, -30, 28, 17, 2), Hue.Of("#FFF8E4"), 1);
            paper.Flat(Shape.Box(-19, -40, 4, 30, 2), SKColors.White.Fade(0.55f));
        }
    }
}
