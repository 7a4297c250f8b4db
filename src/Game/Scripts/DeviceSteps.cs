using System.Collections;
using Engine;
using Orvane.Play;

namespace Orvane.Game;

/// <summary>Quits the game and starts it as another device on the same server, up to the title.</summary>
sealed class DeviceStep : Step
{
    public override string Name => "device";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ScriptedGame.Current.Device = (int)line.Value(0);
        yield return driver.Run("restart");
    }
}

/// <summary>
/// Minimises the window for so many seconds: "minimise 3600". With "asleep", the machine sleeps meanwhile: its calendar goes on, and
/// the clock that measures spans stands still.
/// </summary>
sealed class MinimiseStep : Step
{
    const int HOUR = 3600;

    public override string Name => "minimise";
    public override int Takes => 2;
    public override float Limit => float.PositiveInfinity;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        bool sleeps = line.Text(1) switch
        {
            "" => false,
            "asleep" => true,
            var other => throw new FormatException($"\"{other}\" is no option of minimise. Write \"asleep\" or nothing."),
        };
        ScriptedGame.Current.Notifications.Clear();
        FrameLoop.Pause(true);
        float seconds = line.Value(0);
        if (sleeps)
        {
            Time.ManualStart = Time.ManualStart.AddSeconds(seconds);
            seconds = 0;
        }
        // A machine that is awake shows each reminder when it is due.
        for (; seconds > HOUR; seconds -= HOUR)
            FrameLoop.RunPaused(HOUR);
        FrameLoop.RunPaused(seconds);
        FrameLoop.Pause(false);
        yield return null;
    }
}

/// <summary>Checks how many notifications with a text were shown while the window was last minimised: notified "text" 1.</summary>
sealed class NotifiedStep : Step
{
    public override string Name => "notified";
    public override int Needs => 2;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var shown = ScriptedGame.Current.Notifications;
        if (shown.Count(message => message.Contains(line.Text(0))) != line.Value(1))
            driver.Fail($"These were shown: {string.Join(" / ", shown)}");
        yield break;
    }
}
