namespace Engine;

/// <summary>Components that share one hook, called in the order in which they went live. What is added during a pass runs in the next one.</summary>
sealed class TickList(Action<Component> call)
{
    readonly List<Component?> members = [];
    int holes;
    bool isRunning;

    public void Add(Component component) => members.Add(component);

    public void Remove(Component component)
    {
        int at = members.IndexOf(component);
        if (at < 0)
            return;
        if (isRunning)
        {
            members[at] = null;
            holes++;
        }
        else
            members.RemoveAt(at);
    }

    public void Run()
    {
        isRunning = true;
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            var component = members[i];
            if (component is not { IsStarted: true, IsDoomed: false })
                continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
        isRunning = false;
        if (holes > 0)
            members.RemoveAll(static one => one == null);
        holes = 0;
    }

    public void Clear() => members.Clear();
}
