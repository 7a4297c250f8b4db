/*
 * Works out the soft lock of every piece anew from the members of all parties, so it has to run
 * after their slots have changed.
 */
using Orvane.Server.Players;

namespace Orvane.Server.Organization;

/// <summary>Keeps the second lock of equipment: it holds while any party wears the piece.</summary>
static class Worn
{
    public static void Mark(PlayerState player)
    {
        var members = player.Parties.Parties.SelectMany(party => party.Members).ToList();
        HashSet<int?> weapons = [.. members.Select(m => m.WeaponSlot1)],
            accessories = [.. members.Select(m => m.AccessorySlot1)];
        // Both kinds of armour lie in one list, so their slots share a set. Nulls from empty slots
        // match no piece.
        HashSet<int?> armors = [.. members.Select(m => m.ArmorSlot1), .. members.Select(m => m.SubArmorSlot1)];
        foreach (var weapon in player.Gear.Weapons)
            weapon.SoftLock = weapons.Contains(weapon.Id);
        foreach (var armor in player.Gear.Armors)
            armor.SoftLock = armors.Contains(armor.Id);
        foreach (var accessory in player.Gear.Accessories)
            accessory.SoftLock = accessories.Contains(accessory.Id);
    }
}
