namespace Engine;

/// <summary>How an activated object is left when the timeline is over.</summary>
public enum AfterPlay
{
    Leave,
    Restore,
    On,
    Off,
}

/// <summary>The bound object is on inside the clips and off between them.</summary>
public sealed class ActivationTrack : TimelineTrack
{
    public AfterPlay AfterPlay;

    protected internal override TimelineBehaviour? CreateTrackMixer(TimelineGraph graph, GameObject owner, int inputCount) =>
        graph.Director.GetBoundObject(this) is { } target ? new Mixer(this, graph, target) : null;

    sealed class Mixer(ActivationTrack track, TimelineGraph graph, GameObject target) : TimelineBehaviour
    {
        readonly bool wasActive = target.ActiveSelf;

        protected internal override void OnProcess(float delta)
        {
            bool isOn = false;
            for (int i = 0; i < track.Clips.Count; i++)
                isOn |= graph.Holds(track.Clips[i]);
            if (target.IsAlive())
                target.SetActive(isOn);
        }

        protected internal override void OnGraphStop()
        {
            if (track.AfterPlay != AfterPlay.Leave && target.IsAlive())
                target.SetActive(track.AfterPlay == AfterPlay.Restore ? wasActive : track.AfterPlay == AfterPlay.On);
        }
    }
}

/// <summary>A clip that only marks a stretch of time.</summary>
public sealed class ActivationClip : ClipAsset;

/// <summary>Plays animation clips on the bound object. Between them the last picture stays.</summary>
public sealed class AnimationTrack : TimelineTrack
{
    protected internal override TimelineBehaviour? CreateTrackMixer(TimelineGraph graph, GameObject owner, int inputCount) =>
        graph.Director.GetBoundObject(this) is { } target ? new Mixer(this, graph.Director, target) : null;

    sealed class Mixer : TimelineBehaviour
    {
        readonly AnimationTrack track;
        readonly TimelineDirector director;
        readonly ClipBinding?[] bindings;
        double shown = double.NegativeInfinity;

        public Mixer(AnimationTrack track, TimelineDirector director, GameObject target)
        {
            (this.track, this.director) = (track, director);
            bindings =
            [
                .. track.Clips.Select(clip => clip.Asset is AnimationClip { Clip: { } played } ? new ClipBinding(played, target) : null),
            ];
        }

        protected internal override void OnProcess(float delta)
        {
            double time = director.Time,
                after = time < shown ? double.NegativeInfinity : shown;
            shown = time;
            // What a jump has passed over is left as it would have ended.
            for (int i = 0; i < bindings.Length; i++)
                if (track.Clips[i] is var clip && bindings[i] is { } binding && clip.Start <= time && clip.End > after)
                    binding.Show(((AnimationClip)clip.Asset!).At(Math.Min(time, clip.End) - clip.Start));
        }
    }
}

/// <summary>An animation clip on a timeline.</summary>
public sealed class AnimationClip : ClipAsset
{
    public Clip? Clip;
    public float Speed = 1,
        From;
    public bool IsLoop;

    AnimationClip() { }

    public AnimationClip(Clip clip, bool isLoop = false, float speed = 1) => (Clip, IsLoop, Speed, Name) = (clip, isLoop, speed, clip.Name);

    internal float At(double second)
    {
        float time = From + (float)second * Speed,
            length = Clip!.Length;
        return IsLoop && length > 0 ? time % length : MathF.Min(time, length);
    }
}

/// <summary>Sounds; they need no binding.</summary>
public sealed class AudioTrack : TimelineTrack
{
    /// <summary>The player's setting for sounds of this kind.</summary>
    public static float Volume { get; set; } = 1;
}

/// <summary>Plays a cue when it is entered. One that loops sounds as long as the clip lasts, any other until the timeline ends.</summary>
public sealed class AudioClip : ClipAsset
{
    public string CueName = "",
        CueSheet = "";
    public float Volume = 1;
    public bool IsLoop;

    AudioClip() { }

    public AudioClip(string cueName, bool isLoop = false, float volume = 1) =>
        (CueName, IsLoop, Volume, Name) = (cueName, isLoop, volume, cueName);

    protected internal override TimelineBehaviour CreatePlayable(TimelineGraph graph, GameObject owner) => new Behaviour(this);

    sealed class Behaviour(AudioClip clip) : TimelineBehaviour
    {
        readonly SoundSource source = new(Loudspeaker.Mixer);

        protected internal override void OnClipStart(float duration)
        {
            (source.CueSheet, source.CueName, source.Loop, source.Volume) = (
                clip.CueSheet,
                clip.CueName,
                clip.IsLoop,
                clip.Volume * AudioTrack.Volume
            );
            source.Play();
        }

        protected internal override void OnClipStop()
        {
            if (clip.IsLoop)
                source.Stop();
        }

        protected internal override void OnGraphStop() => source.Stop();

        protected internal override bool KeepsThroughPause => true;

        protected internal override void OnPaused(bool isPaused) => source.Pause(isPaused);
    }
}

/// <summary>Shows objects for a time and plays what they carry.</summary>
public sealed class ControlTrack : TimelineTrack;

/// <summary>Switches an object on, moves the timeline that it carries in step with this one, and switches it off again.</summary>
public sealed class ControlClip : ClipAsset
{
    public ExposedReference<GameObject> Source = new();

    ControlClip() { }

    public ControlClip(string source) => (Source, Name) = (source, source);

    protected internal override TimelineBehaviour? CreatePlayable(TimelineGraph graph, GameObject owner) =>
        Source.Resolve(graph) is { } source ? new Behaviour(source, graph.Director) : null;

    sealed class Behaviour(GameObject source, TimelineDirector director) : TimelineBehaviour
    {
        TimelineDirector? inner;

        protected internal override void OnClipStart(float duration)
        {
            source.SetActive(true);
            inner = source.Get<TimelineDirector>();
            if (inner == null)
                return;
            inner.IsControlled = true;
            inner.Play();
        }

        protected internal override void OnPrepare(float delta)
        {
            if (!inner.IsAlive() || !inner.IsPlaying)
                return;
            double place = Math.Min(director.Time - Clip!.Start, inner.Duration);
            inner.Advance(delta);
            // The outer time was set: the inner one follows.
            if (inner.IsPlaying && Math.Abs(inner.Time - place) > 0.1)
            {
                inner.Time = place;
                inner.Advance(0.001f);
            }
        }

        protected internal override void OnClipStop()
        {
            if (inner.IsAlive())
                inner.IsControlled = false;
            if (source.IsAlive())
                source.SetActive(false);
        }

        protected internal override bool KeepsThroughPause => true;
    }
}
