/*
 * Plays a headless game and checks which local notifications are pending once it is paused. Tests
 * set times on NotificationManager, or let the dojo panes supply them, then call Pause(), which
 * pauses the frame loop and reads back channel and delay in slot order. Delays are relative to the
 * device clock, so the calendar test first syncs the game to a Japanese hour through JapanTime.
 * The last test looks at the server instead: it moves the server's clock and counts the presents
 * granted. Disposing the class ends the game that its tests use.
 */
using LocalNotification;
using Orvane.Title;

namespace Orvane.Tests;

/// <summary>What is scheduled when the window is minimised.</summary>
public sealed class NotificationTests : IDisposable
{
    const int HOUR = 3600;

    readonly PlayedGame game = new("new day=2026-04-01");

    public void Dispose() => game.Dispose();

    NotificationManager Manager => game.Get<NotificationManager>();

    /// <summary>The pending notifications in the order of their slots.</summary>
    static (string Channel, int Delay)[] Pause()
    {
        // Pausing again without resuming builds the list afresh, which lets a test change a switch
        // and simply call this again.
        FrameLoop.Pause(true);
        return [.. NotificationSender.I.Pending.Values.Select(one => (one.ChannelId, (int)(one.DueUtc - Time.DeviceUtcNow).TotalSeconds))];
    }

    /// <summary>
    /// Counts hours from midnight of 3 April 2026 at UTC+9, and may run past 24: 42.5 is 18:30 on 4
    /// April.
    /// </summary>
    static int JapanTime(double hour) =>
        (int)new DateTimeOffset(2026, 4, 3, 0, 0, 0, TimeSpan.FromHours(9)).AddHours(hour).ToUnixTimeSeconds();

    [Fact]
    public void Timers_follow_their_switches_and_only_the_future_counts()
    {
        int now = TimeManager.ClientTimeStamp32;
        var setting = PlayerSetting.I.PushNotificationSetting;
        int[] Timers() => [.. Pause().Where(one => one.Channel == "local_stamina").Select(one => one.Delay)];

        (Manager.StaminaFilledTime, Manager.TrainingEnergyEmptyTime) = (now + 300, now + 100);
        // Of these four, 0 and now itself are not in the future and get no slot. The other two
        // keep the order of the array, so 500 stands before 200, between stamina and training
        // energy.
        Manager.ExpeditionEndTimes = [0, now + 500, now, now + 200];
        Assert.Equal([300, 500, 200, 100], Timers());
        setting.PushNotificationStamina = false;
        Assert.Equal([500, 200, 100], Timers());
        setting.PushNotificationExpedition = false;
        Assert.Equal([100], Timers());
        setting.PushNotificationEnergy = false;
        Assert.Empty(Timers());

        // Twenty slots: what comes later is dropped.
        setting.PushNotificationExpedition = true;
        Manager.ExpeditionEndTimes = [.. Enumerable.Range(now + 1, 25)];
        // Pause() is unfiltered here, so the twenty timers must be all that is pending, with no
        // calendar entry beside them.
        Assert.Equal(Enumerable.Range(1, 20), Pause().Select(one => one.Delay));

        FrameLoop.Pause(false);
        Assert.Empty(NotificationSender.I.Pending);
    }

    [Fact]
    public void The_dojos_timers_outlive_a_restart_and_wait_while_another_player_is_here()
    {
        int now = game.Server.Clock.Now;
        // The training has an hour left and the expedition ends in an hour, so both timers lie
        // ahead when the panes are opened.
        game.ChangePlayer(call =>
        {
            int style = call.Player.Figures.Styles[0].StyleId;
            call.Player.Dojo.Trainings.Add(
                new()
                {
                    StyleId = style,
                    Position = 1,
                    RemainingSeconds = HOUR,
                }
            );
            var row = call.World.Array<Model.Master.Expedition>()[0];
            call.Player.Quests.Cleared[row.required_quest_id] = new() { Count = 1 };
            call.Player.Dojo.Expeditions.Add(
                new()
                {
                    ExpeditionId = row.id,
                    StartAt = now,
                    EndAt = now + HOUR,
                    CharacterIds = [.. call.Player.Figures.Characters.Take(5).Select(one => one.CharacterId)],
                }
            );
        });
        // Both panes are visited before the restart only. The notifications afterwards must
        // therefore come from what was kept.
        game.Drive("open TrainingTopPane\nopen ExpeditionTopPane\nwait 1");
        game.Restart();
        game.Drive("minimise 100000\nnotified \"遠征帰還完了！\" 1\nnotified \"エネルギー不足だ\" 1");

        long own = game.Player.Profile.PlayerId;
        // As earlier versions stored them, after another player was here.
        Preferences.Player.DeleteKey($"dojo_reminders.{own}");
        Preferences.Player.SetString(
            "dojo_reminders",
            $$"""{"PlayerId":7,"Others":[{"PlayerId":{{own}},"TrainingEnergyEmptyTime":{{int.MaxValue}},"ExpeditionEndTimes":[{{int.MaxValue}}]}]}"""
        );
        Preferences.Player.Flush();
        game.Restart();
        // Switching back and forth shows that the times belong to their player: ids 5 and 6 see 0
        // and no expeditions, while the own id gets its stored values back both times. A null
        // array counts as empty.
        foreach (long id in new[] { 5, own, 5, 6, own })
        {
            game.Get<Flux.PlayerAction>().TriggerPlayer(new() { PlayerId = id });
            Assert.Equal(
                id == own ? (int.MaxValue, 1) : (0, 0),
                (Manager.TrainingEnergyEmptyTime, Manager.ExpeditionEndTimes?.Length ?? 0)
            );
        }
    }

    /// <summary>
    /// The first three delays lead to 21:00 in 7, 14 and 28 days, the others to the next 12:00,
    /// 18:00 and 21:00. From 12:30, noon is 23.5 hours away, on the next day. At 21:00 sharp that
    /// hour no longer counts for today, hence 24.
    /// </summary>
    [Fact]
    public void The_calendar_follows_the_clock_of_Japan()
    {
        (double Now, double[] Hours)[] cases =
        [
            (12.5, [176.5, 344.5, 680.5, 23.5, 5.5, 8.5]),
            (21, [168, 336, 672, 15, 21, 24]),
            (0, [189, 357, 693, 12, 18, 21]),
        ];
        foreach (var (now, hours) in cases)
        {
            TimeManager.Sync(JapanTime(now));
            Assert.Equal(hours.Select(hour => ("remote", (int)(hour * HOUR))), Pause());
        }
    }

    [Fact]
    public void The_announced_windows_each_give_one_ticket()
    {
        game.ChangePlayer(call => call.Player.Logins.LastWindowAt = 0);
        // Totals run on from one entry to the next: 12 and 23.9 each add a ticket, 16.9, 20 and
        // 24.1 add none, and 42.5 adds the third on the following day. The hours must rise,
        // because the clock is moved forward by the difference.
        foreach (var (hour, total) in new[] { (11.9, 0), (12, 1), (16.9, 1), (20, 1), (23.9, 2), (24.1, 2), (42.5, 3) })
        {
            game.Drive($"clock +{JapanTime(hour) - game.Server.Clock.Now}s");
            game.ChangePlayer(Server.Home.LoginWindows.Grant);
            Assert.Equal(total, game.Player.Presents.Boxes.Count(box => box.RewardId == Model.ExpeditionFormula.RETURN_TICKET_ID));
        }
    }
}
