namespace Orvane.Content.Sounds;

/// <summary>Sounds one note.</summary>
/// <param name="frequency">In hertz; drums take it as their tuning.</param>
/// <param name="seconds">How long it is held. Strings and bells ring on.</param>
/// <param name="force">0 to 1: a stronger note is louder and brighter.</param>
delegate float[] Instrument(double frequency, double seconds, double force, Random chance);

/// <summary>What the instruments share.</summary>
static class Tone
{
    public const int Rate = Mixer.Rate;
    public const double Turn = 2 * Math.PI;

    public static int Frames(double seconds) => (int)(seconds * Rate);

    public static double Noise(Random chance) => chance.NextDouble() * 2 - 1;

    public static double Cents(double cents) => Math.Pow(2, cents / 1200);

    /// <summary>What a sound that sinks by 60 dB in this time keeps from one frame to the next.</summary>
    public static double Decay(double seconds) => Math.Pow(10, -3 / (seconds * Rate));

    /// <summary>0 to 1 and back to 0 along cosines: no edge that clicks.</summary>
    public static double Envelope(double time, double attack, double end, double release)
    {
        double rise = time >= attack ? 1 : 0.5 - 0.5 * Math.Cos(Math.PI * time / attack);
        double fall =
            time <= end ? 1
            : time >= end + release ? 0
            : 0.5 + 0.5 * Math.Cos(Math.PI * (time - end) / release);
        return rise * fall;
    }

    /// <summary>A tone and its overtones, each of its own level, at this part of a turn (0 to 1).</summary>
    public static double Overtones(double phase, ReadOnlySpan<double> levels)
    {
        // Each sine follows from the two before it.
        var (now, turn) = Math.SinCos(Turn * phase);
        double before = 0,
            sum = 0;
        foreach (double level in levels)
        {
            sum += level * now;
            (before, now) = (now, 2 * turn * now - before);
        }
        return sum;
    }

    /// <summary>A body that answers with its own tones, each sinking by itself: wood, skin, metal.</summary>
    public static float[] Modes(double frequency, double seconds, ReadOnlySpan<(double Ratio, double Level, double Seconds)> modes)
    {
        var sound = new float[Frames(seconds)];
        foreach (var (ratio, level, ring) in modes)
        {
            double pitch = frequency * ratio;
            if (pitch > Rate * 0.45)
                continue;
            double keep = Decay(ring),
                turn = 2 * Math.Cos(Turn * pitch / Rate) * keep,
                loss = keep * keep;
            double before = 0,
                now = level * Math.Sin(Turn * pitch / Rate);
            for (int i = 1; i < sound.Length; i++)
            {
                sound[i] += (float)now;
                (before, now) = (now, turn * now - loss * before);
            }
        }
        FadeEnd(sound, 0.01);
        return sound;
    }

    public static void FadeEnd(float[] sound, double seconds)
    {
        int frames = Math.Min(sound.Length, Frames(seconds));
        for (int i = 0; i < frames; i++)
            sound[^(i + 1)] *= i / (float)frames;
    }
}
