using System.Runtime.InteropServices;
using Engine;

namespace Orvane.Game;

/// <summary>The terminal that the game was started from, if it was.</summary>
static partial class Terminal
{
    const uint OF_PARENT = uint.MaxValue;
    const string TITLE = "Orvane";

    static bool isWindowOpen;

    /// <summary>Nobody reads what is written there: the game was started from the desktop, or into a file or another program.</summary>
    public static bool IsMissing => Console.IsErrorRedirected;

    /// <summary>Windows gives a program with a window no terminal of its own accord.</summary>
    public static void Attach()
    {
        if (!OperatingSystem.IsWindows())
            return;
        _ = AttachConsole(OF_PARENT);
        // Its usual code page may lack Japanese.
        Console.OutputEncoding = System.Text.Encoding.UTF8;
    }

    public static void Tell(string message, bool inWindow)
    {
        Console.Error.WriteLine(message);
        if (inWindow)
            MessageWindow.Show(TITLE, message);
    }

    /// <summary>Tells of a fault while the game goes on. It may come back with every call, so one window at a time is enough.</summary>
    public static void TellMeanwhile(string message, bool inWindow)
    {
        Console.Error.WriteLine(message);
        if (!inWindow || Interlocked.Exchange(ref isWindowOpen, true))
            return;
        Task.Run(() =>
        {
            MessageWindow.Show(TITLE, message);
            isWindowOpen = false;
        });
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);
}
