/*
 * Draws an accessory as a square picture or as a wide list row. Build and BuildWide assemble the
 * two forms and fill only the fields their form has, so Initialize and SetSortLabel skip whatever
 * is null. Id 0 stands for an empty slot: the factory turns it into a not-equipped record, and
 * Initialize then uses the default picture, background and frame. SetSortLabel must come after
 * Initialize, because it reads the stored master and player data.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Accessory = Model.Master.Accessory;

/// <summary>An accessory with its rarity, or an empty slot.</summary>
public sealed class AccessoryThumbnail : ThumbnailBase<Accessory, AccessoryRef>
{
    public Image? rareIcon;
    /// <summary>
    /// Like sortObject, these stay null in the square form; BuildWide sets them.
    /// </summary>
    public Text? accessoryName,
        sortLabel,
        sortValue;
    public GameObject? sortObject;
    /// <summary>
    /// Set by the builder, since the wide row has grounds of its own. Initialize picks from it by
    /// rarity, so it must be filled before then.
    /// </summary>
    public ThumbnailBackground.BackgroundSprites backgroundSprites = null!;

    public override void Initialize(Accessory masterData, AccessoryRef? playerData)
    {
        base.Initialize(masterData, playerData);
        bool isEmpty = masterData.id == 0;
        icon.Sprite = isEmpty ? EquipmentIcon.I.DefaultArmor.accessory : EquipmentIcon.I.Armor.Get(masterData);
        SetGround(
            isEmpty ? ThumbnailBackground.I.equipmentDefault : backgroundSprites.Get(masterData.rarity),
            isEmpty ? ThumbnailFrame.I.equipmentDefault : ThumbnailFrame.I.basic.Get(masterData.rarity)
        );
        // The sprite argument is evaluated for an empty slot too, so the lookup has to accept the
        // rarity of the not-equipped record.
        rareIcon?.Show(!isEmpty, RarityIcon.I.Small.Get(masterData.rarity));
        accessoryName?.Value = masterData.name;
    }

    public override string FullName => masterData!.name;

    /// <summary>Shows the value that the list is sorted by, unless the picture already does.</summary>
    public void SetSortLabel(SortConfig sortConfig)
    {
        // The square form has no sort line, so the call does nothing there.
        if (sortLabel == null || sortValue == null)
            return;
        // GetAt and Rarity hide the line, but its text is still written below when there is player
        // data.
        sortObject?.SetActive(sortConfig.SortElement is not (SortConfig.Element.GetAt or SortConfig.Element.Rarity));
        if (playerData != null)
            WideThumbnail.ShowSortValue(sortConfig.SortElement, new Model.Accessory(masterData!, playerData), sortLabel, sortValue);
    }

    public static AccessoryThumbnail Build(float size)
    {
        var rarity = ThumbnailLook.Rarity();
        var thumbnail = ThumbnailLook.Root<AccessoryThumbnail>(
            size,
            size,
            ThumbnailLook.Square(size, out var ground, out var icon, out var frame, rarity)
        );
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon) = (ground, icon, frame, rarity);
        thumbnail.backgroundSprites = ThumbnailBackground.I.basic;
        return thumbnail;
    }

    public static AccessoryThumbnail BuildWide()
    {
        var face = WideThumbnail.Face(out var ground, out var icon, out var frame, out var rarity, out var name);
        face.With(WideThumbnail.SortLine(out var sortLabel, out var sortValue));
        var thumbnail = ThumbnailLook.Root<AccessoryThumbnail>(WideThumbnail.WIDTH, WideThumbnail.HEIGHT, face);
        (thumbnail.background, thumbnail.icon, thumbnail.frame, thumbnail.rareIcon, thumbnail.accessoryName) = (
            ground,
            icon,
            frame,
            rarity,
            name
        );
        (thumbnail.sortLabel, thumbnail.sortValue, thumbnail.sortObject) = (sortLabel, sortValue, sortLabel.GameObject.Parent);
        // Starts hidden, so a row for which SetSortLabel is not called shows no sort line.
        thumbnail.sortObject!.SetActive(false);
        thumbnail.backgroundSprites = WideThumbnail.Grounds;
        return thumbnail;
    }
}

public sealed class AccessoryThumbnailFactory(Context container)
    : ThumbnailFactoryBase<AccessoryThumbnail, Accessory, AccessoryRef>(container)
{
    /// <summary>
    /// Id 0 means that nothing is equipped and skips the container, so it does not reach OrWarn.
    /// The result for other ids can be null.
    /// </summary>
    protected override Accessory? GetMasterData(AccessoryRef playerData) =>
        playerData.AccessoryId == 0
            ? Accessory.NewNotEquippedAccessory()
            : AccessoryContainer.Get(playerData.AccessoryId).OrWarn(playerData.AccessoryId);
}
