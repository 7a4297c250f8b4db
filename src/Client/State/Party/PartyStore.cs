using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Flux;

/// <summary>The player's parties, and which party and member are being edited.</summary>
public sealed class PartyStore : StoreBase
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public PartyStore(Dispatcher dispatcher)
        : base(dispatcher)
    {
        ListenTo<PartyAction>();
        ListenTo<PlayerDataAction>();
    }

    public List<Model.Party>? PartyList { get; private set; }
    public int CurrentPartyIndex { get; private set; }
    public int CurrentMemberIndex { get; private set; }
    public Model.Party? CurrentParty => PartyList?.ElementAtOrDefault(CurrentPartyIndex);

    /// <summary>Those that the server doesn't have as they are now: edited, or refused earlier.</summary>
    /// <remarks>The current one comes last: the server takes the last for the one in use.</remarks>
    public List<Model.Party> ChangedParties =>
        [.. (PartyList ?? []).Where(static party => party.IsDirty).OrderBy(party => party == CurrentParty)];
    public EquippedStyle? CurrentMember => CurrentParty?.Members.ElementAtOrDefault(CurrentMemberIndex);

    public OrderedSubject<Unit> GetPartyListSubject { get; } = new();
    public OrderedSubject<Unit> UpdatePartySubject { get; } = new();
    public OrderedSubject<Unit> ChangeWeaponSubject { get; } = new();
    public OrderedSubject<Unit> ChangeMainArmorSubject { get; } = new();
    public OrderedSubject<Unit> ChangeSubArmorSubject { get; } = new();
    public OrderedSubject<Unit> ChangeAccessorySubject { get; } = new();
    public OrderedSubject<bool> ValidatePartyNameSubject { get; } = new();

    public void OnGetPartyList(Parties partyList)
    {
        var unsent = PlayerSetting.I.UnsentParties.Parties.ToDictionary(party => party.PartyNumber);
        PartyList =
        [
            .. partyList.Parties.Select(party =>
                unsent.TryGetValue(party.PartyNumber, out var edited)
                    ? new Model.Party(edited, playerDataStore, isChanged: true)
                    : new Model.Party(party, playerDataStore)
            ),
        ];
        GetPartyListSubject.OnNext(Unit.Default);
        int power = PartyList.Select(party => party.CombatPower).DefaultIfEmpty().Max();
        Outside.Tell("push", $"Rank {playerDataStore.PlayerRank.Value}, MaxCombatPower {power}");
    }

    public void OnUpdateParty(Model.Api.Party playerParty)
    {
        int at = PartyList?.FindIndex(party => party.PartyNumber == playerParty.PartyNumber) ?? -1;
        if (at >= 0)
            PartyList![at] = new Model.Party(playerParty, playerDataStore);
        UpdatePartySubject.OnNext(Unit.Default);
    }

    public void OnSetCurrentPartyIndex(int index) => CurrentPartyIndex = index;

    public void OnSetCurrentMemberIndex(int index) => CurrentMemberIndex = index;

    public void OnChangeWeapon(int partyNumber, int styleId, int weaponId)
    {
        if (FindMember(partyNumber, styleId) is { } member)
            member.ChangeWeapon(
                weaponId < 1
                    ? new(member.StyledCharacter.Style.MasterStyle.weapon_type)
                    : playerDataStore.GetWeapon(weaponId) ?? member.Weapon
            );
        ChangeWeaponSubject.OnNext(Unit.Default);
    }

    public void OnChangeMainArmor(int partyNumber, int styleId, int armorId)
    {
        if (FindMember(partyNumber, styleId) is { } member)
            member.ChangeMainArmor(armorId < 1 ? new(ArmorType.Zenshinyoroi) : playerDataStore.GetArmor(armorId) ?? member.MainArmor);
        ChangeMainArmorSubject.OnNext(Unit.Default);
    }

    public void OnChangeSubArmor(int partyNumber, int styleId, int armorId)
    {
        if (FindMember(partyNumber, styleId) is { } member)
            member.ChangeSubArmor(armorId < 1 ? new(ArmorType.Kabuto) : playerDataStore.GetArmor(armorId) ?? member.SubArmor);
        ChangeSubArmorSubject.OnNext(Unit.Default);
    }

    public void OnChangeAccessory(int partyNumber, int styleId, int accessoryId)
    {
        if (FindMember(partyNumber, styleId) is { } member)
            member.ChangeAccessory(accessoryId < 1 ? new() : playerDataStore.GetAccessory(accessoryId) ?? member.Accessory);
        ChangeAccessorySubject.OnNext(Unit.Default);
    }

    EquippedStyle? FindMember(int partyNumber, int styleId) =>
        PartyList?.Find(party => party.PartyNumber == partyNumber)?.Members.Find(member => member.StyleId == styleId);

    public void OnValidatePartyNameSuccess() => ValidatePartyNameSubject.OnNext(true);

    public void OnValidatePartyNameFailure() => ValidatePartyNameSubject.OnNext(false);
}
