namespace Engine;

/// <summary>What a camera may see or leave out.</summary>
[Flags]
public enum Layer
{
    Nothing = 0,
    Default = 1,
    UI = 2,
    Dialog = 4,
    StoryloomUI = 8,
    TouchEffect = 16,
    Overlay = 32,

    /// <summary>Windows that stand for other programs, above everything of the game.</summary>
    Outside = 1024,
    Everything = -1,
}
