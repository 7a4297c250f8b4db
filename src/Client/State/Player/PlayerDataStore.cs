using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using R3;

namespace Orvane.Flux;

/// <summary>The client's copy of the player's account.</summary>
public sealed partial class PlayerDataStore : StoreBase
{
    [Inject]
    NotificationManager notificationManager = null!;

    public PlayerDataStore(Dispatcher dispatcher)
        : base(dispatcher)
    {
        ListenTo<PlayerDataAction>();
        ListenTo<BattleAction>();
        ListenTo<PartyAction>();
    }

    public ReactiveProperty<int> PlayerRank { get; } = new(0);
    public ReactiveProperty<int> PlayerTotalExp { get; } = new(0);
    public ReactiveProperty<int> PlayerFreeCoin { get; } = new(0);
    public ReactiveProperty<int> PlayerPaidCoin { get; } = new(0);
    public ReactiveProperty<int> PlayerTotalCoin { get; } = new(0);
    public ReactiveProperty<int> PlayerAurum { get; } = new(0);
    public ReactiveProperty<int> PlayerStamina { get; } = new(10);
    public ReactiveProperty<int> PlayerMaxStamina { get; } = new(10);

    /// <summary>When the server counted the stamina last, in Unix seconds.</summary>
    public ReactiveProperty<int> StaminaUpdatedAt { get; } = new(0);

    public PlayerDetailResult PlayerDetailResult { get; private set; } = new();
    public PlayerStatus PlayerStatus { get; private set; } = new();
    public CharacterDetails? Characters { get; private set; }
    public StyleDetails? Styles { get; private set; }
    public Weapons? Weapons { get; private set; }
    public Formations? Formations { get; private set; }
    public Armors? Armors { get; private set; }
    public Accessories? Accessories { get; private set; }
    public EquipmentBag? EquipmentBag { get; private set; }
    public ItemRefs? Items { get; private set; }
    public Dictionary<int, SkillRefs> InheritableSkillDict { get; } = [];

    /// <summary>The interrupted quest. Whoever asks for it anew empties it first.</summary>
    public QuestResumeResult? QuestResume { get; set; }

    /// <summary>The party that was used last.</summary>
    public int LatestPartyNumber { get; private set; }

    public bool IsPlayerDataLoaded { get; private set; }
    public bool IsSpriteLoaded { get; private set; }
    public bool IsSpriteLoadProcessing { get; private set; }

    public OrderedSubject<PlayerDetailResult> PlayerDetailResultLoaded { get; } = new();
    public OrderedSubject<Error> PlayerNameInputError { get; } = new();
    public OrderedSubject<Error> PlayerCommentInputError { get; } = new();
    public OrderedSubject<Unit> StatusLoaded { get; } = new();
    public OrderedSubject<Unit> CharactersLoaded { get; } = new();
    public OrderedSubject<Unit> StylesLoaded { get; } = new();
    public OrderedSubject<Unit> WeaponsLoaded { get; } = new();
    public OrderedSubject<Unit> FormationsLoaded { get; } = new();
    public OrderedSubject<Unit> ArmorsLoaded { get; } = new();
    public OrderedSubject<Unit> AccessoriesLoaded { get; } = new();
    public OrderedSubject<Unit> EquipmentBagLoaded { get; } = new();
    public OrderedSubject<Unit> ItemsLoaded { get; } = new();

    /// <summary>Ends with an error when a load is dropped; the next load publishes on a new one.</summary>
    public OrderedSubject<Unit> SkillsLoaded { get; private set; } = new();

    public OrderedSubject<Unit> PreLoadSpritesStart { get; } = new();
    public OrderedSubject<Unit> PreLoadSpritesComplete { get; } = new();

    public List<CharacterDetail> CharacterList => Characters?.Characters ?? [];
    public List<StyleDetail> StyleList => Styles?.Styles ?? [];
    public List<WeaponDetail> WeaponList => Weapons?.Weapons ?? [];
    public List<ArmorDetail> ArmorList => Armors?.Armors ?? [];
    public List<AccessoryRef> AccessoryList => Accessories?.Accessories ?? [];
    public List<FormationRef> FormationList => Formations?.Formations ?? [];

    /// <summary>Without what has expired since it was loaded: the server drops that without telling.</summary>
    public List<ItemRef> ItemList =>
        Items?.Items is not { } loaded ? []
        : loaded.Exists(item => item.HasExpired) ? Items.Items = loaded.FindAll(item => !item.HasExpired)
        : loaded;

    public ItemRef? FindItem(RewardType type, int id) => ItemList.Find(item => item.ItemType == (int)type && item.ItemId == id);

    /// <summary>How many of an item the player holds. A style's pieces bear the style's id.</summary>
    public int GetQuantity(int itemId) => ItemList.Find(item => item.ItemId == itemId)?.Quantity ?? 0;

    public List<SkillRef> GetSkillList(int styleId) => InheritableSkillDict.GetValueOrDefault(styleId)?.Skills ?? [];

    /// <summary>The stamina including what has recovered since the last update.</summary>
    public int CurrentStamina =>
        (int)
            Math.Min(
                PlayerStamina.Value + (TimeManager.ClientTimeStamp - StaminaUpdatedAt.Value) / GameDefine.StaminaRecovoringTime,
                PlayerMaxStamina.Value
            );

    public int StaminaFilledTime =>
        (PlayerMaxStamina.Value - PlayerStamina.Value) * GameDefine.StaminaRecovoringTime + StaminaUpdatedAt.Value;

    // Owned pieces as screens show them; none for an id that the player does not own.

    public Model.Weapon? GetWeapon(int? id) =>
        WeaponList.Find(weapon => weapon.Id == id) is { } owned ? new(WeaponContainer.Get(owned.WeaponId)!, owned) : null;

    public Model.Armor? GetArmor(int? id) =>
        ArmorList.Find(armor => armor.Id == id) is { } owned ? new(ArmorContainer.Get(owned.ArmorId)!, owned) : null;

    public Model.Accessory? GetAccessory(int? id) =>
        AccessoryList.Find(accessory => accessory.Id == id) is { } owned ? new(AccessoryContainer.Get(owned.AccessoryId)!, owned) : null;

    /// <summary>What the character has left to spend on its styles.</summary>
    public int GetCharacterExp(int characterId) =>
        CharacterList.Find(character => character.CharacterId == characterId)?.TotalStyleExp ?? 0;

    /// <summary>Whether the dojo could raise the style's level.</summary>
    /// <param name="exp">What its character has to spend, where that is newer than the player's records.</param>
    public bool CanEnhance(StyleDetail style, int? exp = null, int levels = 1) =>
        StyleContainer.Get(style.StyleId) is { } master
        && DojoFormula.CanEnhance(
            style,
            master.rarity,
            exp ?? GetCharacterExp(master.character_id),
            level => StyleExpTableContainer.Get(level)!,
            levels
        );

    /// <summary>The player has never raised a level, and may not know that experience is spent in the dojo.</summary>
    public bool IsNewToDojo => !TutorialProgress.IsTutorial() && StyleList.TrueForAll(style => style.Level == 1);

    /// <summary>The style on its character, who may be new to the player.</summary>
    public Model.StyledCharacter GetStyledCharacter(StyleDetail style)
    {
        var masterStyle = StyleContainer.Get(style.StyleId)!;
        var masterCharacter = CharacterContainer.Get(masterStyle.character_id)!;
        var character = CharacterList.Find(one => one.CharacterId == masterCharacter.id) ?? new CharacterDetail(masterCharacter.id);
        return new(new(masterCharacter, character), new(masterStyle, style));
    }
}
