/*
 * Two groups of script commands: CommandCamera moves, zooms, colours and shakes the camera, and
 * CommandCameraEffect passes effects for the whole picture to the CameraManager. Their argument
 * classes build on each other to share fields such as duration. Commands with a wait argument hold
 * the script until their tween or timed change is over; the others let it go on at once.
 */
namespace Orvane.Storyloom.Command;

/// <summary>The camera that sees the world. Windows and pictures keep their places on the screen.</summary>
public static class CommandCamera
{
    /// <summary>
    /// Looked up anew at each use, and a main camera must exist by then.
    /// </summary>
    static Camera Main => Camera.Main!;

    /// <summary>
    /// MoveArgument adds its fields after these. Base fields come first anyway, so the usage reads
    /// x, y, duration, ease, wait without an ArgumentOrder.
    /// </summary>
    public class PositionArgument
    {
        public float x;
        public float y;
    }

    public sealed class MoveArgument : PositionArgument
    {
        public float duration;
        public Ease ease = Ease.OutQuint;
        public bool wait;
    }

    public class ZoomOffArgument
    {
        public float duration;
        public bool wait;
        public Ease ease = Ease.Linear;
    }

    /// <summary>
    /// Without this, the usage would list size last, after the base fields. It must name each
    /// field, base ones included: a missing name gets index -1 and sorts to the front. Arguments
    /// are found by name, so the order doesn't change how a line is read.
    /// </summary>
    [ArgumentOrder("size duration wait ease")]
    public sealed class ZoomArgument : ZoomOffArgument
    {
        [Description("Half of the height that is seen; 12 at most.")]
        public float size = SystemDefine.STANDARD_ORTHO_SIZE;
    }

    public sealed class ColorArgument
    {
        /// <summary>
        /// Written with its namespace, because plain Color means the nested command class here.
        /// </summary>
        public Engine.Color color = Engine.Color.White;
        public float duration;
        public bool wait;
    }

    public sealed class ShakeArgument
    {
        /// <summary>
        /// With the default of -1, a bare "camera.shake.start" shakes until it is stopped.
        /// </summary>
        [Description("Below 0 it goes on until \"camera.shake.stop\".")]
        public float duration = -1;
        public float strength = 0.5f;
        public int vibrato = 20;
        public float randomness = 90;
        public bool fade;
    }

    [CommandManifest("camera.position")]
    public sealed class Position : CommandBase<PositionArgument>
    {
        /// <summary>
        /// Both cameras get the same x and y, and Place leaves each at its own depth.
        /// </summary>
        public override void Execute(PositionArgument a)
        {
            CommandUtil.Place(Main.Transform, a.x, a.y);
            CommandUtil.Place(CameraUtil.UICamera!.Transform, a.x, a.y);
        }
    }

    [CommandManifest("camera.move")]
    public sealed class Move : CommandBase<MoveArgument>
    {
        /// <summary>
        /// The target takes Z from the present position, so the move stays in the plane of the
        /// camera.
        /// </summary>
        public override void Execute(MoveArgument a) =>
            Await(CameraUtil.Move(Main.Transform.LocalPosition with { X = a.x, Y = a.y }, a.duration, a.ease), a.wait);
    }

    [CommandManifest("camera.zoom")]
    public sealed class Zoom : CommandBase<ZoomArgument>
    {
        public override void Execute(ZoomArgument a) => Await(CameraUtil.Zoom(a.size, a.duration, a.ease), a.wait);
    }

    [CommandManifest("camera.zoom.off")]
    public sealed class ZoomOff : CommandBase<ZoomOffArgument>
    {
        /// <summary>
        /// Asks for the default size when the command runs, so the script needs no number to undo a
        /// zoom.
        /// </summary>
        public override void Execute(ZoomOffArgument a) =>
            Await(CameraUtil.Zoom(CameraUtil.GetDefaultOrthographicSize(), a.duration, a.ease), a.wait);
    }

    [CommandManifest("camera.color", "What is seen where there is no background.")]
    public sealed class Color : CommandBase<ColorArgument>
    {
        sealed class Listener : TimedChange;

        public override void Execute(ColorArgument a)
        {
            // Held in a local, so that each step of a timed change colours the camera it began
            // with.
            var camera = Main;
            var from = camera.Background;
            // A timed change blends from the present colour and ends here; what follows is for a
            // change at once.
            if (a.duration != 0)
            {
                TimedChange.Start<Listener>(camera.GameObject, a.duration, a.wait, share =>
                    camera.Background = Engine.Color.Lerp(from, a.color, share)
                );
                return;
            }
            // Must come before the colour is set, or a timed change still running could overwrite
            // it at its next step.
            TimedChange.Stop<Listener>(camera.GameObject);
            camera.Background = a.color;
            // A fully transparent colour, alpha 0, means that nothing is cleared; any other alpha,
            // even 0.1, clears to the colour.
            camera.Clear = a.color.A == 0 ? ClearMode.Nothing : ClearMode.Color;
        }
    }

