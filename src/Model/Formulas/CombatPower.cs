using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Battle points of every style, and the pieces that a second copy is worth.</summary>
public static class StyleConstant
{
    public const int INITIAL_BP = 10,
        MAX_BP = 20,
        RECOVERY_BP = 3;
    public const int CONVERT_PIECE_NUMBER_SS = 40,
        CONVERT_PIECE_NUMBER_S = 30,
        CONVERT_PIECE_NUMBER_A = 20;

    /// <summary>The pieces that are given for a style which the player already owns.</summary>
    public static int ConvertedPieces(Rarity? rarity) =>
        rarity switch
        {
            Rarity.A => CONVERT_PIECE_NUMBER_A,
            Rarity.S => CONVERT_PIECE_NUMBER_S,
            Rarity.Ss => CONVERT_PIECE_NUMBER_SS,
            _ => 0,
        };
}

/// <summary>How much each value of a styled character counts.</summary>
public static class StyleCombatPowerFactor
{
    public static readonly float Hp = 5,
        Wanryoku = 6,
        Tairyoku = 6,
        Kiyousa = 4,
        Subayasa = 4,
        Chiryoku = 4,
        Seishin = 4,
        Ai = 2,
        Miryoku = 2;
}

/// <summary>How much each value of a weapon counts.</summary>
public static class WeaponCombatPowerFactor
{
    public static readonly int Power = 4,
        Wanryoku = 3,
        Tairyoku = 3,
        Kiyousa = 2,
        Subayasa = 2,
        Chiryoku = 2,
        Seishin = 2,
        Ai = 1,
        Miryoku = 1;
}

/// <summary>How much each stat of an armour counts.</summary>
public static class ArmorCombatPowerFactor
{
    public static readonly int Wanryoku = 3,
        Tairyoku = 3,
        Kiyousa = 2,
        Subayasa = 2,
        Chiryoku = 2,
        Seishin = 2,
        Ai = 1,
        Miryoku = 1;
}

/// <summary>How much each stat of an accessory counts.</summary>
public static class AccessoryCombatPowerFactor
{
    public static readonly int Wanryoku = 3,
        Tairyoku = 3,
        Kiyousa = 2,
        Subayasa = 2,
        Chiryoku = 2,
        Seishin = 2,
        Ai = 1,
        Miryoku = 1;
}

/// <summary>
/// Stats and combat power as both sides compute them: in single precision, each step in this order,
/// since a number rounded elsewhere would differ by one.
/// </summary>
public static class CombatPower
{
    /// <summary>A character's stat in a style: the style's rate in percent, then what its level has unlocked.</summary>
    public static float StyledStat(int characterStat, float rate, int bonus)
    {
        float share = rate / 100f;
        float part = characterStat * share;
        return part + bonus;
    }

    /// <summary>The power of a styled character. Stats by <see cref="Status"/> and not yet rounded; all eight resistances.</summary>
    public static int Of(int hp, IReadOnlyList<float> stats, IReadOnlyList<int> resists)
    {
        float power = hp * StyleCombatPowerFactor.Hp;
        power += stats[(int)Status.Wanryoku] * StyleCombatPowerFactor.Wanryoku;
        power += stats[(int)Status.Tairyoku] * StyleCombatPowerFactor.Tairyoku;
        power += stats[(int)Status.Kiyousa] * StyleCombatPowerFactor.Kiyousa;
        power += stats[(int)Status.Subayasa] * StyleCombatPowerFactor.Subayasa;
        power += stats[(int)Status.Chiryoku] * StyleCombatPowerFactor.Chiryoku;
        power += stats[(int)Status.Seishin] * StyleCombatPowerFactor.Seishin;
        power += stats[(int)Status.Ai] * StyleCombatPowerFactor.Ai;
        power += stats[(int)Status.Miryoku] * StyleCombatPowerFactor.Miryoku;
        foreach (int resist in resists)
            power += resist;
        return (int)MathF.Floor(power);
    }

    /// <summary>What a weapon strikes with: its jutsu power where it has one.</summary>
    public static int Power(WeaponDetailBase weapon) => weapon.JutsuPower is >= 1 and int jutsu ? jutsu : weapon.WeaponPower;

    public static int Of(Master.Weapon master, WeaponDetailBase weapon) =>
        Power(weapon) * WeaponCombatPowerFactor.Power
        + WeaponCombatPowerFactor.Wanryoku * master.add_wanryoku
        + WeaponCombatPowerFactor.Tairyoku * master.add_tairyoku
        + WeaponCombatPowerFactor.Kiyousa * master.add_kiyousa
        + WeaponCombatPowerFactor.Subayasa * master.add_subayasa
        + WeaponCombatPowerFactor.Chiryoku * master.add_chiryoku
        + WeaponCombatPowerFactor.Seishin * master.add_seishin
        + WeaponCombatPowerFactor.Ai * master.add_ai
        + WeaponCombatPowerFactor.Miryoku * master.add_miryoku;

    /// <summary>An armour's stats come from its row, its resistances from the piece itself.</summary>
    public static int Of(Master.Armor master, ArmorDetailBase armor) =>
        StatusEffect(master) + Stats.Resists(armor).Sum() + Stats.StateResists(armor).Sum();

    public static int Of(Master.Accessory master) => StatusEffect(master) + Stats.Resists(master).Sum() + Stats.StateResists(master).Sum();

    public static int StatusEffect(Master.Armor master) =>
        ArmorCombatPowerFactor.Wanryoku * master.add_wanryoku
        + ArmorCombatPowerFactor.Tairyoku * master.add_tairyoku
        + ArmorCombatPowerFactor.Kiyousa * master.add_kiyousa
        + ArmorCombatPowerFactor.Subayasa * master.add_subayasa
        + ArmorCombatPowerFactor.Chiryoku * master.add_chiryoku
        + ArmorCombatPowerFactor.Seishin * master.add_seishin
        + ArmorCombatPowerFactor.Ai * master.add_ai
        + ArmorCombatPowerFactor.Miryoku * master.add_miryoku;

    public static int StatusEffect(Master.Accessory master) =>
        AccessoryCombatPowerFactor.Wanryoku * master.add_wanryoku
        + AccessoryCombatPowerFactor.Tairyoku * master.add_tairyoku
        + AccessoryCombatPowerFactor.Kiyousa * master.add_kiyousa
        + AccessoryCombatPowerFactor.Subayasa * master.add_subayasa
        + AccessoryCombatPowerFactor.Chiryoku * master.add_chiryoku
        + AccessoryCombatPowerFactor.Seishin * master.add_seishin
        + AccessoryCombatPowerFactor.Ai * master.add_ai
        + AccessoryCombatPowerFactor.Miryoku * master.add_miryoku;
}
