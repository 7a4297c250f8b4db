/*
 * Builds the chain of comparisons for characters, with the character id from high to low as the
 * last resort.
 */
namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>How lists of characters are sorted.</summary>
[InitializedAhead]
public static class SortableCharacterHelper
{
    static readonly SortKey<ISortableCharacter> id = new(static one => one.CharacterId);

    static readonly SortKeys<ISortableCharacter> keys = new SortKeys<ISortableCharacter>
    {
        [Element.GetAt] = new(static one => one.GetAt),
        [Element.Series] = new(static one => (int)one.Series),
    }.WithStatus();

    /// <summary>
    /// Equal values of a stat such as Lp go by HP from high to low before the id decides; GetAt and
    /// Series skip that step.
    /// </summary>
    public static List<Comparison<ISortableCharacter>> GetComparisionList(SortConfig config) =>
        keys.Chain(
            config,
            config.SortElement is Element.GetAt or Element.Series ? [id.Descending] : [id.Descending, keys[Element.Hp].Descending]
        );
}
