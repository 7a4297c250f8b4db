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
        Log.Warned += warnings.Add;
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

    /// <summary>Runs frames until something from outside has come, a reply or a worker's result, at most ten seconds of real time.</summary>
    public void Await(Func<bool> condition)
    {
        for (var watch = System.Diagnostics.Stopwatch.StartNew(); !condition() && watch.Elapsed.TotalSeconds < 10; Thread.Sleep(0))
            Frames();
        Assert.True(condition(), "the awaited condition did not come true within ten seconds");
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
