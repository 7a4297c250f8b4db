using System.Runtime.CompilerServices;
using Orvane.Game;
using Orvane.Play;
using Orvane.Server;
using Orvane.Server.Calls;
using Orvane.Server.Players;

// The engine is static. ./test uses all cores by running several processes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Orvane.Tests;

/// <summary>
/// The whole game for one test: headless, with the real content and server, and a prepared player in the town.
/// A step that fails, or a warning that no step has announced, fails the test.
/// </summary>
sealed class PlayedGame : IDisposable
{
    readonly ScriptedGame game;

    /// <param name="player">The arguments of the step "player": "middle", "new help-unseen", "none".</param>
    /// <param name="prepare">Changes the player on the server before the client loads it and enters the town.</param>
    public PlayedGame(string player = "new", Action<Call>? prepare = null, int seed = 1)
    {
        game = new ScriptedGame(new HeadlessWindow(), seed: seed);
        Drive(prepare == null ? $"player {player}" : $"player {player} at-title");
        if (prepare == null)
            return;
        ChangePlayer(prepare);
        Drive("enter");
    }

    /// <summary>For a game on a data folder that outlives it. The first step starts it, unless the test has.</summary>
    public PlayedGame(ScriptedGame game) => this.game = game;

    /// <summary>Nothing is drawn in this process; scripts that need pixels run in one of their own.</summary>
    [ModuleInitializer]
    internal static void SkipPixels() => Texture.SkipsPixels = true;

    public GameServer Server => game.Server;

    /// <summary>A copy of the player as the server has stored it now.</summary>
    public PlayerState Player => game.Player;

    /// <summary>The game time of a frame. Long frames make long play cheaper.</summary>
    public double FrameSeconds
    {
        set => game.FrameSeconds = value;
    }

    /// <summary>A service of the client, as the view in front would get it: a store, an action, a manager.</summary>
    public T Get<T>()
        where T : class => Context.For(Front.View?.GameObject).Resolve<T>();

    /// <summary>The first active component of this class.</summary>
    public T Find<T>()
        where T : Component => Scenes.Find<T>() ?? throw new InvalidOperationException($"No {typeof(T).Name} is active.");

    /// <summary>The text of a field or object, named as in steps.</summary>
    public string Text(string name) =>
        Finder.Plain(
            Finder.Find(new Word(name, IsQuoted: false))?.GetInChildren<Text>()
                ?? throw new InvalidOperationException($"{name} shows no text.")
        );

    /// <summary>Plays steps and returns what they printed.</summary>
    public string Drive(string steps)
    {
        var printed = new List<string>();
        if (game.Play(new Driver(steps) { Print = printed.Add }) is { } failure)
            Assert.Fail(failure);
        return string.Join('\n', printed);
    }

    /// <summary>Runs frames until the condition holds.</summary>
    public void Until(Func<bool> condition, float seconds = 30)
    {
        for (double end = Time.Real + seconds; !condition(); Drive("frames 1"))
            if (Time.Real > end)
                Assert.Fail(
                    $"The condition did not come true within {seconds} s of game time. In front is {Front.Name}.\n{ScreenTree.Write()}"
                );
    }

    /// <summary>Changes the player on the server. The client sees it when it next asks.</summary>
    public void ChangePlayer(Action<Call> change) => ScriptedGame.Await(() => Server.Act(change));

    /// <summary>Starts the game again on the same data and enters the town. The steps "restart" and "kill" stop at the title.</summary>
    public void Restart(bool isKilled = false) => Drive(isKilled ? "kill\nenter" : "restart\nenter");

    /// <summary>Quits the game, changes its data folder, and starts it again up to the title.</summary>
    public void Restart(Action<string> changeData)
    {
        game.Stop(isKilled: false);
        changeData(game.Data);
        game.Start();
    }

    public void Dispose()
    {
        string? logged = game.Log.TakeUnannounced();
        game.Dispose();
        Assert.Null(logged);
    }
}
