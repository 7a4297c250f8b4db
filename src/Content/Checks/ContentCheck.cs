using Orvane.Content.Pictures;
using Orvane.Content.Rows;

namespace Orvane.Content.Checks;

/// <summary>Walks through everything that is made and lists all faults at once.</summary>
public static class ContentCheck
{
    public static List<string> Faults(DateOnly day)
    {
        var (master, server) = WorldRows.Make(new Calendar(day));
        return
        [
            .. RowCheck.Faults(master),
            .. RuleCheck.Faults(master),
            .. QuestCheck.Faults(master, server),
            .. EnemyCheck.Faults(master, server),
            .. StoryCheck.Faults(master),
            .. SeasonCheck.Faults(day),
        ];
    }

    /// <summary>The same for what lies published in a folder, bundle by bundle.</summary>
    public static List<string> PublishedFaults(string folder) => [.. BundleCheck.Faults(folder).Distinct()];

    /// <summary>How much still waits for its maker, a line a kind.</summary>
    public static IEnumerable<string> Plain(DateOnly day, string folder)
    {
        var (master, _) = WorldRows.Make(new Calendar(day));
        var missing = PictureStage.Missing(master, PictureStage.Sheets(master));
        foreach (var kind in missing.GroupBy(need => need.Bundle[..need.Bundle.LastIndexOf('/')]))
            yield return $"{kind.Count()} pictures in {kind.Key} are plain.";
        foreach (var kind in BundleCheck.Awaited(folder).GroupBy(name => name[..name.LastIndexOf('/')]))
            yield return $"{kind.Count()} bundles in {kind.Key} are missing.";
    }
}
