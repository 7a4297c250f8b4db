using System.Buffers;
using SkiaSharp;

namespace Engine;

/// <summary>Where a glyph stands in the atlas, and where its picture begins from the pen's place, in pixels, y upwards.</summary>
readonly record struct Glyph(AtlasPage? Page, Rect Uv, short Left, short Bottom, short Width, short Height);

/// <summary>
/// A drawn glyph on its way into the atlas: how much of each texel it covers, the lowest row first, as in every texture. The array comes
/// from the shared pool. Hundreds of glyphs wait at once, and whole texels would take four times the memory.
/// </summary>
readonly record struct GlyphPicture(byte[] Coverage, SKRectI Box);

/// <summary>All glyphs of one font, size and outline that were asked for.</summary>
sealed class GlyphSheet(Font font, int pixelSize, int outline)
{
    readonly Dictionary<int, Glyph> glyphs = [];
    int generation;

    public Glyph this[int rune] => Has(rune) ? glyphs[rune] : Keep(rune, Draw(rune));

    public bool Has(int rune)
    {
        if (generation != Atlas.Generation)
        {
            generation = Atlas.Generation;
            glyphs.Clear();
        }
        return glyphs.ContainsKey(rune);
    }

    /// <summary>Puts a drawn glyph into the atlas.</summary>
    public Glyph Keep(int rune, GlyphPicture? picture)
    {
        Glyph glyph = default;
        if (picture is var (coverage, box))
        {
            var texels = ArrayPool<uint>.Shared.Rent(box.Width * box.Height);
            // White and its coverage alike: texts are drawn as premultiplied sprites.
            for (int i = 0; i < box.Width * box.Height; i++)
                texels[i] = coverage[i] * 0x01010101u;
            var (page, uv) = Atlas.Add(texels, box.Width, box.Height);
            ArrayPool<uint>.Shared.Return(texels);
            ArrayPool<byte>.Shared.Return(coverage);
            glyph = new Glyph(page, uv, (short)box.Left, (short)-box.Bottom, (short)box.Width, (short)box.Height);
        }
        // Making room may have begun a new generation.
        if (generation == Atlas.Generation)
            glyphs[rune] = glyph;
        return glyph;
    }

    /// <summary>On any thread. Null for a character without a picture, such as a space.</summary>
    public GlyphPicture? Draw(int rune)
    {
        Font.Character character;
        lock (Font.Gate)
            character = font[rune];
        using var face = new SKFont(character.Typeface, pixelSize)
        {
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
        };
        using var path = face.GetGlyphPath(character.Glyph);
        if (path is null || path.IsEmpty)
            return null;

        float width = outline / 2f;
        var bounds = path.Bounds;
        bounds.Inflate(width + 1, width + 1);
        var box = SKRectI.Ceiling(bounds, true);
        byte[] coverage = ArrayPool<byte>.Shared.Rent(box.Width * box.Height);
        GlyphCanvas.For(box).Draw(path, width * 2, box, coverage);
        return new GlyphPicture(coverage, box);
    }
}

/// <summary>A surface that a thread keeps: making one takes as long as drawing a glyph.</summary>
sealed class GlyphCanvas
{
    const int SIDE = 256;

    [ThreadStatic]
    static GlyphCanvas? mine;

    readonly SKBitmap bitmap;
    readonly SKCanvas canvas;
    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        Color = SKColors.White,
        StrokeJoin = SKStrokeJoin.Round,
    };

    GlyphCanvas(int side)
    {
        bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Alpha8, SKAlphaType.Premul));
        canvas = new SKCanvas(bitmap);
    }

    /// <summary>One that has room for this box.</summary>
    public static GlyphCanvas For(SKRectI box)
    {
        int side = Math.Max(box.Width, box.Height);
        return mine is { } known && known.bitmap.Width >= side ? known : mine = new GlyphCanvas(Math.Max(side, SIDE));
    }

    /// <summary>Writes how much the path covers of each place in the box.</summary>
    public void Draw(SKPath path, float outline, SKRectI box, Span<byte> coverage)
    {
        canvas.SetMatrix(SKMatrix.CreateTranslation(-box.Left, -box.Top));
        paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = outline;
        canvas.DrawPath(path, paint);
        var drawn = bitmap.GetPixelSpan();
        for (int row = box.Height - 1; row >= 0; row--)
        {
            var line = drawn.Slice(row * bitmap.RowBytes, box.Width);
            line.CopyTo(coverage);
            coverage = coverage[box.Width..];
            line.Clear();
        }
    }
}
