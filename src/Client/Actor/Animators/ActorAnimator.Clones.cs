/*
 * Makes short-lived copies of the actor that play attack timelines of their own against its
 * targets. CreateClone picks the targets through GetTarget and decides which timeline goes to whom
 * and when; CreateCloneActor then builds one copy, starts it and has it destroyed when its
 * timeline ends. The effects come from cloneEffectData, which Init empties, so it has to be filled
 * after Init and before the copies are made.
 */
using Orvane.Battle;
using Orvane.Effect;
using Orvane.Effect.Skill;
using Orvane.Manager;

namespace Orvane.Animation;

/// <summary>Which doubles attack whom, and when.</summary>
public sealed class ActorCloneSetting
{
    public Timeline[] CloneAnimationArray = [];
    public bool IsAllTarget,
        IsEvenTarget,
        IsOddTarget,
        IsRandomCreate;
    public float CloneCreatePeriod,
        CloneCreateOffsetRangeMin,
        CloneCreateOffsetRangeMax;
}

/// <summary>Doubles that attack beside the actor and vanish.</summary>
partial class ActorAnimator
{
    /// <summary>The effects of the present skill's doubles, by their names.</summary>
    [RuntimeOnly]
    public Dictionary<string, EffectInfo> cloneEffectData = [];

    public override void Init()
    {
        base.Init();
        cloneEffectData = [];
    }

    /// <summary>The first target; or all; of all, every second from the first or from the second on.</summary>
    public static List<T> GetTarget<T>(List<T> targets, bool isAllTarget, bool isEven, bool isOdd) =>
        !isAllTarget ? [.. targets.Take(1)]
        : isEven ? [.. targets.Where(static (_, i) => i % 2 == 1)]
        : isOdd ? [.. targets.Where(static (_, i) => i % 2 == 0)]
        : targets;

    public void CreateClone(ActorCloneSetting actorClone)
    {
        var chosen = GetTarget(targetActors, actorClone.IsAllTarget, actorClone.IsEvenTarget, actorClone.IsOddTarget);
        // Nothing happens without a target or a timeline. The even choice is empty for a lone
        // target, since it starts at index 1.
        if (chosen.Count == 0 || actorClone.CloneAnimationArray is not [var first, ..])
            return;
        // One target gets a copy for each timeline; several targets get one copy each, and these
        // all play the first timeline.
        if (!actorClone.IsAllTarget)
            foreach (var timeline in actorClone.CloneAnimationArray)
                CreateCloneActor(timeline, [chosen[0]]);
        else if (!actorClone.IsRandomCreate)
            foreach (var target in chosen)
                CreateCloneActor(first, [target]);
        else
        {
            // GetTarget may hand back targetActors itself, so the shuffle works on an array of its
            // own and leaves the actor's target order alone.
            var order = chosen.ToArray();
            Randomness.Shuffle(order.AsSpan());
            for (int i = 0; i < order.Length; i++)
            {
                // The callback runs later, when i has moved on, so the target is held in a local
                // of this round.
                var target = order[i];
                // With a period of 0.2 and offsets from 0 to 0.1, the third copy waits between 0.4
                // and 0.5.
                float wait =
                    i * actorClone.CloneCreatePeriod
                    + Randomness.Range(actorClone.CloneCreateOffsetRangeMin, actorClone.CloneCreateOffsetRangeMax);
                RunTied(DelayMethod(wait, () => CreateCloneActor(first, [target])));
            }
        }
    }

    public void CreateCloneActor(Timeline cloneTimeline, BattleActorAbstract[] targets)
    {
        if (GameObjectManager.I.InstantiateWithParent(GameObject, Transform.Parent!.GameObject) is not { } copy)
            return;
        if (copy.Get<Animator>() is { } engineAnimator)
            engineAnimator.Enabled = false;
        copy.Get<ActorAttachment>()?.DisableAttachmentRootChildren();
        var actor = copy.Need<ActorAbstract>();
        actor.AnimatorInitialize();
        actor.ActorAnimator.SetTarget([.. targets]);
        actor.UIRoot = null;

        // The lookup uses this actor's dictionary, not the copy's. A name without an entry still
        // plays its timeline, only with no effect.
        var effect = cloneEffectData.TryGetValue(AnimationNameUtil.GetSkillCloneName(cloneTimeline.Name), out var info)
            ? SkillPlayableDirector.PlayNew(info, actor, targets)
            : null;
        actor.ActorAnimator.IsInvert = actor is EnemyActor;
        actor.AnimatorPlay(cloneTimeline, copy.Destroy, effect);
    }
}
