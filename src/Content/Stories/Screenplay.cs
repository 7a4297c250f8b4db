using Orvane.Content.Cast;

namespace Orvane.Content.Stories;

/// <summary>A story as it is written below Texts/stories, one step a line. Stories/README.md explains the notation.</summary>
/// <param name="Key">Area and number of a quest, a style with an episode, or the name of a script.</param>
/// <param name="Place">The area whose scenery it starts in; 0 inside a battle.</param>
public sealed record Screenplay(string Key, int Place, string Music, IReadOnlyList<ScreenplayLine> Lines)
{
    /// <summary>Every written story, in the order of its files.</summary>
    public static readonly Screenplay[] All = [.. WrittenText.In("stories").SelectMany(name => Read(name, WrittenText.Read(name)))];

    /// <summary>Who fills the screen in some story, and in which mood.</summary>
    public static readonly HashSet<(string Who, Mood Mood)> Portraits =
    [
        .. All.SelectMany(play => play.Lines)
            .Select(line => line.Text.Split(' ') is ["^", var who, .. var mood] ? (who, Vocabulary.MoodOf(mood)) : default)
            .Where(portrait => portrait.who != null),
    ];

    public static Screenplay Of(string key) =>
        Array.Find(All, play => play.Key == key)
        ?? throw new InvalidOperationException($"There is no story \"{key}\". Write it below Texts/stories.");

    public static bool IsWritten(string key) => Array.Exists(All, play => play.Key == key);

    /// <summary>The words that are said or told, without who says them.</summary>
    public IEnumerable<string> Words => Lines.Select(line => line.Words).OfType<string>();

    /// <summary>The first line of a story.</summary>
    public required ScreenplayLine Head { get; init; }

    /// <summary>Episodes are named by their style.</summary>
    public bool IsEpisode => !Key.Contains('-');

    public static IEnumerable<Screenplay> Read(string file, string text)
    {
        var lines = text.Split('\n')
            .Select((line, i) => new ScreenplayLine(file, i + 1, line.Trim()))
            .Where(line => line.Text != "")
            .ToList();
        foreach (var (i, line) in lines.Index().Where(pair => pair.Item.Text[0] == '#'))
        {
            string[] head = line.Text[1..].Split('|', StringSplitOptions.TrimEntries);
            ScreenplayLine[] steps = [.. lines.Skip(i + 1).TakeWhile(step => step.Text[0] != '#')];
            yield return head is [var key, var place, var music]
                ? new(key, int.Parse(place), music, steps) { Head = line }
                : new(head[0], 0, "", steps) { Head = line };
        }
    }
}

public sealed record ScreenplayLine(string File, int Number, string Text)
{
    /// <summary>None for narration and directions. A mood or "(声)" may follow the name.</summary>
    public string? Speaker => Text[0] != '*' && Text.Split(": ", 2) is [var speaker, _] ? speaker : null;

    /// <summary>What is said or told; none for a direction.</summary>
    public string? Words =>
        Text[0] == '*' ? Text[1..].Trim()
        : Speaker is { } speaker ? Text[(speaker.Length + 2)..]
        : null;
}

/// <summary>A fault in one line. The writer adds the story and the line.</summary>
sealed class ScreenplayException(string message) : Exception(message);
