/*
 * Draws the pictures for fire, water, ice, earth, wind, plants, light and darkness. Each Piece
 * paints through c when its lambda is called, taking the caller's inks for most surfaces and fixed
 * colours such as gold for a few. The layers go from back to front, with highlights and faces
 * last. Flame and Bolt have several pages and bend or mirror one outline by c.Page instead of
 * holding separate drawings. The sizes and Hoop are shared with the rest of the class.
 */
using Orvane.Content.Pictures;
using SkiaSharp;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Effects;

/// <summary>Fire, water, earth, wind, light and dark: each has shapes of its own.</summary>
static partial class Pieces
{
    public static readonly Piece Flame = new(
        nameof(Flame),
        MIDDLE,
        c =>
        {
            // Gives -16, 0 and 16 on the three pages. All are even, so the halves below are exact
            // and the text holds whole numbers only.
            int sway = c.Page * 16 - 16;
            // The foot stays still while the tongues move. On page 0 the tip stands at x -16, the
            // right tongue at 54,-70 and the left one at -66,-20; on page 2 they are at 16, at
            // 70,-38 and at -50,-52. One side tongue thus rises as the other sinks.
            var shape = Blob(
                $"{sway},-126! {26 - sway / 2},-62 34,-14! {62 + sway / 2},{-54 + sway}! 80,50 44,112 0,124 -48,110 -80,48 {-58 + sway / 2},{-36 - sway}! -36,0! {-26 - sway / 2},-60"
            );
            // The inner flame is mirrored by its negative scale, so it leans against the outer
            // one. Both inner layers shrink towards a point near the foot, 112 and 108, and so
            // stay at the bottom: the tips lie at about y -50 and 19, under the outer one at -126.
            c.Main(shape)
                .Inside(shape.Scaled(-0.68f, 0.68f, 0, 112), c.Ink.Main.Mix(c.Ink.Light, 0.55f))
                .Light(shape.Scaled(0.38f, 0.38f, 0, 108));
        },
        Height: 270,
        Pages: 3
    );

    /// <summary>
    /// Lies on its side, with the point to the left and the round end to the right; a caller that
    /// wants it to fall has to turn it.
    /// </summary>
    public static readonly Piece Drop = new(
        nameof(Drop),
        96,
        c => c.Main(Blob("-96,0! 20,-46 70,-40 92,0 70,40 20,46")).Light(Oval(52, -14, 20, 11)),
        Height: 130
    );

    public static readonly Piece Bubble = new(nameof(Bubble), SMALL, c =>
        c.Main(Hoop(84, 16)).Light(Oval(-26, -28, 22, 15).Turned(-40, -26, -28))
    );

    /// <summary>Breaks to the left.</summary>
    public static readonly Piece Wave = new(nameof(Wave), LARGE, c =>
        c.Printed(Blob("-96,88! -36,62 -12,14 -30,-22 -70,-18! -58,-66 -4,-84 56,-48 84,24 98,88!"))
            .Pale(Blob("-84,-4! -82,-56 -44,-88 10,-92 52,-60! 18,-66 14,-48! -6,-62 -18,-38! -34,-54 -46,-24! -62,-40"))
            .Light(Strip.Of("-40,80 6,50 22,0 8,-34", 0, 5, 5, 0))
            .Light(Strip.Of("10,82 44,44 52,-6 40,-36", 0, 4, 4, 0))
    );

    /// <summary>
    /// The light facet shares the top, the left side and the lower left corner with the whole
    /// crystal, so the two edges match. Change those points in both.
    /// </summary>
    public static readonly Piece Crystal = new(
        nameof(Crystal),
        96,
        c => c.Main(Corners(0, -210, 76, -80, 52, 206, -52, 206, -76, -80)).Light(Corners(0, -210, 8, -60, -4, 206, -52, 206, -76, -80)),
        Height: 440
    );

