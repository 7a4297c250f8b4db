using System.Globalization;
using Engine;
using Orvane.Model.ServerData;

namespace Orvane.Game;

/// <summary>Where the game's content lies, and the player's files.</summary>
static class Places
{
    /// <summary>The folder of downloaded bundles, in the cache.</summary>
    public const string BUNDLES = "bundles";

    const string MADE = "made";

    /// <summary>A Wednesday, the first day of a season.</summary>
    public const string UsualDay = "2026-04-01";
    static readonly Dictionary<string, string> contents = [];

    /// <summary>The player's files, when the command line names no other place.</summary>
    public static string Player =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            "Orvane"
        );

    /// <summary>The root of the sources; null for a program that was copied elsewhere.</summary>
    public static string? Repository { get; } = FindRepository();

    /// <summary>The content for today.</summary>
    public static string Made => field ??= MakeContent(MADE, "--day", Today);

    /// <summary>Brings it up to date when another day has come.</summary>
    public static void Remake() => MakeContent(MADE, "--day", Today);

    static string Today => $"{Season.DayAt(Time.DeviceUtcNow.ToLocalTime()):yyyy-MM-dd}";

    /// <summary>The content for the day on which most scripts play. Its assets are the same on all days.</summary>
    public static string MadeForScripts => field ??= MakeContent(Path.Combine("made", "test"), "--day", UsualDay);

    /// <summary>The content that a player in this time zone would have at this time.</summary>
    public static string ContentOn(DateTime time)
    {
        string edition = $"{Season.EditionAt(time):yyyy-MM-dd}",
            name = $"{edition} {TimeZoneInfo.Local.Id.Replace('/', ' ')}";
        if (!contents.TryGetValue(name, out string? folder))
            contents[name] = folder = MakeContent(Path.Combine("made", "days", name), "--day", edition, "--assets", MadeForScripts);
        return folder;
    }

    /// <summary>Points the client at a player's files.</summary>
    /// <param name="device">Devices of one data folder share the server and the downloads, and nothing else.</param>
    public static void UseData(string data, int device = 1)
    {
        Folders.Data = Path.Combine(data, device == 1 ? "player" : $"player-{device}");
        Folders.Cache = Path.Combine(data, "cache");
        BundleCache.Current = new BundleCache(Path.Combine(Folders.Cache, BUNDLES));
        Preferences.Player = new Preferences(Path.Combine(Folders.Data, "player.json"), PlayerPrefsKey.DEVICE_ID, PlayerPrefsKey.TOKEN);
        Preferences.Application = new Preferences(Path.Combine(Folders.Data, "application.json"));
    }

    /// <summary>The folders that the game has made in a data folder.</summary>
    public static IEnumerable<string> FoldersIn(string data) =>
        Directory.GetDirectories(data).Where(path => Path.GetFileName(path).Split('-')[0] is "server" or "player" or "cache");

    /// <summary>The generator first brings the folder up to date.</summary>
    static string MakeContent(string name, params string[] options)
    {
        string folder = Path.Combine(Repository ?? AppContext.BaseDirectory, name);
        Generator.Run(folder, name == MADE ? TimeZoneInfo.Local.Id : "", options);
        return File.Exists(Path.Combine(folder, "status.json"))
            ? folder
            : throw new IOException($"The game's content is missing in {folder}. Start the game with ./play.");
    }

    static string? FindRepository()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "Orvane.slnx")))
                return at.FullName;
        return null;
    }
}
