/*
 * Follows the login bonus from the server's count of days to the stamped sheet on screen, and
 * checks that gifts arrive once and match what was shown. NextDialog carries the longer tests: it
 * lets time run until a bonus or the news can be touched, or the town is free. Other tests call
 * DialogManager directly or stop at a chosen moment of loading. The date moves by script commands
 * or by adding 13 hours to Time.ManualStart, which carries the game past its change of day.
 */
using System.Globalization;
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Server;
using Orvane.UI;

namespace Orvane.Tests;

public sealed class LoginBonusTests
{
    /// <summary>
    /// Id of the bonus whose sheet has thirty days and then starts again, so that day 31 has count
    /// 1 but total 31.
    /// </summary>
    const int REGULAR = 1;

    /// <summary>
    /// The lines are the days divided by the width, rounded up: 18 days at 5 per line take 4 lines
    /// and leave two places empty. The width does not grow steadily, as 10 days get 5 and 12 get 4.
    /// </summary>
    [Theory]
    [InlineData(4, 4, 1)]
    [InlineData(5, 5, 1)]
    [InlineData(7, 4, 2)]
    [InlineData(10, 5, 2)]
    [InlineData(12, 4, 3)]
    [InlineData(14, 5, 3)]
    [InlineData(16, 4, 4)]
    [InlineData(18, 5, 4)]
    [InlineData(30, 6, 5)]
    public void A_sheet_is_arranged_by_its_length(int days, int perLine, int lines) =>
        Assert.Equal((perLine, lines), LoginBonusItemWindow.Arrangement(days));

    [Fact]
    public void Thirty_one_days_stamp_the_servers_day_and_give_what_they_show()
    {
        using var game = new PlayedGame("new day=2026-04-01");
        // Sets the last visit back, so that the first round of the loop gets its bonus like the
        // later ones.
        game.Drive("server set logins.last_day 0");
        // Raised once by hand, so that the check for false further down proves that the visit
        // writes the flag.
        game.Get<NotifyAction>().SetPlayerDailyGachaState(true);
        var daysWithNews = new List<int>();
        for (int day = 1; day <= 31; day++)
        {
            // Taken before the return to the town, which brings the day's gifts; the sums below
            // rest on this order.
            var before = game.Player;
            var shown = new List<LoginBonusDayBase.Reward>();
            var greetings = new HashSet<string>();
            game.Drive("open HomeMissionPane\npane HomeMissionPane\nback");
            while (NextDialog(game, hasBegun: shown.Count > 0) is LoginBonusDialogBase dialog)
            {
                var (id, count, total, _, _) = dialog.Arg;
                // The count belongs to the sheet and must match the server's record for that
                // bonus, while the total must match the days played.
                Assert.Equal((game.Player.Logins.Days[id], day), (count, total));
                if (id == REGULAR)
                    Assert.Equal(day == 31 ? 1 : day, count);
                var cells = dialog.AllInChildren<LoginBonusItem>();
                if (dialog is LoginBonusDialog)
                {
                    // Add returns false for a line already in the set, so two sheets of one day
                    // may not greet with the same words.
                    Assert.True(greetings.Add(game.Find<LoginBonusStartVoice>().balloonText.Need<Text>().Value));
                    // Cells are counted from 0: on the fifth stamp the cell at index 4 is selected
                    // and the 4 before it are struck.
                    Assert.Equal(count - 1, cells.FindIndex(cell => cell.selector.ActiveSelf));
                    Assert.Equal(count - 1, cells.Count(cell => cell.GameObject.Find("Struck") != null));
                }
                shown.AddRange(LoginBonusDayContainer.GetReward(id, count)!.rewards);
                // The back key also skips the introduction of a style.
                for (; !dialog.IsClosing; game.Drive("skip 0.5"))
                    game.Drive("back");
            }
            if (Front.Dialog is WebAssetDialog)
            {
                daysWithNews.Add(day);
                game.Drive("back");
            }
            // An answer that is under way would tell the town of the new day, which then begins without this visit.
            game.Drive("skip 3\nclock +1d");

            var (after, store) = (game.Player, game.Get<PlayerDataStore>());
            Assert.False(game.Get<NotifyStore>().PlayerDailyGachaState.Value);
            int Shown(int id) => shown.Where(reward => reward.id == id).Sum(reward => reward.quantity);
            Assert.Equal(before.Profile.Aurum + Shown(RewardConstant.AURUM_ID), after.Profile.Aurum);
            Assert.Equal(before.Profile.FreeJewels + Shown(RewardConstant.FREE_JEWEL_ID), after.Profile.FreeJewels);
            // Compares the server's bag with the client's store, order included, so a gift that
            // was paid but not passed on to the client would show up here.
            Assert.Equal(
                after.Bag.Items.Select(item => (item.ItemId, item.Quantity)),
                store.ItemList.Select(item => (item.ItemId, item.Quantity))
            );
            Assert.Equal(
                [
                    after.Figures.Styles.Count,
                    after.Gear.Weapons.Count,
                    after.Gear.Armors.Count,
                    after.Gear.Accessories.Count,
                    after.Bag.Formations.Count,
                ],
                new[]
                {
                    store.StyleList.Count,
                    store.WeaponList.Count,
                    store.ArmorList.Count,
                    store.AccessoryList.Count,
                    store.FormationList.Count,
                }
            );
        }

        // The notices open by themselves only when something has begun, and not on the first day, when all is new.
        Assert.Equal([8, 11], daysWithNews.TakeWhile(day => day < 14));
    }

