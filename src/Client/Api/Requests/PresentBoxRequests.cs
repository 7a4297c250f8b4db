// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.PresentBox
{
    public sealed class ListRequest : ApiRequest
    {
        protected override string path => "/present_box/list";
        protected override bool withRequestId => false;
    }

    public sealed class OpenRequest : ApiRequest
    {
        protected override string path => "/present_box/open";
    }
}
