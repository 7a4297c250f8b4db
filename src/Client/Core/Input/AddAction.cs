namespace Orvane;

/// <summary>What a tap and a long press on a thing of the world do. The thing needs a HitBox.</summary>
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
