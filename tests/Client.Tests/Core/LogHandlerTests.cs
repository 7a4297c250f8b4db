/*
 * Puts the test object itself in the place of Logger.Default, so that what LogHandler passes on
 * ends up in entries, as formatted text or as the exception. Dispose restores the handler that was
 * there before.
 */
namespace Orvane.Tests;

public sealed class LogHandlerTests : ILogHandler, IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still gets the handler that
    /// the constructor replaces.
    /// </summary>
    readonly ILogHandler usual = Logger.Default;
    readonly List<object> entries = [];

    public LogHandlerTests() => Logger.Default = this;

    public void Dispose() => Logger.Default = usual;

    void ILogHandler.LogFormat(LogType logType, object? context, string format, params object?[] arguments) =>
        entries.Add(string.Format(format, arguments));

    void ILogHandler.LogException(Exception exception, object? context) => entries.Add(exception);

    [Fact]
    public void Warnings_and_errors_are_coloured_and_everything_is_passed_on()
    {
        var handler = new LogHandler();
        var fault = new InvalidOperationException();
        // GetValues returns the types ordered by value, and the expected list depends on that
        // order.
        foreach (var type in Enum.GetValues<LogType>())
            handler.LogFormat(type, null, "a {0}", 1);
        handler.LogException(fault, null);
        Assert.Equal(["a 1", "<color=yellow>a 1</color>", "<color=red>a 1</color>", fault], entries);
    }
}
