namespace Orvane.Model;

/// <summary>The daily shop draws new goods at fixed hours, in the players' local time.</summary>
public static class DailyLineup
{
    /// <summary>When the goods that are due now were drawn.</summary>
    public static DateTime Since(DateTime now) => Changes(now.Date.AddDays(-1)).Last(change => change <= now);

    public static DateTime Until(DateTime now) => Changes(now.Date).First(change => change > now);

    /// <summary>Of this day and the next.</summary>
    static IEnumerable<DateTime> Changes(DateTime day) =>
        new[] { day, day.AddDays(1) }.SelectMany(one => ShopConstant.DAILY_REFRESH_TIME.Select(hour => one.AddHours(hour)));
}
