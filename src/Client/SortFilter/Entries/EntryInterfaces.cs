/*
 * Declares the read-only views through which list entries offer themselves to sorting and
 * filtering. The two uses have separate interfaces, and an entry class implements one of each.
 * Equipment is layered: first what owned pieces have in common, then what can be enhanced, then
 * weapon and armour, while accessories branch off before enhancement.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

// What sorting and filtering read of an entry. The single stats and resistances come with the interfaces below these.

public interface ISortableStyle : IStatus, IAttributeResistance
{
    int StyleId { get; }
    int CombatPower { get; }
    Rarity Rarity { get; }
    int StyleLevel { get; }
    int WeaponType { get; }
    Series Series { get; }
}

public interface ISortableCharacter : IStatus
{
    int CharacterId { get; }
    int GetAt { get; }
    Series Series { get; }
}

/// <summary>What lists tell of every owned piece of equipment.</summary>
public interface ISortableEquipment : IStatusEffect
{
    int GetAt { get; }
    Rarity Rarity { get; }
    bool IsLock { get; }
}

/// <summary>A piece that can be enhanced.</summary>
public interface ISortableGrowing : ISortableEquipment
{
    int Evolution { get; }
    int Level { get; }
    bool IsLevelMax { get; }
}

public interface ISortableWeapon : ISortableGrowing
{
    int WeaponId { get; }
    int WeaponType { get; }
    int WeaponPower { get; }
}

public interface ISortableArmor : ISortableGrowing, IAttributeResistance, IStateResistance
{
    int ArmorId { get; }
    ArmorType ArmorType { get; }
}

public interface ISortableAccessory : ISortableEquipment, IAttributeResistance, IStateResistance
{
    int AccessoryId { get; }
}

public interface ISortablePresent
{
    int RewardId { get; }
    int ReceivedAt { get; }
}

public interface IFilterableCharacter
{
    Gender Gender { get; }
    Series Series { get; }
}

/// <summary>
/// Extends the character view so that the style test can hand a style on to the character test.
/// </summary>
public interface IFilterableStyle : IFilterableCharacter
{
    /// <summary>
    /// Master data's code, which FilterConfig.WeaponTypeMap translates into a filter value.
    /// </summary>
    int WeaponType { get; }
    List<int> ProperJutsus { get; }
    IEnumerable<int> AttackAttributes { get; }
    IEnumerable<Status> GrowthTrends { get; }
    int Role { get; }
    bool HasEventAbility { get; }
}

public interface IFilterableWeapon : IStatusEffect
{
    Rarity Rarity { get; }
    int WeaponType { get; }
    int JutsuType { get; }
    bool IsMaterial { get; }
}

public interface IFilterableAccessory : IStatusEffect, IAttributeResistance, IStateResistance
{
    Rarity Rarity { get; }
}

/// <summary>
/// An armour is filtered like an accessory, plus the question of material; the inheritance lets the
/// accessory test run on it unchanged.
/// </summary>
public interface IFilterableArmor : IFilterableAccessory
{
    bool IsMaterial { get; }
}

public interface IFilterablePresent
{
    IReward Reward { get; }
}
