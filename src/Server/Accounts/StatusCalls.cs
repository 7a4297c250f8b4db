using Orvane.Server.Calls;
using Orvane.Server.Switches;

namespace Orvane.Server.Accounts;

/// <summary>Which data to load, and what is closed.</summary>
static class StatusCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read("/status", call => switches.Versions(call.World.Versions), Access.Account);
        endpoints.Read("/maintenance/status", _ => switches.Areas);
    }
}
