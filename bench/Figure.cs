namespace Bench;

/// <summary>Prints one line a figure: what, value, goal, and "ok" or "short" as the last word.</summary>
static class Figure
{
    public static bool IsAnyShort { get; private set; }

    public static void AtMost(string what, double value, double goal, string unit = "") =>
        Print($"{what}: {value:0.###}{unit}, at most {goal:0.###}{unit}", value <= goal);

    public static void AtLeast(string what, double value, double goal, string unit = "") =>
        Print($"{what}: {value:0.###}{unit}, at least {goal:0.###}{unit}", value >= goal);

    public static void MedianAtMost(string what, Timing timing, double milliseconds) =>
        Print($"{what}: {Describe(timing)}, median at most {milliseconds} ms", timing.Median <= milliseconds);

    public static void P99AtMost(string what, Timing timing, double milliseconds) =>
        Print($"{what}: {Describe(timing)}, p99 at most {milliseconds} ms", timing.P99 <= milliseconds);

    public static void WorstAtMost(string what, Timing timing, double milliseconds, string where = "") =>
        Print(
            $"{what}: {Describe(timing)}, worst of {timing.Count} {timing.Worst:0.#} ms{where}, at most {milliseconds} ms",
            timing.Worst <= milliseconds
        );

    static string Describe(Timing timing) => $"median {timing.Median:0.###} ms, p99 {timing.P99:0.###} ms";

    static void Print(string line, bool isReached)
    {
        IsAnyShort |= !isReached;
        Console.WriteLine($"  {line}, {(isReached ? "ok" : "short")}");
    }
}
