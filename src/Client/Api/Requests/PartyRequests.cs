using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Party
{
    public sealed class SummaryRequest() : ApiRequest<Parties>(ApiPath.PARTY_SUMMARY)
    {
        protected override bool withRequestId => false;
    }

    public sealed class UpdateRequest(PartyUpdateRequest body)
        : ApiRequest<PartyUpdateRequest, Model.Api.Party>(ApiPath.PARTY_UPDATE, body);

    public sealed class LatestRequest() : ApiRequest<LatestParty>(ApiPath.PARTY_LATEST);
}

namespace Orvane.Network.Party.Name
{
    public sealed class ValidateRequest(PartyNameRequest body) : ApiRequest<PartyNameRequest, EmptyJSON>(ApiPath.PARTY_NAME_VALIDATE, body);
}
