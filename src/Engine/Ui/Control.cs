namespace Engine;

/// <summary>
/// Something that the player operates. Down, up and exit come whether or not it is interactable, a click only when it is;
/// a finger that lifts gives up, click, exit.
/// </summary>
public abstract class Control : Component
{
    public bool Interactable = true;

    /// <summary>Whether it can be operated now: switched on, and closed by no group above it.</summary>
    public bool IsInteractable => Interactable && IsLive && CanvasGroup.AllowsControls(GameObject);

    /// <summary>Held, with the pointer still over it.</summary>
    public bool IsPressed { get; private set; }

    public Action? PointerDown { get; set; }
    public Action? PointerUp { get; set; }
    public Action? PointerExit { get; set; }

    protected virtual void OnPressed(PointerEvent press) { }

    protected virtual void OnClicked() { }

    internal void TellDown(PointerEvent press)
    {
        IsPressed = true;
        Raise(PointerDown);
        if (IsInteractable)
            Guard.Run(this, () => OnPressed(press));
    }

    internal void TellUp()
    {
        IsPressed = false;
        if (IsLive)
            Raise(PointerUp);
    }

    internal void TellExit()
    {
        IsPressed = false;
        if (IsLive)
            Raise(PointerExit);
    }

    internal void TellClick()
    {
        if (IsInteractable)
            Guard.Run(this, OnClicked);
    }

    protected internal override void OnDisabled() => IsPressed = false;

    /// <summary>Each handler by itself: one that throws doesn't take the others along.</summary>
    protected void Raise(Action? handlers)
    {
        if (handlers == null)
            return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            Guard.Run(this, handler);
    }

    protected void Raise<T>(Action<T>? handlers, T value)
    {
        if (handlers == null)
            return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            Guard.Run(this, () => handler(value));
    }
}

/// <summary>Answers clicks.</summary>
public class Button : Control
{
    public Action? Clicked { get; set; }

    protected override void OnClicked() => Raise(Clicked);
}
