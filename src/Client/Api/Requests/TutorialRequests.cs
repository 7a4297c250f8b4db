using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Tutorial.Quest
{
    public sealed class CreateRequest() : ApiRequest<StatusBattle>(ApiPath.TUTORIAL_QUEST_CREATE);

    public sealed class AttackRequest(TutorialBattleRequestCommandList body)
        : ApiRequest<TutorialBattleRequestCommandList, AttackQuest>(ApiPath.TUTORIAL_QUEST_ATTACK, body);
}
