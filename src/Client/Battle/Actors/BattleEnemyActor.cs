using System.Collections;
using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;
using Enemy = Orvane.Model.Api.Enemy;

namespace Orvane.Battle;

/// <summary>An enemy: a picture, a figure built of parts, or a person's dot figure.</summary>
public sealed class BattleEnemyActor : BattleActorAbstract
{
    /// <summary>In degrees for a figure one unit high: the tall bow less, or they would reach the party.</summary>
    const float BOW = -24,
        BOW_SECONDS = 0.4f;

    /// <summary>Beaten persons stay, lying. They are pale, since who is out of reach is dark.</summary>
    static readonly Color faded = new(0.9f, 0.86f, 1, 0.42f);

    /// <summary>A person on the enemies' side shows its ready pose.</summary>
    bool isPcEnemyPlayed;
    string? announcedChain;

    public Enemy EnemyData { get; private set; } = null!;
    public BaseEnemy? BaseEnemyData { get; private set; }
    public EnemyOffset? EnemyOffsetData { get; private set; }

    /// <summary>The round ends with a drama, for which the last to fall stays on the field.</summary>
    public bool IsDramaDead { get; set; }

    public bool IsPcEnemy => actor is CharacterActor;

    public float HpRate => (float)EnemyData.Hp / EnemyData.MaxHp;

    /// <summary>The chain for which the enemy has drawn itself up, until it acts or an ailment keeps it from that.</summary>
    public string? NextChain => ActsAsPlanned ? announcedChain : null;

    bool ActsAsPlanned => CanAction() && !ReadyOnlyState();

    public override bool IsDying => EnemyData != null && HpRate < DYING_BORDER;

    public override AttackDistance Distance => (AttackDistance?)EnemyData?.Distance ?? AttackDistance.Near;

    public override Vector3 Cell => Formation.GetEnemyPosition(EnemyData.Position.X, EnemyData.Position.Y);

    protected override Vector3? CursorOffset =>
        EnemyOffsetData is { } offset ? new(offset.offset_cursor_x, offset.offset_cursor_y, 0) : null;

    protected override ActorAction? ReadyPose => isPcEnemyPlayed ? ActorAction.ReadyFinish : null;

    protected override void OnCreated() => actor = Need<ActorAbstract>();

    public void Initialize(Enemy enemy, int index)
    {
        TeamIndex = index;
        ID = enemy.EnemyId;
        MemberID = enemy.MemberId;
        BaseEnemyData = BaseEnemyContainer.Get(enemy.BaseEnemyId);
        EnemyOffsetData = EnemyOffsetContainer.Get(enemy.BaseEnemyId);
        IsDead = IsKnockOut = enemy.Hp == 0;
        Attachment.SetupOffset(EnemyOffsetData);
        (actor as EnemyActor)?.SetEnemyOffsetData(EnemyOffsetData);
        UpdateEnemy(enemy);
        // In a resumed battle the boss comes in anew before the turn begins.
        announcedChain = null;
        if (EnemyOffsetData is { } offset)
            actor.ActorAnimator.SetShadow(offset.offset_shadow_tag_x, offset.offset_shadow_tag_y, offset.shadow_type);
    }

    public void UpdateEnemy(Enemy enemy)
    {
        EnemyData = enemy;
        UpdateStatusEffect(enemy.StateChanges);
        // Who begins a turn asleep misses it, even when a blow wakes him.
        announcedChain = ActsAsPlanned ? enemy.SpecialEffectIds.Select(ChainAnnouncedBy).FirstOrDefault(chain => chain != null) : null;
    }

    /// <summary>Its name, and whether the whole party has to prepare for it.</summary>
    string? ChainAnnouncedBy(int specialEffectId)
    {
        if (
            EnemyContainer.Get(ID) is not { } master
            || Model.AnnouncedChain.Of(master, SkillContainer.Get) is not { Chain: var slot } chain
            || chain.EffectId != specialEffectId
        )
            return null;
        bool meetsAll = master.skills.Exists(skill =>
            skill.slot == slot && SkillContainer.Get(skill.id)?.attack_area == (int)TargetArea.EnemyAll
        );
        return $"{(meetsAll ? "全員に" : "")}「{master.skill_slots[slot - 1].combo_name}」";
    }

