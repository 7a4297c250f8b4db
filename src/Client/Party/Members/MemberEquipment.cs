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
        var (weapon, main, sub, accessory) = (
            MemberEquipmentIcon.Build(),
            MemberEquipmentIcon.Build(),
            MemberEquipmentIcon.Build(),
            MemberEquipmentIcon.Build()
        );
        var button = Buttons
            .Make(
                Skin.Row,
                Skin.RowPressed,
                null,
                4,
                weapon.At(0.5f, 0.5f, -29, 31),
                main.At(0.5f, 0.5f, 29, 31),
                sub.At(0.5f, 0.5f, -29, -27),
                accessory.At(0.5f, 0.5f, 29, -27)
            )
            .Sized(Member.WIDTH, 134)
            .Named("EquipmentButton");
        var part = button.GameObject.Add<MemberEquipment>();
        (part.changeButton, part.weaponIcon, part.mainArmorIcon, part.subArmorIcon, part.accessoryIcon) = (
            button,
            weapon,
            main,
            sub,
            accessory
        );
        return part;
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
            Show(weapon.id, weapon.rarity, null);
            spriteLoader.Set(
                icon,
                string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, weapon.illust),
                string.Format(AssetConstant.WEAPON_ASSET_FILE, weapon.illust)
            );
        }
    }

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
