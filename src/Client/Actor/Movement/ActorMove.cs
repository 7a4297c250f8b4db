/*
 * Turns Dir, which others set, into motion at a fixed step, with a speed that eases towards
 * MaxSpeed and fades while Dir is zero.
 */
using System.Numerics;

namespace Orvane;

/// <summary>Moves an actor's root in each physics step.</summary>
public sealed class ActorMove : Component
{
    public enum MoveDirection
    {
        Down = 0,
        Right = 1,
        Up = 2,
        Left = 3,
    }

    [RuntimeOnly]
    public Vector3 Dir;
    public float MaxSpeed = 1;

    float speed;

    public bool IsMoving => Dir != Vector3.Zero;

    public MoveDirection GetMoveDirection() => DirectionOf(new Vector2(Dir.X, Dir.Y));

    /// <summary>The nearest of the four directions.</summary>
    public static MoveDirection DirectionOf(Vector2 way)
    {
        // Quarter turns counted from down: right gives 0.25 and so 1; left gives -0.25 and so -1,
        // which plus 4 becomes 3.
        float angle = MathF.Atan2(way.X, -way.Y) / MathF.Tau;
        return (MoveDirection)(((int)MathF.Round(angle * 4) + 4) % 4);
    }

    protected override void OnFixedUpdate()
    {
        float ease = MathF.Pow(2, Time.STEP);
        // At rest the speed halves each second, so a quick restart begins with what is left of it.
        speed = Dir == Vector3.Zero ? speed / ease : speed + (MaxSpeed - speed) / ease;
        Dir.Z = 0;
        if (Dir != Vector3.Zero)
            Transform.Position += Dir * speed * Time.STEP;
    }
}
