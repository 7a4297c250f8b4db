namespace Orvane.UI;

/// <summary>A tab made of two buttons: one for the look of the chosen tab, one that can be pressed to choose it.</summary>
public sealed class TabButton : Component
{
    public GameObject? content;
    public StandardButton activeButton = null!,
        inactiveButton = null!;

    /// <summary>Lies over a tab that can't be chosen, where a tap can tell why.</summary>
    public StandardButton? lockButton;
    public Toggle? toggle;

    bool previousValue;
    Action? onValueChanged;

    Toggle Toggle => toggle ??= Need<Toggle>();

    public bool isToggleOn => Toggle.IsOn;

    /// <summary>Runs when the tab turns on; replaces the earlier action.</summary>
    public void AddValueChangedAction(Action action) => onValueChanged = action;

    public void SetValue(bool val)
    {
        Toggle.IsOn = val;
        ChangeButton(val);
    }

    public void SetEnable(bool val) => inactiveButton.Interactable = val;

    public void SetEnableInactiveButton(bool enable) => inactiveButton.Enabled = enable;

    protected override void OnCreated()
    {
        Toggle.Changed += OnToggled;
        if (isToggleOn)
            content?.SetActive(true);
        ChangeButton(isToggleOn);
        previousValue = isToggleOn;
    }

    protected override void OnStarted() => inactiveButton.OnClick(() => SetValue(true));

    protected override void OnDestroyed() => onValueChanged = null;

    void OnToggled(bool on)
    {
        if (on == previousValue)
            return;
        previousValue = on;
        content?.SetActive(on);
        if (on)
            onValueChanged?.Invoke();
        ChangeButton(on);
    }

    void ChangeButton(bool on)
    {
        activeButton.GameObject.SetActive(on);
        inactiveButton.GameObject.SetActive(!on);
        if (on)
            activeButton.Interactable = false;
    }
}
