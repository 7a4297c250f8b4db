using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>One line of what the player has received.</summary>
public interface IAcquireReward
{
    RewardType RewardType { get; }
    int RewardId { get; }
    int Quantity { get; }
    bool IsRare { get; }

    /// <summary>The pieces that came in the place of a style that was owned already.</summary>
    int PieceQuantity { get; }
}

public class AcquireReward : IAcquireReward
{
    public AcquireReward(Reward reward, StyleReward? styleReward)
        : this(reward.Type, reward.Id, reward.Quantity, styleReward?.AdditionalStylePieceQuantity) { }

    protected AcquireReward(int type, int id, int quantity, int? pieces) =>
        (RewardType, RewardId, Quantity, IsRare, PieceQuantity) = (
            (RewardType)type,
            id,
            quantity,
            JudegeRare((RewardType)type, id),
            pieces ?? 0
        );

    public RewardType RewardType { get; }
    public int RewardId { get; }
    public int Quantity { get; }
    public bool IsRare { get; }
    public int PieceQuantity { get; }

    static bool JudegeRare(RewardType type, int id) =>
        type switch
        {
            RewardType.Style => StyleContainer.Get(id)?.rarity,
            RewardType.Weapon => WeaponContainer.Get(id)?.rarity,
            RewardType.MainArmor or RewardType.SubArmor => ArmorContainer.Get(id)?.rarity,
            RewardType.Accessory => AccessoryContainer.Get(id)?.rarity,
            _ => null,
        }
            is Rarity.S
                or Rarity.Ss;
}

/// <summary>A reward of a quest. Its factor is the rate in percent at which it dropped: above 100 the player had a bonus.</summary>
public sealed class AcquireRewardWithFactor(RewardWithFactor reward, QuestStyleReward? styleReward)
    : AcquireReward(reward.Type, reward.Id, reward.Quantity, styleReward?.AdditionalStylePieceQuantity)
{
    public int Factor => reward.Factor;
}

public interface ICaptionable
{
    string Caption { get; }
}

/// <summary>The caption of a labelled thumbnail.</summary>
public sealed class Captionable(string caption = "") : ICaptionable
{
    public string Caption { get; set; } = caption;
}
