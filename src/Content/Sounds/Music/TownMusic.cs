/*
 * Composes the title music and the longer menu music, both around the tune kept in Theme. Title
 * gives the minor form to the flute; Home gives the major form to the koto and, from bar 20, to
 * the flute. Theme's notes are fixed, so the Harmony rows under those entries must stay the ones
 * it was written over, while figures, held chords and bass follow any change of chord. Each method
 * sets the harmony before the parts that read it, and returns a Song for Ensemble to play.
 */
namespace Orvane.Content.Sounds;

/// <summary>The title, and the menus between the adventures.</summary>
static class TownMusic
{
    /// <summary>The clappers sound, the curtain rises: a flute alone, then everybody.</summary>
    public static Song Title()
    {
        // The repeat starts at bar 2, so bars 0 and 1 are heard once and a round is 16 bars or 64
        // beats. Ensemble lays the notes of the first seconds after bar 2 again behind the end, to
        // make the join.
        var song = new Song("bgm_100001", tempo: 84, beats: 4, "D E F G A Bb C", bars: 18, loopBar: 2) { Echo = 2.8 };
        song.Harmony(0, "D5 | D5");
        song.Harmony(2, "Dm | C F | Bb C | Gm Am | Dm | Gm F | Bb C | Dm");
        // The slash chords lead the bass tones down D, C, Bb, A, G through bars 14 to 16.
        song.Harmony(10, "Dm | C F | Bb C | Gm Am | Dm Dm/C | Bb F/A | Gm7 C | Dm");

        // 32 signs of an eighth of a beat fill the bar. The gaps shrink from 4 signs to 1, and the
        // last beat is silent before the bell.
        song.Add("clappers", Struck.Clappers, -10, side: 0.15, room: 0.6)
            .Beat(0, 1, "X...X...X..x.x.x xxxxxxxx........", 0.125, 2100);
        song.Add("bell", Struck.Bell, -12, side: -0.3, room: 0.5)
            .Play(1, "D4/4").Play(6, "D4/4", 0.5).Play(10, "D4/4").Play(14, "A4/4", 0.5).Play(17, "D5/4", 0.4);
        song.Add("flute", Blown.Flute, 0, side: -0.1, room: 0.4)
            .Play(2, Theme.Minor)
            .Play(14, "F5/1.5 E5/.5 D5 C5 | D5/2 C5/2 | Bb4/1.5 A4/.5 G4 Bb4 | A4/4", 0.5);
        // Bars 10 to 13 are Theme.Minor without its touched note. The tune is written out because
        // it leaves the theme from bar 15, where the chords differ. Hold then lays three voices
        // under it in the same part.
        song.Add("strings", Bowed.Strings, -3, room: 0.35, isDouble: true)
            .Hold(4, 6, 3, "F3", "D4", 0.34)
            .Play(10, "A4/1.5 D5/.5 C5 A4 | G4 A4/3 | A4/1.5 D5/.5 F5 E5 | D5 C5 A4/2", 0.72)
            .Play(14, "A4/1.5 D5/.5 C5 A4 | F5/2 C5 A4 | D5/1.5 F5/.5 G5 E5 | D5/4", 0.8)
            .Hold(10, 8, 3, "D3", "A3", 0.42);
        // Bar 4 is written by hand, sounding only in its second half, so Hold is called on either
        // side of it. The second call starts afresh and does not lead its voices on from bar 3.
        song.Add("reeds", Bowed.Reeds, -12, side: 0.25, room: 0.4)
            .Play(0, "D5/4 | D5/4", 0.4).Play(0, "A5/4 | A5/4", 0.3).Play(1, "E5/4", 0.3)
            .Hold(2, 2, 4, "A4", "D6", 0.34).Play(4, "-/2 C5/2", 0.34).Play(4, "-/2 G5/2", 0.34).Hold(5, 5, 4, "A4", "D6", 0.34);
        // These tones are fixed and chosen to fit the chords; if the harmony from bar 10 changes,
        // they must be changed by hand.
        song.Add("horn", Blown.Horn, -8, side: 0.3, room: 0.5)
            .Play(10, "D4/4 | E4/2 F4/2 | D4/2 E4/2 | D4/2 C4/2", 0.55)
            .Play(14, "F4/2 E4/2 | D4/2 C4/2 | Bb3/2 C4/2 | D4/4", 0.62);
        // A run ends on its beat: the eight tones from D4 to D5 start at beat 7.1 and reach D5 at
        // beat 8. All but that last note lie before the repeat, so later rounds do not hear the
        // climb.
        song.Add("koto", Plucked.Koto, -8, side: 0.35, room: 0.35)
            .Run(8, "D4", "D5", 0.9)
            .Break(6, 4, "0 2 1 3 2 4 3 1", 0.5, 5, "D4", "D5", 0.42)
            .Run(40, "A3", "D5", 1.2, 0.6)
            .Break(10, 7, "0 1 2 3 4 3 2 1 0 2 3 4 3 4 2 1", 0.25, 5, "D4", "F5", 0.38)
            .Play(17, "D4/.5 A4/.5 D5/.5 E5/.5 F5/.5 E5/.5 D5", 0.45);
        song.Add("bass", Plucked.Bass, -7, room: 0.1)
            .Ground(2, 8, "R-------", 0.5, "C2", 0.5).Ground(10, 7, "R--R5-8-R---R-a-", 0.25, "C2", 0.72).Ground(17, 1, "R-------", 0.5, "C2", 0.7);
        // A stroke lasts at most one bar, even where the next is two bars away. The two-bar
        // pattern from bar 10 is cut after seven bars, which leaves bar 17 to its own ending.
        song.Add("great drum", Struck.Taiko, -6, room: 0.3)
            .Beat(1, 1, "X.......x.x.xxxx", 0.25, 58, 0.7)
            .Beat(2, 4, "X............... ................", 0.25, 58, 0.6).Beat(6, 4, "X.........x.....", 0.25, 58, 0.62)
            .Beat(10, 7, "X.....x.X..x.... X.....x.X..x.xox", 0.25, 58, 0.85).Beat(17, 1, "X.......o.o.xxXX", 0.25, 58, 0.8);
        song.Add("small drum", Struck.Shime, -16, side: -0.35, room: 0.25)
            .Beat(10, 8, "x..ox.o.x..oxoxo", 0.25, 330, 0.6);
        // With a step of 4 beats the single sign gives one stroke, ringing for the whole bar.
        song.Add("cymbal", Struck.Cymbal, -15, side: 0.4, room: 0.4)
            .Beat(10, 1, "X", 4, 400, 0.8).Beat(14, 1, "X", 4, 400, 0.7);
        return song;
    }

