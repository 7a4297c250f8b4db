namespace Engine;

/// <summary>What runs for a clip or a whole track while a timeline plays. An instance lives as long as one play, unless the director keeps it.</summary>
public abstract class TimelineBehaviour
{
    public TimelineClip? Clip { get; internal set; }

    protected internal virtual void OnGraphStart() { }

    /// <summary>The time has entered the clip.</summary>
    protected internal virtual void OnClipStart(float duration) { }

    /// <summary>At each evaluation while the clip is active.</summary>
    protected internal virtual void OnPrepare(float delta) { }

    /// <summary>The time has left the clip, or the timeline was paused or stopped.</summary>
    protected internal virtual void OnClipStop() { }

    /// <summary>For a track's mixer at each evaluation, after all clips.</summary>
    protected internal virtual void OnProcess(float delta) { }

    /// <summary>The timeline has ended or was stopped.</summary>
    protected internal virtual void OnGraphStop() { }

    /// <summary>Stays in its clip through a pause, and is told of it, instead of stopping and starting again.</summary>
    protected internal virtual bool KeepsThroughPause => false;

    protected internal virtual void OnPaused(bool isPaused) { }
}

/// <summary>One play of a timeline: mixers and clips, made at its start.</summary>
public sealed class TimelineGraph
{
    sealed class Line(TimelineTrack track, TimelineClip clip, TimelineBehaviour behaviour)
    {
        public readonly TimelineTrack Track = track;
        public readonly TimelineClip Clip = clip;
        public readonly TimelineBehaviour Behaviour = behaviour;
        public bool IsActive;
    }

    readonly List<Line> clips = [];
    readonly List<TimelineBehaviour> mixers = [];
    readonly List<TimelineTrack> tracks;
    bool isOver;

    public TimelineDirector Director { get; }
    internal double Duration { get; }

    internal TimelineGraph(TimelineDirector director, Timeline timeline)
    {
        (Director, Duration, tracks) = (director, timeline.Duration, timeline.TrackList);
        var owner = director.GameObject;
        foreach (var track in tracks)
        {
            if (track.IsSilent)
                continue;
            if (track.CreateTrackMixer(this, owner, track.Clips.Count) is { } mixer)
                mixers.Add(mixer);
            foreach (var clip in track.ClipList)
                if (clip.Asset?.CreatePlayable(this, owner) is { } behaviour)
                {
                    behaviour.Clip = clip;
                    clips.Add(new Line(track, clip, behaviour));
                }
        }
    }

    internal void Start()
    {
        isOver = false;
        foreach (var line in clips)
            Run(line.Behaviour, static one => one.OnGraphStart());
        foreach (var mixer in mixers)
            Run(mixer, static one => one.OnGraphStart());
    }

    /// <summary>Stops of what was left, starts of what was entered, preparation, then the mixers in track order.</summary>
    internal void Evaluate(float delta)
    {
        foreach (var line in clips)
            if (line.IsActive && !Holds(line.Clip))
                Leave(line);
        // A stop may have moved the time.
        foreach (var line in clips)
            if (!isOver && !line.IsActive && Holds(line.Clip))
            {
                line.IsActive = true;
                try
                {
                    line.Behaviour.OnClipStart((float)line.Clip.Duration);
                }
                catch (Exception error)
                {
                    Log.Error(line.Behaviour, error);
                }
            }
        foreach (var line in clips)
            if (!isOver && line.IsActive)
                Run(line.Behaviour, delta, static (one, delta) => one.OnPrepare(delta));
        foreach (var mixer in mixers)
            if (!isOver)
                Run(mixer, delta, static (one, delta) => one.OnProcess(delta));
    }

    /// <summary>Whether the present time lies in the clip. One that runs to the timeline's end also holds that end.</summary>
    public bool Holds(TimelineClip clip)
    {
        double time = Director.Time;
        return time >= clip.Start && (time < clip.End || clip.End >= Duration && time <= clip.End + 0.001);
    }

    /// <summary>After a moment, the start of the next clip or the end.</summary>
    internal double NextStop(double after)
    {
        double next = Duration;
        foreach (var track in tracks)
        foreach (var clip in track.ClipList)
            if (clip.Start > after && clip.Start < next)
                next = clip.Start;
        return next;
    }

    internal void Pause(bool isPaused)
    {
        foreach (var line in clips)
            if (line.IsActive)
            {
                if (line.Behaviour.KeepsThroughPause)
                    line.Behaviour.OnPaused(isPaused);
                else if (isPaused)
                    Leave(line);
            }
    }

    /// <summary>Sounds rest with the application. Everything else stands still anyway, because no frame runs.</summary>
    internal void PauseSounds(bool isPaused)
    {
        foreach (var line in clips)
            if (line.IsActive && line.Behaviour.KeepsThroughPause)
                line.Behaviour.OnPaused(isPaused);
    }

    internal void LeaveAll()
    {
        foreach (var line in clips)
            if (line.IsActive)
                Leave(line);
    }

    internal void Stop()
    {
        if (isOver)
            return;
        isOver = true;
        LeaveAll();
        foreach (var line in clips)
            Run(line.Behaviour, static one => one.OnGraphStop());
        foreach (var mixer in mixers)
            Run(mixer, static one => one.OnGraphStop());
    }

    static void Leave(Line line)
    {
        line.IsActive = false;
        Run(line.Behaviour, static one => one.OnClipStop());
    }

    static void Run(TimelineBehaviour behaviour, Action<TimelineBehaviour> call) => Run(behaviour, call, static (one, call) => call(one));

    static void Run<T>(TimelineBehaviour behaviour, T argument, Action<TimelineBehaviour, T> call)
    {
        try
        {
            call(behaviour, argument);
        }
        catch (Exception error)
        {
            Log.Error(behaviour, error);
        }
    }
}
