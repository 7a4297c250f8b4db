using None = Orvane.Model.Api.EmptyJSON;

namespace Orvane.Model.Api;

/// <summary>A call of the game server: where it is answered, the body that it takes, and the record that answers it.</summary>
public sealed record ApiPath<TBody, TReply>(string Text)
    where TBody : class
    where TReply : class
{
    public override string ToString() => Text;

    /// <summary>For whoever needs the address alone.</summary>
    public static implicit operator string(ApiPath<TBody, TReply> path) => path.Text;
}

/// <summary>Every call of the game server in one line. A field has the name of its path.</summary>
public static class ApiPath
{
    /// <summary>All account calls begin so.</summary>
    public const string AUTH = "/auth/";

    public static readonly ApiPath<FacebookCodeLinkRequest, None> AUTH_FACEBOOK_LINK = new("/auth/facebook/link");
    public static readonly ApiPath<FacebookCodeSigninRequest, SigninResponse> AUTH_FACEBOOK_SIGNIN = new("/auth/facebook/signin");
    public static readonly ApiPath<None, None> AUTH_FACEBOOK_UNLINK = new("/auth/facebook/unlink");
    public static readonly ApiPath<GameCenterVerifyInfoLinkRequest, None> AUTH_GAME_CENTER_LINK = new("/auth/game_center/link");
    public static readonly ApiPath<GameCenterVerifyInfoSigninRequest, SigninResponse> AUTH_GAME_CENTER_SIGNIN = new(
        "/auth/game_center/signin"
    );
    public static readonly ApiPath<None, None> AUTH_GAME_CENTER_UNLINK = new("/auth/game_center/unlink");
    public static readonly ApiPath<GoogleTokenLinkRequest, None> AUTH_GOOGLE_PLAY_LINK = new("/auth/google_play/link");
    public static readonly ApiPath<GoogleTokenSigninRequest, SigninResponse> AUTH_GOOGLE_PLAY_SIGNIN = new("/auth/google_play/signin");
    public static readonly ApiPath<None, None> AUTH_GOOGLE_PLAY_UNLINK = new("/auth/google_play/unlink");
    public static readonly ApiPath<None, LinkedResponse> AUTH_LINKED = new("/auth/linked");
    public static readonly ApiPath<None, SigninResponse> AUTH_SIGNIN = new("/auth/signin");
    public static readonly ApiPath<None, None> AUTH_SIGNUP = new("/auth/signup");

    public static readonly ApiPath<EquipmentEnhanceRequest, ArmorEnhanceResult> BLACKSMITH_ARMOR_ENHANCE = new("/blacksmith/armor/enhance");
    public static readonly ApiPath<EquipmentEvolveRequest, ArmorEvolveResult> BLACKSMITH_ARMOR_EVOLVE = new("/blacksmith/armor/evolve");
    public static readonly ApiPath<EquipmentSellRequest, None> BLACKSMITH_SELL = new("/blacksmith/sell");
    public static readonly ApiPath<SynthesisRequest, None> BLACKSMITH_SYNTHESIZE = new("/blacksmith/synthesize");
    public static readonly ApiPath<EquipmentEnhanceRequest, WeaponEnhanceResult> BLACKSMITH_WEAPON_ENHANCE = new(
        "/blacksmith/weapon/enhance"
    );
    public static readonly ApiPath<EquipmentEvolveRequest, WeaponEvolveResult> BLACKSMITH_WEAPON_EVOLVE = new("/blacksmith/weapon/evolve");

    public static readonly ApiPath<CreateQuestRequest, CreatedQuest> DEBUG_QUEST_CREATE = new("/debug/quest/create");

