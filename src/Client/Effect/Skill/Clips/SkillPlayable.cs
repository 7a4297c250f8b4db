namespace Orvane.Effect.Skill;

/// <summary>
/// A clip of a skill effect that needs no track of its own kind: it stands on a free track and names its objects by exposed
/// references. Such clips mirror whenever the acting actor stands left of its target.
/// </summary>
public abstract class SkillPlayable : ClipAsset
{
    protected sealed override TimelineBehaviour? CreatePlayable(TimelineGraph graph, GameObject owner) =>
        Create(new PlayableSetup(graph, new EffectCast(owner.Need<SkillPlayableDirector>(), () => TrackName(graph))));

    string TrackName(TimelineGraph graph) =>
        graph.Director.Timeline!.Tracks.First(track => track.Clips.Any(clip => clip.Asset == this)).Name;

    /// <summary>What runs in one play; none when the clip's object is missing.</summary>
    protected abstract TimelineBehaviour? Create(PlayableSetup setup);

    protected static TimelineBehaviour Acting(Action<float> start, Action? stop = null) => new Behaviour(start, stop);

    sealed class Behaviour(Action<float> start, Action? stop) : TimelineBehaviour
    {
        protected override void OnClipStart(float duration) => start(duration);

        protected override void OnClipStop() => stop?.Invoke();
    }
}

/// <summary>What a playable clip is given when its timeline starts.</summary>
public sealed record PlayableSetup(TimelineGraph Graph, EffectCast Cast)
{
    public SkillPlayableDirector Director => Cast.Director;
    public bool IsMirrored => Director.IsActorLeft;

    /// <summary>Logs when there is none.</summary>
    public T? Need<T>(ExposedReference<T> reference)
        where T : EngineObject => reference.Resolve(Graph) ?? Cast.Missing<T>($"object \"{reference.Name}\"");

    internal Mirroring Mirror<T>(ref T driven)
        where T : Component => Director.Mirror(ref driven, IsMirrored);
}
