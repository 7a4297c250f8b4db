/*
 * Renders struck sounds, whose tones sink by themselves instead of being held. Taiko and Shime go
 * through Drum, whose pitch falls after the stroke; wood, bells, gong and glass go through Knock,
 * which takes steady tones from Tone.Modes and adds a short contact noise. Cymbal is shaped noise
 * alone. The tables list each tone as its ratio to the frequency, its level and its ring, which is
 * in seconds for Knock but a part of the length for Drum.
 */
namespace Orvane.Content.Sounds;

/// <summary>Drums, wood and metal of the theatre.</summary>
static class Struck
{
    /// <summary>The great drum. The next stroke damps the one before, or fast figures would melt into a hum.</summary>
    public static float[] Taiko(double frequency, double seconds, double force, Random chance) =>
        Drum(
            frequency,
            Math.Clamp(seconds * 2, 0.26, 0.9),
            force,
            chance,
            drop: 0.55,
            stick: 1100,
            snap: 0.35,
            [(1, 1, 1.1), (1.59, 0.55, 0.55), (2.14, 0.4, 0.4), (2.65, 0.25, 0.28), (3.6, 0.16, 0.17)]
        );

    /// <summary>The small, tightly laced drum that keeps time.</summary>
    public static float[] Shime(double frequency, double seconds, double force, Random chance) =>
        Drum(
            frequency,
            0.22,
            force,
            chance,
            drop: 0.12,
            stick: 4200,
            snap: 0.7,
            [(1, 1, 0.73), (1.59, 0.7, 0.45), (2.3, 0.5, 0.32), (3.2, 0.3, 0.23)]
        );

    /// <summary>Stick on the rim of the great drum.</summary>
    public static float[] Rim(double frequency, double seconds, double force, Random chance) =>
        Knock(frequency, force, chance, 0.14, [(1, 0.8, 0.07), (1.83, 0.6, 0.05), (3.1, 0.35, 0.03), (4.7, 0.2, 0.02)]);

    /// <summary>The two clappers that open the curtain.</summary>
    public static float[] Clappers(double frequency, double seconds, double force, Random chance) =>
        Knock(frequency, force, chance, 0.3, [(1, 0.9, 0.16), (1.47, 0.6, 0.12), (2.6, 0.35, 0.06), (3.9, 0.2, 0.03)]);

    /// <summary>The hollow wooden fish.</summary>
    public static float[] Block(double frequency, double seconds, double force, Random chance) =>
        Knock(frequency, force, chance, 0.3, [(1, 1, 0.17), (2.02, 0.28, 0.07), (3.35, 0.16, 0.04)]);

    /// <summary>Wooden bars over pipes.</summary>
    public static float[] Bars(double frequency, double seconds, double force, Random chance)
    {
        // Higher bars ring for a shorter time: 330 Hz gives 0.9 s and 1320 Hz gives 0.45.
        double ring = Math.Clamp(0.9 * Math.Pow(330 / frequency, 0.5), 0.25, 1.4);
        // Knock multiplies by force once more, so the two upper tones grow with its square and a
        // hard stroke is brighter as well as louder.
        return Knock(frequency, force, chance, ring, [(1, 1, ring), (3.98, 0.22 * force, ring * 0.3), (9.2, 0.1 * force, ring * 0.12)]);
    }

    /// <summary>The hand gong of the festival.</summary>
    public static float[] Gong(double frequency, double seconds, double force, Random chance)
    {
        // The held time sets the ring here, within 0.06 to 0.7 s, so a short note sounds like a
        // damped gong.
        double ring = Math.Clamp(seconds, 0.06, 0.7);
        return Knock(
            frequency,
            force,
            chance,
            ring + 0.05,
            [
                (1, 0.6, ring),
                (1.48, 0.5, ring * 0.9),
                (2.21, 0.45, ring * 0.7),
                (2.93, 0.3, ring * 0.6),
                (4.12, 0.25, ring * 0.4),
                (5.4, 0.2, ring * 0.3),
            ]
        );
    }

    /// <summary>A temple bell bowl: pairs of close tones beat against each other.</summary>
    public static float[] Bell(double frequency, double seconds, double force, Random chance)
    {
        // At 880 Hz the ring is about 3.3 s, but a note held for 0.5 s is cut to 3.0 and faded out
        // by Tone.Modes. The pair at 1 and 1.003 beats about 1.3 times a second at 440 Hz.
        double ring = Math.Clamp(5 * Math.Pow(440 / frequency, 0.6), 0.8, 7);
        return Knock(
            frequency,
            force * 0.75,
            chance,
            Math.Min(ring, seconds + 2.5),
            [
                (1, 0.7, ring),
                (1.003, 0.35, ring),
                (2.71, 0.4, ring * 0.6),
                (2.718, 0.2, ring * 0.6),
                (5.15, 0.22 * force, ring * 0.3),
                (8.2, 0.12 * force, ring * 0.14),
            ]
        );
    }

