/*
 * Checks the mission dialog against the server's mission board: what can be received, which
 * missions are offered, and which tabs and badges show. The tests prepare a player through the
 * PlayedGame callback, often by recording deeds, then open the dialog with the OPEN script. They
 * compare its widgets and the client's NotifyStore with the server's state, which ChangePlayer
 * also lends them for reading.
 */
using Orvane.Flux;
using Orvane.Home;
using Orvane.Model.ServerData;
using Orvane.Server.Missions;

namespace Orvane.Tests;

public sealed class MissionTests
{
    const int CAP = 99_999_999;
    const string OPEN = "tap \"ミッション\"\ndialog MissionTopDialog";

    [Theory]
    [InlineData("", "allGetButton", 1000, 2000)]
    [InlineData("", "receiveButton", 1000)]
    [InlineData("tap \"イベント\"\ntap \"夜祭り・毎日\"", "receiveButton", 2000)]
    public void A_reward_without_room_waits_for_a_yes(string toTab, string button, params int[] aurum)
    {
        // One Aurum below the limit, so even the smallest reward overflows. The button for all
        // lists every amount concerned, the single button its own.
        using var game = new PlayedGame("new day=2026-04-01", call => call.Player.Profile.Aurum = CAP - 1);
        game.Drive($"{OPEN}\n{toTab}\ntap {button}\ndialog MissionRewardOverflowDialog\nwait 0.2");
        var full = game.Find<MissionRewardOverflowDialog>().AllInChildren<UI.ItemThumbnail>();
        Assert.Equal(aurum, full.Select(thumbnail => thumbnail.Detail!.ItemQuantity));
        // Cancelling must leave the mission unreceived. After the yes the balance stops at the
        // limit and the receipt counts as one, although most of the reward found no room.
        game.Drive(
            $"""
            tap cancelButton
            dialog MissionTopDialog
            state missions.received.count = 0
            tap receiveButton
            tap confirmButton
            dialog ReceiveResultSingleDialog
            state profile.aurum = {CAP}
            state missions.received.count = 1
            back
            unseen receiveButton
            """
        );
    }

    [Theory]
    [InlineData(0, Deed.Enhancement, Deed.Training, Deed.Expedition, Deed.Purchase, Deed.EventPoint)]
    [InlineData(100101061, Deed.Enhancement, Deed.Training, Deed.Expedition, Deed.EventPoint)]
    [InlineData(100102061, Deed.Enhancement)]
    [InlineData(100103061)]
    public void Missions_ask_only_for_what_the_player_has_reached(int lastQuest, params Deed[] locked)
    {
        using var game = new PlayedGame("new", call =>
        {
            // 0 stands for a player who has cleared nothing.
            if (lastQuest > 0)
                call.Clear(lastQuest);
        });
        Deed[] asked = [];
        // Changes nothing; the callback is used here to get a call with which the board can be
        // read.
        game.ChangePlayer(call => asked = [.. MissionBoard.All(call).Select(mission => mission.Goal.Deed).Distinct()]);
        Deed[] later = [Deed.Enhancement, Deed.Training, Deed.Expedition, Deed.Purchase, Deed.EventPoint];
        // Both sides keep the order of the array above, so the lists can be compared directly.
        // After 100102061 just Enhancement is locked, and the other four must be asked for.
        Assert.Equal(later.Except(locked), later.Intersect(asked));
    }

    [Fact]
    public void Badges_follow_the_server_also_where_receipts_complete_other_missions()
    {
        using var game = new PlayedGame("new day=2026-04-01", call =>
        {
            call.Clear(100101061);
            call.Did(Deed.QuestClear, times: 5);
            call.Did(Deed.EnemyDefeat, times: 30);
            call.Did(Deed.Purchase);
        });
        game.Drive(OPEN);
        var dialog = game.Find<MissionTopDialog>();
        Assert.Equal([false, false, true, true], dialog.tabBadges.Select(badge => badge.ActiveSelf));

        // The last of six daily missions completes a seventh.
        game.Drive("tap receiveButton\ndialog ReceiveResultSingleDialog\nback\ndialog MissionTopDialog\nsee receiveButton");
        // All at once takes it with the others.
        game.Drive("tap allGetButton\ndialog ReceiveResultMultiJewelDialog\nback\ndialog MissionTopDialog\nunseen receiveButton");
        Assert.DoesNotContain(true, dialog.tabBadges.Select(badge => badge.ActiveSelf));
        // The server's own count has to be 0 as well, or the badges would merely agree with an
        // outdated client.
        game.ChangePlayer(call => Assert.Equal(0, MissionCalls.Notify(call).Count));
        game.Drive("tap closeButton\nwait 1");
        Assert.Equal(0, game.Get<NotifyStore>().MissionNotifyCount.Value);
    }

