/*
 * Describes skills, passive abilities, their special effects, the states these bring about and the
 * bonuses for events, one table for each. Every base walks its fields through a RowStream in a
 * fixed order, and the same chain writes and reads. Rows point to one another by number only;
 * these classes resolve no id, so the caller looks up the other row. Skill alone adds behaviour:
 * two questions about its kind, and equality by id.
 */
namespace Orvane.Model.Master;

public abstract class SkillBase : MasterModel
{
    public string name = "",
        rush_prefix = "",
        rush_suffix = "",
        flavor_text = "";
    public SkillType skill_type;
    public BattleType battle_type;
    public SkillMotion skill_motion;
    public AttackDistance attack_distance;
    public int attack_area;
    public List<int> attack_attributes = [];
    /// <summary>
    /// A text and not a number, so it is stored with its length in front and cannot be compared by
    /// size.
    /// </summary>
    public string power_grade = "";
    public int consume_bp,
        consume_lp;
    public List<int> critical_targets = [];
    public int max_kakusei_count;
    public List<int> kakusei_material_set_ids = [];
    public int additional_effect_id;
    /// <summary>
    /// Stored in one byte where numbers take four. On reading, a value other than 0 or 1 throws
    /// InvalidDataException, which is often the first sign that writer and reader walk in different
    /// orders.
    /// </summary>
    public bool normal_attack;
    public int skill_effect;
    public string skill_se_cue_sheet_name = "";
    public int skill_icon;

    /// <summary>
    /// The three lists sit between plain numbers, each with its own count in front, so the place of
    /// later fields varies from row to row and a row can only be read from its start.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref rush_prefix)
            .Field(ref rush_suffix)
            .Field(ref flavor_text)
            .Field(ref skill_type)
            .Field(ref battle_type)
            .Field(ref skill_motion)
            .Field(ref attack_distance)
            .Field(ref attack_area)
            .Field(attack_attributes)
            .Field(ref power_grade)
            .Field(ref consume_bp)
            .Field(ref consume_lp)
            .Field(critical_targets)
            .Field(ref max_kakusei_count)
            .Field(kakusei_material_set_ids)
            .Field(ref additional_effect_id)
            .Field(ref normal_attack)
            .Field(ref skill_effect)
            .Field(ref skill_se_cue_sheet_name)
            .Field(ref skill_icon);
}

/// <summary>A technique, spell or normal attack, of party or enemies.</summary>
public sealed class Skill : SkillBase, IEquatable<Skill>
{
    /// <summary>
    /// Judged by the skill type alone; the battle type and the attributes play no part.
    /// </summary>
    public bool IsSpell => skill_type == SkillType.Jutsu;

    /// <summary>
    /// Both conditions must hold: a normal attack does not carry over whatever its motion, and
    /// neither does a skill with the Defence motion, even if it is no normal attack.
    /// </summary>
    public bool CarriesOverDrive => !normal_attack && skill_motion != SkillMotion.Defence;

    /// <summary>Stands for the absence of an inherited skill.</summary>
    public static Skill NewNotInheritedSkill() => new();

    /// <summary>
    /// Only the id counts, so two copies of a row are equal even if their names or costs differ.
    /// Fresh rows made by NewNotInheritedSkill share one initial id and are therefore equal to each
    /// other as well.
    /// </summary>
    public bool Equals(Skill? other) => other is not null && other.id == id;

    /// <summary>
    /// An object of another type becomes null in the cast, and so gives false instead of an
    /// exception.
    /// </summary>
    public override bool Equals(object? other) => Equals(other as Skill);

    /// <summary>
    /// Must rest on the id just as Equals does. Do not change the id while the skill is a key in a
    /// dictionary or a member of a set, or it will no longer be found there.
    /// </summary>
    public override int GetHashCode() => id;
}

public sealed class SkillContainer : ArrayContainer<Skill>;

public abstract class AbilityBase : MasterModel
{
    public string name = "",
        flavor_text = "";
    public int special_effect_id;
    public AbilityWhen ability_when;
    public int icon;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name).Field(ref flavor_text).Field(ref special_effect_id).Field(ref ability_when).Field(ref icon);
}

/// <summary>A passive ability of a style.</summary>
public sealed class Ability : AbilityBase;

public sealed class AbilityContainer : ArrayContainer<Ability>;

public abstract class SpecialEffectBase : MasterModel
{
    public int state_change_id;
    public string name = "",
        flavor_text = "",
        text_pop = "",
        text_color = "",
        enchantment_effect_id = "",
        ignition_effect_id = "";
    public int animation_id;
    public bool display_flag;
    public int direction_id,
        state_icon;

    /// <summary>
    /// With display_flag in one byte, the two numbers after it do not start at a multiple of four;
    /// the stream does not need them to.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref state_change_id)
            .Field(ref name)
            .Field(ref flavor_text)
            .Field(ref text_pop)
            .Field(ref text_color)
            .Field(ref enchantment_effect_id)
            .Field(ref ignition_effect_id)
            .Field(ref animation_id)
            .Field(ref display_flag)
            .Field(ref direction_id)
            .Field(ref state_icon);
}

/// <summary>What a skill or ability does beside damage, and how that shows.</summary>
public sealed class SpecialEffect : SpecialEffectBase;

public sealed class SpecialEffectContainer : ArrayContainer<SpecialEffect>;

public abstract class StateChangeBase : MasterModel
{
    public StateType state_type;
    public StateDetail state_detail;

    /// <summary>
    /// Both enumerations pass as four-byte numbers, so they must keep int as their underlying type.
    /// The stream does not check that a number read back is a defined value.
    /// </summary>
    internal override RowStream Fields(RowStream s) => s.Field(ref state_type).Field(ref state_detail);
}

/// <summary>A state that an effect brings about.</summary>
public sealed class StateChange : StateChangeBase;

public sealed class StateChangeContainer : ArrayContainer<StateChange>;

public abstract class EventAbilityBase : MasterModel
{
    /// <summary>A reward that comes in larger numbers.</summary>
    public sealed class RewardBonus : IRecord
    {
        public int type,
            id;
        public float rate;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref rate);
    }

    public string name = "",
        flavor_text = "";
    public int icon;
    public EventAbilityType event_ability_type;
    /// <summary>
    /// The rate of the ability itself; each entry in reward_bonuses carries a rate of its own,
    /// stored separately.
    /// </summary>
    public float rate;
    public List<RewardBonus> reward_bonuses = [];

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name).Field(ref flavor_text).Field(ref icon).Field(ref event_ability_type).Field(ref rate).Records(reward_bonuses);
}

/// <summary>A bonus that a style brings to an event.</summary>
public sealed class EventAbility : EventAbilityBase;

public sealed class EventAbilityContainer : ArrayContainer<EventAbility>;
