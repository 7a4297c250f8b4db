/*
 * Lets the tracks of a skill effect control cameras: one switches the picture to a camera of the
 * effect, one shakes the bound camera, and one makes it follow, move and zoom. For each, a
 * behaviour class holds a clip's settings and a mixer acts on them: Enter starts the work, and End
 * finishes it and puts things back. Shaking and operating both go through
 * BattleStaging.TakeOverCamera before they touch the camera. The operating mixer keeps its tweens
 * and its follow subscription in fields so that End can stop them before it resets the camera.
 */
using System.Numerics;
using static Orvane.TimelineConstant;

namespace Orvane.Effect.Skill.Timeline;

/// <summary>Hands the picture to a camera of the effect for the time of the clip.</summary>
public sealed class EnableCameraBehaviour;

public sealed class EnableCameraClip : InfoClip<EnableCameraBehaviour>;

public sealed class EnableCameraMixerBehaviour : SkillMixerBehaviour<Camera, EnableCameraBehaviour>
{
    protected override bool CanAct => true;

    protected override void Enter(EnableCameraBehaviour info, float duration) => EnableCamera(true);

    protected override void Leave() => EnableCamera(false);

    protected override void End() => EnableCamera(false);

    /// <summary>
    /// Exactly one side is meant to show: true turns the battle camera off and the effect's on,
    /// false does the reverse. Either camera may be missing; its half is then skipped and the other
    /// still happens.
    /// </summary>
    void EnableCamera(bool flag)
    {
        BattleStaging.Camera?.Enabled = !flag;
        if (trackBinding != null)
            BattleStaging.SetActive(trackBinding, flag);
    }
}

public sealed class EnableCameraTrack : MixerTrack<EnableCameraMixerBehaviour>;

public sealed class ShakeCameraBehaviour
{
    public float Strength;
    public int Vibrato;
    public float Randomness;
}

public sealed class ShakeCameraClip : InfoClip<ShakeCameraBehaviour>;

public sealed class ShakeCameraMixerBehaviour : CameraMixerBehaviour<ShakeCameraBehaviour>
{
    Tween? tweener;

    /// <summary>
    /// Shake takes over the camera itself, so nothing has to be called before it. The strength
    /// applies to x and y alike.
    /// </summary>
    protected override void Enter(ShakeCameraBehaviour info, float duration) =>
        tweener = SkillTimelineUtil.Shake(trackBinding.Transform, duration, info.Strength, info.Vibrato, info.Randomness);

    /// <summary>Cut off, it would leave the camera beside its place.</summary>
    protected override void End() => tweener?.Complete();
}

public sealed class ShakeCameraTrack : MixerTrack<ShakeCameraMixerBehaviour>;

/// <summary>Lets the camera follow an actor or move between two marks, and zooms it.</summary>
public sealed class OperateCameraBehaviour
{
    /// <summary>With somebody to follow, the move is ignored.</summary>
    public TargetType FollowType;
    public bool IsMove;
    public MarkType MoveFromMarkType;
    /// <summary>
    /// Read only when the mark is an actor; the other marks have no anchor.
    /// </summary>
    public Anchor.Type MoveFromAnchor;
    public Vector2 MoveFrom;
    public MarkType MoveToMarkType;
    public Anchor.Type MoveToAnchor;
    public Vector2 MoveTo;
    public Curve MoveFunctionCurve = Curve.Linear;
    public bool IsZoom;
    public SettingType ZoomFromType;
    /// <summary>
    /// What this number means depends on ZoomFromType: a size for MANUAL, an addition to the
    /// present size for CURRENT, and nothing for INITIAL.
    /// </summary>
    public float ZoomFrom = 1;
    public SettingType ZoomToType;
    public float ZoomTo = 1;
    public Curve ZoomFunctionCurve = Curve.Linear;
}

public sealed class OperateCameraClip : InfoClip<OperateCameraBehaviour>;

public sealed class OperateCameraMixerBehaviour : CameraMixerBehaviour<OperateCameraBehaviour>
{
    readonly List<Tween?> tweens = [];
    IDisposable? followDisposable;

    /// <summary>
    /// The setter keeps the camera's depth whatever z it is given: with the camera at z -10,
    /// writing (3, 4, 0) stores (3, 4, -10).
    /// </summary>
    Vector3 Place
    {
        get => trackBinding.Transform.LocalPosition;
        set => trackBinding.Transform.LocalPosition = value with { Z = Place.Z };
    }

