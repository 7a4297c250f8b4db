using System.Numerics;
using Orvane.Manager;

namespace Orvane.Gacha;

/// <summary>Beside a director: lets its timeline leave a loop clip.</summary>
public sealed class WaitTimeline : Component
{
    public bool Trigger { get; set; }
}

/// <summary>Repeats the stretch under its clips. It must be the first track, so that no other clip sees the time leave that stretch.</summary>
public sealed class LoopTrack : TimelineTrack;

public sealed class LoopClip : ClipAsset
{
    protected override TimelineBehaviour? CreatePlayable(TimelineGraph graph, GameObject owner) =>
        owner.Get<WaitTimeline>() is { } waitTimeline ? new LoopBehaviour(graph.Director, waitTimeline) : null;
}

/// <summary>Jumps back at the clip's end until the trigger is set; then it jumps to that end, and leaving clears the trigger.</summary>
public sealed class LoopBehaviour(TimelineDirector director, WaitTimeline waitTimeline) : TimelineBehaviour
{
    protected override void OnPrepare(float delta)
    {
        if (waitTimeline.Trigger)
            director.Time = Clip!.End;
    }

    protected override void OnClipStop()
    {
        if (waitTimeline.Trigger)
            waitTimeline.Trigger = false;
        else if (director.Time >= Clip!.Duration)
            director.Time -= Clip.Duration;
    }
}

/// <summary>The swipe area is off during the clips, and on between them.</summary>
public sealed class OperateAreaDisableTrack : MixerTrack<OperateAreaDisableMixerBehaviour>;

public sealed class OperateAreaDisableClip : InfoClip<OperateAreaDisableBehaviour>;

public sealed class OperateAreaDisableBehaviour;

public sealed class OperateAreaDisableMixerBehaviour : BaseMixerBehaviour<OperateArea, OperateAreaDisableBehaviour>
{
    protected override void Enter(OperateArea area, OperateAreaDisableBehaviour info, float duration) => area.SetEnable(false);

    protected override void Leave(OperateArea area) => area.SetEnable(true);
}

/// <summary>Moves an object from one local position to another.</summary>
public sealed class MoveTrack : MixerTrack<MoveMixerBehaviour>;

public sealed class MoveClip : InfoClip<MoveBehaviour>;

public sealed class MoveBehaviour
{
    public Vector3 From,
        To;
    public Curve AnimationCurve = Curve.Constant(1);
}

public sealed class MoveMixerBehaviour : BaseMixerBehaviour<Transform, MoveBehaviour>
{
    Tween? tween;

    protected override void Enter(Transform target, MoveBehaviour info, float duration)
    {
        target.LocalPosition = info.From;
        tween = target.MoveTo(info.To, duration).Eased(info.AnimationCurve);
    }

    protected override void End(Transform target)
    {
        tween?.Kill();
        tween = null;
    }
}

/// <summary>Plays a sound effect at the start of each clip.</summary>
public sealed class SoundTrack : MixerTrack<SoundMixerBehaviour>;

public sealed class SoundClip : InfoClip<SoundBehaviour>;

public sealed class SoundBehaviour
{
    public string SoundName = "";
}

public sealed class SoundMixerBehaviour : BaseMixerBehaviour
{
    protected override void ClipAction(TimelineClip? clip)
    {
        if (clip?.Asset is SoundClip { info.SoundName: { Length: > 0 } name })
            MediaManager.I.PlaySE(name);
    }

    protected override void TrackEndAction() { }
}
