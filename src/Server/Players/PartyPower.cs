/*
 * Adds up combat power: the style's own from the stats of MemberStats.Styled, then that of each
 * worn piece, and for a party the sum over its members.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Stats and combat power of party members, with what they wear.</summary>
static class PartyPower
{
    /// <summary>
    /// Gives 0 if no party has the number stored as the latest.
    /// </summary>
    public static int OfLatest(Call call) =>
        call.Player.Parties.Parties.Find(party => party.PartyNumber == call.Player.Parties.Latest)?.Members.Sum(member => Of(call, member))
        ?? 0;

    /// <summary>
    /// Finds the worn pieces by the same slots as MemberStats.Worn, so a new slot must be added in
    /// both.
    /// </summary>
    public static int Of(Call call, PartyMemberRef member)
    {
        var gear = call.Player.Gear;
        int power = OfStyle(call, member.StyleId);
        if (gear.Weapons.Find(w => w.Id == member.WeaponSlot1) is { } weapon)
            power += CombatPower.Of(call.World.Row<Weapon>(weapon.WeaponId), weapon);
        foreach (var armor in gear.Armors.Where(a => a.Id == member.ArmorSlot1 || a.Id == member.SubArmorSlot1))
            power += CombatPower.Of(call.World.Row<Armor>(armor.ArmorId), armor);
        if (gear.Accessories.Find(a => a.Id == member.AccessorySlot1) is { } accessory)
            power += CombatPower.Of(call.World.Row<Accessory>(accessory.AccessoryId));
        return power;
    }

    static int OfStyle(Call call, int styleId)
    {
        // Takes the stats unrounded, unlike the party screens, and leaves out the BP recovery.
        var (hp, _, stats, resists) = MemberStats.Styled(call, styleId);
        return CombatPower.Of(hp, stats, resists);
    }
}
