namespace Orvane.Model.Api;

partial class Records
{
    public AttackQuest AttackQuest;
}

public class BattleRequestCommandBase
{
    public int ActorId,
        SkillId,
        TargetId;
    public bool OverDrive;
}

/// <summary>What the player has one ally do in this turn.</summary>
public class BattleRequestCommand : BattleRequestCommandBase;

public class AttackQuestBase
{
    public StatusBattle Battle;
    public TurnResult TurnResult;
    public BattleResult? BattleResult;
    public QuestResult? QuestResult;
    public BattleFesResult? BattleFesResult;
}

/// <summary>A turn and the battle after it; results are present when they have come about.</summary>
public class AttackQuest : AttackQuestBase;

public class TurnResultBase
{
    public List<CommandAction> ActionResults;
    public TurnResultAbilityEffects? AbilityEffects;
    public List<TurnEffect> TurnEffects;
}

/// <summary>One turn, played back in order.</summary>
public class TurnResult : TurnResultBase;

public class TurnResultAbilityEffectsBase
{
    public List<AbilityResult> BeforeTurn,
        BeforeRound;
}

public class TurnResultAbilityEffects : TurnResultAbilityEffectsBase;

public class CommandActionBase
{
    public int ActorId,
        SkillId,
        MainTargetId;
    public bool Disabled,
        Rush;
    public int RushIndex,
        ActionTime;
    public int? SkillSlot;
    public bool Hirameki,
        Counter,
        OverDrive,
        OverDriveReset;
    public int OdGaugeGain;
    public bool SkillRankUp;
    public List<SkillResult> SkillResults;
    public Protection? Protection;
    public List<DefenceToReceive> DefencesToReceive;
    public List<AdditionalEffect> AdditionalEffects;
    public CommandActionAbilityEffects? AbilityEffects;
}

/// <summary>One action of a turn.</summary>
public class CommandAction : CommandActionBase;

public class CommandActionAbilityEffectsBase
{
    public List<AbilityResult> AfterSkill;
}

public class CommandActionAbilityEffects : CommandActionAbilityEffectsBase;

public class SkillResultBase
{
    public int TargetId;
    public bool Kizetsu;
    public int? Damage,
        Heal;
    public bool Miss,
        OverDriveReset,
        Weak,
        Resist,
        Critical;
    public int? Attribute;
    public int OdGaugeGain;
    public bool Deflect,
        Protect,
        Guard;
    public List<int> NegativeStatesHeal;
}

/// <summary>What a skill did to one target.</summary>
public class SkillResult : SkillResultBase;

public class ProtectionBase
{
    public int ProtecterId,
        ProtectedId,
        SpecialEffectId;
}

public class Protection : ProtectionBase;

public class DefenceToReceiveBase
{
    public int ActorId;
    public int? SkillId,
        AbilityId;
    public bool Hirameki,
        SkillRankUp;
}

/// <summary>A defensive skill or ability with which a target meets the action.</summary>
public class DefenceToReceive : DefenceToReceiveBase;

public class AdditionalEffectBase
{
    public int TargetId,
        SpecialEffectId;
    public int? HpHeal,
        HpDamage,
        BpHeal;
    public List<int> NegativeStatesHeal;
    public bool Invalid,
        OverDriveReset,
        Kizetsu;
}

/// <summary>A secondary effect on one target.</summary>
public class AdditionalEffect : AdditionalEffectBase;

public class AbilityResultBase
{
    public int AbilityId;
    public List<AdditionalEffect> EffectResults;
    public int ActorId;
}

public class AbilityResult : AbilityResultBase;

public class TurnEffectBase
{
    public int MemberId;
    public string? Effect;
    public int Damage;
    public bool Kizetsu;
}

/// <summary>An effect on a member at the end of the turn, such as poison.</summary>
public class TurnEffect : TurnEffectBase;
