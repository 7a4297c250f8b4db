using System.Numerics;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;

namespace Orvane.Content.Effects;

/// <summary>Writes the template of a skill effect: its objects, and the tracks that drive them.</summary>
sealed class EffectScore
{
    /// <summary>The shortest clip.</summary>
    public const float MOMENT = 0.1f;

    /// <summary>A nested effect starts a frame after its clip.</summary>
    const float NESTING_DELAY = 0.04f;

    readonly CutoutSet cutouts;
    readonly TimelineDirector director;
    readonly Timeline timeline;

    public EffectScore(string name, CutoutSet cutouts)
    {
        this.cutouts = cutouts;
        Root = new GameObject(name);
        director = Root.Add<TimelineDirector>();
        director.Timeline = timeline = new Timeline(name);
        Skill = Root.Add<SkillPlayableDirector>();
    }

    public GameObject Root { get; }
    public SkillPlayableDirector Skill { get; }
    public float Seconds => (float)timeline.Duration;

    /// <summary>A hidden object; playable clips find it by its name.</summary>
    public GameObject Object(string name)
    {
        var thing = new GameObject(name).SetParent(Root, false);
        thing.SetActive(false);
        director.SetReference(name, thing);
        return thing;
    }

    public ParticleFx Particles(Fx fx, string? name = null)
    {
        var effect = Object(name ?? $"particles {Root.Transform.ChildCount}").Add<ParticleFx>();
        (effect.Project, effect.FrameRate) = (fx.ToProject(cutouts), fx.FrameRate);
        return effect;
    }

    /// <summary>One still piece in front of the figures, for transform tracks.</summary>
    /// <param name="lift">How far its middle stands above the object's place.</param>
    public GameObject Prop(string name, Piece piece, Ink ink, float width, float lift = 0, float degrees = 0)
    {
        var prop = Object(name);
        var picture = new GameObject(piece.Name).SetParent(prop, false).Add<SpriteRenderer>();
        (picture.Sprite, picture.SortingOrder) = (cutouts.Of(piece, ink)[0], 1);
        picture.Transform.LocalPosition = new Vector3(0, lift, 0);
        picture.Transform.LocalAngles = new Vector3(0, 0, degrees);
        picture.Transform.LocalScale = new Vector3(width * Sprite.DefaultPixelsPerUnit / piece.Pixels);
        return prop;
    }

    /// <summary>A close camera. It draws before the main one, so it is seen only where that one is switched off for it.</summary>
    public Camera Camera(string name, float size)
    {
        var camera = Object(name).Add<Camera>();
        (camera.OrthographicSize, camera.Depth, camera.Layers, camera.Far) = (size, -2, Layer.Default, 125);
        camera.Transform.LocalPosition = new Vector3(0, 0, -60);
        return camera;
    }

    /// <summary>A new track; a binding is not needed by all kinds.</summary>
    public EffectScore Track<T>(EngineObject? binding, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new()
    {
        var track = timeline.Add<T>($"{typeof(T).Name} {timeline.Tracks.Count}", clips);
        if (binding != null)
            director.SetBinding(track, binding);
        return this;
    }

    public EffectScore Playable(float at, float seconds, SkillPlayable clip) => Track<FreeTrack>(null, (at, seconds, clip));

    /// <summary>A track that takes one number from a value to another.</summary>
    public EffectScore Range<T>(EngineObject binding, float at, float seconds, float from, float to, Curve? curve = null)
        where T : TimelineTrack, new() =>
        Track<T>(
            binding,
            (
                at,
                seconds,
                new RangeClip
                {
                    info =
                    {
                        From = from,
                        To = to,
                        FunctionCurve = curve ?? Curves.Smooth,
                    },
                }
            )
        );

    public ParticleFx Play(float at, Fx fx, ParticleFxPlayBehaviour where)
    {
        var effect = Particles(fx);
        Track<ParticleFxPlayTrack>(effect, (at, MathF.Max(MOMENT, fx.Seconds), new ParticleFxPlayClip { info = where }));
        return effect;
    }

    public EffectScore OnTargets(float at, Fx fx, Anchor.Type anchor = Anchor.Type.Center) =>
        Track<DuplicateTrack>(
            Particles(fx).GameObject,
            (at, MathF.Max(MOMENT, fx.Seconds), new DuplicateClip { info = { InitAnchor = anchor } })
        );

    public EffectScore Sound(float at, string cue, bool isHit = false, float swell = 0) =>
        Track<SoundTrack>(
            null,
            (
                at,
                MOMENT,
                new SoundClip
                {
                    info =
                    {
                        SoundName = cue,
                        IsHitSound = isHit,
                        Swell = swell,
                    },
                }
            )
        );

    public EffectScore Screen<T>(float at, float seconds, ImageEffectBaseBehaviour info)
        where T : TimelineTrack, new() => Track<T>(null, (at, seconds, new ImageEffectBaseClip { info = info }));

    /// <summary>An effect of its own, played once for each target unless the settings choose otherwise.</summary>
    public EffectScore Nested(float at, Action<EffectScore> write, DuplicateEffectBehaviour? copies = null)
    {
        var nested = new EffectScore($"{Root.Name} nested {Root.Transform.ChildCount}", cutouts);
        write(nested);
        nested.Root.SetParent(Root, false).SetActive(false);
        copies ??= new();
        float seconds = nested.Seconds + copies.CreateTimeRangeMax + NESTING_DELAY;
        return Track<DuplicateEffectTrack>(nested.Skill, (at, seconds, new DuplicateEffectClip { info = copies }));
    }

    /// <summary>Flies from the actor to the first target, and waits there while its trail fades.</summary>
    /// <param name="lob">How far above the straight line it rises.</param>
    public EffectScore Shoot(Fx missile, float flight, float lob)
    {
        var carrier = Object("flight");
        var effect = Particles(missile);
        effect.GameObject.SetParent(carrier, false).SetActive(true);
        float seconds = MathF.Max(missile.Seconds, flight + MOMENT);
        Track<ActiveGameObjectTrack>(
            carrier,
            (0, seconds, new ActiveGameObjectClip { info = { TargetCharacter = true, InitAnchorOffset = new(-0.5f, 0, 0) } })
        );
        var arrival = Curves.Through((0, 0), (flight / seconds, 1), (1, 1));
        Track<ShootObjectTrack>(carrier, (0, seconds, new ShootObjectClip { info = { FunctionCurve = arrival, IsIgnoreInvert = true } }));
        return lob == 0
            ? this
            : Track<PositionYTrack>(effect.Transform, (0, flight, new PositionBaseClip { info = { To = lob, FunctionCurve = Curve.Hop } }));
    }
}
