using System.Buffers.Binary;

namespace Engine;

/// <summary>Collects assets and writes them as one bundle file.</summary>
public sealed class BundleWriter
{
    readonly List<BundleEntry> entries = [];
    readonly MemoryStream data = new();

    /// <summary>Marks a bundle of scenes: it can't be loaded as assets.</summary>
    public bool HoldsScenes { get; init; }

    public int Count => entries.Count;

    /// <summary>Adds an asset and answers its number, by which later assets may use it.</summary>
    /// <param name="path">Under which it is asked for; its name when left out.</param>
    public int Add(string kind, string name, ReadOnlySpan<byte> bytes, string? path = null, bool isShared = false, params int[] uses)
    {
        if (uses.Any(number => number < 0 || number >= entries.Count))
            throw new ArgumentException($"\"{name}\" uses an asset that is not in the bundle yet. Add that one first.");
        entries.Add(new BundleEntry(path ?? name, name, kind, uses, isShared, (int)data.Length, bytes.Length));
        data.Write(bytes);
        return entries.Count - 1;
    }

    public int AddText(string name, string text, string? path = null) =>
        Add(TextAsset.Kind, name, System.Text.Encoding.UTF8.GetBytes(text), path);

    /// <summary>The whole file; the same assets in the same order give the same bytes.</summary>
    public byte[] ToFile()
    {
        var body = new MemoryStream();
        var writer = new BinaryWriter(body);
        writer.Write(HoldsScenes);
        writer.Write7BitEncodedInt(entries.Count);
        foreach (var entry in entries)
        {
            writer.Write(entry.Path);
            writer.Write(entry.Name);
            writer.Write(entry.Kind);
            writer.Write(entry.IsShared);
            writer.Write7BitEncodedInt(entry.Uses.Length);
            foreach (int number in entry.Uses)
                writer.Write7BitEncodedInt(number);
            writer.Write7BitEncodedInt(entry.Length);
        }
        data.WriteTo(body);

        var file = new byte[BundleHeader.Size + body.Length];
        body.GetBuffer().AsSpan(0, (int)body.Length).CopyTo(file.AsSpan(BundleHeader.Size));
        BundleHeader.Write(file);
        return file;
    }
}

/// <summary>The first bytes of a bundle file: mark, format version, length and hash of what follows.</summary>
static class BundleHeader
{
    public const int Size = 28,
        Version = 1;
    static ReadOnlySpan<byte> Mark => "BNDL"u8;

    public static void Write(Span<byte> file)
    {
        Mark.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file[4..], Version);
        BinaryPrimitives.WriteInt32LittleEndian(file[8..], file.Length - Size);
        Hash128.Of(file[Size..]).CopyTo(file[12..]);
    }

    /// <summary>The hash of a file that is whole and unaltered; anything else is refused with its reason.</summary>
    public static Hash128 Verify(Stream file)
    {
        Span<byte> header = stackalloc byte[Size];
        if (file.ReadAtLeast(header, Size, throwOnEndOfStream: false) < Size || !header.StartsWith(Mark))
            throw new InvalidDataException("This is no bundle file.");
        int version = BinaryPrimitives.ReadInt32LittleEndian(header[4..]),
            length = BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        if (version != Version)
            throw new InvalidDataException($"The bundle file has format version {version}; this program reads version {Version}.");
        if (length != file.Length - Size)
            throw new InvalidDataException($"The bundle file has {file.Length - Size} bytes of content in place of {length}.");
        var hash = Hash128.FromBytes(header[12..]);
        return Hash128.Of(file) == hash
            ? hash
            : throw new InvalidDataException("The bundle file was altered: its content doesn't fit its hash.");
    }
}
