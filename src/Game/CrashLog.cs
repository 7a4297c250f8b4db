using System.Runtime.InteropServices;
using Engine;

namespace Orvane.Game;

/// <summary>Sends the developer log to a file in the data folder, and makes sure that a crash on any thread ends up in it.</summary>
static class CrashLog
{
    public static void Start(string data, bool tellsInWindow)
    {
        string path = Path.Combine(data, "log.txt");
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
        {
            Log.Info($"crash: {crash.ExceptionObject}");
            Terminal.Tell($"The game has crashed. The details are in {path}.", tellsInWindow);
            // Otherwise the runtime prints the stack trace and aborts with a core dump.
            End();
        };
        Log.ToFile(path);
    }

    /// <summary>Ends the process as failed, from any thread and at any moment.</summary>
    public static void End()
    {
        // On Unix an orderly exit would take native libraries down while other threads still use them, which can crash again.
        if (!OperatingSystem.IsWindows())
            EndAtOnce(1);
        Environment.Exit(1);
    }

    [DllImport("libc", EntryPoint = "_exit")]
    static extern void EndAtOnce(int code);
}
