using Orvane.Model;

namespace Orvane.UI;

/// <summary>
/// A grid of owned things, sorted and filtered as the player wants it. Only what is in sight has a cell, and the thumbnail in
/// each cell is given the value that the list is sorted by.
/// <code>
/// weapons = new(gridScrollView, sortFilterButton, entry => cells.Weapon(entry.PlayerWeapon));
/// weapons.Show(entries, SortAndFilterConfig.Load("weapon_list", Target.Weapon));
/// </code>
/// </summary>
/// <param name="button">Opens the sort and filter dialog for this list.</param>
public sealed class SortedGrid<T>(GridScrollView grid, SortAndFilterButton? button, Func<T, UiPart> makeCell)
    where T : ListEntry, IListEntry<T>
{
    const string ALL_FILTERED = "フィルタに合うものがありません";

    readonly List<T> entries = [];

    /// <summary>What passes the filter, fixed until it is applied again: the filter itself may change behind an open dialog.</summary>
    List<T> shown = [];
    SortAndFilterConfig? settings;

    /// <summary>All entries in their order, filtered ones too. Those in sight have their cell.</summary>
    public IReadOnlyList<T> Entries => entries;
    public IReadOnlyList<T> Shown => shown;

    /// <summary>Comparisons that outrank the player's choice, applied last.</summary>
    public Func<SortConfig, IEnumerable<Comparison<T>>>? Outranking { get; set; }

    /// <summary>Makes a cell that stands before all entries whatever the filter says, such as "take it off".</summary>
    public Func<UiPart>? FirstCell { get; set; }

    /// <summary>Set, the list looks as the player left it when it is shown again.</summary>
    public ListPlace? Place { get; set; }

    /// <summary>Off while a screen shows labels of its own in the captions' place.</summary>
    public bool HasCaptions
    {
        get;
        set
        {
            field = value;
            foreach (var entry in shown)
                entry.Item?.GetInChildren<CaptionLabel>(true)?.GameObject.SetActive(value);
        }
    } = true;

    int Offset => FirstCell == null ? 0 : 1;

    /// <summary>Shows these things in place of the earlier ones.</summary>
    public void Show(IEnumerable<T> things, SortAndFilterConfig config)
    {
        Clear();
        entries.AddRange(things);
        Apply(config, Place?.Suits(entries, config) == true ? Place : null);
    }

    /// <summary>Sorts and filters anew. Whoever leaves the sorting as it was, perhaps after a stray touch, finds each thing where it stood.</summary>
    public void Apply(SortAndFilterConfig config)
    {
        ListPlace? place = null;
        if (settings?.SortConfig.IsLike(config.SortConfig) == true)
            (place = new()).Keep(entries, config, grid.Way);
        Apply(config, place);
    }

    void Apply(SortAndFilterConfig config, ListPlace? place)
    {
        settings = config;
        button?.Serve(config, Apply);
        foreach (var comparison in T.GetComparisions(config.SortConfig).Concat(Outranking?.Invoke(config.SortConfig) ?? []))
            entries.StableSort(comparison);
        if (place != null)
            entries.StableSort(place.Compare);
        foreach (var entry in entries)
        {
            entry.SetCaption(config.SortConfig);
            entry.SetItem(null);
        }
        var before = shown;
        shown = [.. entries.Where(T.GetIsFiltered(config.FilterConfig))];
        grid.OnCellHide = ForgetCells;
        grid.Show(Offset + shown.Count, index => index < Offset ? FirstCell!().Object : MakeCell(shown[index - Offset], config.SortConfig));
        bool isFilteredAnew = before.Count > 0 && !shown.SequenceEqual(before);
        grid.Way = isFilteredAnew ? 0 : place?.Way ?? 0;
        // The first cell is no entry.
        grid.emptyMessage?.SetActive(shown.Count == 0);
        grid.emptyMessage?.GetInChildren<Text>(true)?.Value = entries.Count > 0 ? ALL_FILTERED : grid.emptyText;
    }

    public void Clear()
    {
        if (settings != null && entries.Count > 0)
            Place?.Keep(entries, settings, grid.Way);
        grid.RemoveAll();
        entries.ForEach(entry => entry.SetItem(null));
        entries.Clear();
        shown = [];
    }

    GameObject? MakeCell(T entry, SortConfig sortedBy)
    {
        entry.SetItem(makeCell(entry).Object);
        switch (entry.Item?.GetInChildren<ThumbnailBase>(true))
        {
            case ArmorThumbnail armor:
                armor.SetSortLabel(sortedBy);
                break;
            case AccessoryThumbnail accessory:
                accessory.SetSortLabel(sortedBy);
                break;
            case { } thumbnail when entry is ICaptionable captioned:
                Helper.AddCaptionLabel128(thumbnail, captioned).GameObject.SetActive(HasCaptions);
                break;
        }
        return entry.Item;
    }

    void ForgetCells(List<int> indices)
    {
        foreach (int index in indices)
            if (index >= Offset)
                shown[index - Offset].SetItem(null);
    }
}
