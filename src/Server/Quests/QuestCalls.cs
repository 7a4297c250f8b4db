using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Quests;

/// <summary>Progress in the quests, and the one that was left in the middle.</summary>
static class QuestCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Read("/quest/info", QuestProgress.Info);
        endpoints.Read("/quest/resume", Resume);
        endpoints.Change("/quest/retire", call =>
        {
            call.Player.Quests.RunningQuestId = null;
            return new QuestRetireResult();
        });
    }

    public static QuestResumeResult Resume(Call call) => new() { ResumableQuestId = call.Player.Quests.RunningQuestId };
}
