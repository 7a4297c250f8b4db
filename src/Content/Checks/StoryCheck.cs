using System.Text.RegularExpressions;
using Orvane.Content.Stories;
using Orvane.Model.Master;

namespace Orvane.Content.Checks;

/// <summary>Stories are long enough, say nothing twice, and name only what exists.</summary>
static partial class StoryCheck
{
    const int FewestLines = 10;

    public static IEnumerable<string> Faults(Tables tables)
    {
        foreach (var play in Screenplay.All.Where(play => play.Place > 0))
            if (play.Words.Count() < FewestLines)
                yield return $"Story {play.Key} has {play.Words.Count()} lines.";
        foreach (
            var group in Screenplay
                .All.SelectMany(play => play.Words.Select(line => (play.Key, line)))
                .Where(pair => pair.line.Length > 8)
                .GroupBy(pair => pair.line)
        )
            if (group.Count() > 1)
                yield return $"The line \"{group.Key}\" occurs in the stories {string.Join(", ", group.Select(pair => pair.Key))}.";

        var labels = StoryStage.Shared().SelectMany(file => Label().Matches(file.Text)).Select(match => match.Groups[1].Value).ToList();
        foreach (var group in labels.GroupBy(label => label).Where(group => group.Count() > 1))
            yield return $"The label {group.Key} occurs twice.";
        var cues = tables.Array<Sound>().Select(row => row.cueName).ToHashSet();
        var scripts = new List<(string Name, string Text)>();
        string? broken = null;
        try
        {
            scripts.AddRange(StoryStage.Scripts(tables));
        }
        catch (InvalidOperationException e)
        {
            broken = e.Message;
        }
        if (broken is not null)
            yield return broken;
        foreach (var (name, text) in scripts.Concat(StoryStage.Shared()))
        {
            foreach (Match match in Call().Matches(text))
                if (!labels.Contains(match.Groups[1].Value) && !text.Contains($"label:{match.Groups[1].Value}\n"))
                    yield return $"Script {name} calls {match.Groups[1].Value}, which doesn't exist.";
            foreach (Match match in Cue().Matches(text))
                if (!cues.Contains(match.Groups[1].Value))
                    yield return $"Script {name} plays {match.Groups[1].Value}, which has no row.";
        }
    }

    [GeneratedRegex(@"^label:\s*(\w+)", RegexOptions.Multiline)]
    private static partial Regex Label();

    [GeneratedRegex(@"^sub (\w+)", RegexOptions.Multiline)]
    private static partial Regex Call();

    [GeneratedRegex(@"(?:bgm|se)\.play file=(\w+)")]
    private static partial Regex Cue();
}
