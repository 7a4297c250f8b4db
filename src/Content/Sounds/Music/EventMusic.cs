/*
 * Composes two event fights, a festival in four-beat bars and a snowstorm in three-beat bars. Both
 * methods follow the same path: create the song, spread its chords over the bars, add the parts
 * and return it. Patterns depend on the metre, since 16 steps of 0.25 fill a bar of the festival
 * and 12 a bar of the storm, so they can't be carried over unchanged. Parts that trade phrases
 * rest in turn, and must be edited together.
 */
namespace Orvane.Content.Sounds;

/// <summary>The fights of two events, each with a colour of its own.</summary>
static class EventMusic
{
    /// <summary>A summer festival gets out of hand: fifes, hand gong, drums answering each other.</summary>
    public static Song Festival()
    {
        // The scale has six notes and no F of either kind. The chords respect this: those on D are
        // D5 or Dsus4, which have no third, and the melodies avoid the note too.
        var song = new Song("bgm_120011", tempo: 144, beats: 4, "D E G A B C", bars: 30, loopBar: 2) { Echo = 1.1, Swing = 0.07 };
        song.Harmony(0, "D5 | D5");
        song.Harmony(2, "D5 | G | C | Asus4 | D5 | Em | G | D5");
        song.Harmony(10, "D5 | G | C | Asus4 | D5 | Em | G | D5");
        song.Harmony(18, "Em | C | G | Dsus4 | Em | C | Am | Dsus4");
        // Four bars on a bare fifth give the drums the stage before the repeat returns to bar 2.
        song.Harmony(26, "D5 | D5 | D5 | D5");

        // The first half ends with a bar stroke so that the joined text reads as eight bars of
        // four beats.
        const string TUNE = "A5/.5 B5/.5 D6 B5/.5 A5/.5 G5 | 'A5 -/.5 G5/.5 B5 D5 | E5/.5 G5/.5 A5 G5/.5 E5/.5 C5 | E5/1.5 D5/.5 -/2 | "
            + "A5/.5 B5/.5 D6 E6/.5 D6/.5 B5 | A5/.5 G5/.5 B5 G5 E5 | G5/.5 A5/.5 B5/.5 A5/.5 G5 E5 | 'D5/1.5 D5/.5 -/2";
        // In bars 20 and 21 the fife fills the half bars the shamisen leaves empty: it enters on
        // the third beat, then stops where the shamisen resumes.
        song.Add("fife", Blown.Fife, 0, side: 0.2, room: 0.25)
            .Play(2, TUNE, 0.75).Play(10, TUNE, 0.78)
            .Play(20, "-/2 'D6 B5 | A5/.5 G5/.5 A5 -/2", 0.6).Play(24, "-/2 'E6 C6 | D6/.5 B5/.5 A5 G5/.5 A5/.5 -", 0.65);
        song.Add("second fife", Blown.Fife, -6, side: -0.3, room: 0.25)
            .Play(10, "D5/2 G5/2 | D5/2 G5/2 | C5/2 E5/2 | A5/1.5 A5/.5 -/2 | D5/2 G5/2 | E5/2 B5 G5 | D5/2 B4/2 | D5/1.5 D5/.5 -/2", 0.6);
        song.Add("shamisen", Plucked.Shamisen, -4, side: -0.25, room: 0.15)
            .Break(2, 16, "0 12 0 12 0 0 12 1", 0.5, 3, "D4", "A4", 0.6)
            .Play(18, "E5/.5 D5/.5 B4 G4/.5 A4/.5 B4 | C5/.5 B4/.5 A4 G4/.5 E4/.5 G4 | B4/.5 D5/.5 B4 -/2 | -/2 A4/.5 G4/.5 E4/.5 G4/.5", 0.8)
            .Play(22, "E5/.5 D5/.5 B4 G4/.5 A4/.5 B4 | C5/.5 B4/.5 A4 'E5/.5 D5/.5 C5 | A4/.5 C5/.5 A4 -/2 | -/2 D4/.5 E4/.5 G4/.5 A4/.5", 0.8);
        song.Add("bass", Plucked.Bass, -6, room: 0.05)
            .Ground(2, 16, "R.5.R.5a", 0.5, "D2", 0.7).Ground(18, 8, "R..R..5a", 0.5, "D2", 0.7).Ground(26, 4, "R.......", 0.5, "D2", 0.75);
        song.Add("horn", Blown.Horn, -9, side: 0.4, room: 0.3)
            .Play(10, "D4/4 | G4/4 | E4/4 | D4/4 | D4/4 | E4/4 | G4/4 | D4/3 -", 0.5).Play(18, "B3/4 | C4/4 | D4/4 | D4/4 | E4/4 | E4/4 | E4/4 | D4/4", 0.55);
        // The drums converse from bar 26 on. In bar 27 this one strikes at steps 0, 3, 6, 8, 11
        // and 14, and the small drum takes exactly the ten steps between, so neither line can be
        // altered alone.
        song.Add("great drum", Struck.Taiko, -5, room: 0.25)
            .Beat(0, 2, "X..x..X.x..x..X. X..x..X.x.x.XxXx", 0.25, 66, 0.85)
            .Beat(2, 16, "X..x..x.X..x..x. X..x..x.X..xx.x.", 0.25, 66, 0.78).Beat(18, 8, "X.....x.x.....x. X.....x.x..xx.xx", 0.25, 66, 0.75)
            .Beat(26, 4, "X.xxX.xxX.xxXxXx X..X..X.X..X..X. xxXxxxXxxxXxxxXx X.x.X.x.XxXxXXXX", 0.25, 66, 0.95);
        song.Add("small drum", Struck.Shime, -9, side: -0.45, room: 0.15)
            .Beat(2, 16, "x.xox.oxx.xoxoxo", 0.25, 380, 0.7).Beat(18, 8, "x.oox.xox.oox.xx", 0.25, 380, 0.7)
            .Beat(26, 4, "..x...x...x..... .xx.xx.x.xx.xx.x x.oox.oox.oox.oo xoxoxoxoxxxxxxxx", 0.25, 380, 0.8);
        song.Add("gong", Struck.Gong, -11, side: 0.5, room: 0.2)
            .Beat(0, 30, "x.ooX.o.x.ooX.o.", 0.25, 1850, 0.6);
        // Two claps on the third and fourth beat announce the sections at 10 and 18.
        song.Add("clappers", Struck.Clappers, -14, side: 0.1, room: 0.35).Beat(9, 1, "........x...x...", 0.25, 1900, 0.8).Beat(17, 1, "........x...x...", 0.25, 1900, 0.8);
        return song;
    }

