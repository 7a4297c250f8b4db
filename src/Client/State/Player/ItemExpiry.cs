using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Flux;

static class ItemExpiry
{
    extension(ItemRef item)
    {
        /// <summary>Unix seconds; 0 for never.</summary>
        public int ExpiredAt => Expiry.Of(InstalledTables.I, (RewardType)item.ItemType, item.ItemId);

        public bool HasExpired => Expiry.IsPast(item.ExpiredAt, TimeManager.ClientTimeStamp);
    }
}
