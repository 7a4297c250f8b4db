/*
 * Plays a skill from loading to its end. PlayAttack fetches the skill's bundle and goes on in the
 * callback with Attack, which reads the skill's row, turns attacker and targets to each other and
 * starts effect and timeline through PlayEffectAndSequence. The order matters: SkillType must be
 * known before SetSkillPattern, and PatternType before it is copied to actorAnimator. The hit
 * callback waits in reaction until PlayReaction takes it.
 */
using Orvane.Battle;
using Orvane.Effect;
using Orvane.Effect.Skill;
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>Plays a skill: timeline, facing, effect, hit and end.</summary>
partial class ActorAbstract
{
    Action? reaction;

    /// <param name="skillId">The number of the skill's effect: several skills may share it.</param>
    /// <param name="onReaction">Called at the hit.</param>
    public virtual void PlayAttack(int skillId, Action? onReaction, Action? onEnd)
    {
        string container = BattleConstant.BATTLE_SKILL_HEAD + skillId;
        actorAnimator.IsInvert = false;
        // PlayTargets is read when the callback runs, not now, so the list must still be right
        // once the bundle is there.
        AssetBundleManager.I.Take(this, BattleConstant.BATTLE_ACTOR_ANIMATION_ASSET_BUNDLE_PATH + container, handle =>
            Attack(
                skillId,
                handle.Get<Timeline>(container),
                [.. handle.AssetDict.Values.OfType<Asset>().Select(static asset => asset.Name)],
                onReaction,
                onEnd
            )
        );
    }

    void Attack(int skillId, Timeline? timeline, List<string> assetNames, Action? onReaction, Action? onEnd)
    {
        // Targets without a BattleActorAbstract drop out here, so this list can be shorter than
        // PlayTargets, by which the position below and the facing go.
        List<BattleActorAbstract> targets =
        [
            .. PlayTargets.Select(static target => target.Get<BattleActorAbstract>()).OfType<BattleActorAbstract>(),
        ];
        actorAnimator.SetTarget(targets, PlayTargets is [var first, ..] ? first.Transform.Position : null);
        SetSkillTypeAndMotion(skillId);
        bool isSpellCast = false;
        // An override may swap the timeline and set isSpellCast; the empty base method leaves the
        // timeline as loaded and WaitTime at 0.
        SetActorAnimation(skillId, ref timeline, ref isSpellCast);
        SetSkillPattern(PlayTargets);
        // It may have changed sides since it was set up, and must stop in front of its target, not behind it.
        actorAnimator.PatternType = PatternType;
        PlayEffectAndSequence(skillId.ToString(), timeline, targets, GetSkillCloneEffect(assetNames), onReaction, onEnd, isSpellCast);
    }

    /// <summary>Chooses a timeline for a skill that brings none.</summary>
    protected virtual void SetActorAnimation(int skillId, ref Timeline? timeline, ref bool isSpellCast) { }

    /// <summary>
    /// Goes by skill_effect, not by the skill's own number. Where rows share an effect the first in
    /// the array answers; without a match the result is null.
    /// </summary>
    protected static Skill? FindSkill(int skillEffectId) => Array.Find(SkillContainer.Array, skill => skill.skill_effect == skillEffectId);

    protected static bool IsSpell(int skillEffectId) => FindSkill(skillEffectId) is { skill_type: Model.Master.SkillType.Jutsu };

    /// <summary>
    /// The first attribute alone decides: [3, 1] gives (AttackAttribute)3, while [0, 3] and an
    /// empty list give Zan. An effect without a row gets the values the fields start with.
    /// </summary>
    public void SetSkillTypeAndMotion(int skillEffectId)
    {
        (SkillType, SkillAttribute, SkillMotion) = FindSkill(skillEffectId) is { } skill
            ? (
                skill.battle_type,
                skill.attack_attributes is [var attribute and > 0, ..] ? (AttackAttribute)attribute : AttackAttribute.Zan,
                skill.skill_motion
            )
            : (BattleType.KaJutsu, AttackAttribute.Da, SkillMotion.Attack);
    }

    /// <summary>The effects of the doubles whose timelines lie beside the skill's.</summary>
    public static Dictionary<string, EffectInfo> GetSkillCloneEffect(List<string> keys)
    {
        var effects = new Dictionary<string, EffectInfo>();
        // The clone's name, not the asset's, is the key. Contains keeps GetEffectInfo from being
        // asked for missing names, and TryAdd keeps the first when two assets give one name.
        foreach (string key in keys)
            if (
                key.Contains(BattleConstant.BATTLE_SKILL_CLONE_IDENTIFIER)
                && key.Contains("Skill")
                && AnimationNameUtil.GetSkillCloneName(key) is var name
                && BattleEffectInfo.I.Contains(name)
            )
                effects.TryAdd(name, BattleEffectInfo.I.GetEffectInfo(name));
        return effects;
    }

