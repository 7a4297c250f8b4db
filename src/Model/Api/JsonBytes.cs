using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Orvane.Model.Api;

/// <summary>
/// Writes JSON through one buffer that is used again. The serializer's own buffers come from the shared array pool, which keeps an
/// array of every size for every thread: with large records, a megabyte or more for each thread that has ever served a call.
/// </summary>
public static class JsonBytes
{
    static ArrayBufferWriter<byte>? spare;

    /// <param name="earlier">Is returned itself when the text has not changed.</param>
    public static byte[] Of(object? value, JsonTypeInfo type, byte[]? earlier = null)
    {
        var buffer = Interlocked.Exchange(ref spare, null) ?? new();
        buffer.ResetWrittenCount();
        using (var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = type.Options.Encoder, SkipValidation = true }))
            JsonSerializer.Serialize(writer, value, type);
        byte[] bytes = earlier != null && buffer.WrittenSpan.SequenceEqual(earlier) ? earlier : buffer.WrittenSpan.ToArray();
        Volatile.Write(ref spare, buffer);
        return bytes;
    }
}
