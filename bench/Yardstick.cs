using System.Runtime.CompilerServices;

namespace Bench;

/// <summary>Tells how much slower this machine is at the moment than the one on which the goals were set, by work that no change of the game touches.</summary>
static class Yardstick
{
    /// <summary>What the work takes there.</summary>
    const double MILLISECONDS = 0.9;
    const int RUNS = 25,
        STEPS = 100_000;

    /// <summary>Each names the next place to look at. They lie all over a megabyte, as the objects of a frame do.</summary>
    static readonly int[] path = MakePath(1 << 18);

    static float sink;

    /// <summary>At least 1: a faster machine doesn't make the goals harder.</summary>
    public static double Slowness() => Math.Max(1, Timing.OfCpu(RUNS, Work).Median / MILLISECONDS);

    // Optimised from the first call on, whatever the environment says.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Work()
    {
        int place = 0;
        float sum = 0;
        for (int i = 0; i < STEPS; i++)
        {
            place = path[place];
            sum = (place & 1) == 0 ? sum * 0.5f + place : MathF.Sqrt(sum + place);
        }
        sink = sum;
    }

    static int[] MakePath(int length)
    {
        int[] order = [.. Enumerable.Range(0, length)];
        new Random(1).Shuffle(order);
        var path = new int[length];
        for (int i = 0; i < length; i++)
            path[order[i]] = order[(i + 1) % length];
        return path;
    }
}
