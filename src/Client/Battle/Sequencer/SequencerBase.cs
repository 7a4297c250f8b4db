using System.Collections;

namespace Orvane.Battle;

/// <summary>Applies each step of a list at its time. Steps of equal times are applied together, in the order of the list.</summary>
public abstract class SequencerBase<T> : Component
{
    public List<T> sequenceList = [];

    TaskHandle? run;

    public bool IsEnd => run is not { IsRunning: true };

    public void Play(Action? callback)
    {
        run?.Dispose();
        run = RunTied(Steps(callback));
    }

    /// <summary>In seconds after the start.</summary>
    protected abstract float TimeOf(T step);

    protected abstract void Apply(T step);

    IEnumerator Steps(Action? endCallback)
    {
        float currentTime = 0;
        foreach (var step in sequenceList.OrderBy(TimeOf))
        {
            while (currentTime < TimeOf(step))
            {
                yield return null;
                currentTime += Time.Delta;
            }
            Apply(step);
        }
        yield return null;
        endCallback?.Invoke();
    }
}
