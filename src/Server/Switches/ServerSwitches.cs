using Orvane.Model.Api;

namespace Orvane.Server.Switches;

/// <summary>What a test can change about the running server.</summary>
public sealed class ServerSwitches
{
    int? seed;
    int republished;

    public Faults Faults { get; } = new();

    /// <summary>The whole server is under maintenance.</summary>
    public bool Maintenance { get; set; }

    /// <summary>Parts of the game are.</summary>
    public MaintenanceStatusResult Areas { get; } = new();

    /// <summary>The only client version that may play; none admits all.</summary>
    public string? ClientVersion { get; set; }

    /// <summary>Lets a battle view that is opened for testing create any quest.</summary>
    public bool Debug { get; set; }

    /// <summary>Chance for the next call starts from here.</summary>
    public int Seed
    {
        set => seed = value;
    }

    /// <summary>Seeds all calls, one after another; none leaves them to the machine's chance.</summary>
    public Random? Seeds { get; set; }

    /// <summary>How a delayed call waits for its milliseconds. Scripts count them in game time.</summary>
    public Func<int, CancellationToken, Task> Delay { get; set; } = Task.Delay;

    /// <summary>The account that called last: the one that switches for a single player act on.</summary>
    public long LatestAccount { get; internal set; }

    /// <summary>Publishes the same data once more under new versions.</summary>
    public void Republish() => republished++;

    internal StatusResult Versions(StatusResult published) =>
        republished == 0
            ? published
            : new StatusResult { AssetsVersion = published.AssetsVersion + Again, MasterVersion = published.MasterVersion + Again };

    string Again => AGAIN + republished;

    const string AGAIN = ".again";

    /// <summary>The folder in which the data of a version lies.</summary>
    internal static string FolderOf(string path) => System.Text.RegularExpressions.Regex.Replace(path, @"\.again\d+(?=/)", "");

    internal Random NextRandom()
    {
        if (seed is { } next)
        {
            seed = null;
            return new Random(next);
        }
        if (Seeds is not { } seeds)
            return Random.Shared;
        lock (seeds)
            return new Random(seeds.Next());
    }
}
