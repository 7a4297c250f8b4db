using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Smith;

using Kind = ShopEquipmentType;

/// <summary>The shared formulas and the store's lists, applied to the player's records.</summary>
static class SmithRules
{
    extension(IGrowingEquipment piece)
    {
        public Kind Kind =>
            piece is ArmorDetail armor
                ? armor.IsMainArmor
                    ? Kind.MainArmor
                    : Kind.SubArmor
                : Kind.Weapon;

        /// <summary>The experience that this piece gains from a material.</summary>
        public float ExpFrom(IGrowingEquipment material) =>
            Enhancement.Exp(EnhancementRow(material), material.Level, material.Stage, material.Type == piece.Type);

        /// <summary>The aurum that feeding it a material costs.</summary>
        public int CostOf(IGrowingEquipment material) => Enhancement.Cost(EnhancementRow(piece), EnhancementRow(material));

        public int EvolutionCost => Enhancement.EvolutionCost(EquipmentEvolutionContainer.Get((int)piece.Row.rarity)!, piece.Stage);

        /// <summary>What evolving into this piece takes.</summary>
        public List<EquipmentMaterialSetBase.Material> Materials => EquipmentMaterialSetContainer.Get(piece.MaterialSetId)?.materials ?? [];
    }

    extension(PlayerDataStore store)
    {
        public bool HoldsMaterialsOf(IGrowingEquipment target) =>
            target.Materials.TrueForAll(need => store.GetQuantity(need.id) >= need.quantity);

        /// <summary>Main and sub armours are one list.</summary>
        public IReadOnlyList<IEquipment> Equipment(EquipmentType type) =>
            type switch
            {
                EquipmentType.Weapon => store.WeaponList,
                EquipmentType.Armor => store.ArmorList,
                EquipmentType.Accessory => store.AccessoryList,
                _ => [],
            };
    }

    static EquipmentEnhancement EnhancementRow(IEquipment piece) =>
        EquipmentEnhancementContainer.Get(Enhancement.RowId(piece.Row.rarity, piece.IsMaterial))!;

    /// <summary>Sets the flags of the padlock and the "worn" tag from what the server says.</summary>
    public static void ShowLocks(this IEquipment piece) => (piece.IsFavorite, piece.IsAvailable) = (piece.Lock, piece.SoftLock);
}
