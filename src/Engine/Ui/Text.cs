using System.Numerics;

namespace Engine;

/// <summary>
/// A text in a rectangle. It is laid out when it is next drawn or asked for its size, so that a text changed many times a frame
/// costs once.
/// </summary>
public sealed class Text : Graphic
{
    readonly TextBlock block = new();
    bool isStale = true;

    [field: Serialized]
    public string Value
    {
        get;
        set => Put(ref field, value ?? "");
    } = "";

    /// <summary>Whether tags for colour, size, weight and line breaks are read. Off for all that players typed.</summary>
    [field: Serialized]
    public bool HasTags
    {
        get;
        set => Put(ref field, value);
    } = true;

    [field: Serialized]
    public Font? Font
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public float Size
    {
        get;
        set => Put(ref field, value);
    } = 24;

    /// <summary>Above 0 the text shrinks as far as this to fit.</summary>
    [field: Serialized]
    public float MinSize
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public TextAlignment Alignment
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public TextOverflow Overflow
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public bool Wraps
    {
        get;
        set => Put(ref field, value);
    } = true;

    [field: Serialized]
    public float LineSpacing
    {
        get;
        set => Put(ref field, value);
    } = 1;

    [field: Serialized]
    public float LetterSpacing
    {
        get;
        set => Put(ref field, value);
    }

    [field: Serialized]
    public Color OutlineColor
    {
        get;
        set => Put(ref field, value);
    } = Color.Black;

    [field: Serialized]
    public float OutlineWidth
    {
        get;
        set => Put(ref field, value);
    }

    /// <summary>Whether lines take all that fits, so that typing at the end doesn't move those above.</summary>
    internal bool FillsLines
    {
        set => block.FillsLines = value;
    }

    /// <summary>How many characters are drawn; a text that is being typed keeps its lines.</summary>
    [field: Serialized]
    public int VisibleCharacters
    {
        get;
        set => Put(ref field, value);
    } = int.MaxValue;

    public int CharacterCount => Block.CharacterCount;

    /// <summary>The size in use, when the text may shrink.</summary>
    public float FittedSize => Block.FittedSize;

    /// <summary>The width of the longest line when none is broken.</summary>
    public float PreferredWidth => Block.PreferredWidth;

    /// <summary>The height of all lines at the rectangle's width.</summary>
    public float PreferredHeight => Block.PreferredHeight;

    protected internal override Vector2 ContentSize => new(PreferredWidth, PreferredHeight);

    /// <summary>The laid out text, always up to date.</summary>
    internal TextBlock Block
    {
        get
        {
            if (isStale)
                Fill();
            block.Box = Rect.SettledSize;
            return block;
        }
    }

    protected internal override void Draw(Batch batch, Color tint)
    {
        if (Value.Length == 0)
            return;
        // Parts with a colour of their own take only the transparency.
        var laid = Block;
        laid.Color = tint.WithAlpha(1);
        laid.Draw(batch, Rect.ToWorld, Rect.Area.Min, Color.White.WithAlpha(tint.A), Material);
    }

    internal void FindMissingGlyphs(HashSet<(GlyphSheet Sheet, int Rune)> missing)
    {
        if (Value.Length == 0)
            return;
        if (isStale)
            Fill();
        block.FindMissingGlyphs(Display.Window.PixelScale, missing);
    }

    void Put<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isStale = true;
        if (GameObject != null)
            LayoutQueue.Resized(Rect);
    }

    void Fill()
    {
        isStale = false;
        block.Text = Value;
        block.HasTags = HasTags;
        block.Font = Font ?? Font.Sans;
        block.Size = Size;
        block.MinSize = MinSize;
        block.Alignment = Alignment;
        block.Overflow = Overflow;
        block.Wraps = Wraps;
        block.LineSpacing = LineSpacing;
        block.LetterSpacing = LetterSpacing;
        block.OutlineColor = OutlineColor;
        block.OutlineWidth = OutlineWidth;
        block.VisibleCharacters = VisibleCharacters;
    }
}
