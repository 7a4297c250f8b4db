/*
 * Shows a member's status, resistances and combat power for the sources that are switched on.
 * Initialize sets the toggles and the callback, then ChangeStyle supplies the member; that order
 * matters, because UpdateParameters uses both. Each change of a toggle or member runs
 * UpdateParameters, which derives the type from the toggles, asks MemberSums for the values,
 * refills the views and reports the type to the owner.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The parts of the member dialog.</summary>
public static partial class PartyMember
{
    /// <summary>Which sources are summed.</summary>
    public enum ParameterType
    {
        None = 0,
        Character = 1,
        Style = 2,
        Equipment = 3,
        /// <summary>
        /// The numbers are not bit flags: Character and Style combined as bits would give 3, which
        /// is Equipment. Use ParameterSources to combine or test sources.
        /// </summary>
        CharacterAndStyle = 4,
        CharacterAndEquipment = 5,
        StyleAndEquipment = 6,
        All = 7,
    }

    /// <summary>A member's values, summed over the sources whose toggles are on. One toggle always stays on.</summary>
    public sealed class Parameters : Component
    {
        const float LINE = 30;

        public Toggle characterToggle = null!,
            styleToggle = null!,
            equipmentToggle = null!;
        public Tab firstTab = null!;
        public PowerPlate combatPower = null!;
        public StatusRichText singleValue = null!;
        public UI.StyleBonus styleBonus = null!;
        public StatusPromotion promotion = null!;
        public AttributeResistanceNumber attributeResistance = null!;
        public StateResistanceNumber stateResistance = null!;

        EquippedStyle equippedStyle = null!;
        Action<ParameterType> onUpdated = null!;

        Toggle[] Toggles => [characterToggle, styleToggle, equipmentToggle];

        public static Parameters Build(float width)
        {
            float table = width - 2 * Theme.WideGap;
            var p = Stack.Column(Theme.NarrowGap).GameObject.Add<Parameters>();
            p.singleValue = StatusRichText.Build(table, StatusLines.Bp, LINE);
            p.styleBonus = UI.StyleBonus.Build(table, StatusLines.Bp, LINE);
            p.promotion = StatusPromotion.Over(p.singleValue);
            // Measured once the value table is built, because both resistance tables and the first
            // tab's page take their size from it.
            float height = p.singleValue.Rect.SizeDelta.Y;
            p.attributeResistance = AttributeResistanceNumber.Build(table, height / 4);
            p.stateResistance = StateResistanceNumber.Build(table, height / 5);
            return p.With(
                Stack.Shared(
                    Theme.NarrowGap,
                    p.characterToggle = Knobs.Check("キャラクター"),
                    p.styleToggle = Knobs.Check("スタイル"),
                    p.equipmentToggle = Knobs.Check("装備品")
                ),
                p.combatPower = PowerPlate.Build(),
                Tabs.Book(
                    p.firstTab = Tabs.Tab("能力", Frame.Inset(Stack.Free("Status", p.singleValue, p.styleBonus, p.promotion).High(height))),
                    Tabs.Tab("属性耐性", Frame.Inset(p.attributeResistance)),
                    Tabs.Tab("状態異常耐性", Frame.Inset(p.stateResistance))
                )
            );
        }

        /// <summary>Switches all sources on.</summary>
        /// <param name="onUpdated">Is told the sources whenever they or the member change.</param>
        public void Initialize(Action<ParameterType> onUpdated)
        {
            this.onUpdated = onUpdated;
            foreach (var toggle in Toggles)
            {
                // Set silently because an update needs a member, and on first use ChangeStyle
                // hasn't supplied one yet.
                toggle.SetSilently(true);
                toggle.Changed = _ =>
                {
                    StandardButton.PlaySE("se_select");
                    UpdateParameters();
                };
            }
        }

        /// <summary>
        /// Returns to the first tab, so that the next opening doesn't start on the tab left open.
        /// </summary>
        public void FinalizeContent() => firstTab.SelectSilently();

        public void ChangeStyle(EquippedStyle member)
        {
            equippedStyle = member;
            UpdateParameters();
        }

        void UpdateParameters()
        {
            int on = Toggles.Count(toggle => toggle.IsOn);
            // With two or three sources on, each toggle can be touched. With one on, that one is
            // locked and the two others stay free, so the type can't become None by touch.
            // Switching a second one on unlocks the first.
            foreach (var toggle in Toggles)
                toggle.Interactable = on > 1 || !toggle.IsOn;
            var type = ParameterType.Of(characterToggle.IsOn, styleToggle.IsOn, equipmentToggle.IsOn);
            var sums = MemberSums.Of(equippedStyle, type);
            var style = equippedStyle.StyledCharacter.Style;
            combatPower.Show(sums.CombatPower);
            // Style alone has no status, so the bonus view takes the place of the value table;
            // exactly one of the two is active.
            singleValue.GameObject.SetActive(sums.Status != null);
            styleBonus.GameObject.SetActive(sums.Status == null);
            if (sums.Status != null)
                singleValue.Initialize(sums.Status);
            else
                styleBonus.Initialize(style);
            // Promotion belongs to the style and is shown whenever the style counts, over either
            // view.
            promotion.GameObject.SetActive(type.HasStyle);
            promotion.Initialize(equippedStyle);
            attributeResistance.Initialize(sums.Attributes);
            stateResistance.Initialize(sums.States);
            // Comes last, when the views already show the new values. PartyMemberDialog uses the
            // type to dim the sources that are left out.
            onUpdated(type);
        }
    }
}
