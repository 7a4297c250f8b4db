namespace Orvane.Model.Api;

/// <summary>Where the game server answers each call. A constant has the name of its path.</summary>
public static class ApiPath
{
    /// <summary>All account calls begin so.</summary>
    public const string AUTH = "/auth/";

    public const string AUTH_FACEBOOK_LINK = "/auth/facebook/link",
        AUTH_FACEBOOK_SIGNIN = "/auth/facebook/signin",
        AUTH_FACEBOOK_UNLINK = "/auth/facebook/unlink",
        AUTH_GAME_CENTER_LINK = "/auth/game_center/link",
        AUTH_GAME_CENTER_SIGNIN = "/auth/game_center/signin",
        AUTH_GAME_CENTER_UNLINK = "/auth/game_center/unlink",
        AUTH_GOOGLE_PLAY_LINK = "/auth/google_play/link",
        AUTH_GOOGLE_PLAY_SIGNIN = "/auth/google_play/signin",
        AUTH_GOOGLE_PLAY_UNLINK = "/auth/google_play/unlink",
        AUTH_LINKED = "/auth/linked",
        AUTH_SIGNIN = "/auth/signin",
        AUTH_SIGNUP = "/auth/signup";

    public const string BLACKSMITH_ARMOR_ENHANCE = "/blacksmith/armor/enhance",
        BLACKSMITH_ARMOR_EVOLVE = "/blacksmith/armor/evolve",
        BLACKSMITH_SELL = "/blacksmith/sell",
        BLACKSMITH_SYNTHESIZE = "/blacksmith/synthesize",
        BLACKSMITH_WEAPON_ENHANCE = "/blacksmith/weapon/enhance",
        BLACKSMITH_WEAPON_EVOLVE = "/blacksmith/weapon/evolve";

    public const string DEBUG_QUEST_CREATE = "/debug/quest/create";

    public const string DOJO_ENHANCE = "/dojo/enhance",
        DOJO_EXPEDITION_COMPLETE = "/dojo/expedition/complete",
        DOJO_EXPEDITION_LIST = "/dojo/expedition/list",
        DOJO_EXPEDITION_NOTIFY = "/dojo/expedition/notify",
        DOJO_EXPEDITION_RETURN = "/dojo/expedition/return",
        DOJO_EXPEDITION_START = "/dojo/expedition/start",
        DOJO_KAKUSEI = "/dojo/kakusei",
        DOJO_LIMIT_BREAK = "/dojo/limit_break",
        DOJO_TRAINING_ASSIGN = "/dojo/training/assign",
        DOJO_TRAINING_FOOD_PURCHASE = "/dojo/training/food/purchase",
        DOJO_TRAINING_MOKUJIN_PURCHASE = "/dojo/training/mokujin/purchase",
        DOJO_TRAINING_NOTIFY = "/dojo/training/notify",
        DOJO_TRAINING_RESULT = "/dojo/training/result",
        DOJO_TRAINING_SUPPLY = "/dojo/training/supply";

    public const string GACHA_BUTTON_DRAW = "/gacha/button/draw",
        GACHA_DECK_LIST = "/gacha/deck/list",
        GACHA_LIST = "/gacha/list",
        GACHA_STEP_UP_BUTTON_DRAW = "/gacha/step_up_button/draw";

    public const string HOME_GUEST = "/home/guest",
        HOME_INFO = "/home/info";

    public const string ITEM_PIECE_SELL = "/item/piece/sell",
        ITEM_PIECE_SELL_ALL = "/item/piece/sell_all",
        ITEM_SELL = "/item/sell",
        ITEM_SELL_ALL = "/item/sell_all";

    public const string MAINTENANCE_STATUS = "/maintenance/status";

    public const string MISSION_LIST = "/mission/list",
        MISSION_NOTIFY = "/mission/notify",
        MISSION_RECEIVE = "/mission/receive";

    public const string PARTY_LATEST = "/party/latest",
        PARTY_NAME_VALIDATE = "/party/name/validate",
        PARTY_SUMMARY = "/party/summary",
        PARTY_UPDATE = "/party/update";

