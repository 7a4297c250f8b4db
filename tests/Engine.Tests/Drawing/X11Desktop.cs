using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine.Tests;

/// <summary>Does to the window that is open what a desktop does. Tests are skipped on other displays than X11.</summary>
sealed unsafe partial class X11Desktop : IDisposable
{
    const int PRESS = 4,
        RELEASE = 5,
        MOTION = 6,
        FOCUS_IN = 9,
        FOCUS_OUT = 10,
        CLIENT_MESSAGE = 33;
    const nint RESOURCES = 23,
        STRING = 31;

    readonly nint display,
        root;
    readonly bool isScaled;

    /// <param name="scale">For windows that open while this lives.</param>
    public X11Desktop(float scale = 1)
    {
        display = OperatingSystem.IsLinux() ? Xlib.XOpenDisplay(0) : 0;
        Assert.SkipWhen(display == 0, "The display is not X11.");
        root = XDefaultRootWindow(display);
        if (scale == 1)
            return;
        Assert.SkipWhen(XResourceManagerString(display) != 0, "The desktop has settings of its own.");
        byte[] settings = Encoding.ASCII.GetBytes($"Xft.dpi: {96 * scale:0}\n");
        _ = XChangeProperty(display, root, RESOURCES, STRING, 8, 0, settings, settings.Length);
        _ = XSync(display, 0);
        isScaled = true;
    }

    public void ClickOnCross()
    {
        // Their members begin at multiples of eight bytes.
        nint* message = stackalloc nint[24];
        (message[0], message[6]) = (CLIENT_MESSAGE, 32);
        message[5] = XInternAtom(display, "WM_PROTOCOLS", 0);
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        Send(message);
    }

    /// <summary>To a place in pixels from the window's upper left corner.</summary>
    public void MoveMouse(int x, int y) => Point(MOTION, x, y);

    /// <summary>As touchpads do it: the button goes down and up at once.</summary>
    public void Tap(int x, int y)
    {
        Point(PRESS, x, y);
        Point(RELEASE, x, y);
    }

    public void Press(int x, int y) => Point(PRESS, x, y);

    public void Focus(bool isOn)
    {
        nint* change = stackalloc nint[24];
        change[0] = isOn ? FOCUS_IN : FOCUS_OUT;
        Send(change);
    }

    void Point(int type, int x, int y)
    {
        const nint LEFT_BUTTON = 1;
        nint* change = stackalloc nint[24];
        (change[0], change[8], change[10]) = (type, x | (nint)y << 32, type == MOTION ? 0 : LEFT_BUTTON << 32);
        Send(change);
    }

    /// <summary>As a player does it by the window's edge.</summary>
    public void Resize(int width, int height)
    {
        _ = XResizeWindow(display, FindWindow(), width, height);
        _ = XSync(display, 0);
    }

    void Send(nint* message)
    {
        message[4] = FindWindow();
        _ = XSendEvent(display, message[4], 0, 0, message);
        _ = XSync(display, 0);
        // The window listens on another connection: with the answer to a question of its own, it has received what was sent before.
        _ = Raylib.GetWindowPosition();
    }

    /// <summary>Other tests have windows on the same display, so it is found by a title of its own.</summary>
    nint FindWindow()
    {
        string title = $"test {Environment.ProcessId}";
        Raylib.SetWindowTitle(title);
        Raylib.PollInputEvents();
        // The display hears of the title from another connection, so it may take a moment.
        for (int tries = 0; tries < 50; tries++, Thread.Sleep(10))
        {
            _ = XQueryTree(display, root, out _, out _, out nint* windows, out int count);
            for (int i = 0; i < count; i++)
                if (XFetchName(display, windows[i], out nint name) != 0 && Marshal.PtrToStringUTF8(name) == title)
                    return windows[i];
        }
        Assert.Skip("The window manager hides the window.");
        return 0;
    }

    public void Dispose()
    {
        if (isScaled)
            _ = XDeleteProperty(display, root, RESOURCES);
        _ = Xlib.XCloseDisplay(display);
    }

    const string LIBRARY = "libX11.so.6";

    [LibraryImport(LIBRARY)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(LIBRARY)]
    private static partial nint XResourceManagerString(nint display);

    [LibraryImport(LIBRARY)]
    private static partial int XChangeProperty(
        nint display,
        nint window,
        nint name,
        nint type,
        int bits,
        int mode,
        byte[] value,
        int count
    );

    [LibraryImport(LIBRARY)]
    private static partial int XDeleteProperty(nint display, nint window, nint name);

    [LibraryImport(LIBRARY)]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);

    [LibraryImport(LIBRARY)]
    private static partial int XFetchName(nint display, nint window, out nint name);

    [LibraryImport(LIBRARY, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(LIBRARY)]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint mask, nint* message);

    [LibraryImport(LIBRARY)]
    private static partial int XResizeWindow(nint display, nint window, int width, int height);

    [LibraryImport(LIBRARY)]
    private static partial int XSync(nint display, int discards);
}
