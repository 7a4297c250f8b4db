/*
 * Defines the six kinds of quest by the fields that each of them stores and the order in which
 * they are stored. An abstract base holds the Fields walk, which writes a row or reads it back
 * depending on the RowStream it is given, and a sealed class on top adds the category. The stream
 * carries neither names nor markers, so writer and reader must use the same chain; a field that is
 * moved, added or dropped makes older data unreadable or shifts its values. Each kind has its own
 * container type, by which Tables keeps its rows apart.
 */
namespace Orvane.Model.Master;

public abstract class MainQuestBase : QuestModel
{
    /// <summary>
    /// The only one of the quest walks that carries number_of_story_banner. Tickets and point
    /// bonuses are left out, so a main quest reports ticket 0, quantity 0 and empty bonus lists.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref quest_type)
            .Field(ref name)
            .Field(ref sort_order)
            .Field(ref difficulty)
            .Field(ref clear_limit)
            .Field(ref banner)
            .Field(ref number_of_story_banner)
            .Field(ref list_banner)
            .Field(ref stamina)
            .Field(ref illust_category)
            .Field(ref illust_id)
            .Field(ref typical_enemy_id)
            .Field(ref typical_rewards_category)
            .Records(typical_rewards)
            .Records(first_rewards)
            .Records(rewards)
            .Field(drop_group_ids)
            .Field(ref area_id)
            .Field(ref battle_id)
            .Field(ref scenario_id)
            .Field(prev_quest_ids);
}

/// <summary>A quest of the main story.</summary>
public sealed class MainQuest : MainQuestBase
{
    /// <summary>
    /// Fixed by the class and not read from the row, unlike quest_type, which the row delivers.
    /// </summary>
    public override QuestCategory QuestCategory => QuestCategory.Main;
}

public sealed class MainQuestContainer : ArrayContainer<MainQuest>;

/// <summary>What event and explore quests have in common: tickets and point bonuses.</summary>
public abstract class PointQuestModel : QuestModel
{
    /// <summary>
    /// Event and explore quests share this chain, so a change here alters the layout of both
    /// tables. The bonuses come last: a quest without any ends with a count of 0 in four bytes, and
    /// one with two bonuses ends with 4 + 2 * 16 = 36 bytes.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref quest_type)
            .Field(ref name)
            .Field(ref sort_order)
            .Field(ref difficulty)
            .Field(ref clear_limit)
            .Field(ref banner)
            .Field(ref list_banner)
            .Field(ref stamina)
            .Field(ref quest_ticket_id)
            .Field(ref quest_ticket_quantity)
            .Field(ref illust_category)
            .Field(ref illust_id)
            .Field(ref typical_enemy_id)
            .Field(ref typical_rewards_category)
            .Records(typical_rewards)
            .Records(first_rewards)
            .Records(rewards)
            .Field(drop_group_ids)
            .Field(ref area_id)
            .Field(ref battle_id)
            .Field(ref scenario_id)
            .Field(prev_quest_ids)
            .Records(point_bonuses);
}

/// <summary>
/// Adds no fields, so the layout is that of PointQuestModel; an override here would change event
/// quests without touching explore quests.
/// </summary>
public abstract class EventQuestBase : PointQuestModel;

/// <summary>A quest of an event.</summary>
public sealed class EventQuest : EventQuestBase
{
    public override QuestCategory QuestCategory => QuestCategory.Event;

    /// <summary>
    /// The whole records in the quest's own list, where the PointBonus properties of QuestModel
    /// copy out one column each.
    /// </summary>
    public List<PointBonus> PointBonuses => point_bonuses;
}

public sealed class EventQuestContainer : ArrayContainer<EventQuest>;

public abstract class ExploreQuestBase : PointQuestModel;

/// <summary>A quest that is explored with tickets.</summary>
public sealed class ExploreQuest : ExploreQuestBase
{
    public override QuestCategory QuestCategory => QuestCategory.Explore;
}

public sealed class ExploreQuestContainer : ArrayContainer<ExploreQuest>;

