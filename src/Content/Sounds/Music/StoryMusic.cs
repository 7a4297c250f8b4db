/*
 * Writes three pieces of music as data: each method makes a new Song, gives it chords with
 * Harmony, then adds parts, fills them with notes and returns it unplayed. The chords come first
 * because Hold, Break and Ground ask the song for them at once, while Play and Beat take what is
 * written. Ensemble later turns the song into sound and scales each part by its measured loudness.
 * So the number after the instrument sets a part's place in the mix, and force mostly shapes light
 * and shade within the part.
 */
namespace Orvane.Content.Sounds;

/// <summary>Three moods for the scenes that are told.</summary>
static class StoryMusic
{
    /// <summary>Everyday life: errands, gossip, somebody stumbles.</summary>
    public static Song Street()
    {
        // Swing delays only notes that start on a half beat, here by 0.09 beat; the others keep
        // their place.
        var song = new Song("bgm_110002", tempo: 116, beats: 4, "F G A Bb C D E", bars: 24) { Level = -21, Echo = 1.2, Swing = 0.09 };
        song.Harmony(0, "F | C F | Bb | C | F | Dm | Bb C | F");
        song.Harmony(8, "Dm | Bb | Gm C | Bb F | Dm | Bb F | Gm C | F");
        song.Harmony(16, "F | C F | Bb | C | F | Dm | Gm7 C | F");

        // Six bars with no closing bar sign, so that both uses can add " | " and two bars of their
        // own. Each bar must come to 4 beats, as 0.5 + 0.5 + 1 + 0.5 + 0.5 + 1 does in the first,
        // or Play throws.
        const string TUNE = "C5/.5 D5/.5 F5 D5/.5 C5/.5 A4 | G4/.5 A4/.5 C5 A4/2 | C5/.5 D5/.5 F5 'G5/.5 F5/.5 D5 | C5/2 -/2 | "
            + "C5/.5 D5/.5 F5 D5/.5 C5/.5 A4 | G4/.5 A4/.5 C5 D5/2";
        song.Add("shamisen", Plucked.Shamisen, 0, side: -0.15, room: 0.2)
            .Play(0, TUNE + " | F5/.5 D5/.5 C5/.5 A4/.5 G4/.5 A4/.5 G4 | F4/1.5 F4/.5! -/2", 0.72)
            .Play(11, "-/2 -/.5 C5/.5 A4/.5 C5/.5", 0.5).Play(15, "-/2 C4/.5 D4/.5 F4/.5 A4/.5", 0.55)
            .Play(16, TUNE + " | F5/.5 D5/.5 C5/.5 D5/.5 E5/.5 D5/.5 C5 | F5/.5 C5/.5 A4/.5 F4/.5 - F4!", 0.75);
        // The entry in bar 3 answers while the tune rests for two beats. "'A5" at force 0.65
        // becomes the tone above for 0.12 beat at 0.455, then A5 for the remaining 0.88.
        song.Add("fife", Blown.Fife, -3, side: 0.2, room: 0.35)
            .Play(3, "-/2 -/.5 G5/.5 A5/.5 C6/.5", 0.5)
            .Play(8, "'A5 -/.5 G5/.5 F5 D5 | F5 G5/.5 F5/.5 D5/2 | 'G5 -/.5 F5/.5 D5 E5 | D5 F5/.5 D5/.5 C5/2", 0.65)
            .Play(12, "'A5 -/.5 G5/.5 F5 D5 | F5 G5/.5 A5/.5 C6/2 | D6/.5 C6/.5 A5/.5 G5/.5 'A5 G5 | F5/1.5 F5/.5 -/2", 0.68)
            .Play(16, "A5/2 F5/2 | E5/2 F5/2 | D5/2 F5/.5 G5/.5 A5/.5 Bb5/.5 | C6/2 -/2 | A5/2 F5/2 | F5/2 A5/2 | Bb5/2 G5 E5 | F5/1.5 -/2.5", 0.45);
        // "012" strikes all three voices together, on the second and fourth beats. The digits
        // count from 0, so with three voices 2 is the highest allowed.
        song.Add("koto", Plucked.Koto, -9, side: 0.5, room: 0.25)
            .Break(0, 8, "- 012 - 012", 1, 3, "A3", "A4", 0.45)
            .Break(8, 8, "0 2 1 2 0 2 1 2", 0.5, 3, "C4", "C5", 0.42)
            .Break(16, 7, "- 012 - 012", 1, 3, "A3", "A4", 0.48);
        // "a" looks one step ahead: at beat 3.5 the root is F2 and the coming bass is C2, so it
        // approaches from above with the tone over C2.
        song.Add("bass", Plucked.Bass, -6, room: 0.08)
            .Ground(0, 7, "R.5.R.5a", 0.5, "A1", 0.62).Ground(7, 1, "R.R.....", 0.5, "A1", 0.62)
            .Ground(8, 8, "R.R.5.5a", 0.5, "A1", 0.6).Ground(16, 7, "R.5.R.5a", 0.5, "A1", 0.65).Ground(23, 1, "R.5.8.R.", 0.5, "A1", 0.65);
        // Beat rounds the tuning to a semitone: 620 Hz becomes pitch 75, about 622 Hz, so a small
        // change here may not be heard.
        song.Add("wooden fish", Struck.Block, -13, side: -0.5, room: 0.25)
            .Beat(0, 8, "x.o.xxo.", 0.5, 620, 0.5).Beat(8, 8, "x..ox.x.", 0.5, 540, 0.5).Beat(16, 7, "x.o.xxo.", 0.5, 620, 0.55).Beat(23, 1, "x.x.x..X", 0.5, 620, 0.6);
        song.Add("second fish", Struck.Block, -16, side: -0.3, room: 0.25)
            .Beat(0, 7, "..x...x.", 0.5, 880, 0.4).Beat(8, 8, ".x..x..x", 0.5, 820, 0.4).Beat(16, 7, "..x...xo", 0.5, 880, 0.45);
        song.Add("small drum", Struck.Shime, -16, side: 0.35, room: 0.2)
            .Beat(8, 8, "x.xoo.xo", 0.5, 360, 0.5).Beat(16, 7, "x.o.x.oo", 0.5, 360, 0.5).Beat(23, 1, "x.x.x..X", 0.5, 360, 0.6);
        return song;
    }

