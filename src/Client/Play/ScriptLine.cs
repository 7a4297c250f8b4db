using System.Globalization;

namespace Orvane.Play;

/// <summary>An argument of a step. A quoted word is a text on the screen; any other is a name.</summary>
public readonly record struct Word(string Text, bool IsQuoted);

/// <summary>One parsed line of a script: a step and its arguments.</summary>
public sealed class ScriptLine
{
    public int Number { get; }
    public string Source { get; }
    public Step Step { get; }

    /// <summary>Timeout in seconds of game time.</summary>
    public float Limit { get; }

    /// <summary>The arguments as plain texts.</summary>
    public IEnumerable<string> Arguments => words.Skip(1).Select(word => word.Text);

    readonly Word[] words;

    ScriptLine(int number, string source)
    {
        (Number, Source) = (number, source.Trim());
        words = Split(Source);
        Step = Step.All.GetValueOrDefault(words[0].Text)
            ?? throw new FormatException(
                $"Line {number}: there is no step \"{words[0].Text}\". Steps: {string.Join(", ", Step.All.Keys.Order())}."
            );
        int count = words.Length - 1;
        if (count < Step.Needs)
            throw new FormatException($"Line {number}: \"{Source}\" has too few words: {Step.Name} needs {Step.Needs}.");
        Limit = Step.Limit;
        if (count <= Step.Takes)
            return;
        if (count > Step.Takes + 1 || !float.TryParse(words[^1].Text, CultureInfo.InvariantCulture, out float limit))
            throw new FormatException($"Line {number}: \"{Source}\" has too many words. A text with spaces needs quotation marks.");
        Limit = limit;
        words = words[..^1];
    }

    /// <summary>Parses a script. Empty lines and lines that start with # are skipped.</summary>
    public static List<ScriptLine> Read(string script)
    {
        var lines = new List<ScriptLine>();
        var all = script.Split('\n');
        for (int i = 0; i < all.Length; i++)
            if (all[i].Trim() is { Length: > 0 } line && line[0] != '#')
                lines.Add(new ScriptLine(i + 1, line));
        return lines;
    }

    /// <summary>The argument at this index, counted from 0.</summary>
    public Word Word(int index) => words[index + 1];

    public string Text(int index, string otherwise = "") => index + 1 < words.Length ? words[index + 1].Text : otherwise;

    public float Value(int index, float otherwise = 0) =>
        index + 1 >= words.Length ? otherwise
        : float.TryParse(words[index + 1].Text, CultureInfo.InvariantCulture, out float value) ? value
        : throw new FormatException($"Line {Number}: \"{words[index + 1].Text}\" is not a number.");

    static Word[] Split(string line)
    {
        var words = new List<Word>();
        for (int i = 0; i < line.Length; )
        {
            if (line[i] == ' ')
            {
                i++;
                continue;
            }
            bool isQuoted = line[i] == '"';
            int end = line.IndexOf(isQuoted ? '"' : ' ', i + 1);
            if (end < 0)
                end = line.Length;
            words.Add(new Word(line[(isQuoted ? i + 1 : i)..end], isQuoted));
            i = end + 1;
        }
        return [.. words];
    }
}
