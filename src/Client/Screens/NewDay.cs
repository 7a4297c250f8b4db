using Orvane.Manager;
using Orvane.Title;

namespace Orvane;

/// <summary>
/// Has a dialog or screen that was left open over the end of a game day show itself anew, once the player is in the middle of nothing.
/// The dialog in front comes first, and the screen once no dialog is open.
/// </summary>
public sealed class NewDay : Component
{
    /// <summary>Periods include the second in which they end, and the server's clock may be a little behind.</summary>
    static readonly TimeSpan margin = TimeSpan.FromSeconds(5);

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    protected override void OnUpdate()
    {
        if (LoadingViewManager.I.CurrentView.IsAlive() || Pointer.IsDown || TutorialProgress.IsTutorial())
            return;
        var now = TimeManager.Now - margin;
        if (dialogManager.CurrentDialog is { } dialog)
        {
            if (dialog.HasStarted && now > dialog.HoldsUntil && dialog.OnNewDay() is { } renew)
            {
                dialog.SetHoldsUntil();
                renew();
            }
        }
        else if (!dialogManager.IsAnyOpen && viewManager.StartedView is { } view && TimeUtil.IsDayChanged(view.AskedAt, now))
            view.OnNewDay()?.Invoke();
    }
}
