namespace Engine.Tests;

static class Allocations
{
    /// <summary>
    /// The bytes that some work takes on this thread. A collection in between gives up what the thread had in reserve, which counts as
    /// taken: then the work is done and measured again.
    /// </summary>
    public static long Of(Action work)
    {
        // Ends one that runs in the background.
        GC.Collect();
        while (true)
        {
            int collections = GC.CollectionCount(0);
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            long taken = GC.GetAllocatedBytesForCurrentThread() - before;
            if (collections == GC.CollectionCount(0))
                return taken;
        }
    }
}
