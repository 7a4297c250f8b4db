using System.Collections;

namespace Orvane.Network;

/// <summary>A small map that keeps the order of insertion; a new value for a known name stays in the old one's place.</summary>
sealed class OrderedMap<T> : IEnumerable<KeyValuePair<string, T>>
{
    readonly List<KeyValuePair<string, T>> entries = [];

    public int Count => entries.Count;

    public T this[string name]
    {
        set
        {
            int at = entries.FindIndex(entry => entry.Key == name);
            if (at < 0)
                entries.Add(new(name, value));
            else
                entries[at] = new(name, value);
        }
    }

    public void Remove(string name) => entries.RemoveAll(entry => entry.Key == name);

    public void Clear() => entries.Clear();

    public IEnumerator<KeyValuePair<string, T>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
