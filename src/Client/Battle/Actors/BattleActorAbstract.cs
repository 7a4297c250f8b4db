using System.Numerics;
using Orvane.Model.Api;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;

namespace Orvane.Battle;

/// <summary>
/// One combatant, beside the actor that shows it. It mirrors what the server reports and answers the questions of command input.
/// Without a server record, as in previews and stories, it is an unhurt figure without resistances.
/// </summary>
public abstract partial class BattleActorAbstract : Component
{
    const int NO_ATTRIBUTE_RESIST = 999;

    static readonly Color unselectable = new(0.5f, 0.5f, 0.5f);

    public ActorAbstract actor = null!;

    BattleUIPointer? pointer;

    /// <summary>The master id: of the character for allies, of the enemy for enemies.</summary>
    public int ID { get; protected set; }

    /// <summary>The id by which commands and turn results name this combatant.</summary>
    public int MemberID { get; protected set; }

    public int TeamIndex { get; protected set; }

    /// <summary>Out of the battle for good.</summary>
    public bool IsDead { get; protected set; }

    /// <summary>Without hit points; an ally with life points left can be raised.</summary>
    public bool IsKnockOut { get; protected set; }

    /// <summary>Stands in front of another member to take a hit for it.</summary>
    public bool IsProtectMove { get; set; }

    public ActorAttachment Attachment => field ??= Need<ActorAttachment>();

    /// <summary>The object that stands on the formation cell.</summary>
    public Transform Root => Transform.Parent!;

    /// <summary>Where the root belongs.</summary>
    public virtual Vector3 Cell => Root.LocalPosition;

    public virtual AttackDistance Distance => AttackDistance.Near;

    public virtual bool IsDying => false;

    public virtual bool IsEnemy() => false;

    public bool IsBreakDown() => IsDead || IsKnockOut;

    /// <summary>Nothing reaches who is out of the battle, and support only who stands.</summary>
    public bool IsMetBy(Skill skill)
    {
        bool needsStanding = skill.skill_motion == SkillMotion.Support || skill.skill_motion == SkillMotion.Heal && IsEnemy();
        return !IsDead && !(IsKnockOut && needsStanding);
    }

    public bool IsTargeting(BattleActorAbstract attacker, Skill skill) =>
        IsMetBy(skill)
        && (TargetArea)skill.attack_area switch
        {
            TargetArea.Self => MemberID == attacker.MemberID,
            TargetArea.AllySingle or TargetArea.AllyAll => !IsEnemy(),
            TargetArea.EnemySingle or TargetArea.EnemyAll or TargetArea.SideLine or TargetArea.VerticalLine => IsEnemy()
                && (skill.attack_distance != AttackDistance.Near || Distance == AttackDistance.Near),
            _ => false,
        };

    /// <summary>What keeps a skill from this combatant, in the player's words.</summary>
    public string WhyNoTarget(Skill skill) =>
        (TargetArea)skill.attack_area switch
        {
            _ when !IsMetBy(skill) => "もう倒れています",
            TargetArea.Self => "自分に使う技です",
            TargetArea.AllySingle or TargetArea.AllyAll when IsEnemy() => "味方に使う技です",
            TargetArea.AllySingle or TargetArea.AllyAll => "いまは使えません",
            _ when !IsEnemy() => "敵に使う技です",
            _ => "届きません",
        };

    public virtual int GetResist(AttackAttribute type) => 0;

    public bool IsWeak(Skill skill) => LowestResist(skill) <= WEAK_POINT;

    public bool IsResist(Skill skill) => LowestResist(skill) >= RESIST_POINT;

    public virtual bool IsCritical(Skill skill) => false;

    int LowestResist(Skill skill) =>
        skill.attack_attributes.Select(attribute => GetResist((AttackAttribute)attribute)).DefaultIfEmpty(NO_ATTRIBUTE_RESIST).Min();

    public virtual void Selection(Color rendererColor)
    {
        foreach (var material in actor.GetMaterialList())
            material.Color = rendererColor;
    }

    public void ResetColor() => Selection(Color.White);

    public void Selectable(bool sel) => Selection(sel ? Color.White : unselectable);

    public void SetUpPointer(BattleUIPointer pointer)
    {
        this.pointer = pointer;
        pointer.Setup(this);
        if (CursorOffset is { } offset)
            pointer.Transform.LocalPosition = offset;
    }

    protected virtual Vector3? CursorOffset => null;

    public void SetTarget(bool isOn, bool isSub)
    {
        if (isOn && !IsDead)
            pointer?.On(isSub);
        else
            pointer?.Off();
    }

    public void SetActiveWithShadow(bool isActive) => actor.SetActiveWithShadow(isActive);

    /// <summary>An ailment has kept this combatant from its action.</summary>
    public virtual void MissAction(int skillId) { }

    /// <summary>Counts and shows what a skill did to this combatant.</summary>
    public virtual void ApllyDamage(SkillResult result, AdditionalEffect? effect, bool isOverDrive, bool isODGaugeGain) { }

    /// <summary>Shows an effect that comes without a hit, and counts what it heals.</summary>
    public virtual void ApllyEffect(AdditionalEffect? effect)
    {
        if (effect == null)
            return;
        Attachment.CreateAbilityEffect(effect);
        SetStatusEffect(effect);
    }

    protected virtual void Heal(int hp) { }

    protected override void OnDestroyed() => DeleteOnFinishAnimation();
}
