/*
 * Defines the tables that describe fights. A battle lists its rounds by id, a round names a
 * formation, and a formation gives the cells in which enemies stand. An enemy refers through
 * base_enemy_id to the kind it shares with its variants and adds resistances and skills of its
 * own. All rows are delivered through their Fields chains; the one calculation is GetResist, which
 * turns an ailment's stored number and flag into the value for battle.
 */
namespace Orvane.Model.Master;

public abstract class BaseEnemyBase : MasterModel
{
    public bool pc_flag;
    public string name = "";
    public int enemy_class,
        rank;
    /// <summary>
    /// A kind may have several species, or none, as the list starts empty.
    /// </summary>
    public List<Species> species = [];
    public Gender gender;
    public bool sprite_anim;
    public int illust;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref pc_flag)
            .Field(ref name)
            .Field(ref enemy_class)
            .Field(ref rank)
            .Field(species)
            .Field(ref gender)
            .Field(ref sprite_anim)
            .Field(ref illust);
}

/// <summary>A kind of enemy, shared by its variants.</summary>
public sealed class BaseEnemy : BaseEnemyBase;

public sealed class BaseEnemyContainer : ArrayContainer<BaseEnemy>;

public abstract class EnemyBase : MasterModel
{
    /// <summary>A skill that the enemy may use.</summary>
    public sealed class Skill : IRecord
    {
        public int id,
            rank,
            slot;

        public RowStream Fields(RowStream s) => s.Field(ref id).Field(ref rank).Field(ref slot);
    }

    /// <summary>Skills used together; several in a row make a named chain.</summary>
    public sealed class SkillSlot : IRecord
    {
        public int combo_count;
        public string combo_name = "";

        public RowStream Fields(RowStream s) => s.Field(ref combo_count).Field(ref combo_name);
    }

    /// <summary>An ailment never takes against this much resistance.</summary>
    public const int IMMUNE = 1000;

    public int base_enemy_id;
    /// <summary>
    /// GetResist does not read these eight; it answers only for the ten ailments that follow.
    /// </summary>
    public int resist_zan,
        resist_da,
        resist_totsu,
        resist_netsu,
        resist_rei,
        resist_rai,
        resist_you,
        resist_inn;
    /// <summary>
    /// Each of these numbers has a partner among the invalid_ flags and counts only while that flag
    /// is false.
    /// </summary>
    public int resist_doku,
        resist_kurayami,
        resist_sutan,
        resist_mahi,
        resist_nemuri,
        resist_konran,
        resist_miryou,
        resist_kyousenshi,
        resist_sekika,
        resist_kizetsu;
    /// <summary>
    /// A set flag overrides the stored number: with resist_doku at 30 and invalid_doku true,
    /// GetResist(State.Doku) gives 1000; with the flag false it gives 30.
    /// </summary>
    public bool invalid_doku,
        invalid_kurayami,
        invalid_sutan,
        invalid_mahi,
        invalid_nemuri,
        invalid_konran,
        invalid_miryou,
        invalid_kyousenshi,
        invalid_sekika,
        invalid_kizetsu;
    public List<Skill> skills = [];
    public List<SkillSlot> skill_slots = [];
    public List<int> typical_skill_ids = [];

    /// <summary>The resistance to an ailment, as it counts in battle.</summary>
    public int GetResist(State state)
    {
        // Number and flag are picked as a pair, so each arm must name the same ailment twice. The
        // last arm takes any state not named above it and answers with the kizetsu pair, without
        // an error, so a new ailment needs its own arm ahead of it.
        var (resist, isImmune) = state switch
        {
            State.Doku => (resist_doku, invalid_doku),
            State.Kurayami => (resist_kurayami, invalid_kurayami),
            State.Sutan => (resist_sutan, invalid_sutan),
            State.Mahi => (resist_mahi, invalid_mahi),
            State.Nemuri => (resist_nemuri, invalid_nemuri),
            State.Sekika => (resist_sekika, invalid_sekika),
            State.Konran => (resist_konran, invalid_konran),
            State.Miryou => (resist_miryou, invalid_miryou),
            State.Kyousenshi => (resist_kyousenshi, invalid_kyousenshi),
            _ => (resist_kizetsu, invalid_kizetsu),
        };
        // With the flag off the stored number goes out unchanged and uncapped, so a stored 1000
        // reaches the immune mark as well.
        return isImmune ? IMMUNE : resist;
    }

    /// <summary>
    /// Only the first eight resistances go as a group. The ten ailment numbers follow one by one,
    /// and then the ten flags; reading relies on that order, with all numbers first and not number
    /// and flag in turn.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref base_enemy_id)
            .Field(
                ref resist_zan,
                ref resist_da,
                ref resist_totsu,
                ref resist_netsu,
                ref resist_rei,
                ref resist_rai,
                ref resist_you,
                ref resist_inn
            )
            .Field(ref resist_doku)
            .Field(ref resist_kurayami)
            .Field(ref resist_sutan)
            .Field(ref resist_mahi)
            .Field(ref resist_nemuri)
            .Field(ref resist_konran)
            .Field(ref resist_miryou)
            .Field(ref resist_kyousenshi)
            .Field(ref resist_sekika)
            .Field(ref resist_kizetsu)
            .Field(ref invalid_doku)
            .Field(ref invalid_kurayami)
            .Field(ref invalid_sutan)
            .Field(ref invalid_mahi)
            .Field(ref invalid_nemuri)
            .Field(ref invalid_konran)
            .Field(ref invalid_miryou)
            .Field(ref invalid_kyousenshi)
            .Field(ref invalid_sekika)
            .Field(ref invalid_kizetsu)
            .Records(skills)
            .Records(skill_slots)
            .Field(typical_skill_ids);
}

