using Orvane.Model.Api;
using Orvane.Server.Players;

namespace Orvane.Server.Organization;

/// <summary>
/// The parties that the player has neither saved nor fought with are copies of his first one. Otherwise they would go on wearing what he
/// took off on the first day, and he could neither sell nor use it without knowing why.
/// </summary>
static class SpareParties
{
    public static void Made(PlayerState player, Party party)
    {
        var book = player.Parties;
        if (!book.Made.Contains(party.PartyNumber))
            book.Made.Add(party.PartyNumber);
        Fill(book);
    }

    public static void Fill(PartyBook book)
    {
        var first = book.Parties[0];
        foreach (var party in book.Parties.Where(party => !book.Made.Contains(party.PartyNumber)))
            (party.FormationId, party.Members) = (first.FormationId, first.Members.ConvertAll(member => member.Clone()));
    }
}
