/*
 * Describes the cues for menus, rewards, dojo and smithy as lambdas that build their sound on a
 * Sketch when they are run. Internal holds the short sounds of the hand, Common the rest, and both
 * fill their list through the indexer of EffectSheet, which appends in written order and does not
 * replace an earlier entry of the same cue. Where a cue has several takes, s.Own picks the notes
 * for the current one and the sketch shifts the pitch a little. Rise builds the one cue whose
 * takes form a series, each take starting on a higher note than the last.
 */
namespace Orvane.Content.Sounds;

using static Blown;
using static Bowed;
using static Plucked;
using static Struck;

/// <summary>What buttons, rewards, dojo and smithy sound like: wood and paper for the hand, bells for what is won.</summary>
static class MenuEffects
{
    /// <summary>
    /// These cues sit below the reference level, at -4 or -6; the level is stored with the effect
    /// and is not seen by the sketch that plays it. se_cancel keeps its first note and changes only
    /// the second: "E4 A3", "E4 G3" or "E4 C4". The space after "E4" is needed because Play splits
    /// the notes at spaces. Its block strikes at 0 and 0.085 to land on the two notes, just as the
    /// glass in se_decision_normal waits 0.075 s to double the second bar note, so a new step means
    /// new times there too.
    /// </summary>
    public static readonly EffectSheet Internal = new("se_internal")
    {
        ["se_select", level: -4, takes: 3] = s => s.In(0.08).Strike(Block, 1250, 0.7, 0).Paper(0, 0.04, 0.25, 0.1, 1500, 5200),
        ["se_decision_normal", level: -6, takes: 3] = s =>
            s.Strike(Clappers, 2300, 0.45, 0).Play(Bars, "A5 E6", 0, 0.075, 0.85, 0.3).Play(Glass, "E6", 0.075, 0, 0.4),
        ["se_cancel", level: -6, takes: 3] = s =>
            s.Play(Bars, "E4 " + s.Own("A3", "G3", "C4"), 0, 0.085, 0.7, 0.15).Strike(Block, 300, 0.6, 0, 0.085),
        ["se_slide", level: -6] = s => s.In(0.1).Air(1400, 4200, 0, 0.2, 0.6, 0.35, 1.3, 0.8).Paper(0.02, 0.14, 0.35, 0.5, 500, 4600),
    };

