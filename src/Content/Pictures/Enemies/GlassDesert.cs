/*
 * Holds two creatures as drawing callbacks that paint from back to front around an origin at the
 * feet. Scorpion composes its body from calls to a local function that makes one leaded pane, in
 * whatever frame is current. Hourglass layers a lizard around a glass whose contents are clipped
 * to its outline. Their width, face, reach and zoom are fixed numbers that must be kept in step
 * with the drawing.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>What the sand became when it melted.</summary>
static class GlassDesert
{
    static readonly SKColor lead = Hue.Of("#3A2A50");

    /// <summary>A scorpion of coloured panes in lead.</summary>
    public static readonly Creature Scorpion = new(318, new(66, -70), 62, paper =>
    {
        // Takes corners as x, y pairs in the current frame. The bright triangle is made from the
        // bounding box, which is larger than a slanted pane, so it is clipped to the pane.
        void Pane(SKColor color, params ReadOnlySpan<float> corners)
        {
            using var pane = Shape.Corners(corners);
            paper.Trim(pane, color, lead, 3.4f, 4);
            using (paper.Within(pane))
            {
                var area = pane.Bounds;
                paper.Flat(Shape.Corners(area.Left, area.Top, area.MidX, area.Top, area.Left, area.MidY + 4), SKColors.White.Fade(0.62f));
            }
        }
        SKColor teal = Hue.Of("#35B5B8"),
            violet = Hue.Of("#8A5CD0"),
            amber = Hue.Of("#FFB03A"),
            rose = Hue.Of("#F0567E"),
            sky = Hue.Of("#66A8F0");
        // Two passes of four legs: the far ones in lead colour, shifted by 16, then the near ones
        // over them.
        foreach (var (x, color) in new[] { (16f, lead), (0f, teal.Shade(0.3f)) })
        foreach (var (hip, knee, foot) in new[] { (-44f, -84f, -98f), (-16f, -44f, -50f), (18f, 44f, 48f), (46f, 82f, 96f) })
            paper.Lay(Strip.Of([new(x + hip, -56), new(x + knee, -50), new(x + foot, 0)], [8, 8, 2]), color, 3);
        // Lifts everything that follows by 22 until the callback ends; eyes at y = -54 thus appear
        // at -76. The legs are painted before it, so their feet stay on the ground at 0.
        using var body = paper.At(0, -22);
        // The tail is one six-cornered pane repeated five times. Sizes shrink from 21 to 16 while
        // the turn goes from -10 to 170, which curls it over the back.
        foreach (
            var (x, y, size, turn, color) in new[]
            {
                (-78f, -44f, 21f, -10f, violet),
                (-106f, -74f, 19f, 40f, sky),
                (-112f, -110f, 18f, 80f, teal),
                (-92f, -142f, 17f, 128f, amber),
                (-56f, -158f, 16f, 170f, rose),
            }
        )
            using (paper.At(x, y, 1, turn))
                Pane(
                    color,
                    -size,
                    -size * 0.5f,
                    -size * 0.4f,
                    -size,
                    size * 0.5f,
                    -size * 0.9f,
                    size,
                    0,
                    size * 0.5f,
                    size * 0.9f,
                    -size * 0.6f,
                    size * 0.8f
                );
        Pane(amber, -44, -170, -22, -160, -2, -128, -34, -142);
        // Neighbouring panes share two corners, such as -34,-72 and -38,-24 between violet and
        // teal. Move a shared corner in both, or the body splits.
        Pane(violet, -82, -54, -56, -76, -34, -72, -38, -24, -72, -28);
        Pane(teal, -34, -72, -4, -82, 10, -74, 4, -20, -38, -24);
        Pane(sky, 10, -74, 40, -76, 46, -20, 4, -20);
        Pane(rose, 40, -76, 78, -66, 98, -40, 80, -18, 46, -20);
        foreach (var (x, y, turn, size) in new[] { (108f, -102f, -34f, 1.2f), (110f, -32f, 8f, 1.4f) })
        {
            // The arm's elbow follows the claw's height: y = -102 puts it at -81 and y = -32 at
            // -46. It ends 8 short of the claw's origin, and the claw then covers it.
            paper.Lay(Strip.Of([new(86, -44), new(100, y / 2 - 30), new(x - 8, y)], [6, 6, 5]), lead, 3);
            using (paper.At(x, y, size, turn))
            {
                Pane(amber, -12, -14, 8, -26, 26, -18, 6, -8);
                Pane(rose, -12, 10, 8, 20, 26, 8, 4, 0, -12, -10);
            }
        }
        foreach (var (x, y) in new[] { (64f, -54f), (82f, -50f) })
        {
            paper.Flat(Shape.Circle(x, y, 10), lead);
            paper.Flat(Shape.Circle(x + 1, y, 6.6f), Hue.Of("#FFF6B0"));
            paper.Flat(Shape.Circle(x + 3, y, 3.2f), Hue.Ink);
        }
    }) { Zoom = 0.82f };

    /// <summary>A lizard whose belly tells the hour; when the sand has run through, it turns itself over.</summary>
    public static readonly Creature Hourglass = new(420, new(84, -226), 86, paper =>
    {
        SKColor skin = Hue.Of("#4FA58C"),
            dark = Hue.Of("#2C6472"),
            sand = Hue.Of("#FFC85A");
        // The tail comes first, so the body hides its thick end.
        paper.Lay(
            Strip.Of("-20,-60 -90,-34 -158,-40 -190,-90 -164,-128 -138,-106", 42, 34, 24, 16, 9, 0),
            Stock.Printed(skin.Shade(0.14f), Pattern.Scales, scale: 0.8f),
            8
        );
        // Five spikes at 200, 225, 250, 275 and 300 degrees stand up from the tail, fanning from
        // left to right.
        paper.Spikes(-104, -46, 30, 8, 200, 300, 5, 24, 9, Hue.Of("#F08A4B"));
        foreach (var (x, shade) in new[] { (-44f, 0.24f), (66f, 0f) })
        {
            paper.Lay(Strip.Of([new(x, -80), new(x + 28, -50), new(x + 6, -14)], [26, 21, 13]), skin.Shade(shade), 6);
            paper.Lay(Shape.Corners(x - 16, 0, x - 8, -20, x + 22, -20, x + 48, -4, x + 42, 0), dark, 3);
        }
        // The sine bows the row of spines: x is about -58 at both ends and nearly 20 further left
        // halfway up. The turn goes from -70 to -14, from almost flat to almost upright. The body
        // covers their bases afterwards.
        for (int i = 0; i < 8; i++)
            using (paper.At(-58 - MathF.Sin(i / 7f * 3.1f) * 20, -70 - i * 24, 1, -70 + i * 8))
                paper.Lay(Shape.Corners(-15, 4, 15, 4, 0, -34), Hue.Of("#F08A4B"), 4);
        paper.Lay(
            Shape.Blob("-66,-60 -76,-130 -50,-210 20,-246 64,-216 82,-140 84,-70 40,-32 -30,-32"),
            Stock.Printed(skin, Pattern.Scales, scale: 0.9f),
            10
        );
        paper.Lay(Strip.Of("-40,-178 -84,-150 -64,-112", 17, 15, 11), skin, 5);
        // The glass in its belly.
        foreach (float y in new[] { -186f, -52 })
            paper.Lay(Shape.Box(-36, y, 104, 16, 5), Stock.Gold, 5);
        using var glass = Shape.Blob("-28,-172! 60,-172! 56,-138 22,-112 56,-84 60,-50! -28,-50! -24,-84 10,-112 -24,-138");
        paper.Lay(glass, Hue.Of("#E6FBFF"), 4);
        // The sand shapes are wider than the glass, from -40 to 72 against -28 to 60, and rely on
        // this clip to take the shape of its walls.
        using (paper.Within(glass))
        {
            paper.Lay(Shape.Blob("-40,-146! 16,-140 72,-148! 72,-100! -40,-100!"), sand, 2);
            // The stream runs from 14 to 19 through the waist, which is only 12 wide around x =
            // 16, and joins the upper sand to the heap.
            paper.Lay(Shape.Box(14, -120, 5, 60), sand, 0);
            paper.Lay(Shape.Blob("-40,-48! -14,-62 16,-82 46,-62 72,-48!"), sand, 2);
            paper.Flat(Shape.Corners(-24, -172, -8, -172, -18, -132), SKColors.White);
        }
        // This second pair of gold bars is wider than the first and comes after the sand, so the
        // glass is held between front and back.
        foreach (float y in new[] { -182f, -48 })
            paper.Lay(Shape.Box(-40, y, 112, 11, 4), Stock.Gold, 3);
        paper.Lay(Strip.Of("64,-188 112,-166 124,-128", 18, 15, 11), skin, 6);
        paper.Lay(Shape.Corners(108, -136, 116, -108, 124, -124, 132, -106, 138, -134), dark, 3);
        // The crest precedes the head, which covers its lower edge.
        paper.Lay(Shape.Blob("-20,-224! -34,-276! 6,-262! 22,-300! 48,-266!"), Hue.Of("#F08A4B"), 6);
        paper.Lay(
            Shape.Blob("0,-206 4,-252 44,-278 92,-270 130,-238 160,-218! 150,-196 100,-186 40,-184"),
            Stock.Printed(skin.Lit(0.1f), Pattern.Scales, scale: 0.8f),
            8
        );
        paper.Lay(Shape.Blob("64,-200! 110,-206 158,-212! 148,-192 100,-184"), Hue.Of("#F6D9A0"), 3);
        foreach (float x in new[] { 92f, 112, 132 })
            paper.Lay(Shape.Corners(x - 6, -206, x + 6, -207, x, -194), Hue.Cream, 1);
        // The last argument selects the slit pupil. The look moves it by 17 * 0.28, about 4.8, to
        // the right.
        paper.Eye(76, -238, 17, Hue.Of("#FFB03A"), 0.28f, 0, true);
        paper.Lid(76, -238, 19, 16, dark);
        paper.Flat(Shape.Circle(142, -220, 4), dark);
    }) { Zoom = 0.94f };
}
