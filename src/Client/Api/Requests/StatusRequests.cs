using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network
{
    public sealed class StatusRequest() : ApiRequest<StatusResult>(ApiPath.STATUS)
    {
        protected override bool IsNeedVersionCheck => false;
    }
}
