/*
 * Writes the battle and story cues as recipes rather than finished audio. Each entry gives a
 * lambda to the sheet's indexer, which appends it with its cue name, level and number of takes, so
 * nothing is rendered until the lambda is run on a Sketch. There the chained calls add layers to
 * one tape at absolute times in seconds, so a layer's place in the chain does not decide when it
 * is heard. In and Every only store settings, which Sketch.Finish reads when it adds the echo and
 * then loops or trims the result. Instruments such as Taiko and Horn are reached by bare name
 * through the static usings.
 */
namespace Orvane.Content.Sounds;

using static Blown;
using static Bowed;
using static Plucked;
using static Struck;

/// <summary>The signals of a battle, and what one hears behind the scenes of a story.</summary>
static class BattleEffects
{
    /// <summary>
    /// Layers meet only because their times agree, so a changed step must be carried through to the
    /// others. In se_cooperation_od the notes "D4 F4 A4 - D5" are 0.095 s apart and "-" uses up a
    /// step in silence, so D5 falls at 4 * 0.095 = 0.38, together with the horns, the last drum and
    /// the cymbal. With takes: 3 the first take is as written, the second is higher and the third
    /// lower; s.Own needs a string for every take, or its index runs out of range.
    /// se_parameter_up_2 loops: four notes 0.1 s apart fill its round of 0.4 s exactly.
    /// </summary>
    public static readonly EffectSheet Common = new("se_battle_common")
    {
        ["se_go", level: -3, takes: 3] = s =>
            s.In(echo: 1)
                .Strike(Taiko, 68, 0.9, 0, 0.14)
                .Paper(0, 0.24, 1.4, 0.1, 900, 900)
                .Strike(Clappers, 1700, 0.8, 0.14)
                .Air(500, 1800, 0, 0.16, 0.5, 0.9),
        ["se_battle_start"] = s =>
            s.In(echo: 1.5)
                .Strike(Taiko, 58, 0.6, 0, 0.2, 0.36, 0.49, 0.6, 0.69, 0.77, 0.84, 0.9)
                .Strike(Taiko, 55, 1, 1)
                .Strike(Cymbal, 400, 0.9, 1)
                .Play(Horn, "D3 A3 D4", 1, 0, 0.7, 0.8, 0.6),
        ["se_battle_move", level: -6] = s =>
            s.In(0.12)
                .Strike(Taiko, 120, 0.4, 0, 0.13, 0.27, 0.4, 0.53, 0.67, 0.8, 0.93)
                .Strike(Shime, 210, 0.35, 0.06, 0.2, 0.33, 0.47, 0.6, 0.73, 0.87)
                .Paper(0, 1.05, 0.45, 0.4, 120, 1800),
        ["se_battle_boss_appearance"] = s =>
            s.In(echo: 1.6)
                .Strike(Gong, 640, 0.9, 0, 0.5, 1)
                .Strike(Gong, 905, 0.9, 0.25, 0.75, 1.25)
                .Play(Horn, "E3 F3", 0, 0, 0.7, 1.5, 0.7)
                .Strike(Taiko, 50, 0.9, 0, 0.5, 1, 1.5),
        // The party runs to the next round, and in again: quick feet and a gust towards the enemies.
        ["se_retire", level: -3, takes: 3] = s =>
            s.In(0.1).Strike(Shime, 170, 0.4, 0, 0.1, 0.19, 0.28, 0.36, 0.44).Air(600, 2200, 0, 0.55, 0.6, 0.35, 1, -1.4),
        ["se_inspiration", takes: 3] = s =>
            s.In(echo: 1.1)
                .Strike(Clappers, 2600, 0.8, 0)
                .Play(Glass, s.Own("B6 E7", "A6 D7", "E7 B6"), 0.02, 0.05, 0.9, 0.5)
                .Air(3000, 9000, 0, 0.35, 0.6, 0.15)
                .Play(Koto, s.Own("E5 B5 E6", "D5 A5 E6", "E6 B5 A5 E6"), 0.05, 0.03, 0.6),
        ["se_od_full"] = s =>
            s.Glide(220, 440, 0, 0.22, 0.5, 0.8, 0.6)
                .Glide(330, 660, 0.22, 0.22, 0.55, 0.8, 0.6)
                .Glide(440, 1320, 0.44, 0.4, 0.6, 0.85, 0.6)
                .Play(Glass, "A5 E6 A6", 0.8, 0.03, 0.7, 0.4),
        ["se_od_on"] = s =>
            s.In(echo: 1.5)
                .Strike(Taiko, 52, 1, 0)
                .Strike(Cymbal, 400, 1, 0)
                .Glide(1760, 110, 0, 0.5, 0.4, 0.02, 0.9)
                .Play(Strokes, "D4 A4 D5 A5", 0, 0, 0.9, 0.16)
                .Paper(0.02, 0.6, 0.7, 0.05, 300, 2500),
        ["se_od_turn"] = s =>
            s.Air(250, 3800, 0, 0.5, 1, 0.55, 1.4, 1.6)
                .Air(3800, 350, 0.35, 0.35, 0.7, 0.2, 1.2, -1.4)
                .Glide(196, 392, 0.05, 0.5, 0.25, 0.6, 0.8),
        ["se_cooperation"] = s =>
            s.Strike(Taiko, 78, 0.9, 0, 0.13, 0.26)
                .Play(Strokes, "D4 F4 A4", 0, 0.13, 0.9, 0.14)
                .Play(Shamisen, "D4 F4 A4", 0, 0.13, 0.8, 0.2),
        ["se_cooperation_od"] = s =>
            s.In(echo: 1.4)
                .Strike(Taiko, 72, 1, 0, 0.11, 0.22, 0.38)
                .Play(Strokes, "D4 F4 A4 - D5", 0, 0.095, 1, 0.16)
                .Play(Horn, "D4 A4 D5", 0.38, 0, 0.7, 0.6)
                .Strike(Cymbal, 400, 0.9, 0.38),
        ["se_cooperation_cutin", takes: 3] = s =>
            s.Air(700, 5200, 0, 0.2, 0.9, 0.85, 0.9, 1.7)
                .Strike(Clappers, 1850, 1, 0.19)
                .Play(Shamisen, "D4 A4 D5", 0.19, 0.012, 1, 0.4)
                .Paper(0.18, 0.15, 0.5, 0.1, 700),
        ["se_win"] = s =>
            s.In(echo: 1.6)
                .Play(Horn, "A3", 0, 0, 0.8, 0.3)
                .Play(Horn, "D4 B3 A3", 0.36, 0.12, 0.8, 0.1)
                .Play(Horn, "F#4 D4", 0.74, 0, 0.85, 1)
                .Play(Fife, "A5 - - D6 B5 A5", 0, 0.12, 0.7, 0.12)
                .Play(Fife, "F#6", 0.74, 0, 0.75, 0.9)
                .Strike(Taiko, 64, 0.9, 0, 0.36, 0.74)
                .Strike(Cymbal, 400, 0.9, 0.74),
        ["se_result_show", level: -3] = s =>
            s.In(0.15).Paper(0, 0.42, 0.8, 0.7, 650, 3900).Air(900, 3000, 0, 0.4, 0.4, 0.75, 1, 1.2).Strike(Block, 330, 0.5, 0.4),
        ["se_parameter_up_2", level: -6] = s => s.In(0.08).Every(0.4).Play(Glass, "D6 A6 E6 A6", 0, 0.1, 0.5, 0.03),
        ["se_player_lv_up"] = s =>
            s.In(echo: 1.6)
                .Play(Koto, "D4 F#4 A4 D5 F#5 A5", 0, 0.06, 0.8, 0.4)
                .Play(Horn, "D4 A4", 0.36, 0, 0.8, 0.3)
                .Play(Horn, "G4 B4", 0.68, 0, 0.8, 0.22)
                .Play(Horn, "A4 D5", 0.92, 0, 0.85, 0.9)
                .Play(Bell, "D5", 0.92, 0, 0.7, 0.8)
                .Strike(Taiko, 66, 0.9, 0.36, 0.68, 0.92),
    };

