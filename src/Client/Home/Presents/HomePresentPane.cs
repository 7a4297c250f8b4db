/*
 * Shows the waiting and the opened presents in two tabs under a shared sort and filter button. On
 * entry PanePrepare starts both tabs on the store's lists and then requests fresh ones, and
 * PaneStartDelegate turns true once the store holds both. A changed setting goes through
 * RefreshSortAndFilter to both tabs, and leaving ends their subscriptions and clears their rows.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The present box: what waits, and what was opened. One sort and filter setting serves both tabs.</summary>
[PaneManifest(nameof(HomePresentPane), "Home")]
public sealed class HomePresentPane : PaneBase<HomePresentPane>
{
    [Inject]
    HomeStore store = null!;

    [Inject]
    HomeAction action = null!;

    public Tab[] tabs = [];
    public SortAndFilterButton sortFilterButton = null!;
    public ReceivePresentBox receive = null!;
    public HistoryPresentBox history = null!;

    /// <summary>
    /// Holds the store subscriptions of both tabs for one stay in the pane. Initialize of either
    /// tab adds to it.
    /// </summary>
    readonly CompositeDisposable presentTotalDisposable = [];

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_PRESENT;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeTopPane>();

    /// <summary>Presents expire.</summary>
    protected override void OnNewDay() => PaneManager!.ChangePane(new PaneInfo(typeof(HomePresentPane)), force: true);

    /// <summary>A reminder may have called the player back to a present that has come meanwhile. After a new day the box opens anew.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && IsLive && PaneManager!.StartedPane == this && !IsOutdated)
            action.GetUnOpenedPresentBox().IfRefusedStay();
    }

    internal static GameObject Build() =>
        Screens.Page<HomePresentPane>(p =>
        {
            p.receive = PresentBoxAbstract.Build<ReceivePresentBox>("プレゼントはありません", "受け取り期限を過ぎると消えてしまいます");
            p.history = PresentBoxAbstract.Build<HistoryPresentBox>("受取履歴はありません", "最近受け取ったプレゼント");
            p.tabs = [Tabs.Tab("未受取", p.receive), Tabs.Tab("受取履歴", p.history)];
            return
            [
                HomeParts.Shade(),
                Tabs.Book(p.tabs).Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make(), p.receive.allGet = Buttons.Main("一括受取").Named("allGet")),
            ];
        });

    protected override void PanePrepare()
    {
        base.PanePrepare();
        HomeParts.RaiseCamera();
        var config = SortAndFilterConfig.Load("home_present", SortAndFilterConfig.Target.PresentBox);
        sortFilterButton.Serve(config, RefreshSortAndFilter);
        // The enum value is used as the index, so the tabs array must keep the order of
        // HomeConstant.PresentType.
        tabs[(int)HomeConstant.PresentType.RECEIVE].SelectAlone();
        receive.Initialize(presentTotalDisposable, config);
        history.Initialize(presentTotalDisposable, config);
        // Requested only after both tabs have subscribed, so that an answer can't arrive before
        // someone listens.
        action.GetUnOpenedPresentBox().IfRefusedGoBack(this);
        action.GetOpenedPresentBox().IfRefusedGoBack(this);
    }

    /// <summary>
    /// Null means not loaded yet. An empty list counts as loaded and lets the pane start.
    /// </summary>
    public override bool PaneStartDelegate() => store.UnOpenedPresentList != null && store.OpenedPresentList != null;

    void RefreshSortAndFilter(SortAndFilterConfig config)
    {
        sortFilterButton.Serve(config, RefreshSortAndFilter);
        receive.SortAndFilter(config);
        history.SortAndFilter(config);
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        // Clear disposes what is held but leaves the container usable. After Dispose,
        // subscriptions added by a later PanePrepare would end at once.
        presentTotalDisposable.Clear();
        receive.Clear();
        history.Clear();
    }
}
