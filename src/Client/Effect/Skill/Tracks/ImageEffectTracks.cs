using Orvane.Effect.ImageEffect.Component;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>The clip of all five screen effect tracks.</summary>
public sealed class ImageEffectBaseClip : InfoClip<ImageEffectBaseBehaviour>;

/// <summary>Each clip adds its effect to the camera. They all stay to the track's end, so later ones apply on top of earlier ones.</summary>
public abstract class ImageEffectBaseMixerBehaviour(ScreenEffect kind) : CameraMixerBehaviour<ImageEffectBaseBehaviour>
{
    readonly List<ImageEffectAbstractComponent> added = [];

    protected override void Enter(ImageEffectBaseBehaviour info, float duration) =>
        added.Add(ScreenEffects.Play(kind, trackBinding, info, cast.Of(info.PositionType), duration));

    protected override void End()
    {
        foreach (var component in added)
            component.Alive()?.Destroy();
    }
}

public sealed class FadeMixerBehaviour() : ImageEffectBaseMixerBehaviour(ScreenEffects.Fade);

public sealed class FadeTrack : MixerTrack<FadeMixerBehaviour>;

public sealed class MosaicMixerBehaviour() : ImageEffectBaseMixerBehaviour(ScreenEffects.Mosaic);

public sealed class MosaicTrack : MixerTrack<MosaicMixerBehaviour>;

public sealed class PinholeMixerBehaviour() : ImageEffectBaseMixerBehaviour(ScreenEffects.Pinhole);

public sealed class PinholeTrack : MixerTrack<PinholeMixerBehaviour>;

public sealed class RadialBlurMixerBehaviour() : ImageEffectBaseMixerBehaviour(ScreenEffects.RadialBlur);

public sealed class RadialBlurTrack : MixerTrack<RadialBlurMixerBehaviour>;

public sealed class SwirlMixerBehaviour() : ImageEffectBaseMixerBehaviour(ScreenEffects.Swirl);

public sealed class SwirlTrack : MixerTrack<SwirlMixerBehaviour>;
