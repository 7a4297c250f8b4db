using System.Collections.ObjectModel;
using R3;

namespace Engine;

/// <summary>A list that tells what is added and removed, and its new count.</summary>
public sealed class ReactiveCollection<T> : Collection<T>
{
    readonly OrderedSubject<T> added = new(),
        removed = new();
    readonly OrderedSubject<int> counts = new();

    public Observable<T> Added => added;
    public Observable<T> Removed => removed;

    /// <summary>Without the present count.</summary>
    public Observable<int> CountChanged => counts;

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        added.OnNext(item);
        counts.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        var item = this[index];
        base.RemoveItem(index);
        removed.OnNext(item);
        counts.OnNext(Count);
    }

    protected override void SetItem(int index, T item)
    {
        var old = this[index];
        base.SetItem(index, item);
        removed.OnNext(old);
        added.OnNext(item);
    }

    protected override void ClearItems()
    {
        var old = this.ToArray();
        base.ClearItems();
        foreach (var item in old)
            removed.OnNext(item);
        if (old.Length > 0)
            counts.OnNext(0);
    }
}
