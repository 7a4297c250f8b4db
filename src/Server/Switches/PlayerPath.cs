/*
 * Reads one value of a player as text or overwrites it, by way of JSON. Find splits the path,
 * serializes the part named first and walks down to a node with Child. Get prints that node; Set
 * swaps it in the tree and deserializes the whole part back, so objects taken from that part
 * earlier no longer belong to the player.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using Orvane.Server.Players;

namespace Orvane.Server.Switches;

/// <summary>
/// Reads and writes one value of a player by its path in the stored JSON: "profile.free_jewels", "gear.weapons.count",
/// "parties.parties[0].name", "figures.styles[style_id=2101].level".
/// </summary>
static class PlayerPath
{
    static readonly JsonSerializerOptions json = PlayerContext.Default.Options;

    /// <summary>The value as a text; "none" when a list or dictionary has no such entry.</summary>
    public static string Get(PlayerState player, string path) => Find(player, path).Value?.ToString() ?? "none";

    public static void Set(PlayerState player, string path, string value)
    {
        var (part, root, found) = Find(player, path);
        // A count is refused here because Child makes it on the spot, without a parent; so are
        // lists, objects and null.
        if (found is not JsonValue { Parent: not null } old)
            throw new ArgumentException($"\"{path}\" is not a stored value of the player.");
        // The old value's kind decides: the text 3 stays text where a string was and is parsed as
        // a number elsewhere.
        old.ReplaceWith(old.GetValueKind() == JsonValueKind.String ? JsonValue.Create(value) : JsonNode.Parse(value));
        part.Set!(player, root[part.Name].Deserialize(json.GetTypeInfo(part.PropertyType)));
    }

    /// <summary>Only the part that the path begins with is turned into JSON: a whole player can take a megabyte.</summary>
    static (JsonPropertyInfo Part, JsonObject Root, JsonNode? Value) Find(PlayerState player, string path)
    {
        string[] names = path.Split(['.', '[', ']'], StringSplitOptions.RemoveEmptyEntries);
        var parts = PlayerContext.Default.PlayerState.Properties;
        var part = parts.FirstOrDefault(part => part.Name == names.FirstOrDefault())
            ?? throw new ArgumentException(
                $"There is no \"{names.FirstOrDefault()}\" in $, only: {string.Join(", ", parts.Select(part => part.Name))}."
            );
        var root = new JsonObject { [part.Name] = JsonSerializer.SerializeToNode(part.Get!(player), json.GetTypeInfo(part.PropertyType)) };
        return (part, root, names.Aggregate<string, JsonNode?>(root, Child));
    }

    /// <summary>
    /// Null runs on to the end of the path, which is how a missing entry becomes "none". A stored
    /// field called count goes before the number of entries. An absent number, such as an id or an
    /// index, gives null, while other absent field names throw.
    /// </summary>
    static JsonNode? Child(JsonNode? node, string name) =>
        node switch
        {
            null => null,
            JsonObject fields when fields.ContainsKey(name) || int.TryParse(name, out _) => fields[name],
            JsonObject fields when name == "count" => JsonValue.Create(fields.Count),
            JsonObject fields => throw new ArgumentException(
                $"There is no \"{name}\" in {node.GetPath()}, only: {string.Join(", ", fields.Select(field => field.Key))}."
            ),
            JsonArray list when name == "count" => JsonValue.Create(list.Count),
            JsonArray list when int.TryParse(name, out int index) => list.ElementAtOrDefault(index),
            JsonArray list when name.Split('=') is [var key, var wanted] => list.FirstOrDefault(entry =>
                Child(entry, key)?.ToString() == wanted
            ),
            _ => throw new ArgumentException($"There is no \"{name}\" in {node.GetPath()}."),
        };
}
