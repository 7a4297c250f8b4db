/*
 * Holds the selected values of a list filter, one Category per enum, and decides whether a value
 * passes. Categories gathers the twelve properties in a fixed order, and IsApplying, IsLike, Reset
 * and the generic methods run on it. The generic methods find their category by the enum type, so
 * callers name no property. Master data's values have to be translated by the maps of this class
 * first; IsFiltered then answers true for what stays in the list.
 */
using System.Text.Json.Serialization;

namespace Orvane.Model;

/// <summary>The values that a list is filtered by, in twelve categories. A category without a value lets everything pass.</summary>
public sealed partial class FilterConfig
{
    public enum Gender
    {
        Male,
        Female,
        Other,
    }

    /// <summary>
    /// The names must also exist in Master.Series, since SeriesMap pairs them by name.
    /// </summary>
    public enum Series
    {
        Windmill,
        Lantern,
        Glass,
        Sea,
        Snow,
        Dawn,
        Eclipse,
        Beast,
        Crown,
        Butterfly,
        Railway,
        Thorn,
        Clockwork,
        Dragon,
        Curtain,
    }

    /// <summary>
    /// The order is that of master data's codes, counted from BattleType.Ken; inserting or moving a
    /// member shifts the pairing.
    /// </summary>
    public enum WeaponType
    {
        Sword,
        LargeSword,
        Axe,
        Club,
        Grapple,
        Gun,
        Dagger,
        Spear,
        Bow,
        Wand,
    }

    public enum Jutsu
    {
        Ka,
        Sui,
        Do,
        Fuu,
        Hikari,
        Yami,
    }

    /// <summary>
    /// Paired by position as well, from Master.AttackAttribute.Zan on.
    /// </summary>
    public enum Attribute
    {
        Zan,
        Da,
        Totsu,
        Netsu,
        Rei,
        Rai,
        You,
        Inn,
    }

    public enum State
    {
        Doku,
        Kurayami,
        Sutan,
        Mahi,
        Nemuri,
        Konran,
        Miryou,
        Kyousenshi,
        Sekika,
        Kizetsu,
    }

    /// <summary>
    /// The numeric values must equal those of Model.Status, as StatusMap casts them.
    /// </summary>
    public enum Status
    {
        Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku,
    }

    public enum Role
    {
        Attacker,
        Defender,
        Jammer,
        Supporter,
    }

    public enum EventAbility
    {
        Yes,
        No,
    }

    public enum Rarity
    {
        Ss,
        S,
        A,
        B,
    }

    public enum Reinforcement
    {
        Yes,
        No,
    }

    /// <summary>
    /// No map leads here: FilterablePresentHelper.SelectItemType chooses the member for a reward.
    /// </summary>
    public enum ItemType
    {
        Jewel,
        Aurum,
        Style,
        StylePiece,
        Equipment,
        Stamina,
        Other,
    }

    // With "init" a category that the stored text lacks would be null: the serialiser then sets them all.
    [JsonInclude, JsonPropertyName("gender")]
    internal Category<Gender> categoryGender { get; set; } = new();

    [JsonInclude, JsonPropertyName("series")]
    internal Category<Series> categorySeries { get; set; } = new();

    [JsonInclude, JsonPropertyName("weapon_type")]
    internal Category<WeaponType> categoryWeaponType { get; set; } = new();

    [JsonInclude, JsonPropertyName("jutsu")]
    internal Category<Jutsu> categoryJutsu { get; set; } = new();

    [JsonInclude, JsonPropertyName("attribute")]
    internal Category<Attribute> categoryAttribute { get; set; } = new();

    [JsonInclude, JsonPropertyName("state")]
    internal Category<State> categoryState { get; set; } = new();

    [JsonInclude, JsonPropertyName("status")]
    internal Category<Status> categoryStatus { get; set; } = new();

    [JsonInclude, JsonPropertyName("role")]
    internal Category<Role> categoryRole { get; set; } = new();

    [JsonInclude, JsonPropertyName("event_ability")]
    internal Category<EventAbility> categoryEventAbility { get; set; } = new();

    [JsonInclude, JsonPropertyName("rarity")]
    internal Category<Rarity> categoryRarity { get; set; } = new();

    [JsonInclude, JsonPropertyName("reinforcement")]
    internal Category<Reinforcement> categoryReinforcement { get; set; } = new();

    [JsonInclude, JsonPropertyName("item_type")]
    internal Category<ItemType> categoryItemType { get; set; } = new();

