using Orvane.Battle;
using R3;

namespace Orvane.Effect.Skill;

/// <summary>
/// The root of a skill's effect: plays its timeline for an acting actor and its targets. Objects called "vfx_0..."
/// may have twins called "vfx_1..." for when everything is mirrored.
/// </summary>
public sealed class SkillPlayableDirector : Component
{
    const string EFFECT_MARK = "vfx_";

    [Serialized]
    ActorAbstract? targetCharacter;

    [Serialized]
    ActorAbstract[] targetEnemy = [];

    [Serialized]
    List<GameObject> invertObjectList = [];

    /// <summary>Objects that are never mirrored.</summary>
    public List<GameObject> ignoreInvertList = [];
    public BattleConstant.HitType HitType;

    /// <summary>How long a caster waits before the spell strikes, so that the targets react while it is seen; 0 for the whole timeline.</summary>
    public float SpellWaitTime;

    readonly SerialDisposable endWatch = new();

    public TimelineDirector Director { get; set; } = null!;
    public ActorAbstract? TargetCharacter => targetCharacter;
    public ActorAbstract[] TargetEnemy => targetEnemy;
    public ActorAbstract? FirstTarget => targetEnemy.FirstOrDefault().Alive();

    /// <summary>Whether tracks mirror.</summary>
    public bool IsInvert { get; set; }

    /// <summary>Whether playable clips mirror. Unlike tracks, they know no exception for spells on one's own side.</summary>
    public bool IsActorLeft => targetCharacter?.PatternType == PatternType.LEFT;
    public bool IsEnd { get; set; }

    protected override void OnCreated()
    {
        IsEnd = false;
        Director = Need<TimelineDirector>();
        invertObjectList = [];
        endWatch.AddTo(this);
    }

    /// <summary>
    /// Plays a new instance beside the actor's root; none when the effect has no template. It destroys itself at its end,
    /// also when the actor has been given something else to do meanwhile.
    /// </summary>
    public static SkillPlayableDirector? PlayNew(EffectInfo info, ActorAbstract actor, IEnumerable<BattleActorAbstract> targets)
    {
        if (info.GetNewEffectObject(actor.GameObject.Parent?.Parent).obj is not { } shown)
            return null;
        var effect = shown.Need<SkillPlayableDirector>();
        effect.SetTarget([.. targets.Select(static target => target.actor)], actor);
        if (effect.targetEnemy.Length > 0 && effect.targetEnemy.All(static target => target.hitType == BattleConstant.HitType.MISS))
            effect.HitType = BattleConstant.HitType.MISS;
        effect.Play(shown.Destroy);
        return effect;
    }

    public void SetTarget(ActorAbstract[] targetEnemy, ActorAbstract? targetPlayer) =>
        (this.targetEnemy, targetCharacter) = (targetEnemy, targetPlayer);

    public void Play(Action? callback)
    {
        SetInvert();
        SetInvertObjectList(Transform);
        IsEnd = false;
        Director.GameObject.SetActive(true);
        Director.Play();
        endWatch.Disposable = Observable
            .EveryUpdate(FrameStreams.End)
            .Where(_ => !Director.IsPlaying)
            .Subscribe(_ =>
            {
                IsEnd = true;
                callback?.Invoke();
            });
    }

    void SetInvert()
    {
        if (targetCharacter is not { } actor)
            return;
        bool isSpell = (int)actor.SkillType > 50;
        if (!isSpell || targetEnemy.Length == 0 || actor.Group != targetEnemy[0].Group)
            IsInvert = actor.PatternType == PatternType.LEFT;
        else if (actor is EnemyActor)
            IsInvert = false;
        else if (actor is CharacterActor)
            IsInvert = actor.Group == Group.RIGHT;
    }

    void SetInvertObjectList(Transform root)
    {
        foreach (var child in root.Children)
        {
            if (child.Name.Contains(EFFECT_MARK) && child.Name.Split('_')[1].StartsWith('1'))
                invertObjectList.Add(child.GameObject);
            SetInvertObjectList(child);
        }
    }

    /// <summary>The twin that is shown instead when everything is mirrored.</summary>
    public GameObject? GetInvertObject(GameObject go)
    {
        if (!go.Name.Contains(EFFECT_MARK))
            return null;
        var parts = go.Name.Split('_');
        if (parts[1].Length == 0)
            return null;
        parts[1] = '1' + parts[1][1..];
        string twin = string.Join('_', parts);
        return invertObjectList.Find(one => one.Name == twin);
    }

    public bool ExistsIgnoreInvertObject(GameObject go) => ignoreInvertList.Contains(go);

    /// <summary>Decides how a driven component is mirrored, and replaces it by its twin's where there is one.</summary>
    internal Mirroring Mirror<T>(ref T driven, bool isMirrored)
        where T : Component
    {
        if (!isMirrored)
            return Mirroring.None;
        if (GetInvertObject(driven.GameObject)?.Get<T>() is not { } twin)
            return ExistsIgnoreInvertObject(driven.GameObject) ? Mirroring.None : Mirroring.Values;
        driven = twin;
        return Mirroring.Twin;
    }
}

/// <summary>How an object of an effect is mirrored: not at all, by showing its twin, or by negating its values.</summary>
enum Mirroring
{
    None,
    Twin,
    Values,
}
