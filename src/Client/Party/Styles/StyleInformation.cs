/*
 * Shows what is known of one style in a panel, with status and resistances on two tabs. Build
 * makes the widgets once, and Show fills them from a StyledCharacter each time; PartyStylePane
 * calls it when it opens and at each selection. Clear empties only the portrait, so the other
 * values stay until the next Show.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Portrait, values and skills of one style.</summary>
public sealed class StyleInformation : Component
{
    /// <summary>
    /// TABLE is the width of the right column, 420, less a wide gap on either side.
    /// </summary>
    const float LEFT = 262,
        RIGHT = 420,
        TABLE = RIGHT - 2 * Theme.WideGap,
        LINE = 27;

    [Inject]
    SkillList skills = null!;

    public Portrait portrait = null!;
    public StyleName styleName = null!;
    public PowerPlate combatPower = null!;
    public StatusRichText status = null!;
    public StatusPromotion promotion = null!;
    public AttributeResistanceNumber resistance = null!;
    public RectTransform skillContentRect = null!;

    public static StyleInformation Build()
    {
        var i = Frame.Panel().Padded(8, 8).GameObject.Add<StyleInformation>();
        // Has to be made first: the promotion is built over it, and the resistances take a quarter
        // of its height as their measure.
        i.status = StatusRichText.Build(TABLE, StatusLines.Bp, LINE);
        i.promotion = StatusPromotion.Over(i.status);
        i.resistance = AttributeResistanceNumber.Build(TABLE, i.status.Rect.SizeDelta.Y / 4);
        var left = Stack.Column(Theme.NarrowGap, i.portrait = Portrait.Build(LEFT, 510), i.combatPower = PowerPlate.Build("装備を除く"));
        var right = Stack.Column(
            4,
            i.styleName = StyleName.Build(RIGHT),
            Tabs.Book(Tabs.Tab("能力", Frame.Inset(i.status.With(i.promotion))), Tabs.Tab("属性耐性", Frame.Inset(i.resistance))),
            i.skillContentRect = Stack.Column(2).Rect
        );
        return i.With(Stack.Row(Theme.NarrowGap, left.Wide(LEFT), right.Wide(RIGHT)));
    }

    public void Show(StyledCharacter style)
    {
        portrait.Show(style.Style);
        styleName.Initialize(style.Style.MasterStyle);
        combatPower.Show(style.CombatPower);
        status.Initialize(style);
        promotion.Initialize(style);
        resistance.Initialize(style.Style);
        // Uses the same SkillList method as PartySkillPane, but adds no inherited skill, since a
        // style is shown here and not a member.
        skills.ShowOwn(style.Style, skillContentRect);
    }

    public void Clear() => portrait.Clear();
}
