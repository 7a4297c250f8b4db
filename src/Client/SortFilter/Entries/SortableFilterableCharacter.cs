/*
 * Shows an owned character's stats to sorting and filtering and picks the caption below its
 * picture. SetCaption in the base class asks CaptionOf for the text of the current sort element
 * and keeps the old caption when the answer is null. Gender and series come from master data, the
 * stats from the character object.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>An owned character in a list.</summary>
public sealed class SortableFilterableCharacter(GameObject? go, Character character)
    : CaptionedEntry(go),
        ISortableCharacter,
        IFilterableCharacter,
        IListEntry<SortableFilterableCharacter>
{
    public CharacterDetail PlayerCharacter => character.PlayerCharacter;

    public override int Id => CharacterId;
    public int CharacterId => character.CharacterId;
    public int GetAt => PlayerCharacter.AcquireAt;
    public Gender Gender => character.MasterCharacter.gender;
    public Series Series => character.MasterCharacter.series;

    public int Hp => character.Hp;
    public int Lp => character.Lp;
    public int InitialBp => character.InitialBp;
    public int MaxBp => character.MaxBp;
    public int RecoveryBp => character.RecoveryBp;

    public int GetStatus(Status status) => character.GetStatus(status);

    /// <summary>
    /// Sorting by acquisition time shows the HP instead, for example "HP 500" when Hp is 500.
    /// Elements other than series go on to the shared stat captions.
    /// </summary>
    protected override string? CaptionOf(SortConfig.Element element) =>
        element switch
        {
            SortConfig.Element.GetAt => CaptionOf(SortConfig.Element.Hp, this),
            SortConfig.Element.Series => Series.ToShortName(),
            _ => CaptionOf(element, this),
        };

    public static IEnumerable<Comparison<SortableFilterableCharacter>> GetComparisions(SortConfig config) =>
        SortableCharacterHelper.GetComparisionList(config);

    public static Func<SortableFilterableCharacter, bool> GetIsFiltered(FilterConfig config) =>
        FilterableCharacterHelper.GetIsFiltered(config);
}
