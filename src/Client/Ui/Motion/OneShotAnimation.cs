using System.Collections;

namespace Orvane.UI;

/// <summary>Removes an effect when its animation has ended.</summary>
public sealed class OneShotAnimation : Component
{
    public GameObject target = null!;

    protected override void OnStarted() => StartTask(Steps());

    IEnumerator Steps()
    {
        if (target.Get<ParticleSystem>() is { } particles)
            yield return Wait.Seconds(particles.Duration);
        else if (target.Get<Animator>() is { } animator)
        {
            yield return null;
            while (animator.GetCurrentState().NormalizedTime < 1)
                yield return null;
        }
        else if (target.Get<ParticleFx>() is { } effect)
            while (effect.Phase != FxPhase.Finished)
                yield return null;
        GameObject.Destroy();
    }
}
