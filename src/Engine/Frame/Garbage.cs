using System.Diagnostics;

namespace Engine;

/// <summary>
/// Collects young objects in small amounts, at the end of frames that have time left. Left to itself, the runtime collects in the
/// frame that allocates most, which is the busiest, and has several screens of new objects to move at once.
/// </summary>
static class Garbage
{
    /// <summary>A megabyte of survivors takes about 2 ms to move.</summary>
    const long PORTION = 1 << 20;

    /// <summary>From here on, waiting for a quiet frame would only make the pause longer.</summary>
    const long OVERDUE = 8 * PORTION;

    static readonly TimeSpan quietFrame = TimeSpan.FromMilliseconds(3);
    static long collectedUpTo;

    /// <param name="frameStart">A timestamp of <see cref="Stopwatch"/>.</param>
    public static void CollectIfQuiet(long frameStart)
    {
        // Only this thread's objects: what workers allocate is mostly pixels, which are too large to be young.
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        long pending = allocated - collectedUpTo;
        if (pending < (Stopwatch.GetElapsedTime(frameStart) < quietFrame ? PORTION : OVERDUE))
            return;
        collectedUpTo = allocated;
        // Generation 1 as well, or the portions would gather there for one long collection.
        GC.Collect(1, GCCollectionMode.Forced, blocking: false);
    }
}
