/*
 * Paints an alley of clockwork shops at night as a Backdrop: colours for sky and wings, and three
 * actions that Backdrop.Layers calls from back to front. Their coordinates are those of the whole
 * scenery, of which screens show the part from 120,160 on. Front and Stall draw around their own
 * foot at 0,0 with heights going negative, so whoever calls them sets the place and size first.
 * Nothing is random; all variation comes from indexes and positions, so each drawing comes out the
 * same.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>An alley of clockwork shops at night; puppets wait on people.</summary>
static class ClockworkAlley
{
    static readonly SKColor brass = Hue.Of("#E9AE4A"),
        dark = Hue.Of("#3E2438"),
        red = Hue.Of("#C2452F"),
        glow = Hue.Of("#FFC35A");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#241436 #46204A #7A3048 #C25A3C #FFB05A",
        Wing = Hue.Of("#3A1A34"),
        Distance = paper =>
        {
            // The big gear comes first and the smaller ones overlap it.
            foreach (
                var (x, y, size, color) in new[]
                {
                    (480f, 400f, 150f, "#A8442F"),
                    (270f, 330f, 90f, "#7A3444"),
                    (700f, 320f, 100f, "#7A3444"),
                    (330f, 500f, 70f, "#8E3C3C"),
                }
            )
            {
                paper.Lay(Shape.Gear(x, y, size, 18, x), Hue.Of(color), 8);
                paper.Lay(Shape.Circle(x, y, size * 0.52f), Hue.Of(color).Shade(0.2f), 3);
            }
            paper.Glow(480, 470, 280, glow, 0.7f);
        },
        Middle = paper =>
        {
            // One row of shops, drawn twice: the second time from the right edge at 960 and
            // mirrored, so the shop at 318 also stands at 642.
            foreach (bool isRight in new[] { false, true })
                using (paper.At(isRight ? 960 : 0, 0, 1, 0, isRight))
                {
                    // From far to near, since neighbours overlap: the first spans 273 to 363, the
                    // second 147 to 277, the third 5 to 175. Their feet lie below 592, where the
                    // ground begins and covers them.
                    Front(paper, 318, 596, 90, 170, Hue.Of("#8E4A50"), Hue.Of("#5A2A50"));
                    Front(paper, 212, 612, 130, 260, Hue.Of("#B8644A"), red);
                    Front(paper, 90, 630, 170, 350, Hue.Of("#C98054"), Hue.Of("#7A3A5C"));
                }
            using (paper.At(490, 606, 1.6f))
                Stall(paper);
            // Two strings of lanterns. The action draws one lantern around its own hanging point;
            // its index picks one of three colours, so lantern 4 (4 % 3 = 1) is yellow.
            foreach (var (top, fall) in new[] { (250f, 40f), (330f, -30f) })
                paper.String(110, top, 740, fall, 46, 15, (_, i) =>
                {
                    paper.Glow(0, 12, 34, Hue.Of(i % 3 == 0 ? "#FF8A5A" : "#FFE08A"), 0.7f);
                    paper.Lay(
                        Shape.Circle(0, 13, 9),
                        Hue.Of(
                            i % 3 == 0 ? "#F0613E"
                            : i % 3 == 1 ? "#FFE08A"
                            : "#7FD0C0"
                        ),
                        2
                    );
                    paper.Lay(Shape.Box(-5, 0, 10, 7, 2), dark, 1);
                });
        },
        Ground = paper =>
        {
            // Wider than the scenery on both sides, so that its edge and shadow stay out of sight.
            paper.Lay(Shape.Box(-40, 592, 1040, 1100), dark, 10);
            // Two tones and five steps of shade, from 0 to 0.16, keep the tiles from looking
            // alike. Row 1, tile 2 gets the lighter tone (3 % 3 = 0) and a shade of 17 % 5 * 0.04
            // = 0.08.
            paper.Tiles(110, (row, i) => Hue.Of((i + row) % 3 == 0 ? "#8E5A58" : "#7E4C54").Shade((i * 7 + row * 3) % 5 * 0.04f), true);
            foreach (var (x, y, size) in new[] { (350f, 700f, 44f), (600f, 820f, 60f), (390f, 980f, 76f) })
            {
                // Flattened to half its height at 0,0 and moved afterwards. The other way round
                // the scale would also act on its place and turn 700 into 350.
                using var wheel = Shape.Gear(0, 0, size, 14).Scaled(1, 0.5f).Moved(x, y);
                paper.Lay(wheel, Stock.Copper, 3);
            }
            foreach (
                var (x, y, size, color) in new[]
                {
                    (206f, 760f, 1f, 0),
                    (776f, 750f, 1f, 1),
                    (190f, 1000f, 1.3f, 2),
                    (796f, 1010f, 1.35f, 3),
                }
            )
                using (paper.At(x, y, size))
                {
                    paper.Lay(Shape.Box(-4, -66, 8, 68), Hue.Wood, 4);
                    // The fourth number of the list is no colour: times 11 it goes to the pinwheel
                    // as a number that differs for each.
                    People.Toys.Pinwheel(paper, 0, -80, 42, color * 11, Hue.Of("#E04A3C"), Hue.Cream, brass, Hue.Of("#3FA08C"));
                }
        },
    };

    /// <summary>A puppet with a fan on its stall of gears.</summary>
    public static void Stall(Paper paper)
    {
        // The order makes the depth: posts, puppet, counter, awning. The counter hides the
        // puppet's hem at -40, the awning the tops of the posts.
        paper.Glow(0, -80, 110, glow, 0.6f);
        paper.Lay(Shape.Box(-84, -150, 8, 150, 1), Hue.Wood, 3);
        paper.Lay(Shape.Box(76, -150, 8, 150, 1), Hue.Wood, 3);
        // The puppet: jointed, polite, tireless.
        paper.Lay(Shape.Blob("-30,-40! -24,-86 24,-86 30,-40!"), Stock.Printed(red, Pattern.Gears, Hue.Of("#FFD080"), 0.4f), 5);
        paper.Lay(Strip.Of("22,-78 44,-70 50,-96", 6, 5, 4), red, 3);
        // Six ribs of the fan, opened around the end of the arm in steps of 24 degrees, from -66
        // to 54.
        for (int i = 0; i < 6; i++)
            using (paper.At(50, -98, 1, -66 + i * 24))
                paper.Lay(Shape.Corners(0, 0, -5, -28, 0, -31, 6, -28), i % 2 == 0 ? brass : Hue.Cream, 2);
        paper.Lay(Shape.Blob("-22,-104 -19,-126 0,-134 19,-126 22,-104 12,-88 -12,-88"), Hue.Of("#FFE9D0"), 4);
        // The hair lies over the head, so it has to follow it; the face is painted after both.
        paper.Lay(Shape.Blob("-25,-108! -24,-134 0,-146 24,-134 25,-108! 12,-124 -12,-124"), dark, 3);
        foreach (float x in new[] { -8f, 8 })
            paper.Flat(Shape.Oval(x, -108, 3, 4.4f), Hue.Ink);
        paper.Line(Shape.Curve("-5,-98 0,-95 5,-98"), red, 2.4f);
        foreach (float x in new[] { -14f, 14 })
            paper.Flat(Shape.Circle(x, -101, 4), Hue.Rose.Fade(0.6f));
        paper.Lay(Shape.Box(-92, -48, 184, 50, 4), Stock.Printed(Hue.Of("#A8623E"), Pattern.Stripes, scale: 0.8f), 6);
        paper.Lay(Shape.Box(-98, -54, 196, 11, 4), Hue.Of("#E9B87C"), 4);
        // Three gears lie on the counter and three decorate its front. The position also picks the
        // metal: multiples of 4 (-36, 68, 0 and 56) are gold, the other two copper.
        foreach (
            var (x, y, size) in new[]
            {
                (-66f, -62f, 17f),
                (-36f, -60f, 12f),
                (68f, -62f, 16f),
                (-58f, -22f, 15f),
                (0f, -22f, 18f),
                (56f, -22f, 15f),
            }
        )
            paper.Lay(Shape.Gear(x, y, size, 9, x), x % 4 == 0 ? Stock.Gold : Stock.Copper, 3);
        // Eight strips of the awning. At the top each is 22.5 wide, from -90 to 90, at the bottom
        // 25, from -99 to 101, so the cloth spreads towards the viewer.
        for (int i = 0; i < 8; i++)
            paper.Lay(
                Shape.Blob(
                    $"{-90 + i * 22.5f},-178! {-67.5f + i * 22.5f},-178! {-72 + i * 25 - 2},-146! {-84 + i * 25 - 2},-138 {-97 + i * 25 - 2},-146!"
                ),
                i % 2 == 0 ? red : Hue.Cream,
                4
            );
        // Covers the straight upper edge of the strips at -178.
        paper.Lay(Shape.Box(-94, -184, 188, 9, 3), dark, 3);
    }

    /// <summary>A shop with a round window and a wheel for its sign.</summary>
    static void Front(Paper paper, float x, float foot, float width, float height, SKColor wall, SKColor roof)
    {
        // The shop's foot becomes the origin, and x is its middle.
        using (paper.At(x, foot))
        {
            paper.Lay(Shape.Box(-width / 2, -height, width, height), Stock.Printed(wall, Pattern.Stripes, wall.Shade(0.12f), 1.4f), 9);
            // Windows every 84, starting 46 below the top and ending above -96, so that they stay
            // clear of the shop's awning at -80. A height of 350 gives three (-304, -220, -136),
            // 170 only one.
            for (float y = -height + 46; y < -96; y += 84)
            {
                paper.Glow(0, y, 60, glow, 0.6f);
                paper.Lay(Shape.Circle(0, y, 26), dark, 2);
                paper.Lay(Shape.Gear(0, y, 23, 10), Hue.Of("#FFD98A"), 1);
            }
            paper.Lay(Shape.Box(-width * 0.34f, -74, width * 0.68f, 74), Hue.Of("#FFC86A"), 2, light: 0.3f);
            // Four strips over the door. Each is a hundredth of the shop's width narrower than its
            // step, which leaves a thin gap.
            for (int i = 0; i < 4; i++)
                paper.Lay(Shape.Box(-width * 0.36f + i * width * 0.18f, -80, width * 0.17f, 32, 2), i % 2 == 0 ? roof : Hue.Cream, 3);
            // Drawn last to cover the top of the wall: it reaches 8 below it, 46 above it and 14
            // past each side.
            paper.Lay(
                Shape.Blob(
                    $"{-width / 2 - 14},{-height + 8}! {-width * 0.3f},{-height - 46}! {width * 0.3f},{-height - 46}! {width / 2 + 14},{-height + 8}!"
                ),
                Stock.Printed(roof, Pattern.Scales, scale: 0.8f),
                8
            );
        }
    }
}