public abstract class DailyQuestBase : QuestModel
{
    /// <summary>
    /// The shortest of the quest walks. Type, difficulty, clear limit, illustration, tickets and
    /// scenario are not stored, so a daily quest always reads back as a Battle of Normal difficulty
    /// with clear limit 0 and scenario 0.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref sort_order)
            .Field(ref banner)
            .Field(ref list_banner)
            .Field(ref stamina)
            .Field(ref typical_enemy_id)
            .Field(ref typical_rewards_category)
            .Records(typical_rewards)
            .Records(first_rewards)
            .Records(rewards)
            .Field(drop_group_ids)
            .Field(ref area_id)
            .Field(ref battle_id)
            .Field(prev_quest_ids);
}

/// <summary>A quest of an area that opens by weekday or key.</summary>
public sealed class DailyQuest : DailyQuestBase
{
    public override QuestCategory QuestCategory => QuestCategory.Daily;
}

public sealed class DailyQuestContainer : ArrayContainer<DailyQuest>;

public abstract class TrialQuestBase : QuestModel
{
    /// <summary>
    /// Here sort_order closes the row instead of following the name. Moving it to match the other
    /// kinds would make the reader take the clear limit for the sort order and shift what follows.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref quest_type)
            .Field(ref name)
            .Field(ref clear_limit)
            .Field(ref banner)
            .Field(ref list_banner)
            .Field(ref stamina)
            .Field(ref quest_ticket_id)
            .Field(ref quest_ticket_quantity)
            .Field(ref illust_category)
            .Field(ref illust_id)
            .Field(ref typical_enemy_id)
            .Field(ref typical_rewards_category)
            .Records(typical_rewards)
            .Records(first_rewards)
            .Records(rewards)
            .Field(drop_group_ids)
            .Field(ref area_id)
            .Field(ref battle_id)
            .Field(ref scenario_id)
            .Field(prev_quest_ids)
            .Field(ref sort_order);
}

/// <summary>A quest of the trial, whose clears start afresh each season.</summary>
public sealed class TrialQuest : TrialQuestBase
{
    public override QuestCategory QuestCategory => QuestCategory.Trial;
}

public sealed class TrialQuestContainer : ArrayContainer<TrialQuest>;

public abstract class BattleFesQuestBase : QuestModel
{
    /// <summary>A reward for reaching a round.</summary>
    public sealed class RoundReward : IRecord
    {
        /// <summary>
        /// Walked in this order as four numbers, 16 bytes for each reward; the round comes last.
        /// </summary>
        public int type,
            id,
            quantity,
            round;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity).Field(ref round);
    }

    /// <summary>
    /// Takes the place of the first and guaranteed rewards, which this kind does not store; the
    /// inherited reward lists therefore stay empty and code that pays out must look here.
    /// </summary>
    public List<RoundReward> round_rewards = [];

    /// <summary>
    /// Also leaves out difficulty, typical enemy, typical rewards and drop groups, which keep the
    /// initial values from QuestModel.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref quest_type)
            .Field(ref name)
            .Field(ref sort_order)
            .Field(ref clear_limit)
            .Field(ref banner)
            .Field(ref list_banner)
            .Field(ref stamina)
            .Field(ref quest_ticket_id)
            .Field(ref quest_ticket_quantity)
            .Field(ref illust_category)
            .Field(ref illust_id)
            .Field(ref area_id)
            .Field(ref battle_id)
            .Field(ref scenario_id)
            .Records(round_rewards)
            .Field(prev_quest_ids);
}

/// <summary>A quest of the battle festival, rewarded by the round that was reached.</summary>
public sealed class BattleFesQuest : BattleFesQuestBase
{
    public override QuestCategory QuestCategory => QuestCategory.BattleFes;

    /// <summary>
    /// These four lists run in parallel: entry i of each comes from round_rewards[i]. A record of
    /// type 1, id 5, quantity 10 and round 3 in first place gives 1, 5, 10 and 3 at index 0. Each
    /// read builds a new list.
    /// </summary>
    public List<int> RoundRewardType => round_rewards.ConvertAll(r => r.type);

    public List<int> RoundRewardId => round_rewards.ConvertAll(r => r.id);

    public List<int> RoundRewardQuantity => round_rewards.ConvertAll(r => r.quantity);

    public List<int> RoundRewardRound => round_rewards.ConvertAll(r => r.round);
}

public sealed class BattleFesQuestContainer : ArrayContainer<BattleFesQuest>;
