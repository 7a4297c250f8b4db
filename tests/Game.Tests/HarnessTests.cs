/*
 * Tests the script language and the PlayedGame that the other tests are built on. Some tests run
 * steps that have to fail and check the message through FailureOf; others check that a restart, a
 * server delay or a kind of player does what its name promises. A fault here would let other tests
 * pass or fail for the wrong reason.
 */
using Orvane.UI;
using Xunit.Sdk;

namespace Orvane.Tests;

/// <summary>The tools that other tests rely on fail when they should, and keep their promises.</summary>
public sealed class HarnessTests
{
    /// <summary>
    /// Fails by itself when the steps succeed or throw another type of exception, so a caller only
    /// has to check the text.
    /// </summary>
    static string FailureOf(PlayedGame game, string steps) => Assert.Throws<FailException>(() => game.Drive(steps)).Message;

    [Fact]
    public void A_handler_that_throws_fails_the_script_unless_it_was_announced()
    {
        using var game = new PlayedGame();
        game.Drive("open OKDialog\ndialog OKDialog");
        Play.Finder.Find(new("okButton", false))!.Need<StandardButton>().OnClick(() => throw new InvalidOperationException("broken"));

        Assert.Contains("broken", FailureOf(game, "tap okButton"));
        // The error has to be announced before the tap that causes it.
        game.Drive("expect \"broken\"\nwait 1\ntap okButton");
        // An announced error that never comes is a failure too.
        Assert.Contains("not logged: never", FailureOf(game, "expect \"never\""));
    }

    [Fact]
    public void A_failure_begins_with_the_error_that_the_player_sees()
    {
        using var game = new PlayedGame();
        game.Drive("open SystemErrorDialog\ndialog SystemErrorDialog");
        // The visible error stands before the step that failed, since it is often the cause.
        Assert.Contains("an error is shown: エラーが発生しました。\n  se_never does not play", FailureOf(game, "hear se_never 0.5"));
    }

    [Fact]
    public void The_servers_state_is_compared_with_values_and_with_what_was_remembered()
    {
        using var game = new PlayedGame("middle", call => call.Player.Profile.Aurum = 700);
        game.Drive(
            """
            remember aurum profile.aurum
            server set profile.aurum 450
            state profile.aurum = $aurum-250
            state profile.aurum < $aurum
            state parties.parties[party_number=2].name = "パーティ2"
            state parties.parties[99] = none
            state gear.weapons.count > 5
            """
        );
        // 700 was remembered and 450 set, so equality must fail; the failed step leaves the
        // server's value alone.
        Assert.Contains("the server has 450", FailureOf(game, "state profile.aurum = $aurum 1"));
        Assert.Equal(450, game.Player.Profile.Aurum);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_restart_keeps_what_was_saved_and_the_clock(bool isKilled)
    {
        using var game = new PlayedGame("new help-unseen day=2026-04-01");
        game.Drive("clock +2d\nserver set profile.nick_name ナツ\nwait 5");
        new HelpSetting { DisplayedHelpIds = [7] }.Save();
        // Id 7 was saved, while 8 is only in memory. After the restart 7 alone may be left.
        PlayerSetting.I.HelpSetting.DisplayedHelpIds.Add(8);
        int before = game.Server.Clock.Now;

        game.Restart(isKilled);

        Assert.Equal([7], PlayerSetting.I.HelpSetting.DisplayedHelpIds);
        Assert.Equal("ナツ", game.Text("playerName"));
        // The server's clock runs on by at least a second and doesn't fall back to the starting
        // day.
        Assert.InRange(game.Server.Clock.Now - before, 1, 60);
        // April 1 and the two days added by the script make April 3.
        Assert.Equal(new DateTime(2026, 4, 3), TimeManager.Now.Date);
    }

    [Fact]
    public void A_delay_of_the_server_lasts_in_game_time()
    {
        using var game = new PlayedGame();
        double start = Time.Real;
        game.Drive("server delay 20000 /party/summary\ntap \"編成\"\npane PartyTopPane");
        // The delay of 20,000 is in milliseconds, so 20 seconds must pass; up to 3 more are
        // allowed for reaching the pane.
        Assert.InRange(Time.Real - start, 20, 23);
    }

    [Theory, InlineData("new", false), InlineData("rich", true)]
    public void Features_are_unlocked_as_far_as_the_player_has_come(string player, bool isOpen)
    {
        using var game = new PlayedGame(player);
        // The blacksmith stands for the other features: locked for a beginner, open for a rich
        // player.
        Assert.Equal(isOpen, PlayerSetting.I.UnlockSetting.BlacksmithUnlockEffect);
    }
}
