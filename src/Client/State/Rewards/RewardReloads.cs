using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Flux;

/// <summary>Brings the client's copy of the player up to date after the server has given rewards.</summary>
public static class RewardReloads
{
    /// <summary>For presents, missions and bonuses: type by type in the order of the rewards, and the bag's counts once in all.</summary>
    public static void UpdateAfterAllReceive(this PlayerDataAction action, IEnumerable<Reward> rewards)
    {
        bool isRefreshEquipmentBag = false;
        foreach (var type in rewards.Select(reward => (RewardType)reward.Type).Distinct())
        {
            action.UpdateAcquiredItemList(ListsChangedBy(type));
            if (type.TakesBagRoom() && !isRefreshEquipmentBag)
            {
                isRefreshEquipmentBag = true;
                action.GetEquipmentBag();
            }
        }
    }

    /// <summary>Each list is loaded once, in the order of its first reward, and then the bag's counts.</summary>
    public static void UpdateListsOf(this PlayerDataAction action, IEnumerable<RewardType> types)
    {
        var lists = types.SelectMany(ListsChangedBy).Distinct().ToList();
        action.UpdateAcquiredItemList(lists);
        if (lists.Exists(TakesBagRoom))
            action.GetEquipmentBag();
    }

    public static bool TakesBagRoom(this RewardType type) => type is >= RewardType.Weapon and <= RewardType.Accessory;

    /// <summary>GeneralPiece stands for the list of all items, MainArmor for that of all armours.</summary>
    static RewardType[] ListsChangedBy(RewardType type) =>
        type switch
        {
            // A style that was owned already comes as pieces.
            RewardType.Style => [RewardType.Style, RewardType.GeneralPiece],
            RewardType.MainArmor or RewardType.SubArmor => [RewardType.MainArmor],
            RewardType.GeneralResource or RewardType.Weapon or RewardType.Accessory or RewardType.Formation => [type],
            _ => [RewardType.GeneralPiece],
        };
}
