namespace Orvane.Model;

/// <summary>
/// How the player left a list: the order of its things, and how far it was scrolled. What he does to one of them changes its rank, but he
/// goes on with the next where he saw it last. Whoever opens the list for another visit calls <see cref="Forget"/>.
/// </summary>
public sealed class ListPlace
{
    readonly Dictionary<int, int> ranks = [];
    SortConfig sortedBy = new();

    public float Way { get; private set; }

    public void Keep(IEnumerable<ListEntry> entries, SortConfig sortedBy, float way)
    {
        Forget();
        foreach (var (rank, entry) in entries.Index())
            ranks[entry.Id] = rank;
        (this.sortedBy, Way) = (sortedBy, way);
    }

    public void Forget() => ranks.Clear();

    /// <summary>Whether these are things of the list that was left, and to be sorted in the same way.</summary>
    public bool Suits(IReadOnlyList<ListEntry> entries, SortConfig sort) =>
        (sort.SortElement, sort.SortOrder) == (sortedBy.SortElement, sortedBy.SortOrder)
        && entries.All(entry => ranks.ContainsKey(entry.Id));

    public int Compare(ListEntry a, ListEntry b) => ranks[a.Id].CompareTo(ranks[b.Id]);
}
