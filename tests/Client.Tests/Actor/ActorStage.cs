/*
 * Gives the actor tests a stage and actors built from their templates, which the constructor
 * registers before Person or Enemy can ask for one. A person's sprites are named by their index,
 * so FrameOf tells the pose by a number.
 */
using System.Numerics;
using Engine.Tests;

namespace Orvane.Tests.Actor;

/// <summary>Actors without their sheets: plain frames with the right names.</summary>
public abstract class ActorStage : IDisposable
{
    protected Stage Stage { get; } = new();

    protected ActorStage() => Templates.RegisterAll(typeof(CharacterActor).Assembly);

    public void Dispose() => Stage.Dispose();

    protected static CharacterActor Person(float x = 0, float y = 0)
    {
        var root = CharacterActor.Create();
        // The root takes the starting position, so the tests can read the actor's own local
        // position as the movement that a timeline adds.
        root.Transform.LocalPosition = new Vector3(x, y, 0);
        var actor = root.GetInChildren<CharacterActor>(true)!;
        actor.actorAnimator.SpriteList =
        [
            .. Enumerable.Range(0, ActorConstant.CHARACTER_SPRITE_LENGTH).Select(i => new Sprite(i.ToString(), Texture.White)),
        ];
        // The sprite list is filled before the animator is initialised, in ActorTests'
        // ScreenFigure as well.
        actor.AnimatorInitialize();
        actor.IsLoaded = true;
        return actor;
    }

    protected static EnemyActor Enemy(float x = 0)
    {
        var root = GameObject.Instantiate(Templates.Get(ActorConstant.ENEMY_ROOT_PREFAB_PATH)!);
        root.Transform.LocalPosition = new Vector3(x, 0, 0);
        var actor = root.GetInChildren<EnemyActor>(true)!;
        actor.AnimatorInitialize();
        actor.actorAnimator.IsEnemy = true;
        return actor;
    }

    protected static string? FrameOf(CharacterActor actor) => actor.spriteRenderer!.Sprite?.Name;
}
