namespace Orvane.UI;

/// <summary>Breaks a long name below a thumbnail into two lines of similar length, between words where it can.</summary>
public static class NameLines
{
    /// <summary>So many characters still fit into one line that shrinks a little.</summary>
    const int ONE_LINE = 7;

    public static string Break(string name)
    {
        if (name.Length <= ONE_LINE)
            return name;
        int best = Enumerable.Range(1, name.Length - 1).MinBy(i => Math.Max(i, name.Length - i) + Roughness(name[i - 1], name[i]));
        return $"{name[..best]}\n{name[best..]}";
    }

    /// <summary>How much a reader stumbles over a break between these two, in characters of a longer line.</summary>
    static float Roughness(char before, char after) =>
        !LineBreaks.Allowed(before, after) ? 100
        : before is '・' or '、' ? 0
        : before is 'の' && !IsHiragana(after) ? 0.25f
        : IsHiragana(before) && !IsHiragana(after) ? 0.5f
        : 3;

    static bool IsHiragana(char one) => one is >= 'ぁ' and <= 'ゟ';
}