    [Fact]
    public void Equipment_without_room_goes_to_the_present_box_and_onto_its_badge()
    {
        using var game = new PlayedGame("new day=2026-04-01", call =>
        {
            // Shrinks the bag to what it holds, so the next armour has no room.
            call.Player.Gear.ArmorBagSize = call.Player.Gear.Armors.Count;
            call.Did(Deed.BattleWin, times: 30);
        });
        var badge = game.Get<NotifyStore>().PresentNotifyCount;
        int presents = badge.Value;
        game.Drive($"{OPEN}\ntap \"イベント\"\ntap \"胡蝶の処方箋\"\ntap allGetButton\ntap confirmButton\ntap okButton\ntap closeButton");
        Assert.Equal(presents + 1, game.Player.Presents.Boxes.Count);
        // The first check reads the server's box and this one the client's badge, which has to
        // rise without a reload by the test.
        Assert.Equal(presents + 1, badge.Value);
    }

    [Fact]
    public void One_to_four_events_each_have_their_arrangement()
    {
        using var game = new PlayedGame("new day=2026-04-01");
        // The shifts add up: from 1 April the rounds fall on 30 March, 31 March, 2 April and 12
        // April. With 0 tabs a single event is left and is shown without a tab.
        foreach (var (shift, tabs) in new[] { ("-2d", 4), ("+1d", 3), ("+2d", 2), ("+10d", 0) })
        {
            game.Drive($"clock {shift}\n{OPEN}\ntap \"イベント\"\nwait 0.2");
            var events = game.Find<MissionEventTabContainer>();
            var layouts = events.AllInChildren<MissionEventLayout>();
            Assert.Equal(tabs, layouts.Count);
            Assert.Equal(tabs == 0 ? "胡蝶の処方箋" : "夜祭り", events.captionNameText.Value);
            // Just the first tab may be switched on; without tabs both sides are empty and the
            // check still holds.
            Assert.Equal(layouts.Take(1), layouts.Where(layout => layout.tab.isToggleOn));
            Assert.Equal(tabs != 0, events.openPeriod.GameObject.ActiveSelf);
            Assert.Null(TextPlacement.FindFault());
            game.Drive($"{(tabs == 0 ? "" : "tap \"胡蝶の処方箋\"")}\nsee \"薬師を呼んで\"");
            Assert.False(events.openPeriod.GameObject.ActiveSelf);
            // The last two days are the player's next ones, which the town begins with their bonuses.
            game.Drive(tabs > 2 ? "back" : "back\nbonuses");
        }
    }

    [Theory, InlineData("tap \"イベント\"\ntap \"夜祭り・毎日\"", "receiveButton"), InlineData("", "allGetButton")]
    public void A_receipt_after_the_day_has_ended_says_where_the_rewards_are_and_reloads(string toTab, string button)
    {
        using var game = new PlayedGame("new day=2026-04-01");
        // The day passes after the list has been opened, so the button asks for a mission the
        // server has already closed. The player is told of the present box, and going back must
        // show a fresh list without the old tab.
        game.Drive(
            $"""
            {OPEN}
            {toTab}
            clock +1d
            tap {button}
            see "プレゼントボックスへ送りました"
            back
            unseen "夜祭り・毎日"
            """
        );
        game.ChangePlayer(call => Assert.Contains(call.Player.Presents.Boxes, box => box.Message.EndsWith("お預かりしていました。")));
    }
}
