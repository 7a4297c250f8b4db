using Orvane.Model.ServerData;

namespace Orvane.Server;

/// <summary>The game's day, week and month, which begin at four in the morning, local time.</summary>
static class GameDay
{
    /// <summary>The calendar day whose morning began the game day of this time.</summary>
    public static DateOnly Of(int unixSeconds) => Season.DayAt(ServerClock.ToLocal(unixSeconds));

    /// <summary>Whether the day of a stored time goes on. One that lies ahead does: the clock was set back since.</summary>
    public static bool GoesOn(int storedAt, int now) => Of(storedAt) >= Of(now);

    /// <summary>The Monday that began the week.</summary>
    public static DateOnly Week(int unixSeconds) => Monday(Of(unixSeconds));

    public static DateOnly Monday(DateOnly day) => day.AddDays(-(((int)day.DayOfWeek + 6) % 7));

    /// <summary>The day of the week, Monday being 1.</summary>
    public static Model.Master.DayOfWeek DayOfWeek(int unixSeconds) =>
        (Model.Master.DayOfWeek)(((int)Of(unixSeconds).DayOfWeek + 6) % 7 + 1);

    /// <summary>When this game day begins, in Unix seconds.</summary>
    public static int StartOf(DateOnly day) =>
        (int)new DateTimeOffset(day.ToDateTime(new TimeOnly(ShopConstant.REFRESH_TIME, 0), DateTimeKind.Local)).ToUnixTimeSeconds();
}
