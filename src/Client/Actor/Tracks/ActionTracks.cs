/*
 * Defines the timeline tracks through which a skill's animation acts on the battle: blows,
 * numbers, flashes, named events, doubles and bounces. Each track has a data class, a clip that
 * carries it and a mixer whose Enter is called once when the time enters the clip. The mixers
 * override neither Leave nor End, so the end of a clip triggers nothing here, and an effect that
 * should last is given the clip's duration. Without a bound actor or animator a track does
 * nothing.
 */
using Orvane.Battle;
using Orvane.Model.Master;

namespace Orvane.Animation;

/// <summary>Lets the targets of an attack take the blow.</summary>
public sealed class DamageBehaviour
{
    /// <summary>A timeline to play instead of the usual one.</summary>
    public string DamageAnimationName = "";
}

/// <summary>
/// The mixer accepts only clips with its own data type; another kind on the track is passed over.
/// </summary>
public sealed class DamageClip : InfoClip<DamageBehaviour>;

public sealed class DamageMixerBehaviour : BaseMixerBehaviour<ActorAbstract, DamageBehaviour>
{
    protected override void Enter(ActorAbstract actor, DamageBehaviour info, float duration)
    {
        // With any other motion the clip has no effect. The timeline name is passed on even when
        // it is empty.
        if (actor.SkillMotion == SkillMotion.Attack)
            actor.ActorAnimator.SendDamage(info.DamageAnimationName);
    }
}

/// <summary>
/// Creates the mixer and hands it the director and the clips before binding, because the binding is
/// read from the director.
/// </summary>
public sealed class DamageTrack : MixerTrack<DamageMixerBehaviour>;

/// <summary>The moment at which the damage numbers appear.</summary>
public sealed class DamagePopUpBehaviour;

public sealed class DamagePopUpClip : InfoClip<DamagePopUpBehaviour>;

/// <summary>
/// Its data is empty: only the start of the clip counts.
/// </summary>
public sealed class DamagePopUpMixerBehaviour : BaseMixerBehaviour<ActorAbstract, DamagePopUpBehaviour>
{
    protected override void Enter(ActorAbstract actor, DamagePopUpBehaviour info, float duration) => actor.PlayReaction();
}

public sealed class DamagePopUpTrack : MixerTrack<DamagePopUpMixerBehaviour>;

/// <summary>The targets of a spell light up in the colour of its attribute.</summary>
public sealed class SpellHitBehaviour
{
    /// <summary>
    /// Defaults for a new clip; each clip holds its own set and can change it.
    /// </summary>
    public Color NetsuHitColor = new(0.481f, 0, 0),
        ReiHitColor = new(0, 0.316f, 0.736f),
        RaiHitColor = new(0.575f, 0.575f, 0),
        YouHitColor = new(0.67f, 0.541f, 0.363f),
        InnHitColor = new(0.496f, 0, 0.529f);
    /// <summary>
    /// Keeps the same value from start to end unless a clip brings another curve.
    /// </summary>
    public Curve Curve = Curve.Constant(1);
}

public sealed class SpellHitClip : InfoClip<SpellHitBehaviour>;

public sealed class SpellHitMixerBehaviour : BaseMixerBehaviour<ActorAbstract, SpellHitBehaviour>
{
    protected override void Enter(ActorAbstract actor, SpellHitBehaviour info, float duration)
    {
        // An attribute outside these five gives null, and then nothing lights up. Rei, for
        // example, gives (0, 0.316, 0.736).
        Color? color = actor.SkillAttribute switch
        {
            AttackAttribute.Netsu => info.NetsuHitColor,
            AttackAttribute.Rei => info.ReiHitColor,
            AttackAttribute.Rai => info.RaiHitColor,
            AttackAttribute.You => info.YouHitColor,
            AttackAttribute.Inn => info.InnHitColor,
            _ => null,
        };
        if (color is { } light)
            actor.ActorAnimator.PlaySpellHitSprite(
                new()
                {
                    Target = BattleConstant.EffectMastTarget.Enemy,
                    Color = light,
                    Curve = info.Curve,
                },
                duration,
                actor.SkillMotion
            );
    }
}

public sealed class SpellHitTrack : MixerTrack<SpellHitMixerBehaviour>;

/// <summary>Calls an operation of the animator that is offered to timelines: SpellWait, Chain.</summary>
public sealed class EventBehaviour
{
    /// <summary>
    /// Looked up by name at run time, so renaming the animator's method breaks timelines without a
    /// compile error.
    /// </summary>
    public string EventName = "";
}

public sealed class EventClip : InfoClip<EventBehaviour>;

public sealed class EventMixerBehaviour : BaseMixerBehaviour<ActorAnimator, EventBehaviour>
{
    protected override void Enter(ActorAnimator animator, EventBehaviour info, float duration) =>
        animator.InvokeActorMethod(info.EventName);
}

public sealed class EventTrack : MixerTrack<EventMixerBehaviour>;

/// <summary>Doubles of the actor attack too.</summary>
public sealed class CloneMixerBehaviour : BaseMixerBehaviour<ActorAnimator, ActorCloneSetting>
{
    protected override void Enter(ActorAnimator animator, ActorCloneSetting info, float duration) => animator.CreateClone(info);
}

public sealed class CloneClip : InfoClip<ActorCloneSetting>;

public sealed class CloneTrack : MixerTrack<CloneMixerBehaviour>;

/// <summary>The actor bounces off the edges of the screen.</summary>
public sealed class RandomBoundBehaviour
{
    public int BoundCount;
}

public sealed class RandomBoundClip : InfoClip<RandomBoundBehaviour>;

public sealed class RandomBoundMixerBehaviour : BaseMixerBehaviour<ActorAnimator, RandomBoundBehaviour>
{
    /// <summary>
    /// The count comes from the data, the time from the clip's length: a clip of 1.5 s with a count
    /// of 3 asks for three bounces within 1.5 s.
    /// </summary>
    protected override void Enter(ActorAnimator animator, RandomBoundBehaviour info, float duration) =>
        animator.RandomBound(info.BoundCount, duration);
}

public sealed class RandomBoundTrack : MixerTrack<RandomBoundMixerBehaviour>;
