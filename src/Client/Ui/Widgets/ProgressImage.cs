namespace Orvane.UI;

/// <summary>A gauge that runs through several levels: each whole number it passes is told.</summary>
public sealed class ProgressImage : Component
{
    public Gauge gauge = null!;

    float rate = 1;
    Tween? tween;
    Action? callback;

    /// <summary>Whether it begins anew after each whole number instead of staying full.</summary>
    [field: Serialized]
    public bool IsLoop { get; set; }

    public void SetCallback(Action action) => callback = action;

    public void SetRate(float rate)
    {
        this.rate = rate;
        UpdateGauge(rate, rate);
    }

    public Tween ChangeGauge(float target, float max, float setTime)
    {
        tween?.Kill();
        return tween = this.TweenValue(rate, target / max, setTime, value =>
            {
                float before = rate;
                rate = value;
                UpdateGauge(before, value);
            })
            .Eased(Ease.Linear);
    }

    void UpdateGauge(float before, float now)
    {
        if ((int)before < (int)now)
            callback?.Invoke();
        gauge.Value = IsLoop ? now % 1 : now;
    }
}
