/*
 * Turns a reading in kana into samples by shaping a buzz and noise with filters. Speak splits the
 * reading into beats and asks Melody for each beat's pitch and Sound for each sample's targets.
 * Loudness, pitch and mouth shape glide toward those targets across beat borders, so each beat
 * depends on the one before. Length sizes the buffer and must count time as Speak does, since the
 * voice lines also take their duration from it.
 */
namespace Orvane.Content.Sounds;

/// <summary>A mouth: a buzzing throat, three hollows that make the vowels, and breath for the rest.</summary>
/// <param name="pitch">The voice's middle, in hertz.</param>
/// <param name="size">Of the head: below 1 for children.</param>
/// <param name="beat">Seconds for one beat of speech.</param>
/// <param name="melody">How far the voice rises and falls, in half-tones.</param>
/// <param name="hiss">How loud an "s" is; it stays below the vowels.</param>
sealed class Speaker(string name, double pitch, double size, double beat, double melody, double breath, double hiss)
{
    /// <summary>
    /// The order matters: a voice line picks its speaker by a tenth of its id, so 12 is "Dojo", and
    /// the names go into cue and sheet names.
    /// </summary>
    public static readonly Speaker[] All =
    [
        new("Smith", 138, 1, 0.124, 5.5, 0.1, hiss: 0.11),
        new("Dojo", 108, 1.06, 0.13, 3.5, 0.2, hiss: 0.075),
        new("Shop", 164, 0.97, 0.122, 5, 0.14, hiss: 0.13),
        new("Login", 300, 0.78, 0.122, 6.5, 0.07, hiss: 0.2),
    ];

    const double TAIL = 0.08;

    /// <summary>
    /// In hertz for a head of size 1; Speak divides by the size, so an "a" at 0.78 has its first
    /// hollow at 1000. The silent vowel ' ' has no entry.
    /// </summary>
    static readonly Dictionary<char, (double First, double Second, double Third)> vowels = new()
    {
        ['a'] = (780, 1250, 2600),
        ['i'] = (300, 2300, 3050),
        ['u'] = (340, 1250, 2350),
        ['e'] = (480, 1950, 2600),
        ['o'] = (500, 860, 2500),
        ['n'] = (260, 1050, 2200),
    };

    public string Name => name;

    /// <summary>
    /// Closing marks take no time of their own, only the tail: "はい。" at 0.124 a beat lasts 2 *
    /// 0.124 + 0.08 = 0.328 seconds.
    /// </summary>
    public double Length(string reading) => Mora.Read(reading.TrimEnd('。', '！', '？')).Sum(Length) + TAIL;

    double Length(Mora mora) =>
        mora.Begin switch
        {
            "、" => beat * 1.1,
            "。" or "！" or "？" => beat * 1.7,
            _ => beat,
        };

    public float[] Speak(string reading, Random chance)
    {
        var beats = Mora.Read(reading);
        var sound = new float[Tone.Frames(Length(reading))];
        var (first, second, third, sharp) = (new Filter(500, 6), new Filter(1500, 10), new Filter(2500, 12), new Filter(4000, 1.5));
        var (low, high, top, now, loud, air, tone) = (500.0, 1500.0, 2500.0, 0.0, 0.0, 0.0, 0.0);
        // Declared outside the loop so that the wave runs on between beats; "slope" keeps the
        // previous sample's pulse.
        double phase = 0,
            slope = 0,
            start = 0,
            tune = 0;
        for (int index = 0, inPhrase = 0; index < beats.Count; index++)
        {
            var mora = beats[index];
            double length = Length(mora);
            // A silent beat aims at the present shape, multiplied by the size because the division
            // below takes it out again, so the mouth rests where it was.
            var shape = vowels.GetValueOrDefault(mora.Vowel, (low * size, high * size, top * size));
            inPhrase = mora.Begin is "、" or "。" or "！" or "？" ? 0 : inPhrase + 1;
            double aim = Melody(beats, index, inPhrase);
            // One beat's end is computed just as the next one's start, so no gap opens. The cap
            // cuts a closing mark down to the tail.
            int from = Tone.Frames(start),
                to = Math.Min(sound.Length, Tone.Frames(start + length));
            for (int i = from; i < to; i++)
            {
                double time = (i - from) / (double)Tone.Rate;
                var (voice, noise, colour, pull) = Sound(mora, time, length);
                // The mouth moves; it does not jump.
                low += (shape.Item1 / size * (mora.Begin.EndsWith('y') && time < 0.04 ? 0.5 : 1) - low) * 0.0016;
                high += (shape.Item2 / size * pull - high) * 0.0016;
                top += (shape.Item3 / size - top) * 0.0016;
                loud += (voice - loud) * 0.004;
                air += (noise - air) * 0.01;
                tune += (aim - tune) * 0.0005;
                // The filters follow in steps of 32 samples, while the values they follow glide on
                // every sample.
                if (i % 32 == 0)
                {
                    first.Move(low);
                    second.Move(high);
                    third.Move(top);
                    sharp.Move(colour);
                }
                now = pitch * Math.Pow(2, tune / 12) * (1 + 0.004 * Math.Sin(i * 0.0007));
                phase += now / Tone.Rate;
                // Taking off 1 instead of setting 0 keeps the fraction of the cycle already begun,
                // which holds the pitch exact.
                phase -= phase >= 1 ? 1 : 0;
                // The throat opens slowly and closes at once.
                double pulse =
                    phase < 0.6 ? Math.Pow(Math.Sin(Math.PI / 2 * phase / 0.6), 2)
                    : phase < 0.72 ? 1 - (phase - 0.6) / 0.12
                    : 0;
                // The change of the pulse, not the pulse itself, is the buzz: its quick closing
                // gives the strongest kick. The factor 12 lifts these small differences.
                tone = pulse - slope;
                slope = pulse;
                double white = Tone.Noise(chance),
                    throat = tone * 12 * loud + white * breath * 0.25 * loud;
                double mouth = first.Band(throat) + second.Band(throat) * 2.2 + third.Band(throat) * 1.5;
                sound[i] = (float)(mouth + sharp.Band(white) * air * hiss);
            }
            start += length;
        }
        Tone.FadeEnd(sound, TAIL);
        return sound;
    }

