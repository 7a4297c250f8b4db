using System.Collections;

namespace Engine;

/// <summary>
/// Step-wise tasks: iterators resumed once per frame, in the order in which they were started. The first segment runs
/// inside the starting call. Yield null for a frame, a Wait, or any IEnumerator that is a task or a future.
/// </summary>
public static class Tasks
{
    static readonly List<TaskHandle> running = [];

    /// <summary>A free task: it runs until its own end or until its handle is disposed.</summary>
    public static TaskHandle Run(IEnumerator steps) => Start(steps, null);

    internal static TaskHandle Start(IEnumerator steps, TaskGroup? group)
    {
        var task = new TaskHandle(steps);
        group?.Add(task);
        return Start(task);
    }

    internal static TaskHandle Start(TaskHandle task)
    {
        task.Step();
        if (task.IsRunning)
            running.Add(task);
        return task;
    }

    internal static void RunAll() => Pass(false);

    internal static void RunFixed() => Pass(true);

    static void Pass(bool isFixed)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var task = running[i];
            if (
                task.IsRunning
                && task.WaitsForFixedStep == isFixed
                && task.ResumeFrame <= Time.FrameCount
                && task.Owner is not { IsDoomed: true }
            )
                task.Step();
        }
        running.RemoveAll(static task => !task.IsRunning);
    }

    internal static void Reset()
    {
        foreach (var task in running.ToArray())
            task.Dispose();
        running.Clear();
    }
}

/// <summary>The tasks of one component that end together.</summary>
sealed class TaskGroup
{
    readonly List<TaskHandle> members = [];

    public void Add(TaskHandle task)
    {
        members.RemoveAll(static one => !one.IsRunning);
        members.Add(task);
    }

    public void Stop()
    {
        if (members.Count == 0)
            return;
        var all = members.ToArray();
        members.Clear();
        foreach (var task in all)
            task.Dispose();
    }
}
