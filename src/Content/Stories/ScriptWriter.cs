using System.Globalization;
using System.Numerics;
using Orvane.Model.Master;

namespace Orvane.Content.Stories;

/// <summary>
/// Turns a screenplay into the commands that the story engine runs. It follows who stands where, so that it can turn listeners,
/// aim the box's tail, and refuse what can't be staged.
/// </summary>
public sealed partial class ScriptWriter
{
    /// <summary>The world's height of a screenplay's y = 0: just above the box of words.</summary>
    const float FLOOR = -2.6f;

    const int FEWEST_MOMENTS = 3,
        FEWEST_MOMENTS_OF_EPISODE = 2;

    readonly Screenplay play;
    readonly Tables tables;
    readonly Dictionary<string, DramaCharacter> cast;
    readonly ScriptText script = new();
    Dictionary<string, Performer> stage = [];

    /// <summary>The player sees the stage. While it is closed, directions take no time.</summary>
    bool isOpen;

    /// <summary>The present direction ends with "&amp;": the script goes on while it runs.</summary>
    bool isAlongside;

    /// <summary>Passages between two lines in which something is seen to happen.</summary>
    int moments;
    bool isInMoment;

    ScriptWriter(Screenplay play, Tables tables)
    {
        (this.play, this.tables) = (play, tables);
        cast = tables.Array<DramaCharacter>().OrderBy(row => row.id).DistinctBy(row => row.name).ToDictionary(row => row.name);
    }

    /// <param name="enemies">Of the round, for a story inside a battle.</param>
    /// <exception cref="InvalidOperationException">Names the story and the line that can't be staged.</exception>
    public static string Write(Screenplay play, Tables tables, int enemies = 0) =>
        new ScriptWriter(play, tables) { enemiesInBattle = enemies }.Write();

    /// <summary>Inside a battle its own scenery, music and sounds stay.</summary>
    bool IsInBattle => play.Place == 0;

    /// <summary>Begins and ends behind a battle's curtain, without the combatants.</summary>
    bool IsOpening => IsInBattle && play.Key.EndsWith("-start", StringComparison.Ordinal);

    string Write()
    {
        Try(play.Head, Begin);
        foreach (var line in play.Lines)
            Try(line, () => Step(line));
        Try(play.Head, End);
        return script.ToString();
    }

    void Try(ScreenplayLine line, Action step)
    {
        try
        {
            step();
        }
        catch (ScreenplayException fault)
        {
            throw new InvalidOperationException($"Story {play.Key}, {line.File} line {line.Number} \"{line.Text}\": {fault.Message}.");
        }
    }

    void Begin()
    {
        script.Put("sub Begin");
        script.Put($"effect.play name={TAIL}, asset={script.Bundle(StoryEffects.MARKER_BUNDLE)}, file={StoryEffects.MARKER}");
        isOpen = IsInBattle && !IsOpening;
        if (isOpen)
            script.Put(CONTROLS);
        if (IsInBattle)
            return;
        script.Put("sub PlaceScenery");
        SetScene(play.Place.ToString());
        PlayMusic(play.Music);
    }

    void End()
    {
        if (beforeChoice != null)
            throw new ScreenplayException("a choice lacks its \"[]\"");
        int fewest = play.IsEpisode ? FEWEST_MOMENTS_OF_EPISODE : FEWEST_MOMENTS;
        if (!IsInBattle && moments < fewest)
            throw new ScreenplayException($"it has {moments} staged moments beside entrances, and needs {fewest}");
        if (IsInBattle)
            ReturnToBattle();
        else if (isOpen)
            script.Put("sub Close");
    }

    void Step(ScreenplayLine line)
    {
        if (line.Words is { } words)
        {
            Speak(line.Speaker, words);
            return;
        }
        string[] step = line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        isAlongside = step[^1] == "&";
        step = isAlongside ? step[..^1] : step;
        if (!DirectWords(step) && !DirectPerformer(step) && !DirectScreen(step))
            throw new ScreenplayException("this is no step");
    }

    /// <summary>Puts a command that takes time. The box closes while the script waits for it.</summary>
    void Timed(string command)
    {
        bool waits = isOpen && !isAlongside;
        if (waits)
            CloseWindows();
        script.Put(waits ? command + ", wait=true" : command);
    }

    string Duration(float seconds) => $"duration={ScriptText.Number(isOpen ? seconds : 0)}";

    void CountMoment()
    {
        if (isOpen && !isInMoment)
            moments++;
        isInMoment |= isOpen;
    }

    Performer OnStage(string name) => stage.GetValueOrDefault(name) ?? throw new ScreenplayException($"{name} is not on stage");

    DramaCharacter Character(string name) => cast.GetValueOrDefault(name) ?? throw new ScreenplayException($"{name} is not in the cast");

    /// <summary>"left", "1.2" or "1.2,3".</summary>
    static Vector2 PlaceOf(string word) =>
        new Vector2(0, FLOOR)
        + word.Split(',') switch
        {
            [var x, var y] => new(NumberOf(x), NumberOf(y)),
            _ when char.IsLetter(word[0]) => Vocabulary.Places.Named(word, "performer or place"),
            _ => new(NumberOf(word), 0),
        };

    /// <summary>A place, or the middle of a performer.</summary>
    Vector2 PointOf(string word) => stage.ContainsKey(word) || cast.ContainsKey(word) ? OnStage(word).Middle : PlaceOf(word);

    static float NumberOf(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new ScreenplayException($"{word} is no number");
}
