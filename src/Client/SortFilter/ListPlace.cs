namespace Orvane.Model;

/// <summary>
/// How the player left a list: the order of its things, and how far it was scrolled. What he does to one of them changes its rank, but he
/// goes on with the next where he saw it last. Whoever opens the list for another visit calls <see cref="Forget"/>.
/// </summary>
public sealed class ListPlace
{
    readonly Dictionary<int, int> ranks = [];
    SortAndFilterConfig? settings;

    public float Way { get; private set; }

    /// <param name="settings">What the list was sorted and filtered by.</param>
    public void Keep(IEnumerable<ListEntry> entries, SortAndFilterConfig settings, float way)
    {
        ranks.Clear();
        foreach (var (rank, entry) in entries.Index())
            ranks[entry.Id] = rank;
        (this.settings, Way) = (settings, way);
    }

    public void Forget() => settings = null;

    /// <summary>Whether these are things of the list that was left, and to be sorted and filtered in the same way.</summary>
    public bool Suits(IReadOnlyList<ListEntry> entries, SortAndFilterConfig settings) =>
        this.settings?.IsLike(settings) == true && entries.All(entry => ranks.ContainsKey(entry.Id));

    public int Compare(ListEntry a, ListEntry b) => ranks[a.Id].CompareTo(ranks[b.Id]);
}
