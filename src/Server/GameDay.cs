namespace Orvane.Server;

/// <summary>The game's day, week and month, which begin at four in the morning, local time.</summary>
static class GameDay
{
    const int FIRST_HOUR = ShopConstant.REFRESH_TIME;

    /// <summary>The calendar day whose morning began the game day of this time.</summary>
    public static DateOnly Of(int unixSeconds) => DateOnly.FromDateTime(ServerClock.ToLocal(unixSeconds).AddHours(-FIRST_HOUR));

    public static bool IsSame(int one, int other) => Of(one) == Of(other);

    /// <summary>The Monday that began the week.</summary>
    public static DateOnly Week(int unixSeconds)
    {
        var day = Of(unixSeconds);
        return day.AddDays(-(((int)day.DayOfWeek + 6) % 7));
    }

    /// <summary>The day of the week, Monday being 1.</summary>
    public static Model.Master.DayOfWeek DayOfWeek(int unixSeconds) =>
        (Model.Master.DayOfWeek)(((int)Of(unixSeconds).DayOfWeek + 6) % 7 + 1);
}
