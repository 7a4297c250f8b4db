/*
 * Draws the marks of weapons, teeth and claws, and missiles, as named pictures for battle effects.
 * A Piece here is a name, a size and a lambda that paints on c in the caller's inks; a Piece with
 * Pages holds several pictures, and c.Page tells the lambda which one is wanted. Chained calls
 * paint in order, so what comes later covers what came before. Shapes are given around 0,0 and run
 * from about -100 to 100 across, whatever the size. Hoop, Jagged and Crescent at the end build
 * outlines that several pictures share.
 */
using Orvane.Content.Pictures;
using SkiaSharp;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Effects;

/// <summary>The marks that weapons, teeth and claws leave, and what is shot.</summary>
static partial class Pieces
{
    /// <summary>
    /// Sizes for the second argument of a Piece, shared by the whole partial class. They don't
    /// change the drawing units: Spark is SMALL and Streak is LARGE, yet both reach from about -100
    /// to 100 or close to it.
    /// </summary>
    const int SMALL = 64,
        MIDDLE = 136,
        LARGE = 272;

    /// <summary>A slash from above that bulges to the left: it sweeps in, then thins out.</summary>
    public static readonly Piece Arc = new(
        nameof(Arc),
        256,
        c =>
        {
            // One row for each page, so the rows must stay as many as Pages; a missing row would
            // throw on the index. Page 0 covers only the upper half, page 1 the full arc at its
            // thickest, and from page 2 the tail runs after the head while the width falls from 20
            // to 5.
            var (tail, head, width) = new (float, float, float)[]
            {
                (0, 0.5f, 12),
                (0, 1, 22),
                (0.08f, 1, 20),
                (0.3f, 1, 11),
                (0.6f, 1, 5),
            }[c.Page];
            // The highlight starts and ends 0.04 inside the main crescent and is pushed outward by
            // 0.3 of the width. On page 1 its radius is 92 + 6.6 = 98.6 with a half width of 11,
            // so it ends at 109.6, still inside the main edge at 114.
            c.Main(Crescent(tail, head, 92, width)).Light(Crescent(tail + 0.04f, head - 0.04f, 92 + width * 0.3f, width * 0.5f));
            // A thin second cut inside the first. It is trimmed by 0.25 in all, so tail and head
            // must lie further apart than that: the last page, from 0.6 to 1, leaves 0.75 to 0.9.
            c.Main(Crescent(tail + 0.15f, head - 0.1f, 58, width * 0.2f));
        },
        Pages: 5
    );

    /// <summary>
    /// Height is in drawing units: 76 leaves 38 above and below the middle, and the two slivers
    /// beside the main streak reach only from -29 to 31.
    /// </summary>
    public static readonly Piece Streak = new(
        nameof(Streak),
        LARGE,
        c =>
            c.Main(Corners(-100, 0, 46, -17, 100, 0, 46, 17))
                .Light(Corners(-56, 0, 48, -9, 86, 0, 48, 9))
                .Main(Corners(-84, -22, 10, -29, 34, -25))
                .Main(Corners(-66, 24, -4, 31, 22, 26)),
        Height: 76
    );

    /// <summary>
    /// The main band lies between radius 83 and 96, and the light one between 88 and 92, so colour
    /// shows on both sides of it.
    /// </summary>
    public static readonly Piece Ring = new(nameof(Ring), 224, c => c.Main(Hoop(96, 13)).Light(Hoop(92, 4)));

    /// <summary>
    /// The uneven points come from i * 7 % 5 in Jagged, not from chance, so the picture is the same
    /// on each run. With radius 98, the points at i = 0, 2, 4, 6 and 8 reach 98, 70.56, 77.42,
    /// 84.28 and 91.14, then the row repeats; the notches between them lie at 49.
    /// </summary>
    public static readonly Piece Bang = new(nameof(Bang), 192, c => c.Main(Jagged(98, 11, 0.5f)).Light(Jagged(62, 8, 0.48f)));

    public static readonly Piece Spark = new(nameof(Spark), SMALL, c => c.Main(Star(0, 0, 88, 4, 0.3f)).Light(Star(0, 0, 56, 4, 0.3f)));

    /// <summary>
    /// The light triangle takes three of the four corners of the scrap, so one half looks lit, as
    /// if the paper were creased from corner to corner.
    /// </summary>
    public static readonly Piece Snippet = new(nameof(Snippet), SMALL, c =>
        c.Main(Corners(-70, -52, 62, -74, 76, 50, -50, 72)).Light(Corners(-70, -52, 62, -74, -50, 72))
    );

