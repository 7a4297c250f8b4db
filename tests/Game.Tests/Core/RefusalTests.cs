using Orvane.Model.Api;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>A pane or dialog whose data the server refuses shows the error, returns to where it was opened, and works the next time.</summary>
public sealed class RefusalTests
{
    /// <summary>The steps to a screen, the touch that opens the next one, that one's request, and how it shows when it has started.</summary>
    static readonly (string Road, string Touch, string Path, string Started)[] cases =
    [
        ("", "\"ミッション\"", ApiPath.MISSION_LIST, "dialog MissionTopDialog"),
        ("", "\"プレゼント\"", ApiPath.PRESENT_BOX_LIST, "pane HomePresentPane"),
        ("tap \"メニュー\"\npane HomeMenuPane", "styleEpisodeButton", ApiPath.PLAYER_STYLE_EPISODE_LIST, "pane StyleListEpisodePane"),
        ("tap \"鍛冶屋\"\npane SmithTopPane", "strengThenButton", ApiPath.PLAYER_WEAPON_LIST, "pane SmithEquipmentSelectPane"),
        ("pane SmithTopPane", "sellButton", ApiPath.PLAYER_ARMOR_LIST, "pane SmithSellEquipmentSelectPane"),
        ("pane SmithTopPane", "materialComposeButton", ApiPath.PLAYER_ITEM_LIST, "pane SmithCompositionTopSelectPane"),
    ];

    [Fact]
    public void An_unreadable_reply_leads_to_the_title_and_opens_nothing()
    {
        using var game = new PlayedGame();
        game.Drive(
            """
            tap "メニュー"
            pane HomeMenuPane
            server garble /player/detail 1
            tap playerInfoButton
            dialog SystemErrorDialog
            unseen PlayerInfoDialog
            tap okButton
            pane GameStartPane
            """
        );
    }

    [Fact]
    public void A_refused_screen_returns_to_its_opener_and_starts_the_next_time()
    {
        using var game = new PlayedGame("middle");
        foreach (var (road, touch, path, started) in cases)
        {
            game.Drive($"{road}\nwait 1");
            string opener = Front.Name;
            game.Drive(
                $"""
                server fail {path} 1 4000
                tap {touch}
                dialog SystemErrorDialog
                see "エラーコード：4000"
                tap okButton
                pane {opener}
                tap {touch}
                {started}
                back
                pane {opener}
                """
            );
            if (opener == "HomeMenuPane")
                game.Drive("wait 0.2\nback\npane HomeTopPane");
        }
    }

    [Fact]
    public void A_pane_with_two_refused_requests_goes_back_only_once()
    {
        using var game = new PlayedGame("middle");
        game.Drive(
            """
            tap "鍛冶屋"
            pane SmithTopPane
            server fail /player/weapon/list 1 4000
            server fail /player/armor/list 1 4000
            tap strengThenButton
            dialog SystemErrorDialog
            """
        );
        while (Front.Dialog != null)
            game.Drive("tap okButton\nwait 2");
        Assert.Equal("SmithTopPane", Front.Name);
    }
}
