/*
 * Defines three Creatures, each painted whole by one callback on a Paper, with no state shared
 * between them. Lantern comes from Torn, a public factory whose callback keeps the three colours
 * passed in, so the same picture can be made in others; Umbrella and Dancer fix theirs. What
 * should be tucked behind a body is laid before it. In the lantern and the umbrella, markings run
 * beyond the outline and Within trims them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>Guests of the thousand lanterns who never went home.</summary>
static class LanternShrine
{
    /// <summary>A lantern torn open like a mouth, with a tongue of flame.</summary>
    public static readonly Creature Lantern = Torn(Hue.Of("#E2563A"), Hue.Of("#FFC24A"), Hue.Of("#F2A93B"));

    /// <summary>
    /// Body, ribs and brow all derive from sheet, while flame colours the tongue and iris the eye.
    /// Mouth, teeth, caps and side flames keep their colours whatever is passed.
    /// </summary>
    public static Creature Torn(SKColor sheet, SKColor flame, SKColor iris) => new(204, new(4, -96), 74, paper =>
        {
            // Laid before the body, which then covers their inner ends at x 46.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(
                    Shape.Blob($"{side * 46},-70! {side * 74},-64 {side * 92},-92! {side * 90},-64 {side * 76},-44 {side * 56},-48"),
                    Hue.Of("#FFB13D"),
                    4
                );
            using var body = Shape.Blob("-34,-146! 34,-146! 60,-122 66,-84 56,-44 34,-24! -34,-24! -56,-44 -66,-84 -60,-122");
            paper.Lay(body, sheet, 7);
            // Seven hoops stand 18 apart, each 6 lower in the middle than at its ends. They reach
            // x 70 where the body stops at 66, so the mask cuts them flush.
            using (paper.Within(body))
                for (int i = 0; i < 7; i++)
                    paper.Lay(
                        Strip.Of([new(-70, -138 + i * 18), new(0, -132 + i * 18), new(70, -138 + i * 18)], [2.6f, 2.6f, 2.6f]),
                        sheet.Shade(0.24f),
                        1
                    );
            paper.Lay(Shape.Box(-38, -156, 76, 14, 3), Hue.Ink.Bright(0.1f), 4);
            paper.Lay(Shape.Box(-38, -30, 76, 13, 3), Hue.Ink.Bright(0.1f), 4);
            paper.Line(Shape.Curve("-16,-154 0,-166 16,-154"), Hue.Ink, 4);
            // The numbers are x, y pairs: eight points zigzag from left to right along the upper
            // edge, then six return along the lower one. Dropping a single number would shift
            // every pair after it.
            paper.Lay(
                Shape.Corners(
                    -62,
                    -76,
                    -44,
                    -70,
                    -30,
                    -78,
                    -12,
                    -70,
                    6,
                    -78,
                    24,
                    -70,
                    42,
                    -78,
                    62,
                    -74,
                    48,
                    -42,
                    30,
                    -46,
                    14,
                    -36,
                    -4,
                    -44,
                    -22,
                    -36,
                    -44,
                    -44
                ),
                Hue.Of("#5B1730"),
                2
            );
            foreach (float x in new[] { -40f, -12, 24, 44 })
                paper.Lay(Shape.Corners(x - 8, -76, x + 8, -75, x, -59), Hue.Cream, 1);
            paper.Lay(Shape.Blob("-20,-48 4,-58 30,-50 40,-26 62,-22! 50,-2 22,-4 10,-24"), flame, 4);
            paper.Lay(Shape.Blob("-4,-46 14,-50 26,-38 34,-20 46,-16! 34,-10 20,-18"), Hue.Of("#FFF1A8"), 1);
            paper.Eye(6, -108, 27, iris, 0.24f);
            // Laid over the eye, so the brow hides its top.
            paper.Lay(Shape.Blob("-30,-118! -16,-140 22,-142 42,-120! 22,-128 -10,-126"), sheet.Shade(0.3f), 4);
        }) { Zoom = 0.94f };

    /// <summary>An oiled-paper umbrella that hops on its one leg.</summary>
    public static readonly Creature Umbrella = new(186, new(4, -102), 66, paper =>
    {
        SKColor violet = Hue.Of("#7A4FA0"),
            skin = Hue.Of("#F3C39A");
        // The leg starts at y -56, above the middle of the hem at -42, and the hood laid later
        // covers that overlap.
        paper.Lay(Strip.Of("2,-56 8,-32 0,-12", 10, 10, 8), skin, 4);
        paper.Lay(Shape.Blob("-14,-10! -4,-20 22,-14 24,-8!"), skin, 3);
        paper.Lay(Shape.Box(-24, -9, 56, 8, 2), Hue.Wood, 3);
        foreach (float x in new[] { -14f, 14 })
            paper.Lay(Shape.Box(x, -3, 8, 5), Hue.Wood.Shade(0.2f), 1);
        paper.Lay(Strip.Of("0,-176 0,-196", 5, 4), Hue.Wood, 3);
        using var hood = Shape.Blob(
            "0,-184! 30,-144 56,-92 74,-48! 54,-58 38,-44! 18,-56 0,-42! -20,-56 -38,-44! -56,-58 -74,-48! -56,-92 -30,-144"
        );
        paper.Lay(hood, violet, 8);
        using (paper.Within(hood))
        {
            // Panels fan out from (0, -190) down to y -36, below the hem, so the scallops give
            // them their lower edge.
            foreach (float x in new[] { -52f, -18, 18, 52 })
                paper.Lay(Shape.Corners(0, -190, x - 9, -36, x + 9, -36), violet.Bright(0.24f), 2);
            paper.Lay(Strip.Of("-80,-62 0,-54 80,-62", 6, 6, 6), Hue.Of("#F2B765"), 2);
            paper.Lay(Shape.Blob("-30,-190! 30,-190! 24,-146! 0,-138 -24,-146!"), Hue.Of("#F2B765"), 3);
        }
        paper.Eye(-14, -108, 19, Hue.Crimson, 0.28f);
        // The other one winks.
        paper.Line(Shape.Curve("20,-106 31,-114 44,-106"), Hue.Ink, 5);
        paper.Lay(Shape.Blob("-24,-80! 8,-74 38,-82! 28,-62 4,-58 -14,-64"), Hue.Of("#5B1730"), 2);
        // Starts inside the mouth at y -72 and is laid after it, so the tongue hangs out over the
        // lip.
        paper.Lay(Strip.Of("12,-72 26,-50 22,-24 34,-14", 10, 12, 11, 8), Hue.Of("#EE5A62"), 4);
    }) { Zoom = 0.95f };

    /// <summary>White card bones in a festival coat, a fan in each hand.</summary>
    public static readonly Creature Dancer = new(270, new(0, -186), 56, paper =>
    {
        SKColor bone = Hue.Of("#FFF4DC"),
            blue = Hue.Of("#2F5FA8");
        // Makes one width of 6 for each point, so a limb can have any number of bends, then lays a
        // larger circle on each point as the joint. Shoes and hands are laid after the call to
        // cover the last joint.
        void Bone(params SKPoint[] way)
        {
            paper.Lay(Strip.Of(way, [.. way.Select(_ => 6f)], true), bone, 3);
            foreach (var joint in way)
                paper.Lay(Shape.Circle(joint.X, joint.Y, 8.5f), bone, 1);
        }
        Bone(new(-14, -78), new(-26, -42), new(-16, -8));
        paper.Lay(Shape.Blob("-30,0! -26,-12 -4,-12 2,0!"), Hue.Crimson, 2);
        Bone(new(16, -78), new(52, -64), new(54, -28));
        paper.Lay(Shape.Blob("42,-18! 46,-32 68,-28 76,-18!"), Hue.Crimson, 2);
        // The side factor mirrors the shoulder and the elbow's x, but the hands are given
        // outright: the left is raised to y -186, the right held at -132.
        foreach (var (side, handX, handY) in new[] { (-1, -84f, -186f), (1, 88f, -132f) })
        {
            Bone(new(side * 30, -138), new(side * 62, side < 0 ? -140 : -112), new(handX, handY));
            // Seven leaves in steps of 22 degrees: the left fan turns from -96 to 36, the right
            // from 10 to 142. The hand laid afterwards hides the point where they meet.
            for (int i = 0; i < 7; i++)
                using (paper.At(handX, handY, 1, (side < 0 ? -96 : 10) + i * 22))
                    paper.Lay(Shape.Corners(0, 0, -8, -42, 0, -46, 9, -42), i % 2 == 0 ? Hue.Of("#F6C24A") : Hue.Scarlet, 3);
            paper.Lay(Shape.Circle(handX, handY, 8), bone, 2);
        }
        paper.Lay(Strip.Of("0,-140 0,-72", 7, 7), bone, 2);
        using var coat = Shape.Blob("-44,-150! 44,-150! 52,-72! 40,-62! 20,-70 10,-124! -10,-124! -20,-70 -40,-62! -52,-72!");
        paper.Lay(coat, Stock.Printed(blue, Pattern.Waves, Hue.Of("#8FB7E8"), 0.7f), 6);
        // The ribs cross the coat's open front and end at x 17, where the gold edges laid next
        // cover their ends.
        foreach (float y in new[] { -118f, -102, -86 })
            paper.Lay(Strip.Of([new(-17, y), new(0, y + 3), new(17, y)], [3.4f, 3.4f, 3.4f]), bone, 1);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Corners(side * 9, -150, side * 21, -150, side * 27, -68, side * 16, -70), Hue.Of("#F6C24A"), 2);
        paper.Lay(Shape.Blob("-38,-186 -30,-216 0,-224 30,-216 38,-186 26,-166 22,-152 -22,-152 -26,-166"), bone, 7);
        paper.Lay(Strip.Of("-38,-204 0,-210 38,-204", 6, 6, 6), Hue.Scarlet, 2);
        paper.Lay(Shape.Blob("-38,-206! -62,-218! -54,-196!"), Hue.Scarlet, 2);
        foreach (float x in new[] { -13f, 17 })
            paper.Flat(Shape.Oval(x, -184, 10, 11), Hue.Ink);
        // Each pupil sits 3 to the right of its socket's centre, which turns the gaze that way.
        foreach (float x in new[] { -10f, 20 })
            paper.Flat(Shape.Circle(x, -184, 3.6f), Hue.Of("#FFC24A"));
        paper.Flat(Shape.Corners(2, -174, -3, -166, 7, -166), Hue.Ink);
        foreach (float x in new[] { -12f, -4, 4, 12 })
            paper.Line(Shape.Curve($"{x},-161 {x},-154"), Hue.Ink, 2.4f);
    }) { Zoom = 0.93f };
}