    /// <summary>
    /// The box runs from the middle of the leftmost circle to the middle of the rightmost and ends
    /// at y 58, where both of them end too. This gives the cloud a flat foot; moving one of these
    /// shapes alone would break it.
    /// </summary>
    public static readonly Piece Dust = new(
        nameof(Dust),
        MIDDLE,
        c =>
            c.Main(Join(Circle(-56, 20, 38), Circle(-16, -14, 50), Circle(36, -2, 42), Circle(62, 26, 32), Box(-56, 14, 118, 44)))
                .Light(Strip.Of("-44,-6 -28,-38 6,-42 22,-18 4,-4 -8,-16", 0, 6, 7, 6, 4, 0)),
        Height: 150
    );

    /// <summary>
    /// The rays start at 0,0 and run into each other there; the dark hole is painted last and hides
    /// their roots.
    /// </summary>
    public static readonly Piece Crack = new(nameof(Crack), 224, c =>
        c.Around(7, ray => ray.Rimmed(Corners(0, -9, 34, -16, 52, 2, 98, -10, 54, 14, 32, -2, 0, 9), c.Ink.Main)).Dark(Jagged(26, 7, 0.7f))
    );

    /// <summary>
    /// Join makes a single shape of palm, fingers and thumb, so they are painted in one go and not
    /// as parts laid on top of each other.
    /// </summary>
    public static readonly Piece Palm = new(nameof(Palm), 192, c =>
        c.Main(
                Join(
                    Box(-46, -14, 98, 104, 38),
                    Box(-48, -74, 22, 90, 11).Turned(-8),
                    Box(-20, -96, 22, 110, 11),
                    Box(7, -88, 22, 100, 11).Turned(4),
                    Box(31, -62, 20, 80, 10).Turned(10),
                    Strip.Of([new(-26, 62), new(-60, 34), new(-76, 6)], [18, 14, 11], true)
                )
            )
            .Light(Circle(4, 36, 26).Without(Circle(4, 36, 14)))
    );

    /// <summary>The upper jaw; turned over it is the lower one.</summary>
    public static readonly Piece Fangs = new(
        nameof(Fangs),
        224,
        c =>
            c.Pale(Corners(-84, -12, -66, 46, -48, -8, -32, 22, -16, -10, 0, 22, 16, -10, 32, 22, 48, -8, 66, 46, 84, -12, 0, -30))
                .Main(Blob("-98,0! -60,-36 0,-46 60,-36 98,0! 50,-12 0,-16 -50,-12")),
        Height: 110
    );

    public static readonly Piece Claws = new(nameof(Claws), 224, c =>
    {
        // The outer claws sit at y -8.4 and 8.4 and shrink to 1 - 42 / 260, about 0.84; the middle
        // one keeps its full size. The divisors are floats because x is an int, and whole division
        // would turn the scale into 1 for all three.
        foreach (int x in new[] { -42, 0, 42 })
            c.At(x, x / 5f, 1 - Math.Abs(x) / 260f, 14, claw =>
                claw.Main(Strip.Of("14,-96 -6,-30 -8,30 6,96", 0, 13, 10, 0)).Light(Strip.Of("8,-70 -6,-26 -8,24 0,64", 0, 5, 4, 0))
            );
    });

    public static readonly Piece Arrow = new(
        nameof(Arrow),
        192,
        c =>
            c.Rimmed(Box(-84, -3, 150, 6), Hue.Card)
                .Main(Corners(-98, -17, -62, -17, -46, 0, -62, 17, -98, 17, -84, 0))
                .Pale(Corners(56, -15, 100, 0, 56, 15, 64, 0)),
        Height: 56
    );

    public static readonly Piece Bullet = new(
        nameof(Bullet),
        MIDDLE,
        c => c.Main(Blob("-100,0! -30,-12! -52,-26! 56,-32 94,0 56,32 -52,26! -30,12!")).Light(Circle(58, 0, 21)),
        Height: 90
    );

    /// <summary>
    /// Each wedge has its point at x 36, towards the middle, and is painted over the ring, which
    /// lies between radius 65 and 74.
    /// </summary>
    public static readonly Piece Sight = new(nameof(Sight), 192, c =>
        c.Main(Hoop(74, 9)).Around(4, mark => mark.Pale(Corners(36, 0, 98, -11, 98, 11))).Main(Circle(0, 0, 9))
    );

