using System.Globalization;
using DayOfWeek = Orvane.Model.Master.DayOfWeek;
using SystemDay = System.DayOfWeek;

namespace Orvane;

/// <summary>Unix seconds and local times, and the rules of the game day, which begins at 04:00.</summary>
public static class TimeUtil
{
    /// <summary>Takes the clock reading as local time, whatever its kind.</summary>
    public static long ToUnixTime(DateTime dateTime) => (ToUtc(dateTime) - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    // A local time is passed on as it is: it remembers which of the two hours at the end of summer time it means.
    internal static DateTime ToUtc(DateTime time) =>
        (time.Kind == DateTimeKind.Utc ? DateTime.SpecifyKind(time, DateTimeKind.Local) : time).ToUniversalTime();

    public static long ToUnixTime(string str) => DateTime.TryParse(str, CultureInfo.CurrentCulture, out var time) ? ToUnixTime(time) : 0;

    public static DateTime FromUnixTime(long unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime).ToLocalTime();

    /// <summary>Converts scaled game time to real seconds; 0 while the time scale is 0.</summary>
    public static float DelayTime(float time) => Time.Scale == 0 ? 0 : time / Time.Scale;

    public static void SetTimeScale(float scale) => Time.Scale = scale;

    public static void ResetTimeScale() => Time.Scale = 1;

    /// <summary>The calendar's weekday.</summary>
    public static DayOfWeek GetNowDayOfWeek(DateTime dateTime) => GetOrvaneDayOfWeek(dateTime.DayOfWeek);

    /// <summary>Counts the game days.</summary>
    public static int GetDayNumber(DateTime dateTime) =>
        DateOnly.FromDateTime(dateTime.AddHours(-SystemDefine.CHANGE_IN_THE_DATA_HOUR)).DayNumber;

    /// <summary>The weekday of the game day: until 04:00 it is still yesterday.</summary>
    public static DayOfWeek GetDayOfWeek(DateTime dateTime)
    {
        var day = dateTime.DayOfWeek;
        if (dateTime.Hour < SystemDefine.CHANGE_IN_THE_DATA_HOUR)
            day = day == SystemDay.Sunday ? SystemDay.Saturday : day - 1;
        return GetOrvaneDayOfWeek(day);
    }

    public static DayOfWeek GetOrvaneDayOfWeek(SystemDay day) =>
        day is >= SystemDay.Monday and <= SystemDay.Saturday ? (DayOfWeek)(int)day : DayOfWeek.Sun;

    public static SystemDay GetSystemDayOfWeek(DayOfWeek day) =>
        day is >= DayOfWeek.Mon and <= DayOfWeek.Sat ? (SystemDay)(int)day : SystemDay.Sunday;

    public static string GetDayOfWeekName(DayOfWeek day) =>
        day is >= DayOfWeek.Mon and <= DayOfWeek.Sun ? "月火水木金土日".Substring((int)day - 1, 1) : "";

    /// <summary>04:00 of the same calendar day.</summary>
    public static DateTime CreateDateTime(DateTime dateTime) => dateTime.Date.AddHours(SystemDefine.CHANGE_IN_THE_DATA_HOUR);

    public static int GetDayOfWeekOpenTime(DateTime dateTime) =>
        (int)ToUnixTime(CreateDateTime(dateTime.Hour < SystemDefine.CHANGE_IN_THE_DATA_HOUR ? dateTime.AddDays(-1) : dateTime));

    public static int GetDayOfWeekCloseTime(DateTime dateTime) =>
        (int)ToUnixTime(CreateDateTime(dateTime > CreateDateTime(dateTime) ? dateTime.AddDays(1) : dateTime));

    /// <summary>04:00 of the nearest calendar day with this weekday, today included.</summary>
    public static int GetNearestDayOfWeek(DateTime now, SystemDay want)
    {
        int ahead = now.DayOfWeek == want ? 0 : ((int)want - (int)now.DayOfWeek + 6) % 7 + 1;
        if (ahead < 0)
            ahead += 7;
        return (int)ToUnixTime(CreateDateTime(now.AddDays(ahead)));
    }

    /// <summary>Whether an end is worth telling. What stays open for good ends years from now.</summary>
    public static bool IsNear(int end) => (FromUnixTime(end) - TimeManager.Now).Days < ShopConstant.EXCHANGE_SHOP_LIMIT_REMAIN_DAYS;

    /// <summary>Whether a 04:00 lies between the two times.</summary>
    public static bool IsDayChanged(DateTime before, DateTime after)
    {
        double minutes = (after - before).TotalMinutes;
        if (minutes >= CommonConstant.MINUTE_OF_DAY)
            return true;
        double sinceMidnight = before.TimeOfDay.TotalMinutes;
        const int CHANGE = SystemDefine.CHANGE_IN_THE_DATA_HOUR * CommonConstant.MINUTE_OF_HOUR;
        return minutes > (sinceMidnight < CHANGE ? CHANGE : CHANGE + CommonConstant.MINUTE_OF_DAY) - sinceMidnight;
    }
}
