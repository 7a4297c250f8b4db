using Orvane.Server.Missions;
using Orvane.Server.Quests;
using Orvane.Server.Shops;

namespace Orvane.Server.Calls;

/// <summary>
/// What happens to stored times that lie ahead, because the machine's clock was set back. Whatever runs goes on from now and keeps its
/// length. What was given or used up for a day stays so until that day is over; tomorrow at the latest, for the clock may have been
/// wrong by years.
/// </summary>
static class ClockSetBack
{
    const int DAY = 24 * 60 * 60;

    public static void Mend(Call call)
    {
        Restart(call);
        Limit(call);
    }

    static void Restart(Call call)
    {
        var player = call.Player;
        foreach (var expedition in player.Dojo.Expeditions)
            (expedition.StartAt, expedition.EndAt) = Moved(expedition.StartAt, expedition.EndAt);
        foreach (var area in player.Quests.Areas.Values)
            (area.OpenedAt, area.ClosedAt) = Moved(area.OpenedAt, area.ClosedAt);
        player.Profile.StaminaUpdatedAt = Math.Min(player.Profile.StaminaUpdatedAt, call.Now);
        player.Dojo.LastTrainingAt = Math.Min(player.Dojo.LastTrainingAt, call.Now);

        (int?, int?) Moved(int? from, int? to) => from > call.Now ? (call.Now, to - (from - call.Now)) : (from, to);
    }

    static void Limit(Call call)
    {
        var player = call.Player;
        int latest = call.Now + DAY;
        var tomorrow = GameDay.Of(latest);
        if (player.Profile.Day > tomorrow.DayNumber)
            MissionBoard.MoveBack(call, tomorrow);
        Cap(ref player.Profile.LastVisitAt, latest);
        // Up to the last day on which the player came by this clock, if there was one.
        Cap(
            ref player.Logins.LastDay,
            player.Logins.RecentDays.Where(day => day <= tomorrow.DayNumber).DefaultIfEmpty(tomorrow.DayNumber).Max()
        );
        Cap(ref player.Logins.LastWindowAt, latest);
        Cap(ref player.Dojo.ReturnDay, tomorrow.DayNumber);
        Cap(ref player.Shop.RefreshDay, tomorrow.DayNumber);
        DailyShop.MoveBack(call, latest);
        Cap(ref player.Quests.TrialSeason, Trial.SeasonOf(latest));
        foreach (var area in player.Quests.Areas.Values)
            Cap(ref area.OverflowDay, tomorrow.DayNumber);
        foreach (var record in player.Quests.Cleared.Values)
            Cap(ref record.LastClearedAt, latest);
        foreach (var uses in player.Gachas.ByButton.Values.Concat(player.Gachas.ByStepUp.Values))
            Cap(ref uses.LastAt, latest);
        foreach (var purchases in player.Shop.ByProduct.Values)
            Cap(ref purchases.LastAt, latest);
    }

    static void Cap(ref int stored, int latest) => stored = Math.Min(stored, latest);
}
