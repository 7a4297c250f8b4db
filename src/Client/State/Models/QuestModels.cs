/*
 * Implements the quest, progress and reward interfaces with plain values held in memory, so code
 * that reads those interfaces needs no table row or server record. Quest answers with constants
 * apart from its two clear counts, QuestInfo pairs a quest id with a count, and PromisedReward
 * takes its values from a drop, from parallel lists or from its defaults.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A quest with neutral values, which belongs to no table.</summary>
sealed class Quest : IQuest
{
    public QuestCategory QuestCategory => QuestCategory.Main;
    public int Id => 0;
    public string Name => "";
    public QuestType QuestType => QuestType.Battle;
    public Difficulty Difficulty => Difficulty.Normal;
    public int Stamina => 0;
    public int AreaId => 0;
    /// <summary>
    /// Each read of a list property makes a new empty list, so adding to a result has no lasting
    /// effect.
    /// </summary>
    public List<int> PrevQuestIds => [];
    public int IllustId => 0;
    public IllustCategory IllustCategory => IllustCategory.Enemy;
    public int Banner => 0;
    public int NumberOfStoryBanner => 0;
    public int ScenarioId => 0;
    public int BattleId => 0;
    public int TypicalEnemyId => 0;
    public TypicalRewardsCategory TypicalRewardsCategory => TypicalRewardsCategory.DropReward;
    public List<int> DropGroupIds => [];
    public List<int> TypicalRewardTypes => [];
    public List<int> TypicalRewardIds => [];
    public List<int> FirstRewardTypes => [];
    public List<int> FirstRewardIds => [];
    public List<int> FirstRewardQuantities => [];
    public List<int> GuaranteedRewardTypes => [];
    public List<int> GuaranteedRewardIds => [];
    public List<int> GuaranteedRewardQuantities => [];
    public int QuestTicketId => 0;
    public int QuestTicketQuantity => 0;
    public List<RewardType> PointBonusRewardTypes => [];
    public List<int> PointBonusRewardIds => [];
    public List<float> PointBonusRates => [];
    public List<int> PointBonusDailyLimit => [];
    public int SortOrder => 0;
    public int TotalClearCount { get; set; }
    public int DailyClearCount { get; set; }
    /// <summary>
    /// Follows the total count alone; setting only DailyClearCount leaves the quest uncleared.
    /// </summary>
    public bool IsClear => TotalClearCount > 0;
    public int ClearLimit => 0;
}

/// <summary>The player's progress in one quest, without a server record.</summary>
sealed class QuestInfo(int questId, int clearCount) : IQuestInfo
{
    public int GetQuestId() => questId;

    public int GetClearCount() => clearCount;
}

/// <summary>A reward that a quest promises.</summary>
sealed class PromisedReward(RewardType type = RewardType.GeneralResource, int id = 0, int quantity = 0) : IReward
{
    public PromisedReward(DropGroupBase.Reward drop)
        : this((RewardType)drop.type, drop.id, drop.quantity) { }

    /// <summary>The rewards of three parallel lists.</summary>
    public static List<PromisedReward> Of(List<int> types, List<int> ids, List<int> quantities) =>
        [.. ids.Select((id, i) => new PromisedReward((RewardType)types[i], id, quantities.ElementAtOrDefault(i)))];

    /// <summary>
    /// Hides the method that every object has: on a PromisedReward this gives the kind of reward,
    /// through an object reference still the runtime type.
    /// </summary>
    public new RewardType GetType() => type;

    public int GetId() => id;

    /// <summary>
    /// Zero where Of got fewer quantities than ids: ids 5 and 6 with the single quantity 3 give 3
    /// and 0. Types must be at least as many as ids.
    /// </summary>
    public int GetQuantity() => quantity;
}
