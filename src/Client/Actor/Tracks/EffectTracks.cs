using Orvane.Battle;

namespace Orvane.Animation;

/// <summary>Lights up, tints, masks or electrifies the figure or its targets.</summary>
public sealed class SpriteEffectBehaviour
{
    public BattleConstant.SpriteEffectType Type = BattleConstant.SpriteEffectType.Emissive;
    public BattleConstant.EffectMastTarget Target;
    public string TextureName = "";
    public Color Color = Color.Black;
    public Curve Curve = Curve.Constant(1);
}

public sealed class SpriteEffectClip : InfoClip<SpriteEffectBehaviour>;

public sealed class SpriteEffectMixerBehaviour : BaseMixerBehaviour<ActorAnimator, SpriteEffectBehaviour>
{
    protected override void Enter(ActorAnimator animator, SpriteEffectBehaviour info, float duration) =>
        animator.PlaySpriteEffect(
            new()
            {
                Type = info.Type,
                Target = info.Target,
                TextureName = info.TextureName,
                Color = info.Color,
                Curve = info.Curve,
            },
            duration
        );
}

public sealed class SpriteEffectTrack : MixerTrack<SpriteEffectMixerBehaviour>;

/// <summary>Leaves images of the figure behind.</summary>
public sealed class GhostBehaviour
{
    public GhostType Type = GhostType.Copy;
    public float Time;
    public int Count,
        SkipFrame = 1;
}

public sealed class GhostClip : InfoClip<GhostBehaviour>;

public sealed class GhostMixerBehaviour : BaseMixerBehaviour<ActorAnimator, GhostBehaviour>
{
    protected override void Enter(ActorAnimator animator, GhostBehaviour info, float duration) =>
        animator.CreateGhost(info.Type, info.Count, info.Time, info.SkipFrame);
}

public sealed class GhostTrack : MixerTrack<GhostMixerBehaviour>;
