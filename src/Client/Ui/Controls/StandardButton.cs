using R3;

namespace Orvane.UI;

/// <summary>
/// The game's button. Only the one that was pressed first reacts until it is released. A click is a press of less than a second;
/// a press that is held is a long press, too.
/// </summary>
public class StandardButton : Button
{
    public const float INTERVAL_SECOND = 0.1f;
    const float CLICK_SECONDS = 1;

    static bool isLocked;
    static int lockOwner;

    /// <summary>Plays a sound effect once. Set at start-up.</summary>
    public static Action<string> PlaySE { get; set; } = static _ => { };

    public string buttonSEName = "se_decision_normal";
    public string longPressSEName = "se_decision_normal";

    /// <summary>Shown while the button can, or can't, be operated; only when both are set.</summary>
    public GameObject? enabledObject,
        disabledObject;

    /// <summary>Receives the triggers "Pressed" and "Release".</summary>
    public Animator? buttonAnimator;

    Action? onPointerClick,
        onPointerDown,
        onPointerUp,
        onPointerExit;
    Action? waitingClickBinding,
        waitingLongPressBinding;
    IDisposable? oneClickObservable,
        longPressObservable;
    OrderedSubject<Unit>? clickSubject,
        longPressSubject;
    double releasedAt,
        pressedAt;
    bool isClickPossible,
        isLongPressPossible;
    float pressingTime,
        longPressTime;
    bool? shownState;

    /// <summary>Whether no other button is held.</summary>
    bool IsEnable => !isLocked || lockOwner == InstanceId;

    /// <summary>Removes the click sound. An empty name given to OnClick does not: it keeps the button's own.</summary>
    public StandardButton Silent()
    {
        buttonSEName = "";
        return this;
    }

    /// <summary>Replaces the click handler; takes effect once the button is released. A sound named here replaces the button's own.</summary>
    public void OnClick(Action callback, string? changeSeName = null) =>
        waitingClickBinding = () =>
            Bind(ref oneClickObservable, OnOneClickAsObservable(), callback, () => FirstOf(changeSeName, buttonSEName));

    /// <summary>Like OnClick, for presses held this many seconds of game time. The first binding fixes the duration.</summary>
    public void OnLongPress(Action callback, string? changeSeName = null, float time = SystemDefine.LONG_PRESS_DEFAULT_INTERVAL) =>
        waitingLongPressBinding = () =>
            Bind(ref longPressObservable, OnLongPressAsObservable(time), callback, () => FirstOf(changeSeName, longPressSEName));

    /// <summary>Adds callbacks for the start and the end of a press. Leaving the button may call the second one twice.</summary>
    public void OnDuringPress(Action downCallback, Action upCallback)
    {
        onPointerDown += () =>
        {
            if (IsEnable)
                downCallback();
        };
        onPointerUp += upCallback;
        onPointerExit += upCallback;
    }

    static void Bind(ref IDisposable? binding, Observable<Unit> stream, Action callback, Func<string> sound)
    {
        binding?.Dispose();
        binding = stream.Subscribe(_ =>
        {
            if (sound() is { Length: > 0 } name)
                PlaySE(name);
            callback();
        });
    }

    static string FirstOf(string? name, string otherwise) => string.IsNullOrEmpty(name) ? otherwise : name;

    Observable<Unit> OnOneClickAsObservable()
    {
        if (clickSubject != null)
            return clickSubject;
        clickSubject = new();
        onPointerDown += () =>
        {
            if (Time.Real - releasedAt > INTERVAL_SECOND && IsEnable)
                (pressedAt, isClickPossible) = (Time.Real, true);
        };
        onPointerExit += () => (releasedAt, isClickPossible) = (Time.Real, false);
        onPointerClick += () =>
        {
            bool isClick = isClickPossible && Time.Real - pressedAt is > 0 and < CLICK_SECONDS;
            if (isClickPossible)
                releasedAt = Time.Real;
            isClickPossible = false;
            if (isClick)
                clickSubject.OnNext(Unit.Default);
        };
        return clickSubject;
    }

    public Observable<Unit> OnLongPressAsObservable(float time = SystemDefine.LONG_PRESS_DEFAULT_INTERVAL)
    {
        if (longPressSubject != null)
            return longPressSubject;
        longPressSubject = new();
        longPressTime = time;
        onPointerDown += () => (isLongPressPossible, pressingTime) = (true, 0);
        onPointerUp += () => isLongPressPossible = false;
        onPointerExit += () => isLongPressPossible = false;
        return longPressSubject;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        onPointerDown = Lock + onPointerDown;
        onPointerUp = Unlock + onPointerUp;
        onPointerExit = Unlock + onPointerExit;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Clicked += RaiseClick;
        PointerDown += RaiseDown;
        PointerUp += RaiseUp;
        PointerExit += RaiseExit;
        shownState = null;
        ShowState();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unlock();
        isLongPressPossible = false;
        Clicked -= RaiseClick;
        PointerDown -= RaiseDown;
        PointerUp -= RaiseUp;
        PointerExit -= RaiseExit;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        oneClickObservable?.Dispose();
        longPressObservable?.Dispose();
        onPointerClick = onPointerDown = onPointerUp = onPointerExit = null;
    }

    void RaiseClick() => Raise(onPointerClick);

    void RaiseDown()
    {
        // What was set since the last frame counts for this press.
        BindWaiting();
        Raise(onPointerDown);
    }

    void RaiseUp() => Raise(onPointerUp);

    void RaiseExit() => Raise(onPointerExit);

    protected override void OnUpdate()
    {
        if (!IsPressed)
            BindWaiting();
        CountPress();
        ShowState();
    }

    void BindWaiting()
    {
        var (click, longPress) = (waitingClickBinding, waitingLongPressBinding);
        waitingClickBinding = waitingLongPressBinding = null;
        click?.Invoke();
        longPress?.Invoke();
    }

    void CountPress()
    {
        if (!isLongPressPossible || !IsEnable)
            return;
        // Not faster while the game runs at double speed, and not at all while it stands.
        pressingTime += Math.Min(Time.Delta, Time.UnscaledDelta);
        if (pressingTime < longPressTime - 0.001f)
            return;
        isLongPressPossible = false;
        longPressSubject!.OnNext(Unit.Default);
    }

    void ShowState()
    {
        if (shownState == Interactable || enabledObject == null || disabledObject == null)
            return;
        shownState = Interactable;
        enabledObject.SetActive(Interactable);
        disabledObject.SetActive(!Interactable);
    }

    void Lock()
    {
        if (!isLocked)
            (isLocked, lockOwner) = (true, InstanceId);
        Animate("Pressed");
    }

    void Unlock()
    {
        if (isLocked && lockOwner == InstanceId)
            (isLocked, lockOwner) = (false, 0);
        if (IsLive)
            Animate("Release");
    }

    void Animate(string trigger)
    {
        if (IsEnable)
            buttonAnimator?.SetTrigger(trigger);
    }
}
