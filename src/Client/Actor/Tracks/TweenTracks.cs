using System.Numerics;

namespace Orvane.Animation;

/// <summary>Moves the figure along some axes: to a place, or to its target. Mirrored actions go the other way.</summary>
public class TweenAxisPosBaseBehaviour
{
    public bool IsFromStartPointScreenCenter,
        IsFromAddCurrent;
    public Vector3 From;
    public bool IsToStartPointScreenCenter,
        IsToAddCurrent;
    public Vector3 To;
    public Curve FunctionCurve = Curve.Linear;
    public bool ToTarget;
    public Anchor.Type ToTargetAnchor;
    public Vector3 ToTargetAnchorOffset;

    /// <summary>A move to the target stops short of the screen's side, which a wide target may reach.</summary>
    public bool StaysOnScreen;
    public bool IsJump;
    public float JumpPower;
    public Curve JumpFactor = new(new CurveKey(0, 0, 0, 2.5f), new CurveKey(0.5f, 1), new CurveKey(1, 0, -2.5f));
}

public sealed class TweenAxisPosClip : InfoClip<TweenAxisPosBaseBehaviour>;

public class TweenAxisPosBaseMixerBehaviour : BaseMixerBehaviour<TweenAxisPos, TweenAxisPosBaseBehaviour>
{
    /// <summary>Room for half a figure, as a share of the screen's width.</summary>
    const float SCREEN_MARGIN = 0.09f;

    /// <summary>The actor's own, for its weapon's tracks too.</summary>
    ActorAnimator? trackBindingActorAnimator;

    protected internal override void Bind(TimelineTrack track)
    {
        base.Bind(track);
        trackBindingActorAnimator = playableDirector!.Get<ActorAnimator>();
    }

    protected override void Enter(TweenAxisPos tween, TweenAxisPosBaseBehaviour info, float duration)
    {
        if (trackBindingActorAnimator is not { } actor)
            return;
        Vector3 Turned(Vector3 place) => actor.IsInvert ? place with { X = -place.X } : place;
        Vector3 center = info.IsFromStartPointScreenCenter || info.IsToStartPointScreenCenter ? ScreenCenter(tween.Transform) : default;

        tween.IsFromRelative = info.IsFromAddCurrent;
        tween.__from = Turned(info.From) + (info.IsFromStartPointScreenCenter ? center : default);
        if (info.ToTarget)
        {
            tween.IsToRelative = false;
            bool isInvert = actor.IsInvert || !actor.IsEnemy && actor.PatternType == PatternType.LEFT;
            tween.__to =
                tween.Need<AnimatorAbstract>().GetTargetAnchorPosition(info.ToTargetAnchor, isInvert) + Turned(info.ToTargetAnchorOffset);
            if (info.StaysOnScreen)
                tween.__to = KeptOnScreen(tween.Transform, tween.__to);
        }
        else
        {
            tween.IsToRelative = info.IsToAddCurrent;
            tween.__to = Turned(info.To) + (info.IsToStartPointScreenCenter ? center : default);
        }
        (tween.IsJump, tween.JumpHeight, tween.JumpCurve) = (info.IsJump, info.JumpPower, info.JumpFactor);
        tween.Begin(info.FunctionCurve, duration);
    }

    static Vector3 KeptOnScreen(Transform moved, Vector3 place)
    {
        if (Camera.Main is not { } camera || moved.Parent is not { } parent)
            return place;
        float Side(float share) => parent.WorldToLocal(camera.ViewportToWorld(new Vector3(share, 0.5f, 0))).X;
        var (one, other) = (Side(SCREEN_MARGIN), Side(1 - SCREEN_MARGIN));
        return place with { X = Math.Clamp(place.X, MathF.Min(one, other), MathF.Max(one, other)) };
    }

    /// <summary>The world's origin as a place beside the moved object.</summary>
    static Vector3 ScreenCenter(Transform moved) => moved.WorldToLocal(Vector3.Zero) + moved.LocalPosition;
}

public sealed class TweenAxisPosXTrack : MixerTrack<TweenAxisPosBaseMixerBehaviour>;

public sealed class TweenAxisPosYTrack : MixerTrack<TweenAxisPosBaseMixerBehaviour>;

