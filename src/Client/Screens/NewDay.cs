using Orvane.Manager;
using Orvane.Title;

namespace Orvane;

/// <summary>
/// Renews what was left open over the end of a game day, once the player is in the middle of nothing. The dialog in front comes first,
/// and the screen once no dialog is open.
/// </summary>
public sealed class NewDay : Component
{
    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    NetworkManager networkManager = null!;

    bool isBusy;

    /// <summary>What has just closed, or is being asked of the server, may lead to another screen.</summary>
    bool IsBusy =>
        Pointer.IsDown
        || LoadingViewManager.I.CurrentView.IsAlive()
        || TutorialProgress.IsTutorial()
        || ErrorManager.ErrorOccurred
        || !networkManager.IsIdle
        || dialogManager.IsAnyClosing;

    protected override void OnUpdate()
    {
        if (FindOutdated() is not { } screen)
            return;
        // Whoever has asked something takes up the answer a frame later.
        bool wasBusy = isBusy;
        isBusy = IsBusy;
        if (!isBusy && !wasBusy)
            screen.Renew();
    }

    ScreenBase? FindOutdated()
    {
        if (dialogManager.CurrentDialog is { } dialog)
            return dialog.TakesTouches ? IfOutdated(dialog) : null;
        var view = viewManager.StartedView.Alive();
        return (IfOutdated(view) ?? IfOutdated(view?.PaneManager?.StartedPane.Alive())) is { } screen && !view!.IsCovered ? screen : null;
    }

    static ScreenBase? IfOutdated(ScreenBase? screen) => screen is { IsOutdated: true } ? screen : null;
}
