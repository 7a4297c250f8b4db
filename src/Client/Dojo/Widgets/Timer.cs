using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Shows seconds as hours, minutes and seconds: a fixed number of them, or a running countdown.</summary>
public sealed class Timer : Component
{
    public RichTextFormat timeLeft = null!;

    readonly SerialDisposable ticks = new();
    Model.ITimer? timer;

    public static Timer On(Text label, string format = "{0}:{1}:{2}")
    {
        var timer = label.GameObject.Add<Timer>();
        timer.timeLeft = label.Formatted(format);
        return timer;
    }

    /// <summary>Follows this countdown, or none any more.</summary>
    public void Initialize(Model.ITimer? timer)
    {
        this.timer = timer;
        Follow();
    }

    public void SetTime(int seconds) => timeLeft.SetStrings($"{seconds / 3600:00}", $"{seconds % 3600 / 60:00}", $"{seconds % 60:00}");

    /// <summary>For a time that nothing uses up.</summary>
    public void SetNoTime() => timeLeft.SetStrings("--", "--", "--");

    void Follow()
    {
        ticks.Disposable = timer?.OnTickAsObservable().Subscribe(SetTime);
        if (timer != null)
            SetTime(timer.LeftTime);
    }

    protected override void OnEnabled() => Follow();

    protected override void OnDisabled() => ticks.Disposable = null;

    protected override void OnDestroyed() => ticks.Dispose();
}