    public override void ApllyEffect(AdditionalEffect? effect)
    {
        base.ApllyEffect(effect);
        if (effect is { Invalid: false })
            announcedChain ??= ChainAnnouncedBy(effect.SpecialEffectId);
    }

    public override bool IsEnemy() => true;

    public override int GetResist(AttackAttribute type) => EnemyData.GetResist(type);

    public override bool IsCritical(Skill skill) =>
        BaseEnemyData?.species.Exists(kind => skill.critical_targets.Contains((int)kind)) == true;

    public override void Action(ActorAction action, string otherAnimation = "", bool isForce = false)
    {
        if (IsPcEnemy)
        {
            PcEnemyAction(action);
            return;
        }
        switch (action)
        {
            case ActorAction.Idle when DeferIdle():
                break;
            case ActorAction.Idle or ActorAction.Dying or ActorAction.Dead:
                PlayPose(action, otherAnimation, ActorAction.None);
                break;
            case ActorAction.Damage:
                PlayPose(action, otherAnimation, ActorAction.Idle);
                break;
            case ActorAction.Attack:
                OnFinishAnimationCallback();
                PlayPose(action, otherAnimation, ActorAction.Idle);
                break;
        }
    }

    public void PcEnemyAction(ActorAction action) => PersonAction(action, "", isForce: false);

    public void SetPcEnemyReady() => isPcEnemyPlayed = true;

    public override void AttackAction(CommandAction command, Action reaction, Action onEnd, bool isChain)
    {
        isPcEnemyPlayed = false;
        announcedChain = null;
        base.AttackAction(command, reaction, onEnd, isChain);
    }

    public override void MissAction(int skillId) => announcedChain = null;

    public override void ApllyDamage(SkillResult result, AdditionalEffect? effect, bool isOverDrive, bool isODGaugeGain)
    {
        Attachment.CreateDamage(result, isOverDrive);
        EnemyData.Hp = Math.Max(0, EnemyData.Hp - (result.Damage ?? 0) + (result.Heal ?? 0));
        Cure(result.NegativeStatesHeal);
        ApllyEffect(effect);
        if (result.Kizetsu)
            Faint();
    }

    void Faint()
    {
        EnemyData.Hp = 0;
        IsDead = true;
        DeleteStatusEffectAll();
        IsKnockOut = !IsDramaDead;
        RunTied(IsDramaDead ? AwaitDrama() : PlayDead());
    }

    /// <summary>While others fight on, the beaten leave as in any round: whoever stands is taken for an enemy.</summary>
    IEnumerator AwaitDrama()
    {
        // One blow may fell several.
        yield return null;
        yield return BattleCharaManager.I.IsAllDeadEnemy() ? Bow() : PlayDead();
    }

    /// <summary>Beaten, it waits for the drama with its head down.</summary>
    IEnumerator Bow()
    {
        yield return Wait.Seconds(ActorConstant.ENEMY_DEAD_WAIT);
        if (actor is EnemyActor figure)
        {
            figure.SAPJAnimationPause(true);
            yield return Transform.RotateTo(new Vector3(0, 0, BOW / figure.BoxCollider2D!.Size.Y), BOW_SECONDS).Eased(Ease.OutBounce);
        }
        else
            Action(ActorAction.Idle);
    }

    /// <summary>Beaten, it has waited for a drama that doesn't let it fall.</summary>
    public void Fall()
    {
        if (!IsDramaDead || !GameObject.IsActive)
            return;
        IsKnockOut = true;
        RunTied(PlayDead());
    }

    public override void Selection(Color rendererColor) => base.Selection(IsDead ? rendererColor * faded : rendererColor);

    public IEnumerator PlayDead()
    {
        while (IsProtectMove)
            yield return null;
        if (IsPcEnemy)
            Action(ActorAction.Idle);
        yield return actor.PlayDead();
    }

    protected override void Heal(int hp) => EnemyData.Hp += hp;
}
