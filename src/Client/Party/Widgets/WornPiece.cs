/*
 * Draws the piece that a member wears in one slot and opens its details on request. Build makes
 * the object and sets its slot and template size. Show then stores the member, clears the old
 * thumbnail and has the factory for that slot draw a new one. OpenDetail reads the member that
 * Show stored, so Show has to run first.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The thumbnail of what a member wears in one slot, and the way to that piece's details.</summary>
public sealed class WornPiece : Component
{
    public const float SMALL = 96,
        LARGE = 128;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    WeaponThumbnailFactory weapons = null!;

    [Inject]
    ArmorThumbnailFactory armors = null!;

    [Inject]
    AccessoryThumbnailFactory accessories = null!;

    public PartyEquipment.Mode slot;
    public bool isLarge;

    EquippedStyle member = null!;

    /// <summary>
    /// Any slot but MainArmor gives the sub armor, so read this only when the slot is one of the
    /// two armor modes.
    /// </summary>
    Armor Armor => slot == PartyEquipment.Mode.MainArmor ? member.MainArmor : member.SubArmor;

    public static WornPiece Build(PartyEquipment.Mode slot, float size)
    {
        var piece = Stack.Free($"Worn{slot}").Sized(size, size).GameObject.Add<WornPiece>();
        piece.slot = slot;
        // Only a size of exactly LARGE takes the 128 templates; any other takes the 96 ones,
        // whatever the object measures.
        piece.isLarge = size == LARGE;
        return piece;
    }

    public ThumbnailBase Show(EquippedStyle member)
    {
        this.member = member;
        // Show can run again for another member; without this the old thumbnail would stay beside
        // the new one.
        Transform.DestroyChildren();
        var all = Thumbnails.I;
        switch (slot)
        {
            case PartyEquipment.Mode.Weapon:
                weapons.Initialize(isLarge ? all.WeaponThumbnail128x128 : all.WeaponThumbnail96x96);
                return weapons.CreateWithPlayerData(member.Weapon.PlayerWeapon, this)!;
            case PartyEquipment.Mode.Accessory:
                accessories.Initialize(isLarge ? all.AccessoryThumbnail128x128 : all.AccessoryThumbnail96x96);
                return accessories.CreateWithPlayerData(member.Accessory.PlayerAccessory, this)!;
            // Both armor slots land here, and Armor picks the main or the sub piece.
            default:
                armors.Initialize(isLarge ? all.ArmorThumbnail128x128 : all.ArmorThumbnail96x96);
                return armors.CreateWithPlayerData(Armor.PlayerArmor, this)!;
        }
    }

    /// <summary>An empty slot opens nothing. A member holds copies of records, so the store's are shown: only those follow a lock.</summary>
    public void OpenDetail()
    {
        switch (slot)
        {
            case PartyEquipment.Mode.Weapon when playerDataStore.GetWeapon(member.Weapon.WeaponId) is { } weapon:
                dialogManager.OpenDetail(weapon.PlayerWeapon);
                break;
            case PartyEquipment.Mode.MainArmor or PartyEquipment.Mode.SubArmor when playerDataStore.GetArmor(Armor.ArmorId) is { } armor:
                dialogManager.OpenDetail(armor.PlayerArmor);
                break;
            case PartyEquipment.Mode.Accessory when playerDataStore.GetAccessory(member.Accessory.AccessoryId) is { } accessory:
                dialogManager.OpenDetail(accessory.PlayerAccessory);
                break;
        }
    }
}
