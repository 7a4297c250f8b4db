/*
 * Makes thumbnails of 128 by 128 by choosing the factory that fits the kind of piece. Show and
 * ShowMaterial first empty the place they are given, so the same place can be used again for
 * another piece. The labeled variants hand these two methods to Cells, which calls them with a
 * place of its own.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Makes the square thumbnail of any piece of equipment or evolution material.</summary>
public sealed class SmithThumbnails(
    WeaponThumbnailFactory weapons,
    ArmorThumbnailFactory armors,
    AccessoryThumbnailFactory accessories,
    ItemThumbnailFactory items,
    CommonItemHelper commonItemHelper,
    Cells cells
)
{
    /// <summary>An empty place for one thumbnail.</summary>
    public static RectTransform Place(string name = "Thumbnail") => Stack.Free(name).Sized(128, 128);

    /// <summary>Replaces what stands in the place.</summary>
    public ThumbnailBase Show(IEquipment piece, RectTransform place)
    {
        place.DestroyChildren();
        switch (piece)
        {
            case WeaponDetail weapon:
                weapons.Initialize(Thumbnails.I.WeaponThumbnail128x128);
                return weapons.CreateWithPlayerData(weapon, place)!;
            case ArmorDetail armor:
                armors.Initialize(Thumbnails.I.ArmorThumbnail128x128);
                return armors.CreateWithPlayerData(armor, place)!;
            // Whatever is neither weapon nor armour is taken for an accessory, so a new kind of
            // equipment needs its own case before this one or the cast throws.
            default:
                accessories.Initialize(Thumbnails.I.AccessoryThumbnail128x128);
                return accessories.CreateWithPlayerData((AccessoryRef)piece, place)!;
        }
    }

    public ItemThumbnail ShowMaterial(int itemId, RectTransform place, int quantity = 1)
    {
        place.DestroyChildren();
        items.Initialize(Thumbnails.I.ItemThumbnail128x128);
        // The rarity is added between the conversion and Create, which gets the finished detail.
        // The item needs an entry in EquipmentMaterialContainer, as its rarity is read without a
        // check.
        var detail = commonItemHelper.ConvertFromRewardType(RewardType.EquipmentMaterial, itemId, quantity);
        // Composition goes from one rarity to the next, so the smithy shows it.
        (detail.HasRarity, detail.Rarity) = (true, EquipmentMaterialContainer.Get(itemId)!.rarity);
        return items.Create(detail, place)!;
    }

    public Cell Labeled(IEquipment piece) => cells.WithLabel(place => Show(piece, place));

    public Cell LabeledMaterial(int itemId, int quantity = 1) => cells.WithLabel(place => ShowMaterial(itemId, place, quantity));
}
