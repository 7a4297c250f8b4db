using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A window of the desktop with one message, for when the game has none of its own. Waits until the player has closed it.</summary>
public static partial class MessageWindow
{
    /// <summary>The game's own window would cover it at the next click. As its owner, one that hangs or is gone could keep it from opening.</summary>
    const uint IN_FRONT = 0x50000;

    const uint WITH_ERROR_SIGN = 0x10;

    /// <summary>A window can't break a path between its letters, and would reach beyond the screen with a longer one.</summary>
    const int LONGEST_WORD = 80;

    public static void Show(string title, string message)
    {
        message = string.Join(' ', message.Split(' ').Select(Shorten));
        if (OperatingSystem.IsWindows())
        {
            _ = ShowBox(0, message, title, IN_FRONT | WITH_ERROR_SIGN);
            return;
        }
        // A desktop has one of them.
        string[][] commands =
        [
            ["zenity", "--error", "--no-markup", $"--title={title}", $"--text={message}"],
            ["kdialog", "--title", title, "--error", message],
            ["notify-send", "--", title, message],
        ];
        foreach (string[] command in commands)
            try
            {
                using var window = Process.Start(command[0], command[1..]);
                window.WaitForExit();
                return;
            }
            catch (Win32Exception)
            {
                // Not installed.
            }
    }

    static string Shorten(string word) =>
        word.Length <= LONGEST_WORD ? word : $"{word[..(LONGEST_WORD / 2)]}…{word[^(LONGEST_WORD / 2)..]}";

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint owner, string message, string title, uint kind);
}
