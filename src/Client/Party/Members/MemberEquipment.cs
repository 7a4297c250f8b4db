/*
 * Shows the four worn pieces of a member as a two-by-two grid of icons on one button.
 * MemberEquipment.Build makes the button and its four cells, and Initialize hands each cell the
 * master record of its piece. The cell's overload for weapon, armor or accessory chooses the
 * sprite, and all three go through Show, which sets background and icon together. An id of 0 means
 * that nothing is worn there, and the cell then has a default outline and no background.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

using Accessory = Model.Master.Accessory;
using Armor = Model.Master.Armor;
using Weapon = Model.Master.Weapon;

/// <summary>The four pieces that a member wears.</summary>
public sealed class MemberEquipment : Component
{
    public StandardButton changeButton = null!;
    public MemberEquipmentIcon weaponIcon = null!,
        mainArmorIcon = null!,
        subArmorIcon = null!,
        accessoryIcon = null!;

    public void Initialize(EquippedStyle equippedStyle)
    {
        weaponIcon.Initialize(equippedStyle.Weapon.MasterWeapon);
        mainArmorIcon.Initialize(equippedStyle.MainArmor.MasterArmor);
        subArmorIcon.Initialize(equippedStyle.SubArmor.MasterArmor);
        accessoryIcon.Initialize(equippedStyle.Accessory.MasterAccessory);
    }

    public static MemberEquipment Build()
    {
        var icons = Stack.Column(4).Wide(Member.WIDTH).At(Pin.Center, 0, 2);
        // The grid goes into the button while it is still empty: the cells are kept in fields of
        // the component, and that can be added only once the button exists.
        var button = Buttons.Row(icons).High(134).Named("EquipmentButton");
        var e = button.GameObject.Add<MemberEquipment>();
        e.changeButton = button;
        icons.With(
            Stack.Row(4, e.weaponIcon = MemberEquipmentIcon.Build(), e.mainArmorIcon = MemberEquipmentIcon.Build()),
            Stack.Row(4, e.subArmorIcon = MemberEquipmentIcon.Build(), e.accessoryIcon = MemberEquipmentIcon.Build())
        );
        return e;
    }
}

/// <summary>One piece, or the outline of what could be worn there.</summary>
public sealed class MemberEquipmentIcon : Component
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image background = null!,
        icon = null!;

    public void Initialize(Weapon weapon)
    {
        if (weapon.id == 0)
            Show(weapon.id, default, EquipmentIcon.I.DefaultWeapon.Get(weapon.weapon_type));
        else
        {
            // Show has to come before the loader, because it overwrites icon.Sprite. The null
            // takes away the former weapon's picture, and the loader then puts the new one in.
            Show(weapon.id, weapon.rarity, null);
            spriteLoader.Set(
                icon,
                string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, weapon.illust),
                string.Format(AssetConstant.WEAPON_ASSET_FILE, weapon.illust)
            );
        }
    }

    /// <summary>
    /// Armor needs no loader, unlike a weapon: both the outline and the real picture come straight
    /// from EquipmentIcon.
    /// </summary>
    public void Initialize(Armor armor) =>
        Show(
            armor.id,
            armor.rarity,
            armor.id == 0 ? EquipmentIcon.I.DefaultArmor.Get((int)armor.armor_type) : EquipmentIcon.I.Armor.Get(armor)
        );

    public void Initialize(Accessory accessory) =>
        Show(
            accessory.id,
            accessory.rarity,
            accessory.id == 0 ? EquipmentIcon.I.DefaultArmor.accessory : EquipmentIcon.I.Armor.Get(accessory)
        );

    void Show(int id, Rarity rarity, Sprite? sprite)
    {
        background.Enabled = id > 0;
        // The rarity is looked up for an empty slot, too, but the result is not seen there because
        // the background is disabled.
        background.Sprite = ThumbnailBackground.I.basic.Get(rarity);
        icon.Sprite = sprite;
    }

    public static MemberEquipmentIcon Build()
    {
        var ground = Skin.GroundC.Make().Sized(54, 54);
        var part = ground.GameObject.Add<MemberEquipmentIcon>();
        part.background = ground;
        part.icon = GameObject.Ui("Icon").Add<Image>().Filling(3, 3, 3, 3);
        part.icon.IsTarget = ground.IsTarget = false;
        return part.With(part.icon);
    }
}
