/*
 * Turns a direction into a walk or dash action and a movement for ActorMove. UpdateMovement plays
 * the matching action and sets Dir, or goes idle and clears Dir when the direction has almost no
 * length. currentMoveType remembers the last action asked for, and TriggerAnimation compares with
 * it so that repeated calls do not restart a running action.
 */
using System.Numerics;

namespace Orvane;

/// <summary>Plays the walk action for the actor's direction. It is on the actor's root, beside ActorMove.</summary>
public class BaseController : Component
{
    public const float MOVING_DISTANCE = 0.8f;

    const float NO_LENGTH = 0.00001f;

    protected ActorAction currentMoveType = ActorAction.Idle;
    protected ActorMove actorMove = null!;
    protected Transform selfTransform = null!;
    protected ActorAbstract actor = null!;

    protected override void OnCreated()
    {
        actorMove = Need<ActorMove>();
        selfTransform = Transform;
        actor = GetInChildren<ActorAbstract>(true)!;
    }

    public virtual void SetSpriteList(int index) { }

    /// <summary>
    /// Adds the direction's number to the first of four actions, so walk and dash actions must be
    /// ordered as MoveDirection is: right gives WalkDown + 1.
    /// </summary>
    public static ActorAction GetMoveType(Vector2 direction, bool isDash) =>
        (isDash ? ActorAction.DashDown : ActorAction.WalkDown) + (int)ActorMove.DirectionOf(direction);

    public void UpdateMovement(Vector2 direction, float speed, bool isDash)
    {
        if (direction.Length() <= NO_LENGTH)
        {
            TriggerAnimation(ActorAction.Idle, speed);
            actorMove.Dir = Vector3.Zero;
            return;
        }
        TriggerAnimation(GetMoveType(direction, isDash), speed);
        // The switch binds tighter than the product, and the length of the input is dropped: (0.3,
        // 0.1) gives (0.8, 0, 0).
        actorMove.Dir =
            MOVING_DISTANCE
            * ActorMove.DirectionOf(direction) switch
            {
                ActorMove.MoveDirection.Down => -Vector3.UnitY,
                ActorMove.MoveDirection.Right => Vector3.UnitX,
                ActorMove.MoveDirection.Up => Vector3.UnitY,
                _ => -Vector3.UnitX,
            };
    }

    public void TriggerAnimation(ActorAction type, float speed)
    {
        if (type == currentMoveType)
            return;
        currentMoveType = type;
        actor.Play(type, "", null);
    }

    /// <summary>
    /// Changes only the record and plays nothing, so the next walk action starts even if it equals
    /// the last one.
    /// </summary>
    public void SetIdleState() => currentMoveType = ActorAction.Idle;
}
