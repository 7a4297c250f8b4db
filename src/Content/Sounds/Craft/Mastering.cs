namespace Orvane.Content.Sounds;

/// <summary>Brings every sound to its loudness, and bends peaks that would pass the limit.</summary>
static class Mastering
{
    const float KNEE = 0.6f,
        LIMIT = 0.8f;

    public static float[] Music(Tape tape, double level) => Finish(tape, level, Loudness.OfMusic);

    /// <summary>Sentences are as loud as each other, whatever their loudest syllable.</summary>
    public static float[] Speech(Tape tape, double level) => Finish(tape, level, Loudness.OfMusic);

    public static float[] Effect(Tape tape, double level) => Finish(tape, level, Loudness.OfEffect);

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
