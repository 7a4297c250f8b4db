/*
 * Gathers the commands of one script in order and, apart from them, the names of the assets that
 * they need. Methods such as Bundle and Dot hand the name back, so that a command can load an
 * asset and mention it in one expression. ToString puts the loads before the body, however late
 * they were asked for.
 */
using System.Numerics;
using System.Text;

namespace Orvane.Content.Stories;

/// <summary>The commands of a script, and what has to be loaded before them.</summary>
sealed class ScriptText
{
    readonly StringBuilder body = new();
    readonly OrderedDictionary<string, List<string>> loads = [];
    int objects;

    public void Put(string command) => body.Append(command).Append('\n');

    /// <summary>A name that no other object of the script has, not even a destroyed one.</summary>
    public string NewName(string kind) => $"{kind}_{++objects}";

    public string Bundle(string name) => Load("asset.load assets", name);

    public string Dot(int id) => Load("asset.loadDot ids", id.ToString());

    public string Portrait(int id) => Load("asset.loadStyle ids", id.ToString());

    public string Face(int id) => Load("asset.loadThumbnail ids", id.ToString());

    public string Skill(int effect) => Load("asset.loadSkill ids", effect.ToString());

    public void CueSheet(string name) => Load("cueSheet.load cueSheets", name);

    string Load(string command, string name)
    {
        loads.TryAdd(command, []);
        if (!loads[command].Contains(name))
            loads[command].Add(name);
        return name;
    }

    /// <summary>
    /// At most three decimals, and a point in any culture: 2 gives "2" and 0.12345 gives "0.123".
    /// </summary>
    public static string Number(float value) => FormattableString.Invariant($"{value:0.###}");

    public static string At(Vector2 place) => $"x={Number(place.X)}, y={Number(place.Y)}";

    public override string ToString() =>
        $"label:start\n{string.Concat(loads.Select(load => $"{load.Key}=[{string.Join(", ", load.Value)}]\n"))}asset.loadcompleted\n{body}exit\n";
}
