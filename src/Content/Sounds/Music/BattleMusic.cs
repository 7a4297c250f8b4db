/*
 * Composes the battle theme, the boss theme, the victory piece and the piece for defeat. Each
 * method creates a Song with tempo, metre and scale, lays chords over its bars with Harmony, adds
 * the instruments one by one and returns the song. Melodies given to Play are spelled out note by
 * note, while Break, Hold and Ground get only a range, a rhythm or a number of notes and lean on
 * the chords. Changing a chord therefore means checking the written melodies above it by hand.
 * Bars count from 0, and the sections of the parts must line up with those of the harmony.
 */
namespace Orvane.Content.Sounds;

/// <summary>The fights of the main story and how they end.</summary>
static class BattleMusic
{
    /// <summary>
    /// The form goes in blocks of eight bars after a two-bar opening: the tune at 2 and 10, a
    /// songlike second theme at 18, a halting passage at 26, a quiet one at 34, question and answer
    /// at 42, then tune and second theme again at 50 and 58. Six bars from 66 drive back to the
    /// repeat.
    /// </summary>
    public static Song Battle()
    {
        // Bars 0 and 1 are heard once and the repeat returns to bar 2. At 152 beats a minute the
        // remaining 70 bars last 280 * 60 / 152, about 110.5 seconds.
        var song = new Song("bgm_120001", tempo: 152, beats: 4, "D E F G A Bb C", bars: 72, loopBar: 2) { Echo = 1.3 };
        song.Harmony(0, "D5 | D5");
        // A bar with two chord names is shared by them, as in C Dm. The harmony of a block has as
        // many bars as the block: eight here, matching TUNE.
        song.Harmony(2, "Dm | C Dm | Bb C | Gm Am | Dm | Bb | C | Dm");
        song.Harmony(10, "Dm | C Dm | Bb C | Gm Am | Dm | Bb | C | Dm");
        song.Harmony(18, "Bb | C | Am | Dm | Bb | C | F | Gm A");
        song.Harmony(26, "Dm | Dm | Bb | Bb | Gm | Gm | Asus4 | A");
        song.Harmony(34, "Dm | Bb | F | C | Gm | Dm | Bb | Asus4 A");
        song.Harmony(42, "Gm | C | F | Dm | Gm | C | Asus4 | A");
        song.Harmony(50, "Dm | C Dm | Bb C | Gm Am | Dm | Bb | C | Dm");
        song.Harmony(58, "Bb | C | Am | Dm | Bb | C | F | Gm A");
        // The last two bars hang on A, which pulls to the Dm waiting at bar 2, so the repeat
        // sounds like a resolution.
        song.Harmony(66, "Gm | Gm | Bb | C | Asus4 | A");

        // A note without a slash lasts one beat, a number after the slash gives another length,
        // and a dash is a rest. Bars have to add up to four beats: 1.5 + 0.5 + 1 + 1 in the first.
        // CALL and ANSWER are four bars each, so TUNE fills eight, as does SONG.
        const string CALL = "A4/1.5 D5/.5 C5 A4 | G4 A4/2.5 C5/.5 | D5/1.5 D5/.5 F5 E5 | D5/.5 C5/.5 A4/3",
            ANSWER = "A4/1.5 D5/.5 C5 A4 | D5/1.5 F5/.5 G5 F5 | E5/1.5 C5/.5 E5 G5 | 'D5/3 -",
            TUNE = CALL + " | " + ANSWER,
            SONG = "F4/3 D4/.5 F4/.5 | G4/2 E4/2 | A4/2 E4 G4 | F4/1.5 E4/.5 D4/2 | D4/1.5 F4/.5 Bb4 A4 | G4/2 E4 C4 | F4/1.5 E4/.5 D4 C4 | Bb3 D4 A3/2";
        // From bar 14 the fife joins only for ANSWER, the second half of the tune that horn and
        // strings began at bar 10. At 43 and 45 it fills the bars in which the shamisen rests, and
        // at 50 it leaves the tune to the others and sings long notes above it. The C# at bar 49
        // belongs to the A chord and lies outside the scale.
        song.Add("fife", Blown.Fife, -1, side: 0.1, room: 0.3)
            .Play(2, TUNE, 0.75, shift: 12).Play(14, ANSWER, 0.75, shift: 12)
            .Play(30, "D6/.5 C6/.5 Bb5 G5 A5 | Bb5/.5 C6/.5 D6 Bb5/2 | E6/2 D6/2 | A5/3 -", 0.7)
            .Play(43, "G5/.5 E5/.5 C6 G5 - | -/4 | A5/.5 F5/.5 D6 A5 - | -/4 | E6/.5 D6/.5 C6 G5 E5 | D6/2 E6/2 | C#6/3 -", 0.7)
            .Play(50, "D6/4 | E6/2 D6/2 | D6/2 E6/2 | D6/2 C6/2 | A5/4 | F6/2 D6/2 | E6/2 G6/2 | F6/3 -", 0.55)
            .Play(58, SONG, 0.7, shift: 12)
            .Play(68, "D6/.5 C6/.5 Bb5 F5 D6 | E6/.5 D6/.5 C6 G5 E6 | E6/2 D6/2 | E6/3 -", 0.72);
        // The phrases at bars 42, 44 and 46 are each followed by an empty bar for the fife to
        // reply; moving one of the two parts alone would make them collide. In Break the digits
        // pick among the chosen notes, counted from 0, so with three notes they run from 0 to 2.
        song.Add("shamisen", Plucked.Shamisen, -3, side: -0.3, room: 0.15)
            .Run(8, "D4", "D5", 0.8, 0.7)
            .Play(2, TUNE, 0.7)
            .Break(10, 8, "0 0 1 0 2 0 1 2", 0.5, 3, "D4", "A4", 0.6)
            .Break(18, 8, "0 2 1 2 0 2 1 2", 0.5, 3, "D4", "C5", 0.5)
            .Play(26, "D4/.5 D4/.5 F4/.5 G4/.5 A4 - | -/2 A4/.5 G4/.5 F4/.5 E4/.5 | D4/.5 D4/.5 F4/.5 Bb4/.5 A4 - | -/2 D5/.5 C5/.5 Bb4/.5 A4/.5", 0.8)
            .Break(30, 4, "0 1 2 1 2 1 0 1", 0.5, 3, "D4", "A4", 0.65)
            .Play(42, "G4/.5 G4/.5 Bb4/.5 D5/.5 'D5 - | -/4 | A4/.5 A4/.5 C5/.5 F5/.5 'E5 C5 | -/4 | Bb4/.5 Bb4/.5 D5/.5 G5/.5 'F5 D5 | -/4", 0.82)
            .Play(48, "D5/.5 E5/.5 A4 D5 E5 | C#5/.5 E5/.5 A4 -/2", 0.75)
            .Break(50, 8, "0 0 1 0 2 0 1 2", 0.5, 3, "D4", "A4", 0.6).Break(58, 8, "0 12 1 2 0 12 1 2", 0.5, 3, "D4", "C5", 0.52)
            .Break(66, 6, "0 1 2 1 2 1 0 1", 0.5, 3, "D4", "A4", 0.65);
        // The same melody is reused in a lower register through a shift of -12, an octave down.
        // The horn stays out of bars 26 to 41, which leaves the quiet passage to flute and koto.
        song.Add("horn", Blown.Horn, -4, side: 0.25, room: 0.35)
            .Play(10, TUNE, 0.78, shift: -12)
            .Play(18, SONG, 0.75)
            .Play(42, "D4/4 | E4/4 | F4/4 | F4/4 | G4/4 | E4/4 | E4/4 | E4/4", 0.5)
            .Play(50, TUNE, 0.75, shift: -12)
            .Play(58, "D4/4 | E4/4 | E4/4 | F4/4 | F4/4 | E4/4 | F4/4 | G4/2 E4/2", 0.55)
            .Play(66, "D4/4 | G4/4 | F4/4 | G4/4 | A4/4 | A4/4", 0.68);
        // The fight holds its breath: two circle each other.
        song.Add("flute", Blown.Flute, -3, side: 0.2, room: 0.45)
            .Play(34, "D5/3 F5/.5 E5/.5 | D5/2 Bb4/2 | C5/3 D5/.5 C5/.5 | G4/4 | Bb4/2 D5/2 | F5/2 A5 F5 | 'G5/1.5 F5/.5 D5 F5 | E5/4", 0.65);
        // Run counts its place in beats, not bars: 168 / 4 is bar 42, where the quiet passage
        // ends.
        song.Add("koto", Plucked.Koto, -7, side: -0.4, room: 0.3)
            .Break(34, 8, "0 2 3 4 3 2 1 2", 0.5, 5, "A3", "F5", 0.5).Run(168, "A3", "G4", 0.8, 0.6);
        // Play and Hold overlap on purpose, so the strings carry the melody and softer chords
        // beneath it at once. At bars 32 and 33 the D5 falls to C#5 together with the change from
        // Asus4 to A.
        song.Add("strings", Bowed.Strings, -5, room: 0.3, isDouble: true)
            .Play(10, TUNE, 0.62).Hold(10, 8, 3, "A3", "F4", 0.36)
            .Play(18, SONG, 0.65, shift: 12)
            .Play(28, "D4/4 | F4/4 | G4 A4 Bb4 C5 | D5 C5 D5 E5 | D5/4 | C#5/4", 0.6)
            .Hold(34, 8, 3, "D3", "A3", 0.32).Hold(42, 8, 3, "A3", "F4", 0.4)
            .Play(50, TUNE, 0.68).Hold(50, 8, 3, "A3", "F4", 0.38).Hold(58, 8, 4, "F3", "F4", 0.46)
            .Play(66, "G4/2 Bb4/2 | D5/2 G5/2 | F5/2 D5 F5 | G5/2 E5 G5 | A5/4 | E5/2 C#5/2", 0.66);
        // A pattern may be a whole bar, 16 steps of 0.25, or a fraction that fits evenly, such as
        // 0 1 2 1 for a single beat. At bar 26 the range is narrowed to D3 alone, a note that both
        // Dm and Bb contain. The strokes are silent from 34 and creep in at 38 to prepare bar 42.
        song.Add("strokes", Bowed.Strokes, -6, room: 0.2, isDouble: true)
            .Break(2, 16, "0 1 2 1 0 2 1 2 0 1 2 1 2 1 0 1", 0.25, 3, "D3", "A3", 0.5)
            .Break(18, 8, "0 1 2 1", 0.25, 3, "D3", "C4", 0.42)
            .Break(26, 4, "0 - - 0 - - 0 -", 0.5, 1, "D3", "D3", 0.8).Break(30, 4, "0 1 2 1", 0.25, 3, "D3", "C4", 0.6)
            .Break(38, 4, "0 - 1 - 2 - 1 -", 0.5, 3, "D3", "A3", 0.34).Break(42, 8, "0 - 0 1 - 2 1 -", 0.5, 3, "D3", "C4", 0.7)
            .Break(50, 8, "0 1 2 1 0 2 1 2 0 1 2 1 2 1 0 1", 0.25, 3, "D3", "A3", 0.52).Break(58, 8, "0 1 2 1", 0.25, 3, "D3", "C4", 0.45)
            .Break(66, 6, "0 1 2 1", 0.25, 3, "D3", "C4", 0.6);
        // The bass thins out to one long note a bar at 34, under the flute, and returns to a
        // broken rhythm at 42.
        song.Add("bass", Plucked.Bass, -4, room: 0.05)
            .Ground(0, 2, "R.R...R.R.......", 0.25, "D2", 0.7)
            .Ground(2, 8, "R.RR8.R.R.RR5.a.", 0.25, "C2", 0.75).Ground(10, 8, "R.RR8.R.R.8.5.a.", 0.25, "C2", 0.78)
            .Ground(18, 8, "R..R..R.R..R..a.", 0.25, "C2", 0.75).Ground(26, 4, "R.....R.....R...", 0.25, "C2", 0.8).Ground(30, 4, "R.R.R.R.R.R.R.R.", 0.25, "C2", 0.75)
            .Ground(34, 8, "R-------", 0.5, "C2", 0.55).Ground(42, 8, "R.....R.R...R.a.", 0.25, "C2", 0.78)
            .Ground(50, 8, "R.RR8.R.R.RR5.a.", 0.25, "C2", 0.78).Ground(58, 8, "R..R..R.R..R..a.", 0.25, "C2", 0.75).Ground(66, 6, "R.R.R.R.R.R.R.R.", 0.25, "C2", 0.76);
        // A pattern of 32 signs at 0.25 covers two bars, the space merely marking the bar line for
        // the reader. It should go into the given number of bars without remainder: at 34 it fits
        // three times into six. The denser closing bars, such as 40 and 70, lead into the next
        // section or the repeat.
        song.Add("great drum", Struck.Taiko, -6, room: 0.25)
            .Beat(0, 2, "X.....X.X.....x. X.....X.x.x.XXXX", 0.25, 62, 0.9)
            .Beat(2, 8, "X.....x.X..x.... X.....x.X..x.x.x", 0.25, 62, 0.85)
            .Beat(10, 8, "X..x..x.X..x..x. X..x..x.X.x.xxXx", 0.25, 62, 0.88)
            .Beat(18, 8, "X.......X.....x. X.......X..x..xx", 0.25, 62, 0.82)
            .Beat(26, 4, "X.....X.....X... X.....X.x.x.xxxx", 0.25, 62, 0.95).Beat(30, 4, "X...X...X...X... X.x.X.x.X.x.XxXx", 0.25, 62, 0.85)
            .Beat(34, 6, "x............... ............o.o.", 0.25, 62, 0.6).Beat(40, 2, "x.......x....... x...x...x.x.xxXX", 0.25, 62, 0.75)
            .Beat(42, 8, "X..x..X...x.X... X..x..X.x.x.X.xx", 0.25, 62, 0.88)
            .Beat(50, 8, "X..x..x.X..x..x. X..x..x.X.x.xxXx", 0.25, 62, 0.9).Beat(58, 8, "X.......X.....x. X.......X..x..xx", 0.25, 62, 0.82)
            .Beat(66, 4, "X...X...X...X... X.x.X.x.X.x.XxXx", 0.25, 62, 0.85).Beat(70, 2, "X.......X....... X.x.X.x.XxXxXXXX", 0.25, 62, 0.9);
        song.Add("small drum", Struck.Shime, -11, side: -0.4, room: 0.2)
            .Beat(2, 16, "x.oox.oox.oox.xo", 0.25, 340, 0.7).Beat(18, 8, "x.o.x.oox.o.xoxo", 0.25, 340, 0.65).Beat(30, 4, "xoxoxoxoxoxoxxxx", 0.25, 340, 0.75)
            .Beat(34, 8, "o...o...o...o.o.", 0.25, 340, 0.5).Beat(42, 8, "x.xox.o.x.xox.oo", 0.25, 340, 0.68)
            .Beat(50, 8, "x.oox.oox.oox.xo", 0.25, 340, 0.72).Beat(58, 8, "x.o.x.oox.o.xoxo", 0.25, 340, 0.65).Beat(66, 6, "xoxoxoxoxoxoxxxx", 0.25, 340, 0.75);
        song.Add("rim", Struck.Rim, -14, side: 0.45, room: 0.25)
            .Beat(0, 2, "..x.x...x.x.x.x.", 0.25, 900, 0.7).Beat(10, 8, "....x.......x..x", 0.25, 900, 0.7).Beat(26, 4, "..x.x...x.x...x.", 0.25, 900, 0.8)
            .Beat(42, 8, "..x...x...x..x..", 0.25, 900, 0.75);
        // One sign with a step of 4 is a single stroke for the bar, placed where a section opens.
        // With a step of 2, .X strikes on the third beat and so leads into the next bar, as at 33
        // and 71.
        song.Add("cymbal", Struck.Cymbal, -14, side: 0.5, room: 0.3)
            .Beat(2, 1, "X", 4, 400, 0.9).Beat(10, 1, "X", 4, 400, 0.9).Beat(18, 1, "X", 4, 400, 0.9).Beat(22, 1, "X", 4, 400, 0.7).Beat(30, 1, "XX", 2, 400, 0.6).Beat(33, 1, ".X", 2, 400, 0.7)
            .Beat(42, 1, "X", 4, 400, 0.9).Beat(50, 1, "X", 4, 400, 0.9).Beat(58, 1, "X", 4, 400, 0.8).Beat(66, 1, "XX", 2, 400, 0.6).Beat(71, 1, ".X", 2, 400, 0.7);
        return song;
    }

