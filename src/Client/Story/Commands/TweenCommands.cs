/*
 * Moves, turns and scales objects with tweens. A command derives from Motion and gives it a
 * function that makes the bare tween; Motion finds the target, adds loops and easing, and hands
 * the result to the object's TweenSkipListener, with the wait flag as its lock. The argument
 * classes build on one another, so duration, loops, ease and wait are declared once in
 * MotionArgument. Only "tween.kill" stays outside this path, since it makes no tween.
 */
using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Movements of any object, in its parent's units. Skipping completes them.</summary>
public static class CommandTween
{
    public static class Helper
    {
        /// <summary>
        /// One listener per object takes all its tweens, so a second movement joins the first and
        /// does not replace it. The shaking of the speech windows comes through here too.
        /// </summary>
        public static void AddListener(GameObject go, Tween tween, bool enableLock) =>
            go.GetOrAdd<TweenSkipListener>().AddListener(tween, enableLock);
    }

    public class ObjectArgument
    {
        /// <summary>
        /// Not marked as required. TargetArgumentRegistry goes by the field's name, not by a base
        /// class, so the last named target is filled in here as well.
        /// </summary>
        public string target = "";
    }

    public class MotionArgument : ObjectArgument
    {
        public float duration = 1;

        [Description("-1 never ends.")]
        public int loopCount;
        public LoopType loopType = LoopType.Restart;
        public Ease ease = Ease.OutElastic;
        public bool wait;
    }

    [ArgumentOrder("target x y duration from loopCount loopType ease isUpdateZ anchor wait")]
    public sealed class MoveArgument : MotionArgument
    {
        public float x;
        public float y;
        public bool from;

        [Description("Keeps a sprite before what stands higher and behind what stands lower.")]
        public bool isUpdateZ;

        /// <summary>
        /// Any value but 0 and 1, such as the default, leaves y as it is written.
        /// </summary>
        [Description("1 keeps the distance from the top on a taller canvas, 0 from the bottom.")]
        public int anchor = -1;
    }

    [ArgumentOrder("target duration power numberJumps loopCount loopType ease wait")]
    public sealed class JumpArgument : MotionArgument
    {
        public float power = 1;
        public int numberJumps = 1;
    }

    public class VectorArgument : MotionArgument
    {
        public float x;
        public float y;
        public float z;

        public Vector3 Vector => new(x, y, z);
    }

    [ArgumentOrder("target x y z duration from loopCount loopType ease wait")]
    public sealed class GoalArgument : VectorArgument
    {
        [Description("Starts at the given values and ends at the present ones.")]
        public bool from;
    }

    [ArgumentOrder("target duration x y z vibrato elasticity loopCount loopType ease wait")]
    public sealed class PunchArgument : VectorArgument
    {
        public int vibrato = 16;
        public float elasticity = 90;
    }

    [ArgumentOrder("target duration x y z vibrato randomness loopCount loopType ease wait")]
    public sealed class ShakeArgument : VectorArgument
    {
        public int vibrato = 16;
        public float randomness = 90;
    }

    /// <summary>
    /// The function must make its tween on the Transform it is given, because Abort finds running
    /// tweens by that Transform.
    /// </summary>
    public abstract class Motion<T>(Func<Transform, T, Tween> make) : CommandBase<T>
        where T : MotionArgument, new()
    {
        public override void Execute(T a)
        {
            var target = CommandUtil.Find(a.target);
            Helper.AddListener(target, make(target.Transform, a).Looped(a.loopCount, a.loopType).Eased(a.ease), a.wait);
        }
    }

    /// <summary>
    /// The inner call has no argument, so it does not come back to this method.
    /// </summary>
    static Tween From(this Tween tween, bool from) => from ? tween.From() : tween;

    [CommandManifest("tween.move")]
    public sealed class Move() : Motion<MoveArgument>(Make)
    {
        static Tween Make(Transform t, MoveArgument a)
        {
            // Half the height that the UI canvas has beyond the object's own. With 1200 against
            // 1000 it is 100, so y=50 becomes 150 for anchor 1 and -50 for anchor 0. An object
            // under no canvas counts as 0 high, which makes it 600.
            float spare = (Ui.UICanvas.Rect.Height - (t.GetInParents<Canvas>()?.Rect.Height ?? 0)) / 2;
            float y =
                a.y
                + (
                    a.anchor == 1 ? spare
                    : a.anchor == 0 ? -spare
                    : 0
                );
            // The goal is a place and not a distance, and z keeps the value it has when the
            // command runs.
            var tween = t.MoveTo(t.LocalPosition with { X = a.x, Y = y }, a.duration).From(a.from);
            // The tween writes its own z while it moves, so the depth has to be worked out again
            // after each update.
            return a.isUpdateZ
                ? tween.OnUpdated(() => t.LocalPosition = BackgroundObjectUtil.ConvertSpriteObjectPosition(t.GameObject))
                : tween;
        }
    }

    /// <summary>
    /// The goal is the present position, read once when the command runs, so the object lands where
    /// it took off.
    /// </summary>
    [CommandManifest("tween.jump", "Hops in place.")]
    public sealed class Jump() : Motion<JumpArgument>((t, a) => t.JumpTo(t.LocalPosition, a.power, a.numberJumps, a.duration));

    [CommandManifest("tween.rotate")]
    public sealed class Rotate() : Motion<GoalArgument>((t, a) => t.SpinTo(a.Vector, a.duration).From(a.from));

    [CommandManifest("tween.scale")]
    public sealed class Scale() : Motion<GoalArgument>((t, a) => t.ScaleTo(a.Vector, a.duration).From(a.from));

    /// <summary>
    /// The punch calls take the vector before the duration and the shake calls below take it after.
    /// In both the vector is the strength, so a line without x, y and z moves nothing.
    /// </summary>
    [CommandManifest("tween.punchPosition")]
    public sealed class PunchPosition() : Motion<PunchArgument>((t, a) => t.PunchPosition(a.Vector, a.duration, a.vibrato, a.elasticity));

    [CommandManifest("tween.punchRotation")]
    public sealed class PunchRotation() : Motion<PunchArgument>((t, a) => t.PunchRotation(a.Vector, a.duration, a.vibrato, a.elasticity));

    [CommandManifest("tween.punchScale")]
    public sealed class PunchScale() : Motion<PunchArgument>((t, a) => t.PunchScale(a.Vector, a.duration, a.vibrato, a.elasticity));

    [CommandManifest("tween.shakePosition")]
    public sealed class ShakePosition() : Motion<ShakeArgument>((t, a) => t.ShakePosition(a.duration, a.Vector, a.vibrato, a.randomness));

    [CommandManifest("tween.shakeRotation")]
    public sealed class ShakeRotation() : Motion<ShakeArgument>((t, a) => t.ShakeRotation(a.duration, a.Vector, a.vibrato, a.randomness));

    [CommandManifest("tween.shakeScale")]
    public sealed class ShakeScale() : Motion<ShakeArgument>((t, a) => t.ShakeScale(a.duration, a.Vector, a.vibrato, a.randomness));

    [CommandManifest("tween.kill", "Brings all movements of the object to their ends.")]
    public sealed class Abort : CommandBase<ObjectArgument>
    {
        /// <summary>
        /// Completing puts the object at the goal of its tween, where a plain stop would leave it
        /// halfway.
        /// </summary>
        public override void Execute(ObjectArgument a) => Tweens.Kill(CommandUtil.Find(a.target).Transform, isCompleted: true);
    }
}
