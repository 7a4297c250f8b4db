/*
 * Paints three enemy pictures, each held as a Creature made from a few numbers and a callback that
 * draws on a Paper. Later strokes cover earlier ones, so the callbacks work from back to front:
 * limbs first, then the body, its surface detail and the face. Negative y is up, and the feet
 * stand at y 0. Detail that would spill over a body is drawn in a using scope opened by Within on
 * its outline, while At opens a scope with local coordinates. Ball is the factory behind the first
 * creature; Scrap and Flat draw the pieces that the other two repeat.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>What the theatre threw away.</summary>
static class WastePaper
{
    /// <summary>
    /// Static initialisers run from top to bottom, and Crumple hands both colours to Ball during
    /// its own initialisation, so this declaration has to stay above it; further down, Ball would
    /// receive default colours.
    /// </summary>
    static readonly SKColor page = Hue.Of("#FFF6E0"),
        plum = Hue.Of("#5A3566");

    /// <summary>A crumpled manuscript with an eye in its deepest fold.</summary>
    public static readonly Creature Crumple = Ball(page, plum, Hue.Of("#E2574C"), "没");

    /// <summary>
    /// The callback captures all four arguments, so another ball can share this geometry with its
    /// own colours and stamp. The facet tints are derived from sheet and follow whatever colour is
    /// passed.
    /// </summary>
    public static Creature Ball(SKColor sheet, SKColor fold, SKColor iris, string stamp) => new(180, new(8, -82), 70, paper =>
        {
            foreach (float x in new[] { -28f, 30 })
            {
                paper.Lay(Strip.Of([new(x, -34), new(x + 2, -8)], [6, 5]), fold, 3);
                paper.Lay(Shape.Blob($"{x - 12},0! {x - 10},-14 {x + 6},-17 {x + 20},-4 {x + 18},0!"), Hue.Scarlet, 3);
            }
            // Kept in a variable because the same outline is needed twice, once to lay the ball
            // and once to bound its facets; the using declaration holds it until the callback
            // ends.
            using var ball = Shape.Corners(
                -66,
                -34,
                -78,
                -74,
                -62,
                -112,
                -26,
                -142,
                16,
                -146,
                54,
                -128,
                76,
                -88,
                70,
                -46,
                36,
                -20,
                -14,
                -14,
                -44,
                -18
            );
            paper.Lay(ball, sheet, 8);
            var script = Stock.Printed(sheet, Pattern.Script, Hue.Of("#8E7A9C"), 0.62f);
            // Two facets reach x 84 and 90 while the ball ends at 76, so they are drawn inside its
            // outline. Moving one out of this scope would let it stick out at the right.
            using (paper.Within(ball))
            {
                paper.Lay(Shape.Corners(-78, -74, -62, -112, -26, -142, -18, -104, -44, -70), script, 3);
                paper.Lay(Shape.Corners(-26, -142, 16, -146, 54, -128, 30, -104, -18, -104), sheet.Shade(0.04f), 4);
                paper.Lay(Shape.Corners(-66, -34, -78, -74, -44, -70, -20, -40, -44, -12), sheet.Mix(Hue.Apricot, 0.36f), 4);
                // The with expression makes a changed copy, so this facet keeps the printed script
                // on a warmer ground and script itself stays as it was.
                paper.Lay(Shape.Corners(-44, -12, -20, -40, 30, -38, 40, -14), script with { Color = sheet.Mix(Hue.Apricot, 0.2f) }, 4);
                paper.Lay(Shape.Corners(30, -38, 58, -64, 84, -60, 60, -18, 36, -12), sheet.Mix(Hue.Rose, 0.34f), 4);
                paper.Lay(Shape.Corners(54, -128, 90, -88, 58, -64, 46, -98), sheet.Mix(Hue.Apricot, 0.26f), 4);
            }
            paper.Lay(Shape.Corners(-34, -84, -8, -112, 40, -112, 64, -78, 38, -46, -10, -44), fold, 2);
            paper.Eye(18, -78, 23, iris, 0.26f);
            // Has to follow the eye: the lower edge of this flap runs near y -91 above the eye's
            // centre at -78, so the paper hangs over the top of the eye like a lid.
            paper.Lay(Shape.Corners(-42, -90, -8, -120, 44, -118, 70, -84, 40, -92, -4, -90), sheet.Lit(0.3f), 5);
            paper.Write(stamp, -56, -86, 24, Hue.Crimson, 0.5f, true);
        });

    /// <summary>A laughing imp of confetti that keeps falling apart.</summary>
    public static readonly Creature Confetti = new(204, new(4, -118), 66, paper =>
    {
        // Created inside the callback from a constant, so each run starts from the same state. The
        // loops and Scrap draw from this one object in turn, so adding, removing or reordering a
        // call shifts what later scraps receive.
        var chance = new Chance(102);
        SKColor[] colors = [Hue.Scarlet, Hue.Gold, Hue.Jade, Hue.Sky, Hue.Rose, Hue.Cream, Hue.Violet];
        using var arms = Strip.Of("-92,-132 -62,-92 0,-84 62,-92 90,-140", 9, 13, 16, 13, 9);
        using var body = Shape.Blob(
            "-46,-112 -52,-152! -34,-138 0,-144 34,-138 54,-154! 46,-112 42,-76 52,-40 26,-8 -6,-2! 14,-22 -14,-34 -44,-66"
        );
        // Merging arms and body into one outline avoids a seam where they overlap and gives the
        // scraps a single region to fill.
        using var whole = arms.Op(body, SKPathOp.Union);
        paper.Lay(whole, Hue.Of("#6A4A9C"), 6);
        // A grid of 15 by 15 scraps covers the figure. Columns are 13.5 apart from x -94 to 95,
        // and odd rows move right by 7, about half a column, so the scraps interlock. Rows run
        // from y -156 to 5.
        using (paper.Within(whole))
            for (int row = 0; row < 15; row++)
            for (int column = 0; column < 15; column++)
                Scrap(column * 13.5f - 94 + row % 2 * 7 + chance.Between(-2, 2), -156 + row * 11.5f, chance.Between(6, 9));
        // These scraps lie outside the Within scope, so they can leave the figure. They scatter
        // around an ellipse centred on (0, -84) with radii 92 and 76; angle 0 with far 1, for
        // example, lands on (92, -84).
        for (int i = 0; i < 15; i++)
        {
            float angle = chance.Between(0, MathF.Tau),
                far = chance.Between(0.7f, 1.02f);
            Scrap(MathF.Cos(angle) * 92 * far, -84 + MathF.Sin(angle) * 76 * far, chance.Between(6, 9));
        }
        // The face comes after all the scraps, since any scrap laid later could cover an eye or
        // the mouth.
        using var mask = Shape.Blob("-36,-118 -32,-138 0,-140 32,-138 38,-118 30,-92 0,-80 -30,-92");
        paper.Lay(mask, plum.Shade(0.2f), 4);
        paper.Lay(Shape.Blob("-28,-114! -18,-130 -4,-116! -16,-120"), Hue.Of("#FFE05A"), 1);
        paper.Lay(Shape.Blob("6,-116! 20,-131 32,-114! 19,-120"), Hue.Of("#FFE05A"), 1);
        paper.Lay(Shape.Blob("-26,-106! 2,-102 32,-107! 24,-88 2,-83 -18,-89"), Hue.Cream, 1);
        // The lines use the colour of the mask, so they read as gaps between teeth in the cream
        // mouth.
        foreach (float x in new[] { -12f, 2, 16 })
            paper.Line(Shape.Curve($"{x},-104 {x},-85"), plum.Shade(0.2f), 2.4f);

        // Shapes are given in units of about 1 and enlarged by size through At, so the box of 2 by
        // 1.6 becomes 12 by 9.6 at size 6. The turn, the shape and the colour are drawn from
        // chance in that order.
        void Scrap(float x, float y, float size)
        {
            using (paper.At(x, y, size, chance.Between(0, 90)))
                paper.Lay(
                    chance.Is(0.7f) ? Shape.Box(-1, -0.8f, 2, 1.6f) : Shape.Corners(-1, 0.9f, 0, -1.1f, 1, 0.9f),
                    chance.Pick(colors),
                    0.25f,
                    0.1f
                );
        }
    });

    /// <summary>A boar of painted flats, with a torn curtain for a mane.</summary>
    public static readonly Creature SceneryEater = new(420, new(104, -118), 104, paper =>
    {
        SKColor wood = Hue.Of("#8A5238"),
            dark = Hue.Of("#4A2A44");
        // The pair at -118 and 62 is shaded and comes first, so the pair 36 further right overlaps
        // it and looks nearer. The stripes add 0.16 to the leg's own shade, which keeps them
        // visible on both pairs.
        foreach (var (x, shade) in new[] { (-118f, 0.3f), (62f, 0.3f), (-82f, 0f), (98f, 0f) })
        {
            paper.Lay(
                Shape.Blob($"{x - 24},-104! {x + 28},-104! {x + 17},-14! {x - 14},-14!"),
                Stock.Printed(wood.Shade(shade), Pattern.Stripes, wood.Shade(shade + 0.16f)),
                6
            );
            paper.Lay(Shape.Blob($"{x - 17},0! {x - 15},-20 {x + 18},-20 {x + 21},0!"), dark, 4);
        }
        paper.Lay(Strip.Of("-160,-150 -194,-172 -200,-212", 7, 6, 3), Hue.Crimson, 4);
        using var body = Shape.Blob(
            "-170,-92 -178,-160 -142,-226 -70,-262! -6,-270 62,-236! 130,-196 178,-140 196,-88! 176,-52 112,-44 60,-66 -20,-50 -120,-54"
        );
        paper.Lay(body, wood, 10);
        using (paper.Within(body))
        {
            // Flat restores the coordinates before it returns, so the motifs that follow are
            // placed in the creature's own space. Each motif must precede the next Flat, because
            // neighbouring panels may overlap.
            Flat(paper, -130, -160, -10, 104, 170, Hue.Of("#8FD0DC"), wood);
            paper.Lay(Shape.Blob("-176,-74! -150,-140 -118,-112! -92,-150 -66,-96! -70,-60!"), Hue.Jade, 5);
            paper.Lay(Shape.Circle(-142, -196, 17), Hue.Gold, 3);
            Flat(paper, -44, -170, 6, 92, 190, Hue.Of("#F2B765"), wood);
            paper.Lay(Shape.Blob("-68,-84! -66,-160 -40,-186 -14,-162 -10,-78!"), Hue.Of("#B8434A"), 5);
            paper.Lay(Shape.Circle(-24, -128, 6), Stock.Gold, 2);
            Flat(paper, 52, -150, -7, 96, 190, Hue.Of("#C7608A"), wood);
            // Three flowers fill the first row and two the second: i % 3 picks the column and the
            // integer division i / 3 the row, so i = 4 gives (52, -138).
            for (int i = 0; i < 5; i++)
                paper.Lay(Shape.Flower(20 + i % 3 * 32, -182 + i / 3 * 44, 13), Hue.Of("#FFD3DA"), 2);
        }
        // The head is a door of its own.
        paper.Lay(
            Shape.Blob("60,-212! 128,-206 186,-146 206,-96! 200,-58 150,-44 92,-56 66,-96 56,-150"),
            Stock.Printed(wood.Lit(0.14f), Pattern.Stripes, wood, 1.2f),
            9
        );
        paper.Lay(Shape.Oval(188, -88, 21, 29), Hue.Of("#E89A8C"), 5);
        foreach (float x in new[] { 183f, 196 })
            paper.Flat(Shape.Oval(x, -90, 4, 8), dark);
        foreach (var (x, y, size) in new[] { (156f, -56f, 1f), (112f, -54f, 0.85f) })
            using (paper.At(x, y, size))
                paper.Lay(Shape.Blob("-15,10! 8,14 34,-18 32,-74! 12,-34 -18,-18"), Hue.Cream, 4);
        paper.Eye(122, -138, 16, Hue.Of("#F2B93F"), 0.3f);
        paper.Lid(122, -138, 18, 22, dark);
        paper.Lay(Shape.Blob("54,-196! 62,-252 96,-262! 104,-222 92,-190"), wood.Shade(0.2f), 6);
        // The sine argument runs from 1/3 to 8/3, below pi, so the lift stays positive and the
        // bristles follow the arch of the back. They precede the mane, which covers their roots.
        for (int i = 0; i < 8; i++)
            paper.Lay(
                Strip.Of(
                    [new(70 - i * 28, -226 - MathF.Sin((i + 1) / 9f * 3) * 40), new(56 - i * 30, -262 - MathF.Sin((i + 1) / 9f * 3) * 36)],
                    [4, 3]
                ),
                Stock.Silver,
                2
            );
        for (int i = 0; i < 9; i++)
        {
            // Tufts go from right to left, 25 apart, so each overlaps the one before it. The first
            // has y near -227, and the sine lifts the middle ones to about -258.
            float x = 82 - i * 25,
                y = -212 - MathF.Sin((i + 1) / 9f * 3) * 46;
            paper.Lay(
                Strip.Of([new(x, y + 40), new(x - 12, y + 2), new(x - 34, y - 18 - i % 2 * 10)], [19, 17, 0]),
                Stock.Printed(i % 2 == 0 ? Hue.Crimson : Hue.Of("#D8505A"), Pattern.Waves, scale: 0.7f),
                5
            );
        }
    }) { Zoom = 0.94f };

    /// <summary>
    /// Both boxes are centred on the local origin, so the panel turns about (x, y). The inner box
    /// is inset by 7 on each side, leaving a frame: 104 by 170 holds a picture of 90 by 156. Width
    /// and height must exceed 14.
    /// </summary>
    static void Flat(Paper paper, float x, float y, float turn, float width, float height, SKColor color, SKColor frame)
    {
        using (paper.At(x, y, 1, turn))
        {
            paper.Lay(Shape.Box(-width / 2, -height / 2, width, height), frame.Shade(0.25f), 5);
            paper.Lay(Shape.Box(-width / 2 + 7, -height / 2 + 7, width - 14, height - 14), color, 2);
        }
    }
}
