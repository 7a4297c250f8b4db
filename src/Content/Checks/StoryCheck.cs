/*
 * Checks the stories in two stages. Faults first goes through the screenplays themselves, for
 * length, repeated lines, keys and music, and then through the scripts made from them.
 * StagingFault tries each screenplay on the writer, and ScriptFaults compiles the scripts only if
 * none was refused. The faults are yielded one by one, so the work is done while the caller
 * enumerates them.
 */
using System.Text;
using Orvane.Content.Stories;
using Orvane.Model.Master;
using Orvane.Storyloom;

namespace Orvane.Content.Checks;

/// <summary>Stories are long enough, say nothing twice, can be staged, and name only what exists.</summary>
static class StoryCheck
{
    const int FewestLines = 10;

    public static IEnumerable<string> Faults(Tables tables)
    {
        foreach (var play in Screenplay.All.Where(play => play.Place > 0))
            if (play.Words.Count() < FewestLines)
                yield return $"Story {play.Key} has {play.Words.Count()} lines; it needs {FewestLines}.";
        // Lines of up to 8 characters may recur. A line that occurs twice within one story counts
        // as well, and the story's key is then listed twice.
        foreach (
            var group in Screenplay
                .All.SelectMany(play => play.Words.Select(line => (play.Key, line)))
                .Where(pair => pair.line.Length > 8)
                .GroupBy(pair => pair.line)
        )
            if (group.Count() > 1)
                yield return $"The line \"{group.Key}\" occurs in the stories {string.Join(", ", group.Select(pair => pair.Key))}.";

        var battles = tables.Array<MainQuest>().Where(quest => quest.battle_id > 0).Select(quest => $"{quest.id}").ToHashSet();
        // Only keys of exactly two parts match: "12-end" needs a quest 12 with a battle, while
        // "12-3-end" is passed over.
        foreach (var play in Screenplay.All)
            if (play.Key.Split('-') is [var quest, "start" or "end"] && !battles.Contains(quest))
                yield return $"Story {play.Key} is never played: no quest {quest} has a battle.";

        foreach (var play in Screenplay.All.Where(play => play.Key.EndsWith("-end", StringComparison.Ordinal)))
            if (!play.Lines.Any(line => line.Text.StartsWith("music ", StringComparison.Ordinal)))
                yield return $"Story {play.Key} names no music: the boss's plays on under it.";

        string[] unstageable = [.. Screenplay.All.Select(play => StagingFault(play, tables)).OfType<string>()];
        var cues = tables.Array<Sound>().Select(row => row.cueName).ToHashSet();
        // Scripts is called only when every screenplay could be written, since one refusal would
        // stop it. The subroutine files are compiled anew with each script, so a fault in them can
        // come back many times; Distinct keeps one.
        var faults = unstageable.Length > 0 ? unstageable : StoryStage.Scripts(tables).SelectMany(script => ScriptFaults(script, cues));
        foreach (string fault in faults.Distinct())
            yield return fault;
    }

    /// <summary>The generation stops at the first story that the writer refuses; the check lists them all.</summary>
    static string? StagingFault(Screenplay play, Tables tables)
    {
        try
        {
            // Only the refusal matters here, so the result is dropped. Exceptions of other types
            // pass through and end the check.
            ScriptWriter.Write(play, tables);
            return null;
        }
        catch (InvalidOperationException error)
        {
            return error.Message;
        }
    }

    /// <summary>Compiles the script with the subroutine files, as the game does, and looks at every instruction.</summary>
    static IEnumerable<string> ScriptFaults((string Name, string Text) script, HashSet<string> cues)
    {
        // Each script gets its own set of programs, so a label from another story can't hide that
        // one is missing.
        var programs = new Programs();
        var variables = new Variables();
        var commands = new Commands(new State(programs, null), variables);
        var loader = new EpisodeScriptLoader(programs, variables, commands);
        try
        {
            // Everything is loaded before any label is looked up, because a script may jump into a
            // subroutine file. The first error ends the loading and is the only fault reported for
            // this script.
            foreach (var (name, text) in StoryStage.Shared().Prepend(script))
                loader.LoadScript(new TextAsset(Encoding.UTF8.GetBytes(text)), name);
        }
        catch (StoryloomException error)
        {
            return [$"Script {programs.Place}: {error.Message}"];
        }
        return programs.All.SelectMany(line => Missing(line).Select(what => $"Script {line.Place} names {what}, which doesn't exist."));

        // The first case that fits decides, so an instruction with a missing label isn't examined
        // further. Of the arguments of a sound command, "file=door" is looked up as the cue door,
        // while a value that begins with a brace is skipped.
        IEnumerable<string> Missing(Storyloom.Program line) =>
            line switch
            {
                { Label: { } label } when !programs.TryGetLabel(label, out _) => [$"the label {label}"],
                { CommandName: { } command } when !commands.Contains(command) => [$"the command {command}"],
                { CommandName: "bgm.play" or "se.play" or "voice.play" } => line
                    .Args.Select(argument => argument.Split('='))
                    .Where(parts => parts is ["file", var cue] && !cue.StartsWith('{') && !cues.Contains(cue))
                    .Select(parts => $"the sound {parts[1]}"),
                _ => [],
            };
    }
}
