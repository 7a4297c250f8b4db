/*
 * Holds the recipes for the draw's cues, from the openings to the fanfares, in one sheet of
 * lambdas that are run later on a Sketch. Crack and Burst are shared beginnings for the thunder
 * and beam cues: they take the sketch, add their layers and return the same sketch, so an entry
 * can nest them or chain its own notes after them.
 */
namespace Orvane.Content.Sounds;

using static Blown;
using static Bowed;
using static Plucked;
using static Struck;

/// <summary>The sounds of the draw's presentation: openings, drum roll, curtain, thunder and fanfares.</summary>
static class DrawEffects
{
    /// <summary>
    /// Melodies are timed to run into their final chord. In se_gacha_beam_middle three horn notes
    /// start at 0.1, 0.24 and 0.38, and the next step of 0.14 gives 0.52, where chord and bell
    /// enter. In se_gacha_roll 32 strokes 1/16 s apart end at 1.9375 s, so the round of 2 s
    /// continues the beat without a gap; change the count and Every together.
    /// </summary>
    public static readonly EffectSheet Sheet = new("se_gacha")
    {
        ["se_gacha_clappers"] = s => s.In(echo: 1.4).Strike(Clappers, 2000, 0.9, 0, 0.42, 0.74, 0.98, 1.16, 1.29, 1.39),
        ["se_gacha_opening1"] = s => s.Play(Fife, "D5 E5 G5 A5 G5 A5", 0, 0.17, 0.55, 0.15).Play(Bars, "D4 A4 D5", 0, 0.34),
        ["se_gacha_opening2"] = s => s.In(echo: 1.3).Play(Koto, "A4 A4 B4 - A4 A4 B4 E5", 0, 0.14, 0.7, 0.5),
        ["se_gacha_opening3"] = s => s.Air(300, 1800, 0, 1.3, 0.7, 0.5, 1.4, 0.8).Play(Koto, "D4 G4 A4 D5 G5 A5", 0.3, 0.1, 0.6, 0.4),
        ["se_gacha_opening4"] = s => s.In(echo: 1.8).Play(Reeds, "A4 D5 E5 B5", 0, 0.18, 0.55, 0.9, 0.8).Play(Bell, "A5", 0.8, 0, 0.5, 0.8),
        ["se_gacha_opening5"] = s =>
            s.In(echo: 1.6)
                .Glide(700, 2200, 0, 0.5, 0.25, 0.4, 0.1, 0.02)
                .Strike(Taiko, 52, 1, 0.5, 0.9)
                .Paper(0.55, 0.9, 0.6, 0.2, 90)
                .Scatter(Glass, "D6 A6 D7 F#7", 12, 0.55, 0.9, 0.5),
        ["se_gacha_roll"] = s =>
            s.In(0.12)
                .Every(2)
                .Strike(Shime, 300, 0.4, [.. Enumerable.Range(0, 32).Select(stroke => stroke / 16.0)])
                .Strike(Taiko, 68, 0.45, 0, 0.75, 1, 1.75)
                .Paper(0, 2, 0.4, 0.5, 300, 1300),
        ["se_gacha_curtain"] = s =>
            s.Glide(520, 170, 0, 0.16, 0.5, 0.2)
                .Strike(Clappers, 1900, 1, 0.16)
                .Strike(Cymbal, 400, 0.6, 0.2)
                .Air(400, 3200, 0.2, 0.8, 0.8, 0.4, 1.4)
                .Paper(0.2, 0.7, 0.5),
        ["se_gacha_thunder_small"] = s => Crack(s, 0).Play(Bars, "D5 A5", 0.05, 0.08),
        ["se_gacha_thunder_middle"] = s => Crack(Crack(s, 0), 0.25).Play(Glass, "D6 F#6 A6 D7", 0.25, 0.06, 0.7, 0.5),
        ["se_gacha_thunder_big"] = s =>
            Crack(Crack(Crack(s, 0), 0.25), 0.5)
                .Strike(Gong, 280, 1, 0.5)
                .Air(60, 170, 0.4, 1.4, 1.4, 0.2, 1.4)
                .Play(Strings, "D3 A3 D4 A4", 0.5, 0, 0.7, 1, 0.6),
        ["se_gacha_idea"] = s => s.In(echo: 1.5).Play(Glass, "A6 E7", 0, 0.06, 0.9, 0.5).Glide(440, 1760, 0.1, 0.3, 0.3, 0.9),
        ["se_gacha_rise"] = s => s.Air(400, 6000, 0, 0.8, 0.5, 0.95).Play(Koto, "D4 E4 G4 A4 B4 D5 E5 G5 A5 B5 D6", 0, 0.07, 0.55, 0.2),
        ["se_gacha_beam_small"] = s => Burst(s).Play(Fife, "G5 A5 D6", 0.1, 0.12, 0.6, 0.25).Play(Koto, "D4 G4 D5", 0.1, 0.12),
        ["se_gacha_beam_middle"] = s =>
            Burst(s)
                .Play(Horn, "D4 G4 A4", 0.1, 0.14, 0.7, 0.14)
                .Play(Horn, "G4 D5", 0.52, 0, 0.75, 0.7, 0.7)
                .Play(Bell, "G5", 0.52, 0, 0.7, 1),
        ["se_gacha_beam_big"] = s =>
            Burst(s)
                .Strike(Taiko, 58, 1, 0, 0.36, 0.72)
                .Play(Horn, "A3 D4 F#4 A4 F#4 A4", 0, 0.12, 0.8, 0.11)
                .Play(Horn, "D4 A4 D5", 0.72, 0, 0.85, 1.1, 0.6)
                .Play(Strings, "D3 F#4 A4 F#5", 0.72, 0, 0.75, 1.1, 0.5)
                .Strike(Cymbal, 400, 0.9, 0.72)
                .Scatter(Glass, "D6 F#6 A6 D7 F#7 A7", 18, 0.72, 1.3, 0.5),
    };

    /// <summary>
    /// Adds one thunderclap at the given second: dense paper cracks, a low drum, and air falling
    /// from 2400 to 120 Hz. Nested calls stack claps on one tape, at 0, 0.25 and 0.5 for the big
    /// thunder. Its In overwrites room and echo set earlier, so other values must be chained after
    /// it.
    /// </summary>
    static Sketch Crack(Sketch sketch, double at) =>
        sketch.In(echo: 1.6).Paper(at, 0.3, 1, 0.05, 2500, 2400).Strike(Taiko, 50, 1, at).Air(2400, 120, at, 0.7, 0.8, 0.05, 1.5);

    /// <summary>
    /// Sets the echo to 1.5 s and the room to its default, then puts a drum and a spray of paper at
    /// time 0. Layers chained afterwards also count their times from 0, not from the end of the
    /// burst.
    /// </summary>
    static Sketch Burst(Sketch sketch) => sketch.In(echo: 1.5).Strike(Shime, 240, 1, 0).Paper(0, 0.9, 0.7, 0.1, 700);
}
