/*
 * Feeds spoilt and excessive scripts to the story player and checks that each one still ends
 * properly. Lines reads the demo scripts, Mutate and Spoil build a broken script from them, and
 * AssertEnds plays it to its end. Each test keeps one StoryGame for all its scripts, so whatever a
 * script leaves behind can also upset the next one.
 */
using System.Text;
using Orvane.Manager;
using Orvane.Storyloom;

namespace Orvane.Tests;

/// <summary>Whatever a script says, the game goes on and the caller is notified of the end once.</summary>
public class BrokenScriptTests
{
    /// <summary>STORY_MUTATIONS sets a longer run.</summary>
    static readonly int rounds = int.Parse(Environment.GetEnvironmentVariable("STORY_MUTATIONS") ?? "40");

    /// <summary>
    /// Replacement values for Spoil: numbers at or past the limits of their types, malformed lists,
    /// names of objects on the stage and an empty value.
    /// </summary>
    static readonly string[] values =
    [
        .. "0 -1 1e30 -1e30 2147483647 0.00001 true false [] [[0,0]] [needle] {0} 00000000".Split(' '),
        .. "needle scissors dummy page BackGround BaseObject GraphicManager UIContents FadeLayer Actor Shadow".Split(' '),
        "",
    ];

    [Fact]
    public void Mutated_scripts_end_in_order()
    {
        using var game = new StoryGame();
        string[][] demos = [Lines(game, "0"), Lines(game, "1")];
        // Complaints with these texts are expected from spoilt scripts. Other unannounced ones
        // fail in AssertEnds.
        game.Drive("allow \"(✖)\"\nallow \"is unknown: no row\"");
        for (int seed = 0; seed < rounds; seed++)
        {
            // The seed is the round's number, so a failure can be repeated and a longer run starts
            // with the same scripts. Changing the order of the draws changes them all.
            var random = new Random(seed);
            AssertEnds(game, Mutate(demos[random.Next(2)], random));
        }
    }

    static readonly string[] excesses =
    [
        "selection num=0",
        "selection num=2147483647",
        "label:a / text name=a / goto a",
        "tween.shakePosition target=hero, x=1, vibrato=2147483647 / wait 0.1",
        "gameObject.destroy target=GraphicManager / reset / image.empty name=a, w=1, h=1",
        "actor.ghost target=hero, duration=9 / actor.move x=3 / wait 0.1 / gameObject.destroy / wait 1",
    ];

    [Fact]
    public void A_script_that_asks_too_much_ends_in_order()
    {
        using var game = new StoryGame();
        game.Drive("allow \"(✖)\"");
        // Each line runs on the prepared stage, because several of them need hero to exist.
        foreach (string lines in excesses)
            AssertEnds(game, StoryGame.STAGE + lines);
    }

    /// <summary>What would go on for ages is left through the skip question.</summary>
    static void AssertEnds(StoryGame game, string script)
    {
        game.Start(script);
        bool hasEnded = game.Hurry(
            () =>
            {
                game.State.OnClick();
                // The click may just have ended the story, and then no selection must be answered.
                if (game.Ends == 0)
                    game.Ui.GetInChildren<StoryloomSelector>()?.OnClick(0);
                return game.Ends > 0;
            },
            frames: 200
        );
        if (!hasEnded)
            game.Drive("back\ntap yesButton\nwait 0.5");
        string? logged = Game.ScriptedGame.Current.Log.TakeUnannounced();
        // Exactly one end is asked for, so a missing notice fails as well as a double one. The
        // time scale must be back at 1, and the message carries the script for a replay.
        Assert.True(game.Ends == 1 && logged == null && Time.Scale == 1, $"{game.Ends} ends, {logged}\n{script}");
    }

    static string[] Lines(StoryGame game, string demo)
    {
        var load = AssetBundleManager.I.LoadAsync($"episodescript/demo/{demo}");
        game.Game.Until(() => load.IsDone);
        string text = EpisodeScriptLoader.RemoveCLanguageComment(load.Result.Get<TextAsset>($"demo-{demo}")!.Text);
        // The text has been copied out into a string by now, so the bundle can go.
        load.Result.Release();
        return text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>Keeps what loads and creates, and adds a few other lines of the demo in any order, some of them spoilt.</summary>
    static string Mutate(string[] demo, Random random)
    {
        var script = new StringBuilder();
        // These lines stay whole and in their order, so that the spoilt ones have something to act
        // on.
        foreach (
            string line in demo.Where(line => line.StartsWith("asset.") || line.StartsWith("background ") || line.Contains(".create "))
        )
            script.AppendLine(line);
        // GetItems draws with repetition, so a line can come twice. About one in four is spoilt.
        foreach (string line in random.GetItems([.. demo.Where(line => !line.StartsWith("go.script"))], 12))
            script.AppendLine(random.Next(4) == 0 ? Spoil(line, random) : line);
        return script.ToString();
    }

    static string Spoil(string line, Random random)
    {
        string[] parts = line.Split('=');
        // A line without a value can only get a stray character. One in five of the others gets it
        // too.
        if (parts.Length == 1 || random.Next(5) == 0)
            return line.Insert(random.Next(line.Length), $"{"=,[]{}\"; *"[random.Next(10)]}");
        int at = random.Next(1, parts.Length);
        // A part between two equals signs holds a value and the next key. In "target=hero, x=1"
        // the part is "hero, x", and ", x" is kept, giving for example "target=-1, x=1". The last
        // separator counts, since a list may contain others.
        int end = parts[at].LastIndexOf(", ", StringComparison.Ordinal);
        parts[at] = values[random.Next(values.Length)] + (at < parts.Length - 1 && end >= 0 ? parts[at][end..] : "");
        return string.Join('=', parts);
    }
}
