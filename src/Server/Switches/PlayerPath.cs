using System.Text.Json;
using System.Text.Json.Nodes;
using Orvane.Server.Players;

namespace Orvane.Server.Switches;

/// <summary>
/// Reads and writes one value of a player by its path in the stored JSON: "profile.free_jewels", "gear.weapons.count",
/// "parties.parties[0].name", "figures.styles[style_id=2101].level".
/// </summary>
static class PlayerPath
{
    /// <summary>The value as a text; "none" when a list or dictionary has no such entry.</summary>
    public static string Get(PlayerState player, string path) => Find(ToJson(player), path)?.ToString() ?? "none";

    /// <summary>A copy of the player with one value replaced.</summary>
    public static PlayerState Set(PlayerState player, string path, string value)
    {
        var root = ToJson(player);
        if (Find(root, path) is not JsonValue { Parent: not null } old)
            throw new ArgumentException($"\"{path}\" is not a stored value of the player.");
        old.ReplaceWith(old.GetValueKind() == JsonValueKind.String ? JsonValue.Create(value) : JsonNode.Parse(value));
        return root.Deserialize(PlayerContext.Default.PlayerState)!;
    }

    static JsonNode ToJson(PlayerState player) => JsonSerializer.SerializeToNode(player, PlayerContext.Default.PlayerState)!;

    static JsonNode? Find(JsonNode root, string path) =>
        path.Split(['.', '[', ']'], StringSplitOptions.RemoveEmptyEntries).Aggregate<string, JsonNode?>(root, Child);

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
