using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Points, tickets and keys of an event end with it.</summary>
public static class Expiry
{
    /// <summary>When things of a kind expire, in Unix seconds; 0 for never.</summary>
    public static int Of(ITables tables, RewardType type, int id) =>
        type switch
        {
            RewardType.EventPoint => tables.Get<EventPoint>(id)?.expired_at,
            RewardType.GachaTicket => tables.Get<GachaTicket>(id)?.expired_at,
            RewardType.QuestKey => tables.Get<QuestKey>(id)?.expired_at,
            RewardType.QuestTicket => tables.Get<QuestTicket>(id)?.expired_at,
            _ => null,
        } ?? 0;

    public static bool IsPast(int expiry, long now) => expiry != 0 && expiry <= now;
}
