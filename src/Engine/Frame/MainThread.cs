using System.Collections.Concurrent;

namespace Engine;

/// <summary>Work handed to the main thread: results of the network, of files and workers, and what follows an await. Runs at the start of the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    static readonly ConcurrentQueue<Action> posted = new();
    static readonly MainThread context = new();
    static int thread;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == thread;

    public static void Post(Action work) => posted.Enqueue(work);

    internal static void Mark() => thread = Environment.CurrentManagedThreadId;

    internal static void Claim()
    {
        Mark();
        SetSynchronizationContext(context);
    }

    /// <summary>Only what is there now: work that posts work waits for the next frame.</summary>
    internal static void RunPosted()
    {
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var work); left--)
            Guard.Run("posted work", work);
    }

    internal static void Reset() => posted.Clear();

    public override void Post(SendOrPostCallback work, object? state) => posted.Enqueue(() => work(state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (IsCurrent)
            work(state);
        else
            throw new NotSupportedException("Waiting for the main thread could stop the game for ever. Use Post.");
    }
}
