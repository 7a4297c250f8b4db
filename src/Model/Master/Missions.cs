/*
 * Describes missions, login bonuses and the quests that unlock features. The mission kinds share
 * the six fields of MissionModel, and the event kinds put their own fields before or after them by
 * wrapping the base call. Event missions point to a tab, and login bonus days to their bonus, by
 * id. The days are found by searching the whole table, as a day row's own id says nothing of its
 * bonus or day.
 */
namespace Orvane.Model.Master;

/// <summary>What all missions have in common.</summary>
public abstract class MissionModel : MasterModel
{
    public string summary = "",
        description = "";
    public RewardType reward_type;
    public int reward_id,
        reward_quantity,
        priority;

    /// <summary>
    /// Subclasses call this in the middle of their own chain, so a field added here shifts the
    /// later ones in every mission table.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref summary)
            .Field(ref description)
            .Field(ref reward_type)
            .Field(ref reward_id)
            .Field(ref reward_quantity)
            .Field(ref priority);
}

/// <summary>
/// Adds no fields; the separate type is what gives these missions a container of their own.
/// </summary>
public abstract class DailyMissionBase : MissionModel;

/// <summary>A mission that starts afresh every day.</summary>
public sealed class DailyMission : DailyMissionBase;

public sealed class DailyMissionContainer : ArrayContainer<DailyMission>;

public abstract class WeeklyMissionBase : MissionModel;

/// <summary>A mission that starts afresh every week.</summary>
public sealed class WeeklyMission : WeeklyMissionBase;

public sealed class WeeklyMissionContainer : ArrayContainer<WeeklyMission>;

public abstract class TotalMissionBase : MissionModel;

/// <summary>A mission that counts from the first day on.</summary>
public sealed class TotalMission : TotalMissionBase;

public sealed class TotalMissionContainer : ArrayContainer<TotalMission>;

public abstract class EventDailyMissionBase : MissionModel
{
    public int event_mission_tab_id;

    /// <summary>
    /// The tab id is read while the argument is evaluated, so it comes before the shared fields,
    /// right behind the row's id.
    /// </summary>
    internal override RowStream Fields(RowStream s) => base.Fields(s.Field(ref event_mission_tab_id));
}

/// <summary>A daily mission of an event.</summary>
public sealed class EventDailyMission : EventDailyMissionBase;

public sealed class EventDailyMissionContainer : ArrayContainer<EventDailyMission>;

public abstract class EventMissionBase : MissionModel
{
    /// <summary>
    /// Declared together for their type, yet far apart in the row: the tab id comes first and
    /// condition_value2 last.
    /// </summary>
    public int event_mission_tab_id,
        condition_value2;
    /// <summary>
    /// Text, not a ConditionType, so it cannot be cast to that enum.
    /// </summary>
    public string condition_type = "";

    /// <summary>
    /// Nine fields in order: the tab id, the six shared ones, then condition_type and
    /// condition_value2.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        base.Fields(s.Field(ref event_mission_tab_id)).Field(ref condition_type).Field(ref condition_value2);
}

/// <summary>A mission of an event.</summary>
public sealed class EventMission : EventMissionBase;

public sealed class EventMissionContainer : ArrayContainer<EventMission>;

public abstract class EventMissionTabBase : MasterModel
{
    public string name = "";
    public int start_at,
        end_at;
    public bool is_daily;
    public int priority;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name).Field(ref start_at).Field(ref end_at).Field(ref is_daily).Field(ref priority);
}

/// <summary>A tab of event missions.</summary>
public sealed class EventMissionTab : EventMissionTabBase;

public sealed class EventMissionTabContainer : ArrayContainer<EventMissionTab>;

public abstract class LoginBonusBase : MasterModel
{
    public LoginBonusType login_bonus_type;
    public string name = "";
    public int display_priority;

    internal override RowStream Fields(RowStream s) => s.Field(ref login_bonus_type).Field(ref name).Field(ref display_priority);
}

/// <summary>Rewards for coming day by day.</summary>
public sealed class LoginBonus : LoginBonusBase;

public sealed class LoginBonusContainer : ArrayContainer<LoginBonus>;

public abstract class LoginBonusDayBase : MasterModel
{
    /// <summary>What the day gives.</summary>
    public sealed class Reward : IRecord
    {
        /// <summary>
        /// The id comes before the type here, while KakuseiMaterialSet.Material has the type first.
        /// The type is a plain int, unlike the RewardType field of missions.
        /// </summary>
        public int id,
            type,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref id).Field(ref type).Field(ref quantity);
    }

    /// <summary>
    /// Together these two find a row; GetReward compares both.
    /// </summary>
    public int login_bonus_id,
        day;
    public string thumbnail_image_path = "",
        message = "";
    /// <summary>
    /// A day may give several things, or none if the list is empty.
    /// </summary>
    public List<Reward> rewards = [];

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref login_bonus_id).Field(ref day).Field(ref thumbnail_image_path).Field(ref message).Records(rewards);
}

/// <summary>One day of a login bonus.</summary>
public sealed class LoginBonusDay : LoginBonusDayBase;

public sealed class LoginBonusDayContainer : ArrayContainer<LoginBonusDay>
{
    /// <summary>
    /// Goes through the table from the start and takes the first row that matches both numbers. The
    /// result is null when the bonus has no such day, for example one past its last, so callers
    /// must check it.
    /// </summary>
    public static LoginBonusDay? GetReward(int bonusId, int day) =>
        Array.FirstOrDefault(row => row.login_bonus_id == bonusId && row.day == day);

    /// <summary>
    /// Builds a new list at each call, empty for an unknown bonus. The rows keep the order of the
    /// table and are not sorted by day.
    /// </summary>
    public static List<LoginBonusDay> GetRewadList(int bonusId) => [.. Array.Where(row => row.login_bonus_id == bonusId)];
}

public abstract class UnlockBase : MasterModel
{
    /// <summary>
    /// The feature is named by text, not by an enum, so a misspelt name is not caught by the
    /// compiler.
    /// </summary>
    public string feature_to_unlock = "";
    public int trigger_quest_id;

    internal override RowStream Fields(RowStream s) => s.Field(ref feature_to_unlock).Field(ref trigger_quest_id);
}

/// <summary>A feature and the quest that opens it.</summary>
public sealed class Unlock : UnlockBase;

public sealed class UnlockContainer : ArrayContainer<Unlock>;
