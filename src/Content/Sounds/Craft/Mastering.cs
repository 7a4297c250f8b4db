namespace Orvane.Content.Sounds;

/// <summary>Brings every sound to the loudness of its kind, and bends peaks that would pass the limit.</summary>
static class Mastering
{
    public const double MusicLevel = -18,
        EffectLevel = -15;

    const float KNEE = 0.6f,
        LIMIT = 0.84f;

    public static float[] Music(Tape tape) => Finish(tape, MusicLevel, Loudness.OfMusic);

    public static float[] Effect(Tape tape) => Finish(tape, EffectLevel, Loudness.OfEffect);

    delegate double Measure(ReadOnlySpan<float> sound);

    static float[] Finish(Tape tape, double level, Measure measure)
    {
        var sound = tape.ToArray();
        for (int side = 0; side < 2; side++)
        {
            var floor = new Filter(28);
            for (int i = side; i < sound.Length; i += 2)
                sound[i] = (float)floor.High(sound[i]);
        }
        var finished = new float[sound.Length];
        double gain = 1;
        // Bending takes some loudness away; a few rounds find the gain that makes up for it.
        for (int round = 0; round < 4; round++)
        {
            double now = measure(round == 0 ? sound : finished);
            gain *= Math.Pow(10, (level - now) / 20);
            for (int i = 0; i < sound.Length; i++)
                finished[i] = Bend((float)(sound[i] * gain));
        }
        return finished;
    }

    static float Bend(float sample)
    {
        float size = MathF.Abs(sample);
        return size <= KNEE ? sample : MathF.CopySign(KNEE + (LIMIT - KNEE) * MathF.Tanh((size - KNEE) / (LIMIT - KNEE)), sample);
    }
}
