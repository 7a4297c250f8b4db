using Orvane.Content.Rows;

namespace Orvane.Content.Stories;

/// <summary>
/// A story as it is written down, one step a line:
/// <code>
/// # 101-1 | 101 | bgm_110002     which story, at which place, to which music
/// * 幕は、上がらない。              what is told
/// マタザ: お席はこちらでやんす。       who says what
/// + マタザ left                    comes in and stands left, right or in the center; "-" goes
/// ! マタザ                        starts with surprise
/// ^ マタザ                        her portrait fills the stage, until "^" alone
/// @ lastpage                     a thing is held up (texture/storyloom), until "@" alone
/// ~                              the stage shakes
/// $ se_episode_bell              a sound
/// ? 怒る｜頼む                     a choice; "[1]" and "[2]" begin its branches, "[]" ends them
/// </code>
/// </summary>
/// <param name="Key">Area and number of a quest, a style with an episode, or the name of a script.</param>
public sealed record Screenplay(string Key, int Place, string Music, IReadOnlyList<string> Lines)
{
    /// <summary>Every written story, in the order of its files.</summary>
    public static readonly Screenplay[] All = [.. WrittenText.In("stories").SelectMany(name => Read(WrittenText.Read(name)))];

    public static Screenplay Of(string key) =>
        Array.Find(All, play => play.Key == key)
        ?? throw new InvalidOperationException($"There is no story \"{key}\". Write it below Texts/stories.");

    /// <summary>The words that are said or told, without who says them.</summary>
    public IEnumerable<string> Words =>
        Lines
            .Where(line => line[0] == '*' || line.Contains(": "))
            .Select(line => line[0] == '*' ? line[1..].Trim() : line[(line.IndexOf(": ", StringComparison.Ordinal) + 2)..]);

    static IEnumerable<Screenplay> Read(string text)
    {
        foreach (string part in ("\n" + text).Split("\n# ", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] lines = part.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            string[] head = [.. lines[0].Split('|', StringSplitOptions.TrimEntries)];
            yield return new(head[0], head.Length > 1 ? int.Parse(head[1]) : 0, head.Length > 2 ? head[2] : "", lines[1..]);
        }
    }
}
