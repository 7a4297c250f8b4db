using System.Collections;

namespace Engine;

/// <summary>A started task: tells running, finished and stopped apart; disposing stops it. Yield it to wait for its end.</summary>
public sealed class TaskHandle : IDisposable, IEnumerator
{
    enum State
    {
        Running,
        Finished,
        Stopped,
    }

    /// <summary>A task that was refused.</summary>
    public static readonly TaskHandle None = new(Array.Empty<object>().GetEnumerator()) { state = State.Stopped };

    readonly Stack<IEnumerator> levels = new(2);
    State state;
    bool isStepping,
        isStopAsked;

    internal TaskHandle(IEnumerator steps) => levels.Push(steps);

    public bool IsRunning => state == State.Running;
    public bool IsFinished => state == State.Finished;
    public bool IsStopped => state == State.Stopped;

    /// <summary>The error that ended the task, if one did.</summary>
    public Exception? Error { get; private set; }

    internal bool WaitsForFixedStep { get; private set; }
    internal int ResumeFrame { get; private set; }

    /// <summary>While this component's object is being destroyed the task stands still.</summary>
    internal Component? Owner;

    /// <summary>Runs to the next wait. The end of a nested task resumes its parent in the same step.</summary>
    internal void Step()
    {
        isStepping = true;
        try
        {
            while (levels.Count > 0)
            {
                var top = levels.Peek();
                bool goesOn = top.MoveNext();
                if (isStopAsked)
                    break;
                if (!goesOn)
                {
                    levels.Pop();
                    (top as IEnumerator<object>)?.Dispose();
                    continue;
                }
                if (top.Current is IEnumerator nested)
                {
                    levels.Push(nested);
                    continue;
                }
                if (top.Current is { } odd && odd is not Wait.FixedMark)
                    throw new InvalidOperationException(
                        $"A task yielded a {odd.GetType().Name}. Yield null, a Wait, or another IEnumerator."
                    );
                WaitsForFixedStep = top.Current is Wait.FixedMark;
                // What begins to wait while the frame is drawn counts from the next one.
                ResumeFrame = WaitsForFixedStep ? 0 : Time.FrameCount + (FrameLoop.IsLateInFrame ? 2 : 1);
                return;
            }
            End(isStopAsked ? State.Stopped : State.Finished);
        }
        catch (Exception error)
        {
            Error = error;
            Log.Error(levels.Count > 0 ? levels.Peek().GetType().Name : "task", error);
            End(State.Stopped);
        }
        finally
        {
            isStepping = false;
        }
    }

    /// <summary>Stops the task: its finally blocks run, innermost first. A task that stops itself ends at its next wait.</summary>
    public void Dispose()
    {
        if (state != State.Running)
            return;
        if (isStepping)
            isStopAsked = true;
        else
            End(State.Stopped);
    }

    void End(State how)
    {
        if (state != State.Running)
            return;
        state = how;
        while (levels.TryPop(out var level))
            if (level is IEnumerator<object> steps) // a future that is waited for belongs to others too
                Guard.Run(this, steps.Dispose);
    }

    bool IEnumerator.MoveNext() => IsRunning;

    object? IEnumerator.Current => null;

    void IEnumerator.Reset() { }
}
