/*
 * Turns a size dictionary into JSON and back, carrying it as two parallel lists in which a hash
 * and its size share a position. Reading fills the lists first, and Index then builds the
 * dictionary and the total from them. An instance made for writing has only its lists filled.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

/// <summary>The download sizes of a content version's bundles, by content hash.</summary>
public sealed class AssetBundleSizeList
{
    [JsonIgnore]
    public Dictionary<string, int> AssetBundleSizeDict { get; } = [];
    public List<string> Hashs { get; init; } = [];
    public List<int> Sizes { get; init; } = [];

    int totalSize;

    [JsonIgnore]
    public int TotalSize => totalSize;

    /// <summary>The list, or none for an empty text and for one that is no size list.</summary>
    public static AssetBundleSizeList? GetAssetBundleSizeListFromJson(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        try
        {
            var list = JsonSerializer.Deserialize(text, SizeListJson.Default.AssetBundleSizeList);
            // The JSON text null is valid and deserializes to null, hence the conditional call.
            list?.Index();
            return list;
        }
        catch (JsonException e)
        {
            Log.Warning("Could not parse AssetBundlesizeList." + e.Message);
            return null;
        }
    }

    public static string GetAssetBundleSizeListJson(Dictionary<string, int> abSizeDict) =>
        JsonSerializer.Serialize(
            new AssetBundleSizeList { Hashs = [.. abSizeDict.Keys], Sizes = [.. abSizeDict.Values] },
            SizeListJson.Default.AssetBundleSizeList
        );

    void Index()
    {
        // Surplus entries of the longer list are ignored, and of a repeated hash only the first
        // size counts: hashes a, a, b with sizes 5, 9, 2 give a total of 7.
        for (int i = 0; i < Math.Min(Hashs?.Count ?? 0, Sizes?.Count ?? 0); i++)
            if (AssetBundleSizeDict.TryAdd(Hashs![i] ?? "", Sizes![i]))
                totalSize += Sizes[i];
    }
}

[JsonSerializable(typeof(AssetBundleSizeList))]
sealed partial class SizeListJson : JsonSerializerContext;
