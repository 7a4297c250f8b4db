/*
 * Drives the two floating boxes and the balloon: opening, following a figure, shaking, and what
 * they inherit from WindowCommands. A family class passes itself as TFamily, and its static Of
 * tells which window of the UIManager is meant. The abstract nested commands hold the behaviour
 * once; the sealed ones inside a family only add the script name and bind it to that family's
 * window. A new box therefore needs its own family class with Of, Y and its own manifest names.
 */
namespace Orvane.Storyloom.Command;

/// <summary>What the two floating boxes and the balloon can do beside what all windows can.</summary>
public abstract class SpeechCommands<TFamily> : WindowCommands<TFamily>
    where TFamily : IWindowFamily
{
    /// <summary>
    /// The cast holds only while Of returns a SpeechWindow; any other window would throw when a
    /// command runs.
    /// </summary>
    static SpeechWindow Box => (SpeechWindow)Window;

    public sealed class ShakeArgument
    {
        /// <summary>
        /// There is no wait field, since the shaking never holds the script. With x and y left at 0
        /// the strength is zero, so a line should give at least one of them.
        /// </summary>
        public float duration = 1;
        public float x;
        public float y;
        public int vibrato = 16;
        public float randomness = 90;
        public int loopCount;
        public LoopType loopType = LoopType.Restart;
        public Ease ease = Ease.OutElastic;
    }

    public abstract class Following : CommandBase<TargetArgument>
    {
        public override void Execute(TargetArgument a) => Box.Follow(CommandUtil.Find(a.target).Transform);
    }

    public abstract class Shaking : CommandBase<ShakeArgument>
    {
        public override void Execute(ShakeArgument a)
        {
            var shake = Box.ShakePosition(a.duration, new(a.x, a.y, 0), a.vibrato, a.randomness);
            // The listener sits on the box's own object, which lets a skip reach the shake. The
            // false keeps the script running even when loopCount makes the shake endless.
            CommandTween.Helper.AddListener(Box.GameObject, shake.Looped(a.loopCount, a.loopType).Eased(a.ease), enableLock: false);
        }
    }
}

public interface IFloatingBoxFamily : IWindowFamily
{
    /// <summary>Where the box stands unless the line says.</summary>
    static abstract float Y { get; }
}

public abstract class FloatingBoxCommands<TFamily> : SpeechCommands<TFamily>
    where TFamily : IFloatingBoxFamily
{
    /// <summary>
    /// Narrower than the private Box of the base class, because the commands below open the box
    /// with a speaker, a face and a height.
    /// </summary>
    static FloatingMessageWindow Box => (FloatingMessageWindow)Window;

    public sealed class OnArgument
    {
        public string name = "";
        public string asset = "";

        /// <summary>
        /// Writing "file=" also empties the file that TargetArgumentRegistry remembers, so later
        /// lines without a file get none until one is named again.
        /// </summary>
        [Description("The face. Write \"file=\" for none, or the last file of any command is taken.")]
        public string file = "";
        /// <summary>
        /// Taken from the family, so a line without y opens the upper box at 240 and the lower one
        /// at -67.
        /// </summary>
        public float y = TFamily.Y;
    }

    public sealed class OnIdArgument
    {
        [Description("The character's own name unless given; \"empty\" for none.")]
        public string name = "";

        [IsRequired]
        public int masterId;
        public float y = TFamily.Y;
    }

    public abstract class OpeningWithFile : CommandBase<OnArgument>
    {
        /// <summary>
        /// The asset is read only when there is a file; a line with an asset alone opens the box
        /// without a face.
        /// </summary>
        public override void Execute(OnArgument a) =>
            Box.Open(a.name, a.file == "" ? null : CommandUtil.Load<Sprite>(a.asset, a.file), a.y);
    }

    public abstract class OpeningForCharacter : CommandBase<OnIdArgument>
    {
        public override void Execute(OnIdArgument a)
        {
            // Read for id 0 as well: that id only leaves out the face, while the name may still
            // come from the row.
            var row = CommandUtil.Character(a.masterId);
            // For a row named "Mira", no name shows "Mira", "empty" shows nothing and "Stranger"
            // shows "Stranger". The word "empty" is needed because a blank name already means the
            // row's own.
            string speaker = a.name switch
            {
                "" => row.name,
                "empty" => "",
                _ => a.name,
            };
            Box.Open(speaker, a.masterId == 0 ? null : CommandUtil.LoadThumbnail(row), a.y);
        }
    }
}