    /// <summary>The street before the theatre on a mild day. The second round gives the tune to the flute, and a cloud passes.</summary>
    public static Song Home()
    {
        // The harmony rows must cover all 42 bars: 8 + 8 + 4 + 8 + 8 + 6.
        var song = new Song("bgm_110001", tempo: 88, beats: 4, "G A B C D E F#", bars: 42) { Level = -20, Echo = 1.7, Swing = 0.06 };
        song.Harmony(0, "G | Em7 | C D | Am7 D | G | Em Bm | C D | G");
        song.Harmony(8, "Em | D/F# | G | D | C | G/B | Am7 D | Dsus4 D");
        song.Harmony(16, "G | Em7 | C D | Gadd9");
        song.Harmony(20, "G | Em7 | C D | Am7 D | G | Em Bm | C D | G");
        song.Harmony(28, "Em | D/F# | G | C | Am7 | Em/G | C | D");
        song.Harmony(36, "G | Em Bm | C D | G | C G/B | Am7 D");

        // Runs count in beats: 64 is bar 16 and 144 is bar 36, where the koto takes up the tune
        // again. If bars are added before them, both numbers must move by 4 a bar.
        song.Add("koto", Plucked.Koto, -2, side: -0.15, room: 0.3)
            .Play(0, Theme.Major)
            .Break(8, 8, "0 2 3 4 2 3 1 2", 0.5, 5, "D4", "G5", 0.34)
            .Run(64, "D4", "D5", 0.8, 0.5)
            .Play(16, "D5/1.5 G5/.5 'E5 D5 | B4 D5/3 | E5 'D5 B4 A4 | G4/4", 0.7)
            .Break(20, 8, "0 1 2 3 4 3 2 1", 0.5, 5, "D4", "G5", 0.4)
            .Break(28, 8, "- 3 - 4 - 2 3 -", 0.5, 5, "E4", "B5", 0.36)
            .Run(144, "D4", "D5", 0.9, 0.5)
            .Play(36, "D5/1.5 G5/.5 'E5 D5 | B4 A4 B4 D5 | 'E5/1.5 D5/.5 B4 A4 | G4/3 - | E5 G5 'D5 B4 | C5 E5/.5 D5/.5 A4/2", 0.68);
        // The name is part of the seed for this part's small irregularities, so it should differ
        // from "koto". In bars 20 to 27 every stroke falls on a half beat: it is weakened to 0.82
        // of its force and comes 0.06 beat late.
        song.Add("second koto", Plucked.Koto, -7, side: 0.45, room: 0.3)
            .Break(0, 8, "0 2 1 2 3 2 1 2", 0.5, 4, "B3", "B4", 0.4)
            .Break(8, 8, "- - 0 1 2 - 3 2", 0.5, 4, "B3", "D5", 0.42)
            .Break(16, 3, "0 2 1 2 3 2 1 2", 0.5, 4, "B3", "B4", 0.4).Play(19, "G3/.5 D4/.5 G4/.5 A4/.5 B4/.5 D5/.5 G5", 0.45)
            .Break(20, 8, "- 01 - 2 - 01 - 3", 0.5, 4, "B3", "B4", 0.4)
            .Break(28, 8, "0 1 2 3 2 1 2 1", 0.5, 4, "G3", "B4", 0.44)
            .Break(36, 6, "0 2 1 2 3 2 1 2", 0.5, 4, "B3", "B4", 0.4);
        // A bar of rest writes no note but moves the time on, so the voice first sounds in bar 5.
        // From bar 31 it speaks only in the second half of every other bar, above the bowed voice.
        song.Add("flute", Blown.Flute, -3, side: 0.1, room: 0.45)
            .Play(4, "-/4 | -/2 D5/2 | C5/2 D5/2 | B4/3 -", 0.4)
            .Play(8, "B5/2 A5 G5 | A5/3 G5/.5 A5/.5 | 'B5/1.5 D6/.5 B5 G5 | A5/3 -", 0.6)
            .Play(12, "G5/2 E5 D5 | 'E5/1.5 G5/.5 D5/2 | E5 D5 B4 C5 | D5/2 A4/2", 0.6)
            .Play(16, "-/4 | -/2 G4 B4 | G4/2 F#4/2 | G4/4", 0.42)
            .Play(20, Theme.Major, 0.62)
            .Play(31, "-/2 G5 A5 | -/4 | -/2 B5 G5 | -/4 | -/2 A5/2", 0.42)
            .Play(36, "-/4 | -/2 D5/2 | C5/2 D5/2 | B4/3 - | G4/2 B4/2 | A4/2 F#4/2", 0.4);
        // The cloud: a bowed voice that is heard only here.
        song.Add("bowed voice", Bowed.Strings, -4, side: -0.3, room: 0.45)
            .Play(28, "B4/2 E5/1.5 F#5/.5 | F#5/2 D5 A4 | G5/1.5 F#5/.5 D5/2 | E5/3 - | C5/2 E5/1.5 G5/.5 | B5/2 G5 E5 | A5/1.5 G5/.5 E5 G5 | F#5/1.5 E5/.5 D5/2", 0.62);
        song.Add("strings", Bowed.Strings, -9, room: 0.35, isDouble: true)
            .Hold(4, 4, 3, "G3", "E4", 0.3).Hold(8, 8, 3, "G3", "G4", 0.38).Hold(16, 4, 3, "G3", "E4", 0.32)
            .Hold(20, 8, 3, "G3", "G4", 0.34).Hold(28, 8, 3, "E3", "D4", 0.36).Hold(36, 6, 3, "G3", "E4", 0.32);
        // Over D/F# in bar 9, "R", "5" and "8" give F#2, A1 and F#3, as the fifth is D's and is
        // placed just above the lowest tone. The last "a" asks for the chord at beat 168, the very
        // end, so the song must answer there too.
        song.Add("bass", Plucked.Bass, -7, room: 0.1)
            .Ground(0, 8, "R--5R-5a", 0.5, "A1", 0.52).Ground(8, 8, "R---5-8-", 0.5, "A1", 0.55)
            .Ground(16, 3, "R--5R-5a", 0.5, "A1", 0.52).Ground(19, 1, "R-------", 0.5, "A1", 0.5)
            .Ground(20, 8, "R--5R-8-", 0.5, "A1", 0.54).Ground(28, 8, "R-------", 0.5, "A1", 0.5).Ground(36, 6, "R--5R-5a", 0.5, "A1", 0.52);
        // Silent in bar 19 and from 28 to 35, as is the small drum; a change of these ranges
        // belongs in both.
        song.Add("wooden fish", Struck.Block, -14, side: 0.5, room: 0.35)
            .Beat(0, 8, "..x...xo", 0.5, 520, 0.5).Beat(8, 8, "..x...x.", 0.5, 440, 0.45).Beat(16, 3, "..x...xo", 0.5, 520, 0.5)
            .Beat(20, 8, "..xo..x.", 0.5, 520, 0.5).Beat(36, 6, "..x...xo", 0.5, 520, 0.5);
        song.Add("small drum", Struck.Shime, -20, side: -0.5, room: 0.3)
            .Beat(8, 8, "o.oxo.ox", 0.5, 300, 0.5).Beat(16, 3, "o..xo.o.", 0.5, 300, 0.4)
            .Beat(20, 8, "o.oxo.o.", 0.5, 300, 0.45).Beat(36, 6, "o..xo.o.", 0.5, 300, 0.4);
        song.Add("wind bell", Struck.Glass, -15, side: 0.7, room: 0.7)
            .Play(3, "-/2 D7/.5 B6/1.5", 0.4).Play(7, "-/2.5 G6/.5 D7", 0.35).Play(15, "-/2 A6/.5 D7/1.5", 0.4).Play(19, "-/2 D7 G7", 0.3)
            .Play(27, "-/2.5 G6/.5 B6", 0.35).Play(29, "-/2 A6/.5 F#6/1.5", 0.35).Play(33, "-/2.5 B6/.5 E7", 0.3).Play(39, "-/2 D7/.5 B6/1.5", 0.35);
        return song;
    }
}
