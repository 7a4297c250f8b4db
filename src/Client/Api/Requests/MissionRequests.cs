using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Mission
{
    public sealed class ListRequest() : ApiRequest<MissionList>(ApiPath.MISSION_LIST)
    {
        protected override bool withRequestId => false;
    }

    public sealed class ReceiveRequest(MissionReceiveRequest body)
        : ApiRequest<MissionReceiveRequest, MissionReceiveResult>(ApiPath.MISSION_RECEIVE, body);

    public sealed class NotifyRequest() : ApiRequest<NotifyResult>(ApiPath.MISSION_NOTIFY)
    {
        protected override bool withRequestId => false;
    }
}
