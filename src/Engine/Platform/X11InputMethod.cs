using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using static Engine.Xlib;

namespace Engine;

/// <summary>
/// Typing through an X11 input method, on a connection of its own. The window library also reports the keys that the input method
/// has used, so that Backspace, Enter and Escape during a conversion would act on the field and the game as well; and it keeps
/// only 16 characters of a commit. Here the input method sees the keys first, and only while a text field has the keyboard.
/// </summary>
sealed unsafe class X11InputMethod : IDisposable
{
    const string SETTING = "XMODIFIERS";

    static readonly string setting = Environment.GetEnvironmentVariable(SETTING) ?? "";

    /// <summary>The input method's program has ended, and Xlib has freed everything that belonged to it.</summary>
    static bool isLost;

    readonly nint display,
        method;
    nint context;
    XPoint? spot;
    bool hasFocus;

    X11InputMethod(nint display, nint method) => (this.display, this.method) = (display, method);

    static bool IsConfigured => OperatingSystem.IsLinux() && Environment.Is64BitProcess && setting is not ("" or "@im=none");

    /// <summary>Opens the window without the input method, which would otherwise get every key twice.</summary>
    public static void HideDuring(Action openWindow)
    {
        if (IsConfigured)
            SetEnvironment(SETTING, "@im=none", overwrite: 1);
        openWindow();
        if (IsConfigured)
            SetEnvironment(SETTING, setting, overwrite: 1);
    }

    /// <summary>Null when the desktop has no input method.</summary>
    public static X11InputMethod? Open()
    {
        if (!IsConfigured || XOpenDisplay(0) is not (not 0 and var display))
            return null;
        XSetLocaleModifiers(setting);
        nint method = XOpenIM(display, 0, 0, 0);
        if (method == 0)
        {
            Log.Info($"The input method \"{setting}\" does not answer; text can be typed without it, or pasted.");
            XCloseDisplay(display);
            return null;
        }
        var onLost = new XIMCallback(0, (nint)(delegate* unmanaged<nint, nint, nint, void>)&OnLost);
        XSetIMValues(method, "destroyCallback"u8, &onLost, 0);
        return new X11InputMethod(display, method);
    }

    [UnmanagedCallersOnly]
    static void OnLost(nint method, nint clientData, nint callData) => isLost = true;

    /// <summary>Records what was typed since the last call. False when the keys are left to the window library.</summary>
    /// <param name="caret">In pixels from the window's upper left corner; null while no text field has the keyboard.</param>
    public bool Record(RawInput input, nint window, Vector2? caret)
    {
        if (context == 0 && caret != null && window != 0 && !isLost)
            Attach(window);
        if (context == 0)
            return false;
        while (XPending(display) > 0)
        {
            XEvent next;
            XNextEvent(display, &next);
            // Keys from before the field had the keyboard are not meant for it.
            if (!hasFocus && next.Type is KeyPress or KeyRelease)
                continue;
            if (XFilterEvent(&next, 0) == 0 && next.Type == KeyPress && !isLost)
                RecordPress(input, &next);
        }
        if (isLost)
            return false;
        bool hadFocus = hasFocus;
        SetFocus(caret != null);
        if (caret is { } place)
            MoveSpot(new XPoint((short)place.X, (short)place.Y));
        return hadFocus;
    }

    /// <summary>What is being composed is shown at the caret, or else where the input method likes.</summary>
    void Attach(nint window)
    {
        nint fonts = XCreateFontSet(display, "-*-*-medium-r-normal--24-*,*", out nint missing, out _, out _);
        XFreeStringList(missing);
        if (fonts != 0)
            fixed (
                byte* spotName = "spotLocation"u8,
                    fontsName = "fontSet"u8
            )
            {
                XPoint start = default;
                nint attributes = XVaCreateNestedList(0, spotName, &start, fontsName, fonts, 0);
                context = Create(XIMPreeditPosition, "preeditAttributes"u8, attributes);
                XFree(attributes);
            }
        if (context == 0)
            context = Create(XIMPreeditNothing, default, 0);
        isLost = context == 0;
        if (!isLost)
            XSelectInput(display, window, KeyPressMask | KeyReleaseMask);

        nint Create(nint style, ReadOnlySpan<byte> name, nint value) =>
            XCreateIC(method, "inputStyle"u8, style | XIMStatusNothing, "clientWindow"u8, window, "focusWindow"u8, window, name, value, 0);
    }

    void SetFocus(bool isTyping)
    {
        if (isTyping == hasFocus)
            return;
        hasFocus = isTyping;
        if (isTyping)
            XSetICFocus(context);
        else
        {
            // An unfinished conversion must not turn up in the next field.
            XFree(Xutf8ResetIC(context));
            XUnsetICFocus(context);
        }
    }

    void MoveSpot(XPoint point)
    {
        if (point == spot)
            return;
        spot = point;
        fixed (byte* name = "spotLocation"u8)
        {
            nint attributes = XVaCreateNestedList(0, name, &point, null, 0, 0);
            XSetICValues(context, "preeditAttributes"u8, attributes, 0);
            XFree(attributes);
        }
    }

    void RecordPress(RawInput input, XEvent* press)
    {
        Span<byte> text = stackalloc byte[64];
        int length = Xutf8LookupString(context, press, text, text.Length, out nint keysym, out int status);
        if (status == XBufferOverflow)
            length = Xutf8LookupString(context, press, text = new byte[length], length, out keysym, out _);

        if ((press->State & ControlMask) != 0 && keysym is 'v' or 'V')
        {
            input.RecordStroke(Key.LeftControl);
            input.RecordStroke(Key.V);
        }
        else if (KeyOf(keysym) is { } key)
            input.RecordStroke(key);
        else
            input.RecordText(Encoding.UTF8.GetString(text[..length]));
    }

    static Key? KeyOf(nint keysym) =>
        keysym switch
        {
            0xFF08 => Key.Backspace,
            0xFF09 => Key.Tab,
            0xFF0D or 0xFF8D => Key.Enter,
            0xFF1B => Key.Escape,
            0xFF50 => Key.Home,
            0xFF51 => Key.Left,
            0xFF52 => Key.Up,
            0xFF53 => Key.Right,
            0xFF54 => Key.Down,
            0xFF57 => Key.End,
            0xFFFF => Key.Delete,
            _ => null,
        };

    public void Dispose()
    {
        if (!isLost)
        {
            if (context != 0)
                XDestroyIC(context);
            XCloseIM(method);
        }
        XCloseDisplay(display);
    }
}