    /// <summary>Something is wrong in the dark behind the stage.</summary>
    public static Song Shadow()
    {
        var song = new Song("bgm_110003", tempo: 60, beats: 4, "E F A B C D", bars: 12) { Level = -21, Echo = 3.4 };
        // "E5" is here a chord, E with its fifth and no third; in Play the same text is a single
        // note.
        song.Harmony(0, "E5 | Esus4 | F | E5 | Am | F | Dm | Esus4 | F | Am | Dm F | E5");

        song.Add("koto", Plucked.Koto, -1, side: -0.25, room: 0.5)
            .Play(0, "E4/.5 B4/.5 'E5/3 | -/1.5 C5/.5 B4/2 | 'A4/1.5 C5/.5 A4 F4 | E4/4", 0.62)
            .Play(4, "E4/.5 A4/.5 C5/3 | -/2 F4/.5 A4/1.5 | D4/.5 A4/3.5 | -/1.5 B4/.5 E5/2", 0.42)
            .Play(8, "F4/.5 C5/.5 F5/3 | - 'E5/1.5 C5/.5 A4 | 'D5/1.5 A4/.5 C5/.5 A4/.5 F4 | E4/4", 0.58);
        song.Add("flute", Blown.Flute, 0, side: 0.15, room: 0.6)
            .Play(3, "-/3 B4?", 0.45)
            .Play(4, "A4/3 B4/.5 C5/.5 | 'C5/1.5 B4/.5 A4/2 | D5/1.5 C5/.5 A4 C5 | B4/3 -", 0.55)
            .Play(8, "C5/2 'F5/2 | E5/1.5 C5/.5 A4/2 | A4 D5 C5/.5 A4/.5 F4 | E4/3 -", 0.6);
        // Play writes one voice at a time, so the opening chords are stacked from calls over the
        // same bars: E and B, then E, A and B for Esus4.
        song.Add("reeds", Bowed.Reeds, -9, side: 0.3, room: 0.6)
            .Play(0, "E5/4 | E5/4", 0.35).Play(0, "B5/4 | A5/4", 0.3).Play(1, "B5/4", 0.25)
            .Hold(2, 10, 3, "A4", "C6", 0.34);
        song.Add("strings", Bowed.Strings, -10, room: 0.5, isDouble: true)
            .Hold(4, 8, 2, "E2", "C3", 0.45).Play(8, "C4/2 F4/2 | E4/4 | D4/2 C4/2 | B3/4", 0.4);
        // Each "-" adds half a beat to the last note, 4 beats in all, without looking at the
        // chord. In bar 10 the D therefore stays under the F chord too.
        song.Add("bass", Plucked.Bass, -8, room: 0.3).Ground(0, 12, "R-------", 0.5, "A1", 0.5);
        song.Add("great drum", Struck.Taiko, -8, room: 0.6)
            .Beat(0, 12, "x.o............. ..........x.o...", 0.25, 52, 0.55).Beat(7, 1, "........o.o.x.xX", 0.25, 52, 0.5);
        // Four bars of signs over 11 bars: the silent fourth falls on bars 4 and 8, where new
        // phrases begin, and the last turn stops before it.
        song.Add("wooden fish", Struck.Block, -15, side: 0.6, room: 0.7)
            .Beat(1, 11, "............x... .....x.......... .......x......ox ................", 0.25, 390, 0.5);
        song.Add("glass", Struck.Glass, -17, side: -0.7, room: 0.8)
            .Play(1, "-/2 F6 E6", 0.4).Play(3, "- C7/.5 B6/2.5", 0.35).Play(7, "-/2.5 F6/.5 E6", 0.4).Play(11, "-/1.5 C6/.5 B5/2", 0.35);
        song.Add("bell", Struck.Bell, -13, side: 0.1, room: 0.6).Play(0, "E3/4", 0.6).Play(4, "A3/4", 0.5).Play(8, "F3/4", 0.55);
        return song;
    }

