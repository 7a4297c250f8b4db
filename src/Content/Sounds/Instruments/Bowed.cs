namespace Orvane.Content.Sounds;

/// <summary>Many strings under bows, and the reeds of a mouth organ: what carries the harmony.</summary>
static class Bowed
{
    public static float[] Strings(double frequency, double seconds, double force, Random chance) =>
        Section(frequency, seconds, force, chance, attack: Math.Min(0.22, seconds * 0.4), release: 0.4, open: 3.2);

    /// <summary>Short strokes that drive.</summary>
    public static float[] Strokes(double frequency, double seconds, double force, Random chance) =>
        Section(frequency, Math.Min(seconds, 0.16), force, chance, attack: 0.012, release: 0.14, open: 5);

    /// <summary>Bamboo reeds that swell like breath.</summary>
    public static float[] Reeds(double frequency, double seconds, double force, Random chance)
    {
        var sound = new float[Tone.Frames(seconds + 0.5)];
        double phase = 0, slow = chance.NextDouble() * Tone.Turn, detune = Tone.Cents(chance.NextDouble() * 6 - 3);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate;
            phase += frequency * detune / Tone.Rate;
            double swell = Tone.Envelope(time, Math.Min(0.8, seconds * 0.45), seconds, 0.5) * (0.85 + 0.15 * Math.Sin(slow + time * 1.9));
            double wave = 0, level = 1;
            for (int tone = 1; tone <= 9 && frequency * tone < 8000; tone += 1, level *= 0.5 + 0.22 * swell)
                wave += level * (tone % 2 == 1 ? 1 : 0.45) * Math.Sin(Tone.Turn * phase * tone);
            sound[i] = (float)(wave * swell * force * 0.28);
        }
        return sound;
    }

    static float[] Section(double frequency, double seconds, double force, Random chance, double attack, double release, double open)
    {
        const int PLAYERS = 4;
        var sound = new float[Tone.Frames(seconds + release)];
        Span<double> phase = stackalloc double[PLAYERS], pitch = stackalloc double[PLAYERS], shake = stackalloc double[PLAYERS];
        for (int n = 0; n < PLAYERS; n++)
            (phase[n], pitch[n], shake[n]) = (chance.NextDouble(), Tone.Cents((n - 1.5) * 7 + chance.NextDouble() * 4 - 2), chance.NextDouble() * 6);
        var bright = new Filter(Math.Min(frequency * open, 6000) * (0.6 + 0.6 * force), 0.6);
        var wood = new Filter(480, 1.2);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate, wave = 0;
            for (int n = 0; n < PLAYERS; n++)
            {
                // A slow tremble of a few cents, by its first order.
                double step = frequency * pitch[n] / Tone.Rate * (1 + 0.0022 * Math.Sin(shake[n] + time * (30 + n)));
                phase[n] += step;
                phase[n] -= phase[n] >= 1 ? 1 : 0;
                wave += Saw(phase[n], step);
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
