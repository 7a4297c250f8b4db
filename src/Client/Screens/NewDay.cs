using Orvane.Manager;
using Orvane.Title;

namespace Orvane;

/// <summary>Has a screen that was left open over the end of a game day show itself anew, once the player is in the middle of nothing.</summary>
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
        if (
            viewManager.StartedView is { } view
            && TimeUtil.IsDayChanged(view.AskedAt, TimeManager.Now - margin)
            && !LoadingViewManager.I.CurrentView.IsAlive()
            && dialogManager.CurrentDialog == null
            && !Pointer.IsDown
            && !TutorialProgress.IsTutorial()
        )
            view.OnNewDay()?.Invoke();
    }
}
