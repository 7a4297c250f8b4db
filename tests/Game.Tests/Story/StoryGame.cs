using System.Text;
using Orvane.Game;
using Orvane.Storyloom;

namespace Orvane.Tests;

/// <summary>The game in the story scene, where a test starts scripts by their names or by their texts.</summary>
sealed class StoryGame : IDisposable
{
    /// <summary>A scenery, two figures and a picture.</summary>
    public const string STAGE = """
        asset.load assets=[prefab/background/storyloom/curtain, texture/storyloom/lastpage]
        asset.loadDot ids=[210100]
        asset.loadThumbnail ids=[210100, 210500]
        asset.loadcompleted
        background asset=prefab/background/storyloom/curtain, file=curtain
        actor.create name=other, masterId=210100, x=2
        actor.create name=hero, masterId=210100
        image.create name=page, asset=texture/storyloom/lastpage, file=lastpage
        fade.color duration=0
        dotui.visible

        """;

    public StoryGame()
    {
        // Without an argument the view starts no story of its own.
        Game.Drive("change StoryloomView\nview StoryloomView");
        Starter = Game.Get<StoryloomEngineStarter>();
    }

    public PlayedGame Game { get; } = new();
    public StoryloomEngineStarter Starter { get; }
    public StoryloomEngine Story => StoryloomEngine.Running;
    public State State => Story.State;
    public UIManager Ui => Story.UIManager;

    /// <summary>How often the callback has come since the last start.</summary>
    public int Ends { get; private set; }

    /// <summary>Ends the last story, and counts the ends of the next.</summary>
    public StoryloomArgument Argument()
    {
        StoryloomEngine.I?.OnEnd();
        Ends = 0;
        return new StoryloomArgument { FinishCallback = () => Ends++ };
    }

    /// <summary>Starts a script; " / " ends a line too.</summary>
    public void Start(string script, StoryloomArgument? argument = null) =>
        Starter.NewEngine(argument ?? Argument()).Start([("test", new TextAsset(Encoding.UTF8.GetBytes(script.Replace(" / ", "\n"))))]);

    /// <summary>Runs these lines on the small stage, up to their first wait for a tap or to their end.</summary>
    public void Play(string lines)
    {
        Start($"{STAGE}{lines} / input");
        Game.Until(() => State.Input);
    }

    public void Drive(string steps) => Game.Drive(steps);

    /// <summary>Runs frames of a quarter second until the condition holds, and tells whether it did.</summary>
    public bool Hurry(Func<bool> isDone, int frames = 2000)
    {
        var task = Tasks.Run(ScriptedGame.Current.InFramesOf(0.25, Wait.Until(() => isDone() || --frames < 0)));
        while (task.IsRunning)
            ScriptedGame.Current.Frame();
        return frames >= 0;
    }

    public void Dispose() => Game.Dispose();
}
