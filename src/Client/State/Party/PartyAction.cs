using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

/// <summary>Loads and saves the player's parties, and tells what is being edited.</summary>
public sealed class PartyAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetPartyList() => Fetch<Parties>(nameof(PartyStore.OnGetPartyList), new Network.Party.SummaryRequest());

    public ApiTaskListener UpdateParty(Model.Party party)
    {
        var request = new Network.Party.UpdateRequest();
        request.AddBody("party_number", party.PartyNumber);
        request.AddBody("party_name", party.Name);
        request.AddBody("formation_id", party.FormationId);
        request.AddBody("members", party.Members.Select(ToRecord).ToList());
        return Fetch<Model.Api.Party>(nameof(PartyStore.OnUpdateParty), request);
    }

    static PartyMemberRef ToRecord(EquippedStyle member) =>
        new()
        {
            Order = member.Order,
            StyleId = member.StyleId,
            WeaponSlot1 = member.Weapon.WeaponId,
            ArmorSlot1 = member.MainArmor.ArmorId,
            SubArmorSlot1 = member.SubArmor.ArmorId,
            AccessorySlot1 = member.Accessory.AccessoryId,
            InheritedSkillId = member.InheritedSkill.SkillId,
        };

    public ApiTaskListener ValidatePartyName(string name) =>
        Connect(With(new Network.Party.Name.ValidateRequest(), "party_name", name))
            .OnSuccess(_ => Trigger(nameof(PartyStore.OnValidatePartyNameSuccess)))
            .OnApplicationError(_ => Trigger(nameof(PartyStore.OnValidatePartyNameFailure)));

    public void SetCurrentPartyIndex(int index) => Trigger(nameof(PartyStore.OnSetCurrentPartyIndex), index);

    public void SetCurrentMemberIndex(int index) => Trigger(nameof(PartyStore.OnSetCurrentMemberIndex), index);

    // An id below 1 takes the piece off.

    public void ChangeWeapon(int partyNumber, int styleId, int weaponId) =>
        Trigger(nameof(PartyStore.OnChangeWeapon), partyNumber, styleId, weaponId);

    public void ChangeMainArmor(int partyNumber, int styleId, int armorId) =>
        Trigger(nameof(PartyStore.OnChangeMainArmor), partyNumber, styleId, armorId);

    public void ChangeSubArmor(int partyNumber, int styleId, int armorId) =>
        Trigger(nameof(PartyStore.OnChangeSubArmor), partyNumber, styleId, armorId);

    public void ChangeAccessory(int partyNumber, int styleId, int accessoryId) =>
        Trigger(nameof(PartyStore.OnChangeAccessory), partyNumber, styleId, accessoryId);
}