    /// <summary>Somebody leaves, somebody remembers.</summary>
    public static Song Farewell()
    {
        // With 3 beats to the bar, six half-beat signs fill one. Run counts in beats, not bars, so
        // its 48 is the start of bar 16.
        var song = new Song("bgm_110004", tempo: 84, beats: 3, "A B C D E F G", bars: 24) { Level = -21, Echo = 2.6 };
        song.Harmony(0, "Am | G | F | C | Dm | Am | G | Em");
        song.Harmony(8, "Am | G | F | C | Dm | Am | Em7 | Am");
        song.Harmony(16, "F | C | Dm | G | F | C/E | Em | Am");

        song.Add("flute", Blown.Flute, 0, side: -0.1, room: 0.5)
            .Play(0, "E5/2 'D5 | B4/1.5 C5/.5 D5 | C5 A4/2 | G4/3 | A4 D5 F5 | E5/2 C5 | 'D5/1.5 C5/.5 B4 | B4/2 -", 0.55)
            .Play(16, "A5/2 G5 | 'G5/1.5 E5/.5 C5 | F5/2 A5 | B5/1.5 A5/.5 G5 | A5 F5 C5 | E5/3 | 'D5/1.5 B4/.5 G4 | A4/2 -", 0.66);
        // Four voices do not always fit: over F only F3, A3 and C4 lie between E3 and E4, so F4 is
        // taken as well, a semitone above the limit.
        song.Add("strings", Bowed.Strings, -3, room: 0.45, isDouble: true)
            .Hold(4, 4, 3, "G3", "E4", 0.3)
            .Play(8, "E5/2 D5 | B4 D5 G5 | A5/1.5 G5/.5 F5 | E5/3 | F5/.5 E5/.5 D5/2 | C5 E5/2 | D5/2 B4 | A4/3", 0.62)
            .Hold(8, 8, 3, "E3", "C4", 0.36).Hold(16, 8, 4, "E3", "E4", 0.42)
            .Play(19, "-/2 B4 | A4/2 C5 | C5/2 G4 | G4/3 | E4/3", 0.4);
        // While somebody remembers, the koto is silent; then it feels its way back.
        song.Add("koto", Plucked.Koto, -6, side: 0.35, room: 0.4)
            .Break(0, 7, "0 1 2 3 2 1", 0.5, 4, "A3", "C5", 0.42).Play(7, "E4/.5 G4/.5 B4/2", 0.38)
            .Break(12, 3, "0 2 3", 1, 4, "A3", "D5", 0.4).Play(15, "A3/.5 E4/.5 A4/.5 C5/.5 E5", 0.4)
            .Run(48, "E4", "A5", 1.2, 0.4).Break(16, 7, "0 2 3 4 3 1", 0.5, 5, "A3", "E5", 0.44).Play(23, "A3/.5 E4/.5 A4/2", 0.42);
        // "R" and "8" follow the tone after the slash, "5" the chord's own root: C/E in bar 21
        // gives E2, G2, E3.
        song.Add("bass", Plucked.Bass, -8, room: 0.15)
            .Ground(0, 8, "R-----", 0.5, "A1", 0.5).Ground(8, 4, "R---5-", 0.5, "A1", 0.52).Ground(12, 4, "R---a-", 0.5, "A1", 0.52)
            .Ground(16, 6, "R-5-8-", 0.5, "A1", 0.52).Ground(22, 2, "R-----", 0.5, "A1", 0.5);
        song.Add("bell", Struck.Bell, -14, side: 0.5, room: 0.6)
            .Play(0, "A4/3", 0.4).Play(8, "E5/3", 0.4).Play(16, "C5/3", 0.45).Play(20, "A4/3", 0.35).Play(23, "- E6/2", 0.25);
        return song;
    }
}
