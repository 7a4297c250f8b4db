using System.Collections;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane;

/// <summary>Shows one pane of its view at a time, under an overlay or at once.</summary>
public sealed class PaneManager
{
    [Inject]
    PaneFactory factory = null!;

    readonly TaskSlot transition = new();
    ViewBase? parentView;
    DialogManager? dialogManager;
    LoadingViewHandler? loadingViewHandler;
    bool isProcessing;

    public PaneBase? CurrentPane { get; private set; }

    /// <summary>The pane that has started; null during a change.</summary>
    public PaneBase? StartedPane { get; private set; }

    /// <summary>The pane to start with; null means the view's first.</summary>
    public PaneInfo? InitialPaneInfo { get; set; }

    public List<PaneBase> Panes => parentView.Alive()?.AllInChildren<PaneBase>(true) ?? [];

    public void Initialize(ViewBase parentView, DialogManager dialogManager)
    {
        (this.parentView, this.dialogManager) = (parentView, dialogManager);
        HideAll();
        CurrentPane = null;
        InitialPaneInfo = null;
    }

    PaneInfo? InitialPane => Panes is [var first, ..] ? InitialPaneInfo ?? new PaneInfo(first.GetType()) : null;

    /// <summary>Also leads back to it. Does nothing while it is the current pane.</summary>
    public void StartInitialPane()
    {
        if (InitialPane is { } initial)
            ChangePane(initial);
    }

    public void Terminate()
    {
        transition.Stop();
        loadingViewHandler = null;
        CurrentPane.Alive()?.OnPaneFinished();
        HideAll();
        parentView = null;
        CurrentPane = StartedPane = null;
        InitialPaneInfo = null;
    }

    public void ChangePane<TPane>(bool showLoadingView = true)
        where TPane : PaneBase => ChangePane(new PaneInfo(typeof(TPane), showLoadingView));

    public void ChangePane<TPane, TArgument>(TArgument argument = default!, bool showLoadingView = true)
        where TPane : PaneBase => ChangePane(new PaneInfo<TArgument>(typeof(TPane), argument, showLoadingView));

    /// <param name="force">Opens the current pane again too.</param>
    public void ChangePane(PaneInfo paneInfo, bool force = false)
    {
        if (parentView == null || isProcessing || (!force && CurrentPane.Alive()?.GetType() == paneInfo.PaneType))
            return;
        StartedPane = null;
        // The overlay is taken before a cancelled change releases it, so that it stays up in between.
        var loading = loadingViewHandler = paneInfo.ShowLoadingView ? LoadingViewManager.I.Show(LoadingType.Freeze) : null;
        transition.Run(loading != null ? ChangeUnderOverlay(paneInfo, parentView, loading) : ChangeAtOnce(paneInfo, parentView));
    }

    IEnumerator ChangeUnderOverlay(PaneInfo paneInfo, ViewBase view, LoadingViewHandler overlay)
    {
        PaneBase pane;
        using var loading = overlay;
        isProcessing = true;
        try
        {
            yield return loading.WaitForShown();
            yield return ErrorManager.UntilResolved();
            if (CurrentPane.IsAlive())
            {
                CurrentPane.OnPaneFinished();
                CurrentPane.GameObject.SetActive(false);
            }
            dialogManager!.DeleteAll();
            CurrentPane = pane = LoadPane(paneInfo, view);
        }
        finally
        {
            isProcessing = false;
        }
        pane.GameObject.SetActive(true);
        yield return pane.Initialize(paneInfo, view.Header, view.Footer);
        // A list shows its first cells a frame later, and at its first visit when a worker has drawn their letters.
        do yield return null;
        while (pane.IsAlive() && pane.AllInChildren<CellList>().Exists(static list => list.IsAppearing));
        loading.SetOnHiddenCallback(() =>
        {
            if (pane.IsAlive() && loading == loadingViewHandler)
                Start(pane);
        });
    }

    /// <summary>The old pane is only deactivated, and open dialogs stay open.</summary>
    IEnumerator ChangeAtOnce(PaneInfo paneInfo, ViewBase view)
    {
        var pane = CurrentPane = LoadPane(paneInfo, view);
        pane.GameObject.SetActive(true);
        yield return pane.Initialize(paneInfo, view.Header, view.Footer);
        Start(pane);
    }

    void Start(PaneBase pane)
    {
        StartedPane = pane;
        pane.PaneStart();
        BackActionManager.I.RegisterPane(pane);
    }

    PaneBase LoadPane(PaneInfo paneInfo, ViewBase view)
    {
        var placed = Panes.FindLast(pane => pane.GetType() == paneInfo.PaneType);
        HideAll();
        if (placed != null)
            return placed;
        var made = factory.Create(paneInfo.PaneType.GetAttribute<PaneManifest>()?.PaneName ?? paneInfo.PaneType.Name);
        made.GameObject.SetParent(view.GameObject, false);
        made.GameObject.SetActive(false);
        return made;
    }

    void HideAll()
    {
        foreach (var pane in Panes)
            pane.GameObject.SetActive(false);
    }
}
