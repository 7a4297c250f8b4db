namespace Engine;

/// <summary>What happens at a timeline's end: it is over, goes on from its start, or stays at its last moment.</summary>
public enum EndMode
{
    Stop,
    Loop,
    Hold,
}

/// <summary>Plays a timeline and knows which objects its tracks work on.</summary>
public sealed class TimelineDirector : Component, IFrameStep
{
    const double ROUNDING = 0.0005;

    sealed class Binding
    {
        public TimelineTrack? Track;
        public string Name = "";
        public EngineObject? Target;
    }

    public Timeline? Timeline;
    public EndMode EndMode;

    /// <summary>Plays as soon as its object is shown.</summary>
    public bool PlaysOnStart;
    public float Speed = 1;

    [Serialized]
    List<Binding> bindings = [];

    Dictionary<Timeline, TimelineGraph>? kept;
    TimelineGraph? graph;
    bool isNew;

    /// <summary>Moved by another timeline.</summary>
    internal bool IsControlled;

    /// <summary>In seconds. May be set from outside and from inside a clip; the next evaluation is there.</summary>
    public double Time { get; set; }
    public double Duration => Timeline?.Duration ?? 0;

    /// <summary>From Play on, to the end or a stop; false while it is paused.</summary>
    public bool IsPlaying => graph != null && !IsPaused;
    public bool IsPaused { get; private set; }

    /// <summary>Binds a track to an object or component.</summary>
    public void SetBinding(TimelineTrack track, EngineObject? target) => Put(track, "", target);

    public EngineObject? GetBinding(TimelineTrack track) => Find(track, "")?.Target.Alive();

    /// <summary>The binding as the kind that a mixer works with: the object itself or its component of that kind.</summary>
    public T? GetBinding<T>(TimelineTrack track)
        where T : class => GetBinding(track) is var target && target is T found ? found : (target as GameObject)?.Get<T>();

    internal GameObject? GetBoundObject(TimelineTrack track) => GetBinding<GameObject>(track) ?? GetBinding<Component>(track)?.GameObject;

    /// <summary>Supplies what clips name by an exposed reference.</summary>
    public void SetReference(string name, EngineObject? target) => Put(null, name, target);

    public EngineObject? GetReference(string name) => Find(null, name)?.Target.Alive();

    /// <summary>Forgets all bindings and references, and with them the timelines that they belong to.</summary>
    public void ClearBindings() => bindings.Clear();

    Binding? Find(TimelineTrack? track, string name)
    {
        foreach (var binding in bindings)
            if (binding.Track == track && binding.Name == name)
                return binding;
        return null;
    }

    void Put(TimelineTrack? track, string name, EngineObject? target)
    {
        var binding = Find(track, name);
        if (binding == null)
            bindings.Add(binding = new Binding { Track = track, Name = name });
        binding.Target = target;
    }

    /// <summary>
    /// Makes a timeline's mixers now, with the present bindings, and uses them for every play of it, which then allocates nothing.
    /// Only for timelines whose behaviours start afresh in OnGraphStart.
    /// </summary>
    public void Keep(Timeline timeline) => (kept ??= [])[timeline] = new TimelineGraph(this, timeline);

    public bool Keeps(Timeline? timeline) => timeline != null && kept?.ContainsKey(timeline) == true;

    /// <summary>Plays from the start, with new mixers unless they are kept; time 0 is evaluated in the timelines' next step. On an inactive object nothing happens.</summary>
    public void Play(Timeline? timeline = null)
    {
        if (!IsLive)
        {
            Timeline = timeline ?? Timeline;
            return;
        }
        End();
        Timeline = timeline ?? Timeline;
        Time = 0;
        if (Timeline == null)
            return;
        graph = kept?.GetValueOrDefault(Timeline) ?? new TimelineGraph(this, Timeline);
        isNew = true;
        graph.Start();
    }

    public void Pause()
    {
        if (graph == null || IsPaused)
            return;
        IsPaused = true;
        graph.Pause(true);
    }

    public void Resume()
    {
        if (!IsPaused)
            return;
        IsPaused = false;
        graph?.Pause(false);
    }

    /// <summary>Ends the play and goes back to time 0.</summary>
    public void Stop()
    {
        End();
        Time = 0;
    }

    void End()
    {
        IsPaused = false;
        var ending = graph;
        graph = null;
        ending?.Stop();
    }

    protected internal override void OnEnabled()
    {
        FrameSteps.Timelines.Add(this);
        if (PlaysOnStart)
            Play();
    }

    protected internal override void OnDisabled()
    {
        Stop();
    }

    protected internal override void OnPause(bool paused)
    {
        if (!IsPaused)
            graph?.PauseSounds(paused);
    }

    void IFrameStep.Step()
    {
        if (!IsControlled)
            Advance(Engine.Time.Delta * Speed);
    }

    /// <summary>
    /// Moves on in pieces of at most 1/60 s that stop at every clip's start, so that no clip is ever skipped. A play that has just
    /// been started only evaluates its time 0.
    /// </summary>
    public void Advance(float delta)
    {
        if (isNew && IsPlaying)
        {
            isNew = false;
            Evaluate(0);
            return;
        }
        if (EndMode == EndMode.Hold && IsPlaying && Time >= Duration - ROUNDING)
        {
            Evaluate(delta);
            return;
        }
        double left = delta;
        while (IsPlaying && left > ROUNDING && !isNew)
        {
            double before = Time,
                part = left < Engine.Time.STEP + ROUNDING ? left : Engine.Time.STEP;
            double stop = graph!.NextStop(before + ROUNDING);
            if (stop - before < part + ROUNDING)
                part = Math.Max(0, stop - before);
            left -= Math.Max(part, ROUNDING / 2);
            Time = before + part;
            Evaluate((float)part);
        }
    }

    void Evaluate(float delta)
    {
        var playing = graph!;
        playing.Evaluate(delta);
        // A clip may have stopped the timeline, or started another.
        if (graph != playing || Time < playing.Duration - ROUNDING)
            return;
        Time = playing.Duration;
        if (EndMode == EndMode.Stop)
            End();
        else if (EndMode == EndMode.Loop && Time > 0)
        {
            playing.LeaveAll();
            Time = 0;
            playing.Evaluate(0);
        }
    }
}
