/*
 * Holds three creatures as drawing callbacks with their width, face, reach and zoom. Raccoon and
 * Clerk are factories that capture their colours, so one drawing can serve several enemies, while
 * Politician has fixed ones. Nothing is painted when the fields are set; the callbacks run when a
 * sheet or an icon asks for them. They paint from back to front around an origin at the feet, so
 * moving a statement changes what is covered.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>The parties to a trial in the forest.</summary>
static class ForestCourt
{
    /// <summary>A young raccoon dog behind a moustache that fools nobody.</summary>
    public static readonly Creature Tanuki = Raccoon(Hue.Of("#A8683E"), Hue.Of("#5A3644"), Hue.Of("#F8DDB0"), Hue.Of("#6DB04A"));

    /// <summary>
    /// The colours are captured by the callback and the sizes are not derived from it: when the
    /// head moves, face and reach must be adjusted by hand, or the icon shows the wrong part.
    /// </summary>
    public static Creature Raccoon(SKColor fur, SKColor dark, SKColor pale, SKColor leaf) => new(198, new(2, -112), 58, paper =>
        {
            paper.Lay(Shape.Blob("-34,-24! -70,-14 -88,-44 -78,-70! -60,-60 -40,-50"), fur.Shade(0.1f), 5);
            paper.Lay(Shape.Blob("-86,-40 -78,-70! -62,-60 -64,-44"), dark, 2);
            // The coordinates are written into text that separates them by commas. Whole numbers
            // are used here; a fraction could be formatted with a decimal comma in some cultures
            // and be read as another coordinate.
            foreach (float x in new[] { -27f, 29 })
                paper.Lay(Shape.Blob($"{x - 19},0! {x - 17},-15 {x},-21 {x + 17},-15 {x + 19},0!"), dark, 3);
            // Comes after the tail and the feet and hides where they join the body.
            paper.Lay(Shape.Blob("-46,-50 -34,-86 34,-86 48,-50 42,-20 0,-12 -42,-20"), fur, 6);
            paper.Lay(Shape.Circle(2, -44, 33), pale, 3);
            paper.Line(Shape.Curve("-2,-34 2,-30 6,-34"), fur, 3.4f);
            foreach (int side in new[] { -1, 1 })
            {
                // The factor side mirrors the arm, but the hands differ: the left ends at -28,-42
                // and the right at 32,-50, so one is held higher.
                paper.Lay(
                    Strip.Of([new(side * 36, -76), new(side * 62, -62), new(side * 30 + 2, -46 - side * 4)], [10, 10, 9], true),
                    dark,
                    4
                );
                // The ears are painted before the head, which covers their roots.
                paper.Lay(Shape.Blob($"{side * 22},-138! {side * 32},-162 {side * 50},-154 {side * 50},-128!"), dark, 4);
                paper.Lay(Shape.Blob($"{side * 30},-138 {side * 36},-152 {side * 43},-146 {side * 42},-132"), Hue.Of("#E8A08A"), 1);
            }
            paper.Lay(Shape.Blob("-56,-104 -42,-138 0,-150 42,-138 58,-104 38,-80 0,-72 -38,-80"), fur, 7);
            paper.Lay(Shape.Blob("-34,-88 -14,-104 0,-100 18,-104 38,-88 20,-76 0,-74 -18,-76"), pale, 2);
            foreach (int side in new[] { -1, 1 })
            {
                // Mirrored around x = 2, the middle of the face, not around the origin; hence the
                // + 2 throughout.
                paper.Lay(
                    Shape.Blob($"{side * 8 + 2},-112 {side * 24 + 2},-126 {side * 44 + 2},-108 {side * 36 + 2},-94 {side * 16 + 2},-98"),
                    dark,
                    2
                );
                // Only the place is mirrored, at -19 and 25. The look is not, so both eyes turn to
                // the right.
                paper.Eye(side * 22 + 3, -109, 10, Hue.Amber, 0.25f);
            }
            paper.Lay(Shape.Oval(4, -97, 8, 6), Hue.Ink, 2);
            paper.Lay(Shape.Blob("4,-91! 16,-94 32,-82 38,-90! 34,-72 14,-76 4,-83! -6,-76 -26,-72 -30,-90! -24,-82 -8,-94"), Hue.Ink, 3);
            // The leaf and its vein share this frame, so they tilt and shrink together. Its tip
            // comes to about y = -139, below the top of the head at -150, so it rests on the fur.
            using (paper.At(0, -146, 0.85f, -14))
            {
                paper.Lay(Shape.Blob("0,8! -26,-8 -20,-24 0,-30! 28,-22 30,-4"), leaf, 5);
                paper.Line(Shape.Curve("0,6 4,-10 2,-26"), leaf.Shade(0.34f), 3);
            }
        }) { Zoom = 0.91f };

    /// <summary>The clerk of the court: a crow that approves of everything, in triplicate.</summary>
    public static readonly Creature Crow = Clerk(Hue.Of("#39305E"), Hue.Of("#5B53A0"), Hue.Of("#2F8F7A"));

    public static Creature Clerk(SKColor body, SKColor wing, SKColor sleeve) => new(246, new(34, -126), 66, paper =>
        {
            // Each feather bends halfway between its root at x = -30 and its tip: for -100 that is
            // -65. The width falls to 0 at the tip.
            foreach (var (x, y) in new[] { (-100f, -126f), (-104f, -96f), (-92f, -68f) })
                paper.Lay(Strip.Of([new(-30, -76), new((x - 30) / 2, y + 6), new(x, y)], [12, 12, 0]), body, 4);
            // The legs start at y = -44, inside the body, which is painted later and covers their
            // upper ends.
            foreach (float x in new[] { -8f, 26 })
            {
                paper.Lay(Strip.Of([new(x, -44), new(x + 2, -12)], [4.5f, 4]), Hue.Amber, 3);
                paper.Lay(Shape.Corners(x - 12, 0, x, -14, x + 8, -4, x + 18, -2, x + 14, 2), Hue.Amber, 2);
            }
            // It stands on what it has stamped.
            foreach (var (x, turn) in new[] { (-24f, -10f), (42f, 8f), (6f, -3f) })
                using (paper.At(x, -10, 1, turn))
                {
                    paper.Lay(Shape.Box(-30, -7, 60, 13), Hue.Cream, 3);
                    paper.Flat(Shape.Circle(16, -1, 5), Hue.Scarlet);
                }
            paper.Lay(Shape.Blob("-50,-70 -28,-120 22,-140 54,-112 50,-66 16,-34 -26,-40"), body, 7);
            // The same wing is laid twice, the second time at 0.8 and further right and down,
            // which gives two tiers of feathers from one outline.
            foreach (var (x, y, size) in new[] { (-12f, -72f, 1f), (4f, -58f, 0.8f) })
                using (paper.At(x, y, size, -16))
                    paper.Lay(Shape.Blob("38,-34! 4,-42 -44,-20 -78,20! -50,18 -46,30! -22,22 -12,32! 14,14 38,-8"), wing, 5);
            // Sleeve and gold bands are drawn upright and turned as one by 28 degrees. The bands
            // stick out 2 on either side.
            using (paper.At(-30, -50, 1, 28))
            {
                paper.Lay(Shape.Box(-16, -24, 32, 30, 4), sleeve, 4);
                paper.Lay(Shape.Box(-18, -28, 36, 7, 3), Hue.Gold, 1);
                paper.Lay(Shape.Box(-18, 4, 36, 7, 3), Hue.Gold, 1);
            }
            paper.Lay(Shape.Blob("-8,-122 -4,-164 30,-182 64,-164 70,-128 44,-104 10,-104"), body, 7);
            paper.Lay(Shape.Blob("8,-172! -4,-190! 22,-182! 26,-194! 40,-178!"), wing, 3);
            paper.Eye(38, -144, 15, Hue.Of("#F2C24A"), 0.28f);
            // A slant of 16 makes the look stern. The lid has to follow the eye and precede the
            // rim of the eyeglass, which lies over both.
            paper.Lid(38, -144, 17, 16, wing);
            // The beak is drawn pointing down and turned by -62 degrees, so that it points to the
            // right and a little down. Its end, 36 along, comes to about 112,-111.
            using (paper.At(80, -128, 1, -62))
            {
                // The beak is the seal of the court.
                paper.Lay(Shape.Corners(-14, -22, 14, -22, 17, 18, -17, 18), Hue.Of("#D94A3A"), 5);
                paper.Lay(Shape.Box(-21, 17, 42, 14, 2), Hue.Of("#8E2438"), 3);
                paper.Lay(Shape.Box(-18, 30, 36, 6, 1), Hue.Of("#FF7A5A"), 1);
            }
            // Taking the smaller circle out of the larger leaves a rim 3.6 wide. The hole of 18.4
            // must stay larger than the eye's dark edge, 15 * 1.18 = 17.7, or the rim would cut
            // into it.
            paper.Lay(Shape.Circle(38, -144, 22).Op(Shape.Circle(38, -144, 18.4f), SKPathOp.Difference), Stock.Gold, 2);
            paper.Line(Shape.Curve("18,-144 -2,-148"), Hue.Gold, 3.4f);
        }) { Zoom = 0.92f };

    /// <summary>An old tree who has already spoken with everybody's roots.</summary>
    public static readonly Creature Politician = new(438, new(0, -170), 116, paper =>
    {
        SKColor bark = Hue.Of("#8A5A44"),
            dark = Hue.Of("#4E3040"),
            leaf = Hue.Of("#3F8F62");
        // Roots and branches are mirrored by side and painted first, because the trunk must cover
        // where they begin.
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(
                Strip.Of([new(side * 50, -60), new(side * 104, -40), new(side * 150, -14), new(side * 196, -8)], [26, 18, 12, 0]),
                bark.Shade(0.22f),
                6
            );
            paper.Lay(Strip.Of([new(side * 60, -190), new(side * 112, -196), new(side * 140, -240)], [22, 17, 9]), bark.Shade(0.1f), 6);
        }
        // Later clumps cover earlier ones, so the darker outer ones come first and the bright
        // crown over them. One outline serves them all, with the size scaled down by 0.78.
        foreach (
            var (x, y, size, shade) in new[]
            {
                (-128f, -238f, 1.1f, 0.22f),
                (128f, -240f, 1.1f, 0.22f),
                (-62f, -276f, 1.25f, 0.1f),
                (66f, -278f, 1.25f, 0.1f),
                (0f, -292f, 1.2f, 0f),
                (-152f, -200f, 0.8f, 0.05f),
                (152f, -200f, 0.8f, 0.05f),
            }
        )
            using (paper.At(x, y, size * 0.78f))
                paper.Lay(
                    Shape.Blob("-70,20! -78,-14 -50,-36! -34,-58 0,-50! 26,-66 52,-40! 80,-26 72,18! 40,34 4,24! -34,40"),
                    Stock.Printed(leaf.Shade(shade), Pattern.Scales, scale: 0.8f),
                    8
                );
        using var trunk = Shape.Blob(
            "-70,-244! -56,-180 -66,-110 -84,-40 -112,0! -50,-10 -20,0! 8,-12 46,0! 66,-12 116,0! 84,-44 66,-110 58,-180 72,-244! 30,-224 0,-236! -34,-224"
        );
        // The trunk goes over the lower part of the foliage and is the ground for the face, so
        // what follows depends on its place.
        paper.Lay(trunk, Stock.Printed(bark, Pattern.Stripes, bark.Shade(0.14f), 1.4f), 10);
        // Two roots shake hands on it.
        paper.Lay(Strip.Of("-110,-12 -70,-46 -28,-30 4,-36", 13, 14, 12, 11), bark.Lit(0.14f), 6);
        paper.Lay(Strip.Of("118,-12 76,-50 32,-26 0,-34", 13, 14, 12, 11), bark.Shade(0.1f), 6);
        // The fingers have the colour of the left root but are painted after the right one, so
        // they close over it. That makes the two roots a handshake.
        foreach (float x in new[] { -8f, 4, 16 })
            paper.Lay(Strip.Of([new(x, -46), new(x + 2, -26)], [5, 5], true), bark.Lit(0.14f), 2);
        paper.Lay(Shape.Blob("-62,-104! 0,-84 62,-104! 56,-84 0,-66 -56,-84"), Hue.Cream, 5);
        // The tie must follow the collar, since its knot overlaps it at y = -90.
        paper.Lay(
            Shape.Corners(-13, -90, 13, -90, 8, -76, 22, -52, 0, -40, -20, -52, -8, -76),
            Stock.Printed(Hue.Crimson, Pattern.Stripes, Hue.Gold, 0.7f),
            5
        );
        // These eyes are built by hand because the whites are flat ovals. The lid hangs down to
        // about -180 over a white that begins at -187, which gives the sleepy look.
        foreach (float x in new[] { -28f, 32 })
        {
            paper.Lay(Shape.Oval(x, -178, 23, 20), dark, 3);
            paper.Flat(Shape.Oval(x, -175, 18, 12), Hue.Of("#FFF3C8"));
            paper.Flat(Shape.Circle(x + 6, -175, 8), Hue.Of("#3F7A3C"));
            paper.Flat(Shape.Circle(x + 7, -176, 4), Hue.Ink);
            paper.Lay(Shape.Blob($"{x - 25},-180! {x},-192 {x + 25},-180! {x + 20},-202 {x - 20},-202"), bark.Lit(0.1f), 3);
            paper.Lay(Shape.Blob($"{x - 26},-204! {x},-218 {x + 26},-206! {x},-206"), leaf.Lit(0.2f), 3);
        }
        paper.Lay(Strip.Of("0,-176 10,-156 -2,-148", 8, 12, 8), bark.Shade(0.16f), 4);
        paper.Lay(Shape.Blob("-46,-142! 0,-128 48,-144! 38,-114 2,-106 -34,-114"), dark, 3);
        paper.Lay(Shape.Blob("-38,-137! 0,-124 40,-139! 32,-124 0,-116 -30,-124"), Hue.Cream, 1);
        // The dark lines run over the cream strip and divide it into teeth, so they have to come
        // last.
        foreach (float x in new[] { -16f, 0, 18 })
            paper.Line(Shape.Curve($"{x},-133 {x},-116"), dark, 2.4f);
    }) { Zoom = 0.92f };
}
