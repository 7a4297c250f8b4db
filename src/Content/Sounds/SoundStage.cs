using System.Text;
using Orvane.Content.Making;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Vorn.Utility;

namespace Orvane.Content.Sounds;

/// <summary>A cue that the game plays, and the sheet that must be loaded for it.</summary>
/// <param name="Type">"BGM" for music, which is streamed from a file of its own.</param>
public sealed record SoundCue(string Sheet, string Name, string Type)
{
    public bool IsMusic => Type == "BGM";
}

/// <summary>All sounds of the game, made from one seed and laid into cue sheets.</summary>
public static class SoundStage
{
    const int SEED = 20260105;

    /// <summary>Sheets that the application carries: the title needs them before anything is downloaded.</summary>
    static readonly string[] builtIn = ["bgm_internal", "se_internal"];

    static readonly (string Sheet, Func<Song>[] Songs)[] music =
    [
        ("bgm_internal", [TownMusic.Title, TownMusic.Home]),
        ("bgm_menu_common", [StoryMusic.Street, StoryMusic.Shadow, StoryMusic.Farewell]),
        ("bgm_battle_common", [BattleMusic.Battle, BattleMusic.Boss, BattleMusic.Win, BattleMusic.Loss]),
        ("bgm_120011", [EventMusic.Festival]),
        ("bgm_120012", [EventMusic.Snow]),
    ];

    static readonly EffectSheet[] effects =
    [
        MenuEffects.Internal,
        MenuEffects.Common,
        DrawEffects.Sheet,
        BattleEffects.Common,
        BattleEffects.Episode,
        .. SkillEffects.All,
    ];

    /// <summary>Every cue, for the table in which the client finds its sheet.</summary>
    public static IReadOnlyList<SoundCue> Cues => [.. Recipes().Select(r => r.Cue)];

    /// <summary>What all sounds depend on: their own code, and that of the format. The build counts it up.</summary>
    public static string Key { get; } = Sources.KeyOf("Sounds", "Rows", "../Engine/Sound");

    public static void Pack(Production production)
    {
        foreach (var (sheet, bytes, stream) in MakeSheets(production))
        {
            bool isBuiltIn = builtIn.Contains(sheet);
            var parcel = isBuiltIn ? production.Resources["sound"] : production.Bundles[$"sound/{sheet.Replace("_", "")}"];
            Lay(sheet + ".acb", bytes);
            if (stream != null)
                Lay(sheet + ".awb", stream);

            void Lay(string name, byte[] file) =>
                parcel.Add(writer => writer.Add(TextAsset.Kind, name, file, isBuiltIn ? "StreamingAssets/" + name : null));
        }
        production.Resources["sound"].Add(writer => writer.Add(TextAsset.Kind, "orvane", CueSheet.Configuration));
    }

    internal static IEnumerable<(string Name, byte[] Sheet, byte[]? Stream)> MakeSheets(Production production)
    {
        var recipes = Recipes().ToArray();
        var made = new (CueInfo Info, byte[] Sound)[recipes.Length];
        production.ForEach(recipes.Length, i =>
        {
            var (cue, play) = recipes[i];
            var key = Hash128.Of(Encoding.UTF8.GetBytes($"{Key} {cue.Name}"));
            made[i] = Performance.Unpack(cue.Name, production.Workshop.Get(key, () => play().Pack()));
        });
        foreach (var sheet in recipes.Zip(made).GroupBy(one => one.First.Cue.Sheet))
        {
            var (bytes, stream) = CueSheet.Write([.. sheet.Select(one => one.Second)], sheet.First().First.Cue.IsMusic);
            yield return (sheet.Key, bytes, stream);
        }
    }

    /// <summary>For eyes in place of ears: a picture of all cues whose names begin so, and the scores beside it.</summary>
    public static void Look(string cues, string picture, Progress progress)
    {
        var recipes = Recipes().Where(recipe => recipe.Cue.Name.StartsWith(cues)).ToArray();
        var played = new (CueInfo, float[])[recipes.Length];
        new Production(new Tables(), new ServerTables(), new Workshop(), progress).ForEach(recipes.Length, i =>
        {
            var one = recipes[i].Play();
            played[i] = (one.Info, one.Sound);
        });
        ContactSheet.Draw(picture, played);
        File.WriteAllLines(
            Path.ChangeExtension(picture, "txt"),
            music.SelectMany(sheet => sheet.Songs).Select(compose => WrittenScore.Of(compose()))
        );
    }

    /// <summary>Music first: it takes longest.</summary>
    internal static IEnumerable<(SoundCue Cue, Func<Performance> Play)> Recipes()
    {
        foreach (var (sheet, songs) in music)
        foreach (var song in songs.Select(compose => compose()))
            yield return (new(sheet, song.Name, "BGM"), () => Sing(song));
        foreach (var sheet in effects)
        foreach (var (name, recipe) in sheet)
            yield return (new(sheet.Name, name, "SE"), () => Sound(name, recipe));
        foreach (var line in VoiceLine.All)
            yield return (new(line.Sheet, line.Cue, "VOICE"), () => Speak(line));
    }

    static Performance Sing(Song song)
    {
        var (tape, loopStart) = Ensemble.Perform(song, SEED);
        return new(new CueInfo(song.Name, tape.Frames, Loops: true, loopStart), Mastering.Music(tape), IsRound: true);
    }

    static Performance Sound(string name, Action<Sketch> recipe)
    {
        var sketch = new Sketch(Dice.For(SEED, name));
        recipe(sketch);
        var tape = sketch.Finish();
        return new(new CueInfo(name, tape.Frames), Mastering.Effect(tape), sketch.IsRound);
    }

    static Performance Speak(VoiceLine line)
    {
        var tape = new Tape();
        tape.Lay(line.Speaker.Speak(line.Reading, Dice.For(SEED, line.Cue)), 0);
        return new(new CueInfo(line.Cue, tape.Frames), Mastering.Effect(tape), IsRound: false);
    }
}
