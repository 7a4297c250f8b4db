namespace Orvane;

/// <summary>Colours warnings yellow and errors red, and passes every entry on to the default logger.</summary>
public sealed class LogHandler : ILogHandler
{
    public void LogFormat(LogType logType, object? context, string format, params object?[] arguments)
    {
        string colored = logType switch
        {
            LogType.Warning => $"<color=yellow>{format}</color>",
            LogType.Error => $"<color=red>{format}</color>",
            _ => format,
        };
        Logger.Default.LogFormat(logType, context, colored, arguments);
    }

    public void LogException(Exception exception, object? context) => Logger.Default.LogException(exception, context);
}
