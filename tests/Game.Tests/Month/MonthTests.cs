using Engine.Tests;
using Orvane.Game;

namespace Orvane.Tests.Month;

public sealed class MonthTests
{
    const int WEEK = 7,
        MONTH = 30;

    static readonly string? monthSeed = Environment.GetEnvironmentVariable("ORVANE_MONTH");
    static readonly int days = monthSeed == null ? WEEK : MONTH;

    /// <summary>
    /// A restart would hide a leak, so one process plays these days in a row. On the first it compiles its code, and on the others
    /// its memory is measured.
    /// </summary>
    static readonly int firstOpenDay = days / 3,
        lastOpenDay = firstOpenDay + (days + 1) / 2;

    /// <summary>The week leaves out the one kill whose outcome the seed doesn't decide.</summary>
    static readonly Moment[] moments = [.. Enum.GetValues<Moment>().Where(moment => days == MONTH || moment != Moment.AnyInstant)];

    /// <summary>Plays a week, in one child process after another. ORVANE_MONTH=5 plays 30 days with the seed 5.</summary>
    [Fact, Trait("Job", "month")]
    public void A_new_player_plays_day_after_day()
    {
        if (OwnProcess.Folder is { } given)
        {
            PlayUntilTheGameEnds(given);
            return;
        }
        using var folder = new TestFolder();
        Editions.Prepare(folder.File("published"));
        var diary = new Diary();
        diary.Save(folder.Path);
        for (int starts = 1; diary.Day <= days; starts++)
        {
            var (code, report) = OwnProcess.Run(folder.Path);
            diary = Diary.Load(folder.Path);
            Assert.True(diary.Starts == starts && code == (diary.IsKilled ? OwnProcess.Killed : 0), $"exit code {code}\n{report}");
        }

        Log.Info($"{days} days in {diary.Starts} processes: {diary.Summary}");
        Footprint.AssertSteady(diary.Mornings);
        Footprint.AssertTutorialFreed(diary.AfterTutorial, diary.Mornings[0]);
        Assert.All(Enum.GetValues<Trouble>(), trouble => Assert.Contains($"{trouble}", diary.Counts.Keys));
        Assert.All(moments, moment => Assert.NotEqual(0, diary.Kills(moment)));
        Assert.All(DailyPlayer.UsualDeeds, deed => Assert.Contains(deed, diary.Counts.Keys));
    }

    /// <summary>Goes on where the diary ends, until the game is killed, the player quits, or the last day is over.</summary>
    static void PlayUntilTheGameEnds(string folder)
    {
        var diary = Diary.Load(folder);
        var random = new Random(int.Parse(monthSeed ?? "3") * 1000 + ++diary.Starts);
        var editions = new Editions(Path.Combine(folder, "published"));
        var scripted = new ScriptedGame(new HeadlessWindow(), Path.Combine(folder, "data"), random.Next())
        {
            Published = editions.Folder,
            FrameSeconds = Hands.FRAME_SECONDS,
        };
        using var game = new PlayedGame(scripted);
        Time.ManualStart = diary.NextStart;
        scripted.Start();
        var killer = new Killer(scripted, moments, random, diary, folder);
        killer.AssertNothingWasLost();
        var troubles = new Troubles(game, killer, editions, random, diary);
        var player = new DailyPlayer(game, new Hands(game, troubles), editions, random, diary);
        game.Drive("view TitleTopView");

        if (diary.Day == 0)
        {
            player.PlayTutorial(killer);
            diary.AfterTutorial = Footprint.Measure();
            diary.Write($"memory: {diary.AfterTutorial}");
            diary.TurnPage();
        }
        for (bool quits = false; !quits && diary.Day <= days; diary.TurnPage())
        {
            troubles.MayKill = diary.Day < firstOpenDay || diary.Day > lastOpenDay;
            diary.Write($"day {diary.Day}");
            // Chance may have left out a kind of kill.
            if (diary.Day == days && moments.Any(moment => diary.Kills(moment) == 0))
                killer.Arm();
            player.BeginDay();
            if (!troubles.MayKill && diary.Day > firstOpenDay)
            {
                diary.Mornings.Add(Footprint.Measure());
                diary.Write($"memory: {diary.Mornings[^1]}");
            }
            player.GoRound();
            troubles.End();
            player.Sleep();
            quits = troubles.MayKill && random.Next(2) == 0;
        }
        killer.Quit();
    }
}
