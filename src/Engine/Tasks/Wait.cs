using System.Collections;

namespace Engine;

/// <summary>What a task may yield to wait. Every wait costs at least one frame; conditions are first tested in the next one.</summary>
public abstract class Wait : IEnumerator
{
    bool hasBegun;

    /// <summary>Resumes after the next fixed step.</summary>
    public static readonly object FixedStep = new FixedMark();

    /// <summary>Scaled seconds; 0 or less is one frame.</summary>
    public static Wait Seconds(float seconds) => new Countdown().From(seconds);

    public static Wait UnscaledSeconds(float seconds) => new Countdown(isUnscaled: true).From(seconds);

    public static Wait Frames(int frames) => new ForFrames(frames);

    public static Wait Until(Func<bool> condition) => new ForCondition(condition, true);

    public static Wait While(Func<bool> condition) => new ForCondition(condition, false);

    /// <summary>Starts something that calls back at its end, and waits for that call. Costs no frame when the call comes at once.</summary>
    public static IEnumerator ForCallback(Action<Action> start)
    {
        bool isDone = false;
        start(() => isDone = true);
        while (!isDone)
            yield return null;
    }

    protected abstract bool IsOver();

    public bool MoveNext()
    {
        if (!hasBegun)
            return hasBegun = true;
        return !IsOver();
    }

    public object? Current => null;

    public void Reset() { }

    internal sealed class FixedMark;

    /// <summary>Seconds to wait, for a task that waits again and again without allocating.</summary>
    public sealed class Countdown(bool isUnscaled = false) : Wait
    {
        float left;

        public Wait From(float seconds)
        {
            (left, hasBegun) = (seconds, false);
            return this;
        }

        // Less than a millisecond left counts as over, so that 0.1 s is six frames.
        protected override bool IsOver() => (left -= isUnscaled ? Time.UnscaledDelta : Time.Delta) < 0.001f;
    }

    sealed class ForFrames(int left) : Wait
    {
        protected override bool IsOver() => --left <= 0;
    }

    sealed class ForCondition(Func<bool> condition, bool wanted) : Wait
    {
        protected override bool IsOver() => condition() == wanted;
    }
}
