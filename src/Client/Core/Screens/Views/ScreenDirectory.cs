namespace Orvane;

/// <summary>The main views by class name, for code that may not name their folders.</summary>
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
        .ToDictionary(type => type.Name, type => new ViewInfo(type));

    public static ViewInfo Find(string className) => views[className];
}
