using System.Diagnostics;

namespace Engine;

/// <summary>
/// Collects young objects in small amounts, at the end of frames that have time left. Left to itself, the runtime collects in the
/// frame that allocates most, which is the busiest, and has several screens of new objects to move at once.
/// Where nothing is painted, nobody sees a frame stall, and the runtime's own choice costs the least time in all.
/// </summary>
public static class Garbage
{
    /// <summary>A megabyte of survivors takes 2 to 4 ms to move, and each collection moves those of the last two portions.</summary>
    const long PORTION = 1 << 19;

    /// <summary>From here on, waiting for a quiet frame would only make the pause longer.</summary>
    const long OVERDUE = 16 * PORTION;

    static readonly TimeSpan quietFrame = TimeSpan.FromMilliseconds(3);

    static long ownAtLast,
        allAtLast;

    /// <param name="frameStart">A timestamp of <see cref="Stopwatch"/>.</param>
    internal static void CollectIfQuiet(long frameStart)
    {
        if (!Display.Paints)
            return;
        // What other threads allocate is mostly pixels, which are too large to be young: no reason to stop a busy frame.
        bool isQuiet = Stopwatch.GetElapsedTime(frameStart) < quietFrame;
        if (isQuiet || GC.GetAllocatedBytesForCurrentThread() - ownAtLast >= OVERDUE)
            Collect();
    }

    /// <summary>For a moment in which nothing moves, such as the end of a change of screens: no frame of the new one has to wait.</summary>
    public static void Collect()
    {
        if (!Display.Paints)
            return;
        long all = GC.GetTotalAllocatedBytes();
        if (all - allAtLast < PORTION)
            return;
        (ownAtLast, allAtLast) = (GC.GetAllocatedBytesForCurrentThread(), all);
        // Generation 1 as well, or the portions would gather there for one long collection. Unless it blocks, the call does nothing while
        // a full collection runs in the background, as in every change of screens.
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
    }

    /// <summary>Collects everything, as far as possible in the background. For a moment in which a stall is not seen.</summary>
    public static void CollectAll()
    {
        if (Display.Paints)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false, compacting: false);
    }
}
