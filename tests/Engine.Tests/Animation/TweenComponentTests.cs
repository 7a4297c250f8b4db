/*
 * Runs tween components on one placed object and checks the position, scale or material colour
 * that they write. A test takes a component from Add, sets its ends, calls Restart and lets the
 * stage run frames, 60 to a second. The 0.2 seconds that Add sets take 12 frames, so frame 6 is
 * the middle.
 */
using System.Numerics;

namespace Engine.Tests;

public class TweenComponentTests : IDisposable
{
    readonly Stage stage = new();
    readonly GameObject thing = new GameObject("thing").Place();

    public void Dispose() => stage.Dispose();

    T Add<T>()
        where T : TweenComponent, new()
    {
        var tween = thing.Add<T>();
        // Switched off so that nothing moves before the test has set the ends and called Restart.
        tween.Enabled = false;
        tween.Seconds = 0.2f;
        return tween;
    }

    [Fact]
    public void Relative_ends_count_from_the_restart_and_the_end_is_told_once()
    {
        int finished = 0;
        var tween = Add<TweenAxisPos>();
        (tween.Axes, tween.IsFromRelative, tween.IsToRelative, tween.__to, tween.Finished) = (
            Axes.XY,
            true,
            true,
            new Vector3(1, 0, 5),
            () => finished++
        );
        // X runs from 3 to 3 + 1 and stands at 3.5 after 6 of 12 frames. Z lies outside Axes.XY,
        // so it stays 7 although the end names 5.
        thing.Transform.LocalPosition = new Vector3(3, 4, 7);
        tween.Restart();
        stage.Frames(6);
        Assert.Equal(3.5f, thing.Transform.LocalPosition.X, 0.001f);
        stage.Frames(20);
        Assert.Equal(new Vector3(4, 4, 7), thing.Transform.LocalPosition);
        Assert.Equal((1, false), (finished, tween.Enabled));
        // The second run counts from where the first one ended: 4 + 1 = 5.
        tween.Restart();
        stage.Frames(20);
        Assert.Equal(5, thing.Transform.LocalPosition.X);
    }

    [Fact]
    public void A_curve_overshoots_a_place_and_not_a_size()
    {
        var high = Curve.Constant(1.2f);
        var move = Add<TweenAxisPos>();
        (move.__to, move.Curve) = (new Vector3(10, 0, 0), high);
        var grow = Add<TweenAxisScale>();
        (grow.From, grow.To, grow.Curve) = (Vector3.Zero, Vector3.One, high);
        move.Restart();
        grow.Restart();
        stage.Frames();
        // The curve stands at 1.2 throughout, which takes the place to 10 * 1.2 = 12, while the
        // size is held at its end of 1.
        Assert.Equal(12, thing.Transform.LocalPosition.X, 0.001f);
        Assert.Equal(1, thing.Transform.LocalScale.X);
    }

    [Fact]
    public void A_jump_rises_above_the_straight_way_and_lands()
    {
        var tween = Add<TweenAxisPos>();
        (tween.Axes, tween.IsJump, tween.JumpHeight, tween.__to) = (Axes.XY, true, 2, new Vector3(4, 0, 0));
        tween.Restart();
        stage.Frames(6);
        // Halfway along X the jump is at its full height of 2.
        Assert.Equal(new Vector3(2, 2, 0), thing.Transform.LocalPosition, (a, b) => Vector3.Distance(a, b) < 0.01f);
        stage.Frames(6);
        Assert.Equal(new Vector3(4, 0, 0), thing.Transform.LocalPosition);
    }

    [Fact]
    public void Without_duration_the_end_is_written_in_the_same_frame()
    {
        var tween = Add<TweenEmissiveColor>();
        tween.Material = new Material("Sprite");
        (tween.From, tween.To, tween.Seconds) = (Color.Black, Color.White, 0);
        tween.Restart();
        stage.Frames();
        Assert.Equal(Color.White, tween.Material.GetColor("_EmissiveColor"));
    }
}
