/*
 * Plays the game's skills in a SkillArena and checks that they react, sound and end as they should
 * and leave the scene as it was. The constructor loads the effects anew for each test method, and
 * the arena then plays the skills alone or in chains. Stage writes what a skill may alter into one
 * string, which tests take before playing and compare afterwards, mostly through Settled. RunUntil
 * and Watch advance the game until the counters in a SkillArena.Use tell that the skill has ended.
 */
using System.Numerics;
using Orvane.Effect.ImageEffect.Component;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Play;

namespace Orvane.Tests.Effect;

/// <summary>Every skill of the real content, on real figures.</summary>
public sealed class EverySkillTests : IDisposable
{
    /// <summary>
    /// Game and arena are created in this order and disposed in the reverse one, so the arena does
    /// not outlive the game.
    /// </summary>
    readonly PlayedGame game = new();
    readonly SkillArena arena = new();
    readonly Skill[] skills = SkillArena.Skills();

    public EverySkillTests()
    {
        var loading = arena.Camera.RunTied(arena.Load(skills));
        game.Until(() => !loading.IsRunning);
        // The first sprite mask would create it, and it stays with the scene.
        _ = Battle.SpriteEffectManager.I;
        game.Drive("wait 1");
    }

    public void Dispose()
    {
        arena.Dispose();
        game.Dispose();
    }

    /// <summary>The cases share one game, because loading all effects costs more than playing them.</summary>
    [Fact]
    public void Alone_a_skill_reacts_once_ends_and_leaves_nothing()
    {
        // Four runs instead of all sixteen combinations: each setting takes both of its values,
        // and the enemies play at double speed.
        PlayAlone(isEnemy: false, targets: 1, speed: 1, isInLongFrames: false);
        PlayAlone(isEnemy: true, targets: 5, speed: 2, isInLongFrames: false);
        PlayAlone(isEnemy: false, targets: 5, speed: 1, isInLongFrames: true);
        PlayAlone(isEnemy: true, targets: 1, speed: 2, isInLongFrames: true);
    }

    void PlayAlone(bool isEnemy, int targets, float speed, bool isInLongFrames)
    {
        Time.Scale = speed;
        // Taken once for all skills, so each has to bring the stage back before the next begins.
        string before = Stage();
        foreach (var skill in skills)
        {
            var use = arena.Play(skill, isEnemy, targets);
            RunUntil(() => use.Ends > 0, isInLongFrames);
            // The name stands on both sides so that a failure tells which skill it was.
            Assert.Equal((skill.name, 1, 1, 1, before), (skill.name, use.Reactions, use.Chains, use.Ends, Settled()));
        }
    }

