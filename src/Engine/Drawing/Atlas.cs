using System.Buffers;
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
                StartAnew();
            pages.Add(new AtlasPage());
            if (!pages[^1].TryAdd(texels, width, height, out uv))
                throw new InvalidOperationException(
                    $"A glyph of {width} x {height} pixels does not fit the atlas. Texts that large must be pictures."
                );
        }
        return (pages[^1], uv);
    }

    /// <summary>Also for a new window, whose graphics card has none of the pages.</summary>
    public static void StartAnew()
    {
        pages.Clear();
        pictures.Clear();
        Generation++;
    }
}

/// <summary>
/// One texture filled in rows of similar height. They are sent to the graphics card when the page is next drawn, and then leave the
/// memory, up to the row that still has room.
/// </summary>
sealed unsafe class AtlasPage() : Texture(Size, Size, 0u)
{
    const int Size = 2048,
        StripHeight = 64;

    /// <summary>The texels in memory, by their height; null where the card has all.</summary>
    readonly uint[]?[] strips = new uint[]?[Size / StripHeight];
    int x,
        y,
        rowHeight;
    int dirtyFrom = int.MaxValue,
        dirtyTo;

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
            var to = Texels(y + 1 + row).Slice(x, width + 2);
            from.CopyTo(to[1..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }
        dirtyFrom = Math.Min(dirtyFrom, y);
        dirtyTo = Math.Max(dirtyTo, y + height + 2);
        uv = new Rect((x + 1) / (float)Size, (y + 1) / (float)Size, width / (float)Size, height / (float)Size);
        x += width + 2;
        rowHeight = Math.Max(rowHeight, height + 2);
        // Without a card, nothing is ever sent.
        if (!Gpu.IsPresent)
            ForgetSent();
        return true;
    }

    /// <summary>From the beginning of a row to the end of its strip.</summary>
    Span<uint> Texels(int row) =>
        (strips[row / StripHeight] ??= ArrayPool<uint>.Shared.Rent(StripHeight * Size)).AsSpan(row % StripHeight * Size);

    private protected override uint Upload(uint id)
    {
        if (id == 0)
        {
            id = Rlgl.LoadTexture(null, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
            SetSampling(id, Sampling.Smooth, Wrapping.Clamp);
        }
        for (int from = dirtyFrom, to; from < dirtyTo; from = to)
        {
            to = Math.Min(dirtyTo, (from / StripHeight + 1) * StripHeight);
            fixed (uint* start = Texels(from))
                Rlgl.UpdateTexture(id, 0, from, Size, to - from, PixelFormat.UncompressedR8G8B8A8, start);
        }
        if (dirtyTo > 0)
            ForgetSent();
        return id;
    }

    void ForgetSent()
    {
        (dirtyFrom, dirtyTo) = (int.MaxValue, 0);
        foreach (ref var strip in strips.AsSpan(0, y / StripHeight))
            if (strip != null)
            {
                ArrayPool<uint>.Shared.Return(strip);
                strip = null;
            }
    }
}