/// <summary>An enemy of the battles: a kind with its own resistances and skills.</summary>
public sealed class Enemy : EnemyBase;

/// <summary>
/// The id index is built from the rows as they are at that moment. Changing a row's id later goes
/// unnoticed by GetById until the index is built again.
/// </summary>
public sealed class EnemyContainer : ArrayContainer<Enemy>;

public abstract class EnemyFormationBase : MasterModel
{
    /// <summary>The cell of one enemy and the line it stands in.</summary>
    public sealed class Position : IRecord
    {
        public int x,
            y,
            line;

        public RowStream Fields(RowStream s) => s.Field(ref x).Field(ref y).Field(ref line);
    }

    public string name = "";
    /// <summary>
    /// A formation holds places only and names no enemy, so several rounds can share one through
    /// their formation_id.
    /// </summary>
    public List<Position> positions = [];

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Records(positions);
}

/// <summary>Where the enemies of a round stand.</summary>
public sealed class EnemyFormation : EnemyFormationBase;

public sealed class EnemyFormationContainer : ArrayContainer<EnemyFormation>;

public abstract class EnemyOffsetBase : MasterModel
{
    /// <summary>
    /// The offsets mix float and int, and the type of the field decides which Field call is
    /// compiled. Changing a type here can therefore change the delivered format even though the
    /// chain looks the same.
    /// </summary>
    public float sprite_anim_offset_x,
        sprite_anim_offset_y;
    public int offset_name_tag_x,
        offset_name_tag_y;
    public float offset_shadow_tag_x,
        offset_shadow_tag_y;
    public ShadowType shadow_type;
    public int offset_damage_x,
        offset_damage_y,
        offset_cursor_x,
        offset_cursor_y;
    public float offset_effect_x,
        offset_effect_y;
    public int offset_skill_tag_x,
        offset_skill_tag_y;

    /// <summary>
    /// Follows the order of the declarations above. Many neighbours have the same type, so a
    /// swapped pair would compile and only show as misplaced graphics.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref sprite_anim_offset_x)
            .Field(ref sprite_anim_offset_y)
            .Field(ref offset_name_tag_x)
            .Field(ref offset_name_tag_y)
            .Field(ref offset_shadow_tag_x)
            .Field(ref offset_shadow_tag_y)
            .Field(ref shadow_type)
            .Field(ref offset_damage_x)
            .Field(ref offset_damage_y)
            .Field(ref offset_cursor_x)
            .Field(ref offset_cursor_y)
            .Field(ref offset_effect_x)
            .Field(ref offset_effect_y)
            .Field(ref offset_skill_tag_x)
            .Field(ref offset_skill_tag_y);
}

/// <summary>Where shadow, name, numbers and effects of a kind of enemy stand.</summary>
public sealed class EnemyOffset : EnemyOffsetBase;

public sealed class EnemyOffsetContainer : ArrayContainer<EnemyOffset>;

public abstract class BattleBase : MasterModel
{
    public int battle_probability_id;
    public RoundLogic round_logic;
    /// <summary>
    /// Delivered on its own and not taken from the length of round_ids, so the two numbers may
    /// differ.
    /// </summary>
    public int round_count;
    public List<int> round_ids = [];

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref battle_probability_id).Field(ref round_logic).Field(ref round_count).Field(round_ids);
}

/// <summary>The rounds of a quest.</summary>
public sealed class Battle : BattleBase;

public sealed class BattleContainer : ArrayContainer<Battle>;

public abstract class RoundBase : MasterModel
{
    public RoundEffect round_effect;
    public int bg,
        bgm;
    public bool opening_battle_drama,
        ending_battle_drama;
    public int formation_id,
        boss_order;

    /// <summary>
    /// The two drama flags are neighbours of the same type: exchanging them compiles, but a loaded
    /// table would then have its opening and ending stories swapped.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref round_effect)
            .Field(ref bg)
            .Field(ref bgm)
            .Field(ref opening_battle_drama)
            .Field(ref ending_battle_drama)
            .Field(ref formation_id)
            .Field(ref boss_order);
}

/// <summary>One round of a battle: its scenery, music, stories and enemies' places.</summary>
public sealed class Round : RoundBase;

/// <summary>
/// Install works per row class: a new table of rounds leaves the table of battles as it was. The
/// two have to come from matching data, or round_ids may name rounds that Get does not find.
/// </summary>
public sealed class RoundContainer : ArrayContainer<Round>;