    public const string PLAYER_ACCESSORY_LIST = "/player/accessory/list",
        PLAYER_ACCESSORY_LOCK = "/player/accessory/lock",
        PLAYER_ARMOR_LIST = "/player/armor/list",
        PLAYER_ARMOR_LOCK = "/player/armor/lock",
        PLAYER_BILLING_MONTHLY = "/player/billing/monthly",
        PLAYER_CHARACTER_LIST = "/player/character/list",
        PLAYER_COMMENT_UPDATE = "/player/comment/update",
        PLAYER_CREATE = "/player/create",
        PLAYER_DETAIL = "/player/detail",
        PLAYER_EQUIPMENT_COUNT = "/player/equipment/count",
        PLAYER_FAVORITE_UPDATE = "/player/favorite/update",
        PLAYER_FORMATION_LIST = "/player/formation/list",
        PLAYER_INFO = "/player/info",
        PLAYER_ITEM_LIST = "/player/item/list",
        PLAYER_LINK = "/player/link",
        PLAYER_LOGIN = "/player/login",
        PLAYER_NICKNAME_UPDATE = "/player/nickname/update",
        PLAYER_SKILL_INHERITABLE_LIST = "/player/skill/inheritable/list",
        PLAYER_STYLE_EPISODE_CLEAR = "/player/style/episode/clear",
        PLAYER_STYLE_EPISODE_LIST = "/player/style/episode/list",
        PLAYER_STYLE_LIST = "/player/style/list",
        PLAYER_SUMMARY = "/player/summary",
        PLAYER_WEAPON_LIST = "/player/weapon/list",
        PLAYER_WEAPON_LOCK = "/player/weapon/lock";

    public const string PRESENT_BOX_LIST = "/present_box/list",
        PRESENT_BOX_OPEN = "/present_box/open";

    public const string QUEST_ATTACK = "/quest/attack",
        QUEST_CREATE = "/quest/create",
        QUEST_DAILY_CLEAR_LIMIT_OVERFLOW = "/quest/daily/clear_limit/overflow",
        QUEST_DAILY_UNLOCK = "/quest/daily/unlock",
        QUEST_INFO = "/quest/info",
        QUEST_RESUME = "/quest/resume",
        QUEST_RETIRE = "/quest/retire",
        QUEST_STATUS = "/quest/status",
        QUEST_STORY_CLEAR = "/quest/story/clear",
        QUEST_TRIAL_INFO = "/quest/trial/info";

    public const string SHOP_BAG_PURCHASE = "/shop/bag/purchase",
        SHOP_DAILY_PRODUCT_LIST = "/shop/daily/product/list",
        SHOP_DAILY_PRODUCT_PURCHASE = "/shop/daily/product/purchase",
        SHOP_DAILY_PRODUCT_REFRESH = "/shop/daily/product/refresh",
        SHOP_EVENT_PRODUCT_LIST = "/shop/event/product/list",
        SHOP_EVENT_PRODUCT_PURCHASE = "/shop/event/product/purchase",
        SHOP_JEWEL_PRODUCT_CHECK = "/shop/jewel/product/check",
        SHOP_JEWEL_PRODUCT_LIST = "/shop/jewel/product/list",
        SHOP_JEWEL_PRODUCT_VERIFY = "/shop/jewel/product/verify",
        SHOP_JEWEL_PURCHASE_SESSION_PUBLISH = "/shop/jewel/purchase/session/publish",
        SHOP_JEWEL_PURCHASE_SESSION_START = "/shop/jewel/purchase/session/start",
        SHOP_SPECIAL_PRODUCT_LIST = "/shop/special/product/list",
        SHOP_SPECIAL_PRODUCT_PURCHASE = "/shop/special/product/purchase",
        SHOP_STAMINA_ITEM = "/shop/stamina/item",
        SHOP_STAMINA_PURCHASE = "/shop/stamina/purchase",
        SHOP_WEEKLY_PRODUCT_LIST = "/shop/weekly/product/list",
        SHOP_WEEKLY_PRODUCT_PURCHASE = "/shop/weekly/product/purchase";

    public const string STATUS = "/status";

    public const string TUTORIAL_QUEST_ATTACK = "/tutorial/quest/attack",
        TUTORIAL_QUEST_CREATE = "/tutorial/quest/create";
}
