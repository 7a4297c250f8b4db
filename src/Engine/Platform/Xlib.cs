/*
 * Binds the native calls with which X11InputMethod receives text from an input method. The order
 * runs from display to locale modifiers, input method and then input context, and they are closed
 * in reverse. Key events are taken with XPending and XNextEvent, offered to XFilterEvent, and
 * decoded by Xutf8LookupString if they were not used there. Handles travel as plain nint, so the
 * compiler can't tell a display from a context.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The part of Xlib that text input needs, for 64-bit Linux. Its variadic functions are declared with the arguments used here:
/// pairs of a name and a value, ended by a zero or an empty name.
/// </summary>
static unsafe partial class Xlib
{
    const string LIBRARY = "libX11.so.6";

    public const int KeyPress = 2,
        KeyRelease = 3,
        ControlMask = 1 << 2,
        XBufferOverflow = -1;

    public const nint KeyPressMask = 1 << 0,
        KeyReleaseMask = 1 << 1,
        XIMPreeditPosition = 0x4,
        XIMPreeditNothing = 0x8,
        XIMStatusNothing = 0x400;

    /// <summary>
    /// XNextEvent writes a whole event, whatever its type, so the size must cover C's union of 24
    /// longs: 24 * 8 = 192 bytes. A smaller struct would let it overwrite the caller's stack.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct XEvent
    {
        [FieldOffset(0)]
        public int Type;

        /// <summary>Of a key event: the modifiers that were held.</summary>
        [FieldOffset(80)]
        public int State;
    }

    public readonly record struct XPoint(short X, short Y);

    /// <summary>
    /// Xlib reads this through a pointer, so the order of the two fields must stay.
    /// </summary>
    public readonly record struct XIMCallback(nint ClientData, nint Callback);

    /// <summary>
    /// Changes the environment that native code reads; .NET's own setter changes just a managed
    /// copy on Unix.
    /// </summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetEnvironment(string name, string value, int overwrite);

    [LibraryImport(LIBRARY)]
    public static partial nint XOpenDisplay(nint name);

    [LibraryImport(LIBRARY)]
    public static partial int XCloseDisplay(nint display);

    [LibraryImport(LIBRARY)]
    public static partial int XSelectInput(nint display, nint window, nint mask);

    [LibraryImport(LIBRARY)]
    public static partial int XPending(nint display);

    /// <summary>
    /// Blocks while the queue is empty, so ask XPending first.
    /// </summary>
    [LibraryImport(LIBRARY)]
    public static partial int XNextEvent(nint display, XEvent* next);

    /// <summary>
    /// Not 0 when the input method has used the event, which must then be dropped.
    /// </summary>
    [LibraryImport(LIBRARY)]
    public static partial int XFilterEvent(XEvent* next, nint window);

    [LibraryImport(LIBRARY)]
    public static partial int XFree(nint data);

    [LibraryImport(LIBRARY, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint XSetLocaleModifiers(string modifiers);

    [LibraryImport(LIBRARY)]
    public static partial nint XOpenIM(nint display, nint database, nint resourceName, nint resourceClass);

    [LibraryImport(LIBRARY)]
    public static partial int XCloseIM(nint method);

    /// <summary>
    /// Spans arrive as bare pointers without a length, so names need the zero byte that u8 literals
    /// have behind them.
    /// </summary>
    [LibraryImport(LIBRARY)]
    public static partial nint XSetIMValues(nint method, ReadOnlySpan<byte> name, void* value, nint end);

    /// <summary>
    /// A null name2 ends the list after the first pair. The caller frees the list with XFree.
    /// </summary>
    [LibraryImport(LIBRARY)]
    public static partial nint XVaCreateNestedList(int unused, byte* name1, void* value1, byte* name2, nint value2, nint end);

    [LibraryImport(LIBRARY, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint XCreateFontSet(nint display, string pattern, out nint missing, out int missingCount, out nint substitute);

    [LibraryImport(LIBRARY)]
    public static partial void XFreeStringList(nint list);

    [LibraryImport(LIBRARY)]
    public static partial nint XCreateIC(
        nint method,
        ReadOnlySpan<byte> name1,
        nint value1,
        ReadOnlySpan<byte> name2,
        nint value2,
        ReadOnlySpan<byte> name3,
        nint value3,
        ReadOnlySpan<byte> name4,
        nint value4,
        nint end
    );

    [LibraryImport(LIBRARY)]
    public static partial nint XSetICValues(nint context, ReadOnlySpan<byte> name, nint value, nint end);

    [LibraryImport(LIBRARY)]
    public static partial void XDestroyIC(nint context);

    [LibraryImport(LIBRARY)]
    public static partial void XSetICFocus(nint context);

    [LibraryImport(LIBRARY)]
    public static partial void XUnsetICFocus(nint context);

    [LibraryImport(LIBRARY)]
    public static partial nint Xutf8ResetIC(nint context);

    /// <summary>
    /// Returns a length in bytes. If the text exceeds room, status is XBufferOverflow and the
    /// result is the size needed: 90 bytes for a room of 64 means a second call with 90.
    /// </summary>
    [LibraryImport(LIBRARY)]
    public static partial int Xutf8LookupString(nint context, XEvent* press, Span<byte> text, int room, out nint keysym, out int status);
}