    public static readonly ApiPath<StyleLevelRequest, StyleEnhanceResult> DOJO_ENHANCE = new("/dojo/enhance");
    public static readonly ApiPath<ExpeditionRequest, ExpeditionResult> DOJO_EXPEDITION_COMPLETE = new("/dojo/expedition/complete");
    public static readonly ApiPath<None, ExpeditionList> DOJO_EXPEDITION_LIST = new("/dojo/expedition/list");
    public static readonly ApiPath<None, NotifyResult> DOJO_EXPEDITION_NOTIFY = new("/dojo/expedition/notify");
    public static readonly ApiPath<ExpeditionReturnRequest, ExpeditionResult> DOJO_EXPEDITION_RETURN = new("/dojo/expedition/return");
    public static readonly ApiPath<ExpeditionStartRequest, None> DOJO_EXPEDITION_START = new("/dojo/expedition/start");
    public static readonly ApiPath<StyleSkillRequest, None> DOJO_KAKUSEI = new("/dojo/kakusei");
    public static readonly ApiPath<StyleLimitRequest, None> DOJO_LIMIT_BREAK = new("/dojo/limit_break");
    public static readonly ApiPath<TrainingAssignRequest, None> DOJO_TRAINING_ASSIGN = new("/dojo/training/assign");
    public static readonly ApiPath<ItemAmountRequest, None> DOJO_TRAINING_FOOD_PURCHASE = new("/dojo/training/food/purchase");
    public static readonly ApiPath<None, TrainingStateResult> DOJO_TRAINING_MOKUJIN_PURCHASE = new("/dojo/training/mokujin/purchase");
    public static readonly ApiPath<None, NotifyResult> DOJO_TRAINING_NOTIFY = new("/dojo/training/notify");
    public static readonly ApiPath<None, TrainingResult> DOJO_TRAINING_RESULT = new("/dojo/training/result");
    public static readonly ApiPath<TrainingSupplyRequest, TrainingStateResult> DOJO_TRAINING_SUPPLY = new("/dojo/training/supply");

    public static readonly ApiPath<DrawGachaButtonRequest, GachaButtonResultList> GACHA_BUTTON_DRAW = new("/gacha/button/draw");
    public static readonly ApiPath<GachaDeckRequest, GachaDeckList> GACHA_DECK_LIST = new("/gacha/deck/list");
    public static readonly ApiPath<None, GachaList> GACHA_LIST = new("/gacha/list");
    public static readonly ApiPath<DrawGachaStepUpButtonRequest, GachaButtonResultList> GACHA_STEP_UP_BUTTON_DRAW = new(
        "/gacha/step_up_button/draw"
    );

    public static readonly ApiPath<None, HomeGuestResult> HOME_GUEST = new("/home/guest");
    public static readonly ApiPath<None, HomeResult> HOME_INFO = new("/home/info");

    public static readonly ApiPath<ItemSellRequest, ItemRefs> ITEM_PIECE_SELL = new("/item/piece/sell");
    public static readonly ApiPath<ItemSellAllRequest, ItemRefs> ITEM_PIECE_SELL_ALL = new("/item/piece/sell_all");
    public static readonly ApiPath<ItemSellRequest, ItemSellResult> ITEM_SELL = new("/item/sell");
    public static readonly ApiPath<ItemSellAllRequest, ItemSellResult> ITEM_SELL_ALL = new("/item/sell_all");

    public static readonly ApiPath<None, MaintenanceStatusResult> MAINTENANCE_STATUS = new("/maintenance/status");

    public static readonly ApiPath<None, MissionList> MISSION_LIST = new("/mission/list");
    public static readonly ApiPath<None, NotifyResult> MISSION_NOTIFY = new("/mission/notify");
    public static readonly ApiPath<MissionReceiveRequest, MissionReceiveResult> MISSION_RECEIVE = new("/mission/receive");

    public static readonly ApiPath<None, LatestParty> PARTY_LATEST = new("/party/latest");
    public static readonly ApiPath<PartyNameRequest, None> PARTY_NAME_VALIDATE = new("/party/name/validate");
    public static readonly ApiPath<None, Parties> PARTY_SUMMARY = new("/party/summary");
    public static readonly ApiPath<PartyUpdateRequest, Party> PARTY_UPDATE = new("/party/update");

