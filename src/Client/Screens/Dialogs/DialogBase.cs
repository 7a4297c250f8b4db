using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>A dialog's open and close animation. Each operation calls back once, when it has ended.</summary>
public interface IDialogAnimation
{
    void Init(DialogBase dialog);
    void StartOpenAnimation(Action callback);
    void StartCloseAnimation(Action callback);
}

/// <summary>
/// A modal screen above views and panes. Instances are cached and reused: each opening prepares anew and closes exactly once.
/// A dialog takes touches only between DialogStart and Close. One that no touch has called begins a little later.
/// </summary>
public abstract class DialogBase : ScreenBase, IBackable, IKeepsTweens
{
    /// <summary>What is asked for later than this after a touch comes unexpectedly.</summary>
    const float CALL_SECONDS = 0.5f;

    /// <summary>Nobody answers sooner what comes unexpectedly.</summary>
    const float SIGHT = 0.3f;

    enum Phase
    {
        Closed,
        Preparing,
        Opening,

        /// <summary>Everything is there and plays, but a touch may still be meant for what the dialog covers.</summary>
        Waiting,
        Open,
        Closing,
    }

    [Serialized]
    RectTransform? dialogRect;

    [Serialized]
    Canvas? canvas;
    IDialogAnimation? dialogAnimation;
    Action? onCloseAction;
    GameObject[] hiddenChildren = [];
    Phase phase;

    /// <summary>The panel that the animation scales.</summary>
    public RectTransform DialogRect
    {
        get => dialogRect ?? Rect;
        set => dialogRect = value;
    }
    public Canvas? Canvas => canvas ??= Get<Canvas>();

    /// <summary>From the first Close until the next opening.</summary>
    public bool IsClosing => phase is Phase.Closing or Phase.Closed;

    /// <summary>Has come in: DialogStart has run.</summary>
    public bool HasStarted => phase is Phase.Waiting or Phase.Open;

    /// <summary>Its buttons respond.</summary>
    public bool TakesTouches => phase == Phase.Open;

    /// <summary>A held back key closes nothing that has come meanwhile, and two quick presses don't close what the first has called.</summary>
    public bool TakesBackKey => TakesTouches && seenAt < BackActionManager.I.HeldSince && !(isCalledByKey && IsNew);

    public bool IsPendingToDelete { get; set; }

    /// <summary>The latest press when the dialog began to close: if a touch has closed it, that one.</summary>
    public (Vector2 Place, double At) ClosingPress { get; private set; }

    /// <summary>Whether a tap beside the dialog counts as the back key.</summary>
    public abstract bool ClosableOnBackgroundTouch { get; }

    /// <summary>When it came into sight.</summary>
    double seenAt;

    /// <summary>
    /// Whether a touch, or the back key, has called it, however long it took to prepare: the player waits for it, and his next touch may
    /// already be meant for it.
    /// </summary>
    bool isCalled,
        isCalledByKey;

    /// <summary>The player has had no time to notice it, and may mean what stood there before. So a tap beside it doesn't close it yet.</summary>
    public bool IsNew => Time.UnscaledNow - seenAt < TapPause.REACTION;

    /// <summary>Covers the dialog while it takes no touches, and takes those that still go on with the one that has called it.</summary>
    protected EarlyTouch EarlyTouch => field ??= ScreenTouch.Over<EarlyTouch>(GameObject);

    /// <summary>Takes the subscriptions of one opening. They end when the dialog begins to close.</summary>
    protected CompositeDisposable UntilClosed => field ??= [];

    public virtual Action? OnBack() => Close;

    protected virtual void DialogInitialize(DialogInfo info) => DialogPrepare();

    /// <summary>Sets everything that the dialog shows: a reused instance still shows its last content.</summary>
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

