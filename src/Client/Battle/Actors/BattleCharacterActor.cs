using System.Collections;
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;
using static Orvane.Battle.BattleConstant;
using StateDetail = Orvane.StateDetailExtension.StateDetail;

namespace Orvane.Battle;

/// <summary>An ally. Its record is counted down while a turn plays, and replaced by the server's afterwards.</summary>
public sealed class BattleCharacterActor : BattleActorAbstract
{
    public const int FULL_GAUGE = 100;

    /// <summary>Its command for this turn is chosen.</summary>
    bool isCommandSelect;

    public Ally AllyData { get; private set; } = null!;

    public bool IsInspirated { get; set; }
    public bool IsRankup { get; set; }

    /// <summary>The skill that repeat uses.</summary>
    public int RecordSkillID { get; private set; }

    /// <summary>A skill learned by inspiration in the last action: the next input starts on it, and its row is marked.</summary>
    public int PrevInspiredSkillID { get; set; }
    public int NewSkillID { get; set; }

    /// <summary>The BP left after this turn's skill, from which the panel counts up in the next; -1 when unknown.</summary>
    public int PrevBpNumber { get; set; } = -1;

    public BehaviourSubject<OverDriveEffect.State> ODState { get; } = new(OverDriveEffect.State.OFF);

    public bool IsGaugeFull => AllyData.OdGauge >= FULL_GAUGE;

    public int FirstSkillID => AllyData.Skills[0].SkillId;

    public float HpRate => (float)AllyData.Hp / AllyData.MaxHp;

    public override bool IsDying => AllyData != null && HpRate < DYING_BORDER;

    public override Vector3 Cell => Formation.GetPlayerPosition(AllyData.Position.X, AllyData.Position.Y);

    protected override Vector3? CursorOffset =>
        CharacterActorOffset.I.Get(CharacterActorOffset.Type.Small)?.Get(CharacterActorOffset.OffsetBase.Type.Cursor);

    protected override ActorAction? ReadyPose =>
        isCommandSelect ? ReadyPoseFor(SkillContainer.Get(BattleCommandState.I.GetCommand(MemberID)?.SkillId ?? 0)) : null;

    static ActorAction ReadyPoseFor(Skill? skill) => skill?.IsSpell == true ? ActorAction.SpellReadyFinish : ActorAction.ReadyFinish;

    protected override void OnCreated() => actor = Need<ActorAbstract>();

    public void Initialize(Ally ally, int index)
    {
        TeamIndex = index;
        ID = ally.CharacterId;
        MemberID = ally.MemberId;
        ODState.Subscribe(_ => ShowOverDrive()).AddTo(this);
        Mirror(ally);
        RecordSkillID = FirstSkillID;
    }

    public void UpdateAlly(Ally ally, bool isRestart)
    {
        IsInspirated = IsRankup = isCommandSelect = false;
        Mirror(ally);
        Action(ActorAction.Idle, isForce: true);
        if (!isRestart)
            return;
        PrevBpNumber = -1;
        PrevInspiredSkillID = NewSkillID = 0;
    }

    void Mirror(Ally ally)
    {
        AllyData = ally;
        IsKnockOut = ally.Hp == 0;
        IsDead = ally.Lp == 0;
        UpdateStatusEffect(ally.StateChanges);
        CheckODReady();
    }

    public void CheckODReady() =>
        ODState.OnNext(IsGaugeFull && !IsStatus(StateDetail.Sekika) ? OverDriveEffect.State.READY : OverDriveEffect.State.OFF);

    /// <summary>Whether the overdrive will go off if the player only confirms from now on.</summary>
    public bool WillFireOverDrive =>
        ODState.Value == OverDriveEffect.State.STANDBY
        && BattleCommandState.TakesCommands(this)
        && CanFireWith(BattleCommandState.I.ExpectedSkillOf(this));

    bool CanFireWith(int skillId) => SkillContainer.Get(skillId) is { CarriesOverDrive: true } skill && IsUseSkill(skill);

