using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Switches;

namespace Orvane.Server.Quests;

/// <summary>Progress in the quests, and the one that was left in the middle.</summary>
static class QuestCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Read("/quest/info", QuestProgress.Info);
        endpoints.Read("/quest/resume", Resume);
        endpoints.Change<QuestRequest>("/quest/story/clear", (call, request) =>
        {
            Refusal.Unless(!switches.Areas.Quest, "", Code.Maintenance);
            return StoryClear.Run(call, request);
        });
        endpoints.Change("/quest/retire", call =>
        {
            call.Player.Quests.RunningQuestId = null;
            return new QuestRetireResult();
        });
    }

    public static QuestResumeResult Resume(Call call) => new() { ResumableQuestId = call.Player.Quests.RunningQuestId };
}
