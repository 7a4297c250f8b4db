using System.Text.Json.Serialization;

namespace Orvane.Model;

/// <summary>How the player wants to see one list: each page keeps its own on the device.</summary>
public sealed class SortAndFilterConfig
{
    public enum Target
    {
        Character,
        StyleLevel,
        StyleCombatPower,
        Weapon,
        Armor,
        Accessory,
        Formation,
        Item,
        PresentBox,
    }

    static readonly string[] keySuffixes =
    [
        "_character",
        "_style_level",
        "_style_combat_power",
        "_weapon",
        "_armor",
        "_accessory",
        "_formation",
        "_item",
        "_present_box",
    ];

    [JsonPropertyName("sort_filter_target")]
    public Target SortFilterTarget { get; set; }

    [JsonPropertyName("page_name")]
    public string PageName { get; set; } = "";

    [JsonPropertyName("sort_config")]
    public SortConfig SortConfig { get; set; } = null!;

    [JsonPropertyName("filter_config")]
    public FilterConfig FilterConfig { get; set; } = null!;

    [JsonPropertyName("IsApplyingFilter")]
    public bool IsApplyingFilter => FilterConfig.IsApplying;

    [JsonConstructor]
    internal SortAndFilterConfig() { }

    /// <summary>What the player last confirmed for this page and kind of list, or its first settings.</summary>
    public static SortAndFilterConfig Load(string pageName, Target target)
    {
        var config = LocalJson.Read(KeyOf(pageName, target), SortFilterJson.Default.SortAndFilterConfig)
            ?? new() { PageName = pageName, SortFilterTarget = target };
        config.SortConfig ??= new(target);
        config.FilterConfig ??= new();
        return config;
    }

    /// <summary>What the player last confirmed. These settings may hold the selection of a filter dialog that was dismissed.</summary>
    public SortAndFilterConfig LoadConfirmed() => Load(PageName, SortFilterTarget);

    public void Save() => LocalJson.Write(KeyOf(PageName, SortFilterTarget), this, SortFilterJson.Default.SortAndFilterConfig);

    /// <summary>Whether it sorts and filters in the same way.</summary>
    public bool IsLike(SortAndFilterConfig other) => SortConfig.IsLike(other.SortConfig) && FilterConfig.IsLike(other.FilterConfig);

    static string KeyOf(string pageName, Target target) =>
        PlayerPrefsKey.SORT_FILTER + "_" + pageName + keySuffixes.ElementAtOrDefault((int)target);

    public void Reset()
    {
        SortConfig.Reset(SortFilterTarget);
        FilterConfig.Reset();
    }

    /// <summary>A copy to work on. Its sorting is its own; the selected filter values are shared.</summary>
    public SortAndFilterConfig Clone() =>
        new()
        {
            SortFilterTarget = SortFilterTarget,
            PageName = PageName,
            SortConfig = SortConfig.Clone(),
            FilterConfig = FilterConfig.Clone(),
        };
}

[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
    RespectNullableAnnotations = true
)]
[JsonSerializable(typeof(SortAndFilterConfig))]
sealed partial class SortFilterJson : JsonSerializerContext;
