/*
 * Turns the text of one script argument into a value of its field's type. CommandBase<T> asks
 * ReaderOf for a reader by that type, runs it on the text and stores the result in the field; no
 * reader means the type is unsupported. Lists are read in two steps: one pattern checks the whole
 * text, then a second one picks out the items.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.Storyloom.Command;

/// <summary>How the value of an argument is written, by the type of its field.</summary>
static partial class ArgumentValues
{
    /// <summary>
    /// Looked up by exact type. Enums have no entry, because ReaderOf builds their reader from the
    /// type itself.
    /// </summary>
    static readonly Dictionary<Type, Func<string, object>> readers = new()
    {
        [typeof(string)] = value => TextFormater.FormatText(TextFormater.FormatPath(value)),
        [typeof(int)] = value => int.Parse(value),
        [typeof(float)] = value => Number(value),
        [typeof(bool)] = value => bool.Parse(value),
        [typeof(Color)] = value => CommandUtil.CreateColor(value),
        [typeof(string[])] = value => Items(value, TextList, TextItem, item => item[1].Value),
        [typeof((float, float)[])] = value =>
            Items(value, NumberPairList, NumberPair, pair => (Number(pair[1].Value), Number(pair[2].Value))),
        [typeof((string, string))] = value => TextPair.Match(value) is { Success: true } pair ? Texts(pair.Groups) : throw NoList(value),
        [typeof((string, string)[])] = value => Items(value, TextPairList, TextPair, Texts),
    };

    [GeneratedRegex(@"^\[(.*?)\]$")]
    private static partial Regex TextList { get; }

    [GeneratedRegex(@"([^\[\],\s]+)[,|\s]?")]
    private static partial Regex TextItem { get; }

    [GeneratedRegex(@"^\[(\[-?[\d|.]+,\s?-?[\d|.]+\],?\s?.*?)\]$")]
    private static partial Regex NumberPairList { get; }

    [GeneratedRegex(@"\[(-?[\d|.]+),\s?(-?[\d|.]+)\]")]
    private static partial Regex NumberPair { get; }

    [GeneratedRegex(@"^\[(\[[^\[\]\,\s]+,\s?[^\[\]\,\s]+\],?\s?).*?\]$")]
    private static partial Regex TextPairList { get; }

    [GeneratedRegex(@"\[([^\[\],\s]+),\s?([^\[\],\s]+)\]")]
    private static partial Regex TextPair { get; }

    /// <summary>None for a type that scripts can't write.</summary>
    public static Func<string, object>? ReaderOf(Type type) => type.IsEnum ? value => Member(type, value) : readers.GetValueOrDefault(type);

    /// <summary>
    /// Enum.Parse also takes numbers, so "99" would give a value without a name; IsDefined turns it
    /// away.
    /// </summary>
    static object Member(Type type, string value) =>
        Enum.Parse(type, value) is var member && Enum.IsDefined(type, member) ? member : throw new FormatException();

    /// <summary>
    /// NumberStyles.Float allows no thousands separators. Text such as "NaN" or "1e99" can parse
    /// without an error, so only finite results pass.
    /// </summary>
    static float Number(string value) =>
        float.Parse(value, NumberStyles.Float) is var number && float.IsFinite(number) ? number : throw new FormatException();

    static (string, string) Texts(GroupCollection pair) => (pair[1].Value, pair[2].Value);

    /// <summary>
    /// Cutting off the outer brackets leaves the items: "[[1,2],[3,4]]" becomes "[1,2],[3,4]",
    /// which gives two matches. "[]" as a text list gives an empty array.
    /// </summary>
    static T[] Items<T>(string value, Regex list, Regex item, Func<GroupCollection, T> read) =>
        list.IsMatch(value) ? [.. item.Matches(value[1..^1]).Select(match => read(match.Groups))] : throw NoList(value);

    static CommandParseArgumentException NoList(string value) => new("[ParseArrayError]" + value);
}
