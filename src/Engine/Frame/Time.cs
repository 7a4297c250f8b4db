using System.Diagnostics;

namespace Engine;

/// <summary>The clocks of the frame. Both deltas are fixed at its start and at most 0.25 s.</summary>
public static class Time
{
    public const float STEP = 1 / 60f;
    const float LONGEST = 0.25f;

    static long started = Stopwatch.GetTimestamp();
    static float scale = 1,
        nextScale = 1;
    static double manual;
    static TimeSpan ahead;

    /// <summary>0, 1 or 2; counts from the next frame.</summary>
    public static float Scale
    {
        get => nextScale;
        set => nextScale = value;
    }

    /// <summary>Scaled seconds since the last frame.</summary>
    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds since the start, fixed for the frame.</summary>
    public static double Now { get; private set; }

    /// <summary>The sum of the unscaled deltas. It dates touches and the back key: a stall is then no pause between them.</summary>
    public static double UnscaledNow { get; private set; }

    /// <summary>Seconds since the start, read live. With a moved clock it goes with the frames.</summary>
    public static double Real => IsManual ? manual : Stopwatch.GetElapsedTime(started).TotalSeconds;

    /// <summary>Goes on while the machine sleeps, unlike <see cref="Real"/>. Only differences mean something.</summary>
    public static TimeSpan WithSleep => IsManual ? DeviceUtcNow - DateTime.UnixEpoch : MachineClock.Now;

    public static int FrameCount { get; private set; }

    /// <summary>Whether the clock is moved by frames (tests, fast runs) instead of by the machine.</summary>
    public static bool IsManual { get; set; }

    /// <summary>Where the calendar starts, when the clock is moved by frames.</summary>
    public static DateTime ManualStart { get; set; } = new(2026, 1, 5, 3, 0, 0, DateTimeKind.Utc);

    /// <summary>The device's clock.</summary>
    public static DateTime DeviceUtcNow => IsManual ? ManualStart.AddSeconds(manual) : DateTime.UtcNow + ahead;

    /// <summary>Sets the device's clock, for this process alone.</summary>
    public static void SetDeviceClock(DateTime utcNow) => (ahead, ManualStart) = (utcNow - DateTime.UtcNow, utcNow);

    /// <summary>Moves the manual clock without a frame.</summary>
    internal static void Pass(double seconds) => manual += seconds;

    internal static void Begin(double seconds)
    {
        Pass(seconds);
        scale = nextScale;
        FrameCount++;
        UnscaledDelta = (float)Math.Min(seconds, LONGEST);
        Delta = UnscaledDelta * scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    internal static void Reset()
    {
        (scale, nextScale, manual, Delta, UnscaledDelta, Now, UnscaledNow, FrameCount) = (1, 1, 0, 0, 0, 0, 0, 0);
        started = Stopwatch.GetTimestamp();
    }
}
