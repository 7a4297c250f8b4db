using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Smith;

/// <summary>Feeding equipment to equipment, and evolving it.</summary>
static class Forge
{
    /// <summary>The pieces of these ids; one that is named twice is refused.</summary>
    public static List<T> Distinct<T>(List<int> ids, Func<int, T> piece)
    {
        Refusal.Unless(ids.Distinct().Count() == ids.Count, "A piece is named twice.");
        return ids.ConvertAll(id => piece(id));
    }

    public static void Enhance(Call call, GrowingPiece piece, IReadOnlyCollection<GrowingPiece> materials)
    {
        Refusal.Unless(materials.Count > 0 && piece.Level < EquipmentGrowth.MAX_LEVEL && !piece.IsMaterial, "There is nothing to enhance.");
        Refusal.Unless(materials.All(m => m.Id != piece.Id && m.IsFree && piece.CanFeed(m)), "Some of it cannot be fed.");

        var baseRow = Row(call, piece);
        float exp = 0;
        int cost = 0;
        foreach (var material in materials)
        {
            var row = Row(call, material);
            exp += Enhancement.Exp(row, material.Level, material.Stage, piece.IsSameType(material));
            cost += Enhancement.Cost(baseRow, row);
        }
        Wallet.Pay(call, Currency.Aurum, cost);

        int limit = Levels.Exp(piece.ExpTable[EquipmentGrowth.MAX_LEVEL - 1], piece.Rarity);
        int total = Math.Min(piece.Exp + (int)exp, limit);
        piece.Grow(total, Enhancement.Level(total, piece.Rarity, piece.ExpTable));
        foreach (var material in materials)
            material.Remove();
        call.Did(Deed.Enhancement);
    }

    public static void Evolve(Call call, GrowingPiece piece, int targetId)
    {
        Refusal.Unless(piece.Level == EquipmentGrowth.MAX_LEVEL && piece.Targets.Contains(targetId), "It cannot evolve into this.");
        Wallet.Pay(call, Currency.Aurum, Enhancement.EvolutionCost(call.World.Row<EquipmentEvolution>((int)piece.Rarity), piece.Stage));
        foreach (var material in call.World.Row<EquipmentMaterialSet>(piece.MaterialSetOf(targetId)).materials)
            Wallet.Pay(call, (RewardType)material.type, material.id, material.quantity);
        piece.Become(targetId);
        call.Did(Deed.Evolution);
    }

    static EquipmentEnhancement Row(Call call, GrowingPiece piece) =>
        call.World.Row<EquipmentEnhancement>(Enhancement.RowId(piece.Rarity, piece.IsMaterial));
}
