namespace Orvane.Content.Stories;

/// <summary>Breaks a page into rows behind punctuation, or else between phrases, and never inside a name or a word in katakana.</summary>
public static class PageRows
{
    /// <summary>How many letters fit a row at full size, beside the speaker's face and in a box without one.</summary>
    public const int BESIDE_FACE = 15,
        WHOLE_BOX = 22;

    const string BREAK = "<br>",
        NEVER_FIRST = "、。，．・：；？！ー）」』】〕〉》ぁぃぅぇぉっゃゅょァィゥェォッャュョヶ…―〜％",
        NEVER_LAST = "「『（【〔〈《",
        FOLLOW_QUOTATIONS = "とはがをにでものへやかだよねなまさし",
        CLAUSE_ENDS = "、。！？…」』　";

    /// <summary>The cost of a break between letters that mostly belong to one word, and of any worse one.</summary>
    const int WITHIN_WORD = 150;

    /// <summary>What a box shows at full size.</summary>
    const int MOST_ROWS = 3;

    /// <summary>A page that fits one row, or that can't be broken, stays as it is.</summary>
    public static string Of(string page, int letters)
    {
        const int ROW_COST = 60,
            SCARCE_ROW_COST = 5000;
        var rows = Best(page, letters, ROW_COST);
        return string.Join(BREAK, rows.Count <= MOST_ROWS ? rows : Best(page, letters, SCARCE_ROW_COST));
    }

    /// <summary>Whether the rows that a page needs would part a word.</summary>
    public static bool PartsWord(string page, int letters)
    {
        string[] rows = Of(page, letters).Split(BREAK);
        return rows.Length > MOST_ROWS || rows.Zip(rows.Skip(1)).Any(pair => BreakCost(pair.First[^1], pair.Second[0]) >= WITHIN_WORD);
    }

    static List<string> Best(string page, int letters, int rowCost)
    {
        // The cheapest way to set the letters from each place on, and where its first row ends.
        var (costs, ends) = (new int[page.Length + 1], new int[page.Length + 1]);
        for (int first = page.Length - 1; first >= 0; first--)
        {
            costs[first] = int.MaxValue;
            for (int end = first + 1; end <= Math.Min(first + letters, page.Length); end++)
            {
                int breakCost = end == page.Length ? 0 : BreakCost(page[end - 1], page[end]);
                if (costs[end] == int.MaxValue || breakCost == int.MaxValue)
                    continue;
                int empty = letters - (end - first);
                int cost = costs[end] + breakCost + rowCost + empty * empty / 8;
                if (cost < costs[first])
                    (costs[first], ends[first]) = (cost, end);
            }
        }
        if (page == "" || costs[0] == int.MaxValue)
            return [page];
        var rows = new List<string>();
        for (int first = 0; first < page.Length; first = ends[first])
            rows.Add(page[first..ends[first]].Trim());
        return rows;
    }

    static int BreakCost(char before, char after)
    {
        if (NEVER_FIRST.Contains(after) || NEVER_LAST.Contains(before))
            return int.MaxValue;
        // A particle belongs to the quotation before it.
        if (CLAUSE_ENDS.Contains(before) && !(before is '」' or '』' && FOLLOW_QUOTATIONS.Contains(after)))
            return 0;
        if (NEVER_LAST.Contains(after))
            return 10;
        // The polite prefix.
        if (before is 'お' or 'ご' && !IsHiragana(after))
            return 400;
        if (LineBreaks.IsOneCount(before, after))
            return 1600;
        // Phrases end with a particle in hiragana; the next one mostly begins with another script.
        if (IsHiragana(before))
            return IsHiragana(after) && before != 'を' ? WITHIN_WORD
                : LineBreaks.LeadsOn(before) ? 90
                : 20;
        return IsHiragana(after) ? 400 : 800;
    }

    static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゟ';
}
