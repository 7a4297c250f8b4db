/*
 * Checks the composed music by rules of harmony, without rendering any sound. The songs are
 * composed once and shared; the queries walk their parts and notes, and each one selects a
 * description of whatever breaks its rule, so an empty result is a pass and a failure names song
 * and place.
 */
using Orvane.Content.Sounds;

namespace Orvane.Content.Tests;

public class SongTests
{
    static readonly Song[] songs =
    [
        TownMusic.Title(),
        TownMusic.Home(),
        StoryMusic.Street(),
        StoryMusic.Shadow(),
        StoryMusic.Farewell(),
        BattleMusic.Battle(),
        BattleMusic.Boss(),
        BattleMusic.Win(),
        BattleMusic.Loss(),
        EventMusic.Festival(),
        EventMusic.Snow(),
    ];

    /// <summary>
    /// Untuned parts are left out, since their pitches say nothing about harmony.
    /// </summary>
    static IEnumerable<(Song Song, Part Part, Note Note)> Notes =>
        from song in songs
        from part in song.Parts
        where part.IsTuned
        from note in part.Notes
        select (song, part, note);

    /// <summary>
    /// A note outside the key still passes if the chord at its start contains it. Bars in the
    /// message count from zero.
    /// </summary>
    [Fact]
    public void Every_note_lies_in_its_key_or_chord() =>
        Assert.Empty(
            from n in Notes
            where !n.Song.InKey(n.Note.Pitch) && !n.Song.ChordAt(n.Note.At).Has(n.Note.Pitch)
            select $"{n.Song.Name}, {n.Part.Name}: {Pitch.Name(n.Note.Pitch)} in bar {(int)n.Note.At / n.Song.Beats}"
        );

    /// <summary>A long note a half-tone above one of the chord grates, unless it then steps down to it.</summary>
    [Fact]
    public void Tension_is_released() =>
        Assert.Empty(
            from n in Notes
            where n.Note.Length >= 1 && n.Note.At % 1 < 0.01
            let chord = n.Song.ChordAt(n.Note.At)
            where !chord.Has(n.Note.Pitch) && chord.Tones.Any(t => (n.Note.Pitch - t + 12) % 12 == 1)
            let next = n.Part.Notes.Where(m => m.At >= n.Note.At + n.Note.Length - 0.01).OrderBy(m => m.At).FirstOrDefault()
            where Math.Abs(next.Pitch - n.Note.Pitch) > 2
            select $"{n.Song.Name}, {n.Part.Name}: {Pitch.Name(n.Note.Pitch)} over {chord.Name} in bar {(int)n.Note.At / n.Song.Beats}"
        );

    /// <summary>
    /// Only notes of at least one beat count as an ending, so a short last flourish can't decide
    /// it. The one that starts latest must belong to the chord at its own start.
    /// </summary>
    [Fact]
    public void Pieces_end_on_their_last_chord() =>
        Assert.Empty(
            from song in songs
            let last = song.Parts.Where(p => p.IsTuned).SelectMany(p => p.Notes).Where(n => n.Length >= 1).MaxBy(n => n.At)
            where !song.ChordAt(last.At).Has(last.Pitch)
            select song.Name
        );

    /// <summary>Long, short, up a fourth, and two steps down again.</summary>
    [Fact]
    public void One_motif_runs_through_title_home_battle_and_win() =>
        Assert.Empty(
            from song in songs
            where song.Name is "bgm_100001" or "bgm_110001" or "bgm_120001" or "bgm_120003"
            where !song.Parts.Any(p => p.Notes.Index().Any(i => i.Index + 3 < p.Notes.Count && IsMotif([.. p.Notes.Skip(i.Index).Take(4)])))
            select song.Name
        );

    /// <summary>
    /// Starting from pitch 60 the motif is 60, 65, then 63 or 62, then 60. The lengths of the last
    /// two notes are free. Comparing with == is sound because 1.5 and 0.5 are exact in binary. The
    /// array needs four notes, which the caller ensures by its index check.
    /// </summary>
    static bool IsMotif(Note[] notes) =>
        notes[0].Length == 1.5
        && notes[1].Length == 0.5
        && notes[1].Pitch - notes[0].Pitch == 5
        && notes[2].Pitch - notes[1].Pitch is -2 or -3
        && notes[3].Pitch == notes[0].Pitch;
}
