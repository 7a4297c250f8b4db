/*
 * Stages an endless exchange of blows between a character and an enemy. OnStarted builds a canvas
 * for what rises from the fighters, and Join wraps each figure in a Fighter and gives it a root on
 * that canvas. The Fight coroutine waits for both to load, sets up their displays, then goes
 * through the skills, with Strike playing one blow from start to finish. Damage and its marks are
 * fixed numbers, so nothing here is calculated and no one falls.
 */
using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Gallery;

/// <summary>Two who strike each other in turn, with all that rises from them; for the eye.</summary>
public sealed class FightSample : Component
{
    const float PAUSE = 1.2f;

    /// <summary>Takes every blow.</summary>
    sealed class Fighter : BattleActorAbstract
    {
        /// <summary>
        /// Told by the kind of actor, so the same class serves both sides.
        /// </summary>
        public override bool IsEnemy() => actor is EnemyActor;

        /// <summary>
        /// Falls back to idle when the action ends; isForce makes no difference here.
        /// </summary>
        public override void Action(ActorAction action, string otherAnimation, bool isForce) =>
            actor.Play(action, otherAnimation, () => actor.Play(ActorAction.Idle, "", null));
    }

    [Sample]
    static GameObject Fight() => new GameObject("Fight").Add<FightSample>().GameObject;

    protected override void OnStarted()
    {
        var canvas = GameObject.Ui("Front").Add<Canvas>();
        (canvas.Camera, canvas.SortingOrder) = (GameObject.Parent!.GetInChildren<Camera>(), 1);
        // Needs a parent with a camera somewhere below it, which this canvas then shares.
        canvas.GameObject.SetParent(GameObject);
        var person = Join(CharacterActor.Create(210100, false, 0, ActorAction.Idle), canvas, new Vector2(1.6f, -1));
        var enemy = Join(EnemyActor.Create(102002, false), canvas, new Vector2(-1.4f, -1.6f));
        (person.actor.Group, enemy.actor.Group) = (Group.RIGHT, Group.LEFT);
        enemy.actor.actorAnimator.SetShadow(0, 0.16f, ShadowType.Medium);
        RunTied(Fight(person, enemy));
    }

    Fighter Join(GameObject root, Canvas canvas, Vector2 place)
    {
        root.SetParent(GameObject, false);
        root.Transform.LocalPosition = new Vector3(place, 1);
        var actor = root.GetInChildren<ActorAbstract>(true)!;
        // Sits on the actor's own object, so that Need on the fighter finds the components beside
        // the actor.
        var fighter = actor.GameObject.Add<Fighter>();
        fighter.actor = actor;
        actor.hitType = BattleConstant.HitType.HIT;
        actor.UIRoot = GameObject.Ui(actor.Name).SetParent(canvas.GameObject, false);
        // The canvas counts in pixels, so the place in units is multiplied to put the root over
        // its figure.
        actor.UIRoot.Transform.LocalPosition = new Vector3(place * Sprite.DefaultPixelsPerUnit, 0);
        return fighter;
    }

    static IEnumerator Fight(Fighter person, Fighter enemy)
    {
        // Attachments are set up only once both have loaded.
        yield return Wait.Until(() => person.actor.IsLoaded && enemy.actor.IsLoaded);
        enemy.Need<ActorAttachment>().SetupOffset(EnemyOffsetContainer.Get(102002));
        enemy.Need<ActorAttachment>().DisplayName("稽古かかし");
        person.Need<ActorAttachment>().SetOverDrive(OverDriveEffect.State.READY);
        person
            .Need<ActorAttachment>()
            .DisplayParam(
                new Ally
                {
                    Hp = 1280,
                    MaxHp = 2000,
                    Lp = 8,
                }
            );
        // Every show once, by a skill that has it.
        var skills = SkillContainer.Array.DistinctBy(static skill => skill.skill_effect).ToArray();
        // Wraps to the first skill after the last, and needs at least one. The enemy answers with
        // the same skill before the next one comes up.
        for (int i = 0; ; i = (i + 1) % skills.Length)
        {
            yield return Strike(
                person,
                enemy,
                skills[i],
                new SkillResult
                {
                    Damage = 3842,
                    Weak = true,
                    Attribute = 4,
                    Critical = true,
                }
            );
            yield return Strike(enemy, person, skills[i], new SkillResult { Damage = 156, Guard = true });
        }
    }

    /// <summary>
    /// Ends only when the attack has reported its end and the pause is over, so waiting for it
    /// keeps blows from overlapping.
    /// </summary>
    static IEnumerator Strike(Fighter attacker, Fighter target, Model.Master.Skill skill, SkillResult result)
    {
        bool isOver = false;
        attacker.Need<ActorAttachment>().PlayPopUp(skill.name, null, false);
        // Set before the attack begins, so that it has its target from the start.
        attacker.actor.PlayTargets = [target.actor];
        // The first callback shows the damage on the target, the second lets the wait below go on.
        attacker.actor.PlayAttack(
            skill.skill_effect,
            () => target.Need<ActorAttachment>().CreateDamage(result, false),
            () => isOver = true
        );
        yield return Wait.Until(() => isOver);
        attacker.actor.Play(ActorAction.Idle, "", null);
        yield return Wait.Seconds(PAUSE);
    }
}
