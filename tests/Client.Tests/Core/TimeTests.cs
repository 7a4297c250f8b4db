/*
 * Pins the calendar and the clock of the game. The helpers in TimeUtil count a day from 04:00 to
 * 04:00, so the first hours after midnight belong to the day before. TimeManager takes a time in
 * Unix seconds through Sync and moves it on with the stage. The clock tests change state of the
 * whole process, the TZ variable and the synced time, and therefore put it back at their end.
 */
using Engine.Tests;
using DayOfWeek = Orvane.Model.Master.DayOfWeek;

namespace Orvane.Tests;

public class TimeTests
{
    static DateTime At(string text) => DateTime.Parse(text);

    [Theory]
    [InlineData("2026-01-06 03:59:59", DayOfWeek.Mon)]
    [InlineData("2026-01-06 04:00:00", DayOfWeek.Tue)]
    [InlineData("2026-01-04 03:00:00", DayOfWeek.Sat)]
    [InlineData("2026-01-05 02:00:00", DayOfWeek.Sun)]
    public void The_game_day_begins_at_four(string time, DayOfWeek day) => Assert.Equal(day, TimeUtil.GetDayOfWeek(At(time)));

    /// <summary>
    /// The close is the next 04:00 that is not yet past, so at exactly 04:00 the opening and the
    /// closing time are the same instant.
    /// </summary>
    [Theory]
    [InlineData("2026-01-07 02:00", "2026-01-06 04:00", "2026-01-07 04:00")]
    [InlineData("2026-01-07 04:00", "2026-01-07 04:00", "2026-01-07 04:00")]
    [InlineData("2026-01-07 10:30", "2026-01-07 04:00", "2026-01-08 04:00")]
    public void A_game_day_opens_and_closes(string time, string open, string close)
    {
        Assert.Equal(TimeUtil.ToUnixTime(At(open)), TimeUtil.GetDayOfWeekOpenTime(At(time)));
        Assert.Equal(TimeUtil.ToUnixTime(At(close)), TimeUtil.GetDayOfWeekCloseTime(At(time)));
    }

    /// <summary>
    /// Seen from Monday the 5th, Sunday is the 11th, six days ahead, and not yesterday.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 10:00", System.DayOfWeek.Monday, "2026-01-05 04:00")]
    [InlineData("2026-01-05 10:00", System.DayOfWeek.Sunday, "2026-01-11 04:00")]
    [InlineData("2026-01-10 10:00", System.DayOfWeek.Sunday, "2026-01-11 04:00")]
    public void The_nearest_weekday_is_today_or_up_to_six_days_ahead(string now, System.DayOfWeek want, string expected) =>
        Assert.Equal(TimeUtil.ToUnixTime(At(expected)), TimeUtil.GetNearestDayOfWeek(At(now), want));

    /// <summary>
    /// The boundary itself is no change yet: 04:00:00 gives false and 04:00:01 gives true. A second
    /// time that lies before the first gives false too, even days earlier.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 03:00", "2026-01-05 04:00:00", false)]
    [InlineData("2026-01-05 03:00", "2026-01-05 04:00:01", true)]
    [InlineData("2026-01-05 10:00", "2026-01-06 03:59", false)]
    [InlineData("2026-01-05 10:00", "2026-01-06 04:01", true)]
    [InlineData("2026-01-05 10:00", "2026-01-01 10:00", false)]
    public void A_day_change_lies_between_two_times(string before, string after, bool changed) =>
        Assert.Equal(changed, TimeUtil.IsDayChanged(At(before), At(after)));

    [Theory]
    [InlineData("Europe/Berlin", "2026-07-01T10:00:00Z", 12)]
    [InlineData("Europe/London", "2026-01-15T10:00:00Z", 10)]
    [InlineData("Europe/Berlin", "2026-10-25T00:30:00Z", 2)] // the hour that comes twice
    [InlineData("Europe/Berlin", "2026-10-25T01:30:00Z", 2)]
    [InlineData("Europe/Berlin", "2026-03-29T01:00:00Z", 3)] // summer time begins between the reply and now
    public void The_clock_uses_the_offset_of_its_own_instant(string zone, string utc, int hour)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows doesn't read TZ.");
        using var stage = new Stage();
        string? before = Environment.GetEnvironmentVariable("TZ");
        UseZone(zone);
        try
        {
            long instant = DateTimeOffset.Parse(utc).ToUnixTimeSeconds();
            TimeManager.Sync(instant - 1);
            // Starting one second early and advancing 1.5 ends half a second past the instant, so
            // small errors in the frame times can't move the whole second.
            stage.Advance(1.5f);
            Assert.Equal((hour, instant), (TimeManager.Now.Hour, TimeManager.ClientTimeStamp));
        }
        finally
        {
            UseZone(before);
            TimeManager.ResetTimeWarp();
        }
    }

    static void UseZone(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // TimeZoneInfo keeps the local zone once it is read; without this the new TZ would have no
        // effect.
        TimeZoneInfo.ClearCachedData();
    }

    [Fact]
    public void After_a_reply_the_device_clock_no_longer_matters()
    {
        using var stage = new Stage();
        TimeManager.Sync(1_800_000_000);
        stage.Advance(10);
        Assert.Equal(1_800_000_010, TimeManager.ClientTimeStamp);
        // Both ends belong to the span: one that begins and ends in this very second is in time,
        // one that ended a second ago is not.
        Assert.True(TimeManager.InTime(1_800_000_010, 1_800_000_010));
        Assert.False(TimeManager.InTime(0, 1_800_000_009));
        TimeManager.ResetTimeWarp();
    }
}
