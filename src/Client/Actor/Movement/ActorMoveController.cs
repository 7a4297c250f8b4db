/*
 * Walks an actor through points by steering ActorMove and choosing animations. The Start methods
 * call Begin to set the shared flags and have Travel walk the points, one axis at a time, in
 * physics steps, with a snap to the exact place. When a trip ends, IsMove falls before OnEnd runs.
 * A finished sequence leaves its task waiting: isTaskFree says so, and nextTrip hands it the next
 * sequence. StopMove cancels the tasks, those of jumps and turns included, and resets these fields
 * together, without calling OnEnd.
 */
using System.Collections;
using System.Numerics;
using R3;

namespace Orvane;

/// <summary>Sends an actor to places: first up or down, then to the side.</summary>
public sealed class ActorMoveController : BaseController
{
    /// <param name="Pause">Seconds at each point; null goes on at once.</param>
    readonly record struct Trip(IReadOnlyList<(float X, float Y)> Points, float Speed, float? Pause, Action<ActorMoveController>? OnEnd);

    const float VELOCITY_LIMIT = 0.0001f;
    const int X_AXIS = 0,
        Y_AXIS = 1;

    readonly SerialDisposable loopDisposable = new();
    readonly List<TaskHandle> routines = [];
    ActorShadow? shadow;

    /// <summary>The task of a sequence stays to take the next one, so that wandering about allocates nothing.</summary>
    bool isTaskFree;
    Trip? nextTrip;
    bool IsAutoConvert;

    [RuntimeOnly]
    public bool IsDash;

    /// <summary>Sent somewhere, and not there yet.</summary>
    public bool IsMove { get; private set; }
    public bool IsLoop { get; set; }

    public void StartAutoMove(float x, float y, float speed, Action<ActorMoveController>? onEnd)
    {
        Begin(speed, false);
        Run(Travel(new([(x, y)], speed, null, onEnd)));
    }

    /// <param name="wait">Seconds at each point, the last one too.</param>
    public void StartSequentialAutoMove(IReadOnlyList<(float, float)> sequence, float speed, Action<ActorMoveController>? onEnd, float wait)
    {
        Begin(speed, false);
        var trip = new Trip(sequence, speed, wait, onEnd);
        // The waiting task polls nextTrip each frame; clearing isTaskFree here keeps a second trip
        // from being handed to it while it walks.
        if (isTaskFree)
            (nextTrip, isTaskFree) = (trip, false);
        else
            Run(Travel(trip));
    }

    /// <summary>Goes round until IsLoop is switched off.</summary>
    public void StartLoopAutoMove((float, float)[] loopSequence, float speed, float wait)
    {
        Begin(speed, true);
        Run(Travel(new(loopSequence, speed, wait, null), isLoop: true));
        // Travel looks at IsLoop only between points, so this watch is what ends a loop in the
        // middle of a leg. IsLoop must be true by now, which Begin has seen to.
        loopDisposable.Disposable = Observable.EveryUpdate().Where(_ => !IsLoop).Take(1).Subscribe(_ => StopMove());
    }

    void Begin(float speed, bool isLoop) => (IsMove, IsLoop, actorMove.MaxSpeed) = (true, isLoop, speed);

    public void StopMove()
    {
        (IsMove, IsLoop, actorMove.Dir) = (false, false, Vector3.Zero);
        foreach (var routine in routines)
            routine.Dispose();
        // With the tasks gone nobody waits for nextTrip. Were isTaskFree left true, the next
        // sequence would be handed to a dead task and never start.
        routines.Clear();
        (nextTrip, isTaskFree) = (null, false);
        loopDisposable.Disposable = null;
    }

    void Run(IEnumerator steps)
    {
        // Finished handles are dropped here, so the list does not grow with every trip.
        routines.RemoveAll(static routine => !routine.IsRunning);
        routines.Add(RunTied(steps));
    }

