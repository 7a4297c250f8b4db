using System.Collections;

namespace Engine;

/// <summary>
/// A part of a game object. Its serialized fields (public ones, and others marked [Serialized]) are set by templates,
/// copied with the object and written into bundles.
/// </summary>
public abstract class Component : EngineObject
{
    [Serialized]
    bool enabled = true;
    List<IDisposable>? tied;
    TaskGroup? tasks;

    public GameObject GameObject { get; internal set; } = null!;
    public Transform Transform => GameObject.Transform;
    public RectTransform Rect => (RectTransform)GameObject.Transform;

    public override string Name
    {
        get => GameObject.Name;
        set => GameObject.Name = value;
    }

    internal bool IsCreated,
        IsStarted;

    /// <summary>Counts the times it went live, so that tick lists know which of its entries holds.</summary>
    internal int LiveCount;

    internal FieldTable Table
    {
        get => field ??= FieldTable.Of(GetType());
        set;
    }

    /// <summary>Created, enabled and active in the hierarchy.</summary>
    public bool IsLive { get; internal set; }

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Lifecycle.EnabledChanged(this);
        }
    }

    /// <summary>Once, inside the call that first makes the object active.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first tick and the first drawing.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>Per 1/60 s of scaled time.</summary>
    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    protected internal virtual void OnPause(bool paused) { }

    protected internal virtual void OnQuit() { }

    public T? Get<T>()
        where T : class => GameObject.Get<T>();

    public T Need<T>()
        where T : class => GameObject.Need<T>();

    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class => GameObject.GetInChildren<T>(inactiveToo);

    public List<T> AllInChildren<T>(bool inactiveToo = false)
        where T : class => GameObject.AllInChildren<T>(inactiveToo);

    public T? GetInParents<T>()
        where T : class => GameObject.GetInParents<T>();

    /// <summary>Starts a task that ends when this object is switched off or destroyed. Refused and logged while it is inactive.</summary>
    public TaskHandle StartTask(IEnumerator steps)
    {
        if (!IsLive)
        {
            Log.Warning(
                $"{this}: a task was started while the object is inactive; it does not run. Use RunTied for work that goes on in the dark."
            );
            return TaskHandle.None;
        }
        return Tasks.Start(steps, tasks ??= new TaskGroup());
    }

    /// <summary>Starts a task that also runs while this object is inactive, and ends with it.</summary>
    public TaskHandle RunTied(IEnumerator steps)
    {
        var handle = Tasks.Run(steps);
        handle.Owner = this;
        Tie(handle);
        return handle;
    }

    /// <summary>Ends the tasks begun by StartTask, nothing else.</summary>
    public void StopTasks() => tasks?.Stop();

    /// <summary>Disposes the thing when this component is destroyed; at once when it is gone already.</summary>
    public void Tie(IDisposable thing)
    {
        if (GameObject is { IsGone: true })
        {
            thing.Dispose();
            return;
        }
        tied ??= [];
        if (tied.Count >= 16 && (tied.Count & tied.Count - 1) == 0)
            tied.RemoveAll(static one => one is TaskHandle { IsRunning: false });
        tied.Add(thing);
    }

    /// <summary>From the call that destroys the object on, its subscriptions hear nothing more.</summary>
    internal void SilenceStreams()
    {
        if (tied == null)
            return;
        for (int i = 0; i < tied.Count; i++)
            if (StreamSubscription.Is(tied[i]))
                tied[i].Dispose();
    }

    internal void EndTied()
    {
        StopTasks();
        if (tied == null)
            return;
        var all = tied;
        tied = null;
        foreach (var thing in all)
            Guard.Run(this, thing.Dispose);
    }
}

/// <summary>Marks a field that is not public and yet belongs to what templates set, copies carry and bundles store.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;

/// <summary>Marks a public field that is run-time state: neither copied nor stored.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuntimeOnlyAttribute : Attribute;
