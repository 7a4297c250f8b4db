/*
 * Passes messages to the engine's log, with overloads that fill in arguments first.
 */
using System.Globalization;

namespace Vorn;

/// <summary>Writes to the engine's log.</summary>
public static class VornLog
{
    public static void Log(string message) => Engine.Log.Info(message);

    public static void LogWarning(string message) => Engine.Log.Warning(message);

    public static void LogError(string message) => Engine.Log.Error(message);

    public static void Log(string message, params object[] args) => Log(Fill(message, args));

    public static void LogWarning(string message, params object[] args) => LogWarning(Fill(message, args));

    public static void LogError(string message, params object[] args) => LogError(Fill(message, args));

    /// <summary>
    /// Reached only through the overloads with arguments; a message alone is logged as it is,
    /// braces included. The invariant culture writes 1.5 with a point on any device.
    /// </summary>
    static string Fill(string message, object[] args) => string.Format(CultureInfo.InvariantCulture, message, args);
}
