/*
 * Serves the reading, naming and saving of parties, and hands the current party to other code.
 * Update finds the party, has Dress rebuild each requested member from the gear that the player
 * owns, checks the five together and then replaces the stored members. After that
 * SpareParties.Made copies the first party into the unsaved ones, and Worn.Mark sets the locks
 * from the outcome, so these two must keep their order.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Organization;

/// <summary>The ten parties of a player.</summary>
static class PartyCalls
{
    const int MEMBERS = 5;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Read(ApiPath.PARTY_SUMMARY, call => new Parties { Parties = call.Player.Parties.Parties });
        endpoints.Read(ApiPath.PARTY_LATEST, Latest);
        endpoints.Do(ApiPath.PARTY_NAME_VALIDATE, (_, request) => TextRules.PartyName(request.PartyName));
        endpoints.Change(ApiPath.PARTY_UPDATE, Update);
    }

    public static LatestParty Latest(Call call) =>
        new()
        {
            PartyNumber = call.Player.Parties.Latest,
            ActivePartyStyleIds = Current(call).Members.ConvertAll(member => member.StyleId),
        };

    public static Party Current(Call call) => Number(call, call.Player.Parties.Latest);

    /// <summary>
    /// Returns the stored party itself, not a copy: Update and WelcomeDrawn change the player's
    /// state through it.
    /// </summary>
    public static Party Number(Call call, int number) =>
        call.Player.Parties.Parties.Find(party => party.PartyNumber == number)
        ?? throw new Refusal(Code.Refused, $"There is no party {number}.");

    /// <summary>
    /// The tutorial gives the last place, with its weapon, to the style of its draw. Whoever skips it begins with the same party.
    /// </summary>
    public static void WelcomeDrawn(Call call)
    {
        var party = Number(call, 1);
        int drawn = call.World.Data.Starter.DrawnStyleId;
        if (party.Members.Exists(member => member.StyleId == drawn))
            return;
        // Only the style changes; the gear slots of the last place stay as they are.
        party.Members[^1].StyleId = drawn;
        SpareParties.Made(call.Player, party);
    }

    static Party Update(Call call, PartyUpdateRequest request)
    {
        var party = Number(call, request.PartyNumber);
        Refusal.Unless(call.Player.Bag.Formations.Exists(f => f.FormationId == request.FormationId), "The formation is not owned.");
        // Sorted, the orders must be exactly 0 to 4: 4, 0, 1, 2, 3 passes, while 0, 1, 1, 2, 3 or
        // a list of four is refused.
        Refusal.Unless(
            request.Members.Select(m => m.Order).Order().SequenceEqual(Enumerable.Range(0, MEMBERS)),
            "A party has five places."
        );

        var members = request.Members.OrderBy(member => member.Order).Select(member => Dress(call, member)).ToList();
        // Styles are compared by their character, so two different styles of one character are
        // refused as well.
        Refusal.Unless(
            AllDiffer(members.Select(m => (int?)call.World.Row<Style>(m.StyleId).character_id)),
            "A character stands in the party twice."
        );
        // Main and sub armour need no check against each other, since Dress lets no piece into
        // both kinds of slot.
        Refusal.Unless(
            AllDiffer(members.Select(m => m.WeaponSlot1))
                && AllDiffer(members.Select(m => m.ArmorSlot1))
                && AllDiffer(members.Select(m => m.SubArmorSlot1))
                && AllDiffer(members.Select(m => m.AccessorySlot1)),
            "A piece is worn twice."
        );

        // Compares with the old members, so it must come before they are replaced: 3 places filled
        // before and 5 now count 2, the reverse passes -2.
        call.Did(Deed.PlaceFilled, times: EmptyPlaces.Filled(members) - EmptyPlaces.Filled(party.Members));
        (party.Name, party.FormationId, party.Members) = (TextRules.PartyName(request.PartyName), request.FormationId, members);
        call.Player.Parties.Latest = party.PartyNumber;
        SpareParties.Made(call.Player, party);
        Worn.Mark(call.Player);
        return party;
    }

    /// <summary>
    /// Empty places are left out and may repeat: 7, null, null passes, while 7, null, 7 leaves two
    /// ids but one distinct, and fails.
    /// </summary>
    static bool AllDiffer(IEnumerable<int?> ids)
    {
        var present = ids.Where(id => id != null).ToList();
        return present.Distinct().Count() == present.Count;
    }

    // A piece that is no longer owned leaves its slot empty; one that does not fit is refused.
    static PartyMemberRef Dress(Call call, PartyMemberRef member)
    {
        Refusal.Unless(call.Player.Style(member.StyleId) != null, $"Style {member.StyleId} is not owned.");
        var gear = call.Player.Gear;
        var weapon = gear.Weapons.Find(w => w.Id == member.WeaponSlot1);
        var armor = gear.Armors.Find(a => a.Id == member.ArmorSlot1);
        var subArmor = gear.Armors.Find(a => a.Id == member.SubArmorSlot1);
        Refusal.Unless(
            weapon == null || call.World.Row<Weapon>(weapon.WeaponId).weapon_type == call.World.Row<Style>(member.StyleId).weapon_type,
            "The weapon is not of the style's type."
        );
        Refusal.Unless(armor == null || PlayerView.IsMain(call, armor), "The main armour is a sub armour.");
        Refusal.Unless(subArmor == null || !PlayerView.IsMain(call, subArmor), "The sub armour is a main armour.");
        Refusal.Unless(
            member.InheritedSkillId is null or 0
                || Skills.Inheritable(call, member.StyleId).Skills.Exists(s => s.SkillId == member.InheritedSkillId),
            "The skill cannot be inherited."
        );
        // The ids come from the pieces found above, so an unknown one has become null before
        // Update looks for doubles. An inherited skill of 0 is stored as null too.
        return new PartyMemberRef
        {
            Order = member.Order,
            StyleId = member.StyleId,
            WeaponSlot1 = weapon?.Id,
            ArmorSlot1 = armor?.Id,
            SubArmorSlot1 = subArmor?.Id,
            AccessorySlot1 = gear.Accessories.Find(a => a.Id == member.AccessorySlot1)?.Id,
            InheritedSkillId = member.InheritedSkillId is > 0 ? member.InheritedSkillId : null,
        };
    }
}
