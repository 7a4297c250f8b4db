/*
 * Chooses the pictures of armour, accessories and strengthening materials, the outlines for empty
 * slots, and the evolution seals. EquipmentIcon groups three holders: outlines for weapons,
 * outlines for armour, and ArmorSprites for real pieces. ArmorSprites first tries a picture loaded
 * by the row's icon number and falls back to one for the armour type, while materials are matched
 * by their id.
 */
using Orvane.Model.Master;
using static Orvane.Model.EquipmentConstant;
using static Orvane.UI.IconSkin;

namespace Orvane;

/// <summary>The pictures of armour, and the placeholders of empty slots.</summary>
public sealed class EquipmentIcon : SOSingletonBase<EquipmentIcon>
{
    /// <summary>
    /// Uses the same weapon numbers as WeaponTypeSprites but reads the "Empty" family, so type 1
    /// gives the outline of a sword.
    /// </summary>
    public DefaultWeaponSprites defaultWeapon = new();
    public DefaultArmorSprites defaultArmor = new();
    public ArmorSprites armor = new();

    public DefaultWeaponSprites DefaultWeapon => defaultWeapon;
    public DefaultArmorSprites DefaultArmor => defaultArmor;
    public ArmorSprites Armor => armor;
}

/// <summary>The placeholder of an empty weapon slot.</summary>
public sealed class DefaultWeaponSprites() : WeaponSprites("Empty");

/// <summary>The placeholder of an empty armour slot.</summary>
public sealed class DefaultArmorSprites
{
    /// <summary>
    /// Three outlines serve nine armour types, because an empty slot shows a group and not an exact
    /// kind.
    /// </summary>
    public Sprite? mainArmor = Of("Empty/MainArmor"),
        subArmor = Of("Empty/SubArmor"),
        accessory = Of("Empty/Accessory");

    /// <summary>
    /// For example, type 3 gives the main outline, 6 the sub outline and 9 the accessory; 0 or 10
    /// gives null.
    /// </summary>
    public Sprite? Get(int armorType) =>
        armorType switch
        {
            >= 1 and <= 4 => mainArmor,
            >= 5 and <= 8 => subArmor,
            9 => accessory,
            _ => null,
        };
}

/// <summary>The pictures of armours and accessories, and of the materials that strengthen them. A piece without its own has its kind's.</summary>
public sealed class ArmorSprites
{
    /// <summary>Where the built-in pictures lie; their names hold the icon number that rows give.</summary>
    public const string FOLDER = "Texture/Icon/Outfit",
        FILE = "tex_outfit_{0}";

    /// <summary>
    /// The pictures used per armour type and per material. Those of single pieces are not held here
    /// but loaded by Own.
    /// </summary>
    public Sprite? zenshinyoroi = Of("Armor/Zenshinyoroi"),
        juuyoroi = Of("Armor/Juuyoroi"),
        keiyoroi = Of("Armor/Keiyoroi"),
        robu = Of("Armor/Robu"),
        kabuto = Of("Armor/Kabuto"),
        kote = Of("Armor/Kote"),
        gusoku = Of("Armor/Gusoku"),
        fuku = Of("Armor/Fuku"),
        soushokuhin = Of("Armor/Soushokuhin"),
        mainArmorMaterialA = Of("Armor/MainMaterialA"),
        mainArmorMaterialS = Of("Armor/MainMaterialS"),
        mainArmorMaterialSS = Of("Armor/MainMaterialSS"),
        subArmorMaterialA = Of("Armor/SubMaterialA"),
        subArmorMaterialS = Of("Armor/SubMaterialS"),
        subArmorMaterialSS = Of("Armor/SubMaterialSS");

    /// <summary>
    /// Materials are sorted out first and never reach the icon number or the type. For other armour
    /// with icon 12, "tex_outfit_12" is tried, and if that gives null the picture of its
    /// armour_type is used.
    /// </summary>
    public Sprite? Get(Armor armor) => armor.is_material ? GetMaterial(armor) : Own(armor.icon) ?? GetArmor(armor.armor_type);

    /// <summary>
    /// Accessories have no material branch here; otherwise the same two steps apply.
    /// </summary>
    public Sprite? Get(Accessory accessory) => Own(accessory.icon) ?? GetArmor(accessory.armor_type);

    /// <summary>
    /// Its null is the signal for the fallback in both Get methods, so it must not put in a
    /// substitute.
    /// </summary>
    static Sprite? Own(int icon) => new SpriteAtlas(FOLDER).GetSprite(string.Format(FILE, icon));

    public Sprite? GetArmor(ArmorType armorType) =>
        armorType switch
        {
            ArmorType.Zenshinyoroi => zenshinyoroi,
            ArmorType.Juuyoroi => juuyoroi,
            ArmorType.Keiyoroi => keiyoroi,
            ArmorType.Robu => robu,
            ArmorType.Fuku => fuku,
            ArmorType.Kabuto => kabuto,
            ArmorType.Kote => kote,
            ArmorType.Gusoku => gusoku,
            ArmorType.Soushokuhin => soushokuhin,
            _ => null,
        };

    /// <summary>
    /// Matches exact ids, so a new material needs both a case and a field here; without them it
    /// gets null and not the picture of its type.
    /// </summary>
    public Sprite? GetMaterial(Armor armor) =>
        armor.id switch
        {
            MAIN_ARMOR_MATERIAL_A_ID => mainArmorMaterialA,
            MAIN_ARMOR_MATERIAL_S_ID => mainArmorMaterialS,
            MAIN_ARMOR_MATERIAL_SS_ID => mainArmorMaterialSS,
            SUB_ARMOR_MATERIAL_A_ID => subArmorMaterialA,
            SUB_ARMOR_MATERIAL_S_ID => subArmorMaterialS,
            SUB_ARMOR_MATERIAL_SS_ID => subArmorMaterialSS,
            _ => null,
        };
}

/// <summary>How often a piece of equipment has evolved.</summary>
public sealed class EvolutionIcon : SOSingletonBase<EvolutionIcon>
{
    public Sprite? one = Of("Evolution/1"),
        two = Of("Evolution/2"),
        three = Of("Evolution/3"),
        four = Of("Evolution/4");

    /// <summary>
    /// Stage 0 falls to the last arm, so a piece that has not evolved has no seal. Stages above 4
    /// give null too.
    /// </summary>
    public Sprite? Get(int stage) =>
        stage switch
        {
            1 => one,
            2 => two,
            3 => three,
            4 => four,
            _ => null,
        };
}
