using System.Numerics;
using Orvane.Content.Cast;

namespace Orvane.Content.Stories;

enum PerformerKind
{
    Figure,
    Enemy,
    Prop,
}

/// <summary>What the writer knows about a figure, an enemy or a prop on the stage.</summary>
/// <param name="Object">Its name in the script.</param>
/// <param name="Height">As it is shown, in units of the world.</param>
/// <param name="Scale">Of its object.</param>
sealed record Performer(PerformerKind Kind, string Object, float Height, float Scale)
{
    /// <summary>Where its feet are, in the world.</summary>
    public Vector2 Place { get; init; }

    /// <summary>None while it shows a pose, and after branches that left it facing different ways.</summary>
    public StopDirection? Facing { get; init; }

    public bool HasShadow { get; init; }

    /// <summary>The side that it last turned to; poses look that way.</summary>
    public bool LooksRight { get; init; }

    /// <summary>It doesn't turn to speakers: it shows a pose, or was turned by hand for the next words.</summary>
    public bool IsPosed { get; init; }
    public bool IsTurned { get; init; }

    /// <summary>What its face shows, and whether that is meant for its next words.</summary>
    public Mood Mood { get; init; }
    public bool IsMoved { get; init; }

    public bool IsSitting { get; init; }
    public bool IsCheering { get; init; }

    /// <summary>The frame with a mood that it shows; none while its last turn, pose or movement decides.</summary>
    public int? Frame { get; init; }

    /// <summary>The script has not waited for its last movement, or for its steps.</summary>
    public bool IsMoving { get; init; }
    public bool IsWalking { get; init; }

    /// <summary>Where its object stands: an enemy's origin is at its feet.</summary>
    public Vector2 Position => Kind == PerformerKind.Enemy ? Place : Middle;
    public Vector2 Middle => Place + new Vector2(0, Height / 2);
    public Vector2 Top => Place + new Vector2(0, Height);

    public StopDirection Towards(Vector2 point) =>
        (point - Place) switch
        {
            var way when MathF.Abs(way.Y) > 2 * MathF.Abs(way.X) => way.Y > 0 ? StopDirection.Up : StopDirection.Down,
            var way => way.X > 0 ? StopDirection.Right : StopDirection.Left,
        };

    public Performer Looking(StopDirection direction) =>
        this with
        {
            Facing = direction,
            IsPosed = false,
            IsSitting = false,
            IsCheering = false,
            Frame = null,
            IsWalking = false,
            LooksRight = direction == StopDirection.Right || direction != StopDirection.Left && LooksRight,
        };
}
