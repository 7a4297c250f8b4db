using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>How a texture is read between its pixels.</summary>
public enum Sampling
{
    Smooth,
    Exact,
}

/// <summary>What a texture gives outside its edges.</summary>
public enum Wrapping
{
    Clamp,
    Repeat,
}

/// <summary>
/// A picture for the graphics card. It is made from bytes on any thread and uploaded when it is first drawn.
/// Smooth textures hold premultiplied colours; exact ones keep every number as it came, for palette indices.
/// </summary>
public class Texture : Asset
{
    /// <summary>Pictures up to this side go to the atlas, where they are drawn together with others.</summary>
    const int SmallSide = 192;

    /// <summary>Pictures with more pixels are never decoded on the main thread.</summary>
    const int LargeArea = SmallSide * SmallSide;

    static long livingBytes;

    /// <summary>Collects the large pictures that are read during <see cref="Postponing"/>.</summary>
    static List<Texture>? postponed;

    Func<ReadOnlyMemory<byte>>? waitingFile;
    Pixels? pixels;
    volatile bool isDecoding;
    Task decoding = Task.CompletedTask;
    (AtlasPage Page, Rect Area) shared;
    int sharedGeneration;
    const PixelFormat format = PixelFormat.UncompressedR8G8B8A8;
    long weight;
    uint id;
    int context = Gpu.Context;

    public int Width { get; }
    public int Height { get; }
    public Sampling Sampling { get; init; }
    public Wrapping Wrapping { get; init; }

    /// <summary>Whether smaller copies serve for drawing below the native size; worth it for all that is scaled down to less than half.</summary>
    bool HasMipmaps { get; init; }

    /// <summary>Decode reads only a picture's size. For processes that never draw, where decoding is the larger part of loading.</summary>
    public static bool SkipsPixels { get; set; }

    /// <summary>The size of the pixels of all textures that have not been collected, whether they were drawn or not.</summary>
    public static long LivingBytes => Interlocked.Read(ref livingBytes);

