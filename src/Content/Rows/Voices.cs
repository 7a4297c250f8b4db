namespace Orvane.Content.Rows;

/// <summary>What is told of a character, and what it says when one taps it.</summary>
public sealed record Manner(string Text, List<string> Lines);

/// <summary>The written lines of the troupe, read from Texts/voices.txt.</summary>
public static class Voices
{
    static readonly Dictionary<int, Manner> people = [];
    static readonly Dictionary<int, (string Text, string Call, string Piece)> styles = [];

    static Voices()
    {
        int person = 0;
        foreach (string line in WrittenText.Read("voices.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line[0] == '#')
                person = int.Parse(line[1..]);
            else if (line[0] == '>')
                people[person].Lines.Add(line[1..].Trim());
            else if (line.Split(" | ") is [var id, var text, var call, var piece])
                styles.Add(int.Parse(id), (text, call, piece));
            else
                people.Add(person, new Manner(line, []));
    }

    public static Manner Of(int character) =>
        people.TryGetValue(character, out var voice)
            ? voice
            : throw new InvalidOperationException($"Character {character} has no lines. Write them into Texts/voices.txt.");

    /// <summary>What is told of a style, what it calls out when it joins, and what a scrap of its picture is like.</summary>
    public static (string Text, string Call, string Piece) OfStyle(int style) =>
        styles.TryGetValue(style, out var lines)
            ? lines
            : throw new InvalidOperationException($"Style {style} has no lines. Write them into Texts/voices.txt.");
}
