using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.PresentBox
{
    public sealed class ListRequest(PresentFilterRequest body)
        : ApiRequest<PresentFilterRequest, PresentBoxList>(ApiPath.PRESENT_BOX_LIST, body)
    {
        protected override bool withRequestId => false;
    }

    public sealed class OpenRequest(PresentOpenRequest body)
        : ApiRequest<PresentOpenRequest, PresentBoxOpenResult>(ApiPath.PRESENT_BOX_OPEN, body);
}
