using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Home;

/// <summary>Brings the client's copy of the player up to date after presents, missions and login bonuses.</summary>
static class RewardReloads
{
    /// <summary>Each type is loaded once, in the order of its first reward; the bag's counts once in all.</summary>
    public static void UpdateAfterAllReceive(this PlayerDataAction action, IEnumerable<Reward> rewards)
    {
        bool isRefreshEquipmentBag = false;
        foreach (var type in rewards.Select(reward => (RewardType)reward.Type).Distinct())
        {
            action.UpdateAcquiredItemList([type]);
            // A style that was owned already comes as pieces.
            if (type == RewardType.Style)
                action.GetItems();
            if (type.TakesBagRoom() && !isRefreshEquipmentBag)
            {
                isRefreshEquipmentBag = true;
                action.GetEquipmentBag();
            }
        }
    }

    public static bool TakesBagRoom(this RewardType type) => type is >= RewardType.Weapon and <= RewardType.Accessory;
}
