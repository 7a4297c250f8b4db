/*
 * Turns a reward of any type into one uniform detail with name, text, rarity and icon. The
 * ConvertFromReward overloads reduce their different inputs to type, id and quantity and meet in
 * ConvertFromRewardType, which has Find pick the master table. Find builds the detail through
 * Item, Named and Rare, and the quantity is added last. Icons are not loaded on the way: a detail
 * carries a callback that loads into whatever image the caller passes.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Names = Orvane.AssetConstant;

namespace Orvane.Model;

/// <summary>What lists and dialogs show of any reward.</summary>
public sealed class CommonItemDetail : IDisable
{
    /// <summary>
    /// Tells whether Rarity means anything. Without it Rarity still reads C, so check this before
    /// showing a rarity.
    /// </summary>
    public bool HasRarity { get; set; }
    public Rarity Rarity { get; set; } = Rarity.C;

    /// <summary>Loads the icon into an image; none for things without one.</summary>
    public Action<Image>? SetIcon { get; set; }

    public string ItemName { get; set; } = "";
    public string ItemFlavorText { get; set; } = "";
    public int ItemQuantity { get; set; }
    /// <summary>
    /// CommonItemHelper does not set this, so it stays false until a caller changes it.
    /// </summary>
    public bool IsDisabled { get; set; }
}

/// <summary>Looks rewards up in the master tables, whatever they are.</summary>
public sealed class CommonItemHelper(SpriteLoader spriteLoader)
{
    public CommonItemDetail ConvertFromReward(IReward reward) =>
        ConvertFromRewardType(reward.GetType(), reward.GetId(), reward.GetQuantity());

    /// <summary>
    /// The type is a plain number here. The cast accepts a number that RewardType doesn't define,
    /// and Find then answers null.
    /// </summary>
    public CommonItemDetail ConvertFromReward(RewardWithFactor reward) =>
        ConvertFromRewardType((RewardType)reward.Type, reward.Id, reward.Quantity);

    public CommonItemDetail ConvertFromReward(DropGroupBase.Reward reward) =>
        ConvertFromRewardType((RewardType)reward.type, reward.id, reward.quantity);

    /// <summary>
    /// Does not return null. A type that Find doesn't cover, or an id missing from its table, gives
    /// a detail with an empty name, no icon and the given quantity.
    /// </summary>
    public CommonItemDetail ConvertFromRewardType(RewardType rewardType, int id, int quantity)
    {
        var detail = Find(rewardType, id) ?? new CommonItemDetail();
        detail.ItemQuantity = quantity;
        return detail;
    }

    /// <summary>
    /// Null means that there is no such row or no case for the type, so a new RewardType needs its
    /// own case or it shows up blank. Both armor types share one table. Only styles, weapons, armor
    /// and accessories get a rarity; equipment gets an empty flavor text, and a formation has no
    /// icon.
    /// </summary>
    CommonItemDetail? Find(RewardType type, int id) =>
        type switch
        {
            RewardType.GeneralResource => Item(type, GeneralResourceContainer.Get(id), Names.ITEM_GENERAL_RESOUCE_FILE),
            RewardType.GeneralPiece => Item(type, GeneralPieceContainer.Get(id), Names.ITEM_GENERAL_PIECE_FILE),
            RewardType.StylePiece => StylePieceContainer.Get(id) is { } piece
                ? Named(piece.name, piece.flavor_text, Loaded(Names.STYLE_ASSET_BUNDLE, id, Names.STYLE_PIECE_ASSET_FILE, piece.icon))
                : null,
            RewardType.SkillMaterial => Item(type, SkillMaterialContainer.Get(id), Names.ITEM_SKILL_MATERIAL_FILE),
            RewardType.EquipmentMaterial => Item(type, EquipmentMaterialContainer.Get(id), Names.ITEM_EQUIPMENT_MATERIAL_FILE),
            RewardType.EventPoint => Item(type, EventPointContainer.Get(id), Names.ITEM_EVENT_POINT_FILE),
            RewardType.GachaTicket => Item(type, GachaTicketContainer.Get(id), Names.ITEM_GACHA_TICKET_FILE),
            RewardType.QuestKey => Item(type, QuestKeyContainer.Get(id), Names.ITEM_QUEST_KEY_FILE),
            RewardType.QuestTicket => Item(type, QuestTicketContainer.Get(id), Names.ITEM_QUEST_TICKET_FILE),
            RewardType.ReturnTicket => Item(type, ReturnTicketContainer.Get(id), Names.ITEM_RETURN_TICKET_FILE),
            RewardType.StaminaPotion => Item(type, StaminaPotionContainer.Get(id), Names.ITEM_STAMINA_POTION_FILE),
            RewardType.Food => Item(type, FoodContainer.Get(id), Names.ITEM_FOOD_FILE),
            RewardType.Style => StyleContainer.Get(id) is { } style
                ? Rare(
                    style.rarity,
                    Named(style.name, style.flavor_text, Loaded(Names.STYLE_ASSET_BUNDLE, id, Names.STYLE_ICON_ASSET_FILE, id))
                )
                : null,
            RewardType.Weapon => WeaponContainer.Get(id) is { } weapon
                ? Rare(weapon.rarity, Named(weapon.name, "", WeaponIcon(weapon)))
                : null,
            RewardType.MainArmor or RewardType.SubArmor => ArmorContainer.Get(id) is { } armor
                ? Rare(armor.rarity, Named(armor.name, "", image => image.Sprite = EquipmentIcon.I.Armor.Get(armor)))
                : null,
            RewardType.Accessory => AccessoryContainer.Get(id) is { } accessory
                ? Rare(accessory.rarity, Named(accessory.name, "", image => image.Sprite = EquipmentIcon.I.Armor.Get(accessory)))
                : null,
            RewardType.Formation => FormationContainer.Get(id) is { } formation ? Named(formation.name, formation.flavor_text, null) : null,
            _ => null,
        };

    /// <summary>A thing's description without the line that says what it is for, where the screen says that itself.</summary>
    public static string TextWithoutUse(ItemModel item) => item.flavor_text.Split("\n〔")[0];

    /// <summary>
    /// Serves the tables whose rows derive from ItemModel. The bundle is chosen by the reward type
    /// and the file by the row's icon number, so things with the same icon share a picture.
    /// </summary>
    CommonItemDetail? Item(RewardType type, ItemModel? row, string file) =>
        row == null ? null : Named(row.name, row.flavor_text, Loaded(Names.ITEM_ASSET_BUNDLE, type, file, row.icon));

    static CommonItemDetail Named(string name, string flavorText, Action<Image>? setIcon) =>
        new()
        {
            ItemName = name,
            ItemFlavorText = flavorText,
            SetIcon = setIcon,
        };

    /// <summary>
    /// Changes the detail it is given and returns the same object. That is harmless to others
    /// because Find has just made it for this one call.
    /// </summary>
    static CommonItemDetail Rare(Rarity rarity, CommonItemDetail detail)
    {
        (detail.HasRarity, detail.Rarity) = (true, rarity);
        return detail;
    }

    /// <summary>
    /// Both names are formatted only when the callback runs. bundleId is an object because items
    /// pass their RewardType while styles and their pieces pass a numeric id. An enum is formatted
    /// as its member name unless the template asks for something else, so renaming a member can
    /// change the bundle that is looked up.
    /// </summary>
    Action<Image> Loaded(string bundle, object bundleId, string file, int icon) =>
        image => spriteLoader.Set(image, string.Format(bundle, bundleId), string.Format(file, icon));

    /// <summary>The shape of its type stands there until its own picture has come.</summary>
    Action<Image> WeaponIcon(Master.Weapon weapon) =>
        image =>
            spriteLoader.Set(
                image,
                string.Format(Names.WEAPON_ASSET_BUNDLE, weapon.illust),
                string.Format(Names.WEAPON_ASSET_FILE, weapon.illust),
                placeholder: EquipmentIcon.I.DefaultWeapon.Get(weapon.weapon_type)
            );
}
