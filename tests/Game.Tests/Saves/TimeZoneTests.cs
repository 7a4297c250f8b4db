namespace Orvane.Tests;

public sealed class TimeZoneTests : IDisposable
{
    const string VISIT = "tap gameStartButton\nview HomeView\nwait 5";

    readonly string? own = Environment.GetEnvironmentVariable("TZ");

    public void Dispose() => TravelTo(own);

    static void TravelTo(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>The running game keeps its zone; the next start takes the new one. There it may be a day earlier or later.</summary>
    [Theory]
    [InlineData("Asia/Tokyo", "America/Los_Angeles", 0), InlineData("America/Los_Angeles", "Asia/Tokyo", 1)]
    public void A_traveller_gets_each_day_once(string from, string to, int newDays)
    {
        TravelTo(from);
        using var game = new PlayedGame("middle login-bonus at-title");
        game.Drive("enter\nbonuses\nback\nwait 2\nwander 200");
        // Random play may have passed a day's end far from the town. At noon the two zones are on different days.
        game.Drive($"clock +{(36 - TimeManager.Now.Hour) % 24}h\nrestart\n{VISIT}");
        var before = game.Player;
        game.Restart(_ => TravelTo(to));
        game.Drive(VISIT);
        var after = game.Player;

        Assert.Equal(before.Logins.LastDay + newDays, after.Logins.LastDay);
        Assert.All(before.Logins.Days, bonus => Assert.InRange(after.Logins.Days[bonus.Key], bonus.Value, bonus.Value + newDays));
        Assert.InRange(after.Profile.Stamina, before.Profile.Stamina, before.Profile.Stamina + 1);
        game.Drive("wander 600");
    }
}
