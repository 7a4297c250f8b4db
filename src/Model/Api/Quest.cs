/*
 * Follows a quest from the list of open ones to its end. QuestInfoResult gives progress and open
 * areas, and CreatedQuest the started quest with its battle. The outcome is split: BattleResult
 * holds what the characters learn, QuestResult what the player and the styles gain from a clear,
 * and BattleFesResult the end of a festival run. The progress records share IQuestInfo, so code
 * can read a quest's id and clear count without knowing its kind. Trials come in an answer of
 * their own.
 */
namespace Orvane.Model.Api;

partial class Records
{
    public CreatedQuest CreatedQuest;
    public QuestRetireResult QuestRetireResult;
    public TrialInfoResult TrialInfoResult;
}

public class QuestInfoResultBase
{
    public List<int> ActivePartyStyleIds;
    public List<QuestInfo> MainQuests;
    public List<EventQuestInfo> EventQuests;
    public List<QuestInfo> DailyQuests;
    public List<BattleFesQuestInfo> BattleFesQuests;
    /// <summary>
    /// Uses the event record, so explore quests carry a DailyClearCount too, which main and daily
    /// quests lack.
    /// </summary>
    public List<EventQuestInfo> ExploreQuests;
    /// <summary>
    /// For these kinds an id is enough; daily areas come as records because they also have counts
    /// and a time window.
    /// </summary>
    public List<int> MainAreaIds,
        EventAreaIds,
        ChallengeAreaIds;
    public List<DailyAreaInfo> DailyAreas;
}

/// <summary>The player's progress in all quests, and the open areas.</summary>
public class QuestInfoResult : QuestInfoResultBase;

public class QuestInfoBase
{
    public int QuestId,
        ClearCount;
}

/// <summary>
/// The interface is met by methods because a field cannot implement an interface member, and the
/// data has to stay in fields.
/// </summary>
public class QuestInfo : QuestInfoBase, IQuestInfo
{
    public int GetQuestId() => QuestId;

    public int GetClearCount() => ClearCount;
}

public class EventQuestInfoBase
{
    /// <summary>
    /// IQuestInfo does not offer DailyClearCount, so code that needs it must hold this type. The
    /// same goes for ClearRound in the festival record.
    /// </summary>
    public int QuestId,
        ClearCount,
        DailyClearCount;
}

public class EventQuestInfo : EventQuestInfoBase, IQuestInfo
{
    public int GetQuestId() => QuestId;

    public int GetClearCount() => ClearCount;
}

public class BattleFesQuestInfoBase
{
    public int QuestId,
        ClearCount,
        ClearRound;
}

public class BattleFesQuestInfo : BattleFesQuestInfoBase, IQuestInfo
{
    public int GetQuestId() => QuestId;

    public int GetClearCount() => ClearCount;
}

public class DailyAreaInfoBase
{
    public int AreaId,
        ClearCount,
        OverflowCount;
    /// <summary>
    /// Null while no key holds the area open, so test both before comparing them with a clock.
    /// </summary>
    public int? ClosedAt,
        OpenedAt;
}

/// <summary>Today's clears of a daily area, the extra ones bought, and its window while a key keeps it open.</summary>
public class DailyAreaInfo : DailyAreaInfoBase;

public class QuestResumeResultBase
{
    /// <summary>
    /// Null when there is no quest to resume.
    /// </summary>
    public int? ResumableQuestId;
}

public class QuestResumeResult : QuestResumeResultBase;

public class StatusQuestBase
{
    public int Id;
}

public class StatusQuest : StatusQuestBase;

public class CreatedQuestBase
{
    public StatusQuest Quest;
    public StatusBattle Battle;
    public int CreatedAt;
}

/// <summary>A started quest and its battle.</summary>
public class CreatedQuest : CreatedQuestBase;

public class QuestRetireResultBase
{
    /// <summary>
    /// Neither result is guaranteed, so test each for null before reading it.
    /// </summary>
    public BattleResult? BattleResult;
    public BattleFesResult? BattleFesResult;
}

public class QuestRetireResult : QuestRetireResultBase;

