/*
 * Multiplies something over the targets of a skill effect: one track copies a bound object to each
 * living target, the other plays copies of a nested effect that have one target each. In both
 * mixers Enter first destroys the copies of the clip before, then makes new ones and keeps them in
 * a list. End destroys whatever that list still holds.
 */
using System.Numerics;
using R3;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Puts a copy of the bound object on every target. The copies stay until the next clip or the track's end.</summary>
public sealed class DuplicateBehaviour
{
    public Anchor.Type InitAnchor;
    public Vector3 InitAnchorOffset;
}

public sealed class DuplicateClip : InfoClip<DuplicateBehaviour>;

public sealed class DuplicateMixerBehaviour : SkillMixerBehaviour<Transform, DuplicateBehaviour>
{
    List<GameObject> duplicateObjects = [];

    protected override void Enter(DuplicateBehaviour info, float duration)
    {
        Mirror();
        // Must come before the assignment, which replaces the list and with it the only references
        // to the earlier copies.
        End();
        duplicateObjects = Spawning.CopyToTargets(trackBinding.GameObject, cast.Targets, info.InitAnchor, info.InitAnchorOffset, IsInvert);
    }

    /// <summary>
    /// Hides only the source. The copies are placed under the source's parent, not under the
    /// source, so they stay visible.
    /// </summary>
    protected override void Leave() => trackBinding.GameObject.SetActive(false);

    protected override void End() => Spawning.DestroyAll(duplicateObjects);
}

public sealed class DuplicateTrack : MixerTrack<DuplicateMixerBehaviour>;

/// <summary>Plays copies of a nested effect, each against one target.</summary>
public sealed class DuplicateEffectBehaviour
{
    /// <summary>DuplicateCount copies, all on the first target.</summary>
    public bool IsSingleTarget;
    /// <summary>
    /// Read only with IsSingleTarget; zero or less makes no copies.
    /// </summary>
    public int DuplicateCount;

    /// <summary>Counted from 1. With both, the even ones among the odd ones remain.</summary>
    public bool IsEvenTarget,
        IsOddTarget;

    /// <summary>Each copy starts after a delay of its own.</summary>
    public bool IsRandomCreate;
    public float CreateTimeRangeMin,
        CreateTimeRangeMax;
}

public sealed class DuplicateEffectClip : InfoClip<DuplicateEffectBehaviour>;

public sealed class DuplicateEffectMixerBehaviour : SkillMixerBehaviour<SkillPlayableDirector, DuplicateEffectBehaviour>
{
    readonly List<GameObject> duplicateList = [];

    protected override void Enter(DuplicateEffectBehaviour info, float duration)
    {
        DeleteDuplicateObjects();
        foreach (var target in Chosen(info, cast.Targets))
        {
            var copy = GameObject.Instantiate(trackBinding, trackBinding.GameObject.Parent);
            // The copy shares this effect's actor but knows only its one target, and works out its
            // own mirroring from the two when it plays.
            copy.SetTarget([target], SkillPlayableDirector.TargetCharacter);
            duplicateList.Add(copy.GameObject);
            if (info.IsRandomCreate)
                Observable
                    .Timer(TimeSpan.FromSeconds(Randomness.Range(info.CreateTimeRangeMin, info.CreateTimeRangeMax)), FrameTimers.Scaled)
                    .Subscribe(_ => Play(copy))
                    .AddTo(SkillPlayableDirector);
            else
                Play(copy);
        }
    }

    /// <summary>
    /// IsSingleTarget overrides the other two flags. Positions count from 1 but indexes from 0, so
    /// odd targets have even indexes. Of five targets, odd keeps 1, 3 and 5, even keeps 2 and 4,
    /// and both together keep only 3, the second of the odd ones.
    /// </summary>
    static IEnumerable<ActorAbstract> Chosen(DuplicateEffectBehaviour info, IEnumerable<ActorAbstract> targets)
    {
        if (info.IsSingleTarget)
            return targets.Take(1).SelectMany(first => Enumerable.Repeat(first, Math.Max(0, info.DuplicateCount)));
        if (info.IsOddTarget)
            targets = targets.Where(static (_, i) => i % 2 == 0);
        return info.IsEvenTarget ? targets.Where(static (_, i) => i % 2 == 1) : targets;
    }

    static void Play(SkillPlayableDirector copy)
    {
        // A delayed start may come after the next clip or the track's end has destroyed the copy.
        if (!copy.IsAlive())
            return;
        copy.GameObject.SetActive(true);
        // No callback is given, so a copy does not destroy itself when it finishes; it waits for
        // DeleteDuplicateObjects.
        copy.Play(null);
    }

    void DeleteDuplicateObjects() => Spawning.DestroyAll(duplicateList);

    protected override void End() => DeleteDuplicateObjects();
}

public sealed class DuplicateEffectTrack : MixerTrack<DuplicateEffectMixerBehaviour>;
