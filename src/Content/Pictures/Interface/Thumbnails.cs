/*
 * Builds the table of drawing recipes for thumbnail frames, grounds, stands, rarity letters and
 * digits. Each helper only captures its colours and text in a Piece; the lambda paints later, once
 * it is handed a Paper and a size, and works its shapes out from that width and height. Grounds
 * passes each skin to Ground, which runs a decorator such as Rays, or one made by Print, inside
 * the card's clip. The public Letters paints straight onto a Paper.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Frames around the pictures of people and things, what lies behind them, and the letters of their rarity.</summary>
static class Thumbnails
{
    /// <summary>
    /// These stand above All because static fields are set in the order they are written; below it,
    /// All would capture them unset. Frame and stand of B and C share them and so match.
    /// </summary>
    static readonly Stock green = Hue.Of("#6FB07A"),
        brown = Hue.Of("#B08A68");

    /// <summary>
    /// A digit skin gets its place in Skin.Digits as its text, so that list must run from 0
    /// upwards.
    /// </summary>
    public static readonly Piece[] All =
    [
        Frame(Skin.ThumbnailSS, Stock.Gold),
        Frame(Skin.ThumbnailS, Stock.Silver),
        Frame(Skin.ThumbnailA, Stock.Copper),
        Frame(Skin.ThumbnailB, green),
        Frame(Skin.ThumbnailC, brown),
        .. Grounds(Skin.GroundSS, Skin.GroundS, Skin.GroundA, Skin.GroundB, Skin.GroundC),
        .. Grounds(Skin.WideGroundSS, Skin.WideGroundS, Skin.WideGroundA, Skin.WideGroundB, Skin.WideGroundC),
        new(Skin.ThumbnailEmpty, (paper, width, height) =>
            Controls.Hollow(paper, Shape.Box(0, 0, width, height, 15), Ink.Apricot.Fall(0.16f), 4)
        ),
        new(Skin.ThumbnailFoot, (paper, width, height) => paper.Flat(Shape.Box(0, 0, width, height, 5), Ink.Night.Fade(0.88f))),
        Letters(Skin.RarityA, "A", Stock.Copper),
        Letters(Skin.RarityS, "S", Stock.Silver),
        Letters(Skin.RaritySS, "SS", Stock.Gold),
        .. Skin.Digits.Select((skin, digit) => Letters(skin, digit.ToString(), Hue.Of("#FFFDF6"))),
        Stand(Skin.StandSS, Stock.Gold, Hue.Of("#B5303C")),
        Stand(Skin.StandS, Stock.Silver, Hue.Of("#4C68A8")),
        Stand(Skin.StandA, Stock.Copper, Hue.Of("#3F7F6A")),
        Stand(Skin.StandB, green, Hue.Of("#A8CFA0")),
        Stand(Skin.StandC, brown, Hue.Of("#D9BE9C")),
        Stand(Skin.StandPlain, Ink.Seam, Ink.Cream),
    ];

    static Piece Frame(SkinPiece skin, Stock stock) => new(skin, (paper, width, height) =>
        {
            using var frame = Controls.Ring(0, 0, width, height, 16, 7);
            paper.Lay(frame, stock, 3.2f, 1.4f);
            using var pen = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = 1,
                Color = Ink.PlumDark.Fade(0.4f),
            };
            // The line follows the ring's inner edge: inset by the ring's 7, with radius 16 - 7 =
            // 9. Change these together.
            paper.Canvas.DrawRoundRect(7, 7, width - 14, height - 14, 9, 9, pen);
        });

    static Piece[] Grounds(SkinPiece ss, SkinPiece s, SkinPiece a, SkinPiece b, SkinPiece c) =>
        [
            Ground(ss, Hue.Of("#FFE7A6"), Rays),
            Ground(s, Hue.Of("#CBD9F2"), Print(Pattern.Waves, 0.9f)),
            Ground(a, Hue.Of("#F7CFA4"), Print(Pattern.Hemp, 0.8f)),
            Ground(b, Hue.Of("#CFE3C4"), Print(Pattern.Dots, 0.7f)),
            Ground(c, Hue.Of("#E2D0B8"), (_, _) => { }),
        ];

    static Piece Ground(SkinPiece skin, SKColor color, Action<Paper, float> decorate) => new(skin, (paper, width, height) =>
        {
            using var card = Shape.Box(0, 0, width, height, 10);
            paper.Lay(card, color, 0, 0, 0.12f);
            using (paper.Within(card))
            {
                // Painted before the gradient, so that light and shade fall on the decoration too.
                decorate(paper, width);
                // At width 200 the radius is 150: the light is gone at 0.55 * 150 = 82.5 dots from
                // the middle, and the shade is full from 150 outwards.
                using var edge = SKShader.CreateRadialGradient(
                    new SKPoint(width / 2, height * 0.45f),
                    width * 0.75f,
                    [SKColors.White.Fade(0.5f), color.Fade(0), color.Shade(0.5f).Fade(0.4f)],
                    [0, 0.55f, 1],
                    SKShaderTileMode.Clamp
                );
                using var paint = new SKPaint { Shader = edge };
                paper.Canvas.DrawRect(0, 0, width, height, paint);
            }
        });

    static void Rays(Paper paper, float width)
    {
        // Twelve wedges, 30 degrees apart, share one tip. Each is 0.26 of its length wide at the
        // far end, about 15 degrees, so ray and gap are about equal.
        for (int i = 0; i < 12; i++)
            using (paper.At(width / 2, width / 2, 1, i * 30))
                paper.Flat(Shape.Corners(0, 0, -width * 0.13f, -width, width * 0.13f, -width), Hue.Of("#F2B84A").Fade(0.55f));
    }

    static Action<Paper, float> Print(Pattern pattern, float scale) =>
        (paper, width) =>
        {
            using var print = Prints.Shader(pattern, SKColors.White.Fade(0.42f), scale);
            using var paint = new SKPaint { Shader = print };
            paper.Canvas.DrawRect(0, 0, width, width, paint);
        };

    static Piece Letters(SkinPiece skin, string text, Stock stock) =>
        new(skin, (paper, width, height) => Letters(paper, text, width, height, stock));

    /// <summary>Letters that fill the height, in foil with a plum outline.</summary>
    public static void Letters(Paper paper, string text, float width, float height, Stock stock)
    {
        float size = height * 0.98f;
        using var letters = Lettering.Outline(text, 0, 0, size);
        var area = letters.Bounds;
        // Squeezes the width only, and never stretches: an outline 60 wide on a width of 47 gets
        // (47 - 7) / 60 = 0.67. The 7 leaves room for the rim.
        float narrow = Math.Min(1, (width - 7) / area.Width);
        using var fitted = letters.Scaled(narrow, 1);
        using var placed = fitted.Moved(width / 2 - fitted.Bounds.MidX, height / 2 - fitted.Bounds.MidY);
        using var rim = placed.Grown(height * 0.075f);
        paper.Flat(rim, Ink.PlumDark);
        paper.Lay(placed, stock, 0, 0.9f);
    }

    static Piece Stand(SkinPiece skin, Stock rim, SKColor cloth) => new(skin, (paper, width, height) =>
        {
            // The lower oval's centre is 8 further down, so the stand fills the height exactly: at
            // 60, high is 26 and the base ends at 34 + 26 = 60. The cloth's radii need a height
            // above 16 and a width above 12.
            float middle = width / 2,
                high = height / 2 - 4;
            paper.Lay(Shape.Oval(middle, high + 8, middle, high), cloth.Shade(0.45f), 3, 1);
            paper.Lay(Shape.Oval(middle, high, middle, high), rim, 0, 1.3f);
            paper.Lay(Shape.Oval(middle, high, middle - 6, high - 4), cloth, 0.8f, 1.1f, 0.12f);
        });
}
