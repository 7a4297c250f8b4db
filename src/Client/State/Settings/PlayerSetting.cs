namespace Orvane;

/// <summary>What the player has chosen on this device, and what was already shown. Each part is read once and saves itself.</summary>
public sealed class PlayerSetting
{
    UnlockMigration? unlockMigration;
    UnlockSetting? unlockSetting;
    AudioSetting? audioSetting;
    PushNotificationSetting? pushNotificationSetting;
    DramaSetting? dramaSetting;
    BattleSetting? battleSetting;
    HelpSetting? helpSetting;
    OutGameSetting? outGameSetting;
    EventAreaSetting? eventAreaSetting;
    BattleFesDisplayed? battleFesDisplayed;
    UnseenStories? unseenStories;
    UnseenDraw? unseenDraw;
    UnseenBonuses? unseenBonuses;
    UnsentParties? unsentParties;

    public static PlayerSetting I { get; private set; } = new();

    /// <summary>Whose are the parts that belong to a player.</summary>
    public long PlayerId
    {
        get;
        set
        {
            if (field != value)
                (field, unseenStories, unseenDraw, unseenBonuses, unsentParties) = (value, null, null, null, null);
        }
    }

    public UnlockMigration UnlockMigration => unlockMigration ??= new();
    public UnlockSetting UnlockSetting => unlockSetting ??= UnlockSetting.Load();
    public AudioSetting AudioSetting => audioSetting ??= new();
    public PushNotificationSetting PushNotificationSetting => pushNotificationSetting ??= new();
    public DramaSetting DramaSetting => dramaSetting ??= new();
    public BattleSetting BattleSetting => battleSetting ??= new();
    public HelpSetting HelpSetting => helpSetting ??= HelpSetting.Load();
    public OutGameSetting OutGameSetting => outGameSetting ??= new();
    public EventAreaSetting EventAreaSetting => eventAreaSetting ??= EventAreaSetting.Load();
    public BattleFesDisplayed BattleFesDisplayed => battleFesDisplayed ??= BattleFesDisplayed.Load();
    public UnseenStories UnseenStories => unseenStories ??= UnseenStories.Load(PlayerId);
    public UnseenDraw UnseenDraw => unseenDraw ??= UnseenDraw.Load(PlayerId);
    public UnseenBonuses UnseenBonuses => unseenBonuses ??= UnseenBonuses.Load(PlayerId);
    public UnsentParties UnsentParties => unsentParties ??= UnsentParties.Load(PlayerId);

    /// <summary>At the start of the process, and when a test starts the client again.</summary>
    internal static void Initialize() => I = new();
}

/// <summary>The options of the menus; there are none so far.</summary>
public sealed class OutGameSetting;
