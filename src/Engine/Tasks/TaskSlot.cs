using System.Collections;

namespace Engine;

/// <summary>Runs one task at a time: a new task stops the previous one, also when that one starts it from its first segment.</summary>
public sealed class TaskSlot
{
    TaskHandle? current;

    public void Run(IEnumerator steps)
    {
        Stop();
        Tasks.Start(current = new TaskHandle(steps));
    }

    public void Stop() => current?.Dispose();
}
