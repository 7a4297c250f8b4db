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
        Send<PlayerSummary>(new Network.Player.SummaryRequest(), summary =>
            {
                Trigger("GetPlayerData", summary);
                complete();
            })
            .OnApplicationError(ErrorManager.FatalApiError);
        return handler;
    }

    public ApiTaskListener GetPlayerDetailResult() =>
        Fetch<PlayerDetailResult>("GetPlayerDetailResult", new Network.Player.DetailRequest());

    public ApiTaskListener GetPlayerStatus() =>
        Fetch<PlayerStatus>("GetPlayerStatus", new Network.Player.InfoRequest(), showLoading: false);

    public ApiTaskListener GetCharacters() => Fetch<CharacterDetails>("GetCharacters", new Network.Player.Character.ListRequest());

    public ApiTaskListener GetStyles() => Fetch<StyleDetails>("GetStyles", new Network.Player.Style.ListRequest());

    public ApiTaskListener GetWeapons() => Fetch<Weapons>("GetWeapons", new Network.Player.Weapon.ListRequest());

    public ApiTaskListener GetFormations() => Fetch<Formations>("GetFormations", new Network.Player.Formation.ListRequest());

    public ApiTaskListener GetArmors() => Fetch<Armors>("GetArmors", new Network.Player.Armor.ListRequest());

    public ApiTaskListener GetAccessories() => Fetch<Accessories>("GetAccessories", new Network.Player.Accessory.ListRequest());

    public ApiTaskListener GetEquipmentBag() => Fetch<EquipmentBag>("GetEquipmentCount", new Network.Player.Equipment.CountRequest());

    public ApiTaskListener GetItems(bool showLoading = true) =>
        Fetch<ItemRefs>("GetItems", new Network.Player.Item.ListRequest(), showLoading);

    public ApiTaskListener GetInheritableSkills(int styleId) =>
        Send<SkillRefs>(With(new Network.Player.Skill.Inheritable.ListRequest(), "style_id", styleId), skills =>
                Trigger("GetInheritableSkills", styleId, skills)
            )
            .OnAborted(() => Trigger("GetInheritableSkillsAborted"));

    public ApiTaskListener UpdatePlayerName(string newPlayerName) =>
        UpdateProfile(new Network.Player.Nickname.UpdateRequest(), "nick_name", newPlayerName)
            .OnApplicationError(error => Trigger("PlayerNameInputError", error));

    public ApiTaskListener UpdatePlayerComment(string comment) =>
        UpdateProfile(new Network.Player.Comment.UpdateRequest(), "comment", comment)
            .OnApplicationError(error => Trigger("PlayerCommentInputError", error));

    public ApiTaskListener UpdatePlayerStyle(int styleId) =>
        UpdateProfile(new Network.Player.Favorite.UpdateRequest(), "style_id", styleId);

    ApiTaskListener UpdateProfile(ApiRequest request, string key, object value) =>
        Connect(With(request, key, value)).OnSuccess(_ => GetPlayerDetailResult());

    public ApiTaskListener UpdateWeaponLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch<Weapons>("UpdateWeaponLockStatus", Lock(new Network.Player.Weapon.LockRequest(), ids, lockStatus));

    public ApiTaskListener UpdateArmorLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch<Armors>("UpdateArmorLockStatus", Lock(new Network.Player.Armor.LockRequest(), ids, lockStatus));

    public ApiTaskListener UpdateAccessoryLockStatus(IEnumerable<int> ids, bool lockStatus) =>
        Fetch<Accessories>("UpdateAccessoryLockStatus", Lock(new Network.Player.Accessory.LockRequest(), ids, lockStatus));

    static ApiRequest Lock(ApiRequest request, IEnumerable<int> ids, bool lockStatus) =>
        With(With(request, "ids", ids.ToArray()), "lock", lockStatus);

    /// <summary>Asks for the quest that was interrupted.</summary>
    public ApiTaskListener GetQuestResume() =>
        Fetch<QuestResumeResult>("QuestResume", new Network.Quest.ResumeRequest()).OnApplicationError(ErrorManager.FatalApiError);

    /// <summary>Gives the interrupted quest up.</summary>
    public ApiTaskListener RetireQuestResume() => Connect(new Network.Quest.RetireRequest());

    // What came with the answer to another request.

    public void UpdatePlayerStatus(PlayerStatus playerStatus) => Trigger("GetPlayerStatus", playerStatus);

    public void UpdateItems(ItemRefs items) => Trigger("GetItems", items);

    public void UpdateEquipmentBag(EquipmentBag bag) => Trigger("GetEquipmentCount", bag);

    /// <summary>The stamina after a battle.</summary>
    public void BattleWin(int now, int max) => Trigger("BattleWin", now, max);

    public void AutoRecoveryStamina() => Trigger("AutoRecoveryStamina");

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
                    .SelectMany(character => CharacterActor.GetSpriteNameList(character.CharacterId))
            );
        Trigger("PreLoadSpritesStart");
        spriteLoader.KeepAcrossScenes(pictures);
        spriteLoader.PreLoadSprites([.. pictures], () => Trigger("PreLoadSpritesCompleted"));
    }
}
