namespace Orvane.UI;

/// <summary>Drives the gauge on its own object by a rate.</summary>
public abstract class Progress<T> : Component
    where T : Component
{
    Tween? tween;

    protected T Gauge => field ??= Need<T>();
    protected float Rate { get; private set; } = 1;

    public virtual void SetRate(float rate) => Rate = rate;

    /// <summary>Runs evenly from the present rate to target / max, in place of an earlier run.</summary>
    public Tween ChangeGauge(float target, float max, float setTime)
    {
        tween?.Kill();
        return tween = this.TweenValue(Rate, target / max, setTime, rate => UpdateGauge(Rate = rate)).Eased(Ease.Linear);
    }

    public abstract void UpdateGauge(float rate);
}

/// <summary>A gauge that runs through several levels: it calls back at each whole number that it passes.</summary>
public sealed class ProgressImage : Progress<Gauge>
{
    float oldRate;
    Action? callback;

    /// <summary>Whether it begins anew after each whole number instead of staying full.</summary>
    [field: Serialized]
    public bool IsLoop { get; set; }

    public void SetCallback(Action action) => callback = action;

    public override void SetRate(float rate)
    {
        base.SetRate(oldRate = rate);
        UpdateGauge(rate);
    }

    public override void UpdateGauge(float rate)
    {
        if ((int)oldRate < (int)rate)
            callback?.Invoke();
        Gauge.Value = IsLoop ? rate % 1 : rate;
        oldRate = rate;
    }
}

public sealed class ProgressSlider : Progress<Slider>
{
    public override void UpdateGauge(float rate) => Gauge.Value = rate;
}
