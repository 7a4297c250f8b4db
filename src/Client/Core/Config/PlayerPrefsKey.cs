/*
 * Keeps the string keys of the client's locally stored settings and state in one place, so that
 * code which writes an entry and code which reads it can share one spelling. The values all
 * differ, and a new one must too, or two settings would overwrite each other. Changing a value
 * leaves entries saved under the old key unread on devices that already hold them; renaming a
 * constant does not touch stored data.
 */
namespace Orvane;

/// <summary>The preference keys of the client's local state.</summary>
public static class PlayerPrefsKey
{
    public const string DEVICE_ID = "device_id";
    public const string TOKEN = "token";
    public const string TOKEN_EXPIRATION = "token_expiration";
    public const string PLAYER_COMMON = "player_common";
    public const string BGM_VOLUME = "bgm_volume";
    public const string SE_VOLUME = "se_volume";
    public const string VOICE_VOLUME = "voice_volume";
    public const string AUTO_MESSAGE = "auto_message";
    public const string AUTO_BATTLE = "auto_battle";
    /// <summary>
    /// The stored key carries a prefix that the constant lacks, so a search for one does not find
    /// the other.
    /// </summary>
    public const string DOUBLE_SPEED = "battle_double_speed";
    public const string SORT_FILTER = "sort_filter_setting";
    public const string PLAYER_BIRTH = "player_birth";
    public const string TUTORIAL_SEQUENCE = "tutorial_sequence";
    public const string PUSH_NOTIFICATION_ON = "push_notification_on";
    public const string PUSH_NOTIFICATION_STAMINA = "push_notification_stamina";
    public const string PUSH_NOTIFICATION_ENERGY = "push_notification_energy";
    public const string PUSH_NOTIFICATION_EXPEDITION = "push_notification_expedition";
    public const string PUSH_NOTIFICATION_NOTICE = "push_notification_notice";
    public const string ASSETBUNDLE_VERSION = "assetbundle_version";
    public const string PURCHASE_SESSION_ID = "purchase_session_id";
    public const string REVIEWED_STATE = "reviewed_state";
    public const string DOJO_REMINDERS = "dojo_reminders";
    public const string UNLOCK_SETTINGS = "unlock_settings";
    public const string EXPEDITION_KNOWN_STAGE = "expedition_known_stage";
    public const string EXPEDITION_PARTIES = "expedition_parties";
    public const string PLAY_DAILY_GACHA_STATE = "play_daily_gacha_state";
    public const string RECENTLY_GACHA_DICTIONARY = "recently_gacha_dictionary";
    public const string BATTLE_TIPS = "battle_tips";
    public const string TERMS_OF_SERVICE_AGREED = "terms_of_service_agreed";
    public const string HELP_SETTINGS = "help_settings";
    public const string MASTER_VERSION = "master_version";
    /// <summary>
    /// The stored key shares no word with the constant's name. It is the string that finds a saved
    /// entry, so bringing the two into line would lose the value already stored under it.
    /// </summary>
    public const string LATEST_PARTY_INDEX = "out_game_setting";
    public const string PLAYER_INHERITATION = "player_inheritation";
    public const string EVENT_AREA_SETTING = "event_area_setting";
    public const string LATEST_LOGIN_DATE = "latest_login_date";
    public const string UNLOCK_MIGRATION = "unlock_migration";
    public const string BATTLE_FES_DISPLAYED = "battle_fes_displayed";
    public const string UNSEEN_STORIES = "unseen_stories";
    public const string UNSEEN_DRAW = "unseen_draw";
    public const string UNSEEN_BONUSES = "unseen_bonuses";
    public const string UNSENT_PARTIES = "unsent_parties";
}
