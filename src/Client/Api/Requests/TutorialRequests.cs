// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Tutorial.Quest
{
    public sealed class CreateRequest : ApiRequest
    {
        protected override string path => "/tutorial/quest/create";
    }

    public sealed class AttackRequest : ApiRequest
    {
        protected override string path => "/tutorial/quest/attack";
    }
}
