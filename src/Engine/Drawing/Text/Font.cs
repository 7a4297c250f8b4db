using SkiaSharp;

namespace Engine;

/// <summary>A typeface by family, with fallback to the system's fonts for characters that it lacks.</summary>
public sealed class Font : Asset
{
    /// <summary>Fonts are shared by all texts; layout and drawing hold this while they ask them.</summary>
    internal static readonly Lock Gate = new();

    static readonly Lazy<Font> sans = new(() => new Font("sans", Typefaces.Sans(SKFontStyle.Bold))),
        serif = new(() => new Font("serif", Typefaces.Serif(SKFontStyle.Bold))),
        plain = new(() => new Font("plain", Typefaces.Sans(SKFontStyle.Normal)) { Bold = Sans });

    /// <summary>The bold sans of most texts.</summary>
    public static Font Sans => sans.Value;

    /// <summary>The bold serif of titles, names and damage.</summary>
    public static Font Serif => serif.Value;

    /// <summary>A lighter sans for long texts.</summary>
    public static Font Plain => plain.Value;

    /// <summary>What the tag "b" turns to.</summary>
    public Font Bold
    {
        get => field ?? this;
        private init;
    }

    readonly SKTypeface typeface;
    readonly Dictionary<int, Character> characters = [];
    readonly Dictionary<(int Size, int Outline), GlyphSheet> sheets = [];

    /// <summary>A character's typeface, glyph number and width at size 1.</summary>
    internal readonly record struct Character(SKTypeface Typeface, ushort Glyph, float Advance);

    Font(string name, SKTypeface typeface)
    {
        (Name, this.typeface) = (name, typeface);
        if (!Typefaces.IsJapanese(typeface))
            Log.Warning($"No Japanese font was found for \"{name}\"; install one, for example the package fonts-noto-cjk.");
    }

    internal Character this[int rune]
    {
        get
        {
            if (characters.TryGetValue(rune, out var known))
                return known;
            var face = Typefaces.For(rune, typeface);
            ushort glyph = Typefaces.GlyphOf(rune, face);
            using var font = new SKFont(face, 1000) { LinearMetrics = true, Hinting = SKFontHinting.None };
            return characters[rune] = new Character(face, glyph, font.GetGlyphWidths([glyph])[0] / 1000);
        }
    }

    /// <summary>Whether this font or one of the system's has the character; if not, texts show a box.</summary>
    public bool Has(char character)
    {
        lock (Gate)
            return this[character].Glyph != 0;
    }

    /// <summary>The glyphs at one size of real pixels, with an outline of so many half pixels, 0 for none.</summary>
    internal GlyphSheet Sheet(int pixelSize, int outline)
    {
        if (!sheets.TryGetValue((pixelSize, outline), out var sheet))
            sheets[(pixelSize, outline)] = sheet = new GlyphSheet(this, pixelSize, outline);
        return sheet;
    }
}
