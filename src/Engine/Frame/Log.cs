namespace Engine;

/// <summary>The developers' log: standard error, or a file when the game names one. Never holds secrets. The game's own log is another.</summary>
public static class Log
{
    /// <summary>Tests listen here: a warning that nobody announced fails them.</summary>
    public static event Action<string>? Warned;

    static StreamWriter? file;

    public static bool IsInFile => file != null;

    /// <summary>Null while it goes to the terminal.</summary>
    public static string? FilePath => (file?.BaseStream as FileStream)?.Name;

    /// <summary>Logs to this file instead of the terminal. The last run's log is kept beside it: log.txt becomes log.previous.txt.</summary>
    public static void ToFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path))
            File.Move(path, Path.ChangeExtension(path, ".previous" + Path.GetExtension(path)), overwrite: true);
        file = new StreamWriter(path, append: false) { AutoFlush = true };
    }

    public static void Info(string text) => Write("", text);

    public static void Warning(string text)
    {
        Write("warning: ", text);
        Warned?.Invoke(text);
    }

    public static void Error(string text)
    {
        Write("error: ", text);
        Warned?.Invoke(text);
    }

    /// <summary>An error that ended one callback or task; the frame goes on.</summary>
    public static void Error(object? place, Exception error)
    {
        var text = $"{place}: {error.GetType().Name}: {error.Message}";
        Write("error: ", text + Environment.NewLine + error.StackTrace);
        Warned?.Invoke(text);
    }

    static void Write(string kind, string text)
    {
        var line = $"{DateTime.UtcNow:HH:mm:ss.fff} {kind}{text}";
        try
        {
            lock (typeof(Log))
                (file ?? Console.Error).WriteLine(line);
        }
        catch (IOException)
        {
            // A full disk costs the line, not the frame.
        }
    }
}

static class Guard
{
    /// <summary>Runs a hook or handler; its error ends it alone.</summary>
    public static void Run(object? place, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Error(place, error);
        }
    }
}
