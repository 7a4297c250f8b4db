using R3;

namespace Orvane.Storyloom;

/// <summary>Completes the movements of its object as soon as the script is skipping, and can hold the script until one ends.</summary>
public sealed class TweenSkipListener : Component
{
    public void AddListener(Tween tween, bool enableLock)
    {
        var state = StoryloomEngine.Running.State;
        state.LockWhile(() => enableLock && tween.IsRunning);
        var watch = Observable
            .EveryUpdate(FrameStreams.Fixed)
            .Where(_ => state.Skipping)
            .Subscribe(_ => Tweens.Kill(Transform, isCompleted: true));
        tween.OnKilled(watch.Dispose);
    }
}
