using System.Text.Json;
using Orvane.Game;

namespace Orvane.Tests.Month;

/// <summary>
/// What one process of the run hands on to the next, in a file beside the game's data. It also writes what happens to the log,
/// where it explains a failure, and counts it.
/// </summary>
sealed class Diary
{
    const string FILE = "diary.json";

    /// <summary>0 during the tutorial.</summary>
    public int Day { get; set; }

    public HashSet<string> ErrandsDone { get; init; } = [];
    public int QuestsPlayed { get; set; }

    /// <summary>The latest edition of the master data that the player has found in the shop.</summary>
    public int EditionSeen { get; set; }

    public Queue<Trouble> Deck { get; init; } = [];
    public Footprint AfterTutorial { get; set; }
    public List<Footprint> Mornings { get; init; } = [];
    public SortedDictionary<string, int> Counts { get; init; } = [];

    public int Starts { get; set; }
    public DateTime NextStart { get; set; } = ScriptClock.Start.ToUniversalTime();

    /// <summary>How the last process has ended.</summary>
    public bool IsKilled { get; set; }

    public long Account { get; set; }

    /// <summary>The server's player at that end; null when it was not known.</summary>
    public string? Player { get; set; }

    public string Summary => string.Join(", ", Counts.Select(count => $"{count.Key} {count.Value}"));

    public static Diary Load(string folder) => JsonSerializer.Deserialize<Diary>(File.ReadAllBytes(Path.Combine(folder, FILE)))!;

    public void Save(string folder) => File.WriteAllBytes(Path.Combine(folder, FILE), JsonSerializer.SerializeToUtf8Bytes(this));

    public void TurnPage()
    {
        Day++;
        ErrandsDone.Clear();
        QuestsPlayed = 0;
    }

    public void Write(string line) =>
        Log.Info($"diary, {Time.DeviceUtcNow.ToLocalTime():MM-dd HH:mm}, {Environment.CpuUsage.TotalTime.TotalSeconds:0} s of CPU: {line}");

    public int Kills(Moment moment) => Counts.GetValueOrDefault($"killed: {moment}");

    public void CountKill(Moment moment, string screen) => Count($"killed: {moment}", $"in {screen}");

    public void Count(string what, object? detail = null)
    {
        Counts[what] = Counts.GetValueOrDefault(what) + 1;
        Write($"{what} {detail}");
    }
}
