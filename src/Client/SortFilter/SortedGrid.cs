using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>
/// A grid of owned things, sorted and filtered as the player wants it. Only what is in sight has a cell:
/// <code>
/// weapons = new(gridScrollView, MakeCell);
/// weapons.Show(store.WeaponList.Select(...), SortAndFilterConfig.Load("weapon_list", Target.Weapon));
/// </code>
/// </summary>
public sealed class SortedGrid<T>
    where T : ListEntry, IListEntry<T>
{
    readonly GridScrollView grid;
    readonly Func<T, GameObject?> makeCell;
    readonly SerialDisposable waiting = new();
    readonly List<T> entries = [];

    /// <summary>What passes the filter, fixed until it is applied again: the filter itself may change behind an open dialog.</summary>
    List<T> shown = [];

    public SortedGrid(GridScrollView grid, Func<T, GameObject?> makeCell)
    {
        (this.grid, this.makeCell) = (grid, makeCell);
        grid.OnCellHide = cells => cells.ForEach(index => shown[index].SetItem(null));
        waiting.AddTo(grid);
    }

    /// <summary>All entries in their order, filtered ones too. Those in sight have their cell.</summary>
    public IReadOnlyList<T> Entries => entries;
    public IReadOnlyList<T> Shown => shown;
    public SortAndFilterConfig? Config { get; private set; }

    /// <summary>Comparisons that outrank the player's choice, applied last.</summary>
    public Func<SortConfig, IEnumerable<Comparison<T>>>? Outranking { get; set; }

    /// <summary>Shows these things in place of the earlier ones.</summary>
    public void Show(IEnumerable<T> things, SortAndFilterConfig config)
    {
        Clear();
        entries.AddRange(things);
        Apply(config);
    }

    /// <summary>Sorts and filters anew, and begins at the top.</summary>
    public void Apply(SortAndFilterConfig config)
    {
        Config = config;
        foreach (var comparison in T.GetComparisions(config.SortConfig).Concat(Outranking?.Invoke(config.SortConfig) ?? []))
            entries.StableSort(comparison);
        foreach (var entry in entries)
            entry.SetCaption(config.SortConfig);
        entries.ForEach(Drop);
        shown = [.. entries.Where(T.GetIsFiltered(config.FilterConfig))];
        if (grid.IsStart())
            Fill();
        else
            waiting.Disposable = Observable.EveryUpdate().Where(_ => grid.IsStart()).Take(1).Subscribe(_ => Fill());
    }

    public void Clear()
    {
        waiting.Disposable = null;
        grid.RemoveAll();
        entries.ForEach(Drop);
        entries.Clear();
        shown = [];
    }

    void Fill() => grid.Show(shown.Count, index =>
        {
            shown[index].SetItem(makeCell(shown[index]));
            return shown[index].Item;
        });

    static void Drop(T entry)
    {
        entry.Item.Alive()?.Destroy();
        entry.SetItem(null);
    }
}
