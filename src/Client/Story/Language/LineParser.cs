using System.Text.RegularExpressions;

namespace Orvane.Storyloom;

/// <summary>Reads one line of a script from left to right, one pattern after another.</summary>
public sealed partial class LineParser(string line)
{
    /// <summary>The patterns of the language. One that begins with \G must match where the last one ended.</summary>
    public static partial class Search
    {
        [GeneratedRegex(@"\Glabel:\s*([a-zA-Z][\w|.]*)")]
        public static partial Regex Label { get; }

        [GeneratedRegex(@"\Gdepend:\s*([\w./]+)")]
        public static partial Regex Depend { get; }

        [GeneratedRegex(@"\G(if|elif|else|endif|goto|return|exit)(?:\s+(.*))?")]
        public static partial Regex Control { get; }

        [GeneratedRegex(@"\G(sub)\s*")]
        public static partial Regex Sub { get; }

        [GeneratedRegex(@"\G([^,]+),?\s*")]
        public static partial Regex SubArgument { get; }

        [GeneratedRegex(@"\G([a-zA-Z|][\w|.]*)\s*")]
        public static partial Regex Command { get; }

        [GeneratedRegex(@"\G(\s*[^,]+=(\[\[.*?\]\]|\[[^[].*?\]|[^,]+)|[^,]+),?\s*")]
        public static partial Regex Argument { get; }

        [GeneratedRegex("""(\w+|"\w+")\s?(<=|>=|==|!=|<|>)\s?(\w+|"\w+")""")]
        public static partial Regex Condition { get; }
    }

    int index = line.Length - line.AsSpan().TrimStart().Length;

    public bool Query(Regex pattern, out Match match)
    {
        match = pattern.Match(line, index);
        index += match.Length;
        return match.Success;
    }

    /// <summary>The name of a command or a subroutine; empty if none follows.</summary>
    public string QueryName() => Take(Search.Command).TrimEnd().ToString();

    /// <summary>The first group of each match of an argument pattern, for as long as it goes on matching.</summary>
    public string[] QueryAll(Regex pattern)
    {
        var texts = new List<string>();
        for (int start = index; Take(pattern) is [_, ..] taken; start = index)
            texts.Add(
                taken.TrimEnd() switch
                {
                    [.. var argument, ','] => argument.ToString(),
                    var last when last.Length == taken.Length => last.ToString(),
                    // Spaces at the end belong to a plain value, but not to one in brackets: only the pattern knows which this is.
                    _ => pattern.Match(line, start).Groups[1].Value,
                }
            );
        return [.. texts];
    }

    /// <summary>The matched text without a <see cref="Match"/>, which for every name and argument would be most of what compiling allocates.</summary>
    ReadOnlySpan<char> Take(Regex pattern)
    {
        var matches = pattern.EnumerateMatches(line, index);
        var taken = line.AsSpan(index, matches.MoveNext() ? matches.Current.Length : 0);
        index += taken.Length;
        return taken;
    }
}