    /// <summary>Looks at every second frame, which is shorter than any clip.</summary>
    [Fact]
    public void A_skill_sounds_shows_on_every_target_and_keeps_to_two_screen_passes()
    {
        // Collected rather than asserted one by one, so a single run lists the faults of all
        // skills.
        var faults = new List<string>();
        foreach (var skill in skills)
        {
            // Skills can share an effect, so one that hits a single target still plays on five if
            // another skill with its effect has a wider area.
            bool isWide = SkillContainer.Array.Any(other =>
                other.skill_effect == skill.skill_effect
                && (TargetArea)other.attack_area is not (TargetArea.Self or TargetArea.AllySingle or TargetArea.EnemySingle)
            );
            bool isEnemy = SkillArena.IsOfEnemies(skill);
            // Silences the skill before, whose cues would otherwise count for this one.
            MediaManager.I.StopSEAll();
            var use = arena.Play(skill, isEnemy, isWide ? 5 : 1);
            // Targets on which no particles have been seen yet. The list is a copy, since the loop
            // below removes from it.
            var bare = (isEnemy ? arena.Enemies : arena.Allies)[0].PlayTargets.ToList();
            var (passes, cues) = (0, new HashSet<string>());
            for (; use.Ends == 0; game.Drive("frames 2"))
            {
                passes = Math.Max(passes, Scenes.FindAll<ImageEffectAbstractComponent>().Count);
                cues.UnionWith(Loudspeaker.Mixer.Playing.Select(playing => playing.Cue).Where(cue => cue.StartsWith("se_skill")));
                foreach (var particles in Scenes.FindAll<ParticleFx>())
                    bare.RemoveAll(target => IsAt(target, particles.Transform.Position));
            }
            if (passes > 2)
                faults.Add($"{skill.name} has {passes} screen passes at once");
            if (cues.Count < 2 && Battle.BattleEffectInfo.I.Contains(skill.skill_effect.ToString()))
                faults.Add($"{skill.name} has only the sounds [{string.Join(' ', cues)}]");
            if (bare.Count > 0)
                faults.Add($"{skill.name} shows nothing on {bare.Count} targets");
            Settled();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Depth is dropped and the distance must be under 0.3: an offset of (0.1, 0.2) is about
        // 0.22 long and counts, (0.2, 0.3) is about 0.36 and doesn't.
        static bool IsAt(ActorAbstract target, Vector3 place) =>
            new[] { Anchor.Type.Center, Anchor.Type.Bottom }.Any(anchor =>
                (target.GetPositionAddOffset(anchor, false, false) - place).AsVector2().Length() < 0.3f
            );
    }

    [Fact]
    public void In_a_chain_or_interrupted_a_skill_leaves_nothing()
    {
        PlayInChains(isEnemy: false, speed: 2, isInLongFrames: false);
        PlayInChains(isEnemy: true, speed: 1, isInLongFrames: true);
        // Comes last, at the speed of 1 that the call before leaves in Time.Scale.
        PlayInterrupted();
    }

    void PlayInChains(bool isEnemy, float speed, bool isInLongFrames)
    {
        Time.Scale = speed;
        string before = Stage();
        foreach (var chain in skills.Where(skill => skill.skill_motion == SkillMotion.Attack).Chunk(5))
        {
            var uses = new List<SkillArena.Use>();
            Next();
            RunUntil(() => uses.Count == chain.Length && uses.All(use => use.Ends > 0), isInLongFrames);
            Assert.All(uses, use => Assert.Equal((1, 1), (use.Reactions, use.Ends)));
            Assert.Equal((chain[0].name, before), (chain[0].name, Settled()));

            // Starts the next skill when the one before gives its chain signal; the number of uses
            // is both the index into the chain and the member who plays. It grows only after Play
            // has returned, so the signal must come later than that.
            void Next()
            {
                if (uses.Count < chain.Length)
                    uses.Add(arena.Play(chain[uses.Count], isEnemy, 3, member: uses.Count, onChain: Next));
            }
        }
    }

    void PlayInterrupted()
    {
        string before = Stage();
        arena.Play(skills.Single(skill => skill.name == "夜明けの号砲"), false, 5);
        game.Drive("wait 0.5");
        // Another action cuts the attack short after half a second; the test asks only for the
        // stage, not for the skill's end.
        arena.Allies[0].Play(ActorAction.StopLeft, "", null);
        game.Drive("wait 4");
        Assert.Equal(before, Stage());
    }

    [Fact]
    public void Misses_wide_targets_and_interruptions_are_played_soundly()
    {
        var dash = skills.Single(skill => skill.name == "花道一閃");
        var (actor, target) = (arena.Allies[0], arena.Enemies[0]);

        // Only a skill that misses everybody loses the sounds of its hit.
        var (hitting, grazing, missing) = (Heard(misses: 0), Heard(misses: 1), Heard(misses: 2));
        Assert.Equal(hitting, grazing);
        Assert.Contains(missing, cue => cue.EndsWith("_swing"));
        Assert.Equal(hitting.Where(cue => !cue.EndsWith("_burst")), missing);
        Assert.NotEqual(hitting, missing);

        target.BoxCollider2D!.Size *= new Vector2(10, 1);
        float leftmost = 1;
        Watch(arena.Play(dash, false, 1), () => leftmost = MathF.Min(leftmost, arena.Camera.WorldToViewport(actor.Transform.Position).X));
        // With a target ten times as wide, the actor's furthest point must still lie inside the
        // picture, near its left edge at 0.
        Assert.InRange(leftmost, 0.02f, 0.15f);

        var weapon = actor.WeaponAnimator!.GameObject;
        arena.Play(skills.Single(skill => skill.name == "鉄の子守唄"), false, 1);
        game.Until(() => weapon.ActiveSelf && actor.WeaponAnimator.SelfSpriteRenderer!.Sprite != null);
        actor.Play(ActorAction.WalkLeft, "", null);
        // No frame is driven after the new action, so it has to hide the weapon at once.
        Assert.False(weapon.ActiveSelf);

        // Of the two targets the first ones are missed, as many as misses says, and the others
        // hit: 1 gives one miss and one hit.
        SortedSet<string> Heard(int misses)
        {
            MediaManager.I.StopSEAll();
            actor.PlayTargets = [.. arena.Enemies.Take(2)];
            foreach (var (i, aimed) in actor.PlayTargets.Index())
                aimed.hitType = i < misses ? Battle.BattleConstant.HitType.MISS : Battle.BattleConstant.HitType.HIT;
            var use = new SkillArena.Use();
            actor.PlayAttack(dash.skill_effect, null, () => use.Ends++);
            var cues = new SortedSet<string>();
            Watch(use, () => cues.UnionWith(Loudspeaker.Mixer.Playing.Select(playing => playing.Cue)));
            return cues;
        }
    }

    [Fact]
    public void A_skill_whose_bundles_are_missing_still_hits_and_ends()
    {
        string before = Stage();
        var use = arena.Play(new Skill { skill_effect = 7, skill_motion = SkillMotion.Attack }, false, 1);
        arena.Allies[0].ActorAnimator.SpriteEffectMask(new() { TextureName = "lost" }, 0.2f);
        game.Drive("expect \"lacks its mask\"\nwait 0.5");
        game.Until(() => use.Ends > 0);
        Assert.Equal((1, 1, 1, before), (use.Reactions, use.Chains, use.Ends, Settled()));
    }

    /// <summary>
    /// Looks before it asks for the end, so the state in which the skill has just ended is seen
    /// too.
    /// </summary>
    void Watch(SkillArena.Use use, Action look) =>
        game.Until(() =>
        {
            look();
            return use.Ends > 0;
        });

    void RunUntil(Func<bool> condition, bool isInLongFrames)
    {
        // At most 120 steps of a quarter of a second, which is 30 seconds.
        for (int steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 120, "The skill did not end.");
            game.Drive(isInLongFrames ? "skip 0.25" : "wait 0.25");
        }
    }

