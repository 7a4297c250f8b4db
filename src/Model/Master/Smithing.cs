/*
 * Holds the rows for strengthening, evolving and synthesising equipment and for the materials that
 * this takes. The bases list their fields in a fixed order for a RowStream, which writes or reads
 * with the same chain. Four tables of level bonuses share one layout through LevelUpModel and
 * differ only in type. Equipment and skill materials build on ItemModel and put its fields before
 * their own. No costs are worked out here; the coefficients and amounts are only carried.
 */
namespace Orvane.Model.Master;

/// <summary>What equipment gains by level: item L when it rises from L to L + 1.</summary>
public abstract class LevelUpModel : MasterModel
{
    /// <summary>
    /// The position in the list is the level, so the order is part of the data: sorting the list or
    /// leaving out a level would shift the bonuses after it.
    /// </summary>
    public List<int> level_bonuses = [];

    /// <summary>
    /// A count and then four bytes for each bonus: three bonuses take 4 + 3 * 4 = 16 bytes.
    /// </summary>
    internal override RowStream Fields(RowStream s) => s.Field(level_bonuses);
}

/// <summary>
/// Empty, but not to be merged with the other three: tables are found by row type, so each kind of
/// growth needs a type of its own. To give one kind an extra field, override Fields here, since a
/// change in LevelUpModel reaches all four.
/// </summary>
public abstract class LevelUpWeaponPowerBonusBase : LevelUpModel;

/// <summary>Growth of a weapon's power.</summary>
public sealed class LevelUpWeaponPowerBonus : LevelUpWeaponPowerBonusBase;

public sealed class LevelUpWeaponPowerBonusContainer : ArrayContainer<LevelUpWeaponPowerBonus>;

public abstract class LevelUpJutsuPowerBonusBase : LevelUpModel;

/// <summary>Growth of a weapon's jutsu power.</summary>
public sealed class LevelUpJutsuPowerBonus : LevelUpJutsuPowerBonusBase;

public sealed class LevelUpJutsuPowerBonusContainer : ArrayContainer<LevelUpJutsuPowerBonus>;

public abstract class LevelUpResistBonusBase : LevelUpModel;

/// <summary>Growth of an armour's resistances.</summary>
public sealed class LevelUpResistBonus : LevelUpResistBonusBase;

public sealed class LevelUpResistBonusContainer : ArrayContainer<LevelUpResistBonus>;

public abstract class LevelUpStatusEffectBonusBase : LevelUpModel;

/// <summary>Growth of an armour's resistances to ailments.</summary>
public sealed class LevelUpStatusEffectBonus : LevelUpStatusEffectBonusBase;

public sealed class LevelUpStatusEffectBonusContainer : ArrayContainer<LevelUpStatusEffectBonus>;

public abstract class EquipmentEnhancementBase : MasterModel
{
    public Rarity rarity;
    public bool is_material;
    /// <summary>
    /// Floats pass through the stream as their raw four bytes, so a coefficient reads back exactly
    /// as it was written.
    /// </summary>
    public float base_cost_coefficient;
    public int material_cost,
        material_exp;
    public float material_exp_level_coefficient,
        material_exp_evolution_coefficient;

    /// <summary>
    /// Takes 25 bytes: six values of four bytes and one byte for is_material.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref rarity)
            .Field(ref is_material)
            .Field(ref base_cost_coefficient)
            .Field(ref material_cost)
            .Field(ref material_exp)
            .Field(ref material_exp_level_coefficient)
            .Field(ref material_exp_evolution_coefficient);
}

/// <summary>Cost and experience of feeding equipment, by rarity and kind.</summary>
public sealed class EquipmentEnhancement : EquipmentEnhancementBase;

public sealed class EquipmentEnhancementContainer : ArrayContainer<EquipmentEnhancement>;

public abstract class EquipmentEvolutionBase : MasterModel
{
    public Rarity rarity;
    public int base_cost;
    public float base_cost_evolution_coefficient;

    /// <summary>
    /// The rarity is stored as a field although the id stands for it too; this walk does not
    /// compare the two.
    /// </summary>
    internal override RowStream Fields(RowStream s) => s.Field(ref rarity).Field(ref base_cost).Field(ref base_cost_evolution_coefficient);
}

/// <summary>Cost of evolving equipment; the id is the rarity.</summary>
public sealed class EquipmentEvolution : EquipmentEvolutionBase;

public sealed class EquipmentEvolutionContainer : ArrayContainer<EquipmentEvolution>;

public abstract class EquipmentMaterialBase : ItemModel
{
    public int equipment_material_category_id,
        selling_price;
    public Rarity rarity;
    public int sort_order;

    /// <summary>
    /// The fields of ItemModel must go first, for writing and reading alike. A field added there
    /// moves everything that follows in this table and in SkillMaterial.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        base.Fields(s).Field(ref equipment_material_category_id).Field(ref selling_price).Field(ref rarity).Field(ref sort_order);
}

/// <summary>A material that evolves equipment.</summary>
public sealed class EquipmentMaterial : EquipmentMaterialBase;

public sealed class EquipmentMaterialContainer : ArrayContainer<EquipmentMaterial>;

public abstract class EquipmentMaterialCategoryBase : MasterModel
{
    public string name = "";
    public int sort_order;

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref sort_order);
}

/// <summary>A family of equipment materials.</summary>
public sealed class EquipmentMaterialCategory : EquipmentMaterialCategoryBase;

public sealed class EquipmentMaterialCategoryContainer : ArrayContainer<EquipmentMaterialCategory>;

public abstract class EquipmentMaterialSetBase : MasterModel
{
    /// <summary>One kind of material and how many of it.</summary>
    public sealed class Material : IRecord
    {
        /// <summary>
        /// Three numbers, 12 bytes for each material; a set of two takes 4 + 2 * 12 = 28 bytes.
        /// </summary>
        public int type,
            id,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity);
    }

    /// <summary>
    /// A set may be empty: it is then stored as the count 0 and read back as an empty list, not as
    /// null.
    /// </summary>
    public List<Material> materials = [];

    internal override RowStream Fields(RowStream s) => s.Records(materials);
}

/// <summary>What an evolution consumes.</summary>
public sealed class EquipmentMaterialSet : EquipmentMaterialSetBase;

public sealed class EquipmentMaterialSetContainer : ArrayContainer<EquipmentMaterialSet>;

public abstract class EquipmentMaterialSynthesisBase : MasterModel
{
    public Rarity rarity;
    public int quantity,
        required_quantity,
        required_aurum;

    /// <summary>
    /// Four values of four bytes, 16 in all. Quantity and required quantity stand side by side with
    /// the same type, so swapping them would still read without an error, but with the wrong
    /// numbers.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref rarity).Field(ref quantity).Field(ref required_quantity).Field(ref required_aurum);
}

/// <summary>The making of a material from lower ones.</summary>
public sealed class EquipmentMaterialSynthesis : EquipmentMaterialSynthesisBase;

public sealed class EquipmentMaterialSynthesisContainer : ArrayContainer<EquipmentMaterialSynthesis>;

public abstract class SkillMaterialBase : ItemModel
{
    public int selling_price;
    public Rarity rarity;
    public int sort_order;

    /// <summary>
    /// Differs from the walk of EquipmentMaterial by the category id, which skill materials do not
    /// have, so rows of the two tables cannot be read with each other's chain.
    /// </summary>
    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref selling_price).Field(ref rarity).Field(ref sort_order);
}

/// <summary>A material that awakens skills.</summary>
public sealed class SkillMaterial : SkillMaterialBase;

public sealed class SkillMaterialContainer : ArrayContainer<SkillMaterial>;
