/*
 * Joins a style and its character into one list entry. Weapon type, role and rarity come from the
 * master style, gender and series from the master character, and stats, resistances and combat
 * power from the styled character. Attack attributes and growth trends are gathered once at
 * construction, so a later change to them needs a new entry. The caption follows the sort element
 * through SetCaption of the base class.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Model;

/// <summary>An owned style in a list.</summary>
public sealed class SortableFilterableStyle(GameObject? go, StyledCharacter styledCharacter)
    : CaptionedEntry(go),
        ISortableStyle,
        IFilterableStyle,
        IListEntry<SortableFilterableStyle>
{
    public StyledCharacter StyledCharacter => styledCharacter;
    public StyleDetail PlayerStyle => styledCharacter.Style.PlayerStyle;
    Master.Style Master => styledCharacter.Style.MasterStyle;

    /// <summary>
    /// The style's own id serves as identity, so a list must not hold the same style twice.
    /// </summary>
    public override int Id => StyleId;
    public int StyleId => styledCharacter.StyleId;
    public int CombatPower => styledCharacter.CombatPower;
    public int StyleLevel => PlayerStyle.Level;
    public int WeaponType => Master.weapon_type;
    public int Role => Master.role;
    public Rarity Rarity => Master.rarity;
    public List<int> ProperJutsus => Master.proper_jutsus;
    public Gender Gender => styledCharacter.Character.MasterCharacter.gender;
    public Series Series => styledCharacter.Character.MasterCharacter.series;
    public bool HasEventAbility => styledCharacter.Style.HasEventAbility;

    public int Hp => styledCharacter.Hp;
    public int Lp => styledCharacter.Lp;
    public int InitialBp => styledCharacter.InitialBp;
    public int MaxBp => styledCharacter.MaxBp;
    public int RecoveryBp => styledCharacter.RecoveryBp;

    public int GetStatus(Status status) => styledCharacter.GetStatus(status);

    public int GetResist(ResistAttribute attribute) => styledCharacter.GetResist(attribute);

    /// <summary>
    /// Gathered up front, so that a filter test need not walk the skills again. A skill without
    /// master data adds nothing, and an attribute shared by several skills is listed once: skills
    /// with [1, 2] and [2] give 1, 2.
    /// </summary>
    public IEnumerable<int> AttackAttributes { get; } =
    [.. styledCharacter.Style.SkillList.SelectMany(skill => skill.MasterSkill?.attack_attributes ?? []).Distinct()];

    /// <summary>The stats that grow well or fairly well.</summary>
    public IEnumerable<Status> GrowthTrends { get; } =
    [.. styledCharacter.Style.GrowthTrends.Where(trend => trend.IsHigh || trend.IsMiddle).Select(trend => trend.Status)];

    /// <summary>
    /// Sorting by rarity or weapon type shows the combat power too. Resistances are handled here
    /// because the shared stat captions do not know them and would give null, which leaves the
    /// previous caption standing.
    /// </summary>
    protected override string? CaptionOf(SortConfig.Element element) =>
        element switch
        {
            SortConfig.Element.Rarity or SortConfig.Element.CombatPower or SortConfig.Element.WeaponType =>
                $"戦闘力 {CombatPower.Grouped()}",
            SortConfig.Element.StyleLevel => $"Lv. {StyleLevel}",
            SortConfig.Element.Series => Series.ToShortName(),
            _ when element.ToAttribute() is { } attribute => $"{attribute.ToDisplayName()} {GetResist(attribute)}",
            _ => CaptionOf(element, this),
        };

    public static IEnumerable<Comparison<SortableFilterableStyle>> GetComparisions(SortConfig config) =>
        SortableStyleHelper.GetComparisionList(config);

    public static Func<SortableFilterableStyle, bool> GetIsFiltered(FilterConfig config) => FilterableStyleHelper.GetIsFiltered(config);
}
