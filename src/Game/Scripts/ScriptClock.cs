using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Orvane.Game;

/// <summary>
/// The time of a scripted game, shared by client and server. It starts at a given moment, moves only with frames, and stands still
/// while requests and loads are under way. So a script takes the same course on a fast and on a loaded machine.
/// </summary>
sealed class ScriptClock
{
    /// <summary>When scripts begin that name no day: on a usual day at noon, or as ./test --day says.</summary>
    public static DateTime Start => Read(Environment.GetEnvironmentVariable("ORVANE_DAY") ?? Places.UsualDay);

    static readonly TimeSpan longestWork = TimeSpan.FromMinutes(2);

    /// <summary>Calls that the server holds back until a moment of game time. Frames go on while they wait.</summary>
    readonly List<(DateTime Due, TaskCompletionSource Release)> delayed = [];

    /// <summary>
    /// Reads "2026-04-17T23:50", or a date alone, which means its noon. Times are stored as seconds since 1970 in 32 bits: from 2037 on
    /// the end of a present would have no room.
    /// </summary>
    public static DateTime Read(string text) =>
        DateTime.TryParseExact(
            text,
            ["yyyy-MM-dd", "yyyy-MM-ddTHH:mm"],
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeLocal,
            out var day
        ) && day.Year is >= 1970 and < 2037
            ? day.AddHours(text.Contains('T') ? 0 : 12)
            : throw new FormatException($"\"{text}\" is no day from 1970 to 2036. Write 2026-04-17T23:50, or 2026-04-17 for its noon.");

    public static long UnixSeconds() => new DateTimeOffset(Time.DeviceUtcNow).ToUnixTimeSeconds();

    /// <summary>Called by the server, on its threads.</summary>
    public async Task Delay(int milliseconds, CancellationToken aborted)
    {
        var release = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (delayed)
            delayed.Add((Time.DeviceUtcNow.AddMilliseconds(milliseconds), release));
        try
        {
            await release.Task.WaitAsync(aborted);
        }
        finally
        {
            lock (delayed)
                delayed.RemoveAll(call => call.Release == release);
        }
    }

    /// <summary>Releases the delayed calls that are due, and blocks until all other background work is done.</summary>
    public void AwaitBackgroundWork()
    {
        long start = Stopwatch.GetTimestamp();
        while (!Workers.WaitUntilAtMost(ReleaseDueCalls(), TimeSpan.FromMilliseconds(10)))
            if (Stopwatch.GetElapsedTime(start) > longestWork)
                throw new InvalidOperationException($"A request or a load has not ended within {longestWork.TotalSeconds} s.");
    }

    /// <summary>Returns how many calls are still held back.</summary>
    int ReleaseDueCalls()
    {
        lock (delayed)
        {
            for (int i = delayed.Count - 1; i >= 0; i--)
                if (delayed[i].Due <= Time.DeviceUtcNow)
                {
                    delayed[i].Release.SetResult();
                    delayed.RemoveAt(i);
                }
            return delayed.Count;
        }
    }
}
