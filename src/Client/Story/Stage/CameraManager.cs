/*
 * Builds and holds the cameras that draw a story's UI, and starts and ends the effects on the
 * picture. Every image effect goes through Replace, or reuses a pinhole that is already there, and
 * is a component on the effected camera's object. The shake is separate: it moves the main camera
 * by a tween kept in shakeTween. Clear puts the main camera back to its default place and size and
 * removes the image effects.
 */
using System.Numerics;
using Orvane.Effect.ImageEffect.Component;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>The stage's two cameras, the one image effect that may lie on the first, and the shake of the world.</summary>
public sealed class CameraManager : Component
{
    public enum ColorType
    {
        Red,
        Green,
        Blue,
        GrayScale,
        Sepia,
        Invert,
    }

    [Serialized]
    Camera effectedCamera = null!;

    [Serialized]
    Camera nonEffectedCamera = null!;

    /// <summary>
    /// The only handle on a running shake; an endless one can be ended only through it.
    /// </summary>
    Tween? shakeTween;

    /// <summary>Its effects alter the whole picture so far: the world, and what it draws itself.</summary>
    public Camera EffectedCamera => effectedCamera;
    public Camera NonEffectedCamera => nonEffectedCamera;

    /// <summary>
    /// The second camera has the greater depth, so it draws over the finished picture of the first,
    /// and the effects on the first do not reach what it adds.
    /// </summary>
    internal static CameraManager Build()
    {
        var cameras = new GameObject(nameof(CameraManager)).Add<CameraManager>();
        cameras.effectedCamera = StoryloomUICamera.Build("EffectedCamera", Layer.StoryloomUI, depth: 2);
        cameras.nonEffectedCamera = StoryloomUICamera.Build(
            "NonEffectedCamera",
            Layer.StoryloomUI | Layer.Dialog | Layer.TouchEffect,
            depth: 3
        );
        cameras.nonEffectedCamera.GameObject.Add<ScreenShot>();
        cameras.nonEffectedCamera.GameObject.Add<DialogHost>();
        cameras.nonEffectedCamera.GameObject.Add<StoryloomTouchEffect>();
        return cameras.With(cameras.effectedCamera, cameras.nonEffectedCamera);
    }

    /// <summary>
    /// Destroys the components rather than switching them off, so an effect's settings are gone
    /// afterwards. With no effect present it does nothing.
    /// </summary>
    public void SetImageEffectsDisabled()
    {
        foreach (var effect in effectedCamera.AllInChildren<ImageEffectAbstractComponent>(true))
            effect.Destroy();
    }

    /// <summary>One effect shows at a time.</summary>
    T Replace<T>()
        where T : ImageEffectAbstractComponent, new()
    {
        // The old effect has to go first: the sweep covers the camera's own object and would also
        // destroy a component added before it.
        SetImageEffectsDisabled();
        return effectedCamera.GameObject.Add<T>();
    }

    /// <summary>Only the three tints fade; the others are there at once.</summary>
    public void SetColorEffect(ColorType type, float duration, bool isReverse)
    {
        // Inverting has a component of its own, so it leaves before the colour component is made;
        // duration and isReverse play no part in it.
        if (type == ColorType.Invert)
        {
            Replace<ColorInvertEffectComponent>().Setup();
            return;
        }
        // Grey and sepia return inside the switch, before the fade, while the tints break out of
        // it and reach Fade. A new colour that should fade must break as well.
        var effect = Replace<ColorEffectComponent>();
        switch (type)
        {
            case ColorType.GrayScale:
                effect.SetGray();
                return;
            case ColorType.Sepia:
                effect.SetSepia();
                return;
            case ColorType.Red:
                effect.SetRed(isReverse);
                break;
            case ColorType.Green:
                effect.SetGreen(isReverse);
                break;
            case ColorType.Blue:
                effect.SetBlue(isReverse);
                break;
        }
        effect.Fade(duration);
    }

    public void SetBlurBloom(float blur, float bloom, float duration, bool isReverse)
    {
        var effect = Replace<BlurBloomComponent>();
        effect.Setup(blur, bloom, isReverse);
        effect.Fade(duration);
    }

    public void SetRadialBlur(float factor, Vector2 center, float duration, bool isReverse)
    {
        var effect = Replace<RadialBlurEffectComponent>();
        effect.Setup(factor, isReverse);
        effect.SetCenter(center.X, center.Y, 0);
        effect.Fade(duration);
    }

    public void SetMosaic(float factor, float duration, bool isReverse)
    {
        var effect = Replace<MosaicEffectComponent>();
        effect.Setup(factor, isReverse);
        effect.Fade(duration);
    }

    public void SetPinhole(Vector2 center, float toRadius, float duration, bool isReverse)
    {
        var effect = Replace<PinholeEffectComponent>();
        effect.Setup(isReverse);
        effect.SetCenter(center.X, center.Y);
        // The radius to reach is set before Fade, so that it is in place when the fade starts.
        effect.ToFactor = toRadius;
        effect.Fade(duration);
    }

    public void SetPinholeTarget(GameObject target, float offset)
    {
        // A pinhole that is already on the camera is kept with its radius, and only its target
        // changes. Otherwise a new one takes the place of whatever effect was there, and no fade
        // is started for it.
        if (effectedCamera.Get<PinholeEffectComponent>() is not { } effect)
            (effect = Replace<PinholeEffectComponent>()).Setup(isReverse: false);
        effect.SetTargetObject(target, offset);
    }

    public void SetWater() => Replace<WaterEffectComponent>().Setup();

    /// <param name="duration">Below 0 it goes on until it is stopped.</param>
    public void StartShake(float duration, float strength, int vibrato, float randomness, bool isFade)
    {
        // End the previous shake: an endless one could not be stopped once its reference is replaced.
        shakeTween?.Complete();
        // A negative duration becomes a one-second shake looped without end (-1), whereas 0.5
        // gives half a second, once. The strength has no z part, so the camera keeps its depth.
        // Without a main camera the whole chain is skipped and shakeTween becomes null.
        shakeTween = Camera
            .Main?.Transform.ShakePosition(duration < 0 ? 1 : duration, new Vector3(strength, strength, 0), vibrato, randomness, isFade)
            .Relative()
            .Looped(duration < 0 ? -1 : 1)
            .OwnedBy(this);
    }

    public void StopShake()
    {
        // Kill, not Complete as in StartShake: an endless tween is simply cut off here.
        shakeTween?.Kill();
        shakeTween = null;
    }

    public void Clear()
    {
        // There may be no main camera; the image effects sit on the effected camera and are
        // removed either way.
        if (Camera.Main is { } main)
        {
            main.Transform.LocalPosition = Vector3.Zero;
            main.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
            CameraUtil.UICamera?.Transform.LocalPosition = Vector3.Zero;
        }
        SetImageEffectsDisabled();
    }
}
