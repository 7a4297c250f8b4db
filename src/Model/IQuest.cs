/*
 * Lets code handle quests of whatever kind through one set of properties, in which only the two
 * clear counts can be set from outside.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>
/// What screens read of a quest, whatever its kind. Lists named alike are parallel: item i of each describes the same reward.
/// </summary>
public interface IQuest
{
    QuestCategory QuestCategory { get; }
    int Id { get; }
    string Name { get; }
    QuestType QuestType { get; }
    Difficulty Difficulty { get; }
    int Stamina { get; }
    int AreaId { get; }
    List<int> PrevQuestIds { get; }
    int IllustId { get; }
    IllustCategory IllustCategory { get; }
    int Banner { get; }
    int NumberOfStoryBanner { get; }
    int ScenarioId { get; }
    int BattleId { get; }
    int TypicalEnemyId { get; }
    TypicalRewardsCategory TypicalRewardsCategory { get; }
    List<int> DropGroupIds { get; }
    /// <summary>
    /// Typical rewards have kinds and ids but no quantities, so a reader can pair these two lists
    /// but finds no amount.
    /// </summary>
    List<int> TypicalRewardTypes { get; }
    List<int> TypicalRewardIds { get; }
    List<int> FirstRewardTypes { get; }
    List<int> FirstRewardIds { get; }
    List<int> FirstRewardQuantities { get; }
    List<int> GuaranteedRewardTypes { get; }
    List<int> GuaranteedRewardIds { get; }
    List<int> GuaranteedRewardQuantities { get; }
    int QuestTicketId { get; }
    int QuestTicketQuantity { get; }
    /// <summary>
    /// Four lists make up the point bonuses: item 0 of the types, ids, rates and daily limits
    /// belongs together. This one holds RewardType, while the reward lists above hold the kind as
    /// int.
    /// </summary>
    List<RewardType> PointBonusRewardTypes { get; }
    List<int> PointBonusRewardIds { get; }
    List<float> PointBonusRates { get; }
    List<int> PointBonusDailyLimit { get; }
    int SortOrder { get; }
    int TotalClearCount { get; set; }
    int DailyClearCount { get; set; }
    bool IsClear { get; }
    int ClearLimit { get; }
}
