/*
 * Checks the order and timing of streams: OrderedSubject, intervals, watches, frame delays and
 * subscriptions tied to a component. Subscribers write into told, and the Stage moves time on by
 * frames or seconds, so the results do not depend on the clock of the machine.
 */
using R3;

namespace Engine.Tests;

public class StreamTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Subscribers_keep_their_order_and_newcomers_hear_the_next_value()
    {
        var subject = new OrderedSubject<int>();
        var first = subject.Subscribe(x => told.Add("a" + x));
        subject.Subscribe(x =>
        {
            told.Add("b" + x);
            // Subscribed while 1 is being handed out, d first hears 2, and stands behind c but
            // before e.
            if (x == 1)
                subject.Subscribe(y => told.Add("d" + y));
        });
        subject.Subscribe(x => told.Add("c" + x));
        subject.OnNext(1);
        first.Dispose();
        subject.Subscribe(x => told.Add("e" + x));
        subject.OnNext(2);
        Assert.Equal(["a1", "b1", "c1", "b2", "c2", "d2", "e2"], told);
    }

    [Fact]
    public void An_interval_ticks_after_its_first_period_and_a_watch_tells_only_changes()
    {
        var source = new Holder();
        Observable.Interval(TimeSpan.FromSeconds(0.1)).Subscribe(_ => told.Add("tick"));
        // A watch tells the present value on subscribing, before time has moved.
        source.Watch(x => x.Value).Subscribe(x => told.Add("value" + x));
        Assert.Equal(["value0"], told);
        stage.Advance(0.1f);
        source.Value = 5;
        stage.Advance(0.1f);
        Assert.Equal(["value0", "tick", "value5", "tick"], told);
    }

    [Fact]
    public void A_pause_has_no_ticks_to_make_up_for_and_keeps_the_phase()
    {
        Observable.Interval(TimeSpan.FromSeconds(1), FrameTimers.Real).Subscribe(_ => told.Add("tick"));
        FrameLoop.Pause(true);
        // The next tick after the pause is due half a second later. One frame and 0.4 s fall short
        // of that; another 0.2 s passes it. The 43,200 missed periods give a single tick.
        FrameLoop.RunPaused(43_200.5);
        FrameLoop.Pause(false);
        stage.Frames();
        Assert.Equal(["tick"], told);
        stage.Advance(0.4f);
        Assert.Equal(["tick"], told);
        stage.Advance(0.2f);
        Assert.Equal(["tick", "tick"], told);
    }

    [Fact]
    public void A_frame_delay_waits_for_the_next_frame_wherever_it_begins()
    {
        int at = 0;
        // Posted work subscribes outside of any component's update, and the delay still ends in
        // the very next frame.
        MainThread.Post(() => Observable.NextFrame().Subscribe(_ => at = Time.FrameCount));
        stage.Frames();
        int begun = Time.FrameCount;
        stage.Frames(2);
        Assert.Equal(begun + 1, at);
    }

    [Fact]
    public void A_destroyed_object_hears_nothing_more()
    {
        var subject = new OrderedSubject<int>();
        var owner = new GameObject("owner").Place();
        subject.Subscribe(x => told.Add("heard")).AddTo(owner.Add<Plain>());
        // The subscription ends with the call itself, as no frame runs before the next value.
        owner.Destroy();
        subject.OnNext(1);
        Assert.Empty(told);
    }

    class Plain : Component;

    class Holder
    {
        public int Value;
    }
}
