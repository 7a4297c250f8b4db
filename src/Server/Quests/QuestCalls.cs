using Orvane.Server.Calls;
using Orvane.Server.Switches;

namespace Orvane.Server.Quests;

/// <summary>Progress in the quests, and those that only tell a story.</summary>
static class QuestCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read("/quest/info", QuestProgress.Info);
        endpoints.Change<QuestRequest>("/quest/story/clear", (call, request) =>
        {
            Refusal.Unless(!switches.Areas.Quest, "", Code.Maintenance);
            return StoryClear.Run(call, request);
        });
        endpoints.Change<AreaRequest>("/quest/trial/info", Trial.Info);
        DailyAreas.Add(endpoints);
    }
}
