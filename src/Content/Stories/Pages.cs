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

    /// <summary>Breaks after a sentence where that gives no more pages than a break at a pause would, and as evenly as possible.</summary>
    public static string[] Of(string words) =>
        Best(words)?.Pages ?? throw new ScreenplayException($"more than {MOST_LETTERS} letters stand without a pause");

    static (string[] Pages, int Cost)? Best(string words)
    {
        const int PAGE_COST = 3000,
            PAUSE_COST = 2000,
            QUOTATION_COST = 600;
        if (words.Length <= MOST_LETTERS)
            return ([words], PAGE_COST + words.Length * words.Length);
        (string[] Pages, int Cost)? best = null;
        for (int end = 1; end <= MOST_LETTERS; end++)
        {
            var (last, next) = (words[end - 1], words[end]);
            bool isSentence = SENTENCE_ENDS.Contains(last);
            if (!isSentence && (!PAUSES.Contains(last) || next == last) || NEVER_FIRST.Contains(next))
                continue;
            if (Best(words[end..].TrimStart()) is not { } rest)
                continue;
            string page = words[..end];
            bool isQuoting = page.Count('「') > page.Count('」');
            int cost = rest.Cost + PAGE_COST + end * end + (isSentence ? 0 : PAUSE_COST) + (isQuoting ? QUOTATION_COST : 0);
            if (best == null || cost < best.Value.Cost)
                best = ([page, .. rest.Pages], cost);
        }
        return best;
    }
}
