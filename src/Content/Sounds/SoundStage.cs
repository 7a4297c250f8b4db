using System.Text;
using Engine;

namespace Orvane.Content.Sounds;

/// <summary>A cue that the game plays, and the sheet that must be loaded for it.</summary>
public sealed record SoundCue(string Sheet, string Name, bool IsMusic);

/// <summary>All sounds of the game, made from one seed into a folder of cue sheets.</summary>
public static class SoundStage
{
    const int SEED = 20260105;

    static readonly (string Sheet, Func<Song>[] Songs)[] music =
    [
        ("bgm_internal", [TownMusic.Title, TownMusic.Home]),
        ("bgm_menu_common", [StoryMusic.Street, StoryMusic.Shadow, StoryMusic.Farewell]),
        ("bgm_battle_common", [BattleMusic.Battle, BattleMusic.Boss, BattleMusic.Win, BattleMusic.Loss]),
        ("bgm_120011", [EventMusic.Festival]),
        ("bgm_120012", [EventMusic.Snow]),
    ];

    static readonly EffectSheet[] effects =
        [MenuEffects.Internal, MenuEffects.Common, BattleEffects.Common, BattleEffects.Episode, .. SkillEffects.All];

    /// <summary>Every cue, for the table in which the client finds its sheet.</summary>
    public static IReadOnlyList<SoundCue> Cues => [.. Recipes().Select(r => r.Cue)];

    /// <summary>
    /// Writes "{sheet}.acb", for music also "{sheet}.awb", and "orvane.acf". Files that would be the same stay as they are, and when
    /// the program has not changed since the last time, nothing is made at all.
    /// </summary>
    public static void Make(string folder)
    {
        Directory.CreateDirectory(folder);
        string stamp = $"{typeof(SoundStage).Module.ModuleVersionId} {typeof(CueSheet).Module.ModuleVersionId}", stampPath = Path.Combine(folder, ".made");
        if (File.Exists(stampPath) && File.ReadAllText(stampPath) == stamp)
            return;
        File.Delete(stampPath);
        foreach (var sheet in Perform().GroupBy(c => c.Cue.Sheet))
        {
            bool isStreamed = sheet.First().Cue.IsMusic;
            var cues = sheet.AsParallel().AsOrdered().Select(c =>
                (c.Info, Samples.Encode(c.Sound, isStreamed ? 128000 : 88000, c.IsRound ? c.Info.LoopStart : null))).ToArray();
            var (bytes, stream) = CueSheet.Write(cues, isStreamed);
            Write(sheet.Key + ".acb", bytes);
            if (stream != null)
                Write(sheet.Key + ".awb", stream);
        }
        Write("orvane.acf", CueSheet.Configuration);
        File.WriteAllText(stampPath, stamp);

        void Write(string name, byte[] bytes)
        {
            string path = Path.Combine(folder, name);
            if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
                File.WriteAllBytes(path, bytes);
        }
    }

    /// <summary>Plays all cues, many at a time, in the order of <see cref="Cues"/>.</summary>
    internal static Performance[] Perform(Func<string, bool>? only = null)
    {
        var recipes = Recipes().Where(r => only?.Invoke(r.Cue.Name) ?? true).ToArray();
        var played = new Performance[recipes.Length];
        // The longest first, one by one: no worker is left alone with a symphony at the end.
        var order = Enumerable.Range(0, recipes.Length).OrderByDescending(i => recipes[i].Cue.IsMusic);
        Parallel.ForEach(System.Collections.Concurrent.Partitioner.Create(order, System.Collections.Concurrent.EnumerablePartitionerOptions.NoBuffering),
            i => played[i] = recipes[i].Play());
        return played;
    }

    static IEnumerable<(SoundCue Cue, Func<Performance> Play)> Recipes()
    {
        foreach (var (sheet, songs) in music)
            foreach (var song in songs.Select(compose => compose()))
            {
                var cue = new SoundCue(sheet, song.Name, IsMusic: true);
                yield return (cue, () => Sing(cue, song));
            }
        foreach (var sheet in effects)
            foreach (var (name, recipe) in sheet)
            {
                var cue = new SoundCue(sheet.Name, name, IsMusic: false);
                yield return (cue, () => Sound(cue, recipe));
            }
        foreach (var line in VoiceLine.All)
        {
            var cue = new SoundCue(line.Sheet, line.Cue, IsMusic: false);
            yield return (cue, () => Speak(cue, line));
        }
    }

    static Performance Sing(SoundCue cue, Song song)
    {
        var (tape, loopStart) = Ensemble.Perform(song, SEED);
        return new(cue, new CueInfo(cue.Name, tape.Frames, Loops: true, loopStart), Mastering.Music(tape), IsRound: true);
    }

    static Performance Sound(SoundCue cue, Action<Sketch> recipe)
    {
        var sketch = new Sketch(Dice.For(SEED, cue.Name));
        recipe(sketch);
        var tape = sketch.Finish();
        return new(cue, new CueInfo(cue.Name, tape.Frames), Mastering.Effect(tape), sketch.IsRound);
    }

    static Performance Speak(SoundCue cue, VoiceLine line)
    {
        var tape = new Tape();
        tape.Lay(line.Speaker.Speak(line.Reading, Dice.For(SEED, cue.Name)), 0);
        return new(cue, new CueInfo(cue.Name, tape.Frames), Mastering.Effect(tape), IsRound: false);
    }
}

/// <summary>A finished cue before it is packed: left and right in turn.</summary>
/// <param name="IsRound">Its end joins its beginning, or the place where its repeat begins.</param>
sealed record Performance(SoundCue Cue, CueInfo Info, float[] Sound, bool IsRound);
