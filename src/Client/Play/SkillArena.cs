/*
 * Stages two teams of figures with their own camera and scenery so that single skills can be
 * played without battle logic. The constructor hides the scene, creates the figures and starts
 * loading the scenery. Load must then run to its end before Play, because it fetches effects and
 * sounds and waits for scenery and figures. Play sets up attacker and targets and returns a Use
 * whose counters the animation's callbacks raise. Dispose removes the stage and brings the scene
 * back.
 */
using System.Collections;
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.Play;

/// <summary>
/// Five against five on a battlefield without a battle, to look at skills, test them and measure them. It hides the scene's
/// own objects while it stands, because effects need the world's origin and the main camera.
/// </summary>
public sealed class SkillArena : IDisposable
{
    /// <summary>
    /// Scenery numbers for the constructor, which uses them for both the asset bundle and the asset
    /// inside it.
    /// </summary>
    public const int DARK = 700000040,
        WHITE = 700000120;

    /// <summary>
    /// How many enemy places hold monsters. As they come first, it is also the index of the person
    /// among the enemies, which Play relies on.
    /// </summary>
    const int MONSTERS = 4;

    /// <summary>On the right; the other side stands opposite.</summary>
    static readonly Vector2[] places = [new(1.7f, -0.4f), new(2.7f, 0.9f), new(2.7f, -1.8f), new(1.3f, 1.8f), new(1.4f, -2.9f)];

    /// <summary>
    /// Taken before root exists, so root is not among them. Only active objects are kept, so
    /// Dispose won't switch on what was off before.
    /// </summary>
    readonly GameObject[] hidden = [.. Scenes.Active.Objects.Where(static thing => thing.ActiveSelf)];
    readonly GameObject root = new(nameof(SkillArena));
    bool hasScenery;

    /// <summary>Takes every blow.</summary>
    sealed class Fighter : BattleActorAbstract
    {
        public override bool IsEnemy() => actor.Group == Group.LEFT;

        /// <summary>
        /// Shows the reaction and falls back to idle through the callback; isForce makes no
        /// difference here.
        /// </summary>
        public override void Action(ActorAction action, string otherAnimation, bool isForce) =>
            actor.Play(action, otherAnimation, () => actor.Play(ActorAction.Idle, "", null));
    }

    /// <summary>One use of a skill.</summary>
    public sealed class Use
    {
        /// <summary>
        /// Counters and not flags, so a test can tell a callback that came twice from one that came
        /// once.
        /// </summary>
        public int Reactions,
            Chains,
            Ends;
    }

    public SkillArena(int scenery = DARK)
    {
        foreach (var thing in hidden)
            thing.SetActive(false);
        root.Place();
        Camera = new GameObject("Camera") { Tag = "MainCamera" }
            .SetParent(root, false)
            .Add<Camera>();
        (Camera.Layers, Camera.Depth, Camera.Transform.LocalPosition) = (Layer.Default, -1, new Vector3(0, 0, -30));
        // The first five distinct characters become the allies and the last one the person among
        // the enemies, so the style table must hold at least five.
        var dots = StyleContainer.Array.Select(static style => style.character_id).Distinct().ToArray();
        int[] monsters = [102002, 101001, 102001, 103001];
        Allies = [.. places.Select((place, i) => Join(CharacterActor.Create(dots[i], false, 0, ActorAction.Idle), place, Group.RIGHT))];
        // Mirrors the allies' places, with monsters 0.7 lower: the first place, 1.7,-0.4, puts a
        // monster at -1.7,-1.1.
        Enemies =
        [
            .. places.Select(
                (place, i) =>
                    i < MONSTERS
                        ? Join(EnemyActor.Create(monsters[i], false), new(-place.X, place.Y - 0.7f), Group.LEFT)
                        : Join(CharacterActor.Create(dots[^1], true, 0, ActorAction.Idle), new(-place.X, place.Y), Group.LEFT)
            ),
        ];
        // The scenery may arrive after the constructor has returned; hasScenery tells Load when it
        // is there.
        AssetBundleManager.I.Take<GameObject>(
            root,
            string.Format(AssetConstant.BATTLE_BG_ASSET_BUNDLE, scenery),
            scenery.ToString(),
            template =>
            {
                GameObject.Instantiate(template!, root);
                hasScenery = true;
            }
        );
    }

    public Camera Camera { get; }
    public ActorAbstract[] Allies { get; }

    /// <summary>Four monsters and a person.</summary>
    public ActorAbstract[] Enemies { get; }

