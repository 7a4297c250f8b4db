using System.Collections.Concurrent;

namespace Engine;

/// <summary>Whether there is a graphics card to talk to, and what on it waits to be freed by the main thread.</summary>
static class Gpu
{
    static readonly ConcurrentQueue<(int Context, Action Free)> garbage = new();

    /// <summary>Without a card, textures keep their size only.</summary>
    public static bool IsPresent { get; private set; }

    /// <summary>The number of the window's context. What was uploaded for another one is gone.</summary>
    public static int Context { get; private set; }

    public static void Opened()
    {
        (IsPresent, Context) = (true, Context + 1);
        SoftwareDriver.Detect();
        Atlas.StartAnew();
    }

    public static void Closed() => IsPresent = false;

    /// <summary>May be called by finalizers.</summary>
    public static void FreeLater(int context, Action free) => garbage.Enqueue((context, free));

    public static void FreeNow()
    {
        while (garbage.TryDequeue(out var thing))
            if (IsPresent && thing.Context == Context)
                thing.Free();
    }
}
