using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Shows a notification on the desktop where the system has a way for that. It is logged in any case.</summary>
public static class DesktopNotifications
{
    /// <summary>Gets the title and the message. Scripts replace it.</summary>
    public static Action<string, string> Presenter { get; set; } = ShowOnDesktop;

    public static void Show(string title, string message)
    {
        Log.Info($"notification: {message}");
        Presenter(title, message);
    }

    /// <summary>The player is back: what stays beside the clock until then goes away.</summary>
    public static void Clear() => NotificationArea.Clear();

    static void ShowOnDesktop(string title, string message)
    {
        // The texts travel as arguments, never as a part of a command or script.
        const string APPLE_SCRIPT = "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run";
        try
        {
            if (OperatingSystem.IsLinux())
                Process.Start("notify-send", ["--", title, message]).Dispose();
            else if (OperatingSystem.IsWindows())
            {
                if (!NotificationArea.Show(title, message))
                    Log.Info("The desktop shows no notifications: it has no notification area.");
            }
            else if (OperatingSystem.IsMacOS())
                Process.Start("osascript", ["-e", APPLE_SCRIPT, "--", title, message]).Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Info($"The desktop shows no notifications: {error.Message}");
        }
    }
}
