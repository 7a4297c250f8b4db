/*
 * Builds the chain of comparisons for weapons, with tie-breaks that depend on the chosen element.
 */
namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>How lists of weapons are sorted.</summary>
[InitializedAhead]
public static class SortableWeaponHelper
{
    static readonly SortKeys<ISortableWeapon> keys = new SortKeys<ISortableWeapon>
    {
        [Element.GetAt] = new(static one => one.GetAt),
        [Element.Rarity] = new(static one => (int)one.Rarity),
        [Element.WeaponType] = new(static one => one.WeaponType),
        [Element.Level] = new(static one => one.Level),
        [Element.Evolution] = new(static one => one.Evolution),
        [Element.WeaponPower] = new(static one => one.WeaponPower),
    }.WithAdded();

    /// <summary>
    /// These must stay below keys, as static fields are initialised in the order of the text.
    /// </summary>
    static readonly Comparison<ISortableWeapon> id = new SortKey<ISortableWeapon>(static one => one.WeaponId).Descending,
        latest = keys[Element.GetAt].Descending,
        level = keys[Element.Level].Descending,
        evolution = keys[Element.Evolution].Descending,
        type = keys[Element.WeaponType].Ascending,
        rarity = keys[Element.Rarity].Descending;

    /// <summary>
    /// Equal Rarity goes by type, evolution, level and id, read from the end of its list. Weapons
    /// that are still equal then fall to the fixed list, where GetAt puts the highest first.
    /// WeaponPower and the added stats have only the fixed list, so their ties begin with rarity.
    /// </summary>
    public static List<Comparison<ISortableWeapon>> GetComparisionList(SortConfig config) =>
        keys.Chain(
            config,
            [latest, id, level, evolution, type, rarity],
            config.SortElement switch
            {
                Element.GetAt => [id],
                Element.Rarity => [id, level, evolution, type],
                Element.WeaponType => [id, evolution, type, rarity],
                Element.Level or Element.Evolution => [id, level, type, rarity],
                _ => [],
            }
        );
}
