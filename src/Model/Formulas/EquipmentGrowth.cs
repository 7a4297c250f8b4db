/*
 * Raises weapons and armour in place: the bonus of each level passed is summed from a growth row
 * and added to what the record already holds. Both Raise overloads get that sum from Gain, counted
 * from the record's present level, so they write the new level last. Armour goes on through
 * SetResists, which can also carry resistances over from a different piece. SetFirstResists takes
 * the starting values from the master row instead and belongs before any raise, since it
 * overwrites what was gained.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>What equipment gains by level.</summary>
public static class EquipmentGrowth
{
    /// <summary>
    /// Enhancement.Level never returns more than this. Gain and Raise don't check it, so callers
    /// must keep their target levels within it.
    /// </summary>
    public const int MAX_LEVEL = 5;

    /// <summary>The gain from one level to another.</summary>
    public static int Gain(LevelUpModel? growth, int fromLevel, int toLevel)
    {
        int gain = 0;
        // The entry at the level being left pays for the step to the next: going from 1 to 3 adds
        // entries 1 and 2 and doesn't touch entry 3. A target at or below the start adds nothing,
        // and without a growth row each step counts 0.
        for (int level = fromLevel; level < toLevel; level++)
            gain += growth?.level_bonuses[level] ?? 0;
        return gain;
    }

    /// <summary>Brings a weapon to a level, with the powers that it gains on the way.</summary>
    public static void Raise(WeaponDetailBase weapon, int level, LevelUpModel? weaponGrowth, LevelUpModel? jutsuGrowth)
    {
        weapon.WeaponPower += Gain(weaponGrowth, weapon.Level, level);
        // Null stays null: the gain is only worked out where there is a value to add it to.
        if (weapon.JutsuPower != null)
            weapon.JutsuPower += Gain(jutsuGrowth, weapon.Level, level);
        // Written last because both gains count from the old level; set earlier, they would come
        // out as 0. It also means that a second call with the same level adds nothing.
        weapon.Level = level;
    }

    /// <summary>Brings an armour to a level, with the resistances that it gains on the way.</summary>
    public static void Raise(ArmorDetailBase armor, int level, Master.Armor master, LevelUpModel? growth)
    {
        // The armour is source and target at once. That works because each resistance is read
        // before it is written and depends on no other.
        SetResists(armor, master, armor, Gain(growth, armor.Level, level));
        armor.Level = level;
    }

    /// <summary>Sets all resistances to those of another piece, plus the gain where this armour can gain.</summary>
    public static void SetResists(ArmorDetailBase armor, Master.Armor master, ArmorDetailBase before, int gain)
    {
        // With a gain of 3, a value of 10 becomes 13 where the master row lets it grow and is
        // copied as 10 where it doesn't.
        int Raised(int value, bool can) => value + (can ? gain : 0);
        armor.AddResistZan = Raised(before.AddResistZan, master.can_add_resist_zan);
        armor.AddResistDa = Raised(before.AddResistDa, master.can_add_resist_da);
        armor.AddResistTotsu = Raised(before.AddResistTotsu, master.can_add_resist_totsu);
        armor.AddResistNetsu = Raised(before.AddResistNetsu, master.can_add_resist_netsu);
        armor.AddResistRei = Raised(before.AddResistRei, master.can_add_resist_rei);
        armor.AddResistRai = Raised(before.AddResistRai, master.can_add_resist_rai);
        armor.AddResistYou = Raised(before.AddResistYou, master.can_add_resist_you);
        armor.AddResistInn = Raised(before.AddResistInn, master.can_add_resist_inn);
        // The ailments start here, in the order of Stats.StateResists; the eight above are those
        // of Stats.Resists. A resistance left out of this list would keep the target's old value.
        armor.AddResistDoku = Raised(before.AddResistDoku, master.can_add_resist_doku);
        armor.AddResistKurayami = Raised(before.AddResistKurayami, master.can_add_resist_kurayami);
        armor.AddResistSutan = Raised(before.AddResistSutan, master.can_add_resist_sutan);
        armor.AddResistMahi = Raised(before.AddResistMahi, master.can_add_resist_mahi);
        armor.AddResistNemuri = Raised(before.AddResistNemuri, master.can_add_resist_nemuri);
        armor.AddResistSekika = Raised(before.AddResistSekika, master.can_add_resist_sekika);
        armor.AddResistKonran = Raised(before.AddResistKonran, master.can_add_resist_konran);
        armor.AddResistMiryou = Raised(before.AddResistMiryou, master.can_add_resist_miryou);
        armor.AddResistKyousenshi = Raised(before.AddResistKyousenshi, master.can_add_resist_kyousenshi);
        armor.AddResistKizetsu = Raised(before.AddResistKizetsu, master.can_add_resist_kizetsu);
    }

    /// <summary>The resistances that a new piece of this armour has.</summary>
    public static void SetFirstResists(ArmorDetailBase armor, Master.Armor master)
    {
        // The can_add flags play no part here, as they only govern growth. The level isn't reset
        // either.
        armor.AddResistZan = master.add_resist_zan;
        armor.AddResistDa = master.add_resist_da;
        armor.AddResistTotsu = master.add_resist_totsu;
        armor.AddResistNetsu = master.add_resist_netsu;
        armor.AddResistRei = master.add_resist_rei;
        armor.AddResistRai = master.add_resist_rai;
        armor.AddResistYou = master.add_resist_you;
        armor.AddResistInn = master.add_resist_inn;
        armor.AddResistDoku = master.add_resist_doku;
        armor.AddResistKurayami = master.add_resist_kurayami;
        armor.AddResistSutan = master.add_resist_sutan;
        armor.AddResistMahi = master.add_resist_mahi;
        armor.AddResistNemuri = master.add_resist_nemuri;
        armor.AddResistSekika = master.add_resist_sekika;
        armor.AddResistKonran = master.add_resist_konran;
        armor.AddResistMiryou = master.add_resist_miryou;
        armor.AddResistKyousenshi = master.add_resist_kyousenshi;
        armor.AddResistKizetsu = master.add_resist_kizetsu;
    }
}
