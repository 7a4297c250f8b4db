/*
 * Plays an enemy's death as a coroutine: it waits, stops the running timeline, marks the materials
 * as dead, widens the holes frame by frame and at last switches the object off. The materials come
 * once from GetMaterialList, so a single picture and a built figure go through the same loop.
 * isDissolving covers the whole run with its first wait, and a second call during it ends at once.
 */
using System.Collections;
using Orvane.Battle;
using Orvane.Manager;

namespace Orvane;

/// <summary>An enemy's death: it glows red and dissolves through growing holes.</summary>
partial class EnemyActor
{
    const float FIRST_HOLE = 0.02f,
        GROWTH = 0.06f,
        GONE_DEPTH = 1000;
    const string SOUND = "se_enemy_death";

    static readonly ShaderProperty dead = BattleConstant.SPRITE_DEAD,
        emissive = BattleConstant.SPRITE_EMISSIVE,
        radius = "_FadeRadius",
        figureScale = "_FadeScale",
        pictureScale = "_TextureBaseSize";

    bool isDissolving;

    /// <summary>A drama may ask it of who is still dissolving.</summary>
    public override IEnumerator PlayDead()
    {
        if (isDissolving)
            yield break;
        isDissolving = true;
        yield return Wait.Seconds(ActorConstant.ENEMY_DEAD_WAIT);
        director.Stop();
        MediaManager.I.PlaySE(SOUND);
        var materials = GetMaterialList();
        bool isFigure = spriteAnimRoot.IsAlive();
        foreach (var material in materials)
        {
            material.Color = Color.White;
            material.Set(dead, 1);
            material.Set(isFigure ? figureScale : pictureScale, isFigure ? 2 : 1);
        }
        actorAnimator.SetActiveShadow(false);
        for (float elapsed = 0; elapsed < ActorConstant.ENEMY_DEAD_PLAY_TIME; elapsed += Time.Delta)
        {
            for (int i = 0; i < materials.Count; i++)
            {
                // The radius grows evenly from 0.02 towards 0.08; at half the play time it is 0.5
                // * 0.06 + 0.02 = 0.05.
                materials[i].Set(radius, elapsed / ActorConstant.ENEMY_DEAD_PLAY_TIME * GROWTH + FIRST_HOLE);
                // Light would turn into red squares.
                if (!isFigure || i != SPRITE_ANIM_MATERIAL_ADD_INDEX)
                    materials[i].Set(emissive, BattleConstant.DEAD_EMISSIVE_COLOR);
            }
            yield return null;
        }
        GameObject.SetActive(false);
        Transform.LocalPosition = Transform.LocalPosition with { Z = GONE_DEPTH };
        isDissolving = false;
        yield return null;
    }
}
