namespace Engine;

/// <summary>Time for intervals, timers and throttles: they fire on the main thread, in the frame in which they are due.</summary>
public sealed class FrameTimers : TimeProvider
{
    static readonly List<Timer> timers = [];

    readonly Func<double> seconds;

    FrameTimers(Func<double> seconds) => this.seconds = seconds;

    /// <summary>Game time: stands still at scale 0.</summary>
    public static FrameTimers Scaled { get; } = new(() => Engine.Time.Now);
    public static FrameTimers Unscaled { get; } = new(() => Engine.Time.UnscaledNow);
    public static FrameTimers Real { get; } = new(() => Engine.Time.Real);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(seconds() * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => Engine.Time.DeviceUtcNow;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        timers.Add(timer);
        return timer;
    }

    internal static void Run()
    {
        int count = timers.Count;
        for (int i = 0; i < count; i++)
            timers[i].FireWhenDue();
        timers.RemoveAll(static timer => timer.IsOver);
    }

    /// <summary>Of the rounds that fell into a pause only the last is run: a night has 40,000 seconds.</summary>
    internal static void SkipMissed()
    {
        foreach (var timer in timers)
            timer.SkipMissed();
    }

    internal static void Reset() => timers.Clear();

    sealed class Timer(FrameTimers clock, TimerCallback callback, object? state) : ITimer
    {
        readonly Action fire = () => callback(state);
        double due = double.PositiveInfinity,
            period;

        public bool IsOver { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan every)
        {
            due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : clock.seconds() + dueTime.TotalSeconds;
            period = every <= TimeSpan.Zero ? 0 : every.TotalSeconds;
            return !IsOver;
        }

        /// <summary>Repeating timers keep their phase, whatever the length of a frame.</summary>
        public void FireWhenDue()
        {
            while (!IsOver && clock.seconds() >= due - 0.001)
            {
                due = period > 0 ? due + period : double.PositiveInfinity;
                Guard.Run("timer", fire);
            }
        }

        public void SkipMissed()
        {
            if (period > 0)
                due += period * Math.Max(0, Math.Floor((clock.seconds() - due) / period));
        }

        public void Dispose() => IsOver = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
