using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>One line a figure: what, value, goal, and "ok" or "short" as the last word.</summary>
static class Figure
{
    /// <summary>The value must not pass the goal.</summary>
    public static void AtMost(string what, double value, double goal, string unit = "") =>
        Print(what, value, "at most", goal, unit, value <= goal);

    /// <summary>The value must reach the goal.</summary>
    public static void AtLeast(string what, double value, double goal, string unit = "") =>
        Print(what, value, "at least", goal, unit, value >= goal);

    /// <summary>The shortest time of many runs, in milliseconds: whatever else the machine does only makes them longer.</summary>
    public static double Milliseconds(int runs, Action work)
    {
        double shortest = double.MaxValue;
        for (int i = 0; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            shortest = Math.Min(shortest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return shortest;
    }

    static void Print(string what, double value, string relation, double goal, string unit, bool reached) =>
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{what}: {value:0.###}{unit}, {relation} {goal:0.###}{unit}, {(reached ? "ok" : "short")}"
            )
        );
}
