/*
 * Moves actors through the ActorMoveController above them and checks their path, frames and
 * arrival, then checks how a direction becomes a walking action.
 */
using System.Numerics;

namespace Orvane.Tests.Actor;

public sealed class MovementTests : ActorStage
{
    [Fact]
    public void One_walks_up_or_down_first_then_aside_and_stands_there()
    {
        var actor = Person();
        var mover = actor.GetInParents<ActorMoveController>()!;
        int arrived = 0;
        mover.StartAutoMove(1, 1, 1.5f, _ => arrived++);
        Stage.Frames(5);
        // Frames 6 to 8 are the walk upwards, so the vertical part comes first.
        Assert.Contains(FrameOf(actor), new[] { "6", "7", "8" });
        Stage.Advance(0.9f);
        Assert.True(mover.Transform.LocalPosition.X > 0 && FrameOf(actor) is "3" or "4" or "5");
        Stage.Advance(2);
        // The arrival is told once, and frame 4, the middle one of the sideways walk, stays as the
        // standing pose.
        Assert.Equal((1, new Vector3(1, 1, 0), false, "4"), (arrived, mover.Transform.LocalPosition, mover.IsMove, FrameOf(actor)));
        // Walking right uses the frames of the walk to the left, mirrored by a negative X scale.
        Assert.True(actor.Transform.LocalScale.X < 0);
    }

    [Fact]
    public void A_round_ends_when_it_is_switched_off()
    {
        var mover = Person().GetInParents<ActorMoveController>()!;
        mover.StartLoopAutoMove([(0.3f, 0), (0, 0)], 2, 0.1f);
        Stage.Advance(2);
        Assert.True(mover.IsMove);
        mover.IsLoop = false;
        Stage.Frames(2);
        // The place is noted two frames after the loop is switched off; half a second later the
        // actor must still be there.
        var place = mover.Transform.LocalPosition;
        Stage.Advance(0.5f);
        Assert.Equal((false, place), (mover.IsMove, mover.Transform.LocalPosition));
    }

    [Theory]
    [InlineData(0, -1, ActorAction.WalkDown)]
    [InlineData(1, 0.5f, ActorAction.WalkRight)]
    [InlineData(0.2f, 1, ActorAction.WalkUp)]
    [InlineData(-3, 1, ActorAction.WalkLeft)]
    public void The_nearest_direction_is_shown(float x, float y, ActorAction action)
    {
        Assert.Equal(action, BaseController.GetMoveType(new Vector2(x, y), false));
        // The longer axis decides, so (1, 0.5) is right and (0.2, 1) is up. With the flag set the
        // result lies four places further in ActorAction, so the order of that enum matters.
        Assert.Equal(action + 4, BaseController.GetMoveType(new Vector2(x, y), true));
    }
}