    protected override void Enter(OperateCameraBehaviour info, float duration)
    {
        // Ends the following of an earlier clip, which would otherwise go on overwriting the place
        // that this clip sets.
        Leave();
        BattleStaging.TakeOverCamera();
        // The zoom comes first because Move needs the final size to fit its goal to the stage.
        float size = info.IsZoom ? Zoom(info, duration) : trackBinding.OrthographicSize;
        if (info.FollowType != TargetType.NONE)
            FollowCamera(cast.TargetOrActor(info.FollowType == TargetType.ENEMY, true), duration);
        else if (info.IsMove)
            Move(info, duration, size);
    }

    void FollowCamera(ActorAbstract? target, float clipTime)
    {
        // The size is read anew in each frame, so a zoom that runs meanwhile is taken into
        // account.
        if (target != null)
            followDisposable = SkillTimelineUtil.Follow(trackBinding, target.Transform, clipTime, () =>
                Place = CameraUtil.OnStage(target.Transform.Position, trackBinding.OrthographicSize)
            );
    }

    /// <param name="size">The camera's at the end of the move.</param>
    void Move(OperateCameraBehaviour info, float duration, float size)
    {
        // Both marks are resolved before the camera is placed, so a goal of type CURRENT counts
        // from where the camera stood before the clip. With the camera at x 2, a start of 0 and a
        // goal of CURRENT plus 3, the goal is 5, not 3. If either actor is missing there is no
        // move, but a zoom already started goes on.
        if (
            GetTargetPosition(info.MoveFromMarkType, info.MoveFrom, info.MoveFromAnchor) is not { } from
            || GetTargetPosition(info.MoveToMarkType, info.MoveTo, info.MoveToAnchor) is not { } to
        )
            return;
        Place = from;
        to = CameraUtil.OnStage(to, size);
        tweens.Add(CameraUtil.Move(to, duration, info.MoveFunctionCurve, () => Place = to));
    }

    /// <returns>The size at the end.</returns>
    float Zoom(OperateCameraBehaviour info, float duration)
    {
        // The start size is applied before the end size is worked out, so CURRENT at the end
        // builds on the start. From size 5, CURRENT plus 1 and then CURRENT plus 2 zooms from 6 to
        // 8.
        trackBinding.OrthographicSize = GetZoomSize(info.ZoomFromType, info.ZoomFrom);
        float toSize = GetZoomSize(info.ZoomToType, info.ZoomTo);
        tweens.Add(CameraUtil.Zoom(toSize, duration, info.ZoomFunctionCurve, () => trackBinding.OrthographicSize = toSize));
        return toSize;
    }

    /// <summary>None when the mark's actor is missing.</summary>
    Vector3? GetTargetPosition(MarkType type, Vector2 value, Anchor.Type anchor)
    {
        // MANUAL and INITIAL both count from the origin.
        Vector3? mark = type switch
        {
            MarkType.ENEMY => cast.Target?.GetPositionAddOffset(anchor, false, IsInvert),
            MarkType.CHARACTER => cast.Actor?.GetPositionAddOffset(anchor, false, IsInvert),
            MarkType.CURRENT => Place,
            _ => Vector3.Zero,
        };
        // The mark's own z gives way to the camera's. Mirroring negates only the x of the clip's
        // offset, so (2, 1) becomes (-2, 1).
        return mark is { } point ? point with { Z = Place.Z } + new Vector3(value, 0).MirroredIf(IsInvert) : null;
    }

    float GetZoomSize(SettingType type, float value) =>
        type switch
        {
            SettingType.CURRENT => trackBinding.OrthographicSize + value,
            SettingType.INITIAL => CameraUtil.GetDefaultOrthographicSize(),
            _ => value,
        };

    protected override void Leave() => followDisposable?.Dispose();

    protected override void End()
    {
        Leave();
        // A move that went on would undo the reset.
        foreach (var tween in tweens)
            tween?.Kill();
        // The reset goes to the origin and the default size, not to what the camera had before the
        // track.
        Place = Vector3.Zero;
        trackBinding.OrthographicSize = GetZoomSize(SettingType.INITIAL, 0);
    }
}

public sealed class OperateCameraTrack : MixerTrack<OperateCameraMixerBehaviour>;
