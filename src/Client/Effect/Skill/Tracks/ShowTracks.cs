/*
 * Shows an object or a particle effect while the time lies in a clip, and hides it between clips.
 * Both mixers wrap their bound component in a ShownObject at the track's start, and all later
 * steps go through it. Each Enter ends the earlier follow, mirrors, places the object at an actor
 * or weapon if there is one, and shows it last. Leave hides it, and End puts it back.
 */
using System.Numerics;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Shows an object for the time of the clip, at an actor or where it stands.</summary>
public class ActiveGameObjectBehaviour : IAnchored
{
    public bool TargetEnemy,
        TargetCharacter;
    /// <summary>
    /// Handed to PlaceAt and Follow through IAnchored, together with the anchor.
    /// </summary>
    public bool InitPosEnableX = true,
        InitPosEnableY = true,
        InitPosEnableZ = true;
    public Anchor.Type InitAnchor;
    public bool IsAnchorParent;
    public Vector3 InitAnchorOffset;
    /// <summary>
    /// With both set, an existing weapon wins. Where the actor has no weapon, a particle effect
    /// follows the actor instead, while a plain object is neither placed nor followed.
    /// </summary>
    public bool IsFollowActor,
        IsFollowWeapon;

    (bool X, bool Y, bool Z) IAnchored.Axes => (InitPosEnableX, InitPosEnableY, InitPosEnableZ);
    (Anchor.Type Type, bool IsParent) IAnchored.Anchor => (InitAnchor, IsAnchorParent);
}

public sealed class ActiveGameObjectClip : InfoClip<ActiveGameObjectBehaviour>;

public sealed class ActiveGameObjectMixerBehaviour : SkillMixerBehaviour<Transform, ActiveGameObjectBehaviour>
{
    ShownObject shown = null!;

    /// <summary>Stays for later clips that name nobody.</summary>
    ActorAbstract? targetActor;

    protected override void Start() => shown = new(trackBinding);

    protected override void Enter(ActiveGameObjectBehaviour info, float duration)
    {
        // A follow left from the previous clip would go on moving the object after this clip has
        // placed it.
        shown.StopFollowing();
        shown.Mirror<Transform>(SkillPlayableDirector, IsInvert);
        var offset = info.InitAnchorOffset.MirroredIf(IsInvert);
        // An actor found for this clip replaces the remembered one. Otherwise the remembered one
        // is kept, but only if Alive() still returns it.
        targetActor = cast.TargetOrActor(info.TargetEnemy, info.TargetCharacter) ?? targetActor.Alive();
        // With no actor at all, neither branch applies and the object is shown where it stands.
        if (targetActor != null && !info.IsFollowWeapon)
        {
            shown.PlaceAt(targetActor, info, offset, false);
            if (info.IsFollowActor)
                shown.Follow(targetActor, info, offset, duration);
        }
        else if (targetActor?.WeaponAnimator is { } weapon)
            shown.Follow(weapon.Transform, offset, duration);
        shown.Show();
    }

    protected override void Leave() => shown.Hide();

    protected override void End() => shown.Restore();
}

public sealed class ActiveGameObjectTrack : MixerTrack<ActiveGameObjectMixerBehaviour>;

/// <summary>Plays a particle effect for the time of the clip; it may take the size of its target.</summary>
public sealed class ParticleFxPlayBehaviour : ActiveGameObjectBehaviour
{
    public bool IsFitTargetScale;
    /// <summary>
    /// Applied to each axis on its own, and only when the scale is fitted.
    /// </summary>
    public Vector3 FitScaleLowerLimit = Vector3.One;
}

public sealed class ParticleFxPlayClip : InfoClip<ParticleFxPlayBehaviour>;

public sealed class ParticleFxPlayMixerBehaviour : SkillMixerBehaviour<ParticleFx, ParticleFxPlayBehaviour>
{
    ShownObject shown = null!;

    protected override void Start() => shown = new(trackBinding);

    protected override void Enter(ParticleFxPlayBehaviour info, float duration)
    {
        shown.StopFollowing();
        shown.Mirror<ParticleFx>(SkillPlayableDirector, IsInvert);
        // Unlike the plain object's mixer, this one remembers no actor: a clip that finds none
        // skips both fitting and placing.
        if (cast.TargetOrActor(info.TargetEnemy, info.TargetCharacter) is { } target)
        {
            if (info.IsFitTargetScale)
                FitTargetScale(target, info.FitScaleLowerLimit);
            Place(target, info, duration);
        }
        shown.Show();
    }

    /// <summary>A mirrored width ends at the lower limit, so a fitted effect is not mirrored.</summary>
    void FitTargetScale(ActorAbstract target, Vector3 lowerLimit)
    {
        // A target without a collider counts as 1 by 1, so only the lower limit can then change
        // the scale.
        var size = target.BoxCollider2D?.Size ?? Vector2.One;
        // Depth takes the target's width. A scale of (1, 1, 1) and a size of 2 by 0.5 give (2,
        // 0.5, 2), which a limit of one raises to (2, 1, 2).
        shown.Scale = Vector3.Max(shown.Scale * new Vector3(size.X, size.Y, size.X), lowerLimit);
    }

    void Place(ActorAbstract target, ParticleFxPlayBehaviour info, float duration)
    {
        var offset = info.InitAnchorOffset.MirroredIf(IsInvert);
        if (info.IsFollowWeapon && target.WeaponAnimator is { } weapon)
        {
            shown.Driven.Transform.LocalPosition = weapon.Transform.Position + offset;
            shown.Follow(weapon.Transform, offset, duration);
            return;
        }
        shown.PlaceAt(target, info, offset, IsInvert);
        // IsFollowWeapon gets this far only when the target has no weapon, and then the actor is
        // followed.
        if (info.IsFollowActor || info.IsFollowWeapon)
            shown.Follow(target, info, offset, duration);
    }

    protected override void Leave() => shown.Hide();

    protected override void End()
    {
        // FitTargetScale may have changed the scale, so it is put back here as well.
        shown.RestoreScale();
        shown.Restore();
    }
}

public sealed class ParticleFxPlayTrack : MixerTrack<ParticleFxPlayMixerBehaviour>;
