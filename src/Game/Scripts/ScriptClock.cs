using System.Diagnostics;
using Engine;

namespace Orvane.Game;

/// <summary>
/// The time of a scripted game, shared by client and server. It starts on a fixed day, moves only with frames, and stands still
/// while requests and loads are under way. So a script takes the same course on a fast and on a loaded machine.
/// </summary>
sealed class ScriptClock
{
    /// <summary>A Wednesday at noon.</summary>
    public static readonly DateTime Start = new(2026, 4, 1, 12, 0, 0, DateTimeKind.Local);

    static readonly TimeSpan longestWork = TimeSpan.FromMinutes(2);

    /// <summary>Calls that the server holds back until a moment of game time. Frames go on while they wait.</summary>
    readonly List<(DateTime Due, TaskCompletionSource Release)> delayed = [];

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