    /// <summary>This skill, or the first attack that can carry the chosen overdrive where this one can't: who only confirms would lose it.</summary>
    public int WithOverDrive(int skillId) =>
        ODState.Value == OverDriveEffect.State.STANDBY && !CanFireWith(skillId)
            ? AllyData
                .Skills.Find(own => CanFireWith(own.SkillId) && SkillContainer.Get(own.SkillId)!.skill_motion == SkillMotion.Attack)
                ?.SkillId
                ?? skillId
            : skillId;

    /// <summary>Chooses the overdrive or releases it. One that nothing could carry in this turn isn't chosen: the ally tells why.</summary>
    public void ChooseOverDrive(bool isOn)
    {
        bool canFire = CanFireOverDrive;
        if (canFire)
            ODState.OnNext(isOn ? OverDriveEffect.State.STANDBY : OverDriveEffect.State.READY);
        if (isOn && !WillFireOverDrive)
            Attachment.PlayPopUp(canFire ? "技を選ぶと発動" : WhyNoOverDrive(), null, isReverse: false);
    }

    /// <summary>Whether some skill could carry the overdrive in this turn.</summary>
    public bool CanFireOverDrive =>
        IsGaugeFull && BattleCommandState.TakesCommands(this) && AllyData.Skills.Exists(own => CanFireWith(own.SkillId));

    string WhyNoOverDrive() =>
        !BattleCommandState.TakesCommands(this) ? "いまは使えません"
        : LacksBpForOverDrive ? "BPが足りません"
        : "使える技がありません";

    public bool LacksBpForOverDrive =>
        AllyData.Skills.Exists(own => own.ConsumeBp > AllyData.Bp && SkillContainer.Get(own.SkillId) is { CarriesOverDrive: true });

    /// <summary>A chosen overdrive only burns if it will go off.</summary>
    public void ShowOverDrive()
    {
        var state = ODState.Value;
        if (state == OverDriveEffect.State.STANDBY && !WillFireOverDrive)
            state = IsStatus(StateDetail.Sekika) ? OverDriveEffect.State.OFF : OverDriveEffect.State.READY;
        if (state == OverDriveEffect.State.OFF || !IsBreakDown())
            Attachment.SetOverDrive(state);
    }

    public override int GetResist(AttackAttribute type) => AllyData.GetResist(type);

    public override void Action(ActorAction action, string otherAnimation = "", bool isForce = false) =>
        PersonAction(action, otherAnimation, isForce);

    public bool CanHeal =>
        CanAction()
        && AllyData.Skills.Exists(own => SkillContainer.Get(own.SkillId) is { skill_motion: SkillMotion.Heal } skill && IsUseSkill(skill));

    /// <summary>On full auto: the most expensive attack that it can pay for, or heal while somebody is dying.</summary>
    public int GetAutoSkillID(AutoType type)
    {
        if (type != AutoType.FullAttack)
            return type == AutoType.Attack ? FirstSkillID : 0;
        bool mayHeal = BattleCharaManager.I.Characters.Exists(ally => ally is { IsDying: true, IsDead: false });
        return AllyData
            .Skills.Select(skill => SkillContainer.Get(skill.SkillId))
            .OfType<Skill>()
            .Where(skill => skill.skill_motion == SkillMotion.Attack || mayHeal && skill.skill_motion == SkillMotion.Heal)
            .Where(IsUseSkill)
            .MaxBy(GetSkillBp)
            ?.id
            ?? FirstSkillID;
    }

    public int GetSkillBp(Skill skill) => AllyData.Skills.Find(own => own.SkillId == skill.id)?.ConsumeBp ?? skill.consume_bp;

    public static int GetSkillLp(Skill skill) => skill.consume_lp;

    public bool IsUseSkill(Skill skill) => AllyData.Bp >= GetSkillBp(skill) && GetSkillLp(skill) < AllyData.Lp;

    /// <summary>The command is chosen: the ally waits in its ready pose.</summary>
    public void Ready(bool isForce)
    {
        if (isCommandSelect && !isForce)
            return;
        isCommandSelect = true;
        PrevBpNumber = AllyData.Bp;
        Action(ReadyPoseFor(BattleCommandState.I.Skill));
    }

