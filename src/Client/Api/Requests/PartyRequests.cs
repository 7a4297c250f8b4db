// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Party
{
    public sealed class SummaryRequest : ApiRequest
    {
        protected override string path => "/party/summary";
        protected override bool withRequestId => false;
    }

    public sealed class UpdateRequest : ApiRequest
    {
        protected override string path => "/party/update";
    }

    public sealed class LatestRequest : ApiRequest
    {
        protected override string path => "/party/latest";
    }
}

namespace Orvane.Network.Party.Name
{
    public sealed class ValidateRequest : ApiRequest
    {
        protected override string path => "/party/name/validate";
    }
}
