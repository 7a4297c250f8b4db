using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;

namespace Orvane.Flux;

/// <summary>Loads and changes the player's account.</summary>
public sealed class PlayerDataAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    /// <summary>The whole account at once. Completes when the store holds it.</summary>
    public AsyncHandler GetPlayerData()
    {
        var handler = new AsyncHandler(out var complete);
        Send(new Network.Player.SummaryRequest(), summary =>
            {
                Trigger(nameof(PlayerDataStore.OnGetPlayerData), summary);
                complete();
            })
            .OnApplicationError(ErrorManager.FatalApiError);
        return handler;
    }

    /// <summary>What was refused or cut off earlier. A party that is refused again stays as the server has it.</summary>
    public void SendUnsentParties()
    {
        var unsent = PlayerSetting.I.UnsentParties;
        foreach (var party in unsent.BeginStart())
            Connect(new Network.Party.UpdateRequest(party))
                .OnSuccess(_ => unsent.Forget(party))
                .OnApplicationError(_ => unsent.Forget(party));
    }

    /// <summary>
    /// A draw whose answer was lost: the server still has it under the request's id. It knows no button 0, so that nothing is drawn and paid
    /// when the request had not reached it. Nobody is kept from playing by this: without an answer, the next occasion asks again.
    /// </summary>
    public ApiTaskListener? AskForLostDraw()
    {
        var unseen = PlayerSetting.I.UnseenDraw;
        if (unseen.RequestId == "")
            return null;
        var request = new Network.Gacha.Button.DrawRequest(new()) { Id = unseen.RequestId };
        return Connect(request)
            .SetAllErrorSuppression()
            .OnSuccess(responses =>
            {
                if (request.Reply(responses[0]) is { } result)
                    unseen.Begin(result);
            })
            .OnApplicationError(error =>
            {
                if (error?.Code < ServerCode.MAINTENANCE)
                    unseen.End();
            });
    }

    public ApiTaskListener GetPlayerDetailResult() =>
        Fetch(nameof(PlayerDataStore.OnGetPlayerDetailResult), new Network.Player.DetailRequest());

    public ApiTaskListener GetPlayerStatus(bool showLoading = false) =>
        Fetch(nameof(PlayerDataStore.OnGetPlayerStatus), new Network.Player.InfoRequest(), showLoading);

    /// <summary>Comes before a refusal for want of stamina, since some may have recovered unseen.</summary>
    public ApiTaskListener CheckStamina(int needed, Action onEnough, Action onShortage) =>
        GetPlayerStatus(showLoading: true).OnSuccess(_ => (playerDataStore.PlayerStamina.Value < needed ? onShortage : onEnough).Invoke());

    public ApiTaskListener GetCharacters() => Fetch(nameof(PlayerDataStore.OnGetCharacters), new Network.Player.Character.ListRequest());

    public ApiTaskListener GetStyles() => Fetch(nameof(PlayerDataStore.OnGetStyles), new Network.Player.Style.ListRequest());

    public ApiTaskListener GetWeapons() => Fetch(nameof(PlayerDataStore.OnGetWeapons), new Network.Player.Weapon.ListRequest());

    public ApiTaskListener GetFormations() => Fetch(nameof(PlayerDataStore.OnGetFormations), new Network.Player.Formation.ListRequest());

    public ApiTaskListener GetArmors() => Fetch(nameof(PlayerDataStore.OnGetArmors), new Network.Player.Armor.ListRequest());

    public ApiTaskListener GetAccessories() => Fetch(nameof(PlayerDataStore.OnGetAccessories), new Network.Player.Accessory.ListRequest());

    public ApiTaskListener GetEquipmentBag() =>
        Fetch(nameof(PlayerDataStore.OnGetEquipmentCount), new Network.Player.Equipment.CountRequest());

    public ApiTaskListener GetItems(bool showLoading = true) =>
        Fetch(nameof(PlayerDataStore.OnGetItems), new Network.Player.Item.ListRequest(), showLoading);

    public ApiTaskListener GetInheritableSkills(int styleId) =>
        Send(new Network.Player.Skill.Inheritable.ListRequest(new() { StyleId = styleId }), skills =>
                Trigger(nameof(PlayerDataStore.OnGetInheritableSkills), styleId, skills)
            )
            .OnAborted(() => Trigger(nameof(PlayerDataStore.OnGetInheritableSkillsAborted)));

    public ApiTaskListener UpdatePlayerName(string newPlayerName) =>
        UpdateProfile(new Network.Player.Nickname.UpdateRequest(new() { NickName = newPlayerName }))
            .OnApplicationError(error => Trigger(nameof(PlayerDataStore.OnPlayerNameInputError), error));

    public ApiTaskListener UpdatePlayerComment(string comment) =>
        UpdateProfile(new Network.Player.Comment.UpdateRequest(new() { Comment = comment }))
            .OnApplicationError(error => Trigger(nameof(PlayerDataStore.OnPlayerCommentInputError), error));

    public ApiTaskListener UpdatePlayerStyle(int styleId) =>
        UpdateProfile(new Network.Player.Favorite.UpdateRequest(new() { StyleId = styleId }));

    ApiTaskListener UpdateProfile(ApiRequest request) => Connect(request).OnSuccess(_ => GetPlayerDetailResult());

    public ApiTaskListener UpdateWeaponLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch(nameof(PlayerDataStore.OnUpdateWeaponLockStatus), new Network.Player.Weapon.LockRequest(Lock(ids, lockStatus)));

    public ApiTaskListener UpdateArmorLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch(nameof(PlayerDataStore.OnUpdateArmorLockStatus), new Network.Player.Armor.LockRequest(Lock(ids, lockStatus)));

    public ApiTaskListener UpdateAccessoryLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch(nameof(PlayerDataStore.OnUpdateAccessoryLockStatus), new Network.Player.Accessory.LockRequest(Lock(ids, lockStatus)));

    static LockRequest Lock(IEnumerable<int> ids, bool lockStatus) => new() { Ids = [.. ids], Lock = lockStatus };

    /// <summary>Asks for the quest that was interrupted.</summary>
    public ApiTaskListener GetQuestResume() =>
        Fetch(nameof(PlayerDataStore.OnQuestResume), new Network.Quest.ResumeRequest()).OnApplicationError(ErrorManager.FatalApiError);

    /// <summary>Gives the interrupted quest up. It may have ended on another device, which is as good.</summary>
    public ApiTaskListener RetireQuestResume() => Connect(new Network.Quest.RetireRequest()).OnApplicationError(static _ => { });

    // What came with the answer to another request.

    public void UpdatePlayerStatus(PlayerStatus playerStatus) => Trigger(nameof(PlayerDataStore.OnGetPlayerStatus), playerStatus);

    public void UpdateItems(ItemRefs items) => Trigger(nameof(PlayerDataStore.OnGetItems), items);

    public void UpdateEquipmentBag(EquipmentBag bag) => Trigger(nameof(PlayerDataStore.OnGetEquipmentCount), bag);

    /// <summary>The stamina after a battle.</summary>
    public void BattleWin(int now, int max) => Trigger(nameof(PlayerDataStore.OnBattleWin), now, max);

    public void AutoRecoveryStamina() => Trigger(nameof(PlayerDataStore.OnAutoRecoveryStamina));

    /// <summary>Reloads the lists that rewards of these types have changed.</summary>
    public void UpdateAcquiredItemList(IEnumerable<RewardType> updateList)
    {
        foreach (var type in updateList)
            switch (type)
            {
                case RewardType.GeneralResource:
                    GetPlayerStatus();
                    break;
                case RewardType.Style:
                    GetCharacters();
                    GetStyles();
                    break;
                case RewardType.Weapon:
                    GetWeapons();
                    break;
                case RewardType.MainArmor or RewardType.SubArmor:
                    GetArmors();
                    break;
                case RewardType.Accessory:
                    GetAccessories();
                    break;
                case RewardType.Formation:
                    GetFormations();
                    break;
                default:
                    GetItems();
                    break;
            }
    }

    /// <summary>Fetches the pictures of everything that the player owns.</summary>
    public void PreLoadSprites()
    {
        var pictures = playerDataStore
            .StyleList.Select(style =>
                (
                    string.Format(AssetConstant.STYLE_ASSET_BUNDLE, style.StyleId),
                    string.Format(AssetConstant.STYLE_ICON_ASSET_FILE, style.StyleId)
                )
            )
            .Concat(
                playerDataStore
                    .WeaponList.Select(weapon => WeaponContainer.Get(weapon.WeaponId))
                    .OfType<Weapon>()
                    .Select(master =>
                        (
                            string.Format(AssetConstant.WEAPON_ASSET_BUNDLE, master.illust),
                            string.Format(AssetConstant.WEAPON_ASSET_FILE, master.illust)
                        )
                    )
            )
            .Concat(
                playerDataStore
                    .CharacterList.Where(character => CharacterContainer.Get(character.CharacterId) != null)
                    .SelectMany(character => AssetConstant.GetSpriteNameList(character.CharacterId))
            );
        Trigger(nameof(PlayerDataStore.OnPreLoadSpritesStart));
        spriteLoader.KeepAcrossScenes(pictures);
        spriteLoader.PreLoadSprites([.. pictures], () => Trigger(nameof(PlayerDataStore.OnPreLoadSpritesCompleted)));
    }
}
