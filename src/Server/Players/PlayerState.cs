using Orvane.Model.Api;
using Orvane.Server.Battles;
using Orvane.Server.Dojo;
using Orvane.Server.Gachas;
using Orvane.Server.Home;
using Orvane.Server.Missions;
using Orvane.Server.Quests;
using Orvane.Server.Shops;

namespace Orvane.Server.Players;

/// <summary>
/// Everything that is kept for a player. Each member is stored by itself, and only when it has changed;
/// a call that is refused leaves the stored state as it was. Each new member, here or in what is kept below, needs a step in
/// <see cref="OldSaves"/>, if only an empty one: earlier versions would drop the member, and know by the step that they must not.
/// </summary>
sealed class PlayerState
{
    public Profile Profile = new();
    public Figures Figures = new();
    public Gear Gear = new();
    public Bag Bag = new();
    public PartyBook Parties = new();
    public QuestLog Quests = new();
    public PresentShelf Presents = new();
    public MissionBook Missions = new();
    public ShopLog Shop = new();
    public GachaLog Gachas = new();
    public DojoLog Dojo = new();
    public LoginLog Logins = new();

    /// <summary>When each style episode was last seen.</summary>
    public Dictionary<int, int> Episodes = [];

    public StyleDetail? Style(int styleId) => Figures.Styles.Find(s => s.StyleId == styleId);

    public CharacterDetail? Character(int characterId) => Figures.Characters.Find(c => c.CharacterId == characterId);
}

/// <summary>Name, rank, balances and stamina.</summary>
sealed class Profile
{
    public long PlayerId;

    /// <summary>How many steps of <see cref="OldSaves"/> the save has behind it.</summary>
    public int SaveVersion;
    public string NickName = "",
        Comment = "";
    public int FavoriteStyleId,
        TotalExp;
    public int FreeJewels,
        PaidJewels,
        Aurum,
        GuildPoints;
    public int Stamina,
        StaminaUpdatedAt;
    public int CreatedAt,
        LastVisitAt;

    /// <summary>From the creation until the first visit to the town after the tutorial.</summary>
    public bool IsNewcomer;

    /// <summary>The game day whose missions the player has. It may lie ahead of the clock after that was set back.</summary>
    public int Day;
    public MasterLevelExp MasterLevelExp = new();
}

/// <summary>Owned characters and styles.</summary>
sealed class Figures
{
    public List<CharacterDetail> Characters = [];
    public List<StyleDetail> Styles = [];
    public int LastId;

    /// <summary>Whether S and SS styles make their first leap at the level at which it comes now; see <see cref="OldSaves"/>.</summary>
    public bool LeapsLate;
}

/// <summary>Owned equipment and the room for it.</summary>
sealed class Gear
{
    public List<WeaponDetail> Weapons = [];
    public List<ArmorDetail> Armors = [];
    public List<AccessoryRef> Accessories = [];
    public int WeaponBagSize,
        ArmorBagSize,
        SubArmorBagSize,
        AccessoryBagSize;
    public int LastId;
}

/// <summary>Stacks of items, and formations.</summary>
sealed class Bag
{
    public List<ItemRef> Items = [];
    public List<FormationRef> Formations = [];

    /// <summary>When items expire, by master id, as it was when the player last got some.</summary>
    public Dictionary<int, int> Ends = [];

    /// <summary>Stacks of a run that isn't on: it is over, or yet to come by a clock that was set back.</summary>
    public List<HiddenItem> Hidden = [];
    public int LastId;
}

/// <summary>A stack out of the player's sight, and when its run ends.</summary>
sealed class HiddenItem
{
    public ItemRef Item = new();
    public int End;
}

/// <summary>The ten parties and the one used last.</summary>
sealed class PartyBook
{
    public List<Party> Parties = [];
    public int Latest = 1;

    /// <summary>The numbers of those that the player has saved or fought with. The others are as the first.</summary>
    public List<int> Made = [];
}

/// <summary>Cleared quests and the one that was left in the middle.</summary>
sealed class QuestLog
{
    public Dictionary<int, QuestRecord> Cleared = [];
    public Dictionary<int, AreaRecord> Areas = [];
    public int TrialSeason;
    public BattleState? Battle,
        Tutorial;
}

/// <summary>How often a quest was cleared, in all and since the day began.</summary>
sealed class QuestRecord
{
    public int Count,
        Today,
        LastClearedAt,
        BestRound;

    /// <summary>The start of the event's run in which this counts. Other quests have none.</summary>
    public int Run;
}

/// <summary>Presents that wait, and the last ones that were opened.</summary>
sealed class PresentShelf
{
    public List<PresentBox> Boxes = [];
    public int LastId;
}
