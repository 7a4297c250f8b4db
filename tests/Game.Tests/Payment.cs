using Orvane.Flux;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>
/// One call that takes or gives something, and the player's way to it. <see cref="Check"/> plays it under every fault:
/// a dropped reply, a lost request, fast taps during a delay, a refusal, and a kill. See Shop/ShopPaymentTests.cs.
/// </summary>
sealed class Payment
{
    const int FAST_TAPS = 8;

    /// <summary>The path of the call.</summary>
    public required string Path { get; init; }

    /// <summary>Steps from the town to the screen on which one more tap sends the call.</summary>
    public required string Reach { get; init; }

    /// <summary>Ends that way where fixed steps can't, because it depends on what the screen shows.</summary>
    public Action<PlayedGame>? Finish { get; init; }

    /// <summary>Fast taps all count, and are sent in one call.</summary>
    public bool AddsUpTaps { get; init; }

    /// <summary>The target of the last tap.</summary>
    public required string Confirm { get; init; }

    /// <summary>Steps that wait until the success is shown.</summary>
    public required string Succeeded { get; init; }

    /// <summary>Steps that wait for the message about a refusal. The back key must lead from there to the town.</summary>
    public string Refused { get; init; } = "dialog SystemErrorDialog";

    /// <summary>What the call changes, for example <c>p => [p.Profile.Aurum, p.Gear.Weapons.Count]</c>.</summary>
    public required Func<PlayerState, long[]> Measure { get; init; }

    /// <summary>By how much one call changes each of them. Runs just before the tap, so it can read what the screen promises.</summary>
    public required Func<PlayedGame, long[]> Change { get; init; }

    public string Player { get; init; } = "middle";
    public Action<Call>? Prepare { get; init; }

    public void Check()
    {
        using var game = new PlayedGame(Player, Prepare);
        // Each case starts from the same player.
        Action<PlayedGame>[] cases = [Retry("drop"), Retry("lose"), TapFast, Refuse, Kill];
        var players = Array.ConvertAll(cases, _ => game.Player);
        foreach (var (play, player) in cases.Zip(players))
        {
            game.ChangePlayer(call => call.Player = player);
            game.Get<DialogManager>().DeleteAll();
            PlayerSetting.I.UnseenDraw.End();
            game.Get<PlayerDataAction>().GetPlayerData();
            game.Drive($"wait 0.5\nchange HomeView Freeze force\nwait 1\npane HomeTopPane\n{Reach}\nwait 0.3");
            Finish?.Invoke(game);

            long[] before = Measure(game.Player);
            int times = AddsUpTaps && play == TapFast ? FAST_TAPS : 1;
            long[] expected = play == Refuse ? before : [.. before.Zip(Change(game), (value, change) => value + change * times)];
            play(game);
            Assert.Equal(expected, Measure(game.Player));
        }
    }

    Action<PlayedGame> Retry(string fault) =>
        game => game.Drive($"server {fault} {Path} 1\ntap {Confirm}\ndialog NetworkErrorDialog\ntap yesButton\n{Succeeded}");

    /// <summary>The call waits behind a request that shows no overlay.</summary>
    void TapFast(PlayedGame game)
    {
        const int MARK = 1001;
        int calls = 0;
        var switches = game.Server.Switches;
        var delay = switches.Delay;
        switches.Delay = (milliseconds, cancel) =>
        {
            if (milliseconds == MARK)
                Interlocked.Increment(ref calls);
            return delay(milliseconds, cancel);
        };
        game.Drive($"server delay 1000 /player/info\nserver delay {MARK} {Path} 99");
        game.Get<PlayerDataAction>().GetPlayerStatus();

        var button = Finder.Find(new Word(Confirm.Trim('"'), IsQuoted: Confirm.StartsWith('"')));
        Display.Window.Input.RecordMove(Finder.Reach(button!)!.Value);
        for (int tap = 0; tap < FAST_TAPS; tap++)
        {
            Display.Window.Input.RecordButton(true);
            game.Drive("frames 2");
            Display.Window.Input.RecordButton(false);
            game.Drive("wait 0.12");
        }
        game.Drive($"{Succeeded}\nwait 2");
        switches.Faults.Clear();
        switches.Delay = delay;
        Assert.Equal(1, calls);
    }

    void Refuse(PlayedGame game)
    {
        game.Drive($"server fail {Path} 1\ntap {Confirm}\n{Refused}\nwait 1");
        for (int i = 0; i < 12 && Front.Name != "HomeTopPane"; i++)
            game.Drive("back\nwait 1.5");
        game.Drive("pane HomeTopPane 1\ntap \"編成\"\npane PartyTopPane");
    }

    /// <summary>The server has done its work, and the client dies before it has shown all of it.</summary>
    void Kill(PlayedGame game)
    {
        long[] before = Measure(game.Player);
        game.Drive($"tap {Confirm}");
        game.Until(() => !Measure(game.Player).SequenceEqual(before));
        game.Restart(isKilled: true);
    }
}
