using Engine;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Server;
using Orvane.Server.Switches;
using Orvane.Title;

namespace Orvane.Game;

/// <summary>
/// Who a script plays: "new", "middle" or "rich", written straight into the server and the device; or "none", a device on which
/// the game has never run. All are past the tutorial unless an option asks for it.
/// </summary>
sealed class StartingPlayer
{
    const string DEVICE_SECRET = "the device of a prepared player";

    const string AT_TITLE = "at-title",
        HELP_UNSEEN = "help-unseen",
        UNLOCKS_UNSEEN = "unlocks-unseen",
        EVENTS_UNSEEN = "events-unseen",
        BASE_DOWNLOAD = "base-download",
        LOGIN_BONUS = "login-bonus",
        WHOLE_TUTORIAL = "tutorial",
        TUTORIAL = "tutorial=",
        DAY = "day=";

    static readonly string[] flags = [AT_TITLE, HELP_UNSEEN, UNLOCKS_UNSEEN, EVENTS_UNSEEN, BASE_DOWNLOAD, LOGIN_BONUS, WHOLE_TUTORIAL];

    readonly string name;
    readonly string[] options;

    /// <param name="words">The player's name, then options.</param>
    public StartingPlayer(string[] words)
    {
        (name, options) = (words[0], words[1..]);
        foreach (string option in options)
            if (option.StartsWith(TUTORIAL))
                Tutorial = int.Parse(option[TUTORIAL.Length..]);
            else if (option.StartsWith(DAY))
                Day = ScriptClock.Read(option[DAY.Length..]);
            else if (!flags.Contains(option))
                throw new FormatException(
                    $"A player has no option \"{option}\". Options: {string.Join(", ", flags)}, {TUTORIAL}N, {DAY}2026-04-17T23:50."
                );
    }

    /// <summary>The tutorial step to start at.</summary>
    public int? Tutorial { get; }

    /// <summary>When the player starts, for scripts that take something for granted about the day.</summary>
    public DateTime? Day { get; }

    public bool StaysAtTitle => name == "none" || Tutorial != null || options.Contains(WHOLE_TUTORIAL) || options.Contains(AT_TITLE);

    /// <summary>Runs before the client starts.</summary>
    public void Prepare(GameServer server)
    {
        if (!options.Contains(WHOLE_TUTORIAL))
            Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)TutorialConstant.Sequence.END);
        if (name == "none")
            return;
        // The server knows a preset player already, so the client would not begin the tutorial by itself.
        if (options.Contains(WHOLE_TUTORIAL))
            Preferences.Player.SetInt(PlayerPrefsKey.TUTORIAL_SEQUENCE, (int)TutorialConstant.Sequence.CREATE);
        server.Switches.LatestAccount = server.Accounts.SignUp(DEVICE_SECRET);
        ScriptedGame.Await(() => server.Act(call => Presets.Load(call, name)));
        if (options.Contains(LOGIN_BONUS))
            ScriptedGame.Await(() => server.Act(call => call.Player.Logins.LastDay = 0));

        Preferences.Player.SetString(PlayerPrefsKey.DEVICE_ID, DEVICE_SECRET);
        PlayerAction.SavePlayer(new Player { PlayerId = server.Switches.LatestAccount });
        LocalNotification.NotificationSender.SetPermitted(true);
        Preferences.Player.SetBool(PlayerPrefsKey.PLAYER_INHERITATION, true);
        Preferences.Player.SetBool(PlayerPrefsKey.TERMS_OF_SERVICE_AGREED, true);
        if (!options.Contains(HELP_UNSEEN))
        {
            new HelpSetting { DisplayedHelpIds = [.. server.World.Array<ScreenInHelp>().Select(help => help.id)] }.Save();
            new BattleSetting { Tips = ~0 }.SaveTips();
        }
        UnlockFeatures(server);
        if (name != "new" && !options.Contains(EVENTS_UNSEEN))
            MarkEventsSeen(server);

        var game = ScriptedGame.Current;
        var versions = server.World.Versions;
        FillCache(Published(game.Published, "masterdata", versions.MasterVersion), "masterdata", _ => true);
        FillCache(Published(game.Assets, versions.AssetsVersion), "Android", options.Contains(BASE_DOWNLOAD) ? IsBase : _ => true);

        static string Published(params string[] path) => Path.Combine([path[0], "AssetBundles", "Android", .. path[1..]]);
    }

    void UnlockFeatures(GameServer server)
    {
        var cleared = ScriptedGame.Await(server.Peek)!.Quests.Cleared;
        var unlocks = new UnlockSetting();
        foreach (var row in server.World.Array<Unlock>().Where(row => cleared.ContainsKey(row.trigger_quest_id)))
            unlocks.Unlock(row.feature_to_unlock);
        if (!options.Contains(UNLOCKS_UNSEEN))
            unlocks.MigrateUnlocked();
        unlocks.Save();
    }

    /// <summary>The events that run now and this week's festival are not presented on the map.</summary>
    static void MarkEventsSeen(GameServer server)
    {
        const int WEEK = 7 * 86400;
        int now = server.Clock.Now;
        var areas = server.World.Array<Area>().Where(area => area.start_at <= now).ToLookup(area => area.quest_category, area => area.id);
        new EventAreaSetting { DisplayedAreaIds = [.. areas[QuestCategory.Event]] }.Save();
        new BattleFesDisplayed
        {
            DisplayedAreas = [.. areas[QuestCategory.BattleFes].Select(id => new BattleFesDisplayed.Pair(id, now + WEEK))],
        }.Save();
    }

    static bool IsBase(string bundle) =>
        AssetBundleManager.ForcePreDownloadAssetBundleNames.Contains(bundle)
        || !AssetBundleManager.AdditionalAssetBundleNamePatterns.Any(pattern => pattern.IsMatch(bundle));

    /// <summary>Links the published bundles into the cache instead of downloading them.</summary>
    static void FillCache(string folder, string manifestName, Func<string, bool> isWanted)
    {
        var bundle = new Bundle(manifestName, File.ReadAllBytes(Path.Combine(folder, manifestName)));
        var manifest = bundle.Load().OfType<BundleManifest>().Single();
        foreach (string name in manifest.Names.Where(isWanted))
            BundleCache.Current.Link(name, manifest.HashOf(name), Path.Combine(folder, name));
    }
}
