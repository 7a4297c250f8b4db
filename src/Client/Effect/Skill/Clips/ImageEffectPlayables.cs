/*
 * Clips that put a screen effect on a camera. The base class does the work: at the start it picks
 * the camera and has ScreenEffects add the component, at the stop it destroys that component. The
 * sealed classes only name the kind of effect.
 */
using Orvane.Effect.ImageEffect.Component;

namespace Orvane.Effect.Skill;

/// <summary>Puts a screen effect on a camera from the clip's start to its stop.</summary>
public abstract class ImageEffectBasePlayable(ScreenEffect kind) : SkillPlayable
{
    public bool IsTargetMainCamera;
    public ExposedReference<Camera> TargetCamera = new();
    public ImageEffectBaseBehaviour info = new();

    protected override TimelineBehaviour Create(PlayableSetup setup)
    {
        // Shared by the start and stop actions of one play; it stays null when no camera was
        // found, and the stop then does nothing.
        ImageEffectAbstractComponent? imageEffectComponent = null;
        return Acting(
            duration =>
            {
                if ((IsTargetMainCamera ? Camera.Main : setup.Need(TargetCamera)) is { } camera)
                    imageEffectComponent = ScreenEffects.Play(kind, camera, info, setup.Cast.Of(info.PositionType), duration);
            },
            () => imageEffectComponent.Alive()?.Destroy()
        );
    }
}

public sealed class FadePlayable() : ImageEffectBasePlayable(ScreenEffects.Fade);

public sealed class MosaicPlayable() : ImageEffectBasePlayable(ScreenEffects.Mosaic);

public sealed class PinholePlayable() : ImageEffectBasePlayable(ScreenEffects.Pinhole);

public sealed class RadialBlurPlayable() : ImageEffectBasePlayable(ScreenEffects.RadialBlur);

public sealed class SwirlPlayable() : ImageEffectBasePlayable(ScreenEffects.Swirl);
