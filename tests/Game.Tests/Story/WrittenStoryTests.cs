/*
 * All story scripts of the content are played from start to end, to find those that hang, break
 * off, overflow their boxes or offer unfinished choices. Scripts gathers the names from the asset
 * bundles and the battle rounds, and Read plays one of them, with Step deciding in each
 * quarter-second frame whether to answer, tap or skip. Where Read reports a choice, the script is
 * played again with the other answer. Two further tests check the size of enemies that load while
 * scaled, and that the demo script covers the commands.
 */
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Storyloom;
using Orvane.Storyloom.Command;

namespace Orvane.Tests;

/// <summary>Every script of the content, on the real stage. Anything logged fails the test.</summary>
public class WrittenStoryTests
{
    /// <summary>
    /// Tapped clicks in every frame without a choice, Auto only where forceInput demands it, and
    /// Skipped also turns skipping on whenever it is off.
    /// </summary>
    public enum Reading
    {
        Tapped,
        Auto,
        Skipped,
    }

    static IEnumerable<(string Name, bool InBattle)> Scripts()
    {
        // Only paths of exactly three parts count: "episodescript/10101/010" becomes "10101-010".
        // A battle round adds up to two names, such as its id with "-start".
        foreach (string bundle in AssetBundleManager.I.GetAllAssetBundleNames())
            if (bundle.Split('/') is ["episodescript", var first, var second])
                yield return ($"{first}-{second}", false);
        foreach (var round in RoundContainer.Array)
        {
            if (round.opening_battle_drama)
                yield return ($"{round.id}-start", true);
            if (round.ending_battle_drama)
                yield return ($"{round.id}-end", true);
        }
    }

    /// <summary>What a battle provides for its stories.</summary>
    static GameObject Combatants()
    {
        // The figures are named enemyRoot_0 to enemyRoot_4 under one root, which Read hands to the
        // story as its target and destroys afterwards.
        var root = new GameObject("CharaRoot");
        for (int i = 0; i < 5; i++)
            EnemyActor.Create(101001, isSpriteAnim: false).SetParent(root, false).Name = $"enemyRoot_{i}";
        return root;
    }

    /// <summary>At their full size: a box shrinks what is too long for it.</summary>
    static void AssertWordsFit(UIManager ui)
    {
        foreach (var words in new[] { ui.FloatingText.Text, ui.MessageWindow.Text, ui.CinemaMessageWindow.Text }.Where(text => text.IsLive))
        {
            words.MinSize = 0;
            Assert.True(words.PreferredHeight <= words.Rect.Height, $"\"{words.Value}\" leaves its box");
        }
    }

    /// <summary>Plays a script to its end, and tells whether it offered a choice.</summary>
    static bool Read(StoryGame game, string name, bool inBattle, Reading reading, int answer)
    {
        bool hasChoice = false;
        // Taking the argument ends the previous script and resets Ends, so the count checked below
        // belongs to this one alone.
        var argument = game.Argument();
        (argument.InBattle, argument.IsAuto) = (inBattle, reading == Reading.Auto);
        var combatants = inBattle ? Combatants() : null;
        argument.TargetTransforms = combatants == null ? [] : [combatants.Transform];
        game.Starter.Start(name, argument);
        // Hurry gives up after 2000 frames of a quarter second, which is 500 seconds of story; the
        // message then says where the script stands.
        Assert.True(game.Hurry(Step), $"{name} stands at {game.State.Place}");
        Assert.True(game.State.End, $"{name} has ended early, at {game.State.Place}");
        Assert.Equal(1, game.Ends);
        // A battle story may move the figures' root but has to leave it at its origin. Outside a
        // battle zero is compared with itself.
        Assert.Equal(Vector3.Zero, combatants?.Transform.LocalPosition ?? Vector3.Zero);
        combatants?.DestroyNow();
        return hasChoice;

        bool Step()
        {
            var state = game.State;
            // Texts are measured while the script waits for input, since that is when a line is
            // there to be read. The demos are exempt.
            if (game.Ends == 0 && state.Input && !name.StartsWith("demo"))
                AssertWordsFit(game.Ui);
            if (game.Ends == 0 && game.Ui.GetInChildren<StoryloomSelector>() is { } choice)
            {
                hasChoice = true;
                var answers = choice.AllInChildren<Text>().Select(text => text.Value).ToList();
                // A choice without captions of its own shows "select=1" and the like, so such a
                // text, an empty one, or the same answer everywhere means that the script is
                // unfinished.
                Assert.True(answers.Distinct().Count() > 1 && !answers.Any(text => text == "" || text.StartsWith("select")), name);
                // The answer counts from 0. No tap is sent in a frame with a choice, and because a
                // choice ends skipping, the last branch turns it on again afterwards.
                choice.OnClick(answer);
            }
            else if (state.ForceInput || reading == Reading.Tapped)
                state.OnClick();
            else if (reading == Reading.Skipped && !state.Skipping)
                state.EnableSkipAll();
            return game.Ends > 0;
        }
    }

    [Theory]
    [InlineData(Reading.Tapped)]
    [InlineData(Reading.Auto)]
    [InlineData(Reading.Skipped)]
    public void Every_script_runs_to_its_own_end_on_each_branch(Reading reading)
    {
        using var game = new StoryGame();
        var scripts = Scripts().ToList();
        // Every script that the scenario table names must be among those found, or it would go
        // unplayed unnoticed.
        Assert.Subset(
            scripts.Select(script => script.Name).ToHashSet(),
            ScenarioContainer.Array.Select(row => row.scenario_script_name).ToHashSet()
        );
        foreach (var (name, inBattle) in scripts)
            if (Read(game, name, inBattle, reading, answer: 0))
                Read(game, name, inBattle, reading, answer: 1);
    }

    [Fact]
    public void A_great_enemy_that_loads_while_it_pops_up_has_its_size()
    {
        using var game = new StoryGame();
        // The scale is set before loading has finished, and the puppet's own local scale is read
        // afterwards. It must not depend on the parent's: 1 and 0.01 have to give the same size.
        float SizeWhenLoadedAt(float scale)
        {
            var enemy = EnemyActor.Create(BaseEnemyContainer.Array.First(row => row.sprite_anim).id, isSpriteAnim: true);
            enemy.Transform.LocalScale = new(scale, scale, 1);
            Assert.True(game.Hurry(() => enemy.GetInChildren<EnemyActor>(true)!.IsLoaded));
            float size = enemy.GetInChildren<PuppetControl>(true)!.Transform.LocalScale.X;
            enemy.DestroyNow();
            return size;
        }
        Assert.Equal(SizeWhenLoadedAt(1), SizeWhenLoadedAt(0.01f), 0.001f);
    }

    [Fact]
    public void The_demos_run_every_command()
    {
        using var game = new StoryGame();
        var ran = new HashSet<string>();
        // Kept in a variable so that the very same delegate can be removed again; the event is
        // static and would otherwise go on calling it after this test.
        Action<string> note = name => ran.Add(name);
        Commands.Running += note;
        try
        {
            Read(game, "demo-0", false, Reading.Tapped, answer: 0);
        }
        finally
        {
            Commands.Running -= note;
        }
        // A new command changes this count and must also appear in the demo, or its name is left
        // over in the check below.
        Assert.Equal(137, CommandUtil.GetAllCommandTypes().Count);
        Assert.Empty(CommandUtil.GetAllCommandTypes().Keys.Concat(["start", "wait", "input", "forceInput", "var", "set"]).Except(ran));
    }
}
