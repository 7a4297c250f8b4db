/*
 * Holds the state of a battle as plain data: the turn and round counters, the formation and the
 * lists of allies and enemies. The Base classes carry the fields, and the classes derived from
 * them, which the fields refer to, add the lookups. Ally and Enemy both descend from Resistances,
 * which turns an attack attribute or a state into one resistance; StatusBuff, ResistBuff and
 * StateChangeInfo answer similar questions about temporary changes. No field has an initial value,
 * so lists and nested objects are null until something fills them.
 */
using System.Text.Json;
using Orvane.Model.Master;

namespace Orvane.Model.Api;

// Every actor of a battle is known by its member id; ids of actors and targets are member ids.

public class StatusBattleBase
{
    public int Id,
        Turn,
        Round,
        FinalRound;
    public string LatestTurnResult;
    public FormationRef Formation;
    public int PartyNumber;
    public List<Ally> Allies;
    public List<Enemy> Enemies;
}

/// <summary>A battle as it stands.</summary>
public class StatusBattle : StatusBattleBase;

/// <summary>What an ally or an enemy withstands.</summary>
public abstract class Resistances
{
    public int ResistZan,
        ResistDa,
        ResistTotsu,
        ResistNetsu,
        ResistRei,
        ResistRai,
        ResistYou,
        ResistInn;
    public int ResistDoku,
        ResistKurayami,
        ResistSutan,
        ResistMahi,
        ResistNemuri,
        ResistKonran,
        ResistMiryou,
        ResistKyousenshi,
        ResistSekika,
        ResistKizetsu;
    /// <summary>
    /// Kept apart from the values above: neither GetResist adds it, so a caller that wants the
    /// changed resistance has to combine the two.
    /// </summary>
    public ResistBuff ResistBuff;

    /// <summary>
    /// Subtracting Zan turns the attribute into an index, so the arguments must follow the enum's
    /// values without gaps. Zan itself gives index 0 and reads ResistZan; the value three above it
    /// reads ResistNetsu. A changed order on either side returns another attribute's resistance
    /// without an error.
    /// </summary>
    public int GetResist(AttackAttribute type) =>
        At(type - AttackAttribute.Zan, ResistZan, ResistDa, ResistTotsu, ResistNetsu, ResistRei, ResistRai, ResistYou, ResistInn);

    /// <summary>
    /// Counts from Doku in the same way, but the arguments are not in the order of the fields:
    /// ResistSekika stands at index 5, ahead of ResistKonran, though it is declared after
    /// ResistKyousenshi. Using the declared order here would mix up four states.
    /// </summary>
    public int GetResist(StateDetail state) =>
        At(
            state - StateDetail.Doku,
            ResistDoku,
            ResistKurayami,
            ResistSutan,
            ResistMahi,
            ResistNemuri,
            ResistSekika,
            ResistKonran,
            ResistMiryou,
            ResistKyousenshi,
            ResistKizetsu
        );

    /// <summary>
    /// An index below zero or past the end gives 0 instead of an exception, so the caller cannot
    /// tell an unlisted value from a stored resistance of 0. The span parameter lets both lookups
    /// pass their values without allocating an array.
    /// </summary>
    static int At(int index, params ReadOnlySpan<int> resists) => index >= 0 && index < resists.Length ? resists[index] : 0;
}

public class AllyBase : Resistances
{
    public int CharacterId;
    public string Name;
    public int MemberId;
    public int Wanryoku,
        Tairyoku,
        Kiyousa,
        Subayasa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku;
    public int MaxLp,
        MaxHp,
        MaxBp,
        Lp,
        Hp,
        Bp,
        RecoverBp;
    public StatusBuff StatusBuff;
    public StateChangeInfo StateChanges;
    public List<SpecialStateRef> SpecialStates;
    public List<int> SpecialEffectIds;
    /// <summary>
    /// These entries carry the BP and LP costs; the skill list inside Style has rank and mastery
    /// but no costs.
    /// </summary>
    public List<SkillRef> Skills;
    /// <summary>
    /// Left as raw JSON, so these classes fix no shape for the equipment and a reader has to parse
    /// it. Null means that there is no value.
    /// </summary>
    public JsonElement? Weapons,
        Armors;
    public int OdGauge;
    public AllyStyle Style;
    public MemberPosition Position;
    public List<PassiveSkill> PassiveSkills;
}

public class Ally : AllyBase;

public class AllyStyleBase
{
    /// <summary>
    /// The same ids, levels and skills as in StyleDetailBase, but without the bonus rates.
    /// </summary>
    public int Id,
        StyleId,
        LimitBreakCount,
        LevelExp,
        Level,
        MaxLevel;
    public List<SkillStatus> SkillStatuses;
}

/// <summary>The style in which an ally fights.</summary>
public class AllyStyle : AllyStyleBase;

public class MemberPositionBase
{
    public int X,
        Y;
}

public class MemberPosition : MemberPositionBase;

public class EnemyPositionBase
{
    public int X,
        Y;
}

public class EnemyPosition : EnemyPositionBase;

public class PassiveSkillBase
{
    public int Id,
        When,
        SpecialEffectId;
}

/// <summary>An ability that works by itself.</summary>
public class PassiveSkill : PassiveSkillBase;