    /// <summary>None when the town can be touched.</summary>
    static DialogBase? NextDialog(PlayedGame game, bool hasBegun)
    {
        // Waits for a dialog that takes touches and, if it is a bonus, already shows its buttons;
        // a back key sent earlier could be lost.
        for (
            int i = 0;
            Front.Dialog is not ({ TakesTouches: true } and (WebAssetDialog or LoginBonusDialogBase { buttonUI.ActiveSelf: true }));
            i++
        )
        {
            // A free town ends the search only after a first bonus has been seen, because the town
            // may be touchable for a moment before that one opens.
            if (hasBegun && Front.Dialog == null && Front.Pane is HomeTopPane && Finder.Reach(game.Find<QuestButton>().GameObject) != null)
                return null;
            // Sixty steps of 0.5 seconds allow 30 seconds before the test gives up and names what
            // is in front.
            Assert.True(i < 60, $"Neither a bonus nor the town came; in front: {Front.Name}");
            game.Drive("skip 0.5");
        }
        return Front.Dialog;
    }

    /// <summary>It began for the player on 5 April, and gives him 24 days for its 18 stamps.</summary>
    [Theory]
    [InlineData("2026-04-28T23:59", 18)]
    [InlineData("2026-04-29T00:01", 18)]
    [InlineData("2026-04-29T03:59", 18)]
    [InlineData("2026-04-29T04:01", 17)]
    public void The_last_stamp_of_an_event_can_be_had_until_the_day_ends(string time, int stamps)
    {
        const int REHEARSAL = 6,
            STYLE = 210102;
        using var game = new PlayedGame($"new login-bonus day={time}", call =>
        {
            // Starts with 17 stamps and the last visit a day ago, so the login gives the 18th if
            // the event is still running. Days change at four in the morning: 29 April 03:59 still
            // belongs to the 28th, the 24th day counted from the 5th, while 04:01 is the 25th and
            // leaves 17.
            var log = call.Player.Logins;
            (log.Begun[REHEARSAL], log.Days[REHEARSAL], log.LastDay) = (
                new DateOnly(2026, 4, 5).DayNumber,
                17,
                call.Player.Profile.Day - 1
            );
        });
        Assert.Equal(stamps, game.Player.Logins.Days[REHEARSAL]);
        Assert.Equal(stamps == 18, game.Player.Figures.Styles.Exists(style => style.StyleId == STYLE));
        // The bonus was given but not yet looked at, so after a kill it opens again and still
        // introduces the style as new.
        if (stamps == 18)
            game.Drive("kill\nenter\ndialog LoginBonusDialog\ntap okButton\nsee \"NEW\"");
    }

    /// <summary>
    /// The end is the four o'clock at which the event closes, so an end on 7 April makes the 6th
    /// the last day. From 1 April that gives 6 stamps of 7 and a warning; given on 31 March it
    /// gives all 7 and none. On stamp 6 with the end next morning today is the last chance, and
    /// with stamp 7 nothing is left to miss.
    /// </summary>
    [Theory]
    [InlineData(1, "2026-04-08", "4月8日の朝4時まで")]
    [InlineData(1, "2026-04-07", "毎日来ても、6日目で閉幕\n4月7日の朝4時まで")]
    [InlineData(1, "2026-04-07", "4月7日の朝4時まで", "2026-03-31")]
    [InlineData(6, "2026-04-02", "今日で閉幕\n4月2日の朝4時まで")]
    [InlineData(7, "2026-04-02", "4月2日の朝4時まで")]
    public void A_calendar_of_seven_days_says_when_the_last_is_out_of_reach(int day, string end, string term, string given = "2026-04-01")
    {
        const int EVENT = 2;
        using var game = new PlayedGame("new day=2026-04-01");
        int endAt = GameDay.StartOf(DateOnly.Parse(end, CultureInfo.InvariantCulture));
        game.Get<DialogManager>()
            .OpenDialog(
                new DialogInfo<LoginBonusDialogBase.Argument>(
                    typeof(LoginBonusDialog),
                    new(EVENT, day, day, endAt) { GivenAt = DateTime.Parse(given, CultureInfo.InvariantCulture).AddHours(12) }
                )
            );
        game.Drive("dialog LoginBonusDialog");
        Assert.Equal(term, game.Find<LoginBonusTexts>().texts[1].Need<Text>().Value);
    }

