namespace Engine;

/// <summary>A component whose tweens, and those of everything below it, outlive KillAll: dialogs, carousels, overlays.</summary>
public interface IKeepsTweens;

/// <summary>All running tweens, moved in the order in which they were made.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [];
    static bool isRunning;

    public static int Count => running.Count;

    internal static T Add<T>(T tween)
        where T : Tween
    {
        if (!running.Contains(tween))
            running.Add(tween);
        return tween;
    }

    /// <summary>A sequence moves this one from now on.</summary>
    internal static void Release(Tween tween) => running.Remove(tween);

    internal static void Run()
    {
        isRunning = true;
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = running[i];
            if (tween.Owner is not { IsDoomed: true })
                tween.Advance(tween.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
        }
        isRunning = false;
        running.RemoveAll(static one => !one.IsRunning);
    }

    /// <summary>Ends the tweens of a thing; of a game object, those of all its components. With isCompleted they first go to their ends.</summary>
    public static void Kill(object target, bool isCompleted = false)
    {
        foreach (var tween in running.ToArray())
            if (Moves(tween, target))
                End(tween, isCompleted);
            else if (tween is Sequence sequence)
                foreach (var part in sequence.Parts)
                    if (Moves(part, target))
                        End(part, isCompleted);
    }

    static bool Moves(Tween tween, object target) =>
        tween.Target == target || target is GameObject thing && tween.Target is Component part && part.GameObject == thing;

    /// <summary>Ends all tweens but those that belong to dialogs, carousels and overlays.</summary>
    public static void KillAll(bool isCompleted = false)
    {
        foreach (var tween in running.ToArray())
            if (ObjectOf(tween.Owner)?.GetInParents<IKeepsTweens>() == null)
                End(tween, isCompleted);
    }

    /// <summary>Ends the tweens whose owners are gone.</summary>
    internal static void EndOrphans()
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].IsRunning && running[i].Owner is { IsDoomed: true })
                running[i].Kill();
        if (!isRunning)
            running.RemoveAll(static one => !one.IsRunning);
    }

    internal static void Reset() => running.Clear();

    static void End(Tween tween, bool isCompleted)
    {
        if (isCompleted)
            tween.Complete();
        else
            tween.Kill();
    }

    static GameObject? ObjectOf(EngineObject? owner) => owner as GameObject ?? (owner as Component)?.GameObject;
}
