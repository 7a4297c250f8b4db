namespace Orvane;

/// <summary>Marks a screen that only keeps its place until the real one comes. Nothing leads there.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StandInAttribute : Attribute;

/// <summary>
/// The views that bars, buttons and doors lead to, by the names of their classes. A way whose view is not there stays out of
/// sight, and appears by itself with the class.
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

    /// <summary>None while the view is still to come.</summary>
    public static ViewInfo? Find(string className) => views.GetValueOrDefault(className);
}
