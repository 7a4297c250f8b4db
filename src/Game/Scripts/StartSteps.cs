using System.Collections;
using Engine;
using Orvane.Play;

namespace Orvane.Game;

/// <summary>Starts the game afresh with a <see cref="StartingPlayer"/>, and enters the town.</summary>
sealed class PlayerStep : Step
{
    public override string Name => "player";
    public override int Takes => 7;
    public override float Limit => 60;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var player = new StartingPlayer([.. line.Arguments]);
        ScriptedGame.Current.StartAs(player);
        yield return driver.Run(player.StaysAtTitle ? "view TitleTopView" : "enter");
    }
}

/// <summary>Goes from the title to the town, in long frames to save time.</summary>
sealed class EnterStep : Step
{
    const double FRAME_SECONDS = 0.1;

    /// <summary>The camera's pan at the first visit of a day.</summary>
    const float PAN_SECONDS = 2.2f;

    public override string Name => "enter";
    public override int Needs => 0;
    public override float Limit => 60;

    public override IEnumerator Run(ScriptLine line, Driver driver) =>
        ScriptedGame.Current.InFramesOf(
            FRAME_SECONDS,
            driver.Run("pane GameStartPane", "tap gameStartButton", "pane HomeTopPane", $"wait {PAN_SECONDS}")
        );
}

/// <summary>Answers the questions of a device's first start: no earlier account, the terms, the permission for notifications.</summary>
sealed class AgreeStep : Step
{
    public override string Name => "agree";
    public override int Needs => 0;
    public override float Limit => 60;

    public override IEnumerator Run(ScriptLine line, Driver driver) =>
        driver.Run("tap gameStartButton", "tap noButton", "tap agreeButton", "tap allowButton", "unseen PermissionSheet");
}

/// <summary>Lets seconds of game time pass in the longest frames there are: for timers, not for animations.</summary>
sealed class SkipStep : Step
{
    public override string Name => "skip";
    public override float Limit => float.PositiveInfinity;

    public override IEnumerator Run(ScriptLine line, Driver driver) =>
        ScriptedGame.Current.InFramesOf(0.25, Wait.UnscaledSeconds(line.Value(0)));
}

/// <summary>Runs another step in long frames that are not painted: "quickly fight RESULT".</summary>
sealed class QuicklyStep : Step
{
    const double FRAME_SECONDS = 0.1;

    public override string Name => "quickly";
    public override int Takes => 8;
    public override float Limit => 900;

    public override IEnumerator Run(ScriptLine line, Driver driver) =>
        ScriptedGame.Current.InFramesOf(FRAME_SECONDS, driver.Run(Inner(line)));

    /// <summary>The step that it runs.</summary>
    public static string Inner(ScriptLine line) => line.Source[line.Step.Name.Length..].Trim();
}

/// <summary>Quits the game and starts it again on the same data, up to the title.</summary>
class RestartStep : Step
{
    public override string Name => "restart";
    public override int Needs => 0;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ScriptedGame.Current.Stop(isKilled: this is KillStep);
        ScriptedGame.Current.Start();
        yield return driver.Run("view TitleTopView");
    }
}

/// <summary>A restart at which the game has no chance to save anything.</summary>
sealed class KillStep : RestartStep
{
    public override string Name => "kill";
}
