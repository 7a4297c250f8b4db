/*
 * Changes stage objects at once, with no tween and no wait. A command's Execute takes the argument
 * read from a script line, finds the object by name through CommandUtil and writes to it or to its
 * Transform. On and Off share the body of Switch and differ only in the value they pass to its
 * constructor. The new values replace the old ones instead of adding to them, so repeating a line
 * changes nothing more.
 */
using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Shows or hides any object of the stage.</summary>
public abstract class Switch(bool isOn) : CommandBase<TargetArgument>
{
    public override void Execute(TargetArgument a) => a.Object.SetActive(isOn);
}

public static class CommandGameObject
{
    /// <summary>
    /// Neither field is called "name" or "target", so TargetArgumentRegistry neither fills them in
    /// nor remembers them. Both must stand in the line.
    /// </summary>
    public sealed class ParentArgument
    {
        [IsRequired]
        public string child = "";

        [IsRequired]
        public string parent = "";
    }

    public sealed class IndexArgument : TargetArgument
    {
        [Description("0 is drawn first.")]
        public int index;
    }

    [CommandManifest("gameObject.on")]
    public sealed class On() : Switch(true);

    [CommandManifest("gameObject.off")]
    public sealed class Off() : Switch(false);

    [CommandManifest("gameObject.destroy")]
    public sealed class Clear : CommandBase<TargetArgument>
    {
        public override void Execute(TargetArgument a) => a.Object.Destroy();
    }

    [CommandManifest("gameObject.parent", "The child stays where it is seen.")]
    public sealed class Parent : CommandBase<ParentArgument>
    {
        public override void Execute(ParentArgument a) => CommandUtil.Find(a.child).SetParent(CommandUtil.Find(a.parent));
    }

    [CommandManifest("gameObject.setSiblingIndex")]
    public sealed class SetSiblingIndex : CommandBase<IndexArgument>
    {
        public override void Execute(IndexArgument a) => a.Object.Transform.SiblingIndex = a.index;
    }
}

public static class CommandTransform
{
    /// <summary>
    /// The numeric values count, because Flip multiplies them by 180. Front must stay 0 and Back 1.
    /// </summary>
    public enum FACE
    {
        Front,
        Back,
    }

    public sealed class ScaleArgument : TargetArgument
    {
        [IsRequired]
        public float scale = 1;
    }

    public sealed class PositionArgument : TargetArgument
    {
        [IsRequired]
        public float x = 1;

        [IsRequired]
        public float y = 1;
    }

    public sealed class FlipArgument : TargetArgument
    {
        public FACE face = FACE.Back;
    }

    public sealed class RectArgument : TargetArgument
    {
        [Description("Without effect.")]
        public string anchor = "top";
    }

    [CommandManifest("transform.scale")]
    public sealed class Scale : CommandBase<ScaleArgument>
    {
        /// <summary>
        /// Depth stays at 1, so scale=2 gives (2, 2, 1), whatever the scale was before.
        /// </summary>
        public override void Execute(ScaleArgument a) => a.Object.Transform.LocalScale = new Vector3(a.scale, a.scale, 1);
    }

    [CommandManifest("transform.position")]
    public sealed class Position : CommandBase<PositionArgument>
    {
        public override void Execute(PositionArgument a) => CommandUtil.Place(a.Object.Transform, a.x, a.y);
    }

    [CommandManifest("transform.flip")]
    public sealed class Flip : CommandBase<FlipArgument>
    {
        /// <summary>
        /// Back gives 1 * 180 = 180 degrees about the vertical axis and Front gives 0. The angles
        /// are absolute, so a second "Back" does not turn the object round again, and any tilt
        /// about X or Z is cleared.
        /// </summary>
        public override void Execute(FlipArgument a) => a.Object.Transform.WorldAngles = new Vector3(0, (int)a.face * 180, 0);
    }

    [CommandManifest("transform.rect", "Hangs a picture or text by its upper right corner to the upper left one of its parent.")]
    public sealed class Rect : CommandBase<RectArgument>
    {
        public override void Execute(RectArgument a)
        {
            var rect = CommandUtil.Find<RectTransform>(a.target);
            // Both anchors at (0, 1) pin the upper left corner of the parent to one point; the
            // pivot (1, 1) then puts the picture's own upper right corner there.
            rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
            rect.Pivot = Vector2.One;
        }
    }
}
