/*
 * Turns the game's tables into sheets of pictures. Weapons get a sheet each, while each kind of
 * item, and the shop products, are gathered into one collage by Together. Drawings are looked up
 * by number in Arsenal, Catalogue or ShopGoods, and a number without a drawing is left out.
 * Showcase then does the framing when a sheet's callback runs.
 */
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Things;

/// <summary>Pictures of everything that can be owned: a thing of paper on its backing, 128 dots wide.</summary>
public static class ThingPictures
{
    /// <summary>
    /// The spreads are filled on the spot, so the tables have been read by the time this returns.
    /// </summary>
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [.. Weapons(tables), .. Items(tables), .. Products(tables), .. StoryProps.Sheets()];

    /// <summary>
    /// Several rows may share an illust, hence Distinct; sorting makes the order independent of the
    /// rows.
    /// </summary>
    static IEnumerable<Sheet> Weapons(Tables tables) =>
        tables
            .Array<Weapon>()
            .Select(row => row.illust)
            .Distinct()
            .Order()
            .Select(illust => (illust, Draw: Arsenal.Find(illust)))
            .Where(weapon => weapon.Draw is not null)
            .Select(weapon =>
                Sheet.Single(
                    string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, weapon.illust),
                    string.Format(AssetConstant.WEAPON_ASSET_FILE, weapon.illust),
                    Showcase.Size,
                    Showcase.Size,
                    canvas => Showcase.Show(canvas, weapon.Draw!)
                )
            );

    /// <summary>Each kind of item is one bundle, and one texture.</summary>
    static IEnumerable<Sheet> Items(Tables tables) =>
        [
            .. Of<GeneralResource>(tables, RewardType.GeneralResource, AssetConstant.ITEM_GENERAL_RESOUCE_FILE),
            .. Of<GeneralPiece>(tables, RewardType.GeneralPiece, AssetConstant.ITEM_GENERAL_PIECE_FILE),
            .. Of<SkillMaterial>(tables, RewardType.SkillMaterial, AssetConstant.ITEM_SKILL_MATERIAL_FILE),
            .. Of<EquipmentMaterial>(tables, RewardType.EquipmentMaterial, AssetConstant.ITEM_EQUIPMENT_MATERIAL_FILE),
            .. Of<EventPoint>(tables, RewardType.EventPoint, AssetConstant.ITEM_EVENT_POINT_FILE),
            .. Of<GachaTicket>(tables, RewardType.GachaTicket, AssetConstant.ITEM_GACHA_TICKET_FILE),
            .. Of<QuestKey>(tables, RewardType.QuestKey, AssetConstant.ITEM_QUEST_KEY_FILE),
            .. Of<QuestTicket>(tables, RewardType.QuestTicket, AssetConstant.ITEM_QUEST_TICKET_FILE),
            .. Of<ReturnTicket>(tables, RewardType.ReturnTicket, AssetConstant.ITEM_RETURN_TICKET_FILE),
            .. Of<StaminaPotion>(tables, RewardType.StaminaPotion, AssetConstant.ITEM_STAMINA_POTION_FILE),
            .. Of<Food>(tables, RewardType.Food, AssetConstant.ITEM_FOOD_FILE),
        ];

    /// <summary>
    /// The reward type does two jobs: it fills in the bundle's name and tells Catalogue which kind
    /// of thing the icon number means. It has to match T, which the compiler can't check.
    /// </summary>
    static IEnumerable<Sheet> Of<T>(Tables tables, RewardType type, string file)
        where T : ItemModel, new() =>
        Together(string.Format(AssetConstant.ITEM_ASSET_BUNDLE, type), file, tables.Array<T>().Select(row => row.icon), icon =>
            Catalogue.Find(type, icon)
        );

    static IEnumerable<Sheet> Products(Tables tables) =>
        Together(
            AssetConstant.SHOP_PRODUCT_ASSET_BUNDLE,
            AssetConstant.SHOP_PRODUCT_IMAGE_FILE,
            tables.Array<ShopProduct>().Select(row => row.icon),
            icon => ShopGoods.All.GetValueOrDefault(icon)
        );

    /// <summary>
    /// Yields one sheet or none. Icons 1003, 1001, 1003 become two scraps, 1001 and then 1003, each
    /// named by putting its number into the file pattern.
    /// </summary>
    static IEnumerable<Sheet> Together(string bundle, string file, IEnumerable<int> icons, Func<int, Action<Paper>?> find)
    {
        var scraps = icons
            .Distinct()
            .Order()
            .Select(icon => (icon, Draw: find(icon)))
            .Where(thing => thing.Draw is not null)
            .Select(thing => new Scrap(string.Format(file, thing.icon), Showcase.Size, Showcase.Size, canvas =>
                Showcase.Show(canvas, thing.Draw!)
            ))
            .ToList();
        // When no icon has a drawing, there is no bundle at all instead of an empty one. The list
        // is made beforehand so that counting doesn't repeat the lookups.
        if (scraps.Count > 0)
            yield return Collage.Of(bundle, scraps);
    }
}