    /// <summary>The pixels of large pictures in the memory of the process. A graphics card takes them over when they are first drawn.</summary>
    public static long LargePixelBytes => Pixels.LargeBytes;

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]) { Name = "white" };
    public static Texture Clear { get; } = new(1, 1, [0, 0, 0, 0]) { Name = "clear" };

    /// <summary>Four bytes a pixel, top row first; premultiplied unless the texture is exact.</summary>
    public Texture(int width, int height, byte[] rgba)
        : this(width, height, id: 0)
    {
        if (rgba.Length != width * height * 4)
            throw new ArgumentException($"A texture of {width} x {height} needs {width * height * 4} bytes, not {rgba.Length}.");
        pixels = new Pixels(rgba).BottomRowFirst(width * 4, height);
    }

    protected Texture(int width, int height, uint id)
    {
        (Width, Height, this.id) = (width, height, id);
        Share = new(Bytes);
        // Until the upload there is nothing on the graphics card to free.
        if (id == 0)
            GC.SuppressFinalize(this);
    }

    long Bytes => Width * Height * 4L;

    LivingShare Share { get; }

    /// <summary>
    /// Reads a PNG, WebP or JPEG; may run on a worker. A broken picture throws an error that names it. A large picture would hold up
    /// the main thread for several frames: asked for there, it is read and decoded on a worker and stays transparent until that is done.
    /// </summary>
    /// <param name="beginning">As much of the file as tells the picture's size.</param>
    /// <param name="readAll">Reads the whole file, on the worker.</param>
    internal static Texture Decode(
        ReadOnlyMemory<byte> beginning,
        Func<ReadOnlyMemory<byte>> readAll,
        string name,
        Sampling sampling = Sampling.Smooth,
        Wrapping wrapping = Wrapping.Clamp
    )
    {
        var (width, height) = SizeOf(beginning) ?? SizeOf(readAll()) ?? throw Unreadable(name);
        var texture = new Texture(width, height, id: 0)
        {
            Name = name,
            Sampling = sampling,
            Wrapping = wrapping,
            HasMipmaps = sampling == Sampling.Smooth && width * height >= 64 * 64,
        };
        if (SkipsPixels)
            return texture;
        if (MainThread.IsCurrent && sampling == Sampling.Smooth && texture.Width * texture.Height > LargeArea)
        {
            (texture.waitingFile, texture.isDecoding) = (readAll, true);
            if (postponed == null)
                texture.DecodeOnWorker();
            else
                postponed.Add(texture);
        }
        else
            texture.pixels = texture.ReadPixels(readAll());
        return texture;
    }

    static (int Width, int Height)? SizeOf(ReadOnlyMemory<byte> beginning)
    {
        // Of a WebP file with transparency, the codec tells nothing before it has passed all of that.
        if (beginning.Length >= 30 && beginning.Span[8..16].SequenceEqual("WEBPVP8X"u8))
            return (Side(beginning.Span[24..]), Side(beginning.Span[27..]));
        using var codec = Open(beginning);
        return codec == null ? null : (codec.Info.Width, codec.Info.Height);

        static int Side(ReadOnlySpan<byte> lessOne) => 1 + (lessOne[0] | lessOne[1] << 8 | lessOne[2] << 16);
    }

    /// <summary>Reads the file where it is, since copying takes long. It stays there until the codec is disposed.</summary>
    static unsafe SKCodec? Open(ReadOnlyMemory<byte> file)
    {
        var pin = file.Pin();
        using var data = SKData.Create((nint)pin.Pointer, file.Length, (_, _) => pin.Dispose());
        return SKCodec.Create(data);
    }

    static InvalidDataException Unreadable(string name) =>
        new($"Picture \"{name}\" is not a PNG, WebP or JPEG file, or is damaged. Replace it.");

    /// <summary>
    /// Builds something that may never be shown. The large pictures that it reads stay in their files until the returned function is
    /// called, whose task ends when all are decoded, or until they are drawn.
    /// </summary>
    public static Func<Task> Postponing(Action build)
    {
        var outer = postponed;
        var pictures = postponed = [];
        try
        {
            build();
        }
        finally
        {
            postponed = outer;
        }
        return () =>
        {
            pictures.ForEach(static picture => picture.DecodeOnWorker());
            return Task.WhenAll(pictures.Select(static picture => picture.decoding));
        };
    }

    void DecodeOnWorker()
    {
        if (waitingFile is { } readAll)
            DecodeOnWorker(readAll);
    }

    void DecodeOnWorker(Func<ReadOnlyMemory<byte>> readAll)
    {
        waitingFile = null;
        decoding = Workers.Run(() =>
        {
            try
            {
                pixels = ReadPixels(readAll());
                isDecoding = false;
            }
            catch (Exception error) when (error is InvalidDataException or IOException)
            {
                MainThread.Post(() => Log.Warning(error.Message));
            }
        });
    }

    unsafe Pixels ReadPixels(ReadOnlyMemory<byte> file)
    {
        using var codec = Open(file) ?? throw Unreadable(Name);
        var info = new SKImageInfo(
            Width,
            Height,
            SKColorType.Rgba8888,
            Sampling == Sampling.Exact ? SKAlphaType.Unpremul : SKAlphaType.Premul
        );
        var rgba = HasMipmaps && !IsSmall ? Mipmaps.RoomFor(Width, Height) : new Pixels(info.BytesSize);
        fixed (byte* start = rgba.All)
            if (codec.GetPixels(info, (nint)start) is not SKCodecResult.Success and var result)
                throw new InvalidDataException($"Picture \"{Name}\" could not be read ({result}). Replace it.");
        rgba.BottomRowFirst(Width * 4, Height);
        if (HasMipmaps && !IsSmall)
            Mipmaps.Fill(rgba, Width, Height);
        return rgba;
    }

    /// <summary>The number by which the graphics card knows the texture; uploads it when that is still to do.</summary>
    internal uint Id
    {
        get
        {
            if (isDecoding)
            {
                DecodeOnWorker();
                return Clear.Id;
            }
            if (context != Gpu.Context)
                (id, context) = (0, Gpu.Context);
            uint uploaded = Upload(id);
            if (id == 0 && uploaded != 0)
                GC.ReRegisterForFinalize(this);
            return id = uploaded;
        }
    }

    bool IsSmall => Width <= SmallSide && Height <= SmallSide && Sampling == Sampling.Smooth && Wrapping == Wrapping.Clamp;

    /// <summary>Where the picture stands in the atlas; false for those that are drawn alone.</summary>
    internal bool IsShared(out AtlasPage page, out Rect area)
    {
        if (sharedGeneration != Atlas.Generation && pixels is not null && IsSmall)
        {
            lock (Font.Gate)
                shared = Atlas.AddPicture(Name, pixels.All, Width, Height);
            sharedGeneration = Atlas.Generation;
        }
        (page, area) = shared;
        return page is not null;
    }

    private protected virtual unsafe uint Upload(uint id)
    {
        if (id != 0 || pixels is null)
            return id;
        // Small pictures are hardly ever drawn alone, and stay in memory without their copies.
        using var copied = HasMipmaps && IsSmall ? WithMipmaps(pixels) : null;
        fixed (byte* start = (copied ?? pixels).All)
            id = Rlgl.LoadTexture(start, Width, Height, format, HasMipmaps ? Mipmaps.CountOf(Width, Height) : 1);
        if (!IsSmall)
            FreePixels();
        // The collector can't see the graphics card's memory and would let unused textures fill it.
        if (weight == 0)
            GC.AddMemoryPressure(weight = Bytes);
        SetSampling(id, Sampling, Wrapping);
        if (!HasMipmaps)
            return id;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        // In hundredths of a level. A laptop's window is about half the game's size, where unbiased mipmaps blur every picture.
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, -60);
        return id;
    }

    Pixels WithMipmaps(Pixels original)
    {
        var all = Mipmaps.RoomFor(Width, Height);
        original.All.CopyTo(all.All);
        Mipmaps.Fill(all, Width, Height);
        return all;
    }

    internal static void SetSampling(uint id, Sampling sampling, Wrapping wrapping)
    {
        int filter = sampling == Sampling.Exact ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        int wrap = wrapping == Wrapping.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
    }

    /// <summary>Frees the graphics card's side at once instead of when the garbage is collected. The picture can't be drawn any more.</summary>
    public virtual void Release()
    {
        uint old = id;
        if (old != 0)
            Gpu.FreeLater(context, () => Rlgl.UnloadTexture(old));
        id = 0;
        FreePixels();
    }

    void FreePixels()
    {
        pixels?.Dispose();
        pixels = null;
    }

    ~Texture() => Release();

    /// <summary>Counts in <see cref="LivingBytes"/> until it is collected with its texture.</summary>
    sealed class LivingShare
    {
        readonly long bytes;

        public LivingShare(long bytes) => Interlocked.Add(ref livingBytes, this.bytes = bytes);

        ~LivingShare() => Interlocked.Add(ref livingBytes, -bytes);
    }
}