    /// <summary>One iterator without nested ones, because each of those would be allocated.</summary>
    IEnumerator Travel(Trip trip, bool isLoop = false)
    {
        var pause = new Wait.Countdown();
        while (true)
        {
            // A loop needs at least one point, because the index is taken modulo the count; a
            // plain trip without points goes straight to its end.
            for (int i = 0; isLoop ? IsLoop : i < trip.Points.Count; i++)
            {
                var (x, y) = trip.Points[i % trip.Points.Count];
                var end = new Vector3(x, y, 0);
                var way = end - selfTransform.Position;
                for (int axis = Y_AXIS; axis >= X_AXIS; axis--)
                {
                    if (MathF.Abs(way[axis]) <= VELOCITY_LIMIT)
                        continue;
                    // left counts down the distance covered, so passing the target also ends the
                    // leg: 1 to go in steps of 0.3 takes four steps, and StopAt takes back the
                    // extra 0.2. An actor that cannot move stays in this loop until its task is
                    // cancelled.
                    for (float left = MathF.Abs(selfTransform.LocalPosition[axis] - end[axis]); left > 0; )
                    {
                        float before = selfTransform.LocalPosition[axis];
                        UpdateMovement(Vector2.Zero.WithElement(axis, way[axis]), trip.Speed, IsDash);
                        // ActorMove moves the actor in the physics step, so the new position can
                        // be read only after it.
                        yield return Wait.FixedStep;
                        left -= MathF.Abs(before - selfTransform.LocalPosition[axis]);
                    }
                    StopAt(axis, end[axis], trip.Speed);
                    yield return null;
                }
                yield return Wait.FixedStep;
                // A null pause fails this test and the next, so the walk goes on; 0 waits one more
                // step, and a positive pause reuses the one countdown.
                if (trip.Pause <= 0)
                    yield return Wait.FixedStep;
                else if (trip.Pause is { } seconds)
                    yield return pause.From(seconds);
            }
            if (isLoop)
                yield break;
            // Only one task may stay: if another is already waiting, this one ends after its
            // callback.
            bool stays = trip.Pause != null && !isTaskFree;
            (IsMove, isTaskFree) = (false, isTaskFree || stays);
            // The callback may start the next move at once.
            trip.OnEnd?.Invoke(this);
            if (!stays)
                yield break;
            // If OnEnd has started a sequence, nextTrip is already set and the walk goes on
            // without a wait.
            while (nextTrip == null)
                yield return null;
            (trip, nextTrip) = (nextTrip.Value, null);
        }
    }

    void StopAt(int axis, float place, float speed)
    {
        selfTransform.LocalPosition = selfTransform.LocalPosition.WithElement(axis, place);
        // The pose is worked out from Dir, so it must be taken before Dir is cleared.
        var pose = GetActorAnimationTypeFromDirection();
        actorMove.Dir = Vector3.Zero;
        TriggerAnimation(pose, speed);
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

    /// <summary>
    /// A plain cast, so the numbers of StopDirection must match those of the actions meant.
    /// </summary>
    public static ActorAction DirectionToAnimationType(StopDirection direction) => (ActorAction)direction;

    /// <summary>
    /// Adds the direction's number, 0 to 3, so the stop actions must follow one another as Down,
    /// Right, Up, Left.
    /// </summary>
    public ActorAction GetActorAnimationTypeFromDirection() => ActorAction.StopDown + (int)actorMove.GetMoveDirection();

    public void Jump(Vector3 toPos, float jumpPower, float duration, Action? callBack)
    {
        shadow ??= GetInChildren<ActorShadow>(true);
        shadow?.EnableShadow(false);
        Run(Steps());
        // The tween runs on X and Y only, so the depth is set in full before it starts.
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
        // The tween component serves this one jump and is removed at its end; the shadow comes
        // back after callBack has run.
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

    /// <summary>From now on the actor's depth follows its y while it moves.</summary>
    public void SetAutoConvertPositionZ()
    {
        // A second call would add another subscription doing the same work.
        if (IsAutoConvert)
            return;
        IsAutoConvert = true;
        // The offset to the actor's bottom edge is measured once; added to y it gives the height
        // from which the depth is taken.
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
