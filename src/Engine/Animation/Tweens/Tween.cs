using System.Collections;

namespace Engine;

/// <summary>Where a repeated tween goes on: at its start, backwards, or where it has arrived.</summary>
public enum LoopType
{
    Restart,
    Yoyo,
    Incremental,
}

/// <summary>
/// A movement over time. It runs by itself from the frame in which it was made, ends with its owner, and can be waited for
/// in a task. Options are chained: <c>card.ScaleTo(1, 0.3f).Eased(Ease.OutBack).OnCompleted(Next);</c>
/// </summary>
public abstract class Tween : IEnumerator
{
    /// <summary>What is left of rounding: a third of a second is twenty frames.</summary>
    const double ROUNDING = 0.001;

    Curve? curve;
    Action? updated,
        completed,
        killed;
    int loops = 1;
    bool isApplying,
        isTelling;

    internal EngineObject? Owner;
    internal Sequence? Conductor;

    /// <summary>Where the tween stands: seconds since it was made, its delay included.</summary>
    public double Position { get; private set; }

    /// <summary>Of one round.</summary>
    public float Seconds { get; protected set; }
    public float Delay { get; private set; }
    public Ease Ease { get; private set; }
    public LoopType LoopType { get; private set; }
    public bool IsUnscaled { get; private set; }

    /// <summary>Neither completed nor killed.</summary>
    public bool IsRunning { get; private set; } = true;
    public bool IsCompleted { get; private set; }

    /// <summary>What is moved; tweens are found by it.</summary>
    public object? Target { get; internal init; }

    protected bool HasBegun { get; private set; }

    /// <summary>Delay and all rounds; without end for an endless tween.</summary>
    internal double Length => loops < 0 ? double.PositiveInfinity : Delay + (double)Seconds * loops;

    /// <summary>Reads what the tween starts from.</summary>
    protected abstract void Begin();

    /// <summary>Writes the values for a share of the way in the given round.</summary>
    protected abstract void Apply(float share, int round);

    public Tween Eased(Ease ease)
    {
        (Ease, curve) = (ease, null);
        return Settled();
    }

    public Tween Eased(Curve? curve)
    {
        this.curve = curve;
        return Settled();
    }

    /// <summary>Waits before it starts; what it starts from is read then.</summary>
    public Tween Delayed(float seconds)
    {
        Delay = MathF.Max(0, seconds);
        return this;
    }

    /// <summary>Repeats the way: 0 and 1 go it once, -1 never ends.</summary>
    public Tween Looped(int times = -1, LoopType type = LoopType.Restart)
    {
        (loops, LoopType) = (times < 0 ? -1 : Math.Max(1, times), type);
        return Settled();
    }

    /// <summary>Runs on while the game's time stands still.</summary>
    public Tween Unscaled(bool isUnscaled = true)
    {
        IsUnscaled = isUnscaled;
        return this;
    }

    /// <summary>Starts at the given values and ends at the present ones.</summary>
    public virtual Tween From() => this;

    /// <summary>The given values count from the present ones.</summary>
    public virtual Tween Relative() => this;

    /// <summary>Ends the tween with this object, whatever it moves.</summary>
    public Tween OwnedBy(EngineObject owner)
    {
        Owner = owner;
        return this;
    }

    public Tween OnUpdated(Action call) => With(ref updated, call);

    /// <summary>After the last value was written; a killed tween never calls it.</summary>
    public Tween OnCompleted(Action call) => With(ref completed, call);

    /// <summary>When the tween is over in any way, completed ones included.</summary>
    public Tween OnKilled(Action call) => With(ref killed, call);

    Tween With(ref Action? calls, Action call)
    {
        calls += call;
        return this;
    }

    /// <summary>Stops where it is. The kill callback runs inside this call, the completion never.</summary>
    public void Kill()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Ended();
        Call(killed);
    }

    /// <summary>Goes to the end value at once, endless tweens too, and calls completion and kill.</summary>
    public void Complete()
    {
        if (!IsRunning)
            return;
        if (loops < 0)
            (loops, LoopType) = (1, LoopType.Restart);
        Advance(double.PositiveInfinity);
    }

    /// <summary>Goes back to the start, which was read when it first began.</summary>
    public void Restart()
    {
        bool wasRunning = IsRunning;
        Revive();
        if (!wasRunning && Conductor == null)
            Tweens.Add(this);
    }

    internal virtual void Revive()
    {
        (IsRunning, IsCompleted, Position) = (true, false, 0);
        if (HasBegun)
            Show(0);
    }

    /// <summary>Moves on; false once the tween is over.</summary>
    internal bool Advance(double delta)
    {
        if (!IsRunning)
            return false;
        double length = Length;
        Position = Math.Min(Position + delta, length);
        if (Position < Delay - ROUNDING)
            return true;
        try
        {
            Show(Position - Delay);
            Tell();
        }
        catch (Exception error)
        {
            isApplying = false;
            Log.Error(this, error);
            Kill();
            return false;
        }
        if (!IsRunning || Position < Length - ROUNDING)
            return IsRunning;
        IsRunning = false;
        IsCompleted = true;
        Call(completed);
        // A completion may have started it anew.
        if (IsRunning)
            return true;
        Ended();
        Call(killed);
        return false;
    }

    /// <summary>For a conductor, which moves its tweens to and fro and tells them when they are over.</summary>
    internal void Conduct(double position, bool isForward)
    {
        double before = HasBegun ? Position : -1,
            length = Length;
        Position = Math.Clamp(position, 0, length);
        if (!IsRunning || Position == before || position < Delay - ROUNDING && !HasBegun)
            return;
        Show(Position - Delay);
        Tell();
        if (isForward && before < length - ROUNDING && Position >= length - ROUNDING)
        {
            IsCompleted = true;
            Call(completed);
        }
    }

    /// <summary>Runs the start and update callbacks. One that completes the tween is not called again by that.</summary>
    void Tell()
    {
        if (isTelling)
            return;
        isTelling = true;
        try
        {
            updated?.Invoke();
        }
        finally
        {
            isTelling = false;
        }
    }

    void Show(double time)
    {
        if (isApplying)
            return;
        isApplying = true;
        if (!HasBegun)
        {
            Begin();
            HasBegun = true;
        }
        int round = 0;
        double p = 1;
        if (Seconds > 0)
        {
            p = Math.Max(0, time) / Seconds;
            if (loops != 1)
            {
                // The end of the last round is its end, not the start of one more.
                round = loops > 0 && p >= loops - ROUNDING / Seconds ? loops - 1 : (int)p;
                p -= round;
            }
            if (p > 1 || (1 - p) * Seconds < ROUNDING && round == loops - 1)
                p = 1;
        }
        else if (loops > 0)
            round = loops - 1;
        if (LoopType == LoopType.Yoyo && round % 2 == 1)
            p = 1 - p;
        Apply(Share((float)p), round);
        isApplying = false;
    }

    protected virtual float Share(float p) => curve?.At(p) ?? Ease.At(p);

    /// <summary>A tween without duration stands at its end from the start; it completes in its place in the frame.</summary>
    protected Tween Settled()
    {
        if (Seconds <= 0 && Delay <= 0 && Conductor == null && this is not Sequence)
        {
            HasBegun = false;
            Show(0);
        }
        return this;
    }

    protected virtual void Ended() { }

    void Call(Action? callbacks)
    {
        if (callbacks != null)
            Guard.Run(this, callbacks);
    }

    public override string ToString() => $"tween of {Target}";

    bool IEnumerator.MoveNext() => IsRunning;

    object? IEnumerator.Current => null;

    void IEnumerator.Reset() { }
}
