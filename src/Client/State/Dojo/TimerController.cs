using R3;
using ITimer = Orvane.Model.ITimer;

namespace Orvane.Dojo;

/// <summary>Ticks all countdowns once a second, as long as the process lives.</summary>
public sealed class TimerController : IDisposable
{
    readonly List<ITimer> timers = [];
    IDisposable? interval;

    public static TimerController I => field ??= new();

    /// <summary>Forgets the countdowns so far and begins a new second.</summary>
    public void Initialize()
    {
        Dispose();
        interval = Observable.Interval(TimeSpan.FromSeconds(1), FrameTimers.Real).Subscribe(_ => timers.ForEach(timer => timer.Tick()));
    }

    public void AddTimer(ITimer timer)
    {
        timer.Tick();
        timers.Add(timer);
    }

    public void Dispose()
    {
        interval?.Dispose();
        timers.Clear();
    }
}

public static class TimerStreams
{
    extension(ITimer timer)
    {
        /// <summary>The seconds left after each tick.</summary>
        public Observable<int> OnTickAsObservable() =>
            Observable.FromEvent<int>(handler => timer.Ticked += handler, handler => timer.Ticked -= handler);

        /// <summary>Publishes once, then completes.</summary>
        public Observable<Unit> OnFinishAsObservable() =>
            Observable.FromEvent(handler => timer.Finished += handler, handler => timer.Finished -= handler).Take(1);
    }
}
