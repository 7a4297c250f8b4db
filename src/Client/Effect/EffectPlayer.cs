/*
 * Takes an object for an effect, switches it on and starts it by its kind. Play schedules the end
 * of an effect that doesn't loop: by a timer where the length is known beforehand, by watching the
 * phase each frame for ParticleFx. Both ways meet in End, which stops the effect and then tells
 * the caller. The public Stop takes the same clean-up path without the callback.
 */
using R3;

namespace Orvane.Effect;

/// <summary>Starts effects and clears them away at their natural end. One that loops is ended by whoever owns it.</summary>
public static class EffectPlayer
{
    /// <summary>
    /// A loop schedules no end, so its endCallback isn't invoked.
    /// </summary>
    public static GameObject? Play(EffectInfo info, GameObject? parent, Action? endCallback = null)
    {
        var effect = info.GetNewEffectObject(parent);
        effect.obj?.SetActive(true);
        switch (effect.type)
        {
            case EffectType.Animator:
                // A pooled one was left standing still.
                effect.animator!.Speed = 1;
                var state = effect.animator.GetCurrentState();
                if (!state.Loop)
                    EndAfter(effect, state.Length, endCallback);
                break;
            case EffectType.ParticleFx:
                var shown = effect.particleFxEffect!;
                shown.Reset();
                shown.Start();
                // There is no length to wait for here, so the phase is polled; Take(1) makes End
                // run once although the phase stays Finished.
                if (!shown.IsLoop)
                    Observable
                        .EveryUpdate()
                        .Where(_ => shown.Phase == FxPhase.Finished)
                        .Take(1)
                        .Subscribe(_ => End(effect, endCallback))
                        .AddTo(shown);
                break;
            case EffectType.BuiltinParticle:
                if (!effect.particle!.IsLoop)
                    EndAfter(effect, effect.particle.Duration, endCallback);
                break;
        }
        return effect.obj;
    }

    /// <summary>
    /// Counts scaled time, and is bound to the object's transform so that the wait goes when the
    /// object is destroyed.
    /// </summary>
    static void EndAfter(EffectObject effect, float seconds, Action? endCallback) =>
        Observable
            .Timer(TimeSpan.FromSeconds(seconds), FrameTimers.Scaled)
            .Subscribe(_ => End(effect, endCallback))
            .AddTo(effect.obj!.Transform);

    static void End(EffectObject effect, Action? endCallback)
    {
        // Stopped first, so the callback already finds the object hidden or destroyed.
        Stop(effect);
        endCallback?.Invoke();
    }

    public static void Stop(GameObject? obj) => Stop(EffectInfo.CreateEffectObject(obj.Alive()));

    static void Stop(EffectObject effect)
    {
        switch (effect.type)
        {
            case EffectType.Animator:
                effect.animator!.StopPlayback();
                effect.animator.Speed = 0;
                break;
            case EffectType.ParticleFx:
                effect.particleFxEffect!.Stop();
                // This kind is destroyed rather than hidden, hence the return before SetActive.
                effect.obj!.Destroy();
                return;
            case EffectType.BuiltinParticle:
                effect.particle!.Stop();
                break;
        }
        effect.obj?.SetActive(false);
    }
}
