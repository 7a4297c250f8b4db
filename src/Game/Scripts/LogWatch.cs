using System.Collections.Concurrent;
using Engine;

namespace Orvane.Game;

/// <summary>Collects logged warnings and errors, from any thread, and compares them with what the script has announced.</summary>
sealed class LogWatch : IDisposable
{
    readonly ConcurrentQueue<string> logged = [];
    readonly List<string> allowed = [];
    readonly List<string> awaited = [];

    public LogWatch() => Log.Warned += logged.Enqueue;

    /// <summary>From now on, entries that contain this text are no failure.</summary>
    public void Allow(string text) => allowed.Add(text);

    /// <summary>As <see cref="Allow"/>, and one such entry must come.</summary>
    public void Expect(string text)
    {
        Allow(text);
        awaited.Add(text);
    }

    /// <summary>Describes the first new entry that was not announced; null when there is none.</summary>
    public string? TakeUnannounced()
    {
        while (logged.TryDequeue(out string? entry))
        {
            awaited.RemoveAll(entry.Contains);
            if (!allowed.Exists(entry.Contains))
                return $"logged without an \"expect\" or \"allow\" step: {entry}";
        }
        return null;
    }

    /// <summary>Describes an expected entry that has not come, and stops waiting for all of them.</summary>
    public string? TakeMissing()
    {
        string? missing = awaited is [var first, ..] ? $"expected in the log, but not logged: {first}" : null;
        awaited.Clear();
        return missing;
    }

    public void Dispose() => Log.Warned -= logged.Enqueue;
}
