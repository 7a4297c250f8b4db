using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Every press and release of the left mouse button on an X11 display. The window library keeps only the button's last state and
/// does not export its callbacks, so a touchpad's tap between two polls would be lost. This listens as Xlib decodes the events;
/// the window library still receives them.
/// </summary>
static unsafe class X11Buttons
{
    const byte ButtonPress = 4,
        ButtonRelease = 5,
        LeftButton = 1;

    /// <summary>Offsets in a button event of the X protocol.</summary>
    const int TypeAt = 0,
        ButtonAt = 1,
        WindowAt = 12,
        XAt = 24,
        YAt = 26;

    /// <summary>Xlib's own decoder, which is the same for both events.</summary>
    static delegate* unmanaged<nint, nint, byte*, int> decode;

    /// <summary>The game's window on the display, which the window library does not tell; 0 until the first click.</summary>
    public static nint Window { get; private set; }

    /// <summary>Call it once the window is open. False when the window is not on an X11 display.</summary>
    public static bool Listen()
    {
        if (
            LinuxLibrary.Find("libGL.so.1", "glXGetCurrentDisplay") is not { } current
            || LinuxLibrary.Find("libX11.so.6", "XESetWireToEvent") is not { } set
        )
            return false;
        nint display = ((delegate* unmanaged<nint>)current)();
        if (display == 0)
            return false;
        var setDecoder = (delegate* unmanaged<nint, int, void*, void*>)set;
        delegate* unmanaged<nint, nint, byte*, int> own = &Decode;
        decode = (delegate* unmanaged<nint, nint, byte*, int>)setDecoder(display, ButtonPress, own);
        setDecoder(display, ButtonRelease, own);
        return true;
    }

    [UnmanagedCallersOnly]
    static int Decode(nint display, nint decoded, byte* wire)
    {
        Window = (nint)(*(uint*)(wire + WindowAt));
        // The type's highest bit marks events that another program sent.
        if (wire[ButtonAt] == LeftButton)
            DesktopWindow.ButtonChanges.Enqueue(
                (new Vector2(*(short*)(wire + XAt), *(short*)(wire + YAt)), (wire[TypeAt] & 0x7F) == ButtonPress)
            );
        return decode(display, decoded, wire);
    }
}
