using System.Numerics;

namespace Engine;

/// <summary>One part of an effect: a recipe that starts after some seconds. A single still particle is a shape that grows and fades.</summary>
public sealed class FxLayer
{
    public float Start;
    public ParticleRecipe? Recipe;

    /// <summary>Adds its light to what lies below.</summary>
    public bool IsLight;

    /// <summary>Where it stands in the effect.</summary>
    public Vector2 Place;

    /// <summary>Added to the effect's z when renderers are sorted: one effect can stand behind a figure and in front of it.</summary>
    public float Depth;

    /// <summary>Its particles stay in the world while the effect moves on: a trail.</summary>
    public bool StaysInWorld;

    /// <summary>Turned so that its right side points the way that the effect moves: a projectile.</summary>
    public bool FacesMotion;
}

/// <summary>An effect made of layers, drawn by their depth and then in their order.</summary>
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
    public const float OWN_FRAME_RATE = 60;

    static readonly Material light = new(Shader.Sprite) { Name = "Light", Blend = BlendMode.Additive };

    public FxProject? Project;

    /// <summary>A negative x mirrors the effect.</summary>
    public Vector3 Scale = Vector3.One;
    public Vector3 Rotation;

    /// <summary>Multiplies red, green, blue and alpha.</summary>
    public Vector4 ColorScale = Vector4.One;

    public float FrameRate = OWN_FRAME_RATE;

    readonly List<Slice> slices = [];
    Emitter?[] emitters = [];
    float time;
    Vector3? lastPlace;

    /// <summary>The direction of its last movement in radians; none before the first.</summary>
    float? heading;

    public FxPhase Phase { get; private set; }
    public bool IsLoop => Project?.IsLoop ?? false;

    /// <summary>Back to its beginning; an active effect plays from there.</summary>
    public void Reset()
    {
        emitters = new Emitter?[Project?.Layers.Count ?? 0];
        (time, lastPlace, heading) = (0, null, null);
        Phase = FxPhase.Playing;
        Slice.Renew(this);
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

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Slice.Clear(this);
    }

    void IFrameStep.Step()
    {
        if (Phase != FxPhase.Playing || Project == null)
            return;
        float delta = Time.Delta * FrameRate / OWN_FRAME_RATE;
        var moved = Moved();
        float before = time;
        time += delta;
        bool isOver = true;
        for (int i = 0; i < emitters.Length; i++)
        {
            var layer = Project.Layers[i];
            if (layer.Recipe != null && layer.Start < time && (layer.Start >= before || IsLoop && layer.Start + Project.Duration < time))
                (emitters[i] ??= new Emitter(layer.Recipe)).Begin();
            if (layer.StaysInWorld)
                emitters[i]?.Step(delta, ToWorld(layer), moved);
            else
                emitters[i]?.Step(delta, null);
            isOver &= layer.Start < time && emitters[i] is not ({ IsEmitting: true } or { Count: > 0 });
        }
        if (IsLoop && time >= Project.Duration)
            time -= Project.Duration;
        else if (isOver && !IsLoop)
            Phase = FxPhase.Finished;
    }

    Vector2 Moved()
    {
        var place = Transform.Position;
        var moved = (place - (lastPlace ?? place)).AsVector2();
        lastPlace = place;
        if (moved.LengthSquared() > 1e-6f)
            heading = MathF.Atan2(moved.Y, moved.X);
        return moved;
    }

    Matrix4x4 ToWorld(FxLayer layer)
    {
        var place = Matrix4x4.CreateTranslation(new Vector3(layer.Place, 0));
        if (!layer.FacesMotion)
            return place * Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(Rotation)) * Transform.ToWorld;
        // Flying to the left it is flipped, so that its top stays up.
        float angle = heading ?? 0;
        var size = Vector3.Abs(Scale) * Transform.WorldScale * new Vector3(1, MathF.Cos(angle) < 0 ? -1 : 1, 1);
        return place * Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(angle) * Matrix4x4.CreateTranslation(Transform.Position);
    }

    protected internal override void Draw(Batch batch) => Draw(batch, 0);

    void Draw(Batch batch, float depth)
    {
        if (Phase != FxPhase.Playing || Project == null)
            return;
        var tint = new Color(ColorScale.X, ColorScale.Y, ColorScale.Z, ColorScale.W);
        for (int i = 0; i < emitters.Length; i++)
        {
            var layer = Project.Layers[i];
            if (layer.Depth != depth || emitters[i] is not { Count: > 0 } emitter || layer.FacesMotion && heading == null)
                continue;
            var world = layer.StaysInWorld ? Matrix4x4.CreateTranslation(0, 0, Transform.Position.Z) : ToWorld(layer);
            emitter.Draw(batch, world, tint, layer.IsLight ? light : SharedMaterial);
        }
    }

    /// <summary>The layers of one depth, as an entry of their own in the drawing order. It is no component of the object, so copies don't see it.</summary>
    sealed class Slice(ParticleFx effect, float depth) : Renderer
    {
        internal override float SortingDepth => depth;
        internal override Renderer Owner => effect;

        public static void Renew(ParticleFx effect)
        {
            Clear(effect);
            if (!effect.IsLive || effect.Project == null)
                return;
            foreach (var layer in effect.Project.Layers)
                if (layer.Depth != 0 && !effect.slices.Exists(slice => slice.SortingDepth == layer.Depth))
                {
                    effect.slices.Add(new Slice(effect, layer.Depth));
                    RenderOrder.Add(effect.slices[^1]);
                }
        }

        public static void Clear(ParticleFx effect)
        {
            foreach (var slice in effect.slices)
                RenderOrder.Remove(slice);
            effect.slices.Clear();
        }

        protected internal override void Draw(Batch batch) => effect.Draw(batch, depth);
    }
}

/// <summary>The effects' mark on a camera. Cameras draw effects by themselves, so switching it off hides nothing.</summary>
public sealed class ParticleFxPlugin : Component;
