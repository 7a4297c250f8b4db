using Orvane.Model.Master;

namespace Orvane.Model.Api;

// Weapons that are shown without being owned. What looks into a table reads the client's installed ones.
public partial class WeaponDetail
{
    int emptySlotType;

    /// <summary>A new piece that the player does not own.</summary>
    public WeaponDetail(Weapon master)
    {
        WeaponId = master.id;
        Level = 1;
        WeaponPower = master.weapon_power;
        JutsuPower = master.jutsu_power;
    }

    public int WeaponType => WeaponId != 0 && WeaponContainer.Get(WeaponId) is { } master ? master.weapon_type : emptySlotType;

    public static WeaponDetail NewNotEquippedWeapon(int weaponType) =>
        new()
        {
            IsHaving = false,
            Level = 1,
            emptySlotType = weaponType,
        };

    /// <summary>The weapon at its last level.</summary>
    public static WeaponDetail MaxLevelWeapon(Weapon master)
    {
        var last = WeaponExpTableContainer.Array[^1];
        var weapon = new WeaponDetail(master)
        {
            Level = last.id,
            LevelExp = Levels.Exp(last, master.rarity),
            JutsuPower = null,
        };
        weapon.WeaponPower += LevelUpWeaponPowerBonusContainer.Get(master.level_up_weapon_power_bonus_id)!.level_bonuses.Sum();
        if (master.jutsu_power != 0)
        {
            weapon.JutsuPower =
                master.jutsu_power + LevelUpJutsuPowerBonusContainer.Get(master.level_up_jutsu_power_bonus_id)!.level_bonuses.Sum();
        }
        return weapon;
    }

    /// <summary>Takes over what the server says about the piece; marks of a list cell stay.</summary>
    public void Copy(WeaponDetail org) =>
        (Id, WeaponId, Lock, SoftLock, LevelExp, Level, WeaponPower, JutsuPower) = (
            org.Id,
            org.WeaponId,
            org.Lock,
            org.SoftLock,
            org.LevelExp,
            org.Level,
            org.WeaponPower,
            org.JutsuPower
        );
}
