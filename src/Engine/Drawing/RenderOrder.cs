using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All live renderers in drawing order. While nothing changes places, keeping it costs one look at each.</summary>
static class RenderOrder
{
    readonly record struct Entry(Renderer Renderer, long Key, float Z, int Hierarchy);

    static readonly List<Entry> entries = [];
    static readonly Comparison<Entry> compare = Compare;

    public static int Count => entries.Count;

    public static Renderer At(int index) => entries[index].Renderer;

    public static void Add(Renderer renderer) => entries.Add(new Entry(renderer, 0, 0, 0));

    public static void Remove(Renderer renderer)
    {
        // What was made last goes first more often than not.
        for (int i = entries.Count - 1; i >= 0; i--)
            if (entries[i].Renderer == renderer)
            {
                entries.RemoveAt(i);
                return;
            }
    }

    /// <summary>Looks at every place anew and sorts when the order has changed.</summary>
    public static void Update()
    {
        Hierarchy.Number();
        var all = CollectionsMarshal.AsSpan(entries);
        bool isSorted = true;
        for (int i = 0; i < all.Length; i++)
        {
            var part = all[i].Renderer;
            var renderer = part.Owner;
            var transform = renderer.Transform;
            all[i] = new Entry(
                part,
                (long)renderer.SortingLayer << 32 | (uint)(renderer.SortingOrder + int.MaxValue / 2),
                transform.ToWorld.M43 + part.SortingDepth,
                transform.HierarchyIndex
            );
            isSorted = isSorted && (i == 0 || Compare(all[i - 1], all[i]) <= 0);
        }
        if (!isSorted)
            all.Sort(compare);
    }

    static int Compare(Entry a, Entry b)
    {
        if (a.Key != b.Key)
            return a.Key.CompareTo(b.Key);
        if (a.Z != b.Z)
            return b.Z.CompareTo(a.Z);
        return a.Hierarchy.CompareTo(b.Hierarchy);
    }
}
