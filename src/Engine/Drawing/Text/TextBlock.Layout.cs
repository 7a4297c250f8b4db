using System.Numerics;

namespace Engine;

public sealed partial class TextBlock
{
    const int Ellipsis = '…';

    /// <summary>From the first character to the one behind the last that is shown.</summary>
    readonly record struct Line(int First, int End, float Width, float Size);

    readonly List<int> runes = [],
        lookOf = [];
    readonly List<TextLook> looks = [];
    readonly Stack<(string, TextLook)> openTags = new();
    readonly List<Line> lines = [];
    readonly List<Vector2> places = [];
    readonly List<float> advances = [];
    float naturalWidth,
        height,
        fitted;
    int version;

    void Layout()
    {
        RichText.Read(Text, HasTags, new TextLook(Font, Size, null), runes, lookOf, looks, openTags);
        Measure();
        fitted = 1;
        BreakLines();
        if (MinSize > 0 && MinSize < Size && !Fits())
            Shrink();
        if (Overflow != TextOverflow.Show)
            CutLines();
        Place();
        version++;
    }

    void Shrink()
    {
        float small = MinSize / Size,
            large = 1;
        for (int i = 0; i < 6; i++)
        {
            fitted = (small + large) / 2;
            BreakLines();
            if (Fits())
                small = fitted;
            else
                large = fitted;
        }
        fitted = small;
        BreakLines();
    }

    bool Fits()
    {
        if (height > Box.Y + 0.01f)
            return false;
        foreach (var line in lines)
            if (line.Width > Box.X + 0.01f)
                return false;
        return true;
    }

    void Measure()
    {
        advances.Clear();
        for (int i = 0; i < runes.Count; i++)
        {
            var look = looks[lookOf[i]];
            advances.Add(runes[i] == '\n' ? 0 : look.Font[runes[i]].Advance * look.Size + LetterSpacing);
        }
    }

    float Advance(int i) => advances[i] * fitted;

    void BreakLines()
    {
        lines.Clear();
        naturalWidth = height = 0;
        int first = 0,
            allowed = -1,
            clause = ClauseBreak(0);
        float width = 0,
            widthAtAllowed = 0,
            size = 0,
            sizeAtAllowed = 0,
            unbroken = 0;
        for (int i = 0; i < runes.Count; i++)
        {
            if (runes[i] == '\n')
            {
                End(i, width, size);
                (first, allowed, width, size, unbroken) = (i + 1, -1, 0, 0, 0);
                clause = ClauseBreak(first);
                continue;
            }
            if (i > first && LineBreaks.Allowed(runes[i - 1], runes[i]))
                (allowed, widthAtAllowed, sizeAtAllowed) = (i, width, size);

            float advance = Advance(i);
            unbroken += advance;
            naturalWidth = Math.Max(naturalWidth, unbroken / fitted);
            // A space may stand beyond the edge: it isn't seen.
            if (i == clause || Wraps && width + advance > Box.X + 0.01f && i > first && runes[i] != ' ')
            {
                if (allowed < 0)
                    (allowed, widthAtAllowed, sizeAtAllowed) = (i, width, size);
                End(allowed, widthAtAllowed, sizeAtAllowed);
                (first, width, allowed) = (allowed, width - widthAtAllowed, -1);
                size = i > first ? size : 0;
            }
            width += advance;
            size = Math.Max(size, looks[lookOf[i]].Size * fitted);
        }
        End(runes.Count, width, size);

        void End(int end, float lineWidth, float lineSize)
        {
            if (lineSize == 0)
                lineSize = Size * fitted;
            while (end > first && runes[end - 1] == ' ' && end < runes.Count)
                lineWidth -= Advance(--end);
            height += lineSize * (lines.Count == 0 ? 1 : LineHeight * LineSpacing);
            lines.Add(new Line(first, end, lineWidth, lineSize));
        }
    }

    /// <summary>
    /// A paragraph of two lines breaks behind a full stop, or else behind a comma, if both halves then fit, and not in the middle of
    /// a word. Returns the first character of its second line; -1 for any other paragraph.
    /// </summary>
    int ClauseBreak(int first)
    {
        if (!Wraps)
            return -1;
        int clause = -1,
            sentence = -1;
        float width = 0,
            widthAtClause = 0,
            widthAtSentence = 0;
        for (int i = first; i < runes.Count && runes[i] != '\n'; i++)
        {
            if (i > first && width >= Box.X / 3 && width <= Box.X && LineBreaks.EndsClause(runes[i - 1], runes[i]))
            {
                (clause, widthAtClause) = (i, width);
                if (runes[i - 1] != '、')
                    (sentence, widthAtSentence) = (i, width);
            }
            width += Advance(i);
        }
        return width <= Box.X + 0.01f ? -1
            : sentence > 0 && width - widthAtSentence <= Box.X ? sentence
            : width - widthAtClause <= Box.X ? clause
            : -1;
    }

    void CutLines()
    {
        bool cut = false;
        while (lines.Count > 1 && height > Box.Y + 0.01f)
        {
            height -= lines[^1].Size * LineHeight * LineSpacing;
            lines.RemoveAt(lines.Count - 1);
            cut = true;
        }
        var last = lines[^1];
        if (!cut && last.Width <= Box.X + 0.01f)
            return;

        float mark = Overflow == TextOverflow.Ellipsis ? Font[Ellipsis].Advance * last.Size : 0;
        int end = last.End;
        float width = last.Width;
        while (end > last.First && width + mark > Box.X)
            width -= Advance(--end);
        if (mark > 0 && end < runes.Count)
        {
            advances[end] = mark / fitted;
            runes[end++] = Ellipsis;
            width += mark;
        }
        lines[^1] = last with { End = end, Width = width };
    }

    void Place()
    {
        places.Clear();
        float y = VerticalStart();
        for (int i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            y -= i == 0 ? line.Size * Ascent : line.Size * LineHeight * LineSpacing;
            float x = HorizontalStart(line.Width);
            int next = i + 1 < lines.Count ? lines[i + 1].First : line.End;
            for (int j = line.First; j < next; j++)
            {
                places.Add(new Vector2(x, y));
                if (j < line.End)
                    x += Advance(j);
            }
        }
    }

    float HorizontalStart(float width) =>
        ((int)Alignment % 3) switch
        {
            0 => 0,
            1 => (Box.X - width) / 2,
            _ => Box.X - width,
        };

    float VerticalStart() =>
        ((int)Alignment / 3) switch
        {
            0 => Box.Y,
            1 => (Box.Y + height) / 2,
            _ => height,
        };
}
