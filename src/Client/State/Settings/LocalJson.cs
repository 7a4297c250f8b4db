using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Orvane.Model;

namespace Orvane;

/// <summary>Small objects that the device keeps as texts among its preferences.</summary>
[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
    RespectNullableAnnotations = true
)]
[JsonSerializable(typeof(Flux.Player)), JsonSerializable(typeof(UnlockSetting)), JsonSerializable(typeof(HelpSetting))]
[JsonSerializable(typeof(EventAreaSetting)), JsonSerializable(typeof(BattleFesDisplayed)), JsonSerializable(typeof(Dictionary<int, bool>))]
[
    JsonSerializable(typeof(ExpeditionKnownList)),
    JsonSerializable(typeof(Dictionary<int, List<int>>)),
    JsonSerializable(typeof(Title.DojoReminders))
]
[JsonSerializable(typeof(UnseenStories)), JsonSerializable(typeof(UnseenDraw)), JsonSerializable(typeof(UnsentParties))]
[JsonSerializable(typeof(UnseenBonuses))]
sealed partial class LocalJson : JsonSerializerContext
{
    /// <summary>The stored object; none when there is none that can be read.</summary>
    public static T? Read<T>(string key, JsonTypeInfo<T> type)
        where T : class
    {
        string text = Preferences.Player.GetString(key);
        if (text == "")
            return null;
        try
        {
            return JsonSerializer.Deserialize(text, type);
        }
        catch (JsonException error)
        {
            Log.Warning($"The setting \"{key}\" can't be read and counts as missing: {error.Message}");
            return null;
        }
    }

    /// <summary>Stores the object and writes the preferences to their file.</summary>
    public static void Write<T>(string key, T value, JsonTypeInfo<T> type)
    {
        Preferences.Player.SetString(key, JsonSerializer.Serialize(value, type));
        Preferences.Player.Flush();
    }

    /// <summary>What is kept for one player. Earlier versions kept the last player's under the key alone, and in it that of others.</summary>
    public static T ReadOwn<T>(string key, long player, JsonTypeInfo<T> type)
        where T : class, IOwned, new()
    {
        if (Read($"{key}.{player}", type) is { } own)
            return own;
        var last = Read(key, type);
        return (last?.PlayerId == player ? last : last?.OfOther(player) as T) ?? new() { PlayerId = player };
    }

    public static void WriteOwn<T>(string key, T value, JsonTypeInfo<T> type)
        where T : class, IOwned => Write($"{key}.{value.PlayerId}", value, type);
}

/// <summary>Belongs to one of the players who were on this device.</summary>
public interface IOwned
{
    long PlayerId { get; init; }

    /// <summary>What an earlier version has kept in this for somebody else.</summary>
    IOwned? OfOther(long player) => null;
}
