using System.Numerics;
using R3;

namespace Orvane.Effect.Skill;

/// <summary>What the tracks and the playable clips of skill effects share.</summary>
public static class SkillTimelineUtil
{
    /// <summary>The nearest director above the object; the object itself is not examined.</summary>
    public static SkillPlayableDirector? GetSkillPlayableDirector(Transform targetTransform) =>
        targetTransform.Parent?.GetInParents<SkillPlayableDirector>();

    public static Vector3 FollowTargetObject(Transform targetTransform, Vector3 offset) => targetTransform.Position + offset;

    /// <summary>Places something in every frame, after everything has moved: for so many seconds, and once more.</summary>
    internal static IDisposable Follow(Component owner, Transform target, float seconds, Action place) =>
        Observable
            .EveryUpdate(FrameStreams.Late)
            .TakeWhile(_ => target.IsAlive())
            .TakeUntil(_ =>
            {
                bool isLast = seconds <= 0;
                seconds -= Time.Delta;
                return isLast;
            })
            .Subscribe(_ => place())
            .AddTo(owner);

    /// <summary>Sets a value to its start at once and tweens it from there.</summary>
    internal static Tween Run(this Component owner, float from, float to, float seconds, Curve curve, Action<float> set)
    {
        set(from);
        return owner.TweenValue(from, to, seconds, set).Eased(curve);
    }

    /// <summary>Relative, so that shakes which overlap in a chain leave the camera where it was; flat, because nothing resets its z.</summary>
    internal static Tween Shake(Transform camera, float seconds, float strength, int vibrato, float randomness)
    {
        BattleStaging.TakeOverCamera();
        return camera.ShakePosition(seconds, new Vector3(strength, strength, 0), vibrato, randomness).Relative();
    }

    internal static Vector3 MirroredIf(this Vector3 offset, bool isMirrored) => isMirrored ? offset with { X = -offset.X } : offset;
}

/// <summary>The index of a vector's component.</summary>
static class Axis
{
    public const int X = 0,
        Y = 1,
        Z = 2,
        W = 3;
}