    /// <summary>
    /// The eye is cut out of the shape with Without and not painted on, so that what lies behind
    /// the needle shows through.
    /// </summary>
    public static readonly Piece Needle = new(
        nameof(Needle),
        MIDDLE,
        c =>
            c.Main(Strip.Of("-100,8 -80,-10 -56,10 -30,0", 0, 4, 4, 3)).Pale(Blob("-44,0 -30,-8 100,0! -30,8").Without(Oval(-26, 0, 8, 2))),
        Height: 50
    );

    public static readonly Piece Stitches = new(
        nameof(Stitches),
        MIDDLE,
        c =>
        {
            // Five crosses, at y -240, -120, 0, 120 and 240. The bars turn around 0,y, their own
            // middle; with another pivot they would drift sideways and no longer cross there.
            for (int y = -240; y <= 240; y += 120)
                c.Main(Box(-80, y - 10, 160, 20, 10).Turned(32, 0, y)).Pale(Box(-80, y - 10, 160, 20, 10).Turned(-32, 0, y));
        },
        Height: 640
    );

    /// <summary>Open, half closed, closed.</summary>
    public static readonly Piece Shears = new(
        nameof(Shears),
        256,
        c =>
        {
            // Both halves come from the same shapes: side 1 leaves them as they are, and side -1
            // mirrors them top to bottom.
            foreach (int side in new[] { 1, -1 })
            {
                // The turn changes its sign along with the mirror, so the halves open away from
                // each other. The angles go by page, so they must stay as many as Pages; the first
                // two pages are fully open and the last two shut.
                SKPath Half(SKPath shape) => shape.Scaled(1, side).Turned(side * new[] { 26, 26, 12, 0, 0 }[c.Page], 20, 0);
                c.Pale(Half(Blob("-100,0! -30,-15 40,-6! 52,10! 20,6!"))).Main(Half(Oval(72, 16, 25, 17).Without(Oval(72, 16, 15, 8))));
            }
            // Sits on 20,0, the point both halves turn around, and comes after the loop so that it
            // covers the crossing.
            c.Gilt(Circle(20, 0, 6));
        },
        Height: 150,
        Pages: 5
    );

    public static readonly Piece Shield = new(nameof(Shield), 192, c =>
    {
        // Painted twice: first at full size as the golden rim, then at 0.8 with the pattern, which
        // leaves the gold showing all round.
        var shape = Blob("0,-94! 36,-76 76,-72! 70,24 0,96! -70,24 -76,-72! -36,-76");
        c.Rimmed(shape, Stock.Gold).Printed(shape.Scaled(0.8f, 0.8f)).Light(Flower(0, -6, 34));
    });

    /// <summary>
    /// The width is taken inward from the radius: Hoop(96, 13) fills from 83 to 96. It must be
    /// smaller than the radius, or no hole is left.
    /// </summary>
    static SKPath Hoop(float radius, float width) => Circle(0, 0, radius).Without(Circle(0, 0, radius - width));

    /// <summary>A star whose points differ in length.</summary>
    static SKPath Jagged(float radius, int points, float inner) =>
        Blob([
            .. Enumerable
                .Range(0, points * 2)
                .Select(i => Knot.Around(0, 0, radius * (i % 2 == 1 ? inner : 1 - i * 7 % 5 * 0.07f), 180f * i / points, true)),
        ]);

    /// <summary>From 0 at the top to 1 at the bottom of a half circle, pointed at both ends.</summary>
    static SKPath Crescent(float from, float to, float radius, float halfWidth)
    {
        // Nine even steps from 0 to 1. Places and widths are both made from them, so each place
        // has its width.
        float[] steps = [.. Enumerable.Range(0, 9).Select(i => i / 8f)];
        // The angle falls from 272 to 88, and 180 in the middle is the point furthest left. The
        // sine makes both ends pointed, and the power of 1.3 moves the thickest spot to a step of
        // about 0.59, nearer to the end of the stroke. At step 1 the float sine comes out a hair
        // below zero, which Max turns into 0.
        return Strip.Of(
            [.. steps.Select(step => Knot.Around(48, 0, radius, 272 - 184 * float.Lerp(from, to, step)).Place)],
            [.. steps.Select(step => halfWidth * MathF.Max(0, MathF.Sin(MathF.Pow(step, 1.3f) * MathF.PI)))]
        );
    }
}
