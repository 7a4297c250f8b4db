using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>One line a figure: what, value, goal, and "ok" or "short" as the last word.</summary>
static class Figure
{
    /// <summary>The value must not pass the goal.</summary>
    public static void AtMost(string what, double value, double goal, string unit = "") => Print(what, value, "at most", goal, unit, value <= goal);

    /// <summary>The value must reach the goal.</summary>
    public static void AtLeast(string what, double value, double goal, string unit = "") => Print(what, value, "at least", goal, unit, value >= goal);

    /// <summary>The middle time of many runs, in milliseconds; the first tenth only warms up.</summary>
    public static double Milliseconds(int runs, Action work)
    {
        var times = new List<double>();
        for (int i = -runs / 10 - 1; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            if (i >= 0) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        times.Sort();
        return times[times.Count / 2];
    }

    static void Print(string what, double value, string relation, double goal, string unit, bool reached) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}: {value:0.###}{unit}, {relation} {goal:0.###}{unit}, {(reached ? "ok" : "short")}"));
}
