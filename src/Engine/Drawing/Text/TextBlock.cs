using System.Numerics;

namespace Engine;

/// <summary>Where a text stands in its box.</summary>
public enum TextAlignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>What happens to lines that don't fit the box.</summary>
public enum TextOverflow
{
    Show,
    Cut,
    Ellipsis,
}

/// <summary>
/// A text with its look and box, in pixels of the screen. Changing a value marks it; it is laid out when it is next asked or drawn,
/// and costs nothing before that.
/// </summary>
public sealed partial class TextBlock
{
    /// <summary>The distance of lines, in sizes.</summary>
    const float LineHeight = 1.25f;

    /// <summary>How much of a character's square stands above the base line.</summary>
    const float Ascent = 0.88f;

    bool isDirty = true;

    public string Text
    {
        get;
        set => Change(ref field, value ?? "");
    } = "";

    /// <summary>Whether tags are read. Off for all that players typed.</summary>
    public bool HasTags
    {
        get;
        set => Change(ref field, value);
    } = true;

    public Font Font
    {
        get => field ??= Font.Sans;
        set => Change(ref field, value);
    }
    public float Size
    {
        get;
        set => Change(ref field, value);
    } = 24;

    /// <summary>When above 0, the text shrinks as far as this to fit its box.</summary>
    public float MinSize
    {
        get;
        set => Change(ref field, value);
    }

    public Vector2 Box
    {
        get;
        set => Change(ref field, value);
    }
    public TextAlignment Alignment
    {
        get;
        set => Change(ref field, value);
    }
    public TextOverflow Overflow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether lines end at the box's edge.</summary>
    public bool Wraps
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Whether each line takes all that fits, also where that parts a word: while a player types, what stands above stays.</summary>
    internal bool FillsLines
    {
        get;
        set => Change(ref field, value);
    }

    public float LineSpacing
    {
        get;
        set => Change(ref field, value);
    } = 1;
    public float LetterSpacing
    {
        get;
        set => Change(ref field, value);
    }

    public Color Color { get; set; } = Color.White;
    public Color OutlineColor { get; set; } = Color.Black;
    public float OutlineWidth { get; set; }

    /// <summary>How many characters are drawn: a text that is being typed keeps its lines.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    public int CharacterCount => Laid().runes.Count;
    public int LineCount => Laid().lines.Count;

    /// <summary>The width that the longest line takes when none is broken.</summary>
    public float PreferredWidth => Laid().naturalWidth;

    /// <summary>The height of all lines at the box's width.</summary>
    public float PreferredHeight => Laid().height;

    /// <summary>The size in use, when the text may shrink.</summary>
    public float FittedSize => Laid().fitted * Size;

    /// <summary>Where the base of the character's line begins, from the box's lower left corner; the end for the count.</summary>
    public Vector2 PlaceOf(int character)
    {
        Laid();
        if (places.Count == 0)
            return new Vector2(HorizontalStart(0), VerticalStart() - Size * Ascent);
        if (character < places.Count)
            return places[Math.Max(0, character)];
        int last = places.Count - 1;
        return places[last] + new Vector2(Advance(last), 0);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isDirty = true;
    }

    TextBlock Laid()
    {
        if (!isDirty)
            return this;
        isDirty = false;
        lock (Font.Gate)
            Layout();
        return this;
    }
}
