/*
 * Builds controls from two opposite effects: sheets laid with a lift stand out, while Hollow makes
 * a shape look sunk. Slots, boxes and fields lay a sheet first and then a smaller hollow on it, so
 * the strip left between the two becomes the border. Tabs are drawn longer than their piece and
 * clipped, and the cursor is a gold ring over its own glow. Hollow also serves the empty star
 * among the icons.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Tabs, gauges, switches, sliders and text fields.</summary>
static class Controls
{
    public static readonly Piece[] All =
    [
        new(Skin.Tab, (paper, width, height) => Tab(paper, width, height, Ink.Plum, 0)),
        new(Skin.TabOn, (paper, width, height) => Tab(paper, width, height, Ink.Card, 4)),
        new(Skin.GaugeSlot, Slot),
        new(Skin.GaugeFill, Fill),
        new(Skin.ToggleBox, (paper, width, _) =>
        {
            // Height is ignored: the box is as high as it is wide.
            paper.Lay(Shape.Box(0, 0, width, width, 11), Ink.Cream, 1.8f, 1.2f, 0.06f);
            Hollow(paper, Shape.Box(5, 5, width - 10, width - 10, 8), Ink.Apricot.Fall(0.1f), 3);
        }),
        new(Skin.ToggleMark, (paper, _, _) => paper.Lay(Shape.Blob("4,25! 12,18! 20,27! 40,2! 51,8! 21,44!"), Ink.Crimson, 1.8f, 1.4f)),
        new(Skin.SliderKnob, (paper, width, _) =>
        {
            // Each disc leaves part of the one below in sight: the red one is 4 smaller in radius,
            // which makes a gold ring 4 wide.
            paper.Lay(Shape.Circle(width / 2, width / 2, width / 2), Stock.Gold, 2.7f, 1.4f);
            paper.Lay(Shape.Circle(width / 2, width / 2, width / 2 - 4), Ink.Crimson, 1.5f, 1.4f, 0.16f);
            paper.Lay(Shape.Flower(width / 2, width / 2, 9, 5, -90), Ink.Cream, 0.8f, 0.6f);
        }),
        new(Skin.ScrollTrack, (paper, width, height) =>
            Hollow(paper, Shape.Box(2, 0, width - 4, height, (width - 4) / 2), Ink.Apricot.Fall(0.2f), 1.6f)
        ),
        new(Skin.ScrollKnob, (paper, width, height) => paper.Lay(Shape.Box(0, 0, width, height, width / 2), Stock.Gold, 0.9f, 1)),
        new(Skin.Field, (paper, width, height) =>
        {
            // This sheet shows only as a border 2 wide. The hollow's corners are rounder by 2
            // less, 11 against 13, so the border keeps its width around them.
            paper.Lay(Shape.Box(0, 0, width, height, 13), Ink.Seam.Lit(0.25f), 0, 0.8f);
            Hollow(paper, Shape.Box(2, 2, width - 4, height - 4, 11), Hue.Of("#FFFDF6"), 3.5f);
        }),
        new(Skin.Badge, (paper, width, height) =>
        {
            paper.Lay(Shape.Box(0, 0, width, height, width / 2), Ink.Cream, 1.8f, 0.8f);
            paper.Lay(Shape.Box(2, 2, width - 4, height - 4, width / 2 - 2), Ink.Crimson.Lit(0.04f), 0, 1.2f, 0.14f);
        }),
        new(Skin.Cursor, Cursor),
    ];

    /// <summary>Paper that lies lower than what is around it: the upper edge throws its shadow inwards.</summary>
    public static void Hollow(Paper paper, SKPath hole, SKColor ground, float depth)
    {
        // The ground comes first, then the shadow and the light, both clipped to the hole so that
        // nothing spills on the sheet around it.
        paper.Flat(hole, ground);
        using (paper.Within(hole))
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, depth * 0.6f);
            using var rim = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = depth * 2,
                Color = Ink.PlumDark.Fade(0.42f),
                MaskFilter = blur,
            };
            paper.Canvas.Save();
            // The shift to the right lets the left edge's shadow reach further in and the right
            // edge's less. Save and Restore keep it from moving the light edge as well.
            paper.Canvas.Translate(depth * 0.2f, 0);
            // Grown by the depth and stroked twice as wide, the line ends just at the hole's edge:
            // for a depth of 3 it covers 0 to 6 outside. Only its blur, and the shift, bring
            // darkness inside.
            using var outside = hole.Grown(depth);
            paper.Canvas.DrawPath(outside, rim);
            paper.Canvas.Restore();
            using var light = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = 1.6f,
                Color = SKColors.White.Fade(0.4f),
            };
            // Of the 1.6 wide stroke the clip leaves 0.8 inside. Moving it up and left makes that
            // about 1.5 at the bottom and 1.2 at the right, but only 0.1 at the top, so the far
            // edges catch the light.
            paper.Canvas.Translate(-0.4f, -0.7f);
            paper.Canvas.DrawPath(hole, light);
        }
    }

    static void Tab(Paper paper, float width, float height, SKColor color, float rim)
    {
        // The lower edge runs on below the piece, where the page covers it.
        using var above = Shape.Box(-10, -10, width + 20, height + 10);
        using (paper.Within(above))
        {
            // The sheets are 40 higher than the piece, which pushes their lower corners well past
            // the clip at its bottom edge. When there is gold it carries the larger lift, and the
            // face on it only 1.4.
            if (rim > 0)
                paper.Gild(Shape.Ticket(0, 0, width, height + 40, 14), 2.7f);
            paper.Lay(Shape.Ticket(rim, rim, width - rim * 2, height + 40, 14 - rim * 0.15f), color, rim > 0 ? 1.4f : 2.7f, 1.2f, 0.06f);
        }
        // Only a tab without a rim is darkened, over its lowest 12 pixels, so that it seems to lie
        // behind the page while the chosen one runs into it.
        if (rim == 0)
        {
            using var shade = SKShader.CreateLinearGradient(
                new SKPoint(0, height - 12),
                new SKPoint(0, height),
                [Ink.PlumDark.Fade(0), Ink.PlumDark.Fade(0.6f)],
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { Shader = shade };
            paper.Canvas.DrawRect(0, height - 12, width, 12, paint);
        }
    }

    static void Slot(Paper paper, float width, float height)
    {
        paper.Lay(Shape.Box(0, 0, width, height, height / 2), Ink.Cream, 1.8f, 1.1f, 0.06f);
        // The radius shrinks with the inset, so the cream rim is 3 wide around the ends too: a
        // height of 30 gives 15 outside and 12 inside.
        Hollow(paper, Shape.Box(3, 3, width - 6, height - 6, height / 2 - 3), Hue.Of("#4A2138"), 2.2f);
    }

    /// <summary>White, for any colour: lit above, darker below, with a strip of gloss.</summary>
    static void Fill(Paper paper, float width, float height)
    {
        using var shape = Shape.Box(0, 0, width, height, height / 2);
        // The tone changes from top to bottom only, so the straight middle looks the same however
        // wide it is pulled.
        using var tone = SKShader.CreateLinearGradient(
            default,
            new SKPoint(0, height),
            [Hue.Of("#FFFFFF"), Hue.Of("#F4F0F2"), Hue.Of("#C9BCC8")],
            [0, 0.5f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { IsAntialias = true, Shader = tone };
        paper.Canvas.DrawPath(shape, paint);
    }

    static void Cursor(Paper paper, float width, float height)
    {
        using var frame = Ring(2, 2, width - 4, height - 4, 13, 4);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.4f);
        using var glow = new SKPaint
        {
            IsAntialias = true,
            Color = Hue.Of("#FFD35A"),
            MaskFilter = blur,
        };
        // The glow is the ring widened by 1.6 and blurred. It has to come before the gold, which
        // covers its middle and leaves the soft edges.
        using var wide = frame.Grown(1.6f);
        paper.Canvas.DrawPath(wide, glow);
        paper.Lay(frame, Stock.Gold, 0, 1.2f);
    }

    /// <summary>A frame with round corners.</summary>
    public static SKPath Ring(float x, float y, float width, float height, float round, float thick)
    {
        // The caller owns the path that comes back; the two boxes are only needed to cut it. Twice
        // the thickness must stay below both width and height, or the inner box has no size left.
        using var outside = Shape.Box(x, y, width, height, round);
        // The inner corners follow the outer ones, 13 - 4 = 9 for the cursor, and stop at 1 when
        // the frame is as thick as its corners are round.
        using var inside = Shape.Box(x + thick, y + thick, width - thick * 2, height - thick * 2, Math.Max(1, round - thick));
        return outside.Op(inside, SKPathOp.Difference);
    }
}
