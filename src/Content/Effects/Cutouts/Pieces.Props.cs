/*
 * Draws the stage props that single skills bring on, from fans and lanterns to animals, masks and
 * signs. Each Piece holds a lambda that builds its prop from simple shapes, back to front: what
 * hangs behind or has a raw end comes first, and the part that hides it follows. Repeated parts
 * are made by loops or by Around, and loops that alternate colours or sides work this out from the
 * counter. Clock is the only one here with several pages. Sizes and Hoop come from the shared
 * class.
 */
using Orvane.Content.Pictures;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Effects;

/// <summary>Things from the theatre's store that single skills bring on.</summary>
static partial class Pieces
{
    public static readonly Piece Fan = new(
        nameof(Fan),
        352,
        c =>
        {
            // Nine ribs fan out from 0,52 at -64 to 64 degrees. A blade is a little over 16
            // degrees wide seen from there, just enough to close the gap to the next, so the step
            // and the corners belong together. The colours alternate, and both outer blades get
            // the main ink.
            for (int i = 0; i < 9; i++)
                c.At(0, 52, 1, i * 16 - 64, rib =>
                    rib.Rimmed(Box(-2, -50, 4, 56), Hue.Wood)
                        .Rimmed(Corners(-6, -40, -15, -104, 15, -104, 6, -40), i % 2 == 0 ? c.Ink.Main : Stock.Gold)
                );
            // The gilt rivet sits on the point the ribs turn around and covers their feet, so it
            // must follow the loop.
            c.Light(Flower(0, -22, 20)).Gilt(Circle(0, 52, 6));
        },
        Height: 130
    );

    /// <summary>
    /// The far wing, the body and the near wing are painted in this order, so the body passes
    /// between the wings.
    /// </summary>
    public static readonly Piece Crane = new(
        nameof(Crane),
        MIDDLE,
        c =>
            c.Pale(Corners(-10, 30, 20, -78, 36, 24))
                .Main(Corners(-96, -34, -22, 20, 30, 20, 66, -48, 96, -22, 72, -28, 44, 50, 0, 66, -36, 48))
                .Pale(Corners(-30, 40, -52, -74, 28, 36)),
        Height: 170
    );

    public static readonly Piece Bird = new(nameof(Bird), 320, c =>
    {
        // Everything in this loop is drawn for the right side and flipped by side; body, beak and
        // eye follow later and cover the seam.
        foreach (int side in new[] { -1, 1 })
        {
            c.Main(Strip.Of("0,20 14,50 10,74 30,92", 4, 8, 7, 0).Scaled(side, 1));
            // Five feathers at -38, -23, -8, 7 and 22 degrees, shrinking in length from 1 to 0.6.
            // The flip comes after the turn, so that the left wing spreads as the true mirror of
            // the right; flipped first, both would turn the same way round.
            for (int i = 0; i < 5; i++)
                c.Rimmed(
                    Blob("6,0! 50,-14 98,-8! 52,6").Scaled(1 - i * 0.1f, 1).Turned(i * 15 - 38).Scaled(side, 1),
                    i % 2 == 0 ? c.Ink.Main : Stock.Gold
                );
        }
        c.Pale(Strip.Of("0,20 0,60 0,98", 4, 9, 0)).Printed(Blob("0,-52 10,-38 8,-22 16,0 0,40! -16,0 -8,-22 -10,-38"));
        c.Gilt(Corners(-8, -46, -24, -38, -8, -35)).Gilt(Corners(-2, -50, 6, -72, 8, -56, 20, -62, 8, -44)).Dark(Circle(-2, -42, 2.4f));
    });

    public static readonly Piece Feather = new(
        nameof(Feather),
        96,
        c => c.Main(Blob("-96,0! -40,-34! -34,-20! 0,-36 60,-16 70,0! 50,20 -20,32")).Light(Strip.Of("-76,0 0,-4 98,4", 0, 5, 3)),
        Height: 100
    );

    /// <summary>
    /// The tail goes under the body. The pupil lies 2 to the right of the white of the eye, so the
    /// fish looks ahead.
    /// </summary>
    public static readonly Piece Fish = new(
        nameof(Fish),
        256,
        c =>
            c.Main(Blob("-40,0! -72,-40 -98,-38! -84,0! -98,38! -72,40"))
                .Printed(Blob("-56,0! 0,-34 56,-38 96,0 56,36 0,30"))
                .Light(Blob("-20,18! 40,10 90,12! 56,35 10,31"))
                .Pale(Blob("30,12! 0,44! 26,38"))
                .Light(Circle(68, -10, 8))
                .Dark(Circle(70, -10, 4)),
        Height: 110
    );