    /// <summary>
    /// The lord of the wings steps forward: low, uneven, the half-tone above the ground note. Once, for two bars, the drums are silent;
    /// then the horn's call returns in notes twice as long, under strings and fife.
    /// </summary>
    public static Song Boss()
    {
        // The repeat returns to bar 4. At 160 beats a minute the opening takes 6 seconds and the
        // 40 bars after it take 60.
        var song = new Song("bgm_120002", tempo: 160, beats: 4, "E F G A B C D", bars: 44, loopBar: 4) { Echo = 1.8 };
        song.Harmony(0, "E5 | E5 | F | F");
        song.Harmony(4, "Em | Em | F | Em | Em | G | F | E5");
        song.Harmony(12, "Am | F | G | Em | Am | F | Bdim | E5");
        song.Harmony(20, "Em | Em | F | Em | Em | G | F | E5");
        // The chords climb in pairs of bars, F, G, Am and B, from the hush at 28 to the last
        // section at 36.
        song.Harmony(28, "F | F | G | G | Am | Am | Bsus4 | B");
        song.Harmony(36, "Em | G | Am | Em | F | Am | G | B");

        // Eight bars, used by horn and strings. The first four of them are the ones that come back
        // stretched at bar 36.
        const string CALL = "B3/1.5 E4/.5 D4 B3 | C4/1.5 B3/.5 B3/2 | C4/1.5 F4/.5 E4 C4 | B3/3 - | E4/1.5 F4/.5 E4 D4 | B3 D4 G4/2 | F4/1.5 E4/.5 C4 A3 | B3/3 -";
        const string CRY = "E5/3 C5/.5 D5/.5 | F5/2 A5/2 | G5/1.5 F5/.5 D5/2 | E5/4 | A5/3 G5/.5 E5/.5 | F5/2 C6/2 | B5/1.5 A5/.5 F5 D5 | E5/4";
        // The D#6 at the end is the third of the B chord and foreign to the scale; it leans
        // towards the E on which bar 4 begins again.
        const string SCREAM = "E5/.5 G5/.5 B5/2 A5 | G5/1.5 A5/.5 B5 D6 | C6/3 A5 | B5 G5/.5 F5/.5 E5/2 | F5/.5 A5/.5 C6/2 A5 | E6/1.5 D6/.5 C6 A5 | B5/2 D6/2 | D#6/3 -";
        // At 36 two bars answer to one of CALL: B3/1.5 E4/.5 D4 B3 becomes B3/3 E4, then D4/2
        // B3/2. One note is altered, A3 instead of B3, because bar 38 stands on Am.
        song.Add("horn", Blown.Horn, 0, side: -0.1, room: 0.4).Play(4, CALL, 0.8)
            // A bar behind the strings, bent to the harmony.
            .Play(21, "G3/1.5 E4/.5 D4 B3 | C4/1.5 A3/.5 A3/2 | E4/1.5 G4/.5 F4 E4 | B3/3 - | D4/1.5 E4/.5 D4 B3 | A3 C4 F4/2 | F4/1.5 E4/.5 D4 B3", 0.82)
            .Play(28, "C4/4 | A3/2 C4/2", 0.45).Play(30, "D4/4 | B3/2 D4/2 | E4/4 | E4/2 A4/2 | F#4/4 | F#4/2 D#4/2", 0.7)
            .Play(36, "B3/3 E4 | D4/2 B3/2 | C4/3 A3 | B3/4 | C4/3 F4 | E4/2 C4/2 | B3/4 | B3/3 -", 0.85);
        // Bars 28, 30 and 32 start the same climb on C, D and E, a step higher with each change of
        // chord. The first is played far softer, while the drums are silent.
        song.Add("strings", Bowed.Strings, -2, room: 0.35, isDouble: true)
            .Play(12, CRY, 0.75).Hold(12, 8, 3, "E3", "C4", 0.4)
            .Play(20, CALL, 0.7, shift: 12)
            .Play(28, "C5 D5 E5 F5 | A5/4", 0.36).Play(30, "D5 E5 F5 G5 | B5/4 | E5 F5 G5 A5 | C6/4 | B5/4 | B5/2 A5/2", 0.62)
            .Play(36, SCREAM, 0.74).Hold(36, 8, 3, "E3", "C4", 0.4);
        song.Add("fife", Blown.Fife, -5, side: 0.2, room: 0.35).Play(36, SCREAM, 0.7);
        // The marked notes fall on the first, fourth and seventh half-beat, grouping the bar as 3
        // + 3 + 2. Great drum and bass stress the same places, so a change to this rhythm has to
        // be made in all three. Bar 43 takes the grouping up again before the repeat, with its
        // range set to F#3 and D#4 to suit the B chord.
        song.Add("strokes", Bowed.Strokes, -3, room: 0.15, isDouble: true)
            .Play(0, "E3/.5! E3/.5 E3/.5 F3/.5! E3/.5 E3/.5 D3/.5! D3/.5 | E3/.5! E3/.5 E3/.5 F3/.5! E3/.5 E3/.5 G3/.5! F3/.5", 0.7)
            .Play(2, "F3/.5! F3/.5 F3/.5 G3/.5! F3/.5 F3/.5 E3/.5! E3/.5 | F3/.5! F3/.5 F3/.5 A3/.5! G3/.5 F3/.5 C4/.5! B3/.5", 0.75)
            .Break(4, 8, "0 0 0 1 0 0 2 1", 0.5, 3, "E3", "B3", 0.62).Break(12, 8, "0 1 2 0 1 2 0 1", 0.5, 3, "E3", "C4", 0.55)
            .Break(20, 8, "0 0 0 1 0 0 2 1", 0.5, 3, "E3", "B3", 0.65).Break(30, 6, "0 1 2 1", 0.25, 3, "E3", "C4", 0.55)
            .Break(36, 7, "0 0 1 2 0 2 1 2", 0.25, 3, "E3", "C4", 0.55).Break(43, 1, "0 - - 1 - - 2 -", 0.5, 3, "F#3", "D#4", 0.7);
        // Digits written together sound together: 12 means notes 1 and 2 at once, not a twelfth
        // note, as only three are chosen.
        song.Add("shamisen", Plucked.Shamisen, -7, side: 0.4, room: 0.15)
            .Break(12, 8, "0 1 2 2 1 2 0 2 0 1 2 2 1 2 1 0", 0.25, 3, "E4", "C5", 0.55)
            .Play(20, "E4/.5 F4/.5 E4/.5 B4/.5 'A4/.5 F4/.5 E4 | E4/.5 F4/.5 A4/.5 B4/.5 'C5/.5 B4/.5 A4", 0.7)
            .Play(22, "F4/.5 A4/.5 C5/.5 F5/.5 'E5/.5 C5/.5 A4 | B4/.5 A4/.5 F4/.5 E4/.5 'F4/.5 E4/.5 D4", 0.7)
            .Play(24, "E4/.5 F4/.5 E4/.5 B4/.5 'A4/.5 F4/.5 E4 | D4/.5 G4/.5 B4/.5 D5/.5 'G5/.5 D5/.5 B4", 0.7)
            .Play(26, "F5/.5 E5/.5 C5/.5 A4/.5 F4/.5 A4/.5 C5 | B4/.5 B4/.5 A4/.5 F4/.5 E4/2", 0.75)
            .Break(36, 7, "0 - 12 0 - 12 0 12", 0.5, 3, "E4", "C5", 0.6);
        // Nothing is written for bars 28 and 29. Strokes and shamisen pause there as well, so the
        // gap is more than a break in the drums.
        song.Add("bass", Plucked.Bass, -4, room: 0.05)
            .Ground(0, 4, "R..R..R.", 0.5, "A1", 0.8).Ground(4, 8, "R..R..Ra", 0.5, "A1", 0.8).Ground(12, 8, "R..R..5a", 0.5, "A1", 0.75)
            .Ground(20, 8, "R..R..Ra", 0.5, "A1", 0.82).Ground(30, 6, "R.RRR.RR", 0.5, "A1", 0.78)
            .Ground(36, 7, "R.RR8.Ra", 0.5, "A1", 0.84).Ground(43, 1, "R..R..R.", 0.5, "A1", 0.84);
        // From 36 a two-bar pattern runs for seven bars, three and a half times, and bar 43 has a
        // stroke of its own to close.
        song.Add("great drum", Struck.Taiko, -5, room: 0.3)
            .Beat(0, 4, "X.....X.....X... X.....X.....X.XX", 0.25, 54, 0.95)
            .Beat(4, 8, "X..x..X..x..X.x. X..x..X..x..XxXx", 0.25, 54, 0.9).Beat(12, 8, "X.....X...x.X... X.....X...x.X.xx", 0.25, 54, 0.85)
            .Beat(20, 8, "X..x..X..x..X.x. X..x..XxxxxxXxXx", 0.25, 54, 0.95).Beat(30, 4, "X...x...X...x.x.", 0.25, 54, 0.85).Beat(34, 2, "XxxxXxxxXxxxXXXX", 0.25, 54, 0.85)
            .Beat(36, 7, "X..xX...X.xxX..x X..xX...X.x.X.xx", 0.25, 54, 0.95).Beat(43, 1, "X.....X.....XXXX", 0.25, 54, 0.95);
        song.Add("small drum", Struck.Shime, -12, side: -0.45, room: 0.2)
            .Beat(4, 24, "x.ox.ox.ox.ox.oo", 0.25, 310, 0.7).Beat(30, 6, "xoooxoooxoooxoxo", 0.25, 310, 0.7).Beat(36, 7, "x.xox.oox.xoxoxo", 0.25, 310, 0.75);
        song.Add("gong", Struck.Gong, -14, side: 0.55, room: 0.4).Beat(4, 8, "X............... ............x...", 0.25, 700, 0.7).Beat(20, 8, "X.....x.....x...", 0.25, 700, 0.7);
        // The bell strikes the root of the chord at that bar, E, A, F, G or B, and marks each step
        // of the climb from 28 to 34.
        song.Add("bell", Struck.Bell, -10, side: 0, room: 0.5)
            .Play(0, "E3/4", 0.8).Play(4, "E3/4", 0.8).Play(12, "A3/4", 0.7).Play(20, "E3/4", 0.8).Play(28, "F3/4 | -/4 | G3/4 | -/4 | A3/4 | -/4 | B3/4", 0.75).Play(36, "E3/4", 0.8).Play(40, "F3/4", 0.75);
        song.Add("cymbal", Struck.Cymbal, -14, side: -0.5, room: 0.35)
            .Beat(4, 1, "X", 4, 400, 0.9).Beat(12, 1, "X", 4, 400, 0.9).Beat(20, 1, "X", 4, 400, 0.9).Beat(30, 1, "X", 4, 400, 0.8).Beat(32, 1, "X", 4, 400, 0.7).Beat(35, 1, "XX", 2, 400, 0.6)
            .Beat(36, 1, "X", 4, 400, 1).Beat(40, 1, "X", 4, 400, 0.9).Beat(43, 1, "X.", 2, 400, 0.8);
        return song;
    }

