/*
 * Renders sustained notes that carry a release beyond their held time. Strings and Strokes differ
 * only in the figures they give Section, which mixes four slightly detuned saws and filters the
 * sum; Reeds adds up overtones instead. Both loops refresh their slow values every 64 frames,
 * starting at frame 0, so the values are set before they are first used.
 */
namespace Orvane.Content.Sounds;

/// <summary>Many strings under bows, and the reeds of a mouth organ: what carries the harmony.</summary>
static class Bowed
{
    /// <summary>
    /// A short note gets a shorter attack, so that it still reaches full level: 0.3 s held gives
    /// 0.12 s, and from 0.55 s on it stays at 0.22.
    /// </summary>
    public static float[] Strings(double frequency, double seconds, double force, Random chance) =>
        Section(frequency, seconds, force, chance, attack: Math.Min(0.22, seconds * 0.4), release: 0.4, open: 5.5);

    /// <summary>Short strokes that drive.</summary>
    public static float[] Strokes(double frequency, double seconds, double force, Random chance) =>
        Section(frequency, Math.Min(seconds, 0.16), force, chance, attack: 0.012, release: 0.14, open: 7);

    /// <summary>Bamboo reeds that swell like breath.</summary>
    public static float[] Reeds(double frequency, double seconds, double force, Random chance)
    {
        var sound = new float[Tone.Frames(seconds + 0.5)];
        double phase = 0,
            slow = chance.NextDouble() * Tone.Turn,
            detune = Tone.Cents(chance.NextDouble() * 6 - 3);
        // Keeps the tones at or below 8000 Hz where more than one fits: 1175 Hz gets six.
        Span<double> levels = stackalloc double[Math.Clamp((int)(8000 / frequency), 1, 9)];
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate;
            phase += frequency * detune / Tone.Rate;
            if (i % 64 == 0)
            {
                // The louder the breath, the more of the reed is heard.
                double breath = Tone.Envelope(time, Math.Min(0.8, seconds * 0.45), seconds, 0.5),
                    level = 1;
                for (int tone = 0; tone < levels.Length; tone++, level *= 0.5 + 0.22 * breath)
                    levels[tone] = level * (tone % 2 == 0 ? 1 : 0.45) * (0.85 + 0.15 * Math.Sin(slow + time * 1.9));
            }
            sound[i] = (float)(
                Tone.Overtones(phase, levels) * Tone.Envelope(time, Math.Min(0.8, seconds * 0.45), seconds, 0.5) * force * 0.28
            );
        }
        return sound;
    }

    static float[] Section(double frequency, double seconds, double force, Random chance, double attack, double release, double open)
    {
        const int PLAYERS = 4;
        var sound = new float[Tone.Frames(seconds + release)];
        Span<double> phase = stackalloc double[PLAYERS],
            pitch = stackalloc double[PLAYERS],
            shake = stackalloc double[PLAYERS],
            step = stackalloc double[PLAYERS];
        // The players sit at -10.5, -3.5, 3.5 and 10.5 cents, each moved by up to 2 at random, and
        // start at different phases so they don't sound as one.
        for (int n = 0; n < PLAYERS; n++)
            (phase[n], pitch[n], shake[n]) = (
                chance.NextDouble(),
                Tone.Cents((n - 1.5) * 7 + chance.NextDouble() * 4 - 2),
                chance.NextDouble() * 6
            );
        var bright = new Filter(Math.Min(frequency * open, 7000) * (0.6 + 0.6 * force), 0.6);
        var wood = new Filter(480, 1.2);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate,
                wave = 0;
            for (int n = 0; n < PLAYERS; n++)
            {
                if (i % 64 == 0)
                    step[n] = frequency * pitch[n] / Tone.Rate * (1 + 0.0022 * Math.Sin(shake[n] + time * (30 + n)));
                phase[n] += step[n];
                // One subtraction is enough while a step is below 1; Saw needs a phase from 0 up
                // to 1.
                phase[n] -= phase[n] >= 1 ? 1 : 0;
                wave += Saw(phase[n], step[n]);
            }
            double filtered = bright.Low(wave / PLAYERS);
            sound[i] = (float)((filtered + wood.Band(filtered) * 0.5) * Tone.Envelope(time, attack, seconds, release) * force * 0.6);
        }
        return sound;
    }

    /// <summary>A saw whose jump is rounded over two frames, so that it adds no foreign tones.</summary>
    static double Saw(double phase, double step)
    {
        double wave = 2 * phase - 1;
        // Both sides of the jump are bent to meet at 0. With a step of 0.01, phase 0.995 gives
        // 0.74 instead of 0.99, and phase 0.005 gives -0.74 instead of -0.99.
        if (phase < step)
        {
            double near = phase / step;
            wave -= near + near - near * near - 1;
        }
        else if (phase > 1 - step)
        {
            double near = (phase - 1) / step;
            wave -= near * near + near + near + 1;
        }
        return wave;
    }
}
