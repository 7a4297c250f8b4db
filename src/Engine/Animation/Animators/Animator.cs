namespace Engine;

/// <summary>Where an animator stands, as read at one moment.</summary>
public readonly record struct AnimatorStateInfo(string Name, int ShortNameHash, float Length, bool Loop, float NormalizedTime)
{
    public bool IsName(string name) => Name == name;
}

/// <summary>
/// Plays the states of its model on the objects below it. What a trigger or Play has chosen can be read at once; it stands
/// at its first picture until that has been shown, then moves on.
/// </summary>
public sealed class Animator : Component, IFrameStep
{
    internal const string LAYER = "Base Layer.";
    const float ROUNDING = 0.0005f;

    public AnimatorModel? Model;
    public float Speed = 1;

    /// <summary>Moves on while the game's time stands still.</summary>
    public bool IsUnscaled;

    readonly Dictionary<Clip, ClipBinding> bindings = [];
    readonly Dictionary<string, bool> bools = [];
    readonly List<(string Name, bool? Value)> waiting = [];
    AnimatorState? state;
    ClipBinding? binding;
    double time;
    int entries,
        telling;
    bool isNew,
        isStopped,
        wasObjectOff = true;
    readonly Func<bool> isSameEntry;

    public Animator() => isSameEntry = () => telling == entries && IsLive;

    /// <summary>A name as a number that stays the same over all runs.</summary>
    public static int Hash(string name)
    {
        uint hash = 2166136261;
        foreach (char c in name)
            hash = (hash ^ c) * 16777619;
        return (int)hash;
    }

    public IEnumerable<Clip> Clips => Model?.Clips ?? [];

    public AnimatorStateInfo GetCurrentState(int layer = 0)
    {
        Begin();
        if (state == null)
            return new("", 0, 0, false, 0);
        float length = state.Clip?.Length ?? 0;
        return new(
            state.Name,
            Hash(state.Name),
            length / MathF.Max(0.0001f, state.Speed),
            state.IsLoop,
            length > 0 ? (float)(time / length)
                : isNew ? 0
                : 1
        );
    }

    /// <summary>Leads from any state to the trigger's own, in this call. Set while the animator is off, it waits until it comes on.</summary>
    public void SetTrigger(string name)
    {
        if (Model?.Triggered(name) is not { } next)
            Log.Warning(
                $"The animator of \"{GameObject.Path}\" has no trigger \"{name}\". Its states: {string.Join(", ", Model?.States.Select(one => one.Name) ?? [])}."
            );
        else if (IsLive)
            Enter(next, 0);
        else
            waiting.Add((name, null));
    }

    /// <summary>Waits until the current state has played to its end.</summary>
    public Wait Ended() => Wait.Until(() => GetCurrentState().NormalizedTime >= 1);

    /// <summary>Drops a trigger that still waits; what it has led to goes on.</summary>
    public void ResetTrigger(string name) => waiting.RemoveAll(one => one.Value == null && one.Name == name);

    public void ResetTriggers() => waiting.RemoveAll(static one => one.Value == null);

    public bool GetBool(string name) => bools.GetValueOrDefault(name);

    public void SetBool(string name, bool value)
    {
        if (Model?.HasBool(name) != true)
            Log.Warning($"The animator of \"{GameObject.Path}\" has no bool \"{name}\".");
        else if (bools.GetValueOrDefault(name) != value)
        {
            bools[name] = value;
            if (IsLive)
                Enter(Model.Chosen(name, value), 0);
            else
                waiting.Add((name, value));
        }
    }

    /// <summary>Goes to a state, at a share of its length.</summary>
    public void Play(string name, int layer = 0, float normalizedTime = 0) => Play(Model?.Find(name), name, normalizedTime);

    public void Play(int hash, int layer = 0, float normalizedTime = 0) => Play(Model?.Find(hash), hash, normalizedTime);

    void Play(AnimatorState? next, object name, float normalizedTime)
    {
        if (next == null)
            Log.Warning($"The animator of \"{GameObject.Path}\" has no state \"{name}\".");
        else
        {
            Enter(next, normalizedTime * (next.Clip?.Length ?? 0));
            wasObjectOff = wasObjectOff && !GameObject.IsActive;
        }
    }

    /// <summary>Ends playing: the last picture stays until a state is chosen.</summary>
    public void StopPlayback() => (state, isStopped) = (null, true);

    protected internal override void OnEnabled()
    {
        FrameSteps.Animators.Add(this);
        if (wasObjectOff)
        {
            bools.Clear();
            waiting.RemoveAll(static one => one.Value != null);
            Enter(Model?.Entry, 0);
        }
        var due = waiting.ToArray();
        waiting.Clear();
        foreach (var (name, value) in due)
            Enter(value is { } choice ? Model?.Chosen(name, choice) : Model?.Triggered(name), 0);
        // What is activated after the animators' step is drawn before it: it must not flash up in its template's pose.
        if (state != null)
            binding?.Show(Shown(time));
    }

    protected internal override void OnDisabled()
    {
        wasObjectOff = !GameObject.IsActive;
    }

    /// <summary>A model that was given after waking starts with its entry too.</summary>
    void Begin()
    {
        if (state == null && !isStopped && IsLive)
            Enter(Model?.Entry, 0);
    }

    void Enter(AnimatorState? next, double at)
    {
        // A destroyed animator stays live until the end of the frame, but its clips would find nothing to drive.
        if (next == null || IsDoomed)
            return;
        entries++;
        isStopped = false;
        (state, time, isNew) = (next, at, true);
        binding = null;
        if (next.Clip is { } clip && !bindings.TryGetValue(clip, out binding))
            bindings[clip] = binding = new ClipBinding(clip, GameObject);
    }

    void IFrameStep.Step()
    {
        Begin();
        if (state == null)
            return;
        if (isNew)
        {
            isNew = false;
            binding?.Show(Shown(time));
            Tell(time - ROUNDING, time);
        }
        else
            Advance((IsUnscaled ? Time.UnscaledDelta : Time.Delta) * Speed * state.Speed);
    }

    void Advance(float delta)
    {
        float length = state!.Clip?.Length ?? 0;
        double before = time;
        time += delta;
        if (Math.Abs(time - length) < ROUNDING)
            time = length;
        bool isOver = !state.IsLoop && time >= length;
        binding?.Show(Shown(time));
        int entry = entries;
        Tell(before, time);
        if (!isOver || state?.Next is not { Length: > 0 } next || entry != entries)
            return;
        double rest = time - length;
        Enter(Model?.Find(next), rest);
        isNew = false;
        binding?.Show(Shown(time));
        Tell(-ROUNDING, time);
    }

    float Shown(double at)
    {
        float length = state!.Clip?.Length ?? 0;
        return state.IsLoop && length > 0 ? (float)(at % length) : (float)Math.Min(at, length);
    }

    /// <summary>Calls the clip's events between two moments; one that leads to another state is the last.</summary>
    void Tell(double after, double until)
    {
        if (binding is not { Clip: { Events.Count: > 0 } clip } told)
            return;
        telling = entries;
        if (!state!.IsLoop || clip.Length <= 0)
        {
            told.Tell(after, until, isSameEntry);
            return;
        }
        // Each round that was passed tells its end, then the next one its start.
        for (
            double start = Math.Floor(Math.Max(0, after) / clip.Length) * clip.Length;
            start <= until && isSameEntry();
            start += clip.Length
        )
            told.Tell(after - start, Math.Min(clip.Length, until - start), isSameEntry);
    }
}
