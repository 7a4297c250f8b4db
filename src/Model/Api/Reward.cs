using Orvane.Model.Master;

namespace Orvane.Model.Api;

public class RewardBase
{
    public int Type,
        Id,
        Quantity;
}

/// <summary>One reward; its type is a <see cref="RewardType"/>.</summary>
public class Reward : RewardBase, IReward
{
    public Reward() { }

    public Reward(int type, int id, int quantity = 1) => (Type, Id, Quantity) = (type, id, quantity);

    public Reward(RewardType type, int id, int quantity = 1)
        : this((int)type, id, quantity) { }

    public new RewardType GetType() => (RewardType)Type;

    public int GetId() => Id;

    public int GetQuantity() => Quantity;
}

public class RewardWithFactorBase
{
    public int Type,
        Id,
        Quantity,
        Factor;
}

public class RewardWithFactor : RewardWithFactorBase;

public class StyleRewardBase
{
    public int StyleId;
    public bool NewStyle;
    public int AdditionalStylePieceQuantity;
}

/// <summary>A style obtained, or the pieces given in its place when it was owned.</summary>
public class StyleReward : StyleRewardBase;

public class QuestStyleRewardBase
{
    public int StyleId;
    public bool NewStyle;
    public int AdditionalStylePieceQuantity;
}

/// <summary>The same as <see cref="StyleReward"/>, from quests, expeditions, episodes and trials.</summary>
public class QuestStyleReward : QuestStyleRewardBase;
