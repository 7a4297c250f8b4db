using Orvane.Model.Master;

namespace Orvane.Model.Api;

// One view of the three kinds of record, for screens that treat them alike. It reads the client's installed tables.

/// <summary>The record of a weapon, an armour or an accessory, with the flags that its thumbnail follows.</summary>
public interface IEquipment : IMarkable, INumberMarkable, IDisable, IFavoritable, IAvailable
{
    int Id { get; }
    bool Lock { get; }
    bool SoftLock { get; }
    EquipmentModel Row { get; }
    bool IsMaterial => false;
    int Stage => 0;

    new int NumberMarked { get; set; }
    new bool IsDisabled { get; set; }
    new bool IsFavorite { get; set; }
    new bool IsAvailable { get; set; }

    /// <summary>Neither locked nor worn: it may be fed or sold.</summary>
    bool IsFree => !Lock && !SoftLock;
}

/// <summary>A weapon or an armour: it has levels and can evolve.</summary>
public interface IGrowingEquipment : IEquipment, IComparable, IWarnable, IPossible
{
    int Level { get; }
    int LevelExp { get; }

    /// <summary>The weapon type or the armour type.</summary>
    int Type { get; }
    string TypeName { get; }
    IReadOnlyList<ExpTableModel> ExpTable { get; }

    /// <summary>The materials that evolving into this piece takes.</summary>
    int MaterialSetId { get; }

    /// <summary>What it can evolve into, as new pieces of level 1.</summary>
    IEnumerable<IGrowingEquipment> Targets { get; }

    /// <summary>On the base of an enhancement: the experience of the selected materials.</summary>
    float SelectedExp { get; set; }

    new bool IsSame { get; set; }
    new string? WarningMessage { get; set; }
    new bool IsPossible { get; set; }

    bool IsLevelMax => Level == EquipmentConstant.MAX_LEVEL;

    /// <summary>A copy with the powers or resistances of a higher level.</summary>
    IGrowingEquipment RaisedTo(int level);

    /// <summary>The total experience with which a level begins.</summary>
    int ExpOf(int level) => Levels.Exp(ExpTable[level - 1], Row.rarity);

    int LevelOf(int exp) => Enhancement.Level(exp, Row.rarity, ExpTable);
}

public partial class WeaponDetail : IGrowingEquipment
{
    Master.Weapon MasterRow => WeaponContainer.Get(WeaponId)!;

    int IEquipment.Id => Id;
    bool IEquipment.Lock => Lock;
    bool IEquipment.SoftLock => SoftLock;
    EquipmentModel IEquipment.Row => MasterRow;
    bool IEquipment.IsMaterial => MasterRow.is_material;
    int IEquipment.Stage => MasterRow.evolution_stage;
    int IGrowingEquipment.Level => Level;
    int IGrowingEquipment.LevelExp => LevelExp;
    int IGrowingEquipment.Type => WeaponType;
    string IGrowingEquipment.TypeName => MasterRow.weapon_type_name;
    IReadOnlyList<ExpTableModel> IGrowingEquipment.ExpTable => WeaponExpTableContainer.Array;
    int IGrowingEquipment.MaterialSetId => MasterRow.equipment_material_set_id;

    IEnumerable<IGrowingEquipment> IGrowingEquipment.Targets =>
        MasterRow.evolution_weapon_ids.Select(id => new WeaponDetail(WeaponContainer.Get(id)!));

    float IGrowingEquipment.SelectedExp
    {
        get => SelectedWeaponExp;
        set => SelectedWeaponExp = value;
    }

    IGrowingEquipment IGrowingEquipment.RaisedTo(int level)
    {
        var raised = Clone();
        EquipmentGrowth.Raise(
            raised,
            level,
            LevelUpWeaponPowerBonusContainer.Get(MasterRow.level_up_weapon_power_bonus_id),
            LevelUpJutsuPowerBonusContainer.Get(MasterRow.level_up_jutsu_power_bonus_id)
        );
        return raised;
    }
}

public partial class ArmorDetail : IGrowingEquipment
{
    Master.Armor MasterRow => ArmorContainer.Get(ArmorId)!;

    int IEquipment.Id => Id;
    bool IEquipment.Lock => Lock;
    bool IEquipment.SoftLock => SoftLock;
    EquipmentModel IEquipment.Row => MasterRow;
    bool IEquipment.IsMaterial => MasterRow.is_material;
    int IEquipment.Stage => MasterRow.evolution_stage;
    int IGrowingEquipment.Level => Level;
    int IGrowingEquipment.LevelExp => LevelExp;
    int IGrowingEquipment.Type => (int)ArmorType;
    IReadOnlyList<ExpTableModel> IGrowingEquipment.ExpTable => ArmorExpTableContainer.Array;
    int IGrowingEquipment.MaterialSetId => MasterRow.equipment_material_set_id;

    IEnumerable<IGrowingEquipment> IGrowingEquipment.Targets =>
        MasterRow.evolution_armor_ids.Select(id => DefaultLevelArmor(ArmorContainer.Get(id)!));

    float IGrowingEquipment.SelectedExp
    {
        get => SelectedArmorExp;
        set => SelectedArmorExp = value;
    }

    IGrowingEquipment IGrowingEquipment.RaisedTo(int level)
    {
        var raised = Clone();
        EquipmentGrowth.Raise(raised, level, MasterRow, LevelUpResistBonusContainer.Get(MasterRow.level_up_resist_bonus_id));
        return raised;
    }
}

public partial class AccessoryRef : IEquipment
{
    int IEquipment.Id => Id;
    bool IEquipment.Lock => Lock;
    bool IEquipment.SoftLock => SoftLock;
    EquipmentModel IEquipment.Row => AccessoryContainer.Get(AccessoryId)!;
}
