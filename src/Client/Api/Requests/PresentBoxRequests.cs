using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.PresentBox
{
    public sealed class ListRequest : ApiRequest
    {
        public ListRequest(PresentFilterRequest body) => AddBody(body);

        protected override string path => ApiPath.PRESENT_BOX_LIST;
        protected override bool withRequestId => false;
    }

    public sealed class OpenRequest : ApiRequest
    {
        public OpenRequest(PresentOpenRequest body) => AddBody(body);

        protected override string path => ApiPath.PRESENT_BOX_OPEN;
    }
}
