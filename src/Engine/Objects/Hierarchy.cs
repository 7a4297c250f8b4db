namespace Engine;

/// <summary>
/// Numbers the active objects of all scenes in their order, an object before its children, when that order has changed. Inactive ones
/// are passed over: views that were made in advance hold ten times as many objects as the screen shows.
/// </summary>
static class Hierarchy
{
    static bool isStale = true;

    public static void Changed() => isStale = true;

    public static void Number()
    {
        if (!isStale)
            return;
        isStale = false;
        int next = 0;
        foreach (var root in Scenes.Active.Roots)
            Number(root, ref next);
        foreach (var root in Scenes.Persistent.Roots)
            Number(root, ref next);
    }

    static void Number(GameObject thing, ref int next)
    {
        if (!thing.IsActive)
            return;
        thing.Transform.HierarchyIndex = next++;
        foreach (var child in thing.Transform.Children)
            Number(child.GameObject, ref next);
    }
}
