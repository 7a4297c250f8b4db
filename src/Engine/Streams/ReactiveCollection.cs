/*
 * Overrides the hooks that Add, Insert, Remove and Clear go through, to send the count once the
 * list has changed; replacing an item sends nothing.
 */
using System.Collections.ObjectModel;
using R3;

namespace Engine;

/// <summary>A list that tells its new count.</summary>
public sealed class ReactiveCollection<T> : Collection<T>
{
    readonly OrderedSubject<int> counts = new();

    /// <summary>Without the present count.</summary>
    public Observable<int> CountChanged => counts;

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        counts.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        counts.OnNext(Count);
    }

    protected override void ClearItems()
    {
        // Asked first, as the count is 0 afterwards; clearing an empty list sends nothing.
        bool hadItems = Count > 0;
        base.ClearItems();
        if (hadItems)
            counts.OnNext(0);
    }
}
