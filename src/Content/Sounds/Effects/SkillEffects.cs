/*
 * Builds the table of sound recipes for sixteen battle types, four recipes to a type. Each recipe
 * is a lambda that adds layers to the Sketch it is given, in one chain of calls, and Of files the
 * four under cue names made from the type's number. Of only hands the lambdas over to an
 * EffectSheet and runs none of them itself. The instruments named in them, such as Gong or Flute,
 * are methods of Blown, Bowed, Plucked and Struck, brought in by the static usings and passed
 * uncalled. The rows share no state, so one can be tuned without touching the rest.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Sounds;

using static Blown;
using static Bowed;
using static Plucked;
using static Struck;

/// <summary>Weapons and arts. Each has a swing, a hit, a cast that prepares, and a burst for what ends a great skill.</summary>
static class SkillEffects
{
    /// <summary>
    /// Filled once, when the class is initialised, by calling Of for each row. Each BattleType
    /// listed here has one row only, which keeps the cue names apart. The readonly fixes the
    /// reference, not the elements. A pitch comes either in hertz, as in Strike(Gong, 2100, ...),
    /// or as note names, as in Play(Bell, "D5 A5 E6", ...). For struck metal the hertz are those of
    /// the lowest tone: Gong at 1000 also sounds 1480, 2210 and on up to 5400, so raising the
    /// figure moves the whole body, and Tone.Modes leaves out a tone above 0.45 of the sample rate.
    /// </summary>
    public static readonly EffectSheet[] All =
    [
        Of(
            BattleType.Ken,
            swing: s => s.In(0.12).Air(900, 4800, 0, 0.19, 1, 0.55, 0.8, 1.4).Play(Glass, "A6", 0.05, 0, 0.2),
            hit: s => s.In(0.16).Strike(Gong, 2100, 0.7, 0).Air(6000, 1200, 0, 0.14, 1, 0.03).Strike(Shime, 260, 0.8, 0.005),
            cast: s => s.Glide(880, 1760, 0, 0.5, 0.25, 0.7, 0.2).Strike(Gong, 2500, 0.5, 0.1).Air(1500, 5000, 0, 0.5, 0.4, 0.8),
            burst: s => s.In(echo: 1.1).Strike(Gong, 1700, 0.8, 0, 0.07, 0.15).Air(7000, 500, 0.15, 0.6, 1, 0.03).Strike(Taiko, 70, 1, 0.15)
        ),
        Of(
            BattleType.Taiken,
            swing: s => s.In(0.15).Air(260, 1500, 0, 0.36, 1.3, 0.6, 1.1, 1.5),
            hit: s => s.In(0.2).Strike(Taiko, 66, 0.9, 0).Strike(Gong, 820, 1, 0).Air(4200, 400, 0, 0.4, 1.2, 0.03),
            cast: s => s.Glide(98, 147, 0, 0.7, 0.6, 0.8, 0.9).Air(200, 700, 0, 0.7, 0.8, 0.85),
            burst: s =>
                s.In(0.3, 1.5)
                    .Strike(Taiko, 46, 1, 0, 0.02)
                    .Strike(Gong, 560, 1, 0)
                    .Paper(0.03, 0.8, 0.8, 0.05, 200, 1200)
                    .Air(3000, 100, 0, 0.7, 1, 0.02)
        ),
        Of(
            BattleType.Ono,
            swing: s => s.In(0.12).Air(700, 1700, 0, 0.12, 0.8, 0.7, 0.5).Air(900, 280, 0.1, 0.14, 1.1, 0.2, 0.6, 1.5),
            hit: s => s.In(0.15).Strike(Block, 190, 1, 0).Strike(Gong, 1250, 0.5, 0).Paper(0, 0.2, 1, 0.06, 700, 1300),
            cast: s => s.Strike(Rim, 520, 0.8, 0, 0.12, 0.24).Glide(120, 240, 0, 0.45, 0.5, 0.9, 0.9),
            burst: s => s.In(0.25, 1.2).Strike(Taiko, 58, 1, 0, 0.18).Strike(Block, 150, 1, 0, 0.18).Paper(0.18, 0.6, 1.1, 0.04, 350, 1500)
        ),
        Of(
            BattleType.Konbou,
            swing: s => s.In(0.12).Air(240, 480, 0, 0.17, 1.3, 0.6, 0.7, 1),
            hit: s => s.In(0.15).Strike(Taiko, 98, 0.8, 0).Strike(Block, 330, 1, 0, 0.04).Paper(0, 0.2, 1.4, 0.05, 500, 900),
            cast: s => s.Strike(Block, 350, 0.7, 0, 0.15, 0.27, 0.36).Strike(Taiko, 88, 0.5, 0.36).Paper(0.36, 0.1, 0.5, 0.05, 900, 1100),
            burst: s =>
                s.In(0.3, 1.2)
                    .Strike(Taiko, 88, 1, 0, 0.09, 0.18)
                    .Strike(Block, 380, 1, 0, 0.09, 0.18)
                    .Paper(0.32, 0.2, 1.3, 0.05, 900, 1000)
                    .Strike(Taiko, 52, 1, 0.32)
                    .Air(700, 90, 0.32, 0.5, 1.2, 0.03)
        ),
        Of(
            BattleType.Taijutsu,
            swing: s => s.In(0.08).Air(600, 2100, 0, 0.1, 1, 0.6, 0.9, 0.8).Paper(0.02, 0.06, 0.3, 0.4, 500, 2400),
            hit: s => s.In(0.1).Strike(Shime, 165, 1, 0).Air(1500, 350, 0, 0.08, 1.2, 0.04).Strike(Taiko, 130, 0.6, 0),
            cast: s => s.Air(320, 560, 0, 0.5, 0.9, 0.6, 0.7).Strike(Taiko, 76, 0.4, 0, 0.24),
            burst: s =>
                s.In(0.2, 0.8)
                    .Strike(Shime, 175, 0.9, 0, 0.07, 0.14, 0.21, 0.28)
                    .Strike(Shime, 140, 1, 0.4)
                    .Strike(Taiko, 72, 1, 0.4)
                    .Air(2400, 200, 0.4, 0.3, 1, 0.03)
        ),
        Of(
            BattleType.Juu,
            swing: s => s.In(0.1).Strike(Rim, 1700, 0.6, 0).Strike(Gong, 3300, 0.3, 0.06).Strike(Rim, 1250, 0.7, 0.11),
            hit: s => s.In(0.3, 0.9).Air(3200, 160, 0, 0.24, 1.8, 0.01, 1.8).Strike(Shime, 120, 1, 0),
            cast: s => s.Paper(0, 0.5, 0.6, 0.7, 500, 6000).Strike(Rim, 1500, 0.6, 0.1, 0.3).Air(4000, 8000, 0.1, 0.45, 0.3, 0.8),
            burst: s =>
                s.In(0.4, 1.4)
                    .Air(2600, 110, 0, 0.5, 1.6, 0.01, 1.8)
                    .Air(3400, 130, 0.13, 0.7, 1.8, 0.01, 1.8)
                    .Strike(Taiko, 60, 1, 0, 0.13)
        ),
        Of(
            BattleType.Shouken,
            swing: s => s.In(0.08).Air(2400, 8200, 0, 0.09, 1, 0.5, 0.7, 1).Air(2900, 8800, 0.07, 0.08, 0.7, 0.5, 0.7, -1),
            hit: s => s.In(0.1).Strike(Gong, 3400, 0.7, 0).Air(8500, 3000, 0, 0.07, 0.9, 0.03).Strike(Rim, 900, 0.6, 0),
            cast: s => s.Play(Glass, "E6 F6 E6 F6", 0, 0.07, 0.5, 0.05).Air(3000, 7000, 0, 0.32, 0.4, 0.7),
            burst: s =>
                s.In(0.2, 0.7)
                    .Scatter(Gong, "E7 F7 G7 A7", 8, 0, 0.34, 0.6)
                    .Air(4000, 9000, 0, 0.36, 0.6, 0.8, 0.8, 1.6)
                    .Strike(Gong, 2900, 0.9, 0.4)
                    .Strike(Shime, 300, 0.9, 0.4)
        ),
        Of(
            BattleType.Yari,
            swing: s => s.In(0.1).Air(1500, 2600, 0, 0.2, 1, 0.85, 0.35).Glide(420, 620, 0, 0.18, 0.2, 0.85, 0.2),
            hit: s =>
                s.In(0.14)
                    .Strike(Gong, 1450, 0.8, 0)
                    .Strike(Gong, 2700, 0.4, 0.015)
                    .Strike(Rim, 760, 0.6, 0)
                    .Air(5200, 2400, 0, 0.12, 0.8, 0.04, 0.4),
            cast: s => s.Glide(294, 440, 0, 0.5, 0.4, 0.9, 0.35).Strike(Block, 520, 0.6, 0, 0.25),
            burst: s =>
                s.In(0.25, 1)
                    .Air(700, 5400, 0, 0.34, 1, 0.95, 0.5)
                    .Strike(Gong, 1500, 0.9, 0.34)
                    .Strike(Taiko, 64, 1, 0.34)
                    .Air(5400, 400, 0.34, 0.45, 0.8, 0.03, 0.8)
        ),
        Of(
            BattleType.Yumi,
            swing: s => s.In(0.14).Play(Shamisen, "A2", 0, 0, 0.9, 0.12).Air(3000, 5200, 0.03, 0.25, 0.6, 0.15, 0.4, 1.8),
            hit: s => s.In(0.12).Strike(Rim, 820, 1, 0).Glide(150, 135, 0.01, 0.3, 0.5, 0.03, 0.8, 0.05),
            cast: s => s.Paper(0, 0.5, 0.3, 0.8, 60, 700).Glide(130, 196, 0, 0.5, 0.4, 0.9, 0.8),
            burst: s =>
                s.In(0.25, 1)
                    .Play(Shamisen, "A2 A2 A2 D3", 0, 0.07, 0.9, 0.1)
                    .Scatter(Rim, "C5 E5 G5 A5", 9, 0.25, 0.5, 0.8)
                    .Air(3500, 1800, 0.05, 0.6, 0.6, 0.4, 0.6)
        ),
        Of(
            BattleType.Tue,
            swing: s => s.In(0.25, 0.7).Air(500, 1300, 0, 0.24, 0.8, 0.6, 0.6, 1).Play(Bell, s.Own("A5", "F5", "G5"), 0.08, 0, 0.5, 0.1),
            hit: s => s.In(0.25, 0.8).Strike(Block, 350, 0.9, 0).Play(Bell, s.Own("D6", "F6", "C6"), 0, 0, 0.6, 0.2),
            cast: s => s.In(0.3, 1.2).Play(Bell, "D5 A5 E6", 0, 0.14, 0.6, 0.4).Play(Reeds, "D5", 0, 0, 0.4, 0.7),
            burst: s =>
                s.In(0.35, 1.5)
                    .Play(Bell, "D5 F5 A5 D6", 0, 0.03, 0.9, 0.8)
                    .Strike(Taiko, 74, 0.8, 0)
                    .Scatter(Glass, "D6 F6 A6 D7", 8, 0.08, 0.6, 0.4)
        ),
        Of(
            BattleType.KaJutsu,
            swing: s => s.In(0.15).Air(400, 1700, 0, 0.4, 0.8, 0.35, 1.5, 1.2).Paper(0, 0.4, 1.3, 0.4, 120, 2600),
            hit: s => s.In(0.25, 0.9).Air(1600, 220, 0, 0.5, 1.5, 0.04, 1.7).Paper(0.02, 0.55, 1, 0.1, 260, 1800).Strike(Taiko, 72, 0.7, 0),
            cast: s => s.Air(180, 900, 0, 0.9, 1, 0.75, 1.5).Paper(0, 0.9, 0.7, 0.7, 130, 1500),
            burst: s =>
                s.In(0.35, 1.5)
                    .Strike(Taiko, 50, 1, 0)
                    .Air(300, 2200, 0, 0.3, 1.2, 0.5, 1.8)
                    .Air(2200, 120, 0.2, 1, 1.6, 0.06, 1.8)
                    .Paper(0.1, 1.2, 1, 0.1, 200, 2000)
        ),
        Of(
            BattleType.SuiJutsu,
            swing: s => s.Air(700, 2600, 0, 0.35, 0.8, 0.5, 0.6, 1.2).Scatter(Bars, "D5 G5 A5 D6", 5, 0.05, 0.25, 0.4),
            hit: s =>
                s.In(0.25, 0.8)
                    .Air(1900, 600, 0, 0.35, 1.2, 0.05, 1.2)
                    .Glide(300, 900, 0.02, 0.09, 0.6, 0.3, 0.1)
                    .Glide(420, 1250, 0.13, 0.08, 0.45, 0.3, 0.1)
                    .Glide(360, 1050, 0.21, 0.07, 0.35, 0.3, 0.1),
            cast: s =>
                s.In(0.35, 1.2)
                    .Glide(380, 620, 0, 0.12, 0.4, 0.3, 0.1)
                    .Glide(440, 760, 0.16, 0.12, 0.4, 0.3, 0.1)
                    .Glide(520, 900, 0.33, 0.12, 0.4, 0.3, 0.1)
                    .Glide(600, 1100, 0.5, 0.12, 0.45, 0.3, 0.1)
                    .Air(600, 1500, 0, 0.7, 0.35, 0.8, 0.8),
            burst: s =>
                s.In(0.35, 1.5)
                    .Air(240, 1400, 0, 0.5, 1.3, 0.8, 1.4, 1)
                    .Air(1800, 500, 0.45, 1, 1.3, 0.08, 1.2, -1)
                    .Scatter(Bars, "A5 G5 D5 A4 G4 D4", 12, 0.5, 0.8, 0.4)
                    .Strike(Taiko, 62, 0.8, 0.45)
        ),
        Of(
            BattleType.DoJutsu,
            swing: s => s.In(0.15).Paper(0, 0.35, 1.2, 0.4, 160, 500).Air(120, 300, 0, 0.35, 1.2, 0.5),
            hit: s =>
                s.In(0.2, 0.7)
                    .Strike(Taiko, 54, 0.9, 0)
                    .Scatter(Block, "C3 E3 G3 A3 C4", 8, 0.01, 0.3, 0.9)
                    .Strike(Rim, 620, 1, 0)
                    .Paper(0, 0.14, 1, 0.05, 900, 1200),
            cast: s =>
                s.Air(60, 130, 0, 0.9, 1.8, 0.8, 1.2)
                    .Scatter(Block, "A2 C3 D3", 8, 0, 0.85, 0.6)
                    .Strike(Taiko, 46, 0.35, 0, 0.2, 0.4, 0.6, 0.8)
                    .Paper(0, 0.9, 0.5, 0.8, 200, 800),
            burst: s =>
                s.In(0.35, 1.5)
                    .Strike(Taiko, 40, 1, 0, 0.1, 0.24)
                    .Scatter(Block, "D4 C4 A3 G3 E3 D3 C3 A2", 18, 0.05, 1.1, 0.9)
                    .Air(400, 50, 0, 1.2, 1.6, 0.05, 1.5)
        ),
        Of(
            BattleType.FuuJutsu,
            swing: s => s.In(0.2).Air(1000, 2200, 0, 0.45, 0.9, 0.5, 0.25, 1.7),
            hit: s =>
                s.In(0.15)
                    .Air(4200, 1500, 0, 0.13, 1, 0.1, 0.5, 1)
                    .Air(4800, 1700, 0.08, 0.13, 1, 0.1, 0.5, -1)
                    .Air(5200, 1900, 0.16, 0.15, 1, 0.1, 0.5, 1),
            cast: s => s.In(0.3, 1).Air(420, 1500, 0, 0.95, 1, 0.8, 0.2, 0.8).Play(Flute, "D5", 0.15, 0, 0.35, 0.6),
            burst: s =>
                s.In(0.3, 1.3)
                    .Air(350, 2700, 0, 0.6, 1.2, 0.9, 0.35, 1.8)
                    .Air(2700, 700, 0.55, 0.9, 1.2, 0.1, 0.4, 1.8)
                    .Paper(0.5, 0.7, 0.5, 0.2, 220, 3800)
        ),
        Of(
            BattleType.HikariJutsu,
            swing: s => s.In(0.3, 0.9).Play(Glass, "A6 D7 E7", 0, 0.05, 0.6, 0.2).Air(4000, 8000, 0, 0.3, 0.3, 0.5),
            hit: s =>
                s.In(0.3, 0.9)
                    .Air(9500, 700, 0, 0.35, 1, 0.02, 1.4)
                    .Play(Koto, "D4 A4 E5", 0, 0.005, 0.9, 0.3)
                    .Play(Glass, "D7", 0, 0, 0.7, 0.2)
                    .Strike(Shime, 300, 0.8, 0),
            cast: s => s.In(0.4, 1.6).Play(Reeds, "A5 D6 E6", 0, 0.12, 0.5, 0.8).Scatter(Glass, "A6 D7 E7 A7", 7, 0.1, 0.8, 0.35),
            burst: s =>
                s.In(0.4, 2)
                    .Play(Strings, "D4 A4 E5", 0, 0, 0.7, 0.9, 0.6)
                    .Play(Bell, "A5 E6", 0, 0.06, 0.8, 1)
                    .Air(2000, 9500, 0, 0.9, 0.5, 0.15)
                    .Scatter(Glass, "A6 D7 E7 A7", 12, 0.05, 1, 0.5)
        ),
        Of(
            BattleType.YamiJutsu,
            swing: s => s.In(0.3, 0.9).Glide(330, 150, 0, 0.4, 0.5, 0.4, 0.9, 0.04).Air(700, 200, 0, 0.4, 0.8, 0.4),
            hit: s => s.In(0.35, 1.1).Glide(233, 58, 0, 0.4, 0.9, 0.02, 1, 0.06).Strike(Gong, 430, 0.7, 0).Air(900, 120, 0, 0.3, 1, 0.04),
            cast: s =>
                s.In(0.4, 1.6)
                    .Play(Horn, "D3 Eb3", 0, 0, 0.5, 0.9, 0.6)
                    .Glide(110, 104, 0, 1, 0.5, 0.6, 1, 0.05)
                    .Air(1500, 300, 0, 1, 0.3, 0.7, 0.4),
            burst: s =>
                s.In(0.4, 2)
                    .Strike(Gong, 320, 1, 0)
                    .Strike(Taiko, 44, 1, 0.02)
                    .Glide(466, 41, 0, 1, 0.7, 0.05, 1, 0.04)
                    .Play(Strings, "D3 Eb3 A3", 0, 0, 0.7, 0.8, 0.6)
                    .Air(2500, 80, 0, 1.1, 0.9, 0.04)
        ),
    ];

    /// <summary>
    /// Takes the four recipes of one type and returns them as one sheet. All four have the type
    /// Action&lt;Sketch&gt;, so the compiler can't tell a swing from a hit: keep the argument names
    /// in the rows, or two swapped recipes would still build and then sound under each other's cue.
    /// The delegates are stored, not called, so each has to work from the Sketch it is handed
    /// alone. The method reads no static field, which lets the initialiser of All call it before
    /// All itself has a value.
    /// </summary>
    static EffectSheet Of(BattleType type, Action<Sketch> swing, Action<Sketch> hit, Action<Sketch> cast, Action<Sketch> burst)
    {
        // The number is padded to two digits: a type whose value is 3 gives "se_skill_03_", one of
        // 12 gives "se_skill_12_", and a value of 100 would keep its three digits. It comes from
        // the enum's value and not from its name, so renaming a member leaves the cues alone,
        // while renumbering it moves its sounds to other cue names. Whatever asks for a cue by its
        // text must form it in the same way.
        string cue = $"se_skill_{(int)type:00}_";
        // The initialiser calls the indexer's setter four times in the order written, with the cue
        // and its settings as the index and the recipe as the value. The sheet's own name repeats
        // the padded number, so a value of 3 gives "SE03" holding "se_skill_03_swing" and its
        // three fellows. Swing and cast are set to level -3, while hit and burst name no level and
        // get the indexer's default. Swing and hit ask for 3 takes, and cast and burst get the
        // default. A change here reaches all the types at once; a change for one type belongs in
        // its row.
        return new($"SE{(int)type:00}")
        {
            [cue + "swing", level: -3, takes: 3] = swing,
            [cue + "hit", takes: 3] = hit,
            [cue + "cast", level: -3] = cast,
            [cue + "burst"] = burst,
        };
    }
}