    public void ReadyCancel()
    {
        isCommandSelect = false;
        Action(ActorAction.Idle);
    }

    public void UseBP(int skillId)
    {
        if (SkillContainer.Get(skillId) is { } skill)
            PrevBpNumber -= GetSkillBp(skill);
    }

    /// <summary>It is paid all the same.</summary>
    public override void MissAction(int skillId) => UseBP(skillId);

    /// <summary>A skill never costs the last life point.</summary>
    public void UseLP(Skill skill) => AllyData.Lp = Math.Max(1, AllyData.Lp - GetSkillLp(skill));

    public void RecordAction(int skillId) => RecordSkillID = skillId;

    /// <summary>Falls back to the first skill when the remembered one can't be paid for.</summary>
    /// <returns>Whether it did.</returns>
    public bool ForgetUnusableSkill()
    {
        bool isKnown = AllyData.Skills.Exists(own => own.SkillId == RecordSkillID);
        if (isKnown && SkillContainer.Get(RecordSkillID) is { } skill && IsUseSkill(skill))
            return false;
        RecordAction(FirstSkillID);
        return true;
    }

    public void AddSkill(int skillID) => AllyData.Skills.Add(new SkillRef { SkillId = skillID, Rank = 1 });

    /// <summary>The close-up before an inspired or ranked-up action.</summary>
    public IEnumerator PrePlay(Skill skill)
    {
        if (IsInspirated || IsRankup)
            yield return PlayInspiration(IsInspirated ? null : () => Attachment.CreateRankup(skill.name));
    }

    public void PlayChain(Action endcallback)
    {
        OnFinishAnimation += endcallback;
        PlayPose(ActorAction.StatusUp, "", ActorAction.Idle);
    }

    public override void AttackAction(CommandAction command, Action reaction, Action onEnd, bool isChain)
    {
        if (command.OverDriveReset)
            ODState.OnNext(OverDriveEffect.State.OFF);
        actor.ActorAnimator.IsSpriteChange = true;
        isCommandSelect = false;
        base.AttackAction(command, reaction, onEnd, isChain);
    }

    public override void ApllyDamage(SkillResult result, AdditionalEffect? effect, bool isOverDrive, bool isODGaugeGain)
    {
        if (IsKnockOut)
            HitWhileDown(result, isOverDrive);
        else
            HitWhileStanding(result, effect, isOverDrive, isODGaugeGain);
        IsDead = AllyData.Lp == 0;
    }

    void HitWhileDown(SkillResult result, bool isOverDrive)
    {
        if (AllyData.Lp == 0)
            return;
        if (result.Damage != null)
        {
            AllyData.Lp--;
            Attachment.CreateDeadDamage();
        }
        else if (result.Heal is { } heal)
        {
            Heal(heal);
            IsKnockOut = false;
            Action(ActorAction.Idle);
            Attachment.CreateDamage(result, isOverDrive);
        }
    }

    void HitWhileStanding(SkillResult result, AdditionalEffect? effect, bool isOverDrive, bool isODGaugeGain)
    {
        AllyData.Hp += (result.Heal ?? 0) - (result.Damage ?? 0);
        result.Kizetsu |= AllyData.Hp == 0;
        Attachment.CreateDamage(result, isOverDrive);
        Cure(result.NegativeStatesHeal);
        ApllyEffect(effect);
        if (result.Kizetsu)
            Faint();
        if (IsStatus(StateDetail.Sutan))
            ReadyCancel();
        if (isODGaugeGain)
            Attachment.CreateOverDriveFilling();
        if (result.OverDriveReset)
            ODState.OnNext(OverDriveEffect.State.OFF);
    }

    void Faint()
    {
        AllyData.Hp = 0;
        AllyData.Lp--;
        IsKnockOut = true;
        DeleteStatusEffectAll();
        ODState.OnNext(OverDriveEffect.State.OFF);
        Action(ActorAction.Idle);
    }

    protected override void Heal(int hp) => AllyData.Hp += hp;
}
