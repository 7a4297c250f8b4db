/*
 * Defines the calls that start, play and leave quests, and those for trial, daily and story areas.
 * Each joins a path to its body and result types, and only the general InfoRequest turns
 * withRequestId off.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Quest
{
    public sealed class InfoRequest() : ApiRequest<QuestInfoResult>(ApiPath.QUEST_INFO)
    {
        protected override bool withRequestId => false;
    }

    public sealed class CreateRequest(CreateQuestRequest body) : ApiRequest<CreateQuestRequest, CreatedQuest>(ApiPath.QUEST_CREATE, body);

    /// <summary>
    /// Answers with the same type as CreateRequest, so the same code can take a new quest and one
    /// asked for again.
    /// </summary>
    public sealed class StatusRequest() : ApiRequest<CreatedQuest>(ApiPath.QUEST_STATUS);

    public sealed class AttackRequest(BattleRequestCommandList body)
        : ApiRequest<BattleRequestCommandList, AttackQuest>(ApiPath.QUEST_ATTACK, body);

    /// <summary>
    /// Like StatusRequest and ResumeRequest, it has no body, so the request itself doesn't name a
    /// quest.
    /// </summary>
    public sealed class RetireRequest() : ApiRequest<QuestRetireResult>(ApiPath.QUEST_RETIRE);

    public sealed class ResumeRequest() : ApiRequest<QuestResumeResult>(ApiPath.QUEST_RESUME);
}

namespace Orvane.Network.Quest.Trial
{
    public sealed class InfoRequest(AreaRequest body) : ApiRequest<AreaRequest, TrialInfoResult>(ApiPath.QUEST_TRIAL_INFO, body);
}

namespace Orvane.Network.Quest.Daily
{
    public sealed class UnlockRequest(AreaRequest body) : ApiRequest<AreaRequest, DailyAreaInfo>(ApiPath.QUEST_DAILY_UNLOCK, body);
}

namespace Orvane.Network.Quest.Daily.ClearLimit
{
    /// <summary>
    /// Has the same body and result types as UnlockRequest; only the path differs.
    /// </summary>
    public sealed class OverflowRequest(AreaRequest body)
        : ApiRequest<AreaRequest, DailyAreaInfo>(ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW, body);
}

namespace Orvane.Network.Quest.Story
{
    public sealed class ClearRequest(QuestRequest body) : ApiRequest<QuestRequest, QuestResult>(ApiPath.QUEST_STORY_CLEAR, body);
}
