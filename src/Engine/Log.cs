namespace Engine;

/// <summary>The developers' log. It never holds secrets.</summary>
public static class Log
{
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;
    public static void Info(string text) => Sink(text);
    public static void Warning(string text) => Sink("warning: " + text);
    public static void Error(string text) => Sink("error: " + text);
}