    /// <summary>Prepares the dialog with its content hidden. Ends when it may open, or when it has been closed meanwhile.</summary>
    public IEnumerator Initialize(DialogInfo info, Action onCloseAction)
    {
        this.onCloseAction = onCloseAction;
        isCalledByKey = Time.UnscaledNow - BackActionManager.I.LastCall < CALL_SECONDS;
        isCalled = isCalledByKey || Time.UnscaledNow - Pointer.LastCall < CALL_SECONDS;
        EarlyTouch.Lost = GetInParents<ViewBase>() is { IsTappedAnywhere: true } ? FollowingTaps.Anywhere : FollowingTaps.Near;
        Enter(Phase.Preparing);
        HideContent();
        // The backdrop is captured from a frame without the dialog. Creating it has filled that frame, so it is prepared in the next.
        yield return null;
        dialogAnimation ??= Get<IDialogAnimation>();
        dialogAnimation?.Init(this);
        BeginToHold();
        DialogInitialize(info);
        while (!IsClosing && !DialogStartDelegate())
            yield return null;
        yield return GlyphsAhead.Draw(GameObject);
    }

    /// <summary>Follows Initialize. A dialog that was closed while it prepared ends here without ever being visible.</summary>
    public void Open()
    {
        foreach (var child in hiddenChildren)
            child.Alive()?.SetActive(true);
        if (IsClosing)
        {
            FinishClosing();
            return;
        }
        Enter(Phase.Opening);
        EarlyTouch.Forget();
        EarlyTouch.Origin = Pointer.LastPress;
        seenAt = Time.UnscaledNow;
        if (!isCalled)
            RunTied(OpenOnceNoticed()).AddTo(UntilClosed);
        if (dialogAnimation == null)
            Stand();
        else
            dialogAnimation.StartOpenAnimation(Stand);
    }

    void Stand()
    {
        if (phase != Phase.Opening)
            return;
        Enter(isCalled || !IsNew ? Phase.Open : Phase.Waiting);
        DialogStart();
    }

    /// <summary>For the dialog below one that has closed: quick taps that go on around the press that closed it are lost here, too.</summary>
    internal void ComeBack((Vector2 Place, double At) press)
    {
        if (press.At > EarlyTouch.Origin.At)
            EarlyTouch.Origin = press;
    }

    IEnumerator OpenOnceNoticed()
    {
        while (IsNew)
        {
            // This touch is meant for what stood there, and so are those that go on with it.
            if (Pointer.Pressed && Time.UnscaledNow - seenAt < SIGHT)
                EarlyTouch.Origin = Pointer.LastPress;
            yield return null;
        }
        if (phase == Phase.Waiting)
            Enter(Phase.Open);
    }

    public virtual void Close() => CloseAsBase();

    /// <summary>Closes without running an override of Close.</summary>
    private protected void CloseAsBase()
    {
        if (IsClosing)
            return;
        bool isPreparing = phase == Phase.Preparing;
        Enter(Phase.Closing);
        ClosingPress = Pointer.LastPress;
        UntilClosed.Clear();
        if (isPreparing)
            return;
        if (dialogAnimation == null)
            FinishClosing();
        else
            dialogAnimation.StartCloseAnimation(FinishClosing);
    }

    public void Delete() => IsPendingToDelete = true;

    void FinishClosing()
    {
        try
        {
            OnClosed();
        }
        finally
        {
            EndOpening();
        }
    }

    /// <summary>Releases everyone who waits for this opening. Also runs when the dialog is destroyed before it has closed.</summary>
    internal void EndOpening()
    {
        phase = Phase.Closed;
        UntilClosed.Clear();
        var action = onCloseAction;
        onCloseAction = null;
        action?.Invoke();
        CompleteWithoutResult();
    }

    private protected virtual void CompleteWithoutResult() { }

    void HideContent()
    {
        hiddenChildren =
        [
            .. Transform.Children.Select(child => child.GameObject).Where(child => child.ActiveSelf && child != EarlyTouch.GameObject),
        ];
        foreach (var child in hiddenChildren)
            child.SetActive(false);
    }

    void Enter(Phase next)
    {
        phase = next;
        EarlyTouch.Transform.SetAsLastSibling();
        EarlyTouch.IsOpen = next == Phase.Open;
        // Or Enter would still confirm a field that is being closed or covered.
        if (next != Phase.Open)
            InputField.Focused?.Unfocus();
    }
}
