using System.Numerics;

namespace Engine;

/// <summary>One part of an effect: a recipe that starts after some seconds. A single still particle is a shape that grows and fades.</summary>
public sealed class FxLayer
{
    public float Start;
    public ParticleRecipe? Recipe;

    /// <summary>Adds its light to what lies below.</summary>
    public bool IsLight;
}

/// <summary>An effect made of layers, drawn in their order.</summary>
public sealed class FxProject : Asset
{
    public List<FxLayer> Layers = [];
    public bool IsLoop;

    /// <summary>Seconds until a looping effect starts again.</summary>
    public float Duration = 1;
}

public enum FxPhase
{
    Stopped,
    Playing,
    Finished,
}

/// <summary>
/// Plays an effect on its object. One that is active and was reset plays by itself; what is set here changes it while it runs.
/// </summary>
public sealed class ParticleFx : Renderer, IFrameStep
{
    static readonly Material light = new(Shader.Sprite) { Name = "Light", Blend = BlendMode.Additive };

    public FxProject? Project;

    /// <summary>A negative x mirrors the effect.</summary>
    public Vector3 Scale = Vector3.One;
    public Vector3 Rotation;

    /// <summary>Multiplies red, green, blue and alpha.</summary>
    public Vector4 ColorScale = Vector4.One;

    /// <summary>60 is its own speed.</summary>
    public float FrameRate = 60;

    Emitter?[] emitters = [];
    float time;

    public FxPhase Phase { get; private set; }
    public bool IsLoop => Project?.IsLoop ?? false;

    /// <summary>Back to its beginning; an active effect plays from there.</summary>
    public void Reset()
    {
        emitters = new Emitter?[Project?.Layers.Count ?? 0];
        time = 0;
        Phase = FxPhase.Playing;
    }

    /// <summary>Plays on, or from the beginning when it was over.</summary>
    public void Start()
    {
        if (Phase == FxPhase.Finished)
            Reset();
        Phase = FxPhase.Playing;
    }

    /// <summary>Ends it and takes away what it shows.</summary>
    public void Stop()
    {
        Array.Clear(emitters);
        Phase = FxPhase.Stopped;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        FrameSteps.Motion.Add(this);
        Reset();
    }

    void IFrameStep.Step()
    {
        if (Phase != FxPhase.Playing || Project == null)
            return;
        float delta = Time.Delta * FrameRate / 60;
        float before = time;
        time += delta;
        bool isOver = true;
        for (int i = 0; i < emitters.Length; i++)
        {
            var layer = Project.Layers[i];
            if (layer.Recipe != null && layer.Start < time && (layer.Start >= before || IsLoop && layer.Start + Project.Duration < time))
                (emitters[i] ??= new Emitter(layer.Recipe)).Begin();
            emitters[i]?.Step(delta, null);
            isOver &= layer.Start < time && emitters[i] is not ({ IsEmitting: true } or { Count: > 0 });
        }
        if (IsLoop && time >= Project.Duration)
            time -= Project.Duration;
        else if (isOver && !IsLoop)
            Phase = FxPhase.Finished;
    }

    protected internal override void Draw(Batch batch)
    {
        if (Phase != FxPhase.Playing || Project == null)
            return;
        var world = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(Rotation)) * Transform.ToWorld;
        var tint = new Color(ColorScale.X, ColorScale.Y, ColorScale.Z, ColorScale.W);
        for (int i = 0; i < emitters.Length; i++)
            emitters[i]?.Draw(batch, world, tint, Project.Layers[i].IsLight ? light : SharedMaterial);
    }
}

/// <summary>The effects' mark on a camera. Cameras draw effects by themselves, so switching it off hides nothing.</summary>
public sealed class ParticleFxPlugin : Component;
