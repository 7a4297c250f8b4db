namespace Orvane.Model.ServerData;

/// <summary>
/// Events return with each season of four weeks. Its rows are made for the first two weeks and anew for the last two, since a row
/// holds one period, and an event's next one may lie in the same season as its last.
/// </summary>
public static class Season
{
    public const int Days = 28,
        EditionDays = Days / 2;

    static readonly DateOnly aStart = new(2026, 4, 1);

    /// <summary>The game's day at a local time. It begins at four in the morning, and what is open changes with it.</summary>
    public static DateOnly DayAt(DateTime time) => DateOnly.FromDateTime(time.AddHours(-ShopConstant.REFRESH_TIME));

    /// <summary>The first day for which the rows were made that players have at a local time.</summary>
    public static DateOnly EditionAt(DateTime time) => EditionOf(DayAt(time));

    /// <summary>The first day of the season in which this day lies.</summary>
    public static DateOnly StartOf(DateOnly day) => FirstOf(day, Days);

    /// <summary>The first day for which the rows of this day were made.</summary>
    public static DateOnly EditionOf(DateOnly day) => FirstOf(day, EditionDays);

    /// <summary>
    /// Whether two times that name a run of an event, both its start or both its end, name the same one. They differ by hours between time
    /// zones; those of another run are a season away.
    /// </summary>
    public static bool IsSameRun(int time, int other) => Math.Abs((long)time - other) < EditionDays * 24 * 60 * 60;

    static DateOnly FirstOf(DateOnly day, int length) => day.AddDays(-(((day.DayNumber - aStart.DayNumber) % length + length) % length));
}
