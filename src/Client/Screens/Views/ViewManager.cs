using System.Collections;

namespace Orvane.Manager;

/// <summary>The only way to change the screen. Caches the most recently left views.</summary>
public sealed class ViewManager : IInitializable
{
    public const int CACHE_SIZE = 10;

    [Inject]
    SceneManager sceneManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ViewFactory viewFactory = null!;

    /// <summary>What players open from the town.</summary>
    readonly Lazy<ViewInfo[]> mainViews = new(static () =>
        [
            .. TypeExtensions
                .SubclassesOf<ViewBase>()
                .Select(type => (type, Order: type.GetAttribute<ViewManifest>()?.PreLoadOrder ?? 0))
                .Where(static view => view.Order > 0)
                .OrderBy(static view => view.Order)
                .Select(static view => new ViewInfo(view.type)),
        ]
    );
    readonly List<ViewBase> keepList = [];
    readonly TaskSlot transition = new();
    LoadingViewHandler? loadingViewHandler;
    (ViewInfo Info, LoadingType LoadType)? forcedLater;
    bool isProcessing;

    /// <summary>Ends when the large pictures of the coming view are decoded.</summary>
    Task pictures = Task.CompletedTask;

    public ViewBase? CurrentView { get; private set; }

    /// <summary>The view that has started; null during a change.</summary>
    public ViewBase? StartedView { get; private set; }

    public void Initialize()
    {
        if (Scenes.Find<SceneBase>() == null)
            return;
        ReinitializeKeepList();
        if (sceneManager.CurrentScene?.Views is [var first, ..])
            ChangeView(new ViewInfo(first.GetType()));
    }

    public void ChangeView<TView>(LoadingType loadType = LoadingType.Freeze, bool force = false)
        where TView : ViewBase => ChangeView(new ViewInfo(typeof(TView)), loadType, force);

    public void ChangeView<TView, TArgument>(TArgument argument = default!, LoadingType loadType = LoadingType.Freeze, bool force = false)
        where TView : ViewBase => ChangeView(new ViewInfo<TArgument>(typeof(TView), argument), loadType, force);

    public void ChangeView(ViewInfo viewInfo, LoadingType loadType = LoadingType.Freeze, bool force = false)
    {
        if (!force && CurrentView.IsAlive() && CurrentView.GetType() == viewInfo.ViewType)
        {
            CurrentView.PaneManager?.StartInitialPane();
            return;
        }
        if (isProcessing)
        {
            // The way back to the title after a fatal error must not get lost.
            if (force)
                forcedLater = (viewInfo, loadType);
            return;
        }
        StartedView = null;
        // The overlay is taken before a cancelled change releases it, so that it stays up in between.
        loadingViewHandler = LoadingViewManager.I.Show(loadType);
        transition.Run(Transition(viewInfo, loadingViewHandler));
    }

    IEnumerator Transition(ViewInfo viewInfo, LoadingViewHandler overlay)
    {
        using var loading = overlay;
        yield return loading.WaitForShown();
        yield return ErrorManager.UntilResolved();

        if (viewInfo.SceneInfo is { } next)
            Tasks.Run(sceneManager.PreLoadScene(next.SceneName));
        CurrentView.Alive()?.OnViewFinished();
        dialogManager.DeleteAll(viewInfo.ClosesErrorDialogs);
        yield return ChangeScene(viewInfo);

        ViewBase view;
        isProcessing = true;
        try
        {
            if (CurrentView.IsAlive())
            {
                CurrentView.ClearDisposables();
                CurrentView.GameObject.SetActive(false);
                CacheView(CurrentView);
            }
            CurrentView = view = LoadView(viewInfo);
            yield return SceneManager.UnloadUnused();
        }
        finally
        {
            isProcessing = false;
            MakeForcedChange();
        }

        yield return ErrorManager.UntilResolved();
        view.GameObject.SetActive(true);
        yield return view.Initialize(viewInfo, sceneManager.CurrentScene?.Header, sceneManager.CurrentScene?.Footer);
        // They mostly are by now. On a slow machine the view would appear without its scenery.
        while (!pictures.IsCompleted)
            yield return null;
        loading.SetOnHiddenCallback(() =>
        {
            if (!view.IsAlive() || loading != loadingViewHandler)
                return;
            StartedView = view;
            if (view.EndsDummyView)
                LoadingViewManager.I.DeleteDummyView();
            view.ViewStart();
            BackActionManager.I.RegisterView(view);
        });
        // Nothing moves yet below the overlay, and no frame of the new view has to wait.
        Garbage.Collect();
    }

