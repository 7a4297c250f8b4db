namespace Engine;

/// <summary>
/// Chooses where the lines of a paragraph end: as few lines as possible, and of all such ways the one whose ends read best.
/// All texts share its memory, so it is used under <see cref="Font.Gate"/>.
/// </summary>
static class Paragraph
{
    /// <summary>What an empty line would cost, and an empty last one.</summary>
    const float EMPTY = 60,
        EMPTY_LAST = 15;

    /// <summary>A place before a character, or behind the last.</summary>
    struct Stop
    {
        /// <summary>How far the characters before this place reach, with what is blank at their end and without.</summary>
        public double Pen,
            Edge;

        /// <summary>What it costs to end a line here and to set the rest.</summary>
        public float Cost;

        /// <summary>How many lines the rest takes.</summary>
        public int Lines;
    }

    static Stop[] stops = new Stop[128];
    static int[] ends = new int[128];

    /// <summary>
    /// Returns, for each character that begins a line, where that line ends. With <paramref name="isFilled"/> each line takes all that
    /// fits, so that typing at the end doesn't move what stands above.
    /// </summary>
    public static ReadOnlySpan<int> LineEnds(ReadOnlySpan<int> runes, ReadOnlySpan<float> advances, float width, bool isFilled)
    {
        Measure(runes, advances);
        int last = runes.Length,
            farthest = last;
        for (int first = last - 1; first >= 0; first--)
        {
            double edge = stops[first].Pen + width;
            while (farthest > first + 1 && stops[farthest].Edge > edge)
                farthest--;
            // A word that is wider than the box is cut where the line is full.
            int best = farthest,
                fewest = int.MaxValue;
            float least = LineBreaks.NEVER;
            // The earlier this line ends, the more lines the rest takes.
            for (int end = farthest; end > first && stops[end].Lines <= fewest; end--)
            {
                float empty = (float)(edge - stops[end].Edge) / width,
                    cost = stops[end].Cost + (end < last ? EMPTY : EMPTY_LAST) * empty * empty;
                if (cost >= least)
                    continue;
                (best, fewest, least) = (end, stops[end].Lines, cost);
                if (isFilled)
                    break;
            }
            ends[first] = best;
            stops[first].Lines = stops[best].Lines + 1;
            stops[first].Cost += least < LineBreaks.NEVER ? least : 0;
        }
        return ends;
    }

    static void Measure(ReadOnlySpan<int> runes, ReadOnlySpan<float> advances)
    {
        if (stops.Length <= runes.Length)
            (stops, ends) = (new Stop[runes.Length * 2], new int[runes.Length * 2]);
        stops[0] = default;
        for (int i = 0; i < runes.Length; i++)
        {
            double pen = stops[i].Pen + advances[i];
            stops[i + 1] = new Stop
            {
                Pen = pen,
                Edge = LineBreaks.IsSpace(runes[i]) ? stops[i].Edge : pen - advances[i] * LineBreaks.BlankEnd(runes[i]),
                Cost = i + 1 < runes.Length ? LineBreaks.Cost(runes[i], runes[i + 1]) : 0,
            };
        }
    }
}
