using System.Collections;
using Orvane.Manager;

namespace Orvane;

/// <summary>Registers a view class under its name, with its scene and its template's folder.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewManifest(string sceneName, string viewName, string folder = "") : Attribute, ITemplateManifest
{
    /// <summary>The class of the view's scene.</summary>
    public string SceneName { get; } = sceneName;
    public string ViewName { get; } = viewName;
    public string PrefabPath { get; } = SystemDefine.VIEW_PREFAB_DIR + (folder == "" ? "" : folder + "/") + viewName;

    /// <summary>A change to this view also closes the error dialogs, which stay otherwise.</summary>
    public bool ClosesErrorDialogs { get; init; }

    /// <summary>Its place among the views that are made in advance; 0 for one that isn't.</summary>
    public int PreLoadOrder { get; init; }
}

/// <summary>The target of a view change.</summary>
public class ViewInfo
{
    SceneInfo? sceneInfo;

    public ViewInfo(Type viewType)
    {
        ViewType = viewType;
        var manifest = viewType.GetAttribute<ViewManifest>();
        SceneName = manifest?.SceneName ?? "";
        ViewName = manifest?.ViewName ?? viewType.Name;
        PrefabPath = manifest?.PrefabPath ?? "";
        ClosesErrorDialogs = manifest?.ClosesErrorDialogs ?? false;
    }

    public Type ViewType { get; }
    public string SceneName { get; }
    public string ViewName { get; }
    public string PrefabPath { get; }
    public bool ClosesErrorDialogs { get; }

    /// <summary>The scene's class is looked up in the project's namespace or in the view's own.</summary>
    public SceneInfo? SceneInfo
    {
        get
        {
            if (
                sceneInfo == null
                && SceneName != ""
                && (TypeExtensions.FindType("Orvane." + SceneName) ?? TypeExtensions.FindType(ViewType.Namespace + "." + SceneName))
                    is { } type
            )
                sceneInfo = new SceneInfo(type);
            return sceneInfo;
        }
    }
}

public sealed class ViewInfo<TArgument>(Type viewType, TArgument argument) : ViewInfo(viewType)
{
    public TArgument Argument { get; } = argument;
}

/// <summary>One full screen of the game. It is initialised, started, finished and shown again many times.</summary>
public abstract class ViewBase : ScreenBase, IBackable
{
    [Inject]
    protected ViewManager viewManager = null!;

    [Inject]
    protected DialogManager dialogManager = null!;
    readonly List<IDisposable> disposables = [];
    List<Canvas>? canvases;

    [field: Inject(Optional = true)]
    public PaneManager? PaneManager { get; private set; }
    public Header? Header { get; private set; }
    public Footer? Footer { get; private set; }

    /// <summary>Instantiated from its template, not placed in the scene.</summary>
    public bool IsClone { get; internal set; }

    /// <summary>For the first visit: a view may have been made in advance, and its large pictures take memory only from then on.</summary>
    internal Func<Task>? DecodePictures { get; set; }

    List<Canvas> Canvases => canvases ??= AllInChildren<Canvas>(true);

    /// <summary>By default the back key changes to the home view.</summary>
    public virtual Action? OnBack()
    {
        var overlay = viewManager.CurrentView?.OverlayToHome ?? LoadingType.Freeze;
        return () => viewManager.ChangeView(new ViewInfo(Footer.ViewOf(Footer.ButtonType.Home)), overlay);
    }

    /// <summary>Something is presented on the view, or asked of the server, and the player waits for it; or a tab is about to leave it.</summary>
    public bool IsCovered => GetInChildren<ScreenCover>() != null || Footer.Alive()?.changeCover.GameObject.IsActive == true;

    /// <summary>Covers the way from this view to the home view.</summary>
    public virtual LoadingType OverlayToHome => LoadingType.Freeze;

    /// <summary>Whether the second overlay of a change is removed when this view starts. Otherwise the view does that itself.</summary>
    public virtual bool EndsDummyView => true;

    /// <summary>Whether players tap anywhere on it, so that quick taps anywhere may not be meant for its dialogs.</summary>
    public virtual bool IsTappedAnywhere => false;

    public virtual Header.Mode HeaderMode => Header.Mode.Resource;
    public virtual Footer.Mode FooterMode => Footer.Mode.Down;

    protected virtual void ViewInitialize(ViewInfo viewInfo) => ViewPrepare();

    protected virtual void ViewPrepare() { }

    public virtual void ViewStart() { }

    protected virtual bool ViewStartDelegate() => true;

    public virtual void OnViewFinished() => PaneManager?.Terminate();

    public IEnumerator Initialize(ViewInfo viewInfo, Header? header, Footer? footer)
    {
        (Header, Footer) = (header, footer);
        BeginToHold();
        PaneManager?.Initialize(this, dialogManager);
        ViewInitialize(viewInfo);
        foreach (var canvas in Canvases)
            canvas.Enabled = true;
        while (this.IsAlive() && !ViewStartDelegate())
            yield return null;
        if (PaneManager == null)
        {
            BackActionManager.I.RegisterPane(null);
            yield break;
        }
        PaneManager.StartInitialPane();
        while (this.IsAlive() && !PaneManager.CurrentPane.IsAlive())
            yield return null;
        while (PaneManager.CurrentPane.Alive()?.PaneStartDelegate() == false)
            yield return null;
    }

    public void AddDisposable(IDisposable disposable) => disposables.Add(disposable);

    public void ClearDisposables()
    {
        foreach (var disposable in disposables.ToArray())
            disposable.Dispose();
        disposables.Clear();
    }

    protected override void OnDisabled()
    {
        foreach (var canvas in Canvases)
            canvas.Enabled = false;
    }

    protected override void OnDestroyed() => PaneManager?.Terminate();
}

/// <summary>A view without an argument.</summary>
public abstract class ViewBase<TView> : ViewBase;

/// <summary>A view that is opened with an argument.</summary>
public abstract class ViewBase<TView, TArgument> : ViewBase<TView>
{
    public TArgument Argument { get; private set; } = default!;

    protected override void ViewInitialize(ViewInfo viewInfo)
    {
        Argument = viewInfo is ViewInfo<TArgument> typed ? typed.Argument : default!;
        ViewPrepare(Argument);
    }

    protected virtual void ViewPrepare(TArgument argument) => ViewPrepare();

    /// <summary>The sample argument used when a play script opens the view directly.</summary>
    public virtual void PrepareArgumentForDebug(Action<TArgument> callback) => callback(default!);
}
