/*
 * Turns a party record of ids into full members and a formation, and lets them be edited. The
 * constructor looks each id up in the player's data and fills gaps with empty equipment. Edits to
 * formation and members stay in this object's properties and are not written back to PlayerParty,
 * while the name is. A party counts as changed through its own flag or that of a member.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>One of the player's parties, to be shown and edited. Screens edit a clone and send it or drop it.</summary>
public sealed class Party
{
    /// <summary>
    /// Covers name, formation and the member list; changes inside a member are found through the
    /// member's own flag.
    /// </summary>
    bool isDirty;

    public Party(Api.Party playerParty, PlayerDataStore playerDataStore, bool isChanged = false)
    {
        isDirty = isChanged;
        PlayerParty = playerParty;
        // Formation stays null when the player does not own the recorded one.
        if (playerDataStore.FormationList.Find(formation => formation.FormationId == playerParty.FormationId) is { } owned)
            Formation = new Formation(FormationContainer.Get(owned.FormationId)!, owned);
        Members = [.. playerParty.Members.Select(member => NewMember(member, playerDataStore))];
    }

    Party(Party other)
    {
        // The record is copied too, because SetName writes into it.
        PlayerParty = other.PlayerParty.Clone();
        Formation = other.Formation?.Clone();
        Members = [.. other.Members.Select(member => member.Clone())];
        isDirty = other.isDirty;
    }

    public Api.Party PlayerParty { get; }
    public Formation? Formation { get; private set; }
    public List<EquippedStyle> Members { get; private set; }

    public int PartyNumber => PlayerParty.PartyNumber;
    public string Name => PlayerParty.Name;
    /// <summary>
    /// Needs a formation, so check Formation for null first.
    /// </summary>
    public int FormationId => Formation!.FormationId;
    public bool IsDirty => isDirty || Members.Exists(member => member.IsDirty);
    public int CombatPower => Members.Sum(member => member.CombatPower);

    /// <summary>
    /// Empty slots get empty equipment instead of null, so the sums in EquippedStyle need no null
    /// checks.
    /// </summary>
    static EquippedStyle NewMember(PartyMemberRef member, PlayerDataStore store)
    {
        // This comes first, since an empty weapon needs the style's weapon type. A style missing
        // from the player's list gets a new record with just its id.
        var styledCharacter = store.GetStyledCharacter(
            store.StyleList.Find(one => one.StyleId == member.StyleId) ?? new StyleDetail(member.StyleId)
        );
        return new EquippedStyle(
            styledCharacter,
            store.GetWeapon(member.WeaponSlot1) ?? new Weapon(styledCharacter.Style.MasterStyle.weapon_type),
            store.GetArmor(member.ArmorSlot1) ?? new Armor(ArmorType.Zenshinyoroi),
            store.GetArmor(member.SubArmorSlot1) ?? new Armor(ArmorType.Kabuto),
            store.GetAccessory(member.AccessorySlot1) ?? new Accessory(),
            member.InheritedSkillId is { } skill && SkillContainer.Get(skill) is { } master
                ? new InheritedSkill(master, new SkillStatus(skill))
                : new InheritedSkill()
        )
        {
            Order = member.Order,
        };
    }

    public void SetName(string name)
    {
        PlayerParty.Name = name;
        isDirty = true;
    }

    /// <summary>
    /// PlayerParty keeps its former formation id, so read the current one from FormationId.
    /// </summary>
    public void SetFormation(Formation formation) => (Formation, isDirty) = (formation, true);

    public void SetMembers(List<EquippedStyle> members) => (Members, isDirty) = (members, true);

    /// <summary>Two members exchange their places in the list and in the formation.</summary>
    public void ChangeMemberPosition(int fromIndex, int toIndex)
    {
        // The swap works on a copy of the list, so whoever holds the former list keeps its
        // sequence. Orders are swapped after the members, so each index keeps its Order: A with 1
        // and B with 2 become B with 1 and A with 2.
        var members = Members.ToList();
        (members[fromIndex], members[toIndex]) = (members[toIndex], members[fromIndex]);
        (members[fromIndex].Order, members[toIndex].Order) = (members[toIndex].Order, members[fromIndex].Order);
        SetMembers(members);
    }

    /// <summary>Takes over the other party's formation and members; number and name stay.</summary>
    public void Copy(Party party)
    {
        // The formation object is shared, but members are cloned because their equipment is
        // changed in place. SetMembers raises the flag for both.
        Formation = party.Formation;
        SetMembers([.. party.Members.Select(member => member.Clone())]);
    }

    public Party Clone() => new(this);

    public bool IsEquipped(WeaponDetail weapon) => GetEquippedStyle(weapon) != null;

    public bool IsEquipped(ArmorDetail armor) => GetEquippedStyle(armor) != null;

    public bool IsEquipped(AccessoryRef accessory) => GetEquippedStyle(accessory) != null;

    public EquippedStyle? GetEquippedStyle(WeaponDetail weapon) => Members.Find(member => member.IsEquipped(weapon));

    public EquippedStyle? GetEquippedStyle(ArmorDetail armor) => Members.Find(member => member.IsEquipped(armor));

    public EquippedStyle? GetEquippedStyle(AccessoryRef accessory) => Members.Find(member => member.IsEquipped(accessory));

    /// <summary>
    /// Takes over the equipment of an edited copy of one member. Who wore a piece of it until now gets the edited member's old one.
    /// </summary>
    public void ChangeEquipment(EquippedStyle changedStyle)
    {
        // The style id identifies the member; if no member has it, nothing changes.
        if (Members.Find(member => member.StyleId == changedStyle.StyleId) is not { } edited)
            return;
        // The others are served first, while the edited member still has its old pieces. If A
        // holds sword 1, B holds sword 2 and A's copy chose sword 2, B gets sword 1 and then A
        // gets sword 2.
        foreach (var other in Members.Where(member => member.StyleId != changedStyle.StyleId))
        {
            if (other.IsEquipped(changedStyle.Weapon.PlayerWeapon))
                other.ChangeWeapon(edited.Weapon);
            if (other.IsEquipped(changedStyle.MainArmor.PlayerArmor))
                other.ChangeMainArmor(edited.MainArmor);
            if (other.IsEquipped(changedStyle.SubArmor.PlayerArmor))
                other.ChangeSubArmor(edited.SubArmor);
            if (other.IsEquipped(changedStyle.Accessory.PlayerAccessory))
                other.ChangeAccessory(edited.Accessory);
        }
        // Only the four pieces are taken over; a different inherited skill in the copy is ignored.
        edited.ChangeEquipment(changedStyle);
    }
}