    /// <summary>
    /// Without a setter this is written with the stored text but computed afresh after loading.
    /// </summary>
    [JsonPropertyName("IsApplying")]
    public bool IsApplying => Array.Exists(Categories, static category => !category.IsOff);

    /// <summary>
    /// Built on first use and kept, so a category property may be replaced only before that, as
    /// Clone does; a later replacement would not be part of the array. A new category must be
    /// listed here too, or Reset, IsLike and the lookups pass over it.
    /// </summary>
    Category[] Categories =>
        field ??= [
            categoryGender,
            categorySeries,
            categoryWeaponType,
            categoryJutsu,
            categoryAttribute,
            categoryState,
            categoryStatus,
            categoryRole,
            categoryEventAbility,
            categoryRarity,
            categoryReinforcement,
            categoryItemType,
        ];

    /// <summary>
    /// Pairs the categories by position, which works because both arrays are built in the same
    /// order.
    /// </summary>
    public bool IsLike(FilterConfig other) =>
        Categories.Zip(other.Categories, static (one, its) => one.IsLike(its)).All(static like => like);

    /// <summary>The selected values of one property, in the order in which they were selected.</summary>
    public abstract class Category
    {
        [JsonIgnore]
        public abstract bool IsOff { get; }
        public abstract void Reset();
        public abstract bool IsLike(Category other);
    }

    public sealed class Category<T> : Category
        where T : struct, Enum
    {
        [JsonInclude, JsonPropertyName("elements")]
        public List<T> Elements { get; internal set; } = [];

        [JsonPropertyName("IsOff")]
        public override bool IsOff => Elements.Count == 0;

        /// <summary>
        /// Keeps the values free of duplicates, so that one removal is enough to deselect.
        /// </summary>
        public void AddElement(T element)
        {
            if (!ContainsElement(element))
                Elements.Add(element);
        }

        public void RemoveElement(T element) => Elements.Remove(element);

        public bool ContainsElement(T element) => Elements.Contains(element);

        /// <summary>
        /// True means that the value passes. With [Male] selected, Male passes and Female does not;
        /// with nothing selected, both do.
        /// </summary>
        public bool IsFiltered(T element) => IsOff || ContainsElement(element);

        /// <summary>
        /// Empties the list in place, so copies that share it are emptied as well.
        /// </summary>
        public override void Reset() => Elements.Clear();

        /// <summary>
        /// Order counts: [Male, Female] and [Female, Male] are not alike. The cast needs the other
        /// category to have the same T.
        /// </summary>
        public override bool IsLike(Category other) => Elements.SequenceEqual(((Category<T>)other).Elements);

        /// <summary>The copy shares the list of values: what a dialog changes shows on the button of its screen at once.</summary>
        public Category<T> Clone() => new() { Elements = Elements };
    }

    public void Reset()
    {
        foreach (var category in Categories)
            category.Reset();
    }

    /// <summary>
    /// Gives the copy category objects of its own around the shared lists of values. A category
    /// left out here would start empty in the copy.
    /// </summary>
    public FilterConfig Clone() =>
        new()
        {
            categoryGender = categoryGender.Clone(),
            categorySeries = categorySeries.Clone(),
            categoryWeaponType = categoryWeaponType.Clone(),
            categoryJutsu = categoryJutsu.Clone(),
            categoryAttribute = categoryAttribute.Clone(),
            categoryState = categoryState.Clone(),
            categoryStatus = categoryStatus.Clone(),
            categoryRole = categoryRole.Clone(),
            categoryEventAbility = categoryEventAbility.Clone(),
            categoryRarity = categoryRarity.Clone(),
            categoryReinforcement = categoryReinforcement.Clone(),
            categoryItemType = categoryItemType.Clone(),
        };

    /// <summary>
    /// Finds the category by its type argument, which is unique among the twelve. An enum without a
    /// category, such as one of master data passed untranslated, gives null.
    /// </summary>
    public Category<T>? GetCategory<T>()
        where T : struct, Enum => Array.Find(Categories, static category => category is Category<T>) as Category<T>;

    public void AddElement<T>(T element)
        where T : struct, Enum => GetCategory<T>()?.AddElement(element);

    public void RemoveElement<T>(T element)
        where T : struct, Enum => GetCategory<T>()?.RemoveElement(element);

    public bool ContainsElement<T>(T element)
        where T : struct, Enum => GetCategory<T>()?.ContainsElement(element) ?? false;

    /// <summary>
    /// Without a matching category the value passes, just as with an empty one.
    /// </summary>
    public bool IsFiltered<T>(T element)
        where T : struct, Enum => GetCategory<T>()?.IsFiltered(element) ?? true;
}
