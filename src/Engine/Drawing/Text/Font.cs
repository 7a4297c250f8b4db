using SkiaSharp;

namespace Engine;

/// <summary>A typeface by family, with fallback to the system's fonts for characters that it lacks.</summary>
public sealed class Font : Asset
{
    /// <summary>Fonts are shared by all texts; layout and drawing hold this while they ask them.</summary>
    internal static readonly Lock Gate = new();

    const char JapaneseSample = 'あ';

    static readonly Lazy<Font> sans = new(() =>
        new Font(
            "sans",
            SKFontStyle.Bold,
            "Noto Sans CJK JP",
            "Noto Sans JP",
            "Source Han Sans JP",
            "Yu Gothic",
            "Hiragino Sans",
            "Meiryo",
            "IPAexGothic",
            "IPAGothic"
        )
    );
    static readonly Lazy<Font> serif = new(() =>
        new Font(
            "serif",
            SKFontStyle.Bold,
            "Noto Serif CJK JP",
            "Noto Serif JP",
            "Source Han Serif JP",
            "Yu Mincho",
            "Hiragino Mincho ProN",
            "IPAexMincho",
            "IPAMincho"
        )
    );
    static readonly Lazy<Font> plain = new(() =>
        new Font(
            "plain",
            SKFontStyle.Normal,
            "Noto Sans CJK JP",
            "Noto Sans JP",
            "Source Han Sans JP",
            "Yu Gothic",
            "Hiragino Sans",
            "Meiryo",
            "IPAexGothic",
            "IPAGothic"
        )
        {
            Bold = Sans,
        }
    );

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
    readonly SKFontStyle style;
    readonly Dictionary<int, Character> characters = [];
    readonly Dictionary<(int Size, int Outline), GlyphSheet> sheets = [];

    /// <summary>A character's typeface, glyph number and width at size 1.</summary>
    internal readonly record struct Character(SKTypeface Typeface, ushort Glyph, float Advance);

    Font(string name, SKFontStyle style, params ReadOnlySpan<string> families)
    {
        (Name, this.style) = (name, style);
        foreach (string family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } match && GlyphOf(match, JapaneseSample) != 0)
            {
                typeface = match;
                return;
            }
        typeface = SKFontManager.Default.MatchCharacter(null, style, ["ja"], JapaneseSample) ?? SKTypeface.Default;
        if (GlyphOf(typeface, JapaneseSample) == 0)
            Log.Warning($"No Japanese font was found for \"{name}\"; install one, for example the package fonts-noto-cjk.");
    }

    Font(string name, SKTypeface typeface) => (Name, this.typeface, style) = (name, typeface, typeface.FontStyle);

    internal Character this[int rune]
    {
        get
        {
            if (characters.TryGetValue(rune, out var known))
                return known;
            var face = typeface;
            ushort glyph = GlyphOf(face, rune);
            if (glyph == 0 && SKFontManager.Default.MatchCharacter(null, style, ["ja"], rune) is { } fallback)
                (face, glyph) = (fallback, GlyphOf(fallback, rune));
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

    static ushort GlyphOf(SKTypeface face, int rune)
    {
        using var font = new SKFont(face);
        return font.GetGlyph(rune);
    }

    /// <summary>The glyphs at one size of real pixels, with an outline of so many half pixels, 0 for none.</summary>
    internal GlyphSheet Sheet(int pixelSize, int outline)
    {
        if (!sheets.TryGetValue((pixelSize, outline), out var sheet))
            sheets[(pixelSize, outline)] = sheet = new GlyphSheet(this, pixelSize, outline);
        return sheet;
    }
}
