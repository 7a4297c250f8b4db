/*
 * Lays out the text: reads its characters, measures them, breaks them into lines and gives each
 * character a pen position for drawing. Layout runs the steps in a fixed order, as each builds on
 * the last: shrinking breaks the lines again, cutting shortens the result, and only then are
 * places known. The lists runes, lookOf and advances share one index, which Line and places use
 * too. Breaking lines uses Paragraph's shared memory, so Font.Gate must be held.
 */
using System.Numerics;
using System.Runtime.InteropServices;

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
    /// <summary>
    /// Widths at the unshrunk size; Advance applies fitted, so shrinking needs no new measuring.
    /// </summary>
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
        // Draw compares this number to see that its quads are out of date.
        version++;
    }

    /// <summary>
    /// Halves the range six times. From 40 down to 20 it tries 30 first and ends within about 0.3
    /// of the limit. If nothing fits, MinSize remains.
    /// </summary>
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
        // The last size tried may have been too large, so the lines are broken once more.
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
        int first = 0;
        // The end of the text closes a paragraph like a '\n', so an empty text still has a line,
        // which CutLines relies on.
        for (int i = 0; i <= runes.Count; i++)
            if (i == runes.Count || runes[i] == '\n')
            {
                AddParagraph(first, i);
                first = i + 1;
            }
    }

    void AddParagraph(int first, int end)
    {
        // The room is scaled up instead of the advances down: a box of 300 at 0.5 has room for
        // 600.
        float width = 0,
            room = (Box.X + 0.01f) / fitted;
        for (int i = first; i < end; i++)
            width += advances[i];
        naturalWidth = Math.Max(naturalWidth, width);
        if (!Wraps || width <= room)
        {
            AddLine(first, end);
            return;
        }
        var ends = Paragraph.LineEnds(
            CollectionsMarshal.AsSpan(runes)[first..end],
            CollectionsMarshal.AsSpan(advances)[first..end],
            room,
            FillsLines
        );
        // The ends count from the paragraph's start, and only entries where a line begins are
        // followed.
        for (int i = 0; i < end - first; i = ends[i])
            AddLine(first + i, first + ends[i]);
    }

    void AddLine(int first, int end)
    {
        // Blanks at a line's end don't count towards its width, except at the end of the whole
        // text.
        while (end > first && end < runes.Count && LineBreaks.IsSpace(runes[end - 1]))
            end--;
        float width = 0,
            size = 0;
        for (int i = first; i < end; i++)
        {
            width += Advance(i);
            size = Math.Max(size, looks[lookOf[i]].Size * fitted);
        }
        // Blank space in a closing sign may pass the edge: in a box of 100, a line of 105 ending
        // with '。' of 20 needs only 95 and counts as 100.
        if (width > Box.X && end > first && width - Advance(end - 1) * LineBreaks.BlankEnd(runes[end - 1]) <= Box.X + 0.01f)
            width = Box.X;
        // A line without characters keeps the height of the text's own size.
        if (size == 0)
            size = Size * fitted;
        height += size * (lines.Count == 0 ? 1 : LineHeight * LineSpacing);
        lines.Add(new Line(first, end, width, size));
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
        // In a box of 100 with a mark of 20, a line of 110 loses two characters of 15: 80 + 20
        // fits.
        while (end > last.First && width + mark > Box.X)
            width -= Advance(--end);
        // The mark overwrites the first character left out, so the lists keep their length and
        // indices.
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
            // Trimmed blanks and the '\n' get places too, or the indices of later lines would
            // shift.
            int next = i + 1 < lines.Count ? lines[i + 1].First : line.End;
            for (int j = line.First; j < next; j++)
            {
                places.Add(new Vector2(x, y));
                if (j < line.End)
                    x += Advance(j);
            }
        }
    }

    /// <summary>
    /// Alignment counts in rows of three, left to right and top to bottom: 5 is right (5 % 3 = 2)
    /// and middle (5 / 3 = 1).
    /// </summary>
    float HorizontalStart(float width) =>
        ((int)Alignment % 3) switch
        {
            0 => 0,
            1 => (Box.X - width) / 2,
            _ => Box.X - width,
        };

    /// <summary>
    /// The text's upper edge, with y upwards: a height of 40 centred in 100 starts at 70.
    /// </summary>
    float VerticalStart() =>
        ((int)Alignment / 3) switch
        {
            0 => Box.Y,
            1 => (Box.Y + height) / 2,
            _ => height,
        };
}