public class BattleResultBase
{
    public string Status;
    public bool ShowTips;
    public List<CharacterGrowth> CharacterGrowths;
    public ParentMasteredSkills MasteredSkills;
    public ParentRankedUpSkills RankedUpSkills;
}

/// <summary>The characters' growth and skills after a battle.</summary>
public class BattleResult : BattleResultBase;

public class CharacterGrowthBase
{
    public int CharacterId,
        Hp,
        Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku;
}

/// <summary>
/// The array has 11 entries, and 1 and 2 are fixed at 0 because no growth is sent for them. Its
/// order differs from that of the fields: Tairyoku is at 3 and Wanryoku at 4, so a record with only
/// Wanryoku 2 gives 2 at index 4. Keep the order in step with TypeEnum.Status, or growth shows
/// beside the wrong status.
/// </summary>
public class CharacterGrowth : CharacterGrowthBase
{
    /// <summary>The growth by <see cref="TypeEnum.Status"/>.</summary>
    public int[] IsLevelUpStatus => [Hp, 0, 0, Tairyoku, Wanryoku, Kiyousa, Subayasa, Chiryoku, Seishin, Ai, Miryoku];
}

public class ParentMasteredSkillsBase
{
    /// <summary>
    /// One list serves all characters; each entry names its own by CharacterId, so filter by that
    /// to show a single character.
    /// </summary>
    public List<MasteredSkill> Waza,
        Jutsu;
}

public class ParentMasteredSkills : ParentMasteredSkillsBase;

public class ParentRankedUpSkillsBase
{
    public List<RankedUpSkill> Waza,
        Jutsu;
}

public class ParentRankedUpSkills : ParentRankedUpSkillsBase;

public class MasteredSkillBase
{
    public int CharacterId,
        SkillId;
}

public class MasteredSkill : MasteredSkillBase;

public class RankedUpSkillBase
{
    public int CharacterId,
        SkillId,
        Rank;
}

public class RankedUpSkill : RankedUpSkillBase;

public class BattleFesResultBase
{
    public bool FirstClear,
        NewRecord;
    public int ClearRound;
    public List<Reward> RoundRewards;
    public bool SendToPresentBox,
        QuantityOverflow;
    public List<QuestStyleReward> StyleRewards;
}

/// <summary>The end of a battle festival run.</summary>
public class BattleFesResult : BattleFesResultBase;

public class QuestResultBase
{
    public bool FirstClear,
        SendToPresentBox,
        QuantityOverflow;
    public List<QuestStyleReward> StyleRewards;
    public List<RewardWithFactor> Rewards,
        DropRewards;
    public List<StyleGrowth> StyleGrowths;
    public PlayerGrowth PlayerGrowth;
}

/// <summary>What the player gains from a cleared quest.</summary>
public class QuestResult : QuestResultBase;

public class StyleGrowthBase
{
    /// <summary>
    /// The gain is the difference of the two totals: 100 before and 250 after make 150.
    /// </summary>
    public int CharacterId,
        BeforeExp,
        AfterExp,
        Factor;
    public AllyStyle Style;
}

public class StyleGrowth : StyleGrowthBase;

public class PlayerGrowthBase
{
    /// <summary>
    /// Current and maximum stamina are separate pairs: a maximum of 50 before and 52 after is a
    /// rise of 2, whatever the current value does.
    /// </summary>
    public int BeforeExp,
        AfterExp,
        Factor,
        BeforeStamina,
        AfterStamina,
        BeforeMaxStamina,
        AfterMaxStamina;
}

public class PlayerGrowth : PlayerGrowthBase;

public class TrialInfoResultBase
{
    public List<QuestInfo> TrialQuests;
    /// <summary>
    /// When set, the rewards below are for the season that has ended, not for the progress in
    /// TrialQuests.
    /// </summary>
    public bool TrialReset;
    public List<Reward> Rewards;
    public bool SendToPresentBox,
        QuantityOverflow;
    public List<QuestStyleReward> StyleRewards;
}

/// <summary>Progress in the trials; the first look at a new season brings the rewards of the last.</summary>
public class TrialInfoResult : TrialInfoResultBase;