    /// <summary>
    /// The star comes after the arms to cover the middle, where they all begin.
    /// </summary>
    public static readonly Piece Flake = new(nameof(Flake), 96, c =>
        c.Around(6, arm => arm.Pale(Join(Box(0, -7, 92, 14, 7), Corners(44, 0, 70, -30, 78, -22, 60, 0, 78, 22, 70, 30))))
            .Main(Star(0, 0, 30, 6, 0.8f))
    );

    /// <summary>
    /// The lit and the shaded face reuse corners of the outline, so that they end exactly at its
    /// edge. A corner that is moved must be moved in each list that names it.
    /// </summary>
    public static readonly Piece Rock = new(nameof(Rock), MIDDLE, c =>
        c.Main(Corners(-88, -10, -46, -74, 34, -84, 88, -22, 72, 58, 4, 86, -66, 60))
            .Light(Corners(-88, -10, -46, -74, 34, -84, 16, -34, -40, -8))
            .Inside(Corners(88, -22, 72, 58, 4, 86, 30, 16), c.Ink.Main.Shade(0.3f))
    );

    /// <summary>
    /// The snow cap starts from the same two summit corners as the mountain, -22,-70 and 22,-70,
    /// and ends in a ragged edge below.
    /// </summary>
    public static readonly Piece Mountain = new(
        nameof(Mountain),
        LARGE,
        c =>
            c.Printed(Blob("-100,72! -52,10 -22,-70! 22,-70! 52,10 100,72!"))
                .Pale(Corners(-22, -70, 22, -70, 38, -20, 20, -34, 10, -12, -4, -34, -20, -14, -24, -34, -38, -20)),
        Height: 160
    );

    /// <summary>Strikes from its top to its bottom.</summary>
    public static readonly Piece Bolt = new(
        nameof(Bolt),
        MIDDLE,
        c =>
        {
            // The factor 1 - 2 * c.Page is 1 on page 0 and -1 on page 1, so the second page is the
            // first one mirrored. It works for these two pages only: a third would stretch the
            // bolt to three times its width.
            var shape = Corners(-20, -330, 84, -330, 22, -130, 78, -140, 4, 80, 50, 66, -10, 330, -4, 140, -60, 156, -8, -60, -78, -44)
                .Scaled(1 - 2 * c.Page, 1);
            // The core is made from the mirrored shape, so it follows the bolt on both pages; it
            // loses far more width than height, which keeps it slim and nearly full length.
            c.Main(shape).Light(shape.Scaled(0.42f, 0.94f));
        },
        Height: 680,
        Pages: 2
    );

    public static readonly Piece Gust = new(nameof(Gust), 224, c =>
        c.Around(3, arm =>
            arm.Main(Strip.Of("6,-8 30,4 22,42 -24,56 -70,22 -82,-44", 0, 5, 9, 12, 9, 0))
                .Light(Strip.Of("22,42 -24,57 -70,24 -80,-20", 0, 4, 3, 0))
        )
    );

    /// <summary>
    /// The light part leaves out the last knot and closes straight from tip to tip, which lights
    /// the upper half and makes the edge look like the leaf's middle rib.
    /// </summary>
    public static readonly Piece Foliage = new(
        nameof(Foliage),
        SMALL,
        c => c.Main(Blob("-92,0! -10,-48 92,0! -10,48")).Light(Blob("-92,0! -10,-48 92,0!")),
        Height: 130
    );

    public static readonly Piece Blossom = new(nameof(Blossom), MIDDLE, c =>
        c.Main(Flower(0, 0, 94)).Light(Flower(0, 0, 52, 5, 36)).Gilt(Circle(0, 0, 14))
    );

    public static readonly Piece Starlet = new(nameof(Starlet), 96, c => c.Main(Star(0, 4, 92)).Light(Star(0, 4, 48)));

    /// <summary>
    /// Twelve rays stand 30 degrees apart, so the small pale ones, turned by 15, fall halfway
    /// between them. At a scale of 0.74 they end at 74, well short of the long ones at 100.
    /// </summary>
    public static readonly Piece Rays = new(nameof(Rays), LARGE, c =>
        c.Around(12, ray =>
            ray.Main(Corners(20, 0, 84, -8, 100, 0, 84, 8)).At(0, 0, 0.74f, 15, small => small.Pale(Corners(30, 0, 84, -6, 100, 0, 84, 6)))
        )
    );