    /// <summary>A storm of snow on an empty road: a fast waltz, glass above, a long cry of strings. The flute answers, and takes the cry up.</summary>
    public static Song Snow()
    {
        // Bars have three beats here: 48 of them make 144 beats, about 49 seconds at this tempo.
        var song = new Song("bgm_120012", tempo: 176, beats: 3, "B C# D E F# G A", bars: 48) { Echo = 2.2 };
        song.Harmony(0, "Bm | Bm | G | G | Em | Em | F#m | F#m | Bm | D | G | Em | G | A | Bm | Bm");
        // The middle section ends on F#, which leads back to Bm at 32, where the chords of the
        // opening return. Its A# is outside the scale, so flute and strings spell it out at bars
        // 23 and 31.
        song.Harmony(16, "Em | Bm | Em | Bm | G | D | A | F# | Em | Bm | G | D/F# | Em | G | F#sus4 | F#");
        song.Harmony(32, "Bm | Bm | G | G | Em | Em | F#m | F#m | Bm | D | G | Em | G | A | Bm | Bm");

        // The strings own the melody until 16 and again, lower, from 24. After 32 the flute leads,
        // and their short figures sit in bars where it holds a note for two beats or more, such as
        // 35 and 38.
        song.Add("strings", Bowed.Strings, 0, room: 0.4, isDouble: true)
            .Play(0, "F#5/2 B5 | A5/1.5 G5/.5 F#5 | G5/2 D5 | B4 D5/2 | E5/2 G5 | F#5/1.5 E5/.5 D5 | C#5/3 | A4 C#5 F#5", 0.68)
            .Play(8, "B5/1.5 A5/.5 B5 | D6/2 A5 | B5/2 D6 | - G5/2 | G5/.5 A5/.5 B5 G5 | A5/2 C#6 | B5/3 | F#5/2 -", 0.72)
            .Hold(16, 8, 4, "F#3", "F#4", 0.42).Hold(24, 8, 3, "D3", "B3", 0.36)
            .Play(24, "G4/1.5 F#4/.5 E4 | F#4 D4/2 | B3/.5 D4/.5 G4/2 | A4/1.5 F#4/.5 D4 | E4 G4 B4 | D5/2 B4 | C#5/2 B4 | A#4/3", 0.66)
            .Hold(32, 16, 3, "D4", "B4", 0.35)
            .Play(33, "- B4/.5 C#5/.5 D5/.5 F#5/.5", 0.6).Play(35, "-/.5 G4/.5 B4/.5 D5/.5 G5/.5 D5/.5", 0.6).Play(38, "- C#5/.5 F#5/.5 A5/.5 F#5/.5", 0.62)
            .Play(41, "-/.5 D5/.5 F#5/.5 A5/.5 F#5/.5 D5/.5", 0.64).Play(43, "- G5/.5 F#5/.5 E5/.5 B4/.5", 0.64).Play(46, "-/.5 F#5/.5 D5/.5 F#5/.5 B5/.5 A5/.5 | F#5/.5 D5/.5 C#5/.5 B4/.5 -", 0.66);
        song.Add("flute", Blown.Flute, -1, side: 0.15, room: 0.45)
            .Play(16, "G5/.5 F#5/.5 E5 B4 | D5/2 F#5 | G5/.5 F#5/.5 E5 G5 | 'F#5/3 | B5/1.5 A5/.5 G5 | F#5 D5/2 | E5/2 C#5 | A#4 C#5/2", 0.62)
            .Play(27, "-/2 D5/.5 E5/.5 | G5/3 | -/3 | -/2 B4/.5 C#5/.5 | F#5 A#5 C#6", 0.5)
            .Play(32, "F#5 B5 C#6 | D6/2 C#6 | B5/1.5 A5/.5 G5 | D5/3 | 'E5/.5 F#5/.5 G5 B5 | A5 G5/2 | F#5/3 | C#6/1.5 B5/.5 A5", 0.72)
            .Play(40, "'D6/2 F#6 | E6/.5 D6/.5 A5/2 | B5 D6 B5 | G5/2 B5 | 'D6/1.5 C#6/.5 B5 | E6 C#6 A5 | B5/3 | B5/2 -", 0.76);
        // Only where the storm is strongest.
        song.Add("horn", Blown.Horn, -7, side: -0.2, room: 0.45).Play(40, "D4/3 | F#4/3 | G4/3 | G4/2 E4 | B3/3 | C#4/2 E4 | D4/3 | B3/2 -", 0.62);
        // Run counts beats: 96 / 3 is bar 32, the return of the opening. The last pattern covers
        // 15 bars and leaves bar 47 empty.
        song.Add("koto", Plucked.Koto, -5, side: -0.35, room: 0.3)
            .Break(0, 16, "0 2 3 4 3 2", 0.5, 5, "B3", "F#5", 0.5).Break(16, 16, "- 2 - 3 - 4", 0.5, 5, "B3", "F#5", 0.45).Run(96, "B3", "B5", 2, 0.6)
            .Break(32, 15, "0 2 4 3 2 4", 0.5, 5, "B3", "F#5", 0.55);
        song.Add("glass", Struck.Glass, -11, side: 0.55, room: 0.6)
            .Break(0, 16, "3 - 1 2 - -", 0.5, 4, "B5", "F#6", 0.4).Break(16, 16, "0 1 2 3 2 1", 0.5, 4, "B5", "F#6", 0.4).Break(32, 16, "3 - 1 2 0 -", 0.5, 4, "B5", "F#6", 0.45);
        // The first 16 bars rest on beat one and play three-note chords on two and three,
        // completing the waltz over the bass and great drum. Bars 16 to 31 have no strokes.
        song.Add("strokes", Bowed.Strokes, -8, room: 0.2, isDouble: true)
            .Break(0, 16, "- 012 012", 1, 3, "F#3", "D4", 0.5).Break(32, 16, "0 1 2 1 2 1", 0.5, 3, "F#3", "D4", 0.55);
        song.Add("bass", Plucked.Bass, -5, room: 0.08)
            .Ground(0, 16, "R---5-", 0.5, "B1", 0.65).Ground(16, 16, "R-----", 0.5, "B1", 0.6).Ground(32, 16, "R-R-5a", 0.5, "B1", 0.72);
        // Bars 30 and 31 thicken from a sparse beat to a roll, to carry the music into the loudest
        // section.
        song.Add("great drum", Struck.Taiko, -4, room: 0.3)
            .Beat(0, 16, "X........... X.......x.x. X........... X...x...x.xx", 0.25, 60, 0.75).Beat(16, 14, "x...........", 0.25, 60, 0.6).Beat(30, 2, "x.x.x.x.xxxx XxXxXxXxXXXX", 0.25, 60, 0.7)
            .Beat(32, 16, "X.....x..... X...x...x.x. X.....x..... X..x..X.x.xx", 0.25, 60, 0.85);
        song.Add("small drum", Struck.Shime, -12, side: 0.4, room: 0.2)
            .Beat(0, 16, "..x.o.x.o...", 0.25, 340, 0.6).Beat(32, 16, "x.ooxoo.xoxo", 0.25, 340, 0.7);
        // A step of 3 makes one stroke last a full bar in this metre.
        song.Add("cymbal", Struck.Cymbal, -13, side: -0.5, room: 0.4)
            .Beat(0, 1, "X", 3, 400, 0.8).Beat(8, 1, "X", 3, 400, 0.6).Beat(16, 1, "X", 3, 400, 0.6).Beat(32, 1, "X", 3, 400, 0.95).Beat(40, 1, "X", 3, 400, 0.7);
        return song;
    }
}
