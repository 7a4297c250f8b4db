using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Frames around the pictures of people and things, and the letters of their rarity.</summary>
static class Thumbnails
{
    public static readonly Piece[] All =
    [
        new(Skin.ThumbnailA, (paper, width, height) => Frame(paper, width, height, Stock.Copper)),
        new(Skin.ThumbnailS, (paper, width, height) => Frame(paper, width, height, Stock.Silver)),
        new(Skin.ThumbnailSS, (paper, width, height) => Frame(paper, width, height, Stock.Gold)),
        new(Skin.ThumbnailBack, (paper, width, height) => paper.Lay(Shape.Box(0, 0, width, height, 14), Hue.Of("#F8DEB4"), 0, 0, 0.2f)),
        new(Skin.ThumbnailEmpty, (paper, width, height) => Controls.Hollow(paper, Shape.Box(0, 0, width, height, 15), Ink.Apricot.Fall(0.16f), 4)),
        new(Skin.ThumbnailFoot, (paper, width, height) => paper.Lay(Shape.Box(0, 0, width, height, 5), Ink.Night.Fade(0.86f), 0, 0, 0)),
        new(Skin.RarityA, (paper, width, height) => Letters(paper, "A", width, height, Stock.Copper)),
        new(Skin.RarityS, (paper, width, height) => Letters(paper, "S", width, height, Stock.Silver)),
        new(Skin.RaritySS, (paper, width, height) => Letters(paper, "SS", width, height, Stock.Gold)),
    ];

    static void Frame(Paper paper, float width, float height, Stock foil)
    {
        using var frame = Controls.Ring(0, 0, width, height, 16, 7);
        paper.Lay(frame, foil, 3.2f, 1.4f);
        using var pen = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1, Color = Ink.PlumDark.Fade(0.4f) };
        paper.Canvas.DrawRoundRect(7, 7, width - 14, height - 14, 9, 9, pen);
    }

    /// <summary>Letters that fill the height, in foil with a plum outline.</summary>
    public static void Letters(Paper paper, string text, float width, float height, Stock stock)
    {
        float size = height * 0.98f;
        using var letters = Lettering.Outline(text, 0, 0, size);
        var area = letters.Bounds;
        float narrow = Math.Min(1, (width - 7) / area.Width);
        using var fitted = letters.Scaled(narrow, 1);
        using var placed = fitted.Moved(width / 2 - fitted.Bounds.MidX, height / 2 - fitted.Bounds.MidY);
        using var rim = placed.Grown(height * 0.075f);
        paper.Flat(rim, Ink.PlumDark);
        paper.Lay(placed, stock, 0, 0.9f);
    }
}
