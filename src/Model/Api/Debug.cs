/*
 * Describes the data of the debug calls: clearing a quest, reading and setting a party, and
 * changing the values of battle members. Records has a field for each outermost type, and the
 * smaller types are reached through the fields of those. The Base classes hold the fields and the
 * empty classes derived from them are the ones that other types refer to. Nothing is computed or
 * checked here.
 */
using System.Text.Json;

namespace Orvane.Model.Api;

partial class Records
{
    /// <summary>
    /// Records is a partial class, so these names must not clash with fields that its other
    /// declarations add.
    /// </summary>
    public DebugClearQuest DebugClearQuest;
    public DebugClearQuestRequest DebugClearQuestRequest;
    public DebugPartyInfo DebugPartyInfo;
    public DebugPartyMemberInfo DebugPartyMemberInfo;
    public DebugPartyUpdateRequest DebugPartyUpdateRequest;
    public DebugTargetPartyRequest DebugTargetPartyRequest;
    public DebugUpdateMemberRequest DebugUpdateMemberRequest;
}

// The vocabulary of the server's debug calls.

public class DebugClearQuestRequestBase
{
    public int QuestId,
        PartyNumber,
        ClearCount,
        TurnsPerRound;
    /// <summary>
    /// Nullable, so that no round at all can be told from round 0.
    /// </summary>
    public int? BattleFesRound;
    public string BattleFesStatus;
}

public class DebugClearQuestRequest : DebugClearQuestRequestBase;

public class DebugClearQuestBase
{
    public List<DebugClearQuestCharacter> Characters;
    public DebugClearQuestPlayer Player;
    public List<Reward> Rewards,
        DropRewards,
        FirstRewards;
    /// <summary>
    /// Holds StyleReward entries, while the field of the same name in ExpeditionResultBase holds
    /// QuestStyleReward; the two lists cannot be exchanged.
    /// </summary>
    public List<StyleReward> StyleRewards;
}

public class DebugClearQuest : DebugClearQuestBase;

public class DebugClearQuestCharacterBase
{
    /// <summary>
    /// BeforeExp and AfterExp are totals, not gains: 100 and 250 mean a gain of 150, which the
    /// reader has to work out. Level has no such pair.
    /// </summary>
    public int CharacterId,
        StyleId,
        BeforeExp,
        AfterExp,
        Level;
    public List<int> MasteredSkillIds;
    public List<DebugClearQuestRankedUpSkill> RankedUpSkills;
    /// <summary>
    /// Two full sets of stats; the growth is the difference between them, field by field.
    /// </summary>
    public DebugClearQuestCharacterGrowth BeforeStatus,
        AfterStatus;
}

public class DebugClearQuestCharacter : DebugClearQuestCharacterBase;

public class DebugClearQuestCharacterGrowthBase
{
    public int Hp,
        Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku;
}

public class DebugClearQuestCharacterGrowth : DebugClearQuestCharacterGrowthBase;

public class DebugClearQuestPlayerBase
{
    public int BeforeExp,
        AfterExp,
        BeforeMaxStamina,
        AfterMaxStamina,
        BeforeStamina,
        AfterStamina;
}

public class DebugClearQuestPlayer : DebugClearQuestPlayerBase;

public class DebugClearQuestRankedUpSkillBase
{
    public int SkillId,
        BeforeRank,
        AfterRank;
}

public class DebugClearQuestRankedUpSkill : DebugClearQuestRankedUpSkillBase;

public class DebugPartyInfoBase
{
    public List<int> StyleIds;
}

public class DebugPartyInfo : DebugPartyInfoBase;

public class DebugPartyUpdateRequestBase
{
    public List<int> StyleIds;
    public int PartyNumber;
}

public class DebugPartyUpdateRequest : DebugPartyUpdateRequestBase;

public class DebugTargetPartyRequestBase
{
    public int PartyNumber;
}

public class DebugTargetPartyRequest : DebugTargetPartyRequestBase;

public class DebugPartyMemberInfoBase
{
    public List<DebugPartyMember> Allies;
}

public class DebugPartyMemberInfo : DebugPartyMemberInfoBase;

public class DebugPartyMemberBase
{
    public int StyleId,
        Hp;
    /// <summary>
    /// Floats here, whereas AllyBase and DebugClearQuestCharacterGrowthBase keep the same stats as
    /// int, so copying them over needs a cast that drops the fraction.
    /// </summary>
    public float Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku;
    /// <summary>
    /// Repeats the attribute fields of Resistances without deriving from it, so GetResist is not
    /// available on this type.
    /// </summary>
    public int ResistZan,
        ResistDa,
        ResistTotsu,
        ResistNetsu,
        ResistRei,
        ResistRai,
        ResistYou,
        ResistInn;
    public JsonElement? Weapons,
        Armors;
}

public class DebugPartyMember : DebugPartyMemberBase;

public class DebugUpdateMemberRequestBase
{
    public List<DebugUpdateMemberRequestDetail> Members;
}

public class DebugUpdateMemberRequest : DebugUpdateMemberRequestBase;

public class DebugUpdateMemberRequestDetailBase
{
    public int MemberId;
    public DebugUpdateMemberRequestParameters Parameters;
}

public class DebugUpdateMemberRequestDetail : DebugUpdateMemberRequestDetailBase;

public class DebugUpdateMemberRequestParametersBase
{
    /// <summary>
    /// Null and 0 are different requests: null leaves a value unnamed, while 0 names zero as the
    /// value. With plain int the two would look alike.
    /// </summary>
    public int? Hp,
        Lp,
        Bp,
        OdGauge;
}

public class DebugUpdateMemberRequestParameters : DebugUpdateMemberRequestParametersBase;
