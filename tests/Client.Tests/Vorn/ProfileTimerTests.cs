/*
 * Checks that two Begin calls with one name share a timer, which lives until the second End.
 */
using Engine.Tests;

namespace Vorn.Tests;

public class ProfileTimerTests
{
    [Fact]
    public void A_timer_runs_until_its_last_user_ends_it()
    {
        using var stage = new Stage();
        VornProfileTimer.Begin("load");
        VornProfileTimer.Begin("load");
        stage.Frames(2);
        var timer = Scenes.Find<VornProfileBehaviour>()!;
        VornProfileTimer.End("load");
        stage.Frames();
        Assert.True(timer.IsAlive());
        VornProfileTimer.End("load");
        stage.Frames();
        Assert.False(timer.IsAlive());
        // An End without a Begin must pass quietly.
        VornProfileTimer.End("load");
    }
}
