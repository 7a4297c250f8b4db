using Orvane.Title;
using R3;

namespace Orvane.Manager;

/// <summary>A target of the back key.</summary>
public interface IBackable
{
    /// <summary>The action for the back key, or null to pass the key on. Must have no side effects itself.</summary>
    Action? OnBack();
}

/// <summary>Routes the back key to the front target: error dialog, dialog, pane, then view.</summary>
public sealed class BackActionManager : PersistentSingleton<BackActionManager>
{
    IBackable? view,
        pane,
        dialog,
        system;

    /// <summary>While set, the key reaches no dialog, pane or view.</summary>
    public bool IsLocked { get; private set; }

    public void RegisterView(IBackable? target) => view = target;

    public void RegisterPane(IBackable? target) => pane = target;

    public void RegisterDialog(IBackable? target) => dialog = target;

    public void RegisterSystem(IBackable? target) => system = target;

    public void Lock() => IsLocked = true;

    public void Unlock() => IsLocked = false;

    protected override void OnStarted() =>
        Observable
            .EveryUpdate()
            .Where(_ => Keyboard.IsHeld(Key.Escape))
            .ThrottleFirst(TimeSpan.FromMilliseconds(100), FrameTimers.Real)
            .Subscribe(_ => Back())
            .AddTo(this);

    public void Back()
    {
        if (OutsideSheet.IsAnyOpen || Answer(system))
            return;
        if (IsLocked || LoadingViewManager.I.CurrentView.IsAlive() || TutorialProgress.IsTutorial())
            return;
        _ = Answer(dialog) || Answer(pane) || Answer(view);
    }

    static bool Answer(IBackable? target)
    {
        if (target is Component screen && !(screen.IsAlive() && screen.GameObject.IsActive) || target?.OnBack() is not { } action)
            return false;
        action();
        return true;
    }
}
