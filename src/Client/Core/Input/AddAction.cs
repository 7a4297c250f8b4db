namespace Orvane;

/// <summary>The tap and long-press actions of a world object. The object needs a HitBox.</summary>
public sealed class AddAction : Component
{
    Action? action,
        longPressAction;

    public void OnTapAction(Action? act) => action = act;

    public void OnTapLongPressAction(Action? act) => longPressAction = act;

    public void CallAction() => action?.Invoke();

    public void CallLongPress() => longPressAction?.Invoke();

    protected override void OnDestroyed() => action = longPressAction = null;
}
