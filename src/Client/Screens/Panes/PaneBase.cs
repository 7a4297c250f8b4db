using System.Collections;
using Orvane.Manager;

namespace Orvane;

/// <summary>Registers a pane class under its name, with its template's folder.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PaneManifest(string paneName, string folder) : Attribute, ITemplateManifest
{
    public string PaneName { get; } = paneName;
    public string PrefabPath { get; } = $"{SystemDefine.PANE_PREFAB_DIR}{folder}/{paneName}";
}

/// <summary>Which pane to show, and whether under an overlay.</summary>
public class PaneInfo(Type paneType, bool showLoadingView = true)
{
    public Type PaneType { get; } = paneType;
    public string PaneName { get; } = paneType.GetAttribute<PaneManifest>()?.PaneName ?? paneType.Name;
    public bool ShowLoadingView { get; } = showLoadingView;
}

public sealed class PaneInfo<TArgument>(Type paneType, TArgument argument, bool showLoadingView = true)
    : PaneInfo(paneType, showLoadingView)
{
    public TArgument Argument { get; } = argument;
}

/// <summary>A sub-screen of a view, one of which is shown at a time.</summary>
public abstract class PaneBase : ScreenBase, IBackable
{
    [Inject]
    protected ViewManager viewManager = null!;

    [field: Inject(Optional = true)]
    public PaneManager? PaneManager { get; private set; }
    public Header? Header { get; private set; }
    public Footer? Footer { get; private set; }

    /// <summary>Null passes the back key on to the view.</summary>
    public virtual Action? OnBack() => null;

    public virtual Header.Mode HeaderMode => Header.Mode.Resource;
    public virtual Footer.Mode FooterMode => Footer.Mode.Down;
    public virtual PaneConstant.PaneType PaneType => PaneConstant.PaneType.NONE;

    protected virtual void PaneInitialize(PaneInfo paneInfo) => PanePrepare();

    protected virtual void PanePrepare() { }

    public virtual void PaneStart() { }

    public virtual bool PaneStartDelegate() => true;

    public virtual void OnPaneFinished() { }

    public IEnumerator Initialize(PaneInfo paneInfo, Header? header, Footer? footer)
    {
        (Header, Footer) = (header, footer);
        BeginToHold();
        PaneInitialize(paneInfo);
        while (this.IsAlive() && !PaneStartDelegate())
            yield return null;
    }
}

/// <summary>A pane without an argument.</summary>
public abstract class PaneBase<TPane> : PaneBase;

/// <summary>A pane that is opened with an argument. It is prepared twice: without it, then with it.</summary>
public abstract class PaneBase<TPane, TArgument> : PaneBase<TPane>
{
    public TArgument Argument { get; private set; } = default!;

    protected override void PaneInitialize(PaneInfo paneInfo)
    {
        base.PaneInitialize(paneInfo);
        Argument = paneInfo is PaneInfo<TArgument> typed ? typed.Argument : default!;
        PanePrepare(Argument);
    }

    protected virtual void PanePrepare(TArgument argument) { }

    /// <summary>The sample argument used when a play script opens the pane directly.</summary>
    public virtual void PrepareArgumentForDebug(Action<TArgument> callback) => callback(default!);
}
