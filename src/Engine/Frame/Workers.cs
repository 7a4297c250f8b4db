namespace Engine;

/// <summary>
/// Background work whose result the game waits for: requests, files, decoding. It is counted, so that scripts can stop game time
/// until it is done and run the same on any machine.
/// </summary>
public static class Workers
{
    static readonly object gate = new();
    static int running;

    public static Task Run(Action work) =>
        Run(() =>
        {
            work();
            return true;
        });

    public static Task<T> Run<T>(Func<T> work) => Start(() => Task.FromResult(work()));

    public static Task RunAsync(Func<Task> work) =>
        Start(async () =>
        {
            await work().ConfigureAwait(false);
            return true;
        });

    static Task<T> Start<T>(Func<Task<T>> work)
    {
        var result = new TaskCompletionSource<T>();
        Began();
        Task.Run(work)
            .ContinueWith(
                done =>
                {
                    // The result comes first: at a count of zero, everything that awaits it has been posted.
                    result.SetFromTask(done);
                    Ended();
                },
                TaskScheduler.Default
            );
        return result.Task;
    }

    internal static void Began()
    {
        lock (gate)
            running++;
    }

    internal static void Ended()
    {
        lock (gate)
        {
            running--;
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>Blocks until no more than the given number of jobs run. False when the time is up first.</summary>
    public static bool WaitUntilAtMost(int count, TimeSpan timeout)
    {
        lock (gate)
        {
            while (running > count)
                if (!Monitor.Wait(gate, timeout))
                    return false;
            return true;
        }
    }
}

/// <summary>Background work that is started again and again on a screen at rest. Unlike a task, a start allocates nothing.</summary>
public sealed class WorkerJob(Action work) : IThreadPoolWorkItem
{
    volatile bool isRunning;

    public bool IsRunning => isRunning;

    public void Start()
    {
        if (isRunning)
            throw new InvalidOperationException("The job still runs. Wait until IsRunning is false.");
        isRunning = true;
        Workers.Began();
        ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    void IThreadPoolWorkItem.Execute()
    {
        Guard.Run(this, work);
        isRunning = false;
        Workers.Ended();
    }
}
