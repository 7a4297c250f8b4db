/*
 * Shows the player's styles in a grid that can be sorted and filtered, where a tap leads to the
 * details. OnCreated joins grid and button in one SortedGrid, PanePrepare gives it the entries,
 * and OnPaneFinished empties it.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>All styles that the player owns, to look at.</summary>
[PaneManifest(nameof(StyleListPane), "Party")]
public sealed class StyleListPane : PaneBase<StyleListPane>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;

    SortedGrid<SortableFilterableStyle> styles = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_STYLE_LIST;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() =>
        Screens.Page<StyleListPane>(p =>
            [p.gridScrollView = ListSheet.Grid(Cells.Labeled).Growing(), Foot.Of(p.sortFilterButton = SortAndFilterButton.Make())]
        );

    protected override void OnCreated() => styles = new(gridScrollView, sortFilterButton, MakeCell);

    /// <summary>
    /// The settings are loaded under a name of their own, apart from the style_change of
    /// PartyStylePane, though both lists start from the same sort target.
    /// </summary>
    protected override void PanePrepare() =>
        styles.Show(
            playerDataStore.StyleEntries(),
            SortAndFilterConfig.Load("party_style_list", SortAndFilterConfig.Target.StyleCombatPower)
        );

    UiPart MakeCell(SortableFilterableStyle entry)
    {
        var cell = cells.Style(entry.PlayerStyle);
        // The details are given the styles that the grid shows, not all that are owned. A tap is
        // free for this because nothing is chosen here.
        cell.Thumbnail.DetailOnTap(styles.Shown.Select(one => one.PlayerStyle));
        return cell;
    }

    public override void OnPaneFinished() => styles.Clear();
}
