using System.Collections;
using System.Numerics;
using R3;

namespace Orvane;

/// <summary>Sends an actor to places: first up or down, then to the side.</summary>
public sealed class ActorMoveController : BaseController
{
    const float VELOCITY_LIMIT = 0.0001f;
    const int X_AXIS = 0,
        Y_AXIS = 1;

    readonly SerialDisposable loopDisposable = new();
    readonly List<TaskHandle> routines = [];
    ActorShadow? shadow;
    bool IsAutoConvert;

    [RuntimeOnly]
    public bool IsDash;

    /// <summary>Sent somewhere, and not there yet.</summary>
    public bool IsMove { get; private set; }
    public bool IsLoop { get; set; }

    public void StartAutoMove(float x, float y, float speed, Action<ActorMoveController>? onEnd)
    {
        Begin(speed, false);
        Run(Steps());

        IEnumerator Steps()
        {
            yield return AutoMove(x, y, speed);
            Arrive(onEnd);
        }
    }

    /// <param name="wait">Seconds at each point, the last one too.</param>
    public void StartSequentialAutoMove((float, float)[] sequence, float speed, Action<ActorMoveController>? onEnd, float wait)
    {
        Begin(speed, false);
        Run(Steps());

        IEnumerator Steps()
        {
            foreach (var (x, y) in sequence)
            {
                yield return AutoMove(x, y, speed);
                yield return wait <= 0 ? Wait.FixedStep : Wait.Seconds(wait);
            }
            Arrive(onEnd);
        }
    }

    /// <summary>Goes round until IsLoop is switched off.</summary>
    public void StartLoopAutoMove((float, float)[] loopSequence, float speed, float wait)
    {
        Begin(speed, true);
        Run(Steps());
        loopDisposable.Disposable = Observable.EveryUpdate().Where(_ => !IsLoop).Take(1).Subscribe(_ => StopMove());

        IEnumerator Steps()
        {
            for (int i = 0; IsLoop; i = (i + 1) % loopSequence.Length)
            {
                yield return AutoMove(loopSequence[i].Item1, loopSequence[i].Item2, speed);
                yield return Wait.Seconds(wait);
            }
        }
    }

    /// <summary>Whoever hears of it may send the actor on at once.</summary>
    void Arrive(Action<ActorMoveController>? onEnd)
    {
        IsMove = false;
        onEnd?.Invoke(this);
    }

    void Begin(float speed, bool isLoop) => (IsMove, IsLoop, actorMove.MaxSpeed) = (true, isLoop, speed);

    public void StopMove()
    {
        (IsMove, IsLoop, actorMove.Dir) = (false, false, Vector3.Zero);
        foreach (var routine in routines)
            routine.Dispose();
        routines.Clear();
        loopDisposable.Disposable = null;
    }

    void Run(IEnumerator steps)
    {
        routines.RemoveAll(static routine => !routine.IsRunning);
        routines.Add(RunTied(steps));
    }

    IEnumerator AutoMove(float x, float y, float speed)
    {
        var velocity = new Vector3(x, y, 0) - selfTransform.Position;
        yield return MoveAxis(new Vector2(0, velocity.Y), speed, Y_AXIS, y);
        yield return MoveAxis(new Vector2(velocity.X, 0), speed, X_AXIS, x);
        yield return Wait.FixedStep;
    }

    IEnumerator MoveAxis(Vector2 velocity, float speed, int axis, float end)
    {
        if (velocity.Length() <= VELOCITY_LIMIT)
            yield break;
        float way = MathF.Abs(selfTransform.LocalPosition[axis] - end),
            moved = 0;
        while (moved < way)
        {
            float before = selfTransform.LocalPosition[axis];
            UpdateMovement(velocity, speed, IsDash);
            yield return Wait.FixedStep;
            moved += MathF.Abs(before - selfTransform.LocalPosition[axis]);
        }
        selfTransform.LocalPosition = selfTransform.LocalPosition.WithElement(axis, end);
        var pose = GetActorAnimationTypeFromDirection();
        actorMove.Dir = Vector3.Zero;
        TriggerAnimation(pose, speed);
        yield return null;
    }

    public void ChangeDirection(StopDirection direction, Action? action)
    {
        Run(Steps());

        IEnumerator Steps()
        {
            TriggerAnimation(DirectionToAnimationType(direction), 0);
            yield return null;
            action?.Invoke();
        }
    }

    public static ActorAction DirectionToAnimationType(StopDirection direction) => (ActorAction)direction;

    public ActorAction GetActorAnimationTypeFromDirection() => ActorAction.StopDown + (int)actorMove.GetMoveDirection();

    public void Jump(Vector3 toPos, float jumpPower, float duration, Action? callBack)
    {
        shadow ??= GetInChildren<ActorShadow>(true);
        shadow?.EnableShadow(false);
        Run(Steps());
        selfTransform.LocalPosition = selfTransform.LocalPosition with { Z = toPos.Z };
        var tween = GameObject.Add<TweenAxisPos>();
        (tween.Axes, tween.IsFromRelative, tween.__to, tween.IsJump, tween.JumpHeight, tween.Seconds) = (
            Axes.XY,
            true,
            toPos,
            true,
            jumpPower,
            duration
        );
        tween.Finished += () =>
        {
            callBack?.Invoke();
            tween.Destroy();
            shadow?.EnableShadow(true);
        };
        tween.Restart();

        IEnumerator Steps()
        {
            TriggerAnimation(ActorAction.JumpLeft, 0);
            yield return null;
        }
    }

    /// <summary>From now on the actor stands the deeper the higher it walks.</summary>
    public void SetAutoConvertPositionZ()
    {
        if (IsAutoConvert)
            return;
        IsAutoConvert = true;
        float bottom = actor.GetAnchorOffset(Anchor.Type.Bottom, false).Y;
        Observable
            .EveryUpdate(FrameStreams.Late)
            .Where(_ => IsMove)
            .Subscribe(_ =>
                selfTransform.LocalPosition = selfTransform.LocalPosition with
                {
                    Z = BackgroundObjectUtil.ConvertObjectPositionZ(selfTransform.LocalPosition.Y + bottom),
                }
            )
            .AddTo(this);
    }

    protected override void OnDisabled()
    {
        if (IsLoop)
            StopMove();
    }

    protected override void OnDestroyed() => loopDisposable.Dispose();
}
