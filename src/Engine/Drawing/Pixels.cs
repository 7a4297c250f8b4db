using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The pixels of a picture, outside the managed heap: disposed, they leave the memory at once, where large arrays would leave holes in
/// the heap until a full collection.
/// </summary>
sealed unsafe class Pixels : IDisposable
{
    /// <summary>From here on a block is mapped by itself. The C library would keep the pages of freed ones, in a heap for each worker.</summary>
    const int MAPPED_SIZE = 1 << 18;

    const int PROT_READ_WRITE = 3,
        MAP_PRIVATE_ANONYMOUS = 0x22;

    static long largeBytes;

    readonly int length;
    byte* start;

    public Pixels(int length)
    {
        this.length = length;
        start = IsMapped
            ? mmap(null, (nuint)length, PROT_READ_WRITE, MAP_PRIVATE_ANONYMOUS, -1, 0)
            : (byte*)NativeMemory.Alloc((nuint)length);
        if ((nint)start == -1)
        {
            start = null;
            throw new OutOfMemoryException($"There is no memory for a picture of {length} bytes.");
        }
        CountLarge(length);
    }

    public Pixels(ReadOnlySpan<byte> original)
        : this(original.Length) => original.CopyTo(All);

    /// <summary>What all blocks of at least <see cref="MAPPED_SIZE"/> take.</summary>
    public static long LargeBytes => Interlocked.Read(ref largeBytes);

    bool IsMapped => OperatingSystem.IsLinux() && length >= MAPPED_SIZE;

    public Span<byte> All => start == null ? throw new ObjectDisposedException(nameof(Pixels)) : new(start, length);

    /// <summary>Turns the first rows over, in place. Rendered pictures begin with their lowest row; with all textures alike, v grows upwards everywhere.</summary>
    public Pixels BottomRowFirst(int stride, int height)
    {
        var rows = All[..(stride * height)];
        var spare = new byte[stride];
        for (int top = 0, bottom = rows.Length - stride; top < bottom; top += stride, bottom -= stride)
        {
            rows.Slice(top, stride).CopyTo(spare);
            rows.Slice(bottom, stride).CopyTo(rows[top..]);
            spare.CopyTo(rows[bottom..]);
        }
        return this;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    void Free()
    {
        if (start == null)
            return;
        if (IsMapped)
            _ = munmap(start, (nuint)length);
        else
            NativeMemory.Free(start);
        start = null;
        CountLarge(-length);
    }

    void CountLarge(int change)
    {
        if (length >= MAPPED_SIZE)
            Interlocked.Add(ref largeBytes, change);
    }

    ~Pixels() => Free();

    [DllImport("libc")]
    static extern byte* mmap(byte* address, nuint length, int protection, int flags, int file, nint offset);

    [DllImport("libc")]
    static extern int munmap(byte* address, nuint length);
}
