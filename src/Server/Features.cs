/*
 * Builds the table of calls the server answers: one Endpoints object passes through the features,
 * each adds its own handlers, and the filled object is returned. A new feature has to be entered
 * here for this table to know its calls. The switches go only to features that take them, and the
 * sign-in provider only to the accounts.
 */
using Orvane.Server.Accounts;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Dojo;
using Orvane.Server.Gachas;
using Orvane.Server.Home;
using Orvane.Server.Missions;
using Orvane.Server.Organization;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.Server.Shops;
using Orvane.Server.Smith;
using Orvane.Server.Switches;

namespace Orvane.Server;

/// <summary>What the server can do, feature by feature.</summary>
static class Features
{
    public static Endpoints All(ServerSwitches switches, SignInProvider provider, JewelShop jewelShop)
    {
        var endpoints = new Endpoints();
        AccountCalls.Add(endpoints, provider);
        StatusCalls.Add(endpoints, switches);
        PlayerCalls.Add(endpoints);
        InventoryCalls.Add(endpoints);
        PartyCalls.Add(endpoints);
        QuestCalls.Add(endpoints, switches);
        BattleCalls.Add(endpoints, switches);
        TutorialBattle.Add(endpoints);
        HomeCalls.Add(endpoints);
        EpisodeCalls.Add(endpoints);
        PresentCalls.Add(endpoints);
        ItemSale.Add(endpoints);
        MissionCalls.Add(endpoints);
        GachaCalls.Add(endpoints, switches);
        SmithCalls.Add(endpoints);
        StyleCalls.Add(endpoints);
        TrainingCalls.Add(endpoints);
        ExpeditionCalls.Add(endpoints);
        ShopCalls.Add(endpoints, switches);
        // The jewel shop is an object handed in by the caller, unlike the static classes above, so
        // its handlers belong to that instance.
        jewelShop.Add(endpoints);
        return endpoints;
    }
}
