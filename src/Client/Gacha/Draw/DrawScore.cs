using System.Numerics;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>Writes one group of tracks of the draw's timelines. Times count from the start of the timeline.</summary>
/// <param name="branchEffects">Collects all that the groups switch on.</param>
sealed class DrawScore(TimelineDirector director, TrackGroup group, List<GameObject> branchEffects)
{
    /// <summary>The length of the loop that waits for the swipe. What moves during it has a period that divides this.</summary>
    public const float ROUND = 2;

    float End => (float)director.Duration;

    public DrawScore Group(string name) => new(director, group.Group(name), branchEffects);

    public void Track<T>(Component? bound, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new() => director.SetBinding(group.Add<T>(bound?.Name ?? typeof(T).Name, clips), bound);

    /// <summary>Shows the part from one moment to another, or to the end.</summary>
    public T During<T>(T part, float from, float? to = null)
        where T : Component
    {
        part.GameObject.SetActive(false);
        branchEffects.Add(part.GameObject);
        Track<ActivationTrack>(part, (from, (to ?? End) - from, new ActivationClip()));
        return part;
    }

    /// <summary>Animates the part; the path "" is the part itself.</summary>
    public T Play<T>(T part, Func<Clip, Clip> write)
        where T : Component
    {
        Track<AnimationTrack>(part, (0, End, new AnimationClip(write(new Clip(part.Name, End)))));
        return part;
    }

    /// <summary>Repeats an animation all the time, beginning so many seconds into it.</summary>
    public T Repeat<T>(T part, Func<Clip, Clip> write, float offset = 0)
        where T : Component
    {
        Track<AnimationTrack>(part, (0, End, new AnimationClip(write(new Clip(part.Name)), isLoop: true) { From = offset }));
        return part;
    }

    /// <summary>Turns the part to and fro around its pivot.</summary>
    public T Sway<T>(T part, float from, float to, float offset = 0)
        where T : Component => Repeat(part, clip => clip.Turn("", ToAndFro(from, to)), offset);

    public static ClipKey[] ToAndFro(float from, float to, float period = ROUND) =>
        [(0, from), (period / 2, to, Ease.InOutSine), (period, from, Ease.InOutSine)];

    public void Sound(string cue, float at) => Track<SoundTrack>(null, (at, 0.1f, new SoundClip { info = { SoundName = cue } }));

    /// <summary>Covers the screen with white for a moment.</summary>
    public Image Flash(float at, float strength) =>
        During(Play(Cover(Color.White), clip => clip.Alpha("", (at, strength), (at + 0.22f, 0))), at, at + 0.22f);

    public static Image Cover(Color color) => Images.Empty(4 * Canvas.Width, 2 * Canvas.Height).Named("Cover").Tinted(color);

    /// <summary>Particles above the canvas, measured in its pixels.</summary>
    public static RectTransform Particles(ParticleRecipe recipe, float y)
    {
        var system = new GameObject("Particles") { Layer = Layer.UI }.Add<ParticleSystem>();
        system.Recipe = recipe;
        system.SortingOrder = 1;
        return Stack.Free("Emitter", system).Placed(0, y);
    }
}

/// <summary>Places props on the stage, whose centre is 0, 0.</summary>
static class Staging
{
    public static T Placed<T>(this T part, float x, float y, float scale = 1, bool isMirrored = false)
        where T : Component
    {
        part.Rect.AnchoredPosition = new Vector2(x, y);
        part.Transform.LocalScale = new Vector3(isMirrored ? -scale : scale, scale, 1);
        return part;
    }

    /// <summary>Moves the pivot to the middle of the upper edge.</summary>
    public static T Hanging<T>(this T part)
        where T : Component
    {
        part.Rect.Pivot = new Vector2(0.5f, 1);
        return part;
    }
}
