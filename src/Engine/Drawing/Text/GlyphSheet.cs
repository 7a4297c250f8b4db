using System.Buffers;
using SkiaSharp;

namespace Engine;

/// <summary>Where a glyph stands in the atlas, and where its picture begins from the pen's place, in pixels, y upwards.</summary>
readonly record struct Glyph(AtlasPage? Page, Rect Uv, short Left, short Bottom, short Width, short Height);

/// <summary>All glyphs of one font, size and outline that were asked for.</summary>
sealed class GlyphSheet(Font font, int pixelSize, int outline)
{
    readonly Dictionary<int, Glyph> glyphs = [];
    int generation;

    public Glyph this[int rune]
    {
        get
        {
            if (generation != Atlas.Generation)
            {
                generation = Atlas.Generation;
                glyphs.Clear();
            }
            if (glyphs.TryGetValue(rune, out var known))
                return known;
            var glyph = Draw(font[rune]);
            // Making room may have begun a new generation.
            if (generation == Atlas.Generation)
                glyphs[rune] = glyph;
            return glyph;
        }
    }

    Glyph Draw(Font.Character character)
    {
        using var face = new SKFont(character.Typeface, pixelSize)
        {
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
        };
        using var path = face.GetGlyphPath(character.Glyph);
        if (path is null || path.IsEmpty)
            return default;

        float width = outline / 2f;
        var bounds = path.Bounds;
        bounds.Inflate(width + 1, width + 1);
        var box = SKRectI.Ceiling(bounds, true);
        var info = new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = width * 2,
        };
        paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.DrawPath(path, paint);
        using var pixels = surface.PeekPixels();
        var coverage = pixels.GetPixelSpan();
        // White and its coverage alike: texts are drawn as premultiplied sprites. The lowest row first, as in every texture.
        var texels = ArrayPool<uint>.Shared.Rent(box.Width * box.Height);
        for (int row = 0, i = 0; row < box.Height; row++)
        for (int column = 0; column < box.Width; column++, i++)
            texels[i] = coverage[(box.Height - 1 - row) * pixels.RowBytes + column] * 0x01010101u;
        var (page, uv) = Atlas.Add(texels, box.Width, box.Height);
        ArrayPool<uint>.Shared.Return(texels);
        return new Glyph(page, uv, (short)box.Left, (short)-box.Bottom, (short)box.Width, (short)box.Height);
    }
}
