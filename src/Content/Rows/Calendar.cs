namespace Orvane.Content.Rows;

/// <summary>The day for which content is made, and the moments that tables name, in Unix seconds.</summary>
public sealed class Calendar(DateOnly today)
{
    /// <summary>What never ends still has an end: readers take 0 for closed or over.</summary>
    public const int AlwaysFrom = 1577836800,
        AlwaysTo = 2145916800;

    public const int SeasonDays = 28;

    static readonly DateOnly aSeasonStart = new(2026, 4, 1);

    /// <summary>The first day of the season in which this day lies. Content is made for that day, so that announced events do arrive.</summary>
    public static DateOnly SeasonStart(DateOnly day) =>
        day.AddDays(-(((day.DayNumber - aSeasonStart.DayNumber) % SeasonDays + SeasonDays) % SeasonDays));

    /// <summary>Four in the morning, when the game's day begins, so many days from today.</summary>
    public int Morning(int days) => At(days, 4);

    public int At(int days, int hour, int minute = 0) =>
        (int)new DateTimeOffset(today.AddDays(days).ToDateTime(new TimeOnly(hour, minute), DateTimeKind.Local)).ToUnixTimeSeconds();
}
