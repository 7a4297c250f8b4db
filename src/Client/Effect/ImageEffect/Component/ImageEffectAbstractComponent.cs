using R3;

namespace Orvane.Effect.ImageEffect.Component;

/// <summary>Puts an effect on the picture of its camera, and moves it from one state to another.</summary>
public abstract class ImageEffectAbstractComponent : Engine.ImageEffect
{
    protected IDisposable? dispose;

    [RuntimeOnly]
    public ImageEffectAbstract? effect;

    protected override Material? PictureMaterial => effect?.Material;

    protected virtual void UpdateComponent(float rate) { }

    /// <summary>Runs in scaled time. A second fade doesn't stop the first.</summary>
    public void Fade(float duration, Action? endCallback = null)
    {
        float time = 0;
        UpdateComponent(0);
        IDisposable? running = null;
        dispose = running = Observable
            .EveryUpdate(FrameStreams.Update)
            .Subscribe(_ =>
            {
                if (time < duration - 0.0001f)
                {
                    UpdateComponent(time / duration);
                    time += Time.Delta;
                    return;
                }
                running?.Dispose();
                endCallback?.Invoke();
                UpdateComponent(1);
            })
            .AddTo(this);
    }

    /// <summary>The way between two values that is done at this rate.</summary>
    protected float GetRateValue(float from, float to, Curve curve, float rate) =>
        MathF.Abs(from - to) * curve.At(effect?.GetRatio(rate) ?? rate);

    protected static float Lerp(float from, float to, float rate) => from + (to - from) * Math.Clamp(rate, 0, 1);
}
