using System.Diagnostics;
using System.Text.Json;
using Orvane.Game;
using Orvane.Play;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Tests.Month;

/// <summary>When the process is killed.</summary>
enum Moment
{
    /// <summary>The server has a request that pays or receives, and has not worked on it.</summary>
    Request,

    /// <summary>The server has saved its work, and the client has not seen the reply.</summary>
    Reply,

    /// <summary>In a battle, a story or a draw.</summary>
    Show,

    /// <summary>After one of the next frames.</summary>
    Frame,

    /// <summary>By a timer, some milliseconds into such a request, while all threads run on.</summary>
    AnyInstant,
}

/// <summary>Ends this process with SIGKILL, at each kind of moment in turn. The game gets no notice; only the diary is saved.</summary>
sealed class Killer
{
    const int LATEST_FRAME = 15,
        LATEST_FRAME_OF_A_SHOW = 60,
        LATEST_MICROSECOND = 15_000;

    /// <summary>By these delays the killer knows its request. The first is over at once, the second with the next frame.</summary>
    const int PASSED_ON = 0,
        HELD_BACK = 1;

    static readonly TimeSpan untilNextStart = TimeSpan.FromMinutes(1);

    readonly ScriptedGame game;
    readonly Moment[] moments;
    readonly Random random;
    readonly Diary diary;
    readonly string folder;
    Moment? armed;
    int framesLeft;
    bool awaitsRequest;
    volatile bool hasRequest;
    Thread? timer;

    public Killer(ScriptedGame game, Moment[] moments, Random random, Diary diary, string folder)
    {
        (this.game, this.moments, this.random, this.diary, this.folder) = (game, moments, random, diary, folder);
        game.FrameEnded += AfterFrame;
        var delay = game.Server.Switches.Delay;
        game.Server.Switches.Delay = (milliseconds, aborted) =>
        {
            if (milliseconds is PASSED_ON or HELD_BACK)
                hasRequest = true;
            return delay(milliseconds, aborted);
        };
    }

    /// <summary>A kill is about to strike, and no other trouble should get in its way.</summary>
    public bool IsNear => armed == Moment.Frame || awaitsRequest;

    static bool IsInShow => Hands.Frontmost is Battle.BattleTopView or Storyloom.StoryloomView or Gacha.GachaAnimationPane;

    /// <summary>Takes the kind of moment that has struck least often.</summary>
    public void Arm()
    {
        if (armed != null)
            return;
        var moment = moments.MinBy(diary.Kills);
        Arm(moment, random.Next(1, moment == Moment.Show ? LATEST_FRAME_OF_A_SHOW : LATEST_FRAME));
    }

    public void Arm(Moment moment, int frames) => (armed, framesLeft) = (moment, frames);

    /// <summary>A kill that is meant for a request takes the next one.</summary>
    public void BeforePaying()
    {
        if (armed is null or Moment.Show or Moment.Frame || awaitsRequest)
            return;
        (awaitsRequest, hasRequest) = (true, false);
        game.Server.Switches.Faults.Add(new Fault("*", FaultKind.Delay, Number: armed == Moment.Reply ? PASSED_ON : HELD_BACK));
    }

    public void Disarm()
    {
        timer?.Join();
        (armed, awaitsRequest) = (null, false);
    }

    /// <summary>At the start: the server holds the player exactly as the last process had stored it.</summary>
    public void AssertNothingWasLost()
    {
        game.Server.Switches.LatestAccount = diary.Account;
        if (diary.Player != null)
            Assert.Equal(diary.Player, StoredPlayer());
    }

    /// <summary>Ends the game as closing its window does.</summary>
    public void Quit()
    {
        game.AwaitBackgroundWork();
        SaveDiary(isKilled: false, StoredPlayer());
        game.Stop(isKilled: false);
    }

    void AfterFrame()
    {
        if (armed is not { } moment || timer != null)
            return;
        game.AwaitBackgroundWork();
        bool isDue = moment switch
        {
            Moment.Frame => --framesLeft == 0,
            Moment.Show => IsInShow && --framesLeft == 0,
            _ => awaitsRequest && hasRequest,
        };
        if (!isDue)
            return;
        Assert.Null(game.Log.TakeUnannounced());
        diary.CountKill(moment, Front.Name);
        SaveDiary(isKilled: true, moment == Moment.AnyInstant ? null : StoredPlayer());
        var wait = TimeSpan.FromMicroseconds(moment == Moment.AnyInstant ? random.Next(LATEST_MICROSECOND) : 0);
        timer = new Thread(() => KillAfter(wait));
        timer.Start();
        if (moment != Moment.AnyInstant)
            timer.Join();
    }

    static void KillAfter(TimeSpan wait)
    {
        var process = Process.GetCurrentProcess();
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < wait; )
            Thread.SpinWait(10);
        process.Kill();
        Thread.Sleep(Timeout.Infinite);
    }

    string StoredPlayer() => JsonSerializer.Serialize(game.Player, PlayerContext.Default.PlayerState);

    void SaveDiary(bool isKilled, string? player)
    {
        diary.IsKilled = isKilled;
        diary.Account = game.Server.Switches.LatestAccount;
        diary.Player = player;
        diary.NextStart = Time.DeviceUtcNow + untilNextStart;
        diary.Save(folder);
    }
}
