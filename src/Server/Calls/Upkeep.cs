using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Server.Missions;
using ItemRef = Orvane.Model.Api.ItemRef;

namespace Orvane.Server.Calls;

/// <summary>Brings a player up to the time of a call, before anything else happens.</summary>
static class Upkeep
{
    public static void Run(Call call)
    {
        var profile = call.Player.Profile;
        // Every saved call leaves this time behind.
        if (profile.StaminaUpdatedAt > call.Now)
            ClockSetBack.Mend(call);
        int maximum = Stamina.MaximumAtRank(Levels.OfPlayer(profile.TotalExp, call.World.Array<PlayerExpTable>()));
        (profile.Stamina, profile.StaminaUpdatedAt) = Stamina.Recover(profile.Stamina, profile.StaminaUpdatedAt, maximum, call.Now);
        call.Player.Bag.Items.RemoveAll(item => HasExpired(call, item));

        var today = GameDay.Of(call.Now);
        if (profile.Day < today.DayNumber)
            MissionBoard.BeginDay(call, today);
    }

    /// <summary>While the player was away, a row may have come to speak of the next run of its event.</summary>
    static bool HasExpired(Call call, ItemRef item)
    {
        int end = Expiry.Of(call.World, (RewardType)item.ItemType, item.ItemId);
        if (end == 0)
            return false;
        var ends = call.Player.Bag.Ends;
        ends.TryAdd(item.ItemId, end);
        return Expiry.IsPast(Math.Min(ends[item.ItemId], end), call.Now);
    }
}
