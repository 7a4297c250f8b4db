using Orvane.Model.Api;
using Orvane.Server.Players;

namespace Orvane.Server.Organization;

/// <summary>
/// The parties that the player has never touched are copies of his first one. Otherwise they would go on wearing what he took off on
/// the first day, and he could neither sell nor use it without knowing why.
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

    /// <summary>An older save doesn't tell who was touched: there it is whoever differs from the last party.</summary>
    public static void Recognise(PlayerState player)
    {
        var book = player.Parties;
        var last = book.Parties[^1];
        book.Made = [1, .. book.Parties.Skip(1).Where(party => !IsAlike(party, last)).Select(party => party.PartyNumber)];
        Fill(book);
        Worn.Mark(player);
    }

    static void Fill(PartyBook book)
    {
        var first = book.Parties[0];
        foreach (var party in book.Parties.Where(party => book.Made?.Contains(party.PartyNumber) == false))
            (party.FormationId, party.Members) = (first.FormationId, first.Members.ConvertAll(member => member.Clone()));
    }

    static bool IsAlike(Party a, Party b) =>
        a.Name == $"パーティ{a.PartyNumber}"
        && a.FormationId == b.FormationId
        && a.Members.Select(Values).SequenceEqual(b.Members.Select(Values));

    static (int, int?, int?, int?, int?, int?) Values(PartyMemberRef member) =>
        (member.StyleId, member.WeaponSlot1, member.ArmorSlot1, member.SubArmorSlot1, member.AccessorySlot1, member.InheritedSkillId);
}
