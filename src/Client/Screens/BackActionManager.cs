using Orvane.Title;
using R3;

namespace Orvane.Manager;

/// <summary>A target of the back key.</summary>
public interface IBackable
{
    /// <summary>The action for the back key, or null to pass the key on. Must have no side effects itself.</summary>
    Action? OnBack();
}

/// <summary>Routes the back key to the front target: error dialog, dialog, pane, then view. A covered screen doesn't get it.</summary>
public sealed class BackActionManager : PersistentSingleton<BackActionManager>
{
    const double UNTIL_REPETITION = 0.5,
        BETWEEN_REPETITIONS = 0.1;

    IBackable? view,
        pane,
        dialog,
        system;
    bool wasHeld;
    double repeatsAt;

    /// <summary>When the key, or a tap beside a dialog, last did something: what comes soon afterwards has been called by it.</summary>
    public double LastCall { get; private set; } = double.NegativeInfinity;

    /// <summary>When the key was pressed that is held now; infinite while none is.</summary>
    public double HeldSince { get; private set; } = double.PositiveInfinity;

    /// <summary>For what comes by itself, though the player has just closed something.</summary>
    public void ForgetCalls()
    {
        LastCall = double.NegativeInfinity;
        Pointer.ForgetCall();
    }

    /// <summary>While set, the key reaches no dialog, pane or view.</summary>
    public bool IsLocked { get; private set; }

    public void RegisterView(IBackable? target) => view = target;

    public void RegisterPane(IBackable? target) => pane = target;

    public void RegisterDialog(IBackable? target) => dialog = target;

    public void RegisterSystem(IBackable? target) => system = target;

    public void Lock() => IsLocked = true;

    public void Unlock() => IsLocked = false;

    protected override void OnStarted() => Observable.EveryUpdate().Subscribe(_ => ReadKey()).AddTo(this);

    /// <summary>Acts in the first frame of a press. An unhurried press lasts for a dozen frames, so repetition begins much later.</summary>
    void ReadKey()
    {
        bool isHeld = Keyboard.IsHeld(Key.Escape),
            isNew = isHeld && !wasHeld;
        wasHeld = isHeld;
        if (isNew || !isHeld)
            HeldSince = isHeld ? Time.UnscaledNow : double.PositiveInfinity;
        if (!isNew && !(isHeld && Time.UnscaledNow >= repeatsAt))
            return;
        repeatsAt = Time.UnscaledNow + (isNew ? UNTIL_REPETITION : BETWEEN_REPETITIONS);
        Back();
    }

    public void Back()
    {
        if (OutsideSheet.IsAnyOpen || Answer(system))
            return;
        if (IsLocked || LoadingViewManager.I.CurrentView.IsAlive() || TutorialProgress.IsTutorial())
            return;
        _ = Answer(dialog) || view is ViewBase { IsCovered: true } || Answer(pane) || Answer(view);
    }

    bool Answer(IBackable? target)
    {
        if (target is Component screen && !(screen.IsAlive() && screen.GameObject.IsActive) || target?.OnBack() is not { } action)
            return false;
        LastCall = Time.UnscaledNow;
        action();
        return true;
    }
}