    public void PlayEffectAndSequence(
        string skillid,
        Timeline? data,
        List<BattleActorAbstract> AttackTargets,
        Dictionary<string, EffectInfo> cloneEffectData,
        Action? onReaction,
        Action? onEnd,
        bool isSpellCast
    )
    {
        // The effect comes first because WaitTime is taken from it: a spell with SpellWaitTime 0.4
        // waits 0.4, one with 0 waits for the whole Duration, and a missing effect means 0.
        var effect = PlayEffect(skillid, AttackTargets);
        // Always set: the last spell's time would stall a weapon's stance.
        actorAnimator.WaitTime =
            !isSpellCast || effect == null ? 0
            : effect.SpellWaitTime > 0 ? effect.SpellWaitTime
            : (float)effect.Director.Duration;
        reaction = onReaction;
        actorAnimator.cloneEffectData = cloneEffectData;
        // After a looping action the skill would loop too.
        director.EndMode = EndMode.Stop;
        // With the effect passed on, onEnd waits for both: the timeline must have stopped and the
        // effect be at its end or gone.
        AnimatorPlay(data, onEnd, effect);
    }

    SkillPlayableDirector? PlayEffect(string skillid, List<BattleActorAbstract> targets)
    {
        string name = BattleEffectInfo.I.Contains(skillid) ? skillid : BattleConstant.DUMMY_SKILL;
        if (!BattleEffectInfo.I.Contains(name))
        {
            Log.Warning($"Skill effect {skillid} is not loaded, nor is its stand-in {name}. Load it with PrepareSkillEffectLoad first.");
            return null;
        }
        // No warning: the rows may leave a skill without an effect on purpose, and the content check finds the others.
        if (name != skillid)
            Log.Info($"Skill effect {skillid} is missing; its stand-in {name} plays.");
        return SkillPlayableDirector.PlayNew(BattleEffectInfo.I.GetEffectInfo(name), this, targets);
    }

    /// <summary>Runs the attack's hit reaction, once.</summary>
    public void PlayReaction()
    {
        // Cleared before the call, so a callback that starts another attack keeps the new
        // reaction, and a second PlayReaction finds nothing.
        var due = reaction;
        reaction = null;
        due?.Invoke();
    }

    /// <summary>Turns the actor to its targets, and them to it.</summary>
    public void SetSkillPattern(List<ActorAbstract> targets)
    {
        // Saved before the mirroring, because ResetActionInvert goes back to this scale.
        SetParentScale();
        if (targets.Count == 0)
            return;
        // A story outranks the sides, and the first target's Group decides for the whole list. Two
        // actors of Group.NONE do not count as one side.
        if (IsStoryloomAction)
            SetStoryloomSkillPattern(targets);
        else if (Group != Group.NONE && Group == targets[0].Group)
            SetSameGroupSkillPattern(targets);
        else
        {
            // Must run first: the targets get the opposite of the pattern set here.
            SetSelfSkillPattern(targets[0]);
            SetTargetSkillPatternAndInvert(targets);
        }
    }

    void SetSelfSkillPattern(ActorAbstract target)
    {
        bool isLeft = Transform.Position.X < target.Transform.Position.X;
        PatternType = isLeft ? PatternType.LEFT : PatternType.RIGHT;
        // A CharacterActor is mirrored when it stands left of its target, other actors when they
        // do not. At X 2 against 5 a character gets a negative width, an enemy a positive one;
        // equal X counts as right.
        InvertScale(isLeft == this is CharacterActor, Parent);
    }

    void SetTargetSkillPatternAndInvert(List<ActorAbstract> targets)
    {
        SetTargetSkillPattern(targets, PatternType == PatternType.LEFT ? PatternType.RIGHT : PatternType.LEFT);
        foreach (var target in targets)
            InvertScale(PatternType == PatternType.RIGHT && target is CharacterActor, target.Parent);
    }

    static void SetTargetSkillPattern(List<ActorAbstract> targets, PatternType pattern)
    {
        foreach (var target in targets)
            target.PatternType = pattern;
    }

    /// <summary>Spells on one's own side are cast where one stands; with weapons one turns round.</summary>
    void SetSameGroupSkillPattern(List<ActorAbstract> targets)
    {
        // Leans on the order of BattleType: values from KaJutsu upward count as spells.
        bool isSpell = SkillType >= BattleType.KaJutsu;
        switch (Group, isSpell)
        {
            case (Group.LEFT, true):
                PatternType = PatternType.LEFT;
                InvertScale(true, Parent);
                break;
            // With a weapon the sides are swapped: the attacker of Group.LEFT acts as RIGHT and
            // its targets as LEFT.
            case (Group.LEFT, false):
                PatternType = PatternType.RIGHT;
                InvertScale(this is EnemyActor, Parent);
                SetTargetSkillPattern(targets, PatternType.LEFT);
                break;
            case (Group.RIGHT, true):
                PatternType = PatternType.RIGHT;
                InvertScale(false, Parent);
                SetTargetSkillPattern(targets, PatternType.RIGHT);
                break;
            case (Group.RIGHT, false):
                PatternType = PatternType.LEFT;
                InvertScale(true, Parent);
                SetTargetSkillPattern(targets, PatternType.RIGHT);
                break;
        }
    }

    void SetStoryloomSkillPattern(List<ActorAbstract> targets)
    {
        bool isLeft = Transform.Position.X < targets[0].Transform.Position.X;
        if (isLeft)
            InvertScale(true, Parent);
        PatternType = isLeft ? PatternType.LEFT : PatternType.RIGHT;
        foreach (var target in targets)
        {
            target.PatternType = isLeft ? PatternType.RIGHT : PatternType.LEFT;
            target.SetParentScale();
            // With this flag TargetOf leaves the target's hit and damage tracks unbound, unless
            // SetStoryloomAction marked it as the one that is hurt.
            target.IsStoryloomAction = true;
        }
    }
}
