namespace Orvane.Content.Stories;

/// <summary>Divides long lines, so that each page fits its box at full size and can be read within auto mode's wait.</summary>
public static class Pages
{
    /// <summary>The narrowest box has three rows of 15 letters; punctuation that can't begin a row costs a few of them.</summary>
    public const int MOST_LETTERS = 40;

    /// <summary>A full page is typed in less than half of auto mode's wait.</summary>
    public const float SECONDS_A_LETTER = 0.03f;

    const string SENTENCE_ENDS = "。！？",
        PAUSES = "、…",
        NEVER_FIRST = "。！？、」』";

    /// <summary>
    /// Breaks after a sentence where that gives no more pages than a break at a pause would, and as evenly as possible. One more page is
    /// better than a word that is parted by the end of a row.
    /// </summary>
    public static string[] Of(string words, int rowLetters = PageRows.BESIDE_FACE) =>
        Best(words, rowLetters)?.Pages ?? throw new ScreenplayException($"more than {MOST_LETTERS} letters stand without a pause");

    static (string[] Pages, int Cost)? Best(string words, int rowLetters)
    {
        const int PAGE_COST = 3000,
            PAUSE_COST = 2000,
            QUOTATION_COST = 600,
            PARTED_WORD_COST = 3500;
        int Cost(string page) => PAGE_COST + page.Length * page.Length + (PageRows.PartsWord(page, rowLetters) ? PARTED_WORD_COST : 0);
        (string[] Pages, int Cost)? best = words.Length <= MOST_LETTERS ? ([words], Cost(words)) : null;
        for (int end = 1; end <= Math.Min(MOST_LETTERS, words.Length - 1); end++)
        {
            var (last, next) = (words[end - 1], words[end]);
            bool isSentence = SENTENCE_ENDS.Contains(last);
            if (!isSentence && (!PAUSES.Contains(last) || next == last) || NEVER_FIRST.Contains(next))
                continue;
            if (Best(words[end..].TrimStart(), rowLetters) is not { } rest)
                continue;
            string page = words[..end];
            bool isQuoting = page.Count('「') > page.Count('」');
            int cost = rest.Cost + Cost(page) + (isSentence ? 0 : PAUSE_COST) + (isQuoting ? QUOTATION_COST : 0);
            if (best == null || cost < best.Value.Cost)
                best = ([page, .. rest.Pages], cost);
        }
        return best;
    }
}
