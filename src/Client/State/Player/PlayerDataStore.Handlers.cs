using Orvane.Model.Api;
using R3;

namespace Orvane.Flux;

// What the store does with each announcement. Subjects publish after the data is stored.
public sealed partial class PlayerDataStore
{
    public void OnGetPlayerData(PlayerSummary summary)
    {
        OnGetPlayerStatus(summary.Player);
        OnGetCharacters(new CharacterDetails { Characters = summary.Characters });
        OnGetStyles(new StyleDetails { Styles = summary.Styles });
        OnGetWeapons(new Weapons { Weapons = summary.Weapons });
        OnGetArmors(new Armors { Armors = summary.Armors });
        OnGetAccessories(new Accessories { Accessories = summary.Accessories });
        OnGetEquipmentCount(summary.EquipmentBag);
        OnGetItems(new ItemRefs { Items = summary.Items });
        OnGetFormations(new Formations { Formations = summary.Formations });
        if (summary.LatestParty != null)
            LatestPartyNumber = summary.LatestParty.PartyNumber;
        IsPlayerDataLoaded = true;
    }

    public void OnGetPlayerDetailResult(PlayerDetailResult playerDetailResult)
    {
        PlayerDetailResult = playerDetailResult;
        PlayerDetailResultLoaded.OnNext(playerDetailResult);
    }

    public void OnGetPlayerStatus(PlayerStatus playerStatus)
    {
        PlayerStatus = playerStatus;
        PlayerRank.Value = playerStatus.Rank;
        PlayerTotalExp.Value = playerStatus.TotalExp;
        PlayerFreeCoin.Value = playerStatus.Free;
        PlayerPaidCoin.Value = playerStatus.Paid;
        PlayerTotalCoin.Value = playerStatus.Free + playerStatus.Paid;
        PlayerAurum.Value = playerStatus.Aurum;
        PlayerStamina.Value = playerStatus.Stamina;
        PlayerMaxStamina.Value = playerStatus.MaxStamina;
        StaminaUpdatedAt.Value = playerStatus.StaminaUpdatedAt;
        StatusLoaded.OnNext(Unit.Default);
        notificationManager.StaminaFilledTime = StaminaFilledTime;
    }

    public void OnGetCharacters(CharacterDetails characters)
    {
        Characters = characters;
        CharactersLoaded.OnNext(Unit.Default);
    }

    public void OnGetStyles(StyleDetails styles)
    {
        Styles = styles;
        StylesLoaded.OnNext(Unit.Default);
    }

    public void OnGetWeapons(Weapons weapons)
    {
        Weapons = weapons;
        WeaponsLoaded.OnNext(Unit.Default);
    }

    public void OnGetArmors(Armors armors)
    {
        Armors = armors;
        ArmorsLoaded.OnNext(Unit.Default);
    }

    public void OnGetAccessories(Accessories accessories)
    {
        Accessories = accessories;
        AccessoriesLoaded.OnNext(Unit.Default);
    }

    public void OnGetEquipmentCount(EquipmentBag bag)
    {
        EquipmentBag = bag;
        EquipmentBagLoaded.OnNext(Unit.Default);
    }

    public void OnGetItems(ItemRefs items)
    {
        Items = items;
        ItemsLoaded.OnNext(Unit.Default);
    }

    public void OnGetFormations(Formations formations)
    {
        Formations = formations;
        FormationsLoaded.OnNext(Unit.Default);
    }

    public void OnGetInheritableSkills(int styleId, SkillRefs skills)
    {
        InheritableSkillDict[styleId] = skills;
        SkillsLoaded.OnNext(Unit.Default);
    }

    public void OnGetInheritableSkillsAborted()
    {
        var dropped = SkillsLoaded;
        SkillsLoaded = new();
        dropped.OnError(new Exception());
    }

    public void OnPlayerNameInputError(Error error) => PlayerNameInputError.OnNext(error);

    public void OnPlayerCommentInputError(Error error) => PlayerCommentInputError.OnNext(error);

    public void OnUpdateWeaponLockStatus(Weapons weapons) =>
        Merge(WeaponList, weapons.Weapons, weapon => weapon.Id, (known, changed) => known.Copy(changed));

    public void OnUpdateArmorLockStatus(Armors armors) =>
        Merge(ArmorList, armors.Armors, armor => armor.Id, (known, changed) => known.Copy(changed));

    public void OnUpdateAccessoryLockStatus(Accessories accessories) =>
        Merge(AccessoryList, accessories.Accessories, accessory => accessory.Id, (known, changed) => known.Copy(changed));

    /// <summary>Known pieces stay the same objects, so that every screen that shows them sees the change.</summary>
    static void Merge<T>(List<T> owned, List<T> changes, Func<T, int> id, Action<T, T> copy)
        where T : class
    {
        foreach (var changed in changes)
            if (owned.Find(piece => id(piece) == id(changed)) is { } known)
                copy(known, changed);
            else
                owned.Add(changed);
    }

    public void OnPreLoadSpritesStart()
    {
        PreLoadSpritesStart.OnNext(Unit.Default);
        IsSpriteLoaded = false;
        IsSpriteLoadProcessing = true;
    }

    public void OnPreLoadSpritesCompleted()
    {
        PreLoadSpritesComplete.OnNext(Unit.Default);
        IsSpriteLoaded = true;
        IsSpriteLoadProcessing = false;
    }

    public void OnBattleWin(int now, int max)
    {
        PlayerStamina.Value = now;
        PlayerMaxStamina.Value = max;
        // A new rank fills it.
        if (now >= max)
            notificationManager.StaminaFilledTime = 0;
    }

    public void OnQuestResume(QuestResumeResult value) => QuestResume = value;

    public void OnAutoRecoveryStamina()
    {
        if (PlayerStamina.Value >= PlayerMaxStamina.Value)
            return;
        PlayerStamina.Value++;
        // The point is counted now; what is computed from this time must not count it again.
        StaminaUpdatedAt.Value += GameDefine.StaminaRecovoringTime;
    }

    public void OnStartBattle(CreatedQuest value) => LatestPartyNumber = value.Battle.PartyNumber;

    public void OnResumeBattle(CreatedQuest value) => OnStartBattle(value);

    public void OnUpdateParty(Model.Api.Party playerParty) => LatestPartyNumber = playerParty.PartyNumber;
}