    /// <summary>Strings leave room for the fanfare that announces the victory, and answer it; then a dance while the spoils are counted.</summary>
    public static Song Win()
    {
        // Four bars of fanfare are heard once, 8 seconds at this tempo; the 16 bars of the dance
        // then repeat every 32 seconds.
        var song = new Song("bgm_120003", tempo: 120, beats: 4, "D E F# G A B C#", bars: 20, loopBar: 4) { Echo = 1.6, Swing = 0.05 };
        song.Harmony(0, "D | Bm | G A | D");
        song.Harmony(4, "D | Bm7 | G A | Em7 A | D | Bm F#m | G A | D");
        // This half starts on Bm instead of D, and DANCE is written to these eight bars.
        song.Harmony(12, "Bm | Bm7 | G | A | D/F# | G | A | D");

        const string DANCE = "B4/1.5 D5/.5 F#5 E5 | D5/2 B4/2 | B4 D5 G5/1.5 F#5/.5 | E5/3 - | 'F#5/1.5 E5/.5 D5 B4 | A4 B4 D5/2 | E5/1.5 F#5/.5 E5 C#5 | D5/3 -";
        // The horn shares the fanfare at bar 2 with the fife, two octaves below it. Later it
        // supports only the second halves, 8 to 11 and 16 to 19, so the melody starts lightly both
        // times.
        song.Add("horn", Blown.Horn, -2, side: -0.2, room: 0.4)
            .Play(2, "A3/1.5 D4/.5 E4 F#4 | A4/4", 0.6)
            .Play(8, "D4/4 | D4/2 C#4/2 | B3/2 C#4/2 | D4/3 -", 0.45).Play(16, "A3/4 | B3/4 | C#4/2 E4/2 | D4/3 -", 0.5);
        song.Add("fife", Blown.Fife, 0, side: 0.15, room: 0.35)
            .Play(2, "A4/1.5 D5/.5 E5 F#5 | A5/3 -", 0.6, shift: 12)
            .Play(12, DANCE, 0.62, shift: 12);
        // The runs are placed in beats, so 8, 12 and 16 are bars 2, 3 and 4. The koto has the
        // melody from bar 4 and steps back to broken chords at 12, when the fife takes over with
        // DANCE.
        song.Add("koto", Plucked.Koto, -1, side: -0.25, room: 0.3)
            .Run(8, "D4", "A4", 1.5, 0.6).Run(12, "A4", "A5", 0.7, 0.7).Run(16, "D4", "D5", 0.7, 0.6)
            .Play(4, Theme.Major, 0.78, shift: -5)
            .Break(12, 8, "0 2 3 2 1 3 2 3", 0.5, 4, "A3", "D5", 0.45);
        song.Add("shamisen", Plucked.Shamisen, -8, side: 0.45, room: 0.15)
            .Break(4, 8, "- 01 - 12 - 01 - 12", 0.5, 3, "A3", "F#4", 0.5).Break(12, 8, "0 - 12 - 0 12 - 12", 0.5, 3, "A3", "F#4", 0.52);
        song.Add("strings", Bowed.Strings, -7, room: 0.35, isDouble: true)
            .Hold(0, 4, 4, "A3", "F#4", 0.6).Hold(4, 8, 3, "F#3", "D4", 0.35).Hold(12, 8, 3, "A3", "F#4", 0.42);
        song.Add("bass", Plucked.Bass, -5, room: 0.08)
            .Ground(0, 3, "R---R---", 0.5, "D2", 0.7).Ground(3, 1, "R-------", 0.5, "D2", 0.7)
            .Ground(4, 8, "R..RR.5a", 0.5, "B1", 0.65).Ground(12, 8, "R.5.R.5a", 0.5, "B1", 0.65);
        // The drums keep out of bars 0 and 1 and enter with the fanfare, as does the cymbal.
        song.Add("great drum", Struck.Taiko, -6, room: 0.3)
            .Beat(2, 1, "X.....x.X.......", 0.25, 64, 0.65).Beat(3, 1, "X.......x.x.xxXX", 0.25, 64, 0.65).Beat(4, 16, "X.....x.x....... X.....x.x.....x.", 0.25, 64, 0.65);
        song.Add("small drum", Struck.Shime, -13, side: -0.4, room: 0.2).Beat(4, 16, "x..ox.x.x..ox.oo", 0.25, 350, 0.6);
        song.Add("gong", Struck.Gong, -16, side: 0.6, room: 0.3).Beat(4, 16, "..x...x...x.x.x.", 0.25, 1900, 0.5);
        song.Add("cymbal", Struck.Cymbal, -13, side: 0.3, room: 0.4).Beat(2, 1, "X", 4, 400, 0.8).Beat(3, 1, "X", 4, 400, 1).Beat(12, 1, "X", 4, 400, 0.6);
        return song;
    }

