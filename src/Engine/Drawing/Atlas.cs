using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Pages on which glyphs and small pictures stand together, so that a whole screen of them is drawn at once. Pages are added
/// as they are needed; when there are too many it starts anew with the next generation, and whoever kept a place asks again.
/// </summary>
static class Atlas
{
    const int MaxPages = 4;
    static readonly List<AtlasPage> pages = [];
    static readonly Dictionary<(string Name, int Width, int Height, int Hash), (AtlasPage, Rect)> pictures = [];

    public static int Generation { get; private set; } = 1;

    /// <summary>A picture that is loaded again finds its old place: otherwise every visit of a screen would take new room.</summary>
    public static (AtlasPage Page, Rect Uv) AddPicture(string name, ReadOnlySpan<byte> rgba, int width, int height)
    {
        var hash = new HashCode();
        hash.AddBytes(rgba);
        var key = (name, width, height, hash.ToHashCode());
        if (!pictures.TryGetValue(key, out var place))
            pictures[key] = place = Add(MemoryMarshal.Cast<byte, uint>(rgba), width, height);
        return place;
    }

    /// <summary>Copies premultiplied texels, the first row to the smallest v, with their edges repeated around them.</summary>
    public static (AtlasPage Page, Rect Uv) Add(ReadOnlySpan<uint> texels, int width, int height)
    {
        if (pages.Count == 0 || !pages[^1].TryAdd(texels, width, height, out var uv))
        {
            if (pages.Count == MaxPages)
            {
                pages.Clear();
                pictures.Clear();
                Generation++;
            }
            pages.Add(new AtlasPage());
            if (!pages[^1].TryAdd(texels, width, height, out uv))
                throw new InvalidOperationException(
                    $"A glyph of {width} x {height} pixels does not fit the atlas. Texts that large must be pictures."
                );
        }
        return (pages[^1], uv);
    }
}

/// <summary>One texture filled in rows of similar height. New rows are uploaded when it is next drawn.</summary>
sealed unsafe class AtlasPage() : Texture(Size, Size, 0u)
{
    const int Size = 2048;

    readonly uint[] texels = NewTexels();
    int x,
        y,
        rowHeight;
    int dirtyFrom = int.MaxValue,
        dirtyTo;

    /// <summary>
    /// The system supplies memory when it is first written, which takes milliseconds for a row of pictures. A worker writes first,
    /// without changing what may already stand there.
    /// </summary>
    static uint[] NewTexels()
    {
        var texels = new uint[Size * Size];
        Task.Run(() =>
        {
            for (int i = 0; i < texels.Length; i += Environment.SystemPageSize / sizeof(uint))
                Interlocked.Add(ref texels[i], 0);
        });
        return texels;
    }

    public bool TryAdd(ReadOnlySpan<uint> picture, int width, int height, out Rect uv)
    {
        uv = default;
        if (x + width + 2 > Size)
            (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (width + 2 > Size || y + height + 2 > Size)
            return false;

        for (int row = -1; row <= height; row++)
        {
            var from = picture.Slice(Math.Clamp(row, 0, height - 1) * width, width);
            var to = texels.AsSpan((y + 1 + row) * Size + x, width + 2);
            from.CopyTo(to[1..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }
        dirtyFrom = Math.Min(dirtyFrom, y);
        dirtyTo = Math.Max(dirtyTo, y + height + 2);
        uv = new Rect((x + 1) / (float)Size, (y + 1) / (float)Size, width / (float)Size, height / (float)Size);
        x += width + 2;
        rowHeight = Math.Max(rowHeight, height + 2);
        return true;
    }

    private protected override uint Upload(uint id)
    {
        if (id != 0 && dirtyTo == 0)
            return id;
        fixed (uint* start = texels)
        {
            if (id == 0)
            {
                id = Rlgl.LoadTexture(start, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
                SetSampling(id, Sampling.Smooth, Wrapping.Clamp);
            }
            else
                Rlgl.UpdateTexture(id, 0, dirtyFrom, Size, dirtyTo - dirtyFrom, PixelFormat.UncompressedR8G8B8A8, start + dirtyFrom * Size);
        }
        (dirtyFrom, dirtyTo) = (int.MaxValue, 0);
        return id;
    }
}
