using System.Text.RegularExpressions;

namespace Orvane.Content.Checks;

/// <summary>Finds words that are spelt in another way than <c>Texts/spellings.txt</c> has settled on.</summary>
public static class SpellingCheck
{
    /// <summary>A line of the list: the spelling, patterns of the others with spaces between them, and a note, parted by " | ".</summary>
    static readonly (string Chosen, Regex Others)[] spellings =
    [
        .. WrittenText
            .Read("spellings.txt")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(" | ", StringSplitOptions.TrimEntries))
            .Select(cells => (cells[0], new Regex(Regex.Replace(cells[1], @"\s+", "|"), RegexOptions.Compiled))),
    ];

    public static IEnumerable<string> Faults(string text) =>
        from spelling in spellings
        from Match match in spelling.Others.Matches(text)
        select $"\"{match.Value}\" is spelt {spelling.Chosen}";

    /// <summary>Reads all texts of the program, of its content and of its pages where they are written.</summary>
    /// <param name="folder">The sources.</param>
    public static IEnumerable<string> FaultsBelow(string folder) =>
        from path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        let place = Path.GetRelativePath(folder, path)
        where Path.GetExtension(path) is ".cs" or ".txt" or ".html" && Path.GetFileName(path) != "spellings.txt"
        where !place.Split(Path.DirectorySeparatorChar).Any(part => part is "bin" or "obj")
        from line in File.ReadLines(path).Index()
        from fault in Faults(line.Item)
        select $"{place}:{line.Index + 1}: {fault}";
}
