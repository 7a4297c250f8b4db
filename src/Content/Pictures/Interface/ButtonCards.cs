/*
 * Paints each button in an up and a pressed state. An entry of All ties a skin to one of the
 * painting methods, and the two states of a button share a method, differing only in colour and in
 * foot or lift. The large cards get their place from Face and their lower layer from Stand, then
 * lay the face over it; Small does the same sums with its own numbers, while the round buttons
 * have no foot. Layers must be painted from the bottom up, because each covers part of the one
 * before.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Buttons, up and pressed: a card on its foot, which sinks.</summary>
static class ButtonCards
{
    /// <summary>
    /// Foot is how far an up card stands above its base and LowFoot what is left of that when
    /// pressed, so the face sinks by 8 - 3 = 5. Face assumes that no foot is larger than Foot;
    /// otherwise the card would start above the piece.
    /// </summary>
    const float Cut = 14,
        Foot = 8,
        LowFoot = 3;

    public static readonly Piece[] All =
    [
        new(Skin.MainButton, (paper, width, height) => Crimson(paper, width, height, Foot, Ink.Crimson.Lit(0.05f))),
        new(Skin.MainButtonPressed, (paper, width, height) => Crimson(paper, width, height, LowFoot, Ink.Crimson.Shade(0.16f))),
        new(Skin.PlainButton, (paper, width, height) => Plain(paper, width, height, Foot, Ink.Cream)),
        new(Skin.PlainButtonPressed, (paper, width, height) => Plain(paper, width, height, LowFoot, Ink.Cream.Fall(0.14f))),
        new(Skin.DangerButton, (paper, width, height) => Danger(paper, width, height, Foot, Ink.Plum)),
        new(Skin.DangerButtonPressed, (paper, width, height) => Danger(paper, width, height, LowFoot, Ink.Plum.Shade(0.3f))),
        new(Skin.DisabledButton, Disabled),
        new(Skin.RoundButton, (paper, width, _) => Round(paper, width, Ink.Card, 4.5f)),
        new(Skin.RoundButtonPressed, (paper, width, _) => Round(paper, width, Ink.Card.Fall(0.2f), 2)),
        new(Skin.SmallButton, (paper, width, height) => Small(paper, width, height, 5, Ink.Crimson)),
        new(Skin.SmallButtonPressed, (paper, width, height) => Small(paper, width, height, 2, Ink.Crimson.Shade(0.18f))),
        new(Skin.CloseButton, (paper, width, _) => Close(paper, width, Ink.Crimson, 3.6f)),
        new(Skin.CloseButtonPressed, (paper, width, _) => Close(paper, width, Ink.Crimson.Shade(0.18f), 1.6f)),
    ];

    /// <summary>The card's own place on its foot: pressed it lies lower, its lower edge stays.</summary>
    static SKRect Face(float width, float height, float foot) => new(0, Foot - foot, width, height - foot);

    static void Stand(Paper paper, float width, float height, float foot, SKColor side)
    {
        var face = Face(width, height, foot);
        // The top comes to Foot - foot + foot, so the base does not move when the button is
        // pressed. At a height of 100 it covers 8 to 100 in both states, while the face goes from
        // 0 to 92 up and from 5 to 97 pressed. Only the lift is lowered with the foot.
        paper.Lay(Shape.Ticket(0, face.Top + foot, width, face.Height, Cut), side, foot > LowFoot ? 4.4f : 2.4f, 1);
    }

    static void Crimson(Paper paper, float width, float height, float foot, SKColor color)
    {
        var face = Face(width, height, foot);
        Stand(paper, width, height, foot, Ink.CrimsonDark);
        paper.Lay(Shape.Ticket(0, face.Top, width, face.Height, Cut), Stock.Gold, 0, 1.2f);
        // Inset by 5 on each side, which leaves the gold card below visible as a frame. The cut
        // shrinks with each inset so that the corners stay roughly parallel.
        paper.Lay(Shape.Ticket(5, face.Top + 5, width - 10, face.Height - 10, Cut - 1), color, 2, 1.3f, 0.12f);
        Line(paper, Shape.Ticket(9, face.Top + 9, width - 18, face.Height - 18, Cut - 2), color.Lit(0.32f), 1);
    }

    static void Plain(Paper paper, float width, float height, float foot, SKColor color)
    {
        var face = Face(width, height, foot);
        Stand(paper, width, height, foot, Ink.Side);
        paper.Lay(Shape.Ticket(0, face.Top, width, face.Height, Cut), color, 0, 1.5f, 0.08f);
        Line(paper, Shape.Ticket(8, face.Top + 8, width - 16, face.Height - 16, Cut - 3), Ink.Seam, 2, isSeam: true);
    }

    static void Danger(Paper paper, float width, float height, float foot, SKColor color)
    {
        var face = Face(width, height, foot);
        Stand(paper, width, height, foot, Ink.PlumDark.Shade(0.5f));
        paper.Lay(Shape.Ticket(0, face.Top, width, face.Height, Cut), Ink.Crimson, 0, 1.2f);
        paper.Lay(Shape.Ticket(4, face.Top + 4, width - 8, face.Height - 8, Cut - 1), color, 2, 1.2f, 0.12f);
    }

    static void Disabled(Paper paper, float width, float height)
    {
        // Uses the low foot, so a disabled button lies as deep as a pressed one and does not look
        // ready to be pushed.
        var face = Face(width, height, LowFoot);
        paper.Lay(Shape.Ticket(0, face.Top + LowFoot, width, face.Height, Cut), Ink.Apricot.Fall(0.4f), 1.6f, 0.8f);
        paper.Lay(Shape.Ticket(0, face.Top, width, face.Height, Cut), Ink.Apricot.Fall(0.12f), 0, 1, 0.04f);
    }

    /// <summary>
    /// Has no foot to sink onto: pressed, the disc stays in place and only its colour and lift
    /// change. The radius is half the width, so the piece must be at least as high as it is wide.
    /// </summary>
    static void Round(Paper paper, float size, SKColor color, float lift)
    {
        float middle = size / 2;
        paper.Lay(Shape.Circle(middle, middle, middle), Stock.Gold, lift, 1.4f);
        paper.Lay(Shape.Circle(middle, middle, middle - 5), color, 1.8f, 1.2f, 0.08f);
    }

    static void Small(Paper paper, float width, float height, float foot, SKColor color)
    {
        // The same rule as in Face, with 5 in place of Foot: at a height of 45 the card covers 0
        // to 40 up and 3 to 43 pressed, and its base 5 to 45 in both. A foot above 5 would push
        // the card out at the top.
        float top = 5 - foot,
            card = height - 5;
        paper.Lay(Shape.Box(0, top + foot, width, card, 11), Ink.CrimsonDark, 3.2f, 1);
        paper.Lay(Shape.Box(0, top, width, card, 11), color, 0, 1.6f, 0.14f);
        Line(paper, Shape.Box(3.5f, top + 3.5f, width - 7, card - 7, 8), color.Lit(0.34f), 1);
    }

    static void Close(Paper paper, float size, SKColor color, float lift)
    {
        float middle = size / 2;
        paper.Lay(Shape.Circle(middle, middle, middle), Stock.Gold, lift, 1.4f);
        paper.Lay(Shape.Circle(middle, middle, middle - 4.5f), color, 1.8f, 1.3f, 0.14f);
        using (paper.At(middle, middle))
        {
            using var bar = Shape.Box(-14, -3.4f, 28, 6.8f, 2.4f);
            using var one = bar.Turned(45);
            using var other = bar.Turned(-45);
            // The bars are merged before they are laid, so the cross gets one shadow; laid singly,
            // the second bar would cast its shadow on the first.
            using var cross = one.Op(other, SKPathOp.Union);
            paper.Lay(cross, Ink.Cream, 1.8f, 0.9f);
        }
    }

    static void Line(Paper paper, SKPath shape, SKColor color, float width, bool isSeam = false)
    {
        // Null for a plain line, which leaves the stroke solid; a seam gets dashes of 5.5 with
        // gaps of 4.
        using var seam = isSeam ? SKPathEffect.CreateDash([5.5f, 4], 0) : null;
        using var pen = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            Color = color,
            PathEffect = seam,
        };
        // The stroke is centred on the outline, so half its width falls outside the shape; callers
        // inset their shapes to keep it on the card.
        paper.Canvas.DrawPath(shape, pen);
    }
}
