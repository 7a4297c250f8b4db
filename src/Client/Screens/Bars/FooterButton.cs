using Orvane.UI;

namespace Orvane;

/// <summary>One tab of the footer.</summary>
public sealed class FooterButton : Component
{
    public StandardButton button = null!;
    public GameObject on = null!,
        off = null!;
    public GameObject? lockObject;

    /// <summary>Takes the touches of a locked tab.</summary>
    public StandardButton? lockButton;

    Action? clickAction;

    protected override void OnStarted() => button.OnClick(() => clickAction?.Invoke());

    public void OnClick(Action action) => clickAction = action;

    public void Show(bool isOn)
    {
        on.SetActive(isOn);
        off.SetActive(!isOn);
    }

    public void Toggle(bool isOn)
    {
        button.Interactable = !isOn;
        Show(isOn);
    }

    public void Lock(bool isLock)
    {
        button.Interactable = !isLock;
        lockObject?.SetActive(isLock);
    }
}

/// <summary>Slides the footer's tabs in and out.</summary>
public sealed class FooterSwitch : Component
{
    public StandardButton slideUpButton = null!,
        slideDownButton = null!;

    public StandardButton SlideUpButton => slideUpButton;

    public void Initialize(Action onSlideUpButtonClicked, Action onSlideDownButtonClicked, bool isUp)
    {
        slideUpButton.OnClick(onSlideUpButtonClicked, "se_slide");
        slideDownButton.OnClick(onSlideDownButtonClicked, "se_slide");
        SetState(isUp);
    }

    public void SetState(bool isUp)
    {
        slideUpButton.GameObject.SetActive(!isUp);
        slideDownButton.GameObject.SetActive(isUp);
    }

    public void SetNotActive()
    {
        slideUpButton.GameObject.SetActive(false);
        slideDownButton.GameObject.SetActive(false);
    }
}
