/*
 * Copies an object tree in three walks over the original. The first builds every new object and
 * component and notes each in its original's Twin, the second fills the components through their
 * Table, and the third clears the notes. Twin is state on the originals themselves, so two copies
 * of one tree must not overlap.
 */
namespace Engine;

/// <summary>Copies an object with all below it. References inside the tree point into the copy, all others stay.</summary>
static class TreeCopy
{
    /// <summary>The copy sleeps: it stands in no scene yet.</summary>
    public static GameObject Make(GameObject original)
    {
        var copy = MakeObjects(original);
        // Waits until the whole tree has twins, since a component may refer to an object that
        // comes later in the walk.
        Fill(original);
        // A Twin left behind could draw references in a later copy of another tree into this one.
        Forget(original);
        return copy;
    }

    static GameObject MakeObjects(GameObject original)
    {
        var transform = original.Transform is RectTransform ? new RectTransform() : new Transform();
        var copy = new GameObject(original.Name, transform) { Tag = original.Tag, Layer = original.Layer };
        if (!original.ActiveSelf)
            copy.SetActive(false);
        original.Twin = copy;
        original.Transform.Twin = transform;
        var components = original.Components;
        // Starts at 1 because the transform was already made and paired above.
        for (int i = 1; i < components.Count; i++)
        {
            // Without a twin, Fill passes it over too.
            if (components[i].IsDoomed)
                continue;
            var made = components[i].Table.Make();
            made.Table = components[i].Table;
            copy.Adopt(made);
            components[i].Twin = made;
        }
        foreach (var child in original.Transform.Children)
            transform.AdoptAsleep(MakeObjects(child.GameObject).Transform);
        return copy;
    }

    static void Fill(GameObject original)
    {
        foreach (var component in original.Components)
            if (component.Twin != null)
                component.Table.Copy(component, component.Twin);
        foreach (var child in original.Transform.Children)
            Fill(child.GameObject);
    }

    static void Forget(GameObject original)
    {
        original.Twin = null;
        foreach (var component in original.Components)
            component.Twin = null;
        foreach (var child in original.Transform.Children)
            Forget(child.GameObject);
    }
}
