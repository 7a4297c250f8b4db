using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Unicode;

namespace Engine;

/// <summary>A typed key-value store, kept in one file that only its owner can read; without a file it lives in memory.</summary>
/// <remarks>A value counts at once and reaches the file with the next <see cref="Flush"/> of any key. Main thread only.</remarks>
public sealed class Preferences
{
    readonly Dictionary<string, JsonNode> values = [];
    readonly string? file;
    readonly Secrets? secrets;
    readonly HashSet<string> secretKeys;
    bool changed;

    /// <summary>The player's store: credentials, settings, what was already shown.</summary>
    public static Preferences Player { get; set; } = new();

    /// <summary>The engine's own store, apart from the player's.</summary>
    public static Preferences Application { get; set; } = new();

    public Preferences() => secretKeys = [];

    /// <param name="secretKeys">The keys whose values are encrypted for the current user.</param>
    public Preferences(string file, params IEnumerable<string> secretKeys)
    {
        this.file = Path.GetFullPath(file);
        this.secretKeys = [.. secretKeys];
        secrets = new Secrets(Path.ChangeExtension(this.file, ".key"));
        if (File.Exists(this.file) && !TryRead())
            this.file = KeepAside() ? this.file : null;
    }

    public string GetString(string key, string defaultValue = "") => Read(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0) => Read(key, defaultValue);

    public long GetLong(string key, long defaultValue = 0) => Read(key, defaultValue);

    public float GetFloat(string key, float defaultValue = 0) => Read(key, defaultValue);

    public bool GetBool(string key, bool defaultValue = false) => Read(key, defaultValue);

    public void SetString(string key, string value) => Write(key, value);

    public void SetInt(string key, int value) => Write(key, value);

    public void SetLong(string key, long value) => Write(key, value);

    public void SetFloat(string key, float value) => Write(key, value);

    public void SetBool(string key, bool value) => Write(key, value);

    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key) => changed |= values.Remove(key);

    /// <summary>Writes the whole store to its file. A kill at any moment leaves either the old file or the new one.</summary>
    public void Flush()
    {
        if (file == null || !changed)
            return;
        try
        {
            SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(Stored()));
            changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning(
                $"Settings can't be written to \"{file}\": {e.Message} They are kept until the next change; free some space or make the folder writable."
            );
        }
    }

    T Read<T>(string key, T defaultValue) =>
        values.TryGetValue(key, out var node) && node is JsonValue value && value.TryGetValue(out T? result) ? result : defaultValue;

    void Write<T>(string key, T value)
    {
        if (
            values.TryGetValue(key, out var old)
            && old is JsonValue node
            && node.TryGetValue(out T? same)
            && EqualityComparer<T>.Default.Equals(same, value)
        )
            return;
        // A number that JSON can't hold (an endless volume) would spoil the whole file.
        values[key] = value is float number && !float.IsFinite(number) ? JsonValue.Create(0f) : JsonValue.Create(value)!;
        changed = true;
    }

    JsonObject Stored()
    {
        var stored = new JsonObject();
        foreach (var (key, value) in values)
            stored[key] = secretKeys.Contains(key)
                ? new JsonObject { ["secret"] = secrets!.Hide(key, value.ToJsonString()) }
                : value.DeepClone();
        return stored;
    }

    bool TryRead()
    {
        try
        {
            // The parser would find broken text only when it is asked for.
            byte[] bytes = File.ReadAllBytes(file!);
            if (!Utf8.IsValid(bytes) || JsonNode.Parse(bytes) is not JsonObject stored)
                return false;
            foreach (var (key, value) in stored)
                if (value is JsonObject hidden)
                    ReadSecret(key, hidden);
                else if (value != null)
                    values[key] = value.DeepClone();
            return true;
        }
        catch (Exception e) when (e is JsonException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            values.Clear();
            return false;
        }
    }

    void ReadSecret(string key, JsonObject hidden)
    {
        if (hidden["secret"] is JsonValue text && text.TryGetValue(out string? secret) && secrets!.Reveal(key, secret) is { } json)
            values[key] = JsonNode.Parse(json)!;
        else
            Log.Warning(
                $"The setting \"{key}\" in \"{file}\" was encrypted with another key than \"{secrets!.KeyFile}\" and counts as missing."
            );
    }

    bool KeepAside()
    {
        string aside = $"{file}.broken-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}";
        try
        {
            File.Move(file!, aside);
            Log.Warning($"The settings in \"{file}\" can't be read. They are kept as \"{aside}\"; the game goes on with defaults.");
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning(
                $"The settings in \"{file}\" can't be read: {e.Message} Until the file is readable again, changes last for this run only."
            );
            return false;
        }
    }
}