    /// <summary>
    /// Looping cues depend on their round. In se_exp_up two blocks alternate every 0.08 s, the last
    /// at 0.4, so the next round at 0.48 keeps the beat. In se_obtain_air reeds enter at 0 and
    /// 1.45, half of 2.9, and whatever rings past 2.9 s is folded onto the start, which hides the
    /// seam. The last value of Scatter bends its timing: below 1 the strokes crowd towards the end,
    /// so with 0.6 in se_limitbreak_absorption the halfway stroke comes at about 0.66 of the
    /// stretch, near 0.69 s. Lists given to s.Own must have as many strings as the cue has takes.
    /// </summary>
    public static readonly EffectSheet Common = new("se_menu_common")
    {
        // Rewards
        ["se_purchase", level: -8, takes: 3] = s =>
            s.Strike(Gong, 2500, 0.5, 0, 0.07).Strike(Gong, 3100, 0.5, 0.04, 0.12).Play(Bars, "D5 G5 D6", 0.1, 0.09, 0.8, 0.4),
        ["se_obtain_rare", takes: 3] = s =>
            s.In(echo: 1.6)
                .Air(500, 6000, 0, 0.6, 0.35, 0.9, 1.5)
                .Play(
                    Koto,
                    s.Own("D4 E4 F#4 A4 B4 D5 E5 F#5 A5 B5", "A5 F#5 E5 D5 B4 A4 D5 F#5 A5 D6", "D4 A4 F#4 D5 A4 F#5 D5 A5 F#5 D6"),
                    0,
                    0.055,
                    0.6,
                    0.4
                )
                .Strike(Taiko, 66, 0.9, 0.6)
                .Play(Horn, s.Own("D4 A4 F#5", "D4 F#4 D5", "F#4 A4 D5"), 0.6, 0, 0.55, 0.9, 0.6)
                .Play(Bell, "D5", 0.6, 0, 0.8, 1.4)
                .Scatter(Glass, "D6 F#6 A6 D7 F#7 A7", 16, 0.62, 1.3, 0.55)
                .Strike(Cymbal, 400, 0.7, 0.6),
        // Breath between the fanfares, for as long as new figures are presented.
        ["se_obtain_air", level: -8] = s =>
            s.In(0.4, 1.8)
                .Every(2.9)
                .Play(Reeds, "A4", 0, 0, 0.5, 1.5)
                .Play(Reeds, "D5", 1.45, 0, 0.5, 1.5)
                .Play(Reeds, "A5", 0.7, 0, 0.15, 1.5),
        ["se_acquisition_start"] = s =>
            s.Paper(0, 0.2, 0.7, 0.6, 350).Play(Glass, "G5 B5 D6", 0.1, 0.07, 0.7, 0.5).Play(Koto, "G4 D5", 0.1, 0.07, 0.6),
        ["se_loginbonus_start", level: -5] = s =>
            s.Strike(Clappers, 2000, 0.8, 0, 0.22, 0.36, 0.45)
                .Play(Fife, "D6 E6 G6 A6", 0.5, 0.075, 0.6, 0.08)
                .Play(Fife, "B6", 0.8, 0, 0.65, 0.35)
                .Strike(Shime, 340, 0.7, 0.8),
        ["se_loginbonus_stamp", level: -5] = s =>
            s.In(0.12).Strike(Taiko, 92, 1, 0.02).Strike(Block, 400, 0.9, 0.02).Paper(0, 0.1, 1.3, 0.15, 900, 2000),
        ["se_stamina_refresh"] = s =>
            s.Glide(320, 960, 0, 0.32, 0.35, 0.6, 0.1)
                .Scatter(Glass, "G5 A5 B5 D6 E6 G6 A6 B6", 8, 0, 0.55, 0.55)
                .Air(900, 3600, 0.05, 0.6, 0.2, 0.5),

        // Shared
        ["se_quest_start"] = s =>
            s.In(echo: 1.3)
                .Strike(Taiko, 62, 1, 0, 0.24, 0.48)
                .Play(Horn, "A3 D4", 0, 0.24, 0.8, 0.2)
                .Play(Horn, "A4 D4", 0.48, 0, 0.85, 0.8)
                .Play(Fife, "A5 D6 A6", 0, 0.24, 0.6, 0.22)
                .Strike(Cymbal, 400, 0.8, 0.48),
        ["se_jump", level: -8, takes: 3] = s =>
            s.In(0.1).Glide(280, 760, 0, 0.13, 0.7, 0.3, 0.25).Air(700, 2400, 0, 0.12, 0.3, 0.3).Strike(Block, 420, 0.35, 0),
        ["se_enemy_death", takes: 3] = s =>
            s.Paper(0, 0.8, 0.9, 0.15, 260, 2100)
                .Glide(620, 90, 0, 0.75, 0.45, 0.05, 0.4, 0.03)
                .Scatter(Bars, "D5 C5 A4 G4 F4 D4 C4 A3", 8, 0.05, 0.7, 0.45)
                .Air(2600, 300, 0.1, 0.9, 0.35, 0.2),
        ["se_parameter_up", level: -6, takes: 4, isSeries: true] = s => Rise(s, s.Own("D5 F#5 A5", "E5 A5 B5", "F#5 A5 D6", "A5 D6 F#6")),
        ["se_exp_up", level: -6] = s =>
            s.In(0.08).Every(0.48).Strike(Block, 900, 0.6, 0, 0.16, 0.32).Strike(Block, 1130, 0.5, 0.08, 0.24, 0.4),
        ["se_worldmap_place_emergence", takes: 3] = s =>
            s.Paper(0, 0.22, 0.6, 0.7, 500, 2600)
                .Scatter(Glass, "G5 D6 G6 B6 D7 G7", 12, 0.12, 0.8, 0.5, 0.8)
                .Play(Koto, "G4 D5 G5", 0.14, 0.06, 0.5),
        ["se_worldmap_boss_emergence"] = s =>
            s.In(echo: 1.8)
                .Strike(Taiko, 48, 0.55, 0, 0.11, 0.22, 0.33, 0.44, 0.55, 0.66, 0.77)
                .Strike(Taiko, 44, 1, 0.95)
                .Air(70, 190, 0, 1.6, 1.5, 0.6, 1.4)
                .Play(Horn, "E3 F3", 0.5, 0.05, 0.9, 1.2)
                .Paper(0.95, 0.5, 1.2, 0.05, 400, 900),

        // Dojo
        ["se_strengthening", level: -6, takes: 3] = s =>
            s.In(0.06, 0.4)
                .Strike(Shime, 118, 0.9, 0)
                .Glide(392, 587, 0.02, 0.34, 0.3, 0.5, 0.15)
                .Play(Glass, "D6 " + s.Own("G6", "A6", "B6"), 0.03, 0.09, 0.35, 0.1),
        ["se_strengthening_stop"] = s =>
            s.Strike(Block, 260, 0.8, 0).Strike(Shime, 240, 0.6, 0).Air(2600, 500, 0, 0.3, 0.7, 0.1).Glide(520, 190, 0, 0.3, 0.4, 0.05),
        ["se_stylelevelup"] = s =>
            s.In(echo: 1.2)
                .Play(Koto, "G4 A4 B4 D5 E5 G5", 0, 0.045, 0.7, 0.4)
                .Play(Bell, "G5", 0.27, 0, 0.7, 0.8)
                .Play(Strings, "G3 D4 B4", 0.25, 0, 0.6, 0.55, 0.7)
                .Scatter(Glass, "D6 G6 B6 D7", 7, 0.3, 0.6, 0.4),
        ["se_enhancement_words"] = s =>
            s.Strike(Rim, 760, 0.9, 0)
                .Strike(Rim, 860, 0.9, 0.1)
                .Strike(Rim, 980, 0.9, 0.2)
                .Strike(Clappers, 1900, 0.8, 0.32)
                .Play(Bars, "D5 A5", 0.32, 0, 0.7, 0.4),
        ["se_enhancement_bonus"] = s => s.Play(Glass, "D6 F#6 A6 D7 A6 D7", 0, 0.055, 0.7, 0.3).Play(Bell, "D6", 0.28, 0, 0.4, 0.4),
        ["se_limitbreak_peace"] = s => s.Strike(Clappers, 1500, 0.7, 0).Strike(Block, 700, 0.8, 0.09).Play(Glass, "A5", 0.09, 0, 0.6, 0.3),
        ["se_limitbreak_absorption"] = s =>
            s.In(echo: 1)
                .Air(240, 5200, 0, 1.1, 0.8, 0.92, 1.1, -0.9)
                .Glide(110, 880, 0, 1.1, 0.35, 0.95, 0.5, 0.02)
                .Scatter(Glass, "D5 E5 G5 A5 B5 D6 E6 G6 A6 B6", 14, 0, 1.05, 0.4, 0.6),
        ["se_limitbreak_styleup"] = s =>
            s.In(echo: 1.6)
                .Strike(Taiko, 58, 1, 0)
                .Strike(Cymbal, 400, 0.9, 0)
                .Play(Strings, "D4 A4 D5 F#5", 0, 0, 0.75, 0.9, 0.55)
                .Play(Bell, "D5 A5", 0, 0.12, 0.7, 0.8)
                .Air(5000, 900, 0, 0.8, 0.4, 0.05),
        ["se_limitbreak_words"] = s =>
            s.Strike(Taiko, 74, 0.95, 0, 0.17)
                .Play(Horn, "D4 A4", 0.17, 0, 0.8, 0.4)
                .Strike(Shime, 330, 0.8, 0, 0.085, 0.17)
                .Strike(Gong, 900, 0.5, 0.17),
        ["se_skill_awakening_shot"] = s =>
            s.Air(900, 6500, 0, 0.22, 0.9, 0.8, 0.8, 1)
                .Glide(1800, 500, 0.2, 0.12, 0.5, 0.05, 0.6)
                .Play(Glass, "E6 B6", 0.22, 0.02, 0.8, 0.4)
                .Strike(Shime, 420, 0.9, 0.22),
        ["se_skill_kakusei_right"] = s =>
            s.In(echo: 1.8).Play(Reeds, "A4 D5 E5 A5 B5", 0, 0.11, 0.6, 1.1, 0.8).Air(1800, 7000, 0.2, 1.3, 0.18, 0.7),
        ["se_skill_kakusei_icon_shine"] = s => s.Play(Glass, "B6 F#7", 0, 0.04, 0.75, 0.5).Air(5200, 9000, 0, 0.3, 0.25, 0.3, 0.6),
        ["se_skill_kakusei_words"] = s =>
            s.In(echo: 1.4).Strike(Gong, 560, 0.9, 0).Play(Koto, "D4 A4 D5 E5 A5", 0, 0.022, 0.8, 0.8).Strike(Taiko, 70, 0.8, 0),
        ["se_training_hit", level: -6, takes: 3] = s =>
            s.In(0.14).Strike(Block, 360, 1, 0).Strike(Rim, 610, 0.9, 0).Air(1600, 500, 0, 0.07, 0.5, 0.05),
        ["se_training_buy1"] = s =>
            s.Strike(Block, 480, 0.9, 0, 0.19, 0.38).Strike(Rim, 1150, 0.7, 0, 0.19, 0.38).Paper(0.4, 0.12, 0.3, 0.1, 500, 1500),
        ["se_training_buy2"] = s => s.Strike(Gong, 1300, 0.55, 0, 0.13, 0.33, 0.46).Strike(Rim, 680, 0.9, 0, 0.13, 0.33, 0.46),
        ["se_eng_hokyu"] = s =>
            s.In(0.06)
                .Paper(0, 0.14, 1, 0.2, 5000, 1300)
                .Strike(Block, 240, 0.7, 0)
                .Paper(0.2, 0.14, 0.9, 0.25, 4000, 1700)
                .Glide(260, 180, 0.32, 0.1, 0.4, 0.3, 0.2),
        ["se_enseishutugeki"] = s =>
            s.In(echo: 1.7).Play(Horn, "D4", 0, 0, 0.7, 0.28).Play(Horn, "A4", 0.3, 0, 0.8, 0.9).Strike(Taiko, 60, 0.7, 0, 0.3),
        ["se_enseikanryou"] = s =>
            s.In(echo: 1.7)
                .Play(Horn, "A4 E4 G4", 0, 0.22, 0.7, 0.2)
                .Play(Horn, "D4", 0.66, 0, 0.75, 0.8)
                .Play(Bell, "D5", 0.66, 0, 0.5, 0.6),

        // Smith
        ["se_weapon_powerup_absorption"] = s =>
            s.Air(180, 900, 0, 0.45, 1, 0.5, 1.2)
                .Air(260, 2400, 0.42, 0.6, 0.9, 0.85, 1)
                .Scatter(Gong, "D6 G6 A6 D7", 7, 0.4, 0.6, 0.3, 0.6),
        ["se_weapon_powerup_words"] = s =>
            s.In(echo: 1)
                .Strike(Gong, 1050, 0.9, 0, 0.16)
                .Strike(Gong, 1400, 0.95, 0.4)
                .Strike(Taiko, 80, 0.8, 0, 0.16, 0.4)
                .Scatter(Glass, "A6 D7 E7 A7", 6, 0.42, 0.3, 0.3),
        ["se_weapon_evolve_absorption"] = s =>
            s.In(echo: 1.4)
                .Scatter(Bell, "D5 E5 G5 A5 C6 D6 E6", 9, 0, 1.2, 0.35, 0.55)
                .Air(3800, 420, 0, 1.3, 0.6, 0.85, 1.2, 0.9)
                .Glide(440, 110, 0, 1.3, 0.3, 0.9, 0.7),
        ["se_weapon_evolve_rising"] = s =>
            s.In(echo: 0.9)
                .Play(Strokes, "D3 E3 G3 A3 C4 D4 E4 G4 A4 C5 D5", 0, 0.085, 0.8, 0.1)
                .Strike(Shime, 300, 0.6, 0, 0.17, 0.34, 0.51, 0.6, 0.68, 0.76, 0.85)
                .Glide(147, 1175, 0, 0.98, 0.2, 0.95, 0.6),
        ["se_weapon_evolve_Inhale"] = s =>
            s.Air(420, 3400, 0, 0.7, 0.9, 0.97, 2).Air(1200, 200, 0.7, 0.18, 0.7, 0.05).Strike(Taiko, 56, 1, 0.7),
        ["se_equipment_sell"] = s => s.Scatter(Gong, "A6 C7 D7 E7 G7 A7", 9, 0, 0.42, 0.5).Strike(Gong, 2700, 0.7, 0.46),
    };

