namespace Orvane;

/// <summary>The game clock: the server's time of the last reply, plus the time since then, also when the machine slept. Before the first reply, the device's.</summary>
public static class TimeManager
{
    /// <summary>In UTC, so that the clock runs on evenly when summer time begins or ends.</summary>
    static DateTime dateTime;
    static TimeSpan syncedAt;
    static bool isSynced;
    static TimeSpan? timeWarpSpan;

    static DateTime DeviceNow => Time.DeviceUtcNow.ToLocalTime();

    public static DateTime Now =>
        isSynced ? (dateTime + (Time.WithSleep - syncedAt)).ToLocalTime() : DeviceNow + (timeWarpSpan ?? TimeSpan.Zero);

    public static long ClientTimeStamp => TimeUtil.ToUnixTime(Now);
    public static int ClientTimeStamp32 => (int)ClientTimeStamp;

    public static bool TimeWarpEnabled => timeWarpSpan != null;
    public static TimeSpan TimeWarpSpan => timeWarpSpan ?? TimeSpan.Zero;

    public static void Sync(long timestamp) => Sync(TimeUtil.FromUnixTime(timestamp));

    public static void Sync(DateTime time)
    {
        dateTime = TimeUtil.ToUtc(time);
        syncedAt = Time.WithSleep;
        isSynced = true;
    }

    /// <summary>Both ends are included.</summary>
    public static bool InTime(int start, int end)
    {
        long now = ClientTimeStamp;
        return start <= now && now <= end;
    }

    public static void SetTimeWarp(DateTime time)
    {
        ResetTimeWarp();
        timeWarpSpan = time - Now;
    }

    public static void ResetTimeWarp()
    {
        timeWarpSpan = null;
        isSynced = false;
    }
}
