/*
 * Two components of the equipment screen, each made by a static Build that fills its public fields
 * before anything else may use them. Parameters holds the weapon's power, an icon and three tabbed
 * tables: SetValues fills all of them from one style, and ShowFor only decides which table is in
 * front. TabButton is the press target for one slot, with the worn piece, a label and a highlight
 * that Toggle switches.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

static partial class PartyEquipment
{
    /// <summary>The member's values with the chosen equipment, and what the last choice adds or takes.</summary>
    public sealed class Parameters : Component
    {
        const float LINE = 32,
            ICON = 34;

        public PowerNumber power = null!;
        public Image jutsuType = null!;
        public Tab statusTab = null!,
            attributeResistanceTab = null!,
            stateResistanceTab = null!;
        public StatusNumber status = null!;
        public AttributeResistanceNumber attributeResistance = null!;
        public StateResistanceNumber stateResistance = null!;

        public static Parameters Build(float width)
        {
            float table = width - 2 * Theme.Gap;
            var p = Stack.Column(4).GameObject.Add<Parameters>();
            p.status = StatusNumber.Build(table, line: LINE);
            // Rows here are a quarter higher than in the other two tables: 32 * 5 / 4 = 40.
            p.attributeResistance = AttributeResistanceNumber.Build(table, LINE * 5 / 4, compares: true);
            p.stateResistance = StateResistanceNumber.Build(table, LINE, compares: true);
            // The icon is pinned to the right edge, so the power number beside it is built 26
            // narrower than the tables (34 - 8).
            p.jutsuType = ThumbnailLook.Mark("JutsuType", ICON).Loose().At(Pin.Right, 4);
            return p.With(
                Inset(p.power = PowerNumber.Build(table - ICON + 8, LINE)).With(p.jutsuType),
                Tabs.Book(
                    p.statusTab = Tabs.Tab("能力", Inset(p.status)),
                    p.attributeResistanceTab = Tabs.Tab("属性耐性", Inset(p.attributeResistance)),
                    p.stateResistanceTab = Tabs.Tab("状態異常耐性", Inset(p.stateResistance))
                )
            );

            static Image Inset(StatTable values) => Frame.Inset(values).Padded(Theme.Gap, 10);
        }

        /// <param name="originalStyle">What to compare with; none shows no differences.</param>
        public void SetValues(EquippedStyle changedStyle, EquippedStyle? originalStyle)
        {
            // Without an original style the weapon to compare with is null too, in line with the
            // three tables below.
            power.Initialize(changedStyle.Weapon, originalStyle?.Weapon);
            status.Initialize(changedStyle, originalStyle);
            attributeResistance.Initialize(changedStyle, originalStyle);
            stateResistance.Initialize(changedStyle, originalStyle);
            int spell = changedStyle.Weapon.MasterWeapon.jutsu_type;
            // Types from 1 up show the icon. The sprite is looked up before Show runs, so Get is
            // called for 0 as well.
            jutsuType.Show(spell >= 1, BattleTypeIcon.I.Large.Get((BattleType)spell));
        }

        /// <summary>Turns to the values that a slot changes. Weapons change no resistance.</summary>
        public void ShowFor(Mode slot)
        {
            // A weapon turns to the status tab and locks both resistance tabs. Armour and
            // accessories turn to attribute resistance and unlock both, whatever table was open
            // before.
            bool isWeapon = slot == Mode.Weapon;
            (isWeapon ? statusTab : attributeResistanceTab).SelectSilently();
            attributeResistanceTab.SetInteractable(!isWeapon);
            stateResistanceTab.SetInteractable(!isWeapon);
        }
    }

    /// <summary>The tab of one slot. It shows what is chosen for the slot; a long press opens that piece's details.</summary>
    public sealed class TabButton : Component
    {
        public StandardButton button = null!;
        public WornPiece worn = null!;
        public GameObject highLight = null!;
        public Text label = null!;

        public static TabButton Build(Mode slot)
        {
            var t = Skin.Tab.Make().High(WornPiece.SMALL + 20).Named($"{slot}Tab").GameObject.Add<TabButton>();
            t.button = t.GameObject.Add<StandardButton>();
            t.button.buttonSEName = "se_select";
            // The highlight is passed to With before the piece and the label, so that it lies
            // behind them.
            t.highLight = Skin.TabOn.Make().Filling(bottom: -Theme.Gap).Untouchable().GameObject;
            t.worn = WornPiece.Build(slot, WornPiece.SMALL);
            t.label = Label.OnDark(SlotNames[(int)slot]).Centered().Growing();
            return t.With(t.highLight, Stack.Across(4, t.worn, t.label.Wide(0)).Filling(6, 0, 6, 6));
        }

        /// <summary>
        /// Changes this tab alone; the caller has to switch off the tab that was on.
        /// </summary>
        public void Toggle(bool isOn)
        {
            highLight.SetActive(isOn);
            label.Color = isOn ? Theme.Ink : Theme.Cream;
        }
    }
}
