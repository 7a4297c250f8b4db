using Orvane.Server.Accounts;
using Orvane.Server.Calls;
using Orvane.Server.Gachas;
using Orvane.Server.Home;
using Orvane.Server.Missions;
using Orvane.Server.Organization;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.Server.Shops;
using Orvane.Server.Switches;

namespace Orvane.Server;

/// <summary>What the server can do, feature by feature, and the paths whose features are still to come.</summary>
static class Features
{
    static readonly string[] toCome =
    [
        "/player/style/episode/list", "/player/style/episode/clear",
        "/quest/trial/info", "/quest/daily/unlock", "/quest/daily/clear_limit/overflow", "/quest/create",
        "/quest/status", "/quest/attack", "/tutorial/quest/create", "/tutorial/quest/attack", "/debug/quest/create",
        "/blacksmith/weapon/enhance", "/blacksmith/armor/enhance", "/blacksmith/weapon/evolve", "/blacksmith/armor/evolve",
        "/blacksmith/sell", "/blacksmith/synthesize",
        "/dojo/enhance", "/dojo/limit_break", "/dojo/kakusei", "/dojo/training/result", "/dojo/training/assign",
        "/dojo/training/mokujin/purchase", "/dojo/training/supply", "/dojo/training/food/purchase", "/dojo/training/notify",
        "/dojo/expedition/list", "/dojo/expedition/start", "/dojo/expedition/complete", "/dojo/expedition/return",
        "/dojo/expedition/notify",
    ];

    public static Endpoints All(ServerSwitches switches, SignInProvider provider, JewelShop jewelShop)
    {
        var endpoints = new Endpoints();
        AccountCalls.Add(endpoints, provider);
        StatusCalls.Add(endpoints, switches);
        PlayerCalls.Add(endpoints);
        InventoryCalls.Add(endpoints);
        PartyCalls.Add(endpoints);
        QuestCalls.Add(endpoints, switches);
        HomeCalls.Add(endpoints);
        PresentCalls.Add(endpoints);
        ItemSale.Add(endpoints);
        MissionCalls.Add(endpoints);
        GachaCalls.Add(endpoints, switches);
        ShopCalls.Add(endpoints, switches);
        jewelShop.Add(endpoints);
        endpoints.AddUnbuilt(toCome);
        return endpoints;
    }
}
