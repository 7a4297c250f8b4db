/*
 * Shortens texts, strips extensions from paths and converts names between snake case and joined
 * words. ToPascal builds on ToCamel and changes only the first letter, while ToSnake goes the
 * other way by applying four generated patterns in turn. The three name conversions hand back a
 * null or empty text as it is.
 */
using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>Helpers for names and paths.</summary>
public static partial class StringExtensions
{
    /// <summary>Cuts a text that is too long and ends it with "…", so that it has the given length.</summary>
    public static string Trim(this string text, int count) => text.Length > count ? text[..(count - 1)] + "…" : text;

    /// <summary>
    /// A path without an extension comes back unchanged; Replace must not get an empty search text,
    /// because it throws on one.
    /// </summary>
    public static string GetPathWithoutExtension(this string path) =>
        Path.GetExtension(path) is { Length: > 0 } extension ? path.Replace(extension, "") : path;

    /// <summary>battle_type becomes BattleType.</summary>
    public static string ToCamel(this string text) =>
        string.IsNullOrEmpty(text)
            ? text
            : string.Concat(
                text.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(word => char.ToUpperInvariant(word[0]) + word[1..])
            );

    /// <summary>battle_type becomes battleType.</summary>
    public static string ToPascal(this string text)
    {
        if (string.IsNullOrEmpty(text))
            return text;
        string joined = text.ToCamel();
        // Underscores alone join to an empty text, so the length is tested before the slice.
        return char.ToLowerInvariant(text[0]) + (joined.Length > 0 ? joined[1..] : "");
    }

    /// <summary>BattleType2Name becomes battle_type_2_name.</summary>
    public static string ToSnake(this string text)
    {
        if (string.IsNullOrEmpty(text))
            return text;
        // Digits are split off first: BattleType2Name turns into BattleType_2Name, then
        // BattleType_2_Name, and SmallCapital parts Battle from Type. Lower-casing has to come
        // last, because two of the patterns look for capitals.
        text = LetterDigit().Replace(text, "$1_$2");
        text = DigitLetter().Replace(text, "$1_$2");
        text = CapitalsWord().Replace(text, "$1_$2");
        return SmallCapital().Replace(text, "$1_$2").ToLowerInvariant();
    }

    [GeneratedRegex("([A-Za-z])([0-9]+)")]
    private static partial Regex LetterDigit();

    [GeneratedRegex("([0-9]+)([A-Za-z])")]
    private static partial Regex DigitLetter();

    /// <summary>
    /// Parts a run of capitals from the word after it: HTTPServer becomes HTTP_Server.
    /// </summary>
    [GeneratedRegex("([A-Z]+)([A-Z][a-z])")]
    private static partial Regex CapitalsWord();

    [GeneratedRegex("([a-z]+)([A-Z])")]
    private static partial Regex SmallCapital();
}