    /// <summary>
    /// The rays begin at radius 52, inside the disc of 60, which is painted after them and hides
    /// their roots. The face has to come last of all.
    /// </summary>
    public static readonly Piece Sun = new(nameof(Sun), 384, c =>
        c.Around(14, ray => ray.Rimmed(Blob("52,-14! 76,-12 99,-14! 82,4 52,14!"), Stock.Gold))
            .Printed(Circle(0, 0, 60))
            .Light(Circle(0, 0, 42))
            .Line("-28,-6 -18,0 -8,-6", 3)
            .Line("8,-6 18,0 28,-6", 3)
            .Inside(Oval(0, 20, 8, 5), Hue.Crimson)
    );

    /// <summary>
    /// The second circle is smaller and set off to the upper right, which leaves a sickle open to
    /// that side; the star sits in the opening.
    /// </summary>
    public static readonly Piece Moon = new(nameof(Moon), 256, c =>
        c.Pale(Circle(0, 0, 92).Without(Circle(34, -18, 78))).Main(Star(40, -14, 22))
    );

    public static readonly Piece Eye = new(
        nameof(Eye),
        224,
        c =>
            c.Main(Blob("-98,0! -44,-46! -40,-62! -18,-50! 0,-68! 18,-50! 40,-62! 44,-46! 98,0! 0,52"))
                .Light(Blob("-78,0! 0,-36 78,0! 0,38"))
                .Inside(Circle(0, 0, 32), Hue.Gold)
                .Dark(Oval(0, 0, 9, 28)),
        Height: 150
    );

    /// <summary>
    /// Eighteen knots, 20 degrees apart. The odd ones are notches at 46; the even ones reach 92 - i
    /// * 5 % 7 * 5, which gives 92, 77, 62, 82, 67, 87, 72, 92 and 77. The blot looks random but is
    /// always the same.
    /// </summary>
    public static readonly Piece Blot = new(nameof(Blot), 192, c =>
        c.Printed(Blob([.. Enumerable.Range(0, 18).Select(i => Knot.Around(0, 0, i % 2 == 1 ? 46 : 92 - i * 5 % 7 * 5, i * 20))]))
            .Dark(Circle(0, 0, 30))
            .Light(Oval(-12, -12, 9, 6))
    );

    /// <summary>Lies under whoever casts a spell.</summary>
    public static readonly Piece Seal = new(nameof(Seal), 224, c =>
        c.Main(Hoop(96, 9))
            .Pale(Star(0, 0, 84, 8, 0.72f).Without(Star(0, 0, 70, 8, 0.72f)))
            .Main(Flower(0, 0, 42, 8).Without(Circle(0, 0, 14)))
    );

    /// <summary>Thin paper that dims what lies behind it.</summary>
    public static readonly Piece Gauze = new(nameof(Gauze), 16, c =>
        c.Paper.Flat(Box(-120, -120, 240, 240), c.Ink.Dark.Shade(0.55f).Fade(0.78f))
    );

    /// <summary>A pillar of light that stands on its lower end.</summary>
    public static readonly Piece Beam = new(
        nameof(Beam),
        96,
        c =>
        {
            // The body is see-through and narrows from 184 at the top to 120 at the bottom.
            c.Inside(Corners(-92, -330, 92, -330, 60, 330, -60, 330), Stock.Glass(c.Ink.Main, 0.55f));
            // Both rims are full colour and go over the glass, so the pillar keeps a clear edge on
            // a bright stage.
            c.Main(Corners(-92, -330, -80, -330, -56, 330, -62, 330)).Main(Corners(92, -330, 80, -330, 56, 330, 62, 330));
            // The brighter core comes last, so its colour mixes with the body under it.
            c.Inside(Corners(-36, -330, 36, -330, 14, 330, -14, 330), Stock.Glass(c.Ink.Light, 0.75f));
        },
        Height: 680
    );
}