    /// <summary>
    /// The loop at the top reaches down to y -60, and the body, which starts at -68, covers its
    /// lower end.
    /// </summary>
    public static readonly Piece Bell = new(nameof(Bell), 224, c =>
        c.Main(Hoop(18, 7).Moved(0, -78))
            .Printed(Blob("0,-68 44,-52 56,20 74,70! -74,70! -56,20 -44,-52"))
            .Rimmed(Box(-78, 64, 156, 18, 8), Stock.Gold)
            .Light(Box(-52, -14, 104, 7, 3))
            .Light(Flower(0, 28, 20, 8))
    );

    /// <summary>
    /// The studs lie between radius 79 and 89, on the band left free between the skin at 70 and the
    /// rim at 94.
    /// </summary>
    public static readonly Piece Drum = new(nameof(Drum), 192, c =>
        c.Main(Circle(0, 0, 94))
            .Around(14, stud => stud.Gilt(Circle(84, 0, 5)))
            .Pale(Circle(0, 0, 70))
            .Around(3, comma => comma.Dark(Join(Circle(0, -26, 19), Strip.Of("0,-30 32,-32 52,0 44,30", 15, 11, 5, 0))))
    );

    /// <summary>
    /// The golden corners start at 64, inside the cushion's own corners at 72, and are painted
    /// first so that the cushion covers where they begin.
    /// </summary>
    public static readonly Piece Cushion = new(nameof(Cushion), MIDDLE, c =>
        c.Around(4, corner => corner.Rimmed(Corners(64, 64, 96, 80, 80, 96), Stock.Gold))
            .Printed(Blob("-72,-72! 0,-80 72,-72! 80,0 72,72! 0,80 -72,72! -80,0"))
            .Light(Star(0, 0, 20, 4, 0.3f))
    );

    /// <summary>
    /// The shaft runs from -320 to 320, and the golden blocks are laid over both ends. The rope and
    /// its paper come last because they hang in front.
    /// </summary>
    public static readonly Piece Pillar = new(
        nameof(Pillar),
        MIDDLE,
        c =>
            c.Printed(Box(-58, -320, 116, 640, 8))
                .Light(Box(-44, -280, 16, 560, 6))
                .Rimmed(Box(-92, -330, 184, 56, 10), Stock.Gold)
                .Rimmed(Box(-80, 280, 160, 50, 10), Stock.Gold)
                .Rimmed(Strip.Of("-70,-130 0,-106 70,-130", 13, 18, 13), Hue.Card)
                .Pale(Corners(-12, -96, 22, -96, 10, -54, 34, -54, 14, 10, -14, 10, 0, -30, -24, -30)),
        Height: 680
    );

    public static readonly Piece Curtain = new(
        nameof(Curtain),
        384,
        c =>
        {
            // Ten strips from x -100 to 80, each 20 wide, fill the width exactly. Those at -80,
            // -40, 0, 40 and 80 are patterned and the others dark; below zero the remainder is
            // -20, which is also not 0, so the colours keep alternating across the middle.
            for (int x = -100; x < 100; x += 20)
                c.Rimmed(
                        Box(x, -150, 20, 292, 8),
                        x % 40 == 0 ? Stock.Printed(c.Ink.Main, c.Ink.Pattern, null, 0.3f) : c.Ink.Main.Shade(0.3f)
                    )
                    .Gilt(Corners(x, 126, x + 20, 126, x + 20, 138, x + 10, 150, x, 138));
            // The crest spans several strips, so it can only be painted once all of them hang.
            c.Gilt(Hoop(34, 4)).Gilt(Flower(0, 0, 25));
        },
        Height: 310
    );

    /// <summary>
    /// The dark caps reach from 88 to 116 above and below and so cover the ends of the oval at 96.
    /// </summary>
    public static readonly Piece Lantern = new(
        nameof(Lantern),
        96,
        c =>
            c.Main(Oval(0, 0, 84, 96))
                .Light(Oval(0, 0, 46, 84))
                .Line("-78,-34 0,-26 78,-34", 4)
                .Line("-78,34 0,42 78,34", 4)
                .Dark(Box(-40, -116, 80, 28, 6))
                .Dark(Box(-40, 88, 80, 28, 6)),
        Height: 260
    );

    /// <summary>
    /// The two triangles of a vane share the edge from 0,0 to 48,-48, which reads as the fold of
    /// the paper.
    /// </summary>
    public static readonly Piece Pinwheel = new(nameof(Pinwheel), MIDDLE, c =>
        c.Around(4, vane => vane.Main(Corners(0, 0, 0, -96, 48, -48)).Pale(Corners(0, 0, 48, -48, 48, 0))).Gilt(Circle(0, 0, 11))
    );

    public static readonly Piece Cog = new(nameof(Cog), MIDDLE, c => c.Main(Gear(0, 0, 92)).Light(Hoop(54, 9)));

