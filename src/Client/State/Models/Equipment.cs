using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

// Pieces as the player owns them. Each has an empty form, so that a party member always wears four pieces.
// Their ids are those of the owned pieces; an empty slot has none.

/// <summary>An owned weapon, or the empty slot of a weapon type.</summary>
public sealed class Weapon(Master.Weapon masterWeapon, WeaponDetail playerWeapon) : IStatusEffect, IPower
{
    public Weapon(int weaponType)
        : this(Master.Weapon.NewNotEquippedWeapon(weaponType), WeaponDetail.NewNotEquippedWeapon(weaponType)) { }

    public Master.Weapon MasterWeapon => masterWeapon;
    public WeaponDetail PlayerWeapon => playerWeapon;
    public int? WeaponId => playerWeapon.Id is >= 1 and int id ? id : null;
    public int WeaponPower => playerWeapon.WeaponPower;
    public int JutsuPower => playerWeapon.JutsuPower ?? 0;
    public int Power => Model.CombatPower.Power(playerWeapon);
    public int CombatPower => Model.CombatPower.Of(masterWeapon, playerWeapon);

    public int GetAdd(Status status) => Stats.Added(masterWeapon)[(int)status];

    public Weapon Clone() => new(masterWeapon, playerWeapon.Clone());
}

/// <summary>An owned armour, or an empty slot. Each piece has resistances of its own.</summary>
public sealed class Armor(Master.Armor masterArmor, ArmorDetail playerArmor) : IStatusEffect, IAttributeResistance, IStateResistance
{
    public Armor(ArmorType armorType)
        : this(Master.Armor.NewNotEquippedArmor((int)armorType), ArmorDetail.NewNotEquippedArmor(armorType)) { }

    public Master.Armor MasterArmor => masterArmor;
    public ArmorDetail PlayerArmor => playerArmor;
    public int? ArmorId => playerArmor.Id is >= 1 and int id ? id : null;
    public int CombatPower => Model.CombatPower.Of(masterArmor, playerArmor);

    public int GetAdd(Status status) => Stats.Added(masterArmor)[(int)status];

    public int GetResist(ResistAttribute attribute) => Stats.Resists(playerArmor)[(int)attribute - 1];

    public int GetResist(State state) => Stats.StateResists(playerArmor)[(int)state];

    public Armor Clone() => new(masterArmor, playerArmor.Clone());
}

/// <summary>An owned accessory, or the empty slot.</summary>
public sealed class Accessory(Master.Accessory masterAccessory, AccessoryRef playerAccessory)
    : IStatusEffect,
        IAttributeResistance,
        IStateResistance
{
    public Accessory()
        : this(Master.Accessory.NewNotEquippedAccessory(), AccessoryRef.NewNotEquippedAccessory()) { }

    public Master.Accessory MasterAccessory => masterAccessory;
    public AccessoryRef PlayerAccessory => playerAccessory;
    public int? AccessoryId => playerAccessory.Id is >= 1 and int id ? id : null;
    public int CombatPower => Model.CombatPower.Of(masterAccessory);

    public int GetAdd(Status status) => Stats.Added(masterAccessory)[(int)status];

    public int GetResist(ResistAttribute attribute) => Stats.Resists(masterAccessory)[(int)attribute - 1];

    public int GetResist(State state) => Stats.StateResists(masterAccessory)[(int)state];

    public Accessory Clone() => new(masterAccessory, playerAccessory.Clone());
}

/// <summary>The skill that a party member has from another style, or none.</summary>
public sealed class InheritedSkill(Skill masterSkill, SkillStatus playerSkill) : IInheritable
{
    public InheritedSkill()
        : this(Skill.NewNotInheritedSkill(), SkillStatus.NewNotInheritedSkill()) { }

    public InheritedSkill(Skill masterSkill, SkillRef inheritableSkill)
        : this(masterSkill, new SkillStatus(inheritableSkill)) { }

    public Skill MasterSkill => masterSkill;
    public SkillStatus PlayerSkill => playerSkill;
    public int? SkillId => IsInherited ? masterSkill.id : null;
    public bool IsInherited => masterSkill.id > 0;

    public InheritedSkill Clone() => new(masterSkill, playerSkill.Clone());
}
