/*
 * Renders one wind note as an array of frames, by adding a sum of overtones to filtered noise and
 * shaping both with Tone.Envelope. Flute and Fife only pass their figures to Pipe, while Horn has
 * a loop of its own. In both loops the phase moves on each frame, but pitch and tremble are worked
 * out every 16 frames to save time. The result outlasts the held seconds by its release, and its
 * noise and tremble come from the Random passed in.
 */
namespace Orvane.Content.Sounds;

/// <summary>Bamboo and brass: a held breath with its noise, its slide into the note and its growing tremble.</summary>
static class Blown
{
    /// <summary>The long bamboo flute: low, breathy, it slides up into each note.</summary>
    public static float[] Flute(double frequency, double seconds, double force, Random chance) =>
        Pipe(frequency, seconds, force, chance, attack: 0.07, slide: -70, noise: 0.16, [1, 0.5, 0.3, 0.13, 0.07, 0.03]);

    /// <summary>The short festival flute: high, bright and quick.</summary>
    public static float[] Fife(double frequency, double seconds, double force, Random chance) =>
        Pipe(frequency, seconds, force, chance, attack: 0.025, slide: -35, noise: 0.1, [1, 0.34, 0.36, 0.16, 0.12, 0.06]);

    /// <summary>A shell horn: one broad tone that opens as it is blown.</summary>
    public static float[] Horn(double frequency, double seconds, double force, Random chance)
    {
        var sound = new float[Tone.Frames(seconds + 0.25)];
        var open = new Filter(300, 0.9);
        double phase = 0,
            step = 0,
            tremble = chance.NextDouble() * Tone.Turn;
        // Overtones stop below 9000 Hz, so a note at 2000 Hz gets four of the ten.
        double[] tones = [.. Enumerable.Range(1, 10).TakeWhile(t => frequency * t < 9000).Select(t => 1.0 / t)];
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate,
                breath = Tone.Envelope(time, 0.07, seconds, 0.2);
            if (i % 16 == 0)
            {
                // Starts 90 cents flat and is within about 10 after 0.1 s; the tremble of 9 cents
                // reaches full depth at 0.5 s.
                double bend = -90 * Math.Exp(-time * 22) + 9 * Math.Sin(Tone.Turn * 5.1 * time + tremble) * Math.Min(1, time * 2);
                step = frequency * Tone.Cents(bend) / Tone.Rate;
                open.Move(frequency * (1.5 + 8 * breath * force));
            }
            phase += step;
            sound[i] = (float)(open.Low(Tone.Overtones(phase, tones) + 0.05 * Tone.Noise(chance)) * breath * force * 0.5);
        }
        return sound;
    }

    static float[] Pipe(
        double frequency,
        double seconds,
        double force,
        Random chance,
        double attack,
        double slide,
        double noise,
        ReadOnlySpan<double> tones
    )
    {
        const double RELEASE = 0.12;
        var sound = new float[Tone.Frames(seconds + RELEASE)];
        var breath = new Filter(frequency * 1.02, 5);
        var air = new Filter(frequency * 2.9, 1.5);
        double phase = 0,
            tremble = chance.NextDouble() * Tone.Turn,
            speed = 4.6 + chance.NextDouble() * 0.8,
            flutter = 0;
        double step = 0,
            wag = 0,
            swell = 0,
            puff = 0;
        Span<double> levels = stackalloc double[tones.Length];
        // A softer note loses more of each higher tone: at force 0.5 the factor is 0.775 a step,
        // so the Flute's third level falls from 0.3 to about 0.18.
        for (int tone = 0; tone < tones.Length; tone++)
            levels[tone] = tones[tone] * Math.Pow(0.55 + 0.45 * force, tone);
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate;
            if (i % 16 == 0)
            {
                // No tremble for the first 0.25 s, then it grows to its full depth at 0.85 s.
                wag = Math.Clamp((time - 0.25) / 0.6, 0, 1) * Math.Sin(Tone.Turn * speed * time + tremble);
                step = frequency * Tone.Cents(slide * Math.Exp(-time / attack * 1.6) + 16 * wag) / Tone.Rate;
                swell = 0.85 + 0.15 * Math.Sin(Math.PI * Math.Min(1, time / seconds)) + 0.06 * wag;
                // The breath noise starts five times as strong and falls to about 2.5 times after
                // 0.03 s.
                puff = 1 + 4 * Math.Exp(-time / 0.03);
            }
            phase += step;
            flutter += (Tone.Noise(chance) - flutter) * 0.002;
            double level = Tone.Envelope(time, attack, seconds, RELEASE) * (swell + flutter * 1.2),
                white = Tone.Noise(chance);
            sound[i] = (float)(
                (Tone.Overtones(phase, levels) * 0.4 + (breath.Band(white) * 1.6 + air.Band(white) * 0.35) * noise * puff) * level * force
            );
        }
        return sound;
    }
}
