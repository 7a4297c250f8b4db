namespace Bench;

/// <summary>
/// Prints one line a figure: what, value, goal, and "ok" or "short" as the last word. Goals for processor time are longer on a slower or
/// busier machine than the one on which they were set.
/// </summary>
static class Figure
{
    /// <summary>The last word of a line whose goal was missed.</summary>
    public const string SHORT = "short";

    public static bool IsAnyShort { get; private set; }

    public static void AtMost(string what, double value, double goal, string unit = "") =>
        Print($"{what}: {value:0.###}{unit}, at most {goal:0.###}{unit}", value <= goal);

    public static void SecondsAtMost(string what, double seconds, double goal) => TimeAtMost($"{what}:", seconds, goal, "s");

    public static void MillisecondsAtMost(string what, double milliseconds, double goal) =>
        TimeAtMost($"{what}:", milliseconds, goal, "ms");

    public static void MedianAtMost(string what, Timing timing, double milliseconds) =>
        TimeAtMost($"{what}: p99 {timing.P99:0.###} ms, median", timing.Median, milliseconds, "ms");

    public static void P99AtMost(string what, Timing timing, double milliseconds) =>
        TimeAtMost($"{what}: median {timing.Median:0.###} ms, p99", timing.P99, milliseconds, "ms");

    public static void WorstAtMost(string what, Timing timing, double milliseconds, string where = "") =>
        TimeAtMost(
            $"{what}: median {timing.Median:0.###} ms, p99 {timing.P99:0.###} ms, worst of {timing.Count}{where}",
            timing.Worst,
            milliseconds,
            "ms"
        );

    static void TimeAtMost(string what, double value, double goal, string unit)
    {
        double slowness = Yardstick.Slowness();
        Print($"{what} {value:0.###} {unit}, at most {goal:0.###} {unit} x {slowness:0.##}", value <= goal * slowness);
    }

    static void Print(string line, bool isReached)
    {
        IsAnyShort |= !isReached;
        Console.WriteLine($"  {line}, {(isReached ? "ok" : SHORT)}");
    }
}
