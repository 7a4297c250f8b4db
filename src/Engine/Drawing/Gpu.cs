using System.Collections.Concurrent;

namespace Engine;

/// <summary>Whether there is a graphics card to talk to, and what on it waits to be freed by the main thread.</summary>
static class Gpu
{
    static readonly ConcurrentQueue<Action> garbage = new();

    /// <summary>Set by the window that owns the context; without one, textures keep their size only.</summary>
    public static bool IsPresent { get; set; }

    /// <summary>May be called by finalizers.</summary>
    public static void FreeLater(Action free)
    {
        if (IsPresent) garbage.Enqueue(free);
    }

    public static void FreeNow()
    {
        while (garbage.TryDequeue(out var free))
            if (IsPresent) free();
    }
}
