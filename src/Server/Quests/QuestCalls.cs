/*
 * Ties the paths for quest progress, stories, trials and daily areas to their handlers.
 */
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Switches;

namespace Orvane.Server.Quests;

/// <summary>Progress in the quests, and those that only tell a story.</summary>
static class QuestCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read(ApiPath.QUEST_INFO, QuestProgress.Info);
        endpoints.Change(ApiPath.QUEST_STORY_CLEAR, (call, request) =>
        {
            // Checked inside the handler, thus at each request and before StoryClear can charge or
            // count anything; a set switch means refusal.
            Refusal.Unless(!switches.Areas.Quest, "", Code.Maintenance);
            return StoryClear.Run(call, request);
        });
        endpoints.Change(ApiPath.QUEST_TRIAL_INFO, Trial.Info);
        DailyAreas.Add(endpoints);
    }
}
