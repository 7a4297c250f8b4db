// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Mission
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/mission/list";
        protected override bool withRequestId => false;
    }

    public sealed class ReceiveRequest : ApiRequest
    {
        protected override string path => "/mission/receive";
    }

    public sealed class NotifyRequest : ApiRequest
    {
        protected override string path => "/mission/notify";
        protected override bool withRequestId => false;
    }
}
