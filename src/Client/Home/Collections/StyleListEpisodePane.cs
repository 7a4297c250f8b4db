/*
 * Lists the player's styles that have an episode and leads to the page of the one tapped.
 * PanePrepare subscribes to the store's load event and then requests the episode list; when it
 * arrives, ShowStyles filters the styles and fills the grid, which calls MakeCell for its cells.
 * Tapping a cell hands the shown styles and the position of the tapped one to StyleEpisodePane.
 * OnPaneFinished drops the subscription and clears the grid.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The player's styles that have an episode.</summary>
[PaneManifest(nameof(StyleListEpisodePane), "Home")]
public sealed class StyleListEpisodePane : PaneBase<StyleListEpisodePane>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    HomeStore homeStore = null!;

    [Inject]
    HomeAction homeAction = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;
    public GameObject emptyText = null!;

    /// <summary>
    /// Holds the wait for the episode list. Assigning a new subscription or null ends the earlier
    /// one.
    /// </summary>
    readonly SerialDisposable loading = new();

    /// <summary>
    /// Built on first use, when Build has already assigned the scroll view and the button.
    /// </summary>
    SortedGrid<SortableFilterableStyle> Styles => field ??= new(gridScrollView, sortFilterButton, MakeCell);

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_STYLE_EPISODE;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeMenuPane>();

    internal static GameObject Build() =>
        Screens.Page<StyleListEpisodePane>(p =>
            [
                HomeParts.Shade(),
                p.gridScrollView = ListSheet
                    .Grid(Cells.Labeled, "")
                    .Growing()
                    .With(
                        p.emptyText = Label.Of(Theme.Body, "エピソードのあるスタイルはありません").Centered().Filling(top: 110).GameObject
                    ),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make()),
            ]
        );

    protected override void PanePrepare()
    {
        // Hidden until the list is there, so the pane doesn't claim to be empty while it loads.
        emptyText.SetActive(false);
        // Subscribed before the request is sent, so the event can't be missed. Only the first load
        // counts; later ones don't fill the grid again.
        loading.Disposable = homeStore.StyleEpisodeListLoadSubject.Take(1).Subscribe(_ => ShowStyles());
        homeAction.GetStyleEpisodeList().IfRefusedGoBack(this);
    }

    /// <summary>
    /// Leaving out styles without an episode is more than a matter of display: MakeCell reads each
    /// episode without a null check.
    /// </summary>
    void ShowStyles()
    {
        Styles.Show(
            playerDataStore.StyleEntries().Where(entry => homeStore.EpisodeOf(entry.PlayerStyle.StyleId) != null),
            SortAndFilterConfig.Load("episode_style_list", SortAndFilterConfig.Target.StyleLevel)
        );
        emptyText.SetActive(Styles.Entries.Count == 0);
    }

    UiPart MakeCell(SortableFilterableStyle entry)
    {
        var cell = cells.Style(entry.PlayerStyle);
        // Taken when the cell is made and shared by tap and long press. The third style in it
        // opens StyleEpisodePane with index 2.
        var shown = Styles.Shown.Select(one => one.PlayerStyle).ToList();
        // An episode that was never cleared has no date and gets the unread mark.
        if (homeStore.EpisodeOf(entry.PlayerStyle.StyleId)!.LastClearedAt == null)
            cell.Thumbnail.With(Tags.Corner("未読", Theme.Gain));
        cell.Thumbnail.OnClick(() =>
            PaneManager!.ChangePane<StyleEpisodePane, StyleEpisodePane.Argument>(new(shown, shown.IndexOf(entry.PlayerStyle)))
        );
        cell.Thumbnail.DetailOnLongPress(shown);
        return cell;
    }

    public override void OnPaneFinished()
    {
        // An answer that arrives after this no longer fills the grid of a finished pane.
        loading.Disposable = null;
        Styles.Clear();
    }
}
