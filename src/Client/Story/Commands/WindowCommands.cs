/*
 * Script commands that show, hide and fill the story's windows, and one that puts bare words on
 * the stage. The verbs shared by the two message windows are abstract classes nested in a generic
 * base, which finds its window through the type parameter; a family closes that generic over
 * itself and gives each verb a sealed subclass with a script name. Commands looks such a class up
 * by name and creates a new instance for each line run, so a command can keep nothing from one
 * line to the next. The item window takes a picture and timed changes, and stands outside this
 * scheme.
 */
using Orvane.UI;

namespace Orvane.Storyloom.Command;

/// <summary>Says which window a family of commands works on.</summary>
public interface IWindowFamily
{
    /// <summary>
    /// Static abstract, so that the shared verbs can ask a family for its window by type alone,
    /// without an instance.
    /// </summary>
    static abstract StoryWindow Of(UIManager ui);
}

/// <summary>The commands that all windows have in common. Each family gives them its names.</summary>
public abstract class WindowCommands<TFamily>
    where TFamily : IWindowFamily
{
    /// <summary>
    /// Looked up anew at each use, so a command works on the window of the engine that is running
    /// at that moment.
    /// </summary>
    protected static StoryWindow Window => TFamily.Of(StoryloomEngine.Running.UIManager);

    public sealed class TextArgument
    {
        [IsRequired]
        public string text = "";

        [Description("Seconds for each letter.")]
        public float speed = TypeWriter.TEXT_TIME;
        public bool typeWriter = true;
    }

    public sealed class NameArgument
    {
        [IsRequired]
        public string name = "";
    }

    public sealed class CanvasArgument
    {
        [IsRequired, Description("Whether camera effects alter the window.")]
        public bool isEffected = true;
    }

    public abstract class Opening : CommandBase
    {
        public override void Execute() => Window.Open();
    }

    public abstract class Closing : CommandBase
    {
        public override void Execute() => Window.Close();
    }

    public abstract class Naming : CommandBase<NameArgument>
    {
        /// <summary>
        /// SpeakerText may be null, so a family should offer this verb only for a window that has
        /// one.
        /// </summary>
        public override void Execute(NameArgument a) => Window.SpeakerText!.Value = a.name;
    }

    public abstract class Typing : CommandBase<TextArgument>
    {
        public override void Execute(TextArgument a) => Window.ShowText(a.text, a.speed, a.typeWriter);
    }

    public abstract class ChangingCanvas : CommandBase<CanvasArgument>
    {
        public override void Execute(CanvasArgument a) => Ui.ChangeUIMessageParent(Window.Transform, a.isEffected);
    }
}

/// <summary>
/// Passing itself as TFamily makes the inherited verbs resolve to ui.MessageWindow, and gives this
/// family an Opening, Closing and so on that are distinct types from the cinema family's.
/// </summary>
public sealed class CommandMessageWindow : WindowCommands<CommandMessageWindow>, IWindowFamily
{
    public static StoryWindow Of(UIManager ui) => ui.MessageWindow;

    [CommandManifest("messageWindow.on")]
    public sealed class On : Opening;

    [CommandManifest("messageWindow.off")]
    public sealed class Off : Closing;

    [CommandManifest("messageWindow.speaker")]
    public sealed class Speaker : Naming;

    [CommandManifest("messageWindow.text")]
    public sealed class Text : Typing;

    [CommandManifest("messageWindow.changeCanvas")]
    public sealed class ChangeCanvas : ChangingCanvas;
}

public sealed class CommandCinemaMessageWindow : WindowCommands<CommandCinemaMessageWindow>, IWindowFamily
{
    public static StoryWindow Of(UIManager ui) => ui.CinemaMessageWindow;

    [CommandManifest("cinemaMessageWindow.on")]
    public sealed class On : Opening;

    [CommandManifest("cinemaMessageWindow.off")]
    public sealed class Off : Closing;

    [CommandManifest("cinemaMessageWindow.speaker")]
    public sealed class Speaker : Naming;

    [CommandManifest("cinemaMessageWindow.text")]
    public sealed class Text : Typing;
}

public static class CommandItemWindow
{
    public sealed class OnArgument
    {
        [IsRequired]
        public string asset = "";

        [IsRequired]
        public string file = "";
    }

    public sealed class FadeArgument
    {
        public float duration;
        /// <summary>
        /// A line that gives only a duration fades to 1.
        /// </summary>
        public float alpha = 1;
        public bool wait;
    }

    public sealed class ScaleArgument
    {
        public float duration;
        public float scale = 1;
        public bool wait;
    }

    [CommandManifest("itemWindow.on")]
    public sealed class On : CommandBase<OnArgument>
    {
        public override void Execute(OnArgument a) => Ui.ItemWindow.On(CommandUtil.Load<Sprite>(a.asset, a.file));
    }

    [CommandManifest("itemWindow.off")]
    public sealed class Off : CommandBase
    {
        public override void Execute() => Ui.ItemWindow.Off();
    }

    [CommandManifest("itemWindow.fade")]
    public sealed class Fade : CommandBase<FadeArgument>
    {
        /// <summary>
        /// Target first, then time: both are floats, so swapping them would still compile. SetScale
        /// below keeps the same order.
        /// </summary>
        public override void Execute(FadeArgument a) => Await(Ui.ItemWindow.Fade(a.alpha, a.duration), a.wait);
    }

    [CommandManifest("itemWindow.scale")]
    public sealed class Scale : CommandBase<ScaleArgument>
    {
        public override void Execute(ScaleArgument a) => Await(Ui.ItemWindow.SetScale(a.scale, a.duration), a.wait);
    }
}

[CommandManifest("text", "Words without a window, as an object of the stage.")]
public sealed class CommandText : CommandBase<CommandText.Argument>
{
    public sealed class Argument : CreateArgument
    {
        public string text = "";
        public Color color = Color.White;
        public float x;
        public float y;
        public bool typeWriter = true;
        public float speed = TypeWriter.TEXT_TIME;
        public TextAlignment anchor = TextAlignment.UpperLeft;
    }

    public override void Execute(Argument a)
    {
        // Without a name the words themselves are passed as the name, so the text "Hello" gives
        // "Hello".
        var label = CommandUtil.Create("", StoryloomConstant.TEXT_PATH, a.name == "" ? a.text : a.name).Need<Text>();
        (label.Alignment, label.Color) = (a.anchor, a.color);
        // The parent comes first because the LocalPosition set next is relative to it.
        Graphics.SetParentToCanvas(label.GameObject, false);
        label.Transform.LocalPosition = new(a.x, a.y, 0);
        // During a skip the words appear at once and speed is unused, whatever typeWriter says.
        if (a.typeWriter && !State.Skipping)
            label.Need<TypeWriter>().StartTypeWriter(a.text, a.speed, null);
        else
            label.Need<TypeWriter>().SetText(a.text);
    }
}