public static class CommandFloatingBox
{
    /// <summary>
    /// Names itself as TFamily, so the nested commands derive from FloatingBoxCommands&lt;Up&gt;
    /// and share no statics with those of Down.
    /// </summary>
    public sealed class Up : FloatingBoxCommands<Up>, IFloatingBoxFamily
    {
        public static float Y => 240;

        public static StoryWindow Of(UIManager ui) => ui.FloatingBoxUp;

        [CommandManifest("floatingbox.up.on")]
        public sealed class On : OpeningWithFile;

        [CommandManifest("floatingbox.up.onID")]
        public sealed class OnID : OpeningForCharacter;

        [CommandManifest("floatingbox.up.off")]
        public sealed class Off : Closing;

        [CommandManifest("floatingbox.up.showText")]
        public sealed class ShowText : Typing;

        [CommandManifest("floatingbox.up.follow")]
        public sealed class Follow : Following;

        [CommandManifest("floatingbox.up.shakePosition")]
        public sealed class ShakePosition : Shaking;

        [CommandManifest("floatingbox.up.changeCanvas")]
        public sealed class ChangeCanvas : ChangingCanvas;
    }

    /// <summary>
    /// The same set as Up for the lower window; a command added to one is missing in the other
    /// until it is declared there too.
    /// </summary>
    public sealed class Down : FloatingBoxCommands<Down>, IFloatingBoxFamily
    {
        public static float Y => -67;

        public static StoryWindow Of(UIManager ui) => ui.FloatingBoxDown;

        [CommandManifest("floatingbox.down.on")]
        public sealed class On : OpeningWithFile;

        [CommandManifest("floatingbox.down.onID")]
        public sealed class OnID : OpeningForCharacter;

        [CommandManifest("floatingbox.down.off")]
        public sealed class Off : Closing;

        [CommandManifest("floatingbox.down.showText")]
        public sealed class ShowText : Typing;

        [CommandManifest("floatingbox.down.follow")]
        public sealed class Follow : Following;

        [CommandManifest("floatingbox.down.shakePosition")]
        public sealed class ShakePosition : Shaking;

        [CommandManifest("floatingbox.down.changeCanvas")]
        public sealed class ChangeCanvas : ChangingCanvas;
    }
}

public sealed class CommandBalloonBox : SpeechCommands<CommandBalloonBox>, IWindowFamily
{
    public static StoryWindow Of(UIManager ui) => ui.BalloonBox;

    public sealed class OnArgument
    {
        [Description("The height on the screen; with \"follow\", also the distance from the figure.")]
        public float y = 240;
        public bool follow;
    }

    [CommandManifest("balloonbox.on")]
    public sealed class On : CommandBase<OnArgument>
    {
        public override void Execute(OnArgument a)
        {
            // Only sets the distance; which figure to follow is told by "balloonbox.follow".
            // Without the flag an offset from an earlier line is left as it was.
            if (a.follow)
                Ui.BalloonBox.SetOffsetY(a.y);
            // Height and offset are set before Open, so the balloon appears in its place and does
            // not jump there.
            Ui.BalloonBox.SetHeight(a.y);
            Ui.BalloonBox.Open();
        }
    }

    [CommandManifest("balloonbox.off")]
    public sealed class Off : Closing;

    [CommandManifest("balloonbox.showText")]
    public sealed class ShowText : Typing;

    [CommandManifest("balloonbox.follow")]
    public sealed class Follow : Following;

    [CommandManifest("balloonbox.shakePosition")]
    public sealed class ShakePosition : Shaking;

    [CommandManifest("balloonbox.changeCanvas")]
    public sealed class ChangeCanvas : ChangingCanvas;
}
