using System.Text;

namespace Engine;

/// <summary>A delivered file: a script, a sound, any bytes.</summary>
public sealed class TextAsset(ReadOnlyMemory<byte> bytes) : Asset
{
    public const string Kind = "text";

    public ReadOnlyMemory<byte> Bytes => bytes;

    /// <summary>The bytes read as UTF-8.</summary>
    public string Text => field ??= Encoding.UTF8.GetString(bytes.Span);
}
