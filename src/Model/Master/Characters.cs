/*
 * Defines the tables for characters, their styles and what belongs to a style, along with released
 * series and story figures. The base classes hold the delivered fields and pass them through one
 * Fields chain, which ArrayContainer runs for writing and for reading. A style points at its
 * character through character_id, while bonuses, episodes and story figures point at a style
 * through style_id. The sealed row classes add at most small answers computed from delivered
 * fields or from a number passed in, and keep no state of their own.
 */
namespace Orvane.Model.Master;

public abstract class CharacterBase : MasterModel
{
    public string name = "",
        flavor_text = "";
    public Series series;
    public Gender gender;
    public int hp;
    /// <summary>
    /// The eight abilities stand in this same order in each promote and bonus rate group below.
    /// </summary>
    public int wanryoku,
        tairyoku,
        kiyousa,
        subayasa,
        chiryoku,
        seishin,
        ai,
        miryoku;
    public int promote_wanryoku,
        promote_tairyoku,
        promote_kiyousa,
        promote_subayasa,
        promote_chiryoku,
        promote_seishin,
        promote_ai,
        promote_miryoku;
    public int sort_order,
        dot_id;

    /// <summary>
    /// The groups of eight go by position. All are ints, so swapping two arguments still compiles
    /// but puts one ability's number into another's field when a delivered table is read.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref flavor_text)
            .Field(ref series)
            .Field(ref gender)
            .Field(ref hp)
            .Field(ref wanryoku, ref tairyoku, ref kiyousa, ref subayasa, ref chiryoku, ref seishin, ref ai, ref miryoku)
            .Field(
                ref promote_wanryoku,
                ref promote_tairyoku,
                ref promote_kiyousa,
                ref promote_subayasa,
                ref promote_chiryoku,
                ref promote_seishin,
                ref promote_ai,
                ref promote_miryoku
            )
            .Field(ref sort_order)
            .Field(ref dot_id);
}

/// <summary>A playable character.</summary>
public sealed class Character : CharacterBase;

public sealed class CharacterContainer : ArrayContainer<Character>;

public abstract class StyleBase : MasterModel
{
    public string name = "",
        another_name = "";
    public Rarity rarity;
    public string flavor_text = "";
    public int lp,
        weapon_type;
    public List<int> proper_jutsus = [];
    public int role,
        normal_skill_id;
    public List<int> skill_ids = [];
    public int style_bonus_id;
    public int bonus_rate_min_wanryoku,
        bonus_rate_min_tairyoku,
        bonus_rate_min_kiyousa,
        bonus_rate_min_subayasa,
        bonus_rate_min_chiryoku,
        bonus_rate_min_seishin,
        bonus_rate_min_ai,
        bonus_rate_min_miryoku;
    public int bonus_rate_max_wanryoku,
        bonus_rate_max_tairyoku,
        bonus_rate_max_kiyousa,
        bonus_rate_max_subayasa,
        bonus_rate_max_chiryoku,
        bonus_rate_max_seishin,
        bonus_rate_max_ai,
        bonus_rate_max_miryoku;
    /// <summary>
    /// These have the names of the fields in CharacterBase but are a separate set on the style;
    /// nothing here adds the two together.
    /// </summary>
    public int promote_wanryoku,
        promote_tairyoku,
        promote_kiyousa,
        promote_subayasa,
        promote_chiryoku,
        promote_seishin,
        promote_ai,
        promote_miryoku;
    /// <summary>
    /// The same eight resistances in the same order as in EnemyBase.
    /// </summary>
    public int resist_zan,
        resist_da,
        resist_totsu,
        resist_netsu,
        resist_rei,
        resist_rai,
        resist_you,
        resist_inn;
    public int speech_group_id,
        character_id,
        dot_id,
        sort_order;
    public string gacha_text = "";

    /// <summary>
    /// Four groups of eight ints follow one another, so exchanging whole groups compiles as easily
    /// as exchanging two arguments. The chain runs in the order of the declarations above, which
    /// makes it easy to check after a change.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref another_name)
            .Field(ref rarity)
            .Field(ref flavor_text)
            .Field(ref lp)
            .Field(ref weapon_type)
            .Field(proper_jutsus)
            .Field(ref role)
            .Field(ref normal_skill_id)
            .Field(skill_ids)
            .Field(ref style_bonus_id)
            .Field(
                ref bonus_rate_min_wanryoku,
                ref bonus_rate_min_tairyoku,
                ref bonus_rate_min_kiyousa,
                ref bonus_rate_min_subayasa,
                ref bonus_rate_min_chiryoku,
                ref bonus_rate_min_seishin,
                ref bonus_rate_min_ai,
                ref bonus_rate_min_miryoku
            )
            .Field(
                ref bonus_rate_max_wanryoku,
                ref bonus_rate_max_tairyoku,
                ref bonus_rate_max_kiyousa,
                ref bonus_rate_max_subayasa,
                ref bonus_rate_max_chiryoku,
                ref bonus_rate_max_seishin,
                ref bonus_rate_max_ai,
                ref bonus_rate_max_miryoku
            )
            .Field(
                ref promote_wanryoku,
                ref promote_tairyoku,
                ref promote_kiyousa,
                ref promote_subayasa,
                ref promote_chiryoku,
                ref promote_seishin,
                ref promote_ai,
                ref promote_miryoku
            )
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
            .Field(ref speech_group_id)
            .Field(ref character_id)
            .Field(ref dot_id)
            .Field(ref sort_order)
            .Field(ref gacha_text);
}

/// <summary>A character in one guise, with its own rarity, weapon, skills and rates.</summary>
public sealed class Style : StyleBase
{
    /// <summary>
    /// Takes the bare number, so it serves the promote value of a character or a style alike. High
    /// starts at 4: 4 and 9 are high, 3 is not.
    /// </summary>
    public static bool IsPromoteHigh(int promote) => promote >= 4;