    public static readonly ApiPath<None, Accessories> PLAYER_ACCESSORY_LIST = new("/player/accessory/list");
    public static readonly ApiPath<LockRequest, Accessories> PLAYER_ACCESSORY_LOCK = new("/player/accessory/lock");
    public static readonly ApiPath<None, Armors> PLAYER_ARMOR_LIST = new("/player/armor/list");
    public static readonly ApiPath<LockRequest, Armors> PLAYER_ARMOR_LOCK = new("/player/armor/lock");
    public static readonly ApiPath<None, MonthlyBillingResult> PLAYER_BILLING_MONTHLY = new("/player/billing/monthly");
    public static readonly ApiPath<None, CharacterDetails> PLAYER_CHARACTER_LIST = new("/player/character/list");
    public static readonly ApiPath<CommentRequest, None> PLAYER_COMMENT_UPDATE = new("/player/comment/update");
    public static readonly ApiPath<PlayerCreateRequest, PlayerCreateResult> PLAYER_CREATE = new("/player/create");
    public static readonly ApiPath<None, PlayerDetailResult> PLAYER_DETAIL = new("/player/detail");
    public static readonly ApiPath<None, EquipmentBag> PLAYER_EQUIPMENT_COUNT = new("/player/equipment/count");
    public static readonly ApiPath<FavoriteRequest, None> PLAYER_FAVORITE_UPDATE = new("/player/favorite/update");
    public static readonly ApiPath<None, Formations> PLAYER_FORMATION_LIST = new("/player/formation/list");
    public static readonly ApiPath<None, PlayerStatus> PLAYER_INFO = new("/player/info");
    public static readonly ApiPath<None, ItemRefs> PLAYER_ITEM_LIST = new("/player/item/list");
    public static readonly ApiPath<None, None> PLAYER_LINK = new("/player/link");
    public static readonly ApiPath<PlayerLoginRequest, None> PLAYER_LOGIN = new("/player/login");
    public static readonly ApiPath<PlayerNickName, None> PLAYER_NICKNAME_UPDATE = new("/player/nickname/update");
    public static readonly ApiPath<InheritableSkillRequest, SkillRefs> PLAYER_SKILL_INHERITABLE_LIST = new(
        "/player/skill/inheritable/list"
    );
    public static readonly ApiPath<StyleEpisodeRequest, StyleEpisodeResult> PLAYER_STYLE_EPISODE_CLEAR = new("/player/style/episode/clear");
    public static readonly ApiPath<None, StyleEpisodeList> PLAYER_STYLE_EPISODE_LIST = new("/player/style/episode/list");
    public static readonly ApiPath<None, StyleDetails> PLAYER_STYLE_LIST = new("/player/style/list");
    public static readonly ApiPath<None, PlayerSummary> PLAYER_SUMMARY = new("/player/summary");
    public static readonly ApiPath<None, Weapons> PLAYER_WEAPON_LIST = new("/player/weapon/list");
    public static readonly ApiPath<LockRequest, Weapons> PLAYER_WEAPON_LOCK = new("/player/weapon/lock");

    public static readonly ApiPath<PresentFilterRequest, PresentBoxList> PRESENT_BOX_LIST = new("/present_box/list");
    public static readonly ApiPath<PresentOpenRequest, PresentBoxOpenResult> PRESENT_BOX_OPEN = new("/present_box/open");

    public static readonly ApiPath<BattleRequestCommandList, AttackQuest> QUEST_ATTACK = new("/quest/attack");
    public static readonly ApiPath<CreateQuestRequest, CreatedQuest> QUEST_CREATE = new("/quest/create");
    public static readonly ApiPath<AreaRequest, DailyAreaInfo> QUEST_DAILY_CLEAR_LIMIT_OVERFLOW = new("/quest/daily/clear_limit/overflow");
    public static readonly ApiPath<AreaRequest, DailyAreaInfo> QUEST_DAILY_UNLOCK = new("/quest/daily/unlock");
    public static readonly ApiPath<None, QuestInfoResult> QUEST_INFO = new("/quest/info");
    public static readonly ApiPath<None, QuestResumeResult> QUEST_RESUME = new("/quest/resume");
    public static readonly ApiPath<None, QuestRetireResult> QUEST_RETIRE = new("/quest/retire");
    public static readonly ApiPath<None, CreatedQuest> QUEST_STATUS = new("/quest/status");
    public static readonly ApiPath<QuestRequest, QuestResult> QUEST_STORY_CLEAR = new("/quest/story/clear");
    public static readonly ApiPath<AreaRequest, TrialInfoResult> QUEST_TRIAL_INFO = new("/quest/trial/info");

