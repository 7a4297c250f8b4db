/*
 * Prices the step from a skill's present stage to the next out of the master tables, and checks
 * that price against the player's stock. The present stage is also the index into the skill's
 * material sets, so a skill at stage 0 pays the first set.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Dojo;

/// <summary>What the next awakening of a skill costs.</summary>
sealed record Awakening(int Aurum, KakuseiMaterialSet Materials)
{
    public static bool IsAtLastStage(SkillStatus skill) => skill.Kakusei >= SkillContainer.Get(skill.SkillId)!.max_kakusei_count;

    /// <summary>Null for a skill at its last stage.</summary>
    public static Awakening? Next(SkillStatus skill)
    {
        if (IsAtLastStage(skill))
            return null;
        var master = SkillContainer.Get(skill.SkillId)!;
        return new(
            KakuseiCostContainer.Get(DojoFormula.KakuseiCostId(skill.Kakusei, master.max_kakusei_count))!.cost,
            KakuseiMaterialSetContainer.Get(master.kakusei_material_set_ids[skill.Kakusei])!
        );
    }

    public bool HasAurum(PlayerDataStore player) => player.PlayerAurum.Value >= Aurum;

    /// <summary>
    /// An item the player lacks yields null, and null &gt;= quantity is false, so it counts as
    /// short.
    /// </summary>
    public bool IsAffordable(PlayerDataStore player) =>
        HasAurum(player)
        && Materials.materials.TrueForAll(material =>
            player.ItemList.Find(item => item.ItemId == material.id)?.Quantity >= material.quantity
        );
}