    /// <summary>
    /// Plays one step of the rising series: the notes on bars 0.05 s apart, and under them a tone
    /// that glides up an octave in 0.18 s. The glide is loudest at 0.7 of its way, about 0.126 s,
    /// just after the third note at 0.1 s. The climb from take to take comes from the strings the
    /// caller passes, whose first notes are D5, E5, F#5 and A5. The sketch also shifts takes by up
    /// to 45 cents up or down, but these notes lie at least 200 cents apart, so the order of the
    /// steps still holds.
    /// </summary>
    static Sketch Rise(Sketch sketch, string notes)
    {
        // Takes the first name in the list as the bottom of the glide, so the tone follows the
        // notes without a frequency of its own to maintain: "D5 F#5 A5" gives D5, about 587 Hz
        // with A4 at 440, and the glide ends at twice that, about 1175 Hz. The list has to begin
        // with a real note. Play skips a "-" before parsing, but here the first name goes straight
        // to Pitch.Parse, and a leading space would make that name empty. The frequency is passed
        // on without the shift of the take, because Glide applies that itself.
        double root = Pitch.Frequency(Pitch.Parse(notes.Split(' ')[0]));
        return sketch.Play(Bars, notes, 0, 0.05, 0.8, 0.1).Glide(root, root * 2, 0, 0.18, 0.25, 0.7, 0.2);
    }
}