    public static readonly ApiPath<BagRequest, BagShopPurchaseResult> SHOP_BAG_PURCHASE = new("/shop/bag/purchase");
    public static readonly ApiPath<ShopRequest, DailyShopListResult> SHOP_DAILY_PRODUCT_LIST = new("/shop/daily/product/list");
    public static readonly ApiPath<ProductRequest, DailyShopPurchaseResult> SHOP_DAILY_PRODUCT_PURCHASE = new(
        "/shop/daily/product/purchase"
    );
    public static readonly ApiPath<None, DailyShopRefreshResult> SHOP_DAILY_PRODUCT_REFRESH = new("/shop/daily/product/refresh");
    public static readonly ApiPath<ShopRequest, EventShopListResult> SHOP_EVENT_PRODUCT_LIST = new("/shop/event/product/list");
    public static readonly ApiPath<ExchangeRequest, EventShopPurchaseResult> SHOP_EVENT_PRODUCT_PURCHASE = new(
        "/shop/event/product/purchase"
    );
    public static readonly ApiPath<ProductRequest, None> SHOP_JEWEL_PRODUCT_CHECK = new("/shop/jewel/product/check");
    public static readonly ApiPath<ShopRequest, ShopProductList> SHOP_JEWEL_PRODUCT_LIST = new("/shop/jewel/product/list");
    public static readonly ApiPath<JewelShopPurchaseRequest, ShopPurchaseResult> SHOP_JEWEL_PRODUCT_VERIFY = new(
        "/shop/jewel/product/verify"
    );
    public static readonly ApiPath<JewelPurchaseSessionPublishRequest, None> SHOP_JEWEL_PURCHASE_SESSION_PUBLISH = new(
        "/shop/jewel/purchase/session/publish"
    );
    public static readonly ApiPath<None, JewelPurchaseSessionStartResult> SHOP_JEWEL_PURCHASE_SESSION_START = new(
        "/shop/jewel/purchase/session/start"
    );
    public static readonly ApiPath<ShopRequest, ShopProductList> SHOP_SPECIAL_PRODUCT_LIST = new("/shop/special/product/list");
    public static readonly ApiPath<ProductRequest, ShopPurchaseResult> SHOP_SPECIAL_PRODUCT_PURCHASE = new(
        "/shop/special/product/purchase"
    );
    public static readonly ApiPath<ItemAmountRequest, ConsumeStaminaPotionResult> SHOP_STAMINA_ITEM = new("/shop/stamina/item");
    public static readonly ApiPath<None, PlayerStatus> SHOP_STAMINA_PURCHASE = new("/shop/stamina/purchase");
    public static readonly ApiPath<ShopRequest, ShopProductList> SHOP_WEEKLY_PRODUCT_LIST = new("/shop/weekly/product/list");
    public static readonly ApiPath<ProductRequest, ShopPurchaseResult> SHOP_WEEKLY_PRODUCT_PURCHASE = new("/shop/weekly/product/purchase");

    public static readonly ApiPath<None, StatusResult> STATUS = new("/status");

    public static readonly ApiPath<TutorialBattleRequestCommandList, AttackQuest> TUTORIAL_QUEST_ATTACK = new("/tutorial/quest/attack");
    public static readonly ApiPath<None, StatusBattle> TUTORIAL_QUEST_CREATE = new("/tutorial/quest/create");
}
