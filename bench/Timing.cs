using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The durations of many runs or frames, in milliseconds.</summary>
sealed class Timing(IEnumerable<double> samples)
{
    const int LINUX_THREAD_CLOCK = 3,
        MACOS_THREAD_CLOCK = 16;

    /// <summary>The environment in which code runs from its first call as it otherwise does once it is hot, not in its precompiled form.</summary>
    public static readonly Dictionary<string, string> OptimisedAtOnce = new()
    {
        ["DOTNET_TieredCompilation"] = "0",
        ["DOTNET_ReadyToRun"] = "0",
    };

    readonly double[] sorted = [.. samples.Order()];

    public int Count => sorted.Length;
    public double Median => Percentile(50);
    public double P99 => Percentile(99);
    public double Worst => sorted[^1];

    /// <summary>The CPU time of this thread, which other processes hardly change. Windows counts it too coarsely: wall time there.</summary>
    public static double ThreadMilliseconds()
    {
        if (OperatingSystem.IsWindows())
            return WallMilliseconds();
        _ = clock_gettime(OperatingSystem.IsMacOS() ? MACOS_THREAD_CLOCK : LINUX_THREAD_CLOCK, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    /// <summary>The game must start as it does for a player, not with the settings that this process was given.</summary>
    public static void StartProgramsAsUsual()
    {
        foreach (string variable in OptimisedAtOnce.Keys)
            Environment.SetEnvironmentVariable(variable, null);
    }

    public static Timing OfCpu(int runs, Action work) => Of(runs, work, ThreadMilliseconds);

    /// <summary>For work that other threads or the graphics driver take part in: the CPU time of them all.</summary>
    public static Timing OfProcess(int runs, Action work) => Of(runs, work, () => Environment.CpuUsage.TotalTime.TotalMilliseconds);

    static Timing Of(int runs, Action work, Func<double> clock)
    {
        var samples = new double[runs];
        for (int i = 0; i < runs; i++)
        {
            double start = clock();
            work();
            samples[i] = clock() - start;
        }
        return new Timing(samples);
    }

    static double WallMilliseconds() => Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    double Percentile(int percent) => sorted[(sorted.Length * percent + 99) / 100 - 1];

    readonly record struct TimeSpec(long Seconds, long Nanoseconds);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out TimeSpec time);
}
