using Orvane.Effect.ImageEffect;

namespace Orvane.Manager;

/// <summary>The kinds of whole-screen transitions.</summary>
public enum FadeShaderType
{
    Fade,
    Swirl,
    Mosaic,
    PinHole,
    RadialBlur,
    HeatShimmer,
    MaxCount,
}

/// <summary>
/// Fades its camera's picture out and in. After a fade-out the picture stays covered until a reversed fade;
/// a new camera starts uncovered.
/// </summary>
public sealed class ImageEffectManager : ImageEffect
{
    readonly ImageEffectAbstract?[] imageEffects = new ImageEffectAbstract?[(int)FadeShaderType.MaxCount];

    Material? currentMaterial;
    Tween? fadeTweener;

    public Material? CurrentMaterial => currentMaterial;
    protected override Material? PictureMaterial => currentMaterial;

    /// <param name="cameraTargetTexture">Not needed: an effect is given its camera's picture.</param>
    /// <param name="isReverse">Uncovers instead of covering.</param>
    public void StartFade(Texture? cameraTargetTexture, FadeShaderType type, float Duration, Action? endCallback, bool isReverse)
    {
        Enabled = true;
        if (InitializeEffect(type, isReverse) is not { } effect)
        {
            endCallback?.Invoke();
            return;
        }
        Update(1);
        Tween? tween = null;
        fadeTweener = tween = this.TweenValue(1, 0, Duration, Update)
            .Eased(Ease.Linear)
            .Unscaled()
            .OnCompleted(() =>
            {
                // A later fade has replaced this one.
                if (fadeTweener == tween)
                {
                    fadeTweener = null;
                    if (isReverse)
                    {
                        currentMaterial = null;
                        Enabled = false;
                    }
                }
                endCallback?.Invoke();
            });

        // A fade's ratio is how much is covered; the others' is how much of the picture is left.
        void Update(float value) => effect.UpdateMaterial(type == FadeShaderType.Fade ? 1 - value : value);
    }

    public ImageEffectAbstract? InitializeEffect(FadeShaderType type, bool isReverse)
    {
        if (type is < 0 or >= FadeShaderType.MaxCount)
            return null;
        var effect = imageEffects[(int)type] ??= Create(type)!;
        effect.isReverse = isReverse;
        effect.Init();
        currentMaterial = effect.Material;
        return effect;
    }

    public static ImageEffectAbstract? Create(FadeShaderType type) =>
        type switch
        {
            FadeShaderType.Fade => new FadeEffect(),
            FadeShaderType.Swirl => new SwirlEffect(),
            FadeShaderType.Mosaic => new MosaicEffect(),
            FadeShaderType.PinHole => new PinHoleEffect(),
            FadeShaderType.RadialBlur => new RadialBlurEffect(),
            FadeShaderType.HeatShimmer => new HeatShimmerEffect(),
            _ => null,
        };

    protected override void OnDestroyed()
    {
        fadeTweener?.Complete();
        currentMaterial = null;
        foreach (var effect in imageEffects)
            effect?.ReleaseMaterial();
        Array.Clear(imageEffects);
    }
}
