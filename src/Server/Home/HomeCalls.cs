/*
 * Registers the town's two calls: one grants what a visit brings, then gathers the player's lists
 * and badges, and the other picks random visitors. The grants come first because they can add to
 * the present box that is counted afterwards.
 */
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Dojo;
using Orvane.Server.Gachas;
using Orvane.Server.Missions;
using Orvane.Server.Organization;
using Orvane.Server.Players;

namespace Orvane.Server.Home;

/// <summary>What the town shows.</summary>
static class HomeCalls
{
    const int GUESTS = 3;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.HOME_INFO, Info);
        endpoints.Read(ApiPath.HOME_GUEST, call =>
        {
            // Shuffling works in place, so it gets a copy and the shared world data keeps its
            // order.
            var visitors = call.World.Data.Visitors.ToArray();
            call.Random.Shuffle(visitors);
            return new HomeGuestResult { OtherPlayers = [.. visitors.Take(GUESTS)] };
        });
    }

    static HomeResult Info(Call call)
    {
        PlayerCalls.Visit(call);
        LoginWindows.Grant(call);
        // Read before the grant, which moves LastDay to today and would leave no news newer than
        // it.
        int lastDay = call.Player.Logins.LastDay;
        // Skipping the grant leaves LastDay untouched, so a later call can still give these
        // bonuses.
        var bonuses = call.HasOldRows ? [] : LoginBonuses.Grant(call);
        return new HomeResult
        {
            LoginBonus = bonuses,
            HasNews = bonuses.Count > 0 && News.HasBegunSince(call, lastDay),
            NickName = call.Player.Profile.NickName,
            PartyCombatPower = PartyPower.OfLatest(call),
            PartyStyleIds = PartyCalls.Latest(call).ActivePartyStyleIds,
            Gachas = GachaBoard.List(call),
            PresentBox = new NotifyResult { Count = Presents.Waiting(call).Count },
            Training = TrainingCalls.Badge(call),
            Expedition = ExpeditionCalls.Notify(call),
            Mission = MissionCalls.Notify(call),
        };
    }
}
