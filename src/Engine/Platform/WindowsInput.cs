using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// What the window library loses on Windows. It keeps only the left button's last state, but a finger's tap on a touchscreen sends press
/// and release at once, as touchpads may do; and it keeps only 16 characters of what an input method commits.
/// </summary>
static unsafe partial class WindowsInput
{
    const int PROCEDURE = -4;
    const uint PRESS = 0x201,
        RELEASE = 0x202,
        CHARACTER = 0x102,
        GESTURE_QUESTION = 0x2CC;
    const nint NO_HOLD = 1;
    const int AT_POINT = 2;

    /// <summary>The window library's own, which still gets the messages.</summary>
    static nint procedure;
    static (int X, int Y) spot;

    static nint Window => (nint)Raylib.GetWindowHandle();

    /// <summary>In order; the halves of a surrogate pair come one by one.</summary>
    public static Queue<char> Typed { get; } = new();

    /// <summary>Call it once the window is open.</summary>
    public static bool Listen()
    {
        if (!OperatingSystem.IsWindows())
            return false;
        delegate* unmanaged<nint, uint, nint, nint, nint> own = &Receive;
        procedure = SetWindowLongPtr(Window, PROCEDURE, (nint)own);
        return true;
    }

    /// <summary>Lets the input method show its conversion below this place, in pixels from the window's upper left corner.</summary>
    public static void MoveSpot(Vector2 place)
    {
        var point = ((int)place.X, (int)place.Y);
        if (point == spot)
            return;
        spot = point;
        nint context = ImmGetContext(Window);
        ImmSetCompositionWindow(
            context,
            new Composition
            {
                Style = AT_POINT,
                X = spot.X,
                Y = spot.Y,
            }
        );
        ImmReleaseContext(Window, context);
    }

    [UnmanagedCallersOnly]
    static nint Receive(nint window, uint message, nint first, nint second)
    {
        switch (message)
        {
            // Otherwise a finger that is held turns into the right button, and all others are told only when they leave the screen.
            case GESTURE_QUESTION:
                return NO_HOLD;
            case PRESS or RELEASE:
                DesktopWindow.ButtonChanges.Enqueue((new Vector2((short)second, (short)(second >> 16)), message == PRESS));
                break;
            case CHARACTER when !char.IsControl((char)first):
                Typed.Enqueue((char)first);
                break;
        }
        return CallWindowProc(procedure, window, message, first, second);
    }

    /// <summary>The system's COMPOSITIONFORM.</summary>
    struct Composition
    {
        public int Style,
            X,
            Y,
            Left,
            Top,
            Right,
            Bottom;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int what, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);

    [LibraryImport("imm32")]
    private static partial nint ImmGetContext(nint window);

    [LibraryImport("imm32")]
    private static partial int ImmSetCompositionWindow(nint context, in Composition composition);

    [LibraryImport("imm32")]
    private static partial int ImmReleaseContext(nint window, nint context);
}