    public static readonly Piece Clock = new(
        nameof(Clock),
        224,
        c =>
        {
            // The marks end at 76, leaving a gap to the golden ring, which begins at 82.
            c.Rimmed(Hoop(96, 14), Stock.Gold).Around(12, mark => mark.Pale(Box(62, -3, 14, 6)));
            // The hand is drawn pointing up and turned by -270, -180, -90 and 0, so it moves a
            // quarter turn per page and stands upright on the last one. The hub covers its foot.
            c.At(0, 0, 1, c.Page * 90 - 270, hand => hand.Main(Corners(-8, 10, 0, -72, 8, 10))).Gilt(Circle(0, 0, 10));
        },
        Pages: 4
    );

    public static readonly Piece Heart = new(nameof(Heart), 96, c =>
        c.Main(Blob("0,84! -84,6 -74,-56 -32,-68 0,-32! 32,-68 74,-56 84,6")).Light(Oval(-44, -30, 18, 12).Turned(-40, -44, -30))
    );

    public static readonly Piece Note = new(nameof(Note), 96, c =>
        c.Main(Join(Oval(-28, 58, 40, 30), Box(-2, -90, 14, 148), Blob("4,-92! 40,-54 70,-30 60,14! 44,-26 4,-44!")))
            .Light(Oval(-38, 50, 15, 8))
    );

    /// <summary>
    /// This is a picture of a sheet of paper and has nothing to do with c.Page, the number of the
    /// picture being drawn. The outline leaves out the upper right corner, and the coloured
    /// triangle fills part of the gap as the fold.
    /// </summary>
    public static readonly Piece Page = new(nameof(Page), 96, c =>
        c.Pale(Corners(-66, -88, 36, -88, 66, -58, 66, 88, -66, 88))
            .Main(Corners(36, -88, 66, -58, 36, -58))
            .Line("26,-40 26,64", 7)
            .Line("-6,-62 -6,40", 7)
            .Line("-38,-62 -38,0", 7)
    );

    /// <summary>
    /// Horns, cheeks and brows are written out for both sides, so a change on the left needs the
    /// same change with the sign of x turned on the right.
    /// </summary>
    public static readonly Piece Mask = new(nameof(Mask), 192, c =>
        c.Pale(Blob("-66,-96! -26,-52! 26,-52! 66,-96! 76,0 40,58 0,94! -40,58 -76,0"))
            .Inside(Corners(-60, -74, -38, -48, -62, -34), c.Ink.Main)
            .Inside(Corners(60, -74, 38, -48, 62, -34), c.Ink.Main)
            .Inside(Blob("0,-44! 10,-22 0,-6! -10,-22"), c.Ink.Main)
            .Line("-54,-4 -34,2 -18,18", 7)
            .Line("54,-4 34,2 18,18", 7)
            .Dark(Oval(0, 76, 10, 7))
    );

    public static readonly Piece Thorns = new(
        nameof(Thorns),
        96,
        c =>
        {
            // Thorns grow at y -130, -60, 10, 80 and 150 and point right, left, right, left,
            // right. The remainder picks out 10 and 150; -130 needs its own test because C# keeps
            // the sign, so -130 % 140 is -130 and not 10.
            for (int y = -130; y < 200; y += 70)
                c.Pale(Corners(0, y, y % 140 == 10 || y == -130 ? 84 : -84, y - 44, 0, y + 44));
            // The stem comes after the thorns and hides their roots at x 0. It thins from 28 at
            // the bottom to nothing at the top.
            c.Main(Strip.Of("0,226 -26,110 22,0 -22,-110 30,-226", 28, 25, 20, 14, 0));
        },
        Height: 480
    );

    public static readonly Piece Chevron = new(nameof(Chevron), 96, c =>
        c.Main(Corners(0, -80, 84, 10, 84, 70, 0, -10, -84, 70, -84, 10)).Light(Corners(0, -62, 70, 14, 70, 30, 0, -42, -70, 30, -70, 14))
    );

    /// <summary>The sign of a hot spring.</summary>
    public static readonly Piece Steam = new(nameof(Steam), 192, c =>
    {
        // The hole starts at y 4, above the outer oval's top at 8, so it cuts through the rim and
        // leaves a bowl that is open at the top and thick at the bottom.
        c.Main(Oval(0, 50, 92, 42).Without(Oval(0, 38, 72, 34)));
        // The outer plumes are lowered by 40 / 5 = 8, so the middle one stands highest.
        foreach (int x in new[] { -40, 0, 40 })
            c.Pale(Strip.Of("0,50 12,16 -10,-34 6,-82", 3, 10, 9, 0).Moved(x, Math.Abs(x) / 5f));
    });
}
