/*
 * Sets up the common scene for skill effect tests: a root with a timeline and its director, a main
 * camera, an attacker on the right and a way to add targets on the left. A test first adds objects
 * with Thing and clips with Track or Playable, then calls Play, and finally steps the stage or
 * calls PlayToEnd.
 */
using System.Numerics;
using Orvane.Effect.Skill;
using Orvane.Model.Master;
using Orvane.Tests.Actor;

namespace Orvane.Tests.Effect;

/// <summary>An empty skill effect between a person at (2, 0) and targets at (-2, 0), (-2, 1) and so on, each 1 wide and high.</summary>
public abstract class SkillEffectStage : ActorStage
{
    protected SkillEffectStage()
    {
        Root = new GameObject("effect");
        Root.Add<TimelineDirector>().Timeline = Score;
        Effect = Root.Add<SkillPlayableDirector>();
        Camera = new GameObject("Camera") { Tag = "MainCamera" }
            .Place()
            .Add<Camera>();
        Attacker = Person(2);
        (Attacker.SkillType, Attacker.Group) = (BattleType.Ken, Group.RIGHT);
    }

    protected GameObject Root { get; }
    protected SkillPlayableDirector Effect { get; }
    protected Timeline Score { get; } = new("effect", 2);
    protected Camera Camera { get; }
    protected CharacterActor Attacker { get; }

    protected GameObject Thing(string name = "thing")
    {
        var thing = new GameObject(name).SetParent(Root, false);
        // Registered under its name, because playable clips refer to their object by name while
        // tracks are bound to it directly.
        Root.Need<TimelineDirector>().SetReference(name, thing);
        return thing;
    }

    protected void Track<T>(EngineObject? binding, params ReadOnlySpan<TimelineClip> clips)
        where T : TimelineTrack, new() => Root.Need<TimelineDirector>().SetBinding(Score.Add<T>(typeof(T).Name, clips), binding);

    /// <summary>From the start, for half a second.</summary>
    protected void Playable(SkillPlayable clip) => Track<FreeTrack>(null, (0, 0.5f, clip));

    protected ActorAbstract[] Play(bool isMirrored, int targets = 1)
    {
        ActorAbstract[] aimed = [.. Enumerable.Range(0, targets).Select(Target)];
        // The attacker's pattern decides the mirroring: LEFT plays the effect mirrored.
        Attacker.PatternType = isMirrored ? PatternType.LEFT : PatternType.RIGHT;
        Root.Place();
        Effect.SetTarget(aimed, Attacker);
        Effect.Play(null);
        // One frame applies the clips that begin at zero, so callers can check the start state
        // right away.
        Stage.Frames();
        return aimed;
    }

    static ActorAbstract Target(int row)
    {
        var enemy = Enemy(-2);
        enemy.Transform.Parent!.LocalPosition += Vector3.UnitY * row;
        (enemy.Group, enemy.boxCollider2D!.Size) = (Group.LEFT, Vector2.One);
        return enemy;
    }

    protected void PlayToEnd() => Stage.Until(() => Effect.IsEnd);

    /// <summary>
    /// The tolerance covers the whole vector, so tests also pack a scale or an angle into its
    /// components.
    /// </summary>
    protected static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} is not {expected}");
}
