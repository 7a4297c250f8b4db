using System.Collections;
using System.Diagnostics;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>Saves what the screen shows as a PNG file.</summary>
sealed class ShotStep : Step
{
    public override string Name => "shot";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        if (Display.Window is HeadlessWindow)
            throw new InvalidOperationException("Without a window there are no pictures. Run without --headless.");
        // What the last step has changed is drawn first.
        yield return Wait.Frames(2);
        var path = Path.GetFullPath(line.Text(0));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, Display.ToPng());
        driver.Print(path);
    }
}

/// <summary>Shows one thing by itself, for the eye.</summary>
sealed class OpenStep : Step
{
    public override string Name => "open";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        if (ScreenOpener.TryFind(line.Text(0)) is { } screen)
            ScreenOpener.Open(screen);
        else
            SampleOpener.Open(line.Text(0));
        yield return Wait.Frames(2);
    }
}

/// <summary>Lets so many frames pass.</summary>
sealed class FramesStep : Step
{
    public override string Name => "frames";

    public override IEnumerator Run(ScriptLine line, Driver driver) => Wait.Frames((int)line.Value(0));
}

sealed class TreeStep : Step
{
    public override string Name => "tree";
    public override int Needs => 0;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Print(ScreenTree.Write());
        yield break;
    }
}

/// <summary>Prints what a frame costs here, the drawing driver left out, and how much memory the program holds.</summary>
sealed class CostStep : Step
{
    const double MEGABYTE = 1 << 20;

    public override string Name => "cost";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        Display.FillsBatchesHeadless = true;
        double shortest = double.MaxValue;
        for (int left = (int)line.Value(0); left >= 0; left--)
        {
            long start = Stopwatch.GetTimestamp();
            yield return null;
            shortest = Math.Min(shortest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Display.FillsBatchesHeadless = false;
        driver.Print(FormattableString.Invariant($"{shortest:0.00} ms a frame, {Environment.WorkingSet / MEGABYTE:0} MB"));
    }
}
