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

    /// <summary>An older save doesn't tell who was touched. What was not is alike: of such groups, the largest.</summary>
    public static void Recognise(PlayerState player)
    {
        var book = player.Parties;
        var spare = book.Parties.FindAll(party => party.PartyNumber > 1 && party.Name == $"パーティ{party.PartyNumber}");
        var untouched = spare.Select(party => spare.FindAll(other => IsAlike(other, party))).MaxBy(alike => alike.Count);
        book.Made = [.. book.Parties.Except(untouched is [_, _, ..] ? untouched : []).Select(party => party.PartyNumber)];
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
        a.FormationId == b.FormationId && a.Members.Select(Values).SequenceEqual(b.Members.Select(Values));

    static (int, int?, int?, int?, int?, int?) Values(PartyMemberRef member) =>
        (member.StyleId, member.WeaponSlot1, member.ArmorSlot1, member.SubArmorSlot1, member.AccessorySlot1, member.InheritedSkillId);
}