    [CommandManifest("camera.shake.start")]
    public sealed class ShakeStart : CommandBase<ShakeArgument>
    {
        public override void Execute(ShakeArgument a) => Cameras.StartShake(a.duration, a.strength, a.vibrato, a.randomness, a.fade);
    }

    [CommandManifest("camera.shake.stop")]
    public sealed class ShakeStop : CommandBase
    {
        public override void Execute() => Cameras.StopShake();
    }
}

/// <summary>Effects on the whole picture. Each replaces the one before.</summary>
public static class CommandCameraEffect
{
    /// <summary>
    /// Base of the effects that come or go over time. It has no wait, so a script that should pause
    /// for an effect needs a command of its own for that.
    /// </summary>
    public class FadeArgument
    {
        public float duration;

        [Description("The effect goes instead of coming.")]
        public bool isReverse;
    }

    [ArgumentOrder("type duration isReverse")]
    public sealed class ColorArgument : FadeArgument
    {
        public CameraManager.ColorType type = CameraManager.ColorType.Red;
    }

    [ArgumentOrder("blur bloom duration isReverse")]
    public sealed class BlurBloomArgument : FadeArgument
    {
        public float blur;
        public float bloom = 1;
    }

    [ArgumentOrder("factor duration isReverse")]
    public sealed class MosaicArgument : FadeArgument
    {
        [Description("1 to 32.")]
        public float factor;
    }

    /// <summary>
    /// The centre is in pixels and starts in the middle of the screen as it is when the line is
    /// parsed: 1920 by 1080 gives 960 and 540. Dividing by 2f keeps halves, so a width of 1281
    /// gives 640.5.
    /// </summary>
    public class CenterArgument : FadeArgument
    {
        public float centerX = Screen.Width / 2f;
        public float centerY = Screen.Height / 2f;
    }

    /// <summary>
    /// Two base classes stand above this one. Left to itself, the usage would read duration,
    /// isReverse, centerX, centerY, factor.
    /// </summary>
    [ArgumentOrder("factor duration centerX centerY isReverse")]
    public sealed class RadialBlurArgument : CenterArgument
    {
        [Description("0.1 at most.")]
        public float factor;
    }

    [ArgumentOrder("duration centerX centerY toRadius target isReverse")]
    public sealed class PinholeArgument : CenterArgument
    {
        public float toRadius;

        [Description("The hole follows it; it must exist.")]
        public string target = "";
    }

    [CommandManifest("cameraEffect.off")]
    public sealed class Off : CommandBase
    {
        public override void Execute() => Cameras.SetImageEffectsDisabled();
    }

    [CommandManifest("cameraEffect.color")]
    public sealed class Color : CommandBase<ColorArgument>
    {
        public override void Execute(ColorArgument a) => Cameras.SetColorEffect(a.type, a.duration, a.isReverse);
    }

    [CommandManifest("cameraEffect.blurbloom")]
    public sealed class BlurBloom : CommandBase<BlurBloomArgument>
    {
        public override void Execute(BlurBloomArgument a) => Cameras.SetBlurBloom(a.blur, a.bloom, a.duration, a.isReverse);
    }

    [CommandManifest("cameraEffect.radialblur")]
    public sealed class RadialBlur : CommandBase<RadialBlurArgument>
    {
        public override void Execute(RadialBlurArgument a) =>
            Cameras.SetRadialBlur(a.factor, new(a.centerX, a.centerY), a.duration, a.isReverse);
    }

    [CommandManifest("cameraEffect.mosaic")]
    public sealed class Mosaic : CommandBase<MosaicArgument>
    {
        public override void Execute(MosaicArgument a) => Cameras.SetMosaic(a.factor, a.duration, a.isReverse);
    }

    [CommandManifest("cameraEffect.pinhole")]
    public sealed class Pinhole : CommandBase<PinholeArgument>
    {
        /// <summary>
        /// The hole is set up around the centre first and then tied to the object. Find also sees
        /// inactive objects, and throws if none has the name.
        /// </summary>
        public override void Execute(PinholeArgument a)
        {
            Cameras.SetPinhole(new(a.centerX, a.centerY), a.toRadius, a.duration, a.isReverse);
            Cameras.SetPinholeTarget(CommandUtil.Find(a.target), 0);
        }
    }

    [CommandManifest("cameraEffect.water")]
    public sealed class Water : CommandBase
    {
        public override void Execute() => Cameras.SetWater();
    }
}
