/*
 * Creates pictures, actor frames, puppets and effects in the world and tints sprites. A created
 * object carries the name given in the line, and later commands find it by that name. Both sprite
 * commands choose a sprite and a material and leave the rest to Make, while puppets and effects
 * are built from a template by CommandUtil.Create. Tinting runs over time through TimedChange,
 * which also handles waiting and skipping.
 */
using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Still pictures in the world, among the figures.</summary>
public static class CommandSprite
{
    public sealed class PictureArgument : SourceArgument
    {
        public float x;
        public float y;
    }

    public sealed class ActorArgument : CreateArgument
    {
        [IsRequired, Description("Of a character; with \"isEnemy\", of an enemy.")]
        public int masterId;
        public int spriteIndex;
        public bool isEnemy;
        public float x;
        public float y;
    }

    static void Make(string name, Sprite sprite, Material material, float x, float y)
    {
        var made = new GameObject(name);
        var renderer = made.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Material) = (sprite, material);
        // The conversion below takes the object itself, so x and y must already be set and the
        // parent in place when it runs. It is the same one that "tween.move" applies with
        // isUpdateZ to order sprites by height.
        made.Transform.LocalPosition = new Vector3(x, y, 0);
        StoryloomEngine.Running.GraphicManager.SetParentToBaseObject(made);
        made.Transform.LocalPosition = BackgroundObjectUtil.ConvertSpriteObjectPosition(made);
    }

    [CommandManifest("sprite.create")]
    public sealed class Create : CommandBase<PictureArgument>
    {
        /// <summary>
        /// A new material for each picture keeps the tint of one from reaching another.
        /// </summary>
        public override void Execute(PictureArgument a) => Make(a.name, a.Sprite, new Material("Orvane/SpriteEmissive"), a.x, a.y);
    }

    [CommandManifest("sprite.createActor", "One frame of a character or an enemy.")]
    public sealed class CreateActor : CommandBase<ActorArgument>
    {
        public override void Execute(ActorArgument a)
        {
            // An enemy's illust number gives both bundle and file, and spriteIndex is ignored. For
            // a character the index itself, as text, is the file name.
            var (bundle, file) = a.isEnemy
                ? OfEnemy(CommandUtil.Enemy(a.masterId).illust)
                : (CommandUtil.GetDotAssetName(CommandUtil.Character(a.masterId)), a.spriteIndex.ToString());
            // Frames from FIRST_MOOD_SPRITE on, that one included, lie in a second bundle with a
            // suffix. The CLUT below is still loaded from the plain bundle, so the two variables
            // must not be merged.
            string frames =
                !a.isEnemy && a.spriteIndex >= ActorConstant.FIRST_MOOD_SPRITE ? bundle + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX : bundle;
            var material = new Material("Orvane/IndexColorSprite");
            material.Set(ActorConstant.CLUT_MATERIAL_PATH, CommandUtil.Load<Sprite>(bundle, AssetConstant.CLUT_ASSET_FILE).Texture);
            Make(a.name, CommandUtil.Load<Sprite>(frames, file), material, a.x, a.y);
        }

        static (string, string) OfEnemy(int illust) =>
            (string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, illust), string.Format(AssetConstant.ENEMY_ASSET_FILE, illust));
    }

    [ArgumentOrder("target duration color wait")]
    public sealed class ColorArgument : TintArgument;

    [CommandManifest("sprite.color", "Tints every sprite of an object; the background is called BackGround.")]
    public sealed class Color : CommandBase<ColorArgument>
    {
        /// <summary>
        /// A type of its own, because TimedChange replaces only a running change of the same type.
        /// A second "sprite.color" thus takes over from the first, while other timed changes on the
        /// object go on.
        /// </summary>
        sealed class Listener : TimedChange;

        public override void Execute(ColorArgument a)
        {
            // One start colour for all sprites, taken from the SpriteRenderer found for the
            // target. Children of another colour leave theirs at the first step.
            var from = a.Part<SpriteRenderer>().Material.Color;
            // Collected once, so a sprite added under the object during the fade is not tinted.
            var renderers = a.Object.AllInChildren<SpriteRenderer>(true);
            TimedChange.Start<Listener>(a.Object, a.duration, a.wait, Apply);

            void Apply(float share)
            {
                foreach (var renderer in renderers)
                    renderer.Material.Color = Engine.Color.Lerp(from, a.color, share);
            }
        }
    }
}

public static class SAPJ
{
    [CommandManifest("sapj.create", "A figure built of moving parts, hidden until it is switched on. A reset leaves it.")]
    public sealed class Create : CommandBase<SourceArgument>
    {
        public override void Execute(SourceArgument a)
        {
            var made = CommandUtil.Create(a.asset, a.file, a.name);
            // Switched off before it gets its parent, so it does not show up half prepared.
            made.SetActive(false);
            // As large as the same figure is in a battle.
            made.Transform.LocalScale *= ActorConstant.SPRITE_ANIM_SCALE;
            Graphics.SetParentToSAPJRootView(made);
            foreach (var puppet in made.AllInChildren<PuppetControl>(true))
                puppet.Build();
        }
    }
}

public static class Effect
{
    [ArgumentOrder("name asset file targetName x y follow")]
    public sealed class Argument : CommandPrefab.Argument
    {
        [Description("Where it plays, instead of x and y.")]
        public string targetName = "";
        public bool follow;
    }

    [CommandManifest("effect.play", "The effect stays on the stage until it is destroyed.")]
    public sealed class Play : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            // Looked up before the effect exists; otherwise an effect with the same name could be
            // found as its own target.
            var target = a.targetName == "" ? null : CommandUtil.Find(a.targetName);
            var effect = CommandUtil.Create(a.asset, a.file, a.name);
            if (target == null)
            {
                CommandUtil.Place(effect.Transform, a.x, a.y);
                Graphics.SetParentToBaseObject(effect);
            }
            else if (a.follow)
                effect.SetParent(target, false);
            else
                effect.SetParent(target.Parent, false).Transform.LocalPosition = target.Transform.LocalPosition;
            // Comes after all three ways of placing and replaces the template's own scale, so the
            // size depends on the parent alone.
            effect.Transform.LocalScale = Vector3.One;
        }
    }
}
