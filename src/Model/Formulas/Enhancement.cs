using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>What equipment gives and costs when it is fed to another piece, in single precision and in this order.</summary>
public static class Enhancement
{
    public const int MATERIALS_BONUS_ID = 5;
    public const float SAME_TYPE_BONUS = 1.5f;

    /// <summary>The row of <see cref="EquipmentEnhancement"/> that holds for a piece.</summary>
    public static int RowId(Rarity rarity, bool isMaterial) => (int)rarity + (isMaterial ? MATERIALS_BONUS_ID : 0);

    /// <summary>The experience of one piece; of the same type as the base it counts half as much again, unless it is made for feeding.</summary>
    public static float Exp(EquipmentEnhancement row, int level, int evolutionStage, bool isSameType)
    {
        float exp =
            row.material_exp
            * (row.material_exp_level_coefficient * (level - 1) + 1)
            * (evolutionStage * row.material_exp_evolution_coefficient + 1);
        return isSameType && !row.is_material ? exp * SAME_TYPE_BONUS : exp;
    }

    /// <summary>The aurum that one piece costs, cut to a whole number before pieces are added up.</summary>
    public static int Cost(EquipmentEnhancement baseRow, EquipmentEnhancement materialRow) =>
        (int)(baseRow.base_cost_coefficient * materialRow.material_cost);

    /// <summary>The level that so much experience makes.</summary>
    public static int Level(int exp, Rarity rarity, IReadOnlyList<ExpTableModel> table)
    {
        for (int level = 1; level < EquipmentGrowth.MAX_LEVEL; level++)
            if (Levels.Exp(table[level - 1], rarity) <= exp && exp < Levels.Exp(table[level], rarity))
                return level;
        return EquipmentGrowth.MAX_LEVEL;
    }

    /// <summary>The aurum that an evolution costs; the row is that of the base's rarity.</summary>
    public static int EvolutionCost(EquipmentEvolution row, int baseStage) =>
        (int)MathF.Round(row.base_cost * (baseStage * row.base_cost_evolution_coefficient + 1));
}
