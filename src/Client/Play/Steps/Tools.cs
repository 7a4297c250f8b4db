using System.Collections;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>Opens a view, pane, dialog or gallery sample directly.</summary>
sealed class OpenStep : Step
{
    public override string Name => "open";
    public override bool ForcesScreen => true;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        if (ScreenOpener.Find(line.Text(0)) is { } screen)
            yield return ScreenOpener.Open(screen, driver);
        else
            SampleOpener.Open(line.Text(0));
        yield return Wait.Frames(2);
    }
}

/// <summary>Waits for a number of seconds of game time.</summary>
sealed class WaitStep : Step
{
    public override string Name => "wait";
    public override float Limit => float.PositiveInfinity;

    public override IEnumerator Run(ScriptLine line, Driver driver) => Wait.UnscaledSeconds(line.Value(0));
}

/// <summary>Prints how long a player has waited since the last "lap".</summary>
sealed class LapStep : Step
{
    public override string Name => "lap";
    public override int Needs => 0;

    static double last;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Print($"lap: {Time.UnscaledNow - last:0.0} s");
        last = Time.UnscaledNow;
        yield break;
    }
}

/// <summary>Waits for a number of frames.</summary>
sealed class FramesStep : Step
{
    public override string Name => "frames";
    public override float Limit => float.PositiveInfinity;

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
