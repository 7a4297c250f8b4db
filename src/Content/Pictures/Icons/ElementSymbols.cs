/*
 * Builds one-colour silhouettes as SKPath outlines around the origin, with negative y up. Each
 * method joins basic shapes and cuts others out, so inner detail exists only as holes, and each
 * call builds its path anew.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Scissors;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Silhouettes of what weapons do and what spells are made of.</summary>
static class ElementSymbols
{
    public static SKPath Slash() => Join(Strip.Of("-20,10 2,2 19,-19", 0, 5.6f, 0), Strip.Of("-12,20 8,10 21,-5", 0, 4, 0));

    /// <summary>
    /// Drawn upright and turned only after joining, so the head and the two trailing pieces stay in
    /// line.
    /// </summary>
    public static SKPath Thrust() =>
        Join(
                Corners(0, -22, 9, -4, 4, -6, 4, 4, -4, 4, -4, -6, -9, -4),
                Corners(-4, 8, 4, 8, 3, 14, -3, 14),
                Corners(-2.6f, 17, 2.6f, 17, 1.6f, 22, -1.6f, 22)
            )
            .Turned(45);

    public static SKPath Flame() =>
        Blob("2,-23! 5,-12 16,-2 13,14 0,21 -13,14 -15,0! -12,-4 -8,0! -9,-12 2,-23!").Without(Blob("1,-1! 7,8 4,15 0,17 -5,15 -6,8"));

    public static SKPath Drop() => Blob("0,-23! 10,-6 14,6 9,18 0,21 -9,18 -14,6 -10,-6").Without(Strip.Of("-8,6 -7,12 -1,16", 0, 2, 0));

    public static SKPath Rock() =>
        Corners(-19, 15, -15, -4, -4, -16, 9, -13, 19, 3, 17, 15)
            .Without(
                Corners(-5, -9, -3.4f, -9.6f, 0.5f, 2, -1.5f, 2.6f),
                Corners(-1.5f, 1.2f, 0.5f, 1, 8, 8.5f, 6.8f, 10),
                Corners(-1.5f, 1.4f, 0, 3, -8, 10, -9.2f, 8.8f)
            );

    public static SKPath Gust() =>
        Join(
            Curve("-20,-6 0,-6 12,-8 13,-16 5,-18 2,-13").Band(4.2f),
            Curve("-16,3 6,3 19,2 20,-6 14,-8").Band(4.2f),
            Curve("-20,12 -4,12 7,12 9,19 2,21 0,17").Band(4.2f)
        );

    public static SKPath Sparkle() => Join(Star(0, 0, 23, 4, 0.3f), Star(0, 0, 12, 4, 0.42f, 45));

    /// <summary>
    /// The inner Without turns the iris into a ring from radius 4 to 8.6. Cutting that ring leaves
    /// a solid pupil of radius 4.
    /// </summary>
    public static SKPath Eye() =>
        Blob("-22,1! -10,-12 0,-14 10,-12 22,1! 10,12 0,14 -10,12").Without(Circle(0, 0, 8.6f).Without(Circle(0, 0, 4)));

    public static SKPath Crystal() =>
        Around(6, () => Join(Box(-1.7f, -22, 3.4f, 22, 1), Corners(-7, -19, -4.6f, -20.5f, 0, -14, 4.6f, -20.5f, 7, -19, 0, -9.6f)));

    public static SKPath Bolt() => Corners(6, -23, -14, 3, -2, 3, -7, 23, 15, -6, 3, -6, 12, -23);

    public static SKPath Sun() => Join(Around(8, () => Corners(-3.6f, -14, 3.6f, -14, 0, -23)), Circle(0, 0, 11));

    /// <summary>
    /// The cutting circle reaches about 27.8 from the origin, beyond the rim at 20, so it opens a
    /// crescent instead of a hole. The final move shifts the remaining left side back towards the
    /// middle.
    /// </summary>
    public static SKPath Moon() => Circle(0, 0, 20).Without(Circle(9, -6, 17)).Turned(-10).Moved(3, 0);
}
