using Orvane.Model.Api;
using Orvane.Server.Calls;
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
        if (book.Made?.Contains(party.PartyNumber) == false)
            book.Made.Add(party.PartyNumber);
        Fill(book);
    }

    /// <summary>An older save doesn't tell which he made: there it is the last in use, and whoever has changed since he began.</summary>
    public static void Recognise(Call call)
    {
        var book = call.Player.Parties;
        book.Made =
        [
            1,
            .. book
                .Parties.Skip(1)
                .Where(party => party.PartyNumber == book.Latest || !IsAsGiven(call, party))
                .Select(party => party.PartyNumber),
        ];
        Fill(book);
        Worn.Mark(call.Player);
    }

    static void Fill(PartyBook book)
    {
        var first = book.Parties[0];
        foreach (var party in book.Parties.Where(party => book.Made?.Contains(party.PartyNumber) == false))
            (party.FormationId, party.Members) = (first.FormationId, first.Members.ConvertAll(member => member.Clone()));
    }

    /// <summary>The first pieces that a player gets are a weapon and an armour for each starter in turn, numbered from 1.</summary>
    static bool IsAsGiven(Call call, Party party)
    {
        var starter = call.World.Data.Starter;
        return party.Name == $"パーティ{party.PartyNumber}"
            && party.FormationId == starter.FormationId
            && party.Members.TrueForAll(member =>
                member is { SubArmorSlot1: null, AccessorySlot1: null, InheritedSkillId: null }
                && member.StyleId == starter.Members[member.Order].StyleId
                && (member.WeaponSlot1, member.ArmorSlot1) == (2 * member.Order + 1, 2 * member.Order + 2)
            );
    }
}
