namespace Orvane.Storyloom.Command;

/// <summary>
/// Attached to an object while a command interpolates one of its values. A new change of the same kind replaces the running one; skipping
/// completes it.
/// </summary>
public abstract class TimedChange : Component
{
    /// <param name="apply">Receives the progress from 0 to 1.</param>
    public static void Start<TListener>(GameObject target, float duration, bool wait, Action<float> apply)
        where TListener : TimedChange, new()
    {
        Stop<TListener>(target);
        var listener = target.Add<TListener>();
        CommandUtil.CreateDurationObservable(duration, wait, () => Step(1), elapsed => Step(elapsed / duration)).AddTo(listener);

        void Step(float share)
        {
            if (!listener.IsAlive())
                return;
            apply(share);
            if (share == 1)
                listener.Destroy();
        }
    }

    /// <summary>From the colour reached so far; without duration, within this call.</summary>
    public static void Tint<TListener>(Graphic graphic, Color to, float duration, bool wait)
        where TListener : TimedChange, new()
    {
        var from = graphic.Color;
        if (duration != 0)
            Start<TListener>(graphic.GameObject, duration, wait, share => graphic.Color = Color.Lerp(from, to, share));
        else
        {
            Stop<TListener>(graphic.GameObject);
            graphic.Color = to;
        }
    }

    public static void Stop<TListener>(GameObject target)
        where TListener : TimedChange => target.Get<TListener>()?.Destroy();
}
