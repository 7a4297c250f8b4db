/*
 * Runs the overlays of the screen: sliding bars, colour fades, thumbnail icons, the play buttons
 * and film noise. The commands pass their arguments on to the parts held by Ui, to the fade layer
 * of Graphics or to a ScreenIcon found by name. Where a tween comes back, Await decides by the
 * wait flag whether the script stops for it. The fade layer keeps its state between commands:
 * inFade.color switches it on and it stays on until inFade.off.
 */
namespace Orvane.Storyloom.Command;

/// <summary>Slides an upper and a lower bar together.</summary>
public abstract class FrameSlide(bool isCinema, bool isIn) : CommandBase<FrameSlide.Argument>
{
    public sealed class Argument
    {
        public bool wait;
        public float duration = 1.5f;
    }

    public override void Execute(Argument a)
    {
        Slide(isCinema ? Ui.CinemaFrameTop : Ui.FrameTop);
        // The bars get the same duration, so waiting for the lower one covers the upper one as
        // well. The first call must stay even though its tween is dropped, because it starts the
        // upper bar.
        Await(Slide(isCinema ? Ui.CinemaFrameBottom : Ui.FrameBottom), a.wait);

        Tween Slide(Storyloom.Frame bar) => isIn ? bar.Show(a.duration) : bar.Hide(a.duration);
    }
}

public static class Frame
{
    [CommandManifest("frame.in")]
    public sealed class In() : FrameSlide(isCinema: false, isIn: true);

    [CommandManifest("frame.out")]
    public sealed class Out() : FrameSlide(isCinema: false, isIn: false);
}

public static class CinemaFrame
{
    [CommandManifest("cinemaFrame.in")]
    public sealed class In() : FrameSlide(isCinema: true, isIn: true);

    [CommandManifest("cinemaFrame.out")]
    public sealed class Out() : FrameSlide(isCinema: true, isIn: false);
}

public static class CommandFade
{
    public sealed class Argument
    {
        public Color start = Color.Black;
        public Color end = Color.Clear;
        public float duration = 1;
        public bool wait;
    }

    [CommandManifest("fade.color", "Fades a sheet that lies over everything.")]
    public sealed class FadeColor : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            // Fade is told only the end colour, so the start must be set first. The wait flag goes
            // to FadeManager too, which is why no Await follows here.
            Ui.FadeManager.SetColor(a.start);
            Ui.FadeManager.Fade(a.duration, a.end, a.wait);
        }
    }

    [CommandManifest("inFade.color", "Fades a sheet that lies over the world and below pictures and windows.")]
    public sealed class InFadeColor : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            var sheet = Graphics.FadeLayer;
            // A tween still running from an earlier line would go on writing its own colours over
            // the new fade, so it is ended before the start colour is set.
            sheet.KillTweens();
            // An earlier inFade.off may have left the layer inactive, and a fade on it would not
            // be seen.
            sheet.GameObject.SetActive(true);
            sheet.Color = a.start;
            Await(sheet.ColorTo(a.end, a.duration), a.wait);
        }
    }

    [CommandManifest("inFade.off")]
    public sealed class InFadeOff : CommandBase
    {
        public override void Execute() => Graphics.FadeLayer.GameObject.SetActive(false);
    }
}

/// <summary>For an object that "prefab.ui.create" has made from a template with a ScreenIcon.</summary>
public static class CommandScreenIcon
{
    public class IconArgument
    {
        [IsRequired]
        public string name = "";

        /// <summary>
        /// Looks the icon up anew at each access. Because the field is called "name",
        /// TargetArgumentRegistry also records it as the target of later lines that name none.
        /// </summary>
        public ScreenIcon Icon => CommandUtil.Find<ScreenIcon>(name);
    }

    public class SetupArgument : IconArgument
    {
        [IsRequired]
        public int masterId;

        /// <summary>
        /// Goes from the id to the character's row and from there to the thumbnail, at each access.
        /// </summary>
        public Sprite Face => CommandUtil.LoadThumbnail(CommandUtil.Character(masterId));
    }

    public sealed class ChangeArgument : SetupArgument
    {
        public float duration = 1;
    }

    public sealed class NoiseArgument : IconArgument
    {
        [IsRequired]
        public bool isNoise = true;

        [IsRequired]
        public float time;
    }

    [CommandManifest("screenIcon.setup")]
    public sealed class Setup : CommandBase<SetupArgument>
    {
        public override void Execute(SetupArgument a)
        {
            // The picture is set before the icon is switched on, so the icon does not appear with
            // the one from its template.
            a.Icon.SetImage(a.Face);
            a.Icon.GameObject.SetActive(true);
        }
    }

    [CommandManifest("screenIcon.change")]
    public sealed class Change : CommandBase<ChangeArgument>
    {
        /// <summary>
        /// Does not switch the icon on, so "screenIcon.setup" has to come first for the change to
        /// be seen.
        /// </summary>
        public override void Execute(ChangeArgument a) => a.Icon.ChangeImage(a.Face, a.duration);
    }

    [CommandManifest("screenIcon.noise")]
    public sealed class Noise : CommandBase<NoiseArgument>
    {
        public override void Execute(NoiseArgument a) => a.Icon.Noise(a.isNoise, a.time);
    }
}

public static class DotUI
{
    public sealed class Argument
    {
        public bool isVisible = true;
    }

    [CommandManifest("dotui.visible", "Shows the auto, fast and skip buttons. The tutorial never has them.")]
    public sealed class Visible : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            // In a tutorial the line does nothing for either value of isVisible.
            if (!Story.IsTutorial)
                Ui.DotUIButton.SetActive(a.isVisible);
        }
    }
}

public static class FilmNoise
{
    public sealed class Argument
    {
        [IsRequired]
        public bool visible;
    }

    [CommandManifest("filmNoise")]
    public sealed class Visible : CommandBase<Argument>
    {
        public override void Execute(Argument a) => Ui.FilmNoise.SetActive(a.visible);
    }
}
