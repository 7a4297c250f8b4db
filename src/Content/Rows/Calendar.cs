using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>The moments that tables name, in Unix seconds, for the content of a day. Days are counted from the first of its season.</summary>
public sealed class Calendar(DateOnly day)
{
    /// <summary>What never ends still has an end: readers take 0 for closed or over.</summary>
    public const int AlwaysFrom = 1577836800,
        AlwaysTo = 2145916800;

    readonly DateOnly start = Season.StartOf(day);
    readonly int edition = Season.EditionOf(day).DayNumber - Season.StartOf(day).DayNumber;

    // Each event opens in the course of a season. On its first day the fair has run for some days, the suitor leaves within a day, the
    // laundry ended yesterday, and the stop is announced for next week.
    public (int From, int To) Fair => Run(-4, 10);
    public (int From, int To) FairExchange => Run(-4, 12);
    public (int From, int To) Suitor => Run(-6, 1);
    public (int From, int To) Laundry => Run(-14, -1);
    public (int From, int To) LaundryExchange => Run(-14, 1);
    public (int From, int To) Stop => Run(7, 14);

    /// <summary>The draw for paid jewels, with the ticket that it takes too.</summary>
    public (int From, int To) Seats => Run(-3, 20);

    /// <summary>Four in the morning, when the game's day begins.</summary>
    public int Morning(int days) => At(days, 4);

    public int At(int days, int hour, int minute = 0) =>
        (int)new DateTimeOffset(start.AddDays(days).ToDateTime(new TimeOnly(hour, minute), DateTimeKind.Local)).ToUnixTimeSeconds();

    /// <summary>Whether something has begun when these rows begin to count.</summary>
    public bool IsBehind(int time) => time <= Morning(edition);

    /// <summary>
    /// The mornings between which something is open that returns every season: its last run, or the next one when that was over
    /// for more than a day as these rows began to count.
    /// </summary>
    public (int From, int To) Run(int from, int to)
    {
        int next = to < edition - 1 ? Season.Days : 0;
        return (Morning(from + next), Morning(to + next));
    }
}
