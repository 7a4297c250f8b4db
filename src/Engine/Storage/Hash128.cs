using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Engine;

/// <summary>A 128-bit hash of four words; its text is 32 hexadecimal digits in the order of its bytes.</summary>
public readonly record struct Hash128(uint A, uint B, uint C, uint D)
{
    public const int Size = 16;

    public bool IsZero => this == default;

    /// <summary>Takes the first 16 bytes, each word little-endian.</summary>
    public static Hash128 FromBytes(ReadOnlySpan<byte> bytes) =>
        new(
            BitConverter.ToUInt32(bytes),
            BitConverter.ToUInt32(bytes[4..]),
            BitConverter.ToUInt32(bytes[8..]),
            BitConverter.ToUInt32(bytes[12..])
        );

    /// <summary>The hash of some content.</summary>
    public static Hash128 Of(ReadOnlySpan<byte> content)
    {
        Span<byte> digest = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, digest);
        return FromBytes(digest);
    }

    /// <summary>The hash of what is left in a stream.</summary>
    public static Hash128 Of(Stream content)
    {
        Span<byte> digest = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, digest);
        return FromBytes(digest);
    }

    public static bool TryParse(ReadOnlySpan<char> text, out Hash128 hash)
    {
        Span<byte> bytes = stackalloc byte[Size];
        hash = default;
        if (
            text.Length != 2 * Size
            || Convert.FromHexString(text, bytes, out _, out int written) != System.Buffers.OperationStatus.Done
            || written != Size
        )
            return false;
        hash = FromBytes(bytes);
        return true;
    }

    public void CopyTo(Span<byte> bytes)
    {
        var self = this;
        MemoryMarshal.Write(bytes, in self);
    }

    public override string ToString()
    {
        Span<byte> bytes = stackalloc byte[Size];
        CopyTo(bytes);
        return Convert.ToHexStringLower(bytes);
    }
}
