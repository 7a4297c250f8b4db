namespace Orvane.Content.Sounds;

/// <summary>Plucked strings: a wave runs round a string and loses its edges on the way.</summary>
static class Plucked
{
    /// <summary>Long silk strings over a hollow board.</summary>
    public static float[] Koto(double frequency, double seconds, double force, Random chance)
    {
        double ring = Math.Clamp(3.4 * Math.Pow(220 / frequency, 0.55), 0.7, 5);
        var sound = String(frequency, Math.Min(ring, seconds + 1.6), ring, 0.42 + 0.32 * force, 0.12, force, chance);
        return Body(sound, 210, 0.5, 620, 0.35);
    }

    /// <summary>Three strings over a drum skin, struck with a plectrum: short, dry, with a knock.</summary>
    public static float[] Shamisen(double frequency, double seconds, double force, Random chance)
    {
        double ring = Math.Clamp(1.1 * Math.Pow(220 / frequency, 0.4), 0.35, 1.5);
        var sound = String(frequency, Math.Min(ring, seconds + 0.5), ring, 0.65 + 0.25 * force, 0.07, force, chance);
        var knock = Tone.Modes(190, 0.07, [(1, 0.5, 0.06), (2.3, 0.4, 0.04), (4.1, 0.25, 0.025)]);
        for (int i = 0; i < sound.Length; i++)
            // The string rattles against the neck.
            sound[i] = (float)(Math.Tanh(sound[i] * 2.2) * 0.55 + (i < knock.Length ? knock[i] * force * 0.7 : 0));
        return Body(sound, 420, 0.6, 1150, 0.4);
    }

    /// <summary>A deep string that carries the harmony.</summary>
    public static float[] Bass(double frequency, double seconds, double force, Random chance)
    {
        var sound = String(frequency, seconds + 0.12, 4, 0.3 + 0.3 * force, 0.18, force, chance);
        double phase = 0,
            round = force * 0.5,
            sink = Math.Exp(-2.0 / Tone.Rate);
        for (int i = 0; i < sound.Length; i++, round *= sink)
        {
            // Small speakers lose the ground tone: its octave and twelfth stand for it.
            phase += frequency / Tone.Rate;
            sound[i] = (float)(
                (sound[i] * 0.9 + Tone.Overtones(phase, [0.55, 0.6, 0.25]) * round)
                * Tone.Envelope(i / (double)Tone.Rate, 0.004, seconds, 0.1)
            );
        }
        return sound;
    }

    static float[] String(double frequency, double length, double ring, double brightness, double place, double force, Random chance)
    {
        var sound = new float[Tone.Frames(length)];
        double dull = (1 - brightness) * 0.5,
            period = Tone.Rate / frequency - dull;
        int whole = (int)(period - 0.3);
        double part = period - whole,
            pass = (1 - part) / (1 + part),
            keep = Math.Pow(10, -3 / (ring * frequency));

        // Each overtone has its set level, so that a string keeps its voice from note to note; only their phases differ.
        var line = new double[whole];
        double tilt = 1 - 0.7 * force * brightness;
        for (int n = 1; n <= Math.Min(whole / 2, 60); n++)
        {
            double strength = Math.Pow(n, -tilt),
                turn = chance.NextDouble();
            for (int i = 0; i < whole; i++)
                line[i] += strength * Math.Sin(Tone.Turn * (n * i / (double)whole + turn));
        }
        // Plucked at this part of its length, a string lacks the tones that have a node there.
        int comb = Math.Max(1, (int)(whole * place));
        var pluck = new double[whole];
        double power = 0;
        for (int i = 0; i < whole; i++)
            power += Math.Pow(pluck[i] = line[i] - line[(i + whole - comb) % whole], 2);
        double level = force * 0.32 / Math.Sqrt(power / whole + 1e-9);

        double last = 0,
            passIn = 0,
            passOut = 0;
        for (int i = 0, head = 0; i < sound.Length; i++)
        {
            double now = pluck[head];
            sound[i] = (float)(now * level);
            double filtered = (now * (1 - dull) + last * dull) * keep;
            last = now;
            passOut = pass * (filtered - passOut) + passIn;
            passIn = filtered;
            pluck[head] = passOut;
            head = head + 1 == whole ? 0 : head + 1;
        }
        Tone.FadeEnd(sound, 0.08);
        return sound;
    }

    static float[] Body(float[] sound, double low, double lowLevel, double high, double highLevel)
    {
        var (first, second) = (new Filter(low, 3), new Filter(high, 2.5));
        for (int i = 0; i < sound.Length; i++)
            sound[i] += (float)(first.Band(sound[i]) * lowLevel + second.Band(sound[i]) * highLevel);
        return sound;
    }
}
