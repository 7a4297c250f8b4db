using System.Numerics;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;

namespace Orvane.Tests;

public sealed class ViewChangeTests
{
    [Fact]
    public void Back_key_and_home_tab_lead_to_the_town_under_the_overlay_of_the_view_that_is_left()
    {
        using var game = new PlayedGame("rich");
        foreach (string way in new[] { "back", "tap SlideUpButton\ntap \"ホーム\"" })
        {
            game.Drive($"open QuestView\nview QuestView\nwait 1\n{way}\nsee DiamondLoadingView\npane HomeTopPane");
            game.Drive($"tap \"編成\"\npane PartyTopPane\n{way}\nsee FreezeLoadingView\npane HomeTopPane");
        }
    }

    [Fact]
    public void A_change_to_the_current_view_leaves_its_initial_pane_running()
    {
        using var game = new PlayedGame("rich");
        game.Drive("tap \"鍛冶屋\"\npane SmithTopPane");
        foreach (int frames in new[] { 0, 1, 2, 3 })
            game.Drive(
                $"""
                tap sellButton
                pane SmithSellEquipmentSelectPane
                change SmithView
                frames {frames}
                change SmithView
                pane SmithTopPane 5
                """
            );
    }

    [Fact]
    public void A_fatal_error_leads_to_the_title_from_any_moment_of_a_change()
    {
        using var game = new PlayedGame();
        foreach (int frames in new[] { 0, 1, 3, 6, 12, 30, 36, 42 })
        {
            game.Drive(
                $"""
                open TitleTopView
                pane GameStartPane
                change HomeView Rhombus
                frames {frames}
                fatal "幕が落ちました。"
                dialog SystemErrorDialog
                back
                wait 3
                pane GameStartPane 0
                """
            );
            Assert.Null(game.Get<DialogManager>().CurrentDialog);
            Assert.False(ErrorManager.ErrorOccurred);
        }
    }

    [Fact]
    public void What_a_screen_asks_for_behind_a_fatal_error_is_aborted()
    {
        using var game = new PlayedGame();
        game.Drive("fatal \"幕が落ちました。\"\ndialog SystemErrorDialog");
        var outcomes = new List<string>();

        game.Get<Flux.PlayerDataAction>().GetItems().OnSuccess(_ => outcomes.Add("success")).OnAborted(() => outcomes.Add("aborted"));
        game.Drive("back\npane GameStartPane");

        Assert.Equal(["aborted"], outcomes);
    }

    /// <summary>Its answer would find nobody: the presents would have come, but neither the result nor the new equipment be shown.</summary>
    [Fact]
    public void A_click_asks_for_nothing_any_more_on_a_screen_that_is_being_left()
    {
        using var game = new PlayedGame();
        void Open() => game.Drive("tap \"プレゼント\"\npane HomePresentPane\nwait 0.5");
        Vector2 Place() => game.Find<PresentItem>().receiveBtn.Rect.ToScreen()!.Value;

        Open();
        var input = Display.Window.Input;
        input.RecordMove(Place());
        input.RecordButton(true);
        game.Drive("frames 3");
        input.RecordKey(Key.Escape, true);
        game.Drive("frames 1");
        input.RecordKey(Key.Escape, false);
        input.RecordButton(false);
        game.Drive("pane HomeTopPane");

        Open();
        game.Drive("tap SlideUpButton\nwait 0.5\ntap \"編成\"\nframes 6");
        game.Drive($"press {Place().X:0} {Place().Y:0}\npane PartyTopPane");
        Assert.All(game.Player.Presents.Boxes, box => Assert.Null(box.OpenedAt));
    }

    /// <summary>The tapped tab's view came after the town, which was left before it had shown the bonuses that it had been given.</summary>
    [Theory, InlineData("press 65 52", "LoginBonusDialog"), InlineData("back", "GachaTopPane")]
    public void A_tab_that_was_tapped_leads_to_no_second_screen(string next, string screen)
    {
        using var game = new PlayedGame("middle login-bonus day=2026-04-07");
        game.Drive("bonuses\ntap \"道場\"\nview DojoView\nwait 1\ntap SlideUpButton\nwait 1\nclock +1d");
        int day = game.Player.Logins.LastDay;
        game.Drive($"press 537 52\nframes 3\n{next}\nwait 3");
        Assert.Equal(screen, Front.Name);
        Assert.Equal(screen == "LoginBonusDialog", game.Player.Logins.LastDay > day);
    }

    /// <summary>They go aside with the first tap, and only a pane that opens brought them back.</summary>
    [Fact]
    public void The_town_keeps_its_buttons_when_its_tab_is_tapped_right_after_another()
    {
        using var game = new PlayedGame("middle");
        game.Drive("press 183 52\nframes 3\npress 65 52\nwait 1\ntap \"メニュー\"\npane HomeMenuPane");
    }
}
