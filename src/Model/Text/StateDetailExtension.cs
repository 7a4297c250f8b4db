/*
 * Converts between the ids of ailments, 31 to 41, and slot indexes that start at 0, using the
 * enum's sorted values, which are read once into an array.
 */
namespace Orvane;

/// <summary>Numbers the ailments without a gap, for the rows of slots that battles and figures keep.</summary>
public static class StateDetailExtension
{
    public enum StateDetail
    {
        Doku = 31,
        Kurayami = 32,
        Sutan = 33,
        Mahi = 34,
        Nemuri = 35,
        Sekika = 36,
        Konran = 37,
        Miryou = 38,
        Kyousenshi = 39,
        Kizetsu = 40,
        Ridatsu = 41,
    }

    static readonly int[] stateDetailArray = [.. Enum.GetValues<StateDetail>().Select(value => (int)value)];

    public static int EnumLength => stateDetailArray.Length;

    public static int IndexToState(int index) => stateDetailArray[index];

    /// <summary>
    /// The subtraction agrees with IndexToState only while the ids have no gap: Konran is 37 - 31 =
    /// 6, and IndexToState(6) gives 37 again.
    /// </summary>
    public static int ToIndex(this StateDetail value) => (int)value - stateDetailArray[0];

    public static bool IsStateChange(int stateDetailId) => Array.IndexOf(stateDetailArray, stateDetailId) >= 0;
}