    /// <summary>
    /// Cues here keep the default level of 0 and a single take, and each sets both room and echo
    /// itself. Strikes that share a list of times merge into one event: in se_episode_steps block,
    /// rim and drum together make a footfall about every 0.46 s. The last value of Air moves the
    /// sound sideways: in se_episode_wind 0.9 carries the first gust from place 0.05, nearly left,
    /// to 0.95, and -0.9 brings the second back. That second gust ends at 0.9 + 1.9 = 2.8 s, close
    /// to the 2.95 s at which Finish cuts a sound that does not loop, echo included, fading its
    /// last 0.6 s.
    /// </summary>
    public static readonly EffectSheet Episode = new("se_episode_common")
    {
        ["se_episode_door"] = s =>
            s.In(0.3, 0.5)
                .Air(260, 380, 0, 0.5, 0.9, 0.6, 0.6)
                .Paper(0, 0.48, 0.35, 0.5, 90, 1100)
                .Strike(Block, 170, 1, 0.5)
                .Strike(Rim, 540, 1, 0.5, 0.56),
        ["se_episode_steps"] = s =>
            s.In(0.3, 0.5)
                .Strike(Block, 150, 0.5, 0, 0.46, 0.93, 1.39)
                .Strike(Rim, 460, 0.7, 0, 0.46, 0.93, 1.39)
                .Strike(Taiko, 105, 0.3, 0, 0.46, 0.93, 1.39)
                .Paper(0.03, 0.1, 0.3, 0.3, 300, 1500)
                .Paper(0.96, 0.1, 0.3, 0.3, 300, 1700),
        ["se_episode_wind"] = s =>
            s.In(0.3, 0.9)
                .Air(300, 720, 0, 1.7, 1, 0.6, 0.5, 0.9)
                .Air(650, 380, 0.9, 1.9, 0.9, 0.35, 0.4, -0.9)
                .Air(1500, 2300, 0.4, 1.8, 0.18, 0.5, 0.3),
        ["se_episode_bell"] = s => s.In(0.4, 2.2).Play(Bell, "F2", 0, 0, 1, 3).Play(Bell, "F3 C4", 0, 0, 0.9, 2).Strike(Taiko, 90, 0.3, 0),
        ["se_episode_clappers"] = s => s.In(0.4, 1.4).Strike(Clappers, 1150, 1, 0, 0.45, 0.9),
        ["se_episode_snip"] = s => s.In(0.3, 0.9).Air(3200, 6000, 0, 0.1, 0.7, 0.8).Strike(Rim, 1900, 1, 0.1),
        ["se_episode_tear"] = s => s.In(0.25, 0.7).Paper(0, 1.2, 1, 0.7, 700, 2400).Air(900, 2600, 0, 1.2, 0.3, 0.7),
        ["se_episode_chime"] = s => s.In(0.4, 2).Play(Glass, "B6 - - B6", 0, 0.2, 0.8, 1).Play(Bell, "E4", 0, 0, 0.25, 1.5),
        ["se_episode_whistle"] = s => s.In(0.4, 1.6).Play(Flute, "A4 C5 E5", 0, 0, 0.8, 0.7),
        ["se_episode_splash"] = s => s.In(0.3, 0.8).Air(2400, 500, 0, 0.9, 1, 0.08, 1.6).Glide(180, 520, 0.05, 0.14, 0.4),
        ["se_episode_applause"] = s => s.In(0.4, 1).Paper(0, 1.8, 1, 0.3, 70, 1500).Paper(0.1, 1.6, 0.7, 0.4, 50, 2200),
        ["se_episode_pop"] = s => s.In(0.2, 0.4).Glide(320, 900, 0, 0.09, 0.8).Strike(Block, 520, 0.5, 0),
        ["se_episode_impact"] = s =>
            s.In(0.35, 1.4)
                .Strike(Taiko, 42, 1, 0, 0.03)
                .Air(900, 80, 0, 0.6, 1.4, 0.03, 1.6)
                .Paper(0.05, 0.9, 0.7, 0.1, 140, 900)
                .Strike(Block, 130, 0.9, 0),
    };
}
