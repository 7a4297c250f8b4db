using System.Numerics;
using Orvane.Manager;

namespace Orvane.Effect.Skill;

/// <summary>Copies and projectiles, as tracks and playable clips make them alike.</summary>
static class Spawning
{
    const float ARROW_SECONDS = 0.3f,
        ARROW_EXTRA_SECONDS = 0.1f;

    /// <summary>One copy at an anchor of each target. Mirroring ignores the ignore list here, and applies to twins too.</summary>
    public static List<GameObject> CopyToTargets(
        GameObject source,
        ActorAbstract[] targets,
        Anchor.Type anchor,
        Vector3 offset,
        bool isMirrored
    )
    {
        var copies = new List<GameObject>();
        foreach (var target in targets.Where(static target => target.IsAlive()))
        {
            var copy = GameObject.Instantiate(source, source.Parent);
            if (copy.Get<ParticleFx>() is { } effect)
                effect.Scale = effect.Scale.MirroredIf(isMirrored);
            else
                copy.Transform.LocalScale = copy.Transform.LocalScale.MirroredIf(isMirrored);
            copy.Transform.Position = target.GetPositionAddOffset(anchor, false, false) + offset.MirroredIf(isMirrored);
            copies.Add(copy);
            copy.SetActive(true);
        }
        return copies;
    }

    public static void DestroyAll(List<GameObject> copies)
    {
        foreach (var copy in copies)
            copy.Alive()?.Destroy();
        copies.Clear();
    }

    /// <summary>Shows the projectile and flies it from where it stands. Each mirrored flight flips its width anew.</summary>
    public static void Shoot(Transform projectile, Vector3? goal, bool flips, float seconds, Curve curve)
    {
        projectile.LocalScale = projectile.LocalScale.MirroredIf(flips);
        projectile.GameObject.SetActive(true);
        if (goal is { } point)
            projectile.MoveTo(point, seconds).Eased(curve);
    }

    /// <summary>Arrows fly from the actor to points far around the world's origin, on the side that it faces, and destroy themselves.</summary>
    public static void CreateRandomArrow(GameObject arrowObject, ActorAbstract? actor, int createCount, int rangeMin, int rangeMax)
    {
        for (int left = createCount + Randomness.Range(rangeMin, rangeMax); left > 0; left--)
        {
            float extra = Randomness.Range(0, ARROW_EXTRA_SECONDS);
            if (GameObjectManager.I.Instantiate(arrowObject) is not { } arrow)
                return;
            float angle = actor?.PatternType == PatternType.LEFT ? Randomness.Range(270f, 450f) : Randomness.Range(90f, 270f);
            float distance = Randomness.Range(1f, 2f) * Screen.Height / Sprite.DefaultPixelsPerUnit;
            arrow.Transform.LocalRotation *= Angles.ToRotation(new Vector3(0, 0, angle - 180));
            arrow.Transform.Position = actor?.Transform.Position ?? Vector3.Zero;
            arrow.SetActive(true);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            arrow
                .Transform.MoveTo(new Vector3(cos, sin, 0) * distance, ARROW_SECONDS + extra)
                .Eased(Ease.Linear)
                .OnCompleted(arrow.Destroy);
        }
    }
}
