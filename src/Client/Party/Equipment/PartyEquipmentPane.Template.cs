/*
 * Builds the pane's widgets and stores them in fields that the rest of the class works with. The
 * upper panel has the picture, the name, a row for worn pieces and three tabbed value tables;
 * below it come the four slot lists in tabs of their own, and the button to decide. Everything
 * happens in one callback, which first fills the fields and then returns the layout made from
 * them.
 */
using Orvane.UI;

namespace Orvane.Party;

// The member and what it wears above, the four lists below.
partial class PartyEquipmentPane
{
    /// <summary>
    /// Width of the column beside the picture. The tables are 24 narrower, 416, to fit inside their
    /// frames.
    /// </summary>
    const float BESIDE = 440;

    public StylePicture picture = null!;
    public StyleName styleName = null!;
    public RectTransform wornRect = null!;
    public StatusNumber status = null!;
    public AttributeResistanceNumber attributeResistance = null!;
    public StateResistanceNumber stateResistance = null!;
    public List<EquipmentSlot> slots = [];
    public StandardButton decideButton = null!;

    internal static GameObject Build() =>
        Screens.Page<PartyEquipmentPane>(p =>
        {
            // Must be filled before the return below, which places the slots by index. The order
            // is that of the tab titles there: 0 weapon, 1 main armour, 2 sub armour, 3 accessory.
            p.slots =
            [
                PartyEquipment.Weapon.Build(),
                PartyEquipment.MainArmor.Build(),
                PartyEquipment.SubArmor.Build(),
                PartyEquipment.Accessory.Build(),
            ];
            // Stays empty here; wornRect keeps hold of it as the place for the worn pieces.
            var worn = Stack.Row(10).Sized(BESIDE, 100).At(1, 1, -10, -98);
            p.wornRect = worn.Rect;
            p.status = StatusNumber.Build(BESIDE - 24);
            p.attributeResistance = AttributeResistanceNumber.Build(BESIDE - 24, compares: true);
            p.stateResistance = StateResistanceNumber.Build(BESIDE - 24, compares: true);
            return
            [
                Skin
                    .Panel.Make(
                        Skin.Inset.Make().Sized(254, 448).At(0, 0.5f, 6),
                        p.picture = StylePicture.Build(AssetConstant.STYLE_BUSTUP_ASSET_FILE, 248, 330).At(0, 0, 9, 11),
                        p.styleName = StyleName.Build(BESIDE).At(1, 1, -10, -8),
                        worn,
                        Tabs.Book(
                                Tabs.Tab("能力", Frame.Inset(p.status)),
                                Tabs.Tab("属性耐性", Frame.Inset(p.attributeResistance)),
                                Tabs.Tab("状態耐性", Frame.Inset(p.stateResistance))
                            )
                            .Sized(BESIDE, 250)
                            .At(1, 1, -10, -204)
                    )
                    .Sized(708, 464),
                Tabs.Book(
                        Tabs.Tab("武器", p.slots[0]),
                        Tabs.Tab("主防具", p.slots[1]),
                        Tabs.Tab("副防具", p.slots[2]),
                        Tabs.Tab("アクセ", p.slots[3])
                    )
                    .Sized(690, 622),
                Foot.Of(p.decideButton = Buttons.Main("決定")),
            ];
        });
}