    [Fact]
    public void The_first_visit_pans_down_before_the_usher_speaks()
    {
        using var game = new PlayedGame("new login-bonus at-title");
        game.Drive("tap gameStartButton");
        // Catches the camera while it is still high; the dialog may not open until it rests at
        // height 6.
        game.Until(() => Front.Pane is HomeTopPane && Camera.Main!.Transform.LocalPosition.Y > 12);
        game.Until(() => Front.Dialog is LoginBonusDialog);
        Assert.Equal((6, 10.5f), (Camera.Main!.Transform.LocalPosition.Y, Camera.Main.OrthographicSize));

        game.Drive("hear se_loginbonus_start");
        // Finds the voice by the words in the balloon, so the sound heard must belong to the line
        // shown.
        string line = game.Find<LoginBonusStartVoice>().balloonText.Need<Text>().Value;
        game.Drive($"hear login_{VoiceContainer.Array.First(voice => voice.text == line).sound_id}");
    }

    [Fact]
    public void Midnight_while_the_town_loads_logs_in_again()
    {
        using var game = new PlayedGame();
        var player = game.Get<PlayerStore>();
        // The delayed quest answer keeps the town loading, which leaves time to move the clock
        // before it is ready.
        game.Drive("tap \"メニュー\"\npane HomeMenuPane\nserver delay 3000 /quest/info\nback\nwait 1");
        Time.ManualStart += TimeSpan.FromHours(13);
        // Both must be false: the login has gone stale and the town has not opened yet.
        Assert.False(player.TodayLogined || game.Find<QuestButton>().IsReady);
        game.Drive("pane HomeTopPane");
        Assert.True(player.TodayLogined);
    }

    [Fact]
    public void Midnight_between_the_logins_answer_and_the_towns_next_look_at_it_logs_in_again()
    {
        using var game = new PlayedGame("new at-title");
        int nights = 0;
        game.Get<Dispatcher>()
            .Register(nameof(LoginBonusTests), nameof(PlayerAction), info =>
            {
                // The counter rises with every login, but the clock moves at the first alone. Two
                // logins at the end therefore mean one repeat and no endless loop.
                if (info.ActionCallName == nameof(PlayerAction) + "Login" && nights++ == 0)
                    Time.ManualStart += TimeSpan.FromHours(13);
            });
        game.Drive("tap gameStartButton\npane HomeTopPane");
        Assert.Equal((2, true), (nights, game.Get<PlayerStore>().TodayLogined));
    }

    [Fact]
    public void Midnight_while_the_curtain_still_covers_the_town_keeps_the_bonus()
    {
        using var game = new PlayedGame("new login-bonus at-title");
        game.Drive("tap gameStartButton");
        game.Until(() => game.Get<PlayerStore>().TodayLogined && game.Find<QuestButton>().IsReady);
        game.Drive("skip 0.05");
        // Makes sure that the moment is right: the town is ready, yet no pane is in front.
        Assert.Null(Front.Pane);
        Time.ManualStart += TimeSpan.FromHours(13);
        game.Until(() => Front.Dialog is LoginBonusDialog);
    }

    [Theory, InlineData("kill"), InlineData("fatal \"試し\"\ntap okButton\nview TitleTopView")]
    public void Whoever_leaves_during_the_stamp_sees_it_again_once_and_gets_its_gift_once(string end)
    {
        using var game = new PlayedGame("new login-bonus at-title");
        // The balance is remembered before the first entry and must have grown by exactly 2000
        // after three. The third entry goes on to the menu without a bonus in between.
        game.Drive(
            $"""
            remember aurum profile.aurum
            enter
            dialog LoginBonusDialog
            see LoginBonusStamp
            {end}
            enter
            dialog LoginBonusDialog
            bonuses
            restart
            enter
            tap "メニュー"
            pane HomeMenuPane
            state profile.aurum = $aurum+2000
            """
        );
        Assert.Equal(game.Player.Profile.Aurum, game.Get<PlayerDataStore>().PlayerAurum.Value);
    }

    [Fact]
    public void Bonuses_that_nobody_has_seen_are_shown_later_even_when_their_answer_was_lost_or_the_day_is_over()
    {
        using var game = new PlayedGame("new login-bonus at-title day=2026-04-01");
        // Loses the answer that carried the bonus, so the client learns of it on the next entry.
        // That entry is killed too before the sheet is closed, and day 1 must then still come
        // ahead of day 2.
        game.Drive("server drop /home/info 1\ntap gameStartButton\ndialog NetworkErrorDialog\nkill\nenter\ndialog LoginBonusDialog");
        game.Drive("kill\nclock +1d\nenter");
        var days = new List<int>();
        while (NextDialog(game, hasBegun: days.Count > 0) is LoginBonusDialogBase dialog)
        {
            if (dialog.Arg.id == REGULAR)
                days.Add(dialog.Arg.count);
            for (; !dialog.IsClosing; game.Drive("skip 0.5"))
                game.Drive("back");
        }
        Assert.Equal([1, 2], days);
    }
}
