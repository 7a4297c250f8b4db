namespace Orvane.Effect.Skill.Timeline;

/// <summary>A mixer of a skill effect's track that needs no bound object. Tracks mirror by the director's IsInvert.</summary>
public abstract class SkillMixerBehaviour<TInfo> : BaseMixerBehaviour
    where TInfo : class, new()
{
    protected EffectCast cast = null!;
    bool isStarted;

    protected SkillPlayableDirector SkillPlayableDirector => cast.Director;
    protected bool IsInvert => SkillPlayableDirector.IsInvert;

    /// <summary>Whether the track has what it works on.</summary>
    protected virtual bool CanAct => true;

    protected internal override void Bind(TimelineTrack track) =>
        cast = new(playableDirector!.Need<SkillPlayableDirector>(), () => track.Name);

    protected sealed override void TrackStartAction()
    {
        isStarted = CanAct;
        if (isStarted)
            Start();
    }

    protected sealed override void ClipAction(TimelineClip? clip)
    {
        if (!isStarted)
            return;
        if (clip == null)
            Leave();
        else if (clip.Asset is InfoClip<TInfo> asset)
            Enter(asset.info, (float)clip.Duration);
    }

    protected sealed override void TrackEndAction()
    {
        if (isStarted)
            End();
    }

    protected virtual void Start() { }

    protected abstract void Enter(TInfo info, float duration);

    /// <summary>The time lies in no clip.</summary>
    protected virtual void Leave() { }

    /// <summary>Only after a start: a track that never ran has nothing to put back.</summary>
    protected virtual void End() { }
}

/// <summary>A mixer that drives one component of the effect. Without it, it logs that and does nothing.</summary>
public abstract class SkillMixerBehaviour<TBinding, TInfo> : SkillMixerBehaviour<TInfo>
    where TBinding : Component
    where TInfo : class, new()
{
    /// <summary>The bound component, or its twin after a switch.</summary>
    protected TBinding trackBinding = null!;

    protected override bool CanAct => trackBinding != null;

    protected internal override void Bind(TimelineTrack track)
    {
        base.Bind(track);
        trackBinding = playableDirector!.GetBinding<TBinding>(track) ?? Unbound()!;
    }

    /// <summary>What stands in for a missing binding.</summary>
    protected virtual TBinding? Unbound() => cast.Missing<TBinding>("object");

    private protected Mirroring Mirror() => SkillPlayableDirector.Mirror(ref trackBinding, IsInvert);
}

/// <summary>A mixer that works on the bound camera, or on the main one.</summary>
public abstract class CameraMixerBehaviour<TInfo> : SkillMixerBehaviour<Camera, TInfo>
    where TInfo : class, new()
{
    protected override Camera? Unbound() => Camera.Main ?? cast.Missing<Camera>("camera");
}
