using System.Text.RegularExpressions;

namespace Orvane.Storyloom;

/// <summary>Prepares lines for the parser and texts for the screen.</summary>
public static partial class TextFormater
{
    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex VariableReference { get; }

    /// <summary>Cuts the semicolons at the end of a line.</summary>
    public static string FormatLine(string line)
    {
        int semicolon = line.IndexOf(';', line.AsSpan().TrimEnd(" ;").Length);
        return semicolon < 0 ? line : line[..semicolon];
    }

    public static string FormatPath(string text) => text.Replace("\"", "");

    /// <param name="variables">Those of the running story, unless given.</param>
    public static string FormatText(string text, Variables? variables = null) => ReplaceTag(ReplaceVariable(text, variables));

    public static string ReplaceVariable(string text, Variables? variables = null) =>
        VariableReference.Replace(text, match => (variables ?? StoryloomEngine.Running.Variables).GetVariable(match.Groups[1].Value).Text);

    public static string ReplaceTag(string text) => text.Replace("<br>", "\n").Replace("<quote>", "\"");
}