    IEnumerator ChangeScene(ViewInfo viewInfo)
    {
        if (viewInfo.SceneInfo is not { } sceneInfo)
            yield break;
        // A load that already runs refuses another one; a return to the title during it would wait for ever.
        while (sceneManager.IsProcessing)
            yield return null;
        if (sceneManager.ChangeScene(sceneInfo))
        {
            while (sceneManager.IsProcessing)
                yield return null;
            ReinitializeKeepList();
            // While the scene loads its sounds. Building a large view and placing it would be too much for one frame.
            if (!keepList.Exists(view => view.GetType() == viewInfo.ViewType))
                pictures = Texture.Postponing(() => viewFactory.BuildTemplate(viewInfo.ViewName))();
        }
        while (sceneManager.CurrentScene is not { } scene || scene.GetType() != sceneInfo.SceneType || !scene.SceneStartDelegate())
            yield return null;
    }

    void MakeForcedChange()
    {
        if (forcedLater is not var (info, loadType))
            return;
        forcedLater = null;
        MainThread.Post(() => ChangeView(info, loadType, force: true));
    }

    void ReinitializeKeepList()
    {
        foreach (var view in keepList)
            view.Alive()?.GameObject.Destroy();
        keepList.Clear();
        keepList.AddRange(sceneManager.CurrentScene?.Views ?? []);
    }

    ViewBase LoadView(ViewInfo viewInfo)
    {
        var scene = sceneManager.CurrentScene!;
        var views = scene.Views;
        foreach (var view in views)
            view.GameObject.SetActive(false);
        var loaded = views.Find(view => view.GetType() == viewInfo.ViewType) ?? MakeView(viewInfo, scene);
        if (loaded.DecodePictures is { } decode)
            pictures = Task.WhenAll(pictures, decode());
        loaded.DecodePictures = null;
        return loaded;
    }

    ViewBase MakeView(ViewInfo viewInfo, SceneBase scene)
    {
        ViewBase view = null!;
        var decode = Texture.Postponing(() =>
        {
            view = viewFactory.Create(viewInfo.ViewName);
            view.IsClone = true;
            view.GameObject.SetParent(scene.GameObject, false);
        });
        view.DecodePictures = decode;
        return view;
    }

    /// <summary>Creates a view in advance, so that changing to it needs no template load.</summary>
    public ViewBase CreateView(ViewInfo viewInfo)
    {
        if (keepList.Find(kept => kept.IsAlive() && kept.GetType() == viewInfo.ViewType) is { } ready)
            return ready;
        var view = MakeView(viewInfo, sceneManager.CurrentScene!);
        view.GameObject.SetActive(false);
        CacheView(view);
        return view;
    }

    /// <summary>Makes the main views in advance, one a frame.</summary>
    public IEnumerator PreLoadViews()
    {
        foreach (var view in mainViews.Value)
        {
            CreateView(view);
            yield return null;
        }
    }

    /// <summary>Draws the glyphs of their fixed texts, which would fill half of each view's first frame.</summary>
    public IEnumerator PreLoadTexts()
    {
        foreach (var view in mainViews.Value)
        {
            yield return GlyphsAhead.Draw(CreateView(view).GameObject);
            yield return null;
        }
    }

    /// <summary>The view left last comes first. Views of the scene itself are always kept.</summary>
    void CacheView(ViewBase view)
    {
        keepList.RemoveAll(kept => kept == view);
        keepList.Insert(0, view);
        for (int at = keepList.Count - 1; at >= 0 && keepList.Count > CACHE_SIZE; at--)
            if (keepList[at].IsClone)
                keepList.RemoveAt(at);
    }

    public void RemoveOldView()
    {
        foreach (var view in sceneManager.CurrentScene?.Views ?? [])
            if (view != CurrentView && !keepList.Contains(view))
                view.GameObject.Destroy();
    }
}
