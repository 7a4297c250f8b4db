namespace Engine;

/// <summary>
/// What happens when, on tracks that a director ties to living objects:
/// <code>
/// var show = new Timeline("Appear");
/// show.Add&lt;ActivationTrack&gt;("CharacterActive", (0.5f, 2, new ActivationClip()));
/// show.Group("Sounds").Add&lt;AudioTrack&gt;("Fanfare", (0, 1.5f, new AudioClip("se_gacha_fanfare")));
/// </code>
/// </summary>
public sealed class Timeline : Asset
{
    [Serialized]
    List<TimelineTrack> tracks = [];

    [Serialized]
    float length;

    Timeline() { }

    /// <summary>Ends with its last clip, or after the given seconds.</summary>
    public Timeline(string name, float length = 0) => (Name, this.length) = (name, length);

    /// <summary>All tracks and groups; a group stands before what belongs to it.</summary>
    public IReadOnlyList<TimelineTrack> Tracks => tracks;

    /// <summary>Enumerates without allocating.</summary>
    internal List<TimelineTrack> TrackList => tracks;

    /// <summary>The tracks that do something, in order.</summary>
    public IEnumerable<TimelineTrack> OutputTracks => tracks.Where(track => track is not TrackGroup);

    public double Duration
    {
        get
        {
            if (length > 0)
                return length;
            double end = 0;
            foreach (var track in tracks)
            foreach (var clip in track.ClipList)
                end = Math.Max(end, clip.End);
            return end;
        }
    }

    public TrackGroup Group(string name, TrackGroup? parent = null) => Add<TrackGroup>(name, parent);

    public T Add<T>(string name, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new() => Add<T>(name, null, clips);

    internal T Add<T>(string name, TrackGroup? parent, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new()
    {
        var track = new T { Name = name };
        (track.Timeline, track.Parent) = (this, parent);
        foreach (var clip in clips)
            track.Add(clip);
        tracks.Add(track);
        return track;
    }
}

/// <summary>A piece of a track. Written (start, duration, what it does).</summary>
public sealed class TimelineClip
{
    public double Start,
        Duration;
    public ClipAsset? Asset;

    public double End => Start + Duration;

    public static implicit operator TimelineClip((float Start, float Duration, ClipAsset Asset) clip) =>
        new()
        {
            Start = clip.Start,
            Duration = clip.Duration,
            Asset = clip.Asset,
        };
}

/// <summary>One line of a timeline. Its clips are all of one kind, its binding is the object that they work on.</summary>
public abstract class TimelineTrack : Asset
{
    [Serialized]
    List<TimelineClip> clips = [];

    public bool IsMuted;
    public Timeline Timeline
    {
        get => timeline;
        internal set => timeline = value;
    }
    public TrackGroup? Parent
    {
        get => parent;
        internal set => parent = value;
    }

    [Serialized]
    Timeline timeline = null!;

    [Serialized]
    TrackGroup? parent;

    public IReadOnlyList<TimelineClip> Clips => clips;

    /// <summary>Enumerates without allocating.</summary>
    internal List<TimelineClip> ClipList => clips;

    /// <summary>Muted itself or by a group around it.</summary>
    public bool IsSilent
    {
        get
        {
            for (var at = this; at != null; at = at.Parent)
                if (at.IsMuted)
                    return true;
            return false;
        }
    }

    public TimelineTrack Add(TimelineClip clip)
    {
        clips.Add(clip);
        return this;
    }

    /// <summary>Made anew at each play: what works on the track as a whole. Owner is the director's object.</summary>
    protected internal virtual TimelineBehaviour? CreateTrackMixer(TimelineGraph graph, GameObject owner, int inputCount) => null;
}

/// <summary>Tracks that belong together and can be muted at once.</summary>
public sealed class TrackGroup : TimelineTrack
{
    public TrackGroup Group(string name) => Timeline.Group(name, this);

    public T Add<T>(string name, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new() => Timeline.Add<T>(name, this, clips);
}

/// <summary>Any clips that know by themselves what to do.</summary>
public sealed class FreeTrack : TimelineTrack;

/// <summary>What a clip does. Its data is shared; what runs is made anew at each play.</summary>
public abstract class ClipAsset : Asset
{
    protected internal virtual TimelineBehaviour? CreatePlayable(TimelineGraph graph, GameObject owner) => null;
}

/// <summary>An object that a timeline names and its director supplies.</summary>
public sealed class ExposedReference<T>
    where T : EngineObject
{
    public string Name = "";

    public static implicit operator ExposedReference<T>(string name) => new() { Name = name };

    public T? Resolve(TimelineGraph graph) =>
        graph.Director.GetReference(Name) switch
        {
            T found => found,
            GameObject thing when typeof(Component).IsAssignableFrom(typeof(T)) => thing.Get<T>(),
            _ => null,
        };
}
