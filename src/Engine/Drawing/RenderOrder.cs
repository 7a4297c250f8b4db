using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All live renderers in drawing order. While nothing changes places, keeping it costs one look at each.</summary>
static class RenderOrder
{
    struct Entry(Renderer renderer)
    {
        public readonly Renderer Renderer = renderer;
        public long Key;
        public float Z;
        public int Hierarchy;
    }

    static readonly List<Entry> entries = [];
    static readonly Comparison<Entry> compare = static (a, b) => Compare(a, b);

    public static int Count => entries.Count;

    public static Renderer At(int index) => entries[index].Renderer;

    public static void Add(Renderer renderer) => entries.Add(new Entry(renderer));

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
            ref var entry = ref all[i];
            var renderer = entry.Renderer.Owner;
            var transform = renderer.Transform;
            entry.Key = (long)renderer.SortingLayer << 32 | (uint)(renderer.SortingOrder + int.MaxValue / 2);
            entry.Z = transform.World.M43 + entry.Renderer.SortingDepth;
            entry.Hierarchy = transform.HierarchyIndex;
            isSorted = isSorted && (i == 0 || Compare(all[i - 1], entry) <= 0);
        }
        if (!isSorted)
            all.Sort(compare);
    }

    static int Compare(in Entry a, in Entry b)
    {
        if (a.Key != b.Key)
            return a.Key.CompareTo(b.Key);
        if (a.Z != b.Z)
            return b.Z.CompareTo(a.Z);
        return a.Hierarchy.CompareTo(b.Hierarchy);
    }
}
