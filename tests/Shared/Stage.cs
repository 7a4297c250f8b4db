using System.Numerics;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>
/// The engine without a window, on a clock that the test moves. A warning that the test did not announce fails it.
/// </summary>
public sealed class Stage : IDisposable
{
    readonly List<string> warnings = [];
    readonly List<string> expected = [];

    public Stage()
    {
        Time.IsManual = true;
        FrameLoop.Reset();
        Display.Window = new HeadlessWindow();
        Log.Warned += warnings.Add;
    }

    /// <summary>The canvas on which Show puts things, in front of a camera of its own.</summary>
    public Canvas Canvas
    {
        get => field ??= MakeCanvas();
        private set;
    }

    static Canvas MakeCanvas()
    {
        var camera = new GameObject("UICamera") { Tag = "UICamera" }.Add<Camera>();
        camera.GameObject.Place();
        var canvas = GameObject.Ui("Canvas").Add<Canvas>();
        canvas.Camera = camera;
        canvas.GameObject.Place();
        return canvas;
    }

    /// <summary>Puts a UI object on the canvas and runs a frame, so that it has started.</summary>
    public GameObject Show(GameObject thing)
    {
        thing.SetParent(Canvas.GameObject, false);
        Frames();
        return thing;
    }

    public T Show<T>(T part)
        where T : Component
    {
        Show(part.GameObject);
        return part;
    }

    RawInput Input => Display.Window.Input;

    /// <summary>The middle of the thing, or a place beside it, on the screen.</summary>
    public static Vector2 PlaceOf(Component part, float x = 0, float y = 0) => part.Rect.ToScreen()!.Value + new Vector2(x, y);

    /// <summary>Puts the finger down on the middle of the thing and keeps it there.</summary>
    public void Press(Component part, float x = 0, float y = 0)
    {
        Input.RecordMove(PlaceOf(part, x, y));
        Input.RecordButton(true);
        Frames();
    }

    public void MoveTo(Vector2 place)
    {
        Input.RecordMove(place);
        Frames();
    }

    public void Release()
    {
        Input.RecordButton(false);
        Frames();
    }

    /// <summary>A press of so many seconds. The pause before it is long enough to count as a new one.</summary>
    public void Tap(Component part, float seconds = 0.05f)
    {
        Advance(0.15f);
        Press(part);
        Advance(seconds);
        Release();
    }

    /// <summary>Presses, moves by this many pixels within so many frames, and lifts.</summary>
    public void Drag(Component part, float x, float y, int frames = 10)
    {
        Press(part);
        var start = Input.Position;
        for (int i = 1; i <= frames; i++)
            MoveTo(start + new Vector2(x, y) * i / frames);
        Release();
    }

    public void Type(string text)
    {
        Input.RecordText(text);
        Frames();
    }

    public void Strike(Key key)
    {
        Input.RecordStroke(key);
        Frames();
    }

    /// <summary>Runs this many frames of 1/60 s.</summary>
    public void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++)
            FrameLoop.Run(Time.STEP);
    }

    /// <summary>Runs frames until this much time has passed.</summary>
    public void Advance(float seconds) => Frames((int)MathF.Round(seconds / Time.STEP));

    /// <summary>Runs frames until the condition holds, at most ten seconds of game time.</summary>
    public void Until(Func<bool> condition)
    {
        for (int left = 600; left > 0 && !condition(); left--)
            Frames();
        Assert.True(condition(), "the awaited condition did not come true within ten seconds of game time");
    }

    /// <summary>Runs frames until something from outside has come, a reply or a worker's result, at most a minute of real time.</summary>
    public void Await(Func<bool> condition)
    {
        for (var watch = System.Diagnostics.Stopwatch.StartNew(); !condition() && watch.Elapsed.TotalSeconds < 60; Thread.Sleep(0))
            Frames();
        Assert.True(condition(), "the awaited condition did not come true within a minute");
    }

    /// <summary>Announces a warning that holds this text.</summary>
    public void ExpectLog(string text) => expected.Add(text);

    public void Dispose()
    {
        Log.Warned -= warnings.Add;
        FrameLoop.Reset();
        foreach (var text in expected)
            Assert.Contains(warnings, warning => warning.Contains(text));
        Assert.Empty(warnings.Where(warning => !expected.Any(warning.Contains)));
    }
}
