namespace Orvane.Storyloom.Command;

/// <summary>The object and the file that were named last stand in where a line names none, also in later scripts and scenes.</summary>
public static class TargetArgumentRegistry
{
    const string NAME = "name";
    const string TARGET = "target";
    const string FILE = "file";

    internal static readonly Dictionary<string, string> buffer = new() { [TARGET] = "", [FILE] = "" };

    public static string[] Register<T>(string[] args)
    {
        if (HasField<T>(NAME) && ValueOf(args, NAME) is { } name)
            buffer[TARGET] = name;
        if (HasField<T>(TARGET))
            args = RegistAndApply(args, TARGET);
        return HasField<T>(FILE) ? RegistAndApply(args, FILE) : args;
    }

    public static bool HasField<T>(string fieldName) => ArgumentFields<T>.Find(fieldName) != null;

    public static bool HasFieldInArguments(string[] args, string fieldName) => ValueOf(args, fieldName) != null;

    static string[] RegistAndApply(string[] args, string fieldName)
    {
        string value = buffer[fieldName] = ValueOf(args, fieldName) ?? buffer[fieldName];
        return value == "" ? args : [.. args, $"{fieldName}={value}"];
    }

    /// <summary>Ends at a second "=": a faulty line must not spoil the lines of later scenes.</summary>
    static string? ValueOf(string[] args, string fieldName) =>
        Array.FindLast(args, text => text.StartsWith(fieldName + "=", StringComparison.Ordinal))?.Split('=')[1];
}
