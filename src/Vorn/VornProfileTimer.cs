/*
 * Measures wall time under a tag, shared by those who begin the same tag. Begin puts a
 * VornProfileBehaviour on a new object, whose first update starts the stopwatch; End stops it and
 * destroys the object when the last user has left. The static table ties tags to these objects.
 */
using System.Collections;
using System.Diagnostics;
using Engine;

namespace Vorn;

/// <summary>Named stopwatches that may be begun more than once. Main thread only.</summary>
public static class VornProfileTimer
{
    static readonly Dictionary<string, ProfileTimer> timers = [];

    /// <summary>Starts a timer in the next frame; a known one only counts its users.</summary>
    public static void Begin(string tag)
    {
        if (timers.TryGetValue(tag, out var known))
        {
            // Each Begin needs its own End. After two Begins the first End goes from 2 to 1 and
            // returns; the second reaches 0 and stops the timer.
            known.ProfileRef++;
            return;
        }
        var thing = new GameObject(tag);
        var behaviour = thing.Add<VornProfileBehaviour>();
        behaviour.SetStartable();
        Scenes.KeepAlive(thing);
        timers[tag] = new ProfileTimer(tag, behaviour) { ProfileRef = 1 };
    }

    public static void End(string tag)
    {
        if (!timers.TryGetValue(tag, out var timer) || --timer.ProfileRef > 0)
            return;
        timer.Behaviour.Stop();
        // The object may have been destroyed elsewhere already; the entry is removed from the
        // table either way.
        if (timer.Behaviour.IsAlive())
            timer.Behaviour.GameObject.Destroy();
        timers.Remove(tag);
    }

    public static void ShowElapsedMilliseconds(string tag, string message)
    {
        // Logs nothing for an unknown tag, and 0 when the behaviour is gone or hasn't had its
        // first update.
        if (timers.TryGetValue(tag, out var timer))
            Log.Info($"<color=cyan>{message}:{(timer.Behaviour.IsAlive() ? timer.Behaviour.ElapsedMilliseconds : 0)}(ms)</color>");
    }

    sealed class ProfileTimer(string name, VornProfileBehaviour behaviour)
    {
        public string Name => name;
        public VornProfileBehaviour Behaviour => behaviour;
        public int ProfileRef { get; set; }
    }
}

/// <summary>Carries one stopwatch of <see cref="VornProfileTimer"/>.</summary>
public sealed class VornProfileBehaviour : Component
{
    Stopwatch? stopwatch;
    bool isStartable,
        isRunning;

    public long ElapsedMilliseconds => stopwatch?.ElapsedMilliseconds ?? 0;

    public void SetStartable() => isStartable = !isRunning;

    public void Stop()
    {
        isRunning = false;
        stopwatch?.Stop();
    }

    protected override void OnUpdate()
    {
        if (!isStartable)
            return;
        // Cleared so that later updates don't start a second measurement.
        isStartable = false;
        // Has to be set before Measure runs, whose loop ends as soon as it is false.
        isRunning = true;
        StartTask(Measure());
    }

    protected override void OnDestroyed() => stopwatch = null;

    IEnumerator Measure()
    {
        stopwatch = Stopwatch.StartNew();
        while (isRunning)
            yield return null;
    }
}
