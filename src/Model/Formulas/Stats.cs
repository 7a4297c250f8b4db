/*
 * Turns the separately named columns of master rows and player records into arrays, so that
 * formulas can loop over stats or resistances by index. Lists of one kind share one order, which
 * lets StyleRates.At pair MinRates with MaxRates entry by entry and return its result in the order
 * that SetRates expects. Each getter builds a new array, so changing it leaves the row or record
 * as it was; SetRates alone writes to a record.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>The eight stats of rows and records as lists in the order of <see cref="Status"/>, and resistances likewise.</summary>
public static class Stats
{
    /// <summary>
    /// StyleBonusEffect.Stats counts from wanryoku at index 0 too. Swapping two entries here would
    /// still compile, but would give values to the wrong stat.
    /// </summary>
    public static int[] Base(CharacterBase c) => [c.wanryoku, c.tairyoku, c.kiyousa, c.subayasa, c.chiryoku, c.seishin, c.ai, c.miryoku];

    public static int[] Grown(CharacterDetailBase c) =>
        [
            c.GrowedWanryoku,
            c.GrowedTairyoku,
            c.GrowedKiyousa,
            c.GrowedSubayasa,
            c.GrowedChiryoku,
            c.GrowedSeishin,
            c.GrowedAi,
            c.GrowedMiryoku,
        ];

    public static int[] Promotion(CharacterBase c) =>
        [
            c.promote_wanryoku,
            c.promote_tairyoku,
            c.promote_kiyousa,
            c.promote_subayasa,
            c.promote_chiryoku,
            c.promote_seishin,
            c.promote_ai,
            c.promote_miryoku,
        ];

    /// <summary>
    /// Same positions as in the character's list, so both promotions can be added index by index.
    /// </summary>
    public static int[] Promotion(StyleBase s) =>
        [
            s.promote_wanryoku,
            s.promote_tairyoku,
            s.promote_kiyousa,
            s.promote_subayasa,
            s.promote_chiryoku,
            s.promote_seishin,
            s.promote_ai,
            s.promote_miryoku,
        ];

    /// <summary>
    /// Floats, unlike the whole-number bounds below, because levels between the ends give
    /// fractions: bounds of 10 and 20 make 10 + 10 * 7 / 49, about 11.43, at level 8.
    /// </summary>
    public static float[] Rates(StyleDetailBase s) =>
        [
            s.BonusRateWanryoku,
            s.BonusRateTairyoku,
            s.BonusRateKiyousa,
            s.BonusRateSubayasa,
            s.BonusRateChiryoku,
            s.BonusRateSeishin,
            s.BonusRateAi,
            s.BonusRateMiryoku,
        ];

    public static int[] MinRates(StyleBase s) =>
        [
            s.bonus_rate_min_wanryoku,
            s.bonus_rate_min_tairyoku,
            s.bonus_rate_min_kiyousa,
            s.bonus_rate_min_subayasa,
            s.bonus_rate_min_chiryoku,
            s.bonus_rate_min_seishin,
            s.bonus_rate_min_ai,
            s.bonus_rate_min_miryoku,
        ];

    /// <summary>
    /// Reached in full at StyleRates.MAX_LEVEL, where the share of the way is 49 / 49; at level 1
    /// it is 0 and the least rate holds.
    /// </summary>
    public static int[] MaxRates(StyleBase s) =>
        [
            s.bonus_rate_max_wanryoku,
            s.bonus_rate_max_tairyoku,
            s.bonus_rate_max_kiyousa,
            s.bonus_rate_max_subayasa,
            s.bonus_rate_max_chiryoku,
            s.bonus_rate_max_seishin,
            s.bonus_rate_max_ai,
            s.bonus_rate_max_miryoku,
        ];

    /// <summary>
    /// Needs at least eight rates in the order of Rates; further ones are ignored. The right side
    /// is read in full before anything is assigned, so a list that is too short throws and leaves
    /// the style unchanged.
    /// </summary>
    public static void SetRates(StyleDetailBase s, IReadOnlyList<float> rates) =>
        (
            s.BonusRateWanryoku,
            s.BonusRateTairyoku,
            s.BonusRateKiyousa,
            s.BonusRateSubayasa,
            s.BonusRateChiryoku,
            s.BonusRateSeishin,
            s.BonusRateAi,
            s.BonusRateMiryoku
        ) = (rates[0], rates[1], rates[2], rates[3], rates[4], rates[5], rates[6], rates[7]);

    public static int[] Added(EquipmentModel e) =>
        [e.add_wanryoku, e.add_tairyoku, e.add_kiyousa, e.add_subayasa, e.add_chiryoku, e.add_seishin, e.add_ai, e.add_miryoku];

    /// <summary>Resistances by <see cref="ResistAttribute"/> less 1.</summary>
    public static int[] Resists(StyleBase s) =>
        [s.resist_zan, s.resist_da, s.resist_totsu, s.resist_netsu, s.resist_rei, s.resist_rai, s.resist_you, s.resist_inn];

    /// <summary>
    /// Reads the record as it stands, with whatever EquipmentGrowth has added by level. The
    /// armour's other ten resistances are in StateResists.
    /// </summary>
    public static int[] Resists(ArmorDetailBase a) =>
        [a.AddResistZan, a.AddResistDa, a.AddResistTotsu, a.AddResistNetsu, a.AddResistRei, a.AddResistRai, a.AddResistYou, a.AddResistInn];

    /// <summary>
    /// Index 0 is zan, as in the other two overloads, so the lists of styles, armour and
    /// protections line up.
    /// </summary>
    public static int[] Resists(ProtectionModel p) =>
        [
            p.add_resist_zan,
            p.add_resist_da,
            p.add_resist_totsu,
            p.add_resist_netsu,
            p.add_resist_rei,
            p.add_resist_rai,
            p.add_resist_you,
            p.add_resist_inn,
        ];

    /// <summary>Resistances to ailments by <see cref="State"/>.</summary>
    public static int[] StateResists(ArmorDetailBase a) =>
        [
            a.AddResistDoku,
            a.AddResistKurayami,
            a.AddResistSutan,
            a.AddResistMahi,
            a.AddResistNemuri,
            a.AddResistSekika,
            a.AddResistKonran,
            a.AddResistMiryou,
            a.AddResistKyousenshi,
            a.AddResistKizetsu,
        ];

    /// <summary>
    /// Must keep the order of the armour's overload, from doku at index 0 to kizetsu at 9, or the
    /// same index would mean different ailments.
    /// </summary>
    public static int[] StateResists(ProtectionModel p) =>
        [
            p.add_resist_doku,
            p.add_resist_kurayami,
            p.add_resist_sutan,
            p.add_resist_mahi,
            p.add_resist_nemuri,
            p.add_resist_sekika,
            p.add_resist_konran,
            p.add_resist_miryou,
            p.add_resist_kyousenshi,
            p.add_resist_kizetsu,
        ];
}
