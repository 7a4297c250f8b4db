/*
 * Describes the rows of weapons, armours and accessories, from shared stats down to what is
 * special to one kind. Each Fields method hands a RowStream from call to call, and the order of
 * those calls is the order of the delivered fields, so it must not be rearranged; MasterModel
 * passes the id first. Helpers such as Stats and Resists take the stream in the middle of a chain
 * and return it, which lets a kind place the shared blocks where its own table has them. The
 * sealed classes also build rows for empty slots, which keep id 0 and so name no row of a table.
 */
namespace Orvane.Model.Master;

/// <summary>What weapons, armours and accessories have in common.</summary>
public abstract class EquipmentModel : MasterModel
{
    public string name = "";
    public Rarity rarity;
    public int add_wanryoku,
        add_tairyoku,
        add_kiyousa,
        add_subayasa,
        add_chiryoku,
        add_seishin,
        add_ai,
        add_miryoku;
    /// <summary>
    /// Left out of Stats because their place differs by kind: weapons and armours have icon before
    /// selling_price, accessories have it after.
    /// </summary>
    public int icon,
        selling_price,
        sort_order;

    /// <summary>
    /// Call it with the stream standing just behind the fields that precede the stats. C# evaluates
    /// the argument first, so a chain written inside the parentheses runs before these eight.
    /// </summary>
    internal RowStream Stats(RowStream s) =>
        s.Field(
            ref add_wanryoku,
            ref add_tairyoku,
            ref add_kiyousa,
            ref add_subayasa,
            ref add_chiryoku,
            ref add_seishin,
            ref add_ai,
            ref add_miryoku
        );
}

/// <summary>What armours and accessories have in common.</summary>
public abstract class ProtectionModel : EquipmentModel
{
    public ArmorType armor_type;
    public int add_resist_zan,
        add_resist_da,
        add_resist_totsu,
        add_resist_netsu,
        add_resist_rei,
        add_resist_rai,
        add_resist_you,
        add_resist_inn;
    /// <summary>
    /// Resists against states, in the order of StateDetail 31 to 40.
    /// </summary>
    public int add_resist_doku,
        add_resist_kurayami,
        add_resist_sutan,
        add_resist_mahi,
        add_resist_nemuri,
        add_resist_sekika,
        add_resist_konran,
        add_resist_miryou,
        add_resist_kyousenshi,
        add_resist_kizetsu;

    internal RowStream Resists(RowStream s) =>
        s.Field(
            ref add_resist_zan,
            ref add_resist_da,
            ref add_resist_totsu,
            ref add_resist_netsu,
            ref add_resist_rei,
            ref add_resist_rai,
            ref add_resist_you,
            ref add_resist_inn
        );

    /// <summary>
    /// Ten fields go through one call for eight and two single ones; the order matters, not the
    /// grouping.
    /// </summary>
    internal RowStream StateResists(RowStream s) =>
        s.Field(
                ref add_resist_doku,
                ref add_resist_kurayami,
                ref add_resist_sutan,
                ref add_resist_mahi,
                ref add_resist_nemuri,
                ref add_resist_sekika,
                ref add_resist_konran,
                ref add_resist_miryou
            )
            .Field(ref add_resist_kyousenshi)
            .Field(ref add_resist_kizetsu);
}

public abstract class WeaponBase : EquipmentModel
{
    /// <summary>
    /// Kept as a plain int; the names come from BattleType, by way of Weapon.GetWeaponTypeName.
    /// </summary>
    public int weapon_type,
        weapon_power,
        level_up_weapon_power_bonus_id,
        jutsu_type,
        jutsu_power,
        level_up_jutsu_power_bonus_id;
    public bool is_material;
    public int evolution_stage,
        equipment_material_set_id,
        illust;
    /// <summary>
    /// Goes to the stream without ref, so the stream works on this very list and cannot put another
    /// in its place.
    /// </summary>
    public List<int> evolution_weapon_ids = [];

    /// <summary>
    /// Runs from the inside out: eight fields from name to level_up_jutsu_power_bonus_id, then the
    /// eight stats, then eight more from is_material to sort_order, which makes 24 behind the id.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        Stats(
                s.Field(ref name)
                    .Field(ref rarity)
                    .Field(ref weapon_type)
                    .Field(ref weapon_power)
                    .Field(ref level_up_weapon_power_bonus_id)
                    .Field(ref jutsu_type)
                    .Field(ref jutsu_power)
                    .Field(ref level_up_jutsu_power_bonus_id)
            )
            .Field(ref is_material)
            .Field(ref evolution_stage)
            .Field(ref equipment_material_set_id)
            .Field(evolution_weapon_ids)
            .Field(ref illust)
            .Field(ref icon)
            .Field(ref selling_price)
            .Field(ref sort_order);
}

/// <summary>A weapon, or a material that weapons are fed with.</summary>
public sealed class Weapon : WeaponBase
{
    /// <summary>
    /// Worked out at every read, so it follows a change of weapon_type.
    /// </summary>
    public string weapon_type_name => GetWeaponTypeName(weapon_type);

