using Orvane.Content.Making;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Storyloom;

namespace Orvane.Content.Stories;

using Battle = Orvane.Model.Master.Battle;

/// <summary>Lays the scripts of all stories into their bundles.</summary>
public static class StoryStage
{
    public static void Pack(Production production)
    {
        foreach (var (name, text) in Scripts(production.Master))
            production.Bundles[BundleOf(name)].AddText(name, text);
        var shared = production.Bundles[StoryloomConstant.SUBROUTINE_BUNDLE];
        foreach (var (name, text) in Shared())
            shared.AddText(name, text);
        Curtain.Pack(production);
        PropBundles.Pack(production);
        StoryEffects.Pack(production);
        production.Bundles["episodescript/loadingdot"].Add(writer => writer.AddData("LoadingDot", Walkers()));
    }

    /// <summary>Three of the troupe who keep the audience company while a story is prepared.</summary>
    public static StoryloomLoadDotList Walkers() =>
        new()
        {
            storyloomLoadDotList =
            [
                new()
                {
                    dotId = 110100,
                    interval = 0.14f,
                    spriteIndexArray = [3, 4, 5, 4],
                    moveX = 200,
                },
                new()
                {
                    dotId = 120100,
                    interval = 0.3f,
                    spriteIndexArray = [21, 22],
                    moveX = 120,
                },
                new()
                {
                    dotId = 130100,
                    interval = 0.1f,
                    spriteIndexArray = [9, 10, 11, 12, 13, 9],
                    moveX = 160,
                },
            ],
        };

    /// <summary>The subroutine files, under the names by which scripts are compiled with them.</summary>
    public static IEnumerable<(string Name, string Text)> Shared() => Written("subroutines");

    /// <summary>Every script by its name: those that rows ask for, the tutorial's, and those inside battles.</summary>
    public static IEnumerable<(string Name, string Text)> Scripts(Tables tables)
    {
        foreach (var scenario in tables.Array<Scenario>())
            yield return (scenario.scenario_script_name, ScriptWriter.Write(Screenplay.Of(KeyOf(scenario, tables)), tables));
        foreach (string name in new[] { "90000-010", "90000-020" })
            yield return (name, ScriptWriter.Write(Screenplay.Of(name), tables));
        foreach (var sample in Samples(tables))
            yield return sample;
        foreach (var quest in tables.Array<MainQuest>().Where(quest => quest.battle_id > 0))
        foreach (var round in tables.Get<Battle>(quest.battle_id)!.round_ids.Select(id => tables.Get<Round>(id)!))
        {
            int enemies = tables.Get<EnemyFormation>(round.formation_id)!.positions.Count;
            if (round.opening_battle_drama)
                yield return ($"{round.id}-start", ScriptWriter.Write(Screenplay.Of($"{quest.id}-start"), tables));
            if (round.ending_battle_drama)
                yield return ($"{round.id}-end", ScriptWriter.Write(Screenplay.Of($"{quest.id}-end"), tables, enemies));
        }
    }

    /// <summary>Scripts written in the engine's own language: they show and try all of it. "$slash" stands for a skill's effect.</summary>
    static IEnumerable<(string Name, string Text)> Samples(Tables tables) =>
        Written("scripts").Select(file => (file.Name, file.Text.Replace("$slash", tables.Array<Skill>()[0].skill_effect.ToString())));

    /// <summary>"a-b" lies in "episodescript/a/b"; a script inside a battle lies with its round.</summary>
    static string BundleOf(string script)
    {
        string[] parts = script.Split('-');
        return parts[1] is "start" or "end" ? $"battleeventscript/{parts[0]}" : $"episodescript/{parts[0]}/{parts[1]}";
    }

    static string KeyOf(Scenario scenario, Tables tables)
    {
        if (tables.Array<StyleEpisode>().FirstOrDefault(row => row.scenario_id == scenario.id) is { } episode)
            return episode.style_id.ToString();
        IQuest? quest = (IQuest?)tables.Get<MainQuest>(scenario.id) ?? tables.Get<EventQuest>(scenario.id);
        return $"{quest!.AreaId}-{quest.SortOrderInArea(tables)}";
    }

    /// <summary>The quest's place among those of its area, from 1.</summary>
    static int SortOrderInArea(this IQuest quest, Tables tables) =>
        tables
            .Array<MainQuest>()
            .Concat<IQuest>(tables.Array<EventQuest>())
            .Where(other => other.AreaId == quest.AreaId && other.Difficulty == quest.Difficulty)
            .ToList()
            .FindIndex(other => other.Id == quest.Id) + 1;

    static IEnumerable<(string Name, string Text)> Written(string folder) =>
        WrittenText.In(folder).Select(file => (Path.GetFileNameWithoutExtension(file), WrittenText.Read(file)));
}
