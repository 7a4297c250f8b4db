namespace Engine;

/// <summary>Numbers the objects of all scenes in their order, an object before its children, when that order has changed.</summary>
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
            Number(root.Transform, ref next);
        foreach (var root in Scenes.Persistent.Roots)
            Number(root.Transform, ref next);
    }

    static void Number(Transform transform, ref int next)
    {
        transform.HierarchyIndex = next++;
        foreach (var child in transform.Children)
            Number(child, ref next);
    }
}