    /// <summary>The tune breaks off, the lamps go out one by one.</summary>
    public static Song Loss()
    {
        // One beat lasts a second here, so the ten bars take 40 seconds before the echo has died
        // away.
        var song = new Song("bgm_120004", tempo: 60, beats: 4, "D E F G A Bb C", bars: 10) { Echo = 3.2 };
        song.Harmony(0, "Dm | Bb | Gm | Am | Dm | F | Gm | Bb | Gm Am | Dm");

        // The flute falls silent after bar 3 and comes back in the middle of bar 7, over the long
        // last note of the koto's phrase. Both parts finish in bar 9, on Dm.
        song.Add("flute", Blown.Flute, 0, side: 0.1, room: 0.55)
            .Play(0, "A4/1.5 D5/.5 C5/2 | D5 C5/.5 A4/.5 F4/2 | G4/1.5 A4/.5 Bb4/2 | 'A4/3 -", 0.55)
            .Play(7, "-/2 F5 D5 | Bb4/2 'C5 A4 | A4/1.5 D4/2.5", 0.5);
        song.Add("koto", Plucked.Koto, -2, side: -0.25, room: 0.45)
            .Break(0, 4, "0 2 1 - 3 - 2 -", 0.5, 4, "D4", "D5", 0.32)
            .Play(4, "'D5/1.5 C5/.5 A4/2 | C5 A4 F4/2 | Bb4/1.5 A4/.5 G4/2 | F4/1.5 D4/2.5", 0.6)
            .Play(8, "G4/.5 Bb4/1.5 E4/.5 A4/1.5 | D4/.5 A4/.5 D5/3", 0.42);
        // The strings wait until bar 2 and then hold to the end, eight bars.
        song.Add("strings", Bowed.Strings, -6, room: 0.45, isDouble: true).Hold(2, 8, 3, "D3", "Bb3", 0.4);
        song.Add("bass", Plucked.Bass, -8, room: 0.2).Ground(0, 10, "R-------", 0.5, "D2", 0.5);
        // Single strokes mark the beginning, the koto's entry at 4 and the last bar.
        song.Add("bell", Struck.Bell, -12, side: 0.4, room: 0.6).Play(0, "D4/4", 0.5).Play(4, "D4/4", 0.45).Play(9, "D4/4", 0.5);
        song.Add("great drum", Struck.Taiko, -11, room: 0.5).Beat(0, 10, "x............... ............o.o.", 0.25, 50, 0.5);
        return song;
    }
}
