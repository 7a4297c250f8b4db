using System.Collections;

namespace Orvane.Play;

/// <summary>Random play: "wander 5000", or "wander 5000 faults" with server faults in between. The game's seed repeats it.</summary>
sealed class WanderStep : Step
{
    public override string Name => "wander";
    public override int Takes => 2;
    public override float Limit => float.PositiveInfinity;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        if (line.Text(1) is not ("" or "faults"))
            throw new FormatException($"\"{line.Text(1)}\" is no option of wander. Write \"faults\" or nothing.");
        var wanderer = new Wanderer(driver, new Random(Randomness.Range(0, int.MaxValue)), withFaults: line.Text(1) != "");
        driver.Details = wanderer.Report;
        yield return wanderer.Play((int)line.Value(0));
        driver.Print(wanderer.Report());
    }
}
