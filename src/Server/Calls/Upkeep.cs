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

    static bool HasExpired(Call call, ItemRef item)
    {
        ExpiringItemModel? row = (RewardType)item.ItemType switch
        {
            RewardType.EventPoint => call.World.Get<EventPoint>(item.ItemId),
            RewardType.GachaTicket => call.World.Get<GachaTicket>(item.ItemId),
            RewardType.QuestKey => call.World.Get<QuestKey>(item.ItemId),
            RewardType.QuestTicket => call.World.Get<QuestTicket>(item.ItemId),
            _ => null,
        };
        return row is { expired_at: not 0 } && row.expired_at <= call.Now;
    }
}
