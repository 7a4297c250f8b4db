using Orvane.Manager;

namespace Orvane.Play;

/// <summary>The view, pane and dialog that have started and take input; each is null while there is none.</summary>
public static class Front
{
    public static ViewBase? View => Context.Project.TryResolve<ViewManager>()?.StartedView.Alive();
    public static PaneBase? Pane => View?.PaneManager?.StartedPane.Alive();
    public static DialogBase? Dialog =>
        Context.Project.TryResolve<DialogManager>()?.CurrentDialog is { TakesBackKey: true } dialog ? dialog : null;

    /// <summary>No change of view or pane is under way.</summary>
    public static bool HasStarted => View is { } view && (view.PaneManager == null || Pane != null);

    /// <summary>The frontmost of them.</summary>
    public static Component? Screen => Dialog ?? Pane ?? (Component?)View;

    public static string Name => Screen?.GetType().Name ?? "between screens";
}
