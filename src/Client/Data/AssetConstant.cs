/*
 * Supplies the format strings from which callers build bundle and asset names. A caller fills
 * "{0}" with string.Format and passes the result to AssetBundleManager, which itself fills the
 * battle background name for its list of bundles to download early. Nothing here checks that a
 * bundle exists, so a wrong id shows only when the load fails. GetSpriteNameList is the one
 * method: it turns a character id into the list of that character's frames.
 */
namespace Orvane;

/// <summary>The names of asset bundles and of the assets in them, as the asset server lists them; "{0}" takes an id.</summary>
public static class AssetConstant
{
    public const string CLUT_ASSET_FILE = "base_clut";
    /// <summary>
    /// D6 pads a whole number with zeros: id 1201 gives "texture/character/001201". Pass the id as
    /// a number, because a string ignores the D6 and stays unpadded.
    /// </summary>
    public const string CHARACTER_ASSET_BUNDLE = "texture/character/{0:D6}";
    /// <summary>
    /// Not padded, unlike the bundle name: id 1201 gives "tex_chara_dot_1201".
    /// </summary>
    public const string CHARACTER_ASSET_FILE = "tex_chara_dot_{0}";
    /// <summary>
    /// The highest frame index, not the number of frames: GetSpriteNameList counts from 0 up to and
    /// including 23, which makes 24.
    /// </summary>
    public const int CHARACTER_SPRITE_LENGTH = 23;
    public const int CHARACTER_LEFT_POSE = 4;
    /// <summary>
    /// Not padded, unlike the character bundles. The asset names of both follow the same pattern,
    /// so only the bundle tells an NPC from a character.
    /// </summary>
    public const string NPC_ASSET_BUNDLE = "texture/npc/{0}";
    public const string NPC_ASSET_FILE = "tex_chara_dot_{0}";

