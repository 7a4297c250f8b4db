using System.Numerics;

namespace Engine;

/// <summary>Sends out particles after a recipe and draws them in one batch, sorted like any renderer.</summary>
public sealed class ParticleSystem : Renderer, IFrameStep
{
    public ParticleRecipe? Recipe;
    public bool PlaysOnStart = true;
    public float Speed = 1;

    /// <summary>Runs on while the game's time stands still.</summary>
    public bool IsUnscaled;
    public Color Tint = Color.White;

    /// <summary>Particles that have left stay in the world while the object moves on.</summary>
    public bool StaysInWorld;

    Emitter? emitter;

    /// <summary>Seconds of a round.</summary>
    public float Duration => Recipe?.Duration ?? 0;
    public bool IsLoop => Recipe?.IsLoop ?? false;
    public bool IsEmitting => emitter is { IsEmitting: true };
    public int Count => emitter?.Count ?? 0;

    /// <summary>Emits, or still shows what it has emitted.</summary>
    public bool IsPlaying => IsEmitting || Count > 0;

    Emitter? Emitter =>
        Recipe == null ? null
        : emitter?.Recipe == Recipe ? emitter
        : emitter = new Emitter(Recipe);
    Matrix4x4? Anchor => StaysInWorld ? Transform.ToWorld : null;

    /// <summary>Starts a round, here and in the systems below.</summary>
    public void Play()
    {
        foreach (var system in AllInChildren<ParticleSystem>())
            system.Emitter?.Begin();
    }

    /// <summary>Sends out no more, here and below; what flies may fly on.</summary>
    public void Stop(bool clears = false)
    {
        foreach (var system in AllInChildren<ParticleSystem>(true))
            system.emitter?.Stop(clears);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        FrameSteps.Motion.Add(this);
        if (PlaysOnStart)
            Emitter?.Begin();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        emitter?.Stop(true);
    }

    void IFrameStep.Step()
    {
        if (IsPlaying)
            emitter!.Step((IsUnscaled ? Time.UnscaledDelta : Time.Delta) * Speed, Anchor);
    }

    protected internal override void Draw(Batch batch) =>
        emitter?.Draw(
            batch,
            StaysInWorld ? Matrix4x4.CreateTranslation(0, 0, Transform.Position.Z) : Transform.ToWorld,
            Tint,
            SharedMaterial
        );
}
