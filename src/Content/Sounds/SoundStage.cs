using System.Text;
using Orvane.Content.Making;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Vorn.Utility;

namespace Orvane.Content.Sounds;

/// <summary>A cue that the game plays, and the sheet that must be loaded for it.</summary>
/// <param name="Type">"BGM" for music, which is streamed from a file of its own.</param>
/// <param name="Level">Its loudness in decibels below full scale.</param>
/// <param name="Takes">How many ways of playing it take turns.</param>
public sealed record SoundCue(string Sheet, string Name, string Type, double Level, int Takes = 1)
{
    public bool IsMusic => Type == "BGM";
}

/// <summary>All sounds of the game, made from one seed and laid into cue sheets.</summary>
public static class SoundStage
{
    const int SEED = 20260105;

    /// <summary>The loudness of a blow or a fanfare, beside which effects name theirs, and that of speech.</summary>
    const double FULL_LEVEL = -15,
        SPEECH_LEVEL = -17.5;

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
    public static IReadOnlyList<SoundCue> Cues => [.. Recipes().Select(r => r.Cue).Distinct()];

    /// <summary>What all sounds depend on: their own code, and that of the format, as Content.csproj lists them.</summary>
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
            var (_, name, play) = recipes[i];
            var key = Hash128.Of(Encoding.UTF8.GetBytes($"{Key} {name}"));
            made[i] = Performance.Unpack(name, production.Workshop.Get(key, () => play().Pack()));
        });
        foreach (var sheet in recipes.Zip(made).GroupBy(one => one.First.Cue.Sheet))
        {
            var (bytes, stream) = CueSheet.Write([.. sheet.Select(one => one.Second)], sheet.First().First.Cue.IsMusic);
            yield return (sheet.Key, bytes, stream);
        }
    }

    /// <summary>For eyes in place of ears: a picture of all cues whose names begin so, and beside it the scores of the music among them.</summary>
    /// <returns>What was written, one file a line.</returns>
    public static IEnumerable<string> Look(string cues, string picture, Progress progress)
    {
        var recipes = Recipes().Where(recipe => recipe.Cue.Name.StartsWith(cues)).ToArray();
        if (recipes is [])
            return [$"No sound's name begins with \"{cues}\"."];
        var played = new (CueInfo, float[])[recipes.Length];
        new Production(new Tables(), new ServerTables(), new Workshop(), progress).ForEach(recipes.Length, i =>
        {
            var one = recipes[i].Play();
            played[i] = (one.Info, one.Sound);
        });
        ContactSheet.Draw(picture, played);
        string[] scores =
        [
            .. music
                .SelectMany(sheet => sheet.Songs)
                .Select(compose => compose())
                .Where(song => song.Name.StartsWith(cues))
                .Select(WrittenScore.Of),
        ];
        if (scores is [])
            return [$"{played.Length} sounds in {picture}"];
        string text = Path.ChangeExtension(picture, "txt");
        File.WriteAllLines(text, scores);
        return [$"{played.Length} sounds in {picture}", $"{scores.Length} scores in {text}"];
    }

    /// <summary>Music first: it takes longest. Each take of a cue has a name of its own.</summary>
    internal static IEnumerable<(SoundCue Cue, string Name, Func<Performance> Play)> Recipes()
    {
        foreach (var (sheet, songs) in music)
        foreach (var song in songs.Select(compose => compose()))
            yield return (new(sheet, song.Name, "BGM", song.Level), song.Name, () => Sing(song));
        foreach (var sheet in effects)
        foreach (var effect in sheet.Effects)
            for (int i = 0; i < effect.Takes; i++)
            {
                int take = i;
                string name = Takes.NameOf(effect.Name, take, effect.IsSeries);
                yield return (new(sheet.Name, effect.Name, "SE", FULL_LEVEL + effect.Level, effect.Takes), name, () =>
                    Sound(effect, name, take)
                );
            }
        foreach (var line in VoiceLine.All)
            yield return (new(line.Sheet, line.Cue, "VOICE", SPEECH_LEVEL), line.Cue, () => Speak(line));
    }

    static Performance Sing(Song song)
    {
        var (tape, loopStart) = Ensemble.Perform(song, SEED);
        return new(new CueInfo(song.Name, tape.Frames, Loops: true, loopStart), Mastering.Music(tape, song.Level), IsRound: true);
    }

    static Performance Sound(Effect effect, string name, int take)
    {
        var sketch = new Sketch(Dice.For(SEED, name), take);
        effect.Play(sketch);
        var tape = sketch.Finish();
        return new(new CueInfo(name, tape.Frames), Mastering.Effect(tape, FULL_LEVEL + effect.Level), sketch.IsRound);
    }

    static Performance Speak(VoiceLine line)
    {
        var tape = new Tape();
        tape.Lay(line.Speaker.Speak(line.Reading, Dice.For(SEED, line.Cue)), 0);
        return new(new CueInfo(line.Cue, tape.Frames), Mastering.Speech(tape, SPEECH_LEVEL), IsRound: false);
    }
}
