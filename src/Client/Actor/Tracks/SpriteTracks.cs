namespace Orvane.Animation;

/// <summary>Shows one frame of the figure's sheet.</summary>
public sealed class SpriteBehaviour
{
    public string SpriteName = "";
    public bool IsFlipX,
        IsFlipY;
}

public sealed class SpriteClip : InfoClip<SpriteBehaviour>;

public sealed class SpriteMixerBehaviour : BaseMixerBehaviour<AnimatorAbstract, SpriteBehaviour>
{
    protected override void Enter(AnimatorAbstract animator, SpriteBehaviour info, float duration) =>
        Show(animator, info.SpriteName, info.IsFlipX, info.IsFlipY);

    protected override void Leave(AnimatorAbstract animator) => Show(animator, "", false, false);

    static void Show(AnimatorAbstract animator, string name, bool isFlipX, bool isFlipY)
    {
        animator.SetSprite(name, false);
        animator.SetSpriteFlip(isFlipX, isFlipY);
    }
}

public sealed class SpriteTrack : MixerTrack<SpriteMixerBehaviour>;

/// <summary>Tints the figure for a time.</summary>
public sealed class SpriteColorBehaviour
{
    public Color Color = Color.White;
    public Curve Curve = Curve.Linear;
}

public sealed class SpriteColorClip : InfoClip<SpriteColorBehaviour>;

public sealed class SpriteColorMixerBehaviour : BaseMixerBehaviour<AnimatorAbstract, SpriteColorBehaviour>
{
    protected override void Enter(AnimatorAbstract animator, SpriteColorBehaviour info, float duration) =>
        animator.DoSpriteColor(info.Color, duration, info.Curve);

    protected override void End(AnimatorAbstract animator) => animator.ResetSpriteColor();
}

public sealed class SpriteColorTrack : MixerTrack<SpriteColorMixerBehaviour>;

/// <summary>The figure has no shadow for a time.</summary>
public sealed class ShadowDisableBehaviour;

public sealed class ShadowDisableClip : InfoClip<ShadowDisableBehaviour>;

public sealed class ShadowDisableMixerBehaviour : BaseMixerBehaviour<ActorAnimator, ShadowDisableBehaviour>
{
    protected override void Enter(ActorAnimator animator, ShadowDisableBehaviour info, float duration) => animator.SetActiveShadow(false);

    protected override void Leave(ActorAnimator animator) => animator.SetActiveShadow(true);
}

public sealed class ShadowDisableTrack : MixerTrack<ShadowDisableMixerBehaviour>;
