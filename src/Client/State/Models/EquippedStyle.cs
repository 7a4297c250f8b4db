/*
 * Adds up a party member's values on each read from its styled character, weapon, two armors and
 * accessory, so a changed part shows at once. The Change methods replace parts and raise IsDirty,
 * which Party reads to tell whether it has been edited. Clone carries the parts, the place and
 * that flag over to the copy.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A party member: a styled character and what it wears and has inherited.</summary>
public sealed class EquippedStyle(
    StyledCharacter styledCharacter,
    Weapon weapon,
    Armor mainArmor,
    Armor subArmor,
    Accessory accessory,
    InheritedSkill inheritedSkill
) : IStatus, IAttributeResistance, IStateResistance, IStatusPromotion
{
    public StyledCharacter StyledCharacter { get; private set; } = styledCharacter;
    public Weapon Weapon { get; private set; } = weapon;
    public Armor MainArmor { get; private set; } = mainArmor;
    public Armor SubArmor { get; private set; } = subArmor;
    public Accessory Accessory { get; private set; } = accessory;
    public InheritedSkill InheritedSkill { get; private set; } = inheritedSkill;

    /// <summary>The place in the party.</summary>
    public int Order { get; set; }

    /// <summary>Changed since it was built.</summary>
    public bool IsDirty { get; private set; }

    public int CharacterId => StyledCharacter.CharacterId;
    public int StyleId => StyledCharacter.StyleId;

    public int Hp => StyledCharacter.Hp;
    public int Lp => StyledCharacter.Lp;
    public int InitialBp => StyledCharacter.InitialBp;
    public int MaxBp => StyledCharacter.MaxBp;
    public int RecoveryBp => StyledCharacter.RecoveryBp;

    /// <summary>
    /// The character's stat is rounded down before the equipment is added: 120.7 with 15 from
    /// equipment gives 120 + 15 = 135.
    /// </summary>
    public int GetStatus(Status status) => StyledCharacter.GetStatus(status) + GetEquipmentAdd(status);

    public int GetPromotion(Status status) => StyledCharacter.GetPromotion(status);

    public int GetEquipmentAdd(Status status) =>
        Weapon.GetAdd(status) + MainArmor.GetAdd(status) + SubArmor.GetAdd(status) + Accessory.GetAdd(status);

    /// <summary>
    /// The weapon has no part in resistances. The character's share already holds the bonuses of
    /// its style's levels.
    /// </summary>
    public int GetResist(ResistAttribute attribute) =>
        StyledCharacter.GetResist(attribute)
        + MainArmor.GetResist(attribute)
        + SubArmor.GetResist(attribute)
        + Accessory.GetResist(attribute);

    /// <summary>
    /// Only armor and accessory count here, as a styled character has no resistance to states.
    /// </summary>
    public int GetResist(State state) => MainArmor.GetResist(state) + SubArmor.GetResist(state) + Accessory.GetResist(state);

    public int EquipmentCombatPower => Weapon.CombatPower + MainArmor.CombatPower + SubArmor.CombatPower + Accessory.CombatPower;
    public int CombatPower => StyledCharacter.CombatPower + EquipmentCombatPower;

    /// <summary>
    /// The flag goes up even when the same weapon is put on again; no comparison is made.
    /// </summary>
    public void ChangeWeapon(Weapon weapon) => (Weapon, IsDirty) = (weapon, true);

    public void ChangeMainArmor(Armor mainArmor) => (MainArmor, IsDirty) = (mainArmor, true);

    public void ChangeSubArmor(Armor subArmor) => (SubArmor, IsDirty) = (subArmor, true);

    public void ChangeAccessory(Accessory accessory) => (Accessory, IsDirty) = (accessory, true);

    public void ChangeInheritedSkill(InheritedSkill inheritedSkill) => (InheritedSkill, IsDirty) = (inheritedSkill, true);

    /// <summary>Puts on what the other one wears.</summary>
    public void ChangeEquipment(EquippedStyle style) =>
        (Weapon, MainArmor, SubArmor, Accessory, IsDirty) = (style.Weapon, style.MainArmor, style.SubArmor, style.Accessory, true);

    /// <summary>Another style keeps the weapon if it can hold it, and the inherited skill if it is the same character and lacks the skill.</summary>
    public void ChangeStyle(StyledCharacter newStyledCharacter)
    {
        // Weapon types are compared while StyledCharacter is still the former one. On a difference
        // the weapon gives way to an empty one of the new type; armor and accessory stay on.
        int weaponType = newStyledCharacter.Style.MasterStyle.weapon_type;
        if (weaponType != StyledCharacter.Style.MasterStyle.weapon_type)
            Weapon = new Weapon(weaponType);
        // Only a mastered skill counts, so a style that has the skill unmastered keeps the
        // inherited one. A skill without a master row matches nothing.
        bool isMastered = newStyledCharacter.Style.SkillList.Exists(skill =>
            skill.PlayerSkill.Mastered && skill.MasterSkill?.id == InheritedSkill.MasterSkill.id
        );
        // CharacterId still reads the former character here, which is why StyledCharacter is
        // replaced last.
        if (newStyledCharacter.CharacterId != CharacterId || isMastered)
            InheritedSkill = new InheritedSkill();
        (StyledCharacter, IsDirty) = (newStyledCharacter, true);
    }

    public bool IsEquipped(WeaponDetail weapon) => Weapon.WeaponId == weapon.Id;

    /// <summary>
    /// An armor is compared only with the slot of its own kind, so an id in the other slot does not
    /// count.
    /// </summary>
    public bool IsEquipped(ArmorDetail armor) =>
        armor.IsMainArmor && MainArmor.ArmorId == armor.Id || armor.IsSubArmor && SubArmor.ArmorId == armor.Id;

    public bool IsEquipped(AccessoryRef accessory) => Accessory.AccessoryId == accessory.Id;

    /// <summary>
    /// Order and IsDirty are not constructor parameters; without the initializer the copy would
    /// stand at place 0 and look unedited.
    /// </summary>
    public EquippedStyle Clone() =>
        new(StyledCharacter.Clone(), Weapon.Clone(), MainArmor.Clone(), SubArmor.Clone(), Accessory.Clone(), InheritedSkill.Clone())
        {
            Order = Order,
            IsDirty = IsDirty,
        };
}
