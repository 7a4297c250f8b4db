using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Quest
{
    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => ApiPath.QUEST_INFO;
        protected override bool withRequestId => false;
    }

    public sealed class CreateRequest : ApiRequest
    {
        public CreateRequest(CreateQuestRequest body) => AddBody(body);

        protected override string path => ApiPath.QUEST_CREATE;
    }

    public sealed class StatusRequest : ApiRequest
    {
        protected override string path => ApiPath.QUEST_STATUS;
    }

    public sealed class AttackRequest : ApiRequest
    {
        public AttackRequest(BattleRequestCommandList body) => AddBody(body);

        protected override string path => ApiPath.QUEST_ATTACK;
    }

    public sealed class RetireRequest : ApiRequest
    {
        protected override string path => ApiPath.QUEST_RETIRE;
    }

    public sealed class ResumeRequest : ApiRequest
    {
        protected override string path => ApiPath.QUEST_RESUME;
    }
}

namespace Orvane.Network.Quest.Trial
{
    public sealed class InfoRequest : ApiRequest
    {
        public InfoRequest(AreaRequest body) => AddBody(body);

        protected override string path => ApiPath.QUEST_TRIAL_INFO;
    }
}

namespace Orvane.Network.Quest.Daily
{
    public sealed class UnlockRequest : ApiRequest
    {
        public UnlockRequest(AreaRequest body) => AddBody(body);

        protected override string path => ApiPath.QUEST_DAILY_UNLOCK;
    }
}

namespace Orvane.Network.Quest.Daily.ClearLimit
{
    public sealed class OverflowRequest : ApiRequest
    {
        public OverflowRequest(AreaRequest body) => AddBody(body);

        protected override string path => ApiPath.QUEST_DAILY_CLEAR_LIMIT_OVERFLOW;
    }
}

namespace Orvane.Network.Quest.Story
{
    public sealed class ClearRequest : ApiRequest
    {
        public ClearRequest(QuestRequest body) => AddBody(body);

        protected override string path => ApiPath.QUEST_STORY_CLEAR;
    }
}
