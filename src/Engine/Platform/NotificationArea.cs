using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The notification area of Windows: an icon of the game's own, whose balloons show its notifications.</summary>
static unsafe partial class NotificationArea
{
    const uint ADD = 0,
        MODIFY = 1,
        DELETE = 2;
    const uint HAS_ICON = 0x2,
        HAS_TIP = 0x4,
        HAS_BALLOON = 0x10;
    const nint APPLICATION_ICON = 32512;

    static bool isShown;

    /// <summary>False when the desktop has no such area, or refuses.</summary>
    public static bool Show(string title, string message)
    {
        var icon = Describe(HAS_ICON | HAS_TIP | HAS_BALLOON);
        icon.Picture = LoadIcon(0, APPLICATION_ICON);
        Write("Orvane", icon.Tip, Icon.TIP_LENGTH);
        Write(title, icon.Title, Icon.TITLE_LENGTH);
        Write(message, icon.Message, Icon.MESSAGE_LENGTH);
        return isShown = Notify(isShown ? MODIFY : ADD, icon);
    }

    /// <summary>Takes the icon away, and with it what the balloon still shows.</summary>
    public static void Clear()
    {
        if (isShown)
            Notify(DELETE, Describe(0));
        isShown = false;
    }

    static Icon Describe(uint parts) =>
        new()
        {
            Size = (uint)sizeof(Icon),
            Window = (nint)Raylib.GetWindowHandle(),
            Parts = parts,
        };

    /// <summary>As much as there is room for, with a zero behind it.</summary>
    static void Write(string text, ushort* place, int length)
    {
        int end = Math.Min(text.Length, length - 1);
        // Half a character would show as a box.
        if (end < text.Length && char.IsHighSurrogate(text[end - 1]))
            end--;
        MemoryMarshal.Cast<char, ushort>(text.AsSpan(0, end)).CopyTo(new Span<ushort>(place, length));
    }

    /// <summary>The system's NOTIFYICONDATAW.</summary>
    struct Icon
    {
        public const int TIP_LENGTH = 128,
            MESSAGE_LENGTH = 256,
            TITLE_LENGTH = 64;

        public uint Size;
        public nint Window;
        public uint Id,
            Parts,
            CallbackMessage;
        public nint Picture;
        public fixed ushort Tip[TIP_LENGTH];
        public uint State,
            StateMask;
        public fixed ushort Message[MESSAGE_LENGTH];
        public uint Version;
        public fixed ushort Title[TITLE_LENGTH];
        public uint BalloonKind;
        public Guid Guid;
        public nint BalloonIcon;
    }

    [LibraryImport("shell32", EntryPoint = "Shell_NotifyIconW")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Notify(uint what, in Icon icon);

    [LibraryImport("user32", EntryPoint = "LoadIconW")]
    private static partial nint LoadIcon(nint program, nint name);
}
