using Raylib_cs;

namespace Engine;

/// <summary>
/// Pages on which glyphs stand, added as they are needed. When there are too many it starts anew with the next
/// generation, and whoever kept a glyph asks again.
/// </summary>
static class GlyphAtlas
{
    const int MaxPages = 8;
    static readonly List<GlyphPage> pages = [];

    public static int Generation { get; private set; } = 1;

    public static (GlyphPage Page, Rect Uv) Add(ReadOnlySpan<byte> coverage, int stride, int width, int height)
    {
        if (pages.Count == 0 || !pages[^1].TryAdd(coverage, stride, width, height, out var uv))
        {
            if (pages.Count == MaxPages)
            {
                pages.Clear();
                Generation++;
            }
            pages.Add(new GlyphPage());
            if (!pages[^1].TryAdd(coverage, stride, width, height, out uv))
                throw new InvalidOperationException($"A glyph of {width} x {height} pixels does not fit the atlas. Texts that large must be pictures.");
        }
        return (pages[^1], uv);
    }
}

/// <summary>One texture of glyphs, filled in rows of similar height. New rows are uploaded when it is next drawn.</summary>
sealed unsafe class GlyphPage() : Texture(Size, Size, 0u)
{
    const int Size = 2048, Gap = 1;

    /// <summary>White and coverage alike, so that a texel is a premultiplied white and texts use the sprites' shader.</summary>
    readonly ushort[] texels = new ushort[Size * Size];

    int x = Gap, y = Gap, rowHeight;
    int dirtyFrom = int.MaxValue, dirtyTo;
    uint id;

    public bool TryAdd(ReadOnlySpan<byte> coverage, int stride, int width, int height, out Rect uv)
    {
        uv = default;
        if (x + width + Gap > Size) (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
        if (width + 2 * Gap > Size || y + height + Gap > Size) return false;

        for (int row = 0; row < height; row++)
        {
            var from = coverage.Slice(row * stride, width);
            var to = texels.AsSpan((y + row) * Size + x, width);
            for (int i = 0; i < width; i++) to[i] = (ushort)(from[i] * 257);
        }
        dirtyFrom = Math.Min(dirtyFrom, y);
        dirtyTo = Math.Max(dirtyTo, y + height);
        // The page begins with its uppermost row, other textures with their lowest: the rectangle stands on its head.
        uv = new Rect(x / (float)Size, (y + height) / (float)Size, width / (float)Size, -height / (float)Size);
        x += width + Gap;
        rowHeight = Math.Max(rowHeight, height);
        return true;
    }

    internal override uint Id
    {
        get
        {
            if (dirtyTo == 0) return id;
            fixed (ushort* start = texels)
            {
                if (id == 0)
                {
                    id = Rlgl.LoadTexture(start, Size, Size, PixelFormat.UncompressedGrayAlpha, 1);
                    SetSampling(id, Sampling.Smooth, Wrapping.Clamp);
                }
                else Rlgl.UpdateTexture(id, 0, dirtyFrom, Size, dirtyTo - dirtyFrom, PixelFormat.UncompressedGrayAlpha, start + dirtyFrom * Size);
            }
            (dirtyFrom, dirtyTo) = (int.MaxValue, 0);
            return id;
        }
    }

    ~GlyphPage()
    {
        uint old = id;
        if (old != 0) Gpu.FreeLater(() => Rlgl.UnloadTexture(old));
    }
}