    /// <summary>After the targets have stopped reeling.</summary>
    string Settled()
    {
        game.Drive("skip 0.75");
        return Stage();
    }

    /// <summary>All that a skill may change while it plays.</summary>
    string Stage()
    {
        var camera = arena.Camera;
        int objects = Scenes.FindAll<Transform>().Count;
        var actors = arena
            .Allies.Concat(arena.Enemies)
            .Select(actor =>
                (
                    Rounded(actor.Transform.LocalPosition),
                    Rounded(actor.Transform.LocalScale),
                    actor.Need<SpriteRenderer>() is { Enabled: true, Sprite: not null } picture && picture.Color == Color.White
                )
            );
        // Distinct drops repeats, so actors in the same state share one entry and one that is left
        // out of line adds another.
        return $"{objects} objects, {Tweens.Count} tweens, camera {camera.Enabled} {Rounded(camera.Transform.LocalPosition)} {camera.OrthographicSize} "
            + $"with {camera.GameObject.Components.Count} components, actors {string.Join(' ', actors.Distinct())}";
    }

    /// <summary>
    /// Rounds to hundredths, and adding zero turns a negative zero into a plain one: -0.001 rounds
    /// to -0, which would print differently from 0.
    /// </summary>
    static Vector3 Rounded(Vector3 vector) => Vector3.Round(vector * 100) / 100 + Vector3.Zero;
}
