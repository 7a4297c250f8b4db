using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model.ServerData;

/// <summary>
/// What only the game server knows; the generator writes it from the same source as the master data.
/// Ids name master rows. Times are Unix seconds, chances percent.
/// </summary>
public sealed class ServerTables
{
    public List<EnemyStrength> Enemies { get; set; } = [];
    public List<RoundEnemies> Rounds { get; set; } = [];
    public List<EffectNumbers> Effects { get; set; } = [];
    public List<MissionGoal> Missions { get; set; } = [];
    public List<GachaPlan> Gachas { get; set; } = [];
    public List<LoginBonusPeriod> LoginBonuses { get; set; } = [];
    public List<NewsItem> News { get; set; } = [];
    public List<SeasonReward> TrialRewards { get; set; } = [];

    /// <summary>Other players who come to the town; at least three.</summary>
    public List<OtherPlayer> Visitors { get; set; } = [];
    public StarterPlayer Starter { get; set; } = new();
    public PrologueParty Prologue { get; set; } = new();
}

/// <summary>Level, rank, hit points and stats of an <see cref="Master.Enemy"/>.</summary>
public sealed class EnemyStrength
{
    public int EnemyId { get; set; }
    public int Level { get; set; }

    /// <summary>How far characters can grow by fighting it, and how easily they learn from it.</summary>
    public int Rank { get; set; }
    public int Hp { get; set; }

    /// <summary>The eight stats by <see cref="Status"/>.</summary>
    public int[] Stats { get; set; } = new int[8];
}

/// <summary>
/// Who stands in a round: one line-up, or several of which each battle draws one. An enemy for each position of the round's
/// <see cref="EnemyFormation"/>, in its order.
/// </summary>
public sealed class RoundEnemies
{
    public int RoundId { get; set; }
    public List<List<int>> LineUps { get; set; } = [];
}

/// <summary>The numbers behind a <see cref="SpecialEffect"/>.</summary>
public sealed class EffectNumbers
{
    public int SpecialEffectId { get; set; }
    public int Value { get; set; }
    public int Chance { get; set; } = 100;
    public int Turns { get; set; } = 3;
    public TargetArea Target { get; set; }
}

/// <summary>What missions count. Every call reports what happened in these terms.</summary>
public enum Deed
{
    QuestClear = 1,
    BattleWin = 2,
    EnemyDefeat = 3,
    Visit = 4,
    Draw = 5,
    Enhancement = 6,
    Evolution = 7,
    Sale = 8,
    Training = 9,
    Expedition = 10,
    Purchase = 11,
    EventPoint = 12,
    MissionReceive = 13,
    Episode = 14,

    /// <summary>Levels that styles have gained in the dojo.</summary>
    StyleLevel = 15,

    /// <summary>Places for sub armour and accessories that a party had empty.</summary>
    PlaceFilled = 16,
}

/// <summary>When a mission is reached. Mission ids are unique over the five mission tables.</summary>
public sealed class MissionGoal
{
    /// <summary>The subject of <see cref="Deed.MissionReceive"/> that counts only daily missions.</summary>
    public const int DAILY = 1;

    public int MissionId { get; set; }
    public Deed Deed { get; set; }

    /// <summary>Counts only deeds on this quest, enemy, event point or kind of mission; 0 counts all.</summary>
    public int Subject { get; set; }
    public int Count { get; set; } = 1;

    /// <summary>The mission is listed only after the rewards of this one were received; 0 lists it from the start.</summary>
    public int PreviousMissionId { get; set; }

    /// <summary>The mission is listed only after this quest: before it, nobody can do what it asks. 0 lists it from the start.</summary>
    public int OpenerQuestId { get; set; }
}

/// <summary>A gacha with its buttons or steps, and the decks that they draw from.</summary>
public sealed class GachaPlan
{
    public Api.Gacha Gacha { get; set; } = new();
    public List<GachaButton> Buttons { get; set; } = [];
    public GachaCards Deck { get; set; } = new();

    /// <summary>For a gacha in steps, in place of the buttons and the deck.</summary>
    public List<GachaStep> Steps { get; set; } = [];

    /// <summary>Comes with each draw.</summary>
    public List<Reward> BonusItems { get; set; } = [];
}

/// <summary>One step of a gacha in steps.</summary>
public sealed class GachaStep
{
    public GachaStepUpButton Button { get; set; } = new();
    public GachaCards Deck { get; set; } = new();
}

/// <summary>The styles of a plain draw, and those of the confirmed one that ends a series.</summary>
public sealed class GachaCards
{
    public List<GachaCard> Plain { get; set; } = [];
    public List<GachaCard> Confirmed { get; set; } = [];
}

/// <summary>A style in a deck; the chances of a deck add up to 100,000.</summary>
public sealed class GachaCard
{
    public int StyleId { get; set; }
    public int Chance { get; set; }
    public bool IsPickup { get; set; }
}

/// <summary>When a login bonus runs. Bonuses that a purchase or a comeback starts run from then on and need no row.</summary>
public sealed class LoginBonusPeriod
{
    public int LoginBonusId { get; set; }
    public int StartAt { get; set; }
    public int EndAt { get; set; }
}

/// <summary>Something that the notices tell while it runs.</summary>
public sealed class NewsItem
{
    public int StartAt { get; set; }
    public int EndAt { get; set; }
    public string Title { get; set; } = "";
    public string Text { get; set; } = "";
}

/// <summary>What a trial season pays to who has cleared at least this many of its quests.</summary>
public sealed class SeasonReward
{
    public int ClearCount { get; set; }
    public List<Reward> Rewards { get; set; } = [];
}

/// <summary>What a new player owns.</summary>
public sealed class StarterPlayer
{
    /// <summary>The five members of every party, in their order.</summary>
    public List<StarterStyle> Members { get; set; } = [];

    /// <summary>Owned beside them: the style of the tutorial's draw.</summary>
    public int DrawnStyleId { get; set; } = TutorialRows.STYLE_ID;

    /// <summary>What that style knows already.</summary>
    public List<int> DrawnSkillIds { get; set; } = [];
    public int FormationId { get; set; } = 1001;
    public int Aurum { get; set; } = 10_000;
    public List<Reward> Items { get; set; } = [];
    public List<StarterPresent> Presents { get; set; } = [];
}

/// <summary>A starter style with the weapon and main armour that it wears.</summary>
public sealed class StarterStyle
{
    public int StyleId { get; set; }
    public int WeaponId { get; set; }
    public int ArmorId { get; set; }
}

/// <summary>A present that waits for the new player.</summary>
public sealed class StarterPresent
{
    public Reward Reward { get; set; } = new();
    public string Message { get; set; } = "";
}

/// <summary>Who fights the two turns that open the tutorial. The player owns none of it.</summary>
public sealed class PrologueParty
{
    public int FormationId { get; set; }
    public List<GuestStyle> Members { get; set; } = [];
}

/// <summary>A style with its weapon and what it has learned.</summary>
public sealed class GuestStyle
{
    public int StyleId { get; set; }
    public int WeaponId { get; set; }
    public List<int> SkillIds { get; set; } = [];
}
