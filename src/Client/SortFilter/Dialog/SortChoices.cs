/*
 * Turns the sort settings of a list into groups of chips, picked by the list's target. Single
 * elements are listed by hand, while related ones are taken as a run between two members of
 * Element. A click writes the element to config.SortConfig, and IsActive on the same object tells
 * which chip is coloured. The direction of the sort is not set here.
 */
using Orvane.Model;

namespace Orvane.SortFilter;

using Element = SortConfig.Element;
using Target = SortAndFilterConfig.Target;

/// <summary>What each kind of list can be sorted by.</summary>
static class SortChoices
{
    public static IEnumerable<ChoiceGroup> For(SortAndFilterConfig config)
    {
        // Each run depends on the order of the members of Element: a member added between two ends
        // appears on the screen by itself, one added outside them does not.
        ChoiceGroup status = Range("能力値", Element.Hp, Element.Miryoku),
            added = Range("能力影響", Element.AddWanryoku, Element.AddMiryoku),
            attributes = Range("属性耐性", Element.ResistZan, Element.ResistInn),
            states = Range("状態異常耐性", Element.ResistDoku, Element.ResistKizetsu);
        // For a list sorted through SortKeys, each element on offer needs a key in its helper,
        // such as SortableWeaponHelper. Without one, Chain returns only the fixed tie-breaks and
        // the choice has no effect of its own.
        return config.SortFilterTarget switch
        {
            // LP and BP come with a style.
            Target.Character =>
            [
                Basic(Element.GetAt, Element.Series),
                Group("能力値", [Element.Hp, .. Between(Element.Wanryoku, Element.Miryoku)]),
            ],
            Target.StyleLevel or Target.StyleCombatPower =>
            [
                Basic(Element.Rarity, Element.CombatPower, Element.StyleLevel, Element.WeaponType, Element.Series),
                status,
                attributes,
            ],
            Target.Weapon =>
            [
                Basic(Element.GetAt, Element.Rarity, Element.WeaponType, Element.Level, Element.Evolution, Element.WeaponPower),
                added,
            ],
            Target.Armor => [Basic(Element.GetAt, Element.Rarity, Element.Level, Element.Evolution), added, attributes, states],
            Target.Accessory => [Basic(Element.GetAt, Element.Rarity), added, attributes, states],
            Target.PresentBox => [Group("基本情報", [Element.ReceivedAt])],
            _ => [],
        };

        ChoiceGroup Basic(params Element[] elements) => Group("基礎情報", elements);

        ChoiceGroup Range(string caption, Element first, Element last) => Group(caption, Between(first, last));

        // Compares by number and includes both ends.
        IEnumerable<Element> Between(Element first, Element last) =>
            Enum.GetValues<Element>().Where(element => element >= first && element <= last);

        // The lambdas read config.SortConfig at each call, so they also follow a SortConfig that
        // is put in later.
        ChoiceGroup Group(string caption, IEnumerable<Element> elements) =>
            new(
                caption,
                [
                    .. elements.Select(element => new Choice(
                        NameOf(element),
                        () => config.SortConfig.IsActive(element),
                        () => config.SortConfig.SortElement = element
                    )),
                ]
            );
    }

    /// <summary>
    /// For elements without a line, the conversions are tried in turn, and each null leads on to
    /// the next; an element that none of them knows gets an empty name. A stat and its bonus are
    /// both named by the same ToDisplayName, so the caption of the group has to tell them apart.
    /// </summary>
    static string NameOf(Element element) =>
        element switch
        {
            Element.GetAt => "入手順",
            Element.Rarity => "レアリティ",
            Element.CombatPower => "戦闘力",
            Element.StyleLevel or Element.Level => "レベル",
            Element.WeaponType => "武器種",
            Element.Evolution => "進化段階",
            Element.WeaponPower => "武器威力",
            Element.Series => "シリーズ",
            Element.Hp => "HP",
            Element.Lp => "LP",
            Element.InitialBp => "初期BP",
            Element.MaxBp => "最大BP",
            Element.RecoveryBp => "回復BP",
            Element.ReceivedAt => "受取日時",
            _ => (element.ToStatus() ?? element.ToAdded())?.ToDisplayName()
                ?? element.ToAttribute()?.ToDisplayName()
                ?? element.ToState()?.ToDisplayName()
                ?? "",
        };
}
