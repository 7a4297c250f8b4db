/*
 * Draws the grounds that other parts stand on, from dialogs and list rows to faint patterns. Each
 * table entry pairs a skin with a function that runs only when the piece is drawn and gets the
 * paper and the piece's width and height. Solid cards are stacked from below upwards with Lay and
 * Gild, so the order of calls decides what covers what. Bands, dividers and patterns paint
 * gradients or lines straight on the canvas instead.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>The cards on which everything stands.</summary>
static class Cards
{
    /// <summary>
    /// Where the foot is 0, Rimmed never reads the side colour, so default will do there.
    /// RowPressed shares its 5 pixels out differently from Row: 4 go to top and 1 to foot, which
    /// keeps both cards equally high.
    /// </summary>
    public static readonly Piece[] All =
    [
        new(Skin.Dialog, (paper, width, height) => Rimmed(paper, width, height, 10, 26, 7, Ink.Card, Ink.Brown.Shade(0.15f), 7)),
        new(Skin.Panel, (paper, width, height) => Plain(paper, width, height, 16, Ink.Cream, 4.5f)),
        new(Skin.Inset, (paper, width, height) => Plain(paper, width, height, 12, Ink.Apricot, 2)),
        new(Skin.DarkPanel, (paper, width, height) => Rimmed(paper, width, height, 0, 16, 2.5f, Ink.Plum, default, 4.5f)),
        new(Skin.GoldPanel, (paper, width, height) => Rimmed(paper, width, height, 0, 15, 5, Ink.Card, default, 4.5f)),
        new(Skin.Bubble, (paper, width, height) => paper.Lay(Shape.Box(0, 0, width, height, 18), Ink.Cream, 3.6f)),
        new(Skin.BubbleTail, Tail),
        new(Skin.Band, Band),
        new(Skin.Row, (paper, width, height) => Row(paper, width, height, 5, Ink.Cream)),
        new(Skin.RowPressed, (paper, width, height) => Row(paper, width, height, 1, Ink.Cream.Fall(0.1f), top: 4)),
        new(Skin.RowChosen, (paper, width, height) => Row(paper, width, height, 5, Ink.Card, rim: 4)),
        new(Skin.Divider, Divider),
        new(Skin.HempPattern, Hemp),
        new(Skin.Veil, Veil),
        new(Skin.WavePattern, Waves),
    ];

    static void Plain(Paper paper, float width, float height, float cut, Stock stock, float lift) =>
        paper.Lay(Shape.Ticket(0, 0, width, height, cut), stock, lift, 1.2f, 0.08f);

    /// <summary>A card on gold foil that looks out around it; with a foot one sees how thick it is.</summary>
    public static void Rimmed(
        Paper paper,
        float width,
        float height,
        float foot,
        float cut,
        float rim,
        Stock face,
        SKColor side,
        float lift
    )
    {
        // This is the height of the upper card, not a position: 100 high with a foot of 10 gives
        // 90. The face then covers 0 to 90 and the side 10 to 100, so the lowest 10 stay visible.
        float top = height - foot;
        if (foot > 0)
            paper.Lay(Shape.Ticket(0, foot, width, top, cut), side, lift, 1, 0.1f);
        // The lift belongs to the lowest sheet alone. With a foot the side has already taken it,
        // so the gold lies flat on that side.
        paper.Gild(Shape.Ticket(0, 0, width, top, cut), foot > 0 ? 0 : lift);
        // The rim stays as wide around the corners' arcs as along the edges.
        using var inner = Shape.Ticket(rim, rim, width - rim * 2, top - rim * 2, cut - rim * 0.15f);
        // The face rises with the rim but by 2 at the most: a rim of 5 gives 1.75, while 7 would
        // give 2.45 and is held at 2.
        paper.Lay(inner, face, Math.Min(2, rim * 0.35f), 1, 0.02f);
    }

    static void Row(Paper paper, float width, float height, float foot, SKColor face, float rim = 0, float top = 0)
    {
        // At 60 high, a row at rest gets 60 - 5 - 0 = 55 and a pressed one 60 - 1 - 4 = 55, so
        // pressing moves the card without changing its size.
        float card = height - foot - top;
        // The dark sheet starts at top + foot, which is 5 both at rest and pressed. It stays put
        // while the face sinks 4 pixels towards it.
        paper.Lay(Shape.Ticket(0, top + foot, width, card, 10), Ink.Apricot.Fall(0.34f), 2.6f, 0.8f);
        if (rim > 0)
            paper.Gild(Shape.Ticket(0, top, width, card, 10));
        // Without a rim the face fills the whole card and needs no lift, as the sheet below has
        // one. A rim of 4 insets it by 4 and cuts the corners at 9.4.
        paper.Lay(Shape.Ticket(rim, top + rim, width - rim * 2, card - rim * 2, 10 - rim * 0.15f), face, rim > 0 ? 1.4f : 0, 1.2f, 0.07f);
    }

    static void Tail(Paper paper, float width, float height)
    {
        // Commas part the coordinates here, so the numbers must be written with a decimal point
        // whatever the machine's culture. The shape starts 6 above the piece so that its flat top
        // falls outside the clip.
        using var tip = Shape.Blob(
            FormattableString.Invariant(
                $"-1,-6! {width + 1},-6! {width + 1},0 {width * 0.62f},{height * 0.5f} {width * 0.42f},{height}! {width * 0.3f},{height * 0.45f} -1,0"
            )
        );
        // Its shadow must not fall on the card above, whose edge it covers.
        using var below = Shape.Box(-8, 0, width + 16, height + 12);
        // The clip leaves 8 at the sides and 12 below, which gives the shadow room to spread there
        // but none above 0.
        using (paper.Within(below))
            paper.Cast(tip, 2);
        using (paper.Within(below))
            paper.Flat(tip, Ink.Cream.Fall(0.08f));
    }

    static void Band(Paper paper, float width, float height)
    {
        // The ink is the same at all four stops and only its strength changes. At a width of 200
        // it is full from 88 to 112.
        using var fade = SKShader.CreateLinearGradient(
            default,
            new SKPoint(width, 0),
            [Ink.PlumDark.Fade(0), Ink.PlumDark.Fade(0.72f), Ink.PlumDark.Fade(0.72f), Ink.PlumDark.Fade(0)],
            [0, 0.44f, 0.56f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = fade };
        paper.Canvas.DrawRect(0, 0, width, height, paint);
    }

    static void Divider(Paper paper, float width, float height)
    {
        var line = Ink.Seam;
        using var fade = SKShader.CreateLinearGradient(
            default,
            new SKPoint(width, 0),
            [line.Fade(0), line.Fade(0.8f), line.Fade(0.8f), line.Fade(0)],
            [0, 0.34f, 0.66f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = fade };
        // The line is 2 high around the middle: a height of 10 puts it from 4 to 6.
        paper.Canvas.DrawRect(0, height / 2 - 1, width, 2, paint);
    }

    /// <summary>Six-pointed leaves, their middles 45 apart from top to bottom.</summary>
    static void Hemp(Paper paper, float width, float height)
    {
        const float Apart = 45;
        using var line = new SKPaint
        {
            IsAntialias = true,
            Color = Hue.Of("#EBC27E").Fade(0.26f),
            StrokeWidth = 1.3f,
            StrokeCap = SKStrokeCap.Round,
        };
        // Starting at -1 and running on to 3 fills the edges with parts of leaves whose middles
        // lie outside the piece.
        for (int column = -1; column <= 3; column++)
        for (int row = -1; row <= 3; row++)
        for (int spoke = 0; spoke < 6; spoke++)
        {
            // Odd columns are shifted by half a step. The remainder of -1 is -1 in C#, so that
            // column moves up instead of down, which lands on the same grid because the two differ
            // by a whole step of 45.
            float x = column * width / 2,
                y = (row + column % 2 * 0.5f) * Apart;
            // The factor is 1 / √3, the distance from a hexagon's middle to its corner when
            // neighbours are 1 apart; here about 26. Sideways neighbours are also 45 away only
            // when the width is about 78.
            var tip = Knot.Around(x, y, Apart * 0.577f, spoke * 60).Place;
            var middle = Knot.Around(x, y, Apart / 2, spoke * 60 + 30).Place;
            paper.Canvas.DrawLine(x, y, tip.X, tip.Y, line);
            // Neighbours share this line; one of them draws it.
            if (spoke < 3)
                paper.Canvas.DrawLine(x, y, x + (middle.X - x) * 2, y + (middle.Y - y) * 2, line);
        }
    }

    /// <summary>Lets a pattern end softly on its card.</summary>
    static void Veil(Paper paper, float width, float height)
    {
        const float Reach = 34;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Reach * 0.3f);
        using var frame = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Reach,
            Color = Ink.Card,
            MaskFilter = blur,
        };
        paper.Canvas.ClipRect(SKRect.Create(width, height));
        // The stroke's middle runs 4 outside the piece, so of its 34 pixels 13 reach inwards
        // before the blur softens them. The clip set just before cuts off the rest.
        paper.Canvas.DrawRect(-4, -4, width + 8, height + 8, frame);
    }

    static void Waves(Paper paper, float width, float height)
    {
        using var print = Prints.Shader(Pattern.Waves, Ink.White.Fade(0.09f), width / 26);
        using var paint = new SKPaint { Shader = print };
        paper.Canvas.DrawRect(-2, -2, width + 4, height + 4, paint);
    }
}