    /// <summary>Follows the name of a person's bundle.</summary>
    public const string MOODS_ASSET_BUNDLE_SUFFIX = "_moods";
    public const string ENEMY_ASSET_BUNDLE = "texture/enemy/{0}";
    public const string ENEMY_ASSET_FILE = "tex_enm_{0}";
    public const string BOSS_ICON_ASSET_FILE = "tex_enm_icon_{0}";
    public const string SPRITE_MASK_ASSET_BUNDLE = "texture/effect/spritemask/{0}";
    public const string STYLE_ASSET_BUNDLE = "texture/style/{0}";
    public const string STYLE_ASSET_FILE = "style_{0}";
    public const string STYLE_BG_ASSET_FILE = "style_{0}_bg";
    public const string STYLE_FX_FRONT_ASSET_FILE = "style_{0}_fx_front";
    public const string STYLE_BALLOON_ASSET_FILE = "style_balloon_{0}";
    public const string STYLE_BUSTUP_ASSET_FILE = "style_bustup_{0}";
    public const string STYLE_CUTIN_ASSET_FILE = "style_cutin_{0}";
    public const string STYLE_ICON_ASSET_FILE = "style_icon_{0}";
    public const string STYLE_PIECE_ASSET_FILE = "style_piece_{0}";
    public const string STYLE_VERTICAL_ASSET_FILE = "style_vertical_{0}";
    public const string TRANSITION_ASSET_BUNDLE = "texture/publicity/{0}";
    public const string WEAPON_ASSET_BUNDLE = "texture/weapon/{0}";
    public const string WEAPON_ASSET_FILE = "weapon_{0}";
    /// <summary>
    /// Padded to four digits here and in the image name: id 12 gives "texture/help/0012" and
    /// "tex_help_0012".
    /// </summary>
    public const string HELP_ASSET_BUNDLE = "texture/help/{0:D4}";
    public const string HELP_IMG_FILE = "tex_help_{0:D4}";
    public const string ITEM_ASSET_BUNDLE = "texture/item/{0}";
    public const string ITEM_GENERAL_RESOUCE_FILE = "general_resource_{0}";
    public const string ITEM_GENERAL_PIECE_FILE = "general_piece_{0}";
    public const string ITEM_SKILL_MATERIAL_FILE = "skill_material_{0}";
    public const string ITEM_EQUIPMENT_MATERIAL_FILE = "equipment_material_{0}";
    public const string ITEM_GACHA_MEDAL_FILE = "gacha_medal_{0}";
    public const string ITEM_EVENT_POINT_FILE = "event_point_{0}";
    public const string ITEM_GACHA_TICKET_FILE = "gacha_ticket_{0}";
    public const string ITEM_QUEST_KEY_FILE = "quest_key_{0}";
    public const string ITEM_QUEST_TICKET_FILE = "quest_ticket_{0}";
    public const string ITEM_RETURN_TICKET_FILE = "return_ticket_{0}";
    public const string ITEM_STAMINA_POTION_FILE = "stamina_potion_{0}";
    public const string ITEM_FOOD_FILE = "food_{0}";
    public const int QUEST_MAP_CUT_COUNT = 20;
    public const string QUEST_MAP_ASSET_BUNDLE = "texture/quest/map/{0}";
    /// <summary>
    /// Two digits, so part 3 is "tx_map03". The name holds no map id; the bundle tells the maps
    /// apart.
    /// </summary>
    public const string QUEST_MAP_PARTS_NAME = "tx_map{0:D2}";
    public const string QUEST_SYMBOL_ASSET_BUNDLE = "texture/quest/spotsymbol/{0}";
    public const string QUEST_SYMBOL_IMGAE_FILE = "tex_spotsymbol_{0}";
    public const string QUEST_BACKGROUND_ASSET_BUNDLE = "texture/quest/background/{0}";
    public const string QUEST_BACKGROUND_IMGAE_FILE = "tex_banner_quest_{0}";
    public const string QUEST_LIST_BANNER_ASSET_BUNDLE = "texture/quest/listbanner/{0}";
    public const string QUEST_LIST_BANNER_IMAGE_FILE = "tex_list_banner_{0}";
    public const string LOGINBONUS_BG_ASSET_BUNDLE = "prefab/background/loginbonus/{0}";
    /// <summary>
    /// The prefix matches a pattern in AdditionalAssetBundleNamePatterns, which keeps these bundles
    /// out of the base download unless they are listed by name. Change both together.
    /// </summary>
    public const string BATTLE_BG_ASSET_BUNDLE = "prefab/background/battle/{0}";
    public const string BATTLE_BG_ASSET_FILE = "{0}";
    public const string EXPEDITION_ASSET_BUNDLE = "texture/expedition/{0}";
    public const string EXPEDITION_BANNER_ASSET_FILE = "tex_banner_expedition_{0}";
    public const string EXPEDITION_BG_ASSET_FILE = "tex_bg_expedition_{0}";
    /// <summary>
    /// Has no placeholder: it is the full name of one bundle.
    /// </summary>
    public const string HOME_BG_ASSET_BUNDLE = "prefab/background/home/default";
    /// <summary>
    /// One bundle holds the images of the products; the id goes into the image name instead.
    /// </summary>
    public const string SHOP_PRODUCT_ASSET_BUNDLE = "texture/shop/shopproduct";
    public const string SHOP_PRODUCT_IMAGE_FILE = "shop_product_{0}";
    public const string SHOP_BANNER_ASSET_BUNDLE = "texture/shop/banner/{0}";
    public const string SHOP_BANNER_IMAGE_FILE = "shop_banner_{0}";
    public const string GACHA_PAGE_BACKGROUND_ASSET_BUNDLE = "texture/gacha/banner/{0}";
    public const string GACHA_PAGE_BACKGROUND_IMAGE_FILE = "gacha_banner_{0}";
    public const string GACHA_SS_MEMORY_ASSET_BUNDLE = "texture/gacha/Memory/{0}";
    public const string GACHA_SS_MEMORY_IMAGE_FILE = "memory_{0}";

    /// <summary>Bundle and name of each frame of a person, for loading them in advance.</summary>
    public static List<(string, string)> GetSpriteNameList(int characterId)
    {
        string bundle = string.Format(CHARACTER_ASSET_BUNDLE, characterId);
        // The frames are named by their bare index, "0" to "23", not by CHARACTER_ASSET_FILE. The
        // + 1 is there because Range takes a count, while the constant is the last index.
        return [.. Enumerable.Range(0, CHARACTER_SPRITE_LENGTH + 1).Select(i => (bundle, i.ToString()))];
    }
}
