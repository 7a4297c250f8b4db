/*
 * Builds the chain of comparisons for armours from fixed tie-breaks, more of them for Level and
 * Evolution, and the chosen element.
 */
namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>How lists of main and sub armours are sorted.</summary>
[InitializedAhead]
public static class SortableArmorHelper
{
    static readonly SortKeys<ISortableArmor> keys = new SortKeys<ISortableArmor>
    {
        [Element.GetAt] = new(static one => one.GetAt),
        [Element.Rarity] = new(static one => (int)one.Rarity),
        [Element.Level] = new(static one => one.Level),
        [Element.Evolution] = new(static one => one.Evolution),
    }
        .WithAdded()
        .WithAttributes()
        .WithStates();

    /// <summary>
    /// These must stay below keys: static fields are initialised in the order of the text, and most
    /// of these read keys.
    /// </summary>
    static readonly Comparison<ISortableArmor> id = new SortKey<ISortableArmor>(static one => one.ArmorId).Ascending,
        type = new SortKey<ISortableArmor>(static one => (int)one.ArmorType).Ascending,
        latest = keys[Element.GetAt].Descending,
        level = keys[Element.Level].Descending,
        evolution = keys[Element.Evolution].Descending,
        rarity = keys[Element.Rarity].Descending;

    /// <summary>
    /// For Level, equal levels go by rarity, then by type, then by the highest GetAt. For an
    /// element without its own list, ties go by rarity, type, evolution, level, id and GetAt.
    /// </summary>
    public static List<Comparison<ISortableArmor>> GetComparisionList(SortConfig config) =>
        keys.Chain(
            config,
            [latest, id, level, evolution, type, rarity],
            config.SortElement switch
            {
                Element.Level => [latest, level, type, rarity],
                Element.Evolution => [latest, level, evolution, rarity],
                _ => [],
            }
        );
}
