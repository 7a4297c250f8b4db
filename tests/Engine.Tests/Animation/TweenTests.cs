/*
 * Checks tweens started from a transform or component: their eases, delays, loops, callbacks and
 * sequences, and the ways in which they end. Callbacks write to one list, so a test can compare
 * the order of events as well as the values. Time passes through the stage at 60 frames a second,
 * which makes 0.1 seconds 6 frames. Linear eases are set where a value in the middle of the way
 * has to be exact.
 */
using System.Numerics;

namespace Engine.Tests;

public class TweenTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> told = [];
    readonly GameObject thing = new GameObject("thing").Place();

    public void Dispose() => stage.Dispose();

    Transform T => thing.Transform;

    /// <summary>
    /// Marks its object, and what hangs below it, as a place whose tweens KillAll spares.
    /// </summary>
    class Pane : Component, IKeepsTweens;

    /// <summary>
    /// Gives FadeTo a colour to change and other tweens an owner that can be destroyed.
    /// </summary>
    class Plain : Component, IColored
    {
        public Color Color { get; set; } = Color.White;
    }

    /// <summary>
    /// The shares can be worked out by hand: the unset ease gives 1 - 0.5² = 0.75, InQuint 0.5⁵ =
    /// 0.03125 and InOutCubic 4 * 0.25³ = 0.0625. Flash gives 0.5 at both 0.1 and 0.3, halfway up
    /// in the first fifth of the time and halfway back in the second.
    /// </summary>
    [Theory]
    [InlineData(Ease.Unset, 0.5f, 0.75f)]
    [InlineData(Ease.Linear, 0.3f, 0.3f)]
    [InlineData(Ease.InQuint, 0.5f, 0.03125f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.InBounce, 0.5f, 0.2344f)]
    [InlineData(Ease.OutElastic, 0.5f, 1.0156f)]
    [InlineData(Ease.InOutElastic, 0.25f, 0.0120f)]
    [InlineData(Ease.Flash, 0.1f, 0.5f)]
    [InlineData(Ease.Flash, 0.3f, 0.5f)]
    [InlineData(Ease.InFlash, 0.3f, 0.15f)]
    [InlineData(Ease.OutFlash, 0.3f, 0.65f)]
    [InlineData(Ease.InOutFlash, 0.3f, 0.3f)]
    public void Eases_follow_their_equations(Ease ease, float time, float share) => Assert.Equal(share, ease.At(time), 0.0005f);

    [Fact]
    public void A_tween_completed_from_its_update_callback_ends_once_at_its_end_value()
    {
        var tween = T.MoveXTo(10, 1).OnCompleted(() => told.Add("done"));
        // Added in a second step because the callback needs the variable that holds the tween.
        // Completing from inside must not call the update callback again, hence a single "update"
        // in the list.
        tween.OnUpdated(() =>
        {
            told.Add("update");
            tween.Complete();
        });
        stage.Frames(3);
        Assert.Equal(["update", "done"], told);
        Assert.Equal(10, T.LocalPosition.X);
    }

    /// <summary>
    /// Rounded to four places, since the equations with powers and sines need not hit 0 and 1
    /// exactly.
    /// </summary>
    [Fact]
    public void Every_ease_goes_from_0_to_1()
    {
        foreach (var ease in Enum.GetValues<Ease>())
            Assert.Equal((0, 1), (MathF.Round(ease.At(0), 4), MathF.Round(ease.At(1), 4)));
    }

    [Fact]
    public void A_tween_takes_its_time_and_completes_in_the_frame_of_its_end()
    {
        var tween = T.MoveXTo(10, 0.3f).Eased(Ease.Linear).OnCompleted(() => told.Add("done")).OnKilled(() => told.Add("over"));
        stage.Advance(0.15f);
        Assert.Equal(5, T.LocalPosition.X, 0.01f);
        // 9 + 8 = 17 of the 18 frames are over, so nothing may be told yet; the next frame brings
        // the end.
        stage.Frames(8);
        Assert.Empty(told);
        stage.Frames();
        Assert.Equal(10, T.LocalPosition.X);
        Assert.Equal(["done", "over"], told);
        Assert.True(tween is { IsCompleted: true, IsRunning: false });
    }

    [Fact]
    public void Without_duration_the_value_is_there_at_once_and_the_end_is_told_in_the_frame()
    {
        T.MoveTo(new Vector3(1, 2, 3), 0).OnCompleted(() => told.Add("done"));
        Assert.Equal(new Vector3(1, 2, 3), T.LocalPosition);
        // The callback is attached only after MoveTo has returned, so the end has to wait for the
        // next frame to reach it.
        Assert.Empty(told);
        stage.Frames();
        Assert.Equal(["done"], told);
    }

    [Fact]
    public void The_start_is_read_when_the_delay_is_over()
    {
        T.MoveXTo(10, 0.1f).Delayed(0.1f);
        stage.Advance(0.05f);
        T.LocalPosition = new Vector3(8, 0, 0);
        stage.Advance(0.05f);
        // The 6 frames of delay are over, and the tween takes the 8 set in the meantime as its
        // start.
        Assert.Equal(8, T.LocalPosition.X);
        stage.Frames();
        // One frame of six covers about 0.31 of the way from 8 to 10, which gives 8.6. A start
        // read at creation would give about 3.
        Assert.InRange(T.LocalPosition.X, 8.1f, 9);
        stage.Advance(0.1f);
        Assert.Equal(10, T.LocalPosition.X);
    }

    [Fact]
    public void From_and_relative_turn_the_given_values_round()
    {
        T.LocalPosition = new Vector3(4, 0, 0);
        // From swaps the ends: the thing jumps to 1 at once and runs back to the 4 where it stood.
        T.MoveXTo(1, 0.1f).From();
        Assert.Equal(1, T.LocalPosition.X);
        stage.Advance(0.1f);
        Assert.Equal(4, T.LocalPosition.X);
        T.MoveXTo(1, 0.1f).Relative();
        stage.Advance(0.1f);
        Assert.Equal(5, T.LocalPosition.X);
        // Both together start at 5 - 2 = 3 and run back to 5.
        T.MoveXTo(-2, 0.1f).Relative().From();
        Assert.Equal(3, T.LocalPosition.X);
        stage.Advance(0.1f);
        Assert.Equal(5, T.LocalPosition.X);
    }

    /// <summary>
    /// A round takes 6 frames. After 9 frames Restart is halfway through its second round at 5,
    /// while Incremental has added that to the first round's 10 and stands at 15. Zero times still
    /// plays one round.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Restart, 2, 0.15f, 5, 10)]
    [InlineData(LoopType.Yoyo, 2, 0.175f, 2.5f, 0)]
    [InlineData(LoopType.Incremental, 3, 0.15f, 15, 30)]
    [InlineData(LoopType.Restart, 0, 0.05f, 5, 10)]
    public void Loops(LoopType type, int times, float moment, float then, float end)
    {
        T.MoveXTo(10, 0.1f).Eased(Ease.Linear).Looped(times, type);
        // 0.175 seconds are 10.5 frames, which cannot be played. Half a frame moves X by 0.83,
        // hence the wide tolerance of 0.9 below.
        stage.Frames((int)MathF.Round(moment * 60));
        Assert.Equal(then, T.LocalPosition.X, 0.9f);
        stage.Advance(0.5f);
        Assert.Equal(end, T.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void Killing_tells_only_the_kill_and_completing_ends_endless_ones_too()
    {
        Tween Make(string name) =>
            T.MoveXTo(10, 1).Looped().OnCompleted(() => told.Add(name + " done")).OnKilled(() => told.Add(name + " over"));
        var killed = Make("a");
        stage.Frames(3);
        float where = T.LocalPosition.X;
        killed.Kill();
        // A second Kill must stay silent, so "a over" is told once.
        killed.Kill();
        Assert.Equal(["a over"], told);
        Assert.Equal(where, T.LocalPosition.X);
        // An endless tween has no last round, yet Complete puts it at its end value and tells both
        // callbacks, done before over.
        Make("b").Complete();
        Assert.Equal(["a over", "b done", "b over"], told);
        Assert.Equal(10, T.LocalPosition.X);
    }

    [Fact]
    public void A_tween_ends_with_its_owner()
    {
        var plain = thing.Add<Plain>();
        plain.FadeTo(0, seconds: 1).OnKilled(() => told.Add("over"));
        stage.Frames(6);
        float alpha = plain.Color.A;
        Assert.InRange(alpha, 0.5f, 0.99f);
        // Destroys the owner in the middle of a frame, while the tween is still running. It must
        // not write the colour again, and its kill is told.
        FrameStreams.Update.Register(new Now(() => thing.Destroy()));
        stage.Frames();
        Assert.Equal(alpha, plain.Color.A);
        Assert.Equal(["over"], told);
        Assert.Equal(0, Tweens.Count);
    }

    /// <summary>
    /// Work for a frame stream that is done once: returning false from MoveNext takes it off the
    /// stream.
    /// </summary>
    sealed class Now(Action work) : R3.IFrameRunnerWorkItem
    {
        public bool MoveNext(long frame)
        {
            work();
            return false;
        }
    }

    [Fact]
    public void Kill_all_spares_what_stands_in_dialogs()
    {
        var dialog = new GameObject("dialog").Place();
        dialog.Add<Pane>();
        // The tween belongs to a child, so KillAll has to look up through the parents to find the
        // Pane.
        var inside = new GameObject("row").SetParent(dialog);
        var spared = inside.Transform.MoveXTo(1, 1);
        var ended = T.MoveXTo(1, 1);
        Tweens.KillAll();
        Assert.Equal((true, false), (spared.IsRunning, ended.IsRunning));
    }

    [Fact]
    public void Unscaled_tweens_run_while_time_stands()
    {
        // Scaled time stands still, so X stays at 0 and its tween keeps running, while the
        // unscaled one brings Y to 10.
        Time.Scale = 0;
        var still = T.MoveXTo(10, 0.1f);
        T.MoveYTo(10, 0.1f).Unscaled();
        stage.Advance(0.2f);
        Assert.Equal(new Vector3(0, 10, 0), T.LocalPosition);
        Assert.True(still.IsRunning);
    }

    [Fact]
    public void Punches_shakes_and_jumps_end_where_they_began()
    {
        T.LocalPosition = new Vector3(1, 2, 0);
        T.JumpTo(T.LocalPosition, 2, 1, 0.5f);
        // Half of the 0.5 seconds is the top of the jump: 2 + 2 = 4.
        stage.Advance(0.25f);
        Assert.Equal(new Vector3(1, 4, 0), T.LocalPosition);
        stage.Advance(0.25f);
        T.PunchScale(Vector3.One, 0.5f, 16, 90);
        T.ShakePosition(0.5f, new Vector3(1, 1, 0), 16);
        // Five frames in, both must be away from their rest, or the check of the end would prove
        // nothing.
        stage.Frames(5);
        Assert.NotEqual(new Vector3(1, 2, 0), T.LocalPosition);
        Assert.NotEqual(Vector3.One, T.LocalScale);
        stage.Advance(0.5f);
        Assert.Equal((new Vector3(1, 2, 0), Vector3.One), (T.LocalPosition, T.LocalScale));
    }

    [Fact]
    public void A_relative_shake_lets_the_thing_go_on()
    {
        T.MoveXTo(10, 0.3f);
        // Relative adds the shake to whatever the position is, so it does not hold X back while
        // the other tween moves it.
        T.ShakePosition(0.3f, new Vector3(0, 1, 0)).Relative();
        stage.Advance(0.3f);
        Assert.Equal(10, T.LocalPosition.X, 0.001f);
        Assert.Equal(0, T.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void Turning_goes_the_short_way_and_spinning_the_whole_angle()
    {
        T.LocalAngles = new Vector3(0, 0, 350);
        T.RotateTo(new Vector3(0, 0, 10), 0.1f).Eased(Ease.Linear);
        stage.Frames(3);
        // The short way from 350 to 10 leads over 360, which is reached halfway. Rounding may
        // leave the angle on either side of it.
        Assert.True(T.LocalAngles.Z is < 0.1f or > 359.9f);
        stage.Frames(3);
        // The short way from 10 to 370 would be no way at all. Spinning covers all 360 degrees and
        // is at (10 + 370) / 2 = 190 after half of the 12 frames.
        T.SpinTo(new Vector3(0, 0, 370), 0.2f).Eased(Ease.Linear);
        stage.Frames(6);
        Assert.Equal(190, T.LocalAngles.Z, 0.1f);
    }

    /// <summary>
    /// A round has 18 frames: 6 for the first move, 6 of waiting and 6 for the last two moves,
    /// which With runs side by side. Frame 11 falls in the wait, and frame 17 is five sixths of the
    /// way from 10 to 20.
    /// </summary>
    [Fact]
    public void A_sequence_plays_its_parts_in_turn_and_again()
    {
        var sequence = new Sequence(thing)
            .Then(T.MoveXTo(10, 0.1f).Eased(Ease.Linear).OnCompleted(() => told.Add("there")))
            .Call(() => told.Add("call"))
            .Wait(0.1f)
            .Then(T.MoveXTo(20, 0.1f).Eased(Ease.Linear))
            .With(T.MoveYTo(5, 0.1f));
        sequence.Looped(2).OnCompleted(() => told.Add("done"));
        stage.Frames(6);
        Assert.Equal(10, T.LocalPosition.X, 0.01f);
        stage.Frames(5);
        Assert.Equal(10, T.LocalPosition.X, 0.01f);
        stage.Frames(6);
        Assert.InRange(T.LocalPosition.X, 18, 20);
        stage.Frames(4);
        // Frame 21 is the third of the second round. X is halfway from 0 to 10 again, so the round
        // begins at the first start and not at 20.
        Assert.Equal(5, T.LocalPosition.X, 0.01f);
        stage.Advance(1);
        Assert.Equal(new Vector3(20, 5, 0), T.LocalPosition);
        Assert.Equal(["there", "call", "there", "call", "done"], told);
        sequence.Restart();
        stage.Frames(9);
        // Nine frames after the restart the sequence is in its wait, and Y is back at 0.
        Assert.Equal(new Vector3(10, 0, 0), T.LocalPosition);
        // Killing the transform's tweens also stops the sequence around them, or X would go on to
        // 20.
        Tweens.Kill(T);
        stage.Advance(1);
        Assert.Equal(10, T.LocalPosition.X);
    }

    [Fact]
    public void A_task_waits_for_a_tween_and_an_error_ends_only_its_own()
    {
        // Announced beforehand, because the error thrown in the callback is logged and not passed
        // on to the test.
        stage.ExpectLog("broken");
        System.Collections.IEnumerator Steps()
        {
            // The failing tween ends, which lets the waiting task go on to "on", and the other
            // tween still arrives at 10.
            yield return thing.Add<Plain>().TweenValue(0, 1, 0.1f, _ => throw new InvalidOperationException("broken"));
            told.Add("on");
        }
        Tasks.Run(Steps());
        T.MoveXTo(10, 0.1f);
        stage.Frames(7);
        Assert.Equal(["on"], told);
        Assert.Equal(10, T.LocalPosition.X);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        // At 100 seconds none of them ends while the allocations are counted.
        for (int i = 0; i < 50; i++)
            T.MoveXTo(10, 100).Eased(Ease.OutElastic);
        // Lets what is allocated only at the start happen before the count.
        stage.Frames(30);
        Assert.Equal(
            0,
            Allocations.Of(() =>
            {
                for (int i = 0; i < 20; i++)
                    Tweens.Run();
            })
        );
    }
}
