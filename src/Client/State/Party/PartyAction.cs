using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

/// <summary>Loads and saves the player's parties, and tells what is being edited.</summary>
public sealed class PartyAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetPartyList() => Fetch(nameof(PartyStore.OnGetPartyList), new Network.Party.SummaryRequest());

    public ApiTaskListener UpdateParty(Model.Party party)
    {
        var edited = ToRecord(party);
        return Fetch(nameof(PartyStore.OnUpdateParty), new Network.Party.UpdateRequest(edited))
            .OnSuccess(_ => PlayerSetting.I.UnsentParties.Forget(edited))
            .OnApplicationError(_ => PlayerSetting.I.UnsentParties.Keep(edited))
            .OnAborted(() => PlayerSetting.I.UnsentParties.Keep(edited));
    }

    /// <summary>In place of <see cref="UpdateParty"/> on the way to the title after a fatal error: the next start sends it.</summary>
    public static void KeepParty(Model.Party party) => PlayerSetting.I.UnsentParties.Keep(ToRecord(party));

    static Model.Api.Party ToRecord(Model.Party party) =>
        new()
        {
            PartyNumber = party.PartyNumber,
            Name = party.Name,
            FormationId = party.FormationId,
            Members = party.Members.ConvertAll(ToRecord),
        };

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
        Connect(new Network.Party.Name.ValidateRequest(new() { PartyName = name }))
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
