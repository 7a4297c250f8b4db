using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Levels from experience: the last level whose row is reached; the first row is level 1.</summary>
public static class Levels
{
    public static int OfPlayer(int exp, IReadOnlyList<PlayerExpTable> table) => Reached(exp, table, row => row.exp);

    public static int OfMaster(int exp, IReadOnlyList<MasterLevelExpTable> table) => Reached(exp, table, row => row.exp);

    /// <summary>The experience at which a level begins, in the column of a rarity; rarity C has none.</summary>
    public static int Exp(ExpTableModel row, Rarity rarity) =>
        rarity switch
        {
            Rarity.B => row.B,
            Rarity.A => row.A,
            Rarity.S => row.S,
            Rarity.Ss => row.SS,
            _ => 0,
        };

    public static int Reached<T>(int exp, IReadOnlyList<T> table, Func<T, int> begin)
        where T : MasterModel
    {
        int level = 1;
        foreach (var row in table)
        {
            if (begin(row) > exp)
                break;
            level = row.id;
        }
        return level;
    }
}
