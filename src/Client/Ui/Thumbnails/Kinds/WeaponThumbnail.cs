/*
 * Draws a weapon with marks for rarity, type and evolution, or the placeholder of an empty slot.
 * The factory gives a not-equipped record for id 0 and the container's record otherwise;
 * Initialize then branches on that id. A real weapon's picture comes through the sprite loader, a
 * placeholder straight from EquipmentIcon.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Weapon = Model.Master.Weapon;

/// <summary>A weapon's picture with its rarity, type and evolution, or the placeholder of an empty slot.</summary>
public sealed class WeaponThumbnail : ThumbnailBase<Weapon, WeaponDetail>
{
    public Image? rareIcon,
        weaponTypeIcon,
        awakeCount;
    public GameObject? awakeCountObject;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public override void Initialize(Weapon masterData, WeaponDetail? playerData)
    {
        base.Initialize(masterData, playerData);
        // A material keeps its picture and rarity mark but shows neither type nor evolution.
        bool isEmpty = masterData.id == 0,
            hasMarks = !isEmpty && !masterData.is_material;
        if (isEmpty)
        {
            // The placeholder depends on the weapon type, so even the not-equipped record has to
            // carry one.
            icon.Sprite = EquipmentIcon.I.DefaultWeapon.Get(masterData.weapon_type);
            SetGround(ThumbnailBackground.I.equipmentDefault, ThumbnailFrame.I.equipmentDefault);
        }
        else
        {
            // The asset names are built from illust and not from the id, so weapons with the same
            // illust show the same picture.
            spriteLoader.Set(
                icon,
                string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, masterData.illust),
                string.Format(AssetConstant.WEAPON_ASSET_FILE, masterData.illust)
            );
            SetGround(ThumbnailBackground.I.basic.Get(masterData.rarity), ThumbnailFrame.I.basic.Get(masterData.rarity));
        }
        rareIcon?.Show(!isEmpty, RarityIcon.I.Small.Get(masterData.rarity));
        weaponTypeIcon?.Show(hasMarks, WeaponTypeIcon.I.Small.Get(masterData.weapon_type));
        awakeCount?.Sprite = EvolutionIcon.I.Get(masterData.evolution_stage);
        // Stage 0 shows no mark, so the sprite set just before is seen only from stage 1 on.
        awakeCountObject?.SetActive(hasMarks && masterData.evolution_stage > 0);
    }

    public override string FullName => masterData!.name;

    public static WeaponThumbnail Build(float size)
    {
        var rarity = ThumbnailLook.Rarity();
        var type = ThumbnailLook.WeaponType();
        var stage = ThumbnailLook.Evolution();
        var thumbnail = ThumbnailLook.Root<WeaponThumbnail>(
            size,
            size,
            ThumbnailLook.Square(size, out var ground, out var icon, out var frame, rarity, type, stage)
        );
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon, thumbnail.weaponTypeIcon) = (
            ground,
            icon,
            frame,
            rarity,
            type
        );
        (thumbnail.awakeCount, thumbnail.awakeCountObject) = (stage, stage.GameObject);
        return thumbnail;
    }
}

public sealed class WeaponThumbnailFactory(Context container) : ThumbnailFactoryBase<WeaponThumbnail, Weapon, WeaponDetail>(container)
{
    /// <summary>
    /// The slot's weapon type is passed on for id 0, because Initialize chooses the placeholder by
    /// it. Other ids go through the container and OrWarn, and can give null.
    /// </summary>
    protected override Weapon? GetMasterData(WeaponDetail playerData) =>
        playerData.WeaponId == 0
            ? Weapon.NewNotEquippedWeapon(playerData.WeaponType)
            : WeaponContainer.Get(playerData.WeaponId).OrWarn(playerData.WeaponId);
}
