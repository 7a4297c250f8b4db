using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Server.Missions;

namespace Orvane.Server.Calls;

/// <summary>Brings a player up to the time of a call, before anything else happens.</summary>
static class Upkeep
{
    public static void Run(Call call)
    {
        var profile = call.Player.Profile;
        int maximum = Stamina.MaximumAtRank(Levels.OfPlayer(profile.TotalExp, call.World.Array<PlayerExpTable>()));
        (profile.Stamina, profile.StaminaUpdatedAt) = Stamina.Recover(profile.Stamina, profile.StaminaUpdatedAt, maximum, call.Now);

        int today = GameDay.Of(call.Now).DayNumber;
        if (profile.Day == today)
            return;
        profile.Day = today;
        MissionBoard.Tidy(call);
    }
}
