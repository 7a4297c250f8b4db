/*
 * Registers two reads: the data versions, which the switches work out from those of the call's
 * world, and the closed areas, which BattleCalls also consults before it creates a quest.
 */
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Switches;

namespace Orvane.Server.Accounts;

/// <summary>Which data to load, and what is closed.</summary>
static class StatusCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read(ApiPath.STATUS, call => switches.Versions(call.World.Versions), Access.Account);
        endpoints.Read(ApiPath.MAINTENANCE_STATUS, _ => switches.Areas);
    }
}
