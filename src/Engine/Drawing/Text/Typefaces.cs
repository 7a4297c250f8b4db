using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>Finds the typefaces that the game is drawn with among those that are installed.</summary>
public static class Typefaces
{
    const char JapaneseSample = '幕';
    const uint HEAD_TABLE = 0x68656164;

    /// <summary>
    /// By worth: the first that is installed counts. Widths and pictures are made for the Noto fonts, which ./play and ./test install on
    /// Linux (.ci/packages).
    /// </summary>
    static readonly string[] sans =
    [
        "Noto Sans CJK JP",
        "Noto Sans JP",
        "Source Han Sans JP",
        "Yu Gothic",
        "Hiragino Sans",
        "Meiryo",
        "IPAexGothic",
        "IPAGothic",
        "MS Gothic",
    ];

    static readonly string[] serif =
    [
        "Noto Serif CJK JP",
        "Noto Serif JP",
        "Source Han Serif JP",
        "Yu Mincho",
        "Hiragino Mincho ProN",
        "IPAexMincho",
        "IPAMincho",
        "MS Mincho",
        // A Windows that isn't Japanese has no serif typeface for it, but Yu Gothic.
        .. sans,
    ];

    /// <summary>The search through the system's fonts takes long, and the start of the game waits for it.</summary>
    static readonly ConcurrentDictionary<(string[] Families, SKFontStyle Style), Lazy<SKTypeface>> found = new();

    static readonly ConcurrentDictionary<(int Rune, int Weight), SKTypeface?> substitutes = new();

    public static SKTypeface Sans(SKFontStyle style) => Find(sans, style);

    public static SKTypeface Serif(SKFontStyle style) => Find(serif, style);

    /// <summary>Changes when letters look different, because other fonts or other versions of them are installed.</summary>
    public static string Identity =>
        field ??= string.Join(", ", new[] { Sans(SKFontStyle.Bold), Serif(SKFontStyle.Bold) }.Select(VersionOf));

    public static bool IsJapanese(SKTypeface face) => GlyphOf(JapaneseSample, face) != 0;

    /// <summary>The typeface itself, or another for a character that it lacks: some Japanese fonts have no digits or Latin letters.</summary>
    public static SKTypeface For(int rune, SKTypeface face) =>
        GlyphOf(rune, face) != 0
            ? face
            : substitutes.GetOrAdd(
                (rune, face.FontWeight),
                static (wanted, style) => SKFontManager.Default.MatchCharacter(null, style, ["ja"], wanted.Rune),
                face.FontStyle
            ) ?? face;

    /// <summary>0 for a character that the typeface lacks.</summary>
    internal static ushort GlyphOf(int rune, SKTypeface face)
    {
        using var font = new SKFont(face);
        return font.GetGlyph(rune);
    }

    /// <summary>Without any of the families, whatever has Japanese letters; without that, a typeface that shows boxes.</summary>
    static SKTypeface Find(string[] families, SKFontStyle style) =>
        found.GetOrAdd((families, style), static wanted => new(() => Search(wanted.Families, wanted.Style))).Value;

    static SKTypeface Search(string[] families, SKFontStyle style)
    {
        foreach (string family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } match && IsJapanese(match))
                return match;
        return SKFontManager.Default.MatchCharacter(null, style, ["ja"], JapaneseSample) ?? SKTypeface.Default;
    }

    /// <summary>The head of a font's file holds its revision and a checksum of the whole.</summary>
    static string VersionOf(SKTypeface face) =>
        $"{face.FamilyName} {(face.TryGetTableData(HEAD_TABLE, out byte[] head) ? Convert.ToHexString(head.AsSpan(4, 8)) : "")}";
}