    public static bool IsPromoteMiddle(int promote) => promote is 1 or 2 or 3;

    /// <summary>
    /// Only exactly 0 is low. A negative number is neither low, middle nor high, so code that tests
    /// all three needs an answer for that case.
    /// </summary>
    public static bool IsPromoteLow(int promote) => promote == 0;
}

public sealed class StyleContainer : ArrayContainer<Style>;

public abstract class StyleBonusBase : MasterModel
{
    public int style_id,
        reached_level;
    public StyleBonusType style_bonus_type;
    public int style_bonus_value;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref style_id).Field(ref reached_level).Field(ref style_bonus_type).Field(ref style_bonus_value);
}

/// <summary>What a style gains on reaching a level.</summary>
public sealed class StyleBonus : StyleBonusBase
{
    /// <summary>
    /// An ability shows its name alone, without the value. Another bonus with a name gets the value
    /// behind a plus sign: the name HP and the value 50 give HP+50. A null or empty name gives an
    /// empty text, so a bare +50 never appears. The text is worked out anew on each read and is not
    /// delivered.
    /// </summary>
    public string description =>
        style_bonus_type.IsAbility() ? style_bonus_type.ToDisplayName()
        : style_bonus_type.ToDisplayName() is { Length: > 0 } label ? $"{label}+{style_bonus_value}"
        : "";
}

public sealed class StyleBonusContainer : ArrayContainer<StyleBonus>;

public abstract class StyleEpisodeBase : MasterModel
{
    /// <summary>A reward shown in advance.</summary>
    public sealed class TypicalReward : IRecord
    {
        public int type,
            id;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id);
    }

    /// <summary>A reward of the first viewing.</summary>
    public sealed class Reward : IRecord
    {
        /// <summary>
        /// Has a quantity, which TypicalReward lacks, but no rate, which DropGroupBase.Reward has.
        /// The three are separate types with separate chains, so a change to one does not reach the
        /// others.
        /// </summary>
        public int type,
            id,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity);
    }

    public string name = "";
    public int scenario_id;
    public string words = "";
    public TypicalRewardsCategory typical_rewards_category;
    public List<TypicalReward> typical_rewards = [];
    public List<Reward> first_rewards = [];
    public int style_id,
        sort_order;

    /// <summary>
    /// typical_rewards must stay ahead of first_rewards: their records have two and three fields,
    /// so reading them the other way round would get out of step with the data.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name)
            .Field(ref scenario_id)
            .Field(ref words)
            .Field(ref typical_rewards_category)
            .Records(typical_rewards)
            .Records(first_rewards)
            .Field(ref style_id)
            .Field(ref sort_order);
}

/// <summary>A story of a style, told in the episode list.</summary>
public sealed class StyleEpisode : StyleEpisodeBase;

public sealed class StyleEpisodeContainer : ArrayContainer<StyleEpisode>;

public abstract class StyleEventAbilityBase : MasterModel
{
    public List<int> area_ids = [];
    public List<int> style_ids = [];
    public List<int> event_ability_ids = [];
    public int start_at,
        end_at;

    internal override RowStream Fields(RowStream s) =>
        s.Field(area_ids).Field(style_ids).Field(event_ability_ids).Field(ref start_at).Field(ref end_at);
}

/// <summary>Event abilities that some styles have in some areas for a while.</summary>
public sealed class StyleEventAbility : StyleEventAbilityBase;

public sealed class StyleEventAbilityContainer : ArrayContainer<StyleEventAbility>;

public abstract class StylePieceBase : ItemModel
{
    public int selling_price;

    /// <summary>
    /// The base call passes on the fields of ItemModel, and selling_price follows them. Without
    /// that call the inherited fields would be missing from the delivered table.
    /// </summary>
    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref selling_price);
}

/// <summary>What a second copy of a style turns into; carries the style's id.</summary>
public sealed class StylePiece : StylePieceBase;

/// <summary>
/// Because a piece carries the id of its style, Get with a style's id finds the matching piece
/// without a separate link field.
/// </summary>
public sealed class StylePieceContainer : ArrayContainer<StylePiece>;

public abstract class ReleasedSeriesBase : MasterModel
{
    public Series series;
    public int open;

    internal override RowStream Fields(RowStream s) => s.Field(ref series).Field(ref open);
}

/// <summary>Whether characters of a series are in the game yet.</summary>
public sealed class ReleasedSeries : ReleasedSeriesBase
{
    /// <summary>
    /// Any number above 0 counts, so 1 is released and 0 is not. A row whose open was never set
    /// holds 0 and is therefore not released.
    /// </summary>
    public bool IsReleased => open > 0;
}

/// <summary>
/// Get expects the id of the row, not a Series. Finding a series by its enum value means searching
/// Array, where a series without a row has to be reckoned with.
/// </summary>
public sealed class ReleasedSeriesContainer : ArrayContainer<ReleasedSeries>;

public abstract class DramaCharacterBase : MasterModel
{
    public DramaCharacterType drama_character_type;
    public string name = "";
    public int style_id,
        dot_id,
        thumbnail_id;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref drama_character_type).Field(ref name).Field(ref style_id).Field(ref dot_id).Field(ref thumbnail_id);
}

/// <summary>A figure of the story scenes.</summary>
public sealed class DramaCharacter : DramaCharacterBase;

/// <summary>
/// With no table installed and none offered by BuiltIn, Get gives null and Array is empty, so
/// callers have to cope with a missing figure.
/// </summary>
public sealed class DramaCharacterContainer : ArrayContainer<DramaCharacter>;
