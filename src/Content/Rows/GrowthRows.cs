/*
 * Fills the tables of experience and cost from short formulas, one loop for each group of tables.
 * The experience columns hold running totals counted from the first level, which itself needs 0,
 * while the costs of limit breaks and of KakuseiCost stand for themselves. Sum does the adding for
 * styles and master levels; player ranks keep their own total.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>How much experience and aurum growing takes. The number of rows is the highest level.</summary>
static class GrowthRows
{
    public static void Add(Draft draft)
    {
        for (int level = 1; level <= 50; level++)
        {
            // Level 3 needs 46 + 64 = 110, which gives B 55, A 110, S 143 and SS 176. Multiplying
            // before dividing keeps the fractions until the end, where they are cut off.
            int exp = Sum(level, step => 40 + step * step * 6);
            draft.Add(
                new StyleExpTable
                {
                    id = level,
                    B = exp / 2,
                    A = exp,
                    S = exp * 13 / 10,
                    SS = exp * 16 / 10,
                }
            );
            draft.Add(new MasterLevelExpTable { id = level, exp = Sum(level, step => 30 + step * 2) });
            draft.Add(
                new MasterLevelBonus
                {
                    id = level,
                    power_coefficient = (level - 1) / 10f,
                    od_coefficient = (level - 1) / 5f,
                }
            );
        }
        // Already totals, so they are not summed again; level 5 of an SS piece takes 1500 * 7 =
        // 10500.
        int[] equipment = [0, 100, 300, 700, 1500];
        for (int level = 1; level <= 5; level++)
        {
            int exp = equipment[level - 1];
            draft.Add(
                new WeaponExpTable
                {
                    id = level,
                    B = exp,
                    A = exp * 2,
                    S = exp * 4,
                    SS = exp * 7,
                }
            );
            draft.Add(
                new ArmorExpTable
                {
                    id = level,
                    B = exp,
                    A = exp * 2,
                    S = exp * 4,
                    SS = exp * 7,
                }
            );
        }
        long total = 0;
        for (int rank = 1; rank <= 999; rank++)
        {
            // The row is added before total grows, so it holds what reaching this rank takes, not
            // leaving it. The total must stay within int at rank 999.
            draft.Add(new PlayerExpTable { id = rank, exp = (int)total });
            // A point of stamina brings ten of experience, and a new rank refills the whole maximum. To reach it takes more than
            // that: a fifth more at first, and six times as much from rank 17 on.
            total += Model.Stamina.MaximumAtRank(rank + 1) * Math.Min(9 + 3 * rank, 60);
        }
        for (int step = 1; step <= 20; step++)
            draft.Add(
                new LimitBreakCost
                {
                    id = step,
                    a_aurum = 300 * step,
                    s_aurum = 500 * step,
                    ss_aurum = 900 * step,
                    style_piece = 6 + step,
                }
            );
        foreach (var (id, cost) in new[] { (3011, 1500), (3021, 2500), (3022, 6000), (3031, 4000), (3032, 9000), (3033, 20000) })
            draft.Add(new KakuseiCost { id = id, cost = cost });
    }

    /// <summary>
    /// Adds the steps below the level, so level 1 sums an empty range to 0. Level 0 would throw, as
    /// Range takes no negative count.
    /// </summary>
    static int Sum(int level, Func<int, int> step) => Enumerable.Range(1, level - 1).Sum(step);
}
