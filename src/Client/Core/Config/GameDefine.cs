/*
 * Holds which servers the game talks to, along with device details, pinned keys and page
 * addresses. Load turns GameSettings into presets and keys and picks an environment through
 * SetEnvironment; GameServerUrl then follows that environment unless a redirect overrides it.
 * IsOwnPage compares scheme and authority with the current information host and the hosts in the
 * settings.
 */
namespace Orvane;

/// <summary>The server environments, device information and the pinned server keys.</summary>
public static class GameDefine
{
    public readonly record struct EnvironmentSet(
        string name,
        string gameServerHost,
        string assetServerHost,
        string informationServerHost,
        bool skipAuth
    );

    public const int StaminaRecovoringTime = Model.Stamina.SECONDS_PER_POINT;
    public const int ChangeDayDateTimeHour = SystemDefine.CHANGE_IN_THE_DATA_HOUR;
    public const string ENVIRONMENT_NAME_PREFS_KEY = "orvane.GameServerSettings.Environment";
    const string PACKAGE = "jp.kelvo.orvane";

    static byte[][] pinnedKeys = [];

    public static Dictionary<string, EnvironmentSet> PresetEnvironments { get; private set; } = [];
    public static EnvironmentSet Environment { get; private set; }

    /// <summary>The base URL of the last redirect; empty at start.</summary>
    public static string OverrideGameServerUrl { get; set; } = "";
    /// <summary>
    /// The override wins until it is emptied, which Load does.
    /// </summary>
    public static string GameServerUrl => OverrideGameServerUrl != "" ? OverrideGameServerUrl : Environment.gameServerHost;

    public static string AdvertisingId { get; private set; } = "00000000-0000-0000-0000-000000000000";
    public static bool TrackingEnabled { get; private set; }
    public static string DeviceModel { get; } = $"{Machine.Model} {Machine.OperatingSystem}";

    /// <summary>
    /// Runs after the field initialisers and before the first use of a static member, so
    /// GameSettings must be available by then. Reading a constant does not trigger it.
    /// </summary>
    static GameDefine() => Load();

    /// <summary>Reads GameSettings. Call it again after they have changed.</summary>
    public static void Load()
    {
        var settings = GameSettings.I;
        EnvironmentSet[] presets =
        [
            new("production", settings.gameServerHost, settings.assetServerHost, settings.informationServerHost, false),
        ];
        // Text that is not valid base64 throws here, before PresetEnvironments and Environment
        // change; during the static constructor that leaves the class unusable.
        pinnedKeys = [.. settings.pinnedKeys.Select(Convert.FromBase64String)];
        PresetEnvironments = presets.ToDictionary(preset => preset.name);
        OverrideGameServerUrl = "";
        // An unknown name falls back to the production preset.
        SetEnvironment(PresetEnvironments.GetValueOrDefault(settings.InitialEnvironment, presets[0]));
    }

    /// <summary>
    /// Leaves OverrideGameServerUrl alone, so a redirect stays in force after a switch.
    /// </summary>
    public static void SetEnvironment(EnvironmentSet environment)
    {
        Environment = environment;
        Preferences.Application.SetString(ENVIRONMENT_NAME_PREFS_KEY, environment.name);
    }

    public static void SetAdvertisingInfo(string id, bool trackingEnabled) => (AdvertisingId, TrackingEnabled) = (id, trackingEnabled);

    /// <summary>
    /// Compares whole keys byte by byte, length included; with no pinned keys the answer is false.
    /// </summary>
    public static bool IsWhitePublicKey(ReadOnlySpan<byte> bytes)
    {
        foreach (var key in pinnedKeys)
            if (bytes.SequenceEqual(key))
                return true;
        return false;
    }

    /// <summary>
    /// The path brings its own slash, so storeHost has to end without one.
    /// </summary>
    public static string GetStoreUrl() => $"{GameSettings.I.storeHost}/store/apps/details?id={PACKAGE}";

    /// <summary>Shows the store's page in the game. Set at start-up, since it needs screens.</summary>
    public static Action OpenStore { get; set; } = () => { };

    public static string GetPrivacyPolicyServerUrl() => $"{GameSettings.I.privacyHost}/privacy/";

    public static string GetInquiryUrl() => $"{GameSettings.I.supportHost}/main.php?la=ja&id=orvane";

    /// <summary>Whether the page is on one of the hosts in the settings; only those may be shown.</summary>
    public static bool IsOwnPage(Uri address) =>
        new[] { Environment.informationServerHost, GameSettings.I.storeHost, GameSettings.I.privacyHost, GameSettings.I.supportHost }.Any(
            host =>
                Uri.TryCreate(host, UriKind.Absolute, out var own)
                && own.GetLeftPart(UriPartial.Authority) == address.GetLeftPart(UriPartial.Authority)
        );
}
