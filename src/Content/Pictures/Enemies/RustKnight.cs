/*
 * Draws an empty suit of armour from six named parts, listed from the cape at the back to the
 * crown in front. The part methods share one coordinate system with the feet at y 0, and do not
 * shift their drawing by the position given in the list. Some joints cross the methods: Trunk
 * draws the right arm but Sword draws its hand, and Soul lights the eyes that Trunk paints. Such
 * pairs must be moved together.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>The king who kept his armour and forgot himself: nobody is inside.</summary>
static class RustKnight
{
    /// <summary>
    /// These colours are set before Creature is constructed, since static fields are filled in
    /// textual order.
    /// </summary>
    static readonly SKColor rust = Hue.Of("#C4683C"),
        deep = Hue.Of("#7E3A40"),
        dark = Hue.Of("#4A2640"),
        patina = Hue.Of("#5FA8A0"),
        steel = Hue.Of("#B7A6B8");

    /// <summary>
    /// The positions use the figure's own coordinates: the sword's (104, -190), for example, lies
    /// on its hilt as Sword draws it.
    /// </summary>
    public static readonly Creature Creature = new(
        456,
        new(0, -318),
        84,
        new("cape", 0, -300, Cape),
        new("legs", 0, 0, Legs),
        new("trunk", 0, -120, Trunk),
        new("lightsoul", 0, -304, Soul),
        new("sword", 104, -190, Sword),
        new("crown", 0, -340, Crown)
    );

    static void Cape(Paper paper)
    {
        // Seven strips fan out from the collar and end in points, since their last width is 0. For
        // i = 0, x is -132, which gives a top at about -61 and a hem at about -177. Odd strips end
        // 26 higher, at y -52 instead of -26, so the hem looks ragged.
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * 44;
            paper.Lay(
                Strip.Of([new(x * 0.46f, -300), new(x * 1.05f, -180), new(x * 1.28f - 8, -26 - i % 2 * 26)], [26, 36, 0]),
                Stock.Printed(i % 2 == 0 ? Hue.Of("#8E2440") : Hue.Of("#6E1C3C"), Pattern.Flowers, Hue.Of("#B5475A"), 0.9f),
                7
            );
        }
    }

    static void Legs(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Shape.Blob($"{side * 18},-150! {side * 76},-146! {side * 70},-70! {side * 26},-74!"), rust.Shade(0.16f), 7);
            paper.Lay(Shape.Blob($"{side * 22},-72! {side * 74},-72! {side * 68},-14! {side * 30},-14!"), rust, 6);
            paper.Lay(Shape.Corners(side * 44, -66, side * 54, -66, side * 52, -16, side * 46, -16), steel, 2);
            // The disc comes after thigh and shin because it covers the middle of the seam where
            // they meet, around y -72.
            paper.Lay(Shape.Circle(side * 48, -78, 20), steel, 5);
            paper.Lay(Shape.Star(side * 48, -78, 13, 4, 0.4f), deep, 1);
            paper.Lay(Shape.Blob($"{side * 16},0! {side * 24},-22 {side * 70},-24 {side * 92},-4! {side * 90},0!"), deep, 4);
        }
    }

    static void Trunk(Paper paper)
    {
        // The lowest row goes down first so that the upper ones overlap it like scales: row 0
        // reaches down to -118, over the top of row 1 at -142.
        for (int row = 2; row >= 0; row--)
        for (int i = -2; i <= 2; i++)
            paper.Lay(
                Shape.Blob(
                    $"{i * 31 - 19},{-164 + row * 22}! {i * 31 + 19},{-164 + row * 22}! {i * 34 + 17},{-128 + row * 24} {i * 34},{-118 + row * 24}! {i * 34 - 17},{-128 + row * 24}"
                ),
                (i + row) % 2 == 0 ? rust : rust.Shade(0.2f),
                5
            );
        paper.Lay(Strip.Of("-92,-252 -148,-214 -142,-150", 25, 23, 17), rust.Shade(0.18f), 7);
        // This arm stops at (112, -194), underneath the glove that Sword lays there. The left arm
        // gets its glove on the next line.
        paper.Lay(Strip.Of("96,-252 136,-226 112,-194", 25, 23, 17), rust.Shade(0.18f), 7);
        paper.Lay(Shape.Blob("-170,-148! -118,-142! -122,-112 -144,-98 -170,-112"), deep, 5);
        using var plate = Shape.Blob("-84,-298! -40,-310 40,-310 84,-298! 96,-236 74,-164! 0,-146 -74,-164! -96,-236");
        paper.Lay(plate, rust, 10);
        using (paper.Within(plate))
        {
            // This panel reaches out to x -110, past the plate's edge at -96, and relies on the
            // clip to take the plate's outline.
            paper.Lay(Shape.Blob("-110,-310! -50,-310! -66,-230 -40,-150! -110,-150!"), rust.Shade(0.2f), 4);
            paper.Lay(Shape.Blob("40,-200 70,-214 104,-190 100,-150! 50,-150!"), patina, 2);
            paper.Lay(Shape.Blob("-96,-280 -66,-292 -52,-270 -70,-250"), patina, 2);
            foreach (var (x, y) in new[] { (-70f, -184f), (70f, -286f), (-40f, -164f), (46f, -166f) })
                paper.Lay(Shape.Circle(x, y, 5), Stock.Copper, 1);
        }
        paper.Lay(Shape.Blob("-32,-214! -40,-262! -20,-244! 0,-272! 20,-244! 40,-262! 32,-214! 0,-206"), Stock.Gold, 5);
        paper.Lay(Shape.Circle(0, -228, 7), Hue.Crimson, 1);
        foreach (int side in new[] { -1, 1 })
        {
            // The spike goes first so that the shoulder plate covers its root; both come after the
            // arms to hide where those begin.
            paper.Lay(Shape.Corners(side * 118, -304, side * 168, -346, side * 146, -276), steel, 5);
            paper.Lay(
                Shape.Blob($"{side * 60},-318 {side * 112},-332 {side * 160},-290 {side * 158},-240! {side * 108},-250 {side * 62},-282"),
                rust,
                8
            );
            paper.Lay(
                Shape.Blob($"{side * 66},-300! {side * 110},-312 {side * 148},-278 {side * 150},-256! {side * 108},-272 {side * 66},-290"),
                steel,
                3
            );
        }
        // Between collar and crown there is only the dark.
        paper.Lay(Shape.Blob("-54,-300! -62,-334 -44,-326! -20,-318 20,-318 44,-326! 62,-334 54,-300! 0,-280"), deep, 6);
        paper.Lay(Shape.Oval(0, -314, 45, 21), dark, 2);
        foreach (float x in new[] { -15f, 19 })
            paper.Flat(Shape.Oval(x, -315, 8, 6), Hue.Of("#8FF3EA"));
    }

    static void Soul(Paper paper)
    {
        paper.Glow(0, -318, 62, Hue.Of("#6FE0D8"), 0.9f);
        // The same eye positions, -15 and 19 at y -315, as in Trunk. Change both or the light
        // leaves the eyes.
        foreach (float x in new[] { -15f, 19 })
            paper.Glow(x, -315, 13, SKColors.White, 1);
    }

    static void Sword(Paper paper)
    {
        paper.Lay(Shape.Corners(92, -176, 122, -176, 124, -40, 107, -4, 90, -40), steel, 7);
        // Only the half right of the ridge at x 107 is shaded. It shares its corners with the
        // blade, so the two must be reshaped together.
        paper.Lay(Shape.Corners(107, -176, 122, -176, 124, -40, 107, -4), steel.Shade(0.2f), 1);
        paper.Lay(Shape.Corners(90, -120, 104, -108, 91, -94), patina, 0);
        paper.Lay(Shape.Corners(124, -78, 110, -66, 124, -56), rust, 0);
        paper.Lay(Shape.Blob("62,-186! 107,-178 152,-186! 146,-164 107,-160 68,-164"), Stock.Copper, 5);
        paper.Lay(Shape.Box(99, -236, 16, 60, 3), deep, 4);
        paper.Lay(Shape.Circle(107, -242, 13), Stock.Copper, 4);
        // The glove is laid over the grip, and the three dark strips below part its fingers.
        paper.Lay(Shape.Blob("82,-214 104,-222 132,-212 134,-190 104,-182 82,-192"), rust, 5);
        foreach (float y in new[] { -210f, -201, -192 })
            paper.Lay(Strip.Of([new(84, y), new(128, y + 2)], [4.4f, 4.4f], true), deep.Lit(0.1f), 1);
    }

    static void Crown(Paper paper)
    {
        // Everything in this block is measured from the tilted crown's own origin, so a local y of
        // 14 lies near -342 in the figure.
        using (paper.At(0, -356, 1, -7))
        {
            paper.Lay(Shape.Oval(0, 12, 45, 9), deep, 4);
            paper.Lay(Shape.Blob("-46,14! -56,-26! -28,-4! 0,-34! 28,-4! 56,-26! 46,14! 0,24"), Stock.Gold, 7);
            paper.Lay(Shape.Corners(22, 18, 46, 14, 50, -6, 34, 2), rust, 0);
            foreach (var (x, y, color) in new[] { (-26f, 8f, Hue.Jade), (2f, 12f, Hue.Crimson) })
                paper.Lay(Shape.Circle(x, y, 7), color, 2);
        }
    }
}
