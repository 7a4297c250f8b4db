/*
 * Builds the chain of comparisons for styles. Ties of the chosen element go by rarity, then HP,
 * then id, all from high to low, unless the element has tie-breaks of its own.
 */
namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>How lists of styles are sorted.</summary>
[InitializedAhead]
public static class SortableStyleHelper
{
    static readonly SortKey<ISortableStyle> id = new(static one => one.StyleId);

    static readonly SortKeys<ISortableStyle> keys = new SortKeys<ISortableStyle>
    {
        [Element.CombatPower] = new(static one => one.CombatPower),
        [Element.Rarity] = new(static one => (int)one.Rarity),
        [Element.StyleLevel] = new(static one => one.StyleLevel),
        [Element.WeaponType] = new(static one => one.WeaponType),
        [Element.Series] = new(static one => (int)one.Series),
    }
        .WithStatus()
        .WithAttributes();

    public static List<Comparison<ISortableStyle>> GetComparisionList(SortConfig config)
    {
        var rarity = keys[Element.Rarity].Descending;
        // Equal CombatPower goes by rarity, then style level, then id. Equal Series goes straight
        // to the id, so rarity and HP matter there only between entries with the same id.
        return keys.Chain(
            config,
            [id.Descending, keys[Element.Hp].Descending, rarity],
            config.SortElement switch
            {
                Element.CombatPower => [id.Descending, keys[Element.StyleLevel].Descending, rarity],
                Element.Series => [id.Descending],
                _ => [],
            }
        );
    }
}
