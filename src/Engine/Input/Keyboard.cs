namespace Engine;

/// <summary>The keys, as they stand in this frame.</summary>
public static class Keyboard
{
    public static bool IsHeld(Key key) => Display.Window.Input.IsHeld(key);
}
