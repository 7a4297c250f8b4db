using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>Makes the thumbnail of any reward. A tap or a long press opens the detail dialog of its kind.</summary>
public sealed class RewardThumbnails(
    StyleThumbnailFactory styles,
    WeaponThumbnailFactory weapons,
    ArmorThumbnailFactory armors,
    AccessoryThumbnailFactory accessories,
    FormationThumbnailFactory formations,
    ItemThumbnailFactory items,
    CommonItemHelper commonItemHelper
)
{
    /// <param name="isSmall">96 pixels instead of 128. Formations have only the large form.</param>
    /// <returns>None when the master data lacks the thing.</returns>
    public ThumbnailBase? Create(RewardType type, int id, int quantity, UiPart parent, bool isSmall = false)
    {
        GiveTemplates(isSmall);
        ThumbnailBase? thumbnail = type switch
        {
            RewardType.Style => styles.CreateWithMasterData(StyleContainer.Get(id).OrWarn(id), parent),
            RewardType.Weapon => weapons.CreateWithMasterData(WeaponContainer.Get(id).OrWarn(id), parent),
            RewardType.MainArmor or RewardType.SubArmor => armors.CreateWithMasterData(ArmorContainer.Get(id).OrWarn(id), parent),
            RewardType.Accessory => accessories.CreateWithMasterData(AccessoryContainer.Get(id).OrWarn(id), parent),
            RewardType.Formation => formations.CreateWithMasterData(FormationContainer.Get(id).OrWarn(id), parent),
            _ => items.Create(commonItemHelper.ConvertFromRewardType(type, id, quantity), parent),
        };
        return thumbnail?.DetailOnTap();
    }

    /// <summary>An item thumbnail for any reward type, styles included.</summary>
    public ThumbnailBase? CreateItem(RewardType type, int id, int quantity, UiPart parent)
    {
        GiveTemplates();
        return items.Create(commonItemHelper.ConvertFromRewardType(type, id, quantity), parent)?.DetailOnTap();
    }

    /// <summary>The factories are shared, so another screen may have changed their templates.</summary>
    void GiveTemplates(bool isSmall = false)
    {
        var all = Thumbnails.I;
        styles.Initialize(isSmall ? all.StyleThumbnail96x96 : all.StyleThumbnail128x128);
        weapons.Initialize(isSmall ? all.WeaponThumbnail96x96 : all.WeaponThumbnail128x128);
        armors.Initialize(isSmall ? all.ArmorThumbnail96x96 : all.ArmorThumbnail128x128);
        accessories.Initialize(isSmall ? all.AccessoryThumbnail96x96 : all.AccessoryThumbnail128x128);
        formations.Initialize(all.FormationThumbnail128x128);
        items.Initialize(isSmall ? all.ItemThumbnail96x96 : all.ItemThumbnail128x128);
    }
}
