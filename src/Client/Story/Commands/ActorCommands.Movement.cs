using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Walking, turning and jumping.</summary>
partial class CommandActor
{
    public class WalkArgument : FigureArgument
    {
        [Description("Points to pass; the way to each goes up or down first, then aside.")]
        public (float, float)[]? sequence;
        public float speed = 2;
        public bool dash;
    }

    [ArgumentOrder("target sequence x y speed dash wait onEndDirection")]
    public sealed class MoveArgument : WalkArgument
    {
        public float x;
        public float y;
        public bool wait;
        public StopDirection onEndDirection = StopDirection.Down;
    }

    public sealed class LoopArgument : WalkArgument
    {
        public float waitTime = 0.2f;
    }

    public sealed class DirectionArgument : FigureArgument
    {
        [IsRequired]
        public StopDirection direction = StopDirection.Down;
    }

    public sealed class JumpArgument : FigureArgument
    {
        public float duration = 0.8f;

        [IsRequired]
        public float topX,
            topY,
            targetX,
            targetY;
        public bool wait;
        public StopDirection onEndDirection = StopDirection.Down;
    }

    /// <summary>An inactive or destroyed actor never finishes its action, so nothing may wait for it.</summary>
    static bool CanAct(Component figure) => figure.IsAlive() && figure.GameObject.IsActive;

    /// <summary>Stops an earlier walk first.</summary>
    static ActorMoveController ReadyToWalk(WalkArgument a)
    {
        if (a.speed <= 0)
            throw new CommandParseArgumentException($"[InvalidArgument] \"{a.speed}\" is no speed");
        var controller = a.Controller;
        controller.StopMove();
        controller.IsDash = a.dash;
        return controller;
    }

    [CommandManifest("actor.move")]
    public sealed class Move : CommandBase<MoveArgument>
    {
        public override void Execute(MoveArgument a)
        {
            var controller = ReadyToWalk(a);
            controller.SetAutoConvertPositionZ();
            if (a.sequence != null)
                controller.StartSequentialAutoMove(a.sequence, a.speed, Arrive, 0);
            else
                controller.StartAutoMove(a.x, a.y, a.speed, Arrive);
            State.LockWhile(() => a.wait && CanAct(controller) && controller.IsMove);

            void Arrive(ActorMoveController _)
            {
                controller.IsDash = false;
                controller.ChangeDirection(a.onEndDirection, null);
            }
        }
    }

    [CommandManifest("actor.movewait")]
    public sealed class MoveWait : CommandBase<FigureArgument>
    {
        public override void Execute(FigureArgument a)
        {
            var controller = a.Controller;
            State.LockWhile(() => CanAct(controller) && controller.IsMove && !controller.IsLoop);
        }
    }

    [CommandManifest("actor.moveLoop", "Goes round until \"actor.moveLoopStop\".")]
    public sealed class MoveLoop : CommandBase<LoopArgument>
    {
        public override void Execute(LoopArgument a)
        {
            Within(2, int.MaxValue, a.sequence?.Length ?? 0);
            ReadyToWalk(a).StartLoopAutoMove(a.sequence!, a.speed, a.waitTime);
        }
    }

    [CommandManifest("actor.moveLoopStop")]
    public sealed class MoveLoopStop : CommandBase<DirectionArgument>
    {
        public override void Execute(DirectionArgument a)
        {
            a.Controller.StopMove();
            a.Controller.ChangeDirection(a.direction, null);
        }
    }

    [CommandManifest("actor.direction")]
    public sealed class Direction : CommandBase<DirectionArgument>
    {
        public override void Execute(DirectionArgument a) => a.Controller.ChangeDirection(a.direction, null);
    }

    [CommandManifest("actor.jump", "Leaps through a highest point to a place.")]
    public sealed class Jump : CommandBase<JumpArgument>
    {
        public override void Execute(JumpArgument a)
        {
            var (root, controller, shadow) = (a.Object.Transform, a.Controller, a.Part<ActorShadow>());
            float bottom = a.Actor.GetPositionAddOffset(Anchor.Type.Bottom, false, false).Y - root.Position.Y;
            controller.TriggerAnimation(a.targetX > root.LocalPosition.X ? ActorAction.JumpRight : ActorAction.JumpLeft, 0);
            shadow.EnableShadow(false);
            var leap = root.MoveThrough([new Vector3(a.topX, a.topY, 0), new Vector3(a.targetX, a.targetY, 0)], a.duration);
            Await(leap.OnUpdated(Sort).OnCompleted(Land), a.wait);

            void Sort() =>
                root.LocalPosition = root.LocalPosition with
                {
                    Z = BackgroundObjectUtil.ConvertObjectPositionZ(root.LocalPosition.Y + bottom),
                };

            void Land()
            {
                controller.TriggerAnimation(ActorAction.None, 0);
                shadow.EnableShadow(true);
                controller.ChangeDirection(a.onEndDirection, null);
            }
        }
    }
}
