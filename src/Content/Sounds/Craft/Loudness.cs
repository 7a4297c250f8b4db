namespace Orvane.Content.Sounds;

/// <summary>How loud a sound seems, in decibels below full scale: weighted like the ear, as broadcasters measure it.</summary>
static class Loudness
{
    const double QUIET = -70;

    /// <summary>Of a whole piece; its pauses do not count.</summary>
    public static double OfMusic(ReadOnlySpan<float> sound)
    {
        var blocks = Blocks(sound, 0.4, 0.1);
        double gate = Level(blocks.Where(b => Level(b) > QUIET)) - 10;
        return Level(blocks.Where(b => Level(b) > gate));
    }

    /// <summary>Of an effect: its loudest eighth of a second, which is about what the ear sums up.</summary>
    public static double OfEffect(ReadOnlySpan<float> sound) => Level(Blocks(sound, 0.125, 0.01).Max());

    static double Level(IEnumerable<double> powers) => Level(powers.DefaultIfEmpty(0).Average());

    static double Level(double power) => power <= 0 ? -120 : -0.691 + 10 * Math.Log10(power);

    /// <summary>The mean power of overlapping blocks, both sides added. A sound shorter than a block is one block.</summary>
    static List<double> Blocks(ReadOnlySpan<float> sound, double seconds, double step)
    {
        int frames = sound.Length / 2,
            block = (int)(seconds * Mixer.Rate),
            hop = (int)(step * Mixer.Rate);
        var sums = new double[Math.Max(frames, block) + 1];
        for (int side = 0; side < 2; side++)
        {
            var (shelf, cut) = (
                new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585),
                new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621)
            );
            for (int i = 0; i < frames; i++)
            {
                double weighted = cut.Step(shelf.Step(sound[i * 2 + side]));
                sums[i + 1] += weighted * weighted;
            }
        }
        for (int i = 1; i < sums.Length; i++)
            sums[i] += sums[i - 1];
        var powers = new List<double>();
        for (int start = 0; start + block < sums.Length; start += hop)
            powers.Add((sums[start + block] - sums[start]) / block);
        return powers;
    }

    /// <summary>The standard's two filters at 48,000 frames a second.</summary>
    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first,
            second;

        public double Step(double input)
        {
            double output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
