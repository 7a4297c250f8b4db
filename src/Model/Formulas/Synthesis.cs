using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Composing evolution materials into those of the next rarity.</summary>
public static class Synthesis
{
    /// <summary>From the id of a material to that of its next stage.</summary>
    public const int NEXT_STAGE_ID = 1000;

    /// <summary>Composing never brings a stack above this.</summary>
    public const int MAX_COUNT = 999;

    /// <summary>The row of <see cref="EquipmentMaterialSynthesis"/> that holds for a material.</summary>
    public static int RowId(Rarity rarity) => (int)rarity - 1;

    /// <summary>The most that can be made; 0 when none can.</summary>
    public static int Most(EquipmentMaterialSynthesis row, int held, int heldOfNext, int aurum) =>
        Math.Max(0, Math.Min(MAX_COUNT - heldOfNext, Math.Min(held / row.required_quantity, aurum / row.required_aurum)));
}
