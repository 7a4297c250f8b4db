namespace Engine;

public enum LogType
{
    Log,
    Warning,
    Error,
}

/// <summary>Receives the game's diagnostic messages.</summary>
public interface ILogHandler
{
    void LogFormat(LogType logType, object? context, string format, params object?[] arguments);
    void LogException(Exception exception, object? context);
}

/// <summary>The default logger for the game's diagnostic messages. While enabled it writes them to <see cref="Log"/>.</summary>
public sealed class Logger : ILogHandler
{
    public static ILogHandler Default { get; set; } = new Logger();
    public static bool Enabled { get; set; } = true;

    public void LogFormat(LogType logType, object? context, string format, params object?[] arguments)
    {
        if (Enabled)
            Log.Info($"{logType}: {string.Format(format, arguments)}");
    }

    public void LogException(Exception exception, object? context)
    {
        if (Enabled)
            Log.Error(context, exception);
    }
}
