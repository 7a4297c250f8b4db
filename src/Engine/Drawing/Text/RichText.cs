/*
 * Turns a string into code points and the looks they are drawn in, ready for measuring and line
 * breaking. Read walks the string once and lets ReadTag try at a '<'; that either consumes a tag
 * and changes the current look, or leaves the '<' to be read as text. The last entry of looks is
 * the current one, and the stack holds the look from before each open tag. The caller keeps the
 * lists and the stack, and Read empties them first.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A stretch of text in one look. No colour means that of the whole text.</summary>
readonly record struct TextLook(Font Font, float Size, Color? Color);

/// <summary>Reads the tags color, size and b, and br for a new line. What isn't one of them stays text.</summary>
static class RichText
{
    static readonly Dictionary<string, Color> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Color.Hex(0xFF0000),
        ["green"] = Color.Hex(0x008000),
        ["blue"] = Color.Hex(0x0000FF),
        ["yellow"] = Color.Hex(0xFFFF00),
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["orange"] = Color.Hex(0xFFA500),
        ["purple"] = Color.Hex(0x800080),
        ["cyan"] = Color.Hex(0x00FFFF),
        ["magenta"] = Color.Hex(0xFF00FF),
        ["grey"] = Color.Hex(0x808080),
        ["gray"] = Color.Hex(0x808080),
    };

    /// <summary>Splits a text into its characters and, for each, the number of its look.</summary>
    public static void Read(
        string text,
        bool tags,
        TextLook look,
        List<int> runes,
        List<int> lookOf,
        List<TextLook> looks,
        Stack<(string Tag, TextLook Before)> open
    )
    {
        runes.Clear();
        lookOf.Clear();
        looks.Clear();
        open.Clear();
        // Look 0 is that of the whole text: sizes in percent refer to it.
        looks.Add(look);
        for (int i = 0; i < text.Length; )
        {
            if (tags && text[i] == '<' && ReadTag(text.AsSpan(i), looks, open, out int length, out bool newLine))
            {
                i += length;
                if (newLine)
                    Add('\n');
                continue;
            }
            // A lone surrogate becomes one replacement character, and used still moves the loop
            // on.
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int used) != System.Buffers.OperationStatus.Done)
                rune = Rune.ReplacementChar;
            i += used;
            // Dropping '\r' makes "\r\n" a single line break.
            if (rune.Value != '\r')
                Add(rune.Value);
        }

        void Add(int rune)
        {
            runes.Add(rune);
            lookOf.Add(looks.Count - 1);
        }
    }

    static bool ReadTag(ReadOnlySpan<char> text, List<TextLook> looks, Stack<(string, TextLook)> open, out int length, out bool newLine)
    {
        newLine = false;
        // Without a '>' the length is 0. A tag may have 40 characters with its brackets; a longer
        // one stays text.
        length = text.IndexOf('>') + 1;
        if (length is 0 or > 40)
            return false;
        var tag = text[1..(length - 1)];
        if (tag is "br")
        {
            newLine = true;
            return true;
        }
        var look = looks[^1];
        if (tag is ['/', .. var closed])
        {
            // Only the innermost open tag can be closed. Another closing color, size or b is
            // swallowed without effect; an unknown name stays text.
            if (open.Count == 0 || !closed.SequenceEqual(open.Peek().Item1))
                return closed is "color" or "size" or "b";
            // The earlier look is added again under a new number, because characters take the last
            // entry.
            looks.Add(open.Pop().Item2);
            return true;
        }
        int equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        string? name = null;
        var next = look;
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "b":
                (name, next) = ("b", look with { Font = look.Font.Bold });
                break;
            case "color" when TryColor(value, out var color):
                (name, next) = ("color", look with { Color = color });
                break;
            case "size" when TrySize(value, looks[0].Size, out float size):
                (name, next) = ("size", look with { Size = size });
                break;
        }
        if (name is null)
            return false;
        open.Push((name, look));
        looks.Add(next);
        return true;
    }

    static bool TryColor(ReadOnlySpan<char> text, out Color color) =>
        text is ['#', ..] ? Color.TryParse(text, out color) : names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);

    /// <summary>
    /// A percentage refers to the whole text's size, not to the enclosing tag's: with 40, "50%"
    /// gives 20 even inside a larger size.
    /// </summary>
    static bool TrySize(ReadOnlySpan<char> text, float whole, out float size)
    {
        bool percent = text is [.., '%'];
        if (!float.TryParse(percent ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out size))
            return false;
        if (percent)
            size *= whole / 100;
        return size is > 0 and < 1000;
    }
}
