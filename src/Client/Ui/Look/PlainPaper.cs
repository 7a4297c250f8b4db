/*
 * Picks a colour by the piece's path, then paints with Skia from back to front: a blurred shadow,
 * a darker sheet, and a face that leaves a strip of that sheet visible at the bottom. Draw sets up
 * the canvas that its local functions share; Fill paints one layer and Finish turns the pixels
 * into a Sprite. Nothing is cached here, so each call to Draw paints anew.
 */
using SkiaSharp;

namespace Orvane.UI;

/// <summary>A fallback for a missing UI sprite: a plain rectangle of the piece's size and colour.</summary>
static class PlainPaper
{
    /// <summary>
    /// Order matters, as Draw takes the first name found anywhere in the path: HeaderSlot has to
    /// precede Header, and TabOn both Foot and Tab, so that FooterTabOn turns cream and FooterTab
    /// plum.
    /// </summary>
    static readonly (string Name, Color Color)[] colors =
    [
        ("Pattern", Color.Clear),
        ("Rarity", Color.Clear),
        ("HeaderSlot", Theme.Cream),
        ("TabOn", Theme.Cream),
        ("Main", Theme.Crimson),
        ("Small", Theme.Crimson),
        ("Close", Theme.Crimson),
        ("TitleRibbon", Theme.Crimson),
        ("Badge", Theme.Crimson),
        ("Header", Theme.Crimson),
        ("Knob", Theme.Crimson),
        ("Danger", Theme.Plum),
        ("Dark", Theme.Plum),
        ("Foot", Theme.Plum),
        ("Band", Theme.Plum),
        ("Tab", Theme.Plum),
        ("GaugeSlot", Theme.PlumDark),
        ("Rank", Theme.Night),
        ("HeadRibbon", Theme.Teal),
        ("GaugeFill", Color.White),
        ("Tag", Color.White),
        ("Field", Color.White),
        ("ThumbnailEmpty", Theme.Apricot),
        ("Thumbnail", Theme.Gold),
        ("Cursor", Theme.Gold),
        ("Icon", Theme.Gold),
        ("Inset", Theme.Apricot),
        ("Disabled", Theme.Apricot),
        ("", Theme.Cream),
    ];

    public static Sprite Draw(SkinPiece piece)
    {
        var info = new SKImageInfo(piece.PictureWidth, piece.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Scale(SkinPiece.DENSITY);
        canvas.Translate(piece.Bleed, piece.Bleed);
        var color = Array.Find(colors, one => piece.Path.Contains(one.Name)).Color;
        // Half the shorter side caps the radius: Divider, 96 x 4, gets 2 instead of 12.
        float round = Math.Min(12, Math.Min(piece.Width, piece.Height) / 2f);
        var sheet = new SKRect(0, 0, piece.Width, piece.Height);
        if (color.A == 0)
            return Finish();
        Fill(sheet, Theme.PlumDark.WithAlpha(piece.Bleed > 0 ? 0.35f : 0), piece.Bleed * 0.4f);
        Fill(sheet, Color.Lerp(color, Theme.PlumDark, 0.35f), 0);
        // Gold marks frames such as Cursor: Clear erases sheet and shadow from 7 inside the edge,
        // which opens 50 x 50 of its 64 x 64. Icons are gold too but get a face.
        if (color == Theme.Gold && !piece.Path.Contains("Icon"))
            using (var hole = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true })
                canvas.DrawRoundRect(SKRect.Inflate(sheet, -7, -7), round, round, hole);
        else
            Fill(new SKRect(0, 0, piece.Width, piece.Height - (piece.Height > 40 ? 5 : 1)), color, 0);
        return Finish();

        Sprite Finish()
        {
            using var pixels = surface.PeekPixels();
            // ToArray copies the pixels while the surface still exists; it is disposed when Draw
            // returns.
            return new Sprite(piece.Path, new Texture(info.Width, info.Height, pixels.GetPixelSpan().ToArray()) { Name = piece.Path });
        }

        void Fill(SKRect area, Color paint, float blur)
        {
            using var fill = new SKPaint
            {
                IsAntialias = true,
                Color = new SKColor((byte)(paint.R * 255), (byte)(paint.G * 255), (byte)(paint.B * 255), (byte)(paint.A * 255)),
            };
            if (blur > 0)
                fill.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            canvas.DrawRoundRect(area, round, round, fill);
        }
    }
}
