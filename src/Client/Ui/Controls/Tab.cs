namespace Orvane.UI;

/// <summary>Shows one page while it is on; its caption moves and changes its colours with it.</summary>
public sealed class Tab : Component
{
    const float RAISED = 2.5f;
    static readonly Color dark = Color.Hex(0x3E2C0A);

    public GameObject? content;
    public Text? TabLabel;

    /// <summary>Other captions for on and off, used when both are set.</summary>
    public GameObject? activeLabel,
        negativeLabel;

    Toggle? toggle;
    bool beforeToggle,
        isSilent;
    Action? addAction;
    OrderedSubject<R3.Unit>? onEnableSubject;
    float offY = -6.5f,
        onY = -4;

    public bool isToggleOn => Toggle?.IsOn ?? false;

    Toggle? Toggle => toggle ??= Get<Toggle>();

    /// <summary>Runs when the tab turns on; replaces the earlier action.</summary>
    public void AddValueChangedAction(Action action) => addAction = action;

    public R3.Observable<R3.Unit> OnEnableAsObservable() => onEnableSubject ??= new();

    public void SetOn(bool on)
    {
        if (Toggle == null)
            return;
        Toggle.IsOn = on;
        ShowCaption(on);
    }

    /// <summary>Turns the tab on without the sound of a tap.</summary>
    public void SelectSilently()
    {
        isSilent = true;
        SetOn(true);
        isSilent = false;
    }

    /// <summary>Turns the tab on silently and the others of its row off. Also works while the row is inactive, when its group does nothing.</summary>
    public void SelectAlone()
    {
        SelectSilently();
        foreach (var tab in Transform.Parent!.AllInChildren<Tab>(inactiveToo: true))
        {
            tab.SetOn(tab == this);
            tab.content?.SetActive(tab == this);
        }
    }

    public void SetEnable(bool flag)
    {
        if (Toggle == null)
            return;
        Toggle.Enabled = true;
        SetOn(flag);
    }

    public void SetInteractable(bool interactable)
    {
        Toggle?.Interactable = interactable;
        TabLabel?.GameObject.GetOrAdd<CanvasGroup>().Alpha = interactable ? 1 : 0.35f;
    }

    protected override void OnCreated()
    {
        if (Toggle == null)
            return;
        Toggle.Changed += OnToggled;
        beforeToggle = Toggle.IsOn;
        if (TabLabel != null)
        {
            float now = TabLabel.Rect.AnchoredPosition.Y;
            (offY, onY) = beforeToggle ? (now - RAISED, now) : (now, now + RAISED);
        }
        ShowCaption(beforeToggle);
    }

    protected override void OnDestroyed() => addAction = null;

    void OnToggled(bool on)
    {
        if (on == beforeToggle)
            return;
        beforeToggle = on;
        content?.SetActive(on);
        ShowCaption(on);
        if (!on)
            return;
        addAction?.Invoke();
        onEnableSubject?.OnNext(R3.Unit.Default);
        if (!isSilent)
            StandardButton.PlaySE("se_select");
    }

    void ShowCaption(bool on)
    {
        if (TabLabel != null)
        {
            TabLabel.Rect.AnchoredPosition = new(0, on ? onY : offY);
            (TabLabel.Color, TabLabel.OutlineColor) = on ? (dark, Color.White) : (Color.White, dark);
        }
        if (activeLabel == null || negativeLabel == null)
            return;
        activeLabel.SetActive(on);
        negativeLabel.SetActive(!on);
    }
}
