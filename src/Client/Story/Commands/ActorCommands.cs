using System.Numerics;

namespace Orvane.Storyloom.Command;

/// <summary>Argument of a command that works on an actor.</summary>
public class FigureArgument : TargetArgument
{
    public ActorAbstract Actor => Part<ActorAbstract>();
    public ActorMoveController Controller => Part<ActorMoveController>();
}

/// <summary>Creates dot actors and changes their look. Skipping shortens no actor command.</summary>
public static partial class CommandActor
{
    public sealed class CharacterArgument : CreateArgument
    {
        [IsRequired]
        public int masterId;
        public float x;
        public float y;
    }

    public sealed class WaitArgument : FigureArgument
    {
        public bool wait;
    }

    public sealed class GhostArgument : FigureArgument
    {
        [IsRequired]
        public float duration = 0.8f;
        public int skipFrame = 1;
        public int count = 3;
    }

    public sealed class FootPrintArgument : FigureArgument
    {
        [IsRequired]
        public bool enable;
        public Color color = Color.White;
    }

    public sealed class SpriteArgument : FigureArgument
    {
        [IsRequired]
        public int index;
        public bool flip;
    }

    /// <summary>Sets the depth so that lower actors are drawn in front.</summary>
    internal static void Place(GameObject root, float x, float y)
    {
        float bottom = root.GetInChildren<ActorAbstract>(true)!.GetAnchorOffset(Anchor.Type.Bottom, false).Y;
        root.Transform.LocalPosition = new Vector3(x, y, BackgroundObjectUtil.ConvertObjectPositionZ(y + bottom));
    }

    [CommandManifest("actor.create", "Needs \"asset.loadDot\" before it.")]
    public sealed class Create : CommandBase<CharacterArgument>
    {
        public override void Execute(CharacterArgument a)
        {
            string bundle = CommandUtil.GetDotAssetName(CommandUtil.Character(a.masterId));
            var root = CharacterActor.Create();
            root.Name = a.name;
            root.GetInChildren<CharacterActor>(true)!
                .Setup(CommandUtil.Loaded(bundle), CommandUtil.Loaded(bundle + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX));
            Graphics.SetParentToBaseObject(root);
            Place(root, a.x, a.y);
        }
    }

    [CommandManifest("actor.actorOn")]
    public sealed class ActorOn() : Switch(true);

    [CommandManifest("actor.actorOff")]
    public sealed class ActorOff() : Switch(false);

    [CommandManifest("actor.shadowOn")]
    public sealed class ShadowOn : CommandBase<FigureArgument>
    {
        public override void Execute(FigureArgument a) => a.Part<ActorShadow>().EnableShadow(true);
    }

    [CommandManifest("actor.shadowOff")]
    public sealed class ShadowOff : CommandBase<FigureArgument>
    {
        public override void Execute(FigureArgument a) => a.Part<ActorShadow>().EnableShadow(false);
    }

    [CommandManifest("actor.changesprite", "Shows one frame until the figure next moves or turns.")]
    public sealed class ChangeSprite : CommandBase<SpriteArgument>
    {
        public override void Execute(SpriteArgument a)
        {
            a.Actor.Stop();
            // A figure that has walked to the right stands mirrored as a whole.
            a.Actor.ActorAnimator.SetSpriteFlip(false, false);
            a.Actor.ActorAnimator.SetSprite(Within(0, ActorConstant.STORY_SPRITE_LENGTH - 1, a.index).ToString(), a.flip);
            a.Controller.SetIdleState();
        }
    }

    [CommandManifest("actor.playingHarp", "Plays on until the figure next moves or turns; \"wait\" waits for one round.")]
    public sealed class PlayingHarp : CommandBase<WaitArgument>
    {
        public override void Execute(WaitArgument a)
        {
            var actor = a.Actor;
            actor.Play(ActorAction.Playing, "", null);
            a.Controller.SetIdleState();
            Await(new Sequence(actor).Wait((float)actor.Director.Duration), a.wait);
        }
    }

    [CommandManifest("actor.footprint")]
    public sealed class FootPrint : CommandBase<FootPrintArgument>
    {
        public override void Execute(FootPrintArgument a)
        {
            var prints = a.Part<Orvane.FootPrint>();
            prints.Enabled = a.enable;
            prints.SetColor(a.color);
        }
    }

    [CommandManifest("actor.ghost", "A trail of after-images.")]
    public sealed class Ghost : CommandBase<GhostArgument>
    {
        const int MOST = 100;

        public override void Execute(GhostArgument a) =>
            a.Actor.ActorAnimator.CreateGhost(GhostType.Trail, Within(1, MOST, a.count), a.duration, Within(0, MOST, a.skipFrame));
    }
}

public static class CommandEnemy
{
    public sealed class Argument : CreateArgument
    {
        [IsRequired]
        public int Id;
        public float x;
        public float y;

        [Description("Puts it into the layer that a reset leaves alone.")]
        public bool spriteAnim;
    }

    [CommandManifest("enemy.create", "It appears when its bundles have loaded.")]
    public sealed class Create : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            var root = EnemyActor.Create(a.Id, CommandUtil.Enemy(a.Id).sprite_anim);
            root.Name = a.name;
            if (a.spriteAnim)
                Graphics.SetParentToSAPJRootView(root);
            else
                Graphics.SetParentToBaseObject(root);
            CommandActor.Place(root, a.x, a.y);
        }
    }

    [CommandManifest("enemy.playdead")]
    public sealed class PlayDead : CommandBase<FigureArgument>
    {
        public override void Execute(FigureArgument a) => a.Actor.RunTied(a.Actor.PlayDead());
    }
}
