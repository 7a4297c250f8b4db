using Orvane.Battle;

namespace Orvane.Storyloom.Command;

/// <summary>Skills, played as in a battle.</summary>
partial class CommandActor
{
    public class AttackerArgument
    {
        [IsRequired]
        public string attacker = "";
    }

    public sealed class SkillArgument : AttackerArgument
    {
        [IsRequired, Description("The effect plays at the first.")]
        public string[] defenders = [];

        [IsRequired]
        public int skillEffect;
        public bool wait = true;
        public StopDirection onEndDirection = StopDirection.Left;
        public bool isDamageAction = true;
    }

    /// <summary>Lets a story actor be the target of a skill: it plays the reaction, then idles.</summary>
    sealed class Defender : BattleActorAbstract
    {
        public override void Action(ActorAction action, string otherAnimation, bool isForce) =>
            actor.Play(action, otherAnimation, () => actor.Play(ActorAction.Idle, "", null));
    }

    static bool IsActing(ActorAbstract actor) => CanAct(actor) && actor.IsStoryloomAction;

    [CommandManifest("actor.skillAction", "Needs \"asset.loadSkill\" before it.")]
    public sealed class SkillAction : CommandBase<SkillArgument>
    {
        public override void Execute(SkillArgument a)
        {
            var attacker = CommandUtil.Find<CharacterActor>(a.attacker);
            var controller = CommandUtil.Find<ActorMoveController>(a.attacker);
            List<ActorAbstract> defenders = [.. a.defenders.Select(CommandUtil.Find<ActorAbstract>)];
            foreach (var defender in defenders)
            {
                defender.hitType = BattleConstant.HitType.HIT;
                defender.GetInParents<ActorMoveController>()?.SetIdleState();
                if (defender.Get<BattleActorAbstract>() == null)
                    defender.GameObject.Add<Defender>().actor = defender;
            }
            attacker.PlayTargets = defenders;
            controller.StopMove();
            controller.SetIdleState();
            attacker.SetParentScale();
            attacker.SetStoryloomAction(a.isDamageAction);
            attacker.PlayAttack(a.skillEffect, null, End);
            State.LockWhile(() => a.wait && IsActing(attacker));

            void End()
            {
                attacker.PatternType = PatternType.RIGHT;
                attacker.ResetActionInvert();
                controller.TriggerAnimation(ActorMoveController.DirectionToAnimationType(a.onEndDirection), 0);
                // A defender that played no reaction would keep its story-action flag.
                foreach (var defender in defenders.Where(defender => defender.IsAlive() && !defender.Director.IsPlaying))
                    defender.ResetActionInvert();
            }
        }
    }

    [CommandManifest("actor.skillWait")]
    public sealed class SkillWait : CommandBase<AttackerArgument>
    {
        public override void Execute(AttackerArgument a)
        {
            var attacker = CommandUtil.Find<ActorAbstract>(a.attacker);
            State.LockWhile(() => IsActing(attacker));
        }
    }
}
