/*
 * Defines the calls that read, save and name-check parties; only SummaryRequest turns
 * withRequestId off.
 */
using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Party
{
    public sealed class SummaryRequest() : ApiRequest<Parties>(ApiPath.PARTY_SUMMARY)
    {
        protected override bool withRequestId => false;
    }

    /// <summary>
    /// Builds the body from a whole party, passing on just these four values. The type is written
    /// Model.Api.Party because plain Party means the namespace here.
    /// </summary>
    public sealed class UpdateRequest(Model.Api.Party party)
        : ApiRequest<PartyUpdateRequest, Model.Api.Party>(
            ApiPath.PARTY_UPDATE,
            new()
            {
                PartyNumber = party.PartyNumber,
                PartyName = party.Name,
                FormationId = party.FormationId,
                Members = party.Members,
            }
        );

    public sealed class LatestRequest() : ApiRequest<LatestParty>(ApiPath.PARTY_LATEST);
}

namespace Orvane.Network.Party.Name
{
    public sealed class ValidateRequest(PartyNameRequest body) : ApiRequest<PartyNameRequest, EmptyJSON>(ApiPath.PARTY_NAME_VALIDATE, body);
}
