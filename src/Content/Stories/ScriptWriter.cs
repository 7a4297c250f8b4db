using System.Text;
using Orvane.Model.Master;

namespace Orvane.Content.Stories;

/// <summary>Turns a screenplay into the commands that the story engine runs.</summary>
public sealed class ScriptWriter
{
    /// <summary>Where figures stand and enter, in units of the stage; the words stand below their feet.</summary>
    const string Floor = "-1.8",
        Below = "-7.6";

    readonly Dictionary<string, DramaCharacter> cast;
    readonly Dictionary<string, string> exits = [];
    readonly List<int> figures = [],
        portraits = [],
        speakers = [];
    readonly List<string> things = [];
    readonly StringBuilder body = new();
    readonly Screenplay play;

    ScriptWriter(Screenplay play, Tables tables) =>
        (this.play, cast) = (play, tables.Array<DramaCharacter>().ToDictionary(row => row.name));

    public static string Write(Screenplay play, Tables tables) => new ScriptWriter(play, tables).Write();

    /// <summary>Inside a battle its own scenery, figures and music stay.</summary>
    bool IsInBattle => play.Place == 0;

    string Write()
    {
        foreach (string line in play.Lines)
            Step(line);
        var script = new StringBuilder("label:start\n");
        if (!IsInBattle)
        {
            string scenery = $"prefab/background/storyloom/{play.Place}";
            script.Append("cueSheet.load cueSheets=[bgm_menu_common]\n");
            script.Append($"asset.load assets=[{string.Join(", ", things.Prepend(scenery))}]\n");
            if (figures.Count > 0)
                script.Append($"asset.loadDot ids=[{string.Join(", ", figures)}]\n");
            if (portraits.Count > 0)
                script.Append($"asset.loadStyle ids=[{string.Join(", ", portraits)}]\n");
            if (speakers.Count > 0)
                script.Append($"asset.loadThumbnail ids=[{string.Join(", ", speakers)}]\n");
            script.Append($"asset.loadcompleted\nbackground asset={scenery}, file={play.Place}\nbgm.play file={play.Music}\nsub Open\n");
        }
        else
            script.Append($"asset.loadThumbnail ids=[{string.Join(", ", speakers)}]\nasset.loadcompleted\n");
        script.Append(body).Append(IsInBattle ? "floatingbox.down.off\nexit\n" : "sub Close\nexit\n");
        return script.ToString();
    }

    void Step(string line)
    {
        string rest = line[1..].Trim();
        switch (line[0])
        {
            case '*':
                Put($"sub Tell {Checked(rest)}");
                break;
            case '+':
                Enter(rest);
                break;
            case '-':
                Put(
                    $"sub Leave {Name(rest)}, {(exits.TryGetValue(rest, out string? exit) ? exit : throw Wrong(rest, "leaves without having come"))}"
                );
                break;
            case '!':
                Put($"sub Hop {Name(rest)}");
                break;
            case '~':
                Put("sub Quake");
                break;
            case '$':
                Put($"se.play file={rest}");
                break;
            case '^' when rest == "":
                Put("sub PortraitOut");
                break;
            case '^':
                Put($"sub PortraitIn {Known(portraits, rest)}");
                break;
            case '@':
                Show(rest);
                break;
            case '?':
                Ask(rest.Split('｜'));
                break;
            case '[':
                Put(
                    rest switch
                    {
                        "1]" => "if _SELECTION == 0",
                        "2]" => "else",
                        _ => "endif",
                    }
                );
                break;
            default:
                Say(line);
                break;
        }
    }

    void Say(string line)
    {
        int colon = line.IndexOf(": ", StringComparison.Ordinal);
        if (colon < 0)
            throw Wrong(line, "is no step");
        Put($"sub Say {Known(speakers, line[..colon])}, {Checked(line[(colon + 2)..])}");
    }

    void Enter(string figure)
    {
        string[] parts = figure.Split(' ');
        var (x, from, facing) = parts is [_, var side]
            ? side switch
            {
                "left" => ("-1.7", "-4.8", "Right"),
                "right" => ("1.7", "4.8", "Left"),
                "center" => ("0", "0", "Down"),
                _ => throw Wrong(figure, "stands nowhere"),
            }
            : throw Wrong(figure, "needs a side");
        string below = side == "center" ? Below : Floor;
        exits[parts[0]] = $"{from}, {below}";
        Put($"sub Enter {Name(parts[0])}, {Known(figures, parts[0])}, {from}, {below}, {x}, {Floor}, {facing}");
    }

    void Show(string thing)
    {
        if (thing == "")
            Put("itemWindow.off");
        else
        {
            string asset = "texture/storyloom/" + thing;
            if (!things.Contains(asset))
                things.Add(asset);
            Put($"itemWindow.on asset={asset}, file={thing}");
        }
    }

    void Ask(string[] answers)
    {
        string lines = string.Join("<br>", answers.Select((answer, i) => $"{"１２３４"[i]}．{Checked(answer)}"));
        Put($"floatingbox.down.off\nmessageWindow.on\nmessageWindow.text text={lines}, typeWriter=false\nselection num={answers.Length}");
    }

    void Put(string command) => body.Append(command).Append('\n');

    string Name(string who) => $"figure{Row(who).id}";

    int Known(List<int> list, string who)
    {
        int id = Row(who).id;
        if (!list.Contains(id))
            list.Add(id);
        return id;
    }

    DramaCharacter Row(string who) => cast.TryGetValue(who, out var row) ? row : throw Wrong(who, "is no figure of the stories");

    /// <summary>The command language reads these signs itself.</summary>
    string Checked(string words) =>
        words.IndexOfAny([',', '=', '{', '}', '"', '$', ';']) < 0 ? words : throw Wrong(words, "has a sign that scripts can't carry");

    InvalidOperationException Wrong(string what, string fault) => new($"Story {play.Key}: \"{what}\" {fault}.");
}
