using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Mission
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => ApiPath.MISSION_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class ReceiveRequest : ApiRequest
    {
        public ReceiveRequest(MissionReceiveRequest body) => AddBody(body);

        protected override string path => ApiPath.MISSION_RECEIVE;
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => ApiPath.MISSION_NOTIFY;
        protected override bool withRequestId => false;
    }
}
