/*
 * Orders accessories by the chosen element, then by rarity and at last by accessory id, both of
 * these from high to low.
 */
namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>How lists of accessories are sorted.</summary>
[InitializedAhead]
public static class SortableAccessoryHelper
{
    static readonly SortKey<ISortableAccessory> id = new(static one => one.AccessoryId);

    static readonly SortKeys<ISortableAccessory> keys = new SortKeys<ISortableAccessory>
    {
        [Element.GetAt] = new(static one => one.GetAt),
        [Element.Rarity] = new(static one => (int)one.Rarity),
    }
        .WithAdded()
        .WithAttributes()
        .WithStates();

    /// <summary>
    /// Sorting by Rarity puts that key in the chain twice; the later one decides, so the direction
    /// in the config wins.
    /// </summary>
    public static List<Comparison<ISortableAccessory>> GetComparisionList(SortConfig config) =>
        keys.Chain(config, [id.Descending, keys[Element.Rarity].Descending]);
}