public class EnemyBase : Resistances
{
    public int EnemyId,
        BaseEnemyId;
    public string Name;
    /// <summary>
    /// Stored beside Hp and MaxHp, not computed from them; code that changes one must see to the
    /// others itself.
    /// </summary>
    public float HpRate;
    public bool Boss;
    public int MemberId;
    public StatusBuff StatusBuff;
    public StateChangeInfo StateChanges;
    public List<SpecialStateRef> SpecialStates;
    public List<int> SpecialEffectIds;
    public EnemyPosition Position;
    public int Distance,
        MaxHp,
        Hp;
}

public class Enemy : EnemyBase;

public class StatusBuffBase
{
    public int Wanryoku,
        Tairyoku,
        Kiyousa,
        Chiryoku,
        Seishin,
        Ai,
        Miryoku,
        Subayasa;
}

/// <summary>How much each stat is changed at the moment.</summary>
public class StatusBuff : StatusBuffBase
{
    /// <summary>
    /// The enum's names do not mirror the fields: PHYSICAL reads Tairyoku, while STRENGTH reads
    /// Wanryoku. A status without a case gives 0, which reads as no change.
    /// </summary>
    public int GetBuff(TypeEnum.Status status) =>
        status switch
        {
            TypeEnum.Status.PHYSICAL => Tairyoku,
            TypeEnum.Status.STRENGTH => Wanryoku,
            TypeEnum.Status.TECHNIQUE => Kiyousa,
            TypeEnum.Status.AGILITY => Subayasa,
            TypeEnum.Status.INTELLECT => Chiryoku,
            TypeEnum.Status.SPIRIT => Seishin,
            TypeEnum.Status.LOVE => Ai,
            TypeEnum.Status.CHARM => Miryoku,
            _ => 0,
        };
}

public class ResistBuffBase
{
    public int Doku,
        Kurayami,
        Mahi,
        Sutan,
        Nemuri,
        Sekika,
        Konran,
        Miryou,
        Kyousenshi,
        Kizetsu;
}

/// <summary>How much the resistance to each state is changed at the moment.</summary>
public class ResistBuff : ResistBuffBase
{
    /// <summary>
    /// Builds a new dictionary on each call. It holds copies of the numbers, so a change to it does
    /// not reach the fields, nor does a later change of the fields reach it.
    /// </summary>
    public Dictionary<StateDetail, int> GetDictionary() =>
        new()
        {
            [StateDetail.Doku] = Doku,
            [StateDetail.Kurayami] = Kurayami,
            [StateDetail.Sutan] = Sutan,
            [StateDetail.Mahi] = Mahi,
            [StateDetail.Nemuri] = Nemuri,
            [StateDetail.Sekika] = Sekika,
            [StateDetail.Miryou] = Miryou,
            [StateDetail.Konran] = Konran,
            [StateDetail.Kyousenshi] = Kyousenshi,
            [StateDetail.Kizetsu] = Kizetsu,
        };

    /// <summary>
    /// A state without an entry, such as Ridatsu, gives 0, the default of int.
    /// </summary>
    public int GetAbnormalState(StateDetail state) => GetDictionary().GetValueOrDefault(state);
}

public class StateChangeInfoBase
{
    /// <summary>
    /// One slot for each state, so a state cannot be held twice. Ridatsu exists only here; neither
    /// Resistances nor ResistBuffBase has a value for it.
    /// </summary>
    public StateChange Doku,
        Kurayami,
        Mahi,
        Sutan,
        Nemuri,
        Sekika,
        Konran,
        Miryou,
        Kyousenshi,
        Kizetsu,
        Ridatsu;
}

/// <summary>The abnormal states of an actor.</summary>
public class StateChangeInfo : StateChangeInfoBase
{
    /// <summary>The states in the order in which an actor shows them: charm before confusion.</summary>
    public Dictionary<StateDetail, StateChange> GetDictionary() =>
        new()
        {
            [StateDetail.Doku] = Doku,
            [StateDetail.Kurayami] = Kurayami,
            [StateDetail.Sutan] = Sutan,
            [StateDetail.Mahi] = Mahi,
            [StateDetail.Nemuri] = Nemuri,
            [StateDetail.Sekika] = Sekika,
            [StateDetail.Miryou] = Miryou,
            [StateDetail.Konran] = Konran,
            [StateDetail.Kyousenshi] = Kyousenshi,
            [StateDetail.Kizetsu] = Kizetsu,
            [StateDetail.Ridatsu] = Ridatsu,
        };

    /// <summary>
    /// Null comes back both for a state without an entry and for a slot that was never filled. A
    /// result that is not null can still have Active set to false, so check that too.
    /// </summary>
    public StateChange? GetAbnormalState(StateDetail state) => GetDictionary().GetValueOrDefault(state);
}

public class StateChangeBase
{
    public bool Active;
    public int RestTurn;
}

public class StateChange : StateChangeBase;

public class SpecialStateRefBase
{
    /// <summary>
    /// Has the same Active and RestTurn as a StateChange, but is known by its effect id and kept in
    /// a list, so the number of such states is not fixed.
    /// </summary>
    public int SpecialEffectId;
    public bool Active;
    public int RestTurn;
}

public class SpecialStateRef : SpecialStateRefBase;
