using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Home
{
    public sealed class InfoRequest() : ApiRequest<HomeResult>(ApiPath.HOME_INFO);

    public sealed class GuestRequest() : ApiRequest<HomeGuestResult>(ApiPath.HOME_GUEST)
    {
        protected override bool withRequestId => false;
    }
}
