/*
 * Stages the entrance of a boss in two steps. HoldBoss lifts only the figure, so its root stays on
 * the cell, and SetupFormation calls it after placing everyone. DropBoss must follow to bring the
 * figure back to zero, with sound, shaking and dust on landing. Without a standing boss both do
 * nothing.
 */
using System.Collections;
using System.Numerics;
using Orvane.Manager;

namespace Orvane.Battle;

/// <summary>A boss waits above the stage and falls onto its cell once it has been announced.</summary>
partial class BattleCharaManager
{
    const float FALL_SECONDS = 0.3f,
        LANDING_SECONDS = 0.5f;
    const string DUST = "dust",
        DUST_BUNDLE = "prefab/effect/story/" + DUST;

    static readonly Vector3 aboveStage = new(0, 10, 0);
    static readonly BattleCameraController.ShakeSetting quake = new() { duration = LANDING_SECONDS, strength = 0.2f };

    /// <summary>The one that the round is about, as long as it stands.</summary>
    public BattleEnemyActor? Boss => Enemies.Find(enemy => enemy.EnemyData.Boss && !enemy.IsDead);

    void HoldBoss() => Boss?.Transform.LocalPosition = aboveStage;

    public IEnumerator DropBoss()
    {
        if (Boss is not { } boss)
            yield break;
        yield return boss.Transform.MoveTo(Vector3.Zero, FALL_SECONDS).Eased(Ease.InQuad);
        // Puts the figure exactly on its cell, whatever the last step of the movement left.
        boss.Transform.LocalPosition = Vector3.Zero;
        MediaManager.I.PlaySE("se_worldmap_boss_emergence");
        BattleCameraController.I.ShakeCamera(quake);
        AssetBundleManager.I.Take<GameObject>(boss, DUST_BUNDLE, DUST, template => RaiseDust(boss, template));
        yield return Wait.Seconds(LANDING_SECONDS);
    }

    static void RaiseDust(BattleEnemyActor boss, GameObject? template)
    {
        // Three clouds side by side under the root; without a template the landing goes on without
        // dust.
        if (template != null)
            foreach (float x in (ReadOnlySpan<float>)[-1.2f, 0, 1.2f])
                GameObject.Instantiate(template, boss.Root.GameObject).Transform.LocalPosition = new Vector3(x, 0.2f, 0);
    }
}