public sealed class TweenAxisPosZTrack : MixerTrack<TweenAxisPosBaseMixerBehaviour>;

public sealed class TweenAxisPosXYTrack : MixerTrack<TweenAxisPosBaseMixerBehaviour>;

public sealed class TweenAxisScaleBaseBehaviour
{
    public bool IsFromAddCurrent;
    public Vector3 From;
    public bool IsToAddCurrent;
    public Vector3 To;
    public Curve FunctionCurve = Curve.Linear;
}

public sealed class TweenAxisScaleClip : InfoClip<TweenAxisScaleBaseBehaviour>;

public sealed class TweenAxisScaleBaseMixerBehaviour : BaseMixerBehaviour<TweenAxisScale, TweenAxisScaleBaseBehaviour>
{
    protected override void Enter(TweenAxisScale tween, TweenAxisScaleBaseBehaviour info, float duration)
    {
        (tween.IsFromRelative, tween.From, tween.IsToRelative, tween.To) = (info.IsFromAddCurrent, info.From, info.IsToAddCurrent, info.To);
        tween.Begin(info.FunctionCurve, duration);
    }

    protected override void End(TweenAxisScale tween) => tween.Enabled = false;
}

public sealed class TweenAxisScaleXTrack : MixerTrack<TweenAxisScaleBaseMixerBehaviour>;

public sealed class TweenAxisScaleYTrack : MixerTrack<TweenAxisScaleBaseMixerBehaviour>;

public sealed class TweenAxisScaleXYTrack : MixerTrack<TweenAxisScaleBaseMixerBehaviour>;

public sealed class TweenRotateBehaviour
{
    public bool IsFromAddCurrent;
    public Vector3 From;
    public bool IsToAddCurrent;
    public Vector3 To;
    public Curve FunctionCurve = Curve.Linear;
}

public sealed class TweenRotateClip : InfoClip<TweenRotateBehaviour>;

public sealed class TweenRotateMixerBehaviour : BaseMixerBehaviour<TweenRotate, TweenRotateBehaviour>
{
    protected override void Enter(TweenRotate tween, TweenRotateBehaviour info, float duration)
    {
        float side = playableDirector!.Get<AnimatorAbstract>() is { IsInvert: true } ? -1 : 1;
        (tween.IsFromRelative, tween.From, tween.IsToRelative, tween.To) = (
            info.IsFromAddCurrent,
            info.From * side,
            info.IsToAddCurrent,
            info.To * side
        );
        tween.Begin(info.FunctionCurve, duration);
    }

    protected override void End(TweenRotate tween)
    {
        tween.Enabled = false;
        tween.Transform.LocalAngles = Vector3.Zero;
    }
}

public sealed class TweenRotateTrack : MixerTrack<TweenRotateMixerBehaviour>;

public sealed class TweenEmissiveColorBehaviour
{
    public Color From = Color.Black,
        To = Color.Black;
    public Curve FunctionCurve = Curve.Linear;
}

public sealed class TweenEmissiveColorClip : InfoClip<TweenEmissiveColorBehaviour>;

/// <summary>Between its clips, and at its end, the figure is dark again at once.</summary>
public sealed class TweenEmissiveColorMixerBehaviour : BaseMixerBehaviour<TweenEmissiveColor, TweenEmissiveColorBehaviour>
{
    static readonly Curve whole = Curve.Constant(1);

    protected override void Enter(TweenEmissiveColor tween, TweenEmissiveColorBehaviour info, float duration)
    {
        (tween.From, tween.To) = (info.From, info.To);
        tween.Begin(info.FunctionCurve, duration);
    }

    protected override void Leave(TweenEmissiveColor tween)
    {
        (tween.From, tween.To) = (Color.Black, Color.Black);
        tween.Begin(whole, 0);
    }

    protected override void End(TweenEmissiveColor tween) => Leave(tween);
}

public sealed class TweenEmissiveColorTrack : MixerTrack<TweenEmissiveColorMixerBehaviour>;

static class TweenStart
{
    public static void Begin(this TweenComponent tween, Curve curve, float duration)
    {
        (tween.Curve, tween.Seconds) = (curve, duration);
        tween.Restart();
    }
}