    /// <summary>
    /// The range check keeps out 0 and the jutsu values of BattleType, which would otherwise be
    /// cast and named as weapons: 9 gives the display name of Yumi, while 0, 11 and 51 give an
    /// empty string.
    /// </summary>
    public static string GetWeaponTypeName(int type) => type is >= 1 and <= 10 ? ((BattleType)type).ToDisplayName() : "";

    /// <summary>Stands for an empty weapon slot.</summary>
    public static Weapon NewNotEquippedWeapon(int weaponType) =>
        new()
        {
            name = GetWeaponTypeName(weaponType),
            rarity = Rarity.B,
            weapon_type = weaponType,
        };
}

public sealed class WeaponContainer : ArrayContainer<Weapon>;

public abstract class ArmorBase : ProtectionModel
{
    /// <summary>
    /// One flag for each of the eight attribute resists, in the order of the add_resist fields. In
    /// the row they follow all eight of those values rather than alternating with them.
    /// </summary>
    public bool can_add_resist_zan,
        can_add_resist_da,
        can_add_resist_totsu,
        can_add_resist_netsu,
        can_add_resist_rei,
        can_add_resist_rai,
        can_add_resist_you,
        can_add_resist_inn;
    public int level_up_resist_bonus_id;
    public bool can_add_resist_doku,
        can_add_resist_kurayami,
        can_add_resist_sutan,
        can_add_resist_mahi,
        can_add_resist_nemuri,
        can_add_resist_sekika,
        can_add_resist_konran,
        can_add_resist_miryou,
        can_add_resist_kyousenshi,
        can_add_resist_kizetsu;
    public int level_up_status_effect_bonus_id;
    public bool is_material;
    public int evolution_stage,
        equipment_material_set_id;
    public List<int> evolution_armor_ids = [];

    /// <summary>
    /// Split into two chains because StateResists wraps the stream instead of continuing a chain.
    /// The first chain's result is dropped and the second starts from s again, which relies on
    /// Field moving that same stream forward. The first chain takes 28 fields, so the state resists
    /// begin at the 29th behind the id.
    /// </summary>
    internal override RowStream Fields(RowStream s)
    {
        Resists(Stats(s.Field(ref name).Field(ref rarity).Field(ref armor_type)))
            .Field(ref can_add_resist_zan)
            .Field(ref can_add_resist_da)
            .Field(ref can_add_resist_totsu)
            .Field(ref can_add_resist_netsu)
            .Field(ref can_add_resist_rei)
            .Field(ref can_add_resist_rai)
            .Field(ref can_add_resist_you)
            .Field(ref can_add_resist_inn)
            .Field(ref level_up_resist_bonus_id);
        // Must come after the chain above, as it continues where that one stopped.
        return StateResists(s)
            .Field(ref can_add_resist_doku)
            .Field(ref can_add_resist_kurayami)
            .Field(ref can_add_resist_sutan)
            .Field(ref can_add_resist_mahi)
            .Field(ref can_add_resist_nemuri)
            .Field(ref can_add_resist_sekika)
            .Field(ref can_add_resist_konran)
            .Field(ref can_add_resist_miryou)
            .Field(ref can_add_resist_kyousenshi)
            .Field(ref can_add_resist_kizetsu)
            .Field(ref level_up_status_effect_bonus_id)
            .Field(ref is_material)
            .Field(ref evolution_stage)
            .Field(ref equipment_material_set_id)
            .Field(evolution_armor_ids)
            .Field(ref icon)
            .Field(ref selling_price)
            .Field(ref sort_order);
    }
}

/// <summary>A main or sub armour, or a material that armours are fed with.</summary>
public sealed class Armor : ArmorBase
{
    /// <summary>Stands for an empty armour slot.</summary>
    public static Armor NewNotEquippedArmor(int armorType) => new() { rarity = Rarity.B, armor_type = (ArmorType)armorType };
}

public sealed class ArmorContainer : ArrayContainer<Armor>;

/// <summary>
/// Has no fields for materials, evolution or level bonuses, unlike weapons and armours.
/// </summary>
public abstract class AccessoryBase : ProtectionModel
{
    /// <summary>
    /// Read it from the innermost call outwards: name, rarity and armor_type, then 8 stats, 8
    /// resists and 10 state resists, then the last three, 32 in all behind the id.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        StateResists(Resists(Stats(s.Field(ref name).Field(ref rarity).Field(ref armor_type))))
            .Field(ref selling_price)
            .Field(ref icon)
            .Field(ref sort_order);
}

/// <summary>An accessory.</summary>
public sealed class Accessory : AccessoryBase
{
    /// <summary>Stands for an empty accessory slot.</summary>
    public static Accessory NewNotEquippedAccessory() => new() { rarity = Rarity.B, armor_type = ArmorType.Soushokuhin };
}

public sealed class AccessoryContainer : ArrayContainer<Accessory>;
