namespace Orvane.Content.Sounds;

/// <summary>The room that all stands in: eight walls that pass the sound on to each other, duller with each turn.</summary>
static class Room
{
    static readonly double[] walls = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0613, 0.0677, 0.0797];

    /// <summary>The echo of a sound, without the sound itself. It lasts <paramref name="seconds"/> longer, until it has sunk by 60 dB.</summary>
    public static Tape Echo(Tape dry, double seconds, double dullness = 0.35, double firstEcho = 0.02)
    {
        int early = (int)(firstEcho * Mixer.Rate),
            frames = dry.Frames + early + (int)(seconds * Mixer.Rate);
        var left = new float[frames];
        var right = new float[frames];
        var lines = walls.Select(w => new float[(int)(w * Mixer.Rate)]).ToArray();
        var heads = new int[8];
        var damped = new double[8];
        var sounds = new double[8];
        var keep = walls.Select(w => Math.Pow(10, -3 * w / seconds)).ToArray();
        for (int i = early; i < frames; i++)
        {
            int source = i - early;
            double l = source < dry.Frames ? dry.Left[source] : 0,
                r = source < dry.Frames ? dry.Right[source] : 0;
            double sum = 0;
            for (int n = 0; n < 8; n++)
            {
                damped[n] += (lines[n][heads[n]] * keep[n] - damped[n]) * (1 - dullness);
                sum += sounds[n] = damped[n];
            }
            sum /= 4;
            left[i] = (float)((sounds[0] - sounds[2] + sounds[4] - sounds[6]) * 0.5);
            right[i] = (float)((sounds[1] - sounds[3] + sounds[5] - sounds[7]) * 0.5);
            for (int n = 0; n < 8; n++)
            {
                lines[n][heads[n]] = (float)(sounds[n] - sum + (n % 2 == 0 ? l : r) * 0.6);
                heads[n] = heads[n] + 1 == lines[n].Length ? 0 : heads[n] + 1;
            }
        }
        return Tape.From(left, right);
    }
}
