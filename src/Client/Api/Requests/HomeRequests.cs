// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Home
{
    public sealed class InfoRequest : ApiRequest
    {
        protected override string path => "/home/info";
    }

    public sealed class GuestRequest : ApiRequest
    {
        protected override string path => "/home/guest";
        protected override bool withRequestId => false;
    }
}