    /// <summary>Voice, hiss, the hiss's colour, and where the tongue pulls the second hollow, at a moment of a beat.</summary>
    static (double Voice, double Noise, double Colour, double Pull) Sound(Mora mora, double time, double length)
    {
        if (mora.Vowel == ' ')
            return (0, 0, 4000, 1);
        // "ky" sounds as "k" here, and its "y" is left to the lowered first hollow in Speak; a
        // lone "y" stays, as trimming would empty it.
        string begin = mora.Begin.TrimEnd('y') is { Length: > 0 } hard ? hard : mora.Begin;
        // The dip in the last 12 milliseconds lets two equal vowels in a row be heard as two
        // beats.
        double hold = time > length - 0.012 ? 0.7 : 1;
        // Each consonant fills only the start of its beat, then falls through to the held vowel. A
        // "k" is silent for 22 milliseconds, bursts until 36 and is silent again until 45.
        return begin switch
        {
            "k" when time < 0.045 => (0, time is > 0.022 and < 0.036 ? 0.9 : 0, 1900, 1),
            "t" when time < 0.04 => (0, time is > 0.02 and < 0.03 ? 1 : 0, 4500, 1.1),
            "p" when time < 0.04 => (0, time is > 0.022 and < 0.03 ? 0.9 : 0, 900, 0.8),
            "ch" or "ts" when time < 0.055 => (0, time > 0.02 ? 0.9 : 0, begin == "ts" ? 6200 : 3600, 1.1),
            "s" when time < 0.05 => (0, 0.7, 6400, 1),
            "sh" when time < 0.055 => (0, 0.75, 3500, 1.1),
            "h" when time < 0.04 => (0.1, 0.45, 1500, 1),
            "z" or "j" when time < 0.04 => (0.4, 0.5, begin == "z" ? 5800 : 3400, 1),
            "g" or "d" or "b" when time < 0.03 => (
                time < 0.018 ? 0.12 : 0.5,
                time is > 0.016 and < 0.024 ? 0.4 : 0,
                begin == "g" ? 1700
                : begin == "d" ? 3600
                : 800,
                begin == "b" ? 0.8 : 1.1
            ),
            "n" or "m" when time < 0.042 => (0.35, 0, 1000, begin == "m" ? 0.75 : 1.15),
            "r" when time < 0.022 => (0.3, 0, 3000, 1.05),
            "w" when time < 0.045 => (0.6, 0, 1000, 0.6),
            "y" when time < 0.045 => (0.7, 0, 3000, 1.6),
            _ => (hold, 0, 3000, 1),
        };
    }

    /// <summary>A phrase starts low, rises on its second beat and sinks; a question lifts its end, a cry starts higher.</summary>
    double Melody(List<Mora> beats, int index, int inPhrase)
    {
        int end = beats.FindIndex(index, m => m.Begin is "、" or "。" or "！" or "？");
        string mark = end < 0 ? "。" : beats[end].Begin;
        // The second beat stands at 0.6 and each later one 0.11 lower, without a floor. In "はい？"
        // the "い" aims at 0.6 + 1.3 = 1.9 times the melody, which the voice only glides toward.
        double height = inPhrase <= 1 ? -0.3 : 0.6 - 0.11 * (inPhrase - 2);
        if (end - index <= 1)
            height += mark switch
            {
                "？" => 1.3,
                "！" => 0.1,
                "、" => 0.1,
                _ => -0.5,
            };
        return melody * (height + (mark == "！" ? 0.35 : 0));
    }
}
