/*
 * Shows a style's portrait on the background and frame of its rarity, with small marks for rarity
 * and weapon type. Build makes the template, the factory finds the master record by StyleId, and
 * Initialize fills the copy, taking the portrait through the sprite loader and the rest from the
 * shared sprite tables.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Style = Model.Master.Style;

/// <summary>A style's portrait with its rarity and weapon.</summary>
public sealed class StyleThumbnail : ThumbnailBase<Style, StyleDetail>
{
    public Image rareIcon = null!,
        weaponIcon = null!;

    /// <summary>
    /// Must be injected before Initialize, which gets the portrait through it.
    /// </summary>
    [Inject]
    SpriteLoader spriteLoader = null!;

    public override void Initialize(Style masterData, StyleDetail? playerData)
    {
        base.Initialize(masterData, playerData);
        SetGround(ThumbnailBackground.I.basic.Get(masterData.rarity), ThumbnailFrame.I.basic.Get(masterData.rarity));
        rareIcon.Sprite = RarityIcon.I.Small.Get(masterData.rarity);
        weaponIcon.Sprite = WeaponTypeIcon.I.Small.Get(masterData.weapon_type);
        // The style's id goes into both the bundle name and the file name, so the assets must be
        // named by that id.
        spriteLoader.Set(
            icon,
            string.Format(AssetConstant.STYLE_ASSET_BUNDLE, masterData.id),
            string.Format(AssetConstant.STYLE_ICON_ASSET_FILE, masterData.id)
        );
    }

    public override string FullName => masterData!.name;

    public static StyleThumbnail Build(float size)
    {
        var rarity = ThumbnailLook.Rarity();
        var weapon = ThumbnailLook.WeaponType();
        var thumbnail = ThumbnailLook.Root<StyleThumbnail>(
            size,
            size,
            ThumbnailLook.Square(size, out var ground, out var icon, out var frame, rarity, weapon)
        );
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon, thumbnail.weaponIcon) = (
            ground,
            icon,
            frame,
            rarity,
            weapon
        );
        return thumbnail;
    }
}

public sealed class StyleThumbnailFactory(Context container) : ThumbnailFactoryBase<StyleThumbnail, Style, StyleDetail>(container)
{
    /// <summary>
    /// Can give null after OrWarn, as there is no placeholder record for a style.
    /// </summary>
    protected override Style? GetMasterData(StyleDetail playerData) => StyleContainer.Get(playerData.StyleId).OrWarn(playerData.StyleId);
}
