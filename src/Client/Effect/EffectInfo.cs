/*
 * Turns an effect's name into pooled instances, each wrapped with the component that drives it.
 * GetNewEffectObject loads the template on first need, takes an instance from the pool and lets
 * CreateEffectObject find its driver. If loading fails, the caller gets an Unknown effect with a
 * null object instead of an exception.
 */
using Orvane.Manager;

namespace Orvane.Effect;

/// <summary>What drives an effect.</summary>
public enum EffectType
{
    Unknown = 0,
    Animator = 1,
    ParticleFx = 2,
    BuiltinParticle = 3,
}

/// <summary>A named effect: its template with a pool of instances.</summary>
public sealed class EffectInfo(string filename) : IDisposable
{
    GameObjectPool? pool;

    /// <summary>For an effect that is built in, also its resource path.</summary>
    public string ResouceFileName { get; set; } = filename;

    /// <summary>
    /// False for a missing pool as well as a stale one, so the next request loads the template
    /// again.
    /// </summary>
    public bool IsLoaded => pool is { IsStale: false };

    public void Load() => Load(ResouceFileName.Length > 0 ? ResourceManager.I.LoadAsset<GameObject>(ResouceFileName) : null);

    public void Load(GameObject? go)
    {
        // A usable pool is kept; an empty name or a null template changes nothing.
        if (!IsLoaded && ResouceFileName.Length > 0 && go != null)
            pool = GameObjectManager.I.GetPool(go);
    }

    public EffectObject GetNewEffectObject(GameObject? parent)
    {
        if (!IsLoaded)
            Load();
        return CreateEffectObject(IsLoaded ? pool!.GetInstance(parent) : null);
    }

    public static EffectObject CreateEffectObject(GameObject? obj)
    {
        if (obj == null)
            return new(EffectType.Unknown, null);
        // The order decides: an object with both an Animator and a ParticleSystem counts as
        // Animator, and its particle field stays null.
        if (obj.GetInChildren<Animator>(true) is { } animator)
            return new(EffectType.Animator, obj) { animator = animator };
        if (obj.GetInChildren<ParticleFx>(true) is { } effect)
            return new(EffectType.ParticleFx, obj) { particleFxEffect = effect };
        if (obj.GetInChildren<ParticleSystem>(true) is { } particle)
            return new(EffectType.BuiltinParticle, obj) { particle = particle };
        return new(EffectType.Unknown, obj);
    }

    public void Dispose()
    {
        pool?.Dispose();
        // Back to the unloaded state, from which a later request can load again.
        pool = null;
    }
}

/// <summary>One instance of an effect. The pool owns its object.</summary>
public sealed record EffectObject(EffectType type, GameObject? obj)
{
    /// <summary>
    /// CreateEffectObject sets at most one of these, the one that matches type.
    /// </summary>
    public Animator? animator;
    public ParticleFx? particleFxEffect;
    public ParticleSystem? particle;
}
