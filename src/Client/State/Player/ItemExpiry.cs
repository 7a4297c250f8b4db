using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Flux;

/// <summary>Points, tickets and keys of an event end with it.</summary>
static class ItemExpiry
{
    extension(ItemRef item)
    {
        /// <summary>Unix seconds; 0 for never.</summary>
        public int ExpiredAt =>
            (RewardType)item.ItemType switch
            {
                RewardType.EventPoint => EventPointContainer.Get(item.ItemId)?.expired_at,
                RewardType.GachaTicket => GachaTicketContainer.Get(item.ItemId)?.expired_at,
                RewardType.QuestKey => QuestKeyContainer.Get(item.ItemId)?.expired_at,
                RewardType.QuestTicket => QuestTicketContainer.Get(item.ItemId)?.expired_at,
                _ => null,
            } ?? 0;

        public bool HasExpired => item.ExpiredAt is not 0 and var end && end <= TimeManager.ClientTimeStamp;
    }
}
