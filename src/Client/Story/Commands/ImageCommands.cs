/*
 * Commands that put pictures and templates on the canvas and change them later. Image and style
 * commands create through CommandImage.Make, which copies a template, gives it sprite, colour and
 * size, hangs it on the canvas and shows or hides it. The name given at creation is how later
 * commands reach the object. Pictures from a bundle need that bundle loaded beforehand.
 */
using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Argument of a command that creates an object from a file.</summary>
public class SourceArgument : CreateArgument
{
    [Description("Empty for what is built into the game.")]
    public string asset = "";

    [IsRequired]
    public string file = "";

    /// <summary>
    /// A property, so it doesn't count as an argument: only public fields do. Each read loads
    /// through CommandUtil, which throws if the bundle isn't loaded or lacks the file.
    /// </summary>
    public Sprite Sprite => CommandUtil.Load<Sprite>(asset, file);
}

public class TintArgument : TargetArgument
{
    public Color color = Color.White;
    public float duration;
    public bool wait;
}

/// <summary>Pictures on the canvas, before the world and behind the windows.</summary>
public static class CommandImage
{
    /// <summary>
    /// The template is built in code and goes by the path in the attribute, the same one that Make
    /// asks for by default.
    /// </summary>
    [Template(StoryloomConstant.SPRITE_PATH)]
    static GameObject Picture() => GameObject.Ui("Image").Add<Image>().GameObject;

    [Template(StoryloomConstant.MASK_PATH)]
    static GameObject Cutout()
    {
        // Built on Picture, so that Make finds an Image here as well. IsShown is off because the
        // picture only cuts out its children and isn't to be seen itself.
        var cutout = Picture().Add<SpriteCutout>();
        cutout.IsShown = false;
        return cutout.GameObject;
    }

    /// <summary>In the middle of the screen, at the picture's own size.</summary>
    internal static Image Make(
        string name,
        Sprite? sprite,
        Engine.Color color,
        bool isShown,
        string template = StoryloomConstant.SPRITE_PATH
    )
    {
        var image = CommandUtil.Create("", template, name).Need<Image>();
        (image.Sprite, image.Color) = (sprite, color);
        // Takes the size from the sprite, which therefore has to be set first. A caller that wants
        // another size must set it after Make returns.
        image.SetNativeSize();
        StoryloomEngine.Running.GraphicManager.SetParentToCanvas(image.GameObject, false);
        // A hidden picture can still be found by its name, as CommandUtil.Find looks at inactive
        // objects too.
        image.GameObject.SetActive(isShown);
        return image;
    }

    public sealed class PictureArgument : SourceArgument
    {
        /// <summary>
        /// Written with its namespace, because plain Color means the nested command class here.
        /// </summary>
        public Engine.Color color = Engine.Color.White;
    }

    public sealed class ChangeArgument : TargetArgument
    {
        public string asset = "";

        [IsRequired]
        public string file = "";
    }

    public sealed class EmptyArgument : CreateArgument
    {
        [IsRequired]
        public float w;

        [IsRequired]
        public float h;
        public Engine.Color color = Engine.Color.White;
    }

    /// <summary>
    /// Shared by "image.color" and "style.color". CommandManifest isn't inherited, so each subclass
    /// carries its own name, and this class is no command itself.
    /// </summary>
    public abstract class Tinting : CommandBase<TintArgument>
    {
        /// <summary>
        /// One type for both subclasses, so their changes count as the same kind on a picture.
        /// </summary>
        sealed class Listener : TimedChange;

        public override void Execute(TintArgument a) => TimedChange.Tint<Listener>(a.Part<Graphic>(), a.color, a.duration, a.wait);
    }

    [CommandManifest("image.create", "Hidden until it is switched on.")]
    public sealed class Create : CommandBase<PictureArgument>
    {
        public override void Execute(PictureArgument a) => Make(a.name, a.Sprite, a.color, isShown: false);
    }

    [CommandManifest("image.change", "Keeps the size.")]
    public sealed class Change : CommandBase<ChangeArgument>
    {
        /// <summary>
        /// The area isn't fitted again: a 400 by 400 picture put into a 200 by 100 image is drawn
        /// at 200 by 100.
        /// </summary>
        public override void Execute(ChangeArgument a) => a.Part<Image>().Sprite = CommandUtil.Load<Sprite>(a.asset, a.file);
    }

    [CommandManifest("image.empty", "A plain area of colour.")]
    public sealed class Empty : CommandBase<EmptyArgument>
    {
        /// <summary>
        /// There is no sprite to take a size from, so w and h are set last, over what SetNativeSize
        /// left.
        /// </summary>
        public override void Execute(EmptyArgument a) => Make(a.name, null, a.color, isShown: true).Rect.SizeDelta = new Vector2(a.w, a.h);
    }

    [CommandManifest("image.mask", "Its children are seen only where the picture is opaque.")]
    public sealed class Mask : CommandBase<SourceArgument>
    {
        /// <summary>
        /// Shown at once, because children of an inactive object would stay hidden with it.
        /// </summary>
        public override void Execute(SourceArgument a) =>
            Make(a.name, a.Sprite, Engine.Color.White, isShown: true, StoryloomConstant.MASK_PATH);
    }

    [CommandManifest("image.color")]
    public sealed class Color : Tinting;
}

/// <summary>The large picture of a character.</summary>
public static class CommandStyle
{
    public sealed class Argument : CreateArgument
    {
        [IsRequired]
        public int masterId;
        public Engine.Color color = Engine.Color.White;
    }

    [CommandManifest("style.create", "Hidden until it is switched on.")]
    public sealed class Create : CommandBase<Argument>
    {
        /// <summary>
        /// Goes from the character's row to its style_id, which names both bundle and file.
        /// "asset.loadStyle" with the same id requests that bundle.
        /// </summary>
        public override void Execute(Argument a)
        {
            int style = CommandUtil.Character(a.masterId).style_id;
            var picture = CommandUtil.Load<Sprite>(CommandUtil.GetStyleAssetName(style), CommandUtil.GetStyleFileName(style));
            CommandImage.Make(a.name, picture, a.color, isShown: false);
        }
    }

    [CommandManifest("style.color")]
    public sealed class Color : CommandImage.Tinting;
}

public static class CommandPrefab
{
    /// <summary>Argument of a command that copies a template to a place.</summary>
    public class Argument : CreateArgument
    {
        [IsRequired]
        public string asset = "";

        [IsRequired]
        public string file = "";
        public float x;
        public float y;
    }

    public static class UI
    {
        [CommandManifest("prefab.ui.create", "Copies a template onto the canvas, hidden until it is switched on.")]
        public sealed class Create : CommandBase<Argument>
        {
            public override void Execute(Argument a)
            {
                var made = CommandUtil.Create(a.asset, a.file, a.name);
                Graphics.SetParentToCanvas(made, false);
                made.SetActive(false);
                // Set after the parent, because a local position is measured from it: x and y
                // count from the canvas, at depth 0.
                made.Transform.LocalPosition = new Vector3(a.x, a.y, 0);
            }
        }
    }
}
