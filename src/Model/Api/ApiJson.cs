using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Orvane.Model.Api;

/// <summary>
/// Reads and writes API records: snake_case names, unknown members are passed over, and an absent or null member keeps its default.
/// </summary>
public static class ApiJson
{
    public static readonly JsonSerializerOptions Options = MakeOptions();

    // Slower, so used only when a body has a null in place of a number.
    static readonly JsonSerializerOptions withNulls = MakeOptions(
        new NullAsDefault<int>((ref r) => r.GetInt32()),
        new NullAsDefault<long>((ref r) => r.GetInt64()),
        new NullAsDefault<float>((ref r) => r.GetSingle()),
        new NullAsDefault<bool>((ref r) => r.GetBoolean())
    );

    /// <summary>The record in this text. An unreadable text throws <see cref="JsonException"/>.</summary>
    public static T? Read<T>(ReadOnlySpan<byte> utf8)
    {
        try
        {
            return JsonSerializer.Deserialize(utf8, (JsonTypeInfo<T>)TypeInfo(typeof(T)));
        }
        catch (JsonException) when (utf8.IndexOf("null"u8) >= 0)
        {
            return JsonSerializer.Deserialize(utf8, (JsonTypeInfo<T>)withNulls.GetTypeInfo(typeof(T)));
        }
    }

    public static byte[] Write(object record) => JsonBytes.Of(record, TypeInfo(record.GetType()));

    /// <summary>The members of a record under their JSON names, in the order in which they are written.</summary>
    public static IEnumerable<KeyValuePair<string, object?>> Members(object record)
    {
        foreach (var member in TypeInfo(record.GetType()).Properties)
        {
            object? value = member.Get?.Invoke(record);
            if (member.ShouldSerialize?.Invoke(record, value) != false)
                yield return new(member.Name, value);
        }
    }

    /// <summary>How a record is read and written. Each record that travels by itself is named in <see cref="Records"/>.</summary>
    public static JsonTypeInfo TypeInfo(Type record) =>
        Options.TryGetTypeInfo(record, out var info)
            ? info
            : throw new NotSupportedException($"{record.Name} is not registered for JSON. Name it in the class Records in its own file.");

    /// <summary>A request body: one object with these members in this order.</summary>
    public static byte[] WriteBody(IEnumerable<KeyValuePair<string, object?>> members)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, new JsonWriterOptions { Encoder = Options.Encoder }))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in members)
            {
                writer.WritePropertyName(name);
                WriteValue(writer, value);
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    /// <summary>Enumerations are written as numbers and collections as arrays, without being registered.</summary>
    static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        if (value == null)
            writer.WriteNullValue();
        else if (value is Enum)
            writer.WriteNumberValue(Convert.ToInt64(value));
        else if (value is System.Collections.IEnumerable items && !Options.TryGetTypeInfo(value.GetType(), out _))
        {
            writer.WriteStartArray();
            foreach (object? item in items)
                WriteValue(writer, item);
            writer.WriteEndArray();
        }
        else
            JsonSerializer.Serialize(writer, value, Options.GetTypeInfo(value.GetType()));
    }

    static JsonSerializerOptions MakeOptions(params JsonConverter[] converters)
    {
        var options = new JsonSerializerOptions(RecordContext.Default.Options) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        foreach (var converter in converters)
            options.Converters.Add(converter);
        options.MakeReadOnly();
        return options;
    }

    delegate T ReadValue<T>(ref Utf8JsonReader reader);

    sealed class NullAsDefault<T>(ReadValue<T> read) : JsonConverter<T>
        where T : struct
    {
        public override bool HandleNull => true;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Null ? default : read(ref reader);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

/// <summary>
/// Names every record that is sent or received by itself: the source generator finds the members of these fields and writes the code for
/// their types. Each file of records has its own part of this class.
/// </summary>
partial class Records;

[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower
)]
[JsonSerializable(typeof(Records))]
sealed partial class RecordContext : JsonSerializerContext;
