using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Tutorial.Quest
{
    public sealed class CreateRequest : ApiRequest
    {
        protected override string path => ApiPath.TUTORIAL_QUEST_CREATE;
    }

    public sealed class AttackRequest : ApiRequest
    {
        public AttackRequest(TutorialBattleRequestCommandList body) => AddBody(body);

        protected override string path => ApiPath.TUTORIAL_QUEST_ATTACK;
    }
}
