namespace Orvane.Tests.Month;

public sealed class MonthTests
{
    const int WEEK = 7,
        MONTH = 30;

    /// <summary>Plays a week. ORVANE_MONTH=5 plays 30 days with the seed 5.</summary>
    [Fact]
    public void A_new_player_plays_day_after_day()
    {
        var (days, seed) = Environment.GetEnvironmentVariable("ORVANE_MONTH") is { } given ? (MONTH, int.Parse(given)) : (WEEK, 1);
        using var game = new PlayedGame("none tutorial", seed: seed) { FrameSeconds = Hands.FRAME_SECONDS };
        var random = new Random(seed);
        var diary = new Diary();
        var troubles = new Troubles(game, random, diary);
        var player = new DailyPlayer(game, new Hands(game, troubles), random, diary);
        List<Footprint> mornings = [];

        player.PlayTutorial();
        for (int day = 1; day <= days; day++)
        {
            // A restart would hide a leak, so the game stays open for half of the days in a row.
            troubles.MayKill = day <= days / 3 || day > days / 3 + (days + 1) / 2;
            diary.Write($"day {day}");
            player.BeginDay();
            var footprint = Footprint.Measure();
            diary.Write($"memory: {footprint}");
            if (!troubles.MayKill)
                mornings.Add(footprint);
            player.GoRound();
            troubles.End();
            player.Sleep(quits: troubles.MayKill && random.Next(2) == 0);
        }

        diary.Write(diary.Summary);
        Footprint.AssertSteady(mornings);
        Assert.All(Enum.GetValues<Trouble>(), trouble => Assert.Contains($"{trouble}", diary.Counts.Keys));
        Assert.All(DailyPlayer.UsualDeeds, deed => Assert.Contains(deed, diary.Counts.Keys));
    }
}

/// <summary>Writes what happens to the log, where it explains a failure, and counts it.</summary>
sealed class Diary
{
    public SortedDictionary<string, int> Counts { get; } = [];

    public string Summary => string.Join(", ", Counts.Select(count => $"{count.Key} {count.Value}"));

    public void Write(string line) =>
        Log.Info($"diary, {Time.DeviceUtcNow.ToLocalTime():MM-dd HH:mm}, {Environment.CpuUsage.TotalTime.TotalSeconds:0} s of CPU: {line}");

    public void Count(string what, object? detail = null)
    {
        Counts[what] = Counts.GetValueOrDefault(what) + 1;
        Write($"{what} {detail}");
    }
}
