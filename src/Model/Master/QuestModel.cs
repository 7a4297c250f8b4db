/*
 * Holds the data of one quest in public fields and shows it through the IQuest properties, so that
 * rules can work on a quest without knowing its kind. A subclass supplies the category and, in its
 * own Fields walk, picks which of these fields pass through a RowStream; a field that the walk
 * leaves out keeps its initial value. The clear counts belong to the player and not to the table,
 * so no walk touches them.
 */
namespace Orvane.Model.Master;

/// <summary>
/// What the six kinds of quest have in common. Each kind delivers some of these fields; the others keep the values
/// that such a quest stands for: a battle of normal difficulty without story, ticket or bonus.
/// </summary>
public abstract class QuestModel : MasterModel, IQuest
{
    /// <summary>A reward and how much of it.</summary>
    public sealed class Reward : IRecord
    {
        public int type,
            id,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity);
    }

    /// <summary>A reward shown in advance.</summary>
    public sealed class TypicalReward : IRecord
    {
        public int type,
            id;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id);
    }

    /// <summary>More of one kind of reward, up to so many times a day.</summary>
    public sealed class PointBonus : IRecord
    {
        public RewardType reward_type;
        public int reward_id,
            daily_limit;
        public float bonus_rate;

        /// <summary>
        /// The rate goes before the daily limit, though it is declared after it. The bytes follow
        /// this chain alone, so reordering the chain changes the layout and reordering the fields
        /// does not.
        /// </summary>
        public RowStream Fields(RowStream s) => s.Field(ref reward_type).Field(ref reward_id).Field(ref bonus_rate).Field(ref daily_limit);
    }

    public string name = "";
    /// <summary>
    /// Daily quests do not walk this field and so stay Battle; the difficulty likewise stays Normal
    /// for daily, trial and battle festival quests.
    /// </summary>
    public QuestType quest_type = QuestType.Battle;
    public Difficulty difficulty = Difficulty.Normal;
    public int sort_order,
        clear_limit,
        banner,
        number_of_story_banner,
        list_banner;
    public int stamina,
        quest_ticket_id,
        quest_ticket_quantity;
    public IllustCategory illust_category = IllustCategory.Object;
    public int illust_id,
        typical_enemy_id;
    public TypicalRewardsCategory typical_rewards_category = TypicalRewardsCategory.DropReward;
    /// <summary>
    /// Reading clears and refills the list that is already here, so the lists must exist before the
    /// walk; a null one would fail.
    /// </summary>
    public List<TypicalReward> typical_rewards = [];
    public List<Reward> first_rewards = [],
        rewards = [];
    public int area_id,
        battle_id,
        scenario_id;
    public List<int> drop_group_ids = [],
        prev_quest_ids = [];
    public List<PointBonus> point_bonuses = [];

    public abstract QuestCategory QuestCategory { get; }
    public int Id => id;
    public string Name => name;
    public QuestType QuestType => quest_type;
    public Difficulty Difficulty => difficulty;
    public int Stamina => stamina;
    public int AreaId => area_id;
    /// <summary>
    /// Hands out the quest's own list, so a caller that changes it changes the quest.
    /// </summary>
    public List<int> PrevQuestIds => prev_quest_ids;
    public int IllustId => illust_id;
    public IllustCategory IllustCategory => illust_category;
    public int Banner => banner;
    public int NumberOfStoryBanner => number_of_story_banner;
    public int ScenarioId => scenario_id;
    public int BattleId => battle_id;
    public int TypicalEnemyId => typical_enemy_id;
    public TypicalRewardsCategory TypicalRewardsCategory => typical_rewards_category;
    public List<int> DropGroupIds => drop_group_ids;
    /// <summary>
    /// Splits the records into one list per column, so index i means the same reward in the types
    /// and in the ids. ConvertAll builds a new list at each read: keep the result when looping, and
    /// changes to it do not reach the quest.
    /// </summary>
    public List<int> TypicalRewardTypes => typical_rewards.ConvertAll(r => r.type);
    public List<int> TypicalRewardIds => typical_rewards.ConvertAll(r => r.id);
    public List<int> FirstRewardTypes => first_rewards.ConvertAll(r => r.type);
    public List<int> FirstRewardIds => first_rewards.ConvertAll(r => r.id);
    public List<int> FirstRewardQuantities => first_rewards.ConvertAll(r => r.quantity);
    public List<int> GuaranteedRewardTypes => rewards.ConvertAll(r => r.type);
    public List<int> GuaranteedRewardIds => rewards.ConvertAll(r => r.id);
    public List<int> GuaranteedRewardQuantities => rewards.ConvertAll(r => r.quantity);
    public int QuestTicketId => quest_ticket_id;
    public int QuestTicketQuantity => quest_ticket_quantity;
    public List<RewardType> PointBonusRewardTypes => point_bonuses.ConvertAll(b => b.reward_type);
    public List<int> PointBonusRewardIds => point_bonuses.ConvertAll(b => b.reward_id);
    public List<float> PointBonusRates => point_bonuses.ConvertAll(b => b.bonus_rate);
    public List<int> PointBonusDailyLimit => point_bonuses.ConvertAll(b => b.daily_limit);
    public int SortOrder => sort_order;
    public int ClearLimit => clear_limit;

    // The present player's clears, set by the client's quest store.
    public int TotalClearCount { get; set; }
    public int DailyClearCount { get; set; }
    /// <summary>
    /// Follows the total alone: with a total of 3 and a daily count of 0 the quest is still
    /// cleared.
    /// </summary>
    public bool IsClear => TotalClearCount > 0;
}
