namespace Orvane.UI;

/// <summary>An on and off switch of two buttons, of which the one for the present state is shown.</summary>
public sealed class SwitchButton : Component
{
    public Button OnButton = null!,
        OffButton = null!;

    Action<bool>? callback;

    public void OnClick(Action<bool> action)
    {
        callback = action;
        OnButton.Clicked = () => Switch(false);
        OffButton.Clicked = () => Switch(true);
    }

    public void SetFlag(bool flag)
    {
        OnButton.GameObject.SetActive(flag);
        OffButton.GameObject.SetActive(!flag);
    }

    protected override void OnDestroyed() => callback = null;

    void Switch(bool on)
    {
        callback?.Invoke(on);
        SetFlag(on);
    }
}
