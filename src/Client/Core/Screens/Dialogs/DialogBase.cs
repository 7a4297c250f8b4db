using System.Collections;
using Orvane.Manager;

namespace Orvane;

/// <summary>How a dialog comes and goes. Each operation calls back once, when it has ended.</summary>
public interface IDialogAnimation
{
    void Init(DialogBase dialog);
    void StartOpenAnimation(Action callback);
    void StartCloseAnimation(Action callback);
}

/// <summary>
/// A modal screen above views and panes. An instance is used again and again: it prepares anew each time it opens,
/// and closes once.
/// </summary>
public abstract class DialogBase : Component, IBackable, IKeepsTweens
{
    [Serialized]
    RectTransform? dialogRect;

    [Serialized]
    Canvas? canvas;
    IDialogAnimation? dialogAnimation;
    Action? onCloseAction;

    /// <summary>The panel that the animation scales.</summary>
    public RectTransform DialogRect
    {
        get => dialogRect ?? Rect;
        set => dialogRect = value;
    }
    public Canvas? Canvas => canvas ??= Get<Canvas>();
    public bool IsClosing { get; private set; }

    /// <summary>Fully open: its buttons answer.</summary>
    public bool HasStarted { get; private set; }
    public bool IsPendingToDelete { get; set; }

    /// <summary>Whether a tap beside the dialog counts as the back key.</summary>
    public abstract bool ClosableOnBackgroundTouch { get; }

    public virtual Action? OnBack() => Close;

    protected virtual void DialogInitialize(DialogInfo info) => DialogPrepare();

    /// <summary>Sets everything that the dialog shows: an instance that was open before still has the old looks.</summary>
    protected virtual void DialogPrepare() { }

    protected virtual void DialogStart() { }

    protected virtual bool DialogStartDelegate() => true;

    protected virtual void OnClosed() { }

    protected override void OnCreated()
    {
        if (Canvas is not { } own)
            return;
        own.PlaneDistance = SystemDefine.CANVAS_PLANE_DISTANCE;
        own.Camera ??= CameraUtil.UICamera;
        own.SortingLayer = SortingLayer.Dialog;
    }

    /// <summary>Prepares the hidden dialog and ends when it may open.</summary>
    public IEnumerator Initialize(DialogInfo info, Action onCloseAction)
    {
        this.onCloseAction = onCloseAction;
        IsClosing = HasStarted = false;
        dialogAnimation ??= Get<IDialogAnimation>();
        dialogAnimation?.Init(this);
        DialogInitialize(info);
        // One frame at least: in it the picture for the background is taken, while nothing of the dialog shows.
        do yield return null;
        while (!DialogStartDelegate());
    }

    public void Open()
    {
        if (dialogAnimation == null)
            Start();
        else
            dialogAnimation.StartOpenAnimation(Start);
    }

    /// <summary>A dialog closed while it was still opening does not start.</summary>
    void Start()
    {
        if (IsClosing)
            return;
        HasStarted = true;
        DialogStart();
    }

    public virtual void Close() => CloseAsBase();

    /// <summary>Closes without what a dialog adds to Close.</summary>
    private protected void CloseAsBase()
    {
        if (IsClosing)
            return;
        IsClosing = true;
        HasStarted = false;
        if (dialogAnimation == null)
            FinishClosing();
        else
            dialogAnimation.StartCloseAnimation(FinishClosing);
    }

    void FinishClosing()
    {
        OnClosed();
        TellManager();
    }

    void TellManager()
    {
        var told = onCloseAction;
        onCloseAction = null;
        told?.Invoke();
    }

    public void Delete() => IsPendingToDelete = true;

    /// <summary>Whoever waits for the dialog is released when it is destroyed before it has closed.</summary>
    protected override void OnDestroyed()
    {
        Abandon();
        TellManager();
    }

    /// <summary>Ends the wait for a result that will not come.</summary>
    private protected virtual void Abandon() { }
}
