/*
 * Defines the tables behind the world map, its stories, drops, campaigns and expeditions. Each
 * table has a base class with the delivered fields, a sealed row class, and a container that
 * inherits loading, saving and lookup from ArrayContainer. One Fields chain serves both ToBytes
 * and FromBytes, so its order is part of the data format. Rows refer to other tables by id only,
 * and a container's Get gives null for an id it does not have.
 */
namespace Orvane.Model.Master;

public abstract class AreaBase : MasterModel
{
    public string name = "";
    public int sort_order;
    public QuestCategory quest_category;
    public int list_banner,
        screen_in_help_id,
        after_effect,
        chapter_id,
        symbol_id,
        after_symbol_id,
        event_point_id,
        shop_id,
        event_mission_tab_id,
        daily_clear_limit,
        overflow_limit,
        overflow_jewel;
    /// <summary>
    /// Handed to the stream without ref, so loading fills this very list and does not replace it.
    /// It must therefore start as an empty list, not as null.
    /// </summary>
    public List<int> open_days_of_week = [];
    public int quest_key_id,
        quest_key_quantity,
        start_at,
        end_at;

    /// <summary>
    /// Writing and reading both run this chain, so adding, dropping or moving a field changes the
    /// delivered format. Head compares only the format text and the row name, so tables written
    /// with the earlier chain have to be written anew.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref sort_order)
            .Field(ref quest_category)
            .Field(ref list_banner)
            .Field(ref screen_in_help_id)
            .Field(ref after_effect)
            .Field(ref chapter_id)
            .Field(ref symbol_id)
            .Field(ref after_symbol_id)
            .Field(ref event_point_id)
            .Field(ref shop_id)
            .Field(ref event_mission_tab_id)
            .Field(ref daily_clear_limit)
            .Field(ref overflow_limit)
            .Field(ref overflow_jewel)
            .Field(open_days_of_week)
            .Field(ref quest_key_id)
            .Field(ref quest_key_quantity)
            .Field(ref start_at)
            .Field(ref end_at);
}

/// <summary>An area of the world map, which holds quests.</summary>
public sealed class Area : AreaBase
{
    // What the quest store found out about this area for the present player.
    public List<int> CampaignEffectIds { get; set; } = [];
    /// <summary>
    /// This and the other settable properties are not in the Fields chain, so ToBytes leaves them
    /// out and freshly loaded rows start with the defaults: Normal, false and null. They sit on the
    /// row itself, so whoever gets this area from the same table sees the same values.
    /// </summary>
    public Difficulty HasDifficulty { get; set; } = Difficulty.Normal;
    public bool IsBossBattle { get; set; }
    public bool IsClear { get; set; }
    public bool IsLock { get; set; }
    public bool IsOpen { get; set; }
    public int? OpenedAt { get; set; }
    public int? ClosedAt { get; set; }

    /// <summary>
    /// Reads symbol_id only; after_symbol_id plays no part, even when IsClear is true.
    /// </summary>
    public int SymbolId => symbol_id;
}

/// <summary>
/// The row class's name decides the delivery: Area gives the table name Area and the bundle
/// master/area. Renaming the row class changes both, and Head then refuses tables written under the
/// old name.
/// </summary>
public sealed class AreaContainer : ArrayContainer<Area>;

public abstract class ChapterBase : MasterModel
{
    public string title = "";
    public int sort_order;

    internal override RowStream Fields(RowStream s) => s.Field(ref title).Field(ref sort_order);
}

/// <summary>A chapter of the main story.</summary>
public sealed class Chapter : ChapterBase;

/// <summary>
/// If two rows share an id, both stay in Array but the index keeps the later one: with two chapters
/// of id 7, Get(7) gives the second.
/// </summary>
public sealed class ChapterContainer : ArrayContainer<Chapter>;

public abstract class SymbolBase : MasterModel
{
    public string name = "",
        flavor_text = "";
    public int map_id,
        x,
        y;
    public IllustCategory illust_category;
    public int illust;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name).Field(ref flavor_text).Field(ref map_id).Field(ref x).Field(ref y).Field(ref illust_category).Field(ref illust);
}

/// <summary>A figure on the world map.</summary>
public sealed class Symbol : SymbolBase;

public sealed class SymbolContainer : ArrayContainer<Symbol>;

public abstract class ScenarioBase : MasterModel
{
    public string name = "",
        scenario_script_name = "";

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref scenario_script_name);
}

/// <summary>A story scene and the script that is played for it.</summary>
public sealed class Scenario : ScenarioBase;

public sealed class ScenarioContainer : ArrayContainer<Scenario>;

public abstract class DropGroupBase : MasterModel
{
    /// <summary>A reward and its chance in percent.</summary>
    public sealed class Reward : IRecord
    {
        /// <summary>
        /// The kind is a plain int here, while CampaignEffectBase keeps its reward_type as a
        /// RewardType, so comparing the two takes a cast.
        /// </summary>
        public int type,
            id,
            quantity,
            rate;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity).Field(ref rate);
    }

    public List<Reward> rewards = [];

    /// <summary>
    /// Records takes a list whose items have a Fields chain of their own; lists of plain values go
    /// through Field.
    /// </summary>
    internal override RowStream Fields(RowStream s) => s.Records(rewards);
}

/// <summary>Rewards of which a won quest draws.</summary>
public sealed class DropGroup : DropGroupBase;

public sealed class DropGroupContainer : ArrayContainer<DropGroup>;

public abstract class CampaignBase : MasterModel
{
    public List<int> area_ids = [];
    public List<int> campaign_effect_ids = [];
    public int start_at,
        end_at;

    internal override RowStream Fields(RowStream s) => s.Field(area_ids).Field(campaign_effect_ids).Field(ref start_at).Field(ref end_at);
}

/// <summary>A period in which areas have effects.</summary>
public sealed class Campaign : CampaignBase;

public sealed class CampaignContainer : ArrayContainer<Campaign>;

public abstract class CampaignEffectBase : MasterModel
{
    public int ribbon;
    public CampaignType campaign_type;
    public float rate;
    public RewardType reward_type;
    public int reward_id;
    public List<int> drop_group_ids = [];

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref ribbon).Field(ref campaign_type).Field(ref rate).Field(ref reward_type).Field(ref reward_id).Field(drop_group_ids);
}

/// <summary>What a campaign does, and the ribbon that announces it.</summary>
public sealed class CampaignEffect : CampaignEffectBase;

public sealed class CampaignEffectContainer : ArrayContainer<CampaignEffect>;

public abstract class ExpeditionBase : MasterModel
{
    public string name = "";
    public int required_quest_id,
        required_hours;
    public Difficulty difficulty;
    public ExpeditionDifficulty expedition_difficulty;
    public int growth_difficulty,
        jewel_cost,
        ticket_cost;
    public List<int> drop_group_ids = [];
    public string flavor_text = "";
    public int background_id,
        sort_order;

    /// <summary>
    /// The list of drop groups must keep its place before flavor_text, because reading goes on from
    /// wherever the list ended.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref required_quest_id)
            .Field(ref required_hours)
            .Field(ref difficulty)
            .Field(ref expedition_difficulty)
            .Field(ref growth_difficulty)
            .Field(ref jewel_cost)
            .Field(ref ticket_cost)
            .Field(drop_group_ids)
            .Field(ref flavor_text)
            .Field(ref background_id)
            .Field(ref sort_order);
}

/// <summary>An expedition of the dojo.</summary>
public sealed class Expedition : ExpeditionBase;

public sealed class ExpeditionContainer : ArrayContainer<Expedition>;
