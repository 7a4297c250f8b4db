/*
 * Turns script text into instructions appended to the shared Programs. Load compiles a file and
 * then those it depends on; each has its comments removed and goes line by line through Parse,
 * which handles control words itself and hands other lines to ParseStatement. Blocks recurse: the
 * inner Parse reads on from the same reader and returns the length with which its caller completes
 * a jump.
 */
using System.Text;
using System.Text.RegularExpressions;
using Orvane.Manager;
using static Orvane.Storyloom.LineParser;

namespace Orvane.Storyloom;

/// <summary>Compiles script files, one after another, into one list of instructions.</summary>
public sealed partial class EpisodeScriptLoader(Programs programs, Variables variables, Commands commands)
{
    /// <summary>Blocks are compiled recursively; a broken file must not overflow the stack.</summary>
    const int DEEPEST_BLOCK = 500;

    readonly List<string> depends = [];

    [GeneratedRegex(@"/\*.*?\*/|\n", RegexOptions.Singleline)]
    private static partial Regex CommentOrLineEnd { get; }

    public void LoadScript(TextAsset? textAsset, string filename)
    {
        programs.Place = new ScriptPlace(filename);
        Parse(LoadScriptFile(textAsset, filename));
    }

    /// <summary>Compiles a built-in script, and then every file that a "depend:" line names.</summary>
    public void Load(string fileName)
    {
        LoadBuiltIn(fileName);
        // Counted by index because compiling a file may append to depends during the loop. A path
        // is added only once, so two files that depend on each other still come to an end.
        for (int i = 0; i < depends.Count; i++)
            LoadBuiltIn(depends[i]);
    }

    void LoadBuiltIn(string path) => LoadScript(ResourceManager.I.LoadAsset<TextAsset>(path), path);

    public static TextReader LoadScriptFile(TextAsset? textAsset, string filename)
    {
        if (textAsset == null)
            throw new StoryloomException($"[ScriptNotFound] filename: \"{filename}\" is not found");
        // A byte order mark would otherwise stand before the first word. Emptiness is tested after
        // the comments are gone.
        string text = RemoveCLanguageComment(textAsset.Text.TrimStart('\uFEFF'));
        return text != "" ? new StringReader(text) : throw new StoryloomException($"[ScriptNotFound] filename: \"{filename}\" is empty");
    }

    /// <summary>The line ends inside a comment follow as empty lines, so that later lines keep their numbers.</summary>
    public static string RemoveCLanguageComment(string source)
    {
        var text = new StringBuilder(source.Length);
        int copied = 0,
            removedLines = 0;
        foreach (var match in CommentOrLineEnd.EnumerateMatches(source))
        {
            text.Append(source, copied, match.Index - copied);
            copied = match.Index + match.Length;
            removedLines += source.AsSpan(match.Index, match.Length).Count('\n');
            if (source[match.Index] != '\n')
                continue;
            // Say a comment holds one line end: it leaves removedLines at 1, the line end after it
            // makes 2, and both are written here, so the line that was third is still third.
            text.Append('\n', removedLines);
            removedLines = 0;
        }
        return text.Append(source.AsSpan(copied)).ToString();
    }

    /// <summary>Compiles up to the end of the text or of the present block, and tells how far a false condition must jump.</summary>
    public int Parse(TextReader reader, int depth = 0)
    {
        // An elif or else also goes one deeper, so a long chain counts towards this limit just as
        // nested blocks do.
        if (depth > DEEPEST_BLOCK)
            throw new StoryloomException($"[EpisodeScript] more than {DEEPEST_BLOCK} blocks are nested");
        int start = programs.Count;
        while (reader.ReadLine() is { } text)
        {
            programs.Place = programs.Place with { Line = programs.Place.Line + 1 };
            var line = new LineParser(TextFormater.FormatLine(text));
            // A failed query does not move the reader, so ParseStatement starts at the same place.
            if (!line.Query(Search.Control, out var control))
            {
                ParseStatement(line);
                continue;
            }
            string rest = control.Groups[2].Value;
            switch (control.Groups[1].Value)
            {
                case "if":
                    ParseIf(rest);
                    break;
                case "elif":
                    return ParseOtherwise(() => ParseIf(rest));
                case "else":
                    return ParseOtherwise(() => Parse(reader, depth + 1));
                case "endif":
                    return programs.Count - start;
                case "goto":
                    // The label is looked up when the instruction runs, so it may stand further
                    // down or in a file compiled later.
                    programs.Add(new Program((state, _) => state.Goto(rest)) { Label = rest });
                    break;
                case "return":
                    programs.Add(new Program(static (state, _) => state.Return()));
                    break;
                case "exit":
                    programs.Add(new Program(static (state, _) => state.Exit()));
                    break;
            }
        }
        return programs.Count - start;

        void ParseIf(string condition)
        {
            // The jump must stand before the block, but its distance is known only once the block
            // is compiled.
            var setRelation = programs.AddRelativeJumpEIf(variables, condition);
            setRelation(Parse(reader, depth + 1));
        }

        // The block so far ends with a jump over all that follows up to "endif".
        int ParseOtherwise(Action parseRest)
        {
            // Take if, A, else, B, endif, with one instruction for each jump, A and B, numbered
            // from 0. A is 1, this jump 2 and B 3, so blockEnd is 3. The jump gets 4 - 3 = 1 and
            // skips B; the if gets 3 - 1 = 2 and skips A and this jump.
            var setRelation = programs.AddRelativeJump();
            int blockEnd = programs.Count;
            parseRest();
            setRelation(programs.Count - blockEnd);
            return blockEnd - start;
        }
    }

    /// <summary>A line that is nothing known is left out.</summary>
    void ParseStatement(LineParser line)
    {
        // Label, depend and sub are tried before the general name, whose pattern would match those
        // words too.
        if (line.Query(Search.Label, out var match))
            programs.AddLabel(match.Groups[1].Value, programs.Count);
        else if (line.Query(Search.Depend, out match))
        {
            if (!depends.Contains(match.Groups[1].Value))
                depends.Add(match.Groups[1].Value);
        }
        else if (line.Query(Search.Sub, out _))
        {
            string label = line.QueryName();
            string[] args = line.QueryAll(Search.SubArgument);
            programs.Add(new Program((state, _) => state.Gosub(label, args)) { Label = label });
        }
        else if (line.QueryName() is not "" and var name)
        {
            commands.RegisterCommand(name);
            programs.AddCommand(commands, name, line.QueryAll(Search.Argument));
        }
    }
}
