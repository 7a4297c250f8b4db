namespace Orvane.Manager;

public enum LoadingType
{
    Default = 0,
    Fade = 1,
    Network = 2,
    Battle = 3,
    BattleStart = 4,
    Pinhole = 5,
    Wipe = 6,
    Freeze = 7,
    IconAnimation = 8,
    Rhombus = 9,
    Diamond = 10,
    Dot = 11,
    GameStart = 12,
}

/// <summary>
/// Shows at most one loading overlay, for as long as anybody needs it. Its own camera draws overlays last, after all
/// image effects and into no snapshot; the error dialogs are drawn above them.
/// </summary>
public sealed partial class LoadingViewManager : PersistentSingleton<LoadingViewManager>
{
    static readonly List<WeakReference<LoadingViewHandler>> handlers = [];
    static bool isQuitting;

    LoadingViewAbstract? currentView;
    int playerRank = 1;

    /// <summary>The current overlay: showing, shown or hiding.</summary>
    public LoadingViewAbstract? CurrentView => currentView.Alive();

    /// <summary>A second overlay, shown together with the current one, that outlives it.</summary>
    public LoadingViewAbstract? DummyView { get; set; }

    /// <summary>An error dialog stands above the overlays.</summary>
    public bool IsBelowError { get; set; }

    public void SetPlayerRank(int rank) => playerRank = rank;

    /// <summary>The type is used only when there is no current overlay; otherwise the handler joins the current one.</summary>
    public LoadingViewHandler Show(LoadingType type)
    {
        if (!currentView.IsAlive())
        {
            currentView = Create(type);
            currentView.Show();
            DummyView.Alive()?.Show();
        }
        var handler = new LoadingViewHandler(currentView);
        lock (handlers)
            handlers.Add(new WeakReference<LoadingViewHandler>(handler));
        return handler;
    }

    LoadingViewAbstract Create(LoadingType type)
    {
        if (type == LoadingType.Fade)
            return MakeFade();
        if (type == LoadingType.Dot)
        {
            DeleteDummyView();
            DummyView = Make(SystemDefine.DOT_ANIMATION_LOADING_VIEW);
        }
        var view = Make(
            type switch
            {
                LoadingType.Network => SystemDefine.NETWORK_LOADING_VIEW,
                LoadingType.Battle => SystemDefine.BATTLE_LOADING_VIEW,
                LoadingType.BattleStart => SystemDefine.BATTLE_START_LOADING_VIEW,
                LoadingType.Pinhole => SystemDefine.PINHOLE_LOADING_VIEW,
                LoadingType.Wipe => SystemDefine.WIPE_LOADING_VIEW,
                LoadingType.IconAnimation => SystemDefine.ICON_ANIMATION_LOADING_VIEW,
                LoadingType.Rhombus => SystemDefine.RHOMBUS_LOADING_VIEW,
                LoadingType.Diamond => SystemDefine.DIAMOND_LOADING_VIEW,
                LoadingType.Dot => SystemDefine.SIMPLE_LOADING_VIEW,
                LoadingType.GameStart => SystemDefine.GAME_START_LOADING_VIEW,
                _ => SystemDefine.FREEZE_LOADING_VIEW,
            }
        );
        (view as BattleStartLoadingView)?.SetPlayerRank(playerRank);
        return view;
    }

    public void DeleteDummyView()
    {
        DummyView.Alive()?.GameObject.Destroy();
        DummyView = null;
    }

    /// <summary>May be called on any thread: a handler that was not disposed is released by its finalizer.</summary>
    public static void Release(LoadingViewHandler handler)
    {
        int removed;
        lock (handlers)
            removed = handlers.RemoveAll(reference => !reference.TryGetTarget(out var other) || other == handler);
        if (removed == 0 || isQuitting)
            return;
        if (MainThread.IsCurrent)
            TryHide();
        else
            MainThread.Post(TryHide);
    }

    static void TryHide()
    {
        lock (handlers)
            if (handlers.Count > 0)
                return;
        if (!Exists || I.CurrentView is not { IsHiding: false } view)
            return;
        view.Hide(() =>
        {
            if (I.currentView == view)
                I.currentView = null;
            view.GameObject.Destroy();
        });
    }

    protected override void OnQuit() => isQuitting = true;

    /// <summary>Resets the static state, for tests that start the client again.</summary>
    protected override void OnDestroyed()
    {
        lock (handlers)
            handlers.Clear();
        isQuitting = false;
    }
}
