using System.Globalization;

namespace Orvane.Model;

/// <summary>A quest's name may end with the combat power that it asks for. What only mentions the quest uses its title alone.</summary>
public static class QuestTitle
{
    const string ASKS_FOR = "　総合力";

    /// <param name="last">What the last of its rounds asks for, when that is far more than the first does.</param>
    public static string Asking(string title, int power, int? last = null) => $"{title}{ASKS_FOR}{power:#,0}〜{last:#,0}";

    /// <summary>0 for a quest that asks for nothing.</summary>
    public static int PowerAsked(this IQuest quest) =>
        quest.Name.Split(ASKS_FOR) is [_, var power]
            ? int.Parse(power.Split('〜')[0], NumberStyles.AllowThousands, CultureInfo.InvariantCulture)
            : 0;

    public static string Title(this IQuest quest) => quest.Name.Split(ASKS_FOR)[0];
}
