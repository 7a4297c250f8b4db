/*
 * Recursive merge sort behind the StableSort extension. Sort allocates one buffer as long as the
 * list, and both halves of a range are sorted before Merge joins them through it.
 */
namespace Orvane;

/// <summary>A stable in-place sort.</summary>
public static class MergeSort
{
    public static void Sort<T>(IList<T> items, Comparison<T> compare) =>
        SortInternal(items, new T[items.Count], 0, items.Count - 1, compare);

    static void SortInternal<T>(IList<T> items, T[] tmp, int min, int max, Comparison<T> compare)
    {
        // Also ends the empty list, where max is -1.
        if (min >= max)
            return;
        int mid = (min + max) / 2;
        SortInternal(items, tmp, min, mid, compare);
        SortInternal(items, tmp, mid + 1, max, compare);
        // In a bag, most neighbours are alike or in order already.
        if (compare(items[mid], items[mid + 1]) < 1)
            return;
        Merge(items, tmp, min, mid, max, compare);
    }

    static void Merge<T>(IList<T> items, T[] tmp, int min, int mid, int max, Comparison<T> compare)
    {
        // Merging reads from this copy because it overwrites items as it goes.
        for (int at = min; at <= max; at++)
            tmp[at] = items[at];
        int left = min,
            right = mid + 1,
            to = min;
        // On a tie the left item goes first, which keeps equal items in order.
        while (left <= mid && right <= max)
            items[to++] = compare(tmp[left], tmp[right]) < 1 ? tmp[left++] : tmp[right++];
        while (left <= mid)
            items[to++] = tmp[left++];
        while (right <= max)
            items[to++] = tmp[right++];
    }
}

public static class ListExtensions
{
    public static void StableSort<T>(this IList<T> self, Comparison<T> compare) => MergeSort.Sort(self, compare);
}