    /// <summary>Small glass and silver: what glitters.</summary>
    public static float[] Glass(double frequency, double seconds, double force, Random chance)
    {
        // Above roughly 1560 Hz the ring is shorter than 1.2 s, so the held time no longer changes
        // the length.
        double ring = Math.Clamp(1.6 * Math.Pow(880 / frequency, 0.5), 0.4, 2.2);
        return Knock(
            frequency,
            force * 0.8,
            chance,
            Math.Min(ring, seconds + 1.2),
            [(1, 0.8, ring), (2.0, 0.25, ring * 0.6), (3.01, 0.2 * force, ring * 0.35), (5.43, 0.14 * force, ring * 0.2)]
        );
    }

    /// <summary>Two thin plates.</summary>
    public static float[] Cymbal(double frequency, double seconds, double force, Random chance)
    {
        var sound = new float[Tone.Frames(seconds + 0.1)];
        var (cut, shine) = (new Filter(4200, 0.7), new Filter(8300, 1.2));
        // The noise sinks 60 dB in 1.3 times the held time, which leaves it about 46 dB down when
        // the hold ends; the fade closes the rest.
        double keep = Tone.Decay(seconds * 1.3),
            level = force * 0.4;
        for (int i = 0; i < sound.Length; i++, level *= keep)
        {
            double noise = Tone.Noise(chance);
            // The first 60 frames rise from 0, so that the noise doesn't start with a click.
            sound[i] = (float)((cut.High(noise) * 0.6 + shine.Band(noise)) * level * Math.Min(1, i / 60.0));
        }
        Tone.FadeEnd(sound, 0.05);
        return sound;
    }

    /// <param name="modes">Their times as parts of the length.</param>
    static float[] Drum(
        double frequency,
        double length,
        double force,
        Random chance,
        double drop,
        double stick,
        double snap,
        ReadOnlySpan<(double Ratio, double Level, double Seconds)> modes
    )
    {
        var sound = new float[Tone.Frames(length)];
        var skin = new Filter(stick, 0.8);
        // One random shift of up to 10 cents serves all the tones, which keeps their ratios. The
        // ease is for 16 frames at a time, matching the loop below, and shrinks the bend to about
        // 37% in 0.028 s.
        double tune = frequency * Tone.Cents(chance.NextDouble() * 20 - 10),
            ease = Math.Exp(-16 / (0.028 * Tone.Rate));
        foreach (var (ratio, level, ring) in modes)
        {
            // The skin is tighter while it is struck deep: the tone falls.
            double keep = Tone.Decay(ring * length),
                step = Tone.Turn * tune * ratio / Tone.Rate,
                bend = drop * force;
            // The sine starts at 0, so the stroke has no jump, and the cosine holds the level.
            // Upper tones take force twice: at 0.5 they are scaled by 0.25 and the ground tone by
            // 0.5.
            var (sine, cosine) = (0.0, level * force * (ratio > 1 ? force : 1) * 0.55);
            var (turnSine, turnCosine) = (0.0, 0.0);
            for (int i = 0; i < sound.Length; i++)
            {
                // The turn already includes the sinking, so the frames between need only
                // multiplications. A Taiko at 70 Hz and full force starts near 108 Hz and is near
                // 84 after 0.028 s.
                if (i % 16 == 0)
                {
                    (turnSine, turnCosine) = Math.SinCos(step * (1 + bend));
                    (turnSine, turnCosine) = (turnSine * keep, turnCosine * keep);
                    bend *= ease;
                }
                (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
                sound[i] += (float)sine;
            }
        }
        double hit = snap * force * force * 1.8,
            sink = Tone.Decay(0.06);
        // Stops once the noise is too faint to matter, so a harder stroke draws more numbers from
        // chance: a Shime at full force runs for about 0.08 s.
        for (int i = 0; i < sound.Length && hit > 1e-4; i++, hit *= sink)
            sound[i] += (float)(skin.Low(Tone.Noise(chance)) * hit);
        // The Taiko's ground tone is only some 55 dB down at the end, since its ring is 1.1 times
        // the length, and would click if cut there.
        Tone.FadeEnd(sound, 0.02);
        return sound;
    }

    static float[] Knock(
        double frequency,
        double force,
        Random chance,
        double length,
        ReadOnlySpan<(double Ratio, double Level, double Seconds)> modes
    )
    {
        var sound = Tone.Modes(frequency * Tone.Cents(chance.NextDouble() * 4 - 2), length, modes);
        // The contact noise follows the pitch at three times its frequency and stays at 7000 Hz
        // from about 2333 Hz upwards.
        var contact = new Filter(Math.Min(frequency * 3, 7000), 0.8);
        double hit = 0.5 * force,
            sink = Tone.Decay(0.012);
        // This noise is added after the fade in Tone.Modes, which does no harm to the ending
        // because it sinks 60 dB in 0.012 s.
        for (int i = 0; i < sound.Length; i++, hit *= sink)
            sound[i] = (float)(sound[i] * force * 0.5 + contact.Band(Tone.Noise(chance)) * hit);
        return sound;
    }
}
