/*
 * Checks how content follows the calendar: seasons of 28 days, rows that change every 14 days at
 * four in the morning, and something open on each day. The first two tests call the date rules
 * directly; the others build the whole world anew for each day and look at which rows are running
 * at a given second.
 */
using Orvane.Content.Rows;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Tests;

public sealed class SeasonTests
{
    /// <summary>
    /// Starts lie 28 days apart: 4 March, 1 April, 29 April. The 28th of April is thus the last day
    /// of its season, and the 31st of March the last of the one before.
    /// </summary>
    [Theory]
    [InlineData("2026-04-01", "2026-04-01")]
    [InlineData("2026-04-28", "2026-04-01")]
    [InlineData("2026-04-29", "2026-04-29")]
    [InlineData("2026-03-31", "2026-03-04")]
    public void A_day_belongs_to_a_season_of_four_weeks(string day, string start) =>
        Assert.Equal(DateOnly.Parse(start), Season.StartOf(DateOnly.Parse(day)));

    /// <summary>
    /// The day turns at 04:00, not at midnight. At 00:01 on 29 April a new season has begun by
    /// date, yet the edition of 15 April still holds.
    /// </summary>
    [Theory]
    [InlineData("2026-04-14T23:59", "2026-04-01")]
    [InlineData("2026-04-15T00:01", "2026-04-01")]
    [InlineData("2026-04-15T03:59", "2026-04-01")]
    [InlineData("2026-04-15T04:01", "2026-04-15")]
    [InlineData("2026-04-29T00:01", "2026-04-15")]
    [InlineData("2026-04-29T04:01", "2026-04-29")]
    public void Rows_change_with_the_games_day(string time, string edition) =>
        Assert.Equal(DateOnly.Parse(edition), Season.EditionAt(DateTime.Parse(time)));

    [Fact]
    public void On_every_day_of_a_season_an_event_area_an_exchange_shop_and_a_gacha_are_open()
    {
        var first = new DateOnly(2026, 4, 1);
        for (int day = 0; day < Season.Days; day++)
        {
            var calendar = new Calendar(first.AddDays(day));
            var (master, server) = WorldRows.Make(calendar);
            int now = calendar.At(day, 23);
            Assert.Contains(master.Array<Area>(), row =>
                row.quest_category == QuestCategory.Event && AreaRules.IsInWindow(row.start_at, row.end_at, now)
            );
            // The start belongs to the window and the end does not, so two windows that meet never
            // overlap.
            Assert.Contains(master.Array<Model.Master.Shop>(), row =>
                row.shop_type == ShopType.Event && row.start_at <= now && now < row.end_at
            );
            Assert.Contains(server.Gachas, row => row.Gacha.StartAt <= now && now < row.Gacha.EndAt);
        }
    }

    /// <summary>The rows change twice a season. What began before them would be no news to whoever comes each day.</summary>
    [Fact]
    public void The_notices_tell_of_each_event_on_the_day_on_which_it_opens()
    {
        var first = new DateOnly(2026, 4, 1);
        // Running to Season.Days inclusive also covers the step into the next season.
        for (int day = 1; day <= Season.Days; day++)
        {
            var calendar = new Calendar(first.AddDays(day));
            int morning = (int)
                new DateTimeOffset(first.AddDays(day).ToDateTime(new TimeOnly(4, 0), DateTimeKind.Local)).ToUnixTimeSeconds();
            // Titles running one second before the change, taken from the previous day's rows.
            // Items are matched by title because both worlds are built separately; whatever is
            // left over is new this morning and must start at exactly 04:00, or it would have gone
            // unannounced while already running.
            var known = RunningAt(new Calendar(first.AddDays(day - 1)), morning - 1).Select(item => item.Title);
            Assert.All(RunningAt(calendar, morning).ExceptBy(known, item => item.Title), item =>
                Assert.Equal((item.Title, morning), (item.Title, item.StartAt))
            );
        }

        static IEnumerable<NewsItem> RunningAt(Calendar calendar, int now) =>
            WorldRows.Make(calendar).Server.News.Where(item => item.StartAt <= now && now < item.EndAt);
    }
}
