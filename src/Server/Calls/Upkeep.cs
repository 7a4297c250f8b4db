using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Server.Missions;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Server.Calls;

/// <summary>Brings a player up to the time of a call, before anything else happens.</summary>
static class Upkeep
{
    public static void Run(Call call)
    {
        OldSaves.BringUpToDate(call);
        var profile = call.Player.Profile;
        // Every saved call leaves this time behind.
        if (profile.StaminaUpdatedAt > call.Now)
        {
            ClockSetBack.Mend(call);
            call.MustSave = true;
        }
        int maximum = Stamina.MaximumAtRank(Levels.OfPlayer(profile.TotalExp, call.World.Array<PlayerExpTable>()));
        (profile.Stamina, profile.StaminaUpdatedAt) = Stamina.Recover(profile.Stamina, profile.StaminaUpdatedAt, maximum, call.Now);

        var today = GameDay.Of(call.Now);
        ShelfLife.Check(call, today);
        MissionBoard.NameRuns(call);
        if (profile.Day >= today.DayNumber)
            return;
        MissionBoard.BeginDay(call, today);
        DailyAreas.BeginDay(call, today);
    }
}
