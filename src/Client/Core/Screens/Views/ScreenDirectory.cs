namespace Orvane;

/// <summary>Marks a placeholder screen. No button leads to it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StandInAttribute : Attribute;

/// <summary>
/// The views that bars, buttons and doors lead to, by class name. A button whose view doesn't exist is
/// hidden, and appears once the class is added.
/// </summary>
public static class ScreenDirectory
{
    public const string HOME = "HomeView",
        PARTY = "PartyView",
        QUEST = "QuestView",
        DOJO = "DojoView",
        SMITH = "SmithView",
        GACHA = "GachaView",
        SHOP = "ShopView",
        GUILD = "GuildView";

    static readonly Dictionary<string, ViewInfo> views = TypeExtensions
        .TypesWith<ViewManifest>()
        .Where(type => type.GetAttribute<StandInAttribute>() == null)
        .ToDictionary(type => type.Name, type => new ViewInfo(type));

    /// <summary>Null when the view doesn't exist or is a placeholder.</summary>
    public static ViewInfo? Find(string className) => views.GetValueOrDefault(className);
}
