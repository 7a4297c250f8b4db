using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Party
{
    public sealed class SummaryRequest : ApiRequest
    {
        protected override string path => ApiPath.PARTY_SUMMARY;
        protected override bool withRequestId => false;
    }

    public sealed class UpdateRequest : ApiRequest
    {
        public UpdateRequest(PartyUpdateRequest body) => AddBody(body);

        protected override string path => ApiPath.PARTY_UPDATE;
    }

    public sealed class LatestRequest : ApiRequest
    {
        protected override string path => ApiPath.PARTY_LATEST;
    }
}

namespace Orvane.Network.Party.Name
{
    public sealed class ValidateRequest : ApiRequest
    {
        public ValidateRequest(PartyNameRequest body) => AddBody(body);

        protected override string path => ApiPath.PARTY_NAME_VALIDATE;
    }
}
