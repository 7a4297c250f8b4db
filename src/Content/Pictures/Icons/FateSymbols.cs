/*
 * Builds one-colour silhouettes for skills and conditions as SKPath outlines around the origin,
 * with negative y up. Shapes are joined, cut, turned and moved, and the order of those steps
 * matters: a cut applies only to what was joined before it. Open curves gain an area through Band
 * before they join anything. Paths held in using variables are disposed on return, after the
 * result has been built from them. Zed and Tick are small helpers for marks that occur twice.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Silhouettes of what people are good at and of what befalls them.</summary>
static class FateSymbols
{
    public static SKPath Arm() => Blob("-21,16! -20,4 -13,-3 -5,-5 2,2! 5,-5 3,-13 5,-20 13,-22 19,-17 19,-4 18,10 8,17 -6,18");

    public static SKPath Tree() => Join(Box(-3, 6, 6, 16, 1), Circle(0, -11, 11), Circle(-10, -1, 9), Circle(10, -1, 9), Circle(0, 2, 8));

    /// <summary>
    /// The thread begins at the needle's eye. That eye is cut after needle and thread are joined,
    /// so the thread cannot fill it; its turn of 39 matches the slope of the needle's upper half.
    /// </summary>
    public static SKPath Needle()
    {
        using var thread = Curve("12,-14 21,-4 12,5 3,2 4,13 13,19 21,14");
        return Join(Strip.Of("15,-19 0,0 -17,21", 4.2f, 2.8f, 0), thread.Band(3.2f))
            .Without(Oval(0, 0, 1.4f, 3.4f).Turned(39).Moved(11.6f, -14.6f));
    }

    public static SKPath Wing() =>
        Blob("-20,17! -22,-4 -10,-17 22,-21! 20,-11 12,-7! 18,-6 14,3 5,4! 11,6 6,14 -3,13! 0,18 -10,21 -20,17!")
            .Without(Strip.Of("12,-7 -2,-6 -12,2", 1.3f, 1.1f, 0), Strip.Of("5,4 -5,3 -13,9", 1.3f, 1.1f, 0));

    /// <summary>
    /// The two halves stop 1.2 short of the centre, and the gap of 2.4 between them serves as the
    /// spine.
    /// </summary>
    public static SKPath Book() =>
        Join(Blob("-1.2,-12! -9,-18 -21,-17! -21,12! -9,12 -1.2,18!"), Blob("1.2,-12! 9,-18 21,-17! 21,12! 9,12 1.2,18!"))
            .Without(Box(-16, -10, 10, 2.2f), Box(-16, -4, 10, 2.2f), Box(6, -10, 10, 2.2f), Box(6, -4, 10, 2.2f));

    /// <summary>
    /// Side petals are mirrored pairs, nudged away from the centre petal to set them apart; change
    /// both of a pair together.
    /// </summary>
    public static SKPath Lotus() =>
        Join(
            Blob("0,-20! 8,-4 0,14! -8,-4"),
            Blob("-12,-12! -9,4 -3,15! -14,9 -16,0").Moved(-1, 0),
            Blob("12,-12! 9,4 3,15! 14,9 16,0").Moved(1, 0),
            Blob("-22,2! -15,12 -4,17! -16,18").Moved(0, 1),
            Blob("22,2! 15,12 4,17! 16,18").Moved(0, 1)
        );

    public static SKPath Heart() => Blob("0,20! -17,4 -20,-8 -14,-17 -5,-17 0,-9! 5,-17 14,-17 20,-8 17,4");

    public static SKPath Blossom() => Flower(0, 0, 23, 5, -90).Without(Circle(0, 0, 4.2f));

    /// <summary>
    /// The teeth start at y 14.5, below the jaw's edge at 13, and stand 1.4 apart, so gaps alone
    /// separate them from the skull and from each other.
    /// </summary>
    public static SKPath Skull() =>
        Join(
                Blob("0,-21 15,-15 19,-2 15,8! 9,9! 9,13! -9,13! -9,9! -15,8! -19,-2 -15,-15"),
                Box(-8, 14.5f, 4.4f, 6, 1),
                Box(-2.2f, 14.5f, 4.4f, 6, 1),
                Box(3.6f, 14.5f, 4.4f, 6, 1)
            )
            .Without(Oval(-7.5f, -2, 4.6f, 5.4f), Oval(7.5f, -2, 4.6f, 5.4f), Corners(0, 3, 2.4f, 8, -2.4f, 8));

    /// <summary>
    /// The lid comes first, and four lashes, mirrored left and right, start close to its curve and
    /// point down.
    /// </summary>
    public static SKPath ClosedEye()
    {
        using var lid = Curve("-19,-6 -10,3 0,6 10,3 19,-6");
        var lashes = new List<SKPath> { lid.Band(4.4f) };
        foreach (var (x, y, toX, toY) in new[] { (-13f, 2f, -18f, 9f), (-4.5f, 6f, -6.5f, 15f), (4.5f, 6f, 6.5f, 15f), (13f, 2f, 18f, 9f) })
        {
            // Two points enclose no area, so this line becomes visible only through Band, which
            // gives it a width of 3.4.
            using var lash = Corners(x, y, toX, toY);
            lashes.Add(lash.Band(3.4f));
        }
        return Join([.. lashes]);
    }

    /// <summary>Stars that dance around a dizzy head.</summary>
    public static SKPath Stars() => Join(Star(-11, 6, 11, 5, 0.48f, -10), Star(10, -8, 13, 5, 0.48f, 12), Star(11, 15, 7, 5, 0.48f));

    /// <summary>
    /// The lower letter is the larger one, and the second sits above it to the right, so they seem
    /// to drift away.
    /// </summary>
    public static SKPath Sleep() => Join(Zed(-8, 8, 1.25f), Zed(12, -11, 0.8f));

    public static SKPath Spiral()
    {
        // Twenty-two knots, each 42 degrees further and 0.92 further out, make nearly two and a
        // half turns, from radius 1.5 to about 20.8. One full turn adds about 7.9, so a band of
        // 4.4 leaves a gap of roughly 3.5; a band near 7.9 would close the spiral.
        var turns = new Knot[22];
        for (int i = 0; i < turns.Length; i++)
            turns[i] = Knot.Around(0, 0, 1.5f + i * 0.92f, i * 42);
        using var line = Curve(turns);
        return line.Band(4.4f);
    }

    /// <summary>A heart with an arrow through it.</summary>
    public static SKPath Struck()
    {
        // The whole arrow is joined while it lies flat and then turned once, which keeps shaft,
        // head and feathers aligned.
        using var shaft = Join(
                Box(-23, -1.5f, 46, 3),
                Corners(24, 0, 16, -5.5f, 16, 5.5f),
                Corners(-24, -5, -18, -5, -14, 0, -18, 5, -24, 5, -20, 0)
            )
            .Turned(-28);
        // In a single colour the arrow would melt into the heart. Cutting a copy grown by 1.5 out
        // of the heart and then adding the real arrow leaves a thin clear border around it.
        using var gap = shaft.Grown(1.5f);
        return Join(Heart().Scaled(0.86f, 0.86f).Without(gap), shaft);
    }

    /// <summary>A furious mask.</summary>
    public static SKPath Mask() =>
        Blob("-15,-21! -10,-12 0,-13 10,-12 15,-21! 19,-8 17,6 9,18 0,21 -9,18 -17,6 -19,-8")
            .Without(Corners(-13, -6, -3, 0, -11, 3), Corners(13, -6, 3, 0, 11, 3), Corners(-8, 9, -4, 7, 0, 9, 4, 7, 8, 9, 4, 14, -4, 14));

    /// <summary>
    /// The face is a solid disc, so the crossed eyes and the mouth are holes in it.
    /// </summary>
    public static SKPath Faint() => Circle(0, 0, 20).Without(Tick(-7.5f, -4), Tick(7.5f, -4), Oval(0, 10, 4.4f, 3.6f));

    /// <summary>
    /// The knob is cut from the door alone, before the arrow joins. The arrow starts at x 9,
    /// leaving 4 units free beside the door's edge at 5.
    /// </summary>
    public static SKPath Door() =>
        Join(
            Blob("-17,20! -17,-21! 5,-21! 5,20!").Without(Circle(0.5f, 1, 1.9f)),
            Corners(9, -3.5f, 14, -3.5f, 14, -9, 23, 0, 14, 9, 14, 3.5f, 9, 3.5f)
        );

    public static SKPath Feather() =>
        Join(Blob("20,-21! 18,-4 8,9 -6,12! -9,2 0,-12"), Strip.Of("2,-2 -8,9 -18,21", 0.8f, 1.6f, 1))
            .Without(Strip.Of("15,-15 4,-3 -7,9", 0, 1, 1), Corners(9, 3, 14, 5, 8, 2), Corners(-4, -6, -2, 2, -2, -3));

    /// <summary>
    /// The second arrow is the first one turned by half a circle, with both signs flipped at each
    /// point, so edit the two together.
    /// </summary>
    public static SKPath Return() =>
        Join(
            Curve("-14,-5 -8,-15 4,-17 14,-9").Band(5),
            Corners(20, -13, 18, 1, 7, -6),
            Curve("14,5 8,15 -4,17 -14,9").Band(5),
            Corners(-20, 13, -18, -1, -7, 6)
        );

    public static SKPath Umbrella() =>
        Join(
            Blob("-22,2! -17,-12 0,-20 17,-12 22,2! 15,-1 7.5,2! 0,-1 -7.5,2! -15,-1"),
            Box(-1.4f, -23, 2.8f, 5, 1),
            Curve("0,-2 0,15 4,20 9,16").Band(3.2f)
        );

    /// <summary>A paper doll that stands in for somebody.</summary>
    public static SKPath Doll() =>
        Join(Circle(0, -14, 7), Blob("-19,-6! 19,-6! 19,2! 8,3! 14,21! 3,21! 0,12! -3,21! -14,21! -8,3! -19,2!"));

    public static SKPath Burst() => Star(0, 0, 23, 8, 0.52f).Without(Star(0, 0, 9, 8, 0.52f));

    public static SKPath Cross() => Join(Box(-6, -19, 12, 38, 2), Box(-19, -6, 38, 12, 2));

    public static SKPath Breath() =>
        Join(Blob("-18,18! -21,-2 -8,-16 19,-20! 19,2 8,18 -10,14")).Without(Strip.Of("12,-13 0,0 -18,18", 0.4f, 1.3f, 1.2f));

    public static SKPath Cleansed() =>
        Join(Blob("-5,-18! 5,-2 7,8 1,17 -5,19 -12,17 -17,8 -15,-2"), Star(13, -13, 10, 4, 0.34f), Star(15, 8, 7, 4, 0.34f));

    /// <summary>A candle that won't go out.</summary>
    public static SKPath Candle() =>
        Join(Box(-7, -2, 14, 19, 1.5f), Blob("0,-23! 6,-12 3,-5 0,-4 -3,-5 -6,-12"), Box(-15, 16, 30, 5, 2.5f));

    /// <summary>
    /// Each ring is hollowed before the join. Cutting the circle of 16 from the joined shape would
    /// remove the inner ring and the dot as well.
    /// </summary>
    public static SKPath Target() =>
        Join(Circle(0, 0, 21).Without(Circle(0, 0, 16)), Circle(0, 0, 11).Without(Circle(0, 0, 6)), Circle(0, 0, 2.6f));

    /// <summary>Two links torn apart.</summary>
    public static SKPath Chain() =>
        Join(
                Box(-26, -8, 20, 16, 8).Without(Box(-21, -3.4f, 10, 6.8f, 3.4f), Corners(-13, -9, -5, -9, -5, 9, -10, 9)),
                Box(6, -8, 20, 16, 8).Without(Box(11, -3.4f, 10, 6.8f, 3.4f), Corners(10, -9, 5, -9, 5, 9, 13, 9)),
                Box(-1.5f, -17, 3, 9, 1.5f).Turned(12),
                Box(-1.5f, 8, 3, 9, 1.5f).Turned(12),
                Box(-1.5f, -4, 3, 8, 1.5f).Turned(12)
            )
            .Turned(-35);

    public static SKPath Scroll() =>
        Join(Box(-13, -17, 26, 34), Box(-18, -21, 36, 7, 3.5f), Box(-18, 14, 36, 7, 3.5f))
            .Without(Box(-8, -8, 16, 2.6f), Box(-8, -2, 16, 2.6f), Box(-8, 4, 10, 2.6f));

    public static SKPath Sack() =>
        Join(Blob("-8,-8! -19,6 -15,20 0,21 15,20 19,6 8,-8!"), Blob("-7,-10! -11,-20! -3,-17 3,-17 11,-20! 7,-10!"))
            .Without(Star(0, 7, 8, 5, 0.46f));

    public static SKPath Sprout() =>
        Join(Strip.Of("0,22 0,8 0,-4", 2.4f, 2, 2), Blob("0,-2! -4,-16 -20,-17! -18,-4 -10,1"), Blob("0,2! 4,-12 20,-13! 18,0 10,5"));

    /// <summary>
    /// Scaling precedes the move, so x and y give the final centre whatever the size. At 1.25 the
    /// letter, 20 by 22 units, becomes 25 by 27.5.
    /// </summary>
    static SKPath Zed(float x, float y, float size) =>
        Corners(-10, -11, 10, -11, 10, -6, -2, 6, 10, 6, 10, 11, -10, 11, -10, 6, 2, -6, -10, -6).Scaled(size, size).Moved(x, y);

    /// <summary>
    /// Both bars are turned while still centred on the origin, so they cross in their middles; only
    /// then does the finished cross move to its place.
    /// </summary>
    static SKPath Tick(float x, float y) =>
        Join(Box(-5, -1.4f, 10, 2.8f, 1.2f).Turned(45), Box(-5, -1.4f, 10, 2.8f, 1.2f).Turned(-45)).Moved(x, y);
}