    /// <summary>One skill for each effect whose number begins so.</summary>
    public static Skill[] Skills(string prefix = "") =>
        [
            .. SkillContainer
                .Array.Where(skill => skill.skill_effect.ToString().StartsWith(prefix))
                .DistinctBy(static skill => skill.skill_effect)
                .OrderBy(static skill => skill.skill_effect),
        ];

    public static bool IsOfEnemies(Skill skill) => skill.rush_prefix == "";

    ActorAbstract Join(GameObject figure, Vector2 place, Group group)
    {
        // Depth follows height, so figures lower on the screen stand nearer the camera at z -30: y
        // -2.9 gives z -18.15, and y 1.8 gives z -1.7.
        figure.SetParent(root, false).Transform.LocalPosition = new Vector3(place, place.Y * 3.5f - 8);
        var actor = figure.GetInChildren<ActorAbstract>(true)!;
        // Fighter must sit on the actor's own object and know the actor, since it answers IsEnemy
        // from the actor's Group, set next.
        actor.GameObject.Add<Fighter>().actor = actor;
        actor.Group = group;
        // Only a person on the left is flipped; monsters keep their direction.
        ActorAbstract.InvertScale(group == Group.LEFT && actor is CharacterActor, figure.Transform);
        actor.SetParentScale();
        return actor;
    }

    /// <summary>Loads what a battle would have loaded for these skills, and waits for the figures.</summary>
    public IEnumerator Load(Skill[] skills)
    {
        yield return BattleEffectInfo.I.Load();
        yield return BattleEffectInfo.I.PrepareSkillEffectLoad(
            BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH,
            skills.Select(static skill => skill.skill_effect.ToString())
        );
        bool hasSounds = false;
        using var sounds = MediaManager.I.LoadCueSheets(
            skills.Select(static skill => "SE" + skill.skill_se_cue_sheet_name).Distinct(),
            () => hasSounds = true
        );
        // Three loads finish independently, in no fixed order, so all are checked together. The
        // idle animation is started only after that, when the figures are loaded.
        yield return Wait.Until(() => hasSounds && hasScenery && Allies.Concat(Enemies).All(static actor => actor.IsLoaded));
        foreach (var actor in Allies.Concat(Enemies))
            actor.Play(ActorAction.Idle, "", null);
    }

    /// <param name="member">Of the attacker's side; among the enemies the last, a person, plays the skills of players.</param>
    /// <param name="onChain">At the point where the next member of a chain begins.</param>
    public Use Play(Skill skill, bool isEnemy, int targets, int? member = null, Action? onChain = null)
    {
        var (own, other) = isEnemy ? (Enemies, Allies) : (Allies, Enemies);
        // Without a member the first of the side acts, except that a player's skill used by the
        // enemies goes to index 4, the person.
        var actor = own[member ?? (isEnemy && !IsOfEnemies(skill) ? MONSTERS : 0)];
        bool isAttack = skill.skill_motion == SkillMotion.Attack;
        // A skill on oneself ignores the number of targets. An attack takes the other side from
        // the front, any other skill its own side from the back: 2 targets are then indexes 4 and
        // 3. More than five gives the whole side.
        actor.PlayTargets = skill.attack_area == (int)TargetArea.Self ? [actor] : [.. (isAttack ? other : own.Reverse()).Take(targets)];
        foreach (var target in actor.PlayTargets)
            target.hitType = isAttack ? BattleConstant.HitType.HIT : BattleConstant.HitType.HEAL;
        var use = new Use();
        // Set before PlayAttack, so that the callback is in place when the animation reaches its
        // chain point.
        actor.ActorAnimator.SetChain(() =>
        {
            use.Chains++;
            onChain?.Invoke();
        });
        actor.PlayAttack(
            skill.skill_effect,
            () => use.Reactions++,
            () =>
            {
                use.Ends++;
                actor.Play(ActorAction.Idle, "", null);
            }
        );
        // The counters may still rise after the return, so the caller keeps this object and
        // watches it.
        return use;
    }

    /// <summary>
    /// Clears the effects that Load put into the shared BattleEffectInfo, so another arena needs
    /// its own Load. Objects destroyed in the meantime are passed over when the scene is shown
    /// again.
    /// </summary>
    public void Dispose()
    {
        root.DestroyNow();
        BattleEffectInfo.I.Clear();
        foreach (var thing in hidden)
            thing.Alive()?.SetActive(true);
    }
}
