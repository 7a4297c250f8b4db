using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>How much of one thing a player can hold. The room for equipment is that of its bag.</summary>
public static class HoldingLimit
{
    /// <param name="ownLimit">Of the item's master row; 0 where it has none.</param>
    /// <param name="maximumStamina">What stamina comes back to by itself.</param>
    public static int Of(RewardType type, int id, int ownLimit, int maximumStamina) =>
        (type, id) switch
        {
            (RewardType.GeneralResource, RewardConstant.PAID_JEWEL_ID) => RewardConstant.MAX_PAID_JEWELS,
            (RewardType.GeneralResource, RewardConstant.STAMINA_ID) => Stamina.Cap(maximumStamina),
            (RewardType.GeneralResource or RewardType.EventPoint, _) => RewardConstant.MAX_AMOUNT,
            (RewardType.Style or RewardType.Formation, _) => int.MaxValue,
            _ => ownLimit > 0 ? ownLimit : RewardConstant.MAX_STACK,
        };
}
