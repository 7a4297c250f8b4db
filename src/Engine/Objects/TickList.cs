namespace Engine;

/// <summary>
/// Components that share one hook, called in the order in which they went live. What is added during a pass runs in the next one;
/// what went off is dropped in passing.
/// </summary>
sealed class TickList(Action<Component> call)
{
    readonly List<(Component Component, int LiveCount)> members = [];

    public void Add(Component component) => members.Add((component, component.LiveCount));

    static bool IsOff((Component Component, int LiveCount) member) =>
        !member.Component.IsLive || member.Component.LiveCount != member.LiveCount;

    public void Run()
    {
        int count = members.Count;
        bool hasLeavers = false;
        for (int i = 0; i < count; i++)
        {
            var component = members[i].Component;
            if (IsOff(members[i]))
                hasLeavers = true;
            else if (component is { IsStarted: true, IsDoomed: false })
                try
                {
                    call(component);
                }
                catch (Exception error)
                {
                    Log.Error(component, error);
                }
        }
        if (hasLeavers)
            members.RemoveAll(static member => IsOff(member));
    }

    public void Clear() => members.Clear();
}
