/*
 * Paints an unfinished place of white paper, where some things are solid and others only dashed
 * outlines. The Backdrop's layers are functions of a Paper: Distance stands up sheets and a
 * sketched town, Middle adds the blank sheet, a giant pencil and a half-made door, and Ground lays
 * overlapping papers with a cutting line, scissors and floating props. Sketch makes the dashed
 * outlines and strokes the canvas itself, while the solid pieces go through Paper's own methods.
 * BlankSheet draws around a local origin, so its caller chooses place and size.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Where nobody has written yet: white paper, half a door, a pencil as tall as a tower.</summary>
static class Interlude
{
    /// <summary>
    /// The pencil colour is that of the drawn lines, in Sketch and along the cutting line; the
    /// giant pencil has colours of its own.
    /// </summary>
    static readonly SKColor page = Hue.Of("#FFFDF8"),
        fold = Hue.Of("#E3D8EA"),
        pencil = Hue.Of("#9A8CB0"),
        shade = Hue.Of("#C9B9D6");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#D9CDE6 #E9E0F0 #F6F0F6 #FFFCF6",
        Wing = Hue.Of("#8A7AA8"),
        Distance = paper =>
        {
            // Sheets are 170 wide at the foot and 190 apart, so 20 of sky shows between them
            // there. The odd ones rise higher, their left corner at 210 instead of 260.
            for (int i = 0; i < 5; i++)
                paper.Lay(
                    Shape.Corners(60 + i * 190, 620, 40 + i * 190, 260 - i % 2 * 50, 210 + i * 190, 230 - i % 2 * 40, 230 + i * 190, 620),
                    i % 2 == 0 ? page : fold,
                    9
                );
            // A town that stayed a sketch.
            foreach (var (x, y, size) in new[] { (236f, 560f, 1f), (330f, 566f, 0.8f), (700f, 560f, 1.1f) })
                Sketch(
                    paper,
                    $"{x - 40 * size},{y}! {x - 40 * size},{y - 70 * size}! {x},{y - 116 * size}! {x + 40 * size},{y - 70 * size}! {x + 40 * size},{y}!"
                );
            Sketch(paper, "560,270 576,230 620,226 640,250 680,250 690,280 560,282!");
        },
        Middle = paper =>
        {
            using (paper.At(490, 600, 1.9f))
                BlankSheet(paper);
            // The pencil.
            using (paper.At(752, 606, 1, 5))
            {
                // The tip is the local origin, so the tilt of 5 turns the pencil about the point
                // where it touches the ground.
                paper.Lay(Shape.Corners(-28, -300, 28, -300, 28, -60, -28, -60), Hue.Of("#F2B33F"), 10);
                paper.Lay(Shape.Corners(-9, -300, 9, -300, 9, -60, -9, -60), Hue.Of("#FFD06A"), 0);
                // Starts 2 above the end of the shaft, so that no gap opens between them.
                paper.Lay(Shape.Corners(-28, -62, 28, -62, 0, 0), Hue.Of("#F6D9B0"), 4);
                // At 20 above the tip the wooden cone is 28 * 20 / 62, about 9, wide to either
                // side, so the lead meets its edges.
                paper.Lay(Shape.Corners(-9, -20, 9, -20, 0, 0), Hue.Ink, 0);
                paper.Lay(Shape.Box(-30, -324, 60, 30, 3), Stock.Silver, 5);
                paper.Lay(Shape.Box(-27, -356, 54, 36, 9), Hue.Of("#F08A9C"), 5);
            }
            using (paper.At(230, 604))
            {
                // One leaf of the door exists.
                Sketch(paper, "-60,0! -60,-150 0,-190 60,-150 60,0!");
                // Fills the left half only, a little inside the dashed frame, so the missing leaf
                // stays an outline.
                paper.Lay(Shape.Blob("-56,0! -56,-148 0,-184! 0,0!"), Stock.Printed(Hue.Of("#5FA7A0"), Pattern.Stripes, scale: 1.2f), 6);
                paper.Lay(Shape.Circle(-12, -80, 6), Stock.Gold, 2);
            }
        },
        Ground = paper =>
        {
            paper.Hill(3, 592, 2, page, 6);
            foreach (
                var (points, color) in new[]
                {
                    ("-40,700! 420,640! 1000,720! 1000,1680! -40,1680!", "#F6F0F4"),
                    ("-40,860! 540,780! 1000,900! 1000,1680! -40,1680!", "#FFFDF8"),
                    ("-40,1120! 380,1040! 1000,1130! 1000,1680! -40,1680!", "#EFE6F0"),
                }
            )
                paper.Lay(Shape.Blob(points), Hue.Of(color), 9);
            // Fifteen dashes of 26 on a step of 50 follow one sine wave. An end takes the sine
            // half a step further on, because 26 is about half of 50; so the dash slopes with the
            // wave.
            for (int i = 0; i < 15; i++)
                paper.Lay(
                    Strip.Of(
                        [new(130 + i * 50, 760 + MathF.Sin(i * 0.6f) * 40), new(156 + i * 50, 760 + MathF.Sin((i + 0.5f) * 0.6f) * 40)],
                        [2.6f, 2.6f]
                    ),
                    pencil,
                    0,
                    0
                );
            using (paper.At(126 + 60, 756, 0.9f, 14))
            {
                // The two halves are turned by 72 and 108, which is 18 to either side of 90, and
                // one is mirrored, so the blades stand 36 apart.
                foreach (int side in new[] { -1, 1 })
                    using (paper.At(0, 0, 1, side * 18 + 90, side < 0))
                    {
                        paper.Lay(Shape.Blob("-4,0! 9,0! 9,-50 2,-84! -5,-50"), Stock.Silver, 4);
                        // The inner oval is cut away, so the paper below shows through the finger
                        // hole.
                        using var ring = Shape.Oval(10, 24, 13, 17).Op(Shape.Oval(10, 24, 6, 9), SKPathOp.Difference);
                        paper.Lay(ring, Hue.Of("#D8343C"), 4);
                    }
            }
            // Props that float until somebody needs them.
            foreach (var (x, y, size, kind) in new[] { (230f, 930f, 1.2f, 0), (760f, 850f, 1.1f, 1), (700f, 1060f, 1.3f, 2) })
            {
                // Drawn outside the prop's turned scope, so the shadow stays level while the prop
                // leans by -10, 2 or 14. Its distance and width grow with the size.
                paper.Flat(Shape.Oval(x, y + 40 * size, 40 * size, 8 * size), shade.Fade(0.6f));
                using (paper.At(x, y, size, kind * 12 - 10))
                    if (kind == 0)
                        paper.Lay(Shape.Blob("-30,16! -36,-18! -18,-2! 0,-28! 18,-2! 36,-18! 30,16!"), Stock.Gold, 9);
                    else if (kind == 1)
                        paper.Lay(Shape.Blob("-30,-24 0,-34 30,-24 28,10 0,34 -28,10"), Hue.Of("#F6B7B0"), 9);
                    else
                        paper.Lay(Shape.Star(0, 0, 32), Hue.Of("#8FB7E8"), 9);
            }
        },
    };

    /// <summary>A blank sheet that stands upright, one corner folded.</summary>
    public static void BlankSheet(Paper paper)
    {
        paper.Lay(Shape.Corners(-50, -166, 62, -178, 70, -6, -58, 2), shade, 9);
        // The upper right corner is missing between 26,-182 and 60,-146. The fold laid next uses
        // the same two points, so the three shapes must be changed together.
        paper.Lay(Shape.Corners(-62, -172, 26, -182, 60, -146, 66, -2, -66, 0), page, 7);
        paper.Lay(Shape.Corners(26, -182, 60, -146, 30, -142), fold, 4);
        // Lines of writing as dashes of 8 on a step of 13. The end limits where a dash may start:
        // up to 44 gives seven dashes, up to 20 gives five.
        foreach (var (y, end) in new[] { (-112f, 44f), (-92f, 46f), (-72f, 20f) })
            for (float x = -44; x < end; x += 13)
                paper.Lay(Strip.Of([new(x, y), new(x + 8, y - 0.8f)], [1.6f, 1.6f]), shade, 0, 0);
        paper.Lay(Shape.Blob("-18,-28! 0,-40 18,-28! 12,-12 -12,-12"), fold, 1);
    }

    static void Sketch(Paper paper, string outline)
    {
        // The outline goes straight to the canvas, so it gets nothing of what Lay adds. It still
        // follows an enclosing At, which the door relies on. The using declarations release the
        // path first, then the pen, and the dash effect last, after the pen that refers to it.
        using var dashes = SKPathEffect.CreateDash([9, 6], 0);
        using var pen = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.6f,
            Color = pencil,
            PathEffect = dashes,
        };
        using var shape = Shape.Blob(outline);
        paper.Canvas.DrawPath(shape, pen);
    }
}
