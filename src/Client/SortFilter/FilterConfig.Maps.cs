/*
 * Connects master data's values with the filter's enums, so that the filter helpers can translate
 * an entry's value before asking its category. Some maps pair by name, some by numeric value, some
 * by position, and the rest are written out. The way of pairing decides what may change in an
 * enum: renaming breaks the first kind, reordering the next two.
 */
namespace Orvane.Model;

using BattleType = Master.BattleType;

// What master data calls the values of the filter.
[InitializedAhead]
public sealed partial class FilterConfig
{
    public static IReadOnlyDictionary<Master.Gender, Gender> GenderMap { get; } =
        new Dictionary<Master.Gender, Gender>
        {
            [Master.Gender.Male] = Gender.Male,
            [Master.Gender.Female] = Gender.Female,
            [Master.Gender.Other] = Gender.Other,
        };

    /// <summary>
    /// Parsing by name throws during static initialisation if master data has no member of the same
    /// name, so a new filter series needs its counterpart there.
    /// </summary>
    public static IReadOnlyDictionary<Master.Series, Series> SeriesMap { get; } =
        Enum.GetValues<Series>().ToDictionary(series => Enum.Parse<Master.Series>(series.ToString()));

    public static IReadOnlyDictionary<Master.Rarity, Rarity> RarityMap { get; } =
        Enum.GetValues<Rarity>().ToDictionary(rarity => Enum.Parse<Master.Rarity>(rarity.ToString()));

    /// <summary>
    /// Casts the number, so both enums must give a stat the same value.
    /// </summary>
    public static IReadOnlyDictionary<Model.Status, Status> StatusMap { get; } =
        Enum.GetValues<Status>().ToDictionary(status => (Model.Status)status);

    /// <summary>
    /// Ken becomes Sword, Ken + 1 becomes LargeSword, and so on up to Ken + 9 for Wand.
    /// </summary>
    public static IReadOnlyDictionary<int, WeaponType> WeaponTypeMap { get; } = From<WeaponType>((int)BattleType.Ken);
    public static IReadOnlyDictionary<int, Jutsu> ProperJutsuMap { get; } = From<Jutsu>((int)BattleType.KaJutsu);
    public static IReadOnlyDictionary<int, Attribute> AttackAttributeMap { get; } = From<Attribute>((int)Master.AttackAttribute.Zan);

    /// <summary>Master data counts supporters before jammers.</summary>
    public static IReadOnlyDictionary<int, Role> RoleMap { get; } =
        new Dictionary<int, Role>
        {
            [1] = Role.Attacker,
            [2] = Role.Defender,
            [3] = Role.Supporter,
            [4] = Role.Jammer,
        };

    public static IReadOnlyDictionary<bool, EventAbility> EventAbilityMap { get; } =
        new Dictionary<bool, EventAbility> { [true] = EventAbility.Yes, [false] = EventAbility.No };

    public static IReadOnlyDictionary<bool, Reinforcement> ReinforcementMap { get; } =
        new Dictionary<bool, Reinforcement> { [true] = Reinforcement.Yes, [false] = Reinforcement.No };

    /// <summary>For codes that stand in the filter's order, one after the other.</summary>
    static Dictionary<int, T> From<T>(int first)
        where T : struct, Enum => Enum.GetValues<T>().Index().ToDictionary(pair => first + pair.Index, pair => pair.Item);
}
