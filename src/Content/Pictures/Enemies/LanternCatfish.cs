/*
 * Puts together a Creature from tail, fins, trunk, lantern glow and whiskers, each a callback
 * drawing in the same coordinates. Trunk does most of the work: it merges body and head into one
 * outline, fills it, paints back, belly and lanterns inside it, and then adds the face. The
 * lanterns array is read by Trunk for the paper lanterns and by Lights for their glow, so a
 * changed entry moves both. The arrays stand above Creature because static fields are set from top
 * to bottom.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>A catfish that swallowed a festival; its lanterns burn on inside.</summary>
static class LanternCatfish
{
    static readonly SKColor skin = Hue.Of("#3E5A8E"),
        back = Hue.Of("#2C3A72"),
        paleSkin = Hue.Of("#7FA6C8"),
        fin = Hue.Of("#C4507A"),
        belly = Hue.Of("#FFD98A");

    /// <summary>
    /// Runs from inside the head back to the raised tail. Trunk pairs it with five widths, one per
    /// point, so another point calls for another width.
    /// </summary>
    static readonly SKPoint[] spine = [new(70, -112), new(-10, -118), new(-96, -144), new(-150, -222), new(-112, -306)];

    static readonly (float X, float Y, float Size)[] lanterns =
    [
        (-122, -112, 0.85f),
        (-84, -78, 1),
        (-36, -60, 1.1f),
        (18, -54, 1),
        (-54, -108, 0.8f),
        (-6, -102, 0.85f),
        (60, -46, 0.8f),
    ];

    public static readonly Creature Creature = new(
        480,
        new(124, -122),
        108,
        new("tail", -112, -290, Tail),
        new("fins", 0, -180, Fins),
        new("trunk", 0, -20, Trunk),
        new("lightlanterns", 0, -20, Lights),
        new("whiskers", 150, -100, Whiskers)
    )
    {
        Zoom = 0.88f,
    };

    static void Tail(Paper paper)
    {
        // Each lobe swells to its half value near the middle and closes to 0 at the tip. The
        // middle point is close to halfway from the root: a tip at (-176, -384) gives (-144,
        // -342).
        foreach (var (x, y, half) in new[] { (-176f, -384f, 22f), (-114f, -394f, 25f), (-52f, -384f, 25f), (-12f, -344f, 21f) })
            paper.Lay(
                Strip.Of([new(-118, -280), new((x - 112) / 2, (y - 300) / 2), new(x, y)], [10, half, 0]),
                Stock.Printed(fin, Pattern.Waves, scale: 0.8f),
                7
            );
    }

    static void Fins(Paper paper)
    {
        // The sine's angle goes from 0 to 3 radians, just short of pi, so the row of rays arches:
        // the tip is at y -254 for i = 0 and about -280 for i = 3.
        for (int i = 0; i < 7; i++)
            paper.Lay(
                Strip.Of(
                    [
                        new(70 - i * 20, -192),
                        new(56 - i * 22, -232 - MathF.Sin(i / 6f * 3) * 22),
                        new(30 - i * 23, -254 - MathF.Sin(i / 6f * 3) * 26),
                    ],
                    [14, 14, 0]
                ),
                i % 2 == 0 ? fin : fin.Shade(0.18f),
                5
            );
        foreach (var (x, y) in new[] { (-50f, -2f), (-86f, -6f), (-116f, -20f) })
            paper.Lay(Strip.Of([new(-20, -64), new((x - 20) / 2 - 10, -30), new(x, y)], [14, 16, 0]), fin.Shade(0.1f), 5);
    }

    static void Trunk(Paper paper)
    {
        using var body = Strip.Of(spine, [100, 104, 88, 56, 22], false);
        using var head = Shape.Blob("20,-212 100,-222 172,-176 200,-112 176,-46 100,-12 20,-14");
        // Uniting the two paths before laying them gives one outline without a seam at the neck,
        // and a single mask for the markings.
        using var whole = body.Op(head, SKPathOp.Union);
        paper.Lay(whole, Stock.Printed(skin, Pattern.Waves, skin.Bright(0.14f), 1.2f), 12);
        using (paper.Within(whole))
        {
            paper.Lay(
                Strip.Of([new(214, -222), new(40, -222), new(-70, -220), new(-96, -262), new(-84, -306)], [24, 30, 26, 20, 8]),
                back,
                4
            );
            paper.Lay(Shape.Blob("-220,-170! -150,-150 -60,-146 24,-140! 60,-84 194,-66! 184,20! -220,20!"), belly, 5);
            foreach (var (x, y, size) in lanterns)
                Lantern(paper, x, y, size);
            // Laid after the lanterns, so these ribs pass in front of them.
            for (int i = 0; i < 6; i++)
                paper.Lay(
                    Strip.Of([new(-150 + i * 38, -160 + i * 4), new(-154 + i * 38, -80), new(-134 + i * 36, 0)], [4, 3, 2]),
                    skin.Lit(0.1f),
                    2
                );
        }
        paper.Lay(Shape.Blob("46,-86! 92,-70 152,-72 202,-100! 194,-64 152,-34 90,-38"), Hue.Of("#5B1730"), 4);
        paper.Lay(Shape.Blob("38,-94! 92,-80 152,-82 206,-108! 200,-90 152,-66 90,-64"), paleSkin, 5);
        for (int i = 0; i < 7; i++)
            paper.Lay(Shape.Corners(72 + i * 16, -66, 85 + i * 16, -66, 79 + i * 16, -51), Hue.Cream, 1);
        paper.Eye(100, -146, 25, Hue.Of("#FFB03A"), 0.26f, 0.1f);
        paper.Lid(100, -146, 28, 10, back);
        paper.Eye(174, -142, 17, Hue.Of("#FFB03A"), 0.26f, 0.1f);
        paper.Lid(174, -142, 19, -10, back);
        foreach (float x in new[] { 148f, 166 })
            paper.Flat(Shape.Oval(x, -110, 4.4f, 3), back);
    }

    static void Lantern(Paper paper, float x, float y, float size)
    {
        // Local coordinates let size scale the whole lantern about its own centre.
        using (paper.At(x, y, size))
        {
            paper.Lay(Shape.Blob("-12,-18! 12,-18! 22,0 12,18! -12,18! -22,0"), Hue.Of("#F0613E"), 4);
            paper.Flat(Shape.Oval(0, 0, 11, 14), Hue.Of("#FFF0A0"));
            foreach (float edge in new[] { -22f, 17 })
                paper.Lay(Shape.Box(-12, edge, 24, 6, 1), Hue.Wine, 1);
        }
    }

    static void Lights(Paper paper)
    {
        // The glow's radius follows the lantern's size: 44 for 1.1, 32 for 0.8.
        foreach (var (x, y, size) in lanterns)
            paper.Glow(x, y, 40 * size, Hue.Of("#FFB84E"), 0.9f);
    }

    static void Whiskers(Paper paper)
    {
        // The path is text, so its end is given again as a point for the ball. That point stays
        // within 2 of the path's last one, and the two have to be changed together.
        foreach (
            var (way, end) in new (string, SKPoint)[]
            {
                ("186,-100 226,-136 206,-196 226,-236", new(226, -238)),
                ("182,-88 222,-70 208,-34 226,-10", new(226, -12)),
                ("50,-92 14,-96 26,-38 -12,-24", new(-12, -24)),
            }
        )
        {
            paper.Lay(Strip.Of(way, 11, 10, 8, 6), Stock.Printed(Hue.Of("#E9C27A"), Pattern.Stripes, Hue.Of("#B98A4A"), 0.6f), 4);
            paper.Lay(Shape.Circle(end.X, end.Y, 10), Hue.Crimson, 3);
        }
    }
}
