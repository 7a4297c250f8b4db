/*
 * Script commands for the scenery behind the stage, all working on Graphics.BackGround. Sceneries
 * from bundles become children of that object, so hiding it or searching it for a timeline takes
 * them in too. Blur and Play run over time and can hold the script meanwhile; the others are done
 * when Execute returns.
 */
namespace Orvane.Storyloom.Command;

public static class CommandBackground
{
    public sealed class SourceArgument
    {
        public string asset = "";

        [IsRequired]
        public string file = "";
    }

    public sealed class BlurArgument
    {
        [Description("0 is sharp, 5 the softest.")]
        public float factor;
        public float duration = 1;
        public bool wait;
    }

    public sealed class PlayArgument
    {
        public bool wait = true;
    }

    public sealed class VisibleArgument
    {
        public bool visible = true;
    }

    [CommandManifest("background", "Adds a scenery from a bundle, or shows a built-in picture. What is there stays.")]
    public sealed class Background : CommandBase<SourceArgument>
    {
        /// <summary>
        /// A built-in picture replaces the sprite, while a bundle's template is copied in as one
        /// more child, so repeated calls add up.
        /// </summary>
        public override void Execute(SourceArgument a)
        {
            if (a.asset == "")
                Graphics.BackGround.Sprite = CommandUtil.Load<Sprite>("", a.file);
            else
                GameObject.Instantiate(CommandUtil.Load<GameObject>(a.asset, a.file), Graphics.BackGround.GameObject);
        }
    }

    [CommandManifest("background.blur")]
    public sealed class Blur : CommandBase<BlurArgument>
    {
        static readonly ShaderProperty factor = "_Factor";

        sealed class Listener : TimedChange;

        public override void Execute(BlurArgument a)
        {
            var graphics = Graphics;
            // Comes before the factor is read, since the start value is taken from the material
            // that is in place after this call.
            graphics.SetGaussToBackground();
            var renderers = graphics.BackgroundRenderers();
            // Read once, so a new blur goes on from the present softness: from 1 to 5, a share of
            // 0.5 gives 3.
            float from = graphics.BackGround.Material.GetFloat(factor);
            TimedChange.Start<Listener>(graphics.BackGround.GameObject, a.duration, a.wait, Apply);

            void Apply(float share)
            {
                foreach (var renderer in renderers)
                    renderer.Material.Set(factor, float.Lerp(from, a.factor, share));
                // The plain material returns only at the last step of a change to 0; earlier it
                // would cut the fade short.
                if (share == 1 && a.factor == 0)
                    graphics.ResetBackgroundMaterial();
            }
        }
    }

    [CommandManifest("background.clear")]
    public sealed class Clear : CommandBase
    {
        public override void Execute()
        {
            Graphics.ClearBackground();
            Graphics.BackGround.Color = Color.White;
        }
    }

    [CommandManifest("background.play", "Plays the first timeline that the background has.")]
    public sealed class Play : CommandBase<PlayArgument>
    {
        public override void Execute(PlayArgument a)
        {
            var director = Graphics.BackGround.GetInChildren<TimelineDirector>()
                ?? throw new StoryloomException("TimelineDirector of BackGround is not found");
            director.Play();
            // IsAlive is asked first, so a director that is destroyed while the script waits ends
            // the lock. Without wait the condition is false at once.
            State.LockWhile(() => a.wait && director.IsAlive() && director.IsPlaying);
        }
    }

    [CommandManifest("background.visible")]
    public sealed class Visible : CommandBase<VisibleArgument>
    {
        public override void Execute(VisibleArgument a) => Graphics.BackGround.GameObject.SetActive(a.visible);
    }
}
